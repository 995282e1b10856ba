/*
 * Puts the rounded percentage in words above a bar that gets the unrounded number: 66.6 reads as
 * 67 while the bar is handed 66.6. Nothing is clamped here, so a percentage outside 0 to 100 would
 * appear in the words as it is.
 */
import { Text, View } from 'react-native';

import ProgressBar from '@/components/ProgressBar';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** How far the learner has come, in words and as a bar. */
export default function LearningProgress({ percent }: { percent: number }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.progress}>
      <Text style={styles.percent}>{t('courses.player.progress', { progress: Math.round(percent) })}</Text>
      <ProgressBar percent={percent} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  progress: { gap: spacing.xs },
  percent: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
}));
