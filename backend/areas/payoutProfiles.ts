/*
 * Lets a signed-in user read and replace the payout details kept under their own account id. Both
 * replies carry a masked number. A save needs a fresh PIN confirmation from the same session, then
 * checks the body, stores the profile, marks the account as configured and tells the payee if
 * anything changed. Last it sets off payouts that were waiting or had failed, which is why storing
 * has to come first.
 */
import { isDeepStrictEqual } from 'node:util';
import type { PayoutProfile } from '@/api/payoutProfiles';
import { copyTextsOf } from '@/content/copyCatalogue';
import { PAYOUT_PROVIDERS } from '@/rules/payoutProviders';
import { choice, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import {
  forgetNumbersOfElsewhere,
  isNumberOfElsewhere,
  maskAccount,
  notifyPayee,
  payoutProfilesOf,
  type StoredPayoutProfile,
} from '../shared/money/payoutProfiles';
import { payFailedEarnings, payWaitingEarnings } from '../shared/money/sellerPayouts';
import { credentialsOf } from '../shared/people/credentials';
import { accountsOf } from '../shared/people/accounts';

/** How long the PIN that was typed for this counts. */
const PIN_VALID_MS = 5 * 60_000;

export const payoutProfiles: Area = {
  resume: forgetNumbersOfElsewhere,

  install(service) {
    const { rest, store, clock } = service;

    rest('GET', '/payout-profiles/me', { access: 'user' }, ({ account }) => {
      const profile = payoutProfilesOf(service).get(account.id);
      // As a text, which is sent as it stands: an empty reply would read as a blank profile.
      return profile ? masked(profile) : ('null' as never);
    });

    rest('PUT', '/payout-profiles/me', { access: 'user' }, (call) => {
      const { account, claims, body } = call;
      const { payoutPin } = credentialsOf(service, account.id);
      // The confirmation belongs to one session: pinAuth.ts stores its sid on reauthentication for
      // payout_profile_edit. A PIN typed on another device does not count here.
      if (payoutPin?.sid !== claims.sid) {
        throw new Refusal(403, 'PAYOUT_PROFILE_PIN_REQUIRED', PIN_FIRST);
      }
      // Confirmed at 12:00:00, a save at 12:05:00 still passes and one a millisecond later is
      // refused.
      if (Date.parse(payoutPin.at) + PIN_VALID_MS < clock.now()) {
        throw new Refusal(403, 'RECENT_AUTH_REQUIRED', PIN_FIRST);
      }
      const mode = choice(body, 'mode', ['mobile', 'bank']);
      const accountNumber = text(body, 'accountNumber', 40).replace(/\s/g, '');
      // Blanks are gone by now, so '754 123 456' passes as nine digits beginning with 6 or 7;
      // '0754123456' has ten and fails.
      if (!(mode === 'mobile' ? /^[67]\d{8}$/ : /^[A-Za-z0-9-]{5,}$/).test(accountNumber)) {
        throw new Refusal(400, 'INVALID_ACCOUNT_NUMBER', WRONG_NUMBER);
      }
      if (mode === 'mobile' && isNumberOfElsewhere(service, account, accountNumber)) {
        throw new Refusal(400, 'INVALID_ACCOUNT_NUMBER', copyTextsOf('payout.onlyTanzanian'));
      }
      const before = payoutProfilesOf(service).get(account.id);
      // A refused provider or name throws while this argument is being built, so the old profile
      // stays untouched.
      const profile = payoutProfilesOf(service).put({
        id: account.id,
        mode,
        provider: choice(body, 'provider', PAYOUT_PROVIDERS[mode]),
        accountNumber,
        accountName: text(body, 'accountName', 120),
      });
      // Has to precede the payouts below: a seller whose flag is false is left waiting.
      accountsOf(store).patch(account.id, { payoutConfigured: true });
      // Whoever never got the answer sends the same once more: a second warning would frighten them.
      if (!isDeepStrictEqual(profile, before)) {
        const title = before ? CHANGED : SAVED;
        notifyPayee(service, account.id, { type: 'payout_profile_changed', title, message: IF_NOT_YOU });
      }
      // Runs after an unchanged save too, so sending the same details again also retries this
      // account's failed payouts.
      payWaitingEarnings(service);
      payFailedEarnings(service, account.id);
      return masked(profile);
    });
  },
};

/**
 * Keeps the full number and the id out of replies: '754123456' leaves as '••••456'.
 */
function masked({ mode, provider, accountName, accountNumber }: StoredPayoutProfile): PayoutProfile {
  return { mode, provider, accountName, accountNumberMasked: maskAccount(accountNumber) };
}

const PIN_FIRST = {
  sw: 'Thibitisha PIN yako kwanza.',
  en: 'Confirm your PIN first.',
  fr: 'Confirmez d’abord votre code PIN.',
};

const WRONG_NUMBER = {
  sw: 'Namba ya kupokelea malipo si sahihi.',
  en: 'The number to be paid to is not valid.',
  fr: 'Le numéro de versement n’est pas valide.',
};

const SAVED = {
  sw: 'Njia ya kupokea malipo imehifadhiwa',
  en: 'Payout details saved',
  fr: 'Coordonnées de versement enregistrées',
};

const CHANGED = {
  sw: 'Njia ya kupokea malipo imebadilishwa',
  en: 'Payout details changed',
  fr: 'Coordonnées de versement modifiées',
};

const IF_NOT_YOU = {
  sw: 'Kama si wewe uliyebadilisha, wasiliana nasi mara moja.',
  en: 'If this was not you, contact us at once.',
  fr: 'Si ce n’était pas vous, contactez-nous immédiatement.',
};
