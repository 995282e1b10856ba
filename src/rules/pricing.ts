/*
 * Turns operators' records into a checked pricing configuration and computes from it what a buyer
 * pays and a seller receives. Each fee table is accepted or replaced as a whole, so the quote can
 * rely on whole, ascending tiers without gaps. The launch mode travels with the configuration and
 * can set both fees to zero, while the quote still reports what they would have been.
 */
import { asRecord, isRecord } from './records';

/**
 * Both ends are included, and a null max leaves the tier open upwards. The fee is a fixed sum,
 * whatever the amount within the tier.
 */
export type BuyerProtectionTier = { min: number; max: number | null; fee: number };
/**
 * The rate is a percentage of the whole amount, so 2.5 means 2.5%, not a factor.
 */
export type SellerPayoutTier = { min: number; max: number | null; rate: number };

export type LaunchMode = {
  /** True makes both fees zero. */
  enabled: boolean;
  showFreeBadge: boolean;
  title: string;
  message: string;
  showAnnouncement: boolean;
};

export type PricingConfig = {
  buyerProtection: readonly BuyerProtectionTier[];
  sellerPayout: readonly SellerPayoutTier[];
  /**
   * The highest version among the accepted tables, at least 1; quotes carry it as pricingVersion.
   */
  version: number;
  launchMode: LaunchMode;
};

export type PricingQuote = {
  amount: number;
  buyerProtectionFee: number;
  buyerTotal: number;
  sellerPayoutFee: number;
  sellerNetAmount: number;
  /**
   * Filled in whether or not the launch is free; when fees are on, both of these equal the fees
   * charged.
   */
  buyerFeeWouldHaveBeen: number;
  sellerFeeWouldHaveBeen: number;
  pricingVersion: number;
  launchMode: LaunchMode;
};

/** The three records that operators keep, as the document database holds them. */
export type PricingDocuments = { buyerPricing: unknown; sellerPricing: unknown; launchMode: unknown };

export const DEFAULT_BUYER_TIERS: readonly BuyerProtectionTier[] = [
  { min: 1_000, max: 20_000, fee: 500 },
  { min: 20_001, max: 60_000, fee: 1_000 },
  { min: 60_001, max: 99_999, fee: 1_500 },
  { min: 100_000, max: 199_999, fee: 2_000 },
  { min: 200_000, max: 299_999, fee: 3_000 },
  { min: 300_000, max: 399_999, fee: 4_000 },
  { min: 400_000, max: 750_000, fee: 5_000 },
  { min: 750_001, max: 1_500_000, fee: 10_000 },
  { min: 1_500_001, max: 3_000_000, fee: 20_000 },
  { min: 3_000_001, max: 5_000_000, fee: 30_000 },
  { min: 5_000_001, max: 10_000_000, fee: 50_000 },
  { min: 10_000_001, max: 20_000_000, fee: 100_000 },
  { min: 20_000_001, max: 50_000_000, fee: 300_000 },
  { min: 50_000_001, max: 100_000_000, fee: 500_000 },
  { min: 100_000_001, max: null, fee: 1_000_000 },
];

/**
 * The last tier is closed, so larger amounts depend on the fallback in tierFor.
 */
export const DEFAULT_SELLER_TIERS: readonly SellerPayoutTier[] = [
  { min: 1, max: 100_000, rate: 2.5 },
  { min: 100_001, max: 300_000, rate: 2.3 },
  { min: 300_001, max: 500_000, rate: 2.2 },
  { min: 500_001, max: 1_000_000, rate: 2 },
  { min: 1_000_001, max: 3_000_000, rate: 1.8 },
  { min: 3_000_001, max: 5_000_000, rate: 1.7 },
  { min: 5_000_001, max: 10_000_000, rate: 1.6 },
  { min: 10_000_001, max: 999_999_999, rate: 1.5 },
];

/** Reads the operators' records; a side that is missing or damaged gets the built-in tiers. */
export function readPricingConfig(
  documents: PricingDocuments,
  launchTexts: { title: string; message: string } = { title: '', message: '' },
): PricingConfig {
  // The sides are read apart, so a damaged table on one does not discard the other.
  const buyer = readSide(documents.buyerPricing, ({ fee }) => isWhole(fee));
  const seller = readSide(documents.sellerPricing, ({ rate }) => isPercent(rate));
  return {
    buyerProtection: (buyer?.tiers as BuyerProtectionTier[] | undefined) ?? DEFAULT_BUYER_TIERS,
    sellerPayout: (seller?.tiers as SellerPayoutTier[] | undefined) ?? DEFAULT_SELLER_TIERS,
    version: Math.max(1, buyer?.version ?? 1, seller?.version ?? 1),
    launchMode: readLaunchMode(documents.launchMode, launchTexts),
  };
}

