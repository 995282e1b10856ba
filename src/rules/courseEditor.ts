import type { CreatorCourse, CreatorLesson, CreatorQuiz } from '@/api/courseCreator';

import type { CourseDetailsForm, CourseDrafts } from './courseDrafts';
import { lessonsInOrder } from './courses';
import { fileExtension } from './fileNames';
import { amountOf } from './productForm';

export const MOST_NOTES = 20_000;
export const MOST_QUESTIONS = 25;
export const MOST_OPTIONS = 6;
export const LONGEST_BIO = 1500;

/** In bytes. */
export const LARGEST_TEMPLATE = 12_582_912;
export const LARGEST_DOCUMENT = 20_971_520;
export const LARGEST_SIGNATURE = 4_194_304;

export const VIDEO_TYPES = {
  mp4: 'video/mp4',
  webm: 'video/webm',
  mov: 'video/quicktime',
  m4v: 'video/x-m4v',
};
export const DOCUMENT_TYPES = {
  pdf: 'application/pdf',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  txt: 'text/plain',
  csv: 'text/csv',
};
export const SIGNATURE_TYPES = { png: 'image/png', jpg: 'image/jpeg', jpeg: 'image/jpeg' };
export const TEMPLATE_TYPES = { pdf: 'application/pdf', ...SIGNATURE_TYPES };

/** The type that a picker declares, or else that of the name; empty for a file that is not among these. */
export function acceptedType(types: Record<string, string>, fileName: string, declared = ''): string {
  const [type = ''] = declared.toLowerCase().split(';');
  return Object.values(types).find((known) => known === type.trim()) ?? types[fileExtension(fileName)] ?? '';
}

/** Covers and videos fill the same frame. */
export function isLandscapeSixteenNine(width: unknown, height: unknown): boolean {
  const [across, down] = [Number(width), Number(height)];
  if (!(Number.isFinite(across) && Number.isFinite(down) && across > down && down > 0)) return false;
  return Math.abs(across / down - 16 / 9) <= 0.12;
}

/** "1.5 MB"; from 100 MB on without a decimal. */
export function megabytes(bytes: number): string {
  const size = Math.max(0, bytes);
  return `${(size / 1_048_576).toFixed(size < 104_857_600 ? 1 : 0)} MB`;
}

const isWholePrice = (amount: number) => Number.isSafeInteger(amount) && amount > 0;

/** What of the details has to be mended before they can be saved. */
export function detailsFault(form: CourseDetailsForm): keyof CourseDetailsForm | null {
  if (form.title.trim().length < 2) return 'title';
  if (!form.categoryId) return 'categoryId';
  if (form.description.trim().length < 20) return 'description';
  if (!isWholePrice(amountOf(form.price))) return 'price';
  const sale = amountOf(form.salePrice);
  return form.saleEnabled && !(isWholePrice(sale) && sale < amountOf(form.price)) ? 'salePrice' : null;
}

/** The details as the service takes them. */
export function courseInputOf(form: CourseDetailsForm) {
  const price = amountOf(form.price);
  return {
    title: form.title.trim(),
    description: form.description.trim(),
    categoryId: form.categoryId,
    ...(form.saleEnabled
      ? { price: amountOf(form.salePrice), regularPrice: price }
      : { price, regularPrice: null }),
  };
}

const LONGEST_TITLE = { module: 120, lesson: 160 };
type TitleOf = keyof typeof LONGEST_TITLE;

export function isTitle(of: TitleOf, title: string): boolean {
  const { length } = title.trim();
  return length >= 2 && length <= LONGEST_TITLE[of];
}

/** "Module 3" and "Leçon 1" are the names that new ones get, in any language. */
const GIVEN_NAMES = { module: /^module \d+$/i, lesson: /^(lesson|leçon) \d+$/i };

const isGivenName = (of: TitleOf, title: string) =>
  GIVEN_NAMES[of].test(title.trim().normalize().replace(/\s+/g, ' '));

export type TitleUpdate = { of: TitleOf; id: string; title: string; changed: boolean };

