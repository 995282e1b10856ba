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

type Step = { name: string; params?: object };
type Stack = { routes: readonly Step[]; index: number };

/** Where a purchase can end: with what became of it or, unpaid, with the goods as they are now. */
export type PurchaseEnd =
  | TransactionRoute
  | { pathname: '/shops/product-details'; params: { productId: string } }
  | { pathname: '/dashboard' | '/shops/manage/products'; params: Record<string, never> };

/**
 * Shows what became of a payment, in place of the screen that calls this. After one that arrived, the steps that led to
 * it are gone from the way back, which leads to where the purchase began: nobody pays twice from an old form.
 */
export function usePurchaseEnd() {
  const navigation = useNavigation();
  const userKey = userKeyOf(useAuth().currentUser);
  return useCallback(
    (result: PurchaseEnd) => {
      if (result.pathname === '/courses/details') forgetUnboughtCourse(userKey, result.params.courseId);
      if (result.pathname !== '/payment-failed') {
        navigation.dispatch((stack: Stack) => ({
          type: 'RESET',
          payload: withoutStepsBelow(stack, result),
        }));
      }
      instantReplace(result);
    },
    [navigation, userKey],
  );
}

/**
 * Only those next to the top: further down another purchase may wait for its buyer. The page on which the purchase began
 * goes too where it is the result.
 */
function withoutStepsBelow(stack: Stack, result: PurchaseEnd): Stack {
  const top = stack.routes.slice(stack.index, stack.index + 1);
  const below = stack.routes.slice(0, stack.index);
  const isStep = (step: Step) => STEPS.includes(step.name) || isPageOf(step, result);
  const kept = below.slice(0, below.findLastIndex((step) => !isStep(step)) + 1);
  return { ...stack, routes: [...kept, ...top], index: kept.length };
}

/** Pages without parameters of their own show the current transaction: the one below may be about another. */
function isPageOf({ name, params = {} }: Step, result: PurchaseEnd): boolean {
  if (`/${name}`.replace(/\/index$/, '') !== result.pathname || !('params' in result)) return false;
  const held = new Map<string, unknown>(Object.entries(params));
  return Object.entries(result.params).every(([key, value]) => held.get(key) === value);
}
