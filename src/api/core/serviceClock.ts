import { subscribable } from '@/platform/subscribable';

/** Answers take a while on their way, so less may be no difference at all. */
const WORTH_MINDING_MS = 60_000;

const { subscribe, notify } = subscribable();
let aheadMs = 0;

/** A phone's clock may be off by days, and deadlines are the service's. */
export const serviceClock = {
  subscribe,
  /** How far the service's time is ahead of the phone's. */
  aheadMs: () => aheadMs,
  /** Learns it from the `Date` of an answer. */
  note(date: string | null) {
    const difference = Date.parse(date ?? '') - Date.now();
    if (!(Math.abs(difference - aheadMs) > WORTH_MINDING_MS)) return;
    aheadMs = difference;
    notify();
  },
};
