/*
 * Checks the path of a product form from what the seller types to what is sent: the faults that
 * hold it back, the tier that is added next, the money in which a stored product opens, and the
 * fields that a create or a save carries. Each case names only the fields that matter to it, and
 * the builder below lays them over an otherwise acceptable form. The save tests compare an opened
 * form with a changed copy of it, as the update itself does.
 */
import type { DigitalProductSettings } from '@/api/digitalProducts';
import type { ShopProduct } from '@/api/shops';

import {
  changesOf,
  createInputOf,
  detailsFault,
  digitalFault,
  emptyProductForm,
  formOfProduct,
  nextTier,
  type ProductForm,
} from './productForm';

/**
 * The name and description get past the length check that detailsFault makes first; with the empty
 * defaults every case would stop there. The fields of the case are spread last, so that they win.
 */
const form = (fields: Partial<ProductForm>): ProductForm => ({
  ...emptyProductForm(),
  name: 'Sabuni',
  description: 'Katoni ya miche 24',
  ...fields,
});
/**
 * Prices are given as texts because a case has to be able to leave one empty.
 */
const tiers = (...prices: [quantity: number, price: string][]) =>
  prices.map(([minQuantity, unitPrice], index) => ({
    key: String(index),
    minQuantity: String(minQuantity),
    unitPrice,
  }));

// The sale price has to be strictly lower: 900 beside 900 is a fault, 899 is none.
test.each<[string, Partial<ProductForm>, string | undefined]>([
  ['no price', { price: '0' }, 'lit.6d334b3759'],
  ['a sale at the full price', { price: '900', saleEnabled: true, salePrice: '900' }, 'sale'],
  ['a sale', { price: '900', saleEnabled: true, salePrice: '899' }, undefined],
])('a retail product with %s', (_what, fields, fault) => {
  const found = detailsFault(form(fields), 'RETAIL');
  // The sale fault is the one retail fault that carries `text` instead of `copy`, so it is folded
  // into one word for the table.
  expect(found?.text ? 'sale' : found?.copy).toBe(fault);
});

// Two tiers may share a price, so 500, 500, 450 passes. The repeated quantity comes with a lower
// price, which leaves its quantity as the only thing wrong. An increment of "0" is a filled-in
// text and is checked, where an empty one would be skipped.
test.each<[string, Partial<ProductForm>, string | undefined]>([
  ['prices that fall', { moq: '10', priceTiers: tiers([10, '500'], [20, '500'], [30, '450']) }, undefined],
  ['a quantity twice', { moq: '10', priceTiers: tiers([10, '500'], [10, '450']) }, 'deep.f22fe0bc8af7'],
  ['a price that rises', { moq: '10', priceTiers: tiers([10, '500'], [20, '550']) }, 'rises'],
  ['a tier without a price', { moq: '10', priceTiers: tiers([10, '500'], [20, '']) }, 'deep.abf29bf6cfb4'],
  ['another first quantity', { moq: '5', priceTiers: tiers([10, '500']) }, 'deep.65c0ec2fd009'],
  ['an order multiple of nothing', { quantityIncrement: '0' }, 'deep.026416d2efeb'],
  ['no smallest order', { moq: '' }, 'deep.449465b61569'],
])('a wholesale product with %s', (_what, fields, fault) => {
  const found = detailsFault(form(fields), 'WHOLESALE');
  expect(found?.words ? 'rises' : found?.copy).toBe(fault);
});

test('the next tier goes on where the last one ended, in whole orders', () => {
  const begun = form({ moq: '10', quantityIncrement: '5', priceTiers: tiers([10, '500']) });
  // 10 from the last tier plus the increment of 5 gives 15, and the price is carried over.
  expect(nextTier(begun, 'new')).toEqual({ key: 'new', minQuantity: '15', unitPrice: '500' });
});

test('prices are edited in the money in which they were typed, and never as shillings by mistake', () => {
  const product: ShopProduct = { id: 'p', shopId: 's', categoryId: 'c', name: 'n', price: 10_000 };
  const listed = { ...product, listingCurrency: 'kes', listingAmount: 512 };
  // This `toLocal` hands shillings back unchanged, so a price converted without a rate would show
  // up as 10000.
  const noRate = { currency: 'KES', localPerTzs: 0, toLocal: (tzs: number) => tzs };
  const withRate = { currency: 'KES', localPerTzs: 0.05, toLocal: (tzs: number) => tzs * 0.05 };
  expect(formOfProduct(listed, noRate)?.price).toBe('512');
  expect(createInputOf(formOfProduct(listed, noRate)!, 'RETAIL').price).toBe(512);
  expect(formOfProduct(product, noRate)).toBeNull();
  // Listed in another currency than the seller's, the 512 is ignored and 10,000 shillings at 0.05
  // give 500.
  expect(formOfProduct({ ...listed, listingCurrency: 'TZS' }, withRate)?.price).toBe('500');
});

