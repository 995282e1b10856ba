/*
 * Carries a tutor's work on courses to the service, from drafting and ordering lessons to
 * publishing and uploading files. Paths are built by pathOf, changes leave through send, and files
 * through postFile. Deletions, publishing and unpublishing also pass through sendSurely, which
 * after a lost answer either looks for the outcome or sends again. A new course, module or lesson
 * takes a key from the caller, who must reuse it when repeating the same attempt. No state is kept
 * here, so callers hold what they have read and read again when they need the present state.
 */
import { lessonsInOrder } from '@/rules/courses';

import { apiFileUploadRequest, apiRequest, type ApiFileUploadOptions } from './core/client';
import { listOf, type Joined } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import type { CourseLesson, CourseLessonResource, CourseQuiz, CourseQuizQuestion } from './courses';

/**
 * Omit takes the learner's questions out first, so that the list with correctOptionIndex replaces
 * the old one instead of being intersected with it.
 */
export type CreatorQuiz = Omit<CourseQuiz, 'questions'> & {
  questions: (CourseQuizQuestion & { correctOptionIndex: number })[];
};

/** A lesson as its tutor sees it. */
export type CreatorLesson = Pick<
  CourseLesson,
  'id' | 'title' | 'isDemo' | 'videoStatus' | 'videoDurationSeconds'
> & {
  notes?: string;
  quiz?: CreatorQuiz | null;
  resources: CourseLessonResource[];
  /** Of a video that is still on its way to the video host; it counts before `videoStatus`. */
  pendingMuxStatus?: string;
  pendingMuxFailureType?: string;
  muxStatus?: string;
};

export type CreatorModule = { id: string; title: string; lessons: CreatorLesson[] };

export type CourseCertificateSettings = {
  enabled: boolean;
  /** Without a template of the tutor's own, Vumaro's certificate is used. */
  templateReady: boolean;
  templateFileName?: string;
};

/** Amounts are whole TZS; those named `listing…` are in the tutor's own money, as typed. */
export type CreatorCourse = {
  course: {
    id: string;
    title: string;
    description: string;
    categoryId: string;
    categoryName?: string;
    price: number;
    regularPrice?: number;
    listingAmount?: number;
    listingRegularAmount?: number;
    coverImageUrl?: string;
    /** "PUBLISHED", or how it stands otherwise. */
    status: string;
    moduleCount: number;
    lessonCount: number;
    students: number;
  };
  modules: CreatorModule[];
  certificate: CourseCertificateSettings;
};

export type CreatorCourseListItem = { id: string; title: string; status: string; students: number };

/** Amounts are in the tutor's own money, as typed. `regularPrice` is null unless the course is on sale. */
export type CreatorCourseInput = {
  title: string;
  description: string;
  categoryId: string;
  price: number;
  regularPrice: number | null;
};

export type TutorSignature = { ready: boolean; version: number; previewUrl?: string };
export type CreatorTutorProfile = { bio: string; signature?: TutorSignature };

/** Where the whole file of a lesson's video is to be put. */
export type CourseVideoUploadAuthorization = { uploadUrl: string };

/** What the service has learned from the video host about an upload. */
export type CourseVideoReconcileResult = {
  status?: string;
  lessonVideoStatus?: string;
  retryAllowed?: boolean;
  errorType?: string;
  errorMessage?: string;
};

type FileUpload = {
  uri: string;
  fileName: string;
  contentType: string;
  /** In whole per cent. */
  onProgress?: (percent: number) => void;
};

/**
 * Encodes each segment by itself, so an id that holds a slash stays one segment: 'a/b' and 'quiz'
 * give /courses/creator/a%2Fb/quiz. Without segments it is the bare collection path. The cast
 * keeps the literal type of the path, which join would widen to string.
 */
const pathOf = <Segments extends string[]>(...segments: Segments) =>
  ['/courses/creator', ...segments.map(encodeURIComponent)].join('/') as Joined<'/courses/creator', Segments>;

export async function getCreatorCourses(): Promise<CreatorCourseListItem[]> {
  return listOf((await apiRequest(pathOf())).courses);
}

export const createCreatorCourse = async (input: CreatorCourseInput, key: string) =>
  (await send('POST', pathOf(), input, key)).course;

