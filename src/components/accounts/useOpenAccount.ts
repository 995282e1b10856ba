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
  const checked = useRef<{ details: string; answer: Promise<unknown> } | null>(null);

  /** Fails when the service does not take these details; an answer that is there, or on its way, counts again. */
  function check(phone: string, form: RegistrationForm): Promise<unknown> {
    const { username, nidaNumber, identityNumber } = registrationDetails(form, country);
    const asked = { phone, username, country, nidaNumber, identityNumber };
    const details = JSON.stringify(asked);
    if (checked.current?.details === details) return checked.current.answer;
    const answer = validateRegistration(asked);
    checked.current = { details, answer };
    answer.catch(() => (checked.current = null));
    return answer;
  }

  async function open(phone: string, form: RegistrationForm) {
    const thisForm = JSON.stringify([phone, form]);
    if (sentForm.current === thisForm && (await checkPhone(phone)).exists === true) return;

    await check(phone, form);
    sentForm.current = thisForm;
    await registerPinAccount({
      phone,
      preferredLanguage: locale,
      ...registrationDetails(form, country),
    });
  }

  return { check, open };
}
