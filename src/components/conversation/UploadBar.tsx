/*
 * Draws a labelled progress bar and takes both its width and the number in its text from one
 * rounded value, so the two agree.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** How much of a file has gone out, in percent. */
export default function UploadBar({ label, progress }: { label: string; progress: number }) {
  const styles = useStyles();
  // Clamped as well as rounded, so the bar stays within its track: 49.6 gives 50, -3 gives 0 and
  // 130 gives 100.
  const percent = Math.min(100, Math.max(0, Math.round(progress)));
  return (
    <View accessibilityLiveRegion="polite" style={styles.box}>
      <View style={styles.track}>
        <View style={[styles.done, { width: `${percent}%` }]} />
      </View>
      <Text style={styles.label}>{`${label}${percent}%`}</Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  box: { gap: spacing.xxs },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.divider },
  done: { height: 6, borderRadius: 3, backgroundColor: colors.primary },
  label: { fontSize: typography.fontSize.caption, color: colors.textSecondary },
}));
