/*
 * Supplies short action labels that are not tied to one area, such as back, cancel and retry. A
 * key like "common.actions.ok" is cut at its first dot, so "common" selects this table and the
 * whole key selects the entry.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * Capitals are typed into the texts themselves, so a published replacement has to bring its own.
 * The limit is 24 characters, or 32 for continue, retry and submit.
 */
export const texts = {
  'common.actions.back': { limit: 24, sw: 'RUDI', en: 'BACK' },
  'common.actions.cancel': { limit: 24, sw: 'GHAIRI', en: 'CANCEL' },
  'common.actions.continue': { limit: 32, sw: 'ENDELEA', en: 'CONTINUE' },
  'common.actions.more': { limit: 24, sw: 'Zaidi', en: 'More' },
  'common.actions.ok': { limit: 24, sw: 'SAWA', en: 'OK' },
  'common.actions.retry': { limit: 32, sw: 'JARIBU TENA', en: 'TRY AGAIN' },
  'common.actions.submit': { limit: 32, sw: 'TUMA', en: 'SUBMIT' },
} satisfies OperatorTexts;
