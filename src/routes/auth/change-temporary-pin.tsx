/*
 * Replaces a PIN that is temporary or known to others with one the person chooses, and signs them
 * in with it. The form stays hidden behind a spinner until the claims of the cloud session show
 * that a PIN change is required; otherwise the person is taken back to the login screen. On submit
 * the two entries are checked here first, and the claims are then read once more to choose between
 * changing the PIN and logging in with the one just typed. Either way the account is adopted
 * before the shared link is opened and the closing message is shown.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { isRefusal, isSignInOver } from '@/api/core/client';
import { changeTemporaryPin, loginWithPin } from '@/api/pinAuth';
import LabelledPin from '@/components/accounts/LabelledPin';
import { openSharedLink, useAdoptAccount, useSignInRoad } from '@/components/accounts/signInRoad';
import SignInScreen from '@/components/accounts/SignInScreen';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import { PIN_LENGTH } from '@/components/session/PinField';
import Spinner from '@/components/Spinner';
import StillWorking from '@/components/StillWorking';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { cloudAuth } from '@/platform/cloudAuth';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Whoever came in with a PIN that others have made, or may know, chooses one of their own before anything else opens. */
export default function ChangeTemporaryPinScreen() {
  const { t } = useContentConfig();
  const { phone, expiresAt, link } = useSignInRoad();
  const styles = useStyles();
  const adoptAccount = useAdoptAccount();
  const [pin, setPin] = useState('');
  const [confirmPin, setConfirmPin] = useState('');
  const { busy, run } = useAction();
  const title = t('uiCopy.tengenezaPinYakoK24e303');

  // Leaving is an action of its own, so the form's `busy`, which belongs to the other one, says
  // nothing about it.
  const leaving = useAction();
  const returnToLogin = () =>
    void leaving.read('leave', async () => {
      // A failed sign-out is swallowed, so it can't keep the person from getting back to the login
      // screen.
      await cloudAuth.signOut().catch(() => {});
      return () => instantReplace({ pathname: '/auth/login', params: link });
    });
  const verified = useTemporarySession(returnToLogin);

  function proceed() {
    // The length comes first, so two equally short entries are told about their length and don't
    // pass as a match.
    if (pin.length !== PIN_LENGTH) {
      return tell('lit.e1b88dea5f', 'lit.92c84fdaed');
    }
    if (confirmPin !== pin) {
      return tell('lit.95d2abb626', 'lit.7ebb08f19b');
    }
    // Errors go through `leaveIfOver` first, and only what it throws again reaches the last
    // handler. There, an error that `isRefusal` accepts is told as a failed change, while for any
    // other the outcome counts as unknown.
    void run(
      'change',
      (stillHere) => change(stillHere).catch(leaveIfOver),
      (error) =>
        isRefusal(error)
          ? tellFailure('lit.65c0130ce9', 'deep.f4f89a1679be')(error)
          : // It may be set all the same, and the temporary one over.
            showAlert(title, localizedCopy('session.pinChangeUnknown')),
    );
  }

  /** The app leaves by itself only for whoever was in it already. */
  function leaveIfOver(error: unknown) {
    // A sign-in that is over becomes an ordinary result, a function that leaves and explains why,
    // so the error handler of `proceed` does not tell it a second time.
    if (!isSignInOver(error)) throw error;
    return () => {
      returnToLogin();
      showAlert(localizedCopy('lit.65c0130ce9'), messageOf(error));
    };
  }

  async function change(stillHere: () => boolean) {
    // Asked anew at each try, because `verified` stays true once set and can't show that an
    // earlier try has ended the temporary session.
    const result = (await isTemporarySession())
      ? await changeTemporaryPin({ pin, confirmPin }, stillHere)
      : await signInAgain(stillHere);
    // No result means there is nothing to adopt, so the try ends without a message.
    if (!result) return;
    const { message, ...signedIn } = result;
    // `pinConfigured` is set by hand, whatever the answer says of it, because the person has a PIN
    // of their own from here on.
    await adoptAccount({ ...signedIn, account: { ...signedIn.account, pinConfigured: true } });
    // The sign-in has just taken this screen away; what lies beneath it may be the help for people who can't get in.
    openSharedLink(link);
    // eslint-disable-next-line vumaro/nothing-after-wait -- as above
    showAlert(localizedCopy('lit.a61a4f5fea'), message, [{ text: localizedCopy('lit.132e57eaf3') }]);
  }

  /** The new PIN has ended the temporary session, but the line broke before it opened another one. */
  async function signInAgain(stillHere: () => boolean) {
    const result = await loginWithPin({ phone, pin }, stillHere);
    // If the login still asks for a PIN change, the new PIN has not taken hold. Throwing keeps
    // `change` from adopting that account.
    if (result?.requiresPinChange) throw new Error(localizedCopy('deep.f4f89a1679be'));
    // An empty result passes through as it is, so `change` stops on it; the message is added only
    // to a real one.
    return result && { ...result, message: localizedCopy('res.886e1f730d60') };
  }

  if (!verified) {
    return (
      <View style={styles.waiting}>
        <Spinner large />
      </View>
    );
  }
  return (
    <SignInScreen
      title={title}
      subtitle={
        expiresAt
          ? t('uiCopy.pinYaMudaImekubaliwaSasaWekaPinKa66cb0')
          : localizedCopy('session.pinKnownToOthers')
      }
      action={
        <>
          <ContinueButton
            title={t('uiCopy.wekaPinNaEndeleaKe57c77')}
            loading={Boolean(busy)}
            onPress={proceed}
          />
          <StillWorking busy={Boolean(busy)} />
        </>
      }
    >
      {phone ? <SummaryCard rows={[{ label: t('uiCopy.akauntiK0de618'), value: phone }]} /> : null}
      <LabelledPin
        label={t('uiCopy.pinMpyaKe1b88d')}
        value={pin}
        onChange={setPin}
        onSubmit={proceed}
        disabled={Boolean(busy)}
      />
      <LabelledPin
        label={t('uiCopy.thibitishaPinMpyaKc33129')}
        hint={
          expiresAt
            ? t('uiCopy.usitumiePinYaMudaUliyopewaChaguaPinKc7cd2b')
            : localizedCopy('session.keepPinToYourself')
        }
        value={confirmPin}
        onChange={setConfirmPin}
        onSubmit={proceed}
        disabled={Boolean(busy)}
      />
      <AppButton
        title={t('helpCenter.returnLoginButton')}
        variant="ghost"
        disabled={Boolean(busy)}
        onPress={returnToLogin}
      />
    </SignInScreen>
  );
}

