/*
 * Registers what sellers call for their shops: the summary, changes to shop and products, picture
 * clean-up, a short-lived link token and applications for a shop. Calls that change a shop or
 * product first get it through ownShop or ownProduct, then check the body, and only then write, so
 * a refusal leaves the record untouched. An application is stored as pending by apply and decided
 * later through a control call, not by the applicant. Rent is watched from install on and planned
 * on resume; shopFor brings it into what the owner sees.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { MyShopSummary, Shop, ShopApplication, ShopProduct } from '@/api/shops';
import { LONGEST } from '@/rules/longestTexts';
import { isInStock } from '@/rules/productStock';
import { isRemoved, isTakenDown } from '@/rules/shopPolicy';
import type { Account } from '../core/account';
import { choice, flag, optionalText, readChanges, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { sayTo } from '../core/words';
import { refuseHouseName } from '../shared/people/houseName';
import { ownProduct, ownShop } from '../shared/shops/ownShop';
import { newestFirst, page, published } from '../shared/shops/productLists';
import { applicationsOf, decideApplication } from '../shared/shops/shopApplications';
import { newProduct, productChanges } from '../shared/shops/productTerms';
import { shopCalls } from '../shared/shops/shopCalls';
import { releasePictures, requirePictures } from '../shared/shops/shopPictures';
import { planRents, RENT_DUE, watchRent } from '../shared/shops/shopRent';
import { owesRent, productsOf, shopOwnedBy, shopsOf } from '../shared/shops/shopRecords';
import { controlsOf } from '../shared/settingsRecords';

/** Proves to another service that whoever holds it owns the shop. Under the shop's id: a new one ends the last. */
type BusinessLink = StoredRecord & { token: string; expiresAt: string };

/**
 * Fifteen minutes, 900,000 ms, counted from the moment the token is made.
 */
const LINK_MS = 15 * 60_000;

/** What sellers do with their shops and products. */
export const shopOwner: Area = {
  resume: planRents,

  install(service) {
    watchRent(service);
    const serve = shopCalls(service);

    serve('GET', '/owner/summary', ({ account }) => summaryOf(service, account));

    serve('PATCH', '/owner/shop', ({ account, body }) => {
      const shop = ownShop(service, account);
      const changes = readChanges(body, OWN_SHOP);
      refuseHouseName(changes.name);
      const { logoUrl, coverImageUrl } = changes;
      // Empty values are dropped, so taking a picture away needs no check.
      const pictures = [logoUrl, coverImageUrl].filter(Boolean);
      // The pictures that the shop has now are handed over beside the wanted ones. This stands
      // before the patch, so an unknown picture leaves the whole shop unchanged.
      requirePictures(service, account, pictures, [shop.logoUrl, shop.coverImageUrl]);
      return { shop: shopsOf(service).patch(shop.id, changes) };
    });

    serve('GET', '/owner/products', ({ account, query }) => {
      const shop = ownShop(service, account);
      // Switched-off products stay in the list, for their owner must be able to find them and
      // switch them on again.
      const own = productsOf(service).filter(({ shopId }) => shopId === shop.id);
      return page(
        own.map((product) => published(service, product)),
        query,
        60,
        newestFirst,
      );
    });

    // Creation is the product call that must not run twice, since a second run would list a second
    // product; hence service.once.
    serve('POST', '/owner/products', (call) =>
      service.once(call, () => {
        const shop = ownShop(service, call.account);
        const { id } = newProduct(service, shop, call);
        return { product: published(service, productsOf(service).get(id)!) };
      }),
    );

    serve('PATCH', '/owner/products/:id', (call) => {
      const product = ownProduct(service, call);
      // productChanges is worked out before patch starts, so a refusal in it stores nothing.
      const changed = productsOf(service).patch(product.id, productChanges(service, product, call));
      return { product: published(service, changed) };
    });

    serve('DELETE', '/owner/products/:id', (call) => {
      // The addresses are taken before the record goes; a product without pictures gives an empty
      // list.
      const { id, imageUrls = [] } = ownProduct(service, call);
      // Removed first, so that the product itself no longer shows these pictures when they are
      // released.
      productsOf(service).remove(id);
      releasePictures(service, call.account, imageUrls);
    });

    serve('POST', '/owner/assets/:kind/:entityId/cleanup', ({ account, body }) => {
      // A body without a list is treated as an empty one, and entries that are not text are passed
      // over without an error. The kind and id in the path play no part.
      const urls = Array.isArray(body.urls) ? body.urls : [];
      releasePictures(
        service,
        account,
        urls.filter((url) => typeof url === 'string'),
      );
    });

    serve('POST', '/owner/business-link-authorization', ({ account }) => {
      const { id, name } = ownShop(service, account);
      const links = service.store.collection<BusinessLink>('business_links');
      const { token, expiresAt } = links.put({
        id,
        token: newToken(),
        expiresAt: service.clock.iso(LINK_MS),
      });
      return { shopName: name, token, expiresAt };
    });

    serve('GET', '/applications/mine', ({ account }) => ({
      applications: applicationsBy(service, account),
    }));

    serve('POST', '/applications', (call) => ({ application: apply(service, call) }));

    service.control('POST', '/shops/applications/:id', ({ params, body }) => {
      // The reason is read only for a rejection; an approval needs none.
      const status = choice(body, 'status', ['approved', 'rejected']);
      return decideApplication(
        service,
        params.id ?? '',
        status === 'approved' ? { status } : { status, rejectionReason: text(body, 'rejectionReason') },
      );
    });
  },
};

