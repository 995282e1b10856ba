/*
 * Reads who owns which course from the transactions alone, for a course record holds no list of
 * its buyers. Each lookup narrows the same collection: first to course deals, then by whether the
 * status counts as paid and, where one person is meant, by whether that person is the buyer. The
 * refusal at the end rests on the same lookups, so ownership means the same there as when a course
 * is opened.
 */
import type { Transaction } from '@/api/transactions';
import { isTransactionBuyer } from '@/rules/transactions';
import { isPaidFor, moneyOfDeal } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { transactionsOf, type TransactionRecord } from '../transactions/transactionRecords';
import { coursesOf, type CourseRecord } from './courseRecords';

/**
 * The kind noted on the transaction decides, not a look at the courses, so a deal stays a course
 * purchase even when its course is no longer stored.
 */
export const isCoursePurchase = ({ commerceTypeAtOrder }: TransactionRecord) =>
  commerceTypeAtOrder === 'COURSE';

/** Also those that nobody has paid for. */
export const purchasesOf = (service: Service, courseId: string) =>
  transactionsOf(service).filter(
    (transaction) => transaction.productId === courseId && isCoursePurchase(transaction),
  );

/** The transaction by which somebody owns a course. */
export const purchaseOf = (service: Service, courseId: string, buyer: Account) =>
  purchasesOf(service, courseId).find(
    (purchase) => isPaidFor(purchase.status) && isTransactionBuyer(purchase, buyer),
  );

/** The courses that somebody owns. */
export function coursesBoughtBy(service: Service, buyer: Account): CourseRecord[] {
  const bought = transactionsOf(service).filter(
    (deal) => isCoursePurchase(deal) && isPaidFor(deal.status) && isTransactionBuyer(deal, buyer),
  );
  // Two paid deals for one course give one id, so the course is listed once.
  const ids = new Set(bought.map(({ productId }) => productId));
  // The order is that of the course collection, not of the purchases, and a course that is no
  // longer stored drops out silently.
  return coursesOf(service).filter(({ id }) => ids.has(id));
}

/** Somebody has paid for the course, or is paying now. */
export const hasBuyer = (service: Service, courseId: string) =>
  purchasesOf(service, courseId).some(({ status }) => moneyOfDeal(status) !== 'unpaid');

/** How many people own a course. */
export const studentsOf = (service: Service, courseId: string) =>
  purchasesOf(service, courseId).filter(({ status }) => isPaidFor(status)).length;

/** Nobody pays twice for a course: neither for one that is owned, nor while a payment for it is under way. */
export function refuseSecondPurchase(
  service: Service,
  buyer: Account,
  { id, productId, commerceTypeAtOrder }: Partial<Transaction>,
): void {
  // Deals of other kinds, and those that name no product, pass unchecked.
  if (commerceTypeAtOrder !== 'COURSE' || !productId) return;
  if (purchaseOf(service, productId, buyer)) throw new Refusal(409, 'COURSE_OWNED', OWNED);
  // The deal at hand is left out by its id, or it would block itself once it is waiting.
  const payingElsewhere = purchasesOf(service, productId).some(
    (other) => other.id !== id && other.status === 'waiting' && isTransactionBuyer(other, buyer),
  );
  // Without an id only ownership refuses: a waiting payment counts against a deal that already has
  // one.
  if (id && payingElsewhere) throw new Refusal(409, 'COURSE_PAYMENT_IN_PROGRESS', BEING_PAID);
}

const OWNED = {
  sw: 'Tayari unamiliki course hii. Ifungue kwenye "Course ulizonunua".',
  en: 'You already own this course. Open it from your courses.',
  fr: 'Vous possédez déjà ce cours. Ouvrez-le depuis vos cours.',
};

const BEING_PAID = {
  sw: 'Malipo ya course hii tayari yanaendelea. Yathibitishe kwenye simu yako, au subiri yaishe muda.',
  en: 'A payment for this course is already under way. Confirm it on your phone, or wait until it lapses.',
  fr: 'Un paiement pour ce cours est déjà en cours. Confirmez-le sur votre téléphone ou attendez son expiration.',
};
