/*
 * Registers the administrator's endpoints for shops: activity counts, applications, and the
 * opening, changing, removing and handing over of a shop. A handler reads its fields from the
 * body, finds the shop, refuses administrators who would decide their own matter where it checks
 * for that, and leaves the change itself to the shared shop functions. Shops go out through one
 * function that adds the owner's name and whether the shop is open or owes rent. A removed shop
 * stays in the store with a mark, so lists and lookups here have to leave it out themselves.
 */
import { randomUUID } from 'node:crypto';
import type { ShopMetricCounts } from '@/api/adminShops';
import type { Shop } from '@/api/shops';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { LONGEST } from '@/rules/longestTexts';
import { isRemoved } from '@/rules/shopPolicy';
import { choice, flag, optionalText, readChanges, readFields, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { say } from '../core/words';
import { pageOf } from '../shared/paging';
import { accountsOf, refuseOwnMatter } from '../shared/people/accounts';
import { applicationsOf, decideApplication } from '../shared/shops/shopApplications';
import { eventsOf } from '../shared/shops/shopEvents';
import { requirePictures } from '../shared/shops/shopPictures';
import { isOpen, owesRent, shopsOf, type ShopRecord } from '../shared/shops/shopRecords';
import {
  changeShop,
  policyHistoryOf,
  reasonIn,
  removeShop,
  requireFreeOwner,
  transferShop,
} from '../shared/shops/shopStanding';
import { transactionsOf } from '../shared/transactions/transactionRecords';

/**
 * The const assertion keeps 'admin' a literal type, where a plain object would widen it to string.
 */
const ADMIN = { access: 'admin', permission: 'shops.approve' } as const;
/**
 * Thirty days, or 2,592,000,000 milliseconds.
 */
const METRICS_MS = 30 * 24 * 3600_000;

/** Who gets a shop, and how each shop stands. */
export const adminShops: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/shops/admin/metrics', ADMIN, () => ({ counts: countActivity(service) }));

    // Without a status in the query all applications are listed. They come in the reverse of their
    // stored order.
    rest('GET', '/shops/admin/applications', ADMIN, ({ query }) => ({
      applications: applicationsOf(service)
        .filter(({ status }) => !query.status || status === query.status)
        .reverse()
        .map((asked) => ({ ...asked, applicantName: nameOf(service, asked.applicantUserId) })),
    }));

    rest('PATCH', '/shops/admin/applications/:id', ADMIN, ({ account, params, body }) => {
      const { id = '' } = params;
      // Asked before the decision is read, so applicants are turned away from their own
      // application whether they approve or reject.
      refuseOwnMatter(account, applicationsOf(service).get(id)?.applicantUserId);
      if (choice(body, 'decision', ['approve', 'reject']) === 'approve') {
        decideApplication(service, id, { status: 'approved' });
        return;
      }
      // Read as optional, so that a short or absent reason meets the length check and its own
      // words. An approval has returned by now and needs no reason.
      const rejectionReason = optionalText(body, 'rejectionReason', 500);
      if (rejectionReason.length < SHORTEST_REASON.shopApplication)
        throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
      decideApplication(service, id, { status: 'rejected', rejectionReason });
    });

    rest('GET', '/shops/admin/shops', ADMIN, ({ query }) => {
      // Removed shops go before the paging; filtering afterwards would leave gaps in pages and
      // count shops that nobody sees.
      const standing = shopsOf(service).filter((shop) => !isRemoved(shop));
      const { items, pagination } = pageOf(standing, query);
      return { shops: items.map((shop) => listed(service, shop)), pagination };
    });

    rest('POST', '/shops/admin/shops', ADMIN, (call) =>
      service.once(call, () => {
        const { body } = call;
        // The owner is optional. Without one the shop is stored with no ownerUserId at all, and
        // nobody is notified.
        const ownerUserId = optionalText(body, 'ownerUserId', 100);
        refuseOwnMatter(call.account, ownerUserId);
        // Comes before put, so that a person who has a shop already leaves no ownerless record
        // behind.
        if (ownerUserId) requireFreeOwner(service, ownerUserId);
        // The id is random, so a second run of this code would store a second shop; that is why
        // all of it, notice included, runs inside service.once. storeType is read here alone: a
        // later change does not accept it.
        const shop = shopsOf(service).put({
          ...readFields(body, SHOP),
          id: randomUUID(),
          storeType: choice(body, 'storeType', ['RETAIL', 'WHOLESALE']),
          ...(ownerUserId && { ownerUserId }),
          ownerPaused: false,
          createdAt: service.clock.iso(),
        });
        if (ownerUserId) {
          service.notify(ownerUserId, {
            type: 'shop_opened',
            title: OPENED,
            message: shop.name,
            shopId: shop.id,
          });
        }
        return { shop: listed(service, shop) };
      }),
    );

    rest('PATCH', '/shops/admin/shops/:id', ADMIN, (call) => {
      const shop = shopIn(service, call);
      refuseOwnMatter(call.account, shop.ownerUserId);
      const changes = changesIn(call.body);
      // Only a new logo is checked. A null, which clears the logo, and a body without the field
      // both pass by; the present logo goes along for comparison.
      if (changes.logoUrl) requirePictures(service, call.account, [changes.logoUrl], [shop.logoUrl]);
      return { shop: listed(service, changeShop(service, call.account, shop, changes)) };
    });

    rest('DELETE', '/shops/admin/shops/:id', ADMIN, (call) => {
      // Read first, so a repeated removal needs a reason as well. An unknown id does not count as
      // gone: it goes on to shopIn and ends in SHOP_NOT_FOUND.
      const reason = reasonIn(call.body);
      // A repeat, after an answer that got lost, finds the shop gone already.
      if (!isGone(service, call)) removeShop(service, call.account, shopIn(service, call), reason);
      return { message: say(call, REMOVED) };
    });

    rest('POST', '/shops/admin/shops/:id/transfer-owner', ADMIN, (call) => {
      const ownerUserId = text(call.body, 'newOwnerUserId', 100);
      const held = shopIn(service, call);
      // Nor their own shop: once it is somebody else's, they could give it back what colleagues took from it.
      refuseOwnMatter(call.account, held.ownerUserId, ownerUserId);
      const reason = reasonIn(call.body);
      const { shop, transferredProducts } = transferShop(service, call.account, held, {
        ownerUserId,
        reason,
      });
      return { shop: listed(service, shop), transferredProducts };
    });

    // Goes through shopIn, so the history of a removed shop answers 404, too.
    rest('GET', '/shops/admin/shops/:id/policy-history', ADMIN, (call) => ({
      actions: policyHistoryOf(service, shopIn(service, call)),
    }));
  },
};

