/*
 * Takes a transaction id from the route, reads that transaction's recovery timeline and hands both
 * to RecoveryCase together with a way to reload. Until there is a timeline, LoadState stands in
 * its place, with an empty list inside it for a route without an id.
 */
import { useLocalSearchParams } from 'expo-router';

import { getRecoveryTimeline } from '@/api/recovery';
import RecoveryCase from '@/components/admin/RecoveryCase';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

/** One transaction whose money stands still, and the safe ways to move it on. */
export default function RecoveryDetailScreen() {
  useLocalizedCopyRevision();
  const id = firstParam(useLocalSearchParams().transactionId);
  // The id is part of the key, so each transaction has a reading of its own. Without an id the
  // query is switched off, and pull to refresh is left out too.
  const { data: timeline, ...reading } = useScreenQuery({
    queryKey: ['recoveryTimeline', id],
    queryFn: () => getRecoveryTimeline(id),
    enabled: Boolean(id),
  });
  const { error, refreshing, reload } = reading;
  // Speaks up only when a timeline is already on screen. A failed first load is passed to
  // LoadState instead.
  useToldFailure(timeline ? error : null, 'recovery.title', 'recovery.timelineNotLoaded');
  return (
    <Screen
      header={{ title: localizedCopy('recovery.detail'), fallbackHref: '/admin/recovery' }}
      refresh={id ? { refreshing, onRefresh: () => void reload() } : undefined}
    >
      {timeline ? (
        <RecoveryCase key={id} transactionId={id} timeline={timeline} reload={reload} />
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" count={6} />}
          failedTitle={localizedCopy('recovery.notFound')}
        >
          <EmptyList icon="⏳" title={localizedCopy('adminTransactions.noId')} />
        </LoadState>
      )}
    </Screen>
  );
}
