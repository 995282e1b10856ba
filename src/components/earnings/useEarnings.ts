import { useReloadOn } from '@/hooks/useReloadOn';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { userKeyOf } from '@/rules/accounts';

const MOVES_MONEY = /^(payment|payout|buyer_confirmed|delivery)/;

/** What the person earns. It is read again when a notice tells that some of the money has moved. */
export function useEarnings<T>(name: string, queryFn: () => Promise<T>) {
  const { currentUser } = useAuth();
  const { notifications } = useNotifications();
  const { reload, ...reading } = useScreenQuery({ queryKey: [name, userKeyOf(currentUser)], queryFn });
  useReloadOn(notifications.find(({ type }) => MOVES_MONEY.test(type))?.id ?? '', reload);
  return { reload, ...reading };
}
