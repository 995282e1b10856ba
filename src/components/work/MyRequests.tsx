import {
  decideEmployeeRequest,
  getEmployeeOvertime,
  getEmployeeRequests,
  type EmployeeRequest,
} from '@/api/work';
import EmptyList from '@/components/EmptyList';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import type { WorkDecision } from './confirmWorkDecision';
import EmployeeWorkspaceHeader from './EmployeeWorkspaceHeader';
import RequestCard, { OvertimeCard } from './RequestCard';
import { useWorkAction } from './useWorkAction';
import { useWorkQuery } from './useWorkQuery';

/** Everything the employee has asked for, and the answers that they still owe. */
export default function MyRequests() {
  const { t } = useContentConfig();
  const title = t('hr.requests.title');
  const { data, ...reading } = useWorkQuery(
    { queryKey: ['work-requests'], queryFn: readAll },
    { title, failed: t('hr.requests.loadError') },
  );
  const { refreshing, reload } = reading;
  const { busy, decide } = useWorkAction();

  const answer = (request: EmployeeRequest, action: 'ACCEPT' | 'REJECT') =>
    decide(
      request.id,
      questionOf(request, action, title),
      async () => {
        await decideEmployeeRequest(request.id, action);
        await reload();
      },
      tellFailureAs(title, t('hr.requests.decisionError')),
    );

  return (
    <Screen scroll={false}>
      <RefreshList
        data={data ?? []}
        keyExtractor={(item) => ('request' in item ? item.request.id : `overtime-${item.overtime.id}`)}
        reading={reading}
        empty={<EmptyList icon="🗂️" title={t('hr.requests.noHistory')} />}
        ListHeaderComponent={
          <EmployeeWorkspaceHeader
            title={t('hr.requests.history')}
            parent={{ title, onPress: () => instantBackOr('/work/requests') }}
            refresh={{ refreshing, onRefresh: reload }}
          />
        }
        renderItem={({ item }) =>
          'request' in item ? (
            <RequestCard
              request={item.request}
              busy={busy}
              onDecide={(action) => void answer(item.request, action)}
            />
          ) : (
            <OvertimeCard overtime={item.overtime} />
          )
        }
      />
    </Screen>
  );
}

async function readAll() {
  const [{ requests = [] }, { overtime = [] }] = await Promise.all([
    getEmployeeRequests(),
    getEmployeeOvertime(),
  ]);
  return [...requests.map((request) => ({ request })), ...overtime.map((one) => ({ overtime: one }))];
}

function questionOf(request: EmployeeRequest, action: 'ACCEPT' | 'REJECT', title: string): WorkDecision {
  const rejects = action === 'REJECT' && { confirmText: 'KATAA', destructive: true };
  if (request.type !== 'LEAVE') {
    const message = localizedCopy(rejects ? 'work.confirmRejectOffer' : 'work.confirmAcceptOffer');
    return { title, message, ...rejects };
  }
  return {
    title: localizedCopy(rejects ? 'work.rejectProposal' : 'work.acceptProposal'),
    message: rejects
      ? localizedCopy('work.confirmRejectProposal')
      : localizedCopy('work.confirmAcceptProposal', {
          v0: request.proposedDays ?? 0,
          v1: request.proposedStartDateKey || '-',
        }),
    ...rejects,
  };
}
