/*
 * Answers the requests with which buyers, sellers and staff open, read, discuss and decide a
 * dispute about a transaction. A case shares its id with its transaction, so one id leads to the
 * case, the deal and the money. Opening freezes the deal and its payout, messages are added while
 * the case is open, and a decision moves the money first and then records and announces the
 * outcome. What the parties may see passes through `describe` and `describeMessage`, which drop
 * internal fields and pick the viewer's language. Refusals are thrown, and the checks stand before
 * the writes that depend on them.
 */
import type { Dispute, DisputeCaseInput, DisputeFacts, DisputeMessage, DisputeRole } from '@/api/disputes';
import { getDeadlineStatus } from '@/rules/deadlines';
import { phonesMeantBy } from '@/rules/phones';
import { purchaseKind } from '@/rules/purchaseKind';
import type { Account } from '../core/account';
import { choice, number, optionalText, text } from '../core/body';
import type { Notice } from '../core/notify';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { followed, sayTo, type Words } from '../core/words';
import { isCoursePurchase } from '../shared/courses/coursePurchases';
import { learnerId, learningOf } from '../shared/courses/courseRecords';
import { collectionsOf } from '../shared/money/paymentCollections';
import { maskAccount } from '../shared/money/payoutProfiles';
import {
  holdPayout,
  refundTransaction,
  releaseDisputedTransaction,
  resumeDisputedTransaction,
  sellerPaidAt,
} from '../shared/money/sellerPayouts';
import { pageOf, waitingFirst } from '../shared/paging';
import { accountsOf, phonesOf, refuseOwnMatter } from '../shared/people/accounts';
import { closingsOf } from '../shared/settingsRecords';
import { accessesOf, giveNewestVersion, newerVersionOf } from '../shared/shops/digitalRecords';
import {
  messagesOf,
  newMessage,
  openCase,
  roleIn,
  say,
  tellOthers,
  tellStep,
  wordsOf,
  type MessageRecord,
  type Said,
} from '../shared/transactions/disputeCases';
import {
  disputesOf,
  DISPUTE_ACTIONS,
  type DisputeRecord,
  type DisputeAction,
} from '../shared/transactions/disputeRecords';
import { whyRemoved } from '../shared/transactions/protection';
import { transactionNotice } from '../shared/transactions/transactionNotices';
import {
  changeTransaction,
  disputeTransaction,
  eventsOf,
  transactionOf,
  transactionsOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';

/**
 * Routes with the access "user" admit anybody who is signed in, so their handlers must find out
 * who may see the case. The list and the decision are closed to others than staff by their
 * permission, and handling and deciding are two separate ones.
 */
export const disputes: Area = {
  install(service) {
    const { rest } = service;

    rest('POST', '/disputes', { access: 'user' }, (call) => ({
      dispute: describe(open(service, call), call.account),
    }));

    // Cases that wait come first and resolved ones after them, by `updatedAt` within either group.
    // A waiting case from last year therefore stands before one that was closed today.
    rest('GET', '/disputes', { access: 'admin', permission: 'disputes.handle' }, ({ account, query }) => {
      const { items, pagination } = pageOf(disputesOf(service).all(), query, ({ status, updatedAt }) =>
        waitingFirst(status !== 'resolved', updatedAt),
      );
      return { disputes: items.map((dispute) => describe(dispute, account)), pagination };
    });

    rest('GET', '/disputes/:id', { access: 'user' }, (call) => {
      const dispute = disputeFor(service, call);
      // Spreading a false value adds nothing, so for a buyer or seller the answer has no `facts`
      // property at all.
      const staff = roleIn(dispute, call.account) === 'admin';
      return {
        dispute: {
          ...describe(dispute, call.account),
          product: transactionOf(service, dispute.id).product,
          ...(staff && { facts: factsOf(service, dispute) }),
        },
      };
    });

    rest('GET', '/disputes/:id/messages', { access: 'user' }, (call) => {
      const dispute = disputeFor(service, call);
      // Reading has a side effect here: it stores that this party has seen the case up to now, on
      // which the marking of notices as read depends.
      noteShown(service, dispute, call.account);
      const said = messagesOf(service).filter(({ disputeId }) => disputeId === dispute.id);
      return { messages: said.map((message) => describeMessage(service, message, call.account)) };
    });

    rest('POST', '/disputes/:id/messages', { access: 'user' }, (call) =>
      service.once(call, () => {
        // Looked up before the check for a closed case, so that a stranger learns nothing but that
        // there is no such dispute.
        const dispute = disputeFor(service, call);
        if (dispute.status === 'resolved') throw closed();
        const content = readMessage(service, dispute, call);
        const message = say(service, dispute, call.account, content);
        tellOthers(
          service,
          dispute,
          call.account,
          newMessage(service, dispute, call.account, content.message),
        );
        return { message: describeMessage(service, message, call.account) };
      }),
    );

    rest('POST', '/disputes/:id/decision', { access: 'admin', permission: 'disputes.decide' }, (call) =>
      service.once(call, () => {
        // The case is fetched directly and not through `disputeFor`, because the route already
        // demands a staff permission.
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
        // Covers buyer, seller and the agent who carries the parcel. It applies to all actions,
        // even to a mere request for information.
        refuseOwnMatter(call.account, buyerId, sellerId, assignedAgentId);
        // Or one administrator alone could send away all the money that is held.
        if (movesMoney(action)) refuseOwnMatter(call.account, dispute.openedBy);
        decide(service, id, call.account, action);
      }),
    );
  },
};

/** The case as whoever calls may see it. To everybody else there is none. */
function disputeFor(service: Service, call: Call<'user'>): DisputeRecord {
  const dispute = disputesOf(service).get(call.params.id ?? '');
  // `roleIn` answers "admin" for whoever is neither buyer nor seller, a stranger included. That
  // role alone therefore proves nothing, and the permission has to be checked with it.
  const mayRead =
    dispute && (roleIn(dispute, call.account) !== 'admin' || service.panels.permits(call, 'disputes.handle'));
  if (!mayRead) throw noSuchDispute();
  return dispute;
}

/** Remembers what was on a screen. A case is looked at all the time, so only something new is worth a write. */
function noteShown(service: Service, dispute: DisputeRecord, viewer: Account): void {
  // ISO times compare correctly as text. Shown at 10:00 with a last message at 10:05 leads to a
  // write, shown at 10:06 does not. Equal times are written again, since the message may have come
  // just after the look.
  const { id, lastMessageAt = '', shownAt } = dispute;
  const role = roleIn(dispute, viewer);
  if (role !== 'admin' && (shownAt?.[role] ?? '') <= lastMessageAt)
    disputesOf(service).patch(id, { shownAt: { ...shownAt, [role]: service.clock.iso() } });
}

/**
 * Opens a case or, if one is already open, adds the claim to it. The order matters: an open case
 * takes the claim without asking about deadlines, a transaction whose money was decided refuses,
 * and after that the stage of the deal is examined.
 */
function open(service: Service, call: Call<'user'>): DisputeRecord {
  const { account, body } = call;
  const transaction = transactionOf(service, text(body, 'transactionId'));
  const role = roleIn(transaction, account);
  // The same answer as for a case that does not exist, so nobody can probe foreign transactions.
  if (role === 'admin' && !service.panels.permits(call, 'disputes.handle')) throw noSuchDispute();

  const caseType = choice(body, 'caseType', ['buyer_claim', 'seller_claim', 'refund_request']);
  const reason = text(body, 'reason', 200);
  const description = optionalText(body, 'description', 3000);
  const known = disputesOf(service).get(transaction.id);
  if (known && known.status !== 'resolved') return addClaim(service, known, account, { reason, description });
  // The mark is set by decisions that move money. After a rejected or resolved case it is absent,
  // and a new case may follow the old one.
  if (transaction.disputeDecided) throw closed();
  if (!mayOpen(service, transaction, role, caseType)) {
    throw new Refusal(409, 'DISPUTE_NOT_ALLOWED', NOT_NOW);
  }
  // Comes first because it refuses a status from which no dispute is possible. Then neither is a
  // payout held nor a case written.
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
  // The request may come without a key, so a repeat is recognised by the same person having said
  // the same text in this case. Other words from the same person are added as a further message.
  const isSaid = messagesOf(service).find(
    (said) => said.disputeId === dispute.id && said.senderId === account.id && said.message === message,
  );
  // A repeat, after an answer that got lost.
  if (isSaid) return dispute;
  say(service, dispute, account, { type: 'text', message });
  tellOthers(service, dispute, account, newMessage(service, dispute, account, message));
  // Read again, so that the answer shows the case as it is stored after the message and not as it
  // was before.
  return disputesOf(service).get(dispute.id)!;
}

/**
 * Ties each type of case to a role. A seller can't bring a buyer's claim, and staff can open
 * nothing but a buyer's claim, for which no deadline binds them.
 */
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

/**
 * Text is required in any case, even beside a picture or a recording. An image or audio message
 * without an attachment is refused, whereas a text may carry one if it names its type.
 */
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
  // The duration is demanded for audio and left out for the rest, where the body's value is
  // ignored.
  return {
    type,
    message,
    attachmentType,
    attachmentStoragePath,
    attachmentName: optionalText(body, 'attachmentName', 300),
    ...(attachmentType === 'audio' && { audioDuration: number(body, 'audioDuration', { min: 0 }) }),
  };
}

