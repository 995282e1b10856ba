import type { AppUser } from '@/api/accounts';
import type { Transaction } from '@/api/transactions';

import {
  normalizeNotificationNavigationData,
  notificationBelongsToCurrentUser,
  noticeTarget,
  transactionNoticeRoute,
  type NoticeRoute,
  type NoticeType,
} from './notificationRoutes';
import type { Viewer } from './routeGroups';

const amina: Partial<AppUser> = { id: 'amina', authUid: 'uid-amina', role: 'user' };
const viewer = (fields: Partial<Viewer> = {}): Viewer => ({
  user: amina,
  mode: 'user',
  panelUnlocked: false,
  ...fields,
});
const address = ({ pathname, params }: NoticeRoute) =>
  [pathname, ...Object.entries(params ?? {}).map((pair) => pair.join('='))].join(' ');

/** What is read first, and where it leads as far as that is known before. */
function targetOf(notice: object, by = viewer()) {
  const target = noticeTarget(normalizeNotificationNavigationData(notice), by);
  if (!target) return null;
  return 'route' in target ? address(target.route) : `reads ${target.read} ${target.id}`;
}

test.each([
  [{ conversationId: 'c1', conversationType: 'product_enquiry' }, '/chat/product-enquiry conversationId=c1'],
  [{ conversationId: 't1', conversationType: 'transaction_chat ' }, '/chat/transaction transactionId=t1'],
  [{ type: 'support_closed', supportCaseId: 's1' }, 'reads supportCase s1'],
  [{ type: 'dispute_message', transactionId: 't1' }, '/dispute/chat disputeId=t1'],
  [{ type: 'dispute_opened' }, '/notifications'],
  [{ type: 'constructor' }, '/notifications'],
  [{ type: 'payout_completed', transactionId: 't1' }, '/seller/earnings'],
  [{ type: 'payout_profile_changed' }, '/seller/payout'],
  [{ type: 'secondary_phone_removed' }, '/profile/secondary-phone'],
  [{ type: 'account_recovery_approved' }, '/help/account-recovery'],
  [{ type: 'activity_stopped' }, '/help'],
  [{ type: 'shop_product_approved', productId: 'p1' }, '/shops/manage/products productId=p1'],
  [{ type: 'shop_approved' }, '/shops/manage'],
  [{ type: 'course_moderated', productId: 'c1' }, '/courses/manage/[courseId] courseId=c1'],
  [{ type: 'health_pregnancy_week' }, '/health/pregnancy'],
  [{ type: 'health_period_soon' }, '/health/cycle'],
  [{ type: 'system' }, '/profile/my-information'],
  [{ type: 'system', transactionId: 't1' }, 'reads transaction t1'],
  [{ type: 'delivery_job', transactionId: 't1' }, 'reads transaction t1'],
  [{ type: 'something_new', conversationId: 'c1', conversationType: 'group' }, '/notifications'],
])('the notice %j leads to %s', (notice, expected) => {
  expect(targetOf(notice)).toBe(expected);
});

test('a delivery agent goes to the workspace of agents', () => {
  const agent = viewer({ user: { ...amina, role: 'agent' } });
  expect(targetOf({ type: 'delivery_job', transactionId: 't1' }, agent)).toBe('/agent');
  expect(targetOf({ type: 'payout_failed' }, agent)).toBe('/agent/earnings');
});

test('in the admin panel only disputes open, and only for those who handle them', () => {
  const user: Viewer['user'] = { ...amina, adminRole: 'editor', permissions: ['disputes.handle'] };
  const admin = viewer({ user, mode: 'admin', panelUnlocked: true });
  const dispute = { type: 'dispute_opened', disputeId: 't1' };
  expect(targetOf(dispute, admin)).toBe('/admin/dispute-detail disputeId=t1');
  expect(targetOf(dispute, { ...admin, panelUnlocked: false })).toBeNull();
  expect(targetOf(dispute, { ...admin, user: { ...user, permissions: ['support.manage'] } })).toBeNull();
  expect(targetOf({ type: 'payment_confirmed', transactionId: 't1' }, admin)).toBeNull();
});

const bought = { buyerId: 'amina', sellerId: 'baraka' };
const sold = { buyerId: 'baraka', sellerAuthUid: 'uid-amina' };
const service = { transactionType: 'service' } as const;
const course = { commerceTypeAtOrder: 'COURSE', productTypeSnapshot: 'DIGITAL', productId: 'c1' };

test.each<[type: NoticeType, fields: Partial<Transaction>, expected: string]>([
  ['payment_confirmed', sold, '/seller'],
  ['payment_confirmed', { ...sold, ...service }, '/service/provider'],
  ['payment_confirmed', bought, '/payment-success'],
  ['payment_confirmed', { ...bought, ...service }, '/service/customer'],
  ['payment_confirmed', { ...bought, ...course }, '/courses/details courseId=c1'],
  ['payment_confirmed', { ...bought, productTypeSnapshot: 'DIGITAL' }, '/digital-purchase transactionId=t1'],
  ['refund_completed', { ...bought, ...course, status: 'refunded' }, '/transaction/details'],
  ['seller_delivered', { ...bought, status: 'disputed' }, '/dispute/chat disputeId=t1'],
  ['seller_delivered', { ...bought, status: 'shipped' }, '/buyer-shipment'],
  ['seller_delivered', { ...sold, status: 'shipped' }, '/seller/waiting'],
  ['service_completed', { ...bought, ...service }, '/service/customer'],
  ['service_overdue', { ...sold, ...service }, '/service/provider'],
  ['delivery_in_transit', sold, '/seller/waiting'],
  ['delivery_pickup_expired', sold, '/seller/delivery'],
  ['delivery_pickup_expired', { ...sold, status: 'shipped' }, '/seller/waiting'],
  ['delivery_pickup_expired', bought, '/payment-success'],
  ['buyer_confirmed', sold, '/completed'],
  ['system', bought, '/payment-success'],
  ['system', sold, '/seller-view'],
  ['system', { ...bought, status: 'shipped' }, '/buyer-shipment'],
  ['system', { ...sold, ...service, status: 'awaiting_customer_confirmation' }, '/service/provider'],
  ['payment_failed', { ...bought, status: 'payment_failed' }, '/payment-failed'],
  ['payment_failed', { ...sold, status: 'payment_failed' }, '/transaction/details'],
])('%s about the transaction %j leads to %s', (type, fields, expected) => {
  const transaction: Transaction = { id: 't1', status: 'payment_secured', ...fields };
  expect(address(transactionNoticeRoute(type, transaction, amina))).toBe(expected);
});

test('a notice belongs to either identity of its person, and an unaddressed one to whoever is there', () => {
  const belongs = (userId: string, user: Viewer['user'] = amina) =>
    notificationBelongsToCurrentUser(normalizeNotificationNavigationData({ userId }), user);
  expect(['amina', 'uid-amina', '', 'baraka'].map((userId) => belongs(userId))).toEqual([
    true,
    true,
    true,
    false,
  ]);
  expect(belongs('', null)).toBe(false);
});
