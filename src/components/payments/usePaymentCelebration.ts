import { useEffect, useRef, useState } from 'react';

import { getPaymentCelebrationEligibility, type CelebrationRuntime } from '@/api/celebrations';
import type { Transaction } from '@/api/transactions';
import { runAfterNavigationTransition } from '@/hooks/navigation';
import { purchaseKind } from '@/rules/purchaseKind';

type Celebration = { runtime: CelebrationRuntime; experienceEventId: string };

/** Asks once for each secured payment whether it is celebrated; the service decides. */
export function usePaymentCelebration(transaction: Transaction) {
  const [celebration, setCelebration] = useState<Celebration | null>(null);
  const askedFor = useRef<string | null>(null);
  const { id, paymentReference, paymentProviderId, paymentConfirmedAt } = transaction;
  const key = purchaseKind(transaction).celebrated
    ? `${id}:${paymentReference || paymentProviderId || ''}:${JSON.stringify(paymentConfirmedAt ?? '')}`
    : null;

  useEffect(() => {
    if (!key || askedFor.current === key) return;
    let open = true;
    const withdraw = runAfterNavigationTransition(async () => {
      askedFor.current = key;
      const answer = await getPaymentCelebrationEligibility(id);
      const { eligible, trustedPayment, experienceEventId, runtime } = answer;
      if (open && eligible && trustedPayment === true && experienceEventId) {
        setCelebration({ runtime, experienceEventId });
      }
    });
    return () => {
      open = false;
      withdraw();
    };
  }, [id, key]);

  return { celebration, dismissCelebration: () => setCelebration(null) };
}
