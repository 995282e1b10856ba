import { localizedCopy } from '@/content/localizedCopy';
import { keyValueStore } from '@/platform/keyValueStore';
import { mobileSafeLogger } from '@/platform/logger';
import { builtInRuntime } from '@/rules/celebrations';
import { asRecord, isRecord } from '@/rules/records';

import { apiRequest, isInactivityExpired } from './core/client';
import { withQuery } from './core/paging';
import { send } from './core/send';

export type CelebrationContext = 'dashboard_first_time' | 'dashboard_returning' | 'payment_protected_success';

export type CelebrationAnimation = {
  animationId: string;
  name: string;
  /** Shown by the app itself, or a document that the animation player plays. */
  sourceType: 'built_in' | 'remote_asset';
  engine?: string;
  /** The style of the particles. */
  builtInType?: string;
  supportedContexts?: CelebrationContext[];
  configuration: {
    durationSeconds?: number;
    /** 0 to 1. */
    intensity?: number;
    /** 1 is normal. */
    speed?: number;
    particleCount?: number;
    particleSize?: number;
    direction?: 'up' | 'down' | 'radial';
    fadeOutMilliseconds?: number;
    /** 0 to 1. */
    density?: number;
    loop?: boolean;
  };
  supportedPlatforms?: string[];
  reducedMotionCompatible?: boolean;
  status?: string;
  version: number;
  isApproved?: boolean;
  /** Of the remote document; without one the entry's own version counts. */
  assetVersion?: number | string;
  checksum?: string;
};

/** Which animation plays when, for how long, and the catalogue of them. */
export type CelebrationRuntime = {
  configuration: {
    dashboardWelcomeEnabled?: boolean;
    firstTimeWelcomeEnabled?: boolean;
    returningWelcomeEnabled?: boolean;
    paymentSuccessCelebrationEnabled?: boolean;
    returningAfterDays?: number;
    dashboardFirstTimeAnimationId?: string;
    dashboardReturningAnimationId?: string;
    paymentSuccessAnimationId?: string;
    reducedMotionAnimationId?: string;
    fallbackAnimationId?: string;
    dashboardDurationSeconds?: number;
    paymentSuccessDurationSeconds?: number;
    allowSkip?: boolean;
    version?: number;
  };
  animations: Record<string, CelebrationAnimation | undefined>;
};

export type CelebrationEligibility = {
  eligible: boolean;
  /** The service itself has seen the money arrive. */
  trustedPayment?: boolean;
  context?: CelebrationContext;
  /** Names this celebration when the app tells what became of it. */
  experienceEventId?: string;
  runtime: CelebrationRuntime;
};

export type CelebrationOutcome = 'shown' | 'completed' | 'skipped' | 'failed';

type RemoteDocument = Record<string, unknown>;

const FAMILY = '/settings/celebrations';
const RUNTIME_KEY = 'vumaro:celebration:runtime:v1';
const ASSET_KEYS = 'vumaro:celebration:asset:v1';
const PLATFORM = JSON.stringify({ platform: 'android' });

/** Whether a welcome is due. Fails only behind the lock: without an answer there is none. */
export function getDashboardCelebrationEligibility(): Promise<CelebrationEligibility> {
  return askEligibility(`${FAMILY}/dashboard-eligibility`, 'DASHBOARD_CELEBRATION_ELIGIBILITY_FAILED');
}

export function getPaymentCelebrationEligibility(transactionId: string): Promise<CelebrationEligibility> {
  return askEligibility(
    `${FAMILY}/payment-eligibility/${encodeURIComponent(transactionId)}`,
    'PAYMENT_CELEBRATION_ELIGIBILITY_FAILED',
  );
}

export async function acknowledgeCelebration(
  experienceEventId: string,
  status: CelebrationOutcome,
  failureCode?: string,
): Promise<void> {
  try {
    await send('POST', `${FAMILY}/events/${encodeURIComponent(experienceEventId)}/acknowledge`, {
      status,
      failureCode,
    });
  } catch (error) {
    mobileSafeLogger.warn('CELEBRATION_ACKNOWLEDGEMENT_FAILED', { status, error });
  }
}

async function askEligibility(path: string, failureCode: string): Promise<CelebrationEligibility> {
  try {
    const answer = await apiRequest(path, { method: 'POST', body: PLATFORM });
    const reply: Partial<CelebrationEligibility> = asRecord(answer);
    const runtime = isRuntime(reply.runtime) ? reply.runtime : builtInCelebrationRuntime();
    await keyValueStore.set(RUNTIME_KEY, JSON.stringify(runtime));
    return { ...reply, eligible: reply.eligible === true, runtime };
  } catch (error) {
    // It is asked again once the app is unlocked.
    if (isInactivityExpired(error)) throw error;
    mobileSafeLogger.warn(failureCode, { error });
    return { eligible: false, trustedPayment: false, runtime: await loadCachedCelebrationRuntime() };
  }
}

