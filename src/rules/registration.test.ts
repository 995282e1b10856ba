/*
 * Table tests take the form through its three stages: what a field keeps of typed text, which
 * field holds the form up, and what is handed over for sending. The checks of the whole form start
 * from one form that passes for TZ, so a row names only what it changes.
 */
import {
  EMPTY_REGISTRATION,
  registrationDetails,
  registrationProblem,
  tidyRegistrationField,
  type RegistrationField,
  type RegistrationForm,
} from './registration';

/**
 * The email has outer spaces and capitals, and passes only because the check cleans it first.
 */
const FILLED: RegistrationForm = {
  ...EMPTY_REGISTRATION,
  firstName: 'Asha',
  lastName: 'Two words',
  identityNumber: '19900101123456789012',
  email: ' Asha@Example.com ',
  pin: '4321',
  confirmPin: '4321',
};

// Unwanted characters go before the cut to length: '12a345' becomes 12345 and then 1234.
test.each<[RegistrationField, string, 'TZ' | 'KE', string]>([
  ['firstName', 'tEST', 'TZ', 'Test'],
  ['identityNumber', '1990-0101 x', 'TZ', '19900101'],
  ['identityNumber', 'ab 12', 'KE', 'AB 12'],
  ['referralCode', 'best-1', 'TZ', 'BEST1'],
  ['pin', '12a345', 'TZ', '1234'],
  ['businessName', 'mama Ntilie', 'TZ', 'mama Ntilie'],
])('%s typed as "%s" in %s holds "%s"', (field, typed, country, held) => {
  expect(tidyRegistrationField(field, typed, country)).toBe(held);
});

// 'A ' fails in KE although two characters were typed, since only one is left after trimming. With
// '432' the repetition differs too, but the length of the PIN is checked earlier.
test.each<[Partial<RegistrationForm>, 'TZ' | 'KE', RegistrationField | undefined]>([
  [{}, 'TZ', undefined],
  [{ email: '' }, 'TZ', undefined],
  [{ firstName: ' A ' }, 'TZ', 'firstName'],
  [{ lastName: '' }, 'TZ', 'lastName'],
  [{ identityNumber: '1990010112345678901' }, 'TZ', 'identityNumber'],
  [{ identityNumber: 'A1' }, 'KE', undefined],
  [{ identityNumber: 'A ' }, 'KE', 'identityNumber'],
  [{ email: 'asha@example' }, 'TZ', 'email'],
  [{ pin: '432' }, 'TZ', 'pin'],
  [{ pin: '1234', confirmPin: '1234' }, 'TZ', 'pin'],
  [{ confirmPin: '4322' }, 'TZ', 'confirmPin'],
])('a form with %j in %s is held up by %s', (changed, country, field) => {
  // A form without a problem gives null, which the optional access turns into the undefined of the
  // rows.
  expect(registrationProblem({ ...FILLED, ...changed }, country)?.field).toBe(field);
});

test('the service gets the names joined, a username made from them and the identity number of the country', () => {
  // Only the listed members are compared; others, such as the PIN, may be present.
  expect(registrationDetails(FILLED, 'TZ')).toMatchObject({
    fullName: 'Asha Two words',
    username: 'asha.twowords',
    email: 'asha@example.com',
    nidaNumber: '19900101123456789012',
  });
  expect(registrationDetails({ ...FILLED, identityNumber: ' ab  12 ' }, 'KE')).toMatchObject({
    identityNumber: 'AB 12',
  });
});
