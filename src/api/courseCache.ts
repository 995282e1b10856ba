import { withHeadingCase } from '@/rules/catalogueHeadings';

import { createReplyCache, keyOfFields } from './core/replyCache';
import {
  getCourseCategories,
  getCourseDetails,
  getCourseLessonLearningContent,
  getMyCourses,
  listCourseMarketplace,
  type CourseDetails,
  type CourseLearningContent,
  type CourseMarketPage,
  type CourseMarketQuery,
  type CourseSummary,
} from './courses';
import type { ShopCategory } from './shops';

const TEN_MINUTES = 600_000;
const TWO_MINUTES = 120_000;
const PAGE_SIZE = 20;

const cache = createReplyCache({ prefix: '@vumaro/course-cache/v1', prepare: withHeadingCase });

const whole = encodeURIComponent;
/** Two questions that differ in nothing but capitals are one. */
const folded = (text = '') => whole(text.trim().toLowerCase()) || 'all';
const keyWith = (name: string, userKey: string, ...ids: string[]) =>
  userKey && ids.every(Boolean) ? [name, folded(userKey), ...ids.map(whole)].join('/') : null;

export const courseCategories = cache.resource<[], ShopCategory[]>({
  key: () => 'categories',
  freshMs: TEN_MINUTES,
  ask: getCourseCategories,
});

/** First pages only: what follows is asked for when somebody scrolls there. */
export const courseMarket = cache.resource<[Omit<CourseMarketQuery, 'cursor'>], CourseMarketPage>({
  key: (question) =>
    `market/${keyOfFields(question, {
      categoryId: folded,
      query: folded,
      limit: (limit) => limit || PAGE_SIZE,
    })}`,
  freshMs: TWO_MINUTES,
  ask: listCourseMarketplace,
});

/** A tutor's preview of an own course is kept apart from what learners see of it. */
export const courseDetails = cache.resource<
  [userKey: string, courseId: string, ownerPreview?: boolean],
  CourseDetails
>({
  key: (userKey, courseId, ownerPreview) => {
    const key = keyWith('details', userKey, courseId);
    return key && `${key}/${ownerPreview ? 'owner' : 'learner'}`;
  },
  freshMs: 90_000,
  ask: (_userKey, courseId, ownerPreview) => getCourseDetails(courseId, ownerPreview),
});

export const myCourses = cache.resource<[userKey: string], CourseSummary[]>({
  key: (userKey) => keyWith('mine', userKey),
  freshMs: 60_000,
  ask: getMyCourses,
});

export const courseLearning = cache.resource<
  [userKey: string, courseId: string, lessonId: string],
  CourseLearningContent
>({
  key: (...ids) => keyWith('learning', ...ids),
  freshMs: TWO_MINUTES,
  ask: (_userKey, courseId, lessonId) => getCourseLessonLearningContent(courseId, lessonId),
});

/** After a purchase: what was read before it would still offer the course for sale. */
export function forgetUnboughtCourse(userKey: string, courseId: string): void {
  const held = courseDetails.peek(userKey, courseId);
  if (held && !held.course.owned) void courseDetails.remove(userKey, courseId);
}

/** What a list knows of a course shows on its page at once, until the rest has come. */
export function primeCourseDetails(userKey: string, summary: CourseSummary): void {
  const owned = summary.owned === true || Boolean(summary.progress);
  if (owned) forgetUnboughtCourse(userKey, summary.id);
  courseDetails.prime(
    { course: { ...summary, owned, ownerPreview: false }, modules: [] },
    userKey,
    summary.id,
  );
}

/** After a tutor has changed what learners see. Never fails. */
export const invalidateCourseCatalogCache = cache.clear;

/** Brings a category's first courses while the finger is still on its tile. Never fails. */
export function warmCourseCategory(categoryId: string): void {
  // The list asks again itself, and says what is wrong.
  void courseMarket.refresh(false, { categoryId }).catch(() => {});
}
