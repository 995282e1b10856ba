/*
 * Asks for the PIN of a number brought along from the screen before and signs in with it. A PIN of
 * full length goes to `enter`, which either adopts the account and opens the shared link or leads
 * on to the change of a temporary PIN. Errors end in `tellRefusal`, which chooses what to show by
 * the code of the service. One of these codes fills `challenge`, and as long as that is set the
 * admin password step takes the place of the form.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { ApiError } from '@/api/core/client';
import { normalizeLoginPhone } from '@/api/core/phoneNumbers';
import { loginWithPin } from '@/api/pinAuth';
import AdminPasswordStep, { type AdminChallenge } from '@/components/accounts/AdminPasswordStep';
import {
  openSharedLink,
  useAdoptAccount,
  usePreparedDevice,
  useSignInRoad,
} from '@/components/accounts/signInRoad';
import SignInScreen from '@/components/accounts/SignInScreen';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import PinField, { PIN_LENGTH } from '@/components/session/PinField';
import StillWorking from '@/components/StillWorking';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { focusAfterDialog } from '@/platform/keyboard';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Signs a known number in, and leads on whoever the service does not let in with the PIN alone. */
export default function PinScreen() {
  const { t } = useContentConfig();
  const { phone, link } = useSignInRoad();
  const adoptAccount = useAdoptAccount();
  const [pin, setPin] = useState('');
  const [wrong, setWrong] = useState(false);
  const [challenge, setChallenge] = useState<AdminChallenge | null>(null);
  const field = useRef<TextInput>(null);
  const { busy, read } = useAction();
  usePreparedDevice();

  function signIn() {
    // A PIN of the wrong length is told here and costs no request.
    if (pin.length !== PIN_LENGTH) {
      return tell('lit.4e195da7c9', 'lit.a61841190e');
    }
    void read('login', enter, tellRefusal);
  }

  async function enter(stillHere: () => boolean) {
    // Done inside the task, so an error from reading the number also ends in `tellRefusal`.
    const number = normalizeLoginPhone(phone);
    const result = await loginWithPin({ phone: number, pin }, stillHere);
    if (!result) return;
    // This account is not adopted here; that is left to the next screen, once a new PIN is set.
    // `expiresAt` decides how that screen is worded: filled, it speaks of a temporary PIN,
    // otherwise of one that others know.
    if (result.requiresPinChange) {
      const params = { phone: number, expiresAt: result.temporaryPinExpiresAt ?? '', ...link };
      return () => instantReplace({ pathname: '/auth/change-temporary-pin', params });
    }
    // The link is opened only after the account is adopted, and a failure to adopt skips it.
    await adoptAccount(result);
    openSharedLink(link);
  }

  function tellRefusal(failure: unknown) {
    // An error that is no `ApiError` has no code, so it falls to the default case with its own
    // message or the general one.
    const { code, responseData } = failure instanceof ApiError ? failure : {};
    const message = messageOf(failure) || localizedCopy('res.63d1e6e52fd1');
    switch (code) {
      case 'ADMIN_PANEL_PASSWORD_REQUIRED': {
        const token = responseData?.challengeToken;
        // The password step needs the token, so without a usable one only a general failure is
        // told. The PIN is cleared because this screen keeps its state behind that step, and
        // whoever comes back should find the field empty.
        if (typeof token === 'string' && token) {
          setPin('');
          return setChallenge({ token, message });
        }
        return tell('lit.f959f64ccf', 'lit.3c4fb99387');
      }
      // These three can't be solved by typing again, so the alert offers the way to the help, with
      // the phone filled in.
      case 'PIN_LOCKED':
      case 'PIN_DEVICE_DISABLED':
      case 'UNTRUSTED_DEVICE':
        return showAlert(localizedCopy('manual.pinLocked'), message, [
          {
            text: localizedCopy('lit.c50a1aae61'),
            onPress: () =>
              instantReplace({ pathname: '/help', params: { mode: 'prelogin', source: 'pin-login', phone } }),
          },
        ]);
      case 'PIN_SETUP_REQUIRED':
        return tell('lit.dc540b9695', 'lit.77fcd97b70');
      case 'TEMPORARY_PIN_EXPIRED':
        return showAlert(localizedCopy('lit.c3310c33e6'), message);
      case 'PIN_TEMPORARILY_LOCKED':
        return showAlert(localizedCopy('lit.d6052482ad'), message);
      case 'INVALID_PIN':
        // The mark stays until the digits change. The field gets its focus back from the button of
        // the alert, not while the alert still covers it.
        setWrong(true);
        return showAlert(localizedCopy('lit.4e195da7c9'), message, [
          { text: 'OK', onPress: () => focusAfterDialog(field.current) },
        ]);
      default:
        return showAlert(localizedCopy('lit.f959f64ccf'), message);
    }
  }

  // Stands below the hooks, since React needs them called in the same order whether or not there
  // is a challenge. Setting it back to null brings the form back.
  if (challenge) {
    return <AdminPasswordStep challenge={challenge} phone={phone} onLeave={() => setChallenge(null)} />;
  }
  return (
    <SignInScreen
      title={t('auth.pin.title')}
      subtitle={t('auth.pin.instructions', { phone })}
      help={{ source: 'pin-login', phone }}
    >
      <PinField
        ref={field}
        label={t('uiCopy.wekaPinKd8fc1b')}
        value={pin}
        onChange={(digits) => {
          setPin(digits);
          setWrong(false);
        }}
        onSubmit={signIn}
        wrong={wrong}
        autoFocus
      />
      <ContinueButton title={t('auth.pin.loginButton')} loading={Boolean(busy)} onPress={signIn} />
      <StillWorking busy={Boolean(busy)} />
      <AppButton
        title={t('auth.pin.changeNumberButton')}
        variant="ghost"
        onPress={() => instantReplace('/auth/login')}
      />
    </SignInScreen>
  );
}
