import type { ShopProduct } from '@/api/shops';
import type { Transaction } from '@/api/transactions';
import { calculatePricingQuote, readPricingConfig, type PricingConfig } from '@/rules/pricing';
import { resolveWholesaleDisplayPrice, wholesaleQuantityIsValid } from '@/rules/productPrices';
import type { Account } from '../../core/account';
import { number, text } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { refuseSecondPurchase } from '../courses/coursePurchases';
import { coursesOf, isOnMarket, requireCoursesOpen } from '../courses/courseRecords';
import { moneyOf } from '../money/currencyRates';
import { requireDigitalGoods } from '../shops/digitalRecords';
import { accountsOf } from '../people/accounts';
import { isOffered, productsOf, shopsOf } from '../shops/shopRecords';
import type { TransactionRecord } from './transactionRecords';

/** Far beyond any deal. With larger ones, the sums of the books would lose single shillings. */
const LARGEST_AMOUNT = 1e12;

type Draft = Record<string, unknown>;
type Agreed = Partial<Transaction> & { amount: number };
type Priced = Agreed & { total: number; sellerNetAmount: number };

/**
 * What a new transaction costs, and what an order is for. Only the service's own records count: a link can carry any
 * name and price, and the app's tables and rates may be older. Where they give another total than the buyer was
 * shown, the buyer is told.
 */
export function priceDraft(service: Service, buyer: Account, draft: Draft): Priced {
  const ordered = draft.source === 'shop';
  const agreed = ordered ? orderPrice(service, draft) : typedPrice(service, buyer, draft);
  refuseSecondPurchase(service, buyer, agreed);
  const priced = withFees(service, agreed);
  if (priced.total === draft.total) return priced;
  // The form of an order keeps the price that it was opened with, so another try there would end here again.
  if (ordered && draft.amount !== agreed.amount) throw priceChanged();
  throw new Refusal(409, 'PRICE_CHANGED', PRICE_CHANGED);
}

/**
 * An agreement may wait for its payment as long as it likes, and is held to what a new one would be held to by then. The
 * fee that was agreed stays, and so do a typed price and the description that the buyer ordered by.
 */
export function requireStillAgreed(service: Service, transaction: TransactionRecord): void {
  sellerOf(service, transaction.sellerId);
  if (transaction.source !== 'shop') return;
  if (orderPrice(service, transaction).amount !== transaction.amount) throw priceChanged();
}

/** Whoever sells must be there to be paid. */
export function sellerOf({ store }: Service, id: string): Account {
  const seller = accountsOf(store).get(id);
  if (!seller || seller.deleted) throw new Refusal(404, 'SELLER_NOT_FOUND', NO_SELLER);
  return seller;
}

export const priceChanged = () => new Refusal(409, 'PRICE_CHANGED', OLD_PRICE);

export function withFees(service: Service, agreed: Agreed): Priced {
  const quote = calculatePricingQuote(agreed.amount, pricingOf(service));
  return {
    ...agreed,
    fee: quote.buyerProtectionFee,
    total: quote.buyerTotal,
    sellerPayoutFee: quote.sellerPayoutFee,
    sellerNetAmount: quote.sellerNetAmount,
    pricingVersion: quote.pricingVersion,
    launchMode: quote.launchMode.enabled,
    buyerFeeWouldHaveBeen: quote.buyerFeeWouldHaveBeen,
    sellerFeeWouldHaveBeen: quote.sellerFeeWouldHaveBeen,
  };
}

/** The fees that the records hold at this moment, read as the app reads them. */
export function pricingOf({ store }: Service): PricingConfig {
  const document = (id: string) => store.collection('system_config').get(id);
  return readPricingConfig({
    buyerPricing: document('buyer_pricing'),
    sellerPricing: document('seller_pricing'),
    launchMode: document('launch_mode'),
  });
}

/** The buyer typed the amount in the currency of their country. */
function typedPrice(service: Service, buyer: Account, draft: Draft): Agreed {
  const typed = number(draft, 'amount');
  const { currency, localPerTzs } = moneyOf(service.store, buyer.country);
  const amount = Math.round(typed / localPerTzs);
  if (!(amount > 0 && amount <= LARGEST_AMOUNT)) throw new Refusal(409, 'INVALID_AMOUNT', NO_AMOUNT);
  return currency === 'TZS' ? { amount } : { amount, buyerInputAmount: typed, buyerInputCurrency: currency };
}

/** What an order is for, while it is for sale. */
export function requireForSale(service: Service, productId = '') {
  const course = coursesOf(service).get(productId);
  if (course) {
    requireCoursesOpen(service);
    if (!isOnMarket(course)) throw new Refusal(409, 'COURSE_UNAVAILABLE', NOT_SOLD);
    return { course };
  }
  const product = productsOf(service).get(productId);
  const shop = product && shopsOf(service).get(product.shopId);
  if (!shop || !isOffered(service, shop, product) || product.isAvailable === false) {
    throw new Refusal(409, 'PRODUCT_UNAVAILABLE', NOT_SOLD);
  }
  return { product, shop };
}

