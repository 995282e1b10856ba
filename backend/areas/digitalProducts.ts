import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import { boughtBy, isDigital, transactionOf } from '../shared/transactionRecords';
import { releaseTransaction } from './payouts';

/** Goods that are opened in the app: books, files, courses. */
export const digitalProducts: Area = {
  install(service) {
    // A repeat finds the transaction as it stands.
    service.rest('POST', '/digital-products/purchases/:id/confirm', { access: 'user' }, (call) => {
      const { id, status, ...purchase } = boughtBy(service, call, call.params.id);
      if (!isDigital({ id, ...purchase })) throw new Refusal(409, 'NOT_DIGITAL', NOT_DIGITAL);
      const released = ['release_processing', 'completed', 'payout_failed'].includes(status);
      if (!released) releaseTransaction(service, id);
      return { transaction: transactionOf(service, id) };
    });
  },
};

const NOT_DIGITAL = {
  sw: 'Muamala huu si wa bidhaa ya digital.',
  en: 'This transaction is not for a digital product.',
  fr: 'Cette transaction ne porte pas sur un produit numérique.',
};