/** Always asked anew: an answer from before a change would bring the old state back. */
export const getCreatorCourse = (courseId: string) => apiRequest(pathOf(courseId), { cache: 'no-store' });

/**
 * Takes either the whole form or the cover alone, so that a new cover does not send along older
 * texts or prices.
 */
export const updateCreatorCourse = async (
  courseId: string,
  changes: CreatorCourseInput | { coverImageUrl: string },
) => (await send('PATCH', pathOf(courseId), changes)).course;

/**
 * After a lost answer the list decides: if c1 was to go and only c2 is left, every gives true and
 * the deletion counts as done. An empty list gives true as well, which is right for the last
 * course. If c1 is still there, false makes sendSurely throw the first error.
 */
export async function deleteCreatorCourse(courseId: string): Promise<void> {
  await sendSurely(
    () => send('DELETE', pathOf(courseId)).then(() => true),
    async () => (await getCreatorCourses()).every(({ id }) => id !== courseId),
  );
}

/**
 * Names the state to reach instead of toggling it, so it can be sent twice. No look-up is given,
 * hence sendSurely repeats the same POST after a lost answer and the course comes from the second
 * reply.
 */
const setOnMarket = async (courseId: string, step: 'publish' | 'unpublish') => {
  const set = () => send('POST', pathOf(courseId, step));
  return (await sendSurely(set)).course;
};

export const publishCreatorCourse = (courseId: string) => setOnMarket(courseId, 'publish');

export const unpublishCreatorCourse = (courseId: string) => setOnMarket(courseId, 'unpublish');

export const updateCreatorCourseCertificate = async (courseId: string, enabled: boolean) =>
  (await send('PATCH', pathOf(courseId, 'certificate'), { enabled })).certificate;

export const addCourseModule = async (courseId: string, title: string, key: string) =>
  (await send('POST', pathOf(courseId, 'modules'), { title }, key)).module;

export const updateCourseModule = async (courseId: string, moduleId: string, changes: { title: string }) =>
  (await send('PATCH', pathOf(courseId, 'modules', moduleId), changes)).module;

/**
 * Goes through plain send: when the answer is lost, the caller gets the error and has to read the
 * course again to learn which order holds.
 */
export async function reorderCourseModules(courseId: string, orderedModuleIds: string[]): Promise<void> {
  await send('POST', pathOf(courseId, 'modules', 'reorder'), { orderedModuleIds });
}

export const deleteCourseModule = (courseId: string, moduleId: string) =>
  removePart(courseId, 'modules', moduleId);

/** After a lost answer, the course tells whether the part is gone. */
async function removePart(courseId: string, kind: 'modules' | 'lessons', id: string): Promise<void> {
  await sendSurely(
    () => send('DELETE', pathOf(courseId, kind, id)).then(() => true),
    async () => {
      // This read bypasses stored answers. One from before the DELETE would still list the part
      // and make a finished deletion look failed.
      const { modules } = await getCreatorCourse(courseId);
      // No module id is known here, so a lesson is looked for among the lessons of the whole
      // course.
      const parts = kind === 'modules' ? modules : lessonsInOrder({ modules });
      return parts.every((part) => part.id !== id);
    },
  );
}

/**
 * The module matters when a lesson is added or reordered; changing or deleting one later needs
 * only the course and lesson ids.
 */
export const addCourseLesson = async (
  courseId: string,
  moduleId: string,
  lesson: { title: string; isDemo: boolean },
  key: string,
) => (await send('POST', pathOf(courseId, 'modules', moduleId, 'lessons'), lesson, key)).lesson;

/**
 * Only the given field travels, so a rename cannot carry an outdated isDemo with it.
 */
export const updateCourseLesson = async (
  courseId: string,
  lessonId: string,
  changes: { title: string } | { isDemo: boolean },
) => (await send('PATCH', pathOf(courseId, 'lessons', lessonId), changes)).lesson;

export async function reorderCourseLessons(
  courseId: string,
  moduleId: string,
  orderedLessonIds: string[],
): Promise<void> {
  await send('POST', pathOf(courseId, 'modules', moduleId, 'lessons', 'reorder'), { orderedLessonIds });
}

export const deleteCourseLesson = (courseId: string, lessonId: string) =>
  removePart(courseId, 'lessons', lessonId);

export async function updateCourseLessonNotes(courseId: string, lessonId: string, notes: string) {
  await send('PATCH', pathOf(courseId, 'lessons', lessonId, 'notes'), { notes });
}

