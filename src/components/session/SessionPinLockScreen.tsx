/*
 * Covers the app while the session is locked, and either hands a full PIN to onUnlock or leaves
 * through onExit. Both ways run through attempt, which lets one task run at a time and turns a
 * failure into text. That text lives in two states: error goes as soon as something is typed,
 * while lockout outlasts typing and shows again once error is empty. When the failure names the
 * end of the lockout, an effect clears both at that moment.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LocalUnlockError } from '@/api/localUnlock';
import AppButton from '@/components/AppButton';
import KeyboardRoom from '@/components/KeyboardRoom';
import Logo from '@/components/Logo';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { useRoomBesideKeyboard } from '@/hooks/useRoomBesideKeyboard';
import { blockWayBack } from '@/platform/hardwareBack';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import PinField, { PIN_LENGTH } from './PinField';
import { useFocusOnceRendered } from './useFocusOnceRendered';

type SessionPinLockScreenProps = {
  /**
   * When empty, the line with the name is left out.
   */
  displayName: string;
  /**
   * Has to reject when the PIN is not accepted: the rejection supplies the message, and a
   * LocalUnlockError also the time at which the lockout ends.
   */
  onUnlock: (pin: string) => Promise<void>;
  /** Leaves the session for the sign-in by phone. */
  onExit: () => Promise<void>;
};

/** Stands between whoever holds the phone and the session of the person who left it idle. */
export default function SessionPinLockScreen({ displayName, onUnlock, onExit }: SessionPinLockScreenProps) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const roomy = useRoomBesideKeyboard();
  const [pin, setPin] = useState('');
  const [error, setError] = useState('');
  // Says for how long no PIN opens the app: it stays, whatever is typed meanwhile.
  const [lockout, setLockout] = useState('');
  // In milliseconds on the clock of Date.now(); 0 means that no end is known.
  const [lockedUntil, setLockedUntil] = useState(0);
  const { busy, run } = useAction({ unlocks: true });
  const field = useFocusOnceRendered();

  // The screens beneath stay where they are.
  useEffect(blockWayBack, []);

  // Whoever has waited must not read that they have to wait.
  useEffect(() => {
    // Without a known end no timer runs, and a lockout text stays until a later failure replaces
    // it. With an end 30 seconds ahead the timer waits 30000 ms; an end already past gives a
    // negative delay, which fires at once.
    if (!lockedUntil) return;
    const timer = setTimeout(() => {
      setLockout('');
      setError('');
    }, lockedUntil - Date.now());
    // A failure that brings another end must stop the earlier timer, or that one would wipe out
    // the newer message too soon.
    return () => clearTimeout(timer);
  }, [lockedUntil]);

  // Both buttons share busy, so leaving cannot start during an unlock, nor the other way round.
  // Only error is cleared at the start: a lockout text stays readable while the task runs.
  function attempt(name: 'unlock' | 'exit', task: () => Promise<void>) {
    if (busy) return;
    setError('');
    void run(name, task, (failure) => {
      const message = messageOf(failure) || t('webApp.sessionReauth.verificationFailed');
      setError(message);
      // Any other failure empties lockout, and the 0 below then stops a timer left from before.
      // The message is stored twice on purpose, since typing clears only error.
      setLockout(isLockout(failure) ? message : '');
      setLockedUntil(failure instanceof LocalUnlockError ? failure.lockedUntil : 0);
      // A failed unlock needs a new PIN, whereas a failed exit leaves the typed digits alone. The
      // focus waits for a timer because the field is disabled while busy and has to be rendered
      // enabled first.
      if (name === 'unlock') {
        setPin('');
        setTimeout(() => field.current?.focus(), 0);
      }
    });
  }

  // Serves both the button and the submit of the field. A PIN of any other length never reaches
  // onUnlock; it brings the local message, unless a task is running or an error is already shown.
  function unlock() {
    if (pin.length === PIN_LENGTH) attempt('unlock', () => onUnlock(pin));
    // The second press of a double press finds the field emptied, and must not wipe out what the first has brought.
    else if (!busy && !error) setError(t('webApp.sessionReauth.invalidPin'));
  }

  // With taps handled, a button reacts to the first press even while the keyboard is up, instead
  // of that press only closing it. The logo gives way when the keyboard leaves little room.
  return (
    <View accessibilityViewIsModal aria-modal style={[styles.screen, { paddingTop: insets.top }]}>
      <KeyboardRoom style={styles.fill}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.page, { paddingBottom: insets.bottom + 16 }]}
        >
          <View style={styles.card}>
            {roomy ? <Logo width={156} /> : null}
            <Text accessibilityRole="header" style={styles.title}>
              {t('webApp.sessionReauth.title')}
            </Text>
            {displayName ? <Text style={styles.name}>{displayName}</Text> : null}
            <PinField
              ref={field}
              label={localizedCopy('lit.a49f704d08')}
              value={pin}
              onChange={(digits) => {
                setPin(digits);
                // Leaves lockout alone, so the alert below falls back to it rather than vanishing.
                setError('');
              }}
              wrong={Boolean(error)}
              onSubmit={unlock}
              disabled={Boolean(busy)}
            />
            {error || lockout ? (
              <Text accessibilityRole="alert" accessibilityLiveRegion="assertive" style={styles.error}>
                {error || lockout}
              </Text>
            ) : null}
            <AppButton
              title={t('webApp.sessionReauth.verifyButton')}
              loading={busy === 'unlock'}
              disabled={Boolean(busy)}
              onPress={unlock}
            />
            <AppButton
              title={t('profile.logoutButton')}
              variant="ghost"
              loading={busy === 'exit'}
              disabled={Boolean(busy)}
              onPress={() => attempt('exit', onExit)}
            />
          </View>
        </ScrollView>
      </KeyboardRoom>
    </View>
  );
}

/**
 * Failures with these codes keep their message on the screen while the person types. Add a code
 * here if its text has to outlast typing.
 */
const LOCKOUTS = ['PIN_REAUTHENTICATION_LOCKED', 'PIN_TEMPORARILY_LOCKED', 'PIN_LOCKED', 'TOO_MANY_TRIES'];

/**
 * Takes whatever was thrown: null, or a value without a code, becomes the text "undefined", which
 * is not in the list.
 */
const isLockout = (failure: unknown) =>
  LOCKOUTS.includes(String((failure as { code?: unknown } | null)?.code));

/**
 * flexGrow on the page centres a short card in the free height, and still lets a taller one
 * scroll.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  fill: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.md },
  card: {
    width: '100%',
    maxWidth: 430,
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.xl,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  name: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
  error: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.semibold,
    color: colors.danger,
  },
}));
