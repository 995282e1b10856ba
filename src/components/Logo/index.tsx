/*
 * Shows the bundled logo centred, scaled to fit without cropping. The height follows from `width`:
 * the default of 280 gives 182.
 */
import { View } from 'react-native';

import CachedImage from '@/components/CachedImage';

import artwork from './logo-primary.webp';

/** The logo in a box of 100 by 65 proportions. */
export default function Logo({ width = 280 }: { width?: number }) {
  return (
    <View style={{ alignItems: 'center', justifyContent: 'center' }}>
      <CachedImage
        source={artwork}
        accessibilityLabel="Vumaro"
        resizeMode="contain"
        style={{ width, height: width * 0.65 }}
      />
    </View>
  );
}
