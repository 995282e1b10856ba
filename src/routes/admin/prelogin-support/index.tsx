/*
 * Loads support tickets page by page and shows one queue of them at a time as a desk of records.
 * The loaded pages form a single flat list, and the queue, its counts and the visible rows are
 * worked out from that list at each render. The chosen queue is local state and no part of the
 * request, so changing it only filters what is already here. A press on a record opens the case by
 * its id.
 */
import { useState } from 'react';

import { listPreloginSupportCasesPage, type PreloginSupportCase } from '@/api/support';
import Desk from '@/components/admin/Desk';
import DeskFilters from '@/components/admin/DeskFilters';
import DeskRecord from '@/components/admin/DeskRecord';
import { supportState, supportUrgency } from '@/components/support/supportState';
import { useAgentLanguage } from '@/components/support/useAgentLanguage';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { isInQueue, SUPPORT_QUEUES, supportQueueSort, type SupportQueue } from '@/rules/support';

/**
 * Used by the first request and by the ones that follow it, so that every page has the same limit.
 */
const PAGE = 100;

/**
 * Record over SupportQueue makes the type checker ask for a title as soon as a queue is added.
 */
const TITLES: Record<SupportQueue, CopyKey> = {
  NEW: 'lit.66aabd91fc',
  ATTENTION: 'lit.8af0b6d82d',
  IN_PROGRESS: 'lit.bf81443bfc',
  RESOLVED: 'lit.2497e29ef1',
};

/** Calls for help from people who cannot sign in, in four queues. */
export default function PreloginSupportInboxScreen() {
  useLocalizedCopyRevision();
  const [queue, setQueue] = useState<SupportQueue>('NEW');
  const { language } = useAgentLanguage();
  // The query brings the first page and `ask` brings each later one from its cursor. A null from
  // `next` means that there is nothing further to ask for.
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['preloginTickets'], queryFn: () => listPreloginSupportCasesPage({ limit: PAGE }) },
    {
      ask: (cursor: string) => listPreloginSupportCasesPage({ cursor, limit: PAGE }),
      // hasMore decides first, so a cursor that comes with the last page is not followed.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ cases }) => cases,
    },
  );
  const { hasMore, loadingMore, showMore } = reading;
  const moreTitle = localizedCopy('lit.685becd8e3');
  // Counts only what has been loaded. With 100 tickets read and 3 of them in NEW, the filter says
  // 3, even if later pages hold more.
  const ticketsIn = (of: SupportQueue) => rows.filter((ticket) => isInQueue(of, ticket));
  return (
    <Desk
      title={localizedCopy('lit.509d71ade8')}
      rows={supportQueueSort(ticketsIn(queue))}
      reading={reading}
      moreTitle={moreTitle}
      empty={{
        icon: '📭',
        title: localizedCopy('lit.a7978a457f'),
        // An urgent one may be old.
        action: hasMore ? { title: moreTitle, loading: loadingMore, onPress: showMore } : undefined,
      }}
      renderRow={(ticket) => <TicketRecord ticket={ticket} language={language} />}
    >
      <DeskFilters
        value={queue}
        onChange={setQueue}
        options={SUPPORT_QUEUES.map((value) => ({
          value,
          label: localizedCopy(TITLES[value]),
          count: ticketsIn(value).length,
        }))}
      />
    </Desk>
  );
}

/**
 * The message is shown in the agent's language when a translation exists, and as it was written
 * when there is none or it is empty.
 */
function TicketRecord({ ticket, language }: { ticket: PreloginSupportCase; language: string }) {
  const { id, ticketNumber, category, name, message, messageTranslations, createdAt } = ticket;
  // The full new number wins over the masked one. Empty numbers are dropped before joining, so two
  // give "old → new" and a single one stands without an arrow.
  const newPhone = ticket.newPhone || ticket.recoveryProposedPhoneMasked;
  // An owner who objects to a claim knows only the number that the account has.
  const phones = [ticket.phone, newPhone].filter(Boolean).join(' → ');
  return (
    <DeskRecord
      title={category}
      subtitle={[ticketNumber, phones, name].filter(Boolean).join(' • ')}
      state={supportState(ticket.status)}
      facts={[
        { label: localizedCopy('lit.e370a3470f'), value: messageTranslations?.[language] || message },
        { label: localizedCopy('lit.d829fa2c1a'), value: createdAt && writtenMoment(createdAt, createdAt) },
      ]}
      marks={[
        supportUrgency(ticket),
        ...(ticket.screenshotUploaded
          ? [{ label: localizedCopy('lit.b2a3e9fa0d'), tone: 'info' as const }]
          : []),
      ]}
      onPress={() => instantPush({ pathname: '/admin/prelogin-support/[caseId]', params: { caseId: id } })}
    />
  );
}
