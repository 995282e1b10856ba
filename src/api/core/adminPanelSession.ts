type AdminPanelSession = { token: string; expiresAtMs: number };
type Listener = (session: AdminPanelSession | null) => void;

// In memory only: an unlocked panel never survives a restart.
let held: AdminPanelSession | null = null;
const listeners = new Set<Listener>();

/** The live panel token, or an empty text. */
export function getAdminPanelToken(): string {
  return live()?.token ?? '';
}

export function getAdminPanelSessionExpiry(): number {
  return live()?.expiresAtMs ?? 0;
}

/** Holds a panel session; anything but a token with a future expiry ends the one held. */
export function setAdminPanelSession(token: string, expiresAt: string) {
  const expiresAtMs = Date.parse(expiresAt);
  if (token && expiresAtMs > Date.now()) change({ token, expiresAtMs });
  else clearAdminPanelSession();
}

export function clearAdminPanelSession() {
  if (held) change(null);
}

export function subscribeAdminPanelSession(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function live(): AdminPanelSession | null {
  if (held && held.expiresAtMs <= Date.now()) clearAdminPanelSession();
  return held;
}

function change(session: AdminPanelSession | null) {
  held = session;
  for (const listener of [...listeners]) listener(session);
}
