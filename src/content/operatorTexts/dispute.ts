/*
 * Supplies the texts that follow a dispute through its stages: the form that opens it, the
 * confirmation that it was opened, and the notice that it was decided. All are fixed texts, so
 * none of them names the transaction.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * Mind the near-identical names: "dispute.open" is the form before sending, "dispute.opened" the
 * confirmation afterwards. The type checker accepts either key in the other's place, and the
 * person would read that everyone was notified before anything was sent.
 */
export const texts = {
  'dispute.closed.message': {
    limit: 240,
    sw: 'Uamuzi wa mwisho umetolewa. Historia na ushahidi bado vinaonekana.',
    en: 'A final decision has been issued. The history and evidence remain available.',
  },
  'dispute.closed.title': { limit: 60, sw: 'Dispute Imefungwa', en: 'Dispute Closed' },
  'dispute.open.instructions': {
    limit: 240,
    sw: 'Eleza tatizo kwa kifupi na utume ushahidi unaohusu muamala huu.',
    en: 'Describe the problem briefly and submit evidence related to this transaction.',
  },
  'dispute.open.reasonPlaceholder': {
    limit: 100,
    sw: 'Mfano: Bidhaa haijafika',
    en: 'Example: The product did not arrive',
  },
  'dispute.open.submitButton': { limit: 44, sw: 'TUMA MALALAMIKO', en: 'SUBMIT DISPUTE' },
  'dispute.open.title': { limit: 60, sw: 'TOA MALALAMIKO', en: 'OPEN A DISPUTE' },
  'dispute.opened.message': {
    limit: 220,
    sw: 'Mteja, Muuzaji na Admin wamejulishwa.',
    en: 'The customer, seller and Admin have been notified.',
  },
  'dispute.opened.title': { limit: 60, sw: 'Dispute Imefunguliwa', en: 'Dispute Opened' },
} satisfies OperatorTexts;
