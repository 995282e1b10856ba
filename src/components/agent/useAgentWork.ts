import { getAgentDeliveries, type AssistedDelivery } from '@/api/deliveries';
import { useToldFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useLatest } from '@/hooks/useLatest';
import { useReloadOn } from '@/hooks/useReloadOn';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useAuth } from '@/providers/AuthProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { userKeyOf } from '@/rules/accounts';
import { hasEnded, isPickupOver } from '@/rules/agentJobs';

/** The agent's jobs. They are read again when a notice tells of one, and when the time for one has run out. */
export function useAgentWork(busyId: string | null) {
  const { currentUser } = useAuth();
  const { notifications } = useNotifications();
  const now = useDeadlineClock().getTime();
  const { rows, data, setData, reload, error, ...reading } = useScreenPages(
    {
      queryKey: ['agentDeliveries', userKeyOf(currentUser)],
      queryFn: () => getAgentDeliveries(),
      // No notice tells the agent that a buyer has received the parcel.
      pollMs: 60_000,
    },
    {
      // Each page also names the open jobs; those of the first page are the latest.
      ask: async (historyCursor: string) => {
        const page = await getAgentDeliveries({ historyCursor });
        return { ...page, deliveries: page.deliveries.filter(({ status }) => hasEnded(status)) };
      },
      next: ({ historyNextCursor }) => historyNextCursor,
      rows: ({ deliveries }) => deliveries,
    },
  );

  const latestData = useLatest(data);
  useToldFailure(data ? error : null, 'lit.9631af52c6', 'agentWork.loadFailed');

  // The service takes a pickup that was begun in time, so its card stays until there is an answer.
  const isLost = (delivery: AssistedDelivery) => delivery.id !== busyId && isPickupOver(delivery, now);
  const lost = rows
    .filter(isLost)
    .map(({ id }) => id)
    .sort()
    .join('|');
  const told = notifications.find(({ type }) => type.startsWith('delivery_'))?.id ?? '';
  useReloadOn(`${told} ${lost}`, reload);

  return {
    now,
    /** The jobs have been read at least once. */
    known: data !== undefined,
    deliveries: rows.filter((delivery) => !isLost(delivery)),
    reading: { reload, error, ...reading },
    /** Takes over what the service says of one job. */
    replace(changed: AssistedDelivery) {
      const known = latestData.current;
      if (!known) return;
      const deliveries = known.deliveries.map((held) => (held.id === changed.id ? changed : held));
      setData({ ...known, deliveries });
    },
  };
}
