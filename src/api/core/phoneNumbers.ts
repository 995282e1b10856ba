import { localizedCopy } from '@/content/localizedCopy';
import { countryNameKey } from '@/rules/countries';
import { readLoginPhone, readPhone, type PhoneReading } from '@/rules/phones';

/** The typed number in international form, as the service takes it; raises a message for the person. */
export function normalizePhoneForRegistrationCountry(text: string, countryCode: string): string {
  return phoneOrRaise(readPhone(text, countryCode));
}

export const normalizeTanzaniaPhone = (text: string) => phoneOrRaise(readPhone(text, 'TZ'));

/** At sign-in no country has been chosen: Tanzanian unless typed with a calling code. */
export const normalizeLoginPhone = (text: string) => phoneOrRaise(readLoginPhone(text));

function phoneOrRaise({ phone, problem }: PhoneReading): string {
  if (!problem) return phone;
  const { key, country } = problem;
  throw new Error(localizedCopy(key, { v0: country && localizedCopy(countryNameKey(country)) }));
}
