/*
 * Checks the prices and quantities that buyers see, at the edges where one rule gives way to the
 * next. The tier tests share one rising list.
 */
import {
  getProductDiscountPercent,
  getProductRegularPrice,
  normalizeShopStoreType,
  resolveWholesaleDisplayPrice,
  wholesaleQuantityIsValid,
  wholesaleTierRangeLabel,
} from './productPrices';

const TIERS = [
  { minQuantity: 10, unitPrice: 500 },
  { minQuantity: 50, unitPrice: 450 },
  { minQuantity: 100, unitPrice: 400 },
];

// Below the first tier, or for part of a piece, there is no price.
test.each([
  [49, 500],
  [50, 450],
  [250, 400],
  [5, undefined],
  [12.5, undefined],
])('%d pieces cost %d each', (quantity, unitPrice) => {
  expect(resolveWholesaleDisplayPrice(TIERS, quantity)?.unitPrice).toBe(unitPrice);
});

test('each tier names the quantities that it is for', () => {
  expect([0, 1, 2, 3].map((index) => wholesaleTierRangeLabel(TIERS, index))).toEqual([
    '10–49',
    '50–99',
    '100+',
    '',
  ]);
});

test('a quantity keeps to the minimum, the step and the stock', () => {
  const terms = { wholesaleMoq: 10, wholesaleQuantityIncrement: 5, stock: 100 };
  // 25 is the minimum of 10 plus three steps of 5, while 27 falls between steps and 105 exceeds
  // the stock.
  const valid = [5, 10, 25, 25.5, 27, 100, 105].filter((quantity) =>
    wholesaleQuantityIsValid(terms, quantity),
  );
  expect(valid).toEqual([10, 25, 100]);
  expect(wholesaleQuantityIsValid({ ...terms, wholesaleQuantityIncrement: null }, 27)).toBe(true);
  // Missing stock counts as 0, so no quantity is valid.
  expect(wholesaleQuantityIsValid({ wholesaleMoq: 10 }, 10)).toBe(false);
});

// A sale shows from 1 to 99 %: 99.9 would round to 100, and 9999.6 beside 10,000 to 0.
test.each([
  [8000, 10_000, 10_000, 20],
  [1, 1000, 1000, 99],
  [9999.6, 10_000, 10_000, 1],
  [100, 100, null, 0],
  [0, 100, null, 0],
  [100, null, null, 0],
])('at %d after %d, %d is struck through and the sale is %d %%', (price, regularPrice, struck, percent) => {
  expect(getProductRegularPrice({ price, regularPrice })).toBe(struck);
  expect(getProductDiscountPercent({ price, regularPrice })).toBe(percent);
});

test('a shop sells retail unless it says otherwise', () => {
  expect([' wholesale ', 'WHOLESALER', null].map(normalizeShopStoreType)).toEqual([
    'WHOLESALE',
    'RETAIL',
    'RETAIL',
  ]);
});