function orderPrice(service: Service, draft: Draft): Agreed {
  const productId = text(draft, 'productId');
  const { course, product, shop } = requireForSale(service, productId);
  if (course) {
    if (course.creatorId !== draft.sellerId) throw new Refusal(409, 'NOT_THE_SELLER', OTHER_SELLER);
    return {
      productId,
      shopId: course.shopId,
      product: course.title,
      amount: course.price,
      descriptionAtOrder: course.description,
      imageAtOrder: course.coverImageUrl,
      productTypeSnapshot: 'DIGITAL',
      commerceTypeAtOrder: 'COURSE',
    };
  }

  if (shop.ownerUserId !== draft.sellerId) throw new Refusal(409, 'NOT_THE_SELLER', OTHER_SELLER);
  const storeTypeAtOrder = shop.storeType ?? 'RETAIL';
  if (storeTypeAtOrder === 'WHOLESALE') return wholesalePrice(product, draft);

  requireDigitalGoods(service, { productId });
  const digital = product.productType === 'DIGITAL' && {
    digitalDeliveryMethodSnapshot: product.digitalDeliveryMethod,
    digitalProductVersionSnapshot: product.digitalCurrentVersion ?? 1,
    digitalDeliveryStatus: 'PENDING_PAYMENT',
  };
  return {
    productId,
    shopId: shop.id,
    product: product.name,
    amount: product.price,
    ...promiseOf(product),
    productTypeSnapshot: product.productType ?? 'PHYSICAL',
    storeTypeAtOrder,
    ...digital,
  };
}

function wholesalePrice(product: ShopProduct, draft: Draft): Agreed {
  const quantity = number(draft, 'quantity', { min: 1, whole: true });
  const tier = resolveWholesaleDisplayPrice(product.wholesalePriceTiers, quantity);
  if (!tier || !wholesaleQuantityIsValid(product, quantity)) {
    throw new Refusal(409, 'INVALID_QUANTITY', WRONG_QUANTITY);
  }
  const subtotal = Math.round(tier.unitPrice * quantity);
  return {
    productId: product.id,
    shopId: product.shopId,
    product: product.name,
    amount: subtotal,
    quantity,
    ...promiseOf(product),
    productTypeSnapshot: 'PHYSICAL',
    storeTypeAtOrder: 'WHOLESALE',
    saleUnitAtOrder: product.wholesaleSaleUnit,
    saleUnitOtherAtOrder: product.wholesaleSaleUnitOther,
    unitPriceAtOrder: tier.unitPrice,
    moqAtOrder: product.wholesaleMoq,
    priceTierMinQuantityAtOrder: tier.minQuantity,
    packSizeAtOrder: product.wholesalePackSize,
    subtotalAtOrder: subtotal,
  };
}

/** What the buyer relies on, kept with the order whatever the seller changes later. */
const promiseOf = ({ description, imageUrls, freeShipping }: ShopProduct): Partial<Transaction> => ({
  descriptionAtOrder: description,
  // Empty where there was none: a picture that the seller adds later is not what was ordered.
  imageAtOrder: imageUrls?.[0] ?? '',
  freeShippingAtOrder: freeShipping,
});

const NO_SELLER = {
  sw: 'Muuzaji hajapatikana. Mtafute tena.',
  en: 'The seller was not found. Search again.',
  fr: 'Le vendeur est introuvable. Recherchez-le à nouveau.',
};

const PRICE_CHANGED = {
  sw: 'Bei au ada imebadilika. Jaribu tena ili uone kiasi kipya.',
  en: 'The price or the fee has changed. Try again to see the new amount.',
  fr: 'Le prix ou les frais ont changé. Réessayez pour voir le nouveau montant.',
};

const OLD_PRICE = {
  sw: 'Bei ya bidhaa hii imebadilika. Ifungue tena ili uone bei mpya.',
  en: 'The price of this item has changed. Open it again to see the new one.',
  fr: 'Le prix de cet article a changé. Ouvrez-le à nouveau pour voir le nouveau prix.',
};

const NO_AMOUNT = {
  sw: 'Weka kiasi sahihi cha muamala.',
  en: 'Enter a valid transaction amount.',
  fr: 'Saisissez un montant valide.',
};

const NOT_SOLD = {
  sw: 'Bidhaa hii haiuzwi kwa sasa.',
  en: 'This product is not on sale at the moment.',
  fr: 'Ce produit n’est pas en vente actuellement.',
};

const OTHER_SELLER = {
  sw: 'Bidhaa hii sasa inauzwa na mtu mwingine. Ifungue tena uiagize kwake.',
  en: 'This item is now sold by somebody else. Open it again to order it from them.',
  fr: 'Cet article est désormais vendu par quelqu’un d’autre. Ouvrez-le à nouveau pour le commander.',
};

const WRONG_QUANTITY = {
  sw: 'Idadi hii haipatikani. Angalia idadi ya chini na bidhaa zilizopo.',
  en: 'This quantity is not available. Check the minimum and what is in stock.',
  fr: 'Cette quantité n’est pas disponible. Vérifiez le minimum et le stock.',
};
