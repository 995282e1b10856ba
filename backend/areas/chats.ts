/*
 * Serves the chat routes for product enquiries and transactions, and lets other code open a chat,
 * write into it and mark it read. A sent message passes the reader check, is stored by write,
 * updates the chat record and notifies the other side; describe and describeMessage then shape
 * stored records for one viewer. The chat record holds the shared state: fetching the newest
 * messages sets shownAt, marking as read copies it to readAt, and wroteAt or lastMessage is
 * compared with readAt to find what is unread.
 */
import type { ChatConversation, ChatMessage } from '@/api/chats';
import { normalizeUser } from '@/rules/accounts';
import { isInStock } from '@/rules/productStock';
import { getTransactionType } from '@/rules/transactions';
import { isPaidFor } from '@/rules/transactionStatus';
import type { Account } from '../core/account';
import { choice, optionalText, text } from '../core/body';
import { markRead, noticesOf } from '../core/notify';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { sayTo } from '../core/words';
import {
  chatMessagesOf,
  chatsOf,
  enquiryAbout,
  sideOf,
  type Chat,
  type Message,
  type Side,
} from '../shared/chats/chatRecords';
import {
  heldDeals,
  isForSale,
  isOver,
  mustWait,
  ONLY_PARTIES,
  protectedDealAfter,
  whyClosed,
} from '../shared/chats/chatStanding';
import { isRisky } from '../shared/chats/riskyWords';
import { currentWords } from '../shared/publishedTexts';
import { disputesOf } from '../shared/transactions/disputeRecords';
import { transactionsOf, type TransactionRecord } from '../shared/transactions/transactionRecords';
import { pageOf } from '../shared/paging';
import { accountsOf } from '../shared/people/accounts';
import { writtenBy } from '../shared/people/writtenBy';
import { productsOf, shopsOf, type ProductRecord } from '../shared/shops/shopRecords';

export const chats: Area = {
  install(service) {
    const { rest, store } = service;
    // A change with a before and no after is a deletion. The product's last name is copied into
    // its chats then, because describe can no longer look it up and falls back on
    // chat.productName.
    store.onChange(({ collection, id, before, after }) => {
      if (collection !== 'products' || !before || after) return;
      const { name } = before as ProductRecord;
      for (const chat of chatsOf(service).filter(({ productId }) => productId === id)) {
        chatsOf(service).patch(chat.id, { productName: name });
      }
    });

    const conversation = (call: Call<'user'>, chat: Chat) => ({
      conversation: describe(service, chat, call.account),
    });

    // Lists chats in which the account is buyer or seller and something has been written. An
    // enquiry that was opened but left empty stays out, and so do chats that staff may read only
    // because of a dispute.
    rest('GET', '/chats/inbox', { access: 'user' }, ({ account }) => {
      // Fetched once for the whole list and handed to each describe call.
      const held = heldDeals(service);
      return {
        conversations: chatsOf(service)
          .filter((chat) => sideOf(chat, account) !== null && chat.lastMessage !== undefined)
          .map((chat) => describe(service, chat, account, held)),
      };
    });

    rest('POST', '/chats/product-enquiries/open', { access: 'user' }, (call) =>
      conversation(call, openEnquiry(service, call)),
    );
    rest('POST', '/chats/transactions/:id/open', { access: 'user' }, (call) => {
      // Passed into openTransactionChat so that the check runs before anything is stored: a
      // stranger's request leaves no chat record behind.
      const mayRead = (chat: Chat) => isReader(service, call, chat);
      return conversation(call, openTransactionChat(service, call.params.id ?? '', mayRead));
    });

    // Both families get the same routes. The type is compared as well as the id, so an enquiry's
    // id under /chats/transactions is answered as not found.
    for (const [family, type] of FAMILIES) {
      const path = `/chats/${family}/:id` as const;
      const chatOf = (call: Call<'user'>) => {
        const chat = chatsOf(service).get(call.params.id ?? '');
        // An unknown id, the wrong family and a caller who may not read give the same refusal, so
        // the answer does not tell which it was.
        if (chat?.type !== type || !isReader(service, call, chat)) throw noSuchChat();
        return chat;
      };

      rest('GET', path, { access: 'user' }, (call) => conversation(call, chatOf(call)));

      rest('GET', `${path}/messages`, { access: 'user' }, (call) => {
        const chat = chatOf(call);
        const { before, limit = '60' } = call.query;
        // Only a request without a cursor fetches the newest messages, so paging back through
        // older ones does not count as having seen the latest. Staff have no side and leave no
        // mark.
        if (!before) noteShown(service, chat, sideOf(chat, call.account));
        const written = chatMessagesOf(service).filter(({ chatId }) => chatId === chat.id);
        const { items, pagination } = pageOf(written, { cursor: before, limit });
        // Worked out once for the page, since it depends on the chat and not on the single
        // message.
        const inDeal = isInDeal(service, chat);
        return {
          messages: items.reverse().map((one) => describeMessage(service, chat, one, inDeal)),
          nextCursor: pagination.nextCursor,
        };
      });

      rest('POST', `${path}/messages`, { access: 'user' }, (call) =>
        service.once(call, () => {
          // The chat is looked up and checked again for each message sent; write then applies the
          // stricter rule that the sender must be a party, which shuts out staff who may only
          // read.
          const chat = chatOf(call);
          const written = write(service, chat, call.account, readMessage(service, chat, call));
          const message = describeMessage(service, chat, written, isInDeal(service, chat));
          return { message, safetyWarning: message.safetyWarning };
        }),
      );

      rest('POST', `${path}/read`, { access: 'user' }, (call) => {
        const chat = chatOf(call);
        const side = sideOf(chat, call.account);
        // Staff reading a disputed chat have no side, so for them this request changes nothing and
        // still succeeds.
        if (side) markChatRead(service, chat, side);
      });
    }
  },
};

