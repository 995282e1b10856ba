import { isRecord } from '@/rules/records';

/**
 * JSON in the one form that both ends of the line hash: no blanks, the members of every object sorted by name.
 * (Names that are whole numbers would stand first in any object; no text key is one.)
 */
export function canonicalJson(value: unknown): string {
  return JSON.stringify(value, (_name, member: unknown) => (isRecord(member) ? sorted(member) : member));
}

function sorted(record: Record<string, unknown>) {
  const result: Record<string, unknown> = {};
  for (const name of Object.keys(record).sort()) result[name] = record[name];
  return result;
}
