/*
 * Reads and changes the settings that administrators control, and keeps four on/off statuses that
 * the rest of the app asks for often. Those four go through `serviceStatus`, which holds the last
 * answer and shares a running request; the other settings are requested directly.
 * `updateServiceControls` ties the two together: after the service has accepted a change, it
 * clears or overwrites the statuses concerned. A new held status therefore needs its own line
 * there, or this device goes on showing the old state until it is no longer fresh.
 */
import { isFeatureSwitch, type FeatureAvailability } from '@/rules/featureSwitches';
import { isRecord } from '@/rules/records';
import { readSwitches } from '@/rules/switches';

import { apiRequest } from './core/client';
import { send } from './core/send';
import { clearFeatureAvailabilityCache } from './featureAvailability';
import { serviceStatus } from './serviceStatus';

/**
 * Serves three ends: the values for missing switches, the names in `MarketplaceFeatureStatus`, and
 * the test in `updateServiceControls` for which changes clear the status. A name added here counts
 * in all three.
 */
const MARKETPLACE_DEFAULTS = {
  onlineCourseMarketplaceEnabled: false,
  wholesaleMarketplaceEnabled: false,
  retailMarketplaceVisible: true,
  wholesaleMarketplaceVisible: true,
  onlineCourseMarketplaceVisible: true,
};

/** These open the marketplace's sections; the others only show them. */
const SECTION_SWITCHES = ['onlineCourseMarketplaceEnabled', 'wholesaleMarketplaceEnabled'];

/** Which sections the marketplace offers. */
export type MarketplaceFeatureStatus = Record<keyof typeof MARKETPLACE_DEFAULTS, boolean>;

/**
 * Has no `stored`, so after a restart of the app there is no last answer until the service has
 * been asked.
 */
const tesoka = serviceStatus({
  path: '/settings/tesoka-status',
  freshMs: 60_000,
  // Only a real `true` switches it on; a missing field or the text "yes" reads as `false`.
  read: (reply) => reply.tesokaEnabled === true,
});

const delivery = serviceStatus({
  path: '/settings/delivery-service-status',
  freshMs: 60_000,
  read: (reply) => reply.vumaroDeliveryEnabled === true,
});

const shops = serviceStatus({
  path: '/settings/shops-service-status',
  freshMs: 300_000,
  read: (reply) => reply.vumaroShopsEnabled === true,
  stored: {
    key: '@vumaro/service-controls/shops-status/v1',
    // `false` is a proper stored answer; null alone means that the copy is no use.
    restore: (value) => (typeof value === 'boolean' ? value : null),
  },
});

const marketplace = serviceStatus({
  path: '/settings/marketplace-feature-status',
  freshMs: 300_000,
  read: (reply) => readSwitches(MARKETPLACE_DEFAULTS, reply),
  stored: {
    key: '@vumaro/service-controls/marketplace-feature-status/v1',
    // Both section switches must be there as booleans, or the whole copy is dropped. The
    // `…Visible` ones may be missing, as in a copy with just the two, and are then filled from the
    // defaults.
    restore: (value) =>
      isRecord(value) && SECTION_SWITCHES.every((name) => typeof value[name] === 'boolean')
        ? readSwitches(MARKETPLACE_DEFAULTS, value)
        : null,
  },
});

/**
 * `force` passes over a fresh held answer, yet still joins a request that is already under way.
 */
export const getTesokaStatus = (force?: boolean) => tesoka.get(force);
export const getVumaroDeliveryStatus = (force?: boolean) => delivery.get(force);

export const getVumaroShopsStatus = (force?: boolean) => shops.get(force);
/**
 * Answers at once and without a request: null while nothing is held, otherwise the last value,
 * even one past its five minutes.
 */
export const peekVumaroShopsStatus = () => shops.peek();
/**
 * Looks on the device but never asks the service, so it too may give an old value, or null.
 */
export const hydrateVumaroShopsStatusCache = () => shops.hydrate();

export const getMarketplaceFeatureStatus = (force?: boolean) => marketplace.get(force);
export const peekMarketplaceFeatureStatus = () => marketplace.peek();
export const hydrateMarketplaceFeatureStatusCache = () => marketplace.hydrate();
export const marketplaceStatusQuery = marketplace.query;

/** Every switch that administrators set. Most of them reach people through `FeatureAvailability`. */
export type ServiceControls = Omit<
  FeatureAvailability,
  'employeeManagementEnabled' | 'digitalProductsEnabled'
> & {
  maintenanceMode: boolean;
  paymentsEnabled: boolean;
  payoutsEnabled: boolean;
  registrationsEnabled: boolean;
  productEnquiryChatEnabled: boolean;
  transactionChatEnabled: boolean;
  usersCanCreateShops: boolean;
  shopRentCollectionEnabled: boolean;
  /** The most destinations that a delivery agent may keep, 1 to 500. */
  deliveryAgentDestinationLimit: number;
  /** Whole TZS. */
  shopMonthlyFee: number;
  shopTrialDays: number;
};

/**
 * Goes past the held statuses and leaves them as they are.
 */
export async function getServiceControls(): Promise<ServiceControls> {
  return (await apiRequest('/settings/service-controls')).controls;
}

