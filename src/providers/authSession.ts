import { getAuthenticatedAccount, isTransientSessionError, type Account, type AppUser } from '@/api/accounts';
import { forgetAgentWork } from '@/api/agentWork';
import { clearAdminPanelSession } from '@/api/core/adminPanelSession';
import {
  ApiError,
  beginSessionUnlockRenewalGuard,
  endSessionUnlockRenewalGuard,
  isInactivityExpired,
  isPinChanged,
  isSignInOver,
  registerSessionInactivityExpiredHandler,
  startRequestsAnew,
} from '@/api/core/client';
import { askAgainAfterLock, forgetPersonalAnswers } from '@/api/core/queryClient';
import { sendSurely } from '@/api/core/sendSurely';
import {
  clearLocalTrustedDeviceUnlock,
  enrollLocalTrustedDeviceUnlock,
  verifyLocalTrustedDeviceUnlock,
} from '@/api/localUnlock';
import { clearCachedMessageInbox, hydrateMessageInboxCache } from '@/api/messageInbox';
import { isPinChangedElsewhere, reauthenticateWithPin, reportSessionActivity } from '@/api/pinAuth';
import { removeCurrentPushToken } from '@/api/pushMessaging';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { showAlert } from '@/platform/alerts';
import { appLifecycle } from '@/platform/appLifecycle';
import { cloudAuth, type CloudUser } from '@/platform/cloudAuth';
import { keyValueStore } from '@/platform/keyValueStore';
import { mobileSafeLogger } from '@/platform/logger';
import { otherTabs } from '@/platform/otherTabs';
import { subscribable } from '@/platform/subscribable';
import { isCompleteRegistrationUser, normalizeUser, toAppUser } from '@/rules/accounts';

import {
  clearAuthenticatedActivity,
  clearAuthenticatedSessionLock,
  hasExceededAuthenticatedInactivity,
  onActivityElsewhere,
  persistAuthenticatedActivity,
  persistAuthenticatedSessionLock,
  readAuthenticatedActivity,
  readAuthenticatedSessionLock,
} from './inactivityRecords';

export type AuthState = {
  currentUser: AppUser | null;
  /** True until the stored session has been read. */
  loadingAuth: boolean;
  /** The person has been idle for too long; only the PIN opens the app again. */
  sessionLocked: boolean;
};

const USER_KEY = 'vumaro_current_user';
const STORE_ACTIVITY_EVERY_MS = 60_000;
const REPORT_ACTIVITY_EVERY_MS = 300_000;
const REFRESH_ON_RESUME_EVERY_MS = 15_000;
const CHECK_DEADLINE_EVERY_MS = 30_000;
const ASK_AGAIN_EVERY_MS = 3_000;
const LONGEST_FAREWELL_MS = 3_000;

/** The signed-in person and the lock, for one run of the app. */
export class AuthSession {
  private state: AuthState = { currentUser: null, loadingAuth: true, sessionLocked: false };
  private readonly changes = subscribable();

  // Unix times in milliseconds; 0 while there is none.
  private lastActivityAt = 0;
  private activityStoredAt = 0;
  private activityReportedAt = 0;
  private refreshedAt = 0;

  private locking: Promise<void> | null = null;
  private leaving: Promise<void> | null = null;
  /** Moves on with every sign-in, lock, unlock and sign-out, so that late answers can tell they are late. */
  private epoch = 0;

  readonly subscribe = this.changes.subscribe;
  readonly snapshot = () => this.state;

