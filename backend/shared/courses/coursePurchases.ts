import type { CourseProtection } from '@/api/courses';
import type { Transaction } from '@/api/transactions';
import { isRemoved } from '@/rules/shopPolicy';
import { readTime } from '@/rules/time';
import { isTransactionBuyer } from '@/rules/transactions';
import { isPaidFor, moneyOfDeal } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { closingsOf } from '../settingsRecords';
import { removedOf, shopsOf, type ShopRecord } from '../shops/shopRecords';
import { HOUSE, openCase } from '../transactions/disputeCases';
import {
  disputeTransaction,
  isDigital,
  runUntil,
  transactionsOf,
  type TransactionRecord,
} from '../transactions/transactionRecords';
import { coursesOf, watchableLessons, type CourseRecord } from './courseRecords';

/** How long a buyer can look at a course before the tutor is paid. */
const PROTECTION_MS = 7 * 24 * 3600_000;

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
  const ids = new Set(bought.map(({ productId }) => productId));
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
  if (commerceTypeAtOrder !== 'COURSE' || !productId) return;
  if (purchaseOf(service, productId, buyer)) throw new Refusal(409, 'COURSE_OWNED', OWNED);
  const payingElsewhere = purchasesOf(service, productId).some(
    (other) => other.id !== id && other.status === 'waiting' && isTransactionBuyer(other, buyer),
  );
  if (id && payingElsewhere) throw new Refusal(409, 'COURSE_PAYMENT_IN_PROGRESS', BEING_PAID);
}

/** Until then the buyer can look at it and say so. The time stands still while nobody can, or a file's shop is suspended. */
export function protectionDeadline(service: Service, purchase: TransactionRecord): number {
  const end = endOfProtection(service, purchase);
  const shop = isCoursePurchase(purchase) ? undefined : shopsOf(service).get(purchase.shopId ?? '');
  const standsStill = shop?.policyStatus === 'suspended' || closingsOf(service.store).get('complaints');
  return standsStill ? Math.max(end, service.clock.now() + PROTECTION_MS) : end;
}

/**
 * The time counts only while there is something to watch, and while administrators have no doubts about it. After a
 * dispute there may be more of it.
 */
export function endOfProtection(service: Service, purchase: TransactionRecord): number {
  const paidAt = Date.parse(String(purchase.paymentConfirmedAt));
  const deadline = Math.max(paidAt + PROTECTION_MS, readTime(purchase.buyerConfirmationDeadline) ?? 0);
  if (!isCoursePurchase(purchase)) return deadline;
  const course = courseOfPurchase(service, purchase);
  const inDoubt = course?.moderationStatus === 'SUSPENDED' || course?.moderationStatus === 'QUARANTINED';
  if (!course || inDoubt || !watchableLessons(course).length) return service.clock.now() + PROTECTION_MS;
  return Math.max(deadline, (readTime(course.watchableSince) ?? 0) + PROTECTION_MS);
}

const courseOfPurchase = (service: Service, { productId = '' }: TransactionRecord) =>
  coursesOf(service).get(productId);

/** The buyer of a file or a course can still say that it is broken, and the money waits for that. */
export const isProtected = (purchase: TransactionRecord) =>
  isDigital(purchase) && purchase.status === 'awaiting_customer_confirmation';

/** Why administrators have removed the file or the course that is being paid for; undefined while it is there. */
export function whyRemoved(service: Service, purchase: TransactionRecord): string | undefined {
  if (!isDigital(purchase)) return undefined;
  const course = isCoursePurchase(purchase) && courseOfPurchase(service, purchase);
  if (course) return course.moderationStatus === 'REMOVED' ? (course.moderationReason ?? '') : undefined;
  const shop = shopsOf(service).get(purchase.shopId ?? '');
  return shop && isRemoved(shop)
    ? (shop.policyReason ?? '')
    : removedOf(service).get(purchase.productId ?? '')?.removalReason;
}

/** The files that a shop has sold, while their buyers can still complain. Its courses are judged by themselves. */
export const protectedFilesOf = (service: Service, { id }: ShopRecord) =>
  transactionsOf(service).filter(
    (purchase) => purchase.shopId === id && isProtected(purchase) && !isCoursePurchase(purchase),
  );

/** The shop is back: its files have as much time left as they had when it was suspended. */
export function resumeProtection(service: Service, shop: ShopRecord): void {
  for (const purchase of protectedFilesOf(service, shop)) {
    const left = endOfProtection(service, purchase) - (readTime(shop.suspendedAt) ?? 0);
    runUntil(service, purchase, service.clock.now() + Math.min(left, PROTECTION_MS));
  }
}

/** Whose money it is that was paid for something removed, an administrator decides. */
export function disputeRemoved(service: Service, purchases: TransactionRecord[], reason: string): void {
  for (const { id } of purchases.filter(isProtected)) {
    const disputed = disputeTransaction(service, id);
    openCase(service, disputed, HOUSE, { caseType: 'buyer_claim', reason, description: '' });
  }
}

export function protectionOf(
  service: Service,
  purchase: TransactionRecord,
  firstAccessAt?: string,
): CourseProtection {
  const { status } = purchase;
  const standing = status === 'awaiting_customer_confirmation' ? 'ACTIVE' : 'RELEASED';
  return {
    status: status === 'disputed' ? 'DISPUTED' : standing,
    deadline: new Date(protectionDeadline(service, purchase)).toISOString(),
    firstAccessAt,
  };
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
