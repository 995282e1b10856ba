/*
 * Runs the PIN dialog inside the real auth and confirmation providers, with the platform modules
 * mocked and a fake service that answers by path. The variables declared with let are shared by
 * the tests and, except for mockInView, set anew before each one. A test steers the service by
 * replacing an entry in service.replies, or holds a reply back with lateReply, and then looks at
 * what was sent, what the dialog shows and whether onVerified or onCancel ran.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { cloudAuth } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { AuthProvider, useAuth } from '@/providers/AuthProvider';
import { ConfirmationProvider, useConfirmation } from '@/providers/ConfirmationProvider';
import { ContentConfigProvider } from '@/providers/ContentConfigProvider';
import { toAppUser } from '@/rules/accounts';
import { asha } from '@/testing/accounts';
import { fakeService, lateReply, ok, refused } from '@/testing/fakeService';
import { ThemeProvider } from '@/theme';

import PinVerificationModal from './PinVerificationModal';

/**
 * Read each time isFocused is called, so a test can take the screen out of view between two steps.
 * Jest lifts jest.mock calls above the other code and lets their factories refer to outer
 * variables only when the name begins with mock.
 */
let mockInView = true;
jest.mock('expo-router', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: () => mockInView }),
  useNavigationContainerRef: () => ({ addListener: () => () => {}, getCurrentRoute: () => undefined }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/cloudAuth');
jest.mock('@/platform/liveDocuments', () => ({ liveDocuments: { get: async () => null } }));
jest.mock('@/platform/push');
jest.mock('@/platform/randomHex');
jest.mock('@/platform/secureStore');

const CHECK = '/pin-auth/reauthenticate';
const onVerified = jest.fn(async () => {});
const onCancel = jest.fn();

let service: ReturnType<typeof fakeService>;
let app: { current: ReturnType<typeof useAuth> & ReturnType<typeof useConfirmation> };
/**
 * The wrapper reads this while rendering: a new value shows only after rerender.
 */
let asksPin: boolean;
let rerender: (props: object) => void;

const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <ContentConfigProvider>
      <AuthProvider>
        <ConfirmationProvider>
          {children}
          <PinVerificationModal
            visible={asksPin}
            purpose="payout_profile_edit"
            onVerified={onVerified}
            onCancel={onCancel}
          />
        </ConfirmationProvider>
      </AuthProvider>
    </ContentConfigProvider>
  </ThemeProvider>
);

/**
 * Lets pending promises and timers due within 50 ms run inside act, so that state updates are
 * rendered before the next expectation.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(50));
/**
 * Bodies of the PIN requests in the order they were sent; an empty list proves that the service
 * was not asked.
 */
const checks = () => service.calls.filter(({ path }) => path === CHECK).map(({ body }) => body);

// The order matters: fake timers come first so that the timers of the rendered tree are fake too,
// and the service stands before the providers mount. The user is set last, as the dialog refuses
// to verify without a currentUser id. clearAllMocks forgets calls but keeps implementations, so
// onVerified stays async.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  await keyValueStore.removeMany(await keyValueStore.keys());
  await cloudAuth.signInWithCustomToken('uid-asha');
  service = fakeService({ '/accounts/session': ok(asha), [CHECK]: ok({ customToken: 'uid-asha' }) });
  asksPin = true;
  ({ result: app, rerender } = renderHook(() => ({ ...useAuth(), ...useConfirmation() }), { wrapper }));
  await settle();
  await act(() => app.current.setCurrentUser(toAppUser(asha)));
});

afterEach(() => jest.useRealTimers());

async function confirmWith(typed: string) {
  fireEvent.changeText(screen.getByLabelText('PIN'), typed);
  fireEvent.press(screen.getByRole('button', { name: 'THIBITISHA' }));
  await settle();
}

test('only a whole PIN is sent, and only an accepted one lets the action go on', async () => {
  // Four characters but only three digits: length must be judged by digits, and nothing may reach
  // the service.
  await confirmWith('48 2');
  expect(screen.getByRole('alert')).toHaveTextContent('Weka PIN sahihi yenye tarakimu 4.');
  expect(checks()).toEqual([]);

  service.replies[CHECK] = refused('PIN si sahihi.');
  await confirmWith('1111');
  expect(screen.getByRole('alert')).toHaveTextContent('PIN si sahihi.');
  expect(onVerified).not.toHaveBeenCalled();

  // Whoever has left meanwhile has called it off, and finds no PIN there.
  service.replies[CHECK] = ok({ customToken: 'uid-asha' });
  // The reply is an acceptance, but it comes while the screen is out of view, so the dialog must
  // empty the field and leave onVerified alone.
  mockInView = false;
  await confirmWith('4821');
  mockInView = true;
  expect(onVerified).not.toHaveBeenCalled();
  expect(screen.getByLabelText('PIN')).toHaveDisplayValue('');

  // Separators are dropped and the fifth digit is cut off, which leaves 4821. The requests made
  // earlier in this test are in the list too, hence the look at the last one.
  await confirmWith('4-8-2-1-9');
  expect(checks().at(-1)).toEqual({ pin: '4821', purpose: 'payout_profile_edit' });
  expect(onVerified).toHaveBeenCalledTimes(1);
});

test('once the PIN is on its way, the action can neither be asked for twice nor called off', async () => {
  // The reply is held until answer is called, so the dialog is still verifying when the next two
  // presses come.
  const check = lateReply();
  service.replies[CHECK] = check.reply;
  await confirmWith('4821');
  fireEvent.press(screen.getByRole('button', { name: 'THIBITISHA' }));
  fireEvent.press(screen.getByRole('button', { name: 'GHAIRI' }));
  check.answer(ok({ customToken: 'uid-asha' }));
  await settle();
  expect(checks()).toHaveLength(1);
  expect(onCancel).not.toHaveBeenCalled();
  expect(onVerified).toHaveBeenCalledTimes(1);
});

test('what a PIN was given for is called off with its dialog', async () => {
  const check = lateReply();
  service.replies[CHECK] = check.reply;
  await confirmWith('4821');
  // Here the dialog is unmounted while the screen stays in view, so it is the missing field that
  // tells check not to go on.
  asksPin = false;
  rerender({});
  check.answer(ok({ customToken: 'uid-asha' }));
  await settle();
  expect(onVerified).not.toHaveBeenCalled();
});

test('locking hides the dialog and answers an open question with no', async () => {
  const answer = jest.fn();
  // The promise of confirm settles only with an answer. Returning it would keep act waiting, so
  // void drops it and answer records the outcome.
  await act(async () => void app.current.confirm({ title: 'Lipa?', message: '' }).then(answer));
  expect(screen.getByText('Lipa?')).toBeTruthy();
  service.replies['/accounts/session'] = refused('SESSION_INACTIVITY_EXPIRED');
  await act(() => app.current.refreshCurrentUser());
  // asksPin is still true, so it is the lock and not the prop that takes the PIN dialog away.
  expect(app.current.sessionLocked).toBe(true);
  expect(screen.queryByText('Thibitisha kwa PIN')).toBeNull();
  expect(screen.queryByText('Lipa?')).toBeNull();
  expect(answer).toHaveBeenCalledWith(false);
});