/**
 * Carries out a decision that the caller has already admitted: the case must exist and be open,
 * and the administrator must have no stake in it. None of this is checked here. A step that throws
 * prevents those after it, so whatever can fail should stay near the top.
 */
export function decide(service: Service, id: string, admin: Account, action: DisputeAction): void {
  // The money goes first: when it cannot, nothing was decided.
  const transaction = MONEY[action](service, id);
  // That stands, also if the payout then fails on its way.
  if (movesMoney(action)) changeTransaction(service, id, { disputeDecided: true });
  // The seller may have replaced the wrong file meanwhile.
  const replaced =
    (action === 'release_payment' || action === 'resolve_case') &&
    giveNewestVersion(service, transactionOf(service, id));
  // `transaction` is set after a refund alone. With a delivery date the goods have to go back, so
  // that sentence is added. Otherwise a replaced file brings the invitation to open it again. A
  // refund of a file gets neither.
  const next = transaction?.expectedDeliveryDate ? SEND_BACK : replaced && OPEN_ANEW;
  const current = disputesOf(service).get(id)!;
  // A rejection names the side whose claim it was, which depends on who opened the case. The other
  // actions have one fixed text each.
  const outcome = action === 'reject_claim' ? REJECTED[current.openedByRole] : DECIDED[action];
  const message = next ? followed(outcome, next) : outcome;
  say(service, current, admin, { type: 'decision', message });
  // Only a request for information leaves the case open. Its action is stored as well, but a
  // repeat of it is not stopped by that, because the comparison is made for resolved cases.
  const final = action !== 'request_info';
  const dispute = disputesOf(service).patch(id, {
    decision: action,
    status: final ? 'resolved' : 'open',
  });
  tellStep(service, dispute, admin, {
    type: final ? 'dispute_resolved' : 'dispute_decision',
    title: final ? CASE_CLOSED : MORE_WANTED,
    message,
  });
  // The buyer gets this in addition to the notice about the case: one tells of the decision, the
  // other of the money.
  if (transaction) service.notify(transaction.buyerId, refundNotice(service, transaction));
}

