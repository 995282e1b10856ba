/*
 * Decides which screen a notice opens, in up to two steps. `normalizeNotificationNavigationData`
 * turns untyped data into trimmed texts, and `noticeTarget` then gives a route or names the record
 * to be read first. Conversation and dispute targets already carry their route. A support case or
 * transaction does not: its screen depends on the record, and `supportCaseRoute` or
 * `transactionNoticeRoute` gives it once that is at hand. The order of the checks matters
 * throughout, because a notice can carry several ids and the first match wins.
 */
import type { ConversationType } from '@/api/chats';
import type { Transaction } from '@/api/transactions';

import { userIdentityValues } from './accounts';
import { hasAdminPermission, type AppPath, type Viewer } from './routeGroups';
import { transactionRoute } from './transactionRoutes';
import { getTransactionType, isTransactionBuyer, isTransactionSeller } from './transactions';
import { isPaidFor } from './transactionStatus';

/** What happened. Each type leads to the screen that `noticeTarget` names for it. */
export type NoticeType =
  | 'payment_confirmed'
  | 'payment_failed'
  | 'seller_delivered'
  | 'buyer_confirmed'
  | 'service_completed'
  | 'service_review_reminder'
  | 'service_due_reminder'
  | 'service_overdue'
  | 'delivery_job'
  | 'delivery_missed_pickup'
  | 'delivery_rejected'
  | 'delivery_pickup_expired'
  | 'delivery_in_transit'
  | 'delivery_delivered'
  | 'payout_completed'
  | 'payout_failed'
  | 'payout_profile_changed'
  | 'secondary_phone_removed'
  | 'account_recovery_approved'
  | 'refund_completed'
  | 'activity_stopped'
  | 'system'
  | `${'product_enquiry' | 'transaction_chat' | 'dispute' | 'support' | 'shop' | 'course' | 'health'}_${string}`;

/** The part of a notice, or of a push message, that tells where it leads. */
export type NotificationNavigationData = {
  /**
   * Filled with the same value as `notificationId`, whichever of the two names the data used.
   */
  id: string;
  notificationId: string;
  /** Empty when the notice is for whoever is signed in. */
  userId: string;
  type: NoticeType;
  transactionId?: string;
  disputeId?: string;
  supportCaseId?: string;
  shopId?: string;
  productId?: string;
  conversationId?: string;
  conversationType?: ConversationType;
  schemaVersion?: string;
};

/** What kind of screen a notice has opened. */
export type NotificationDestination =
  | 'product_enquiry'
  | 'transaction_chat'
  | 'support_case'
  | 'dispute'
  | 'seller_delivery'
  | 'agent_dashboard'
  | 'agent_earnings'
  | 'seller_earnings'
  | 'payout_profile'
  | 'account_profile'
  | 'shop'
  | 'health'
  | 'notifications'
  | 'course'
  | 'digital_purchase'
  | 'transaction';

export type NoticeRoute = {
  destination: NotificationDestination;
  pathname: AppPath;
  params?: Record<string, string>;
  /**
   * Set only for the workspace of agents.
   */
  replace?: boolean;
};

/** Where a notice leads, and what must be read before going there. */
export type NoticeTarget =
  | { read: 'nothing'; route: NoticeRoute }
  | { read: 'conversation'; type: ConversationType; id: string; route: NoticeRoute }
  | { read: 'dispute'; id: string; route: NoticeRoute }
  | { read: 'supportCase'; id: string }
  | { read: 'transaction'; id: string };

type Person = { id?: string | null; authUid?: string | null; role?: string };

/** Push data holds only texts, feed records anything: what is no text counts as missing. */
export function normalizeNotificationNavigationData(
  raw: object | null | undefined,
): NotificationNavigationData {
  const values = (raw ?? {}) as Record<string, unknown>;
  const text = (name: string) => {
    const value = values[name];
    return typeof value === 'string' ? value.trim() : '';
  };
  // Blank texts become undefined here, so that `??` and plain truth checks treat them as missing.
  const given = (name: string) => text(name) || undefined;
  const id = text('notificationId') || text('id');
  const conversationType = text('conversationType');
  return {
    id,
    notificationId: id,
    userId: text('userId'),
    // A newer service may send others: they open what their ids lead to.
    type: text('type') as NoticeType,
    transactionId: given('transactionId'),
    disputeId: given('disputeId'),
    supportCaseId: given('supportCaseId'),
    shopId: given('shopId'),
    productId: given('productId'),
    conversationId: given('conversationId'),
    conversationType:
      conversationType === 'product_enquiry' || conversationType === 'transaction_chat'
        ? conversationType
        : undefined,
    schemaVersion: given('schemaVersion'),
  };
}