export async function deleteCourseLessonResource(courseId: string, lessonId: string, resourceId: string) {
  const path = pathOf(courseId, 'lessons', lessonId, 'resources', resourceId);
  // Without a look-up, the same DELETE is sent again after a lost answer. The true is needed then:
  // sendSurely takes an empty result of the repeat for a failure and throws the first error.
  await sendSurely(() => send('DELETE', path).then(() => true));
}

export async function saveCourseLessonQuiz(
  courseId: string,
  lessonId: string,
  { passingPercent, requiredForCompletion, questions }: CreatorQuiz,
): Promise<void> {
  // Picks the fields by name, so that anything else the quiz object carries at run time stays out
  // of the body. PUT replaces the quiz as a whole, so questions must be the full list, not just
  // the edited ones.
  const quiz = { passingPercent, requiredForCompletion, questions };
  await send('PUT', pathOf(courseId, 'lessons', lessonId, 'quiz'), quiz);
}

export async function deleteCourseLessonQuiz(courseId: string, lessonId: string): Promise<void> {
  const path = pathOf(courseId, 'lessons', lessonId, 'quiz');
  await sendSurely(() => send('DELETE', path).then(() => true));
}

/**
 * Step is generic so that each step keeps a literal path type of its own.
 */
const videoPath = <Step extends string>(courseId: string, lessonId: string, step: Step) =>
  pathOf(courseId, 'lessons', lessonId, 'video', step);

/**
 * Sends only the name, type and size; the video itself does not pass through this call.
 */
export const createCourseVideoUploadAuthorization = (
  courseId: string,
  lessonId: string,
  file: { fileName: string; contentType: string; fileSize: number },
) => send('POST', videoPath(courseId, lessonId, 'upload'), file);

/** Has the service ask the video host how an upload stands. */
export const reconcileCourseVideoUpload = (courseId: string, lessonId: string) =>
  send('POST', videoPath(courseId, lessonId, 'reconcile'));

/** Drops an unfinished upload, so that a new one can begin. */
export const resetCourseVideoUpload = (courseId: string, lessonId: string) =>
  send('POST', videoPath(courseId, lessonId, 'reset'));

export const getCreatorTutorProfile = async () => (await apiRequest(pathOf('profile'))).tutor;

export const updateCreatorTutorProfile = async (bio: string) =>
  (await send('PATCH', pathOf('profile'), { bio })).tutor;

/**
 * The course id goes into the path and the rest to postFile. The time limit is 300,000 ms, five
 * minutes; a lesson's resource gets ten and a signature two.
 */
export const uploadCourseCertificateTemplate = async ({
  courseId,
  ...file
}: FileUpload & { courseId: string }) =>
  (await postFile(pathOf(courseId, 'certificate', 'template'), file, 300_000)).certificate;

export async function uploadCourseLessonResource({
  courseId,
  lessonId,
  ...file
}: FileUpload & { courseId: string; lessonId: string }): Promise<void> {
  await postFile(pathOf(courseId, 'lessons', lessonId, 'resources'), file, 600_000);
}

/** Only for a tutor who has agreed to the use of the signature on certificates. */
export const uploadCreatorTutorCertificateSignature = async (file: FileUpload) =>
  (
    await postFile(pathOf('profile', 'certificate-signature'), file, 120_000, {
      'X-Vumaro-Signature-Consent': 'true',
    })
  ).signature;

/**
 * The file name travels in a header, which cannot carry every character, so it is encoded: 'somo
 * 1.pdf' becomes somo%201.pdf. Extra headers are spread last and would win over one of the same
 * name.
 */
function postFile<Path extends string>(
  path: Path,
  { uri, fileName, contentType, onProgress }: FileUpload,
  timeoutMs: number,
  headers?: ApiFileUploadOptions['headers'],
) {
  return apiFileUploadRequest(path, uri, {
    contentType,
    timeoutMs,
    headers: { 'X-Vumaro-File-Name': encodeURIComponent(fileName), ...headers },
    // Progress arrives as a fraction and is clamped before it is rounded: 0.426 is reported as 43,
    // and 1.02 as 100.
    onProgress: ({ progress }) => onProgress?.(Math.round(Math.min(1, Math.max(0, progress)) * 100)),
  });
}
