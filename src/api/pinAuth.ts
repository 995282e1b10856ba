import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { cloudAuth, type CloudUser } from '@/platform/cloudAuth';

import { getAuthenticatedAccount, isTransientSessionError, type Account } from './accounts';
import { ApiError, isPinChanged, markSessionUnlockCredentialRefreshed } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import { clearLocalTrustedDeviceUnlock, enrollLocalTrustedDeviceUnlock } from './localUnlock';
import { getOrCreateTrustedDevice } from './trustedDevice';

export type PinRegistration = {
  phone: string;
  fullName: string;
  businessName?: string;
  email?: string;
  username: string;
  country: string;
  preferredLanguage: string;
  /** The national number for Tanzania; other countries send `identityNumber`. */
  nidaNumber?: string;
  identityNumber?: string;
  referralCode?: string;
  pin: string;
  confirmPin: string;
};

export type SignedIn = { user: CloudUser; account: Account };

export type PinLoginResult =
  { requiresPinChange: true; temporaryPinExpiresAt?: string } | ({ requiresPinChange: false } & SignedIn);

/** What a PIN is asked for again; the service words its records by it. */
export type PinPurpose = 'session_unlock' | 'payout_profile_edit';

/** Whether somebody still waits for a sign-in. Once nobody does, it is undone, and its answer is null. */
type IsAwaited = () => boolean;
const always: IsAwaited = () => true;

export function registerPinAccount({ email, ...details }: PinRegistration): Promise<unknown> {
  return postFromDevice('/pin-auth/register', { ...details, ...(email && { email }) });
}

export async function loginWithPin(
  input: { phone: string; pin: string },
  isAwaited = always,
): Promise<PinLoginResult | null> {
  const reply = await postFromDevice('/pin-auth/login', input);
  const token = requireToken(reply, 'deep.bf5337982f9e');
  // Until its PIN is changed, the service shows a temporary session no account.
  const readAccount = reply.requiresPinChange === true ? async () => null : getAuthenticatedAccount;
  const session = await openSession(token, 'deep.45c4c57ac9eb', isAwaited, readAccount);
  if (!session) return null;
  const { user, account } = session;
  if (!account) return { requiresPinChange: true, temporaryPinExpiresAt: reply.temporaryPinExpiresAt };
  await rememberPin(input.pin, account);
  return { requiresPinChange: false, user, account };
}

/** The way in for an administrator whose PIN alone does not open the account. */
export async function completeAdminEmergencyLogin(
  input: { challengeToken: string; password: string },
  isAwaited = always,
): Promise<(SignedIn & { panelToken: string; expiresAt: string }) | null> {
  const { customToken, panelToken, expiresAt } = await postFromDevice(
    '/pin-auth/admin-emergency/complete',
    input,
  );
  if (!customToken || !panelToken || !expiresAt) throw new Error(localizedCopy('deep.f2fe1709be55'));
  const session = await openSession(customToken, 'deep.c59c1467af8b', isAwaited, getAuthenticatedAccount);
  return session && { ...session, panelToken, expiresAt };
}

export async function changeTemporaryPin(
  input: { pin: string; confirmPin: string },
  isAwaited = always,
): Promise<(SignedIn & { message: string }) | null> {
  const temporaryUser = cloudAuth.currentUser();
  // The service answers a repeat like the first time.
  const attempt = () => postFromDevice('/pin-auth/temporary/change', input);
  const reply = await sendSurely(attempt);
  const token = requireToken(reply, 'deep.174b5a2e88ae');
  // The temporary session is over, even when the line breaks before the next one is there.
  await signOutOnly(temporaryUser);
  await clearLocalTrustedDeviceUnlock();
  const session = await openSession(token, 'deep.45c4c57ac9eb', isAwaited, getAuthenticatedAccount);
  if (!session) return null;
  await rememberPin(input.pin, session.account);
  return { ...session, message: reply.message || localizedCopy('res.886e1f730d60') };
}

/** Nobody can say whether the service has changed the PIN. */
export class PinChangeUnknownError extends Error {}

/**
 * Changes the PIN of the person who is signed in; gives back the service's words. Once the service has changed it,
 * nothing that fails afterwards says otherwise.
 */
export async function changeAccountPin(
  input: { currentPin: string; newPin: string; confirmPin: string },
  person: Pick<Account, 'id' | 'authUid'>,
): Promise<string> {
  const reply = await sendSurely<TokenReply | 'unknown'>(
    () => send('POST', '/pin-auth/change', input),
    () => findPinChange(input.newPin),
  );
  // First of all: should the line break now, the device must not go on asking for the old PIN.
  await clearLocalTrustedDeviceUnlock();
  if (reply === 'unknown') throw new PinChangeUnknownError(localizedCopy('session.pinChangeUnknown'));
  await rememberPin(input.newPin, person);
  // Where the new session does not open, the one of before goes on.
  if (reply.customToken) await cloudAuth.signInWithCustomToken(reply.customToken).catch(() => {});
  return reply.message || localizedCopy('session.pinChanged');
}

