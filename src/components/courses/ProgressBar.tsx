/*
 * Draws a track with a filled part as wide as the percentage, and reports the same number to
 * screen readers.
 */
import { View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** How much of a course is done. */
export default function ProgressBar({ percent }: { percent: number }) {
  const styles = useStyles();
  // Kept within 0 and 100 for both the drawn width and `aria-valuenow`, which must stay inside the
  // limits declared below: 120 becomes 100, -5 becomes 0.
  const width = Math.min(100, Math.max(0, percent));
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={width}
      style={styles.track}
    >
      <View style={[styles.done, { width: `${width}%` }]} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  track: { height: 8, overflow: 'hidden', borderRadius: radius.pill, backgroundColor: colors.divider },
  done: { height: '100%', borderRadius: radius.pill, backgroundColor: colors.primary },
}));
