import { randomUUID } from 'node:crypto';
import type { Dispute, DisputeCaseInput, DisputeMessage, DisputeRole } from '@/api/disputes';
import { normalizeUser } from '@/rules/accounts';
import { getDeadlineStatus } from '@/rules/deadlines';
import { purchaseKind } from '@/rules/purchaseKind';
import type { Account } from '../core/account';
import { choice, number, optionalText, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { sayTo, type Words } from '../core/words';
import {
  holdPayout,
  refundTransaction,
  releaseDisputedTransaction,
  resumeDisputedTransaction,
} from '../shared/money/sellerPayouts';
import { pageOf } from '../shared/paging';
import { refuseOwnMatter } from '../shared/people/accounts';
import { currentWords } from '../shared/publishedTexts';
import { giveNewestVersion } from '../shared/shops/digitalRecords';
import {
  disputesOf,
  DISPUTE_ACTIONS,
  type DisputeRecord,
  type DisputeAction,
} from '../shared/transactions/disputeRecords';
import { transactionNotice } from '../shared/transactions/transactionNotices';
import {
  changeTransaction,
  disputeTransaction,
  transactionOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';

type MessageRecord = StoredRecord &
  Omit<DisputeMessage, 'message' | 'attachmentUrl'> & {
    disputeId: string;
    message: Words | string;
    attachmentStoragePath?: string;
  };

type Said = Pick<MessageRecord, 'message' | 'type'> & Partial<MessageRecord>;

const messagesOf = ({ store }: Service) => store.collection<MessageRecord>('dispute_messages');

export const disputes: Area = {
  install(service) {
    const { rest } = service;

    rest('POST', '/disputes', { access: 'user' }, (call) => ({
      dispute: describe(open(service, call), call.account),
    }));

    rest('GET', '/disputes', { access: 'admin', permission: 'disputes.handle' }, ({ account, query }) => {
      const { items, pagination } = pageOf(disputesOf(service).all(), query, ({ updatedAt }) => updatedAt);
      return { disputes: items.map((dispute) => describe(dispute, account)), pagination };
    });

    rest('GET', '/disputes/:id', { access: 'user' }, (call) => ({
      dispute: describe(disputeFor(service, call), call.account),
    }));

    rest('GET', '/disputes/:id/messages', { access: 'user' }, (call) => {
      const { id } = disputeFor(service, call);
      const said = messagesOf(service).filter(({ disputeId }) => disputeId === id);
      return { messages: said.map((message) => describeMessage(service, message, call.account)) };
    });

    rest('POST', '/disputes/:id/messages', { access: 'user' }, (call) =>
      service.once(call, () => {
        const dispute = disputeFor(service, call);
        if (dispute.status === 'resolved') throw closed();
        const content = readMessage(service, dispute, call);
        const message = say(service, dispute, call.account, content);
        tellOthers(service, dispute, call.account, newMessage(service, call.account, content.message));
        return { message: describeMessage(service, message, call.account) };
      }),
    );

    rest('POST', '/disputes/:id/decision', { access: 'admin', permission: 'disputes.decide' }, (call) =>
      service.once(call, () => {
        const { id = '' } = call.params;
        const dispute = disputesOf(service).get(id);
        if (!dispute) throw noSuchDispute();
        const action = choice(call.body, 'action', DISPUTE_ACTIONS);
        if (dispute.status === 'resolved') {
          // Pressed again, or asked again because the answer was lost: it is decided.
          if (dispute.decision === action) return;
          throw closed();
        }
        const { buyerId, sellerId, assignedAgentId } = transactionOf(service, id);
        refuseOwnMatter(call.account, buyerId, sellerId, assignedAgentId);
        decide(service, id, call.account, action);
      }),
    );
  },
};

/** The case as whoever calls may see it. To everybody else there is none. */
function disputeFor(service: Service, call: Call<'user'>): DisputeRecord {
  const dispute = disputesOf(service).get(call.params.id ?? '');
  const mayRead =
    dispute && (roleIn(dispute, call.account) !== 'admin' || service.panels.permits(call, 'disputes.handle'));
  if (!mayRead) throw noSuchDispute();
  return dispute;
}

/** Who is no party is of the staff: nobody else gets this far. */
const roleIn = (
  { buyerId, sellerId }: Pick<Dispute, 'buyerId' | 'sellerId'>,
  { id }: Pick<Account, 'id'>,
): DisputeRole => (id === buyerId ? 'buyer' : id === sellerId ? 'seller' : 'admin');

function open(service: Service, call: Call<'user'>): DisputeRecord {
  const { account, body } = call;
  const transaction = transactionOf(service, text(body, 'transactionId'));
  const role = roleIn(transaction, account);
  if (role === 'admin' && !service.panels.permits(call, 'disputes.handle')) throw noSuchDispute();

  const caseType = choice(body, 'caseType', ['buyer_claim', 'seller_claim', 'refund_request']);
  const reason = text(body, 'reason', 200);
  const description = optionalText(body, 'description', 3000);
  const known = disputesOf(service).get(transaction.id);
  if (known && known.status !== 'resolved') return addClaim(service, known, account, { reason, description });
  if (transaction.disputeDecided) throw closed();
  if (!mayOpen(service, transaction, role, caseType)) {
    throw new Refusal(409, 'DISPUTE_NOT_ALLOWED', NOT_NOW);
  }
  disputeTransaction(service, transaction.id);
  holdPayout(service, transaction.id);
  return openCase(service, transaction, account, { caseType, reason, description });
}

/** Both parties may complain at the same time. Whoever comes second is heard in the case of the first. */
function addClaim(
  service: Service,
  dispute: DisputeRecord,
  account: Account,
  claim: Pick<DisputeCaseInput, 'reason' | 'description'>,
): DisputeRecord {
  const message = wordsOf(claim);
  const isSaid = messagesOf(service).find(
    (said) => said.disputeId === dispute.id && said.senderId === account.id && said.message === message,
  );
  // A repeat, after an answer that got lost.
  if (isSaid) return dispute;
  say(service, dispute, account, { type: 'text', message });
  tellOthers(service, dispute, account, newMessage(service, account, message));
  return disputesOf(service).get(dispute.id)!;
}

const wordsOf = ({ reason, description }: Pick<DisputeCaseInput, 'reason' | 'description'>) =>
  [reason, description].filter(Boolean).join('\n\n');

function mayOpen(
  { clock }: Service,
  transaction: TransactionRecord,
  role: DisputeRole,
  caseType: DisputeCaseInput['caseType'],
): boolean {
  const allowed = getDeadlineStatus(transaction, clock.now());
  switch (caseType) {
    case 'buyer_claim':
      if (role === 'buyer') return allowed.canBuyerOpenDispute || purchaseKind(transaction).paid;
      return role === 'admin';
    case 'refund_request':
      return role === 'buyer' && allowed.canBuyerRequestRefund;
    case 'seller_claim':
      return role === 'seller' && allowed.canSellerRequestPayment;
  }
}

/** Writes down what somebody says about a transaction whose money is held for it, and tells the others. */
export function openCase(
  service: Service,
  transaction: TransactionRecord,
  opener: Account,
  claim: Pick<DisputeCaseInput, 'caseType' | 'reason' | 'description'>,
): DisputeRecord {
  const { id, buyerId, sellerId, transactionType, serviceDetails, serviceCompletion } = transaction;
  const role = roleIn(transaction, opener);
  const now = service.clock.iso();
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
  say(service, dispute, HOUSE, { type: 'system', message: WHAT_NOW });
  say(service, dispute, opener, { type: 'system', message: wordsOf(claim) });
  const title = OPENED[role === 'admin' ? 'admin' : claim.caseType];
  tellOthers(service, dispute, opener, { type: 'dispute_opened', title, message: claim.reason });
  return dispute;
}

/** Adds a message to the case. */
function say(
  service: Service,
  { id, ...dispute }: DisputeRecord,
  sender: Pick<Account, 'id' | 'fullName'>,
  said: Said,
) {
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

function readMessage(
  { files }: Service,
  { id }: DisputeRecord,
  { body }: Call<'user'>,
): Said & { message: string } {
  const type = choice(body, 'type', ['text', 'image', 'audio']);
  const message = text(body, 'message', 3000);
  if (type === 'text' && body.attachmentType === undefined) return { type, message };

  const attachmentType = choice(body, 'attachmentType', ['image', 'audio', 'document', 'receipt']);
  const attachmentStoragePath = text(body, 'attachmentStoragePath');
  // Whoever reads the message gets the file's address: it must not be that of another case.
  if (!attachmentStoragePath.startsWith(`attachments/disputes/${id}/`) || !files.get(attachmentStoragePath)) {
    throw new Refusal(400, 'UNKNOWN_ATTACHMENT', NO_SUCH_FILE);
  }
  return {
    type,
    message,
    attachmentType,
    attachmentStoragePath,
    attachmentName: optionalText(body, 'attachmentName', 300),
    ...(attachmentType === 'audio' && { audioDuration: number(body, 'audioDuration', { min: 0 }) }),
  };
}

export function decide(service: Service, id: string, admin: Account, action: DisputeAction): void {
  // The money goes first: when it cannot, nothing was decided.
  const transaction = MONEY[action](service, id);
  // That stands, also if the payout then fails on its way.
  if (action === 'release_payment' || action === 'approve_refund') {
    changeTransaction(service, id, { disputeDecided: true });
  }
  // The seller may have replaced the wrong file meanwhile.
  if (action === 'release_payment' || action === 'resolve_case') {
    giveNewestVersion(service, transactionOf(service, id));
  }
  const message = DECIDED[action];
  say(service, disputesOf(service).get(id)!, admin, { type: 'decision', message });
  const final = action !== 'request_info';
  const dispute = disputesOf(service).patch(id, {
    decision: action,
    status: final ? 'resolved' : 'open',
  });
  tellOthers(service, dispute, admin, {
    type: final ? 'dispute_resolved' : 'dispute_decision',
    title: final ? CASE_CLOSED : MORE_WANTED,
    message,
  });
  if (transaction) service.notify(transaction.buyerId, transactionNotice(transaction, 'refunded'));
}

/** What each decision does to the money. A refund gives back its transaction. */
const MONEY: Record<DisputeAction, (service: Service, id: string) => TransactionRecord | void> = {
  request_info: () => {},
  approve_refund: refundTransaction,
  release_payment: releaseDisputedTransaction,
  reject_claim: resumeDisputedTransaction,
  resolve_case: resumeDisputedTransaction,
};

type DisputeNotice = {
  type: `dispute_${'opened' | 'message' | 'decision' | 'resolved'}`;
  title: Words;
  message: Words | string;
};

/** Its sender chooses no title: that would pass for the service's own words. */
const newMessage = (service: Service, sender: Account, words: string): DisputeNotice => ({
  type: 'dispute_message',
  title: currentWords(service, 'notifications.chat.transactionTitle'),
  message: `${normalizeUser(sender).fullName}: ${words}`,
});

/** Tells the parties, but not the one who acts. */
function tellOthers(
  service: Service,
  { id, buyerId, sellerId }: DisputeRecord,
  actor: Account,
  notice: DisputeNotice,
): void {
  for (const party of [buyerId, sellerId]) {
    if (party !== actor.id) service.notify(party, { ...notice, disputeId: id, transactionId: id });
  }
}

function describe({ decision: _decision, lastMessage, ...dispute }: DisputeRecord, viewer: Account): Dispute {
  return { ...dispute, ...(lastMessage && { lastMessage: sayTo(viewer, lastMessage) }) };
}

function describeMessage({ files }: Service, record: MessageRecord, viewer: Account): DisputeMessage {
  const { disputeId: _disputeId, attachmentStoragePath: path, message, ...shown } = record;
  return {
    ...shown,
    message: sayTo(viewer, message),
    // A file may be gone after its time; what was said about it stays.
    ...(path && files.get(path) && { attachmentUrl: files.address(path) }),
  };
}

// The app reads the Swahili words for "not found", so they stand in every language.
const noSuchDispute = () => new Refusal(404, 'DISPUTE_NOT_FOUND', 'Dispute haijapatikana.');
const closed = () => new Refusal(409, 'DISPUTE_CLOSED', CLOSED);

/** Speaks for the service itself. */
const HOUSE = { id: 'vumaro', fullName: 'Vumaro' };
const WHAT_NOW = {
  sw: 'Pesa ambazo hazijamfikia muuzaji zinabaki kwenye ulinzi mpaka Admin aamue. Tuma hapa picha, sauti au risiti kama ushahidi.',
  en: 'Money that has not reached the seller stays protected until an admin decides. Send pictures, voice notes or receipts here as evidence.',
  fr: 'L’argent que le vendeur n’a pas encore reçu reste protégé jusqu’à la décision d’un admin. Envoyez ici photos, messages vocaux ou reçus comme preuves.',
};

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
const DECIDED: Record<DisputeAction, Words> = {
  request_info: {
    sw: 'Admin anahitaji maelezo au ushahidi zaidi. Tafadhali utume hapa.',
    en: 'The admin needs more details or evidence. Please send them here.',
    fr: 'L’admin a besoin de plus de détails ou de preuves. Veuillez les envoyer ici.',
  },
  approve_refund: {
    sw: 'Uamuzi wa mwisho: mnunuzi amerudishiwa pesa yake yote.',
    en: 'Final decision: the buyer gets all the money back.',
    fr: 'Décision finale : l’acheteur est intégralement remboursé.',
  },
  release_payment: {
    sw: 'Uamuzi wa mwisho: muuzaji analipwa.',
    en: 'Final decision: the seller is paid.',
    fr: 'Décision finale : le vendeur est payé.',
  },
  reject_claim: {
    sw: 'Uamuzi wa mwisho: dai limekataliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'Final decision: the claim is rejected. The transaction goes on where it stood.',
    fr: 'Décision finale : la demande est rejetée. La transaction reprend où elle en était.',
  },
  resolve_case: {
    sw: 'Malalamiko yametatuliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'The case is resolved. The transaction goes on where it stood.',
    fr: 'Le dossier est résolu. La transaction reprend où elle en était.',
  },
};
const MORE_WANTED = {
  sw: 'Taarifa zaidi zinahitajika',
  en: 'More information is needed',
  fr: 'Des informations sont nécessaires',
};
const CASE_CLOSED = {
  sw: 'Malalamiko yamefungwa',
  en: 'The dispute is closed',
  fr: 'Le litige est clos',
};
const CLOSED = {
  sw: 'Dispute hii imefungwa baada ya uamuzi wa admin.',
  en: 'This dispute was closed after the admin decision.',
  fr: 'Ce litige a été fermé après la décision de l’admin.',
};
const NOT_NOW = {
  sw: 'Huwezi kufungua malalamiko haya katika hatua hii ya muamala.',
  en: 'This cannot be opened at this stage of the transaction.',
  fr: 'Cette demande est impossible à cette étape de la transaction.',
};
const NO_SUCH_FILE = {
  sw: 'Faili haijapokelewa. Itume tena.',
  en: 'The file was not received. Send it again.',
  fr: 'Le fichier n’a pas été reçu. Envoyez-le à nouveau.',
};
