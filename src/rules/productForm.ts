/*
 * Holds a product as editable texts and turns it into the inputs for creating or updating it. A
 * form begins empty or is filled from a stored product; the fault functions then return the first
 * thing to mend, with the step on which it stands. The input builders convert texts to numbers
 * without checking them again, so they need a form in which no fault was found. A save compares
 * the form with the one that was opened, so the caller has to keep that first form unchanged. No
 * state is kept here between calls.
 */
import type {
  DigitalDeliveryMethod,
  DigitalProductSettings,
  DigitalTerms,
  DigitalUpdatePolicy,
} from '@/api/digitalProducts';
import type { ShopProduct, ShopProductCreateInput, ShopProductUpdateInput, StoreType } from '@/api/shops';
import type { CopyKey } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';

import { MAX_WHOLESALE_PRICE_TIERS } from './productTerms';
import { changedSince } from './records';

export type ProductStep = 'type' | 'category' | 'subcategory' | 'details' | 'digital' | 'media';

export type ProductPicture = {
  key: string;
  uri: string;
  /** Stored already under this address. */
  remote: boolean;
  fileName?: string;
  fileSize?: number;
  mimeType?: string;
};

export type DigitalFile = { uri: string; name: string; size?: number; mimeType?: string };
/**
 * The key only tells rows apart in the form; `tiersOf` drops it before anything is sent.
 */
export type PriceTier = { key: string; minQuantity: string; unitPrice: string };

/** A product as its seller types it: amounts in the seller's own money, numbers as texts. */
export type ProductForm = {
  productType: 'PHYSICAL' | 'DIGITAL';
  categoryId: string;
  subcategoryId: string;
  name: string;
  description: string;
  /** While on sale, the price before it. */
  price: string;
  saleEnabled: boolean;
  /**
   * Goes out as the product's price while the sale is switched on, and `price` then goes out as
   * its regular price.
   */
  salePrice: string;

  saleUnit: string;
  saleUnitOther: string;
  moq: string;
  packSize: string;
  /**
   * Empty means that no multiple is asked for; "0" is a fault.
   */
  quantityIncrement: string;
  stock: string;
  priceTiers: PriceTier[];

  deliveryMethod: DigitalDeliveryMethod;
  customerInstructions: string;
  downloadLimit: string;
  updatePolicy: DigitalUpdatePolicy;
  /**
   * Stays empty when a stored product is opened, so any text in it is a new link.
   */
  privateLink: string;
  accessCodesText: string;
  digitalFile: DigitalFile | null;

  isAvailable: boolean;
  freeShipping: boolean;
  isActive: boolean;
  pictures: ProductPicture[];
};

/**
 * The smallest order and the first tier both start at "1", because `tierFault` wants the two to be
 * equal. A new form still has faults until it gets a name, a description and a price.
 */
export const emptyProductForm = (downloadLimit = 5): ProductForm => ({
  productType: 'PHYSICAL',
  categoryId: '',
  subcategoryId: '',
  name: '',
  description: '',
  price: '',
  saleEnabled: false,
  salePrice: '',
  saleUnit: 'CARTON',
  saleUnitOther: '',
  moq: '1',
  packSize: '',
  quantityIncrement: '',
  stock: '0',
  priceTiers: [{ key: 'first', minQuantity: '1', unitPrice: '' }],
  deliveryMethod: 'FILE',
  customerInstructions: '',
  downloadLimit: String(downloadLimit),
  updatePolicy: 'PURCHASED_VERSION_ONLY',
  privateLink: '',
  accessCodesText: '',
  digitalFile: null,
  isAvailable: true,
  freeShipping: false,
  isActive: true,
  pictures: [],
});

/** The seller's money: what a product was listed in, or what its shillings are worth. */
export type SellersMoney = { currency: string; localPerTzs: number; toLocal(amountTzs: number): number };

