/** They join words, and say nothing of what is wanted: "taa ya sola" is found by "taa za sola". */
const JOINING = ['wa', 'ya', 'la', 'za', 'cha', 'vya', 'pa', 'kwa', 'na', 'de', 'du', 'of'];

/** What tells the one from the many: "kitabu" from "vitabu", and "chombo" from "vyombo". */
const prefixOf = (word: string) => (/^(ch|vy)/.test(word) ? '(?:ch|vy)' : '(?:ki|vi|mi|ma|wa|m)?');

/** Shorter words resemble too many others. */
const SHORTEST_WITH_FORMS = 5;

const LONGEST_SEARCH = 100;

/**
 * Finds what holds each word that somebody typed. Sellers write of one "Power bank" what buyers look for as "powerbanks".
 */
export function searchFor(typed = ''): (...texts: (string | undefined)[]) => boolean {
  const wanted = goodsWordsIn(typed.slice(0, LONGEST_SEARCH))
    .filter((word) => !JOINING.includes(word))
    .map(anyFormOf);
  // A list without a search holds everything, and signs alone name nothing.
  if (wanted.length === 0) return () => !typed.trim();
  return (...texts) => {
    const text = goodsWordsIn(texts.join(' ')).join(' ');
    return wanted.every((word) => word.test(text));
  };
}

/** The words in small letters, without all that people leave out: "ng'ombe" is "ngombe", and 20,000 is 20000. */
export const wordsIn = (text: string): string[] =>
  text
    .toLowerCase()
    .replaceAll(/['’‘ʼ`]|(?<=\d)[,.](?=\d{3}(?!\d))/g, '')
    .split(/[^\p{Letter}\p{Mark}\p{Number}]+/u)
    .filter(Boolean);

/** "25kg" is what another calls "kilo 25". */
const goodsWordsIn = (text: string) =>
  wordsIn(text.replaceAll(/(?<!\p{Letter})(kilo(s|gram\p{Letter}*)?|kgs?)(?!\p{Letter})/giu, ' kg '));

function anyFormOf(word: string): RegExp {
  if (word.length < SHORTEST_WITH_FORMS) return new RegExp(word);
  const prefix = prefixOf(word);
  const [, stem = word] = new RegExp(`^${prefix}(.+?)s?$`).exec(word) ?? [];
  const inSeveralWords = [...stem].join(' ?');
  return new RegExp(`${word}|(^| )${prefix}${inSeveralWords}s?( |$)`);
}
