import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { lightenStart } from './lightenStart';
import { stopwatch, tool } from './shell';

const SOURCES = [
  'src',
  'assets',
  'public',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/lightenStart.ts',
];
const WEB = 'dist/web';
const STAMP = 'dist/web.sources';

/** The app as a browser opens it, in dist/web. Does nothing while the sources are those of the last build. */
export async function buildWeb(say: (line: string) => void = console.log): Promise<void> {
  const sources = fingerprint();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === sources) return;
  say('Building the browser version …');
  const took = stopwatch();
  // Built beside the old one, so that whoever uses that one meanwhile never sees half an app.
  const fresh = `${WEB}.${process.pid}`;
  await exportApp('.', 'web', fresh);
  lightenStart(fresh);
  compressCode(fresh);
  rmSync(STAMP, { force: true });
  rmSync(WEB, { recursive: true, force: true });
  renameSync(fresh, WEB);
  writeFileSync(STAMP, sources);
  say(`Browser version built in ${took()}.`);
}

/** Each file of code gets a small twin beside it, which the back end sends in its place. */
function compressCode(folder: string): void {
  for (const file of filesIn(path.join(folder, '_expo'))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file), { level: 9 }));
  }
}

/** Bundles the app in the folder `project` for browsers or for phones. */
export async function exportApp(project: string, platform: 'web' | 'android', output: string): Promise<void> {
  rmSync(output, { recursive: true, force: true });
  const options = ['-p', platform, '--output-dir', path.resolve(output)];
  // Bytecode carries the places in the sources along, a fifth of its size, unless they go to a map of their own.
  if (platform === 'android') options.push('--source-maps');
  const exported = await tool('expo/bin/cli', ['export', ...options], { cwd: project });
  if (exported.ok) return;
  rmSync(output, { recursive: true, force: true });
  throw new Error(`${exported.output}\nThe app could not be bundled for ${platform}.`);
}

function fingerprint(): string {
  const hash = createHash('sha256');
  for (const file of SOURCES.flatMap(filesIn))
    hash.update(`${file}\0`).update(readFileSync(file)).update('\0');
  return hash.digest('hex');
}

function filesIn(source: string): string[] {
  if (path.extname(source)) return [source];
  return readdirSync(source, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();
}
