import { apiRequest } from './core/client';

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
  return apiRequest('/admin/panel/unlock', { method: 'POST', body: JSON.stringify({ password }) });
}

/** Sets the panel password for the first time. */
export function bootstrapAdminPanel(password: string): Promise<PanelSession> {
  return apiRequest('/admin/panel/bootstrap', { method: 'POST', body: JSON.stringify({ password }) });
}

/** Moves the expiry on; the token stays the same. */
export function refreshAdminPanel(): Promise<Pick<PanelSession, 'expiresAt'>> {
  return apiRequest('/admin/panel/refresh', { method: 'POST' });
}

export function lockAdminPanel(): Promise<unknown> {
  return apiRequest('/admin/panel/lock', { method: 'POST' });
}
