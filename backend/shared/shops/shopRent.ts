/*
 * Tells an owner when rent closes their shop. A change to a shop or to the service controls sets
 * off a check through the clock, which compares what is owed with the shop's `rentDueTold` mark
 * and plans itself again for the end of the paid time.
 */
import { isTakenDown } from '@/rules/shopPolicy';
import type { Service } from '../../core/service';
import { owesRent, rentEndOf, shopsOf } from './shopRecords';
import { TITLES } from './shopStanding';

/** Owners hear once that rent keeps their shop from buyers: when its time ends, or when rent is first collected. */
export function watchRent(service: Service): void {
  service.store.onChange(({ collection, id, after }) => {
    if (collection === 'shops' && after) planRent(service, id);
    if (collection === 'settings' && id === 'service_controls') planRents(service);
  });
}

export function planRents(service: Service): void {
  for (const { id } of shopsOf(service).all()) planRent(service, id);
}

function planRent(service: Service, id: string, wait = 0): void {
  service.clock.after(wait, `rent/${id}`, () => {
    const shop = shopsOf(service).get(id);
    if (!shop) return;
    const left = rentEndOf(shop) - service.clock.now();
    // With three days left the check comes back in three. It also goes on now, since the rent
    // status alone can close the shop earlier.
    if (left > 0 && left < Infinity) planRent(service, id, left);

    const { ownerUserId, rentDueTold } = shop;
    const closed = owesRent(service, shop) && !isTakenDown(shop);
    // An id, not a flag: after a handover the new owner is told too.
    const told = closed ? ownerUserId : undefined;
    // The patch below is itself a change to a shop; the check it sets off ends here.
    if (told === rentDueTold) return;
    shopsOf(service).patch(id, { rentDueTold: told });
    if (told) {
      service.notify(told, {
        type: 'shop_suspended',
        title: TITLES.suspended,
        message: RENT_DUE,
        shopId: id,
      });
    }
  });
}

export const RENT_DUE = {
  sw: 'Muda wa kodi ya duka umeisha. Wasiliana na Help Center ili lionekane tena.',
  en: 'The shop’s rent has run out. Contact the Help Center to have the shop shown again.',
  fr: 'Le loyer de la boutique a expiré. Contactez le centre d’aide pour la rendre visible.',
};
