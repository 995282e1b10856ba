/*
 * Checks that accents, capitals and hyphens do not hinder a match, and that unknown or blank names
 * give null.
 */
import { categoryKindOf } from './categoryKinds';

test.each([
  ['Électronique', 'electronics'],
  ['Home Electronics', 'electronics'],
  ['UREMBO', 'beauty'],
  ['E-Books', 'books'],
  ['Vyakula', null],
  [' ', null],
])('the category %p is shown as %p', (name, kind) => {
  expect(categoryKindOf(name)).toBe(kind);
});
