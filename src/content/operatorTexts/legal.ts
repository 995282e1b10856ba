/*
 * Supplies one-sentence summaries of the Privacy Policy and the Terms of Use. They name those
 * documents but do not contain them.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The limit of 1000 leaves room for a much longer published summary, so a layout cannot count on
 * one sentence. The terms summary says that using the app means accepting them, which makes its
 * wording more than decoration.
 */
export const texts = {
  'legal.privacy.summary': {
    limit: 1000,
    sw: 'Tunatumia taarifa zako kutoa huduma, kulinda akaunti na kutimiza wajibu wa kisheria kulingana na Sera ya Faragha.',
    en: 'We use your information to provide services, protect accounts and meet legal obligations under the Privacy Policy.',
  },
  'legal.terms.summary': {
    limit: 1000,
    sw: 'Kwa kutumia Vumaro unakubali Masharti ya Matumizi yanayohusu ulinzi wa miamala, wajibu wa washiriki na utatuzi wa migogoro.',
    en: 'By using Vumaro you accept the Terms of Use covering transaction protection, participant responsibilities and dispute resolution.',
  },
} satisfies OperatorTexts;
