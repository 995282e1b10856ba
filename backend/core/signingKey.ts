import { randomBytes } from 'node:crypto';
import { existsSync, linkSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

/** The key of the sign-in tokens. It stays in its file, so that devices are still signed in after a new start. */
export function signingKey(path: string): Uint8Array {
  if (!existsSync(path)) createKey(path);
  return readFileSync(path);
}

/** Written aside and then linked: of two services that start together, both must read the same whole key. */
function createKey(path: string): void {
  const draft = `${path}.${randomBytes(6).toString('hex')}`;
  writeFileSync(draft, randomBytes(32), { mode: 0o600 });
  try {
    linkSync(draft, path);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
  } finally {
    rmSync(draft);
  }
}
