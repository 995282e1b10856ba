import type { Account } from '@/api/accounts';
import type { PaymentInitiationRequest } from '@/api/payments';
import type { ShopProduct, ShopProductDetails } from '@/api/shops';
import type { Transaction } from '@/api/transactions';
import type { Order, TransactionEntries } from '@/components/transactions/transactionDraft';
import { currencyForCountry } from '@/rules/currencies';
import { resolveWholesaleDisplayPrice } from '@/rules/productPrices';
import type { DurationOption } from '@/rules/serviceDuration';

import { Fault } from './fault';
import type { Person } from './person';
import type { Client } from './phone';
import type { World } from './world';

/** One deal, as its buyer began it. */
export type Deal = {
  kind: Kind;
  buyer: Person;
  /** Empty until the buyer has heard that it exists. */
  id: string;
  /** Sends it, each time under the same key. */
  send(app: Client): Promise<Transaction>;
  /** The payment that was asked for last. It is asked for again until its end is known. */
  payment?: PaymentInitiationRequest;
  /** Nobody has heard yet whether that payment was begun. */
  unanswered?: boolean;
  /** The buyer has changed their mind before anything was paid. */
  givenUp?: boolean;
  /** What was ordered has changed since, so that paying for it must be refused with this code. */
  outdated?: string;
  over?: boolean;
};

/** How often each kind is begun, beside the others. */
const KINDS = {
  typed: 5,
  service: 4,
  silent: 2,
  shop: 4,
  wholesale: 3,
  digital: 3,
  course: 3,
  promotion: 1,
  forgotten: 1,
};
export type Kind = keyof typeof KINDS;

type Agreed = {
  order: Order;
  entries: TransactionEntries;
  amountTzs: number;
  seller: Account;
  service?: boolean;
  /** What happens to the goods before they are paid for. */
  change?: Change;
};

/** Begins one of any kind; null when what the buyer wants is not to be had. */
export async function beginDeal(world: World): Promise<Deal | null> {
  const kind = world.random.weighted(KINDS);
  if (kind === 'promotion') return beginPromotion(world);
  const buyer = world.person(world.random.pick(world.buyers));
  const agreed = await buyer.use((app) => AGREEMENTS[kind](world, app, buyer));
  if (!agreed || agreed.seller.id === buyer.id) return null;
  const { amountTzs, order, entries, seller, service = false, change } = agreed;
  const draft = await buyer.use(async (app) => {
    const fees = await app.getPricingQuote(amountTzs);
    const user = { ...buyer.account, role: 'user' as const, profileName: buyer.account.fullName };
    return app.transactionDraft({ order, entries, amountTzs, fees, buyer: user, seller, service });
  });
  const key = `create_${buyer.id}_${world.nextNumber()}`;
  const send = async (app: Client) => {
    const transaction = await app.createTransaction(draft, key);
    const lost = missingIn(transaction, draft);
    if (lost.length)
      throw new Fault(`What the form sent reached no record: ${lost.join(', ')}.`, transaction.id);
    if (change) await world.service.control('PATCH', change.path, change.fields);
    return transaction;
  };
  return { kind, buyer, id: '', send, outdated: change?.refusedWith };
}

/** The fields of one record that another lacks, also within the details of a service. */
const missingIn = (kept: object, sent: object): string[] =>
  Object.entries(sent).flatMap(([name, value]) => {
    if (value === undefined) return [];
    const found: unknown = kept[name as keyof typeof kept];
    if (found === undefined) return name;
    return name === 'serviceDetails' ? missingIn(found as object, value as object) : [];
  });

const NOTHING: Order = {
  source: 'manual',
  productName: '',
  listedPrice: '',
  displayPrice: '',
  quantity: '',
  sellerId: '',
  sellerName: '',
  sellerPhone: '',
  shopId: '',
  productId: '',
  productEnquiryId: '',
};

/** A text stands in each field: one that is sent only when filled could else get lost unseen. */
const entered = (name: string, amount: number): TransactionEntries => ({
  name,
  amount: String(amount),
  description: 'Kupaka rangi vyumba viwili.',
  place: { type: 'remote_digital', location: '' },
  duration: { option: null, customDays: '' },
});

const AGREEMENTS: Record<
  Exclude<Kind, 'promotion'>,
  (world: World, app: Client, buyer: Person) => Promise<Agreed | null>
