/*
 * Checks that `useToldFailure` keeps silent about the error its first render was given and tells
 * one that arrives later.
 */
import { renderHook } from '@testing-library/react-native';

import { showAlert } from '@/platform/alerts';

import { useToldFailure } from './tell';

jest.mock('@/platform/alerts');

test('a failure from before a screen was opened is not told again, but the next one is', () => {
  const old = new Error('Mtandao haupatikani');
  const { rerender } = renderHook(
    ({ error }: { error: Error | null }) => useToldFailure(error, 'kit.loadFailed', 'kit.noNetwork'),
    { initialProps: { error: old as Error | null } },
  );
  rerender({ error: null });
  expect(showAlert).not.toHaveBeenCalled();
  // The words are the same but the object is new: failures are compared by identity.
  rerender({ error: new Error('Mtandao haupatikani') });
  expect(showAlert).toHaveBeenCalledTimes(1);
});
