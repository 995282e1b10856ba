/*
 * Supplies the title and message of the maintenance notice.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The message speaks of delays, not of a full stop, and gives no times because it takes no values.
 */
export const texts = {
  'maintenance.message': {
    limit: 300,
    sw: 'Baadhi ya huduma zinaweza kuchelewa kwa muda.',
    en: 'Some services may be temporarily delayed.',
  },
  'maintenance.title': { limit: 70, sw: 'Matengenezo ya Mfumo', en: 'System Maintenance' },
} satisfies OperatorTexts;
