import { Pressable, Text, View } from 'react-native';

import type { CourseDetails, CourseLesson } from '@/api/courses';
import Pill from '@/components/Pill';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { durationText } from '@/rules/courses';
import { themedStyles } from '@/theme/themedStyles';

type Outline = Pick<CourseDetails, 'modules'> & {
  course?: Partial<Pick<CourseDetails['course'], 'owned' | 'progress'>>;
};

type LessonListProps = {
  details: Outline;
  /** In the player: the lesson that is open. */
  currentId?: string;
  /** More about a lesson than its learners see. */
  noteOf?: (lesson: CourseLesson) => string | null;
  onOpen: (lesson: CourseLesson) => void;
};

/** What a course teaches, in order; a lesson that is closed says what opens it. */
export default function LessonList({ details, currentId, noteOf, onOpen }: LessonListProps) {
  const styles = useStyles();
  const tellLocked = useLockNotice(details);
  return details.modules.map((module) => (
    <View key={module.id}>
      <Text accessibilityRole="header" style={styles.module}>
        {module.title}
      </Text>
      {module.lessons.map((lesson) => (
        <LessonRow
          key={lesson.id}
          lesson={lesson}
          completed={details.course?.progress?.completedLessonIds?.includes(lesson.id) ?? false}
          currentId={currentId}
          note={noteOf?.(lesson)}
          onPress={() => (lesson.locked ? tellLocked() : onOpen(lesson))}
        />
      ))}
    </View>
  ));
}

/** Says what a closed lesson waits for: the lesson before it, or the purchase. */
export function useLockNotice(details: Outline | undefined) {
  const { t } = useContentConfig();
  const reason = details?.course?.owned
    ? 'courses.player.progressionLocked'
    : 'courses.details.purchaseRequired';
  return () => showAlert(t('courses.details.locked'), t(reason));
}

type LessonRowProps = {
  lesson: CourseLesson;
  completed: boolean;
  currentId?: string;
  note?: string | null;
  onPress: () => void;
};

function LessonRow({ lesson, completed, currentId, note, onPress }: LessonRowProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const current = lesson.id === currentId;
  const inPlayer = currentId !== undefined;
  const open = inPlayer ? '○' : '▶';
  const icon = lesson.locked ? '🔒' : current ? '▶' : completed ? '✓' : open;
  const duration = inPlayer && lesson.videoDurationSeconds && durationText(lesson.videoDurationSeconds);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[lesson.locked && t('courses.details.locked'), lesson.title, note, duration]
        .filter(Boolean)
        .join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (current || pressed) && styles.current]}
    >
      <Text style={[styles.icon, completed && styles.done]}>{icon}</Text>
      <Text style={[styles.title, lesson.locked && styles.locked]}>{lesson.title}</Text>
      {lesson.isDemo ? (
        <View>
          <Pill label={t('courses.details.demo')} tone="info" />
        </View>
      ) : null}
      {note ? (
        <View>
          <Pill label={note} tone="muted" />
        </View>
      ) : null}
      {duration ? <Text style={styles.duration}>{duration}</Text> : null}
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  module: {
    paddingTop: spacing.sm,
    paddingBottom: spacing.xxs,
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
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
