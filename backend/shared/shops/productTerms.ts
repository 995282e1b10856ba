/*
 * Turns the bodies of seller and administrator calls into checked product fields. Both kinds of
 * call pass through changesOf, which reads what the body names and leaves the rest alone; prices
 * then go one of two ways. A seller's price is read in the money of the seller's country and kept
 * both as typed (the listing fields) and in shillings, while an administrator's price is in
 * shillings and replaces both. askedBySeller links the two: an administrator's price change fills
 * it, a seller's new price clears it. The change functions return fields for their caller to
 * store, except that productChanges writes digital goods itself.
 */
import { randomUUID } from 'node:crypto';
import type { Shop, ShopProduct, ShopProductUpdateInput, WholesalePriceTier } from '@/api/shops';
import { currencyForCountry } from '@/rules/currencies';
import { LONGEST } from '@/rules/longestTexts';
import {
  ADMIN_ACTION_CONTEXTS,
  HEALTH_PLACEMENTS,
  MAX_WHOLESALE_PRICE_TIERS,
  MOST_PICTURES,
  SALE_UNITS,
} from '@/rules/productTerms';
import { isRemoved } from '@/rules/shopPolicy';
import { choice, flag, number, optionalText, readChanges, text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import { moneyOf } from '../money/currencyRates';
import { digitalSettingsOf, firstGoods, readDigitalTerms } from './digitalTerms';
import { goodsOf, keepGoods } from './digitalRecords';
import { requirePictures } from './shopPictures';
import { categoriesOf, productsOf, shopsOf, subcategoriesOf, type ProductRecord } from './shopRecords';

/** Lists a product as its seller described it. */
export function newProduct(service: Service, shop: Shop, call: Call<'user'>): ProductRecord {
  const { body } = call;
  const productType = choice(body, 'productType', ['PHYSICAL', 'DIGITAL']);
  const wholesale = shop.storeType === 'WHOLESALE';
  // Refused before an id is made or anything is stored.
  if (wholesale && productType === 'DIGITAL') throw new Refusal(400, 'WHOLESALE_IS_PHYSICAL', ONLY_PHYSICAL);
  const id = randomUUID();
  // Not stored yet. changesOf needs a product to work against: shopId decides between wholesale
  // and retail terms, and productType decides whether free shipping can apply.
  const begun: ProductRecord = {
    id,
    shopId: shop.id,
    categoryId: '',
    name: '',
    price: 0,
    productType,
    createdAt: service.clock.iso(),
  };
  // A new wholesale product brings its terms nested in wholesaleConfig. Laying them flat over the
  // body lets readWholesale serve new products and changes alike.
  const given = { ...body, ...(wholesale && wholesaleFields(body.wholesaleConfig)) };
  const fields = changesOf(service, begun, { ...call, body: given });
  // Looks at fields and not at begun: what the body did not name is undefined here, while begun
  // would offer its empty placeholders. A price that was read is at least 1 shilling, so zero only
  // ever means that none was given.
  if (!fields.categoryId || !fields.name || !fields.price) {
    throw new Refusal(400, 'INVALID_REQUEST', 'A product needs a category, a name and a price.');
  }
  // Worked out before the product is stored, so that a failure here leaves no digital product
  // without its goods.
  const goods = productType === 'DIGITAL' ? firstGoods(service, call.account, id, body.digitalConfig) : null;
  productsOf(service).put({ ...begun, ...fields, ...goods?.fields });
  if (goods) keepGoods(service, goods.record);
  return productsOf(service).get(id)!;
}

/** What a seller changes of a product; whatever the call does not name stays. */
export function productChanges(
  service: Service,
  product: ProductRecord,
  call: Call<'user'>,
): Partial<ProductRecord> {
  const { body } = call;
  // Runs before the goods are touched below, so a refused name or price leaves them as they were.
  const fields = changesOf(service, product, call);
  // The download limit stands for the whole set of digital terms: instructions and update policy
  // are read only when it is sent along.
  if (product.productType !== 'DIGITAL' || !('digitalDownloadLimit' in body)) return fields;
  const terms = readDigitalTerms(digitalSettingsOf(service), {
    customerInstructions: body.digitalCustomerInstructions,
    downloadLimit: body.digitalDownloadLimit,
    updatePolicy: body.digitalUpdatePolicy,
  });
  const goods = goodsOf(service).get(product.id);
  // Written at once, unlike the returned fields, which the caller has to store.
  if (goods) goodsOf(service).put({ ...goods, ...terms.goods });
  return { ...fields, ...terms.fields };
}

/** A product that an administrator lists for a seller. */
export function newAdminProduct(service: Service, call: Call<'admin'>): ProductRecord {
  const { body } = call;
  // An unknown shop is not refused here but in adminProductChanges, which runs before the put
  // below.
  const shop = shopsOf(service).get(text(body, 'shopId'));
  const product: ProductRecord = {
    id: randomUUID(),
    shopId: shop?.id ?? '',
    ...readPlace(service, body, { alsoOff: true }),
    name: text(body, 'name', LONGEST.product.name),
    price: 0,
    productType: 'PHYSICAL',
    createdAt: service.clock.iso(),
    // Whatever a wholesale product needs more, its seller adds.
    ...(shop?.storeType === 'WHOLESALE' && { wholesaleSaleUnit: 'PIECE', wholesaleMoq: 1, stock: 0 }),
  };
  return productsOf(service).put({ ...product, ...adminProductChanges(service, product, call) });
}

/** What an administrator changes of a product. Unlike its seller, in shillings. */
export function adminProductChanges(
  service: Service,
  product: ProductRecord,
  call: Call<'admin'>,
): Partial<ProductRecord> {
  // Price and category are taken out of what changesOf sees. It would read the price in the money
  // of the account's country, and would refuse a category that is switched off.
  const { price, shopId = product.shopId, categoryId, ...others } = call.body;
  const shop = shopsOf(service).get(String(shopId));
  if (!shop || isRemoved(shop)) throw new Refusal(404, 'SHOP_NOT_FOUND', NO_SHOP);
  const from = shopsOf(service).get(product.shopId);
  // The equal type also keeps changesOf right, because it chooses wholesale or retail terms by the
  // shop that the product is leaving.
  if (from?.storeType !== shop.storeType) throw new Refusal(409, 'OTHER_STORE_TYPE', SAME_TYPE_ONLY);
  // Later entries win over earlier ones, so shop, place and price from here replace anything that
  // changesOf returned under the same names.
  return {
    ...changesOf(service, product, { ...call, body: others }),
    shopId: shop.id,
    ...(categoryId !== undefined && readPlace(service, call.body, { alsoOff: true })),
    ...(price !== undefined && priceInShillings(shop, product, readShillings(call.body))),
    ...('healthPromotionPlacements' in others && { healthPromotionPlacements: readPlacements(others) }),
    adminActionContext: choice(others, 'adminActionContext', ADMIN_ACTION_CONTEXTS),
  };
}

/**
 * The seller's editor prefers what the seller typed, so that is replaced, too. A sale and the steps of a wholesale price
 * are worked out from what the seller asked last: what a slip took from them comes back when it is mended.
 */
function priceInShillings(shop: Shop, product: ProductRecord, price: number): Partial<ProductRecord> {
  // An unchanged price must not touch the listing, or saving just a new name would replace the
  // amount the seller typed with shillings.
  if (price === product.price) return {};
  const { regularPrice, wholesalePriceTiers } = product;
  // Only the first correction copies the product's own values; later ones keep the copy already
  // there. Otherwise a second correction would take the result of the first for the seller's wish.
  const { askedBySeller = { regularPrice, wholesalePriceTiers } } = product;
  const listed = { price, listingCurrency: 'TZS', listingAmount: price, askedBySeller };
  if (shop.storeType !== 'WHOLESALE') {
    // With a regular price of 1000, a correction to 1200 ends the sale, as 1000 is not above 1200.
    // A second one to 900 brings the 1000 back from askedBySeller.
    const before = (askedBySeller.regularPrice ?? 0) > price ? askedBySeller.regularPrice : null;
    return { ...listed, regularPrice: before, listingRegularAmount: before };
  }
  // Say the seller asked 900 from 10 pieces and 700 from 50. A price of 600 makes both steps 600;
  // a later 800 gives 800 and 700 again, since the steps are worked out from what was asked. A
  // product without steps gets a single one from 1 piece.
  const [first = { minQuantity: 1 }, ...others] = askedBySeller.wholesalePriceTiers ?? [];
  const tiers = [
    { ...first, unitPrice: price },
    // Whoever takes more never pays more for each.
    ...others.map((tier) => ({ ...tier, unitPrice: Math.min(tier.unitPrice, price) })),
  ];
  return { ...listed, wholesalePriceTiers: tiers, listingWholesalePriceTiers: tiers };
}

function readShillings(body: Body): number {
  // Read twice: readAmount answers zero or less with its own refusal, and the second reading asks
  // for whole shillings from 1 up.
  const price = readAmount(body, 'price');
  return number({ price }, 'price', { min: 1, whole: true });
}

function readPlacements({
  healthPromotionPlacements: given,
}: Body): ShopProduct['healthPromotionPlacements'] {
  // Anything but a list counts as an empty one, which clears the placements.
  const placements = Array.isArray(given) ? given : [];
  return placements.map((placement) => choice({ placement }, 'placement', HEALTH_PLACEMENTS));
}

/** What a seller sends of a product, without what is read together below. */
type ReadAlone = Omit<
  Required<ShopProductUpdateInput>,
  'categoryId' | 'subcategoryId' | 'price' | 'regularPrice' | 'stock' | `${'wholesale' | 'digital'}${string}`
>;

/**
 * Reads the changes that sellers and administrators share, and stores nothing. Whether wholesale
 * or retail terms apply comes from the stored shop, never from the body.
 */
function changesOf(service: Service, product: ProductRecord, call: Call<'user'>): Partial<ProductRecord> {
  const { body } = call;
  const wholesale = shopsOf(service).get(product.shopId)?.storeType === 'WHOLESALE';
  return {
    ...readChanges<ReadAlone>(body, {
      name: () => text(body, 'name', LONGEST.product.name),
      description: () => text(body, 'description', LONGEST.product.description),
      isAvailable: () => flag(body, 'isAvailable'),
      isActive: () => flag(body, 'isActive'),
      // A digital product stays without free shipping even when the body asks for it.
      freeShipping: () => flag(body, 'freeShipping') && product.productType !== 'DIGITAL',
      imageUrls: () => readPictures(service, product, call),
    }),
    ...('categoryId' in body && readPlace(service, body)),
    ...(wholesale ? readWholesale(service, product, call) : readPrice(service, product, call)),
  };
}

/** `alsoOff`: the category may be one that users do not see. */
function readPlace(
  service: Service,
  body: Body,
  { alsoOff = false } = {},
): Pick<ShopProduct, 'categoryId' | 'subcategoryId'> {
  const categoryId = text(body, 'categoryId');
  const subcategoryId = text(body, 'subcategoryId');
  // The subcategory carries the check: an unknown one gives undefined, which never equals the text
  // in categoryId, and one from another category differs as well. A category counts as hidden only
  // when isActive is exactly false.
  const known =
    (alsoOff || categoriesOf(service).get(categoryId)?.isActive !== false) &&
    subcategoriesOf(service).get(subcategoryId)?.categoryId === categoryId;
  if (!known) throw new Refusal(400, 'UNKNOWN_CATEGORY', CHOOSE_CATEGORY);
  return { categoryId, subcategoryId };
}

function readPictures(service: Service, product: ProductRecord, { account, body }: Call<'user'>): string[] {
  const urls = Array.isArray(body.imageUrls) ? (body.imageUrls as string[]) : [];
  if (urls.length > MOST_PICTURES) throw new Refusal(400, 'TOO_MANY_PICTURES', ENOUGH_PICTURES);
  // The pictures already on the product are passed along because the account may be an
  // administrator's. The seller's pictures lie under the seller's id and would otherwise be
  // refused.
  requirePictures(service, account, urls, product.imageUrls ?? []);
  return urls;
}

/** Sellers type prices in the money of their country; the service counts in shillings and keeps both. */
function moneyOfSeller(service: Service, { account }: Call<'user'>) {
  // toTzs divides by the local money per shilling: at a rate of 0.05, an amount of 100 becomes
  // 2000 shillings. An amount that rounds to 0 becomes 1, because newProduct takes a price of 0
  // for a missing one.
  return {
    currency: currencyForCountry(account.country),
    // Without a rate, whatever leaves the price alone can still be saved.
    toTzs: (amount: number) =>
      Math.max(1, Math.round(amount / moneyOf(service.store, account.country).localPerTzs)),
  };
}

function readPrice(service: Service, product: ProductRecord, call: Call<'user'>): Partial<ProductRecord> {
  const { body } = call;
  // Without a price, a regular price sent alone is ignored. A price without a regular one ends the
  // sale.
  if (!('price' in body)) return {};
  const amount = readAmount(body, 'price');
  const regular = body.regularPrice == null ? null : readAmount(body, 'regularPrice');
  if (regular !== null && regular <= amount) throw new Refusal(400, 'INVALID_SALE', WRONG_SALE);
  const { currency, toTzs } = moneyOfSeller(service, call);
  // Compares what was typed, not the shillings. A regular amount that was never set counts as
  // null; otherwise undefined against null would look like a change and convert the price anew.
  const same =
    product.listingCurrency === currency &&
    product.listingAmount === amount &&
    (product.listingRegularAmount ?? null) === regular;
  // A price that nobody changed stays the same in shillings, whatever the rate is today.
  if (same) return {};
  // Clearing askedBySeller makes the next administrator's correction start from this new price and
  // not from an older one.
  return {
    price: toTzs(amount),
    regularPrice: regular === null ? null : toTzs(regular),
    listingCurrency: currency,
    listingAmount: amount,
    listingRegularAmount: regular,
    askedBySeller: undefined,
  };
}

function readAmount(body: Body, name: string): number {
  const amount = number(body, name, { max: 1e12 });
  // Written as a negation so that NaN is refused, too.
  if (!(amount > 0)) throw new Refusal(400, 'INVALID_PRICE', NO_PRICE);
  return amount;
}

/** The fields of a new wholesale product, under the names that a change gives them. */
function wholesaleFields(config: unknown): Body {
  const { saleUnit, saleUnitOther, moq, packSize, quantityIncrement, priceTiers, stock } = (config ??
    {}) as Body;
  // Every key is set even if the config lacks it, because readWholesale goes by which keys are
  // present. A missing tier list thus arrives as an empty one, which readTiers refuses, instead of
  // being skipped.
  return {
    wholesaleSaleUnit: saleUnit,
    wholesaleSaleUnitOther: saleUnitOther ?? '',
    wholesaleMoq: moq,
    wholesalePackSize: packSize ?? '',
    wholesaleQuantityIncrement: quantityIncrement ?? null,
    wholesalePriceTiers: priceTiers ?? [],
    stock,
  };
}

function readWholesale(service: Service, product: ProductRecord, call: Call<'user'>): Partial<ProductRecord> {
  const { body } = call;
  const stock = 'stock' in body && { stock: number(body, 'stock', { min: 0, whole: true }) };
  // Stock can change alone. Minimum order, sale unit and pack size are read only together with the
  // tiers.
  if (!('wholesalePriceTiers' in body)) return { ...stock };
  const wholesaleMoq = number(body, 'wholesaleMoq', { min: 1, whole: true });
  const tiers = readTiers(body, wholesaleMoq);
  const { currency, toTzs } = moneyOfSeller(service, call);
  // The comparison as text depends on the order of the keys. readTiers builds minQuantity before
  // unitPrice, and priceInShillings keeps that order; another order would make every save look
  // like a new price and convert it at today's rate.
  const same =
    product.listingCurrency === currency &&
    JSON.stringify(product.listingWholesalePriceTiers) === JSON.stringify(tiers);
  // Units and minimum order are written either way; the price fields only when tiers or currency
  // differ. The product's price is that of the first tier, the highest one.
  return {
    ...stock,
    wholesaleMoq,
    wholesaleSaleUnit: choice(body, 'wholesaleSaleUnit', SALE_UNITS),
    wholesaleSaleUnitOther: optionalText(body, 'wholesaleSaleUnitOther', 60),
    wholesalePackSize: optionalText(body, 'wholesalePackSize', 120),
    wholesaleQuantityIncrement:
      body.wholesaleQuantityIncrement == null
        ? null
        : number(body, 'wholesaleQuantityIncrement', { min: 1, whole: true }),
    ...(!same && {
      price: toTzs(tiers[0]!.unitPrice),
      regularPrice: null,
      wholesalePriceTiers: tiers.map((tier) => ({ ...tier, unitPrice: toTzs(tier.unitPrice) })),
      listingCurrency: currency,
      listingAmount: tiers[0]!.unitPrice,
      listingRegularAmount: null,
      listingWholesalePriceTiers: tiers,
      askedBySeller: undefined,
    }),
  };
}

function readTiers(body: Body, moq: number): WholesalePriceTier[] {
  const given = Array.isArray(body.wholesalePriceTiers) ? (body.wholesalePriceTiers as Body[]) : [];
  const tiers = given.map((tier) => ({
    minQuantity: number(tier, 'minQuantity', { min: 1, whole: true }),
    unitPrice: readAmount(tier, 'unitPrice'),
  }));
  // The first tier must start at the minimum order; each further one needs a larger quantity and
  // no higher price. With a minimum of 10, the steps 10 at 900 and 50 at 700 pass, while 10 at 700
  // and 50 at 900 fail.
  const inOrder = tiers.every(({ minQuantity, unitPrice }, index) => {
    const before = tiers[index - 1];
    return before ? minQuantity > before.minQuantity && unitPrice <= before.unitPrice : minQuantity === moq;
  });
  // The length is checked separately because every() is true for an empty list, and readWholesale
  // relies on a first tier.
  if (!tiers.length || tiers.length > MAX_WHOLESALE_PRICE_TIERS || !inOrder) {
    throw new Refusal(400, 'INVALID_PRICE_TIERS', WRONG_TIERS);
  }
  return tiers;
}

const ONLY_PHYSICAL = {
  sw: 'Duka la Jumla kwa sasa linapokea bidhaa za kushikika.',
  en: 'The Wholesale Shop currently accepts physical products.',
  fr: 'La boutique de gros accepte actuellement les produits physiques.',
};
const NO_SHOP = {
  sw: 'Duka hili halijapatikana.',
  en: 'This shop was not found.',
  fr: 'Cette boutique est introuvable.',
};
const SAME_TYPE_ONLY = {
  sw: 'Bidhaa huhamia tu kwenye duka la aina ile ile: rejareja au jumla.',
  en: 'A product only moves to a shop of the same type: retail or wholesale.',
  fr: 'Un produit ne passe que dans une boutique du même type : détail ou gros.',
};
const CHOOSE_CATEGORY = {
  sw: 'Chagua Category na Subcategory sahihi.',
  en: 'Choose a valid Category and Subcategory.',
  fr: 'Choisissez une catégorie et une sous-catégorie valides.',
};
const ENOUGH_PICTURES = {
  sw: `Bidhaa inaweza kuwa na picha ${MOST_PICTURES} tu.`,
  en: `A product can have ${MOST_PICTURES} pictures at most.`,
  fr: `Un produit peut avoir ${MOST_PICTURES} images au plus.`,
};
const NO_PRICE = {
  sw: 'Andika bei kubwa kuliko sifuri.',
  en: 'Enter a price greater than zero.',
  fr: 'Saisissez un prix supérieur à zéro.',
};
const WRONG_SALE = {
  sw: 'Bei ya OFA lazima iwe ndogo kuliko bei ya kawaida.',
  en: 'The SALE price must be lower than the regular price.',
  fr: 'Le prix promotionnel doit être inférieur au prix normal.',
};
const WRONG_TIERS = {
  sw: 'Kagua MOQ na tiers za bei ya jumla.',
  en: 'Review the MOQ and the wholesale price tiers.',
  fr: 'Vérifiez le MOQ et les paliers de prix de gros.',
};
