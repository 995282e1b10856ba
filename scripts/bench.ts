/*
 * Builds the app and an almost empty one, serves each from its own back end and opens them in turn
 * in one browser. Each opening yields a time and a heap size; the medians of these are printed
 * side by side, with the bytecode sizes of the two Android exports. The position in `backends`
 * ties everything together: 0 is the app, 1 the empty one, in `starts` as in the printed columns.
 */
import { chromium, type Browser } from '@playwright/test';

import { startBackend } from '../backend/server';
import { buildWeb, exportApp } from './build';
import { bytecodeSize } from './bundleAndroid';
import { findChromium } from './chromium';

const SLOWDOWN = 6;
const ROUNDS = 7;

type Start = { milliseconds: number; megabytes: number };

/** `npm run bench`: what a start costs on a slow phone, beside an app of the same versions that holds nothing. */
export async function main(): Promise<void> {
  await buildWeb();
  console.log('Building the empty app, and both for Android …');
  await exportApp('scripts/emptyApp', 'web', 'dist/empty');
  await exportApp('scripts/emptyApp', 'android', 'dist/emptyAndroid');
  await exportApp('.', 'android', 'dist/android');

  console.log(`Opening both in turn, ${ROUNDS} times, with the processor slowed ${SLOWDOWN} times …\n`);
  const backends = [await startBackend({ port: 0 }), await startBackend({ port: 0, webRoot: 'dist/empty' })];
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const starts: Start[][] = backends.map(() => []);
  for (let round = 0; round < ROUNDS; round++) {
    // Taking turns within a round lets a spell of load on the machine fall on both apps, not on
    // one alone.
    for (const [app, { url }] of backends.entries()) starts[app]?.push(await measureStart(browser, url));
  }
  await browser.close();
  for (const backend of backends) await backend.close();

  const [ours = NaN, empty = NaN] = starts.map((list) => median(list.map((start) => start.milliseconds)));
  const memory = starts.map((list) => `${median(list.map((start) => start.megabytes)).toFixed(1)} MB`);
  printRow('', ['Vumaro', 'empty app']);
  printRow('until a press is answered', [`${Math.round(ours)} ms`, `${Math.round(empty)} ms`]);
  printRow('memory after the start', memory);
  printRow('Android bytecode', [bytecodeSize('dist/android'), bytecodeSize('dist/emptyAndroid')]);
  console.log(`\nVumaro takes ${(ours / empty).toFixed(2)} times as long as the empty app.`);
}

async function measureStart(browser: Browser, url: string): Promise<Start> {
  // A new context has an empty cache, so every round fetches and compiles the code afresh.
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript({ path: 'scripts/pressFirstButton.js' });
  await page.goto(url);
  // The page notes the time itself, so polling every 100 ms delays the reading but doesn't change
  // the figure.
  const answered = await page.waitForFunction('window.answeredAfter', null, { polling: 100 });
  const milliseconds = Number(await answered.jsonValue());

  // Full speed returns only once the time is known; garbage is collected before the heap is read,
  // so that only what is still held counts.
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.waitForLoadState('networkidle');
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await context.close();
  return { milliseconds, megabytes: usedSize / 1e6 };
}

/**
 * Sorts the list it is given in place, so callers pass a fresh one. Seven values give the one at
 * index 3, an empty list NaN.
 */
function median(values: number[]): number {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;
}

function printRow(name: string, cells: string[]): void {
  console.log(name.padEnd(28) + cells.map((cell) => cell.padStart(12)).join(''));
}
