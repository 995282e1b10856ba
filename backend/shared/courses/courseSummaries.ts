/*
 * Turns stored courses into the shapes that the course API describes: a short summary and an
 * outline of modules and lessons. Category, tutor name and rating are looked up afresh on each
 * call, so a summary follows changes to them without the course being touched.
 */
import type { CourseModule, CourseSummary } from '@/api/courses';
import { normalizeUser } from '@/rules/accounts';
import { courseCategoriesOf, UNCATEGORIZED } from '@/rules/courses';
import type { Service } from '../../core/service';
import { accountsOf } from '../people/accounts';
import { categoriesOf } from '../shops/shopRecords';
import { courseReviewsOf, watchableLessons, watchableModules, type CourseRecord } from './courseRecords';

/** Categories serve shops, courses or both. */
export function courseCategories(service: Service) {
  const categories = courseCategoriesOf(categoriesOf(service).all());
  return new Map(categories.map((category) => [category.id, category]));
}

/**
 * A category that is not among the course categories is shown as uncategorized, and a tutor
 * without an account gets an empty name. Lessons and modules are counted as learners see them: a
 * module whose videos are all unready counts for nothing.
 */
export function summaryOf(service: Service, course: CourseRecord): CourseSummary {
  const { id, title, coverImageUrl, creatorId, price, regularPrice } = course;
  const category = courseCategories(service).get(course.categoryId);
  const creator = accountsOf(service.store).get(creatorId);
  const { average, count } = ratingOf(service, id);
  return {
    id,
    title,
    coverImageUrl,
    creatorId,
    creatorName: creator ? normalizeUser(creator).fullName : '',
    categoryId: category?.id ?? UNCATEGORIZED,
    categoryName: category?.name,
    price,
    regularPrice,
    ratingAverage: average,
    ratingCount: count,
    lessonCount: watchableLessons(course).length,
    moduleCount: watchableModules(course).length,
  };
}

/**
 * Tells only that there are notes and how many resources, never their content, so locked lessons
 * can be listed too. Without a lock test every lesson is shown as open.
 */
export const modulesOf = (
  modules: CourseRecord['modules'],
  isLocked: (lessonId: string) => boolean = () => false,
): CourseModule[] =>
  modules.map(({ id, title, lessons }) => ({
    id,
    title,
    lessons: lessons.map((lesson) => ({
      id: lesson.id,
      title: lesson.title,
      locked: isLocked(lesson.id),
      isDemo: lesson.isDemo,
      videoStatus: lesson.videoStatus,
      videoDurationSeconds: lesson.videoDurationSeconds,
      hasNotes: Boolean(lesson.notes?.trim()),
      resourceCount: lesson.resources.length,
    })),
  }));

export function ratingOf(service: Service, id: string) {
  const scores = courseReviewsOf(service)
    .filter(({ courseId }) => courseId === id)
    .map(({ score }) => score);
  const sum = scores.reduce((total, score) => total + score, 0);
  // One decimal: scores of 5, 4 and 4 make 4.33, times ten and rounded 43, so 4.3. Without reviews
  // it is 0, where a division would give NaN.
  return { average: scores.length ? Math.round((sum / scores.length) * 10) / 10 : 0, count: scores.length };
}
