import { apiRequest } from './core/client';
import { listOf } from './core/paging';
import { send } from './core/send';

export type AdminRole = 'super_admin' | 'admin' | 'editor';
/** Those that are given without the Root Owner. */
export type OrdinaryRole = Exclude<AdminRole, 'super_admin'>;

export type AdminTeamMember = {
  uid: string;
  name: string;
  phone: string;
  adminRole: AdminRole;
  /** Nobody can change this one. */
  rootOwner: boolean;
  protected: boolean;
  passwordConfigured: boolean;
  isSelf: boolean;
  superAdminPromotion?: { status: string; eligibleAt: string };
};

export type AdminTeam = {
  admins: AdminTeamMember[];
  canDeleteAdmins: boolean;
  currentUserIsRootOwner: boolean;
  rootOwnerConfigured: boolean;
  superAdminCoolingPeriodDays: number;
};

export type AuditLogEntry = {
  id: string;
  action: string;
  actorId?: string;
  targetId?: string;
  createdAt?: unknown;
};

type About = { uid: string; reason: string };

const memberPath = (uid: string) => `/admin/roles/${encodeURIComponent(uid)}`;

export const getAdminTeam = () => apiRequest<AdminTeam>('/admin/roles');

export const addAdminTeamMember = (
  member: Record<'phone' | 'reason' | 'password', string> & { role: OrdinaryRole },
) => send('POST', '/admin/roles', member);

export const updateAdminTeamMember = ({ uid, role, reason }: About & { role: OrdinaryRole }) =>
  send('PATCH', memberPath(uid), { role, reason });

export const removeAdminTeamMember = ({ uid, reason }: About) => send('DELETE', memberPath(uid), { reason });

export const changeAdminPanelPassword = ({ uid, password, reason }: About & { password: string }) =>
  send<{ currentPanelSessionRevoked: boolean }>('PATCH', `${memberPath(uid)}/password`, { password, reason });

export const requestSuperAdminPromotion = ({ uid, reason }: About) =>
  send<{ eligibleAt: string }>('POST', `${memberPath(uid)}/super-admin-promotion/request`, { reason });

export const cancelSuperAdminPromotion = ({ uid, reason }: About) =>
  send('POST', `${memberPath(uid)}/super-admin-promotion/cancel`, { reason });

export const activateSuperAdminPromotion = ({ uid, reason }: About) =>
  send('POST', `${memberPath(uid)}/super-admin-promotion/activate`, { reason });

export const demoteSecondarySuperAdmin = ({ uid, reason }: About) =>
  send('POST', `${memberPath(uid)}/super-admin/demote`, { role: 'admin', reason });

export const removeSecondarySuperAdmin = ({ uid, reason }: About) =>
  send('POST', `${memberPath(uid)}/super-admin/remove`, { reason });

/** The latest things that administrators did. */
export async function getAuditLogs(): Promise<AuditLogEntry[]> {
  return listOf((await apiRequest<{ logs: unknown }>('/admin/audit-logs?limit=100')).logs);
}
