/*
 * Keeps what is said in a dispute about a transaction and tells its parties. `openCase` stores the
 * case, has `say` add the first two messages, and notifies through `tellStep`, which puts the
 * goods before the words and hands on to `tellOthers`. `say` itself notifies nobody, so whoever
 * adds a message sends the notice separately. Roles follow from comparing ids with the buyer and
 * the seller of the case.
 */
import { randomUUID } from 'node:crypto';
import type { Dispute, DisputeCaseInput, DisputeMessage, DisputeRole } from '@/api/disputes';
import { normalizeUser } from '@/rules/accounts';
import type { Account } from '../../core/account';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { sayIn, type Words } from '../../core/words';
import { writtenBy } from '../people/writtenBy';
import { currentWords } from '../publishedTexts';
import { disputesOf, type DisputeRecord } from './disputeRecords';
import { quotedGoods } from './transactionNotices';
import { transactionOf, type TransactionRecord } from './transactionRecords';

export type MessageRecord = StoredRecord &
  Omit<DisputeMessage, 'message' | 'attachmentUrl'> & {
    disputeId: string;
    /**
     * A string has a single wording, such as a reason that somebody typed; `Words` has one each
     * for Swahili, English and French.
     */
    message: Words | string;
    attachmentStoragePath?: string;
  };

export type Said = Pick<MessageRecord, 'message' | 'type'> & Partial<MessageRecord>;

export const messagesOf = ({ store }: Service) => store.collection<MessageRecord>('dispute_messages');

type Speaker = Pick<Account, 'id' | 'fullName'>;

export type DisputeNotice = {
  type: `dispute_${'opened' | 'message' | 'decision' | 'resolved'}`;
  title: Words;
  message: Words | string;
};

/** Writes down what somebody says about a transaction whose money is held for it, and tells the others. */
export function openCase(
  service: Service,
  transaction: TransactionRecord,
  opener: Speaker,
  claim: Pick<DisputeCaseInput, 'caseType' | 'reason' | 'description'>,
): DisputeRecord {
  const { id, buyerId, sellerId, transactionType, serviceDetails, serviceCompletion } = transaction;
  const role = roleIn(transaction, opener);
  const now = service.clock.iso();
  // Under the transaction's id there is room for one case. It must be stored before `say` is
  // called, which patches it.
  const dispute = disputesOf(service).put({
    ...claim,
    id,
    transactionId: id,
    buyerId,
    sellerId,
    openedBy: opener.id,
    openedByRole: role,
    senderName: normalizeUser(opener).fullName,
    status: 'open',
    transactionType,
    serviceDetails,
    serviceCompletion,
    createdAt: now,
    updatedAt: now,
  });
  // The advice comes first and the claim last, so that the claim is what stays in the case as its
  // `lastMessage`.
  say(service, dispute, HOUSE, { type: 'system', message: WHAT_NOW });
  say(service, dispute, opener, { type: 'system', message: wordsOf(claim) });
  // The role goes before the type of the case. When something was removed, `HOUSE` opens a
  // `buyer_claim`: its role is `admin`, and the title does not say that the customer complained.
  const title = OPENED[role === 'admin' ? 'admin' : claim.caseType];
  const message = writtenBy(role, opener, claim.reason);
  tellStep(service, dispute, opener, { type: 'dispute_opened', title, message });
  return dispute;
}

/** Adds a message to the case. */
export function say(service: Service, { id, ...dispute }: DisputeRecord, sender: Speaker, said: Said) {
  // One moment for both records: the case's `lastMessageAt` equals the `createdAt` of its newest
  // message. When the dispute centre opens again, the day for an answer is counted from it.
  const now = service.clock.iso();
  disputesOf(service).patch(id, {
    lastMessage: said.message,
    lastMessageAt: now,
    updatedAt: now,
  });
  return messagesOf(service).put({
    ...said,
    id: randomUUID(),
    disputeId: id,
    senderId: sender.id,
    senderName: normalizeUser(sender).fullName,
    senderRole: roleIn(dispute, sender),
    createdAt: now,
  });
}

