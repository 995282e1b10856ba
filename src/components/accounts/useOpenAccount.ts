import { useRef } from 'react';

import { checkPhone, isTransientSessionError, validateRegistration } from '@/api/accounts';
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

  return async (phone: string, form: RegistrationForm): Promise<'opened' | 'number-taken'> => {
    const isTaken = async () => (await checkPhone(phone)).exists === true;
    const thisForm = JSON.stringify([phone, form]);
    if (sentForm.current === thisForm && (await isTaken())) return 'opened';

    const details = { phone, preferredLanguage: locale, ...registrationDetails(form, country) };
    const { username, nidaNumber, identityNumber } = details;
    try {
      await validateRegistration({ phone, username, country, nidaNumber, identityNumber });
    } catch (refusal) {
      if (!isTransientSessionError(refusal) && (await isTaken())) return 'number-taken';
      throw refusal;
    }
    sentForm.current = thisForm;
    await registerPinAccount(details);
    return 'opened';
  };
}
