/*
 * Compares sha256Hex with the hash of Node for messages of chosen lengths.
 */
import { createHash } from 'node:crypto';

import { sha256Hex } from './sha256';

test('agrees with the reference at every length around the block borders and for a long text', () => {
  // Padding takes at least 9 bytes, so 55 still fit into one block and 56 need a second; 119 and
  // 120 are the next such border.
  for (const length of [0, 1, 55, 56, 57, 63, 64, 65, 119, 120, 128, 100_000]) {
    const bytes = Uint8Array.from({ length }, (_, i) => (i * 31 + length) % 256);
    expect(sha256Hex(bytes)).toBe(createHash('sha256').update(bytes).digest('hex'));
  }
});
