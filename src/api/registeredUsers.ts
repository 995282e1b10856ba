import { apiRequest } from '@/api/client';
import { localizedCopy } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';

/** Somebody with whom one can make a deal. */
export type RegisteredUser = {
  id: string;
  displayName?: string;
  businessName?: string;
  fullName?: string;
  username?: string;
  phone?: string;
  trustScore?: number;
  verified?: boolean;
};

/** Finds people by name, user name or phone number. */
export async function searchRegisteredUsers(text: string): Promise<RegisteredUser[]> {
  const wanted = text.trim();
  if (!wanted) return [];
  requireSignIn();
  const path = `/accounts/search?q=${encodeURIComponent(wanted)}`;
  const { users } = await apiRequest<{ users?: RegisteredUser[] }>(path);
  return Array.isArray(users) ? users : [];
}

export async function getRegisteredUserById(id: string): Promise<RegisteredUser | null> {
  const wanted = id.trim();
  if (!wanted) return null;
  requireSignIn();
  const path = `/accounts/sellers/${encodeURIComponent(wanted)}`;
  return (await apiRequest<{ user?: RegisteredUser }>(path)).user ?? null;
}

function requireSignIn() {
  if (!cloudAuth.currentUser()) throw new Error(localizedCopy('deep.41fdcf5981ef'));
}
