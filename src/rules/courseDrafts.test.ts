/*
 * Checks which of a tutor's drafts outlive the arrival of a fetched course, and which prices the
 * editor shows for a course. The tests for drafts start from one set of typed words and vary what
 * is fetched or was sent. The price table runs the same kind of course through three sorts of
 * money.
 */
import type { CreatorCourse, CreatorQuiz } from '@/api/courseCreator';

import { applyCreatorCourse, NO_DRAFTS, pricesOfCourse, type CourseDrafts } from './courseDrafts';

const quiz = (prompt: string): CreatorQuiz => ({
  passingPercent: 70,
  requiredForCompletion: false,
  questions: [{ id: 'q1', prompt, options: ['a', 'b'], correctOptionIndex: 0 }],
});

const lesson = (id: string, more = {}) => ({
  id,
  title: `Lesson ${id}`,
  isDemo: false,
  videoStatus: '',
  resources: [],
  ...more,
});

const course = (more: Partial<CreatorCourse['course']> = {}, lessons = [lesson('l1'), lesson('l2')]) =>
  ({
    course: { title: 'Upishi', description: 'Kupika', categoryId: 'food', price: 200, ...more },
    modules: [{ id: 'm1', title: 'Module 1', lessons }],
    certificate: { enabled: false, templateReady: false },
  }) as CreatorCourse;

/**
 * The ids belong to the module and lessons that course() makes by default, and no value here
 * equals a default one. A draft therefore disappears only for a reason that the test itself sets
 * up.
 */
const typed: CourseDrafts = {
  details: { title: 'Upishi bora', price: '500' },
  moduleTitles: { m1: 'Kuanza' },
  lessonTitles: { l1: 'Karibu', l2: 'Bei' },
  notes: { l1: 'Andika gharama' },
  quizzes: { l1: quiz('Faida ni nini?') },
};

test('whatever is fetched, every word that was typed stays', () => {
  const fetched = course({ title: 'Jina jipya' }, [
    lesson('l1', { notes: 'Za zamani', quiz: quiz('?') }),
    lesson('l2'),
  ]);
  expect(applyCreatorCourse(typed, fetched)).toEqual(typed);
});

test('what was sent gives way, what was typed while it was on its way stays', () => {
  const sent = { lessonTitles: typed.lessonTitles, notes: typed.notes, quizzes: typed.quizzes };
  const now = {
    ...typed,
    notes: { l1: 'Andika gharama zote' },
    quizzes: { l1: quiz('Faida ni nini hasa?') },
  };
  const left = applyCreatorCourse(now, course(), sent);
  // The lesson titles are still as they were sent, so both go. Notes and quiz have changed since,
  // and the fetched course holds neither, so they stay. The details and the module title were
  // never sent.
  expect(left).toEqual({ ...typed, lessonTitles: {}, notes: now.notes, quizzes: now.quizzes });
});

test('what the service holds by now is no draft any more, nor is one of a lesson that is gone', () => {
  // Lesson l2 is missing here, which takes its title draft along.
  const fetched = course({ title: 'Upishi bora' }, [
    lesson('l1', { title: 'Karibu', notes: 'Andika gharama', quiz: quiz('Faida ni nini?') }),
  ]);
  // The price stays because applyCreatorCourse compares only title, description and category with
  // the fetched details; a typed price goes only when it was sent.
  expect(applyCreatorCourse(typed, fetched)).toEqual({
    ...NO_DRAFTS,
    details: { price: '500' },
    moduleTitles: { m1: 'Kuanza' },
  });
});

const shillings = { currency: 'TZS', localPerTzs: 1, toLocal: (amount: number) => amount };
const dollars = { currency: 'USD', localPerTzs: 0.01, toLocal: (amount: number) => amount / 100 };
/**
 * A rate of 0 stands for a missing one. Amounts then pass through unchanged, so 200 shillings
 * would show up as 200 dollars if the missing rate were not noticed.
 */
const unknownRate = { ...dollars, localPerTzs: 0, toLocal: (amount: number) => amount };

// Expected are the price, whether there is a sale, and the sale price. During a sale the first is
// the price before it: at 0.01 dollars to the shilling, 250 and 200 become '2.5' and '2'.
test.each([
  ['a plain price', { price: 30_000, listingAmount: 0 }, shillings, ['30000', false, '']],
  ['a sale', { price: 200, regularPrice: 250 }, shillings, ['250', true, '200']],
  ['a price in dollars', { price: 200, regularPrice: 250 }, dollars, ['2.5', true, '2']],
  [
    'prices as they were typed, whatever the rate',
    { price: 200, regularPrice: 250, listingAmount: 3, listingRegularAmount: 4 },
    unknownRate,
    ['4', true, '3'],
  ],
  ['no price while the rate is missing', { price: 200 }, unknownRate, null],
  [
    'none either when only the price before the sale takes it',
    { price: 200, regularPrice: 250, listingAmount: 3 },
    unknownRate,
    null,
  ],
])('shows %s', (_, fields, money, expected) => {
  const prices = pricesOfCourse(course(fields).course, money);
  // Null has no fields to pick, so it is compared as it is.
  expect(prices && [prices.price, prices.saleEnabled, prices.salePrice]).toEqual(expected);
});
