import { ApiError, apiRequest, type ApiRequestOptions } from './core/client';
import { listOf, withQuery } from './core/paging';
import { sendSurely } from './core/sendSurely';
import { getDigitalProductSettings } from './digitalProducts';
import { getFeatureAvailability } from './featureAvailability';
import * as onDevice from './healthPreview';
import type { Reply } from './replies';

/** The area's records stay on the device and never reach the service. Only for trying the area out. */
export const healthLocalPreviewEnabled = __DEV__ && process.env.EXPO_PUBLIC_HEALTH_PREVIEW === '1';

/** Everything the area knows of a person. Dates are days in Tanzania as YYYY-MM-DD, times are in UTC. */
export type HealthSummary = {
  schemaVersion: number;
  /** The day for which it was worked out. Screens go by it, not by the phone's clock. */
  today: string;
  profile: HealthProfile;
  /** The oldest first. */
  cycles: HealthCycle[];
  cycleInsights: CycleInsights;
  /** The oldest first. */
  weights: WeightRecord[];
  weightInsights: WeightInsights;
  pregnancy: PregnancyState;
  /** Null unless pregnancy mode is on. */
  pregnancyInsights: PregnancyInsights | null;
};

export type HealthProfile = {
  heightCm: number | null;
  fertilityMode: 'trying_to_conceive' | 'family_planning' | null;
  weightGoal: 'lose' | 'gain' | 'maintain' | null;
  notificationPreferences: HealthReminderPreferences;
};

export type HealthReminderPreferences = Record<
  'fertileWindow' | 'ovulation' | 'expectedPeriod' | 'pregnancyWeek' | 'weightCheckIn',
  boolean
>;

/** One period. */
export type HealthCycle = {
  id: string;
  startDate: string;
  /** Null while it goes on, and for past ones, of which only the start is known. */
  endDate: string | null;
  source: 'today_click' | 'historical_setup';
  createdAt: string;
  updatedAt: string;
};

/** What the last twelve cycles tell. All dates but that of the latest start are estimates. */
export type CycleInsights = {
  recordedCycles: number;
  intervalCount: number;
  averageCycleDays: number;
  variabilityDays: number;
  personalized: boolean;
  confidence: 'high' | 'medium' | 'low';
  latestCycleStart: string | null;
  currentCycleDay: number | null;
  periodActive: boolean;
  nextPeriodDate: string | null;
  fertileWindowStart: string | null;
  fertileWindowEnd: string | null;
  ovulationDate: string | null;
  cycleStatus: 'insufficient' | 'changed' | 'usual';
};

export type WeightRecord = { id: string; weightKg: number; recordedDate: string; recordedAt: string };

export type BmiCategory = 'below_common_range' | 'common_range' | 'above_common_range';

export type WeightInsights = {
  recordedWeights: number;
  startingWeightKg: number | null;
  currentWeightKg: number | null;
  previousWeightKg: number | null;
  changeKg: number;
  lastChangeKg: number;
  movingTowardGoal: boolean | null;
  bmi: { bmi: number; category: BmiCategory } | null;
};

export type PregnancyState = {
  active: boolean;
  lastPeriodStartDate: string | null;
  activatedAt: string | null;
  updatedAt: string | null;
  /** The day on which the last one ended that had lasted long enough to change the weight. */
  endedDate: string | null;
};

export type PregnancyInsights = {
  lastPeriodStartDate: string;
  completedWeeks: number;
  dayOfWeek: number;
  displayWeek: number;
  estimatedDueDate: string;
};

/** `idempotent`: the same was recorded already. */
export type HealthWriteResult = { summary: HealthSummary; idempotent: boolean };

export type HealthTopicId =
  | 'uzazi'
  | 'uzito'
  | 'afya-ya-mwanamke'
  | 'afya-ya-mwanaume'
  | 'lishe'
  | 'tiba-asilia'
  | 'ndoa-mahusiano'
  | 'wellness-kila-siku';

export type HealthTopic = { id: HealthTopicId; label: string };

/** A product of the shops as the health area shows it. The price is in whole shillings. */
export type WellnessProduct = {
  id: string;
  name: string;
  description: string;
  price: number;
  imageUrl: string | null;
  shopName: string;
};

export type HealthLibraryProduct = WellnessProduct & {
  regularPrice: number | null;
  categoryId: string;
  categoryName: string;
  subcategoryId: string | null;
  subcategoryName: string | null;
  topics: HealthTopicId[];
  productType: 'DIGITAL';
  status: 'PUBLISHED';
  productDetailsRoute: '/shops/product-details';
};

