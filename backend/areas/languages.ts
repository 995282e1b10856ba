/*
 * Answers which languages a client may show for a country, from two fixed tables. Swahili, English
 * and French come first for everybody; the country in the query can only add to them. Whether a
 * language can be chosen follows from its status alone, not from the country.
 */
import type { Area } from '../core/service';

type Language = {
  name: string;
  nativeName: string;
  status: 'ready' | 'translating' | 'planned';
  coverage: number;
};

const READY = { status: 'ready', coverage: 100 } as const;
const PLANNED = { status: 'planned', coverage: 0 } as const;

const LANGUAGES: Record<string, Language> = {
  sw: { name: 'Swahili', nativeName: 'Kiswahili', ...READY },
  en: { name: 'English', nativeName: 'English', ...READY },
  fr: { name: 'French', nativeName: 'Français', ...READY },
  pt: { name: 'Portuguese', nativeName: 'Português', status: 'translating', coverage: 35 },
  rw: { name: 'Kinyarwanda', nativeName: 'Ikinyarwanda', status: 'translating', coverage: 20 },
  rn: { name: 'Kirundi', nativeName: 'Ikirundi', ...PLANNED },
  ln: { name: 'Lingala', nativeName: 'Lingála', ...PLANNED },
  lg: { name: 'Luganda', nativeName: 'Luganda', ...PLANNED },
  bem: { name: 'Bemba', nativeName: 'Ichibemba', ...PLANNED },
  ny: { name: 'Chichewa', nativeName: 'Chichewa', ...PLANNED },
  tw: { name: 'Twi', nativeName: 'Twi', ...PLANNED },
  ha: { name: 'Hausa', nativeName: 'Hausa', ...PLANNED },
  yo: { name: 'Yoruba', nativeName: 'Yorùbá', ...PLANNED },
  ig: { name: 'Igbo', nativeName: 'Igbo', ...PLANNED },
};

/** Everyone is offered the three languages that are complete; some countries also see what is being prepared. */
const ALSO_OFFERED: Record<string, string[]> = {
  UG: ['lg'],
  CD: ['ln'],
  BI: ['rn'],
  RW: ['rw'],
  MW: ['ny'],
  ZM: ['bem', 'ny'],
  MZ: ['pt'],
  GH: ['tw'],
  NG: ['ha', 'yo', 'ig'],
};

export const languages: Area = {
  install({ rest }) {
    rest('GET', '/v1/settings/cms-content/languages', { access: 'public' }, ({ query }) => {
      // The country is matched in capitals, so "ug" finds UG and adds lg. A missing or unknown
      // country gets just the three.
      const codes = ['sw', 'en', 'fr', ...(ALSO_OFFERED[query.country?.toUpperCase() ?? ''] ?? [])];
      return {
        options: codes.map((code) => {
          // Both flags follow the status. For MZ, pt is listed with a coverage of 35 but cannot be
          // selected until it is marked ready.
          const ready = LANGUAGES[code]?.status === 'ready';
          // The exclamation mark promises that each code has an entry in LANGUAGES. A code added
          // only to ALSO_OFFERED would go out without names or status.
          return { code, ...LANGUAGES[code]!, cmsSupported: ready, selectable: ready };
        }),
      };
    });
  },
};