  /** Restores the stored session and watches over it until the returned function is called. */
  readonly start = () => {
    void this.restore();
    const deadline = setInterval(() => this.enforceDeadline(), CHECK_DEADLINE_EVERY_MS);
    const stopExpiry = registerSessionInactivityExpiredHandler((refusal) => {
      // Else whoever knows the old PIN could go on opening the app with it, wherever there is no line.
      if (isPinChanged(refusal)) void clearLocalTrustedDeviceUnlock();
      void this.lock();
    });
    const stopLifecycle = appLifecycle.onChange((active) => {
      if (active) void this.resume();
      else if (this.lastActivityAt) this.storeActivity(this.lastActivityAt, true);
    });
    const stopEnd = cloudAuth.onStateChanged((_user, refusal) => {
      if (refusal) void this.leaveEnded(refusal);
    });
    // Whoever signs in or out does so for all tabs: what this one holds is no longer theirs to see.
    const stopPerson = otherTabs.onStored(USER_KEY, (stored) => {
      if (parseUser(stored)?.id !== this.state.currentUser?.id) otherTabs.startAnew();
    });
    const stopActivity = onActivityElsewhere(
      () => this.state.currentUser?.id ?? '',
      (at) => (this.lastActivityAt = Math.max(this.lastActivityAt, at)),
    );
    return () => {
      clearInterval(deadline);
      for (const stop of [stopExpiry, stopEnd, stopLifecycle, stopPerson, stopActivity]) stop();
    };
  };

  // ── The person ──

  /** Takes over whom a sign-in or a fresh PIN check has proven. */
  readonly setCurrentUser = async (user: AppUser) => {
    if (!user.id) throw new Error(localizedCopy('deep.504889a23f97'));
    if (!matches(user, cloudAuth.currentUser())) throw new Error(localizedCopy('deep.65982a8058f2'));
    this.epoch++;
    await this.adopt(user);
  };

  /** Shows what the service has stored of the person. It stores nothing there itself. */
  readonly updateCurrentUser = async (changed: Partial<AppUser>) => {
    const { currentUser, sessionLocked } = this.state;
    if (!currentUser) return;
    const user = { ...currentUser, ...changed };
    await (sessionLocked ? this.replaceWhileLocked(user) : this.adopt(user));
  };

  readonly refreshCurrentUser = async () => {
    const { currentUser } = this.state;
    if (!currentUser) return;
    const cloudUser = cloudAuth.currentUser();
    if (matches(currentUser, cloudUser)) await this.checkAccount(currentUser, cloudUser);
    else await this.clearCurrentUser();
  };

  /** Forgets the person on this device; the cloud sign-in stays as it is. */
  readonly clearCurrentUser = () => this.forget(this.state.currentUser);

  /** Every way out of the app, whoever asks for it. */
  readonly signOut = async () => {
    await this.leave();
    instantReplace('/auth/login', { allowRapidRepeat: true });
  };

  /** The cloud has ended the sign-in: the PIN was recovered elsewhere, say, or the account is gone. */
  private async leaveEnded(refusal: string) {
    if (!this.state.currentUser || this.leaving) return;
    await this.signOut();
    const gone = refusal === 'auth/user-deleted';
    showAlert(
      localizedCopy(gone ? 'session.accountGone.title' : 'session.ended.title'),
      localizedCopy(gone ? 'session.accountGone.message' : 'session.ended.message'),
    );
  }

  private async restore() {
    try {
      const [cloudUser, stored] = await Promise.all([initialCloudUser(), keyValueStore.get(USER_KEY)]);
      // Somebody is known to the cloud but never finished signing in here.
      if (cloudUser && stored === null) return;
      const user = parseUser(stored);
      if (user && matches(user, cloudUser)) await this.resumeStored(user, cloudUser);
      else await this.forget(user);
    } catch (error) {
      mobileSafeLogger.warn('AUTH_SESSION_RESTORE_FAILED', { error });
      this.change({ currentUser: null });
    } finally {
      this.change({ loadingAuth: false });
    }
  }

  /** Shows the person's screens, or the lock, at once; the account is checked behind them. */
  private async resumeStored(user: AppUser, cloudUser: CloudUser) {
    const [activityAt, lock] = await Promise.all([
      readAuthenticatedActivity(user.id).catch(reportAs('AUTH_ACTIVITY_RESTORE_READ_FAILED')),
      readAuthenticatedSessionLock(user.id).catch(reportAs('AUTH_SESSION_LOCK_RESTORE_READ_FAILED')),
      hydrateMessageInboxCache(user.id).catch(() => {}),
    ]);
    const sessionLocked = Boolean(lock) || hasExceededAuthenticatedInactivity(activityAt ?? 0);
    this.lastActivityAt = sessionLocked ? (activityAt ?? 0) : Date.now();
    if (sessionLocked) clearAdminPanelSession();
    this.change({ currentUser: normalizeUser(user), sessionLocked, loadingAuth: false });
    if (!sessionLocked) this.storeActivity(this.lastActivityAt, true);
    else if (!lock) await storeLock(user.id);
    await this.checkAccount(user, cloudUser);
  }

