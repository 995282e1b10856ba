import { startBackend } from '../backend/server';
import { chosenPort } from './start';

/** The back end of `npm run dev`, which starts anew whenever a file that it uses is saved. */
void startBackend({ port: chosenPort(), host: '0.0.0.0', dataFile: process.env.DATA_FILE });