/** The form of a product that exists. Null while the rate is missing that its prices take. */
export function formOfProduct(product: ShopProduct, money: SellersMoney): ProductForm | null {
  // Only the product's side is put in capitals, so `money.currency` has to come in capitals
  // already: "kes" then matches "KES".
  const listed = product.listingCurrency?.toUpperCase() === money.currency;
  // An amount typed in the seller's own money needs no rate. Without one, a rate of 0 or NaN ends
  // here, since shillings shown as local money would be saved as a wrong price.
  if (!(listed && product.listingAmount) && !(money.localPerTzs > 0)) return null;
  // Prefers the amount as it was typed, which no rate can shift. An own amount of 0 counts as
  // missing and falls back on the shillings, and if those are missing too the result is 0.
  const local = (own: number | null | undefined, tzs: number | null | undefined) =>
    listed && own ? own : tzs ? money.toLocal(tzs) : 0;
  const current = local(product.listingAmount, product.price);
  const regular = local(product.listingRegularAmount, product.regularPrice);
  // A missing regular price has become 0 and so never makes a sale. With 800 now and 900 before,
  // the form gets "900" as price and "800" as sale price, the reverse of how they are stored;
  // `pricesOf` turns them round again.
  const onSale = regular > current;
  // Tiers follow the same preference as the prices: those typed in the seller's money first,
  // otherwise the shilling tiers converted one by one.
  const ownTiers = listed ? product.listingWholesalePriceTiers : undefined;
  const tiers = ownTiers?.length
    ? ownTiers
    : product.wholesalePriceTiers?.map((tier) => ({ ...tier, unitPrice: money.toLocal(tier.unitPrice) }));
  // Also the quantity of the single tier that is made up below when none are stored, which keeps
  // the first tier equal to the smallest order.
  const moq = product.wholesaleMoq || 1;
  return {
    productType: product.productType === 'DIGITAL' ? 'DIGITAL' : 'PHYSICAL',
    categoryId: product.categoryId,
    subcategoryId: product.subcategoryId ?? '',
    name: product.name,
    description: product.description ?? '',
    price: String(onSale ? regular : current),
    saleEnabled: onSale,
    salePrice: onSale ? String(current) : '',
    saleUnit: product.wholesaleSaleUnit ?? 'CARTON',
    saleUnitOther: product.wholesaleSaleUnitOther ?? '',
    moq: String(moq),
    packSize: product.wholesalePackSize ?? '',
    quantityIncrement: product.wholesaleQuantityIncrement ? String(product.wholesaleQuantityIncrement) : '',
    stock: String(product.stock ?? 0),
    priceTiers: (tiers?.length ? tiers : [{ minQuantity: moq, unitPrice: current }]).map((tier, index) => ({
      key: `stored_${index}`,
      minQuantity: String(tier.minQuantity),
      unitPrice: String(tier.unitPrice),
    })),
    deliveryMethod: product.digitalDeliveryMethod ?? 'FILE',
    customerInstructions: product.digitalCustomerInstructions ?? '',
    downloadLimit: String(product.digitalDownloadLimit ?? 5),
    updatePolicy: product.digitalUpdatePolicy ?? 'PURCHASED_VERSION_ONLY',
    // Buyers alone see what they paid for; a new one takes its place.
    privateLink: '',
    accessCodesText: '',
    digitalFile: null,
    isAvailable: product.isAvailable !== false,
    freeShipping: product.freeShipping === true,
    isActive: product.isActive !== false,
    pictures: storedPictures(product),
  };
}

/**
 * The position is part of the key, so the same address stored twice still gives two different
 * keys.
 */
export const storedPictures = ({ imageUrls = [] }: ShopProduct): ProductPicture[] =>
  imageUrls.map((uri, index) => ({ key: `remote_${index}_${uri}`, uri, remote: true }));

/** An empty text counts as 0, and what is no number as none. */
export const amountOf = (typed: string) => Number(typed.replaceAll(',', ''));

/**
 * Commas are not removed here as they are in `amountOf`, so "1,000" is refused, and so is "2.5".
 * An empty text reads as 0: it passes where 0 is the least and fails where 1 is.
 */