  /** A refusal ends the session; trouble on the way changes nothing. */
  private async checkAccount(user: AppUser, cloudUser: CloudUser) {
    const isOvertaken = () => this.state.currentUser?.id !== user.id || Boolean(this.leaving);
    try {
      const account = await verifyAccount(user, cloudUser);
      if (isOvertaken()) return;
      if (!account) await this.leave();
      else if (this.state.sessionLocked) await this.replaceWhileLocked(toAppUser(account));
      else await this.adopt(toAppUser(account));
    } catch (error) {
      // The client locks an expired session by itself, unless an unlock is just being renewed. For a sign-in that is
      // over it asks the cloud, whose refusal leads out and is told.
      if (isOvertaken() || isInactivityExpired(error) || isSignInOver(error)) return;
      if (!isTransientSessionError(error)) await this.leave();
    }
  }

  private async adopt(record: AppUser) {
    const user = normalizeUser(record);
    const now = Date.now();
    this.lastActivityAt = now;
    this.activityStoredAt = now;
    this.change({ currentUser: user, sessionLocked: false });
    await Promise.all([
      storeUser(user),
      persistAuthenticatedActivity(user.id, now),
      clearAuthenticatedSessionLock(),
    ]).catch(reportAs('AUTH_USER_PERSIST_FAILED'));
  }

  private async replaceWhileLocked(record: AppUser) {
    const user = normalizeUser(record);
    this.change({ currentUser: user });
    await storeUser(user).catch(reportAs('AUTH_LOCKED_USER_REFRESH_PERSIST_FAILED'));
  }

  private async forget(user: AppUser | null) {
    this.epoch++;
    startRequestsAnew();
    this.lastActivityAt = this.activityStoredAt = this.activityReportedAt = 0;
    this.change({ currentUser: null, sessionLocked: false, loadingAuth: false });
    forgetPersonalAnswers();
    await clearLocalTrustedDeviceUnlock();
    await Promise.all([
      keyValueStore.remove(USER_KEY),
      clearAuthenticatedActivity(),
      clearAuthenticatedSessionLock(),
      clearCachedMessageInbox(user?.id || user?.authUid || ''),
      forgetAgentWork(),
    ]).catch(reportAs('AUTH_USER_CLEAR_FAILED'));
  }

  private leave(): Promise<void> {
    this.leaving ??= this.endSession().finally(() => (this.leaving = null));
    return this.leaving;
  }

  private async endSession() {
    // A lock record written after the records are cleared would meet the next person.
    await this.locking;
    clearAdminPanelSession();
    // First, while the service still knows who asks: this device must not go on receiving their messages.
    // A line that does not answer must not keep the person from leaving.
    const patience = new Promise((resolve) => setTimeout(resolve, LONGEST_FAREWELL_MS));
    await Promise.race([removeCurrentPushToken(), patience]);
    await cloudAuth.signOut().catch(reportAs('AUTH_CLOUD_SIGN_OUT_FAILED'));
    await this.clearCurrentUser();
  }

  // ── The lock ──

  /** Sees each touch before the screens do; true keeps it from them. */
  readonly handleTouchStart = (): boolean => {
    if (!this.state.currentUser || this.state.sessionLocked || this.isBusy()) return false;
    if (hasExceededAuthenticatedInactivity(this.lastActivityAt)) {
      void this.lock();
      return true;
    }
    this.lastActivityAt = Date.now();
    this.storeActivity(this.lastActivityAt);
    this.reportActivity();
    return false;
  };

