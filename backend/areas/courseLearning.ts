import { randomUUID } from 'node:crypto';
import type { CourseLearningContent, CoursePlaybackGrant, CourseQuizResult } from '@/api/courses';
import { flag, number, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { certificatePicture } from '../shared/certificatePicture';
import {
  learnerId,
  learningOf,
  materialOf,
  protectionOf,
  type CourseRecord,
  type LearningRecord,
  type LessonRecord,
  type QuizRecord,
} from '../shared/courseRecords';
import {
  completeLesson,
  courseOf,
  documentAddress,
  lessonOf,
  lessonLock,
  progressOf,
  standingIn,
  videoAddress,
  type Standing,
} from '../shared/courseStanding';
import { accountsOf } from '../shared/people';

/** What a learner does in a course: watch, read, answer, and hold a certificate at the end. */
export const courseLearning: Area = {
  install(service) {
    const { rest } = service;

    rest('POST', '/courses/:id/lessons/:lesson/playback', { access: 'user' }, (call) => {
      const { course, lesson, standing } = openLesson(service, call);
      return grantFor(service, call, course, lesson, standing);
    });

    rest('POST', '/courses/:id/progress', { access: 'user' }, (call) => {
      const { body } = call;
      const { course, lesson, standing } = openLesson(service, call, text(body, 'lessonId', 200));
      if (!standing.purchase) throw new Refusal(403, 'COURSE_NOT_OWNED', BUY_FIRST);
      const position = number(body, 'positionSeconds', { min: 0 });
      const held = learningFor(service, call, course);
      let learning: LearningRecord = {
        ...held,
        currentLessonId: lesson.id,
        positions: { ...held.positions, [lesson.id]: position },
      };
      if (flag(body, 'completed')) {
        const quizMissing =
          lesson.quiz?.requiredForCompletion && !learning.passedQuizLessonIds.includes(lesson.id);
        learning = quizMissing
          ? { ...learning, watchedLessonIds: withId(learning.watchedLessonIds, lesson.id) }
          : completeLesson(course, learning, lesson.id);
      }
      return { progress: progressOf(course, learningOf(service).put(learning)) };
    });

    rest(
      'GET',
      '/courses/:id/lessons/:lesson/learning',
      { access: 'user' },
      (call): CourseLearningContent => {
        const { lesson, standing } = openLesson(service, call);
        return {
          ...materialOf(lesson),
          quizPassed: standing.learning?.passedQuizLessonIds.includes(lesson.id) ?? false,
          latestQuizResult: standing.learning?.quizResults[lesson.id] ?? null,
        };
      },
    );

    rest('POST', '/courses/:id/lessons/:lesson/resources/:resource/download', { access: 'user' }, (call) => {
      return documentAddress(service, openLesson(service, call).lesson, call.params.resource);
    });

    rest('POST', '/courses/:id/lessons/:lesson/quiz/submit', { access: 'user' }, (call) => {
      const { course, lesson, standing } = openLesson(service, call);
      if (!lesson.quiz) throw new Refusal(404, 'QUIZ_NOT_FOUND', NO_QUIZ);
      const result = grade(lesson.quiz, call.body);
      // A tutor who tries out the course leaves no traces, nor does a visitor of a demo lesson.
      if (standing.purchase) keepResult(service, learningFor(service, call, course), course, lesson, result);
      return result;
    });

    rest('GET', '/courses/:id/certificate', { access: 'user' }, (call) => ({
      issued: Boolean(standingIn(service, courseOf(service, call), call.account).learning?.certificate),
    }));

    rest('POST', '/courses/:id/certificate/issue', { access: 'user' }, (call) => {
      const course = courseOf(service, call);
      const { learning } = standingIn(service, course, call.account);
      if (learning?.certificate) return;
      if (!course.certificateEnabled) throw new Refusal(409, 'NO_CERTIFICATE', NO_CERTIFICATE);
      if (!learning?.courseCompleted) throw new Refusal(409, 'COURSE_NOT_COMPLETED', FINISH_FIRST);
      const officialName = text(call.body, 'officialName', 120);
      if (officialName.length < 2) throw new Refusal(400, 'INVALID_NAME', WHOLE_NAME);
      const number = `VMC-${randomUUID().slice(0, 8).toUpperCase()}`;
      const certificate = { officialName, number, issuedAt: service.clock.iso() };
      learningOf(service).patch(learning.id, { certificate });
    });

    rest('POST', '/courses/:id/certificate/download', { access: 'user' }, (call) => {
      const course = courseOf(service, call);
      const { learning } = standingIn(service, course, call.account);
      if (!learning?.certificate) throw new Refusal(404, 'NO_CERTIFICATE', NOT_ISSUED);
      const path = `course_certificates/${learning.id}.svg`;
      const tutor = accountsOf(service.store).get(course.creatorId)?.fullName ?? '';
      const picture = certificatePicture({ ...learning.certificate, course: course.title, tutor });
      service.files.put(path, Buffer.from(picture), 'image/svg+xml');
      return { url: service.files.address(path) };
    });
  },
};

/** The lesson that a call is about, if the caller may open it now. */
function openLesson(service: Service, call: Call<'user'>, lessonId = call.params.lesson) {
  const course = courseOf(service, call);
  const lesson = lessonOf(course, lessonId);
  const standing = standingIn(service, course, call.account);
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
  { purchase }: Standing,
): CoursePlaybackGrant {
  const url = videoAddress(service, lesson);
  if (!purchase) return { url, lessonId: lesson.id, resumePositionSeconds: 0, access: 'DEMO' };
  const held = learningFor(service, call, course);
  const learning = held.firstAccessAt
    ? held
    : learningOf(service).put({ ...held, firstAccessAt: service.clock.iso() });
  const atEnd = [...learning.completedLessonIds, ...learning.watchedLessonIds].includes(lesson.id);
  return {
    url,
    lessonId: lesson.id,
    resumePositionSeconds: atEnd ? 0 : (learning.positions[lesson.id] ?? 0),
    protection: protectionOf(purchase, learning.firstAccessAt),
  };
}

const learningFor = (service: Service, { account }: Call<'user'>, { id }: CourseRecord): LearningRecord =>
  learningOf(service).get(learnerId(id, account)) ?? {
    id: learnerId(id, account),
    courseId: id,
    learnerId: account.id,
    positions: {},
    completedLessonIds: [],
    watchedLessonIds: [],
    quizResults: {},
    passedQuizLessonIds: [],
    courseCompleted: false,
  };

function grade({ questions, passingPercent }: QuizRecord, { answers }: Body): CourseQuizResult {
  const complete =
    Array.isArray(answers) &&
    answers.length === questions.length &&
    answers.every((answer, index) => questions[index]?.options[answer as number] !== undefined);
  if (!complete) throw new Refusal(400, 'INVALID_ANSWERS', ANSWER_ALL);
  const total = questions.length;
  const correct = questions.filter(
    ({ correctOptionIndex }, index) => correctOptionIndex === answers[index],
  ).length;
  const share = (100 * correct) / total;
  return { passed: share >= passingPercent, correct, total, percentage: Math.round(share) };
}

/** A quiz that was passed stays so, whatever is tried later. */
function keepResult(
  service: Service,
  held: LearningRecord,
  course: CourseRecord,
  { id }: LessonRecord,
  result: CourseQuizResult,
): void {
  const learning = { ...held, quizResults: { ...held.quizResults, [id]: result } };
  if (result.passed) learning.passedQuizLessonIds = withId(held.passedQuizLessonIds, id);
  const completes = result.passed && held.watchedLessonIds.includes(id);
  learningOf(service).put(completes ? completeLesson(course, learning, id) : learning);
}

const withId = (ids: string[], id: string) => [...new Set([...ids, id])];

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

const NO_QUIZ = {
  sw: 'Somo hili halina quiz tena.',
  en: 'This lesson no longer has a quiz.',
  fr: 'Cette leçon n’a plus de quiz.',
};

const ANSWER_ALL = {
  sw: 'Maswali yamebadilika. Fungua somo tena kisha ujibu maswali yote.',
  en: 'The questions have changed. Open the lesson again and answer all of them.',
  fr: 'Les questions ont changé. Rouvrez la leçon et répondez à toutes.',
};

const NO_CERTIFICATE = {
  sw: 'Course hii haina cheti.',
  en: 'This course has no certificate.',
  fr: 'Ce cours ne délivre pas de certificat.',
};

const FINISH_FIRST = {
  sw: 'Kamilisha course yote kwanza, kisha uombe cheti.',
  en: 'Finish the whole course first, then ask for the certificate.',
  fr: 'Terminez d’abord tout le cours, puis demandez le certificat.',
};

const WHOLE_NAME = {
  sw: 'Andika jina lako rasmi kamili.',
  en: 'Enter your whole official name.',
  fr: 'Saisissez votre nom officiel complet.',
};

const NOT_ISSUED = {
  sw: 'Cheti hiki bado hakijatengenezwa.',
  en: 'This certificate has not been issued yet.',
  fr: 'Ce certificat n’a pas encore été délivré.',
};
