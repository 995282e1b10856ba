/*
 * Looks up the dispute named in the route and hands it, with its messages, to the case view once
 * it is there. Until then a framed screen shows the loading or failed state, or one of two empty
 * notices: one for an id that gave no dispute, one for a route without an id.
 */
import { useLocalSearchParams } from 'expo-router';

import DisputeCase from '@/components/disputes/DisputeCase';
import { useDispute } from '@/components/disputes/useDispute';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

export default function AdminDisputeDetailScreen() {
  useLocalizedCopyRevision();
  const disputeId = firstParam(useLocalSearchParams().disputeId);
  const { dispute, reading, messages, add } = useDispute(disputeId);
  if (dispute) {
    const { reload } = reading;
    // The key ties the view to one dispute, so another id mounts it afresh and nothing held inside
    // crosses over.
    return <DisputeCase key={disputeId} dispute={dispute} messages={messages} onSent={add} reload={reload} />;
  }

  const header = { title: localizedCopy('lit.6d1d734246'), fallbackHref: '/admin/disputes' as const };
  return (
    <Screen header={header}>
      <LoadState {...reading} skeleton={<Skeleton shape="facts" />}>
        {disputeId ? (
          <EmptyList
            icon="⚖️"
            title={localizedCopy('lit.ae67c6302b')}
            message={localizedCopy('lit.cb879dac9c')}
          />
        ) : (
          <EmptyList icon="⚖️" title={localizedCopy('lit.8bff53e31a')} />
        )}
      </LoadState>
    </Screen>
  );
}
