import { isPageReached } from './pageReached';

type Load = (path: string) => Promise<void>;

const RETRY_MS = 1_500;
const MOST_FAILURES = 4;
const YOUNG_PAGE_MS = 60_000;

let isAhead = false;

/** Fetches code that nobody waits for yet: what is missing then does not disturb the person. */
export function loadAhead<T>(load: () => T): T {
  isAhead = true;
  try {
    return load();
  } finally {
    isAhead = false;
  }
}

/**
 * The router asks once for the code of a screen, and without it the whole app would fail. So what got lost on the way
 * is asked for until it arrives.
 */
export function loadScreensPatiently(): void {
  const bundler = globalThis as { __loadBundleAsync?: Load };
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  bundler.__loadBundleAsync = async (path) => {
    const isAwaited = !isAhead;
    for (let failures = 1; ; failures++) {
      try {
        return await load(path);
      } catch (error) {
        // The line stands, so the file is gone: the app has been renewed, and only a new page can go on.
        if (failures >= MOST_FAILURES && (await isPageReached())) {
          // A new page that lacks it, too, comes from a broken build, and would be loaded for ever.
          if (!isAwaited || performance.now() < YOUNG_PAGE_MS) throw error;
          location.reload();
          return new Promise(() => {});
        }
        await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      }
    }
  };
}