/** The record, and what buyers see of it. */
const listed = (service: Service, shop: ShopRecord): Shop => ({
  ...shop,
  ownerName: nameOf(service, shop.ownerUserId),
  isOpen: isOpen(service, shop),
  owesRent: owesRent(service, shop),
});

/**
 * An id without an account gives undefined, and the shop or application is listed without a name
 * instead of failing.
 */
const nameOf = ({ store }: Service, id = '') => accountsOf(store).get(id)?.fullName;

function countActivity(service: Service): ShopMetricCounts {
  // Times are compared as ISO texts, which sort like the moments they stand for as long as they
  // share one form. On 30 June the count starts on 31 May, at the same time of day.
  const since = service.clock.iso(-METRICS_MS);
  const events = eventsOf(service).filter(({ at }) => at >= since);
  // Courses are left out, even when they were ordered through a shop.
  const orders = transactionsOf(service).filter(
    ({ source, commerceTypeAtOrder, createdAt }) =>
      source === 'shop' && commerceTypeAtOrder !== 'COURSE' && createdAt >= since,
  );
  // Both order counts go by the day of ordering. An order placed 31 days ago and completed
  // yesterday is in neither, so ordersCompleted cannot exceed ordersStarted.
  return {
    views: events.filter(({ eventType }) => eventType === 'PRODUCT_VIEWED').length,
    calls: events.filter(({ eventType }) => eventType === 'CHAT_SELLER_CLICKED').length,
    ordersStarted: orders.length,
    ordersCompleted: orders.filter(({ status }) => status === 'completed').length,
  };
}