/** Money goes back to where it came from, which may be somebody else's phone. */
function refundNotice(service: Service, transaction: TransactionRecord): Notice {
  // Adds a hint if the paying phone is known and is none of the account's own. The number is
  // masked, because it may belong to somebody else.
  const notice = transactionNotice(transaction, 'refunded');
  const { paidFrom, own } = buyersPhones(service, transaction);
  if (!paidFrom || own.includes(paidFrom)) return notice;
  return { ...notice, message: followed(notice.message, lookThere(maskAccount(paidFrom))) };
}

/**
 * Decides two things at once: whether the opener of the case is barred from the action, and
 * whether the transaction is marked so that no further case can be opened on it.
 */
const movesMoney = (action: DisputeAction) => action === 'release_payment' || action === 'approve_refund';

/** What each decision does to the money. A refund gives back its transaction. */
const MONEY: Record<DisputeAction, (service: Service, id: string) => TransactionRecord | void> = {
  // Rejecting and resolving do the same to the money: the deal goes on where it stood. They differ
  // in the message and in whether a replaced file is handed over.
  request_info: () => {},
  approve_refund: refundTransaction,
  release_payment: releaseDisputedTransaction,
  reject_claim: resumeDisputedTransaction,
  resolve_case: resumeDisputedTransaction,
};

