import { apiRequest } from './client';
import { listOf, toPagination, withQuery, type CursorPagination } from '@/api/core/paging';

export type SupportCaseStatus = 'new' | 'in_progress' | 'answered' | 'closed';

/** A question to the support team, or to a doctor, of somebody who is signed in. */
export type SupportCase = {
  id: string;
  ticketNumber?: string;
  category: string;
  subject?: string;
  status?: SupportCaseStatus;
  /** "health_doctor" for help from a doctor; anything else is a general case. */
  caseType?: string;
  priority?: 'urgent' | 'high' | 'normal' | 'low';
  lastMessage?: string;
  lastMessageTranslations?: Record<string, string>;
  /** The assistant handed the conversation to a person. */
  aiAssistedEscalation?: boolean;
  aiHandoff?: AiHandoff;
  createdAt?: string;
  updatedAt?: string;
};

/** What the assistant learned before it handed over. */
export type AiHandoff = {
  customerIssue?: string;
  escalationReason?: string;
  authoritativeStatusesChecked?: string[];
  assistantTurnsBeforeEscalation?: number;
  toolCallsBeforeEscalation?: number;
  verifiedLookupCount?: number;
};

export type SupportCaseMessage = {
  id: string;
  senderName: string;
  /** "user" for the person who asked, "admin" for the support side. */
  senderRole: string;
  message: string;
  type?: 'text' | 'image' | 'audio';
  attachmentType?: 'image' | 'document' | 'audio';
  attachmentUrl?: string;
  attachmentName?: string;
  /** Milliseconds. */
  audioDuration?: number;
  translations?: Record<string, string>;
  sourceLanguage?: string;
  createdAt: string;
};

export type SupportCasePage = { cases: SupportCase[]; pagination: CursorPagination };

const LIST_LIMIT = 200;

/** One page of the caller's cases; with the admin panel open, of the support queue. */
export async function listSupportCasesPage(
  page: { cursor?: string | null; limit?: number } = {},
): Promise<SupportCasePage> {
  const { cases, pagination } = await apiRequest(withQuery('/support/cases', page));
  return { cases: listOf(cases), pagination: toPagination(pagination) };
}

export async function listSupportCases(): Promise<SupportCase[]> {
  return (await listSupportCasesPage({ limit: LIST_LIMIT })).cases;
}

/** The questions to a doctor come in one page. */
export async function listDoctorHelpCasesPage(): Promise<SupportCasePage> {
  const { cases, pagination } = await apiRequest(withQuery('/support/doctor/cases', { limit: LIST_LIMIT }));
  const { limit } = toPagination(pagination, LIST_LIMIT);
  return { cases: listOf(cases), pagination: { limit, hasMore: false, nextCursor: null } };
}

export function readSupportCase(
  caseId: string,
): Promise<{ case: SupportCase; messages: SupportCaseMessage[] }> {
  return apiRequest(`/support/cases/${encodeURIComponent(caseId)}/messages`);
}
