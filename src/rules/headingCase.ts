const WORD_STARTERS = new Set(['-', '–', '—', '/', '(', '[', '{']);

/**
 * Evens out how titles and names are written: mixed case stays as it is, a text wholly in capitals or
 * wholly in small letters gets a capital at the start of each word. A single word in capitals stays.
 */
export function normalizeHeadingCase(text: unknown): string {
  if (typeof text !== 'string') return '';
  const cleaned = text.trim().replace(/\s+/gu, ' ');
  const small = cleaned.toLocaleLowerCase();
  const hasCapitals = cleaned !== small;
  const hasSmallLetters = cleaned !== cleaned.toLocaleUpperCase();
  if (hasCapitals === hasSmallLetters) return cleaned;
  if (hasCapitals && cleaned.split(' ').filter(isCased).length === 1) return cleaned;

  let startsWord = true;
  return [...small]
    .map((letter) => {
      if (letter === ' ' || WORD_STARTERS.has(letter)) startsWord = true;
      else if (startsWord && isCased(letter)) {
        startsWord = false;
        return letter.toLocaleUpperCase();
      }
      return letter;
    })
    .join('');
}

const isCased = (text: string) => text.toLocaleLowerCase() !== text.toLocaleUpperCase();
