import { router } from 'expo-router';
import { useEffect } from 'react';

import { getVumaroShopsStatus } from '@/api/settings';
import { isShopsDisabledError } from '@/api/shops';
import { localizedCopy } from '@/content/localizedCopy';
import { useServiceGate } from '@/hooks/useServiceGate';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';

type ShopsGate = {
  /** Why the screen's last question failed. */
  error: unknown;
  /** Leaves without a word; for the screen that the person has only just opened. */
  silent?: boolean;
};

/** Closes a screen of the marketplace once the operators have switched the shops off. */
export function useShopsGate({ error, silent = false }: ShopsGate) {
  const { disabledDialogTitle, disabledMessage } = useContentConfig().content.shops;
  const leave = () => router.dismissTo('/dashboard');
  const { close } = useServiceGate({
    isOn: () => getVumaroShopsStatus(),
    leave: silent
      ? leave
      : () =>
          showAlert(disabledDialogTitle, disabledMessage, [
            { text: localizedCopy('lit.ba9cdf0ea6'), onPress: leave },
          ]),
  });

  useEffect(() => {
    if (isShopsDisabledError(error)) close();
  }, [error, close]);

  return close;
}
