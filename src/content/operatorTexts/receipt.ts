/*
 * Holds the texts around a receipt: the choice of a format, the download, its failure and the
 * closing lines. The disclaimer says in both languages that this is no TRA fiscal receipt, which a
 * rewording has to keep.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'receipt.chooseFormat': { limit: 100, sw: 'CHAGUA FORMAT', en: 'CHOOSE FORMAT' },
  'receipt.download': { limit: 100, sw: 'PAKUA RISITI', en: 'DOWNLOAD RECEIPT' },
  'receipt.exportError': {
    limit: 220,
    sw: 'Imeshindwa kuandaa risiti. Tafadhali jaribu tena.',
    en: 'Could not prepare the receipt. Please try again.',
  },
  'receipt.poweredBy': { limit: 100, sw: 'Powered by VUMARO BUSINESS', en: 'Powered by VUMARO BUSINESS' },
  'receipt.thanks': { limit: 100, sw: 'ASANTE KWA KUTUAMINI', en: 'THANK YOU FOR TRUSTING US' },
  'receipt.traDisclaimer': {
    limit: 220,
    sw: 'Risiti hii sio Risiti ya TRA.',
    en: 'This receipt is not a TRA fiscal receipt.',
  },
} satisfies OperatorTexts;
