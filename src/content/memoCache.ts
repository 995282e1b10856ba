import * as compilerRuntime from 'react/compiler-runtime';

import { getLocalizedCopyRevision } from './localizedCopy';

// React's own types leave this function out, because only compiled code calls it.
const { c: reactMemoCache } = compilerRuntime as unknown as { c(size: number): unknown[] };

const EMPTY = Symbol.for('react.memo_cache_sentinel');

/**
 * Stands in for the React Compiler's runtime. The compiler takes a text that is looked up by a fixed key for a
 * constant and would keep the old language on the screen. So everything it remembers for a component is
 * forgotten at the first render in another language.
 */
export function c(size: number): unknown[] {
  const cache = reactMemoCache(size + 1);
  const revision = getLocalizedCopyRevision();
  if (cache[size] !== revision) {
    cache.fill(EMPTY, 0, size);
    cache[size] = revision;
  }
  return cache;
}