export type HealthLibrary = {
  /** False while no digital products are offered; there is nothing in it then. */
  commerceEnabled: boolean;
  source: string;
  /** Those that at least one book has. */
  topics: HealthTopic[];
  products: HealthLibraryProduct[];
};

type LibraryQuery = { topic?: string; limit?: number };

/** Nobody shares the answer with an earlier question: it may be older than the last thing recorded. */
const NEWEST = { cache: 'no-store' } as const;

export const getHealthSummary = (): Promise<HealthSummary> =>
  healthLocalPreviewEnabled ? onDevice.getLocalHealthSummary() : askSummary('/summary', NEWEST);

export const updateHealthProfile = (partial: Partial<HealthProfile>): Promise<HealthSummary> =>
  healthLocalPreviewEnabled
    ? onDevice.updateLocalHealthProfile(partial)
    : change('/profile', sending('PATCH', partial));

export const startPeriodToday = (): Promise<HealthWriteResult> =>
  healthLocalPreviewEnabled ? onDevice.startLocalPeriodToday() : record('/cycles/start', {});

export const saveHistoricalPeriodStart = (startDate: string): Promise<HealthWriteResult> =>
  healthLocalPreviewEnabled
    ? onDevice.saveLocalHistoricalPeriod(startDate)
    : record('/cycles/historical', { startDate });

export const endPeriodToday = (): Promise<HealthWriteResult> =>
  healthLocalPreviewEnabled ? onDevice.endLocalPeriodToday() : record('/cycles/end', {});

export const saveWeightToday = (weightKg: number): Promise<HealthWriteResult> =>
  healthLocalPreviewEnabled ? onDevice.saveLocalWeightToday(weightKg) : record('/weights', { weightKg });

export const activatePregnancy = (lastPeriodStartDate: string): Promise<HealthSummary> =>
  healthLocalPreviewEnabled
    ? onDevice.activateLocalPregnancy(lastPeriodStartDate)
    : change('/pregnancy', sending('POST', { lastPeriodStartDate }));

export const deactivatePregnancy = (): Promise<HealthSummary> =>
  healthLocalPreviewEnabled
    ? onDevice.deactivateLocalPregnancy()
    : change('/pregnancy', { method: 'DELETE' });

export async function deleteMyHealthData(): Promise<void> {
  if (healthLocalPreviewEnabled) await onDevice.deleteLocalHealthData();
  else await sendSurely(() => ask('/data', { method: 'DELETE' }));
}

/** Products are no private records: they come from the service in any case. */
export async function getWellnessProducts(area: 'fertility' | 'weight'): Promise<WellnessProduct[]> {
  const { products } = await ask(`/wellness-products?area=${area}`);
  return listOf(products);
}

export async function getHealthLibrary({ topic, limit }: LibraryQuery): Promise<HealthLibrary> {
  const query = { limit: limit || 24, topic };
  if (!healthLocalPreviewEnabled) return ask(withQuery('/library', query), NEWEST);
  const { featureEnabled } = await getDigitalProductSettings();
  return onDevice.getLocalPreviewHealthLibrary({ ...query, commerceEnabled: featureEnabled });
}

/** What was sent and never answered: if the service knows of it, then from that very attempt. */
const unanswered = new Set<string>();

function record(
  path: '/cycles/start' | '/cycles/historical' | '/cycles/end' | '/weights',
  entry: object,
): Promise<HealthWriteResult> {
  const sent = path + JSON.stringify(entry);
  return sendSurely(async () => {
    const repeats = unanswered.has(sent);
    unanswered.add(sent);
    const result = await ask(path, sending('POST', entry));
    unanswered.delete(sent);
    return { ...result, idempotent: result.idempotent && !repeats };
  });
}

const change = (path: '/profile' | '/pregnancy', options: ApiRequestOptions) =>
  sendSurely(() => askSummary(path, options));

async function askSummary<Path extends string, Method extends string>(
  path: Path,
  options: ApiRequestOptions<Method>,
): Promise<HealthSummary> {
  return ((await ask(path, options)) as Reply<'GET', '/health/summary'>).summary;
}

async function ask<Path extends string, Method extends string = 'GET'>(
  path: Path,
  options?: ApiRequestOptions<Method>,
) {
  try {
    return await apiRequest(`/health${path}`, options);
  } catch (error) {
    // The operators have closed the area since the switches were read; the screens leave once they know.
    if (error instanceof ApiError && error.code === 'HEALTH_DISABLED') void getFeatureAvailability(true);
    throw error;
  }
}

const sending = <Method extends 'POST' | 'PATCH'>(method: Method, body: object) => ({
  method,
  body: JSON.stringify(body),
});
