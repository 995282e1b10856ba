import type { OperatorText } from './operatorTexts';

export const PLACEHOLDER = /\{\{\s*([a-z][a-z0-9]*)\s*\}\}/gi;
export const CONTROL_CHARACTER =
  /[\u0000-\u0008\u000b\u000c\u000e-\u001f\u007f-\u009f\u202a-\u202e\u2066-\u2069]/g;
const MARKUP = /<\s*\/?\s*(?:script|iframe)\b|javascript\s*:|on(?:click|error|load)\s*=|<[^>]+>/i;

/** The text as it is shown. Fails when it breaks the rules of its key: then the app refuses all that came with it. */
export function validText(key: string, { limit, variables = [] }: OperatorText, value: unknown): string {
  if (typeof value !== 'string') throw new Error(`Invalid CMS value for ${key}.`);
  const text = value.trim();
  if (!text || text.length > limit) throw new Error(`CMS value length is invalid for ${key}.`);
  if (MARKUP.test(text) || text.search(CONTROL_CHARACTER) >= 0) {
    throw new Error(`CMS value contains unsafe text for ${key}.`);
  }
  const rest = text.replace(PLACEHOLDER, (_place, name: string) => {
    if (!variables.includes(name)) throw new Error(`CMS variable is not allowed for ${key}.`);
    return '';
  });
  if (rest.includes('{{') || rest.includes('}}')) throw new Error(`CMS template is malformed for ${key}.`);
  return text;
}
