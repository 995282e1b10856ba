import { useEffect } from 'react';

import { agentWorkQuery, replaceAgentJob } from '@/api/agentWork';
import { getAgentDeliveries, type AssistedDelivery } from '@/api/deliveries';
import { tellFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useLatest } from '@/hooks/useLatest';
import { useReloadOn } from '@/hooks/useReloadOn';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useAuth } from '@/providers/AuthProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { userKeyOf } from '@/rules/accounts';
import { hasEnded, isPickupOver } from '@/rules/agentJobs';

/** The agent's jobs. They are read again when a notice tells of one, and when the time for one has run out. */
export function useAgentWork() {
  const userKey = userKeyOf(useAuth().currentUser);
  const { notifications } = useNotifications();
  const now = useDeadlineClock().getTime();
  const { rows, data, reload, error, ...reading } = useScreenPages(
    {
      ...agentWorkQuery(userKey),
      // Only the fare tells the agent that a buyer has received the parcel, and it can be late.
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

  // On the road the line goes for long. That is told once, and whenever the agent asks, but not with each poll.
  const cutOff = data !== undefined && error !== null;
  const latestError = useLatest(error);
  useEffect(() => {
    if (cutOff) tellTrouble(latestError.current);
  }, [cutOff, latestError]);
  async function refresh() {
    const failure = await reload();
    if (failure && cutOff) tellTrouble(failure);
  }

  // The service takes back a job that was not picked up in time. Until it answers, the job stays: without a network, its
  // agent may carry the parcel and need to know where it goes.
  const over = rows
    .filter((delivery) => isPickupOver(delivery, now))
    .map(({ id }) => id)
    .sort()
    .join('|');
  const told = notifications.find(({ type }) => /^(delivery_|payout_completed$)/.test(type))?.id ?? '';
  useReloadOn(`${told} ${over}`, reload);

  return {
    now,
    /** The jobs have been read at least once. */
    known: data !== undefined,
    deliveries: rows,
    reading: { reload: refresh, error, ...reading },
    replace: (changed: AssistedDelivery) => replaceAgentJob(userKey, changed),
  };
}

const tellTrouble = tellFailure('lit.9631af52c6', 'agentWork.loadFailed');