/**
 * Pairs the word in the URL with the type stored on the chat.
 */
const FAMILIES = [
  ['product-enquiries', 'product_enquiry'],
  ['transactions', 'transaction_chat'],
] as const;

/** The two parties, and staff who handle disputes: they see what was said about a transaction with one. */
function isReader(service: Service, call: Call<'user'>, chat: Chat): boolean {
  if (sideOf(chat, call.account)) return true;
  if (!service.panels.permits(call, 'disputes.handle')) return false;
  const isDisputed = (transactionId: string) => disputesOf(service).get(transactionId) !== undefined;
  // A transaction chat has the id of its transaction, so the dispute is looked up directly. An
  // enquiry has an id of its own, and is open to staff if some transaction that names it as
  // productEnquiryId is disputed.
  return chat.type === 'transaction_chat'
    ? isDisputed(chat.id)
    : transactionsOf(service).find(
        ({ id, productEnquiryId }) => productEnquiryId === chat.id && isDisputed(id),
      ) !== undefined;
}

/** Remembers what was on a screen. A chat is looked at every two seconds, so only something new is worth a write. */
function noteShown(service: Service, { id, lastMessage, shownAt }: Chat, side: Side | null): void {
  // ISO times compare as text. With a last message at 10:00:05 and a look at 10:00:07 nothing is
  // written; a message at 10:00:09 makes the next look count again. Equal times do write, as the
  // message may have come just after the look. The spread keeps the other side's mark.
  if (side && lastMessage && (shownAt?.[side] ?? '') <= lastMessage.at)
    chatsOf(service).patch(id, { shownAt: { ...shownAt, [side]: service.clock.iso() } });
}

/** Whoever has seen the messages needs no notices of them any more. What arrived after they looked last, nobody has read. */
export function markChatRead(service: Service, chat: Chat, side: Side): void {
  const reader = side === 'buyer' ? chat.buyerId : chat.sellerId;
  // Reads up to the last look, not up to now. If the screen was fetched at 10:00, a message came
  // at 10:01 and this runs at 10:02, readAt becomes 10:00, and the 10:01 message and its notice
  // stay unread. The present time serves only when no look was recorded.
  const readUntil = chat.shownAt?.[side] ?? service.clock.iso();
  chatsOf(service).patch(chat.id, { readAt: { ...chat.readAt, [side]: readUntil } });
  const seen = noticesOf(service.store).filter(
    ({ userId, conversationId, createdAt }) =>
      userId === reader && conversationId === chat.id && createdAt <= readUntil,
  );
  markRead(service.store, seen);
}

