import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';

const MOVE = {
  duration: 720,
  easing: Easing.inOut(Easing.quad),
  useNativeDriver: true,
  // Lists render their further rows once no interaction runs, and this one would never end.
  isInteraction: false,
};

/** Moves a little now and then, as a lorry would. */
export default function FreeShippingBadge() {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const drive = Animated.loop(
      Animated.sequence([
        Animated.timing(progress, { toValue: 1, delay: 1800, ...MOVE }),
        Animated.timing(progress, { toValue: 0, delay: 900, ...MOVE }),
      ]),
    );
    drive.start();
    return () => drive.stop();
  }, [progress]);

  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [0.78, 1] });
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, 3] });
  return (
    <Animated.View style={{ opacity, transform: [{ translateX }] }}>
      <Pill label={`🚚 ${localizedCopy('product.freeShipping')}`} tone="info" />
    </Animated.View>
  );
}
