import { localizedCopy } from '@/content/localizedCopy';
import { liveDocuments } from '@/platform/liveDocuments';
import {
  calculatePricingQuote,
  readPricingConfig,
  type LaunchMode,
  type PricingConfig,
  type PricingQuote,
} from '@/rules/pricing';

import { apiRequest } from './core/client';
import { keepForTheRun, queryClient } from './core/queryClient';

/** The fee tables for `useScreenQuery`: those of this run, until something has them read again. */
export const pricingConfigQuery = { queryKey: ['fee tables'], queryFn: readTables, staleTime: Infinity };
keepForTheRun(pricingConfigQuery.queryKey);

/**
 * The fee tables of this run; they are read again only when forced. Fails when none could be read yet: a price worked
 * out without them would be refused as an old one.
 */
export async function getPricingConfig(force = false): Promise<PricingConfig> {
  try {
    return await queryClient.fetchQuery({ ...pricingConfigQuery, staleTime: force ? 0 : Infinity });
  } catch (error) {
    const held = queryClient.getQueryData<PricingConfig>(pricingConfigQuery.queryKey);
    if (!held) throw error;
    return held;
  }
}

export async function getPricingQuote(amountTzs: number): Promise<PricingQuote> {
  return calculatePricingQuote(amountTzs, await getPricingConfig());
}

export async function getLaunchMode(): Promise<LaunchMode> {
  return (await apiRequest('/settings/launch-mode')).launchMode;
}

export async function setLaunchMode(enabled: boolean): Promise<LaunchMode> {
  const change = { method: 'PATCH', body: JSON.stringify({ enabled }) } as const;
  return (await apiRequest('/settings/launch-mode', change)).launchMode;
}

async function readTables(): Promise<PricingConfig> {
  const names = ['buyer_pricing', 'seller_pricing', 'launch_mode'];
  return toPricingConfig(await Promise.all(names.map((id) => liveDocuments.get('system_config', id))));
}

function toPricingConfig([buyerPricing, sellerPricing, launchMode]: unknown[]): PricingConfig {
  const launchTexts = { title: localizedCopy('lit.b4d4d5c592'), message: localizedCopy('lit.3df94e03a4') };
  return readPricingConfig({ buyerPricing, sellerPricing, launchMode }, launchTexts);
}
