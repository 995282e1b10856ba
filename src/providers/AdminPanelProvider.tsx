import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

import {
  bootstrapAdminPanel,
  lockAdminPanel,
  refreshAdminPanel,
  unlockAdminPanel,
  type PanelSession,
} from '@/api/adminPanel';
import {
  clearAdminPanelSession,
  getAdminPanelToken,
  setAdminPanelSession,
  subscribeAdminPanelSession,
} from '@/api/core/adminPanelSession';
import { ApiError } from '@/api/core/client';
import { localizedCopy } from '@/content/localizedCopy';
import { appLifecycle } from '@/platform/appLifecycle';
import { keyValueStore } from '@/platform/keyValueStore';

import { useAuth } from './AuthProvider';

type AdminMode = 'user' | 'admin';

type AdminPanel = {
  mode: AdminMode;
  /** A live panel session is held. */
  unlocked: boolean;
  /** True until the mode of the last run has been read. */
  loadingAdminPanel: boolean;
  /** Leads into the panel, unless nobody waits for it any more: then all stays as it is, and the answer is false. */
  unlock(password: string, isAwaited: () => boolean): Promise<boolean>;
  /** Sets the panel password for the first time and unlocks with it. */
  bootstrap(password: string, isAwaited: () => boolean): Promise<boolean>;
  /** Takes over the panel session that an emergency sign-in brought along. */
  adoptEmergencySession(token: string, expiresAt: string): Promise<void>;
  /** Ends the panel session and returns to the person's own screens. */
  lock(): Promise<void>;
};

const MODE_KEY = 'vumaro_admin_mode_intent';
const RENEW_EVERY_MS = 300_000;

const AdminPanelContext = createContext<AdminPanel | null>(null);

export function AdminPanelProvider({ children }: { children: ReactNode }) {
  const { currentUser, loadingAuth } = useAuth();
  const isAdministrator = Boolean(currentUser?.adminRole);
  const [chosenMode, setChosenMode] = useState<AdminMode>('user');
  const [loadingAdminPanel, setLoading] = useState(true);
  const [unlocked, setUnlocked] = useState(() => Boolean(getAdminPanelToken()));

  // Derived, so that whoever loses the role is back among their own screens in the same render.
  const mode = isAdministrator ? chosenMode : 'user';

  useEffect(() => subscribeAdminPanelSession((session) => setUnlocked(Boolean(session))), []);

  useEffect(() => {
    let open = true;
    void readMode().then((stored) => {
      if (!open) return;
      setChosenMode(stored);
      setLoading(false);
    });
    return () => {
      open = false;
    };
  }, []);

  useEffect(() => {
    if (loadingAuth || loadingAdminPanel || isAdministrator) return;
    clearAdminPanelSession();
    void storeMode('user');
    const timer = setTimeout(() => setChosenMode('user'), 0);
    return () => clearTimeout(timer);
  }, [loadingAuth, loadingAdminPanel, isAdministrator]);

  useEffect(() => {
    if (mode !== 'admin') return;
    return appLifecycle.onChange((active) => {
      if (active) void renewPanelSession();
    });
  }, [mode]);

  useEffect(() => {
    if (mode !== 'admin' || !unlocked) return;
    const timer = setInterval(() => void renewPanelSession(), RENEW_EVERY_MS);
    return () => clearInterval(timer);
  }, [mode, unlocked]);

  async function choose(next: AdminMode) {
    setChosenMode(next);
    await storeMode(next);
  }

  async function open({ panelToken, expiresAt }: PanelSession, isAwaited: () => boolean) {
    if (!isAwaited()) return false;
    setAdminPanelSession(panelToken, expiresAt);
    await choose('admin');
    return true;
  }

  const value: AdminPanel = {
    mode,
    unlocked,
    loadingAdminPanel,
    unlock: async (password, isAwaited) => open(await unlockAdminPanel(password), isAwaited),
    bootstrap: async (password, isAwaited) => open(await bootstrapAdminPanel(password), isAwaited),
    async adoptEmergencySession(token, expiresAt) {
      setAdminPanelSession(token, expiresAt);
      if (!getAdminPanelToken()) throw new Error(localizedCopy('deep.16c0cafe9a65'));
      await choose('admin');
    },
    async lock() {
      try {
        await lockAdminPanel();
      } finally {
        clearAdminPanelSession();
        await choose('user');
      }
    },
  };
  return <AdminPanelContext value={value}>{children}</AdminPanelContext>;
}

export function useAdminPanel(): AdminPanel {
  const value = useContext(AdminPanelContext);
  if (!value) throw new Error('useAdminPanel must be used inside AdminPanelProvider.');
  return value;
}

let renewing = false;

async function renewPanelSession() {
  const token = getAdminPanelToken();
  if (!token || renewing) return;
  renewing = true;
  // The panel may have been locked, or opened anew, by the time of the answer.
  const isHeld = () => getAdminPanelToken() === token;
  try {
    const { expiresAt } = await refreshAdminPanel();
    if (isHeld()) setAdminPanelSession(token, expiresAt);
  } catch (error) {
    const isRefused = error instanceof ApiError && (error.status === 401 || error.status === 403);
    if (isRefused && isHeld()) clearAdminPanelSession();
  } finally {
    renewing = false;
  }
}

async function readMode(): Promise<AdminMode> {
  const stored = await keyValueStore.get(MODE_KEY).catch(() => null);
  return stored === 'admin' ? 'admin' : 'user';
}

async function storeMode(mode: AdminMode) {
  const stored = mode === 'admin' ? keyValueStore.set(MODE_KEY, mode) : keyValueStore.remove(MODE_KEY);
  // At worst the next start opens in the other mode.
  await stored.catch(() => {});
}
