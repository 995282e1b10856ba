import type { DigitalEntitlement } from '@/api/digitalProducts';
import type { ShopProduct } from '@/api/shops';
import type { Transaction } from '@/api/transactions';
import { isReleased } from '@/rules/transactionStatus';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { isCoursePurchase } from '../courses/coursePurchases';
import { productsOf } from './shopRecords';
import { transactionsOf, type TransactionRecord } from '../transactions/transactionRecords';

/** What buyers of a digital product get, under the id of the product. It outlives the product: it was paid for. */
export type DigitalGoods = StoredRecord & {
  /** On how many phones a buyer can open it within a day. */
  downloadLimit: number;
  updatePolicy: NonNullable<ShopProduct['digitalUpdatePolicy']>;
  /** What the seller writes for buyers. Older goods have it in their product only. */
  customerInstructions?: string;
  /** The files or links so far; the first is version 1. */
  versions: { path?: string; link?: string }[];
  /** Each belongs to one purchase, from the start of its payment. */
  codes: { code: string; transactionId?: string }[];
};

/** What a buyer did with a purchase, under the id of its transaction. */
type DigitalAccess = StoredRecord & {
  firstAccessAt?: string;
  /** The sessions in which it was opened last, and since when each of them counts. */
  phones?: { sid: string; since: string }[];
  /** On how many phones a day the product could be opened when it was paid for. */
  downloadLimit?: number;
  confirmedAt?: string;
};

export const goodsOf = ({ store }: Service) => store.collection<DigitalGoods>('digital_goods');
export const accessesOf = ({ store }: Service) => store.collection<DigitalAccess>('digital_accesses');

/** Keeps what buyers get, and tells its state in the product. */
export function keepGoods(service: Service, goods: DigitalGoods): void {
  goodsOf(service).put(goods);
  const product = productsOf(service).get(goods.id);
  if (!product) return;
  const free = goods.codes.filter(({ transactionId }) => !transactionId).length;
  productsOf(service).patch(goods.id, {
    digitalConfigurationStatus: goods.versions.length + goods.codes.length > 0 ? 'READY' : 'PENDING',
    digitalCurrentVersion: goods.codes.length > 0 ? 1 : goods.versions.length,
    digitalTotalCodeCount: goods.codes.length,
    digitalAvailableCodeCount: free,
    digitalAssignedCodeCount: goods.codes.length - free,
  });
}

type Order = Partial<Transaction>;

/** Nobody orders or pays for what could not be delivered. */
export function requireDigitalGoods(service: Service, { id, productId = '' }: Order): void {
  const product = productsOf(service).get(productId);
  if (product?.productType !== 'DIGITAL') return;
  const { codes = [] } = goodsOf(service).get(productId) ?? {};
  const free = codes.some(({ transactionId }) => !transactionId || transactionId === id);
  if (product.digitalConfigurationStatus !== 'READY') {
    throw new Refusal(409, 'DIGITAL_PRODUCT_UNAVAILABLE', NOT_READY);
  }
  if (product.digitalDeliveryMethod === 'ACCESS_CODE' && !free) {
    throw new Refusal(409, 'DIGITAL_PRODUCT_UNAVAILABLE', NO_CODE_LEFT);
  }
}

/** A payment holds its code from the start, so that two buyers never pay for the same one. */
export const holdCode = (service: Service, purchase: TransactionRecord) =>
  changeCode(service, purchase, undefined, purchase.id);

/** The payment came to nothing. */
export const freeCode = (service: Service, purchase: TransactionRecord) =>
  changeCode(service, purchase, purchase.id, undefined);

/** What a buyer has paid for is what the goods are at that moment, whatever the seller changes later. */
export function keepTermsOf(service: Service, transaction: TransactionRecord): void {
  const { id, productId = '' } = transaction;
  const goods = goodsOf(service).get(productId);
  if (!goods) return;
  noteAccess(service, id, { downloadLimit: goods.downloadLimit });
  giveNewestVersion(service, transaction);
}

