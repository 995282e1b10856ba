import type { AdminUser } from '@/api/adminUsers';
import type { Account } from '../core/account';
import { flag, optionalText } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { activityControlsOf, BLOCKS } from '../shared/people/activityControls';
import { pageOf } from '../shared/paging';
import { accountsOf, unknownPerson } from '../shared/people/accounts';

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
      const [payoutBlocked, createOrderBlocked, shopCreationBlocked] = BLOCKS.map((block) =>
        flag(body, block),
      ) as [boolean, boolean, boolean];
      const reason = optionalText(body, 'reason', 500);
      const blocked = payoutBlocked || createOrderBlocked || shopCreationBlocked;
      if (blocked && reason.length < 3) throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
      activityControlsOf(service).put({
        id: person.id,
        payoutBlocked,
        createOrderBlocked,
        shopCreationBlocked,
        reason,
      });
      return { user: adminUser(service, person) };
    });
  },
};

function adminUser(service: Service, { id, fullName, username, phone, verified }: Account): AdminUser {
  const held = activityControlsOf(service).get(id);
  const reasonOf = (block: (typeof BLOCKS)[number]) => (held?.[block] ? held.reason : '');
  return {
    id,
    fullName,
    username,
    phone,
    verified,
    payoutBlocked: held?.payoutBlocked ?? false,
    createOrderBlocked: held?.createOrderBlocked ?? false,
    shopCreationBlocked: held?.shopCreationBlocked ?? false,
    payoutBlockReason: reasonOf('payoutBlocked'),
    createOrderBlockReason: reasonOf('createOrderBlocked'),
    shopCreationBlockReason: reasonOf('shopCreationBlocked'),
  };
}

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