export function notificationBelongsToCurrentUser(
  { userId }: NotificationNavigationData,
  user: Person | null,
): boolean {
  // With nobody signed in the answer is false, even for a notice without an addressee.
  return Boolean(user?.id) && (!userId || userIdentityValues(user).includes(userId));
}

/** Null when there is no screen for the notice in the mode in which the app is used now. */
export function noticeTarget(
  data: NotificationNavigationData,
  { user, mode, panelUnlocked }: Viewer,
): NoticeTarget | null {
  const { type, transactionId, conversationId, conversationType, supportCaseId, productId } = data;
  // Without a dispute id of its own, a dispute goes by the id of its transaction:
  // `dispute_message` with transaction `t1` opens dispute `t1`. For other types a dispute id is
  // ignored.
  const disputeId = type.startsWith('dispute_') ? (data.disputeId ?? transactionId) : undefined;

  // Stands before all other checks, so that no notice leads from the admin panel to a screen of
  // buyers or sellers.
  if (mode === 'admin') {
    if (!disputeId || !panelUnlocked || !hasAdminPermission(user, 'disputes.handle')) return null;
    return { read: 'dispute', id: disputeId, route: to('dispute', '/admin/dispute-detail', { disputeId }) };
  }
  // A conversation of unknown kind has lost its type in the normalizing and goes on to the checks
  // below. For a transaction chat the conversation id is also the transaction id.
  if (conversationId && conversationType) {
    const route =
      conversationType === 'product_enquiry'
        ? to('product_enquiry', '/chat/product-enquiry', { conversationId })
        : to('transaction_chat', '/chat/transaction', { transactionId: conversationId });
    return { read: 'conversation', type: conversationType, id: conversationId, route };
  }
  if (supportCaseId && (type === 'support_message' || type === 'support_closed')) {
    return { read: 'supportCase', id: supportCaseId };
  }
  if (disputeId) {
    return { read: 'dispute', id: disputeId, route: to('dispute', '/dispute/chat', { disputeId }) };
  }
  // The screen depends on whether the parcel is still unsent, which only the transaction tells.
  if (type === 'delivery_pickup_expired') return { read: 'transaction', id: transactionId ?? '' };

  const isAgent = user?.role === 'agent';
  // Has to come before the check for a transaction id, which these notices can carry. The same
  // `delivery_job` makes anybody else read the transaction.
  if (isAgent && AGENT_JOBS.has(type)) {
    return open({ destination: 'agent_dashboard', pathname: '/agent', replace: true });
  }
  // Also ahead of the transaction check: a payout leads to the earnings even when it names a
  // transaction.
  if (type === 'payout_completed' || type === 'payout_failed') {
    return open(
      isAgent ? to('agent_earnings', '/agent/earnings') : to('seller_earnings', '/seller/earnings'),
    );
  }
  // Looked up before the prefixes below; otherwise `health_weight_checkin` and
  // `health_pregnancy_week` would open the cycle screen.
  const fixed = FIXED_ROUTES.get(type);
  if (fixed) return open(to(...fixed));
  if (type.startsWith('shop_')) {
    return open(
      productId ? to('shop', '/shops/manage/products', { productId }) : to('shop', '/shops/manage'),
    );
  }
  // For a course the product id serves as the course id.
  if (type === 'course_moderated') {
    return open(
      productId
        ? to('course', '/courses/manage/[courseId]', { courseId: productId })
        : to('course', '/courses/manage'),
    );
  }
  if (type.startsWith('health_')) return open(to('health', '/health/cycle'));
  // Comes before the default, so a `system` notice opens the profile only when it names no
  // transaction.
  if (transactionId) return { read: 'transaction', id: transactionId };
  return open(
    type === 'system'
      ? to('account_profile', '/profile/my-information')
      : to('notifications', '/notifications'),
  );
}

export function supportCaseRoute(caseId: string, caseType: string | undefined): NoticeRoute {
  return caseType === 'health_doctor'
    ? to('support_case', '/health/doctor-chat', { caseId, channel: 'doctor' })
    : to('support_case', '/help/case', { caseId });
}