const isWhole = (typed: string, least: number) => {
  const value = Number(typed);
  return Number.isSafeInteger(value) && value >= least;
};

/**
 * Commas and line breaks both separate, and blank pieces are dropped: "A1, B2" followed by an
 * empty line and "C3" gives three codes. A code that is typed twice is kept twice.
 */
export const accessCodesOf = (typed: string): string[] =>
  typed
    .split(/[\r\n,]+/)
    .map((code) => code.trim())
    .filter(Boolean);

/**
 * The whole percentage taken off: 900 down to 800 is 11.1, shown as 11. It divides by the price,
 * so it needs one above 0, which `isOnSale` guarantees when it holds.
 */
export const discountOf = ({ price, salePrice }: ProductForm): number =>
  Math.round(((amountOf(price) - amountOf(salePrice)) / amountOf(price)) * 100);

/** Whether the sale price makes sense beside the price. */
export function isOnSale({ price, saleEnabled, salePrice }: ProductForm): boolean {
  // A text that is no number becomes NaN, and every comparison with NaN fails, so such a price is
  // never on sale.
  const sale = amountOf(salePrice);
  return saleEnabled && sale > 0 && sale < amountOf(price);
}

/** What the seller still has to mend, the step on which it stands, and the words for it. */
export type ProductFault = {
  /**
   * The functions below fill one of `copy`, `text` and `words`, so whoever shows a fault has to
   * look at all three.
   */
  step: ProductStep;
  copy?: CopyKey;
  text?: OperatorTextKey;
  /**
   * A number that belongs to the message, such as the most tiers allowed or the position of a
   * faulty tier counted from 1.
   */
  value?: number;
  /** Said in Swahili to everybody. */
  words?: string;
};

/**
 * Stops at the first fault, so the order of the checks is the order in which a seller meets them.
 * Retail returns before the wholesale fields are looked at: whatever stands in them cannot hold a
 * retail product back.
 */
export function detailsFault(form: ProductForm, storeType: StoreType): ProductFault | null {
  const fault = (copy: CopyKey, value?: number): ProductFault => ({ step: 'details', copy, value });
  if (form.name.trim().length < 2 || form.description.trim().length < 2) return fault('deep.3f1b67b581d2');
  if (storeType === 'RETAIL') {
    const price = amountOf(form.price);
    if (!Number.isFinite(price) || price <= 0) return fault('lit.6d334b3759');
    // A sale price left behind from before does no harm while the switch is off.
    if (form.saleEnabled && !isOnSale(form))
      return { step: 'details', text: 'shops.owner.products.saleValidation' };
    return null;
  }
  if (form.productType !== 'PHYSICAL') return fault('deep.683f8d7f8169');
  if (!isWhole(form.moq, 1)) return fault('deep.449465b61569');
  if (form.saleUnit === 'OTHER' && form.saleUnitOther.trim().length < 2) return fault('deep.6389c952d85d');
  // Nothing in stock is allowed, unlike a smallest order of 0.
  if (!isWhole(form.stock, 0)) return fault('deep.0c6bbcab7be5');
  // The text is tested, not its number: an empty one is skipped, while "0" is not empty and fails.
  if (form.quantityIncrement && !isWhole(form.quantityIncrement, 1)) return fault('deep.026416d2efeb');
  return tierFault(form);
}

/**
 * Runs last, when the smallest order is already known to be a whole number of at least 1, so the
 * comparison with it can be trusted to compare numbers.
 */
