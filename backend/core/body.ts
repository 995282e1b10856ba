import { Refusal } from './refusal';

/** What a call has sent, not looked at yet. */
export type Body = Record<string, unknown>;

const invalid = (name: string, rule: string) =>
  new Refusal(400, 'INVALID_REQUEST', `"${name}" ${rule}.`, { field: name });

/** A text that must be there; trimmed. */
export function text(body: Body, name: string, maxLength = 5000): string {
  const value = optionalText(body, name, maxLength);
  if (!value) throw invalid(name, 'is missing');
  return value;
}

/** A text, trimmed; empty when it is absent. */
export function optionalText(body: Body, name: string, maxLength = 5000): string {
  const value = body[name] ?? '';
  if (typeof value !== 'string') throw invalid(name, 'must be a text');
  if (value.length > maxLength) throw invalid(name, `may have at most ${maxLength} characters`);
  return value.trim();
}

export function choice<const T extends string | number>(body: Body, name: string, choices: readonly T[]): T {
  const value = choices.find((one) => one === body[name]);
  if (value === undefined) throw invalid(name, `must be one of ${choices.join(', ')}`);
  return value;
}

export function number(
  body: Body,
  name: string,
  { min = -Infinity, max = Infinity, whole = false } = {},
): number {
  const value = body[name];
  if (typeof value !== 'number' || !Number.isFinite(value)) throw invalid(name, 'must be a number');
  if (whole && !Number.isInteger(value)) throw invalid(name, 'must be a whole number');
  if (value < min) throw invalid(name, `must be at least ${min}`);
  if (value > max) throw invalid(name, `must be at most ${max}`);
  return value;
}

export function flag(body: Body, name: string): boolean {
  const value = body[name];
  if (typeof value !== 'boolean') throw invalid(name, 'must be true or false');
  return value;
}

/** A list of JSON objects; empty when it is absent. */
export function records(body: Body, name: string): Body[] {
  const value = body[name] ?? [];
  const sound = Array.isArray(value) && value.every((one) => one !== null && typeof one === 'object');
  if (!sound) throw invalid(name, 'must be a list of objects');
  return value as Body[];
}

type Readers<Fields> = { [Name in keyof Fields]: (body: Body) => Fields[Name] };

/** Reads each field of a new record. */
export const readFields = <Fields extends object>(body: Body, readers: Readers<Fields>) =>
  Object.fromEntries(
    Object.entries<(body: Body) => unknown>(readers).map(([name, read]) => [name, read(body)]),
  ) as Fields;

/** Reads only what a change names: whatever it leaves out stays as it is. */
export const readChanges = <Fields extends object>(body: Body, readers: Readers<Fields>) =>
  readFields(
    body,
    Object.fromEntries(Object.entries(readers).filter(([name]) => name in body)) as Readers<Partial<Fields>>,
  );
