import { randomUUID } from 'node:crypto';
import type { CourseLearningContent, CourseQuizResult } from '@/api/courses';
import { text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { certificatePicture, type Certificate } from './certificatePicture';
import {
  lessonsOf,
  tutorsOf,
  type CourseRecord,
  type LearningRecord,
  type LessonRecord,
  type QuizRecord,
} from './courseRecords';
import { completeLesson } from './courseStanding';
import { accountsOf } from '../people/accounts';

/** Somebody who has not begun yet. */
export const newLearning = (who: Pick<LearningRecord, 'id' | 'courseId' | 'learnerId'>): LearningRecord => ({
  ...who,
  positions: {},
  completedLessonIds: [],
  watchedLessonIds: [],
  quizResults: {},
  passedQuizLessonIds: [],
  courseCompleted: false,
});

export function lessonIn(course: CourseRecord, lessonId = ''): LessonRecord {
  const lesson = lessonsOf(course).find(({ id }) => id === lessonId);
  if (!lesson) throw new Refusal(404, 'LESSON_NOT_FOUND', NO_LESSON);
  return lesson;
}

export function videoAddress({ files }: Service, { videoStatus, videoPath }: LessonRecord): string {
  if (videoStatus !== 'READY' || !videoPath) throw new Refusal(409, 'VIDEO_NOT_READY', NO_VIDEO);
  return files.address(videoPath);
}

/** Where the video goes on; one that was seen to its end begins anew. */
export function resumeAt(learning: LearningRecord, lessonId: string): number {
  const atEnd = [...learning.completedLessonIds, ...learning.watchedLessonIds].includes(lessonId);
  return atEnd ? 0 : (learning.positions[lessonId] ?? 0);
}

/** What a lesson gives beside its video. The right answers stay here. */
export const contentOf = (
  { id, notes, resources, quiz }: LessonRecord,
  learning?: LearningRecord,
): CourseLearningContent => ({
  notes,
  resources: resources.map(({ path, ...resource }) => resource),
  quiz: quiz ? withoutAnswers(quiz) : null,
  quizPassed: learning?.passedQuizLessonIds.includes(id) ?? false,
  latestQuizResult: learning?.quizResults[id] ?? null,
});

export function documentAddress({ files }: Service, { resources }: LessonRecord, id = ''): string {
  const resource = resources.find((one) => one.id === id);
  if (!resource) throw new Refusal(404, 'DOCUMENT_NOT_FOUND', NO_DOCUMENT);
  return files.address(resource.path);
}

export function grade({ quiz }: LessonRecord, { answers }: Body): CourseQuizResult {
  if (!quiz) throw new Refusal(404, 'QUIZ_NOT_FOUND', NO_QUIZ);
  const { questions, passingPercent } = quiz;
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

/** The video was watched to its end. The lesson may still wait for its quiz. */
export function afterWatching(
  course: CourseRecord,
  learning: LearningRecord,
  { id, quiz }: LessonRecord,
): LearningRecord {
  const quizMissing = quiz?.requiredForCompletion && !learning.passedQuizLessonIds.includes(id);
  return quizMissing
    ? { ...learning, watchedLessonIds: withId(learning.watchedLessonIds, id) }
    : completeLesson(course, learning, id);
}

/** A quiz that was passed stays so, whatever is tried later. */
export function afterQuiz(
  course: CourseRecord,
  held: LearningRecord,
  { id }: LessonRecord,
  result: CourseQuizResult,
): LearningRecord {
  const learning = { ...held, quizResults: { ...held.quizResults, [id]: result } };
  if (result.passed) learning.passedQuizLessonIds = withId(held.passedQuizLessonIds, id);
  const completes = result.passed && held.watchedLessonIds.includes(id);
  return completes ? completeLesson(course, learning, id) : learning;
}

/** For somebody who has finished the course: a certificate in the name that they give. */
export function newCertificate(
  { clock }: Service,
  course: CourseRecord,
  learning: LearningRecord | undefined,
  body: Body,
  demo = false,
): Certificate {
  if (!course.certificateEnabled) throw new Refusal(409, 'NO_CERTIFICATE', NO_CERTIFICATE);
  if (!learning?.courseCompleted) throw new Refusal(409, 'COURSE_NOT_COMPLETED', FINISH_FIRST);
  const officialName = text(body, 'officialName', 120);
  if (officialName.length < 2) throw new Refusal(400, 'INVALID_NAME', WHOLE_NAME);
  const number = `${demo ? 'VMD' : 'VMC'}-${randomUUID().slice(0, 8).toUpperCase()}`;
  return { officialName, number, issuedAt: clock.iso(), demo };
}

export function certificateAddress(
  service: Service,
  { creatorId, tutorName = '', title, certificateTemplate }: CourseRecord,
  learning: LearningRecord | undefined,
): string {
  const { files, store } = service;
  const { certificate } = learning ?? {};
  if (!certificate) throw new Refusal(404, 'NO_CERTIFICATE', NOT_ISSUED);
  const path = `course_certificates/${certificate.number}.svg`;
  const tutor = accountsOf(store).get(creatorId)?.fullName || tutorName;
  const picture = certificatePicture({
    ...certificate,
    course: title,
    tutor,
    signature: pictureIn(files, tutorsOf(service).get(creatorId)?.signature?.path),
    template: pictureIn(files, certificateTemplate?.path),
  });
  files.put(path, Buffer.from(picture), 'image/svg+xml');
  return files.address(path);
}

/** A stored picture as a part of another; none for a file of any other kind. */
function pictureIn(files: Service['files'], path = ''): string | undefined {
  const { contentType = '' } = files.get(path) ?? {};
  if (!contentType.startsWith('image/')) return undefined;
  return `data:${contentType};base64,${files.bytes(path).toString('base64')}`;
}

const withoutAnswers = ({ questions, ...quiz }: QuizRecord) => ({
  ...quiz,
  questions: questions.map(({ id, prompt, options }) => ({ id, prompt, options })),
});

const withId = (ids: string[], id: string) => [...new Set([...ids, id])];

const NO_LESSON = {
  sw: 'Somo hili halipo tena kwenye course hii.',
  en: 'This lesson is no longer part of the course.',
  fr: 'Cette leçon ne fait plus partie du cours.',
};

const NO_VIDEO = {
  sw: 'Video hii haipatikani kwa sasa. Jaribu tena.',
  en: 'This video is currently unavailable. Try again.',
  fr: 'Cette vidéo est actuellement indisponible. Réessayez.',
};

const NO_DOCUMENT = {
  sw: 'File hili halipo tena.',
  en: 'This file is no longer there.',
  fr: 'Ce fichier n’existe plus.',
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
