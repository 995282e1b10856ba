/*
 * Reads the state of the security environment and posts an administrator's changes to it. The
 * actions share one helper that turns a name and a body into a POST below the same path.
 * Downgrades and starting or ending the emergency mode also take a step-up token, which the caller
 * first gets for an authenticator code and then passes in.
 */
import { localizedCopy } from '@/content/localizedCopy';

import { apiRequest } from './core/client';
import { send } from './core/send';

export type SecurityEnvironmentStatus = {
  /** "live_locked", "live_pending", or anything else for the preview regime. */
  mode: string;
  environment: { enforcementMode: string; transitionStatus: string; transitionId?: string };
  readiness: {
    ready: boolean;
    checks: { key: string; label: string; message: string; status: string }[];
  };
  businessServices: { pinAuth: boolean; paymentSystem: string };
  emergencyLimited: { active: boolean; expiresAt?: string };
  canManage: boolean;
};

const PATH = '/security-environment/admin';

export const getSecurityEnvironmentAdminStatus = () => apiRequest(PATH);

export const runSecurityEnvironmentPreflight = (reason: string) => act('preflight', { reason });

/**
 * The confirmation phrase is filled in here, so asking the administrator whether to go ahead is up
 * to the caller.
 */
export const activateLiveSecurity = (reason: string) =>
  act('activate', { reason, confirmation: 'ACTIVATE LIVE SECURITY' });

export const requestSecurityDowngrade = (reason: string, stepUpToken: string) =>
  act('downgrade/request', { reason, confirmation: 'REQUEST SECURITY DOWNGRADE' }, stepUpToken);

export const approveSecurityDowngrade = (transitionId: string, reason: string, stepUpToken: string) =>
  act('downgrade/approve', { transitionId, reason, confirmation: 'CONFIRM SECURITY DOWNGRADE' }, stepUpToken);

export const activateEmergencyLimited = (reason: string, durationMinutes: number, stepUpToken: string) =>
  act(
    'emergency/activate',
    { reason, durationMinutes, confirmation: 'ACTIVATE EMERGENCY LIMITED' },
    stepUpToken,
  );

export const endEmergencyLimited = (reason: string, stepUpToken: string) =>
  act('emergency/end', { reason }, stepUpToken);

/**
 * Exchanges the six digits of an authenticator app for a token that lets one protected call through, in the header
 * that `stepUpHeader` makes. It is used once and kept nowhere.
 */
export async function verifySecurityMfa(code: string): Promise<string> {
  const { stepUpToken } = await send('POST', '/admin/mfa/verify', { code });
  // An empty token must stop here, because `act` would leave out the header for it and send the
  // protected call without one.
  if (typeof stepUpToken === 'string' && stepUpToken) return stepUpToken;
  throw new Error(localizedCopy('security.tokenMissing'));
}

export const stepUpHeader = (stepUpToken: string) => ({ 'X-Vumaro-Admin-Step-Up': stepUpToken });

/**
 * For example, 'emergency/end' posts to /security-environment/admin/emergency/end. Without a token
 * the spread adds nothing, so no headers are passed.
 */
const act = (name: string, body: object, stepUpToken?: string) =>
  apiRequest(`${PATH}/${name}`, {
    method: 'POST',
    body: JSON.stringify(body),
    ...(stepUpToken && { headers: stepUpHeader(stepUpToken) }),
  });
