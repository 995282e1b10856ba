import { isPageReached } from './pageReached';

type Load = (path: string) => Promise<void>;

const RETRY_MS = 1_500;
const MOST_FAILURES = 4;

/**
 * The router asks once for the code of a screen, and without it the whole app would fail. So what got lost on the way
 * is asked for until it arrives.
 */
export function loadScreensPatiently(): void {
  const bundler = globalThis as { __loadBundleAsync?: Load };
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  bundler.__loadBundleAsync = async (path) => {
    for (let failures = 1; ; failures++) {
      try {
        return await load(path);
      } catch (error) {
        // The line stands, so the file is gone: the app has been renewed, and only a new page can go on.
        if (failures >= MOST_FAILURES && (await isPageReached())) throw error;
        await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      }
    }
  };
}
