import { useRef } from 'react';

import { checkPhone, validateRegistration } from '@/api/accounts';
import { registerPinAccount } from '@/api/pinAuth';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { CountryCode } from '@/rules/countries';
import { registrationDetails, type RegistrationForm } from '@/rules/registration';

/**
 * Opens an account. The service's answer can get lost, and the sign-in that follows can fail: when the same form
 * is sent again, the account that is there already counts as opened.
 */
export function useOpenAccount(country: CountryCode) {
  const { locale } = useContentConfig();
  const sentForm = useRef('');

  return async (phone: string, form: RegistrationForm) => {
    const thisForm = JSON.stringify([phone, form]);
    if (sentForm.current === thisForm && (await checkPhone(phone)).exists === true) return;

    const details = { phone, preferredLanguage: locale, ...registrationDetails(form, country) };
    const { username, nidaNumber, identityNumber } = details;
    await validateRegistration({ phone, username, country, nidaNumber, identityNumber });
    sentForm.current = thisForm;
    await registerPinAccount(details);
  };
}