/** The administrator's own app sees the change at once: only what it concerns is asked for anew. */
export async function updateServiceControls(changes: Partial<ServiceControls>): Promise<ServiceControls> {
  // Comes before any clearing: when the request fails, the error leaves here and all held statuses
  // stay untouched.
  const { controls } = await send('PATCH', '/settings/service-controls', changes);
  // Names the switches that were sent, whether or not their value is new. `{ shopTrialDays: 10 }`
  // gives an empty list, so nothing is cleared.
  const switched = Object.keys(changes).filter(
    (name) => typeof changes[name as keyof ServiceControls] === 'boolean',
  );
  if (switched.includes('tesokaEnabled')) tesoka.clear();
  if (switched.includes('vumaroDeliveryEnabled')) delivery.clear();
  // Set and not cleared, so that `peekVumaroShopsStatus` has the new value right away instead of
  // null. It is the value that was sent, not the one in the reply.
  if (typeof changes.vumaroShopsEnabled === 'boolean') shops.set(changes.vumaroShopsEnabled);
  if (switched.some((name) => name in MARKETPLACE_DEFAULTS)) marketplace.clear();
  // Shops and courses ask the marketplace's status for their sections, and the dashboard asks at every visit.
  if (switched.some((name) => isFeatureSwitch(name) && !SECTION_SWITCHES.includes(name))) {
    clearFeatureAvailabilityCache();
  }
  // The controls as the service answered them, not the changes merged on this side.
  return controls;
}

export type PayoutMode = 'automatic' | 'manual';

export type SellerPayoutControls = {
  sellerPayoutMode: PayoutMode;
  sellerPayoutsEnabled: boolean;
  sellerManualWithdrawalsEnabled: boolean;
  /** Whole TZS. */
  sellerMinimumWithdrawal: number;
};

export async function getSellerPayoutControls(): Promise<SellerPayoutControls> {
  return (await apiRequest('/settings/seller-payout-controls')).controls;
}

/**
 * Sends just the fields that are given. No held status depends on payout controls, so there is
 * nothing to clear afterwards.
 */
export async function updateSellerPayoutControls(changes: Partial<SellerPayoutControls>) {
  return (await send('PATCH', '/settings/seller-payout-controls', changes)).controls;
}

export type AgentPayoutControls = {
  agentPayoutMode: PayoutMode;
  agentPayoutsEnabled: boolean;
  agentManualWithdrawalsEnabled: boolean;
  agentCommissionEnabled: boolean;
  agentMinimumWithdrawal: number;
  /** Percent, fractions allowed. */
  agentCommissionRate: number;
  agentCommissionMinimum: number;
  /** 0 stands for no maximum. */
  agentCommissionMaximum: number;
};

export async function getAgentPayoutControls(): Promise<AgentPayoutControls> {
  return (await apiRequest('/settings/agent-payout-controls')).controls;
}

export async function updateAgentPayoutControls(changes: Partial<AgentPayoutControls>) {
  return (await send('PATCH', '/settings/agent-payout-controls', changes)).controls;
}

export type PayoutProvider = 'clickpesa' | 'snippe';
/**
 * `backup` can take payments but not pay out, which is why `payoutProviders` has no entry for it.
 */
export type PaymentProvider = PayoutProvider | 'backup';
type ProviderState = { message: string; configured: boolean };

export type PaymentProviderControls = {
  controls: {
    activeProvider: PaymentProvider;
    activePayoutProvider: PayoutProvider;
    lastProviderError: string;
    lastProviderErrorProvider: string;
  };
  providers: Record<PaymentProvider, ProviderState>;
  payoutProviders: Record<PayoutProvider, ProviderState>;
};

const PROVIDERS_PATH = '/settings/payment-provider-controls';

export const getPaymentProviderControls = () => apiRequest(PROVIDERS_PATH);

/**
 * This and the next function patch the same path with one field each, so choosing a provider for
 * payments does not send a choice for payouts.
 */
export const updatePaymentProviderControls = (activeProvider: PaymentProvider) =>
  send('PATCH', PROVIDERS_PATH, { activeProvider });

export const updatePayoutProviderControls = (activePayoutProvider: PayoutProvider) =>
  send('PATCH', PROVIDERS_PATH, { activePayoutProvider });

export type SystemHealth = {
  status: string;
  responseTimeMs: number;
  checkedAt: string;
  services: Record<string, { status: string }>;
};

export const getSystemHealth = () => apiRequest('/settings/health');

export type DataRetentionSettings = {
  disputeMediaRetentionDays: number;
  supportMediaRetentionDays: number;
  automaticCleanupEnabled: boolean;
  lastCleanupAt: string | null;
  storageReclaimedBytes: number;
  cleanupStatus: string;
  cleanupVersion: string | number;
  lastCleanupError: string | null;
};

/**
 * One run's outcome beside the settings; `storageReclaimedBytes` occurs in both, so take care
 * which one is shown.
 */
export type DataRetentionRunResult = {
  retention: DataRetentionSettings;
  result: {
    status: string;
    message: string;
    disputesProcessed: number;
    supportCasesProcessed: number;
    attachmentsArchived: number;
    storageReclaimedBytes: number;
    errors: unknown[];
  };
};

export async function getDataRetention(): Promise<DataRetentionSettings> {
  return (await apiRequest('/settings/data-retention')).retention;
}

/**
 * Of the retention settings only this switch can be changed from here; the numbers of days are
 * only read.
 */
export async function updateDataRetention(automaticCleanupEnabled: boolean) {
  const changes = { automaticCleanupEnabled };
  return (await send('PATCH', '/settings/data-retention', changes)).retention;
}

/**
 * The body is empty: a run takes no choices from the caller.
 */
export const runDataRetentionCleanup = () => send('POST', '/settings/data-retention/run', {});
