import { useRef } from 'react';

import { checkPhone, validateRegistration } from '@/api/accounts';
import { isRefusal } from '@/api/core/client';
import { sendSurely } from '@/api/core/sendSurely';
import { registerPinAccount } from '@/api/pinAuth';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { CountryCode } from '@/rules/countries';
import { registrationDetails, type RegistrationForm } from '@/rules/registration';

/**
 * Opens an account. The service's answer can get lost, and the sign-in that follows can fail: the account that is there
 * already then counts as opened, also when the person has changed the form meanwhile.
 */
export function useOpenAccount(country: CountryCode) {
  const { locale } = useContentConfig();
  const sent = useRef<{ phone: string; pin: string } | null>(null);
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

  /** Gives back the PIN of the account, which may be the one of an earlier try. */
  async function open(phone: string, form: RegistrationForm): Promise<string> {
    const isThere = async () => (await checkPhone(phone)).exists === true;
    if (sent.current?.phone === phone && (await isThere())) return sent.current.pin;

    await check(phone, form);
    sent.current = { phone, pin: form.pin };
    const details = { phone, preferredLanguage: locale, ...registrationDetails(form, country) };
    try {
      await sendSurely<unknown>(() => registerPinAccount(details), isThere);
    } catch (error) {
      if (isRefusal(error)) sent.current = null;
      throw error;
    }
    return form.pin;
  }

  return { check, open };
}
