import type { CreatorCourse, CreatorQuiz } from '@/api/courseCreator';

import { lessonsInOrder } from './courses';
import type { SellersMoney } from './productForm';
import { getProductRegularPrice } from './productPrices';

/** The details of a course as its tutor types them: amounts in the tutor's own money, as texts. */
export type CourseDetailsForm = {
  title: string;
  description: string;
  categoryId: string;
  /** While on sale, the price before it. */
  price: string;
  saleEnabled: boolean;
  salePrice: string;
};

/**
 * What a tutor has typed and the service does not hold yet, by the ids of modules and lessons. Whatever stands here
 * shows in place of what the service says.
 */
export type CourseDrafts = {
  details: Partial<CourseDetailsForm>;
  moduleTitles: Record<string, string>;
  lessonTitles: Record<string, string>;
  notes: Record<string, string>;
  quizzes: Record<string, CreatorQuiz>;
};

export const NO_DRAFTS: CourseDrafts = {
  details: {},
  moduleTitles: {},
  lessonTitles: {},
  notes: {},
  quizzes: {},
};

/**
 * The drafts that are left once a fetched course has taken its place in the editor. A draft goes when it is what was
 * just sent, when the service holds the same by now, or with its module or lesson. Words typed meanwhile stay.
 */
export function applyCreatorCourse(
  drafts: CourseDrafts,
  course: CreatorCourse,
  sent: Partial<CourseDrafts> = {},
): CourseDrafts {
  const { modules } = course;
  const lessons = lessonsInOrder(course);
  const { title, description, categoryId } = course.course;
  return {
    details: unsaved(drafts.details, { title, description, categoryId }, sent.details),
    moduleTitles: unsaved(
      within(drafts.moduleTitles, modules),
      valuesOf(modules, 'title'),
      sent.moduleTitles,
    ),
    lessonTitles: unsaved(
      within(drafts.lessonTitles, lessons),
      valuesOf(lessons, 'title'),
      sent.lessonTitles,
    ),
    notes: unsaved(within(drafts.notes, lessons), valuesOf(lessons, 'notes'), sent.notes),
    quizzes: unsaved(within(drafts.quizzes, lessons), valuesOf(lessons, 'quiz'), sent.quizzes),
  };
}

type Entries = Record<string, unknown>;

const unsaved = <T extends Entries>(typed: T, ...known: (Entries | undefined)[]): T =>
  Object.fromEntries(
    Object.entries(typed).filter(
      ([name, value]) => !known.some((values) => values && name in values && isSame(values[name], value)),
    ),
  ) as T;

const within = <T>(typed: Record<string, T>, items: readonly { id: string }[]): Record<string, T> =>
  Object.fromEntries(Object.entries(typed).filter(([id]) => items.some((item) => item.id === id)));

const valuesOf = <T extends { id: string }>(items: readonly T[], field: keyof T): Entries =>
  Object.fromEntries(items.map((item) => [item.id, item[field]]));

/** What is not there counts as empty. */
const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one || null) === JSON.stringify(other || null);

/** The prices of a course in its tutor's money; null while the rate is missing that they take. */
export function pricesOfCourse(
  course: CreatorCourse['course'],
  money: SellersMoney,
): Pick<CourseDetailsForm, 'price' | 'saleEnabled' | 'salePrice'> | null {
  const { listingAmount = 0, listingRegularAmount = 0 } = course;
  const regularTzs = getProductRegularPrice(course);
  const isListed = listingAmount > 0;
  const isSaleListed = isListed && (listingRegularAmount > listingAmount || !regularTzs);
  if (!isSaleListed && !(money.localPerTzs > 0)) return null;

  const current = isListed ? listingAmount : money.toLocal(course.price || 0);
  const regular =
    listingRegularAmount > current ? listingRegularAmount : regularTzs && money.toLocal(regularTzs);
  const written = (amount: number) => (amount ? String(amount) : '');
  return regular
    ? { price: written(regular), saleEnabled: true, salePrice: written(current) }
    : { price: written(current), saleEnabled: false, salePrice: '' };
}
