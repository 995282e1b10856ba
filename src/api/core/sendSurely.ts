import { ApiError, isInactivityExpired } from '@/api/client';

/**
 * Sends what moves money or goods. When no answer comes back, it may have been done all the same: then `find`
 * looks for its result, and the person is not told of a failure that was none.
 */
export async function sendSurely<T>(
  send: () => Promise<T>,
  find: () => Promise<T | null | undefined>,
): Promise<T> {
  try {
    return await send();
  } catch (error) {
    const refused = error instanceof ApiError && error.status < 500;
    const result = refused ? null : await find().catch(nothingUnlessLocked);
    if (!result) throw error;
    return result;
  }
}

/** The PIN is being asked for, so nobody knows yet what became of it: that is no failure to tell. */
function nothingUnlessLocked(error: unknown) {
  if (isInactivityExpired(error)) throw error;
  return null;
}
