import { rmSync } from 'node:fs';
import { join } from 'node:path';

import { startBackend } from '../backend/server';

const folder = process.argv[2]!;

/** A back end in a process of its own, so that it can be killed in the middle of its work. */
void startBackend({ port: 0, dataFile: join(folder, 'data.json') }).then(({ url }) =>
  process.send?.(url, undefined, undefined, () => {}),
);

// The game was broken off.
process.on('disconnect', () => {
  rmSync(folder, { recursive: true, force: true });
  process.exit();
});
