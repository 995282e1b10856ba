import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useRef } from 'react';

import type { Transaction } from '@/api/transactions';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import { useLatest } from './useLatest';

/**
 * All screens of a deal show the current one, so a deal that opens over the screens of another would take
 * them over too. This gives each screen its own deal back when the person returns to it.
 */
export function useDealsBelow() {
  const navigation = useNavigationContainerRef();
  const { currentUser } = useAuth();
  const { currentTransaction, setCurrentTransaction } = useTransaction();
  const current = useLatest(currentTransaction);
  const dealOfScreen = useRef(new Map<string, Transaction>());

  const userId = currentUser?.id;
  useEffect(() => {
    const deals = dealOfScreen.current;
    return () => deals.clear();
  }, [userId]);

  useEffect(() => {
    let shown = '';
    return navigation.addListener('state', () => {
      const screen = keyOf(navigation.getCurrentRoute());
      const deal = dealOfScreen.current.get(screen);
      if (deal && screen !== shown) {
        dealOfScreen.current.delete(screen);
        setCurrentTransaction(deal);
      }
      shown = screen;
    });
  }, [navigation, setCurrentTransaction]);

  /** Makes a deal the current one, just before a screen of it opens on top. */
  return (deal: Transaction) => {
    const screen = keyOf(navigation.getCurrentRoute());
    if (current.current) dealOfScreen.current.set(screen, current.current);
    setCurrentTransaction(deal);
  };
}

const keyOf = (screen: { key: string } | undefined) => screen?.key ?? '';
