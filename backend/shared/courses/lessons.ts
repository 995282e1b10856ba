/*
 * Finds a course's lessons, gives out their video, document and quiz content, and works out what a
 * learner's record becomes. What cannot be found or does not fit ends in a Refusal with a status,
 * a code and words in three languages. An attempt at a quiz goes through grade first, and
 * afterQuiz then takes that result. Like afterWatching, it builds a new record, passes it through
 * measured and returns it; neither is given the service, so keeping the record is up to the
 * caller.
 */
import type { CourseLearningContent, CourseQuizResult } from '@/api/courses';
import type { Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import {
  lessonsOf,
  type CourseRecord,
  type LearningRecord,
  type LessonRecord,
  type QuizRecord,
} from './courseRecords';
import { measured } from './courseStanding';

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
  // A lesson marked READY without a path is refused as well, so an address is only asked for with
  // a real path.
  if (videoStatus !== 'READY' || !videoPath) throw new Refusal(409, 'VIDEO_NOT_READY', NO_VIDEO);
  return files.address(videoPath);
}

/** Where the video goes on; one that was seen to its end begins anew. */
export function resumeAt(learning: LearningRecord, lessonId: string): number {
  // Watched counts as well as completed, because a lesson that still waits for its quiz is in the
  // watched list only. With a stored position of 95, a lesson in either list starts at 0, one in
  // neither at 95.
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
  // Only this lesson's own resources are searched, so the id of another lesson's document is
  // refused.
  const resource = resources.find((one) => one.id === id);
  if (!resource) throw new Refusal(404, 'DOCUMENT_NOT_FOUND', NO_DOCUMENT);
  return files.address(resource.path);
}

export function grade({ quiz }: LessonRecord, { answers }: Body): CourseQuizResult {
  if (!quiz) throw new Refusal(404, 'QUIZ_NOT_FOUND', NO_QUIZ);
  const { questions, passingPercent } = quiz;
  // The body is unchecked input, and the cast checks nothing at run time. There must be one answer
  // for each question, and each must point at an existing option: a 4 for a question with options
  // 0 to 3 refuses the whole attempt.
  const complete =
    Array.isArray(answers) &&
    answers.length === questions.length &&
    answers.every((answer, index) => questions[index]?.options[answer as number] !== undefined);
  if (!complete) throw new Refusal(400, 'INVALID_ANSWERS', ANSWER_ALL);
  const total = questions.length;
  const correct = questions.filter(
    ({ correctOptionIndex }, index) => correctOptionIndex === answers[index],
  ).length;
  // The unrounded share decides. With 2 of 3 right it is 66.67, which fails a limit of 67 although
  // the percentage shown is 67.
  const share = (100 * correct) / total;
  return { passed: share >= passingPercent, correct, total, percentage: Math.round(share) };
}

/** The video was watched to its end. The lesson may still wait for its quiz. */
export const afterWatching = (
  course: CourseRecord,
  learning: LearningRecord,
  { id }: LessonRecord,
): LearningRecord =>
  measured(course, { ...learning, watchedLessonIds: withId(learning.watchedLessonIds, id) });

/** A quiz that was passed stays so, whatever is tried later. */
export function afterQuiz(
  course: CourseRecord,
  held: LearningRecord,
  { id }: LessonRecord,
  result: CourseQuizResult,
): LearningRecord {
  // The latest result replaces the earlier one, while the list of passed quizzes only grows. Both
  // are set on a copy, so the held record stays as it was.
  const learning = { ...held, quizResults: { ...held.quizResults, [id]: result } };
  if (result.passed) learning.passedQuizLessonIds = withId(held.passedQuizLessonIds, id);
  return measured(course, learning);
}

/**
 * Names the fields that may leave instead of dropping the answer, so a field added to questions
 * later stays here until it is listed.
 */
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
