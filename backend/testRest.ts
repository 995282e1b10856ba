import { readFileSync, statSync, writeFileSync } from 'node:fs';

/** Lets time go on for a back end that has ended: the next one's clock starts from what this one wrote last. */
export function letRest(dataFile: string, ms: number): void {
  const journal = `${dataFile}.journal`;
  const path = statSync(journal).size ? journal : dataFile;
  const lines = readFileSync(path, 'utf8').split('\n');
  // The journal ends each line, the file has only one.
  const last = Math.max(0, lines.length - 2);
  const written = JSON.parse(lines[last]!) as { aheadMs: number };
  lines[last] = JSON.stringify({ ...written, aheadMs: written.aheadMs + ms });
  writeFileSync(path, lines.join('\n'));
}
