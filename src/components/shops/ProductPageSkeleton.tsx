/*
 * Draws pulsing grey blocks in place of a product page that is still loading. The outer view tells
 * a screen reader that something is in progress, as the blocks themselves carry no text.
 */
import { View } from 'react-native';

import Pulse from '@/components/Pulse';
import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Drawn from top to bottom in this order. The constant assertion keeps the widths as literal
 * percentages; widened to plain strings, they would not fit the style type.
 */
const BLOCKS = [
  { width: '100%', height: 292 },
  { width: '72%', height: 26 },
  { width: '38%', height: 30 },
  { width: '100%', height: 14 },
  { width: '76%', height: 14 },
  { width: '100%', height: 64 },
] as const;

export default function ProductPageSkeleton() {
  const styles = useStyles();
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={localizedCopy('kit.loading')}>
      <Pulse>
        <View style={styles.page}>
          {BLOCKS.map((size, position) => (
            <View key={position} style={[styles.block, size]} />
          ))}
        </View>
      </Pulse>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  page: { gap: spacing.md },
  block: { borderRadius: radius.sm, backgroundColor: colors.disabled },
}));
