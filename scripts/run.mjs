/**
 * Runs one of the project's commands: `node scripts/run.mjs start`.
 * Everything up to the installed packages makes do with what Node.js itself brings.
 */
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));
const command = process.argv[2];

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  stop(`Vumaro needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
}

process.chdir(root);
// Nothing here needs the makers of the tools: no reports of use, no questions to their servers.
Object.assign(process.env, { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' });

if (!packagesAreComplete()) installPackages();

endWithNpm();

await import('tsx');
try {
  const { main } = createRequire(import.meta.url)(`./${command}.ts`);
  await main(process.argv.slice(3));
} catch (error) {
  // A plain Error is a sentence for the person at the keyboard; anything else is a fault in the code.
  stop(error.constructor === Error ? error.message : error);
}

/** Each package stands in its folder in the version that the lock file names. */
function packagesAreComplete() {
  const { packages } = readJson('package-lock.json');
  return Object.entries(packages).every(([folder, { version, optional }]) => {
    if (!folder || optional) return true;
    try {
      return readJson(`${folder}/package.json`).version === version;
    } catch {
      return false;
    }
  });
}

function installPackages() {
  const start = Date.now();
  console.log('Installing packages: a minute or two, the first time only …');
  const quiet = '--no-audit --no-fund --no-update-notifier --prefer-offline --loglevel=error';
  // On Windows, npm is no program but a script of the shell's.
  const { status } = spawnSync(`npm ci ${quiet}`, { stdio: 'inherit', shell: true });
  if (status !== 0) stop('The packages could not be installed. Is there a network?');
  console.log(`Packages installed in ${Math.round((Date.now() - start) / 1000)} s.`);
}

/** Told to end, npm ends the shell between us but not us, and the port would stay taken. */
function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return;
  const shell = process.ppid;
  setInterval(() => process.ppid !== shell && process.kill(process.pid, 'SIGTERM'), 500).unref();
}

function readJson(file) {
  return JSON.parse(readFileSync(path.join(root, file), 'utf8'));
}

function stop(message) {
  console.error(message);
  process.exit(1);
}