/** Reckoned anew each time: the parties' other deals go on. */
function factsOf(service: Service, dispute: DisputeRecord): DisputeFacts {
  const { id, buyerId, sellerId } = dispute;
  const transaction = transactionOf(service, id);
  const { productId = '', receiverPhone } = transaction;
  // Access to a course is recorded for a learner and a product, that to other digital goods under
  // the id of the transaction, so the first access has to be looked up in two ways.
  const access = isCoursePurchase(transaction)
    ? learningOf(service).get(learnerId(productId, { id: buyerId }))
    : accessesOf(service).get(id);
  const paid = transactionsOf(service).filter(({ paymentConfirmedAt }) => Boolean(paymentConfirmedAt));
  // The refunded deals are part of the paid ones. Five payments of which one was returned give 5
  // and 1, not 4 and 1.
  const count = (deals: TransactionRecord[]) => ({
    paid: deals.length,
    refunded: deals.filter(({ status }) => status === 'refunded').length,
  });
  return {
    sentAt: eventsOf(service).find(({ transactionId, to }) => transactionId === id && to === 'shipped')
      ?.createdAt,
    firstAccessAt: access?.firstAccessAt,
    sellerPaidAt: sellerPaidAt(service, id),
    hasBeenClosed: hasBeenClosed(service, dispute),
    removedFor: whyRemoved(service, transaction),
    hasNewerVersion: newerVersionOf(service, transaction) !== null,
    hasOtherReceiver: receiverPhone !== undefined && !isBuyersPhone(service, transaction, receiverPhone),
    purchases: count(paid.filter((deal) => deal.buyerId === buyerId)),
    sales: count(paid.filter((deal) => deal.sellerId === sellerId)),
  };
}

/** Whether silence means nothing: the parties can't write now, or could not while they were expected to. */
const hasBeenClosed = ({ store, clock }: Service, { status, excusedUntil = '' }: DisputeRecord) =>
  status !== 'resolved' && (Boolean(closingsOf(store).get('complaints')) || clock.iso() < excusedUntil);

/** As a number of the account, or the one that the buyer has paid from. */
function isBuyersPhone(service: Service, transaction: TransactionRecord, typed: string): boolean {
  // What was typed can stand for more than one number, so it counts as the buyer's if any of the
  // readings matches.
  const { paidFrom, own } = buyersPhones(service, transaction);
  return phonesMeantBy(typed).some((phone) => phone === paidFrom || own.includes(phone));
}

/**
 * Either part may be missing: `paidFrom` is undefined without a stored collection, and `own` is
 * empty if the buyer's account is not found. Callers have to cope with both.
 */
function buyersPhones(service: Service, { buyerId, paymentOrderReference = '' }: TransactionRecord) {
  const buyer = accountsOf(service.store).get(buyerId);
  return {
    paidFrom: collectionsOf(service).get(paymentOrderReference)?.phone,
    own: buyer ? phonesOf(service, buyer) : [],
  };
}

/**
 * Takes out what the parties must not get, and passes on the rest. A new internal field in the
 * record therefore reaches the app unless it is named here, too.
 */
function describe(
  {
    decision: _decision,
    shownAt: _shownAt,
    excusedUntil: _excusedUntil,
    lastMessage,
    ...dispute
  }: DisputeRecord,
  viewer: Account,
): Dispute {
  return { ...dispute, ...(lastMessage && { lastMessage: sayTo(viewer, lastMessage) }) };
}

