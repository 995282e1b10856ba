import { cloudAuth } from '@/platform/cloudAuth';

import { getAuthenticatedAccount } from './accounts';
import { apiRequest, isAccountGone } from './core/client';
import { restAddress } from './core/restAddress';
import { sendSurely } from './core/sendSurely';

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
