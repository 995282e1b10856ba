import type { CourseProtection } from '@/api/courses';
import { isRemoved } from '@/rules/shopPolicy';
import { readTime } from '@/rules/time';
import type { Service } from '../../core/service';
import { isCoursePurchase } from '../courses/coursePurchases';
import { coursesOf, watchableLessons } from '../courses/courseRecords';
import { closingsOf } from '../settingsRecords';
import { removedOf, shopsOf, type ShopRecord } from '../shops/shopRecords';
import { HOUSE, newMessage, openCase, say, tellStep } from './disputeCases';
import { disputesOf } from './disputeRecords';
import {
  disputeTransaction,
  isDigital,
  PROTECTION_MS,
  runUntil,
  transactionsOf,
  type TransactionRecord,
} from './transactionRecords';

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

/** The files that a shop has sold. Its courses are judged by themselves. */
export const filesSoldBy = (service: Service, { id }: ShopRecord) =>
  transactionsOf(service).filter(
    (purchase) => purchase.shopId === id && isDigital(purchase) && !isCoursePurchase(purchase),
  );

/** The shop is back: its files have as much time left as they had when it was suspended. */
export function resumeProtection(service: Service, shop: ShopRecord): void {
  for (const purchase of filesSoldBy(service, shop).filter(isProtected)) {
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
  // Whoever had complained before reads the reason in the same case.
  for (const { id } of purchases.filter((one) => isDigital(one) && one.status === 'disputed')) {
    const dispute = disputesOf(service).get(id)!;
    say(service, dispute, HOUSE, { type: 'system', message: reason });
    tellStep(service, dispute, HOUSE, newMessage(service, dispute, HOUSE, reason));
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
