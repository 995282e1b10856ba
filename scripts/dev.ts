import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import path from 'node:path';

import { startBackend } from '../backend/server';
import { chosenPort, printDemoAccounts } from './start';

/** `npm run dev`: every change shows at once, in a browser and on phones in the same network. */
export async function main(args: string[]): Promise<void> {
  const port = chosenPort();
  const backend = await startBackend({ port, host: '0.0.0.0', dataFile: process.env.DATA_FILE });
  const address = `http://${localNetworkAddress() ?? 'localhost'}:${port}`;
  console.log(`\nThe back end is at ${address}, open to everyone in the local network while this runs.\n`);
  printDemoAccounts();
  console.log('\nScan the code with Expo Go to open the app on a phone; press w for a browser.\n');

  const expo = spawn(path.resolve('node_modules/.bin/expo'), ['start', ...args], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_PUBLIC_BACKEND_URL: address },
    shell: process.platform === 'win32',
  });
  // Ctrl+C reaches the bundler by itself; the back end ends after it.
  process.on('SIGINT', () => {});
  process.once('SIGTERM', () => expo.kill());
  expo.once('close', (code) => void backend.close().then(() => process.exit(code ?? 0)));
}

function localNetworkAddress(): string | undefined {
  const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  return addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
}
