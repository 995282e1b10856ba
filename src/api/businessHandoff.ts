import { cloudAuth } from '@/platform/cloudAuth';

import { apiRequest } from './core/client';

const CODE = /^[A-Za-z0-9_-]{40,120}$/;

/**
 * Signs in to the cloud whoever comes from VUBusiness with the one-time code of a link; the caller still has to read
 * the account. The app's own screen does not take these codes.
 */
export async function redeemVumaroBusinessWebHandoff(code?: string | null): Promise<void> {
  const given = (code ?? '').trim();
  if (!CODE.test(given)) throw invalidHandoff();
  const { customToken } = await apiRequest('/internal/vumaro-identity/web-handoff/redeem', {
    method: 'POST',
    body: JSON.stringify({ code: given }),
    cache: 'no-store',
  });
  if (typeof customToken !== 'string' || !customToken) throw invalidHandoff();
  // The sign-in that follows replaces the cloud user in any case.
  if (cloudAuth.currentUser()) await cloudAuth.signOut().catch(() => {});
  await cloudAuth.signInWithCustomToken(customToken);
}

const invalidHandoff = () => new Error('VUMARO_WEB_HANDOFF_INVALID');
