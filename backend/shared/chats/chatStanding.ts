import { isTakenDown } from '@/rules/shopPolicy';
import { moneyOfDeal } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { Words } from '../../core/words';
import { accountsOf } from '../people/accounts';
import { currentWords } from '../publishedTexts';
import { controlsOf } from '../settingsRecords';
import { productsOf, shopsOf } from '../shops/shopRecords';
import { transactionsOf, type TransactionRecord } from '../transactions/transactionRecords';
import { chatMessagesOf, type Chat, type Side } from './chatRecords';

/** The sentence for somebody who can write nothing there; null for whoever can. */
export function whyClosed(service: Service, chat: Chat, side: Side | null): Words | null {
  if (!side) return ONLY_PARTIES;
  if (hasLostSomebody(service, chat)) return ACCOUNT_CLOSED;
  const { productEnquiryChatEnabled, transactionChatEnabled } = controlsOf(service.store);
  if (chat.type === 'product_enquiry') {
    if (isOver(service, chat)) return currentWords(service, 'chat.closed.message');
    if (!productEnquiryChatEnabled) return SWITCHED_OFF;
    return isForSale(service, chat) ? null : PRODUCT_GONE;
  }
  if (!transactionChatEnabled) return SWITCHED_OFF;
  if (isOver(service, chat)) return DEAL_OVER;
  return side === 'buyer' && !mayBegin(service, chat) ? NOT_PAID : null;
}

/** Anybody can type a deal with anybody: only money, or an answer, shows that it is one. */
function mayBegin(service: Service, { id, wroteAt }: Chat): boolean {
  const money = moneyOfDeal(transactionsOf(service).get(id)?.status);
  return (money !== 'unpaid' && money !== 'being paid') || wroteAt?.seller !== undefined;
}

/** How many messages somebody may write to a person who does not answer. */
const MOST_UNANSWERED = 20;

/** Nobody can be flooded by a stranger; while money is held, both may write as much as it takes. */
export function mustWait(service: Service, { id, type }: Chat, sender: Account): boolean {
  const money = moneyOfDeal(transactionsOf(service).get(id)?.status);
  if (type === 'transaction_chat' && (money === 'held' || money === 'on its way to the seller')) return false;
  const latest = chatMessagesOf(service)
    .filter(({ chatId }) => chatId === id)
    .slice(-MOST_UNANSWERED);
  return latest.length === MOST_UNANSWERED && latest.every(({ senderId }) => senderId === sender.id);
}

/** The deals whose money is held. */
export const heldDeals = (service: Service): TransactionRecord[] =>
  transactionsOf(service).filter(({ status }) => moneyOfDeal(status) === 'held');

/** The latest deal about the goods of an enquiry, while its money is held. */
export const protectedDealAfter = (
  service: Service,
  chat: Chat,
  held = heldDeals(service),
): TransactionRecord | undefined =>
  held
    .filter(
      ({ buyerId, sellerId, productId, productEnquiryId }) =>
        buyerId === chat.buyerId &&
        sellerId === chat.sellerId &&
        // A deal that was typed names no goods of a shop.
        (productId === chat.productId || productEnquiryId === chat.id),
    )
    .at(-1);

/** Whether one of the two has closed the account. */
const hasLostSomebody = ({ store }: Service, { buyerId, sellerId }: Chat) =>
  [buyerId, sellerId].some((id) => accountsOf(store).get(id)?.deleted);

/** An enquiry ends when its shop gets another owner: buyers then talk to that one. */
export function isOver(service: Service, chat: Chat): boolean {
  if (chat.type === 'product_enquiry') {
    const shop = shopOfChat(service, chat);
    return shop !== undefined && shop.ownerUserId !== chat.sellerId;
  }
  // Goods can break after they were confirmed, and have to be sent back after a refund.
  return (transactionsOf(service).get(chat.id)?.status ?? 'cancelled') === 'cancelled';
}

/** A shop that is closed for a while still sells its goods; one that administrators took down does not. */
export function isForSale(service: Service, chat: Chat): boolean {
  if (hasLostSomebody(service, chat)) return false;
  const shop = shopOfChat(service, chat);
  const product = productsOf(service).get(chat.productId ?? '');
  return shop !== undefined && !isTakenDown(shop) && product?.isActive !== false && !isOver(service, chat);
}

const shopOfChat = (service: Service, { productId = '' }: Chat) =>
  shopsOf(service).get(productsOf(service).get(productId)?.shopId ?? '');

export const ONLY_PARTIES = {
  sw: 'Ni mnunuzi na muuzaji tu wanaoweza kuandika hapa.',
  en: 'Only the buyer and the seller can write here.',
  fr: 'Seuls l’acheteur et le vendeur peuvent écrire ici.',
};
const ACCOUNT_CLOSED = {
  sw: 'Mmoja wenu amefunga akaunti yake, kwa hiyo ujumbe haumfikii tena.',
  en: 'One of you has closed the account, so messages no longer arrive.',
  fr: 'L’un de vous a fermé son compte : les messages n’arrivent plus.',
};
const PRODUCT_GONE = {
  sw: 'Bidhaa hii haiuzwi tena.',
  en: 'This product is no longer sold.',
  fr: 'Ce produit n’est plus en vente.',
};
const DEAL_OVER = {
  sw: 'Muamala umekwisha, mazungumzo yamefungwa.',
  en: 'The deal is over and the chat is closed.',
  fr: 'La transaction est terminée et la discussion fermée.',
};
const NOT_PAID = {
  sw: 'Unaweza kuandika hapa malipo yako yakifika.',
  en: 'You can write here once your payment has arrived.',
  fr: 'Vous pourrez écrire ici dès que votre paiement sera arrivé.',
};
const SWITCHED_OFF = {
  sw: 'Mazungumzo yamezimwa kwa muda.',
  en: 'Chats are switched off for now.',
  fr: 'Les discussions sont suspendues pour le moment.',
};