function tierFault({ priceTiers, moq }: ProductForm): ProductFault | null {
  const fault = (copy: CopyKey, value?: number): ProductFault => ({ step: 'details', copy, value });
  if (!priceTiers.length || priceTiers.length > MAX_WHOLESALE_PRICE_TIERS)
    return fault('res.fc04f92b946b', MAX_WHOLESALE_PRICE_TIERS);
  // A first tier that began above the smallest order would leave the quantities between them
  // without a price. Numbers are compared, so "010" equals "10".
  if (Number(priceTiers[0]?.minQuantity) !== Number(moq)) return fault('deep.65c0ec2fd009');
  for (const [index, { minQuantity, unitPrice }] of priceTiers.entries()) {
    const price = amountOf(unitPrice);
    // An empty price reads as 0 and is caught here, with the tier's position counted from 1 for
    // the message.
    if (!isWhole(minQuantity, 1) || !Number.isFinite(price) || price <= 0)
      return fault('deep.abf29bf6cfb4', index + 1);
    const before = priceTiers[index - 1];
    // The first tier has nothing before it to be compared with.
    if (!before) continue;
    // Quantities have to rise strictly, because `resolveWholesaleDisplayPrice` looks for the first
    // tier above a quantity and takes the one before it. Prices may stay level, so only a higher
    // one is refused below.
    if (Number(minQuantity) <= Number(before.minQuantity)) return fault('deep.f22fe0bc8af7');
    if (price > amountOf(before.unitPrice))
      return { step: 'details', words: 'Bei haiwezi kuongezeka kadri quantity inavyoongezeka.' };
  }
  return null;
}

/** A product whose file never arrived: what buyers pay for would not be there. */
export const lacksFile = ({ deliveryMethod, digitalFile }: ProductForm, editing: ShopProduct | null) =>
  deliveryMethod === 'FILE' && !digitalFile && !editing?.digitalCurrentVersion;

/** `editing` is the product that is being changed; it needs no new file, link or codes. */
export function digitalFault(
  form: ProductForm,
  settings: DigitalProductSettings,
  editing: ShopProduct | null,
): ProductFault | null {
  const fault = (text: OperatorTextKey, value?: number): ProductFault => ({ step: 'digital', text, value });
  const codes = accessCodesOf(form.accessCodesText);
  const { maximumDownloadLimit, maximumCodesPerRequest } = settings;
  // A feature that is switched off stops new products only; an existing one goes on to the other
  // checks.
  if (!editing && !settings.featureEnabled) return fault('digitalProducts.errors.featureDisabled');
  if (!settings.allowedDeliveryMethods.includes(form.deliveryMethod))
    return fault('digitalProducts.errors.methodDisabled');
  if (!isWhole(form.downloadLimit, 1) || Number(form.downloadLimit) > maximumDownloadLimit)
    return fault('digitalProducts.errors.downloadLimit');
  // Holds for an existing product too, as long as its current version is 0 or missing. The link
  // and the codes below are asked of new products alone, since a stored product opens with both
  // fields empty.
  if (lacksFile(form, editing)) return fault('digitalProducts.errors.fileRequired');
  if (!editing && form.deliveryMethod === 'PRIVATE_LINK' && !form.privateLink.trim())
    return fault('digitalProducts.errors.linkRequired');
  if (!editing && form.deliveryMethod === 'ACCESS_CODE' && !codes.length)
    return fault('digitalProducts.errors.codesRequired');
  // Counts whatever codes are typed, also when they are extra ones for an existing product.
  if (codes.length > maximumCodesPerRequest)
    return fault('digitalProducts.errors.tooManyCodes', maximumCodesPerRequest);
  return null;
}

/** Whether the seller changed how an existing product is delivered, which takes the operators' settings. */
export const changesDelivery = (form: ProductForm, opened: ProductForm): boolean =>
  Object.keys(changedTerms(form, opened)).length > 0 ||
  form.digitalFile !== null ||
  form.privateLink.trim() !== '' ||
  accessCodesOf(form.accessCodesText).length > 0;

/** What of a product's delivery has reached the service. */
export type Delivered = Partial<Pick<ProductForm, 'privateLink' | 'accessCodesText' | 'digitalFile'>>;

