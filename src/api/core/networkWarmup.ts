import { restAddress } from './restAddress';

const LIMIT_MS = 3_000;

let started = false;

/** Opens the network path to the service while the app is still starting; its outcome does not matter. */
export function startNetworkWarmup() {
  if (started) return;
  started = true;
  setTimeout(async () => {
    const cancel = new AbortController();
    const timer = setTimeout(() => cancel.abort(), LIMIT_MS);
    try {
      await fetch(`${restAddress}/?vumaroNetworkWarmup=1`, {
        headers: { Accept: 'application/json' },
        signal: cancel.signal,
      });
    } catch {
      // The first real request tells the person about a network that is down.
    }
    clearTimeout(timer);
  }, 0);
}
