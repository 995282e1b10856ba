/*
 * Lets people without an account try one chosen course and one chosen book. Beginning a session
 * stores a learning record whose id is the visitor's token, and the other course routes find that
 * record again through visitOf before they do anything. Watching, quizzes and certificates then
 * use the shared course functions, and the outcome is written back to the visit. Operators' choice
 * decides which course new visits may begin, while a running visit stays with the course it began
 * on.
 */
import { randomUUID } from 'node:crypto';
import type {
  PublicBookDemoAccess,
  PublicCourseDemo,
  PublicDemoContent,
  PublicDemoProgress,
} from '@/api/publicDemos';
import { number, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import {
  coursesOf,
  watchableLessons,
  type CourseRecord,
  type LearningRecord,
} from '../shared/courses/courseRecords';
import { measured, noSuchCourse, progressOf } from '../shared/courses/courseStanding';
import type { Certificate } from '../shared/courses/certificatePicture';
import { certificateFile, newCertificate } from '../shared/courses/certificates';
import {
  afterQuiz,
  afterWatching,
  contentOf,
  documentAddress,
  grade,
  lessonIn,
  newLearning,
  resumeAt,
  videoAddress,
} from '../shared/courses/lessons';

/** What operators show to people without an account. */
type ChosenDemos = {
  id: 'public_demos';
  courseId: string;
  /**
   * The path is for the server's use. The book route replaces it with an address.
   */
  book: Omit<PublicBookDemoAccess, 'url'> & { path: string };
};

export const chosenDemosOf = ({ store }: Service) => store.collection<ChosenDemos>('settings');

/** Each visit is a learner of its own, under the token that its browser or phone holds. */
const visitsOf = ({ store }: Service) => store.collection<LearningRecord>('course_demo_visits');

const DEMO = '/courses/public-demo/:id';
const ANYBODY = { access: 'public' } as const;

/** A course and a book to try without an account. Nothing is bought, and every lesson is open. */
export const publicDemos: Area = {
  install(service) {
    const { rest } = service;
    const visits = visitsOf(service);

    rest('GET', '/public-demos/course', ANYBODY, () => ({ courseId: shownCourse(service).id }));

    rest('POST', '/public-demos/book/access', ANYBODY, (): PublicBookDemoAccess => {
      // A settings document that does not exist and one without a book end in the same 404.
      const { book } = chosenDemosOf(service).get('public_demos') ?? {};
      if (!book) throw new Refusal(404, 'DEMO_NOT_FOUND', NO_BOOK);
      const { path, ...shown } = book;
      return { ...shown, url: service.files.address(path) };
    });

    rest('POST', `${DEMO}/session`, ANYBODY, ({ params }) => {
      const course = shownCourse(service);
      // New visits may begin on the chosen course alone, even if the id in the path belongs to
      // another real course.
      if (course.id !== params.id) throw noSuchCourse();
      // The random id doubles as the session token, and this route is where it is handed out:
      // stateOf leaves it out, so a browser that loses it has to begin anew.
      const visit = visits.put(newLearning({ id: randomUUID(), courseId: course.id, learnerId: '' }));
      return { ...stateOf(course, visit), sessionToken: visit.id };
    });

    rest('GET', `${DEMO}/session`, ANYBODY, (call) => {
      const { course, visit } = visitOf(service, call);
      return stateOf(course, visit);
    });

    rest('POST', `${DEMO}/lessons/:lesson/playback`, ANYBODY, (call) => {
      const { course, visit } = visitOf(service, call);
      const lesson = lessonIn(course, call.params.lesson);
      // The grant is joined on with "&", so videoAddress must return an address that already has a
      // query. It is random, which makes the address differ at each call.
      return {
        url: `${videoAddress(service, lesson)}&grant=${randomUUID()}`,
        lessonId: lesson.id,
        resumePositionSeconds: resumeAt(visit, lesson.id),
        access: 'DEMO',
      };
    });

    rest('GET', `${DEMO}/lessons/:lesson/learning`, ANYBODY, (call): PublicDemoContent => {
      const { course, visit } = visitOf(service, call);
      const { notes, resources, quiz, quizPassed } = contentOf(lessonIn(course, call.params.lesson), visit);
      // A lesson without a quiz keeps an empty place here instead of a quiz that holds just a
      // passed mark.
      return { notes, resources, quiz: quiz && { ...quiz, passed: quizPassed } };
    });

    rest('POST', `${DEMO}/lessons/:lesson/resources/:resource/download`, ANYBODY, (call) => {
      // The visit itself is not needed, but the call still has to prove one before it gets a
      // document.
      const { course } = visitOf(service, call);
      return { url: documentAddress(service, lessonIn(course, call.params.lesson), call.params.resource) };
    });

    rest('POST', `${DEMO}/progress`, ANYBODY, (call) => {
      const { course, visit } = visitOf(service, call);
      const lesson = lessonIn(course, text(call.body, 'lessonId', 200));
      const position = number(call.body, 'positionSeconds', { min: 0 });
      // The latest position replaces the earlier one even if it is smaller, so playback resumes
      // where the visitor last was, not at the furthest point.
      const watched = { ...visit, positions: { ...visit.positions, [lesson.id]: position } };
      // The last second need not be reached: a lesson of 6 seconds ends at 5, so 4.9 is too early
      // and 5.2 is enough. Without a known duration the limit is infinite and no position reaches
      // it.
      const atEnd = position >= (lesson.videoDurationSeconds ?? Infinity) - 1;
      return {
        progress: demoProgress(course, visits.put(atEnd ? afterWatching(course, watched, lesson) : watched)),
      };
    });

    rest('POST', `${DEMO}/lessons/:lesson/quiz/submit`, ANYBODY, (call) => {
      const { course, visit } = visitOf(service, call);
      const lesson = lessonIn(course, call.params.lesson);
      const result = grade(lesson, call.body);
      // The result is handed on whether it was passed or not, and afterQuiz decides what it
      // changes in the visit.
      visits.put(afterQuiz(course, visit, lesson, result));
      return { passed: result.passed, percentage: result.percentage };
    });

    rest('POST', `${DEMO}/certificate/issue`, ANYBODY, async (call) => {
      const { course, visit } = visitOf(service, call);
      // A certificate that was issued before wins, and the name in the body is then not read. That
      // keeps the first name however often the call is repeated.
      const certificate =
        visit.certificate ?? newCertificate(service, course, { learning: visit }, call.body, true);
      // Must come before certificateFile, which is given the visit's id and not the certificate.
      // If making the file fails, the certificate is already kept and the next call uses it again.
      visits.patch(visit.id, { certificate });
      await certificateFile(service, course, visits, visit.id);
      return shownCertificate(certificate);
    });

    rest('POST', `${DEMO}/certificate/download`, ANYBODY, async (call) => {
      const { course, visit } = visitOf(service, call);
      return { url: service.files.address(await certificateFile(service, course, visits, visit.id)) };
    });
  },
};

/**
 * No choice made, a course under moderation and a course without watchable lessons look the same
 * from outside: the demo is unavailable.
 */
function shownCourse(service: Service): CourseRecord {
  const { courseId = '' } = chosenDemosOf(service).get('public_demos') ?? {};
  const course = coursesOf(service).get(courseId);
  if (!course || course.moderationStatus || !watchableLessons(course).length) {
    throw new Refusal(404, 'DEMO_NOT_FOUND', NO_COURSE);
  }
  return course;
}

/** The token tells whose progress it is. A visit goes on when operators choose another course for the next. */
function visitOf(service: Service, { headers, params }: Call) {
  const visit = visitsOf(service).get(headers['x-vumaro-demo-session'] ?? '');
  // The token of a visit to another course is refused just like an unknown one, so a token opens
  // one course and no more.
  if (!visit || visit.courseId !== params.id) throw new Refusal(401, 'DEMO_SESSION_UNKNOWN', BEGIN_ANEW);
  const course = coursesOf(service).get(visit.courseId);
  // Moderation also ends visits that are already running. Unlike shownCourse, this does not ask
  // for watchable lessons.
  if (!course || course.moderationStatus) throw noSuchCourse();
  return { course, visit: measured(course, visit) };
}

/**
 * Lessons that cannot be watched are left out, but their module stays in the list, if need be with
 * no lessons.
 */
const stateOf = (course: CourseRecord, visit: LearningRecord): PublicCourseDemo => ({
  course: { title: course.title },
  modules: course.modules.map((module) => ({
    id: module.id,
    title: module.title,
    lessons: watchableLessons({ modules: [module] }).map(
      ({ id: lessonId, title: name, videoDurationSeconds }) => ({
        id: lessonId,
        title: name,
        completed: visit.completedLessonIds.includes(lessonId),
        locked: false,
        videoDurationSeconds,
      }),
    ),
  })),
  progress: demoProgress(course, visit),
  certificate: visit.certificate ? shownCertificate(visit.certificate) : null,
});

/**
 * Expects a visit that fits the course as given: visitOf supplies a measured one, and the session
 * route a new one.
 */
function demoProgress(course: CourseRecord, visit: LearningRecord): PublicDemoProgress {
  const { progressPercent = 0 } = progressOf(course, visit);
  const { courseCompleted: completed, completedLessonIds } = visit;
  return { percent: progressPercent, completed, completedLessonIds };
}

/**
 * Names the two fields that go out, so whatever else the certificate holds stays on the server.
 */
const shownCertificate = ({ officialName, number }: Certificate) => ({ officialName, certificateId: number });

const NO_COURSE = {
  sw: 'Course Demo haipatikani kwa sasa.',
  en: 'Course Demo is currently unavailable.',
  fr: 'La démo du cours est indisponible pour le moment.',
};

const NO_BOOK = {
  sw: 'Demo Book haipatikani kwa sasa.',
  en: 'Demo Book is currently unavailable.',
  fr: 'Le livre de démo est indisponible pour le moment.',
};

const BEGIN_ANEW = {
  sw: 'Muda wa demo hii umeisha. Ifungue tena kuanza upya.',
  en: 'This demo session has ended. Open the demo again to start anew.',
  fr: 'Cette session de démo est terminée. Rouvrez la démo pour recommencer.',
};
