/*
 * Signs an administrator in with a password in answer to a challenge handed in by the caller. A
 * press or the keyboard's submit runs proceed, which checks the length and starts enter through
 * useAction. On success the account is taken over first, then the panel session, and the panel
 * replaces this screen. A failure is told here, and one that ends the challenge also calls
 * onLeave.
 */
import { useState } from 'react';

import { ApiError } from '@/api/core/client';
import { completeAdminEmergencyLogin } from '@/api/pinAuth';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import PasswordField from './PasswordField';
import { useAdoptAccount } from './signInRoad';
import SignInScreen from './SignInScreen';

/**
 * The token goes back to the service with the password; the message is shown as the subtitle.
 */
export type AdminChallenge = { token: string; message: string };

type AdminPasswordStepProps = { challenge: AdminChallenge; phone: string; onLeave: () => void };

/** After these the challenge is spent; a new one comes with the next try of the PIN. */
const CHALLENGE_ENDED = [
  'ADMIN_EMERGENCY_EXPIRED',
  'ADMIN_EMERGENCY_DEVICE_MISMATCH',
  'ADMIN_EMERGENCY_LOCKED',
  'ADMIN_ACCESS_REVOKED',
];

/** Lets an administrator whose PIN cannot be used in with the panel password, straight into the panel. */
export default function AdminPasswordStep({ challenge, phone, onLeave }: AdminPasswordStepProps) {
  const { t } = useContentConfig();
  const { adoptEmergencySession } = useAdminPanel();
  const adoptAccount = useAdoptAccount();
  const [password, setPassword] = useState('');
  const { busy, read } = useAction();

  function proceed() {
    // Seven characters end here with a notice and without a request; eight go on to the service.
    if (password.length < 8) {
      return tell('lit.9de2f53fda', 'lit.0616feb813');
    }
    // An ended challenge leaves the step before the failure is told, as another password could not
    // help. A failure without a code becomes '' and matches nothing in the list, so the person
    // stays and can try again.
    void read('enter', enter, (failure) => {
      if (failure instanceof ApiError && CHALLENGE_ENDED.includes(failure.code ?? '')) onLeave();
      tellFailure('lit.31aa72752f', 'res.025c3e06d3c3')(failure);
    });
  }

  // stillHere is handed on to the request; when that yields nothing, enter ends silently and
  // adopts nothing.
  async function enter(stillHere: () => boolean) {
    const challengeToken = challenge.token;
    const signedIn = await completeAdminEmergencyLogin({ challengeToken, password }, stillHere);
    if (!signedIn) return;
    const { adminRole } = signedIn.account;
    // Checked before anything is adopted, so another role leaves both the account and the panel
    // session untouched. This is a plain Error, not an ApiError, so it does not count as an ended
    // challenge in proceed.
    if (adminRole !== 'admin' && adminRole !== 'super_admin') {
      throw new Error(localizedCopy('deep.242486e151cd'));
    }
    // The order matters: adoptAccount throws when the account is incomplete or belongs to another
    // user, and then no panel session is adopted.
    await adoptAccount(signedIn);
    await adoptEmergencySession(signedIn.panelToken, signedIn.expiresAt);
    // eslint-disable-next-line vumaro/nothing-after-wait -- the sign-in has just taken this screen away
    instantReplace('/admin');
  }

  return (
    <SignInScreen
      title={t('uiCopy.uthibitishoWaAdminKa0de43')}
      subtitle={challenge.message}
      help={{ source: 'pin-login', phone }}
    >
      <PasswordField
        label={t('uiCopy.adminPanelPasswordK30340c')}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={proceed}
        autoFocus
      />
      <ContinueButton
        title={t('uiCopy.endeleaAdminPanelK41aac8')}
        loading={Boolean(busy)}
        onPress={proceed}
      />
      <AppButton
        title={t('uiCopy.rudiKuwekaPinK223dc3')}
        variant="ghost"
        disabled={Boolean(busy)}
        onPress={onLeave}
      />
    </SignInScreen>
  );
}
