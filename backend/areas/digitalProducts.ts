/*
 * Lets sellers stock digital products with files, private links or access codes, and lets buyers
 * open what they paid for. Stock is kept as versions or codes in the goods record of a product,
 * while each purchase has an access record of its own. The money is released when the buyer
 * confirms, or by a clock at the end of the protection time. Each change to a transaction sets
 * that clock again, and when it fires the stored purchase is read anew.
 */
import { randomUUID } from 'node:crypto';
import type { DigitalAccessGrant, DigitalProductStats } from '@/api/digitalProducts';
import { isReleased } from '@/rules/transactionStatus';
import { fileName, fileWithin, wrongFileType } from '../core/receivedFile';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { releaseTransaction } from '../shared/money/sellerPayouts';
import {
  accessesOf,
  entitlementOf,
  goodsOf,
  keepGoods,
  noteAccess,
  type DigitalGoods,
} from '../shared/shops/digitalRecords';
import { digitalSettingsOf, readCodes, readDigitalTerms, readLink } from '../shared/shops/digitalTerms';
import { ownProduct } from '../shared/shops/ownShop';
import { productsOf, type ProductRecord } from '../shared/shops/shopRecords';
import { isProtected, protectionDeadline } from '../shared/transactions/protection';
import { transactionNotice } from '../shared/transactions/transactionNotices';
import {
  boughtBy,
  isDigital,
  transactionOf,
  transactionsOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';

const DAY_MS = 24 * 3600_000;
/** How long before the seller is paid a buyer who has said nothing is reminded. */
const REMINDER_MS = DAY_MS;

/** Goods that are opened in the app: books, files, courses. */
export const digitalProducts: Area = {
  resume(service, since) {
    // Reminders that were due by the given moment are not planned again; one that came due after
    // it still is, as long as the deadline lies ahead.
    for (const purchase of transactionsOf(service).all()) endProtectionInTime(service, purchase, since);
  },

  install(service) {
    const { rest } = service;
    service.files.lease('digital_products');

    // Plans again on each stored change of a transaction; a change without an after has nothing to
    // plan. endProtectionInTime itself passes over purchases that are not protected.
    service.store.onChange(({ collection, after }) => {
      if (collection === 'transactions' && after) endProtectionInTime(service, after as TransactionRecord);
    });

    rest('GET', '/digital-products/settings', { access: 'user' }, () => digitalSettingsOf(service));

    const owner = '/digital-products/owner/products/:id';
    // Each upload gets a new random path, so addVersion cannot recognise a repeated file as it
    // does a repeated link. That is why this route runs through service.once.
    rest('POST', `${owner}/file`, { access: 'user' }, (call) =>
      service.once(call, () => {
        const { id } = ownDigitalProduct(service, call, 'FILE');
        addVersion(service, id, { path: receiveFile(service, id, call) });
      }),
    );
    rest('POST', `${owner}/private-link-version`, { access: 'user' }, (call) => {
      const { id } = ownDigitalProduct(service, call, 'PRIVATE_LINK');
      // Read before the terms are changed, so a refused link leaves the product as it was.
      const link = readLink(call.body);
      changeTerms(service, id, call);
      addVersion(service, id, { link });
    });
    rest('POST', `${owner}/codes`, { access: 'user' }, (call) => {
      const { id } = ownDigitalProduct(service, call, 'ACCESS_CODE');
      const given = readCodes(service, call.account, id, call.body.codes);
      changeTerms(service, id, call);
      // Must be read after changeTerms, which patches the same record: goods read earlier would be
      // written back below with the old terms.
      const goods = keptGoods(service, id);
      // One that is there already was sent before: sold twice, it would open for one buyer only.
      const known = new Set(goods.codes.map(({ code }) => code));
      // With A and B in stock, sending B and C adds only C. A new code has no transactionId, and
      // those already given to buyers keep theirs.
      const added = given.filter((code) => !known.has(code)).map((code) => ({ code }));
      keepGoods(service, { ...goods, codes: [...goods.codes, ...added] });
    });
    rest('GET', `${owner}/stats`, { access: 'user' }, (call) => statsOf(service, ownProduct(service, call)));

    const purchase = '/digital-products/purchases/:id';
    rest('GET', purchase, { access: 'user' }, (call) => ({
      entitlement: entitlementOf(service, digitalPurchase(service, call)),
    }));
    rest('POST', `${purchase}/access`, { access: 'user' }, (call) =>
      giveAccess(service, digitalPurchase(service, call), call.claims.sid),
    );
    // A repeat finds the transaction as it stands.
    rest('POST', `${purchase}/confirm`, { access: 'user' }, (call) => {
      const { id, status } = digitalPurchase(service, call);
      const released = isReleased(status);
      // The release runs once. A purchase that the clock has released already is simply returned,
      // without a confirmation time.
      if (!released) {
        releaseTransaction(service, id);
        noteAccess(service, id, { confirmedAt: service.clock.iso() });
      }
      return { transaction: transactionOf(service, id) };
    });
  },
};

function digitalPurchase(service: Service, call: Call<'user'>): TransactionRecord {
  const purchase = boughtBy(service, call, call.params.id);
  if (!isDigital(purchase)) throw new Refusal(409, 'NOT_DIGITAL', NOT_DIGITAL);
  return purchase;
}

/**
 * Each time an address that works now. So many phones a day keep a purchase from being passed around; after that a phone
 * is forgotten, or whoever gets a new one could be shut out for good.
 */
function giveAccess(service: Service, purchase: TransactionRecord, sid: string): DigitalAccessGrant {
  const { id, productId = '', digitalProductVersionSnapshot = 1 } = purchase;
  // Opening takes a delivered purchase, no open dispute and goods that still exist.
  const { deliveryStatus, disputeState } = entitlementOf(service, purchase);
  const goods = goodsOf(service).get(productId);
  if (deliveryStatus !== 'DELIVERED' || disputeState === 'OPEN' || !goods) {
    throw new Refusal(409, 'ACCESS_CLOSED', NO_ACCESS);
  }
  const {
    firstAccessAt = service.clock.iso(),
    phones = [],
    downloadLimit = 0,
  } = accessesOf(service).get(id) ?? {};
  // A code belongs to one purchase through its transactionId. It is returned before phones are
  // counted, so the daily limit does not apply to it.
  const code = goods.codes.find(({ transactionId }) => transactionId === id)?.code;
  if (code) {
    noteAccess(service, id, { firstAccessAt });
    return { kind: 'ACCESS_CODE', code };
  }

  const latest = goods.updatePolicy === 'LATEST_VERSION';
  // The version number in the purchase counts from 1: a buyer of version 2 gets versions[1], even
  // after a third was added. Under LATEST_VERSION they get the third. A number without a version
  // is refused below.
  const version = latest ? goods.versions.at(-1) : goods.versions[digitalProductVersionSnapshot - 1];
  if (!version) throw new Refusal(409, 'ACCESS_CLOSED', NO_ACCESS);
  // The day is the last 24 hours, not a calendar day. With a limit of 2 and phones from 09:00 and
  // 10:00, a third is refused at 11:00 but let in at 09:30 the next morning.
  const today = phones.filter(({ since }) => since > service.clock.iso(-DAY_MS));
  if (!today.some((phone) => phone.sid === sid)) {
    // What the seller has added since the payment holds for all.
    if (today.length >= Math.max(downloadLimit, goods.downloadLimit)) {
      throw new Refusal(409, 'DOWNLOAD_LIMIT', USED_UP);
    }
    // Only a new phone is written. One that is known keeps its first time, so opening again
    // neither uses up the limit nor prolongs its place.
    noteAccess(service, id, { firstAccessAt, phones: [...today, { sid, since: service.clock.iso() }] });
  }
  return version.path
    ? { kind: 'FILE', url: service.files.address(version.path) }
    : { kind: 'PRIVATE_LINK', url: version.link };
}

function ownDigitalProduct(
  service: Service,
  call: Call<'user'>,
  method: ProductRecord['digitalDeliveryMethod'],
): ProductRecord {
  const product = ownProduct(service, call);
  // Keeps each kind of stock to its own products: a product sold by code, for example, cannot
  // receive a file.
  if (product.digitalDeliveryMethod !== method) throw new Refusal(409, 'OTHER_DELIVERY', OTHER_DELIVERY);
  return product;
}

function keptGoods(service: Service, id: string): DigitalGoods {
  const goods = goodsOf(service).get(id);
  // A plain error and not a refusal, because the user can do nothing about it: a digital product
  // is expected to have its goods record.
  if (!goods) throw new Error(`The digital product ${id} has no goods.`);
  return goods;
}

function changeTerms(service: Service, id: string, { body }: Call): void {
  // A request without a download limit only adds stock. With one, the terms are read as a whole
  // and written to both the goods and the product.
  if (!('downloadLimit' in body)) return;
  const terms = readDigitalTerms(digitalSettingsOf(service), body);
  goodsOf(service).patch(id, terms.goods);
  productsOf(service).patch(id, terms.fields);
}

/** The same link once more is no new version: its answer was lost. */
function addVersion(service: Service, id: string, version: DigitalGoods['versions'][number]): void {
  const goods = keptGoods(service, id);
  // Only the last version is compared, so going back from link B to an earlier link A does count
  // as new.
  const last = goods.versions.at(-1);
  if (version.link && last?.link === version.link) return;
  // Versions are only ever appended. Purchases refer to them by position, so removing or
  // reordering one would give earlier buyers something else.
  keepGoods(service, { ...goods, versions: [...goods.versions, version] });
}

/** Sellers may send larger files here than in a conversation, but only of the types that are sold. */
function receiveFile(service: Service, productId: string, call: Call<'user'>): string {
  const { allowedMimeTypes, maximumUploadBytes } = digitalSettingsOf(service);
  const { bytes, contentType } = fileWithin(call, maximumUploadBytes);
  // The type is compared in lower case, so the entries in the settings have to be in lower case
  // too.
  if (!allowedMimeTypes.includes(contentType.toLowerCase())) throw wrongFileType();
  // The random part keeps a new file of the same name from taking the place of an older version
  // that buyers may still open.
  const path = `digital_products/${productId}/${randomUUID()}/${fileName(call)}`;
  service.files.put(path, bytes, contentType);
  return path;
}

function statsOf(service: Service, { id }: ProductRecord): DigitalProductStats {
  const sales = transactionsOf(service).filter(
    (transaction) => transaction.productId === id && Boolean(transaction.paymentConfirmedAt),
  );
  const count = (test: (sale: TransactionRecord) => boolean) => sales.filter(test).length;
  // Delivered and failed add up to sold, so a paid sale without any delivery status counts as
  // failed. Disputed sales are counted in one of these two as well.
  return {
    soldQuantity: sales.length,
    delivered: count(({ digitalDeliveryStatus }) => digitalDeliveryStatus === 'DELIVERED'),
    failed: count(({ digitalDeliveryStatus }) => digitalDeliveryStatus !== 'DELIVERED'),
    disputed: count(({ status }) => status === 'disputed'),
  };
}

/** A buyer who says nothing until the deadline is content. One who disagrees keeps the money held. */
function endProtectionInTime(
  service: Service,
  purchase: TransactionRecord,
  since = service.clock.now(),
): void {
  if (!isProtected(purchase)) return;
  const { id, buyerId } = purchase;
  const deadline = protectionDeadline(service, purchase);
  // The names contain the purchase id, so each purchase has its own clock for the release and for
  // the reminder.
  const at = (time: number, name: string, act: () => void) =>
    service.clock.after(time - service.clock.now(), `${name}/${id}`, () => {
      // Time has passed since the clock was set, so the purchase is read again: one that was
      // confirmed or disputed meanwhile is left alone.
      const current = transactionsOf(service).get(id);
      if (!current || !isProtected(current)) return;
      // The deadline moves on while a course cannot be watched, or nobody can complain.
      if (protectionDeadline(service, current) > deadline) endProtectionInTime(service, current);
      else act();
    });
  at(deadline, 'digital-protection', () => releaseTransaction(service, id));
  // Later changes and new starts plan again: what was told then is past.
  const reminder = deadline - REMINDER_MS;
  // With a deadline on day 7 the reminder falls on day 6. A change on day 6.5 finds that moment
  // past and plans only the release, so the buyer is not reminded twice.
  if (reminder > since && deadline > service.clock.now())
    at(reminder, 'digital-reminder', () =>
      service.notify(buyerId, transactionNotice(purchase, 'digitalToCheck')),
    );
}

const NOT_DIGITAL = {
  sw: 'Muamala huu si wa bidhaa ya digital.',
  en: 'This transaction is not for a digital product.',
  fr: 'Cette transaction ne porte pas sur un produit numérique.',
};
const NO_ACCESS = {
  sw: 'Bidhaa hii haiwezi kufunguliwa kwa sasa.',
  en: 'This product cannot be opened at the moment.',
  fr: 'Ce produit ne peut pas être ouvert pour le moment.',
};
/**
 * Shown when the daily number of phones is reached; a phone that was already counted can still
 * open the product.
 */
const USED_UP = {
  sw: 'Leo umeifungua kwenye simu nyingine. Ifungue huko, au hapa kesho.',
  en: 'Today you opened this on another phone. Open it there, or here tomorrow.',
  fr: 'Vous l’avez ouvert aujourd’hui sur un autre téléphone. Ouvrez-le là-bas, ou ici demain.',
};
const OTHER_DELIVERY = {
  sw: 'Bidhaa hii hufikishwa kwa njia nyingine.',
  en: 'This product is delivered in another way.',
  fr: 'Ce produit est livré d’une autre manière.',
};
