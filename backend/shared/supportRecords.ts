import { randomInt, randomUUID } from 'node:crypto';
import type { AiHandoff, PreloginSupportCase, SupportCase, SupportCaseMessage } from '@/api/support';
import { NAMELESS, normalizeUser } from '@/rules/accounts';
import { isWaiting } from '@/rules/support';
import type { Account } from '../core/account';
import type { Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { pageOf, waitingFirst } from './paging';
import { currentWords } from './publishedTexts';

/** A question to the support team or to a doctor, with the id of who asked. */
export type StoredCase = SupportCase & {
  userId: string;
  /** The talk with the assistant out of which the case came. */
  aiConversationId?: string;
};

export type StoredCaseMessage = StoredRecord &
  Omit<SupportCaseMessage, 'attachmentUrl'> & { caseId: string; attachmentStoragePath?: string };

/** A call for help from somebody who could not sign in. */
export type StoredTicket = Omit<PreloginSupportCase, 'screenshotUrl'> & {
  previousSecondaryPhone?: string;
  /** Proves that a screenshot comes from whoever wrote the ticket. */
  uploadToken?: string;
  screenshotPath?: string;
};

/** What the assistant hands over: all that the person has written to it, and why. */
export type AssistantHandoff = AiHandoff & { customerIssue: string };

/** What the assistant learned from somebody signed out, under the token that their ticket brings along. */
type PublicHandoff = StoredRecord & { conversationId: string; handoff: AssistantHandoff };

/** An approved claim to an account whose numbers are lost, under its ticket number. */
type AccountRecovery = StoredRecord & {
  accountId: string;
  status: 'approved' | 'completed';
  /** From when on the approval counts, and until when. */
  opensAt?: string;
  expiresAt?: string;
  /** Who completed it: only there may the answer be asked for again. */
  deviceId?: string;
  completedAt?: string;
  /** The account's number until then. */
  formerPhone?: string;
};

export const casesOf = ({ store }: Service) => store.collection<StoredCase>('support_cases');
export const caseMessagesOf = ({ store }: Service) => store.collection<StoredCaseMessage>('support_messages');
export const ticketsOf = ({ store }: Service) => store.collection<StoredTicket>('prelogin_cases');
export const publicHandoffsOf = ({ store }: Service) => store.collection<PublicHandoff>('ai_handoffs');
export const recoveriesOf = ({ store }: Service) => store.collection<AccountRecovery>('account_recoveries');

/** Where the files of a case lie, in a folder with its id. */
export const CASE_FILES = 'attachments/support/cases/';

export const isForDoctor = ({ caseType }: SupportCase) => caseType === 'health_doctor';

/** Somebody leaves: what they told a doctor goes with them; other cases stay, without their name. */
export function forgetInCases(service: Service, userId: string, phones: readonly string[]): void {
  const messages = caseMessagesOf(service);
  for (const one of casesOf(service).filter((held) => held.userId === userId)) {
    const withDoctor = isForDoctor(one);
    for (const { id, senderRole } of messages.filter(({ caseId }) => caseId === one.id)) {
      if (withDoctor) messages.remove(id);
      else if (senderRole === 'user') messages.patch(id, { senderName: NAMELESS });
    }
    if (!withDoctor) continue;
    casesOf(service).remove(one.id);
    service.files.removeAll(`${CASE_FILES}${one.id}/`);
  }
  // A ticket about lost numbers speaks of one that the account no longer has.
  const tickets = ticketsOf(service).filter(
    ({ phone, recoveryAccountId }) => phones.includes(phone) || recoveryAccountId === userId,
  );
  for (const { id } of tickets) ticketsOf(service).patch(id, { name: undefined });
}

export function newTicketNumber(service: Service): string {
  const taken = new Set(
    [...casesOf(service).all(), ...ticketsOf(service).all()].map((one) => one.ticketNumber),
  );
  for (;;) {
    const ticketNumber = `VMR-${randomInt(100_000, 1_000_000)}`;
    if (!taken.has(ticketNumber)) return ticketNumber;
  }
}

export const isApprovalLive = ({ clock }: Service, { expiresAt = '' }: AccountRecovery) =>
  Date.parse(expiresAt) > clock.now();

/** The latest recovery that took an account off this number. */
export const latestMoveFrom = (service: Service, phone: string): AccountRecovery | undefined =>
  recoveriesOf(service)
    .filter(({ formerPhone }) => formerPhone === phone)
    .sort((one, other) => (other.completedAt ?? '').localeCompare(one.completedAt ?? ''))[0];

/** What was approved for an account and not completed yet opens it no more, unless it is approved again. */
export function endApprovals(service: Service, accountId: string): void {
  const recoveries = recoveriesOf(service);
  for (const { id } of recoveries.filter((one) => one.accountId === accountId && one.status === 'approved')) {
    recoveries.patch(id, { expiresAt: service.clock.iso() });
  }
}

/** One page of cases or tickets, the one with the latest news first; for the staff, those that wait for an answer. */
export function pageOfCases<Case extends Pick<SupportCase, 'id' | 'status' | 'updatedAt'>>(
  cases: Case[],
  query: { cursor?: string; limit?: string },
  { forStaff }: { forStaff: boolean },
) {
  const dated = cases.map((record) => {
    const { id, updatedAt } = record;
    return { id, createdAt: forStaff ? waitingFirst(isWaiting(record), updatedAt) : updatedAt, record };
  });
  const { items, pagination } = pageOf(dated, query);
  return { cases: items.map(({ record }) => record), pagination };
}

export function openCase(
  service: Service,
  account: Account,
  kind: Pick<StoredCase, 'category'> & Partial<StoredCase>,
  message: string,
): StoredCase {
  const at = service.clock.iso();
  const opened = casesOf(service).put({
    priority: PRIORITIES[kind.category] ?? 'normal',
    ...kind,
    id: randomUUID(),
    ticketNumber: newTicketNumber(service),
    userId: account.id,
    status: 'new',
    createdAt: at,
  });
  writeInCase(service, opened, account, 'user', { message, type: 'text' });
  return casesOf(service).get(opened.id)!;
}

export function writeInCase(
  service: Service,
  one: StoredCase,
  sender: Account,
  senderRole: 'user' | 'admin',
  content: Omit<StoredCaseMessage, 'id' | 'caseId' | 'senderName' | 'senderRole' | 'createdAt'>,
): StoredCaseMessage {
  const { id, userId, status, ticketNumber, category } = one;
  const createdAt = service.clock.iso();
  const message = caseMessagesOf(service).put({
    ...content,
    id: randomUUID(),
    caseId: id,
    senderName: normalizeUser(sender).fullName,
    senderRole,
    createdAt,
  });
  casesOf(service).patch(id, {
    status: senderRole === 'admin' ? 'answered' : status === 'new' ? 'new' : 'in_progress',
    lastMessage: content.message,
    lastMessageTranslations: undefined,
    updatedAt: createdAt,
  });
  if (senderRole === 'admin') {
    service.notify(userId, {
      type: 'support_message',
      title: ticketNumber ?? category,
      // What a doctor says is for nobody who sees the phone lie there.
      message: isForDoctor(one) ? currentWords(service, 'notifications.chat.body') : content.message,
      supportCaseId: id,
    });
  }
  return message;
}

const PRIORITIES: Record<string, SupportCase['priority']> = {
  'Fraud / Abuse': 'urgent',
  'Account Access': 'high',
  'Doctor Help': 'high',
};
