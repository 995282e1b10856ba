/*
 * Serves the routes by which a learner plays lessons, reports progress, answers quizzes, downloads
 * documents and obtains a certificate. Lesson routes go through openLesson, which settles the
 * course, the lesson and the caller's standing, and refuses a locked lesson. What a buyer does is
 * kept in one learning record per course and account, made on first need and saved with put.
 * Callers without a purchase may see open lessons, but nothing is stored for them. A certificate
 * is first written to that record, and its file is made from there.
 */
import { randomUUID } from 'node:crypto';
import type { CoursePlaybackGrant } from '@/api/courses';
import { flag, number, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import {
  learnerId,
  learningOf,
  type CourseRecord,
  type LearningRecord,
  type LessonRecord,
} from '../shared/courses/courseRecords';
import {
  courseOf,
  lessonLock,
  progressOf,
  standingIn,
  type Standing,
} from '../shared/courses/courseStanding';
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
import { protectionOf } from '../shared/transactions/protection';

/** What a learner does in a course: watch, read, answer, and hold a certificate at the end. */
export const courseLearning: Area = {
  install(service) {
    const { rest, files } = service;
    files.lease('course_certificates');

    rest('POST', '/courses/:id/lessons/:lesson/playback', { access: 'user' }, (call) => {
      const { course, lesson, standing } = openLesson(service, call);
      return grantFor(service, call, course, lesson, standing);
    });

    rest('POST', '/courses/:id/progress', { access: 'user' }, (call) => {
      const { body } = call;
      // The lesson comes from the body here, as the path names just the course.
      const { course, lesson, standing } = openLesson(service, call, text(body, 'lessonId', 200));
      // openLesson also lets callers without a purchase into lessons that are not locked for them,
      // so progress needs this check of its own.
      if (!standing.purchase) throw new Refusal(403, 'COURSE_NOT_OWNED', BUY_FIRST);
      const position = number(body, 'positionSeconds', { min: 0 });
      const held = learningFor(call, course, standing);
      // Built as a new object with the other positions carried over: { a: 40 } and a report of 12
      // for lesson b give { a: 40, b: 12 }. A later report for the same lesson replaces the
      // earlier one, even if it is lower.
      const learning: LearningRecord = {
        ...held,
        currentLessonId: lesson.id,
        positions: { ...held.positions, [lesson.id]: position },
      };
      // afterWatching gets the record with the new position already in it, so a single put saves
      // both the position and the completion.
      const reached = flag(body, 'completed') ? afterWatching(course, learning, lesson) : learning;
      return { progress: progressOf(course, learningOf(service).put(reached)) };
    });

    rest('GET', '/courses/:id/lessons/:lesson/learning', { access: 'user' }, (call) => {
      const { lesson, standing } = openLesson(service, call);
      return contentOf(lesson, standing.learning);
    });

    rest('POST', '/courses/:id/lessons/:lesson/resources/:resource/download', { access: 'user' }, (call) => {
      const { lesson } = openLesson(service, call);
      return { url: documentAddress(service, lesson, call.params.resource) };
    });

    rest('POST', '/courses/:id/lessons/:lesson/quiz/submit', { access: 'user' }, (call) => {
      const { course, lesson, standing } = openLesson(service, call);
      const result = grade(lesson, call.body);
      // A tutor who tries out the course leaves no traces, nor does a visitor of a demo lesson.
      if (standing.purchase) {
        // A buyer may answer a quiz before any record exists; learningFor then supplies a new one.
        learningOf(service).put(afterQuiz(course, learningFor(call, course, standing), lesson, result));
      }
      return result;
    });

    // A caller without a learning record gets false rather than a refusal.
    rest('GET', '/courses/:id/certificate', { access: 'user' }, (call) => ({
      issued: Boolean(standingIn(service, courseOf(service, call), call.account).learning?.certificate),
    }));

    rest('POST', '/courses/:id/certificate/issue', { access: 'user' }, async (call) => {
      const course = courseOf(service, call);
      const standing = standingIn(service, course, call.account);
      // Asking again changes nothing, so the first certificate and what was entered for it stay.
      if (standing.learning?.certificate) return;
      const certificate = newCertificate(service, course, standing, call.body);
      // The certificate is saved before its file is made. If making the file fails, the
      // certificate still counts as issued, and a download calls certificateFile again for the
      // same record.
      const { id } = learningOf(service).patch(learnerId(course.id, call.account), { certificate });
      await certificateFile(service, course, learningOf(service), id);
    });

    rest('POST', '/courses/:id/certificate/download', { access: 'user' }, async (call) => {
      const course = courseOf(service, call);
      const { learning } = standingIn(service, course, call.account);
      const path = await certificateFile(service, course, learningOf(service), learning?.id);
      return { url: files.address(path) };
    });
  },
};

/** The lesson that a call is about, if the caller may open it now. */
function openLesson(service: Service, call: Call<'user'>, lessonId = call.params.lesson) {
  const course = courseOf(service, call);
  const lesson = lessonIn(course, lessonId);
  const standing = standingIn(service, course, call.account);
  // lessonLock returns a function that tells for a lesson id whether it is closed. The same lock
  // means two things: a buyer has to finish an earlier lesson, anyone else has to buy the course.
  if (lessonLock(course, standing)(lesson.id)) {
    throw standing.purchase
      ? new Refusal(409, 'LESSON_LOCKED', FINISH_LESSON)
      : new Refusal(403, 'COURSE_NOT_OWNED', BUY_FIRST);
  }
  return { course, lesson, standing };
}

function grantFor(
  service: Service,
  call: Call<'user'>,
  course: CourseRecord,
  lesson: LessonRecord,
  standing: Standing,
): CoursePlaybackGrant {
  const { purchase } = standing;
  // The random grant makes each address different, even for the same lesson. It is joined with
  // "&", so videoAddress must return an address that already has a query.
  const url = `${videoAddress(service, lesson)}&grant=${randomUUID()}`;
  // Without a purchase, playback starts at 0 and no record is written.
  if (!purchase) return { url, lessonId: lesson.id, resumePositionSeconds: 0, access: 'DEMO' };
  const held = learningFor(call, course, standing);
  // firstAccessAt is set at the first playback after the purchase and kept from then on.
  // protectionOf is given this time, so overwriting it on later plays would change what it works
  // from.
  const learning = held.firstAccessAt
    ? held
    : learningOf(service).put({ ...held, firstAccessAt: service.clock.iso() });
  return {
    url,
    lessonId: lesson.id,
    resumePositionSeconds: resumeAt(learning, lesson.id),
    protection: protectionOf(service, purchase, learning.firstAccessAt),
  };
}

/**
 * Returns the stored record or a fresh one without saving it; the caller has to put the result.
 * The id comes from learnerId, the same key that issuing a certificate patches.
 */
const learningFor = ({ account }: Call<'user'>, { id }: CourseRecord, { learning }: Standing) =>
  learning ?? newLearning({ id: learnerId(id, account), courseId: id, learnerId: account.id });

const FINISH_LESSON = {
  sw: 'Kamilisha Lesson ya sasa kwanza ili kufungua Lesson inayofuata.',
  en: 'Finish the current lesson first to open the next one.',
  fr: 'Terminez d’abord la leçon en cours pour ouvrir la suivante.',
};

const BUY_FIRST = {
  sw: 'Nunua course hii ili kuendelea.',
  en: 'Buy this course to continue.',
  fr: 'Achetez ce cours pour continuer.',
};
