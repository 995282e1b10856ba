/*
 * Supplies the built-in labels for the activity tabs and the text for an empty viewed list.
 * operatorText comes here for keys that start with "activity.", and builtInText then picks sw or
 * en.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * With satisfies the entries are checked while the literal keys survive, and OperatorTextKey is
 * built from those. An annotation of type OperatorTexts would widen them to string, and a mistyped
 * key would then compile.
 */
export const texts = {
  'activity.tabs.all': { limit: 24, sw: 'Zote', en: 'All' },
  'activity.tabs.courses': { limit: 24, sw: 'Kozi', en: 'Courses' },
  'activity.tabs.transactions': { limit: 24, sw: 'Miamala', en: 'Transactions' },
  'activity.tabs.viewed': { limit: 32, sw: 'Uliyotazama', en: 'Viewed' },
  'activity.viewed.empty': {
    limit: 120,
    sw: 'Bado hujatazama bidhaa.',
    en: 'You have not viewed any products yet.',
  },
} satisfies OperatorTexts;
