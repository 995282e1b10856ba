import type { ConversationType } from '@/api/chats';
import type { Transaction } from '@/api/transactions';

import { userIdentityValues } from './accounts';
import { hasAdminPermission, type Viewer } from './routeGroups';
import { getTransactionType, isTransactionBuyer, isTransactionSeller } from './transactions';

/** The part of a notice, or of a push message, that tells where it leads. */
export type NoticeData = {
  id: string;
  /** Empty when the notice is for whoever is signed in. */
  userId: string;
  type: string;
  transactionId?: string;
  disputeId?: string;
  supportCaseId?: string;
  conversationId?: string;
  conversationType?: ConversationType;
  productId?: string;
};

export type NoticeRoute = { pathname: string; params?: Record<string, string>; replace?: boolean };

/** Where a notice leads, and what must be read before going there. */
export type NoticeTarget =
  | { read: 'nothing'; route: NoticeRoute }
  | { read: 'conversation'; type: ConversationType; id: string; route: NoticeRoute }
  | { read: 'dispute'; id: string; route: NoticeRoute }
  | { read: 'supportCase'; id: string }
  | { read: 'transaction'; id: string };

type Person = { id?: string | null; authUid?: string | null; role?: string };

/** Push data holds only texts, feed records anything: what is no text counts as missing. */
export function cleanNoticeData(raw: Record<string, unknown> | null | undefined): NoticeData {
  const text = (name: string) => {
    const value = raw?.[name];
    return typeof value === 'string' ? value.trim() : '';
  };
  const given = (name: string) => text(name) || undefined;
  const conversationType = text('conversationType');
  return {
    id: text('notificationId') || text('id'),
    userId: text('userId'),
    type: text('type'),
    transactionId: given('transactionId'),
    disputeId: given('disputeId'),
    supportCaseId: given('supportCaseId'),
    conversationId: given('conversationId'),
    conversationType:
      conversationType === 'product_enquiry' || conversationType === 'transaction_chat'
        ? conversationType
        : undefined,
    productId: given('productId'),
  };
}

export function noticeBelongsTo(user: Person | null, { userId }: NoticeData): boolean {
  return Boolean(user?.id) && (!userId || userIdentityValues(user).includes(userId));
}

/** Null when there is no screen for the notice in the mode in which the app is used now. */
export function noticeTarget(data: NoticeData, { user, mode, panelUnlocked }: Viewer): NoticeTarget | null {
  const { type, transactionId, conversationId, conversationType, supportCaseId, productId } = data;
  const disputeId = type.startsWith('dispute_') ? (data.disputeId ?? transactionId) : undefined;

  if (mode === 'admin') {
    if (!disputeId || !panelUnlocked || !hasAdminPermission(user, 'disputes.handle')) return null;
    return { read: 'dispute', id: disputeId, route: at('/admin/dispute-detail', { disputeId }) };
  }
  if (conversationId && conversationType) {
    const route =
      conversationType === 'product_enquiry'
        ? at('/chat/product-enquiry', { conversationId })
        : at('/chat/transaction', { transactionId: conversationId });
    return { read: 'conversation', type: conversationType, id: conversationId, route };
  }
  if (supportCaseId && (type === 'support_message' || type === 'support_closed')) {
    return { read: 'supportCase', id: supportCaseId };
  }
  if (disputeId) return { read: 'dispute', id: disputeId, route: at('/dispute/chat', { disputeId }) };
  if (type === 'delivery_pickup_expired') return { read: 'transaction', id: transactionId ?? '' };

  const isAgent = user?.role === 'agent';
  if (isAgent && AGENT_JOBS.has(type)) return open({ pathname: '/agent', replace: true });
  if (type === 'payout_completed' || type === 'payout_failed') {
    return open(at(isAgent ? '/agent/earnings' : '/seller/earnings'));
  }
  const fixed = FIXED_ROUTES[type];
  if (fixed) return open(at(fixed));
  if (type.startsWith('shop_')) {
    return open(productId ? at('/shops/manage/products', { productId }) : at('/shops/manage'));
  }
  if (type.startsWith('health_')) return open(at('/health/cycle'));
  if (transactionId) return { read: 'transaction', id: transactionId };
  return open(at(type === 'system' ? '/profile/my-information' : '/notifications'));
}

export function supportCaseRoute(caseId: string, caseType: string | undefined): NoticeRoute {
  return caseType === 'health_doctor'
    ? at('/health/doctor-chat', { caseId, channel: 'doctor' })
    : at('/help/case', { caseId });
}

/** The screen on which this person goes on with the deal, after a notice of this type. */
export function transactionNoticeRoute(type: string, deal: Transaction, user: Person): NoticeRoute {
  const { id, status = '', productId } = deal;
  const seller = isTransactionSeller(deal, user);
  const buyer = isTransactionBuyer(deal, user);
  const onlyBuyer = buyer && !seller;
  if (type === 'delivery_pickup_expired' && !onlyBuyer) return at('/seller/delivery');
  if (status === 'disputed') return at('/dispute/chat', { disputeId: id });

  const service = getTransactionType(deal) === 'service';
  if (buyer && !UNPAID_OR_OVER.has(status)) {
    if (deal.commerceTypeAtOrder === 'COURSE' && productId) {
      return at('/courses/details', { courseId: productId });
    }
    if (deal.productTypeSnapshot === 'DIGITAL') return at('/digital-purchase', { transactionId: id });
  }

  // From there the buyer can try again; a list of deals never shows this one.
  if (buyer && status === 'payment_failed') return at('/payment-failed');

  switch (type) {
    case 'payment_confirmed':
      if (onlyBuyer) return at(service ? '/service/customer' : '/transaction/details');
      return at(service ? '/service/provider' : '/seller');
    case 'seller_delivered':
      return at(seller && !buyer ? '/seller/waiting' : '/buyer-shipment');
    case 'service_completed':
    case 'service_review_reminder':
      return at(buyer ? '/service/customer' : '/service/provider');
    case 'service_due_reminder':
    case 'service_overdue':
      return at(seller ? '/service/provider' : '/service/customer');
    case 'delivery_in_transit':
    case 'delivery_delivered':
      return at(seller ? '/seller/waiting' : '/buyer-shipment');
    case 'buyer_confirmed':
      return at('/completed');
  }

  if (status === 'shipped') return at(seller ? '/seller/waiting' : '/buyer-shipment');
  if (status === 'completed') return at('/completed');
  if (service && (status === 'payment_secured' || status === 'awaiting_customer_confirmation')) {
    return at(seller ? '/service/provider' : '/service/customer');
  }
  return at('/transaction/details');
}

const AGENT_JOBS = new Set(['delivery_job', 'delivery_missed_pickup', 'delivery_rejected']);
const UNPAID_OR_OVER = new Set(['draft', 'waiting', 'payment_failed', 'cancelled', 'refunded']);

const FIXED_ROUTES: Partial<Record<string, string>> = {
  payout_profile_changed: '/seller/payout',
  secondary_phone_removed: '/profile/secondary-phone',
  account_recovery_approved: '/help/account-recovery',
  health_weight_checkin: '/health/weight',
  health_pregnancy_week: '/health/pregnancy',
};

const at = (pathname: string, params?: Record<string, string>): NoticeRoute => ({ pathname, params });
const open = (route: NoticeRoute): NoticeTarget => ({ read: 'nothing', route });
