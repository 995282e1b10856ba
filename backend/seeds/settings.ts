/*
 * Builds the first settings of the service and writes them into its store. Five settings records
 * are merged with what is already held, so fillSettings can run again on a store in use without
 * undoing choices made there. The system_config documents take another path: seedSettings puts
 * them without looking at what is there. seedSettings runs the merge first, then writes those
 * documents, and plans the clean-up last, when the data_retention record is in place.
 */
import { FEATURE_DEFAULTS, type FeatureAvailability } from '@/rules/featureSwitches';
import type { RuntimeControls } from '@/content/contentConfig';
import type {
  AgentPayoutControls,
  DataRetentionSettings,
  PaymentProviderControls,
  SellerPayoutControls,
  ServiceControls,
} from '@/api/settings';
import { settingsRecordsOf, type Settings } from '../shared/settingsRecords';
import type { Service } from '../core/service';
import { planCleanUp } from '../shared/dataRetention';

/** Which areas and entries people see. Everything is open. */
const AVAILABILITY = Object.fromEntries(
  Object.keys(FEATURE_DEFAULTS).map((name) => [name, true]),
) as FeatureAvailability;

/** What else administrators set beside them, in the same record. */
const OPERATIONS: Omit<ServiceControls, keyof FeatureAvailability> = {
  maintenanceMode: false,
  paymentsEnabled: true,
  payoutsEnabled: true,
  registrationsEnabled: true,
  productEnquiryChatEnabled: true,
  transactionChatEnabled: true,
  usersCanCreateShops: true,
  shopRentCollectionEnabled: false,
  deliveryAgentDestinationLimit: 20,
  shopMonthlyFee: 10_000,
  shopTrialDays: 30,
};

const SELLER_PAYOUTS: SellerPayoutControls = {
  sellerPayoutMode: 'automatic',
  sellerPayoutsEnabled: true,
  sellerManualWithdrawalsEnabled: true,
  sellerMinimumWithdrawal: 5000,
};

const AGENT_PAYOUTS: AgentPayoutControls = {
  agentPayoutMode: 'automatic',
  agentPayoutsEnabled: true,
  agentManualWithdrawalsEnabled: true,
  agentCommissionEnabled: true,
  agentMinimumWithdrawal: 5000,
  agentCommissionRate: 10,
  agentCommissionMinimum: 500,
  agentCommissionMaximum: 0,
};

/**
 * Each nested object counts as a single field when fillSettings merges. A provider added here
 * therefore doesn't reach a record that already has its own providers map.
 */
const PROVIDERS: PaymentProviderControls = {
  controls: {
    activeProvider: 'clickpesa',
    activePayoutProvider: 'clickpesa',
    lastProviderError: '',
    lastProviderErrorProvider: '',
  },
  providers: {
    clickpesa: { message: 'Ready.', configured: true },
    snippe: { message: 'Ready.', configured: true },
    backup: { message: 'No credentials.', configured: false },
  },
  payoutProviders: {
    clickpesa: { message: 'Ready.', configured: true },
    snippe: { message: 'Ready.', configured: true },
  },
};

const RETENTION: DataRetentionSettings = {
  disputeMediaRetentionDays: 90,
  supportMediaRetentionDays: 90,
  automaticCleanupEnabled: true,
  lastCleanupAt: null,
  storageReclaimedBytes: 0,
  cleanupStatus: 'idle',
  cleanupVersion: 1,
  lastCleanupError: null,
};

/** The documents that every app reads by itself, under their ids. */
const SYSTEM_CONFIG: Record<string, RuntimeControls[keyof RuntimeControls]> = {
  campaign_banner: {
    enabled: false,
    badge: 'Mpya',
    title: '',
    message: '',
    actionLabel: 'TESOKA',
    actionRoute: '/create',
    startsAt: null,
    endsAt: null,
  },
  maintenance_notice: {
    enabled: false,
    title: 'Matengenezo ya Mfumo',
    message: 'Baadhi ya huduma zinaweza kuchelewa kwa muda.',
    severity: 'warning',
    blockApp: false,
  },
  feature_flags: {
    webAppEnabled: true,
    livePayments: true,
    voiceMessages: true,
    attachments: true,
    disputes: true,
    campaignBanner: true,
    maintenanceMode: false,
    partnerProgram: true,
  },
};

/**
 * The keys are the ids of the records, so renaming one starts a new record and leaves the old one
 * behind. The operations type leaves out the feature names, so neither part of service_controls
 * hides a field of the other.
 */
const FIRST_SETTINGS = {
  service_controls: { ...AVAILABILITY, ...OPERATIONS },
  seller_payouts: SELLER_PAYOUTS,
  agent_payouts: AGENT_PAYOUTS,
  payment_providers: PROVIDERS,
  data_retention: RETENTION,
};

/** Gives each setting that the records do not hold yet its first value: they may be older than the setting. */
export function fillSettings({ store }: Service): void {
  const records = settingsRecordsOf(store);
  for (const [id, fields] of Object.entries(FIRST_SETTINGS)) {
    // The order of the spreads decides who wins: first values, then held ones, then the id. A
    // record that holds only a sellerMinimumWithdrawal of 8000 keeps it and gains the other three
    // seller fields. A missing record spreads to nothing, and a field held as null stays null.
    records.put({ ...fields, ...records.get(id), id });
  }
}

export function seedSettings(service: Service): void {
  const { store } = service;
  fillSettings(service);
  for (const [id, fields] of Object.entries(SYSTEM_CONFIG)) {
    store.collection<Settings>('system_config').put({ id, ...fields });
  }
  planCleanUp(service);
}
