import type { Dispute, DisputeRole } from '@/api/disputes';
import type { Service } from '../../core/service';
import type { Words } from '../../core/words';

export const DISPUTE_ACTIONS = [
  'request_info',
  'approve_refund',
  'release_payment',
  'reject_claim',
  'resolve_case',
] as const;

export type DisputeAction = (typeof DISPUTE_ACTIONS)[number];

/** The case about a transaction, under its id. */
export type DisputeRecord = Omit<Dispute, 'lastMessage' | 'lastMessageAt'> & {
  lastMessage?: Words | string;
  lastMessageAt?: string;
  /** When each party was last shown something new. */
  shownAt?: Partial<Record<DisputeRole, string>>;
  /** The dispute centre was closed before the parties had a day to answer. Until then, silence means nothing. */
  excusedUntil?: string;
  /** What administrators decided last. */
  decision?: DisputeAction;
};

export const disputesOf = ({ store }: Service) => store.collection<DisputeRecord>('disputes');
