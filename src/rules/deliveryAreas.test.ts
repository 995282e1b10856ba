/*
 * Checks how typed places are merged into a list and how an agent's areas are matched with a
 * place.
 */
import { mergeAreaTags, servesPlace } from './deliveryAreas';

test('places typed in one go are taken once each, as they are written, up to the cap', () => {
  const typed = ' Mbezi  Beach, Kibamba;dar-es-salaam\nkibamba, x, 123, ' + 'y'.repeat(101);
  expect(mergeAreaTags(['Dar es Salaam'], typed, 30)).toEqual([
    'Dar es Salaam',
    'Mbezi Beach',
    'Kibamba',
    '123',
  ]);
  // "Mbezí" has the key of "Mbezi", and the cap counts places already held, so Ubungo no longer
  // fits.
  expect(mergeAreaTags(['Mbezi'], 'Mbezí, Ilala, Temeke, Ubungo', 3)).toEqual(['Mbezi', 'Ilala', 'Temeke']);
});

test.each([
  ['Kariakoo', 'kariakoo, Dar es Salaam', true],
  ['Dodoma Mjini', 'Dodoma', true],
  ['Mbeya', 'Mbeyani', false],
  ['Mwanza', '  ', false],
])('an agent for %p serves %p: %p', (area, place, serves) => {
  expect(servesPlace(['Tanga', area], place)).toBe(serves);
});
