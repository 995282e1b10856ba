import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { subscribable } from '@/platform/subscribable';
import { FEATURE_DEFAULTS, type FeatureAvailability } from '@/rules/featureSwitches';
import { readSwitches } from '@/rules/switches';

import { ApiError, apiRequest } from './core/client';

const FRESH_MS = 60_000;
const SIGN_IN_WAIT_MS = 1800;
const UNAUTHORISED_RETRY_MS = 350;
const ASK_AGAIN_MS = 5_000;
const LAST_GOOD_KEY = '@vumaro/feature-availability/last-good/v1';

let held: FeatureAvailability | null = null;
let freshUntil = 0;
let running: Promise<FeatureAvailability> | null = null;
let askingAgain: ReturnType<typeof setTimeout> | undefined;
const listeners = subscribable();

export const subscribeFeatureAvailability = listeners.subscribe;

/** What is known now, however old. */
export const peekFeatureAvailability = () => held;

/** Never fails: without the service, the last good answer holds. Whoever asks meanwhile shares the answer. */
export async function getFeatureAvailability(force = false): Promise<FeatureAvailability> {
  if (held && !force && Date.now() < freshUntil) return held;
  if (!running) {
    const resolution = resolve();
    running = resolution;
    void resolution.then(() => {
      if (running === resolution) running = null;
    });
  }
  return running;
}

/** The next read asks the service. What is shown stays until then. */
export function clearFeatureAvailabilityCache() {
  freshUntil = 0;
  running = null;
}

/** The stored answer is published first, so that a cold start shows its entries before the network answers. */
async function resolve(): Promise<FeatureAvailability> {
  const lastGood = await readLastGood();
  if (lastGood) publish(lastGood);
  const live = await askTwiceIfUnauthorised().catch(() => null);
  if (live) keyValueStore.set(LAST_GOOD_KEY, JSON.stringify(live)).catch(() => {});
  clearTimeout(askingAgain);
  // Without any answer, a person's home stays empty.
  if (!live && !lastGood) askingAgain = setTimeout(askForPerson, ASK_AGAIN_MS);
  return publish(live ?? lastGood ?? held ?? FEATURE_DEFAULTS);
}

function askForPerson() {
  if (cloudAuth.currentUser()) void getFeatureAvailability(true);
}

function publish(value: FeatureAvailability) {
  held = value;
  freshUntil = Date.now() + FRESH_MS;
  listeners.notify();
  return value;
}

async function readLastGood(): Promise<FeatureAvailability | null> {
  try {
    const stored = await keyValueStore.get(LAST_GOOD_KEY);
    return stored ? readSwitches(FEATURE_DEFAULTS, JSON.parse(stored)) : null;
  } catch {
    return null;
  }
}

/** Right after a sign-in the service may not know the new token yet. */
async function askTwiceIfUnauthorised() {
  try {
    return await ask();
  } catch (error) {
    if (!(error instanceof ApiError) || error.status !== 401) throw error;
    await new Promise((wake) => setTimeout(wake, UNAUTHORISED_RETRY_MS));
    return ask();
  }
}

async function ask() {
  await signInRead();
  return readSwitches(
    FEATURE_DEFAULTS,
    await apiRequest('/settings/feature-availability', { cache: 'no-store' }),
  );
}

/** A cold start asks before the stored sign-in has been read, and would be answered as a stranger. */
async function signInRead() {
  if (cloudAuth.currentUser()) return;
  let stop = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  await new Promise<void>((done) => {
    timer = setTimeout(done, SIGN_IN_WAIT_MS);
    stop = cloudAuth.onStateChanged(() => done());
  });
  clearTimeout(timer);
  stop();
}

/** Whether this build lets its users change switches for their own device. */
export const featureControlLocalPreviewEnabled = false;

export async function updateLocalFeaturePreview(_key: string, _enabled: boolean): Promise<void> {
  throw new Error('Local feature preview haijawashwa.');
}
