/*
 * Holds the celebration for a payment, or null when there is none to show, and lets the screen
 * dismiss it.
 */
import { getPaymentCelebrationEligibility } from '@/api/celebrations';
import type { Transaction } from '@/api/transactions';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { purchaseKind } from '@/rules/purchaseKind';

/** Asks once for each secured payment whether it is celebrated; the service decides. */
export function usePaymentCelebration(transaction: Transaction) {
  const { id, paymentReference, paymentProviderId, paymentConfirmedAt } = transaction;
  // As text, equal moments give equal query keys even if the value is an object; a missing one
  // becomes a quoted empty string.
  const confirmed = JSON.stringify(paymentConfirmedAt ?? '');
  const { data, setData } = useScreenQuery({
    queryKey: ['payment celebration', id, paymentReference || paymentProviderId, confirmed],
    queryFn: async () => {
      const answer = await getPaymentCelebrationEligibility(id);
      const { eligible, trustedPayment, experienceEventId, runtime } = answer;
      // An eligible answer still gives null without an event id or with trustedPayment anything
      // but true.
      return eligible && trustedPayment === true && experienceEventId ? { runtime, experienceEventId } : null;
    },
    enabled: purchaseKind(transaction).celebrated,
    onReturn: 'stay',
    keep: false,
  });
  return { celebration: data ?? null, dismissCelebration: () => setData(null) };
}