function describeMessage({ files }: Service, record: MessageRecord, viewer: Account): DisputeMessage {
  // The storage path stays inside. The viewer gets an address instead, and that merely while the
  // file can be found.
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
/**
 * Built anew for each refusal. The text is declared further down, which works because it is read
 * when the function is called and not while the module loads.
 */
const closed = () => new Refusal(409, 'DISPUTE_CLOSED', CLOSED);

/**
 * The type leaves out reject_claim, whose words depend on the opener. An action added to
 * `DisputeAction` will not compile until it has its text here.
 */
const DECIDED: Record<Exclude<DisputeAction, 'reject_claim'>, Words> = {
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
  resolve_case: {
    sw: 'Malalamiko yametatuliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'The case is resolved. The transaction goes on where it stood.',
    fr: 'Le dossier est résolu. La transaction reprend où elle en était.',
  },
};
/** By whose claim it was: the other party may bring one later. */
const REJECTED: Record<DisputeRole, Words> = {
  buyer: {
    sw: 'Uamuzi wa mwisho: dai la mnunuzi limekataliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'Final decision: the buyer’s claim is rejected. The transaction goes on where it stood.',
    fr: 'Décision finale : la demande de l’acheteur est rejetée. La transaction reprend où elle en était.',
  },
  seller: {
    sw: 'Uamuzi wa mwisho: dai la muuzaji limekataliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'Final decision: the seller’s claim is rejected. The transaction goes on where it stood.',
    fr: 'Décision finale : la demande du vendeur est rejetée. La transaction reprend où elle en était.',
  },
  admin: {
    sw: 'Uamuzi wa mwisho: dai limekataliwa. Muamala unaendelea pale ulipokuwa.',
    en: 'Final decision: the claim is rejected. The transaction goes on where it stood.',
    fr: 'Décision finale : la demande est rejetée. La transaction reprend où elle en était.',
  },
};
/**
 * Expects a number that is already masked, and is appended to the refund notice as a second
 * sentence.
 */
const lookThere = (phone: string): Words => ({
  sw: `Ulilipa kwa ${phone}: angalia huko pia.`,
  en: `You paid from ${phone}: look there, too.`,
  fr: `Vous avez payé avec le ${phone} : regardez-y aussi.`,
});
/**
 * Follows the outcome when a refund concerns goods with an expected delivery date. The money is
 * back with the buyer by then, so the parties settle the return between themselves.
 */
const SEND_BACK = {
  sw: 'Bidhaa zilizofika zirudi kwa muuzaji: kubalianeni kwenye chat ya muamala.',
  en: 'Goods that have arrived go back to the seller: agree on how in the transaction chat.',
  fr: 'Les articles reçus retournent au vendeur : convenez-en dans le chat de la transaction.',
};
/**
 * Follows a release or a resolution if the buyer was given a newer version along with it.
 */
const OPEN_ANEW = {
  sw: 'Muuzaji alibadilisha kilichonunuliwa: mnunuzi akifungue tena.',
  en: 'The seller has replaced what was bought: the buyer can open it again.',
  fr: 'Le vendeur a remplacé ce qui a été acheté : l’acheteur peut l’ouvrir à nouveau.',
};
/**
 * Title of the notice while the case stays open. The text beneath it is the message that also
 * stands in the case.
 */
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
/**
 * Answers a message to a resolved case, a second and different decision, and an attempt to open a
 * case after the money was decided.
 */
const CLOSED = {
  sw: 'Dispute hii imefungwa baada ya uamuzi wa admin.',
  en: 'This dispute was closed after the admin decision.',
  fr: 'Ce litige a été fermé après la décision de l’admin.',
};
/**
 * Stands for several reasons at once, such as a deadline not yet reached or a type of case that
 * does not fit the role.
 */
const NOT_NOW = {
  sw: 'Huwezi kufungua malalamiko haya katika hatua hii ya muamala.',
  en: 'This cannot be opened at this stage of the transaction.',
  fr: 'Cette demande est impossible à cette étape de la transaction.',
};
/**
 * The same words for a file that was never stored and for one that belongs elsewhere, so the
 * answer does not tell whether a foreign path exists.
 */
const NO_SUCH_FILE = {
  sw: 'Faili haijapokelewa. Itume tena.',
  en: 'The file was not received. Send it again.',
  fr: 'Le fichier n’a pas été reçu. Envoyez-le à nouveau.',
};
