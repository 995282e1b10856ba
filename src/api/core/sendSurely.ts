import { isInactivityExpired, isRefusal } from './client';

/**
 * Sends what moves money or goods. When no answer comes back, it may have been done all the same: then `find`
 * looks for its result, and the person is not told of a failure that was none. What counts once however often it
 * arrives needs no `find`: it is sent again.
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