/** Adds a message, and tells the other side. */
export function write(
  service: Service,
  chat: Chat,
  sender: Account,
  content: Omit<Message, 'id' | 'chatId' | 'senderId' | 'createdAt'>,
): Message {
  // All refusals come before the first write to the store, so a refused message leaves no trace in
  // the chat and sends no notice.
  const side = sideOf(chat, sender);
  if (!side) throw new Refusal(403, 'NOT_A_PARTY', ONLY_PARTIES);
  const closed = whyClosed(service, chat, side);
  if (closed) throw new Refusal(409, 'CHAT_CLOSED', closed);
  if (mustWait(service, chat, sender)) throw new Refusal(409, 'ANSWER_AWAITED', WAIT_FOR_ANSWER);

  const at = service.clock.iso();
  // Must be asked before the put below; afterwards the chat always has a message, and no enquiry
  // would be announced as newly opened.
  const first = chatMessagesOf(service).find(({ chatId }) => chatId === chat.id) === undefined;
  // The number counts the messages of all chats together. With 41 stored, the next one in chat T1
  // becomes T1-000042, so numbers within one chat can have gaps.
  const id = `${chat.id}-${String(chatMessagesOf(service).all().length + 1).padStart(6, '0')}`;
  const message = chatMessagesOf(service).put({
    ...content,
    id,
    chatId: chat.id,
    senderId: sender.id,
    createdAt: at,
  });
  // A picture or voice note may come without text; a label then stands in for it in the preview
  // and the notice.
  const words = content.body || (content.attachmentType === 'audio' ? VOICE : PICTURE);
  // The preview is worded once, for the sender, and stored, so both sides see the same one.
  // wroteAt keeps a time for each side, because lastMessage alone forgets the other side's message
  // as soon as one answers.
  chatsOf(service).patch(chat.id, {
    lastMessage: { senderId: sender.id, preview: sayTo(sender, words), at },
    wroteAt: { ...chat.wroteAt, [side]: at },
  });

  const enquiry = chat.type === 'product_enquiry';
  // Only a transaction chat passes its id as transactionId, since there the two ids are the same.
  service.notify(side === 'buyer' ? chat.sellerId : chat.buyerId, {
    type: !enquiry
      ? 'transaction_chat_message'
      : first
        ? 'product_enquiry_opened'
        : 'product_enquiry_message',
    // A title that its sender could choose would pass for the service's own words.
    title: currentWords(
      service,
      enquiry ? 'notifications.chat.productTitle' : 'notifications.chat.transactionTitle',
    ),
    message: writtenBy(side, sender, words),
    conversationId: chat.id,
    conversationType: chat.type,
    ...(!enquiry && { transactionId: chat.id }),
    ...(chat.productId && { productId: chat.productId }),
  });
  return message;
}

/** One conversation a buyer, seller and product, however often it is opened. */
function openEnquiry(service: Service, call: Call<'user'>): Chat {
  const product = productsOf(service).get(text(call.body, 'productId'));
  // A product whose shop is missing or has no owner is refused just like an unknown product, as
  // there would be nobody to ask.
  const sellerId = product && shopsOf(service).get(product.shopId)?.ownerUserId;
  if (!product || !sellerId) throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_SUCH_PRODUCT);
  if (sellerId === call.account.id) throw new Refusal(409, 'OWN_PRODUCT', OWN_PRODUCT);
  // An existing enquiry is returned unchanged. A new one gets an id built from product, buyer and
  // seller, so the same three lead to the same id.
  return (
    enquiryAbout(service, product.id, call.account.id, sellerId) ??
    chatsOf(service).put({
      id: `enquiry-${product.id}-${call.account.id}-${sellerId}`,
      type: 'product_enquiry',
      buyerId: call.account.id,
      sellerId,
      productId: product.id,
      createdAt: service.clock.iso(),
      readAt: {},
    })
  );
}

/**
 * Returns the transaction's chat and creates it on first use. Without mayOpen there is no check of
 * who asks, so a caller acting for a user has to pass one.
 */
export function openTransactionChat(
  service: Service,
  transactionId: string,
  mayOpen: (chat: Chat) => boolean = () => true,
): Chat {
  // The empty object lets an unknown transaction and one that lacks a buyer or seller end in the
  // same refusal.
  const { buyerId, sellerId, productId } = transactionsOf(service).get(transactionId) ?? {};
  if (!buyerId || !sellerId) throw noSuchChat();
  const known = chatsOf(service).get(transactionId);
  // Built but not yet stored, so that mayOpen can judge a chat that does not exist so far.
  const chat: Chat = known ?? {
    id: transactionId,
    type: 'transaction_chat',
    buyerId,
    sellerId,
    productId,
    createdAt: service.clock.iso(),
    readAt: {},
  };
  if (!mayOpen(chat)) throw noSuchChat();
  return known ?? chatsOf(service).put(chat);
}

