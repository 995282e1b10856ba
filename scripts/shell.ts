import { spawn } from 'node:child_process';
import path from 'node:path';

export type Outcome = { ok: boolean; output: string };

type Options = { cwd?: string; env?: Record<string, string> };

/** Runs a program to its end and keeps what it says. */
export function run(command: string, args: string[], { cwd, env }: Options = {}): Promise<Outcome> {
  const child = spawn(command, args, {
    cwd,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let output = '';
  child.stdout.on('data', (chunk: Buffer) => (output += chunk));
  child.stderr.on('data', (chunk: Buffer) => (output += chunk));
  return new Promise((resolve) => {
    child.on('error', (error) => resolve({ ok: false, output: error.message }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** Runs a command of one of the installed packages, such as "jest/bin/jest.js". */
export const tool = (file: string, args: string[], options?: Options) =>
  run(process.execPath, [toolPath(file), ...args], options);

/** The file itself: the short names in `.bin` need a shell on Windows, which stumbles over blanks in a path. */
export const toolPath = (file: string) => path.resolve('node_modules', file);

/** Says how long something took: `const since = stopwatch(); …; since()` gives "14 s". */
export function stopwatch(): () => string {
  const start = performance.now();
  return () => `${Math.round((performance.now() - start) / 1000)} s`;
}