/** The runtime that holds now, for screens that show the catalogue; without an answer, the last one known. */
export async function fetchCelebrationRuntime(): Promise<CelebrationRuntime> {
  try {
    const runtime = await apiRequest(`${FAMILY}/runtime?platform=android`);
    if (!isRuntime(runtime)) throw new Error('Celebration runtime is invalid.');
    await keyValueStore.set(RUNTIME_KEY, JSON.stringify(runtime));
    return runtime;
  } catch (error) {
    const message = (error instanceof Error && error.message) || 'Runtime unavailable';
    mobileSafeLogger.warn('CELEBRATION_RUNTIME_FALLBACK', { message });
    return loadCachedCelebrationRuntime();
  }
}

/** The runtime that came with the last answer of the service, else the one that the app brings along. */
export async function loadCachedCelebrationRuntime(): Promise<CelebrationRuntime> {
  const stored = await readStored(RUNTIME_KEY, 'CELEBRATION_RUNTIME_CACHE_READ_FAILED');
  return isRuntime(stored) ? stored : builtInCelebrationRuntime();
}

export function animationForContext(
  runtime: CelebrationRuntime,
  context: CelebrationContext | undefined,
  reducedMotion: boolean,
): CelebrationAnimation {
  const { configuration, animations } = runtime;
  if (reducedMotion) {
    const calm = animations[configuration.reducedMotionAnimationId ?? ''];
    return calm?.reducedMotionCompatible === true ? calm : subtleAnimation(animations);
  }
  const wanted =
    context === 'dashboard_first_time'
      ? configuration.dashboardFirstTimeAnimationId
      : context === 'dashboard_returning'
        ? configuration.dashboardReturningAnimationId
        : configuration.paymentSuccessAnimationId;
  return animations[wanted ?? ''] ?? fallbackAnimation(runtime);
}

/** What plays when the catalogue lacks the wanted animation. */
function fallbackAnimation({ configuration, animations }: CelebrationRuntime): CelebrationAnimation {
  return animations[configuration.fallbackAnimationId ?? ''] ?? subtleAnimation(animations);
}

/** What plays when a remote animation could not be loaded. */
export function builtInFallbackAnimation(runtime: CelebrationRuntime): CelebrationAnimation {
  const fallback = fallbackAnimation(runtime);
  return fallback.sourceType === 'built_in' ? fallback : subtleAnimation(runtime.animations);
}

/**
 * The document of a remote animation: from the device, else from the service, else the newest older one that
 * the device still holds.
 */
export async function loadCelebrationAsset(animation: CelebrationAnimation): Promise<RemoteDocument> {
  if (animation.sourceType !== 'remote_asset') throw new Error('Remote asset is not required.');
  const version = animation.assetVersion || animation.version;
  const family = `${ASSET_KEYS}:${animation.animationId}:`;
  const key = `${family}${version}:${animation.checksum || 'no-checksum'}`;

  const stored = await readStored(key, 'CELEBRATION_ASSET_CACHE_READ_FAILED');
  if (stored) return stored;
  try {
    const document = await fetchAsset(animation, version);
    await keyValueStore.set(key, JSON.stringify(document));
    return document;
  } catch (error) {
    const older = await readOlderAsset(family, key);
    if (older) return older;
    throw error;
  }
}

async function fetchAsset(
  { animationId, checksum }: CelebrationAnimation,
  version: number | string,
): Promise<RemoteDocument> {
  const path = withQuery(`${FAMILY}/assets/${encodeURIComponent(animationId)}`, { version });
  const reply = await apiRequest(path);
  if (!isRecord(reply.animation)) throw new Error('Remote animation response is invalid.');
  if (checksum && String(reply.checksum) !== checksum) {
    throw new Error('Remote animation checksum does not match the published version.');
  }
  return reply.animation;
}

async function readOlderAsset(family: string, current: string): Promise<RemoteDocument | null> {
  const keys = (await keyValueStore.keys()).filter((key) => key.startsWith(family) && key !== current);
  // "Numeric", so that version 10 comes before version 9.
  keys.sort((one, other) => other.localeCompare(one, undefined, { numeric: true }));
  for (const key of keys) {
    const document = await readStored(key, 'CELEBRATION_OLDER_ASSET_CACHE_READ_FAILED');
    if (document) return document;
  }
  return null;
}

async function readStored(key: string, failureCode: string): Promise<RemoteDocument | null> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(key)) ?? 'null');
    return isRecord(stored) ? stored : null;
  } catch (error) {
    mobileSafeLogger.warn(failureCode, { error });
    return null;
  }
}

/** Its animations are named in the language of the moment. */
function builtInCelebrationRuntime() {
  return builtInRuntime({
    balloons: localizedCopy('final.6cfd4bcb544e'),
    bubbles: localizedCopy('final.d0bba2c517fe'),
    premium_success: localizedCopy('final.76c1feabddb1'),
    subtle: localizedCopy('final.ab9685bdec9a'),
  });
}

const subtleAnimation = (animations: CelebrationRuntime['animations']) =>
  animations.builtin_subtle ?? builtInCelebrationRuntime().animations.builtin_subtle;

function isRuntime(value: unknown): value is CelebrationRuntime {
  return (
    isRecord(value) &&
    Boolean(value.configuration) &&
    typeof value.animations === 'object' &&
    !!value.animations
  );
}