function readMessage({ files }: Service, chat: Chat, { account, body }: Call<'user'>) {
  const words = optionalText(body, 'body', 1500);
  // Without an attachment the text is required, so an empty one is left to text, which reads
  // required fields. Beside an attachment it may be empty.
  if (body.attachmentType === undefined) return { body: words || text(body, 'body') };
  const attachmentType = choice(body, 'attachmentType', ['image', 'audio']);
  const attachmentStoragePath = text(body, 'attachmentStoragePath');
  // Whoever reads the message gets the file's address: it must not be that of somebody else's file.
  const isOfChat = attachmentStoragePath.startsWith(`chat_media/${chat.type}/${chat.id}/`);
  // For chat T1 the path must begin with chat_media/transaction_chat/T1/, and the closing slash
  // keeps T10 from matching. A file that does not exist has no ownerId, so it fails the owner
  // check below and gets the same refusal as somebody else's.
  const file = files.get(attachmentStoragePath);
  // Each kind has its own size: a film of 20 MB is no picture.
  if (!isOfChat || file?.ownerId !== account.id || !file.contentType.startsWith(`${attachmentType}/`)) {
    throw new Refusal(400, 'UNKNOWN_ATTACHMENT', NO_SUCH_FILE);
  }
  const duration = body.audioDuration;
  // Written as a negation so that a missing or non-numeric duration is refused too: it becomes
  // NaN, for which both comparisons are false. Exactly 1,000 and 90,000 milliseconds are accepted.
  if (attachmentType === 'audio' && !(Number(duration) >= 1_000 && Number(duration) <= 90_000)) {
    throw new Refusal(400, 'VOICE_NOTE_LENGTH', VOICE_LENGTH);
  }
  return {
    body: words,
    attachmentType,
    attachmentStoragePath,
    ...(attachmentType === 'audio' && { audioDuration: Number(duration) }),
  };
}

/**
 * Builds the view of a chat for one viewer. Staff have no role in it: viewerRole is left out, and
 * unread is false for them.
 */
function describe(
  service: Service,
  chat: Chat,
  viewer: Account,
  held?: TransactionRecord[],
): ChatConversation {
  const { id, type, buyerId, sellerId, lastMessage, createdAt } = chat;
  const transaction = type === 'transaction_chat' ? transactionsOf(service).get(id) : undefined;
  // A transaction chat belongs to its own transaction, whereas an enquiry shows the protected deal
  // that followed it, if there is one.
  const deal = type === 'product_enquiry' ? protectedDealAfter(service, chat, held) : transaction;
  const product = productsOf(service).get(chat.productId ?? '');
  // The picture follows the product of the deal, which is looked up apart from the product of the
  // chat; without a deal both come from the chat.
  const ordered = productsOf(service).get((deal ?? chat).productId ?? '');
  const shop = shopsOf(service).get(product?.shopId ?? '');
  const viewerRole = sideOf(chat, viewer);
  const closed = whyClosed(service, chat, viewerRole);
  return {
    id,
    type,
    ...(viewerRole && { viewerRole }),
    buyerName: nameOf(service, buyerId),
    sellerName: nameOf(service, sellerId),
    sellerId,
    shopId: shop?.id,
    shopName: shop?.name,
    productId: chat.productId,
    // Beside the number and the sum of a deal stands what was agreed, whatever its seller shows by now.
    productName: deal?.product ?? product?.name ?? chat.productName,
    productImage: deal?.imageAtOrder ?? ordered?.imageUrls?.[0],
    // What is sold out can be asked about, but not ordered.
    ...(product && isInStock(product) && isForSale(service, chat) && { listedPrice: product.price }),
    transactionId: deal?.id,
    // Else the sum would pass for money that is there.
    transactionAmount: isPaidFor(deal?.status) ? deal?.amount : undefined,
    ...(transaction && {
      transactionType: getTransactionType(transaction),
      productEnquiryId: transaction.productEnquiryId,
    }),
    unread: viewerRole !== null && isUnread(chat, viewer, viewerRole),
    sendingEnabled: !closed,
    status: isOver(service, chat) ? 'read_only' : 'open',
    ...(closed && { serviceUnavailableMessage: sayTo(viewer, closed) }),
    lastMessagePreview: lastMessage?.preview,
    lastMessageAt: lastMessage?.at,
    updatedAt: lastMessage?.at ?? createdAt,
    createdAt,
  };
}

