/*
 * Connects one `AuthSession` to React: its snapshots become the context value, and its methods are
 * handed on beside them. The session starts in an effect and is given the touches that
 * `TouchWatcher` notices around the children.
 */
import { createContext, useContext, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';

import TouchWatcher from '@/components/session/TouchWatcher';

import { AuthSession, type AuthState } from './authSession';

type Auth = AuthState &
  Pick<
    AuthSession,
    | 'setCurrentUser'
    | 'updateCurrentUser'
    | 'refreshCurrentUser'
    | 'clearCurrentUser'
    | 'unlockInactiveSession'
    | 'signOut'
  >;

const AuthContext = createContext<Auth | null>(null);

/** Who is signed in, and whether the app is locked for them. */
export function AuthProvider({ children }: { children: ReactNode }) {
  // The initialiser runs once per mount, so renders share one session and its subscription stays
  // valid.
  const [session] = useState(() => new AuthSession());
  const state = useSyncExternalStore(session.subscribe, session.snapshot, session.snapshot);
  useEffect(() => session.start(), [session]);

  // Taken off the session, these methods are called without it as `this`, so they must not depend
  // on how they are called.
  const { setCurrentUser, updateCurrentUser, refreshCurrentUser, clearCurrentUser } = session;
  const { unlockInactiveSession, signOut } = session;
  const value = {
    ...state,
    setCurrentUser,
    updateCurrentUser,
    refreshCurrentUser,
    clearCurrentUser,
    unlockInactiveSession,
    signOut,
  };
  return (
    <AuthContext value={value}>
      <TouchWatcher onTouchStart={session.handleTouchStart}>{children}</TouchWatcher>
    </AuthContext>
  );
}

export function useAuth(): Auth {
  const value = useContext(AuthContext);
  if (!value) throw new Error('useAuth must be used inside AuthProvider.');
  return value;
}
