/*
 * Checks heading case, including texts left alone: a lone word in capitals, even a hyphenated one,
 * and "12:30", which has no letters to change.
 */
import { normalizeHeadingCase } from './headingCase';

test.each([
  ['MAKTABA YA AFYA NA MAISHA', 'Maktaba Ya Afya Na Maisha'],
  ['ZUIA KU-CREATE ORDER', 'Zuia Ku-Create Order'],
  ['START 7 DAYS', 'Start 7 Days'],
  ['NG’OMBE WA MAZIWA', 'Ng’ombe Wa Maziwa'],
  ['dashboard', 'Dashboard'],
  ['PIN', 'PIN'],
  ['KU-CREATE', 'KU-CREATE'],
  ['  Malipo   ya mapato ', 'Malipo ya mapato'],
  ['12:30', '12:30'],
  [undefined, ''],
])('%s is shown as %s', (text, shown) => {
  expect(normalizeHeadingCase(text)).toBe(shown);
});
