import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';

import { buildAndroidScript, buildWeb } from './build';
import { ensureEmojiFont, findChromium } from './chromium';
import { run, stopwatch, tool, type Outcome } from './shell';

type Count = {
  passed: number;
  failed: number;
  /** Passed, but only at the second try. */
  unsteady?: number;
};

const REPORTS = '.cache/reports';

/**
 * `npm test` checks everything; `npm test -- payment` runs only the tests whose file names hold that word, and
 * `npm test -- e2e/payment.spec.ts:42` the one on that line.
 */
export async function main(typed: string[]): Promise<void> {
  const words = typed.map((word) => word.replaceAll(path.sep, '/'));
  const unknown = words.find((word) => testFiles(word).length === 0);
  if (unknown) throw new Error(`No test file has "${unknown}" in its name.`);

  const took = stopwatch();
  rmSync(REPORTS, { recursive: true, force: true });
  mkdirSync(REPORTS, { recursive: true });

  const checks = words.length === 0 ? [types(), lint(), format(), soak()] : [];
  const usesApp = words.length === 0 || words.flatMap(testFiles).some((file) => file.includes('.spec.'));
  const builds = usesApp ? [appBuilds()] : [];
  const counts = await Promise.all([...builds, unitTests(words), ...checks]);
  // Tests of the app watch the clock, so they have the machine to themselves.
  if (usesApp && counts[0]?.failed === 0) counts.push(await appTests(words));

  const sum = (key: 'passed' | 'failed') => counts.reduce((total, count) => total + count[key], 0);
  console.log(`\nDone in ${took()}.\n${sum('passed')} passed, ${sum('failed')} failed`);
  if (sum('failed') > 0) process.exitCode = 1;
}

/** The tests that a word stands for. The runners look for it as a pattern, in the whole path of a file. */
function testFiles(word: string): string[] {
  const pattern = new RegExp(withoutLine(word), 'i');
  return ['backend', 'e2e', 'scripts', 'src']
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true }).map((name) => path.resolve(folder, `${name}`)),
    )
    .filter((file) => /\.(spec|test)\.tsx?$/.test(file) && pattern.test(file.replaceAll(path.sep, '/')));
}

/** Reports name a test by its file and line. */
const withoutLine = (word: string) => word.replace(/(:\d+)+$/, '');

const types = () => step('types', tool('typescript/bin/tsc', ['--noEmit']));

const lint = () =>
  step(
    'lint',
    tool('eslint/bin/eslint.js', ['.', '--max-warnings=0', '--cache', '--cache-location=.cache/eslint']),
  );

const format = () =>
  step(
    'format',
    tool('prettier/bin/prettier.cjs', ['.', '--check', '--cache', '--cache-location=.cache/prettier']),
  );

/** A short game; `npm run soak` plays longer ones. */
const soak = () => step('soak', run(process.execPath, ['scripts/run.mjs', 'soak', '100', '1']));

const appBuilds = () => step('app builds', prepareAppTests());

async function prepareAppTests(): Promise<Outcome> {
  try {
    await findChromium();
    await ensureEmojiFont();
    await Promise.all([buildWeb(() => {}), buildAndroidScript(() => {})]);
    return { ok: true, output: '' };
  } catch (error) {
    return { ok: false, output: (error as Error).message };
  }
}

function unitTests(words: string[]): Promise<Count> {
  const file = `${REPORTS}/unit.json`;
  const names = words.map(withoutLine);
  // A test that fails may leave its back end open, and the runner would wait for that.
  const options = ['--forceExit', '--passWithNoTests', '--json', `--outputFile=${file}`];
  const tests = tool('jest/bin/jest.js', [...names, ...options]);
  return step('unit tests', tests, file, (report) => ({
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
  }));
}

/** The roads that people take, in a browser and on a phone. */
function appTests(words: string[]): Promise<Count> {
  const file = `${REPORTS}/app.json`;
  const tests = tool('@playwright/test/cli.js', ['test', ...words, '--reporter=dot,json'], {
    env: { PLAYWRIGHT_JSON_OUTPUT_FILE: file },
  });
  return step('app tests', tests, file, ({ stats }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
    unsteady: stats.flaky,
  }));
}

/** Tells how a step went. One that leaves no report of its tests counts as a test itself. */
async function step(
  name: string,
  work: Promise<Outcome>,
  reportFile?: string,
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each runner has a report of its own shape
  read?: (report: any) => Count,
): Promise<Count> {
  const took = stopwatch();
  const { ok, output } = await work;
  const count = { passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
  let tests = '';
  let worthReading = !ok;
  if (read && reportFile && existsSync(reportFile)) {
    const { passed, failed, unsteady } = read(JSON.parse(readFileSync(reportFile, 'utf8')));
    count.passed = passed;
    // A run can fail without a failing test, when it breaks off.
    count.failed = Math.max(failed, count.failed);
    tests = `, ${passed} of ${passed + failed} tests`;
    if (unsteady) tests += `, ${unsteady} of them at the second try: mend what the report above tells`;
    worthReading ||= Boolean(unsteady);
  }
  if (worthReading) console.log(`\n${output.trim()}\n`);
  console.log(`${name.padEnd(14)} ${ok ? 'ok' : 'FAILED'}, ${took()}${tests}`);
  return count;
}
