import { cloudAuth } from '@/platform/cloudAuth';

import { apiRequest } from './client';

const INVALID = 'VUMARO_WEB_HANDOFF_INVALID';

/** Signs in to the cloud with the one-time code that VUBusiness gives one of its users. */
export async function redeemVumaroBusinessWebHandoff(code: string): Promise<void> {
  const sound = code.trim();
  if (!/^[\w-]{40,120}$/.test(sound)) throw new Error(INVALID);
  const { customToken } = await apiRequest<{ customToken?: string }>(
    '/internal/vumaro-identity/web-handoff/redeem',
    { method: 'POST', body: JSON.stringify({ code: sound }), cache: 'no-store' },
  );
  if (!customToken) throw new Error(INVALID);
  // The sign-in that follows replaces the cloud user in any case.
  if (cloudAuth.currentUser()) await cloudAuth.signOut().catch(() => {});
  await cloudAuth.signInWithCustomToken(customToken);
}
