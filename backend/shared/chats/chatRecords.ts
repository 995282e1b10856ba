import type { ConversationType } from '@/api/chats';
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

export type Side = 'buyer' | 'seller';
type BySide = Partial<Record<Side, string>>;

/** A conversation of a buyer and a seller. That of a transaction carries the transaction's id. */
export type Chat = StoredRecord & {
  type: ConversationType;
  buyerId: string;
  sellerId: string;
  productId?: string;
  /** Of a product that is gone since. */
  productName?: string;
  createdAt: string;
  lastMessage?: { senderId: string; preview: string; at: string };
  /** When each side has written last. */
  wroteAt?: BySide;
  /** When each side was last shown something new. */
  shownAt?: BySide;
  /** Up to when each side has read. */
  readAt: BySide;
};

export type Message = StoredRecord & {
  chatId: string;
  senderId: string;
  body: string;
  attachmentType?: 'image' | 'audio';
  attachmentStoragePath?: string;
  audioDuration?: number;
  createdAt: string;
};

export const chatsOf = ({ store }: Service) => store.collection<Chat>('chats');

export const chatMessagesOf = ({ store }: Service) => store.collection<Message>('chat_messages');

export function sideOf(chat: Chat, { id }: Account): Side | null {
  return id === chat.buyerId ? 'buyer' : id === chat.sellerId ? 'seller' : null;
}

/** What a buyer and a seller have talked about a product, if they have. */
export const enquiryAbout = (service: Service, productId: string, buyerId: string, sellerId: string) =>
  chatsOf(service).find(
    (chat) =>
      chat.type === 'product_enquiry' &&
      chat.productId === productId &&
      chat.buyerId === buyerId &&
      chat.sellerId === sellerId,
  );

/** Whether somebody has read or heard the file in a message. */
export const isShownInChat = (service: Service, path: string): boolean =>
  chatMessagesOf(service).find(({ attachmentStoragePath }) => attachmentStoragePath === path) !== undefined;