/**
 * Takes one tier for the whole amount instead of adding up tiers. With the built-in rates a seller
 * pays 2,500 on 100,000 but 2,300 on 100,001.
 */
export function calculatePricingQuote(amount: unknown, config: PricingConfig): PricingQuote {
  // Rounding comes first so that tiers and totals work on the same whole amount. Negative amounts
  // and anything that gives NaN become 0; numeric strings are accepted.
  const quoted = Math.max(0, Math.round(Number(amount) || 0));
  const buyerFee = tierFor(config.buyerProtection, quoted).fee;
  const sellerFee = Math.round(quoted * (tierFor(config.sellerPayout, quoted).rate / 100));
  const free = config.launchMode.enabled;
  return {
    amount: quoted,
    buyerProtectionFee: free ? 0 : buyerFee,
    buyerTotal: quoted + (free ? 0 : buyerFee),
    sellerPayoutFee: free ? 0 : sellerFee,
    sellerNetAmount: Math.max(0, quoted - (free ? 0 : sellerFee)),
    buyerFeeWouldHaveBeen: buyerFee,
    sellerFeeWouldHaveBeen: sellerFee,
    pricingVersion: config.version,
    launchMode: config.launchMode,
  };
}

/** Amounts below the first tier pay the first, amounts above a closed last one the last. */
function tierFor<Tier extends { min: number; max: number | null }>(
  tiers: readonly Tier[],
  amount: number,
): Tier {
  // Looking at max alone is enough because tiers ascend without gaps: the first whose end is not
  // passed is the right one. With the built-in buyer tiers, 500 thus lands in the tier that starts
  // at 1,000.
  const tier = tiers.find(({ max }) => max === null || amount <= max) ?? tiers.at(-1);
  if (!tier) throw new Error('A fee table has at least one tier.');
  return tier;
}

/**
 * Returns null for anything doubtful, which makes the caller use the built-in tiers. The tiers
 * come back as the document's own array, not a copy, and the caller's check decides what a valid
 * price is.
 */
function readSide(
  document: unknown,
  priced: (tier: Record<string, unknown>) => boolean,
): { tiers: unknown[]; version: number } | null {
  if (!isRecord(document)) return null;
  const { currency, tiers, cmsVersion, version } = document;
  // A record that names no currency passes; only a different one is refused.
  if (typeof currency === 'string' && currency !== 'TZS') return null;
  if (!Array.isArray(tiers) || tiers.length < 1 || tiers.length > 200) return null;
  // Tiers are checked in order and the first bad one ends the loop, so the previous tier is known
  // to be a record when its max is read.
  const valid = tiers.every((tier: unknown, index) => {
    if (!isRecord(tier) || !isWhole(tier.min) || !priced(tier)) return false;
    // An open end must be written as null; a missing max is refused. A tier may cover a single
    // amount, with min equal to max.
    if (tier.max !== null && !(isWhole(tier.max) && tier.max >= tier.min)) return false;
    // No gaps, no overlaps, and nothing after an open tier.
    return index === 0 || tier.min - 1 === (tiers[index - 1] as { max: unknown }).max;
  });
  // The first whole number wins, cmsVersion before version, and 0 counts as one.
  return valid ? { tiers, version: [cmsVersion, version].find(isWhole) ?? 1 } : null;
}

function readLaunchMode(document: unknown, texts: { title: string; message: string }): LaunchMode {
  const given = asRecord(document);
  // Without a record the service is free: operators switch fees on.
  const flag = (value: unknown) => (typeof value === 'boolean' ? value : true);
  // Texts are trimmed; blank ones and other types give way to the caller's text.
  const text = (value: unknown, otherwise: string) =>
    (typeof value === 'string' && value.trim()) || otherwise;
  return {
    enabled: flag(given.enabled),
    showFreeBadge: flag(given.showFreeBadge),
    title: text(given.title, texts.title),
    message: text(given.message, texts.message),
    showAnnouncement: flag(given.showAnnouncement),
  };
}

/**
 * Beyond the safe integers, neighbouring numbers blur, and the test that a tier starts one above
 * the last would lose its meaning.
 */
function isWhole(value: unknown): value is number {
  return typeof value === 'number' && Number.isSafeInteger(value) && value >= 0;
}

/**
 * Fractions such as 2.5 are allowed, and NaN fails both comparisons. The cap of 100 keeps a fee
 * from exceeding the amount.
 */
function isPercent(value: unknown): boolean {
  return typeof value === 'number' && value >= 0 && value <= 100;
}