/** The form without what was delivered: sent once more, a licence key would be sold twice. What is new stays. */
export function withoutDelivered(form: ProductForm, delivered: Delivered): ProductForm {
  // Takes out only the codes that were sent, so with A, B and C in the form and A and B delivered,
  // C remains. A field missing from `delivered` leaves its counterpart as it is. Files are
  // compared as objects: one that was picked anew in the meantime is another object and stays.
  const sent = accessCodesOf(delivered.accessCodesText ?? '');
  return {
    ...form,
    privateLink: form.privateLink === delivered.privateLink ? '' : form.privateLink,
    digitalFile: form.digitalFile === delivered.digitalFile ? null : form.digitalFile,
    accessCodesText: sent.length
      ? accessCodesOf(form.accessCodesText)
          .filter((code) => !sent.includes(code))
          .join('\n')
      : form.accessCodesText,
  };
}

/** Goes on where the last tier ended, at its price. */
export function nextTier({ priceTiers, moq, quantityIncrement }: ProductForm, key: string): PriceTier {
  const last = priceTiers.at(-1);
  // A smallest order that is empty or unreadable counts as 1, so that a tier can be added before
  // the rest is filled in.
  const least = Number(moq) || 1;
  // Never starts below the smallest order: with a last tier of 5, an order of at least 10 and
  // steps of 5, the new tier begins at 15.
  const from = Math.max(Number(last?.minQuantity) || least, least);
  return {
    key,
    minQuantity: String(from + (Number(quantityIncrement) || 1)),
    unitPrice: last?.unitPrice ?? '',
  };
}

const tiersOf = ({ priceTiers }: ProductForm) =>
  priceTiers.map(({ minQuantity, unitPrice }) => ({
    minQuantity: Number(minQuantity),
    unitPrice: amountOf(unitPrice),
  }));

/**
 * For wholesale the first tier's price stands for the product. Otherwise a price of 900 with a
 * sale at 800 gives 800 as the price and 900 as the regular one. The regular price is null and not
 * left out, so that the end of a sale is itself a change to send.
 */
function pricesOf(form: ProductForm, storeType: StoreType) {
  if (storeType === 'WHOLESALE') return { price: tiersOf(form)[0]?.unitPrice ?? 0, regularPrice: null };
  const price = amountOf(form.price);
  return form.saleEnabled
    ? { price: amountOf(form.salePrice), regularPrice: price }
    : { price, regularPrice: null };
}

/**
 * The switch may still be on from when the product was physical; a digital one goes out without
 * free shipping all the same.
 */
const shipsFree = ({ productType, freeShipping }: ProductForm) => productType === 'PHYSICAL' && freeShipping;

/**
 * Creating, updating and comparing all read the terms from here, so a space added at either end of
 * the instructions is no change.
 */
const digitalTermsOf = (form: ProductForm): DigitalTerms => ({
  customerInstructions: form.customerInstructions.trim(),
  downloadLimit: Number(form.downloadLimit),
  updatePolicy: form.updatePolicy,
});

/** The terms of the delivery, all or none of them. `opened` is the form before it was changed. */
export const changedTerms = (form: ProductForm, opened: ProductForm | null): Partial<DigitalTerms> =>
  changedSince(opened ? digitalTermsOf(opened) : {}, digitalTermsOf(form), [
    ['customerInstructions', 'downloadLimit', 'updatePolicy'],
  ]);

/** Pictures and a file can only be sent to a product that exists: until they are there, buyers do not see it. */
export const isFinishedLater = (form: ProductForm) =>
  form.pictures.length > 0 || (form.productType === 'DIGITAL' && form.deliveryMethod === 'FILE');

/**
 * Optional parts are spread in: false or an empty text adds no key, so a retail product has no
 * wholesale block and an empty pack size is simply absent. The product is created inactive when
 * `isFinishedLater` holds, even if the seller switched it on, and its pictures are left empty
 * here.
 */
