/*
 * Checks who counts as fully registered, which name a person is shown and greeted by, and what
 * `toAppUser` lets through from an account.
 */
import type { Account } from '@/api/accounts';

import { firstNameOf, isCompleteRegistrationUser, toAppUser } from './accounts';

/**
 * Complete in every respect, so in the cases below a result of false is due to the fields that the
 * case changes.
 */
const account: Account = {
  id: 'asha',
  fullName: 'Asha Juma',
  profileName: '',
  username: 'asha.juma',
  country: 'TZ',
  preferredLanguage: 'sw',
  phone: '+255712000001',
  role: 'user',
  registrationAgentActive: false,
  verified: false,
  trustScore: 0,
  payoutConfigured: false,
  registrationComplete: true,
  pinConfigured: true,
};

// The name between blanks is trimmed to two characters, one below the minimum of three. The short
// Tanzanian number has eleven digits, which would do for a foreign one, but after +255 exactly
// nine are required, the first being 6 or 7.
test.each<[string, Partial<Account>, boolean]>([
  ['a person with a Tanzanian number', {}, true],
  ['a person with a foreign number', { phone: '+12025550123' }, true],
  ['an agent', { role: 'agent' }, true],
  ['a deleted account', { deleted: true }, false],
  ['an unfinished registration', { registrationComplete: false }, false],
  ['no PIN', { pinConfigured: false }, false],
  ['a name of two letters between blanks', { fullName: ' Jo ' }, false],
  ['a Tanzanian landline', { phone: '+255222000001' }, false],
  ['a Tanzanian number that is a digit short', { phone: '+25571200000' }, false],
  ['a country code that begins with 0', { phone: '+0712000001' }, false],
  ['an administrator without phone and PIN', { role: 'admin', phone: '', pinConfigured: false }, true],
  ['a deleted administrator', { role: 'admin', deleted: true }, false],
])('registration is complete: %s', (_case, fields, complete) => {
  expect(isCompleteRegistrationUser({ ...account, ...fields })).toBe(complete);
});

// The shown name is the first that is not blank of profile, business and full name, while the
// greeting uses the full name alone. A blank full name therefore greets with 'Mtumiaji' even where
// a business name is shown.
test.each<[Partial<Account>, string, string]>([
  [{ profileName: 'Mama Neema', businessName: 'Duka la Asha' }, 'Mama Neema', 'Asha'],
  [{ profileName: '  ', businessName: ' Duka la Asha ' }, 'Duka la Asha', 'Asha'],
  [{}, 'Asha Juma', 'Asha'],
  [{ fullName: ' ', businessName: 'Vikapu Bora' }, 'Vikapu Bora', 'Mtumiaji'],
  [{ fullName: '' }, 'Mtumiaji', 'Mtumiaji'],
])('a person goes by one name, and is greeted by their own: %j', (names, shown, greeted) => {
  const user = toAppUser({ ...account, ...names });
  expect(user).toMatchObject({ fullName: shown, profileName: shown });
  expect(firstNameOf(user)).toBe(greeted);
});

test('only a plain true makes a registration agent, and only agents keep a role', () => {
  // The cast is needed because `Account` does not allow these values. The text 'true' is not the
  // boolean, and `pin` is lost because fields are copied by name.
  const odd = {
    ...account,
    role: 'admin',
    registrationAgentActive: 'true',
    pin: '4821',
  } as unknown as Account;
  const user = toAppUser(odd);
  expect(user).toMatchObject({ role: 'user', registrationAgentActive: false });
  expect(user).not.toHaveProperty('pin');
});
