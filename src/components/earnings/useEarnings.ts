import { useReloadOnNotice } from '@/hooks/useReloadOnNotice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';

const MOVES_MONEY = /^(payment|payout|buyer_confirmed|delivery)/;

/** What the person earns. It is read again when a notice tells that some of the money has moved. */
export function useEarnings<T>(name: string, queryFn: () => Promise<T>) {
  const { currentUser } = useAuth();
  const { reload, ...reading } = useScreenQuery({ queryKey: [name, userKeyOf(currentUser)], queryFn });
  useReloadOnNotice(MOVES_MONEY, reload);
  return { reload, ...reading };
}
