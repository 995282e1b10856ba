/** A text for people, in each language that the service speaks. */
export type Words = { sw: string; en: string; fr: string };

type Speaker = { preferredLanguage?: string | null } | null;

/** The words in that person's language; Swahili for whoever is not known yet. A plain text stays as it is. */
export function sayTo(person: Speaker, words: Words | string): string {
  if (typeof words === 'string') return words;
  const language = person?.preferredLanguage?.toLowerCase();
  return language === 'en' || language === 'fr' ? words[language] : words.sw;
}

/** The words in the caller's language. */
export const say = (call: { account: Speaker }, words: Words | string) => sayTo(call.account, words);
