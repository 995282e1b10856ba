/*
 * Turns the reason that the deadline rules give into a sentence in the current language, by way of
 * one fixed table from reason to copy key.
 */
import type { DeadlineReason } from '@/rules/deadlines';

import { localizedCopy, type CopyKey } from './localizedCopy';

/**
 * The Record type makes a reason without an entry, or a value that is no CopyKey, a compile error,
 * so the lookup below needs no fallback.
 */
const TEXTS: Record<DeadlineReason, CopyKey> = {
  disputeOpen: 'deadline.disputeOpen',
  closed: 'deep.7694638ac27d',
  workWithoutDeadline: 'deep.fb91aab8a2e4',
  workLate: 'deep.ff088e8fda83',
  workRunning: 'deep.892d6b4c1968',
  reviewWithoutDeadline: 'deep.9809b5d98fce',
  reviewOver: 'deep.8857343711af',
  reviewRunning: 'deep.7fef4e6eadca',
  sellerWithoutDeadline: 'deadline.sellerDeadlineMissing',
  sellerLate: 'deep.5adfc4400ce0',
  agentComing: 'deadline.agentComing',
  sellerHasTime: 'deep.fda59fba6db0',
  nothingDue: 'deep.4a3373087ec5',
  deliveryWithoutDate: 'deadline.deliveryTimeMissing',
  onTheWay: 'res.755b270616e5',
  deliveryLate: 'deep.567a98351e79',
  graceOver: 'deep.fca7241e4b40',
  graceRunning: 'deep.a355c0208c40',
};

/** Says why somebody may, or may not yet, ask for a refund, a dispute or the payment. */
export const deadlineText = (reason: DeadlineReason) => localizedCopy(TEXTS[reason]);
