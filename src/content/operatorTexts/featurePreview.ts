/*
 * Supplies the texts of the local feature preview: its heading, a badge and the explanation that
 * its switches affect this device or browser alone.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The long keys are plain identifiers and stay as they are when the wording changes. In all three
 * the limit equals the length of the Swahili text plus 80: 21 gives 101, 18 gives 98 and 88 gives
 * 168. The limit is a written number, so it does not follow when the text is edited.
 */
export const texts = {
  'featurePreview.copy.klOCALFEATUREPREVIEW2a815611': {
    limit: 101,
    sw: 'LOCAL FEATURE PREVIEW',
    en: 'LOCAL FEATURE PREVIEW',
  },
  'featurePreview.copy.klOCALPREVIEWONLYc003ceeb': {
    limit: 98,
    sw: 'LOCAL PREVIEW ONLY',
    en: 'LOCAL PREVIEW ONLY',
  },
  'featurePreview.copy.kswitchHiziZinabadilishaKifaaBrowserHiiTuHazibadilish5807fa6f': {
    limit: 168,
    sw: 'Switch hizi zinabadilisha kifaa/browser hii tu. Hazibadilishi Admin CMS wala production.',
    en: 'These switches change only this device/browser. They do not change the Admin CMS or production.',
  },
} satisfies OperatorTexts;
