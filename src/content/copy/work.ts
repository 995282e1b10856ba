import type { CopyTexts } from '../copyCatalogue';

/** Employee work. */
export const copy = {
  'lang.hr.requestLeave': { sw: 'OMBA LIKIZO', en: 'REQUEST LEAVE', fr: 'DEMANDER UN CONGÉ' },
} satisfies CopyTexts;
