import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import path from 'node:path';

import { run } from './shell';

/** The first one draws no window of its own, which costs a third of the work. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const ELSEWHERE = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  // It comes with Windows.
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
];

/** The Chromium of this machine; where there is none, and Debian's packages are at hand, it is installed. */
export async function findChromium(): Promise<string> {
  const found = chromiumHere();
  if (found) return found;
  await installPackage('chromium-headless-shell', 'a browser for the tests');
  const installed = chromiumHere();
  if (installed) return installed;
  throw new Error(
    'The browser tests need Chromium. Install it (on Debian: apt-get install chromium) and try again.',
  );
}

export function chromiumHere(): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter);
  return [...folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name))), ...ELSEWHERE].find(
    canRun,
  );
}

/** The app's icons are emoji: without such a font, pictures of it show empty boxes. Tests pass all the same. */
export async function ensureEmojiFont(): Promise<void> {
  if (process.platform !== 'linux') return;
  const fonts = spawnSync('fc-list', [':lang=und-zsye'], { encoding: 'utf8' });
  if (fonts.stdout?.trim()) return;
  await installPackage('fonts-noto-color-emoji', 'a font with emoji');
}

async function installPackage(name: string, what: string): Promise<void> {
  const isRoot = process.getuid?.() === 0;
  if (!isRoot || !canRun('/usr/bin/apt-get')) return;
  console.log(`Installing ${name}, ${what} …`);
  const quiet = { env: { DEBIAN_FRONTEND: 'noninteractive' } };
  await run('apt-get', ['update', '-q'], quiet);
  const { ok, output } = await run(
    'apt-get',
    ['install', '-y', '-q', '--no-install-recommends', name],
    quiet,
  );
  if (!ok) console.log(output);
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
