import type { CourseProgress } from '@/api/courses';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import { purchaseOf } from './coursePurchases';
import {
  coursesOf,
  isOnMarket,
  learnerId,
  learningOf,
  lessonsOf,
  requireCoursesOpen,
  watchableLessons,
  type CourseRecord,
  type LearningRecord,
} from './courseRecords';
import type { TransactionRecord } from '../transactions/transactionRecords';

/** What somebody is to a course: its tutor, a learner who bought it, or neither. */
export type Standing = { isTutor: boolean; purchase?: TransactionRecord; learning?: LearningRecord };

export function standingIn(service: Service, course: CourseRecord, account: Account): Standing {
  const purchase = purchaseOf(service, course.id, account);
  const learning = learningOf(service).get(learnerId(course.id, account));
  return {
    isTutor: course.creatorId === account.id,
    purchase,
    // What was learned stays for the day on which a refunded course is bought again.
    learning: purchase && learning && measured(course, learning),
  };
}

/** The course that a call is about. One that left the market is still there for its tutor and its buyers. */
export function courseOf(service: Service, { account, params }: Call<'user'>): CourseRecord {
  const course = coursesOf(service).get(params.id ?? '');
  if (!course) throw noSuchCourse();
  const { isTutor, purchase } = standingIn(service, course, account);
  if (isTutor || purchase) return course;
  requireCoursesOpen(service);
  if (!isOnMarket(course)) throw noSuchCourse();
  return course;
}

export const noSuchCourse = () => new Refusal(404, 'COURSE_NOT_FOUND', NO_COURSE);

/** Which lessons are closed: to a learner, those behind one that is not completed yet. */
export function lessonLock(
  course: CourseRecord,
  { isTutor, purchase, learning }: Standing,
): (lessonId: string) => boolean {
  const completed = learning?.completedLessonIds ?? [];
  const locked = new Set<string>();
  let open = true;
  for (const { id, isDemo, videoStatus } of lessonsOf(course)) {
    const reached = purchase ? open || completed.includes(id) : isTutor;
    if (!reached && !isDemo) locked.add(id);
    if (videoStatus === 'READY') open = completed.includes(id);
  }
  return (lessonId) => locked.has(lessonId);
}

export function progressOf(course: CourseRecord, learning?: LearningRecord): CourseProgress {
  const { completedLessonIds = [], courseCompleted = false, currentLessonId } = learning ?? {};
  const counting = watchableLessons(course);
  const done = counting.filter(({ id }) => completedLessonIds.includes(id)).length;
  return {
    progressPercent: counting.length ? Math.floor((100 * done) / counting.length) : 0,
    courseCompleted,
    completedLessonIds,
    currentLessonId,
  };
}

/**
 * What somebody has done, measured by the course as it is now: its tutor may have taken away just what was still
 * missing. What was completed stays so.
 */
export function measured(course: CourseRecord, learning: LearningRecord): LearningRecord {
  const { watchedLessonIds, passedQuizLessonIds } = learning;
  const done = lessonsOf(course).filter(
    ({ id, quiz }) =>
      watchedLessonIds.includes(id) && (!quiz?.requiredForCompletion || passedQuizLessonIds.includes(id)),
  );
  const completedLessonIds = [...new Set([...learning.completedLessonIds, ...done.map(({ id }) => id)])];
  const counting = watchableLessons(course);
  const all = counting.length > 0 && counting.every(({ id }) => completedLessonIds.includes(id));
  return { ...learning, completedLessonIds, courseCompleted: learning.courseCompleted || all };
}

const NO_COURSE = {
  sw: 'Course hii haipatikani kwa sasa.',
  en: 'This course is currently unavailable.',
  fr: 'Ce cours est actuellement indisponible.',
};
