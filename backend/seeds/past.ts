import type { Clock } from '../core/clock';
import { notifier } from '../core/notify';
import type { Push } from '../core/push';
import type { Service } from '../core/service';

/**
 * The service as it was some time ago. What is done with it carries the times of then, so that records with a
 * history come about as they always do; nobody's phone rings for it. What falls due later happens in its own time.
 */
export function serviceBefore(service: Service, agoMs: number): Service {
  const { clock, store, push } = service;
  let behindMs = agoMs;
  const then = {
    now: () => clock.now() - behindMs,
    iso: (afterMs = 0) => clock.iso(afterMs - behindMs),
    after(ms: number, key: string, task: () => unknown) {
      if (ms <= behindMs) return;
      clock.after(ms - behindMs, key, () => {
        behindMs = 0;
        return task();
      });
    },
  } as unknown as Clock;
  const silent = {
    send: (...message: Parameters<Push['send']>) => (behindMs ? 0 : push.send(...message)),
  } as unknown as Push;
  return { ...service, clock: then, notify: notifier(store, then, silent) };
}