/** Its sender chooses no title: that would pass for the service's own words. */
export const newMessage = (
  service: Service,
  dispute: DisputeRecord,
  sender: Speaker,
  words: string,
): DisputeNotice => ({
  type: 'dispute_message',
  title: currentWords(service, 'notifications.chat.transactionTitle'),
  message: writtenBy(roleIn(dispute, sender), sender, words),
});

/** Tells the others what became of the case. They may have several, so it names the goods. */
export function tellStep(
  service: Service,
  dispute: DisputeRecord,
  actor: Speaker,
  notice: DisputeNotice,
): void {
  const goods = quotedGoods(transactionOf(service, dispute.id).product ?? 'Vumaro');
  // This may be a plain string, and becomes `Words` below, because the goods are put before it in
  // each language. For `approve`-like decisions and typed messages alike, the title stays as it
  // was given.
  const { message } = notice;
  tellOthers(service, dispute, actor, {
    ...notice,
    message: {
      sw: `${goods.sw} – ${sayIn('sw', message)}`,
      en: `${goods.en} – ${sayIn('en', message)}`,
      fr: `${goods.fr} – ${sayIn('fr', message)}`,
    },
  });
}

/** Tells the parties, but not the one who acts. */
export function tellOthers(
  service: Service,
  { id, buyerId, sellerId }: DisputeRecord,
  actor: Speaker,
  notice: DisputeNotice,
): void {
  for (const party of [buyerId, sellerId]) {
    // An admin or `HOUSE` matches neither id, so both parties are told; a buyer who acts leaves
    // just the seller.
    if (party !== actor.id) service.notify(party, { ...notice, disputeId: id, transactionId: id });
  }
}

/** Who is no party is of the staff: nobody else gets this far. */
export const roleIn = (
  { buyerId, sellerId }: Pick<Dispute, 'buyerId' | 'sellerId'>,
  { id }: Pick<Account, 'id'>,
): DisputeRole => (id === buyerId ? 'buyer' : id === sellerId ? 'seller' : 'admin');

/**
 * An empty part is dropped together with its blank line: with the description '' of a case about
 * something removed, the reason stands alone.
 */
export const wordsOf = ({ reason, description }: Pick<DisputeCaseInput, 'reason' | 'description'>) =>
  [reason, description].filter(Boolean).join('\n\n');

/** Speaks for the service itself. */
export const HOUSE = { id: 'vumaro', fullName: 'Vumaro' };
const WHAT_NOW = {
  sw: 'Pesa ambazo hazijamfikia muuzaji zinabaki kwenye ulinzi mpaka Admin aamue. Tuma hapa picha, sauti au risiti kama ushahidi.',
  en: 'Money that has not reached the seller stays protected until an admin decides. Send pictures, voice notes or receipts here as evidence.',
  fr: 'L’argent que le vendeur n’a pas encore reçu reste protégé jusqu’à la décision d’un admin. Envoyez ici photos, messages vocaux ou reçus comme preuves.',
};

/**
 * The type asks for a title for each kind of case and for `admin`, so a new `caseType` does not
 * compile until it has one here.
 */
const OPENED: Record<DisputeCaseInput['caseType'] | 'admin', Words> = {
  buyer_claim: {
    sw: 'Mteja amefungua malalamiko',
    en: 'The customer has opened a dispute',
    fr: 'Le client a ouvert un litige',
  },
  refund_request: {
    sw: 'Mteja anaomba kurudishiwa pesa',
    en: 'The customer asks for a refund',
    fr: 'Le client demande un remboursement',
  },
  seller_claim: {
    sw: 'Muuzaji anaomba kulipwa',
    en: 'The seller asks to be paid',
    fr: 'Le vendeur demande à être payé',
  },
  admin: {
    sw: 'Admin amefungua malalamiko',
    en: 'An admin has opened a dispute',
    fr: 'Un admin a ouvert un litige',
  },
};
