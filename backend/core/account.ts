import type { AdminPermission } from '@/rules/adminPermissions';

/**
 * A person's account, in the collection `users`, under the account id. It holds nothing secret: PINs,
 * passwords and identity numbers have collections of their own, which no live document rule opens.
 */
export type Account = {
  id: string;
  /** The uid under which the person is signed in to the cloud. */
  authUid: string;
  fullName: string;
  profileName?: string;
  businessName?: string;
  email?: string;
  username: string;
  country: string;
  preferredLanguage: string;
  phone: string;
  role: 'user' | 'agent';
  registrationAgentActive: boolean;
  adminRole?: 'super_admin' | 'admin' | 'editor';
  permissions: AdminPermission[];
  adminClaimVerified: boolean;
  verified: boolean;
  /** 0 to 5; 0 is a new member. */
  trustScore: number;
  profileImageUri?: string;
  payoutConfigured: boolean;
  registrationComplete: boolean;
  pinConfigured: boolean;
  deleted?: boolean;
  deletedAt?: string;
  createdAt: string;
};

/** What a person is and may do before anything is known of them. */
export const NEW_ACCOUNT = {
  role: 'user',
  registrationAgentActive: false,
  permissions: [],
  adminClaimVerified: false,
  verified: false,
  trustScore: 0,
  payoutConfigured: false,
  registrationComplete: false,
  pinConfigured: false,
} satisfies Partial<Account>;

/** People are named by their account id or by their cloud uid; records may hold either. */
export const isPerson = (account: Account | null, identity: unknown): boolean =>
  account !== null && (identity === account.id || identity === account.authUid);
