/*
 * Exports the project for Android and reports the size of the bytecode, which the benchmark
 * measures with the same function.
 */
import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';

import { exportApp } from './build';
import { stopwatch } from './shell';

/** `npm run bundle:android`: what a phone runs, as Hermes bytecode in dist/android. */
export async function main(): Promise<void> {
  console.log('Bundling for Android …');
  const took = stopwatch();
  await exportApp('.', 'android', 'dist/android');
  console.log(`${bytecodeSize('dist/android')} of bytecode in dist/android, after ${took()}.`);
}

export function bytecodeSize(folder: string): string {
  // Source maps in the folder don't count, only files ending in .hbc: 2,340,000 bytes give "2.3
  // MB", none at all "0.0 MB".
  const bytes = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.name.endsWith('.hbc'))
    .reduce((total, entry) => total + statSync(path.join(entry.parentPath, entry.name)).size, 0);
  return `${(bytes / 1e6).toFixed(1)} MB`;
}
