import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';
import type { AdminPermission } from '@/rules/adminPermissions';

import { apiRequest, isTransientNetworkError, RequestTimeoutError } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import { readTrustedDevice } from './trustedDevice';

export type AdminRole = 'super_admin' | 'admin' | 'editor';

/** The signed-in person, as the app holds them. */
export type AppUser = {
  id: string;
  /** The uid of the cloud sign-in; where it is missing, the id serves. */
  authUid?: string;
  /** The name to show, not the legal name; `profileName` holds the same. */
  fullName: string;
  profileName: string;
  /** How the person is greeted: the first word of their own name. */
  firstName?: string;
  businessName?: string;
  email?: string;
  username: string;
  /** Where the person registered, as a two-letter code. */
  country: string;
  preferredLanguage: string;
  phone: string;
  role: 'user' | 'agent';
  registrationAgentActive: boolean;
  /** Set for administrators only; what they may do stands in the permissions. */
  adminRole?: AdminRole;
  permissions?: AdminPermission[];
  adminClaimVerified?: boolean;
  verified: boolean;
  /** 0 to 5; 0 is a new member. */
  trustScore: number;
  profileImageUri?: string;
  payoutConfigured: boolean;
  registrationComplete: boolean;
  pinConfigured: boolean;
};

/** The service's own record of a person. */
export type Account = Omit<AppUser, 'role' | 'firstName' | 'profileName'> & {
  /** Missing where it is the same as `fullName`. */
  profileName?: string;
  role: 'user' | 'agent' | 'admin';
  deleted?: boolean;
};

export type PhoneSuggestion = { country: string; countryName: string; maskedPhone: string };

/** The numbers with which a person signs in. */
export type PhoneAliasStatus = {
  primaryPhoneMasked: string;
  secondaryPhoneMasked?: string;
  /** "active" while there is a second number. */
  secondaryPhoneStatus?: string;
};

export type RegistrationCheck = {
  phone: string;
  username: string;
  country: string;
  nidaNumber?: string;
  identityNumber?: string;
};

export type ReferralCheck = { valid: boolean; displayName?: string };

/** The account of the person who is signed in to the cloud service. */
export async function getAuthenticatedAccount(): Promise<Account> {
  if (!cloudAuth.currentUser()) throw new Error(localizedCopy('deep.1bdba8b96374'));
  return apiRequest('/accounts/session');
}

/** Asks whether an account holds this number, given in international form, or did until it was moved to another one. */
export async function checkPhone(phone: string): Promise<{ exists?: boolean; moved?: boolean }> {
  // A phone that has opened the account before gets its answer also when others in its network ask too much.
  const device = await readTrustedDevice().catch(() => null);
  return send('POST', '/phone-aliases/lookup', { phone, ...device });
}

/** Whether so many digits are typed that the rest of the number can be guessed. */
export function mayHaveSuggestions(text: string): boolean {
  const { length } = text.replace(/\D/g, '').replace(/^0/, '');
  return length >= 8 && length <= 10;
}

export const getSecondaryPhoneStatus = () => apiRequest('/phone-aliases/me');

/** The person has agreed to it before. */
export function removeSecondaryPhone(): Promise<unknown> {
  const remove = () => send('DELETE', '/phone-aliases/secondary', { confirmed: true });
  return sendSurely(remove);
}

/** Numbers that a half-typed one may become; nothing is asked before enough digits are there. */
export async function getLoginPhoneSuggestions(text: string): Promise<PhoneSuggestion[]> {
  if (!mayHaveSuggestions(text)) return [];
  const digits = text.replace(/\D/g, '');
  const { suggestions } = await send('POST', '/phone-aliases/suggestions', { digits });
  return Array.isArray(suggestions) ? suggestions : [];
}

/** Raises a message for the person when these details cannot become an account. */
export async function validateRegistration(details: RegistrationCheck): Promise<true> {
  const { available } = await send('POST', '/accounts/availability', details);
  if (!available) throw new Error(localizedCopy('deep.4c45ba93ed60'));
  return true;
}

export async function validateReferralCode(code: string): Promise<ReferralCheck> {
  const referralCode = code.trim();
  return referralCode ? send('POST', '/accounts/referral-code', { referralCode }) : { valid: false };
}

/**
 * Tells trouble on the way to the service, or inside it, from a refusal. Nobody is signed out or locked for
 * the former.
 */
export function isTransientSessionError(error: unknown): boolean {
  if (isTransientNetworkError(error) || error instanceof RequestTimeoutError) return true;
  const status = Number((error as { status?: unknown } | null)?.status) || 0;
  return status === 408 || status === 429 || status >= 500;
}
