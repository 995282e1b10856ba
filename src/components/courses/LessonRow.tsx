/*
 * Draws one pressable line for a lesson: icon, title, and where given a demo pill and a duration.
 * It holds no state and decides nothing about the lesson; the flags change colours and the spoken
 * label, and the caller supplies the matching icon and the meaning of a press.
 */
import { Pressable, Text, View } from 'react-native';

import Pill from '@/components/Pill';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type LessonRowProps = {
  title: string;
  /**
   * Drawn as given. It is not derived from `completed` or `locked`, so the caller must keep them
   * in agreement.
   */
  icon: string;
  duration?: string;
  current?: boolean;
  completed?: boolean;
  /**
   * Mutes the title and is spoken first, but does not disable the row: `onPress` still fires,
   * which lets the caller explain the lock.
   */
  locked?: boolean;
  /** Anybody may watch it. */
  isDemo?: boolean;
  onPress: () => void;
};

/**
 * The spoken label is built from the parts that apply, as flags that are false and a missing
 * duration are filtered out before joining. A completed lesson "Intro" with duration "5:00" reads
 * "Intro, 5:00, ✓". The background of the current lesson is also used as the feedback while a
 * finger is down.
 */
export default function LessonRow({
  title,
  icon,
  duration,
  current = false,
  completed = false,
  locked = false,
  isDemo = false,
  onPress,
}: LessonRowProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[locked && t('courses.details.locked'), title, duration, completed && '✓']
        .filter(Boolean)
        .join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (current || pressed) && styles.current]}
    >
      <Text style={[styles.icon, completed && styles.done]}>{icon}</Text>
      <Text style={[styles.title, locked && styles.locked]}>{title}</Text>
      {isDemo ? (
        <View>
          <Pill label={t('courses.details.demo')} tone="info" />
        </View>
      ) : null}
      {duration ? <Text style={styles.duration}>{duration}</Text> : null}
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 52,
    // The highlight reaches beyond the words, which stay in line with their heading.
    marginHorizontal: -spacing.xs,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
  },
  current: { backgroundColor: colors.primarySoft },
  icon: { width: 22, textAlign: 'center', fontSize: typography.fontSize.md, color: colors.textSecondary },
  done: { color: colors.success },
  title: {
    flex: 1,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.text,
  },
  locked: { color: colors.textMuted },
  duration: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
