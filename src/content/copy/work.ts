import type { CopyTexts } from '../copyCatalogue';

/** Employee work. */
export const copy = {
  'lang.hr.requestLeave': { sw: 'OMBA LIKIZO', en: 'REQUEST LEAVE', fr: 'DEMANDER UN CONGÉ' },
  'work.locationRefused': {
    sw: 'Ruhusu location ili kuthibitisha kuwa umefika eneo la kazi.',
    en: 'Allow location access to confirm that you reached the work location.',
    fr: 'Autorisez la localisation pour confirmer que vous êtes arrivé sur le lieu de travail.',
  },
} satisfies CopyTexts;
