/*
 * Tells signed-in users which money amounts are shown in, chosen by the country of their account,
 * with a quote that lasts an hour, and lets a control call set a country's rate.
 */
import { number, text } from '../core/body';
import type { Area } from '../core/service';
import { moneyOf, ratesOf } from '../shared/money/currencyRates';

const QUOTE_MS = 3_600_000;

/** In which money people see amounts. */
export const userCurrency: Area = {
  install({ rest, control, store, clock }) {
    rest('GET', '/settings/user-currency', { access: 'user' }, ({ account }) => {
      const money = moneyOf(store, account.country);
      return {
        context: {
          ...money,
          rateSource: money.currency === 'TZS' ? 'identity_tzs' : 'daily_reference',
          quotedAt: clock.iso(),
          expiresAt: clock.iso(QUOTE_MS),
        },
      };
    });

    control('POST', '/currency', ({ body }) => {
      const id = text(body, 'country').toUpperCase();
      // An explicit null is stored as it is; anything else must be a number from 0 up.
      const localPerTzs = body.localPerTzs === null ? null : number(body, 'localPerTzs', { min: 0 });
      return ratesOf(store).put({ id, localPerTzs });
    });
  },
};
