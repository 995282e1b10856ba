/*
 * Lets a visitor without an account follow a demonstration course, and fetches the demonstration
 * book. Starting a course visit brings a session token, kept per course in memory and in the
 * window store; later calls about that visit read it back and send it as a header. So a token must
 * have been saved for a course before its lessons, quiz, progress or certificate can be asked for.
 * The book and the choice of course need no token.
 */
import { windowStore } from '@/platform/windowStore';

import { apiRequest, type ApiRequestOptions } from './core/client';
import type { Joined } from './core/paging';
import { send } from './core/send';
import type { CourseLearningContent, CourseQuiz } from './courses';

/** A course as visitors without an account follow it. */
export type PublicCourseDemo = {
  course: { title: string };
  modules: { id: string; title: string; lessons: PublicDemoLesson[] }[];
  progress: PublicDemoProgress;
  certificate: PublicDemoCertificate | null;
};

type PublicDemoLesson = {
  id: string;
  title: string;
  completed: boolean;
  locked: boolean;
  videoDurationSeconds?: number;
};

export type PublicDemoProgress = { percent: number; completed: boolean; completedLessonIds: string[] };
export type PublicDemoCertificate = { officialName: string; certificateId: string };
export type PublicDemoQuizResult = { passed: boolean; percentage: number };
export type PublicDemoContent = Pick<CourseLearningContent, 'notes' | 'resources'> & {
  quiz: (CourseQuiz & { passed: boolean }) | null;
};

/** What a buyer of a book gets, with a short-lived link to the file. */
export type PublicBookDemoAccess = { url: string; title: string; description: string; version: number };

const STORE_PREFIX = 'vumaro_public_course_demo:';
/** Which visit is this phone's, a course. */
const tokens = new Map<string, string>();

/**
 * The store is asked first and memory second, so a visit goes on where the store has nothing. An
 * empty string means that no visit has begun.
 */
export const getPublicDemoToken = (courseId: string): string =>
  windowStore.get(STORE_PREFIX + courseId) ?? tokens.get(courseId) ?? '';

export function savePublicDemoToken(courseId: string, token: string): void {
  tokens.set(courseId, token);
  windowStore.set(STORE_PREFIX + courseId, token);
}

export function clearPublicDemoToken(courseId: string): void {
  tokens.delete(courseId);
  windowStore.remove(STORE_PREFIX + courseId);
}

/** The course that operators have chosen to show. */
export const getPublicDemoCourseSelection = () => apiRequest('/public-demos/course');

export const getPublicBookDemoAccess = () => send('POST', '/public-demos/book/access', {});

/** Begins a visit, in place of the one before. */
export async function startPublicCourseDemo(courseId: string): Promise<PublicCourseDemo> {
  // The token is split off here, so screens receive the course without it.
  const { sessionToken, ...demo } = await send('POST', pathOf(courseId, 'session'), {});
  // A reply without a token overwrites the old one with an empty string. The next call then stops
  // in visitRequest instead of carrying on the visit before.
  savePublicDemoToken(courseId, sessionToken ?? '');
  return demo;
}

export const getPublicCourseDemo = (courseId: string) =>
  visitRequest(courseId, ['session'], { method: 'GET' });

export const getPublicDemoPlayback = (courseId: string, lessonId: string) =>
  visitRequest(courseId, ['lessons', lessonId, 'playback']);

export const getPublicDemoLearning = (courseId: string, lessonId: string) =>
  visitRequest(courseId, ['lessons', lessonId, 'learning'], { method: 'GET' });

export const downloadPublicDemoLessonResource = (courseId: string, lessonId: string, resourceId: string) =>
  visitRequest(courseId, ['lessons', lessonId, 'resources', resourceId, 'download']);

export async function updatePublicDemoProgress(courseId: string, lessonId: string, positionSeconds: number) {
  const body = { lessonId, positionSeconds };
  return (await visitRequest(courseId, ['progress'], post(body))).progress;
}

/** The answers are the numbers of the chosen options, in the order of the questions. */
export const submitPublicDemoQuiz = (courseId: string, lessonId: string, answers: number[]) =>
  visitRequest(courseId, ['lessons', lessonId, 'quiz', 'submit'], post({ answers }));

export const issuePublicDemoCertificate = (courseId: string, officialName: string) =>
  visitRequest(courseId, ['certificate', 'issue'], post({ officialName }));

export const downloadPublicDemoCertificate = (courseId: string) =>
  visitRequest(courseId, ['certificate', 'download']);

/**
 * Each part is encoded by itself, so a slash inside an id becomes %2F and cannot add a segment.
 * Joining yields a plain string to the compiler; the cast gives back the shape by which the reply
 * type is found.
 */
const pathOf = <Segments extends string[]>(...segments: Segments) =>
  `/courses/public-demo/${segments.map(encodeURIComponent).join('/')}` as Joined<
    '/courses/public-demo',
    Segments
  >;

const post = (body: object) => ({ method: 'POST', body: JSON.stringify(body) }) as const;

/** A call about this visit, which its token tells apart from all others. */
async function visitRequest<Segments extends string[], Method extends string = 'POST'>(
  courseId: string,
  segments: [...Segments],
  options = post({}) as ApiRequestOptions<Method>,
) {
  const token = getPublicDemoToken(courseId);
  // Fails before anything is sent.
  if (!token) throw new Error('Demo session haijaanza.');
  // The headers stand after the spread, so they replace any that the options carry; they are not
  // merged.
  return apiRequest(pathOf(courseId, ...segments), {
    ...options,
    headers: { 'X-Vumaro-Demo-Session': token },
  });
}
