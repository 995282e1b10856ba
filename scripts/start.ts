/*
 * Serves the built app with its back end until Ctrl+C or a stop signal closes it. The port is
 * checked before the build, so a taken one is reported without that wait.
 */
import { demoAccounts } from '../backend/seeds/accounts';
import { requireFreePort, startBackend } from '../backend/server';
import { buildWeb } from './build';

/** `npm start`: the app with its back end, for this machine's browser. */
export async function main(): Promise<void> {
  const port = chosenPort();
  const host = process.env.LISTEN || undefined;
  await requireFreePort(port, host);
  await buildWeb();
  const { url, close } = await startBackend({ port, host, dataFile: process.env.DATA_FILE });
  // Close comes before exit, so the back end can finish its own shutdown.
  for (const signal of ['SIGINT', 'SIGTERM'])
    process.once(signal, () => void close().then(() => process.exit()));
  console.log(`\nVumaro is open at ${url}\n\nSign in with one of these numbers and the PIN 1234:\n`);
  printDemoAccounts();
  console.log('\nTo be two people at once, open a private window. Ctrl+C ends it.');
}

export function chosenPort(): number {
  // Unset or empty, PORT gives 4000; "80a" becomes NaN and "0" is out of range, so both are
  // refused.
  const port = Number(process.env.PORT || 4000);
  if (Number.isInteger(port) && port > 0 && port < 65536) return port;
  throw new Error(`PORT must be a whole number from 1 to 65535, not "${process.env.PORT}".`);
}

export function printDemoAccounts(): void {
  for (const { phone, name, does } of demoAccounts()) console.log(`  ${phone}  ${name}, ${does}`);
}
