import type { CopyTexts } from '../copyCatalogue';

/** Countries, by their ISO code. */
export const copy = {
  'country.AU': { sw: 'AUSTRALIA', en: 'AUSTRALIA', fr: 'AUSTRALIE' },
  'country.BI': { sw: 'BURUNDI', en: 'BURUNDI', fr: 'BURUNDI' },
  'country.CA': { sw: 'CANADA', en: 'CANADA', fr: 'CANADA' },
  'country.CD': { sw: 'DRC', en: 'DRC', fr: 'RDC' },
  'country.GB': { sw: 'UK', en: 'UK', fr: 'ROYAUME-UNI' },
  'country.GH': { sw: 'GHANA', en: 'GHANA', fr: 'GHANA' },
  'country.KE': { sw: 'KENYA', en: 'KENYA', fr: 'KENYA' },
  'country.MW': { sw: 'MALAWI', en: 'MALAWI', fr: 'MALAWI' },
  'country.MZ': { sw: 'MOZAMBIQUE', en: 'MOZAMBIQUE', fr: 'MOZAMBIQUE' },
  'country.NG': { sw: 'NIGERIA', en: 'NIGERIA', fr: 'NIGÉRIA' },
  'country.OM': { sw: 'OMAN', en: 'OMAN', fr: 'OMAN' },
  'country.RW': { sw: 'RWANDA', en: 'RWANDA', fr: 'RWANDA' },
  'country.TZ': { sw: 'TANZANIA', en: 'TANZANIA', fr: 'TANZANIE' },
  'country.UG': { sw: 'UGANDA', en: 'UGANDA', fr: 'OUGANDA' },
  'country.US': { sw: 'USA', en: 'USA', fr: 'ÉTATS-UNIS' },
  'country.ZA': { sw: 'AFRIKA KUSINI', en: 'SOUTH AFRICA', fr: 'AFRIQUE DU SUD' },
  'country.ZM': { sw: 'ZAMBIA', en: 'ZAMBIA', fr: 'ZAMBIE' },
} satisfies CopyTexts;
