/*
 * Pairs what somebody types with a seller's text, once for what must be found and once for what
 * must not, so that loosening the word forms for one list shows up in the other.
 */
import { searchFor } from './search';

test.each([
  ['mikoba', 'Mkoba wa ngozi'],
  ['vitabu', 'Kitabu cha mapishi'],
  ['vyombo', 'Chombo cha maji'],
  ['viti', 'Kiti cha plastiki'],
  ['mito', 'Mto wa kulalia'],
  ['bags', 'Bag la shule'],
  ['watches', 'Smart watch'],
  ['shoes', 'Shoe rack'],
  ['canapés', 'Un canapé'],
  ['taa za sola.', 'Taa ya sola'],
  ['cha', 'Majani ya chai'],
  ['powerbanks', 'Power bank 20,000 mAh'],
  ['20000mah', 'Power bank 20,000 mAh'],
  ['head phone 🎧', 'Headphones'],
  ['ngombe', 'Mafuta ya ng’ombe'],
  ['mchele 25kg', 'Mchele wa Kyela kilo 25'],
  ['kilombero', 'Mchele wa Kilombero'],
  ['unga kilo 25', 'Unga wa sembe kilogramu 25'],
])('"%s" finds "%s"', (typed, text) => {
  expect(searchFor(typed)(text)).toBe(true);
});

// "5kg" is read as "5" and "kg", and the 5 may not touch another digit, so "kilo 25" fails.
// "kites" shrinks to "kit", whose prefix must stay, or the lone "t" of "T-shirt" would match.
test.each([
  ['miche', 'Mchele wa Kyela'],
  ['cha', 'Asali ya nyuki'],
  ['asali', 'Rasa limau'],
  ['🎧', 'Headphones'],
  ['vyombo', 'Asali ya miombo'],
  ['vita', 'Kitambaa cha mita 5'],
  ['kites', 'T-shirt'],
  ['mchele 5kg', 'Mchele wa Kyela kilo 25'],
  ['simu 8gb', 'Simu janja 128GB'],
  ['mkoba mwekundu', 'Mkoba wa ngozi'],
])('"%s" does not find "%s"', (typed, text) => {
  expect(searchFor(typed)(text)).toBe(false);
});
