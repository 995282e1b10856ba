import type { Clock } from '../core/clock';
import { notifier } from '../core/notify';
import type { Push } from '../core/push';
import type { Service } from '../core/service';

/**
 * The service as it was some time ago. What is done with it carries the times of then, so that records with a
 * history come about as they always do; nobody's phone rings for it.
 */
export function serviceBefore(service: Service, agoMs: number): Service {
  const { clock, store } = service;
  const then = {
    now: () => clock.now() - agoMs,
    iso: (afterMs = 0) => clock.iso(afterMs - agoMs),
    after: (ms: number, key: string, task: () => unknown) => {
      if (ms > agoMs) clock.after(ms - agoMs, key, task);
    },
  } as unknown as Clock;
  const silent = { send: () => {} } as unknown as Push;
  return { ...service, clock: then, notify: notifier(store, then, silent) };
}
