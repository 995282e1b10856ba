import { Refusal } from '../../core/refusal';

/** Whoever reads the service's own name must be sure that it speaks: only administrators give it to anything. */
export function refuseHouseName(...names: (string | undefined)[]): void {
  const letters = (name = '') =>
    name
      .normalize('NFKD')
      .toLowerCase()
      .replace(/0/g, 'o')
      .replace(/[^a-z]/g, '');
  if (names.some((name) => letters(name).includes('vumaro')))
    throw new Refusal(400, 'RESERVED_NAME', OURS_ALONE);
}

const OURS_ALONE = {
  sw: 'Jina “Vumaro” ni la huduma yenyewe. Andika jina lingine.',
  en: 'The name “Vumaro” belongs to the service itself. Enter another name.',
  fr: 'Le nom « Vumaro » est réservé au service. Saisissez un autre nom.',
};
