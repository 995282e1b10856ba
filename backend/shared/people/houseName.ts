import { Refusal } from '../../core/refusal';

/**
 * Whoever reads the service's own name where a sender's stands must be sure that it speaks: only administrators give it
 * to people, businesses and shops. Titles of goods and courses may speak of the service.
 */
export function refuseHouseName(...names: (string | undefined)[]): void {
  if (names.some((name = '') => lettersOf(name).includes('vumaro')))
    throw new Refusal(400, 'RESERVED_NAME', OURS_ALONE);
}

/** As people read them: blanks, accents and signs that look like a letter make no other name. */
const lettersOf = (name: string) =>
  [...name.normalize('NFKD').toLowerCase()]
    .map((sign) => LOOKALIKES.find(([, signs]) => signs.includes(sign))?.[0] ?? sign)
    .filter((sign) => /[a-z]/.test(sign))
    .join('')
    .replaceAll('rn', 'm');

/** Digits, Greek, Cyrillic and Armenian letters, and those of ornamental type. */
const LOOKALIKES = [
  ['v', 'νѵʋᴠ🅥🆅'],
  ['u', 'υսᴜ🅤🆄'],
  ['m', 'μмᴍ🅜🅼'],
  ['a', '4@αаɑᴀ🅐🅰'],
  ['r', 'гʀ🅡🆁'],
  ['o', '0οоօøᴏ🅞🅾'],
] as const;

const OURS_ALONE = {
  sw: 'Jina “Vumaro” ni la huduma yenyewe. Andika jina lingine.',
  en: 'The name “Vumaro” belongs to the service itself. Enter another name.',
  fr: 'Le nom « Vumaro » est réservé au service. Saisissez un autre nom.',
};