/** Turns true once the session has proven to be that of a temporary PIN; without one the person is led away. */
function useTemporarySession(leave: () => void): boolean {
  const [verified, setVerified] = useState(false);
  // `returnToLogin` is a new function at each render. Reading it through `useLatest` keeps it out
  // of the effect's dependencies, so a render alone does not start the check again.
  const latestLeave = useLatest(leave);
  useEffect(() => {
    let open = true;
    const withdraw = runAfterNavigationTransition(async () => {
      const temporary = await isTemporarySession();
      if (!open) return;
      if (temporary) setVerified(true);
      else latestLeave.current();
    });
    // Both steps are needed: `withdraw` is for a check still waiting for the transition, `open`
    // for one already waiting for its answer, which must no longer set state or navigate.
    return () => {
      open = false;
      withdraw();
    };
  }, [latestLeave]);
  return verified;
}

async function isTemporarySession(): Promise<boolean> {
  if (!cloudAuth.currentUser()) return false;
  // Claims that can't be read count as no temporary session, and so does a claim that is missing
  // or anything but `true`. On opening, that leads back to login; on submit, it leads to
  // `signInAgain`.
  const claims = await cloudAuth.getClaims().catch(() => null);
  return claims?.pin_change_required === true;
}

const useStyles = themedStyles(({ colors }) => ({
  waiting: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
}));
