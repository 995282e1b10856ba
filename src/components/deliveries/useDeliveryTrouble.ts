import { router, useNavigation } from 'expo-router';

import { isDeliveryServiceDisabledError } from '@/api/deliveries';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantBack } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import type { FailureTeller } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** A notice may have led here, so the sale need not be what lies behind. */
export const sendAlone = () => router.dismissTo('/seller-view');

/** Tells what went wrong with an agent's delivery; when none can be booked at all, leads back to sending alone. */
export function useDeliveryTrouble() {
  const { t } = useContentConfig();
  const navigation = useNavigation();
  // Whoever reads it on another screen stays there.
  const ifHere = (move: () => void) => () => {
    if (navigation.isFocused()) move();
  };

  const tellUnavailable = () =>
    showAlert(t('delivery.unavailable.title'), t('delivery.unavailable.message'), [
      { text: t('common.actions.ok'), style: 'cancel', onPress: ifHere(instantBack) },
      { text: localizedCopy('lit.4a6e429898'), onPress: ifHere(sendAlone) },
    ]);

  const tellTrouble =
    (otherwise: CopyKey): FailureTeller =>
    (error) => {
      if (isDeliveryServiceDisabledError(error)) tellUnavailable();
      else tellFailure('lit.9631af52c6', otherwise)(error);
    };

  return { tellUnavailable, tellTrouble };
}
