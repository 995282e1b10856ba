/*
 * Names the refund request and says that an authorised Admin decides on it, so the wording
 * promises no money yet.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'refund.processing.message': {
    limit: 220,
    sw: 'Ombi la refund linakaguliwa. Admin aliyeidhinishwa atafanya uamuzi wa kifedha.',
    en: 'The refund request is under review. An authorised Admin will make the financial decision.',
  },
  'refund.request.title': { limit: 60, sw: 'OMBA REFUND', en: 'REQUEST REFUND' },
} satisfies OperatorTexts;
