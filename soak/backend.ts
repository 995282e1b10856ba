import { startBackend } from '../backend/server';

/** A back end in a process of its own, so that it can be killed in the middle of its work. */
void startBackend({ port: 0, dataFile: process.argv[2] }).then(({ url }) => process.send?.(url));
process.on('disconnect', () => process.exit());