/** The new PIN is accepted only if it was set. */
async function findPinChange(newPin: string): Promise<TokenReply | 'unknown' | null> {
  try {
    const { customToken } = await send('POST', '/pin-auth/reauthenticate', { pin: newPin });
    return { customToken };
  } catch (error) {
    return error instanceof ApiError && error.code === 'INVALID_PIN' ? null : 'unknown';
  }
}

/**
 * Has the service check the PIN of the person who is signed in. `beforeSignIn` runs once the PIN is
 * accepted; what it throws leaves the cloud sign-in as it is.
 */
export async function reauthenticateWithPin(
  pin: string,
  purpose?: PinPurpose,
  beforeSignIn?: () => void,
): Promise<SignedIn & { message: string }> {
  const reply = await send('POST', '/pin-auth/reauthenticate', {
    pin,
    ...(purpose && { purpose }),
  });
  const token = requireToken(reply, 'deep.d43e917a5c54');
  beforeSignIn?.();
  const user = await signIn(token, 'deep.e2bfe74f2124');
  if (purpose === 'session_unlock') markSessionUnlockCredentialRefreshed();
  const account = await getAuthenticatedAccount();
  return { user, account, message: reply.message || localizedCopy('session.pinConfirmed') };
}

const LONGEST_QUESTION_MS = 5_000;

/** Whether the service has locked this session because the person got another PIN elsewhere. It is not sent the PIN. */
export async function isPinChangedElsewhere(): Promise<boolean> {
  const answer = sendSurely(getAuthenticatedAccount).then(() => false, isPinChanged);
  const patience = new Promise<false>((resolve) => setTimeout(resolve, LONGEST_QUESTION_MS, false));
  return Promise.race([answer, patience]);
}

export function setSecondaryPhoneWithPin(input: {
  phone: string;
  pin: string;
}): Promise<{ message?: string }> {
  // The service answers a repeat like the first time.
  const attempt = () => postFromDevice('/pin-auth/secondary', input);
  return sendSurely(attempt);
}

export function completePinAccountRecovery(input: {
  ticketNumber: string;
  phone: string;
  pin: string;
  confirmPin: string;
}): Promise<{ message?: string }> {
  // The service answers the same device like the first time.
  const attempt = () => postFromDevice('/pin-auth/recovery/complete', input);
  return sendSurely(attempt);
}

/** Tells the service that the person is there; only its refusal says anything. */
export function reportSessionActivity(): Promise<unknown> {
  return send('POST', '/pin-auth/session/activity');
}

export type TokenReply = { customToken: string; message?: string };
export type LoginReply = TokenReply & { requiresPinChange?: boolean; temporaryPinExpiresAt?: string };

function requireToken({ customToken }: TokenReply, missing: CopyKey): string {
  if (!customToken) throw new Error(localizedCopy(missing));
  return customToken;
}

async function signIn(customToken: string, notOpened: CopyKey): Promise<CloudUser> {
  try {
    return await cloudAuth.signInWithCustomToken(customToken);
  } catch (error) {
    // A poor network must stay recognisable: it never signs anyone out.
    if (isTransientSessionError(error)) throw error;
    throw new Error(localizedCopy(notOpened), { cause: error });
  }
}

/** Signs in for as long as somebody waits for it. By the time of each answer another person may be signing in. */
async function openSession<T>(
  customToken: string,
  notOpened: CopyKey,
  isAwaited: IsAwaited,
  readAccount: () => Promise<T>,
): Promise<{ user: CloudUser; account: T } | null> {
  if (!isAwaited()) return null;
  if (cloudAuth.currentUser()) await signOutQuietly();
  const user = await signIn(customToken, notOpened);
  const account = await readAccount();
  if (isAwaited()) return { user, account };
  await signOutOnly(user);
  return null;
}

/** Ends the cloud session of this person, but not that of somebody who has signed in since. */
async function signOutOnly(user: CloudUser | null) {
  if (user && cloudAuth.currentUser()?.uid === user.uid) await signOutQuietly();
}

async function signOutQuietly() {
  // The sign-in that follows replaces the cloud user in any case.
  await cloudAuth.signOut().catch(() => {});
}

async function rememberPin(pin: string, account: Pick<Account, 'id' | 'authUid'>) {
  // Without it, a locked session asks the service instead of the device.
  await enrollLocalTrustedDeviceUnlock(pin, account).catch(() => {});
}

async function postFromDevice<Path extends string>(path: Path, input: object) {
  return send('POST', path, { ...input, ...(await getOrCreateTrustedDevice()) });
}
