/*
 * Reads the team of administrators and sends the changes to it. Most changes run through `change`,
 * which gives `sendSurely` the request together with a check that fetches the team again, so a
 * function has to bring only its request and the condition that shows the change took effect.
 * `changeMember` narrows this to one `uid` and puts the reason into the body. The password change
 * and the promotion request call `sendSurely` themselves, because their callers expect an answer
 * with contents.
 */
import { phonesMeantBy } from '@/rules/phones';

import { unlockAdminPanel } from './adminPanel';
import { apiRequest } from './core/client';
import { listOf } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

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
  actorId: string;
  targetId?: string;
  createdAt: unknown;
};

type About = { uid: string; reason: string };

/**
 * Encoding keeps a slash or question mark in a `uid` from changing the path.
 */
const memberPath = (uid: string) => `/admin/roles/${encodeURIComponent(uid)}` as const;

export const getAdminTeam = () => apiRequest('/admin/roles');

/** The service refuses most repetitions: when no answer comes back, the list tells whether it was done. */
const change = (isDone: (team: readonly AdminTeamMember[]) => boolean, ...request: Parameters<typeof send>) =>
  sendSurely<unknown>(
    () => send(...request),
    async () => isDone((await getAdminTeam()).admins),
  );

/** The same for what is done with one member. */
const changeMember = (
  { uid, reason }: About,
  isDone: (member?: AdminTeamMember) => boolean,
  method: 'POST' | 'PATCH' | 'DELETE',
  act = '',
  body: object = {},
) => change((team) => isDone(memberIn(team, uid)), method, memberPath(uid) + act, { ...body, reason });

/**
 * Gives undefined for a `uid` that is not in the team; `isGone` takes exactly that as proof of a
 * removal.
 */
const memberIn = (team: readonly AdminTeamMember[], uid: string) => team.find((member) => member.uid === uid);
const isGone = (member?: AdminTeamMember) => !member;
/**
 * A promotion in any state but "pending" counts as none.
 */
const promotionOf = (member?: AdminTeamMember) =>
  member?.superAdminPromotion?.status === 'pending' ? member.superAdminPromotion : undefined;
/**
 * False for a missing member too, so somebody who has left the team never passes for promoted or
 * demoted.
 */
const hasRole = (role: AdminRole) => (member?: AdminTeamMember) => member?.adminRole === role;

/** `before` is the team as it stood: whoever belonged to it was not hired by this. */
export function addAdminTeamMember(
  member: Record<'phone' | 'reason' | 'password', string> & { role: OrdinaryRole },
  before: readonly AdminTeamMember[],
) {
  // One typed number can stand for several spellings, and the team may list any of them.
  const phones = phonesMeantBy(member.phone);
  const find = (team: readonly AdminTeamMember[]) => team.find(({ phone }) => phones.includes(phone));
  // Both halves are needed: if the number already belonged to an editor, finding an editor under
  // it afterwards proves nothing about this request.
  const isHired = (team: readonly AdminTeamMember[]) => !find(before) && hasRole(member.role)(find(team));
  return change(isHired, 'POST', '/admin/roles', member);
}

export const updateAdminTeamMember = ({ role, ...about }: About & { role: OrdinaryRole }) =>
  changeMember(about, hasRole(role), 'PATCH', '', { role });

export const removeAdminTeamMember = (about: About) => changeMember(about, isGone, 'DELETE');

export function changeAdminPanelPassword({
  isSelf,
  uid,
  ...wanted
}: About & { isSelf: boolean; password: string }): Promise<{ currentPanelSessionRevoked: boolean }> {
  // `wanted` holds just the password and the reason: `uid` goes into the path, and `isSelf` stays
  // on the device.
  const attempt = () => send('PATCH', `${memberPath(uid)}/password`, wanted);
  // One's own change has closed the panel: whether the new password opens it tells what became of it.
  const tryIt = async () =>
    (await unlockAdminPanel(wanted.password)) ? { currentPanelSessionRevoked: true } : null;
  // For somebody else there is no panel to try, so the check is the same request again, which asks
  // for the same password.
  return sendSurely(attempt, isSelf ? tryIt : attempt);
}

/**
 * The check returns the pending promotion itself rather than true, so `eligibleAt` reaches the
 * caller either way; with none pending it returns undefined.
 */
export const requestSuperAdminPromotion = ({ uid, reason }: About): Promise<{ eligibleAt: string }> =>
  sendSurely(
    () => send('POST', `${memberPath(uid)}/super-admin-promotion/request`, { reason }),
    async () => promotionOf(memberIn((await getAdminTeam()).admins, uid)),
  );

/**
 * Also counts as done when the member is no longer in the team, since there is no pending
 * promotion then.
 */
export const cancelSuperAdminPromotion = (about: About) =>
  changeMember(about, (member) => !promotionOf(member), 'POST', '/super-admin-promotion/cancel');

export const activateSuperAdminPromotion = (about: About) =>
  changeMember(about, hasRole('super_admin'), 'POST', '/super-admin-promotion/activate');

export const demoteSecondarySuperAdmin = (about: About) =>
  changeMember(about, hasRole('admin'), 'POST', '/super-admin/demote', { role: 'admin' });

/**
 * Done only once the `uid` is missing from the team; a lower role is not enough.
 */
export const removeSecondarySuperAdmin = (about: About) =>
  changeMember(about, isGone, 'POST', '/super-admin/remove');

/** The latest things that administrators did. */
export async function getAuditLogs(): Promise<AuditLogEntry[]> {
  return listOf((await apiRequest('/admin/audit-logs?limit=100')).logs);
}