> = {
  typed: async (world, app, buyer) => {
    const atHome = currencyForCountry(buyer.account.country) === 'TZS';
    const amount = world.random.between(8, 900) * (atHome ? 500 : 1);
    const amountTzs = atHome
      ? amount
      : app.toCanonicalTzs(amount, await app.fetchUserCurrencyContext(buyer.id, true));
    const seller = world.account(world.random.pick(world.sellers));
    return { order: NOTHING, entries: entered('Redio', amount), amountTzs, seller };
  },

  service: async (world, app, buyer) => {
    const agreed = await AGREEMENTS.typed(world, app, buyer);
    const onSite = world.random.chance(0.5);
    const option = world.random.pick<DurationOption>(['today', 'tomorrow', '3']);
    return (
      agreed && {
        ...agreed,
        service: true,
        entries: {
          ...agreed.entries,
          place: onSite
            ? { type: 'physical_location', location: 'Ilala, Dar es Salaam' }
            : { type: 'remote_digital', location: '' },
          duration: { option, customDays: '' },
        },
      }
    );
  },

  /** A service whose customer pays, and is not heard of again. */
  silent: (world, app, buyer) => AGREEMENTS.service(world, app, buyer),

  shop: (world, app) => orderFrom(world, app, world.goods.retail),
  digital: (world, app) => orderFrom(world, app, world.goods.digital),
  wholesale: (world, app) => orderFrom(world, app, world.goods.wholesale),

  forgotten: async (world, app) => {
    const { productId, changes } = await putOnSale(world);
    const agreed = await orderFrom(world, app, [productId]);
    return agreed && { ...agreed, change: world.random.pick(changes) };
  },

  course: async (world, app) => {
    const { course } = await app.getCourseDetails(world.random.pick(world.goods.courses));
    if (course.owned) return null;
    const { id: productId, title, price, creatorId, creatorName, shopId = '' } = course;
    return {
      order: {
        ...NOTHING,
        source: 'shop',
        transactionType: 'product',
        productName: title,
        listedPrice: String(price),
        sellerId: creatorId,
        sellerName: creatorName,
        shopId,
        productId,
      },
      entries: entered(title, price),
      amountTzs: price,
      seller: world.account(creatorId),
    };
  },
};

type Change = { path: string; fields: object; refusedWith: string };

/** Goods and a shop that no other deal is about, with what may become of them. */
async function putOnSale({ service, random, goods, nextNumber }: World) {
  const [productId, shopId] = [`product-${nextNumber()}`, `shop-${nextNumber()}`];
  const [productPath, shopPath] = [`/documents/products/${productId}`, `/documents/shops/${shopId}`];
  const like = await service.control<ShopProduct>('GET', `/documents/products/${random.pick(goods.retail)}`);
  const shop = await service.control<object>('GET', `/documents/shops/${like.shopId}`);
  await service.control('PUT', shopPath, { ...shop, id: shopId });
  await service.control('PUT', productPath, { ...like, id: productId, shopId });
  const changes: Change[] = [
    { path: productPath, fields: { price: like.price * 2 }, refusedWith: 'PRICE_CHANGED' },
    { path: productPath, fields: { isActive: false }, refusedWith: 'PRODUCT_UNAVAILABLE' },
    { path: shopPath, fields: { ownerUserId: 'musa' }, refusedWith: 'NOT_THE_SELLER' },
  ];
  return { productId, changes };
}

async function orderFrom(world: World, app: Client, shelf: readonly string[]): Promise<Agreed | null> {
  const details = await app.getShopProductDetails(world.random.pick(shelf));
  const { product, shop, protectedOrder } = details;
  const { sellerId = '', sellerName = '', sellerPhone = '' } = protectedOrder;
  if (!protectedOrder.available || !sellerId) return null;
  const quantity = shop.storeType === 'WHOLESALE' ? quantityOf(world, details) : 0;
  if (quantity === null) return null;
  const tier = resolveWholesaleDisplayPrice(product.wholesalePriceTiers, quantity);
  const amountTzs = Math.round(quantity && tier ? tier.unitPrice * quantity : product.price);
  return {
    order: {
      ...NOTHING,
      source: 'shop',
      productName: product.name,
      listedPrice: String(amountTzs),
      quantity: quantity ? String(quantity) : '',
      sellerId,
      sellerName,
      sellerPhone,
      shopId: shop.id,
      productId: product.id,
    },
    entries: entered(product.name, amountTzs),
    amountTzs,
    seller: world.account(sellerId),
  };
}

/** Null when there is not enough left to order any. */
function quantityOf({ random }: World, { product }: ShopProductDetails): number | null {
  const { wholesaleMoq = 1, wholesaleQuantityIncrement, stock = 0 } = product;
  const quantity = wholesaleMoq + random.between(0, 2) * (wholesaleQuantityIncrement || 1);
  return quantity <= stock ? quantity : null;
}

/** What the owner of a shop pays for goes to Vumaro itself. */
function beginPromotion(world: World): Deal {
  const productId = world.random.pick(world.goods.retail);
  const days = world.random.pick([1, 3, 7]);
  return {
    kind: 'promotion',
    buyer: world.ownerOf(productId),
    id: '',
    send: (app) => app.createMyProductPromotionPayment(productId, days),
  };
}
