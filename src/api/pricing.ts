import { localizedCopy } from '@/content/localizedCopy';
import { liveDocuments } from '@/platform/liveDocuments';
import {
  calculatePricingQuote,
  readPricingConfig,
  type LaunchMode,
  type PricingConfig,
  type PricingQuote,
} from '@/rules/pricing';

import { apiRequest } from './client';

let held: PricingConfig | null = null;

/** The fee tables of this run; they are read again only when forced. */
export async function getPricingConfig(force = false): Promise<PricingConfig> {
  if (held && !force) return held;
  const launchTexts = { title: localizedCopy('lit.b4d4d5c592'), message: localizedCopy('lit.3df94e03a4') };
  try {
    const [buyerPricing, sellerPricing, launchMode] = await Promise.all(
      ['buyer_pricing', 'seller_pricing', 'launch_mode'].map((id) => liveDocuments.get('system_config', id)),
    );
    held = readPricingConfig({ buyerPricing, sellerPricing, launchMode }, launchTexts);
    return held;
  } catch {
    // The built-in tables serve this quote only: the next one asks again.
    return (
      held ?? readPricingConfig({ buyerPricing: null, sellerPricing: null, launchMode: null }, launchTexts)
    );
  }
}

/** The fee tables as operators keep them; null until they could be read. */
export const peekPricingConfig = () => held;

export async function getPricingQuote(amountTzs: number): Promise<PricingQuote> {
  return calculatePricingQuote(amountTzs, await getPricingConfig());
}

export async function getLaunchMode(): Promise<LaunchMode> {
  return (await apiRequest<{ launchMode: LaunchMode }>('/settings/launch-mode')).launchMode;
}

export async function setLaunchMode(enabled: boolean): Promise<LaunchMode> {
  const change = { method: 'PATCH', body: JSON.stringify({ enabled }) };
  return (await apiRequest<{ launchMode: LaunchMode }>('/settings/launch-mode', change)).launchMode;
}
