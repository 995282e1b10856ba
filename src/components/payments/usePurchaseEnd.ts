import { useNavigation } from 'expo-router';
import { useCallback } from 'react';

import { instantReplace } from '@/hooks/navigation';
import type { TransactionRoute } from '@/rules/transactionRoutes';

const STEPS = [
  'create/index',
  'review/index',
  'payment/index',
  'payment-processing/index',
  'payment-failed/index',
];

type Stack = { routes: readonly { name: string }[]; index: number };

/**
 * Shows what became of a payment, in place of the screen that calls this. After one that arrived, the steps that led to
 * it are gone from the way back, which leads to where the purchase began: nobody pays twice from an old form.
 */
export function usePurchaseEnd() {
  const navigation = useNavigation();
  return useCallback(
    (result: TransactionRoute) => {
      if (result.pathname !== '/payment-failed') {
        navigation.dispatch((stack: Stack) => ({ type: 'RESET', payload: withoutStepsBelow(stack) }));
      }
      instantReplace(result);
    },
    [navigation],
  );
}

/** Only those next to the top: further down another purchase may wait for its buyer. */
function withoutStepsBelow(stack: Stack): Stack {
  const top = stack.routes.slice(stack.index, stack.index + 1);
  const below = stack.routes.slice(0, stack.index);
  const kept = below.slice(0, below.findLastIndex(({ name }) => !STEPS.includes(name)) + 1);
  return { ...stack, routes: [...kept, ...top], index: kept.length };
}
