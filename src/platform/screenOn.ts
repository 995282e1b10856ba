import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { randomHex } from './randomHex';

/**
 * Keeps the screen from going dark while the work lasts, wherever the person is in the app: a phone that sleeps cuts
 * off the network. Where it refuses, the work goes on all the same.
 */
export async function withScreenOn<T>(work: () => Promise<T>): Promise<T> {
  const tag = randomHex(8);
  const lit = activateKeepAwakeAsync(tag).catch(() => {});
  try {
    return await work();
  } finally {
    void lit.then(() => deactivateKeepAwake(tag)).catch(() => {});
  }
}
