/*
 * Loads one ticket and spreads the work on it over several views, of which one is mounted at a
 * time. The query owns the ticket; `useTicketWork` and `useAccountAccess` both receive it together
 * with `reload` and `setData`, so a change made in one view reaches the others through the same
 * object. Those two hooks are called here and handed down as `work` and `access`, because state
 * kept inside a view would be lost on switching.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { readPreloginSupportCase } from '@/api/support';
import DeskFilters from '@/components/admin/DeskFilters';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { FORGOT_PIN, LOST_NUMBERS } from '@/rules/support';
import { spacing } from '@/theme';

import AccountRecoveryReview from './AccountRecoveryReview';
import StartKeyIssue from './StartKeyIssue';
import { supportState, supportUrgency } from './supportState';
import TicketActions from './TicketActions';
import TicketScreenshot from './TicketScreenshot';
import TicketSummary from './TicketSummary';
import { useAccountAccess } from './useAccountAccess';
import { useTicketWork } from './useTicketWork';

type TicketView = 'SUMMARY' | 'RECOVERY' | 'START_KEY' | 'ATTACHMENTS' | 'ACTIONS';

/** The administrators' work on one ticket. What was typed stays from view to view. */
export default function SupportTicket({ caseId }: { caseId: string }) {
  // Each ticket opens on the summary, the first of the views that exist for any category.
  const [view, setView] = useState<TicketView>('SUMMARY');
  const {
    data: ticket,
    loading,
    error,
    refreshing,
    reload,
    setData,
  } = useScreenQuery({
    queryKey: ['preloginTicket', caseId],
    queryFn: () => readPreloginSupportCase(caseId),
  });
  // Speaks up only when a ticket is already on screen and a later read fails. Before the first
  // ticket has arrived the error goes to `LoadState` below instead, so the same failure is not
  // told twice.
  useToldFailure(ticket ? error : null, 'lit.f32d5a3b17', 'deep.a08d0b96359b');
  // Called before the check for a missing ticket, as hooks must be, so both this hook and the next
  // have to cope with `ticket` being undefined.
  const work = useTicketWork({ ticket, reload, setTicket: setData });
  const access = useAccountAccess({ ticket, reload, setTicket: setData });

  const header = {
    title: ticket?.ticketNumber ?? localizedCopy('lit.11797b4a55'),
    fallbackHref: '/admin/prelogin-support',
  } as const;
  // Below this return the ticket is certain to exist, which the views rely on. A failed refresh
  // does not lead back here as long as the query keeps its data.
  if (!ticket) {
    return (
      <Screen header={header}>
        <LoadState
          loading={loading}
          error={error}
          reload={reload}
          refreshing={refreshing}
          skeleton={<Skeleton shape="facts" />}
          failedTitle={localizedCopy('lit.ad78a43639')}
        />
      </Screen>
    );
  }

  // The order here is the order of the tabs. Two depend on the category: a ticket of `FORGOT_PIN`
  // offers summary, start key, attachments and actions, while one of `LOST_NUMBERS` has recovery
  // in place of start key. Any other category gets just the three common ones. Only the tabs are
  // filtered, not the rendering below.
  const views: { value: TicketView; label: string; shown: boolean }[] = [
    { value: 'SUMMARY', label: localizedCopy('lit.1450844d24'), shown: true },
    {
      value: 'RECOVERY',
      label: localizedCopy('lit.0388293089'),
      shown: ticket.category === LOST_NUMBERS,
    },
    { value: 'START_KEY', label: localizedCopy('lit.5f1bb81448'), shown: ticket.category === FORGOT_PIN },
    { value: 'ATTACHMENTS', label: localizedCopy('lit.b8aca65ca4'), shown: true },
    { value: 'ACTIONS', label: localizedCopy('lit.d52e927542'), shown: true },
  ];

  return (
    <Screen header={header} refresh={{ refreshing, onRefresh: reload }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs }}>
        <Pill {...supportState(ticket.status)} badge />
        <Pill {...supportUrgency(ticket)} badge />
      </View>
      <DeskFilters value={view} onChange={setView} options={views.filter(({ shown }) => shown)} />
      {view === 'SUMMARY' ? <TicketSummary ticket={ticket} /> : null}
      {view === 'RECOVERY' ? <AccountRecoveryReview ticket={ticket} access={access} /> : null}
      {view === 'START_KEY' ? <StartKeyIssue ticket={ticket} access={access} /> : null}
      {view === 'ATTACHMENTS' ? <TicketScreenshot ticket={ticket} /> : null}
      {view === 'ACTIONS' ? <TicketActions ticket={ticket} work={work} /> : null}
    </Screen>
  );
}
