/*
 * Finds other people's accounts, by free text or by id. Both ways trim the input, answer a blank
 * one without a call, and demand a signed-in user before they ask the service.
 */
import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';

import { apiRequest } from './core/client';

/** An account as others may find it. */
export type RegisteredUser = {
  id: string;
  displayName?: string;
  businessName?: string;
  fullName?: string;
  /** Tells its owner from whoever has taken its name. */
  shopName?: string;
  username: string;
  phone: string;
  /** 0 to 5; 0 is a new member. */
  trustScore: number;
  verified: boolean;
};

export async function searchRegisteredUsers(text: string): Promise<RegisteredUser[]> {
  const wanted = text.trim();
  // Comes before the sign-in check, so a blank search gives an empty list even to somebody signed
  // out.
  if (!wanted) return [];
  requireSignIn();
  const { users } = await apiRequest(`/accounts/search?q=${encodeURIComponent(wanted)}`);
  // A reply without a proper list reads as nobody found.
  return Array.isArray(users) ? users : [];
}

export async function getRegisteredUserById(id: string): Promise<RegisteredUser | null> {
  const wanted = id.trim();
  if (!wanted) return null;
  requireSignIn();
  const { user } = await apiRequest(`/accounts/sellers/${encodeURIComponent(wanted)}`);
  return user ?? null;
}

function requireSignIn() {
  if (!cloudAuth.currentUser()) throw new Error(localizedCopy('deep.41fdcf5981ef'));
}
