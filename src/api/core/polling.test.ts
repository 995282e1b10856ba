/*
 * Checks the polling loop on fake timers and a mocked app lifecycle, whose listeners sit in a set
 * so that a test can move the app between foreground and background. Each test stops its polling
 * at the end, which also takes its listener out of the set.
 */
import { startPolling } from './polling';

const mockListeners = new Set<(active: boolean) => void>();
let mockActive = true;
jest.mock('@/platform/appLifecycle', () => ({
  appLifecycle: {
    isActive: () => mockActive,
    onChange: (listener: (active: boolean) => void) => {
      mockListeners.add(listener);
      return () => mockListeners.delete(listener);
    },
  },
}));

function show(active: boolean) {
  // Set before the listeners are called, because polling reads isActive again before it asks.
  mockActive = active;
  for (const listener of mockListeners) listener(active);
}

beforeEach(() => {
  jest.useFakeTimers();
  mockActive = true;
});
afterEach(() => jest.useRealTimers());

test('the pause runs from the end of an answer, so a slow service is never asked twice at once', async () => {
  const ask = jest.fn(() => new Promise((resolve) => setTimeout(resolve, 5_000)));
  const stop = startPolling({ ask, everyMs: 3_000, onAnswer: () => {} });
  // An answer at 5,000 ms plus a pause of 3,000 puts the second question at 8,000.
  await jest.advanceTimersByTimeAsync(7_900);
  expect(ask).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(100);
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
});

test('nothing is asked in the background, and at once on the way back', async () => {
  const ask = jest.fn(async () => 'answer');
  const stop = startPolling({ ask, everyMs: 3_000, onAnswer: () => {} });
  await jest.advanceTimersByTimeAsync(0);
  show(false);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
  show(true);
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
});

test('an answer that comes after the end is dropped, and a failure does not end the asking', async () => {
  const heard: string[] = [];
  const ask = jest.fn(async () => 'late');
  ask.mockRejectedValueOnce(new Error('network error'));
  const stop = startPolling({
    ask,
    everyMs: 3_000,
    onAnswer: (answer) => heard.push(answer),
    onError: () => heard.push('failed'),
  });
  await jest.advanceTimersByTimeAsync(2_999);
  expect(heard).toEqual(['failed']);
  // At 3,000 ms the second question goes out; the synchronous advance leaves its answer pending,
  // so stop comes first.
  jest.advanceTimersByTime(1);
  stop();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(heard).toEqual(['failed']);
});