  /** Opens a locked session with the PIN, on the device alone where it can. */
  readonly unlockInactiveSession = async (pin: string) => {
    const { currentUser, sessionLocked } = this.state;
    if (!currentUser || !sessionLocked) throw new Error(localizedCopy('deep.045fdbcfc124'));
    // Otherwise the lock record could be written after the unlock has removed it.
    await this.locking;

    const cloudUser = cloudAuth.currentUser();
    const uid = cloudUser?.uid || currentUser.authUid || currentUser.id;
    const isOutdated = async () => Boolean(cloudUser) && (await isPinChangedElsewhere());
    const { status } = await verifyLocalTrustedDeviceUnlock(pin, uid, isOutdated);
    const checkedHere = status === 'verified' && Boolean(cloudUser);
    const user = checkedHere ? currentUser : await this.unlockAtService(pin, currentUser.id);

    const epoch = ++this.epoch;
    if (checkedHere) void this.confirmUnlock(pin, user, epoch);
    await this.adopt(user);
    if (!checkedHere) askAgainAfterLock();
    this.activityReportedAt = Date.now();
    mobileSafeLogger.info('AUTH_SCREEN_UNLOCKED_WITH_PIN');
  };

  private async unlockAtService(pin: string, expectedId: string): Promise<AppUser> {
    const account = await this.renewSession(() => reauthenticateWithPin(pin, 'session_unlock'));
    if (account.id !== expectedId) throw new Error(localizedCopy('deep.20a732625e05'));
    await enrolUnlock(pin, account);
    return toAppUser(account);
  }

  /** What the old session is refused meanwhile neither locks the app nor is lost. */
  private async renewSession(reauthenticate: () => Promise<{ account: Account }>): Promise<Account> {
    const guard = beginSessionUnlockRenewalGuard();
    try {
      return (await reauthenticate()).account;
    } finally {
      endSessionUnlockRenewalGuard(guard);
    }
  }

  /**
   * Has the service check the PIN that opened the app here, for it may have been changed elsewhere. The
   * person is not kept waiting, so by the time of the answer they may have left or locked the app again.
   */
  private async confirmUnlock(pin: string, user: AppUser, epoch: number) {
    const isOvertaken = () => this.epoch !== epoch || Boolean(this.leaving);
    const requireCurrent = () => {
      if (isOvertaken()) throw new Error('The unlock has been overtaken.');
    };
    try {
      const tellService = async () => {
        requireCurrent();
        return reauthenticateWithPin(pin, 'session_unlock', requireCurrent);
      };
      const account = await this.renewSession(() => untilAnswered(() => sendSurely(tellService)));
      requireCurrent();
      askAgainAfterLock();
      await enrolUnlock(pin, account);
    } catch (error) {
      mobileSafeLogger.warn('AUTH_SESSION_UNLOCK_BACKGROUND_REFRESH_FAILED', { error });
      if (isOvertaken()) {
        // The cloud sign-in may have been under way when the person left.
        if (!this.state.currentUser && matches(user, cloudAuth.currentUser())) await cloudAuth.signOut();
      } else if (isTransientSessionError(error)) {
        askAgainAfterLock();
      } else {
        await clearLocalTrustedDeviceUnlock();
        await this.lock();
      }
    }
  }

  private async lock() {
    const { currentUser, sessionLocked } = this.state;
    if (!currentUser || sessionLocked || this.isBusy()) return;
    this.epoch++;
    clearAdminPanelSession();
    this.change({ sessionLocked: true });
    this.locking = storeLock(currentUser.id).finally(() => (this.locking = null));
    await this.locking;
    mobileSafeLogger.info('AUTH_SCREEN_LOCKED_AFTER_INACTIVITY', { timeoutHours: 8 });
  }

  private enforceDeadline() {
    if (hasExceededAuthenticatedInactivity(this.lastActivityAt)) void this.lock();
  }

  private async resume() {
    const { currentUser } = this.state;
    if (!currentUser || this.isBusy()) return;
    const last =
      this.lastActivityAt ||
      (await readAuthenticatedActivity(currentUser.id).catch(reportAs('AUTH_ACTIVITY_RESUME_READ_FAILED')));
    if (hasExceededAuthenticatedInactivity(last ?? 0)) return this.lock();

    const now = Date.now();
    this.lastActivityAt = now;
    this.storeActivity(now, true);
    this.reportActivity(true);
    if (now - this.refreshedAt < REFRESH_ON_RESUME_EVERY_MS) return;
    this.refreshedAt = now;
    await this.refreshCurrentUser();
  }

