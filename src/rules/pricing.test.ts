/*
 * Checks the fees on both sides of a transaction and how operators' records are accepted or
 * refused. Most cases go through a helper that switches the free launch off, since a missing
 * launch record would make every fee zero.
 */
import {
  calculatePricingQuote,
  DEFAULT_BUYER_TIERS,
  DEFAULT_SELLER_TIERS,
  readPricingConfig,
} from './pricing';

const read = (documents: { buyerPricing?: unknown; sellerPricing?: unknown; launchMode?: unknown } = {}) =>
  readPricingConfig({
    buyerPricing: null,
    sellerPricing: null,
    launchMode: { enabled: false },
    ...documents,
  });

// Rows sit on tier borders and rounding points. 20,000.5 becomes 20,001 first and so moves into
// the 1,000 fee; 1,020 at 2.5% is 25.5, which rounds to 26. A thousand million lies above the last
// seller tier and still pays its 1.5%. Text that is no number counts as 0, yet the buyer's lowest
// fee remains.
test.each([
  // amount, buyer pays, seller gets
  [1, 501, 1],
  [999, 1_499, 974],
  [1_020, 1_520, 994],
  [20_000, 20_500, 19_500],
  [20_000.5, 21_001, 19_501],
  [60_000, 61_000, 58_500],
  [60_001, 61_501, 58_501],
  [150_000, 152_000, 146_550],
  [1_234_567, 1_244_567, 1_212_345],
  [1_000_000_000, 1_001_000_000, 985_000_000],
  ['no number', 500, 0],
])('a transaction of %p costs %p and brings the seller %p', (amount, buyerTotal, sellerNetAmount) => {
  expect(calculatePricingQuote(amount, read())).toMatchObject({ buyerTotal, sellerNetAmount });
});

test('a free launch takes no fee and says what it would have been', () => {
  // Nobody has switched fees on.
  const quote = calculatePricingQuote(50_000, read({ launchMode: null }));
  expect(quote).toMatchObject({
    buyerTotal: 50_000,
    sellerNetAmount: 50_000,
    buyerFeeWouldHaveBeen: 1_000,
    sellerFeeWouldHaveBeen: 1_250,
  });
});

test('a damaged fee table is replaced whole, and leaves the other side alone', () => {
  const seller = { tiers: [{ min: 0, max: null, rate: 1.5 }], version: 2 };
  // In order: no tiers, no max, max below min, a fractional fee, a gap at 11, a tier after an open
  // one, and a foreign currency.
  const damaged = [
    { tiers: [] },
    { tiers: [{ min: 0, fee: 5 }] },
    { tiers: [{ min: 10, max: 5, fee: 5 }] },
    { tiers: [{ min: 0, max: null, fee: 2.5 }] },
    {
      tiers: [
        { min: 0, max: 10, fee: 5 },
        { min: 12, max: null, fee: 6 },
      ],
    },
    {
      tiers: [
        { min: 0, max: null, fee: 5 },
        { min: 1, max: null, fee: 6 },
      ],
    },
    { tiers: [{ min: 0, max: null, fee: 5 }], currency: 'KES' },
  ];
  for (const buyerPricing of damaged) {
    const config = read({ buyerPricing, sellerPricing: seller });
    expect(config).toMatchObject({
      buyerProtection: DEFAULT_BUYER_TIERS,
      sellerPayout: seller.tiers,
      version: 2,
    });
  }
  // The refused seller table adds no version of its own, and cmsVersion goes before version, hence
  // 7.
  const sound = { tiers: [{ min: 0, max: null, fee: 5 }], cmsVersion: 7, version: 3 };
  expect(
    read({ buyerPricing: sound, sellerPricing: { tiers: [{ min: 0, max: null, rate: 101 }] } }),
  ).toMatchObject({
    buyerProtection: sound.tiers,
    sellerPayout: DEFAULT_SELLER_TIERS,
    version: 7,
  });
});
