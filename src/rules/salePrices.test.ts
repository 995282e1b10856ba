/*
 * Checks the struck-through price and the percentage for the same item.
 */
import { getProductDiscountPercent, getProductRegularPrice } from './salePrices';

// 7,000 off 32,000 is 21.875 percent, shown as 22. The next two rows would round to 0 and 100, and
// are held at 1 and 99.
test.each([
  [{ price: 25_000, regularPrice: 32_000 }, 32_000, 22],
  [{ price: 99_900, regularPrice: 100_000 }, 100_000, 1],
  [{ price: 10, regularPrice: 100_000 }, 100_000, 99],
  [{ price: 25_000, regularPrice: 25_000 }, null, 0],
  [{ price: 0, regularPrice: 5_000 }, null, 0],
  [{ price: 25_000 }, null, 0],
])('%j strikes through %s, %i%% off', (item, regular, discount) => {
  expect([getProductRegularPrice(item), getProductDiscountPercent(item)]).toEqual([regular, discount]);
});
