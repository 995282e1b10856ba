/*
 * Lists the employee's requests and overtime together and lets them accept or reject a request
 * that awaits their answer. `readAll` joins two reads into one list whose entries carry either
 * `request` or `overtime`, and that key decides how each is drawn. An answer runs through `decide`
 * with a question built by `questionOf`; once the service has taken it, the list is read again.
 */
import {
  decideEmployeeRequest,
  getEmployeeOvertime,
  getEmployeeRequests,
  type EmployeeRequest,
} from '@/api/work';
import EmptyList from '@/components/EmptyList';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import type { WorkDecision } from './confirmWorkDecision';
import RequestCard, { OvertimeCard } from './RequestCard';
import { ASKED, type AskedFor } from './useSentOnce';
import { useWorkAction } from './useWorkAction';
import { useWorkQuery } from './useWorkQuery';
import WorkList from './WorkList';

/** Everything the employee has asked for, and the answers that they still owe. */
export default function MyRequests() {
  const { t } = useContentConfig();
  const title = t('hr.requests.title');
  const { data, tellRefusal, ...reading } = useWorkQuery(
    { queryKey: ASKED, queryFn: readAll },
    { title, failed: t('hr.requests.loadError') },
  );
  const { busy, decide } = useWorkAction();

  // The request's id goes to `decide` and comes back as `busy`, which the cards receive.
  const answer = (request: EmployeeRequest, action: 'ACCEPT' | 'REJECT') =>
    decide(
      request.id,
      questionOf(request, action, title),
      async () => {
        // The order matters: reading again before the decision is stored could bring back the
        // request as still open.
        await decideEmployeeRequest(request.id, action);
        await reading.reload();
      },
      tellRefusal(title, t('hr.requests.decisionError')),
    );

  return (
    <WorkList
      title={t('hr.requests.history')}
      parent={{ title, onPress: () => instantBackOr('/work/requests') }}
      data={data ?? []}
      keyExtractor={(item) => ('request' in item ? item.request.id : `overtime-${item.overtime.id}`)}
      reading={reading}
      empty={<EmptyList icon="🗂️" title={t('hr.requests.noHistory')} />}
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
  );
}

/**
 * Both reads run at once, and if either fails the whole list fails, so half a history is never
 * shown as all of it. A list absent from a reply counts as empty. Requests come first and overtime
 * after them, not sorted together.
 */
async function readAll(): Promise<AskedFor[]> {
  const [{ requests = [] }, { overtime = [] }] = await Promise.all([
    getEmployeeRequests(),
    getEmployeeOvertime(),
  ]);
  return [...requests.map((request) => ({ request })), ...overtime.map((one) => ({ overtime: one }))];
}

/**
 * Words the confirmation for one answer. `rejects` is either false or the extra options of a
 * destructive button; spreading false adds nothing, so it serves as both condition and content.
 */
function questionOf(request: EmployeeRequest, action: 'ACCEPT' | 'REJECT', title: string): WorkDecision {
  const rejects = action === 'REJECT' && { confirmText: 'KATAA', destructive: true };
  if (request.type !== 'LEAVE') {
    const message = localizedCopy(rejects ? 'work.confirmRejectOffer' : 'work.confirmAcceptOffer');
    return { title, message, ...rejects };
  }
  // Only a leave request carries a proposal, so accepting names its terms: 3 proposed days put 3
  // and the start date into the text, with 0 and "-" where they are absent.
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
