/**
 * The header by which the platform vouches for an untouched app. No attestation service is connected, so
 * requests go out without one.
 */
export async function attestationHeaders(): Promise<Record<string, string>> {
  return {};
}