  private storeActivity(at: number, forced = false) {
    const { currentUser } = this.state;
    if (!currentUser || (!forced && at - this.activityStoredAt < STORE_ACTIVITY_EVERY_MS)) return;
    this.activityStoredAt = at;
    persistAuthenticatedActivity(currentUser.id, at).catch(reportAs('AUTH_ACTIVITY_PERSIST_FAILED'));
  }

  /** Keeps the service's own idle clock running; an answer that it has run out locks through the client. */
  private reportActivity(forced = false) {
    const now = Date.now();
    if (!this.state.currentUser || this.isBusy()) return;
    if (!forced && now - this.activityReportedAt < REPORT_ACTIVITY_EVERY_MS) return;
    this.activityReportedAt = now;
    reportSessionActivity().catch(reportAs('AUTH_BACKEND_ACTIVITY_SYNC_FAILED'));
  }

  private isBusy(): boolean {
    return Boolean(this.locking || this.leaving);
  }

  private change(changed: Partial<AuthState>) {
    const next = { ...this.state, ...changed };
    // The service mostly confirms what is known, and then no screen needs to be drawn anew.
    if (JSON.stringify(next) === JSON.stringify(this.state)) return;
    this.state = next;
    this.changes.notify();
  }
}

/** Whom the cloud service remembers; it always reports once after it has read its stored session. */
async function initialCloudUser(): Promise<CloudUser | null> {
  const known = cloudAuth.currentUser();
  if (known) return known;
  let stopListening = () => {};
  const reported = await new Promise<CloudUser | null>((resolve) => {
    stopListening = cloudAuth.onStateChanged(resolve);
  });
  stopListening();
  return reported;
}

function matches(user: AppUser, cloudUser: CloudUser | null): cloudUser is CloudUser {
  return Boolean(cloudUser) && (user.authUid || user.id).trim() === cloudUser?.uid;
}

/** Asks again for as long as there is no line: else the service would want the PIN once more as soon as there is one. */
async function untilAnswered<T>(ask: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await ask();
    } catch (error) {
      if (error instanceof ApiError || !isTransientSessionError(error)) throw error;
      // The screens find out for themselves how the line is.
      askAgainAfterLock();
      await new Promise((resolve) => setTimeout(resolve, ASK_AGAIN_EVERY_MS));
    }
  }
}

/** The account behind a stored person, or null when it is not, or no longer, theirs to use. */
async function verifyAccount(user: AppUser, cloudUser: CloudUser): Promise<Account | null> {
  const account = await getAuthenticatedAccount();
  const isTheirs =
    account.id === user.id &&
    (account.authUid || cloudUser.uid) === cloudUser.uid &&
    (account.phone || cloudUser.phoneNumber) === (cloudUser.phoneNumber || account.phone);
  return isTheirs && isCompleteRegistrationUser(account) ? account : null;
}

function parseUser(stored: string | null): AppUser | null {
  try {
    const user = JSON.parse(stored ?? 'null') as AppUser | null;
    return user?.id ? user : null;
  } catch {
    return null;
  }
}

/** Without it, the next unlock asks the service instead of the device. */
const enrolUnlock = (pin: string, account: Account) =>
  enrollLocalTrustedDeviceUnlock(pin, account).catch(reportAs('AUTH_LOCAL_UNLOCK_ENROL_FAILED'));

const storeUser = (user: AppUser) => keyValueStore.set(USER_KEY, JSON.stringify(user));

async function storeLock(userId: string) {
  await persistAuthenticatedSessionLock(userId).catch(reportAs('AUTH_INACTIVITY_LOCK_PERSIST_FAILED'));
}

/** For what the person need not hear of: the app goes on from what it holds in memory. */
function reportAs(code: string) {
  return (error: unknown) => {
    mobileSafeLogger.warn(code, { error });
    return null;
  };
}
