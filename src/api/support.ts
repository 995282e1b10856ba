import { localizedCopy } from '@/content/localizedCopy';
import { safeFileName } from '@/rules/fileNames';
import type { PreloginSupportCategory, SupportCategory } from '@/rules/support';

import { apiFileUploadRequest, apiRequest } from './core/client';
import { listOf, toPagination, withQuery, type CursorPagination } from './core/paging';
import { prepareImageForUpload } from './core/prepareImage';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

export type SupportCaseStatus = 'new' | 'in_progress' | 'answered' | 'closed';

/** A question to the support team, or to a doctor, of somebody who is signed in. */
export type SupportCase = {
  id: string;
  ticketNumber: string;
  category: string;
  subject?: string;
  status?: SupportCaseStatus;
  /** "health_doctor" for help from a doctor; anything else is a general case. */
  caseType?: string;
  priority: 'urgent' | 'high' | 'normal' | 'low';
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
  type: 'text' | 'image' | 'audio';
  attachmentType?: 'image' | 'document' | 'audio';
  attachmentUrl?: string;
  attachmentName?: string;
  /** Milliseconds. */
  audioDuration?: number;
  translations?: Record<string, string>;
  sourceLanguage?: string;
  createdAt: string;
};

/** The body of a message with a file. */
export type SupportMessageInput = Pick<SupportCaseMessage, 'type' | 'attachmentType' | 'audioDuration'> & {
  /** A caption, or the name of what is sent. */
  message: string;
  attachmentStoragePath: string;
  attachmentName: string;
  attachmentSize: number;
};

export type PreloginSupportCaseInput = {
  category: PreloginSupportCategory;
  phone: string;
  name: string;
  message: string;
  hasScreenshot: boolean;
  /** These two only for lost numbers. */
  previousSecondaryPhone?: string;
  newPhone?: string;
  /** The assistant's word that it handed the person over. */
  aiEscalationToken?: string;
};

/** A call for help of somebody who could not sign in, as the support team sees it. */
export type PreloginSupportCase = {
  id: string;
  ticketNumber: string;
  phone: string;
  name: string;
  category: string;
  message: string;
  messageTranslations?: Record<string, string>;
  messageSourceLanguage?: string;
  status?: SupportCaseStatus;
  statusUpdatedAt?: string;
  priority: SupportCase['priority'];
  aiAssistedEscalation?: boolean;
  aiHandoff?: AiHandoff;
  supportNotes?: string;
  screenshotExpected?: boolean;
  screenshotUploaded?: boolean;
  screenshotUrl?: string;
  screenshotFileName?: string;
  screenshotContentType?: string;
  /** Bytes. */
  screenshotSize?: number;
  recoveryState?: string;
  recoveryAccountId?: string;
  recoveryPreviousSecondaryMasked?: string;
  /** Where the person is reached who has lost `phone`; whole only for those who may give accounts back. */
  newPhone?: string;
  recoveryProposedPhoneMasked?: string;
  /** The account that would be given back, for whoever may do so; only in a ticket that is read alone. */
  claimedAccount?: {
    name: string;
    businessName?: string;
    lastActivityAt?: string;
    /** How the identity number ends. */
    identityEnding?: string;
    /** The latest one that the owner paid for. */
    lastDeal?: { product?: string; createdAt: string };
    /** By which agent, and when, if it was in the field. */
    registered?: { by: string; createdAt: string };
    /** When a recovery took the account off `phone`. */
    movedAt?: string;
    /** The number that it has now and would be taken off. */
    movesFrom?: string;
  };
  /** "ISSUED" once the person got a temporary PIN. */
  startKeyState?: string;
  startKeyIssuedBy?: string;
  startKeyIssuedByName?: string;
  startKeyIssuedByRole?: string;
  startKeyIssuedAt?: string;
  startKeyExpiresAt?: string;
  startKeySignatureId?: string;
  closedAt?: string;
  closedByAdminName?: string;
  createdAt?: string;
  updatedAt?: string;
};

