/*
 * Merges several queues of cases into one list for an administrator, newest first. `getAdminInbox`
 * takes the entries of `QUEUES` that the permissions allow and reads them side by side. Each
 * `read` turns its records into `AdminInboxItem`s through a mapper of its own, which starts from
 * the shared fields of `itemOf` and overrides what differs.
 */
import type { AdminPermission } from '@/rules/adminPermissions';
import { disputePreview } from '@/rules/disputes';

import { getAllDisputesPage, type Dispute } from './disputes';
import {
  listDoctorHelpCasesPage,
  listPreloginSupportCasesPage,
  listSupportCasesPage,
  type PreloginSupportCase,
  type SupportCase,
} from './support';

export type AdminInboxItem = {
  /** Unique across the queues. */
  id: string;
  caseId: string;
  kind: 'support' | 'doctor' | 'prelogin' | 'dispute';
  /** Empty where the record has no name of its own. */
  title: string;
  preview: string;
  status: string;
  updatedAt: unknown;
  /** Somebody should look at it first. */
  attention: boolean;
};

const PAGE = 100;

/**
 * The mappers are constants declared further down. That works because `read` names them only when
 * it is called, after the module has loaded.
 */
const QUEUES: { permission: AdminPermission; read: () => Promise<AdminInboxItem[]> }[] = [
  {
    permission: 'support.manage',
    read: async () => (await listSupportCasesPage({ limit: PAGE })).cases.map(ofSupport),
  },
  {
    permission: 'support.manage',
    read: async () => (await listDoctorHelpCasesPage()).cases.map(ofDoctor),
  },
  {
    permission: 'support.manage',
    read: async () => (await listPreloginSupportCasesPage({ limit: PAGE })).cases.map(ofPrelogin),
  },
  {
    permission: 'disputes.handle',
    read: async () => (await getAllDisputesPage({ limit: PAGE })).disputes.map(ofDispute),
  },
];

/**
 * The newest of all queues that this administrator works on. A queue that fails leaves the others standing; when all
 * fail, nothing is known, which is no empty inbox.
 */
export async function getAdminInbox(
  permits: (permission: AdminPermission) => boolean,
): Promise<{ items: AdminInboxItem[]; incomplete: boolean }> {
  // Someone without any of these permissions gets an empty, complete inbox and no error, as
  // nothing was asked and nothing failed.
  const queues = QUEUES.filter(({ permission }) => permits(permission));
  // Waits for every queue; `Promise.all` would drop the good replies at the first failure.
  const replies = await Promise.allSettled(queues.map(({ read }) => read()));
  const failed = replies.filter((reply) => reply.status === 'rejected');
  // With three queues, two failures give a list marked incomplete, and three throw the reason of
  // the first. The test for more than zero keeps an empty set of queues from counting as a total
  // failure.
  if (failed.length > 0 && failed.length === replies.length) throw failed[0]!.reason;
  // A missing or unreadable time would become NaN and upset the sorting; as 0 it puts the item
  // last.
  const timeOf = ({ updatedAt }: AdminInboxItem) => new Date(updatedAt as string).getTime() || 0;
  return {
    items: replies
      .flatMap((reply) => (reply.status === 'fulfilled' ? reply.value : []))
      .sort((one, other) => timeOf(other) - timeOf(one)),
    incomplete: failed.length > 0,
  };
}

type Waiting = { status?: string; priority?: string; aiAssistedEscalation?: boolean };

/**
 * In lower case, because the status is lowered before it is compared: "High" with "Open" is
 * pressing, "High" with "Resolved" is not.
 */
const ANSWERED = ['answered', 'resolved', 'closed'];

/** Whoever was answered does not wait, however urgent it was. */
const isPressing = ({ status = '', priority = '', aiAssistedEscalation }: Waiting) =>
  !ANSWERED.includes(status.toLowerCase()) &&
  (aiAssistedEscalation === true || ['urgent', 'high'].includes(priority.toLowerCase()));

const ofSupport = (found: SupportCase): AdminInboxItem => ({
  ...itemOf('support', found),
  title: found.ticketNumber || found.category,
  preview: found.lastMessage || found.subject || '',
  attention: isPressing(found),
});

const ofDoctor = (found: SupportCase): AdminInboxItem => ({
  ...itemOf('doctor', found),
  title: found.ticketNumber ?? '',
  preview: found.lastMessage || found.subject || '',
  // Of the questions to a doctor only the urgent ones come first.
  attention: isPressing({ ...found, aiAssistedEscalation: false }),
});

/**
 * `status` has to follow the spread: it replaces the "open" that `itemOf` gives to a record
 * without a status.
 */
const ofPrelogin = (ticket: PreloginSupportCase): AdminInboxItem => ({
  ...itemOf('prelogin', ticket),
  status: ticket.status || 'new',
  title: ticket.ticketNumber || ticket.phone || '',
  preview: ticket.message || ticket.category || '',
  attention: isPressing(ticket),
});

/**
 * The last message counts before the record's own times, so a case moves up when somebody writes.
 * Whatever is not resolved wants attention, without regard to priority.
 */
const ofDispute = (dispute: Dispute): AdminInboxItem => ({
  ...itemOf('dispute', dispute),
  title: dispute.reason || dispute.transactionId,
  preview: disputePreview(dispute),
  updatedAt: dispute.lastMessageAt || dispute.updatedAt || dispute.createdAt,
  attention: dispute.status !== 'resolved',
});

/**
 * The queue's name goes before the id, so a support case 7 and a doctor's case 7 become
 * `support:7` and `doctor:7`. `caseId` keeps the bare id.
 */
const itemOf = (
  kind: AdminInboxItem['kind'],
  {
    id,
    status,
    updatedAt,
    createdAt,
  }: { id: string; status?: string; updatedAt?: unknown; createdAt?: unknown },
) => ({ id: `${kind}:${id}`, caseId: id, kind, status: status || 'open', updatedAt: updatedAt || createdAt });
