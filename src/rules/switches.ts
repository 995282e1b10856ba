import { asRecord } from './records';

/**
 * Reads the operators' switches from a reply, alike wherever they come from. `defaults` holds how each one stands
 * without an answer: what is off by default needs a plain `true`, and what is on by default goes only at a plain
 * `false`. So an area stays closed until its switch has arrived, and an entry is hidden only on purpose.
 */
export function readSwitches<Name extends string>(
  defaults: Readonly<Record<Name, boolean>>,
  reply: unknown,
): Record<Name, boolean> {
  const given = asRecord(reply);
  const switches: Record<Name, boolean> = { ...defaults };
  for (const name in defaults) switches[name] = defaults[name] ? given[name] !== false : given[name] === true;
  return switches;
}
