/*
 * Checks the rules that the course editor applies before anything is saved or sent, and the texts
 * and states that it shows. The functions take plain values and give a result back, so most tests
 * are tables of input and expected output. The rows sit close to the limits, where a small change
 * to a rule shows first.
 */
import type { CreatorCourse } from '@/api/courseCreator';

import { NO_DRAFTS } from './courseDrafts';
import {
  acceptedType,
  detailsFault,
  DOCUMENT_TYPES,
  isLandscapeSixteenNine,
  moved,
  newQuiz,
  structureTitleUpdates,
  timeLeft,
  titleFault,
  VIDEO_TYPES,
  videoPhase,
  withoutOption,
  withQuestion,
} from './courseEditor';

/**
 * Nothing is at fault in this form, so a fault that a row reports comes from the change in that
 * row.
 */
const FORM = {
  title: 'Upishi',
  description: 'Kupika kwa ajili ya biashara',
  categoryId: 'food',
  price: '1000',
  saleEnabled: false,
  salePrice: '',
};

// Texts are measured without outer spaces: the description has 19 letters and spaces inside, one
// too few, though 22 with those around it. A sale price equal to the price is refused, and one
// below it passes.
test.each([
  [{}, null],
  [{ title: ' U ' }, 'title'],
  [{ description: '  Maneno kumi na tisa ' }, 'description'],
  [{ price: '12.5' }, 'price'],
  [{ price: '' }, 'price'],
  [{ saleEnabled: true, salePrice: '1000' }, 'salePrice'],
  [{ saleEnabled: true, salePrice: '999' }, null],
])('%j has to be mended at: %s', (changes, fault) => {
  expect(detailsFault({ ...FORM, ...changes })).toBe(fault);
});

const titled = (module: string, lesson: string) =>
  ({
    modules: [{ id: 'm', title: module, lessons: [{ id: 'l', title: lesson }] }],
  }) as CreatorCourse;

// The last two columns name the title at fault when saving and when publishing. A title of 161
// letters is one too long for a lesson. " MODULE   12 " shrinks to "MODULE 12", a name given to
// new modules, which stops only publishing; "Module 3: Bei" has words of its own after the number
// and passes.
test.each([
  ['Kuanza', 'Karibu', undefined, undefined],
  ['K', 'Karibu', 'm', 'm'],
  ['Kuanza', 'a'.repeat(161), 'l', 'l'],
  [' MODULE   12 ', 'Karibu', undefined, 'm'],
  ['Module 3: Bei', 'Leçon 1', undefined, 'l'],
  ['Modules 3', 'Lesson three', undefined, undefined],
])('titles "%s" and "%s": at fault %s, before publishing %s', (module, lesson, saving, publishing) => {
  const titles = structureTitleUpdates(titled(module, lesson), NO_DRAFTS);
  expect([titleFault(titles)?.id, titleFault(titles, true)?.id]).toEqual([saving, publishing]);
});

test('only titles that were changed count as changed, trimmed', () => {
  const drafts = { moduleTitles: { m: ' Kuanza ' }, lessonTitles: { l: ' Bei ' } };
  // The module's draft differs from the saved title only in outer spaces, so it is no change.
  expect(structureTitleUpdates(titled('Kuanza', 'Karibu'), drafts)).toEqual([
    { of: 'module', id: 'm', title: 'Kuanza', changed: false },
    { of: 'lesson', id: 'l', title: 'Bei', changed: true },
  ]);
});

// A known declared type wins, without its parameters, case or spaces. Otherwise the ending of the
// name decides, as for clip.MOV, and an ending that is not in the list gives an empty text.
test.each([
  [DOCUMENT_TYPES, 'notes', 'text/plain; charset=utf-8', 'text/plain'],
  [DOCUMENT_TYPES, 'BEI.PDF', undefined, 'application/pdf'],
  [DOCUMENT_TYPES, 'bei.doc', 'application/msword', ''],
  [VIDEO_TYPES, 'x', ' VIDEO/MP4 ', 'video/mp4'],
  [VIDEO_TYPES, 'clip.MOV', 'application/octet-stream', 'video/quicktime'],
  [VIDEO_TYPES, 'clip.mkv', '', ''],
])('of %j the file "%s" declared as "%s" is taken as "%s"', (types, name, declared, type) => {
  expect(acceptedType(types, name, declared)).toBe(type);
});

// The ratio may be 0.12 away from 16:9, about 1.778. 1280 × 768 is 1.667 and just fits; 1600 ×
// 1000 is 1.6 and does not. Missing sizes count as not fitting.
test.each([
  [1280, 768, true],
  [1920, 1080, true],
  [1600, 1000, false],
  [1080, 1920, false],
  [undefined, undefined, false],
])('%s × %s fills the frame: %s', (width, height, fills) => {
  expect(isLandscapeSixteenNine(width, height)).toBe(fills);
});

test('a quiz gives each question an id of its own and keeps the right answer', () => {
  const two = withQuestion(newQuiz('l'), 'l');
  // One question is left, so counting alone would suggest q_l_2 again, which is taken. The number
  // has to move on to q_l_3, and then to q_l_4.
  const withoutFirst = { ...two, questions: two.questions.slice(1) };
  expect(withQuestion(withQuestion(withoutFirst, 'l'), 'l').questions.map(({ id }) => id)).toEqual([
    'q_l_2',
    'q_l_3',
    'q_l_4',
  ]);
  const question = { id: 'q', prompt: '', options: ['a', 'b', 'c'], correctOptionIndex: 1 };
  // The right answer is b. Without a it moves up to place 0, without b the first option takes
  // over, and without c it stays at 1.
  expect([0, 1, 2].map((place) => withoutOption(question, place).correctOptionIndex)).toEqual([0, 0, 1]);
});

// A status on its way outranks the stored one, even a READY one. Case does not matter in either.
test.each([
  ['', undefined, null],
  ['READY', undefined, 'READY'],
  ['READY', 'PENDING_UPLOAD', 'PROCESSING'],
  ['READY', 'timed_out', 'FAILED'],
  ['FAILED', undefined, 'FAILED'],
  ['uploading', undefined, 'PROCESSING'],
])('a video that is "%s" with "%s" on its way shows as %s', (videoStatus, pendingMuxStatus, phase) => {
  expect(videoPhase({ videoStatus, pendingMuxStatus })).toBe(phase);
});

test('a row moves by one place and stops at the ends', () => {
  expect(moved(['a', 'b', 'c'], 0, 1)).toEqual(['b', 'a', 'c']);
  expect(moved(['a', 'b', 'c'], 0, -1)).toBeNull();
});

// Part of a second counts as a whole one, so 41.2 becomes 42. 3725 seconds are 1 hour, 2 minutes
// and 5 seconds, with minutes padded only behind hours.
test.each([
  [41.2, '0:42'],
  [3725, '1:02:05'],
  [0, ''],
  [Infinity, ''],
])('%s seconds are left as "%s"', (seconds, text) => {
  expect(timeLeft(seconds)).toBe(text);
});
