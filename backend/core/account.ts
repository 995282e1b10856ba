import type { AppUser } from '@/api/accounts';
import type { AdminPermission } from '@/rules/adminPermissions';

/**
 * A person's account, in the collection `users`, under the account id. It holds nothing secret: PINs,
 * passwords and identity numbers have collections of their own, which no live document rule opens.
 */
export type Account = Omit<AppUser, 'profileName'> & {
  authUid: string;
  profileName?: string;
  permissions: AdminPermission[];
  adminClaimVerified: boolean;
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
