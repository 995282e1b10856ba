/*
 * Serves the account's own calls, such as language, second number and closing, and the public ones
 * that come before signing in. The public lookups give away little: whether a number is known, or
 * a masked form of it, and a miss is counted against the caller's address. Closing is the
 * far-reaching part: once the refusals are passed, deleteAccount empties the account's record but
 * keeps its id, then goes through the records tied to that id and removes, blanks or switches them
 * off.
 */
import { copy as countryNames } from '@/content/copy/countries';
import { isCmsLocale } from '@/content/locales';
import { countryNameKey, REGISTRATION_COUNTRIES } from '@/rules/countries';
import { readPhone } from '@/rules/phones';
import { NEW_ACCOUNT, type Account } from '../core/account';
import { text } from '../core/body';
import { noticesOf, removeNotice, retellNotices } from '../core/notify';
import { forgetAnswers } from '../core/once';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { sayIn } from '../core/words';
import {
  accountByPhone,
  accountsOf,
  identityNumbersOf,
  maskPhone,
  phonesOf,
  secondaryPhonesOf,
} from '../shared/people/accounts';
import { dismissAgent } from '../shared/people/agentRecords';
import { hasOpened } from '../shared/people/devices';
import { allowGuess } from '../shared/people/guesses';
import { accountMovedFrom } from '../shared/people/handBack';
import { coursesOf, tutorsOf } from '../shared/courses/courseRecords';
import { refuseWithOpenMoney } from '../shared/money/openMoney';
import { referralCodesOf } from '../shared/people/referrals';
import { canRegister } from '../shared/people/registration';
import { isRootOwner } from '../shared/people/rootOwner';
import { applicationsOf } from '../shared/shops/shopApplications';
import { shopsOf } from '../shared/shops/shopRecords';
import { forgetInCases } from '../shared/supportRecords';

export const accounts: Area = {
  install(service) {
    const { rest, store } = service;

    rest('GET', '/accounts/session', { access: 'user' }, ({ account }) => account);

    rest('PATCH', '/accounts/me/preferences', { access: 'user' }, (call) => {
      const preferredLanguage = text(call.body, 'preferredLanguage', 10);
      if (!isCmsLocale(preferredLanguage)) {
        throw new Refusal(400, 'INVALID_LANGUAGE', UNKNOWN_LANGUAGE);
      }
      // Notices already written follow the new language too; retellNotices works from the account
      // as patched.
      retellNotices(store, accountsOf(store).patch(call.account.id, { preferredLanguage }));
      return { preferredLanguage };
    });

    rest('DELETE', '/accounts/me', { access: 'user' }, ({ account }) => {
      // Both refusals come before deleteAccount, which cannot be taken back.
      if (isRootOwner(service, account)) throw new Refusal(403, 'ROOT_OWNER_PROTECTED', ROOT_OWNER_STAYS);
      refuseWithOpenMoney(service, account);
      deleteAccount(service, account);
      return { deleted: true };
    });

    rest('POST', '/accounts/availability', { access: 'public' }, ({ body }) => ({
      available: canRegister(service, body),
    }));

    rest('POST', '/accounts/referral-code', { access: 'public' }, ({ body }) => {
      // Codes are looked up in capitals, so "best1" finds BEST1. An inactive code gets the same
      // answer as an unknown one.
      const code = referralCodesOf(store).get(text(body, 'referralCode', 20).toUpperCase());
      return code?.active ? { valid: true, displayName: code.displayName } : { valid: false };
    });

    rest('POST', '/phone-aliases/lookup', { access: 'public' }, ({ body, address }) => {
      const phone = text(body, 'phone');
      const account = accountByPhone(service, phone);
      // Others in the same mobile network must not keep the owner from the PIN.
      if (account && hasOpened(service, account, body)) return { exists: true };
      // Asks first whether this address may still guess, and gets back the function that notes a
      // miss. Finding an account costs nothing, so a person who types the right number does not
      // use up the allowance.
      const noteMiss = allowGuess(service, { address });
      if (!account) noteMiss();
      // A number can be unknown and yet moved: the account that had it now goes by another, which
      // the caller can be told.
      return { exists: Boolean(account), moved: Boolean(accountMovedFrom(service, phone)) };
    });

    rest('POST', '/phone-aliases/suggestions', { access: 'public' }, ({ body, headers, address }) => {
      const noteMiss = allowGuess(service, { address });
      const suggestions = suggestAccounts(service, text(body, 'digits', 20), headers['accept-language']);
      // Digits that fit no account count as one miss, however many countries were tried.
      if (!suggestions.length) noteMiss();
      return { suggestions };
    });

    rest('GET', '/phone-aliases/me', { access: 'user' }, ({ account }) => {
      // The id of such a record is the phone number itself, and accountId says whose it is.
      const second = secondaryPhonesOf(store).find((phone) => phone.accountId === account.id);
      return {
        primaryPhoneMasked: maskPhone(account.phone),
        ...(second && { secondaryPhoneMasked: maskPhone(second.id), secondaryPhoneStatus: 'active' }),
      };
    });

    rest('DELETE', '/phone-aliases/secondary', { access: 'user' }, (call) => {
      if (call.body.confirmed !== true) throw new Refusal(400, 'NOT_CONFIRMED', '"confirmed" must be true.');
      const phones = secondaryPhonesOf(store);
      const second = phones.find((phone) => phone.accountId === call.account.id);
      // A removal whose answer got lost comes again.
      if (!second) return { removed: true };
      // The record read above still serves for the message, which has to name the number after it
      // is gone.
      phones.remove(second.id);
      service.notify(call.account.id, {
        type: 'secondary_phone_removed',
        title: SECOND_NUMBER_REMOVED,
        message: {
          sw: `${maskPhone(second.id)} haiwezi tena kuingia kwenye akaunti yako.`,
          en: `${maskPhone(second.id)} can no longer sign in to your account.`,
          fr: `${maskPhone(second.id)} ne peut plus se connecter à votre compte.`,
        },
      });
      return { removed: true };
    });
  },
};

