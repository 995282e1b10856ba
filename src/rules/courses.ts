import type { CourseDetails, CourseLesson, CourseProtection } from '@/api/courses';
import type { ShopCategory } from '@/api/shops';

import { readTime } from './time';

/** Stands for the courses that have no category. */
export const UNCATEGORIZED = '__uncategorized__';

/** The categories that serve courses, in their order. One without a usage type is for products. */
export function courseCategoriesOf(categories: readonly ShopCategory[]): ShopCategory[] {
  return categories
    .filter(
      ({ isActive, usageType }) =>
        isActive !== false &&
        ['COURSES', 'BOTH'].includes(
          String(usageType ?? '')
            .trim()
            .toUpperCase(),
        ),
    )
    .sort(
      (one, other) =>
        (Number(one.sortOrder) || 0) - (Number(other.sortOrder) || 0) || one.name.localeCompare(other.name),
    );
}

/** All lessons in the order in which they are learned. */
export const lessonsInOrder = <Lesson>(
  course: { modules: { lessons: Lesson[] }[] } | null | undefined,
): Lesson[] => (course?.modules ?? []).flatMap(({ lessons }) => lessons);

const canPlay = ({ locked, videoStatus }: CourseLesson) => !locked && videoStatus === 'READY';

/** The first lesson that can be watched now. */
export const firstPlayable = (details: CourseDetails) => lessonsInOrder(details).find(canPlay);

/** Where learning goes on: the lesson left off, or the next that is not completed. */
export function lessonToContinue(details: CourseDetails): CourseLesson | undefined {
  const { courseCompleted, completedLessonIds = [], currentLessonId } = details.course.progress ?? {};
  if (courseCompleted) return undefined;
  const open = lessonsInOrder(details).filter(
    (lesson) => canPlay(lesson) && !completedLessonIds.includes(lesson.id),
  );
  return open.find(({ id }) => id === currentLessonId) ?? open[0];
}

/** The lessons before and after an open one that have a video. From one that its tutor has removed, learning goes on. */
export function lessonsBeside(details: CourseDetails | undefined, openId: string) {
  const lessons = lessonsInOrder(details);
  const index = lessons.findIndex(({ id }) => id === openId);
  if (index < 0) return { next: details && lessonToContinue(details) };
  const hasVideo = ({ videoStatus }: CourseLesson) => videoStatus === 'READY';
  return {
    previous: lessons.slice(0, index).filter(hasVideo).at(-1),
    next: lessons.slice(index + 1).find(hasVideo),
  };
}

/** 125 seconds are "2:05". */
export function playingTime(seconds: number): string {
  const whole = Math.floor(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** How long a lesson or a course takes: "1h 5m", or "3 min". */
export function durationText(seconds: number): string {
  const rest = Math.round(seconds);
  const minutes = Math.ceil((rest % 3600) / 60);
  const hours = Math.floor(rest / 3600) + Math.floor(minutes / 60);
  return hours ? `${hours}h ${minutes % 60}m` : `${Math.max(1, minutes)} min`;
}

/** How long a buyer can still confirm or report: "2h 5m"; null once the protection is over. */
export function protectionLeft(protection: CourseProtection | undefined, now: number): string | null {
  const deadline = readTime(protection?.deadline);
  if (protection?.status !== 'ACTIVE' || deadline === null || deadline <= now) return null;
  const minutes = Math.ceil((deadline - now) / 60_000);
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}

/** "★ 4.7 (3)"; null for a course that nobody has rated yet. */
export function ratingText(average: unknown, count: unknown): string | null {
  const ratings = Math.floor(Number(count) || 0);
  return ratings > 0 ? `★ ${(Number(average) || 0).toFixed(1)} (${ratings})` : null;
}