/**
 * False for an id that was never stored, which lets the removal tell a repeat from a wrong id.
 */
function isGone(service: Service, { params }: Call): boolean {
  const shop = shopsOf(service).get(params.id ?? '');
  return shop !== undefined && isRemoved(shop);
}

/** The shop that a call names. A removed one is gone for administrators, too. */
function shopIn(service: Service, { params }: Call): ShopRecord {
  const shop = shopsOf(service).get(params.id ?? '');
  if (!shop || isRemoved(shop)) throw new Refusal(404, 'SHOP_NOT_FOUND', NO_SHOP);
  return shop;
}

/**
 * One reader for each field, under the name that it has in both the body and the record. Creating
 * and changing a shop share them, so a limit altered here holds for both. The handlers use this
 * table only when called, after the whole module has loaded, so it may stand below them.
 */
const SHOP = {
  name: (body: Body) => text(body, 'name', LONGEST.shop.name),
  description: (body: Body) => text(body, 'description', LONGEST.shop.description),
  phone: (body: Body) => text(body, 'phone', 40),
  location: (body: Body) => text(body, 'location', 200),
  isActive: (body: Body) => flag(body, 'isActive'),
  isVerified: (body: Body) => flag(body, 'isVerified'),
  rentExempt: (body: Body) => flag(body, 'rentExempt'),
  rentStatus: (body: Body) => choice(body, 'rentStatus', ['trial', 'active', 'expired', 'suspended']),
};

/** Taking a shop down needs a reason; one that stays down keeps its own. */
function changesIn(body: Body): Partial<Shop> {
  const changes = readChanges(body, {
    ...SHOP,
    // This and the logo can be set by a change but not at creation. An empty text clears either of
    // them to null.
    rentPaidUntil: () => readDay(optionalText(body, 'rentPaidUntil')),
    logoUrl: () => optionalText(body, 'logoUrl') || null,
  });
  // Only an explicit false asks for a reason: { location: 'Posta' } passes without one, {
  // isActive: false } does not. The reason travels with the changes, so changeShop receives both
  // together.
  return { ...changes, ...(changes.isActive === false && { policyReason: reasonIn(body, 'policyReason') }) };
}

/** Null clears it. JavaScript would make the 2nd of March of a 30th of February. */
function readDay(written: string): string | null {
  if (!written) return null;
  const time = new Date(written);
  // The first check must come first, because toISOString throws on an invalid date. The second
  // compares the day: 2025-02-30 would turn into 2025-03-02, which no longer starts with the text
  // as written.
  if (Number.isNaN(time.getTime()) || !time.toISOString().startsWith(written.slice(0, 10))) {
    throw new Refusal(400, 'INVALID_DATE', NO_SUCH_DAY, { field: 'rentPaidUntil' });
  }
  // A bare day is read as midnight UTC, so 2025-03-01 is kept as 2025-03-01T00:00:00.000Z.
  return time.toISOString();
}

const SAY_WHY = {
  sw: 'Andika sababu ya kukataa inayoeleweka.',
  en: 'Enter a meaningful rejection reason.',
  fr: 'Indiquez un motif de refus compréhensible.',
};
const OPENED = {
  sw: 'Duka lako limefunguliwa',
  en: 'Your shop is open',
  fr: 'Votre boutique est ouverte',
};
/**
 * A repeated removal gets the same words as the first.
 */
const REMOVED = {
  sw: 'Duka na bidhaa zake hazionekani tena. Historia ya miamala imebaki.',
  en: 'The shop and its products are no longer visible. The transaction history was kept.',
  fr: 'La boutique et ses produits ne sont plus visibles. L’historique des transactions est conservé.',
};
/**
 * Used for an unknown shop and a removed one alike, so the answer does not tell them apart.
 */
const NO_SHOP = {
  sw: 'Duka hili halijapatikana.',
  en: 'This shop was not found.',
  fr: 'Cette boutique est introuvable.',
};
const NO_SUCH_DAY = {
  sw: 'Tarehe hiyo haipo kwenye kalenda.',
  en: 'There is no such day in the calendar.',
  fr: 'Cette date n’existe pas dans le calendrier.',
};
