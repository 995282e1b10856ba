import { apiRequest } from './client';
import { restAddress } from '@/api/core/restAddress';

export const PRIVACY_POLICY_URL = `${restAddress}/privacy-policy`;
export const ACCOUNT_DELETION_URL = `${restAddress}/account-deletion`;

/** Removes the account of the signed-in person for good. */
export const deleteMyAccount = () => apiRequest('/accounts/me', { method: 'DELETE' });
