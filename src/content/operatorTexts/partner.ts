/*
 * Labels a partner's figures in Swahili and English; none of the entries declares variables, so
 * validText refuses a replacement that holds a placeholder such as {{name}}.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'partner.metrics.business': { limit: 40, sw: 'VUMARO BUSINESS', en: 'VUMARO BUSINESS' },
  'partner.metrics.businesses': { limit: 40, sw: 'Biashara', en: 'Businesses' },
  'partner.metrics.commission': { limit: 40, sw: 'Commission', en: 'Commission' },
  'partner.metrics.mvp': { limit: 40, sw: 'VUMARO MVP', en: 'VUMARO MVP' },
  'partner.metrics.paying': { limit: 40, sw: 'Zinazolipa', en: 'Paying' },
  'partner.metrics.referrals': { limit: 40, sw: 'Referrals', en: 'Referrals' },
} satisfies OperatorTexts;