/** The screen on which this person goes on with the transaction, after a notice of this type. */
export function transactionNoticeRoute(
  type: NoticeType,
  transaction: Transaction,
  user: Person,
): NoticeRoute {
  const { id, status = '', productId } = transaction;
  // The two sides are asked separately, because a person may turn out to be both or neither, and
  // the conditions below treat those cases differently.
  const seller = isTransactionSeller(transaction, user);
  const buyer = isTransactionBuyer(transaction, user);
  const unsent = status === 'payment_secured';
  // Only somebody who is the buyer and not the seller is kept from the delivery screen. Once the
  // parcel is sent, the notice is handled like any other.
  if (type === 'delivery_pickup_expired' && unsent && (seller || !buyer)) {
    return to('seller_delivery', '/seller/delivery');
  }
  // Goes before the purchases, so a disputed course opens its dispute and not the course.
  if (status === 'disputed') return to('transaction', '/dispute/chat', { disputeId: id });

  // A refunded course does not count as paid for, so it passes on to the transaction's own screen.
  if (buyer && isPaidFor(status)) {
    if (transaction.commerceTypeAtOrder === 'COURSE' && productId) {
      return to('course', '/courses/details', { courseId: productId });
    }
    // A course that lacks a product id can still end here if its product type is digital.
    if (transaction.productTypeSnapshot === 'DIGITAL') {
      return to('digital_purchase', '/digital-purchase', { transactionId: id });
    }
  }
  return to('transaction', transactionScreen(type, transaction, user));
}

/**
 * The type of the notice decides first. Types without a case, and a confirmed payment seen by the
 * buyer alone, get the screen that `transactionRoute` chooses for the transaction.
 */
function transactionScreen(type: NoticeType, transaction: Transaction, user: Person): AppPath {
  const seller = isTransactionSeller(transaction, user);
  const buyer = isTransactionBuyer(transaction, user);
  const { status } = transaction;
  const service = getTransactionType(transaction) === 'service';

  // From there the buyer can try again; a list of transactions never shows this one.
  if (buyer && status === 'payment_failed') return '/payment-failed';

  switch (type) {
    case 'payment_confirmed':
      // Leaves the switch for `transactionRoute`. Anyone who is not solely the buyer goes on to
      // the seller's side.
      if (buyer && !seller) break;
      return service ? '/service/provider' : '/seller';
    case 'seller_delivered':
      // Here only a pure seller waits; whoever is both or neither sees the shipment.
      return seller && !buyer ? '/seller/waiting' : '/buyer-shipment';
    case 'service_completed':
    case 'service_review_reminder':
      // The buyer's side is asked first here, and the seller's in the next two cases, which
      // matters for a person who is both.
      return buyer ? '/service/customer' : '/service/provider';
    case 'service_due_reminder':
    case 'service_overdue':
      return seller ? '/service/provider' : '/service/customer';
    case 'delivery_in_transit':
    case 'delivery_delivered':
      return seller ? '/seller/waiting' : '/buyer-shipment';
    case 'buyer_confirmed':
      return '/completed';
  }

  // Only the path is taken over; the caller sets the destination and gives no parameters.
  return transactionRoute(transaction, user).pathname;
}

const AGENT_JOBS = new Set<NoticeType>(['delivery_job', 'delivery_missed_pickup', 'delivery_rejected']);

// A map, because the type comes from outside: an object would also answer to "constructor".
const FIXED_ROUTES = new Map<NoticeType, [NotificationDestination, pathname: AppPath]>([
  ['payout_profile_changed', ['payout_profile', '/seller/payout']],
  ['secondary_phone_removed', ['account_profile', '/profile/secondary-phone']],
  ['account_recovery_approved', ['account_profile', '/help/account-recovery']],
  ['activity_stopped', ['support_case', '/help']],
  ['health_weight_checkin', ['health', '/health/weight']],
  ['health_pregnancy_week', ['health', '/health/pregnancy']],
]);

const to = (
  destination: NotificationDestination,
  pathname: AppPath,
  params?: Record<string, string>,
): NoticeRoute => ({ destination, pathname, params });

/**
 * For routes that can be opened at once, with no record to read before.
 */
const open = (route: NoticeRoute): NoticeTarget => ({ read: 'nothing', route });
