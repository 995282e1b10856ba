/*
 * Keeps the sign-in in memory alone: signing in or out replaces the user and has told the
 * listeners by the time its promise settles.
 */
import type * as Real from '../cloudAuth';

type Listener = (user: Real.CloudUser | null) => void;

let user: Real.CloudUser | null = null;
const listeners = new Set<Listener>();

function change(next: Real.CloudUser | null) {
  user = next;
  // Goes through a copy, so that a listener may leave or join meanwhile without changing this
  // round.
  for (const listener of [...listeners]) listener(next);
}

/** Signs in whoever the custom token names. */
export const cloudAuth: typeof Real.cloudAuth = {
  currentUser: () => user,
  onStateChanged(listener) {
    listeners.add(listener);
    listener(user);
    return () => listeners.delete(listener);
  },
  async signInWithCustomToken(uid) {
    const signedIn = { uid, phoneNumber: null };
    change(signedIn);
    return signedIn;
  },
  getIdToken: async () => user && `id-token-of-${user.uid}`,
  getClaims: async () => ({}),
  signOut: async () => change(null),
};
