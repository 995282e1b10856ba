const WORD_STARTERS = new Set(['-', '–', '—', '/', '(', '[', '{']);

/**
 * Evens out how titles and names are written: mixed case stays as it is, a text wholly in capitals or
 * wholly in small letters gets a capital at the start of each word. A single word in capitals stays.
 */
export function normalizeHeadingCase(text: unknown): string {
  if (typeof text !== 'string') return '';
  const cleaned = text.trim().replace(/\s+/gu, ' ');
  const cased = [...cleaned].filter(isCased);
  const hasCapitals = cased.some((letter) => letter === letter.toLocaleUpperCase());
  const hasSmallLetters = cased.some((letter) => letter === letter.toLocaleLowerCase());
  if (hasCapitals === hasSmallLetters) return cleaned;

  const wordsWithLetters = cleaned.split(' ').filter((word) => [...word].some(isCased)).length;
  if (hasCapitals && wordsWithLetters === 1) return cleaned;

  let startsWord = true;
  return [...cleaned.toLocaleLowerCase()]
    .map((letter) => {
      if (isCased(letter)) {
        const written = startsWord ? letter.toLocaleUpperCase() : letter;
        startsWord = false;
        return written;
      }
      if (letter === ' ' || WORD_STARTERS.has(letter)) startsWord = true;
      return letter;
    })
    .join('');
}

const isCased = (letter: string) => letter.toLocaleLowerCase() !== letter.toLocaleUpperCase();
