import { readdirSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';

import { stopwatch, tool } from './shell';

/** `npm run bundle:android`: what a phone runs, as Hermes bytecode in dist/android. */
export async function main(): Promise<void> {
  console.log('Bundling for Android …');
  const took = stopwatch();
  const size = await bundleAndroid('.', 'dist/android');
  console.log(`${(size / 1e6).toFixed(1)} MB of bytecode in dist/android, after ${took()}.`);
}

/** Bundles the app in a folder and says how many bytes its bytecode has. */
export async function bundleAndroid(project: string, output: string): Promise<number> {
  rmSync(output, { recursive: true, force: true });
  const exported = await tool('expo', ['export', '-p', 'android', '--output-dir', path.resolve(output)], {
    cwd: project,
  });
  if (!exported.ok) throw new Error(`${exported.output}\nThe Android bundle could not be made.`);
  return readdirSync(output, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.name.endsWith('.hbc'))
    .reduce((total, entry) => total + statSync(path.join(entry.parentPath, entry.name)).size, 0);
}
