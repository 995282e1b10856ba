import { apiRequest } from './core/client';
import { send } from './core/send';

export type AdminPanelStatus = {
  configured: boolean;
  /** Nobody has set a panel password yet, and this administrator may. */
  canBootstrap: boolean;
};

export type PanelSession = { panelToken: string; expiresAt: string };

export function getAdminPanelStatus(): Promise<AdminPanelStatus> {
  return apiRequest('/admin/panel/status');
}

export function unlockAdminPanel(password: string): Promise<PanelSession> {
  return send('POST', '/admin/panel/unlock', { password });
}

/** Sets the panel password for the first time. */
export function bootstrapAdminPanel(password: string): Promise<PanelSession> {
  return send('POST', '/admin/panel/bootstrap', { password });
}

/** Moves the expiry on; the token stays the same. */
export function refreshAdminPanel(): Promise<Pick<PanelSession, 'expiresAt'>> {
  return send('POST', '/admin/panel/refresh');
}

export function lockAdminPanel(): Promise<unknown> {
  return send('POST', '/admin/panel/lock');
}
