import type { CopyTexts } from '../copyCatalogue';

/** Employee work. */
export const copy = {
  'lang.hr.requestLeave': { sw: 'OMBA LIKIZO', en: 'REQUEST LEAVE', fr: 'DEMANDER UN CONGÉ' },
  'work.locationMissing': {
    sw: 'Development Build hii haina Vumaro GPS. Sakinisha Development Build mpya kisha ujaribu tena.',
    en: 'This Development Build does not include Vumaro GPS. Install a new Development Build and try again.',
    fr: 'Ce Development Build ne contient pas Vumaro GPS. Installez un nouveau Development Build et réessayez.',
  },
  'work.locationRefused': {
    sw: 'Ruhusu location ili kuthibitisha kuwa umefika eneo la kazi.',
    en: 'Allow location access to confirm that you reached the work location.',
    fr: 'Autorisez la localisation pour confirmer que vous êtes arrivé sur le lieu de travail.',
  },
} satisfies CopyTexts;
