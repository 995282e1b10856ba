/*
 * Speaks to a user whose app did not start properly; the message names the retry button in plain
 * words, so a new button text needs a new message too.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'system.startupError.message': {
    limit: 280,
    sw: 'Tumelizuia tatizo lisifunge App. Bonyeza Jaribu tena. Likijirudia, funga App kabisa kisha uifungue upya.',
    en: 'We stopped the issue from closing the app. Tap Try again. If it repeats, close the app completely and reopen it.',
  },
  'system.startupError.retryButton': { limit: 32, sw: 'JARIBU TENA', en: 'TRY AGAIN' },
  'system.startupError.title': {
    limit: 80,
    sw: 'App haijafunguka vizuri',
    en: 'The app did not open correctly',
  },
} satisfies OperatorTexts;
