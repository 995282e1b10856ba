/*
 * Lets administrators page through the registered accounts and change which activities a person is
 * blocked from. A change reads the blocks held, has the complete next state worked out from the
 * body, stores it, and only then sends notices for what was newly blocked. Both answers build a
 * user through the same helper, so the list and the reply to a change have one shape.
 */
import type { AdminUser } from '@/api/adminUsers';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import type { Account } from '../core/account';
import { flag, optionalText, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import {
  activityControlsOf,
  BLOCKED,
  BLOCKS,
  blocksOf,
  type Block,
  type Blocks,
} from '../shared/people/activityControls';
import { pageOf } from '../shared/paging';
import { accountsOf, unknownPerson } from '../shared/people/accounts';
import { tellStopped } from '../shared/people/stoppedNotices';

const ADMIN = { access: 'admin', permission: 'users.view' } as const;

/** Who is registered, and what administrators have taken from whom. */
export const adminUsers: Area = {
  install(service) {
    const { rest, store } = service;

    rest('GET', '/accounts/admin/users', ADMIN, ({ query }) => {
      const registered = accountsOf(store).filter(({ deleted }) => !deleted);
      const { items, pagination } = pageOf(registered, query);
      return { users: items.map((account) => adminUser(service, account)), pagination };
    });

    rest('PATCH', '/accounts/admin/users/:id/activity-controls', ADMIN, ({ params, body, account }) => {
      const person = accountsOf(store).get(params.id ?? '');
      if (!person || person.deleted) throw unknownPerson();
      if (person.id === account.id) throw new Refusal(409, 'OWN_ACCOUNT', NOT_YOURSELF);
      // Read before the put, since the loop below compares old with new.
      const before = blocksOf(service, person.id);
      // A missing reason throws here, before anything is stored or anybody is told.
      const after = blocksAfter(before, body);
      activityControlsOf(service).put({ id: person.id, ...after });
      for (const block of NAMES) {
        // Only a step from off to on sends a notice. A new reason for a standing block, or lifting
        // one, sends none.
        if (after[block] && !before[block]) tellStopped(service, person.id, BLOCKED[block]);
      }
      return { user: adminUser(service, person) };
    });
  },
};

/**
 * Each block keeps its own reason, and whatever the call does not name stays as a colleague may have left it. A reason
 * that comes alone is the new one of every block that stands.
 */
function blocksAfter(held: Blocks, body: Body): Blocks {
  const moved = NAMES.filter((block) => block in body);
  const reason = optionalText(body, 'reason', 500);
  // With neither a block nor a reason in the body, the loop below has nothing to go through and
  // the held state comes back unchanged.
  const aboutReason = moved.length === 0 && 'reason' in body;
  const after = { ...held };
  for (const block of aboutReason ? NAMES.filter((one) => held[one]) : moved) {
    // A call about the reason alone carries no flag to read, and its loop covers standing blocks
    // only.
    const blocked = aboutReason || flag(body, block);
    if (blocked && reason.length < SHORTEST_REASON.userAccess)
      throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
    after[block] = blocked;
    // Lifting a block clears its reason, so none outlives the block it explained.
    after[BLOCKS[block]] = blocked ? reason : '';
  }
  return after;
}

const NAMES = Object.keys(BLOCKS) as Block[];

const adminUser = (service: Service, { id, fullName, username, phone, verified }: Account): AdminUser => ({
  id,
  fullName,
  username,
  phone,
  verified,
  ...blocksOf(service, id),
});

const SAY_WHY = {
  sw: 'Andika sababu fupi ya kumzuia mtumiaji huyu.',
  en: 'Enter a short reason for restricting this user.',
  fr: 'Indiquez brièvement pourquoi cet utilisateur est restreint.',
};

const NOT_YOURSELF = {
  sw: 'Huwezi kujizuia mwenyewe.',
  en: 'You cannot restrict yourself.',
  fr: 'Vous ne pouvez pas vous restreindre vous-même.',
};
