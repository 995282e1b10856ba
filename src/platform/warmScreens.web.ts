import { ctx } from 'expo-router/_ctx';

import { mobileSafeLogger } from './logger';

/** The screens on the way of a transaction, and those of the bottom bar. */
const DAILY =
  /^\.\/(activity|buyer-shipment|completed|create|messages|my-transactions|notifications|payment|profile\/index|rating|review|seller|service|shops\/index|transaction)/;

/** On a line that comes and goes, a screen that was missed once would be missing when it is needed. */
const RETRY_MS = 5_000;

let started = false;

/**
 * Fetches the screens of every day while nobody waits for them: a press then opens them at once, and on a dead
 * line too.
 */
export function warmScreens(): void {
  if (started) return;
  started = true;
  void fetchOneByOne(ctx.keys().filter((file: string) => DAILY.test(file)));
}

async function fetchOneByOne(files: string[]) {
  for (const file of files) {
    await idle();
    while (!(await fetched(file))) await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
  }
}

async function fetched(file: string): Promise<boolean> {
  try {
    await ctx(file);
    return true;
  } catch (error) {
    mobileSafeLogger.warn('SCREEN_WARMUP_FAILED', { file, error });
    return false;
  }
}

const idle = () =>
  new Promise<void>((resolve) =>
    typeof requestIdleCallback === 'function'
      ? requestIdleCallback(() => resolve())
      : setTimeout(resolve, 50),
  );
