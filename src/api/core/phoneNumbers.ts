import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { countryNameKey } from '@/rules/countries';
import {
  readLoginPhone,
  readOwnPhone,
  readPhone,
  type PhoneProblem,
  type PhoneReading,
} from '@/rules/phones';

const PROBLEMS: Record<PhoneProblem['reason'], CopyKey> = {
  unknownCountry: 'deep.90ce1b5b66bd',
  unreadable: 'deep.cbba600973d1',
  otherCountry: 'deep.8bb0ea8ebf35',
  wrongLength: 'deep.8f6a84410980',
  notMobile: 'deep.bc02fb6f32cf',
};

/** The typed number in international form, as the service takes it; raises a message for the person. */
export function normalizePhoneForRegistrationCountry(text: string, countryCode: string): string {
  return phoneOrRaise(readPhone(text, countryCode));
}

export const normalizeTanzaniaPhone = (text: string) => phoneOrRaise(readPhone(text, 'TZ'));

/** At sign-in no country has been chosen: Tanzanian unless typed with a calling code. */
export const normalizeLoginPhone = (text: string) => phoneOrRaise(readLoginPhone(text));

/** A number that somebody adds to their account. */
export const normalizeOwnPhone = (text: string, ownCountry: string) =>
  phoneOrRaise(readOwnPhone(text, ownCountry));

function phoneOrRaise({ phone, problem }: PhoneReading): string {
  if (!problem) return phone;
  const { reason, country } = problem;
  throw new Error(localizedCopy(PROBLEMS[reason], { v0: country && localizedCopy(countryNameKey(country)) }));
}
