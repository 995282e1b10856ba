/*
 * Serves the HTTP routes by which a user finds another person, orders from them, reads the
 * transaction, and by which the seller reports goods sent or work done. Handlers read the call
 * with the body helpers, refuse with a `Refusal` and leave the writing to the shared record
 * functions. A service is finished in two steps: photos are uploaded first, then the completion
 * names their storage paths, which must lie under that same transaction. People reach other users
 * only through `publicRecord`, which decides whether a phone number is masked. On resume,
 * deadlines are planned for the stored transactions.
 */
import type { RegisteredUser } from '@/api/registeredUsers';
import type { ServiceCompletionAttachment, ServiceDetails } from '@/api/transactions';
import { normalizeUser } from '@/rules/accounts';
import { phonesIn } from '@/rules/phones';
import { isTakenDown } from '@/rules/shopPolicy';
import { isTransactionBuyer, isTransactionParticipant } from '@/rules/transactions';
import type { Account } from '../core/account';
import { choice, number, optionalText, records, text } from '../core/body';
import { forList } from '../core/documents';
import { requireSameWish } from '../core/once';
import { receivedFile, fileName } from '../core/receivedFile';
import { Refusal } from '../core/refusal';
import { wordsIn } from '../core/search';
import type { Area, Call, Service } from '../core/service';
import { inOneLine } from '../core/words';
import { chatsOf } from '../shared/chats/chatRecords';
import { collectionsOf } from '../shared/money/paymentCollections';
import { shopsOf } from '../shared/shops/shopRecords';
import { disputesOf } from '../shared/transactions/disputeRecords';
import { priceDraft, sellerOf } from '../shared/transactions/transactionPrices';
import {
  createTransaction,
  transactionOf,
  transactionsOf,
  isService,
  noSuchTransaction,
  partiesOf,
  planDeadlines,
  reportWork,
  sendGoods,
  soldBy,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';
import { pageOf } from '../shared/paging';
import { accountByPhone, accountsOf, maskPhone } from '../shared/people/accounts';
import { controlsOf } from '../shared/settingsRecords';

/**
 * Upload and completion both build their paths from this prefix. If it changes, photos stored
 * under the old one no longer pass the check in `completeWork`.
 */
const EVIDENCE = 'service-evidence';

export const transactions: Area = {
  // Hands over all transactions whatever their status, so `planDeadlines` has to decide which of
  // them still need a deadline.
  resume(service, since) {
    for (const transaction of transactionsOf(service).all()) planDeadlines(service, transaction, since);
  },

  install(service) {
    const { rest } = service;

    rest('GET', '/accounts/search', { access: 'user' }, ({ account, query }) => ({
      users: findPeople(service, account, query.q ?? ''),
    }));

    rest('GET', '/accounts/sellers/:id', { access: 'user' }, ({ account, params }) => {
      const person = accountsOf(service.store).get(params.id ?? '');
      // An unknown id and a deleted account give the same empty object instead of a refusal. The
      // caller's own number is the only one passed as known, so anyone else's comes back masked.
      return person && !person.deleted ? { user: publicRecord(service, person, [account.phone]) } : {};
    });

    rest('POST', '/transactions', { access: 'user' }, async (call) => {
      // The draft is read inside the callback, so its checks and the creation happen together, and
      // only when `once` runs it.
      const transaction = await service.once(call, () =>
        createTransaction(service, readDraft(service, call)),
      );
      const { sellerId, total } = call.body;
      // Compared outside the callback, so whatever `once` returns must match the seller and total
      // asked for now, not just a transaction created by this call.
      requireSameWish({ sellerId, total }, transaction);
      return transaction;
    });

    // The pattern '/transactions/:id' below would fit this path too, with "admin" as the id.
    rest('GET', '/transactions/admin', { access: 'admin', permission: 'transactions.view' }, ({ query }) => {
      const { items, pagination } = pageOf(transactionsOf(service).all(), query);
      return { transactions: items.map(forList), pagination };
    });

    rest('GET', '/transactions/:id', { access: 'user' }, (call) => {
      const transaction = transactionOf(service, call.params.id);
      // Someone who may not read the transaction is told that there is none, so the answer does
      // not confirm that the id exists.
      if (!mayRead(service, call, transaction)) throw noSuchTransaction();
      if (!isTransactionBuyer(transaction, call.account)) return transaction;
      // Nobody else learns from which number the buyer paid: the record itself is read by both parties.
      const { paymentOrderReference = '' } = transaction;
      // The phone is added to a copy for this answer and is not written to the record. It is
      // undefined when no collection is found.
      return { ...transaction, paymentPhone: collectionsOf(service).get(paymentOrderReference)?.phone };
    });

    rest('POST', '/transactions/:id/transition', { access: 'user' }, (call) => {
      // The result is dropped: the call only serves to refuse any target other than 'shipped'.
      choice(call.body, 'to', ['shipped']);
      return { transaction: ship(service, call) };
    });

    rest('POST', '/transactions/:id/service-completion/attachments', { access: 'user' }, (call) =>
      service.once(call, () => {
        // The seller is checked before the file is taken, so nobody else can store evidence under
        // this transaction.
        const transaction = soldBy(service, call, call.params.id);
        const { bytes, contentType } = receivedFile(call, 'image');
        const name = fileName(call);
        // The id in the path ties the photo to its transaction, which `completeWork` relies on.
        // The time keeps apart photos of the same name sent at different moments.
        const storagePath = `${EVIDENCE}/${transaction.id}/${service.clock.now()}_${name}`;
        const { size } = service.files.put(storagePath, bytes, contentType);
        return { storagePath, fileName: name, size, contentType };
      }),
    );

    rest('POST', '/transactions/:id/service-completion', { access: 'user' }, (call) =>
      service.once(call, () => completeWork(service, call)),
    );
  },
};

/** What the buyer agreed to. Who the parties are is read from their accounts, not from what was sent. */
function readDraft(
  service: Service,
  call: Call<'user'>,
): Omit<TransactionRecord, 'id' | 'status' | 'createdAt'> {
  const { account: buyer, body } = call;
  // Only new orders read this switch here; shipping and completion do not, so deals already made
  // can go on while it is off.
  if (!controlsOf(service.store).tesokaEnabled) {
    throw new Refusal(503, 'SERVICE_DISABLED', SERVICE_OFF);
  }
  const seller = sellerOf(service, text(body, 'sellerId'));
  if (seller.id === buyer.id) throw new Refusal(400, 'OWN_DEAL', NOT_WITH_YOURSELF);
  // Any value but 'shop' counts as 'manual' and is not refused. With source 'shop' and type
  // 'service' the order still becomes a 'product'.
  const source = body.source === 'shop' ? 'shop' : 'manual';
  // Shops sell goods: what they are is said by the seller, not by whoever orders them.
  const transactionType = source === 'manual' && body.transactionType === 'service' ? 'service' : 'product';
  // For a product the `serviceDetails` spread adds nothing, and details that were sent are not
  // even read. `priceDraft` comes last, so its fields win over any of the same name above it.
  return {
    ...partiesOf(buyer, seller),
    transactionType,
    product: text(body, 'product', 300),
    ...(transactionType === 'service' && { serviceDetails: readServiceDetails(seller, call) }),
    source,
    productEnquiryId: enquiryBefore(service, call)?.id,
    ...priceDraft(service, buyer, body),
  };
}

/** The talk out of which the order grew. */
function enquiryBefore(service: Service, { account, body }: Call<'user'>) {
  const enquiry = chatsOf(service).get(optionalText(body, 'productEnquiryId', 200));
  // Both sides must match this order. An enquiry of another buyer or with another seller is left
  // out silently, and the order goes through without the link.
  const isTheirs = enquiry?.buyerId === account.id && enquiry.sellerId === text(body, 'sellerId');
  return isTheirs ? enquiry : undefined;
}

function readServiceDetails(provider: Account, { body }: Call<'user'>): ServiceDetails {
  // The cast checks nothing at run time; each field is checked as it is read below. Missing
  // details become an empty object, so those readers also handle that case.
  const details = (body.serviceDetails ?? {}) as Record<string, unknown>;
  const serviceLocationType = choice(details, 'serviceLocationType', ['physical_location', 'remote_digital']);
  const location = optionalText(details, 'location', 300);
  // Name and phone come from the provider's account, and the phone is masked because the buyer
  // reads this record too. `serviceName` is read from the same field and with the same limit as
  // `product`, so the two agree.
  return {
    serviceName: text(body, 'product', 300),
    description: text(details, 'description', 3000),
    providerName: normalizeUser(provider).fullName,
    providerPhone: maskPhone(provider.phone),
    serviceLocationType,
    ...(location && { location }),
    completionDurationDays: number(details, 'completionDurationDays', { min: 0, max: 365, whole: true }),
    completionDurationLabel: optionalText(details, 'completionDurationLabel', 60),
    expectedCompletionAt: text(details, 'expectedCompletionAt', 40),
  };
}

/** A report that is repeated, because its answer was lost, finds the transaction as it left it. */
function ship(service: Service, call: Call<'user'>): TransactionRecord {
  const transaction = soldBy(service, call, call.params.id);
  const patch = (call.body.patch ?? {}) as Record<string, unknown>;
  const courier = text(patch, 'courier', 200);
  const trackingNumber = text(patch, 'trackingNumber', 500);
  const deliveryDays = number(patch, 'deliveryDays', { min: 0, max: 30, whole: true });
  // `deliveryDays` takes no part: the same courier and tracking number sent with 5 days instead of
  // 3 still count as a repeat, and the record keeps its 3.
  const repeated =
    transaction.status === 'shipped' &&
    transaction.courier === courier &&
    transaction.trackingNumber === trackingNumber;
  // This route does not go through `once`, so this return is what keeps a repeat from reaching
  // `sendGoods` again. It stands before the refusals so that a repeat gets the record.
  if (repeated) return transaction;
  if (isService(transaction)) throw new Refusal(409, 'NOT_A_PRODUCT', REPORT_WORK);
  if (transaction.deliveryStatus === 'new') throw new Refusal(409, 'AGENT_BOOKED', AGENT_BOOKED);
  return sendGoods(service, transaction.id, { courier, trackingNumber, deliveryDays });
}

function completeWork(service: Service, call: Call<'user'>): TransactionRecord {
  const transaction = soldBy(service, call, call.params.id);
  if (!isService(transaction)) throw new Refusal(409, 'NOT_A_SERVICE', SEND_GOODS);
  const description = text(call.body, 'description', 3000);
  // The first attachment that fails stops the whole report, before `reportWork` has been reached.
  const attachments = records(call.body, 'attachments').map((attachment): ServiceCompletionAttachment => {
    const storagePath = text(attachment, 'storagePath');
    // The closing slash matters: without it, transaction "T1" would accept a path belonging to
    // "T12". The file must also exist in the store.
    const known = storagePath.startsWith(`${EVIDENCE}/${transaction.id}/`) && service.files.get(storagePath);
    if (!known) throw new Refusal(400, 'UNKNOWN_ATTACHMENT', NO_IMAGE);
    return { storagePath, fileName: text(attachment, 'fileName'), url: service.files.address(storagePath) };
  });
  // Remote work may be reported without photos; on-site work needs at least one.
  if (transaction.serviceDetails?.serviceLocationType === 'physical_location' && attachments.length === 0) {
    throw new Refusal(400, 'EVIDENCE_REQUIRED', PHOTO_NEEDED);
  }
  return reportWork(service, transaction.id, { description, attachments });
}

/**
 * Parties may read their own transaction and staff need a permission. Those who only handle
 * disputes see it only if a dispute is stored under the transaction's id.
 */
function mayRead(service: Service, call: Call<'user'>, transaction: TransactionRecord): boolean {
  const { panels } = service;
  return (
    isTransactionParticipant(transaction, call.account) ||
    panels.permits(call, 'transactions.view', 'payouts.view') ||
    (panels.permits(call, 'disputes.handle') && disputesOf(service).get(transaction.id) !== undefined)
  );
}

/** By words of their name or their shop's, or by a whole number: fewer digits would let strangers find out the others. */
function findPeople(service: Service, asker: Account, wanted: string): RegisteredUser[] {
  if (wanted.trim().length < 2) return [];
  const typedPhones = phonesIn(wanted, asker.country);
  // A number without an owner gives undefined, which matches no person's id below.
  const phoneOwners = typedPhones.map((phone) => accountByPhone(service, phone)?.id);
  const words = wordsIn(wanted);
  // Whoever calls themselves by a number need not be its owner.
  const isNumber = typedPhones.length > 0 || !/\p{Letter}/u.test(words.join());
  // Each typed word must begin some word of the name, in any order: "sm ann" finds "ann smith",
  // "mith" does not. With no words `every` would be true for everyone, but `isNumber` is then true
  // as well and rules names out.
  const isNamed = (name = '') =>
    !isNumber && words.every((word) => wordsIn(name).some((held) => held.startsWith(word)));
  // Gathered once before the filter, so that the shops are not searched anew for each account.
  const shopOwners = new Set(
    shopsOf(service)
      .filter((shop) => !isTakenDown(shop) && isNamed(shop.name))
      .map(({ ownerUserId }) => ownerUserId),
  );
  // The limit of 10 comes after the filter and follows the order of the store, not how well a name
  // fits. Passing `typedPhones` on lets someone who typed a whole number see it unmasked.
  return accountsOf(service.store)
    .filter(
      (person) =>
        !person.deleted &&
        person.id !== asker.id &&
        ([person.fullName, person.profileName, person.businessName, person.username].some(isNamed) ||
          shopOwners.has(person.id) ||
          phoneOwners.includes(person.id)),
    )
    .slice(0, 10)
    .map((person) => publicRecord(service, person, typedPhones));
}

/** The number stands there whole only for those who know it, and names in one line: they must not pass for other facts. */
function publicRecord(service: Service, account: Account, knownPhones: readonly string[]): RegisteredUser {
  const { id, businessName, fullName, username, trustScore, verified } = account;
  const phone = knownPhones.includes(account.phone) ? account.phone : maskPhone(account.phone);
  const displayName = inOneLine(normalizeUser(account).fullName);
  // The first shop that is not taken down gives the name; an owner without one gets an undefined
  // `shopName`.
  const shop = shopsOf(service).find((one) => one.ownerUserId === id && !isTakenDown(one));
  const shopName = shop && inOneLine(shop.name);
  return { id, displayName, businessName, fullName, shopName, username, phone, trustScore, verified };
}

/**
 * These texts may stand below the functions that use them, because they are read only when a call
 * is handled, after the module has loaded.
 */
const NOT_WITH_YOURSELF = {
  sw: 'Huwezi kufanya muamala na wewe mwenyewe.',
  en: 'You cannot make a deal with yourself.',
  fr: 'Vous ne pouvez pas conclure une transaction avec vous-même.',
};

const REPORT_WORK = {
  sw: 'Hii ni huduma: wasilisha kazi uliyomaliza.',
  en: 'This is a service: submit the work that you finished.',
  fr: 'Il s’agit d’un service : soumettez le travail terminé.',
};

const SEND_GOODS = {
  sw: 'Hii ni bidhaa: thibitisha kuwa umeituma.',
  en: 'This is a product: confirm that you sent it.',
  fr: 'Il s’agit d’un produit : confirmez son envoi.',
};

const AGENT_BOOKED = {
  sw: 'Agent amepangiwa kuchukua mzigo huu.',
  en: 'An agent is booked to pick this parcel up.',
  fr: 'Un agent est chargé de récupérer ce colis.',
};

/**
 * Given both for a path outside this transaction and for a file that is not stored, so the answer
 * does not tell which it was.
 */
const NO_IMAGE = {
  sw: 'Picha haijapokelewa. Itume tena.',
  en: 'The photo was not received. Send it again.',
  fr: 'La photo n’a pas été reçue. Envoyez-la à nouveau.',
};

/**
 * The number in these texts repeats the check in `completeWork`; change them together.
 */
const PHOTO_NEEDED = {
  sw: 'Huduma ya eneo halisi inahitaji angalau picha 1.',
  en: 'An on-site service requires at least 1 image.',
  fr: 'Un service sur place exige au moins 1 photo.',
};

const SERVICE_OFF = {
  sw: 'Huduma hii haipatikani kwa sasa. Tafadhali jaribu tena baadaye.',
  en: 'This service is currently unavailable. Please try again later.',
  fr: 'Ce service est actuellement indisponible. Veuillez réessayer plus tard.',
};
