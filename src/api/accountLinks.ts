import { restAddress } from '@/api/core/restAddress';
import { sendSurely } from '@/api/core/sendSurely';
import { cloudAuth } from '@/platform/cloudAuth';

import { getAuthenticatedAccount } from './accounts';
import { apiRequest } from './client';

export const PRIVACY_POLICY_URL = `${restAddress}/privacy-policy`;
export const ACCOUNT_DELETION_URL = `${restAddress}/account-deletion`;

/** Removes the account of the signed-in person for good. When the answer is lost, the account itself tells. */
export const deleteMyAccount = () =>
  sendSurely(
    () => apiRequest('/accounts/me', { method: 'DELETE' }),
    () =>
      getAuthenticatedAccount().then(
        () => null,
        // Another call may have learned it first, and have signed the person out.
        (error: unknown) => (isAccountGone(error) || !cloudAuth.currentUser() ? {} : null),
      ),
  );

/** Where the sign-in has to be renewed first, it is the cloud that no longer knows the person. */
function isAccountGone(error: unknown): boolean {
  const code = String((error as { code?: unknown } | null)?.code);
  return code === 'ACCOUNT_DELETED' || code.startsWith('auth/user-');
}
