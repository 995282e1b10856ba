import type { Account, AppUser } from '@/api/accounts';

/** Who has no name. */
export const NAMELESS = 'Mtumiaji';

/** What the app keeps of an account; members it does not know stay behind. */
export function toAppUser(account: Account): AppUser {
  return normalizeUser({
    id: account.id,
    authUid: account.authUid,
    fullName: account.fullName,
    profileName: account.profileName,
    firstName: firstWordOf(account.fullName),
    businessName: account.businessName,
    email: account.email,
    username: account.username,
    country: account.country,
    preferredLanguage: account.preferredLanguage,
    phone: account.phone,
    role: account.role,
    registrationAgentActive: account.registrationAgentActive === true,
    adminRole: account.adminRole,
    permissions: account.permissions,
    adminClaimVerified: account.adminClaimVerified,
    verified: account.verified,
    trustScore: account.trustScore,
    profileImageUri: account.profileImageUri,
    payoutConfigured: account.payoutConfigured,
    registrationComplete: account.registrationComplete,
    pinConfigured: account.pinConfigured,
  } satisfies Record<keyof AppUser, unknown>);
}

/** Gives a record the one name to show and one of the two roles; its other fields stay as they are. */
export function normalizeUser<T extends Names & { role?: string }>(record: T) {
  const name = displayName(record);
  const role: AppUser['role'] = record.role === 'agent' ? 'agent' : 'user';
  return { ...record, fullName: name, profileName: name, role };
}

/** Whether a person may use the app: the registration went through to its end. */
export function isCompleteRegistrationUser(account: Partial<Account> | null | undefined): boolean {
  if (!account || account.deleted === true || account.registrationComplete !== true) return false;
  if (!textOf(account.id) || textOf(account.fullName).length < 3) return false;
  // Administrators are appointed, so they may be without a phone number or a PIN.
  if (account.role === 'admin') return true;
  return (
    isCompletePhone(textOf(account.phone)) &&
    (account.role === 'user' || account.role === 'agent') &&
    account.pinConfigured === true
  );
}

type Identity = { id?: string | null; authUid?: string | null };

/** The distinct ids under which records may name a person, the account's own first. */
export function userIdentityValues(user: Identity | null | undefined): string[] {
  return [...new Set([textOf(user?.id), textOf(user?.authUid)])].filter(Boolean);
}

/** A record's party is this person when either id of the one is an id of the other. */
export function samePerson(user: Identity | null | undefined, party: Identity | null | undefined): boolean {
  const ids = userIdentityValues(user);
  return userIdentityValues(party).some((id) => ids.includes(id));
}

/** Under which the app files what it keeps of a person; empty while nobody is signed in. */
export const userKeyOf = (user: Identity | null | undefined): string => user?.id || user?.authUid || '';

/** How a person is greeted. A phone may still hold them without a first name. */
export const firstNameOf = (user: Pick<AppUser, 'firstName' | 'fullName'> | null): string =>
  (user?.firstName ?? firstWordOf(user?.fullName)) || NAMELESS;

const firstWordOf = (name: string | undefined) => textOf(name).split(/\s+/)[0];

type Names = { fullName?: string; profileName?: string; businessName?: string };

function displayName({ profileName, businessName, fullName }: Names): string {
  return [profileName, businessName, fullName].map(textOf).find(Boolean) ?? NAMELESS;
}

function isCompletePhone(phone: string): boolean {
  return phone.startsWith('+255') ? /^\+255[67]\d{8}$/.test(phone) : /^\+[1-9]\d{7,14}$/.test(phone);
}

const textOf = (value: unknown): string => String(value ?? '').trim();