/** Every title of the course as it is to be, in order. */
export function structureTitleUpdates(
  { modules }: Pick<CreatorCourse, 'modules'>,
  drafts: Pick<CourseDrafts, 'moduleTitles' | 'lessonTitles'>,
): TitleUpdate[] {
  const update = (of: TitleOf, id: string, saved: string, draft = saved) => {
    const title = draft.trim();
    return { of, id, title, changed: title !== saved.trim() };
  };
  return [
    ...modules.map(({ id, title }) => update('module', id, title, drafts.moduleTitles[id])),
    ...lessonsInOrder({ modules }).map(({ id, title }) =>
      update('lesson', id, title, drafts.lessonTitles[id]),
    ),
  ];
}

/** The first title that is too short or too long; before publishing, also one that nobody has given yet. */
export const titleFault = (titles: readonly TitleUpdate[], publishing = false) =>
  titles.find(({ of, title }) => !isTitle(of, title) || (publishing && isGivenName(of, title)));

/** The items with one of them moved by a step; null at the end of the list. */
export function moved<T>(items: readonly T[], from: number, step: number): T[] | null {
  const to = from + step;
  if (to < 0 || to >= items.length) return null;
  const rest = items.filter((_, place) => place !== from);
  return [...rest.slice(0, to), items[from]!, ...rest.slice(to)];
}

type Question = CreatorQuiz['questions'][number];

const emptyQuestion = (id: string): Question => ({
  id,
  prompt: '',
  options: ['', ''],
  correctOptionIndex: 0,
});

export const newQuiz = (lessonId: string): CreatorQuiz => ({
  passingPercent: 70,
  requiredForCompletion: false,
  questions: [emptyQuestion(`q_${lessonId}_1`)],
});

export function withQuestion(quiz: CreatorQuiz, lessonId: string): CreatorQuiz {
  const ids = quiz.questions.map(({ id }) => id);
  let number = ids.length + 1;
  while (ids.includes(`q_${lessonId}_${number}`)) number++;
  return { ...quiz, questions: [...quiz.questions, emptyQuestion(`q_${lessonId}_${number}`)] };
}

/** The right answer stays the same one; when it goes itself, the first takes its place. */
export function withoutOption(question: Question, place: number): Question {
  const { options, correctOptionIndex: right } = question;
  return {
    ...question,
    options: options.filter((_, position) => position !== place),
    correctOptionIndex: right === place ? 0 : right > place ? right - 1 : right,
  };
}

/** Only digits, from 0 to 100. */
export const percentOf = (typed: string) => Math.min(100, Number(typed.replace(/\D/g, '')) || 0);

export type VideoPhase = 'PROCESSING' | 'READY' | 'FAILED';

const PENDING = ['AUTHORIZING', 'PENDING_UPLOAD', 'UPLOADING', 'PROCESSING'];
const FAILED = ['FAILED', 'ERRORED', 'CANCELLED', 'TIMED_OUT'];

/** How a lesson's video stands; null while there is none. A new video on its way counts before the old one. */
export function videoPhase({
  pendingMuxStatus,
  videoStatus,
}: Pick<CreatorLesson, 'pendingMuxStatus' | 'videoStatus'>): VideoPhase | null {
  const status = (pendingMuxStatus || videoStatus || '').toUpperCase();
  if (FAILED.includes(status)) return 'FAILED';
  if (status === 'READY') return 'READY';
  // The video host may have more names for its work than are known here.
  return pendingMuxStatus || PENDING.includes(status) ? 'PROCESSING' : null;
}

/** The lessons whose videos are on their way. */
export const pendingLessonIds = (course: CreatorCourse | undefined): string[] =>
  course
    ? lessonsInOrder(course)
        .filter((lesson) => videoPhase(lesson) === 'PROCESSING')
        .map(({ id }) => id)
        .sort()
    : [];

/** How long to wait before asking again, after so many questions. */
export const videoWaitMs = (asked: number) => (asked < 10 ? 3000 : asked < 30 ? 5000 : 8000);

/** "0:42" or "1:02:05"; empty when nobody knows. */
export function timeLeft(seconds = 0): string {
  if (!Number.isFinite(seconds) || seconds <= 0) return '';
  const whole = Math.ceil(seconds);
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor((whole % 3600) / 60);
  const rest = String(whole % 60).padStart(2, '0');
  return hours ? `${hours}:${String(minutes).padStart(2, '0')}:${rest}` : `${minutes}:${rest}`;
}