/**
 * Tells isRisky whether the words are written within a deal. A transaction chat always counts; an
 * enquiry counts only while protectedDealAfter finds a deal.
 */
const isInDeal = (service: Service, chat: Chat) =>
  chat.type === 'transaction_chat' || protectedDealAfter(service, chat) !== undefined;

function describeMessage(service: Service, chat: Chat, message: Message, inDeal: boolean): ChatMessage {
  // The storage path stays on the server. The client gets an address for the file, or
  // attachmentUnavailable if the file is gone.
  const { chatId: _chatId, attachmentStoragePath: file, ...shown } = message;
  const senderRole: Side = message.senderId === chat.sellerId ? 'seller' : 'buyer';
  // Read afresh from the store, so that marks made since the caller fetched the chat count. A
  // message of 10:00 is read once the other side's readAt is 10:00 or later.
  const readByOther = chatsOf(service).get(chat.id)?.readAt[senderRole === 'buyer' ? 'seller' : 'buyer'];
  const there = file !== undefined && service.files.get(file) !== undefined;
  return {
    ...shown,
    senderName: nameOf(service, message.senderId),
    senderRole,
    ...(file && (there ? { attachmentUrl: service.files.address(file) } : { attachmentUnavailable: true })),
    safetyWarning: isRisky(message.body, { inDeal, bySeller: senderRole === 'seller' }),
    read: readByOther !== undefined && readByOther >= message.createdAt,
  };
}

/**
 * If the seller writes at 10:00 and the buyer answers at 10:05 without marking the chat read,
 * lastMessage is the buyer's own, yet wroteAt.seller still shows 10:00 as unread. Without a
 * wroteAt for the other side, lastMessage decides, unless the viewer sent it.
 */
function isUnread({ lastMessage, wroteAt, readAt }: Chat, viewer: Account, side: Side): boolean {
  const others = lastMessage?.senderId === viewer.id ? undefined : lastMessage?.at;
  const written = wroteAt?.[side === 'buyer' ? 'seller' : 'buyer'] ?? others;
  return written !== undefined && (readAt[side] ?? '') < written;
}

/**
 * An account that no longer exists is passed on as an empty object, so a chat with it can still be
 * described.
 */
const nameOf = ({ store }: Service, id: string) =>
  normalizeUser<Partial<Account>>(accountsOf(store).get(id) ?? {}).fullName;

const noSuchChat = () => new Refusal(404, 'CHAT_NOT_FOUND', NO_SUCH_CHAT);

const NO_SUCH_CHAT = {
  sw: 'Mazungumzo haya hayajapatikana.',
  en: 'This conversation was not found.',
  fr: 'Cette conversation est introuvable.',
};
const WAIT_FOR_ANSWER = {
  sw: 'Umetuma ujumbe mwingi bila jibu. Subiri ajibu kwanza.',
  en: 'You have written many messages without an answer. Wait for one first.',
  fr: 'Vous avez écrit beaucoup de messages sans réponse. Attendez-en une d’abord.',
};
/**
 * These bounds must agree with the milliseconds checked in readMessage.
 */
const VOICE_LENGTH = {
  sw: 'Rekodi sauti ya sekunde 1 hadi 90.',
  en: 'Record audio for 1 to 90 seconds.',
  fr: 'Enregistrez entre 1 et 90 secondes.',
};
const NO_SUCH_FILE = {
  sw: 'Faili haijapokelewa. Itume tena.',
  en: 'The file was not received. Send it again.',
  fr: 'Le fichier n’a pas été reçu. Envoyez-le à nouveau.',
};
const NO_SUCH_PRODUCT = {
  sw: 'Bidhaa hii haijapatikana.',
  en: 'This product was not found.',
  fr: 'Ce produit est introuvable.',
};
const OWN_PRODUCT = {
  sw: 'Hii ni bidhaa yako mwenyewe.',
  en: 'This is your own product.',
  fr: 'C’est votre propre produit.',
};
const VOICE = { sw: 'Ujumbe wa sauti', en: 'Voice message', fr: 'Message vocal' };
const PICTURE = { sw: 'Picha', en: 'Picture', fr: 'Photo' };