export function createInputOf(form: ProductForm, storeType: StoreType): ShopProductCreateInput {
  const { deliveryMethod } = form;
  return {
    categoryId: form.categoryId,
    subcategoryId: form.subcategoryId,
    name: form.name.trim(),
    description: form.description.trim(),
    ...pricesOf(form, storeType),
    productType: form.productType,
    ...(storeType === 'WHOLESALE' && {
      wholesaleConfig: {
        saleUnit: form.saleUnit,
        ...(form.saleUnit === 'OTHER' && { saleUnitOther: form.saleUnitOther.trim() }),
        moq: Number(form.moq),
        ...(form.packSize.trim() && { packSize: form.packSize.trim() }),
        ...(form.quantityIncrement && { quantityIncrement: Number(form.quantityIncrement) }),
        priceTiers: tiersOf(form),
        stock: Number(form.stock),
      },
    }),
    ...(form.productType === 'DIGITAL' && {
      digitalConfig: {
        deliveryMethod,
        ...digitalTermsOf(form),
        ...(deliveryMethod === 'PRIVATE_LINK' && { privateLink: form.privateLink.trim() }),
        ...(deliveryMethod === 'ACCESS_CODE' && { accessCodes: accessCodesOf(form.accessCodesText) }),
      },
    }),
    isAvailable: form.isAvailable,
    freeShipping: shipsFree(form),
    isActive: !isFinishedLater(form) && form.isActive,
    imageUrls: [],
  };
}

/** What is only sent together. */
const TOGETHER: (keyof ShopProductUpdateInput)[][] = [
  ['categoryId', 'subcategoryId'],
  ['price', 'regularPrice'],
  [
    'wholesaleSaleUnit',
    'wholesaleSaleUnitOther',
    'wholesaleMoq',
    'wholesalePackSize',
    'wholesaleQuantityIncrement',
    'wholesalePriceTiers',
  ],
  ['digitalCustomerInstructions', 'digitalDownloadLimit', 'digitalUpdatePolicy'],
];

/**
 * What a save changes of a product that exists. `opened` is the form as the product filled it: whatever the seller left
 * alone may have been changed since, by a sale, by an administrator, on another phone.
 */
export const changesOf = (
  form: ProductForm,
  opened: ProductForm | null,
  storeType: StoreType,
  imageUrls: string[],
): ShopProductUpdateInput =>
  changedSince(
    opened ? { ...inputOf(opened, storeType), imageUrls: opened.pictures.map(({ uri }) => uri) } : {},
    { ...inputOf(form, storeType), imageUrls },
    TOGETHER,
  );

/**
 * Unlike the create input, an emptied text is sent as "" and an emptied increment as null, since a
 * key that is absent could not clear the stored value. Link, codes, file and delivery method are
 * not part of it, and `isActive` goes out as the seller set it.
 */
function inputOf(form: ProductForm, storeType: StoreType): ShopProductUpdateInput {
  const { customerInstructions, downloadLimit, updatePolicy } = digitalTermsOf(form);
  // Without a subcategory the category is left out as well, as the two only go together.
  return {
    ...(form.subcategoryId && { categoryId: form.categoryId, subcategoryId: form.subcategoryId }),
    name: form.name.trim(),
    description: form.description.trim(),
    ...pricesOf(form, storeType),
    isAvailable: form.isAvailable,
    freeShipping: shipsFree(form),
    isActive: form.isActive,
    ...(storeType === 'WHOLESALE' && {
      wholesaleSaleUnit: form.saleUnit,
      wholesaleSaleUnitOther: form.saleUnit === 'OTHER' ? form.saleUnitOther.trim() : '',
      wholesaleMoq: Number(form.moq),
      wholesalePackSize: form.packSize.trim(),
      wholesaleQuantityIncrement: form.quantityIncrement ? Number(form.quantityIncrement) : null,
      wholesalePriceTiers: tiersOf(form),
      stock: Number(form.stock),
    }),
    ...(form.productType === 'DIGITAL' && {
      digitalCustomerInstructions: customerInstructions,
      digitalDownloadLimit: downloadLimit,
      digitalUpdatePolicy: updatePolicy,
    }),
  };
}
