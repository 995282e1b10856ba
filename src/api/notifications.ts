import type { ConversationType } from './chats';
import { apiRequest } from './client';

/** A notice in somebody's feed. Only the service writes them. */
export type Notification = {
  id: string;
  /** The account id, or the sign-in uid, of the person it is for. */
  userId: string;
  type: string;
  title: string;
  message: string;
  read?: boolean;
  /** ISO text; the order of the feed. */
  createdAt: string;
  transactionId?: string;
  disputeId?: string;
  supportCaseId?: string;
  conversationId?: string;
  conversationType?: ConversationType;
  productId?: string;
  shopId?: string;
  schemaVersion?: string;
};

const post = (path: string, body: object = {}) =>
  apiRequest(`/notifications/${path}`, { method: 'POST', body: JSON.stringify(body) });

export async function markNotificationAsRead(id: string): Promise<void> {
  await post(`${encodeURIComponent(id)}/read`);
}

export async function markAllNotificationsAsRead(): Promise<void> {
  await post('read-all');
}

export async function markDisputeNotificationsAsRead(disputeId: string): Promise<void> {
  await post(`disputes/${encodeURIComponent(disputeId)}/read`);
}

export async function deleteAllNotifications(): Promise<void> {
  await apiRequest('/notifications', { method: 'DELETE' });
}
