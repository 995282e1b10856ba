/*
 * Supplies the message for a payment service that is briefly unavailable.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The key belongs to the errors area although it speaks of payment, because operatorText goes by
 * the part before the first dot.
 */
export const texts = {
  'errors.payment.temporarilyUnavailable': {
    limit: 220,
    sw: 'Huduma ya malipo haipatikani kwa muda. Tafadhali jaribu tena.',
    en: 'Payment service is temporarily unavailable. Please try again.',
  },
} satisfies OperatorTexts;
