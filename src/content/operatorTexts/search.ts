/*
 * Gives the search its heading, the hint in its field and the sentence for a search that finds
 * nothing.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'search.empty': { limit: 120, sw: 'Hakuna matokeo yaliyopatikana.', en: 'No results found.' },
  'search.placeholder': {
    limit: 80,
    sw: 'Tafuta bidhaa, maduka, courses...',
    en: 'Search products, shops, courses...',
  },
  'search.title': { limit: 40, sw: 'TAFUTA', en: 'SEARCH' },
} satisfies OperatorTexts;
