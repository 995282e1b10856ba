/*
 * Two alerts and a PIN stand between the first press and a deleted account. deleteAccount opens
 * the first alert, its continue button the second, and the button there sets askingPin, which the
 * caller receives as pin.visible. Once the PIN is verified, submitDeletion runs the removal
 * through useAction, whose busy state becomes deleting. Logging out takes one alert and no PIN.
 */
import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import { deleteMyAccount } from '@/api/accountLinks';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Logging out, and deleting the account for good. */
export function useLeaveAccount() {
  const { signOut, sessionLocked } = useAuth();
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  const [askingPin, setAskingPin] = useState(false);
  // useIsFocused stands first in the condition because a hook behind sessionLocked would be
  // skipped in some renders. The reset below runs during render, and its askingPin test keeps it
  // from repeating.
  const inView = useIsFocused() && !sessionLocked;
  // Whoever comes back would take it for the lock, and give the PIN without a thought.
  if (askingPin && !inView) setAskingPin(false);

  const cancel = { text: t('common.actions.cancel'), style: 'cancel' as const };

  function logOut() {
    showAlert(t('profile.logout.confirmTitle'), t('profile.logout.confirmMessage'), [
      cancel,
      { text: t('profile.logoutButton'), style: 'destructive', onPress: signOut },
    ]);
  }

  function deleteAccount() {
    showAlert(t('profile.delete.confirmTitle'), t('profile.delete.confirmMessage'), [
      cancel,
      { text: t('common.actions.continue'), style: 'destructive', onPress: confirmDeletion },
    ]);
  }

  function confirmDeletion() {
    const message = `${t('profile.delete.finalMessage')} ${localizedCopy('account.deletionTakes')}`;
    showAlert(t('profile.delete.finalTitle'), message, [
      cancel,
      {
        text: t('profile.deleteAccountButton'),
        style: 'destructive',
        onPress: () => setAskingPin(true),
      },
    ]);
  }

  function submitDeletion() {
    setAskingPin(false);
    void run('delete', removeAccount, tellFailedDeletion);
  }

  async function removeAccount() {
    // The account goes first: if this rejects, signOut is not reached and the person stays signed
    // in to try again.
    await deleteMyAccount();
    await signOut();
    // eslint-disable-next-line vumaro/nothing-after-wait -- the sign-out has just taken this screen away
    showAlert(t('profile.delete.successTitle'), t('profile.delete.successMessage'));
  }

  function tellFailedDeletion(error: unknown) {
    showAlert(t('profile.delete.failedTitle'), messageOf(error) || t('profile.delete.failedMessage'));
  }

  return {
    deleting: busy !== null,
    logOut,
    deleteAccount,
    pin: { visible: askingPin, onVerified: submitDeletion, onCancel: () => setAskingPin(false) },
  };
}
