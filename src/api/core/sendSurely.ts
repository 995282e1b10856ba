import { isInactivityExpired, isRefusal } from './client';

/**
 * Sends what moves money or goods. When no answer comes back, it may have been done all the same: then `find`
 * looks for its result, and the person is not told of a failure that was none. What counts once however often it
 * arrives needs no `find`: it is sent again.
 *
 * Whatever creates something counts once only if the service answers it inside `service.once()` and the app sends a
 * `uniqueKey()` with it, the same one until it was answered. Without both, a lost answer makes two of it.
 */
export async function sendSurely<T>(
  send: () => Promise<T>,
  find: () => Promise<T | null | undefined> = send,
): Promise<T> {
  try {
    return await send();
  } catch (error) {
    const result = isRefusal(error) ? null : await find().catch(nothingUnlessLocked);
    if (!result) throw error;
    return result;
  }
}

/** The PIN is being asked for, so nobody knows yet what became of it: that is no failure to tell. */
function nothingUnlessLocked(error: unknown) {
  if (isInactivityExpired(error)) throw error;
  return null;
}
