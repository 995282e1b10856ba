import { appLanguageFor } from '@/content/locales';
import { writtenAmount } from '@/content/written';

/** A text for people, in each language that the service speaks. */
export type Words = { sw: string; en: string; fr: string };

type Speaker = { preferredLanguage?: string | null } | null;

/** The words in a language, told by its code or by a header that begins with it; Swahili when there is none. */
export function sayIn(language: string | null | undefined, words: Words | string): string {
  if (typeof words === 'string') return words;
  const [code] = /^[a-z]{2,3}/i.exec(language ?? '') ?? ['sw'];
  return words[appLanguageFor(code.toLowerCase())];
}

/** The words in that person's language. */
export const sayTo = (person: Speaker, words: Words | string) => sayIn(person?.preferredLanguage, words);

/** The words in the caller's language. */
export const say = (call: { account: Speaker }, words: Words | string) => sayTo(call.account, words);

/** Texts, one after the other. */
export function followed(...texts: (Words | string)[]): Words {
  const told = (language: keyof Words) => texts.map((text) => sayIn(language, text)).join(' ');
  return { sw: told('sw'), en: told('en'), fr: told('fr') };
}

/** An amount as each language groups it: in French, "125,000" would be 125. */
export function amountWords(amount: number, currency = ''): Words {
  const written = (language: keyof Words) => currency + writtenAmount(amount, undefined, language);
  return { sw: written('sw'), en: written('en'), fr: written('fr') };
}

/** What somebody has typed, as others read it from us: nobody but us closes the quotation. */
export function quoted(typed: string): Words {
  // Two single ones side by side would look like the end of the quotation, too.
  const words = inOneLine(typed).replaceAll(/[\p{Quotation_Mark}´`″]+/gu, '’');
  return { sw: `“${words}”`, en: `“${words}”`, fr: `« ${words} »` };
}

/** Without the blanks that would push what follows out of sight, and the signs that would turn it round. */
export const inOneLine = (typed: string) => typed.replaceAll(/[\s\p{Bidi_Control}]+/gu, ' ');

/** The beginning of a longer text. */
export function shortened(text: string, longest: number): string {
  const signs = [...text];
  return signs.length > longest
    ? `${signs
        .slice(0, longest - 1)
        .join('')
        .trim()}…`
    : text;
}
