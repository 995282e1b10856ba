import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';

import { apiRequest, type ApiRequestOptions } from './core/client';
import { listOf, toPagination, withQuery, type CursorPagination } from './core/paging';
import type { ServiceDetails } from './transactions';

export type DisputeRole = 'buyer' | 'seller' | 'admin';
export type DisputeCaseType = 'buyer_claim' | 'seller_claim' | 'refund_request';

/** What a party says when it opens a case. */
export type DisputeCaseInput = {
  transactionId: string;
  buyerId: string;
  sellerId: string;
  openedBy: string;
  openedByRole: DisputeRole;
  reason: string;
  description: string;
  senderName: string;
  caseType: DisputeCaseType;
};

/** A case about one protected transaction; there is one a transaction, and it carries the transaction's id. */
export type Dispute = DisputeCaseInput & {
  id: string;
  /** "open" while it runs, "resolved" after the final decision. */
  status: string;
  lastMessage?: string;
  lastMessageAt?: string | number;
  updatedAt?: string | number;
  createdAt?: string | number;
  /** What was bought; only in a case that is read alone. */
  product?: string;
  transactionType?: 'product' | 'service';
  serviceDetails?: ServiceDetails;
  /** What the provider showed as proof of the work. */
  serviceCompletion?: { attachments?: unknown[] };
  /** To the staff alone. */
  facts?: DisputeFacts;
};

/** What neither party may say of itself. */
export type DisputeFacts = {
  /** When the goods were said to be sent. */
  sentAt?: string;
  /** When the buyer first opened the file, code or course. */
  firstAccessAt?: string;
  /** When the money went to the seller: it cannot be refunded any more. */
  sellerPaidAt?: string;
  /** The dispute centre is closed, or was before the parties had a day to write: their silence means nothing. */
  hasBeenClosed: boolean;
  /** Why administrators have removed the file or the course that was bought. */
  removedFor?: string;
  /** The seller has added a file or link since the payment. */
  hasNewerVersion: boolean;
  /** The number to which an agent of ours brings the goods is not the buyer's. */
  hasOtherReceiver: boolean;
  /** Of this buyer. */
  purchases: RefundCount;
  /** Of this seller. */
  sales: RefundCount;
};

/** How many deals were paid, and how many of these were refunded. */
export type RefundCount = { paid: number; refunded: number };

type DisputeAttachmentType = 'image' | 'audio' | 'document' | 'receipt';

export type DisputeMessage = {
  id: string;
  senderId: string;
  senderName: string;
  senderRole: DisputeRole;
  message: string;
  /** The service adds "system" and "decision" to what people send. */
  type: string;
  attachmentType?: DisputeAttachmentType;
  attachmentUrl?: string;
  attachmentName?: string;
  /** Milliseconds. */
  audioDuration?: number;
  createdAt: string | number;
};

export type DisputeMessageInput = {
  disputeId: string;
  senderId: string;
  senderName: string;
  senderRole: DisputeRole;
  message: string;
  type: 'text' | 'image' | 'audio';
  attachmentType?: DisputeAttachmentType;
  /** A file that was uploaded before. */
  attachmentStoragePath?: string;
  attachmentName?: string;
  attachmentSize?: number;
  audioDuration?: number;
  attachmentUrl?: string;
  idempotencyKey?: string;
};

export type DisputeDecisionInput = {
  dispute: Pick<Dispute, 'id'>;
  action: string;
  idempotencyKey: string;
};
export type DisputePage = { disputes: Dispute[]; pagination: CursorPagination };

/** The case, or null when there is none. */
export async function getDispute(id: string): Promise<Dispute | null> {
  const disputeId = id.trim();
  if (!disputeId) return null;
  try {
    return (await authenticatedRequest(disputePath(disputeId))).dispute ?? null;
  } catch (error) {
    // The service says "not found" in Swahili, whatever the language of the app.
    if (error instanceof Error && error.message.includes('haijapatikana')) return null;
    throw error;
  }
}

export async function getAllDisputesPage(
  page: { cursor?: string | null; limit?: number } = {},
): Promise<DisputePage> {
  const { cursor, limit } = page;
  const { disputes, pagination } = await authenticatedRequest(withQuery('/disputes', { cursor, limit }));
  return { disputes: listOf(disputes), pagination: toPagination(pagination) };
}

export function createDispute(input: DisputeCaseInput): Promise<Dispute> {
  return once(`open:${input.transactionId.trim()}`, async () => {
    const reply = await authenticatedRequest('/disputes', {
      method: 'POST',
      body: JSON.stringify(input),
    });
    return reply.dispute;
  });
}

export function sendDisputeMessage(input: DisputeMessageInput): Promise<DisputeMessage> {
  const { disputeId, senderId, type, message, attachmentUrl = '', idempotencyKey } = input;
  const key = idempotencyKey || [disputeId, senderId, type, message.trim(), attachmentUrl].join(':');
  return once(`message:${key}`, () => postMessage(input));
}

export function applyAdminDecision({
  dispute,
  action,
  idempotencyKey,
}: DisputeDecisionInput): Promise<unknown> {
  return once(`decision:${dispute.id}:${action}`, () =>
    authenticatedRequest(`${disputePath(dispute.id)}/decision`, {
      method: 'POST',
      headers: { 'Idempotency-Key': idempotencyKey },
      body: JSON.stringify({ action }),
    }),
  );
}

/** What was said in the case, oldest first. */
export async function getDisputeMessages(id: string): Promise<DisputeMessage[]> {
  return listOf((await authenticatedRequest(`${disputePath(id)}/messages`)).messages);
}

async function postMessage(input: DisputeMessageInput): Promise<DisputeMessage> {
  const disputeId = input.disputeId.trim();
  if (!disputeId) throw new Error(localizedCopy('deep.fff37fcff5b6'));
  if (!input.message.trim() && !input.attachmentUrl) throw new Error(localizedCopy('res.7482a5763682'));

  const dispute = await getDispute(disputeId);
  if (!dispute) throw new Error(localizedCopy('deep.13729200370a'));
  if (dispute.status === 'resolved') throw new Error(localizedCopy('deep.6f653f888070'));

  const { idempotencyKey } = input;
  const reply = await authenticatedRequest(`${disputePath(disputeId)}/messages`, {
    method: 'POST',
    ...(idempotencyKey && { headers: { 'Idempotency-Key': idempotencyKey } }),
    body: JSON.stringify(input),
  });
  return reply.message;
}

/** Nothing is sent without a sign-in; the service would only refuse it with a less helpful sentence. */
async function authenticatedRequest<Path extends string, Method extends string = 'GET'>(
  path: Path,
  options?: ApiRequestOptions<Method>,
) {
  if (!cloudAuth.currentUser()) throw new Error(localizedCopy('deep.41fdcf5981ef'));
  return apiRequest(path, options);
}

const running = new Map<string, Promise<unknown>>();

/** A second press, or a second screen, that asks for the same write joins the one that is under way. */
function once<T>(key: string, start: () => Promise<T>): Promise<T> {
  const held = running.get(key);
  if (held) return held as Promise<T>;
  const operation = start().finally(() => running.delete(key));
  running.set(key, operation);
  return operation;
}

const disputePath = (id: string) => `/disputes/${encodeURIComponent(id)}` as const;