export type SupportCasePage<Case = SupportCase> = { cases: Case[]; pagination: CursorPagination };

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

export async function listPreloginSupportCasesPage(
  page: { cursor?: string | null; limit?: number } = {},
): Promise<SupportCasePage<PreloginSupportCase>> {
  const { cases, pagination } = await apiRequest(withQuery('/support/prelogin/cases', page));
  return { cases: listOf(cases), pagination: toPagination(pagination) };
}

/** The newest of them. No screen asks for it: they go on page by page. */
export async function listPreloginSupportCases(): Promise<PreloginSupportCase[]> {
  return (await listPreloginSupportCasesPage({ limit: LIST_LIMIT })).cases;
}

export async function readPreloginSupportCase(caseId: string): Promise<PreloginSupportCase> {
  return (await apiRequest(ticketPath(caseId))).case;
}

export async function updatePreloginSupportCase(
  caseId: string,
  /** With the notes that the person had before them: others may have written some since. */
  change: { status: SupportCaseStatus } | { supportNotes: string; shownNotes: string },
): Promise<PreloginSupportCase> {
  const attempt = () => send('PATCH', ticketPath(caseId), change);
  return (await sendSurely(attempt)).case;
}

const ticketPath = (caseId: string) => `/support/prelogin/cases/${encodeURIComponent(caseId)}` as const;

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

export function createSupportCase({
  idempotencyKey,
  ...request
}: {
  category: SupportCategory;
  message: string;
  idempotencyKey: string;
}): Promise<SupportCase> {
  return send('POST', '/support/cases', request, idempotencyKey);
}

export function createDoctorHelpCase({
  message,
  idempotencyKey,
}: {
  message: string;
  idempotencyKey: string;
}): Promise<SupportCase> {
  return sendSurely(() => send('POST', '/support/doctor/cases', { message }, idempotencyKey));
}

export async function sendSupportMessage(
  caseId: string,
  message: string | SupportMessageInput,
  idempotencyKey?: string,
): Promise<void> {
  const body = typeof message === 'string' ? { message } : message;
  await send('POST', `/support/cases/${encodeURIComponent(caseId)}/messages`, body, idempotencyKey);
}

export async function closeSupportCase(caseId: string): Promise<void> {
  const attempt = () => send('POST', `/support/cases/${encodeURIComponent(caseId)}/close`, {});
  await sendSurely(attempt);
}

export function createPreloginSupportCase(
  input: PreloginSupportCaseInput,
): Promise<{ ticketNumber: string; screenshotUploadToken?: string }> {
  // The service knows the same words from the same number again, and gives the ticket that they have.
  return sendSurely(() => send('POST', '/support/public/cases', input));
}

const SCREENSHOT_MAX_DIMENSION = 1080;
const SCREENSHOT_TARGET_BYTES = 409_600;

/** Goes with the ticket that it belongs to; the token came with that. */
export async function uploadPreloginSupportScreenshot({
  ticketNumber,
  uploadToken,
  uri,
  fileName,
  fileSize,
  contentType,
}: {
  ticketNumber: string;
  uploadToken: string;
  uri: string;
  fileName: string;
  fileSize?: number;
  contentType?: string;
}): Promise<void> {
  if (!uri.trim()) throw new Error(localizedCopy('deep.0a96251b71a5'));
  const picture = await prepareImageForUpload({
    uri: uri.trim(),
    fileName: safeFileName(fileName).slice(0, 120) || `screenshot_${Date.now()}.jpg`,
    fileSize,
    contentType,
    maxDimension: SCREENSHOT_MAX_DIMENSION,
    targetBytes: SCREENSHOT_TARGET_BYTES,
  });
  try {
    const path = `/support/public/cases/${encodeURIComponent(ticketNumber)}/screenshot` as const;
    await apiFileUploadRequest(path, picture.uri, {
      contentType: picture.contentType,
      headers: { 'X-Vumaro-Support-Upload-Token': uploadToken, 'X-Vumaro-File-Name': picture.fileName },
    });
  } finally {
    await picture.cleanup();
  }
}