/** True if the buyer now gets another file or link than at the payment. */
export function giveNewestVersion(service: Service, purchase: TransactionRecord): boolean {
  const newer = newerVersionOf(service, purchase);
  if (newer) transactionsOf(service).patch(purchase.id, { digitalProductVersionSnapshot: newer });
  return newer !== null;
}

/** The file or link that the seller has added since the payment; null while there is none. */
export function newerVersionOf(
  service: Service,
  { productId = '', digitalProductVersionSnapshot: paidFor = 1 }: TransactionRecord,
): number | null {
  const { versions = [] } = goodsOf(service).get(productId) ?? {};
  return versions.length && versions.length !== paidFor ? versions.length : null;
}

export function noteAccess(service: Service, id: string, fields: Partial<DigitalAccess>): void {
  accessesOf(service).put({ ...accessesOf(service).get(id), ...fields, id });
}

/** A code that stands in several products of a shop is one all the same, and changes hands in each of them. */
function changeCode(
  service: Service,
  { productId = '', shopId }: TransactionRecord,
  from?: string,
  to?: string,
): void {
  const wanted = goodsOf(service)
    .get(productId)
    ?.codes.find(({ transactionId }) => transactionId === from);
  if (!wanted) return;
  const isWanted = ({ code, transactionId }: DigitalGoods['codes'][number]) =>
    code === wanted.code && transactionId === from;
  const ofShop = ({ id }: DigitalGoods) => id === productId || productsOf(service).get(id)?.shopId === shopId;
  for (const goods of goodsOf(service).filter((one) => ofShop(one) && one.codes.some(isWanted))) {
    const codes = goods.codes.map((one) => (isWanted(one) ? { ...one, transactionId: to } : one));
    keepGoods(service, { ...goods, codes });
  }
}

/** The buyer's right to a purchase follows from where its transaction stands. */
export function entitlementOf(service: Service, purchase: TransactionRecord): DigitalEntitlement {
  const { id, productId = '', status, digitalDeliveryStatus, digitalDeliveryMethodSnapshot } = purchase;
  const { firstAccessAt, confirmedAt } = accessesOf(service).get(id) ?? {};
  const disputed = status === 'disputed';
  const released = isReleased(status);
  const owned = disputed || released || status === 'awaiting_customer_confirmation';
  const customerInstructions =
    goodsOf(service).get(productId)?.customerInstructions ??
    productsOf(service).get(productId)?.digitalCustomerInstructions;
  return {
    deliveryStatus: owned ? 'DELIVERED' : status === 'refunded' ? 'REVOKED' : (digitalDeliveryStatus ?? ''),
    entitlementStatus: disputed
      ? 'DISPUTED'
      : released
        ? confirmedAt
          ? 'CONFIRMED'
          : 'COMPLETED'
        : owned
          ? 'ACTIVE'
          : 'NONE',
    disputeState: disputed ? 'OPEN' : purchase.disputeDecided ? 'DECIDED' : 'NONE',
    firstAccessAt,
    ...(owned && { customerInstructions }),
    deliveryMethod: isCoursePurchase(purchase)
      ? 'COURSE'
      : ((digitalDeliveryMethodSnapshot as DigitalEntitlement['deliveryMethod']) ?? 'FILE'),
  };
}

const NO_CODE_LEFT = {
  sw: 'Codes za bidhaa hii zimeisha kwa sasa. Hujalipa chochote. Muulize muuzaji ataongeza lini.',
  en: 'There is no code of this product left at the moment. You have paid nothing. Ask the seller when there will be more.',
  fr: 'Il ne reste aucun code de ce produit pour le moment. Vous n’avez rien payé. Demandez au vendeur quand il y en aura.',
};
const NOT_READY = {
  sw: 'Bidhaa hii ya kidigitali haipatikani kwa sasa. Jaribu tena baadaye.',
  en: 'This digital product is not available at the moment. Try again later.',
  fr: 'Ce produit numérique n’est pas disponible actuellement. Réessayez plus tard.',
};
