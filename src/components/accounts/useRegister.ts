import { useRef } from 'react';

import { checkPhone, isTransientSessionError, validateRegistration } from '@/api/accounts';
import { loginWithPin, registerPinAccount } from '@/api/pinAuth';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isCompleteRegistrationUser } from '@/rules/accounts';
import type { CountryCode } from '@/rules/countries';
import { registrationDetails, type RegistrationForm } from '@/rules/registration';

import { useAdoptAccount } from './signInRoad';

/**
 * Opens an account and signs in to it. A reply can get lost on the way, and the sign-in can fail after the
 * account was opened: the next try with the same form then only signs in.
 */
export function useRegister(country: CountryCode) {
  const { locale } = useContentConfig();
  const adoptAccount = useAdoptAccount();
  const sentForm = useRef('');

  return async function register(
    phone: string,
    form: RegistrationForm,
  ): Promise<'signed-in' | 'number-taken'> {
    const hasAccount = async () => (await checkPhone(phone)).exists === true;
    const details = { phone, preferredLanguage: locale, ...registrationDetails(form, country) };
    const thisForm = JSON.stringify([phone, form]);
    const isOpened = sentForm.current === thisForm && (await hasAccount());
    if (!isOpened) {
      const { username, nidaNumber, identityNumber } = details;
      try {
        await validateRegistration({ phone, username, country, nidaNumber, identityNumber });
      } catch (refusal) {
        if (!isTransientSessionError(refusal) && (await hasAccount())) return 'number-taken';
        throw refusal;
      }
      sentForm.current = thisForm;
      await registerPinAccount(details);
    }
    const result = await loginWithPin({ phone, pin: form.pin });
    if (result.requiresPinChange || !isCompleteRegistrationUser(result.account)) {
      throw new Error(localizedCopy('deep.1cb35d8f40be'));
    }
    await adoptAccount(result);
    return 'signed-in';
  };
}
