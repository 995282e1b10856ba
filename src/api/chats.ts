import { apiRequest } from './core/client';
import { listOf, withQuery } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

/** A buyer's questions about a product, or the talk between the two parties of a protected transaction. */
export type ConversationType = 'product_enquiry' | 'transaction_chat';

export type ChatConversation = {
  /** A transaction chat carries the id of its transaction. */
  id: string;
  type: ConversationType;
  /** The side on which the signed-in person stands; none for staff who only read. */
  viewerRole?: 'buyer' | 'seller';
  buyerName?: string;
  sellerName?: string;
  sellerId?: string;
  shopId?: string;
  shopName?: string;
  productId?: string;
  productName?: string;
  productImage?: string;
  /** Whole TZS; none once the goods are no longer sold, or not by this seller. */
  listedPrice?: number;
  /** Of an enquiry: the deal about these goods, while its money is held. */
  transactionId?: string;
  /** What was paid for in it: whole TZS, without fees. */
  transactionAmount?: number;
  transactionType?: 'product' | 'service';
  /** The enquiry out of which the transaction grew. */
  productEnquiryId?: string;
  unread?: boolean;
  sendingEnabled?: boolean;
  /** "read_only" once nothing more may be written. */
  status?: string;
  serviceUnavailableMessage?: string;
  lastMessagePreview?: string;
  lastMessageAt?: string;
  updatedAt?: string;
  createdAt?: string;
};

export type ChatMessage = {
  id: string;
  senderId: string;
  senderName: string;
  /** "buyer", "seller", or another word for an administrator or the system. */
  senderRole: string;
  /** On a picture, its caption. */
  body: string;
  attachmentType?: 'image' | 'audio';
  attachmentUrl?: string;
  /** Milliseconds. */
  audioDuration?: number;
  attachmentUnavailable?: boolean;
  /** The message calls for the notice about staying safe. */
  safetyWarning: boolean;
  /** The other side has seen it. */
  read: boolean;
  createdAt: string;
};

/** The newest messages, and the cursor to those before them. */
export type ChatMessagePage = { messages: ChatMessage[]; nextCursor: string | null };
export type ChatSendResult = { message: ChatMessage; safetyWarning: boolean };

type Post = { type: ConversationType; conversationId: string; idempotencyKey: string };

const PAGE_SIZE = 60;

export function openProductEnquiry(productId: string): Promise<ChatConversation> {
  return open('/chats/product-enquiries/open', { productId });
}

export function openTransactionChat(transactionId: string): Promise<ChatConversation> {
  return open(
    `${conversationPath('transaction_chat', transactionId)}/open` as `/chats/transactions/${string}/open`,
  );
}

/** Opened twice, a chat is the same one. */
async function open(
  path: '/chats/product-enquiries/open' | `/chats/transactions/${string}/open`,
  about?: object,
): Promise<ChatConversation> {
  return (await sendSurely(() => send('POST', path, about))).conversation;
}

export async function getChatConversation(type: ConversationType, id: string): Promise<ChatConversation> {
  return (await apiRequest(conversationPath(type, id))).conversation;
}

export function getChatMessages({
  type,
  conversationId,
  limit,
  before,
}: {
  type: ConversationType;
  conversationId: string;
  limit?: number;
  before?: string | null;
}): Promise<ChatMessagePage> {
  const path = `${conversationPath(type, conversationId)}/messages` as const;
  return apiRequest(withQuery(path, { limit: limit || PAGE_SIZE, before }));
}

export function sendChatMessage({ body, ...post }: Post & { body: string }): Promise<ChatSendResult> {
  return sendMessage(post, { body });
}

/** The file lies in the cloud storage already. */
export function sendChatMediaMessage({
  body = '',
  attachmentType,
  attachmentStoragePath,
  attachmentName,
  audioDuration,
  ...post
}: Post & {
  body?: string;
  attachmentType: 'image' | 'audio';
  attachmentStoragePath: string;
  attachmentName: string;
  audioDuration?: number;
}): Promise<ChatSendResult> {
  return sendMessage(post, {
    body,
    attachmentType,
    attachmentStoragePath,
    attachmentName,
    ...(attachmentType === 'audio' && { audioDuration }),
  });
}

export async function markChatRead(type: ConversationType, conversationId: string): Promise<void> {
  await send('POST', `${conversationPath(type, conversationId)}/read`);
}

export async function getChatInbox(): Promise<ChatConversation[]> {
  return listOf((await apiRequest('/chats/inbox')).conversations);
}

function sendMessage({ type, conversationId, idempotencyKey }: Post, message: Record<string, unknown>) {
  return send('POST', `${conversationPath(type, conversationId)}/messages`, message, idempotencyKey);
}

function conversationPath(type: ConversationType, id: string) {
  const family = type === 'product_enquiry' ? 'product-enquiries' : 'transactions';
  return `/chats/${family}/${encodeURIComponent(id)}` as const;
}
