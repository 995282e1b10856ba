/*
 * Keeps the team of administrators: hiring, changing roles, dismissing, setting panel passwords,
 * and raising people to Super Admin after a wait. Handlers check the reason and then look up the
 * person through a function that also decides whether this member may be changed in this way.
 * Roles are written in two places only, one that gives a role and one that takes it away, and both
 * close the person's open panels. Promotions are stored under the account's id between request and
 * activation. Acts on Super Admins pass through a common wrapper that admits the Root Owner alone.
 */
import type { AdminTeam } from '@/api/adminTeam';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { ADMIN_PERMISSIONS, type AdminPermission } from '@/rules/adminPermissions';
import type { Account } from '../core/account';
import { auditLogOf } from '../core/auditLog';
import { choice, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Handler, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import {
  credentialsOf,
  newPanelPassword,
  saveCredentials,
  setPanelPassword,
} from '../shared/people/credentials';
import { pageOf } from '../shared/paging';
import { accountByTypedPhone, accountsOf, unknownPerson } from '../shared/people/accounts';
import { isRootOwner, governanceOf } from '../shared/people/rootOwner';

const ADMIN = { access: 'admin', permission: 'admin_roles.manage' } as const;
/**
 * Sets the date of a promotion and is also sent to the panel, so the wait that is shown and the
 * one that is applied agree.
 */
const COOLING_DAYS = 7;
const DAY_MS = 24 * 3600_000;
/**
 * There is no entry for Super Admins: they get the admin list, and what sets them apart is checked
 * by role. The spread makes a separate array of the shared list.
 */
const PERMISSIONS: Record<'admin' | 'editor', AdminPermission[]> = {
  admin: [...ADMIN_PERMISSIONS],
  editor: ['support.manage', 'disputes.handle'],
};
/** Somebody who is to become a Super Admin once they have waited, under the account's id. */
type Promotion = StoredRecord & { status: 'pending'; eligibleAt: string };

/**
 * With the account's id as key, a person has at most one promotion waiting.
 */
const promotionsOf = ({ store }: Service) => store.collection<Promotion>('super_admin_promotions');

/**
 * Days may be fractions: 0.2 lies 4.8 hours back.
 */
const PAST_ACTS: [daysAgo: number, action: string, targetId?: string][] = [
  [0.2, 'UPDATE_SETTINGS_SERVICE_CONTROLS'],
  [3, 'UPDATE_ROLES', 'zawadi'],
  [8, 'ROLES_SUPER_ADMIN_PROMOTION_REQUEST', 'daudi'],
  [20, 'SETTINGS_DATA_RETENTION_RUN'],
];

export function seedAdminTeam(service: Service): void {
  governanceOf(service).put({ id: 'current', rootOwnerId: 'rehema' });
  // The wait ended yesterday, so this promotion can be activated at once.
  promotionsOf(service).put({ id: 'daudi', status: 'pending', eligibleAt: service.clock.iso(-DAY_MS) });
  PAST_ACTS.forEach(([daysAgo, action, targetId], index) => {
    const createdAt = service.clock.iso(-daysAgo * DAY_MS);
    auditLogOf(service.store).put({ id: `past-${index}`, action, actorId: 'rehema', targetId, createdAt });
  });
}

/** Who administers the service, in which role, and what they did. */
export const adminTeam: Area = {
  install(service) {
    const { rest, store } = service;

    // Has a permission of its own, so reading the log does not require the right to manage the
    // team.
    rest('GET', '/admin/audit-logs', { access: 'admin', permission: 'audit_logs.view' }, ({ query }) => ({
      logs: pageOf(auditLogOf(store).all(), query).items,
    }));

    rest('GET', '/admin/roles', ADMIN, ({ account }) => teamFor(service, account));

    // Role, reason, password and person are all checked before anything is written, so a refused
    // hiring leaves neither a password nor a role behind.
    rest('POST', '/admin/roles', ADMIN, ({ account, body }) => {
      const role = choice(body, 'role', ['admin', 'editor']);
      requireReason(body);
      const password = newPanelPassword(body);
      const person = accountByTypedPhone(service, text(body, 'phone'));
      if (!person) throw unknownPerson();
      if (person.adminRole) throw new Refusal(409, 'ALREADY_ADMIN', HIRED_ALREADY);
      // Records who chose the password, here a colleague and not the person it is for. It comes
      // before the role, so nobody holds the role without a password.
      setPanelPassword(service, person.id, password, { chosenBy: account });
      appoint(service, person, role);
      return { member: { id: person.id } };
    });

    rest('PATCH', '/admin/roles/:uid', ADMIN, (call) => {
      const role = choice(call.body, 'role', ['admin', 'editor']);
      requireReason(call.body);
      // The lookup turns away Super Admins and the caller, so nobody changes their own role here.
      appoint(service, ordinaryMember(service, call), role);
    });

    rest('DELETE', '/admin/roles/:uid', ADMIN, (call) => {
      requireReason(call.body);
      // Stricter than the permission, which ordinary admins have, too. It stands before the
      // shortcut for repeats, so an admin is refused even when the person is no longer in the
      // team.
      if (call.account.adminRole !== 'super_admin') throw notYours();
      // Whoever asks again did not hear the answer.
      if (!accountsOf(store).get(call.params.uid ?? '')?.adminRole) return;
      dismiss(service, ordinaryMember(service, call));
    });

    rest('PATCH', '/admin/roles/:uid/password', ADMIN, ({ account, params, body }) => {
      requireReason(body);
      const password = newPanelPassword(body);
      // The wider lookup is needed here, because people may set their own password. A Super
      // Admin's password can be set by nobody else.
      const person = memberOf(service, params.uid);
      const own = person.id === account.id;
      if (person.adminRole === 'super_admin' && !own) throw notYours();
      setPanelPassword(service, person.id, password, { chosenBy: account });
      // Closes the caller's panel as well if the password is their own; the answer says so, and
      // the panel has to be unlocked again.
      service.panels.closeAll(person.id);
      return { currentPanelSessionRevoked: own };
    });

    governs('super-admin-promotion/request', (call) => {
      const { id } = ordinaryMember(service, call);
      // A second request is refused instead of starting the wait afresh.
      if (promotionsOf(service).get(id)) throw new Refusal(409, 'PROMOTION_PENDING', WAITS_ALREADY);
      // A request made on 1 March at noon can be activated from 8 March at noon.
      const eligibleAt = service.clock.iso(COOLING_DAYS * DAY_MS);
      promotionsOf(service).put({ id, status: 'pending', eligibleAt });
      return { eligibleAt };
    });

    governs('super-admin-promotion/cancel', (call) => {
      promotionsOf(service).remove(promotionOf(service, call).id);
    });

    governs('super-admin-promotion/activate', (call) => {
      const { id, eligibleAt } = promotionOf(service, call);
      // The exact moment of eligibleAt already counts as waited.
      if (Date.parse(eligibleAt) > service.clock.now()) throw new Refusal(409, 'STILL_COOLING', TOO_EARLY);
      // Looks the person up once more, since the account may have been deleted during the wait.
      // Appointing also takes the promotion away.
      appoint(service, memberOf(service, id), 'super_admin');
    });

    governs('super-admin/demote', (call) => {
      // The result is not needed. The call is there to refuse a body that asks for a role other
      // than admin.
      choice(call.body, 'role', ['admin']);
      appoint(service, secondarySuperAdmin(service, call), 'admin');
    });

    governs('super-admin/remove', (call) => dismiss(service, secondarySuperAdmin(service, call)));

    /** What the Root Owner alone decides about Super Admins. */
    function governs<Act extends string>(
      act: Act,
      handler: Handler<'admin', 'POST', `/admin/roles/:uid/${Act}`>,
    ) {
      // A function declaration is hoisted, so the calls above it work. The Root Owner is checked
      // before the reason, and the handler runs only after both.
      rest('POST', `/admin/roles/:uid/${act}`, ADMIN, (call) => {
        if (!isRootOwner(service, call.account)) throw notYours();
        requireReason(call.body);
        return handler(call);
      });
    }
  },
};

/**
 * Lists the members who have a role and no deleted account, as this viewer sees them. Of the
 * password only its existence is told, never the hash. superAdminPromotion is undefined for those
 * who are not waiting.
 */
function teamFor(service: Service, viewer: Account): AdminTeam {
  return {
    admins: accountsOf(service.store)
      .filter(({ adminRole, deleted }) => Boolean(adminRole) && !deleted)
      .map((member) => ({
        uid: member.id,
        name: member.fullName,
        phone: member.phone,
        adminRole: member.adminRole!,
        rootOwner: isRootOwner(service, member),
        protected: member.adminRole === 'super_admin',
        passwordConfigured: Boolean(credentialsOf(service, member.id).panelPasswordHash),
        isSelf: member.id === viewer.id,
        superAdminPromotion: promotionsOf(service).get(member.id),
      })),
    canDeleteAdmins: viewer.adminRole === 'super_admin',
    currentUserIsRootOwner: isRootOwner(service, viewer),
    rootOwnerConfigured: governanceOf(service).get('current') !== undefined,
    superAdminCoolingPeriodDays: COOLING_DAYS,
  };
}

/** Gives a role and what it may do. Whoever had another one opens the panel anew. */
function appoint(service: Service, { id }: Account, adminRole: NonNullable<Account['adminRole']>): void {
  // A Super Admin falls under 'admin' here.
  const permissions = PERMISSIONS[adminRole === 'editor' ? 'editor' : 'admin'];
  accountsOf(service.store).patch(id, { adminRole, permissions, adminClaimVerified: true });
  // An editor who becomes an admin keeps a waiting promotion and its date. Becoming an editor
  // cancels it, and becoming a Super Admin uses it up.
  if (adminRole !== 'admin') promotionsOf(service).remove(id);
  // Panels opened under the former role must not outlive it.
  service.panels.closeAll(id);
}

function dismiss(service: Service, { id }: Account): void {
  // Without adminRole the account no longer counts as a member, so a second lookup finds nobody to
  // dismiss.
  accountsOf(service.store).patch(id, { adminRole: undefined, permissions: [], adminClaimVerified: false });
  // Drops the two panel fields and keeps the other credentials, because the person remains an
  // ordinary user who signs in as before.
  const { panelPasswordHash: _gone, panelPasswordGiven: _given, ...kept } = credentialsOf(service, id);
  saveCredentials(service, kept);
  promotionsOf(service).remove(id);
  service.panels.closeAll(id);
}

function memberOf({ store }: Service, uid = ''): Account {
  const member = accountsOf(store).get(uid);
  // A deleted account may still carry its role, so it is ruled out separately.
  if (!member?.adminRole || member.deleted) throw new Refusal(404, 'ADMIN_NOT_FOUND', NO_MEMBER);
  return member;
}

/** An admin or editor other than the caller: these are changed without the Root Owner. */
function ordinaryMember(service: Service, { account, params }: Call<'admin'>): Account {
  const member = memberOf(service, params.uid);
  if (member.adminRole === 'super_admin' || member.id === account.id) throw notYours();
  return member;
}

function secondarySuperAdmin(service: Service, { params }: Call<'admin'>): Account {
  const member = memberOf(service, params.uid);
  // Leaves out the Root Owner, who is a Super Admin, too. As only the Root Owner gets this far, it
  // also keeps them from giving up their own role.
  if (member.adminRole !== 'super_admin' || isRootOwner(service, member)) throw notYours();
  return member;
}

function promotionOf(service: Service, { params }: Call<'admin'>): Promotion {
  const promotion = promotionsOf(service).get(params.uid ?? '');
  // Shared by cancelling and activating, so a repeat of either is refused once the promotion is
  // gone.
  if (!promotion) throw new Refusal(409, 'NO_PROMOTION', NOTHING_WAITS);
  return promotion;
}

function requireReason(body: Body): void {
  if (text(body, 'reason', 500).length < SHORTEST_REASON.team)
    throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
}

/**
 * One answer for a Super Admin's role, for one's own and for acts reserved to the Root Owner; the
 * code does not tell which rule applied.
 */
const notYours = () => new Refusal(403, 'ADMIN_ROLE_PROTECTED', PROTECTED);

const PROTECTED = {
  sw: 'Role hii inalindwa: huwezi kuibadilisha.',
  en: 'This role is protected: you cannot change it.',
  fr: 'Ce rôle est protégé : vous ne pouvez pas le modifier.',
};

const HIRED_ALREADY = {
  sw: 'Mtu huyu tayari ni Admin au Editor.',
  en: 'This person is an administrator already.',
  fr: 'Cette personne est déjà administratrice.',
};

const WAITS_ALREADY = {
  sw: 'Promotion ya mtu huyu tayari inasubiri.',
  en: 'A promotion of this person is pending already.',
  fr: 'Une promotion de cette personne est déjà en attente.',
};

const TOO_EARLY = {
  sw: 'Muda wa kusubiri haujaisha.',
  en: 'The cooling period is not over yet.',
  fr: 'La période d’attente n’est pas terminée.',
};

const NOTHING_WAITS = {
  sw: 'Hakuna promotion inayosubiri.',
  en: 'No promotion is pending.',
  fr: 'Aucune promotion en attente.',
};

const NO_MEMBER = {
  sw: 'Admin huyu hajapatikana.',
  en: 'This administrator was not found.',
  fr: 'Cet administrateur est introuvable.',
};

/**
 * The number comes from the constant that the check uses, so the words and the rule cannot drift
 * apart.
 */
const SAY_WHY = {
  sw: `Andika sababu yenye angalau herufi ${SHORTEST_REASON.team}.`,
  en: `Enter a reason with at least ${SHORTEST_REASON.team} characters.`,
  fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.team} caractères.`,
};
