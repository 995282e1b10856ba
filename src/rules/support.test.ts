import { containsSecretCredential } from './support';

test.each([
  ['sim pin 1234', true],
  ['PIN ya Vumaro ni 4821', true],
  ['nenosiri: abcd', true],
  ['Payment PIN=99887', true],
  ['My password is forgotten', true],
  ['Nimesahau PIN 1234', false],
  ['sim pin 123456789', false],
  ['Sikumbuki nenosiri langu', false],
])('the guard reads "%s"', (text, secret) => {
  expect(containsSecretCredential(text)).toBe(secret);
});
