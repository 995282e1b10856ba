import { useEffect, useState } from 'react';

import { getPaymentCapabilities, type PaymentMarket } from '@/api/payments';
import { runAfterNavigationTransition } from '@/hooks/navigation';

/** The countries one can pay from; none when they cannot be read. Null while they are being read. */
export function usePaymentMarkets(): readonly PaymentMarket[] | null {
  const [markets, setMarkets] = useState<readonly PaymentMarket[] | null>(null);
  useEffect(() => {
    let open = true;
    const show = (answer: readonly PaymentMarket[]) => {
      if (open) setMarkets(answer);
    };
    const withdraw = runAfterNavigationTransition(() => {
      getPaymentCapabilities().then(show, () => show([]));
    });
    return () => {
      open = false;
      withdraw();
    };
  }, []);
  return markets;
}