/** Nothing personal stays, except in what the law wants kept (transactions, payments). */
function deleteAccount(service: Service, account: Account): void {
  const { store, clock } = service;
  const { id, authUid, country, preferredLanguage, createdAt } = account;
  // The changes to the store belong together, so that an account is not left half closed.
  store.together(() => {
    // Parcels that wait for them go to another agent.
    dismissAgent(service, id);
    // The record is replaced and not patched: whatever is not listed here falls back to
    // NEW_ACCOUNT, and so a personal field added later goes as well. The id and authUid stay, so
    // that old sessions and other people's records still lead to an account marked as deleted.
    accountsOf(store).put({
      ...NEW_ACCOUNT,
      id,
      authUid,
      country,
      preferredLanguage,
      createdAt,
      fullName: '',
      username: '',
      phone: '',
      deleted: true,
      deletedAt: clock.iso(),
    });
    forgetAnswers(store, id);
    for (const own of OWN_RECORDS) store.collection(own).remove(id);
    // Notices have ids of their own, so they are found by the person they were written to.
    for (const notice of noticesOf(store).all()) {
      if (notice.userId === id) removeNotice(store, notice.id);
    }
    // A shop is switched off and not removed, while an application for one, just below, disappears
    // altogether.
    for (const shop of shopsOf(service).filter(({ ownerUserId }) => ownerUserId === id)) {
      shopsOf(service).patch(shop.id, { isActive: false });
    }
    for (const asked of applicationsOf(service).filter(({ applicantUserId }) => applicantUserId === id)) {
      applicationsOf(service).remove(asked.id);
    }
    // The name comes from the account as it was handed in, since the stored one is blank by now.
    for (const course of coursesOf(service).filter(({ creatorId }) => creatorId === id)) {
      // Certificates go on naming who taught.
      coursesOf(service).patch(course.id, { status: 'REMOVED', tutorName: account.fullName });
    }
    // Only those who have a tutor's record are patched; most of the record stays and the text
    // about the person goes.
    if (tutorsOf(service).get(id)) tutorsOf(service).patch(id, { bio: '' });
    // The code itself remains, marked as former, without a name and inactive, so the referral
    // lookup calls it invalid.
    for (const code of referralCodesOf(store).filter(({ accountId }) => accountId === id)) {
      referralCodesOf(store).patch(code.id, { displayName: '', active: false, former: true });
    }
    // The numbers are read before the loop below removes the second one, so that cases can still
    // be searched for it.
    forgetInCases(service, id, phonesOf(service, account));
    // Identity numbers and second phones are both held under accountId. Removing the records lets
    // go of the numbers for use elsewhere.
    for (const held of [identityNumbersOf(store), secondaryPhonesOf(store)]) {
      for (const record of held.filter((one) => one.accountId === id)) held.remove(record.id);
    }
  });
  // The picture and the push registrations are dealt with after the store's changes, so a failure
  // in there leaves them untouched.
  service.files.remove(`users/${id}/profile/avatar`);
  service.push.unregisterAll(id);
}

/** What is kept of somebody under the id of their account, and needed by nobody else. */
const OWN_RECORDS = ['credentials', 'payout_profiles', 'health_records', 'registration_agents'];

/** The accounts that digits without a calling code could mean, one country after the other. */
function suggestAccounts(service: Service, digits: string, language: string | undefined) {
  // The same digits are read once for each country, so they can lead to several accounts, and the
  // answer lists them in the order of REGISTRATION_COUNTRIES.
  return REGISTRATION_COUNTRIES.flatMap(({ code, callingCode }) => {
    const { phone } = readPhone(digits, code);
    // Digits that make no number in this country give no phone, and the country is passed over. A
    // Canadian account is found under both +1 countries but kept only where its own country
    // matches; otherwise it would be listed twice.
    const account = phone && accountByPhone(service, phone);
    // The USA and Canada share their numbers: only the account tells which of the two it is.
    if (!account || (callingCode === '+1' && account.country !== code)) return [];
    // Follows the language the caller's browser or app asks for, as nobody is signed in yet whose
    // preference could be used.
    const countryName = sayIn(language, countryNames[countryNameKey(code)]);
    return [{ country: code, countryName, maskedPhone: maskPhone(phone) }];
  });
}

const UNKNOWN_LANGUAGE = {
  sw: 'Lugha hii haipatikani.',
  en: 'This language is not available.',
  fr: "Cette langue n'est pas disponible.",
};

const ROOT_OWNER_STAYS = {
  sw: 'Akaunti ya Root Owner haiwezi kufutwa: ni yeye pekee anayeteua na kuondoa Super Admin.',
  en: 'The Root Owner’s account cannot be deleted: nobody else appoints and removes Super Admins.',
  fr: 'Le compte du Root Owner ne peut pas être supprimé : lui seul nomme et retire les super administrateurs.',
};

const SECOND_NUMBER_REMOVED = {
  sw: 'Namba ya pili imeondolewa',
  en: 'Second number removed',
  fr: 'Second numéro supprimé',
};
