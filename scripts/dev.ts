import { spawn } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import path from 'node:path';

import { requireFreePort } from '../backend/server';
import { toolPath } from './shell';
import { chosenPort, printDemoAccounts } from './start';

/** `npm run dev`: every change shows at once, in a browser and on phones in the same network. */
export async function main(args: string[]): Promise<void> {
  const port = chosenPort();
  await requireFreePort(port, '0.0.0.0');
  const address = `http://${localNetworkAddress() ?? 'localhost'}:${port}`;
  console.log(`\nThe back end is at ${address}, open to everyone in the local network while this runs.\n`);
  printDemoAccounts();
  console.log('\nScan the code with Expo Go to open the app on a phone; press w for a browser.\n');

  const watch = [toolPath('tsx/dist/cli.mjs'), 'watch', '--clear-screen=false', 'scripts/devBackend.ts'];
  const backend = spawn(process.execPath, watch, {
    // It would take each Enter for a wish to start anew.
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, DATA_FILE: process.env.DATA_FILE ?? freshDataFile(port) },
  });
  const expo = spawn(process.execPath, [toolPath('expo/bin/cli'), 'start', ...args], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_PUBLIC_BACKEND_URL: address },
  });
  // Ctrl+C reaches both by itself.
  process.on('SIGINT', () => {});
  process.once('SIGTERM', () => expo.kill());
  expo.once('close', (code) => {
    backend.kill();
    process.exitCode = code ?? 0;
  });
}

/** Records outlast the back end's new starts, not those of the command. The key of the sign-ins beside them stays. */
function freshDataFile(port: number): string {
  const file = path.resolve(`.cache/dev/${port}.json`);
  mkdirSync(path.dirname(file), { recursive: true });
  rmSync(file, { force: true });
  return file;
}

function localNetworkAddress(): string | undefined {
  const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  return addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
}
