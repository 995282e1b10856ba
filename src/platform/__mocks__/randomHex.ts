/*
 * Node's random bytes as text, two digits each: 16 bytes give 32 characters.
 */
import { randomBytes } from 'node:crypto';

export const randomHex = (byteCount: number) => randomBytes(byteCount).toString('hex');
