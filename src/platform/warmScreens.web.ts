import { ctx } from 'expo-router/_ctx';

import { mobileSafeLogger } from './logger';
import { loadAhead } from './patientLoading.web';

/** The screens on the way of a transaction, and those of the bottom bar. */
const DAILY =
  /^\.\/(activity|buyer-shipment|completed|create|messages|my-transactions|notifications|payment|profile\/index|rating|review|seller|service|shops\/index|transaction)/;

let started = false;

/**
 * Fetches the screens of every day while nobody waits for them: a press then opens them at once, and on a dead
 * line too.
 */
export function warmScreens(): void {
  if (started) return;
  started = true;
  fetchOneByOne(ctx.keys().filter((file: string) => DAILY.test(file))).catch((error) =>
    mobileSafeLogger.warn('SCREEN_WARMUP_FAILED', { error }),
  );
}

async function fetchOneByOne(files: string[]) {
  for (const file of files) {
    await idle();
    await loadAhead(() => ctx(file));
  }
}

const idle = () =>
  new Promise<void>((resolve) =>
    typeof requestIdleCallback === 'function'
      ? requestIdleCallback(() => resolve())
      : setTimeout(resolve, 50),
  );
