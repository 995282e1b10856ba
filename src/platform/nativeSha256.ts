import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/**
 * The SHA-256 of a text in UTF-8, worked out beside the script, so that a long text does not hold up the screen.
 * Null where the platform has none: browsers offer theirs only to pages with a secure address.
 */
export async function nativeSha256(text: string): Promise<string | null> {
  try {
    return await digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
  } catch {
    return null;
  }
}
