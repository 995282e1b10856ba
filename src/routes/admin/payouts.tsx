/*
 * Shows a menu of the two payout sides, sellers and agents, and opens the desk of the chosen one
 * in the same route. Both overviews are read together under one query, so switching sides needs no
 * new request. The screen keeps the period and the refresh handling and passes them to whichever
 * desk is open.
 */
import { useState } from 'react';

import {
  getAdminAgentPayoutOverview,
  getAdminSellerPayoutOverview,
  type PayoutAdminOverview,
} from '@/api/earnings';
import PayoutSideDesk from '@/components/admin/payouts/PayoutSideDesk';
import type { PayoutSide } from '@/components/admin/payouts/usePayoutActs';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import type { PillProps } from '@/components/Pill';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { useToldFailure } from '@/hooks/tell';
import { usePeriodChoice } from '@/hooks/usePeriodChoice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

const SIDES = [
  { side: 'seller', icon: '🛍️' },
  { side: 'agent', icon: '🛵' },
] as const;

/** What the platform owes to sellers and to agents, and what waits for an administrator's word. */
export default function AdminSellerPayoutsScreen() {
  useLocalizedCopyRevision();
  const [side, setSide] = useState<PayoutSide | null>(null);
  const { data, error, refreshing, reload, loading } = useScreenQuery({
    queryKey: ['adminPayouts'],
    queryFn: readBothSides,
    // The whole books of both sides are too much to come again by themselves.
    onReturn: 'stay',
  });
  // Date.now is passed uncalled, so React runs it once at mount. The period choice then starts
  // from one fixed moment instead of a later one at each render.
  const [openedAt] = useState(Date.now);
  const period = usePeriodChoice(openedAt);
  useToldFailure(data ? error : null, 'payoutDesk.seller.title', 'payoutDesk.notLoaded');
  const refresh = { refreshing, onRefresh: () => void reload() };

  // A desk needs both a choice and data. Its key makes each side start with fresh inner state,
  // while the period, held out here, carries over.
  if (data && side) {
    return (
      <PayoutSideDesk
        key={side}
        side={side}
        overview={data[side]}
        readAt={data.readAt}
        period={period}
        refresh={refresh}
        reload={reload}
        onBack={() => setSide(null)}
      />
    );
  }
  return (
    <Screen header={{ title: localizedCopy('payoutDesk.title'), fallbackHref: '/admin' }} refresh={refresh}>
      {data ? (
        SIDES.map(({ side: one, icon }) => (
          <ListRow
            key={one}
            icon={icon}
            title={localizedCopy(`payoutDesk.${one}.menu`)}
            subtitle={localizedCopy(`payoutDesk.${one}.menuHint`)}
            wholeSubtitle
            state={waitingIn(data[one])}
            onPress={() => setSide(one)}
          />
        ))
      ) : (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={() => void reload()}
          failedTitle={localizedCopy('payoutDesk.notLoaded')}
        />
      )}
    </Screen>
  );
}

/** How many people wait for their money until somebody decides. */
function waitingIn({ withdrawals = [] }: PayoutAdminOverview): PillProps | undefined {
  // Counts requests, not persons: 'requested', 'paid', 'requested' gives 2, even if both are from
  // one person. An overview without withdrawals counts as none.
  const count = withdrawals.filter(({ status }) => status === 'requested').length;
  // Zero gives undefined, so the row bears no pill at all.
  return count ? { tone: 'warning', label: localizedCopy('payoutDesk.waiting', { v0: count }) } : undefined;
}

/**
 * The two calls run side by side, and if either fails the whole reading fails, so one side is
 * never shown without the other. The time is taken after both answers are in.
 */
async function readBothSides() {
  const [seller, agent] = await Promise.all([getAdminSellerPayoutOverview(), getAdminAgentPayoutOverview()]);
  return { seller, agent, readAt: Date.now() };
}
