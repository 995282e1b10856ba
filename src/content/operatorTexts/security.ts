/*
 * Names four secrets that support will never ask for; a rewording has to keep all four in both
 * languages.
 */
import type { OperatorTexts } from '../operatorTexts';

export const texts = {
  'security.accountRecovery.notice': {
    limit: 260,
    sw: 'Vumaro haitakuomba kamwe PIN ya Vumaro, nenosiri, SIM PIN au PIN ya malipo kupitia support.',
    en: 'Vumaro will never ask for your Vumaro PIN, password, SIM PIN or payment PIN through support.',
  },
} satisfies OperatorTexts;
