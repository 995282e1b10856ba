/*
 * Supplies the title, subtitle and boundary notice of the screen where operators edit the app's
 * texts. These are operator texts themselves, found under the "cms" area like the others.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The boundary text tells operators that prices, fees, payments and permissions are changed
 * elsewhere. Its English uses a curly apostrophe, which can stand inside the single quotes; a
 * straight one would end the string unless it were escaped.
 */
export const texts = {
  'cms.contentCentre.boundary': {
    limit: 260,
    sw: 'Hapa unabadilisha maandishi ya app tu. Bei, ada, malipo na ruhusa hubadilishwa kwenye sehemu zake husika.',
    en: 'Only the app’s texts are changed here. Prices, fees, payments and permissions are changed in their own sections.',
  },
  'cms.contentCentre.subtitle': {
    limit: 180,
    sw: 'Simamia maandishi ambayo watumiaji wanayaona kwenye app.',
    en: 'Manage the texts that users see in the app.',
  },
  'cms.contentCentre.title': { limit: 70, sw: 'Kituo cha Maudhui', en: 'Content Centre' },
} satisfies OperatorTexts;
