/** They join words, and say nothing of what is wanted: "taa ya sola" is found by "taa za sola". */
const JOINING = ['wa', 'ya', 'la', 'za', 'cha', 'vya', 'pa', 'kwa', 'na', 'de', 'du', 'of'];

/** Shorter words resemble too many others. */
const SHORTEST_WITH_FORMS = 4;

const LONGEST_SEARCH = 100;

/**
 * Finds what holds each word that somebody typed. Sellers write of one "Power bank" what buyers look for as "powerbanks".
 * Words that hold for all of a list, as "duka" does among shops, narrow nothing.
 */
export function searchFor(
  typed = '',
  common: readonly string[] = [],
): (...texts: (string | undefined)[]) => boolean {
  const all = goodsWordsIn(typed.slice(0, LONGEST_SEARCH));
  const telling = all.filter((word) => !JOINING.includes(word));
  // Alone, "cha" is on its way to "chai".
  const words = telling.length > 0 ? telling : all;
  // A list without a search holds everything, and signs alone name nothing.
  if (words.length === 0) return () => !typed.trim();
  const wanted = words.filter((word) => !common.includes(word)).map(anyFormOf);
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
  // Whoever wants 5 kg is not served with 25 kg.
  const asTyped = word.replace(/\d+/g, '(?<!\\d)$&(?!\\d)');
  if (word.length < SHORTEST_WITH_FORMS) return new RegExp(asTyped);
  const one = word.replace(/(?<=...)e?s$/, '');
  const prefix = prefixOf(one);
  const [, stem = one] = new RegExp(`^${prefix}(.+)$`).exec(one) ?? [];
  const inSeveralWords = [...stem].join(' ?');
  return new RegExp(`${asTyped}|(^| )${prefix}${inSeveralWords}e?s?( |$)`);
}

/** What tells the one from the many: "kitabu" from "vitabu", and "chombo" from "vyombo". */
function prefixOf(word: string): string {
  if (/^(ch|vy)/.test(word)) return '(?:ch|vy)';
  if (word.length > 4) return '(?:ki|vi|mi|ma|wa|m)?';
  // So little is left of "viti" that it would be found in "miti", too.
  if (/^(ki|vi)/.test(word)) return '(?:ki|vi)';
  return word.startsWith('m') ? 'mi?' : '';
}
