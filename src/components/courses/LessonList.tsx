/*
 * Turns the modules of a course into groups of rows, and decides for each lesson its icon, its
 * duration and what a press does. The same list serves the details page and the player, told apart
 * by `currentId`. A press on a locked lesson goes to the notice from `useLockNotice` instead of
 * `onOpen`.
 */
import type { CourseDetails, CourseLesson } from '@/api/courses';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { durationText } from '@/rules/courses';

import LessonGroup from './LessonGroup';
import LessonRow from './LessonRow';

type LessonListProps = {
  details: CourseDetails;
  /** In the player: the lesson that is open. */
  currentId?: string;
  /**
   * Called for unlocked lessons only, the one already open included.
   */
  onOpen: (lesson: CourseLesson) => void;
};

/** What a course teaches, in order; a lesson that is closed says what opens it. */
export default function LessonList({ details, currentId, onOpen }: LessonListProps) {
  const tellLocked = useLockNotice(details);
  const completedIds = details.course.progress?.completedLessonIds ?? [];
  // Only undefined means "not in the player". Durations are shown in the player alone.
  const inPlayer = currentId !== undefined;

  // The order decides: a locked lesson shows the lock even when completed, and the open lesson
  // shows the play sign even when completed. An untouched lesson gets a circle in the player and a
  // play sign elsewhere.
  function iconOf({ id, locked }: CourseLesson) {
    if (locked) return '🔒';
    if (id === currentId) return '▶';
    if (completedIds.includes(id)) return '✓';
    return inPlayer ? '○' : '▶';
  }

  return details.modules.map((module) => (
    <LessonGroup key={module.id} title={module.title}>
      {module.lessons.map((lesson) => (
        <LessonRow
          key={lesson.id}
          title={lesson.title}
          icon={iconOf(lesson)}
          duration={
            inPlayer && lesson.videoDurationSeconds ? durationText(lesson.videoDurationSeconds) : undefined
          }
          current={lesson.id === currentId}
          completed={completedIds.includes(lesson.id)}
          locked={lesson.locked}
          isDemo={lesson.isDemo}
          onPress={() => (lesson.locked ? tellLocked() : onOpen(lesson))}
        />
      ))}
    </LessonGroup>
  ));
}

/** Says what a closed lesson waits for: the lesson before it, or the purchase. */
export function useLockNotice(details: CourseDetails | undefined) {
  const { t } = useContentConfig();
  // Details that are still undefined count as not owned, so the notice then speaks of the
  // purchase.
  const reason = details?.course.owned
    ? 'courses.player.progressionLocked'
    : 'courses.details.purchaseRequired';
  return () => showAlert(t('courses.details.locked'), t(reason));
}
