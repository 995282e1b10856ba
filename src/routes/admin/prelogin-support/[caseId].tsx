import { useLocalSearchParams } from 'expo-router';

import EmptyList from '@/components/EmptyList';
import Screen from '@/components/Screen';
import SupportTicket from '@/components/support/SupportTicket';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

/** One call for help of somebody who could not sign in. */
export default function PreloginSupportDetailScreen() {
  useLocalizedCopyRevision();
  const caseId = firstParam(useLocalSearchParams().caseId);
  // What was typed about one ticket never goes to another.
  if (caseId) return <SupportTicket key={caseId} caseId={caseId} />;
  return (
    <Screen header={{ title: localizedCopy('lit.11797b4a55'), fallbackHref: '/admin/prelogin-support' }}>
      <EmptyList icon="📭" title={localizedCopy('lit.17b08c3aca')} />
    </Screen>
  );
}