function summaryOf(service: Service, account: Account): MyShopSummary {
  const shop = shopFor(service, account);
  // Without a shop the id is undefined, so no product that has a shopId matches and every count is
  // 0.
  const own = productsOf(service).filter(({ shopId }) => shopId === shop?.id);
  // A product without isActive counts as active, so active and inactive add up to the total: true,
  // missing and false give 2 and 1 of 3. outOfStock overlaps both.
  const count = (test: (product: ShopProduct) => boolean) => own.filter(test).length;
  const [latest] = applicationsBy(service, account);
  return {
    shop,
    counts: {
      total: own.length,
      active: count(({ isActive }) => isActive !== false),
      outOfStock: count((product) => !isInStock(product)),
      inactive: count(({ isActive }) => isActive === false),
    },
    ...(latest && { application: { status: latest.status } }),
  };
}

/** The shop as its owner sees it: one that rent keeps from buyers says so. */
function shopFor(service: Service, account: Account): Shop | null {
  const shop = shopOwnedBy(service, account.id) ?? null;
  // A shop that was taken down keeps its own status and reason, even if it owes rent as well.
  if (!shop || isTakenDown(shop) || !owesRent(service, shop)) return shop;
  // A copy for the reply; the stored shop is not marked as suspended.
  return { ...shop, policyStatus: 'suspended', policyReason: sayTo(account, RENT_DUE) };
}

/** The newest first. */
const applicationsBy = (service: Service, { id }: Account) =>
  applicationsOf(service)
    .filter(({ applicantUserId }) => applicantUserId === id)
    .reverse();

function apply(service: Service, { account, body }: Call<'user'>): ShopApplication {
  if (!controlsOf(service.store).usersCanCreateShops) throw new Refusal(403, 'SHOPS_NOT_OPEN', NOT_OPEN);
  const own = shopOwnedBy(service, account.id);
  // A removed shop does not stand in the way of a new application.
  if (own && !isRemoved(own)) throw new Refusal(409, 'OWNER_HAS_SHOP', ONE_SHOP);
  // The texts are read as optional so that gaps are met below by one refusal that asks for all of
  // them.
  const wanted = {
    proposedShopName: optionalText(body, 'proposedShopName', LONGEST.shop.name),
    description: optionalText(body, 'description', LONGEST.shop.description),
    phone: optionalText(body, 'phone', 40),
    location: optionalText(body, 'location', 200),
    storeType: choice(body, 'storeType', ['RETAIL', 'WHOLESALE']),
  };
  if (!Object.values(wanted).every(Boolean)) throw new Refusal(400, 'APPLICATION_INCOMPLETE', FILL_IN);
  refuseHouseName(wanted.proposedShopName);

  // Reversing the stored order puts the newest first, which holds as long as applications are kept
  // in the order they were added. The reversed array is the filter's own, so the store keeps its
  // order.
  const [latest] = applicationsBy(service, account);
  // Only a pending application blocks; after a decision the next is stored as new. As none is
  // added while the newest is pending, one account has at most one open.
  if (latest?.status === 'pending') {
    // Whoever never got the answer sends the same once more.
    const repeated = (Object.keys(wanted) as (keyof typeof wanted)[]).every(
      (name) => wanted[name] === latest[name],
    );
    // All five fields match, so the sender gets the stored application with its first id.
    if (repeated) return latest;
    throw new Refusal(409, 'APPLICATION_PENDING', ONE_AT_A_TIME);
  }
  return applicationsOf(service).put({
    ...wanted,
    id: randomUUID(),
    applicantUserId: account.id,
    status: 'pending',
    createdAt: service.clock.iso(),
  });
}

/** What owners change of their shops. */
const OWN_SHOP = {
  // These are the fields that the shop call hands to readChanges. policyStatus and ownerUserId are
  // not among them, as they are not the owner's to set.
  ownerPaused: (body: Body) => flag(body, 'ownerPaused'),
  name: (body: Body) => text(body, 'name', LONGEST.shop.name),
  description: (body: Body) => text(body, 'description', LONGEST.shop.description),
  phone: (body: Body) => text(body, 'phone', 40),
  location: (body: Body) => text(body, 'location', 200),
  // Empty text becomes null, which is how an owner takes the logo away; the cover works the same
  // way.
  logoUrl: (body: Body) => optionalText(body, 'logoUrl') || null,
  coverImageUrl: (body: Body) => optionalText(body, 'coverImageUrl') || null,
};

/** Typed by hand on another device, so no letter looks like a digit. */
function newToken(): string {
  // I, L, O, 0 and 1 are left out, which leaves 23 letters and 8 digits.
  const signs = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
  // randomInt excludes its upper bound, so the index runs from 0 to 30 and always finds a sign.
  const part = () => Array.from({ length: 4 }, () => signs[randomInt(signs.length)]).join('');
  // Three parts of four signs give 14 characters with the hyphens, such as K7MP-2XQA-9RTD.
  return [part(), part(), part()].join('-');
}

const NOT_OPEN = {
  sw: 'Ufunguaji wa maduka kwa watumiaji bado haujaanza.',
  en: 'Shop opening for users has not started yet.',
  fr: 'L’ouverture de boutiques par les utilisateurs n’a pas encore commencé.',
};
const FILL_IN = {
  sw: 'Jaza jina la duka, maelezo, namba ya simu na eneo.',
  en: 'Fill in the shop name, description, phone number and area.',
  fr: 'Indiquez le nom de la boutique, la description, le téléphone et le lieu.',
};
const ONE_SHOP = {
  sw: 'Tayari una duka. Lifungue kutoka kwenye wasifu wako.',
  en: 'You already have a shop. Open it from your profile.',
  fr: 'Vous avez déjà une boutique. Ouvrez-la depuis votre profil.',
};
const ONE_AT_A_TIME = {
  sw: 'Ombi lako la awali bado linakaguliwa.',
  en: 'Your earlier application is still under review.',
  fr: 'Votre demande précédente est encore en cours d’examen.',
};
