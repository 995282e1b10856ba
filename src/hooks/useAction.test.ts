/*
 * Drives `useAction` through a rendered hook, and `messageOf` directly. The first table begins an
 * action, lets the person stay, leave or change the number during the wait, and only then lets the
 * answer arrive. Whether the screen is in view is the shared `inView`, which the mocked navigation
 * reads anew at each question.
 */
import { act, renderHook } from '@testing-library/react-native';

import { messageOf, useAction } from './useAction';

let inView: boolean;
/**
 * The name must begin with `mock`, or jest refuses it in the factory, which it lifts above the
 * imports.
 */
const mockNavigation = { isFocused: () => inView };
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }));

beforeEach(() => (inView = true));

const asPerson = {
  stays: () => {},
  leaves: () => (inView = false),
  'types another number': (app: App) => app.rerender({ about: '0712000002' }),
};
type App = ReturnType<typeof open>;
const open = () =>
  renderHook((options: { about: string }) => useAction(options), { initialProps: { about: '0712000001' } });

test.each([
  ['run', 'stays', { moved: true, told: true }],
  ['run', 'leaves', { moved: false, told: true }],
  ['run', 'types another number', { moved: false, told: true }],
  ['read', 'stays', { moved: true, told: true }],
  ['read', 'leaves', { moved: false, told: false }],
  ['read', 'types another number', { moved: false, told: false }],
] as const)('%s, and the person %s before the answer: %o', async (kind, does, expected) => {
  const app = open();
  const move = jest.fn();
  const moveAfterFailure = jest.fn();
  const tell = jest.fn(() => moveAfterFailure);

  for (const answer of [async () => move, () => Promise.reject(new Error('Refused'))]) {
    // The round before may have left the screen or changed the number, so the failure needs a
    // fresh start.
    inView = true;
    app.rerender({ about: '0712000001' });
    let arrive = () => {};
    const wait = new Promise<void>((resolve) => (arrive = resolve));
    // Only starts the action: awaiting it here would hang, for its answer waits for `arrive`.
    await act(async () => void app.result.current[kind]('send', () => wait.then(answer), tell));
    asPerson[does](app);
    await act(async () => arrive());
  }

  const times = (happens: boolean) => (happens ? 1 : 0);
  expect(move).toHaveBeenCalledTimes(times(expected.moved));
  expect(tell).toHaveBeenCalledTimes(times(expected.told));
  expect(moveAfterFailure).toHaveBeenCalledTimes(times(expected.moved));
});

test('what follows an action can begin the next one, but a second press cannot', async () => {
  const { result } = open();
  const done: string[] = [];
  const step = (name: string, next?: () => void) => async () => {
    done.push(name);
    return next;
  };
  const { run } = result.current;
  await act(async () => {
    // 'pay' is begun by what the task returns, after `running` was released; begun inside the
    // task, it would be ignored.
    void run(
      'ask',
      step('ask', () => run('pay', step('pay'), jest.fn())),
      jest.fn(),
    );
    // No render has shown `busy` yet, so only the ref `running` turns this press away.
    void run('ask', step('second press'), jest.fn());
  });
  expect(done).toEqual(['ask', 'pay']);
  expect(result.current.busy).toBeNull();
});

// Empty words leave the choice to the caller: `tellFailureAs` then shows its `otherwise`.
test.each([
  ['its own words', new Error('Muuzaji hayupo.'), 'Muuzaji hayupo.'],
  ['nothing that a phone throws', new Error("Call to function 'ExpoFile.copy' has been rejected."), ''],
  [
    'nothing that a phone rejects with',
    Object.assign(new Error('Location is off'), { code: 'ERR_LOCATION_UNAVAILABLE' }),
    '',
  ],
  [
    'which files are pictures',
    new Error('Unsupported file type: text/plain. Only images and videos are supported.'),
    'Chagua picha ya JPG, PNG, WEBP, GIF, HEIC au HEIF.',
  ],
])('a failure tells %s', (_what, failure, words) => {
  expect(messageOf(failure)).toBe(words);
});
