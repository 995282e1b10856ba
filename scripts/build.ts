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
const ANDROID_SCRIPT = 'dist/androidScript';

/** The app as a browser opens it, in dist/web. */
export const buildWeb = (say: (line: string) => void = console.log): Promise<void> =>
  buildOnce(WEB, 'the browser version', say, async (folder) => {
    await exportApp('.', 'web', folder);
    lightenStart(folder);
    compressCode(folder);
  });

/** The app's script for Android, of which the bytecode of phones is made. */
export async function buildAndroidScript(say: (line: string) => void = console.log): Promise<string> {
  await buildOnce(ANDROID_SCRIPT, 'the script for Android', say, (folder) =>
    exportApp('.', 'android', folder, ['--no-bytecode', '--no-minify']),
  );
  return filesIn(ANDROID_SCRIPT).find((file) => file.endsWith('.js'))!;
}

/** Does nothing while the sources are those of the last build. */
async function buildOnce(
  target: string,
  what: string,
  say: (line: string) => void,
  build: (folder: string) => Promise<void>,
): Promise<void> {
  const stamp = `${target}.sources`;
  const sources = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  say(`Building ${what} …`);
  const took = stopwatch();
  // Built beside the old one, so that whoever uses that one meanwhile never sees half an app.
  const fresh = `${target}.${process.pid}`;
  await build(fresh);
  rmSync(stamp, { force: true });
  rmSync(target, { recursive: true, force: true });
  renameSync(fresh, target);
  writeFileSync(stamp, sources);
  say(`Built ${what} in ${took()}.`);
}

/** Each file of code gets a small twin beside it, which the back end sends in its place. */
function compressCode(folder: string): void {
  for (const file of filesIn(path.join(folder, '_expo'))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file), { level: 9 }));
  }
}

/** Bundles the app in the folder `project` for browsers or for phones. */
export async function exportApp(
  project: string,
  platform: 'web' | 'android',
  output: string,
  // Bytecode carries the places in the sources along, a fifth of its size, unless they go to a map of their own.
  options = platform === 'android' ? ['--source-maps'] : [],
): Promise<void> {
  rmSync(output, { recursive: true, force: true });
  const target = ['-p', platform, '--output-dir', path.resolve(output)];
  const exported = await tool('expo/bin/cli', ['export', ...target, ...options], { cwd: project });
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
