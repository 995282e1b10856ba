import { useRef } from 'react';

import { isDeliveryServiceDisabledError } from '@/api/deliveries';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantBack } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import type { FailureTeller } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Tells what went wrong with an agent's delivery; when none can be booked at all, leads back to sending alone. */
export function useDeliveryTrouble() {
  const { t } = useContentConfig();
  const leaving = useRef(false);

  function leaveUnavailable() {
    // Each answer goes back one screen, so the question may come only once.
    if (leaving.current) return;
    leaving.current = true;
    showAlert(t('delivery.unavailable.title'), t('delivery.unavailable.message'), [
      { text: t('common.actions.ok'), style: 'cancel', onPress: () => instantBack() },
      { text: localizedCopy('lit.4a6e429898'), onPress: () => instantBack() },
    ]);
  }

  const tellTrouble =
    (otherwise: CopyKey): FailureTeller =>
    (error) => {
      if (isDeliveryServiceDisabledError(error)) leaveUnavailable();
      else tellFailure('lit.9631af52c6', otherwise)(error);
    };

  return { leaveUnavailable, tellTrouble };
}
