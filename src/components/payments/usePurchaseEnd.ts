import { useNavigation } from 'expo-router';
import { useCallback } from 'react';

import { forgetUnboughtCourse } from '@/api/courseCache';
import { instantReplace } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';
import type { TransactionRoute } from '@/rules/transactionRoutes';

const STEPS = [
  'create/index',
  'review/index',
  'payment/index',
  'payment-processing/index',
  'payment-failed/index',
];

type Step = { name: string; params?: { courseId?: unknown } };
type Stack = { routes: readonly Step[]; index: number };

/**
 * Shows what became of a payment, in place of the screen that calls this. After one that arrived, the steps that led to
 * it are gone from the way back, which leads to where the purchase began: nobody pays twice from an old form.
 */
export function usePurchaseEnd() {
  const navigation = useNavigation();
  const userKey = userKeyOf(useAuth().currentUser);
  return useCallback(
    (result: TransactionRoute) => {
      const courseId = result.pathname === '/courses/details' ? result.params.courseId : undefined;
      if (courseId) forgetUnboughtCourse(userKey, courseId);
      if (result.pathname !== '/payment-failed') {
        navigation.dispatch((stack: Stack) => ({
          type: 'RESET',
          payload: withoutStepsBelow(stack, courseId),
        }));
      }
      instantReplace(result);
    },
    [navigation, userKey],
  );
}

/**
 * Only those next to the top: further down another purchase may wait for its buyer. The page on which a course was
 * bought goes too, for that page is the result.
 */
function withoutStepsBelow(stack: Stack, courseId?: string): Stack {
  const top = stack.routes.slice(stack.index, stack.index + 1);
  const below = stack.routes.slice(0, stack.index);
  const isStep = ({ name, params }: Step) =>
    STEPS.includes(name) || (name === 'courses/details' && params?.courseId === courseId);
  const kept = below.slice(0, below.findLastIndex((step) => !isStep(step)) + 1);
  return { ...stack, routes: [...kept, ...top], index: kept.length };
}
