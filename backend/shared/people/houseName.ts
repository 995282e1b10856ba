import { Refusal } from '../../core/refusal';

/** Whoever reads the service's own name must be sure that it speaks: only administrators give it to anything. */
export function refuseHouseName(...names: (string | undefined)[]): void {
  if (names.some((name = '') => lettersOf(name).includes('vumaro')))
    throw new Refusal(400, 'RESERVED_NAME', OURS_ALONE);
}

/** As people read them: blanks, accents and letters of other alphabets make no other name. */
const lettersOf = (name: string) =>
  [...name.normalize('NFKD').toLowerCase()]
    .map((sign) => LOOKALIKES[sign] ?? sign)
    .filter((sign) => /[a-z]/.test(sign))
    .join('');

/** The digit, then Greek and Cyrillic. */
const LOOKALIKES: Record<string, string> = {
  '0': 'o',
  ν: 'v',
  υ: 'u',
  μ: 'm',
  α: 'a',
  ο: 'o',
  м: 'm',
  а: 'a',
  г: 'r',
  о: 'o',
};

const OURS_ALONE = {
  sw: 'Jina “Vumaro” ni la huduma yenyewe. Andika jina lingine.',
  en: 'The name “Vumaro” belongs to the service itself. Enter another name.',
  fr: 'Le nom « Vumaro » est réservé au service. Saisissez un autre nom.',
};