/** Sent by calls of their own. */
const SENT_APART = ['pictures', 'deliveryMethod', 'privateLink', 'accessCodesText', 'digitalFile'];

// The names come from the empty form itself, so a field added there fails here until it is sent or
// listed as sent apart.
test.each(
  (Object.keys(emptyProductForm()) as (keyof ProductForm)[]).filter((name) => !SENT_APART.includes(name)),
)('what a seller types as %s is sent, for a new product and an old one', (name) => {
  // Makes a value that surely differs: a switch is flipped, the tiers are replaced, and a text
  // gets a 7 at its end, so "900" becomes "9007".
  const typed = ({ [name]: value }: ProductForm) =>
    typeof value === 'boolean' ? !value : name === 'priceTiers' ? tiers([1, '777']) : `${value as string}7`;
  // No single form sends every field: sale prices go out for retail, a unit's own name only with
  // "OTHER", the download terms only for digital goods. One form that shows the difference is
  // enough.
  const kinds: [ProductForm, 'RETAIL' | 'WHOLESALE'][] = [
    [form({ subcategoryId: 's', price: '900', saleEnabled: true, salePrice: '800' }), 'RETAIL'],
    [form({ subcategoryId: 's', saleUnit: 'OTHER' }), 'WHOLESALE'],
    [form({ subcategoryId: 's', productType: 'DIGITAL' }), 'RETAIL'],
  ];
  const isSent = (inputOf: (form: ProductForm, storeType: 'RETAIL' | 'WHOLESALE') => object) =>
    kinds.some(([opened, storeType]) => {
      const changed = { ...opened, [name]: name === 'productType' ? 'DIGITAL' : typed(opened) };
      return JSON.stringify(inputOf(changed, storeType)) !== JSON.stringify(inputOf(opened, storeType));
    });
  expect(isSent(createInputOf)).toBe(true);
  // With no opened form there is nothing to compare with, so the whole input counts as changed.
  expect(isSent((now, storeType) => changesOf(now, null, storeType, []))).toBe(true);
});

// Ending the sale moves 900 back into the price and empties the regular price, so both names go
// out. Stock belongs to no group and travels alone.
test.each<[string, 'RETAIL' | 'WHOLESALE', Partial<ProductForm>, string[]]>([
  ['nothing', 'WHOLESALE', {}, []],
  ['the stock', 'WHOLESALE', { stock: '40' }, ['stock']],
  ['the end of a sale', 'RETAIL', { saleEnabled: false }, ['price', 'regularPrice']],
  ['the subcategory', 'RETAIL', { subcategoryId: 's2' }, ['categoryId', 'subcategoryId']],
  ['a picture', 'RETAIL', { pictures: [] }, ['imageUrls']],
  [
    'the pack size',
    'WHOLESALE',
    { packSize: 'Miche 12' },
    [
      'wholesaleMoq',
      'wholesalePackSize',
      'wholesalePriceTiers',
      'wholesaleQuantityIncrement',
      'wholesaleSaleUnit',
      'wholesaleSaleUnitOther',
    ],
  ],
])('a save that changed %s sends only that, and what belongs to it', (_what, storeType, typed, names) => {
  const picture = { key: 'a', uri: 'https://example.com/a.png', remote: true };
  const sale = { price: '900', saleEnabled: true, salePrice: '800' };
  const opened = form({ ...sale, categoryId: 'c', subcategoryId: 's', pictures: [picture] });
  const now = { ...opened, ...typed };
  const imageUrls = now.pictures.map(({ uri }) => uri);
  expect(Object.keys(changesOf(now, opened, storeType, imageUrls)).sort()).toEqual(names);
});

test.each<[string, Partial<ShopProduct> | null, Partial<ProductForm>, string | undefined]>([
  ['new', null, {}, 'digitalProducts.errors.fileRequired'],
  ['whose file never arrived', { digitalCurrentVersion: 0 }, {}, 'digitalProducts.errors.fileRequired'],
  [
    'that gets its file now',
    { digitalCurrentVersion: 0 },
    { digitalFile: { uri: 'f', name: 'f' } },
    undefined,
  ],
  ['with a file', { digitalCurrentVersion: 1 }, {}, undefined],
])('a file product %s is asked for a file only where there is none', (_what, editing, fields, fault) => {
  // These settings let the form's own defaults, delivery by file and 5 downloads, pass the earlier
  // checks, so that only the missing file can be reported.
  const settings: DigitalProductSettings = {
    featureEnabled: true,
    allowedDeliveryMethods: ['FILE'],
    allowedMimeTypes: [],
    maximumUploadBytes: 1,
    maximumDownloadLimit: 20,
    defaultDownloadLimit: 5,
    maximumCodesPerRequest: 400,
  };
  const product = editing && { id: 'p', shopId: 's', categoryId: 'c', name: 'n', price: 1, ...editing };
  expect(digitalFault(form({ productType: 'DIGITAL', ...fields }), settings, product)?.text).toBe(fault);
});
