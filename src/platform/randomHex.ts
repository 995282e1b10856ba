import { getRandomBytes } from 'expo-crypto';

/** Unpredictable bytes, two hexadecimal digits each. */
export function randomHex(byteCount: number): string {
  return Array.from(getRandomBytes(byteCount), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
