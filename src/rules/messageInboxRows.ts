/*
 * Merges three kinds of conversation into one sorted list of rows. Each item becomes a row paired
 * with its time in milliseconds; the pairs are sorted and the times dropped, so a row itself
 * carries no time.
 */
import type { ChatConversation } from '@/api/chats';
import type { MessageInboxSnapshot } from '@/api/messageInbox';
import type { SupportCase } from '@/api/support';
import type { OperatorTextKey } from '@/content/operatorTexts';

import type { AppPath } from './routeGroups';

export type InboxRow = {
  /**
   * Starts with the kind, since a chat and a case could share an id.
   */
  key: string;
  icon: string;
  /** What the other one is in a chat. It stands before the name, which can be any text, such as "Help Center". */
  role?: OperatorTextKey;
  title: string;
  preview?: string;
  unread: boolean;
  opens: { pathname: AppPath; params: Record<string, string> };
};

/** Chats, support and doctor cases in one list, what moved last first. */
export function inboxRows({ chats, supportCases, doctorCases }: MessageInboxSnapshot): InboxRow[] {
  return [
    ...chats.map((chat) => ({ row: chatRow(chat), at: timeOf(chat.lastMessageAt, chat) })),
    ...supportCases.map((one) => ({ row: caseRow(one, 'support'), at: timeOf(undefined, one) })),
    ...doctorCases.map((one) => ({ row: caseRow(one, 'doctor'), at: timeOf(undefined, one) })),
  ]
    .sort((one, other) => other.at - one.at)
    .map(({ row }) => row);
}

function chatRow(chat: ChatConversation): InboxRow {
  const ofTransaction = chat.type === 'transaction_chat';
  const withBuyer = chat.viewerRole === 'seller';
  // The viewer's role decides who the other side is; any role but `seller` is treated as the
  // buyer's.
  const other = withBuyer ? chat.buyerName : chat.sellerName;
  // The fallbacks use `||`, so empty texts are skipped as well as missing ones.
  return {
    key: `chat:${chat.type}:${chat.id}`,
    icon: ofTransaction ? '🛡️' : '🛍️',
    role: withBuyer ? 'uiCopy.mtejaK912dda' : 'uiCopy.muuzajiK1ca09f',
    title: other || chat.shopName || chat.productName || '',
    preview: chat.lastMessagePreview || chat.productName,
    unread: chat.unread === true,
    opens: ofTransaction
      ? { pathname: '/chat/transaction', params: { transactionId: chat.transactionId || chat.id } }
      : { pathname: '/chat/product-enquiry', params: { conversationId: chat.id } },
  };
}

/**
 * Cases show no unread mark, and only a doctor case adds the `channel` parameter.
 */
function caseRow(one: SupportCase, kind: 'support' | 'doctor'): InboxRow {
  const doctor = kind === 'doctor';
  return {
    key: `${kind}:${one.id}`,
    icon: doctor ? '🩺' : '🎧',
    title: one.subject || one.category,
    preview: one.lastMessage,
    unread: false,
    opens: { pathname: '/help/case', params: { caseId: one.id, ...(doctor && { channel: 'doctor' }) } },
  };
}

/** Something without a readable time comes last. */
function timeOf(
  latest: string | undefined,
  { updatedAt, createdAt }: { updatedAt?: string; createdAt?: string },
) {
  // An unreadable date parses to NaN, which would upset the sorting, so it becomes 0. Only the
  // first filled time is tried: a broken `updatedAt` does not fall back to `createdAt`.
  return Date.parse(latest || updatedAt || createdAt || '') || 0;
}
