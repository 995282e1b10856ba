/*
 * Runs the phone rules over tables of typed texts: strict reading for one country, looser reading
 * at sign-in, numbers picked out of pasted text, and the helpers of input fields. A reading holds
 * either a phone or a problem, so many tables compare one expected string with whichever is there.
 */
import {
  couldBeForeignPhone,
  isDeliveryPhone,
  isOwnPhoneElsewhere,
  nationalDigits,
  phoneInput,
  phonesIn,
  phonesMeantBy,
  readLoginPhone,
  readOwnPhone,
  readPhone,
} from './phones';

// Length decides whether leading digits are a calling code: 255712345678 leaves nine digits and
// loses its 255, while 25571234567 would leave eight, so it stays whole and is too long. A leading
// 00 always means a calling code, which makes 00712345678 a number of another country.
test.each([
  ['TZ', '0712 345 678', '+255712345678'],
  ['TZ', '712345678', '+255712345678'],
  ['TZ', '255712345678', '+255712345678'],
  ['TZ', '(0712) 345-678', '+255712345678'],
  ['TZ', '00255 712 345 678', '+255712345678'],
  ['TZ', '+255 0712 345 678', '+255712345678'],
  ['TZ', '2550712345678', '+255712345678'],
  ['TZ', '+255 0712 345 67', 'wrongLength'],
  ['TZ', '\u202a0712 345 678\u202c', '+255712345678'],
  ['TZ', '0812345678', 'notMobile'],
  ['TZ', '07123456789', 'wrongLength'],
  ['TZ', '25571234567', 'wrongLength'],
  ['TZ', '+254712345678', 'otherCountry'],
  ['TZ', '00712345678', 'otherCountry'],
  ['TZ', '0712abc345', 'unreadable'],
  ['TZ', '٠٧١٢٣٤٥٦٧٨', 'unreadable'],
  ['TZ', '  ', 'unreadable'],
  ['ke ', '0712345678', '+254712345678'],
  ['US', '2025550123', '+12025550123'],
  ['CA', '12025550123', '+12025550123'],
  // These begin like the codes of South Africa and the United Kingdom.
  ['US', '2705550123', '+12705550123'],
  ['US', '4405550123', '+14405550123'],
  ['XX', '0712345678', 'unknownCountry'],
])('a number of %s typed as "%s" reads as %s', (country, typed, expected) => {
  const { phone, problem } = readPhone(typed, country);
  expect(phone ?? problem?.reason).toBe(expected);
});

// Only + or 00 opens the way to other countries here. 2025550123 has neither, so it is read as
// Tanzanian and is one digit too long; +0712345678 fails because no calling code begins with 0.
test.each([
  ['0712345678', '+255712345678'],
  ['+44 20 7946 0000', '+442079460000'],
  ['00254712345678', '+254712345678'],
  ['+254 0712 345 678', '+254712345678'],
  ['00254-0712-345-678', '+254712345678'],
  ['+44 (0)20 7946 0000', '+442079460000'],
  // In Italy and Ivory Coast the 0 belongs to the number.
  ['+39 06 1234 5678', '+390612345678'],
  ['+225 07 12 34 56 78', '+2250712345678'],
  ['\u202a+254 712 345 678\u202c', '+254712345678'],
  ['+255812345678', 'notMobile'],
  ['+0712345678', 'unreadable'],
  ['2025550123', 'wrongLength'],
  ['', 'unreadable'],
])('at sign-in "%s" reads as %s', (typed, expected) => {
  const { phone, problem } = readLoginPhone(typed);
  expect(phone ?? problem?.reason).toBe(expected);
});

// Somebody registered in Kenya may add a Tanzanian number, but not the other way round: only a
// written 255 overrules the country of registration.
test.each([
  ['KE', '0712345678', '+254712345678'],
  ['KE', '+254712345678', '+254712345678'],
  ['KE', '00255 712 345 678', '+255712345678'],
  ['TZ', '0712345678', '+255712345678'],
  ['TZ', '+254712345678', 'otherCountry'],
])('a further number of somebody in %s typed as "%s" reads as %s', (country, typed, expected) => {
  const { phone, problem } = readOwnPhone(typed, country);
  expect(phone ?? problem?.reason).toBe(expected);
});

// Everything but digits and + is dropped before the split, so names and separators do not matter.
// Two numbers must fill the text exactly; eleven digits or three numbers match nothing and yield
// an empty list.
test.each([
  ['0712 000 002 Baraka', ['+255712000002']],
  ['0712 000 002 / 0754 111 222', ['+255712000002', '+255754111222']],
  ['+255 712 000 002 au 0754 111 222', ['+255712000002', '+255754111222']],
  // Fields join the lines of what is pasted.
  ['07120000020754111222', ['+255712000002', '+255754111222']],
  ['+254 722 111 222, +254 733 111 222', ['+254722111222', '+254733111222']],
  ['+254 0722 111 222, +254 0733 111 222', ['+254722111222', '+254733111222']],
  ['0712 000 0021', []],
  ['0712 000 002, 0754 111 222, 0713 555 666', []],
])('"%s" names the numbers %j', (text, phones) => {
  // Each candidate is read twice, as at sign-in and as a number of the own country, so the same
  // phone can come back twice; the set removes that.
  expect([...new Set(phonesIn(text, 'TZ'))]).toEqual(phones);
});

test.each([
  ['0712 000 002', '+255712000002'],
  ['+255 0712 000 002', '+255712000002'],
  ['254 0712 000 006', '+254712000006'],
])('an administrator who types "%s" means %s', (typed, phone) => {
  // The other of the two guesses is often no real number: "0712 000 002" also gives +0712000002.
  expect(phonesMeantBy(typed)).toContain(phone);
});

test('a field for a number keeps a copied one whole', () => {
  // The hidden sign and the space must go before the cut to 16 characters, which this number fills
  // exactly.
  expect(phoneInput('\u202a +255 712 345 678\u202c')).toBe('+255 712 345 678');
});

// Without its 255, the fourth number is 071234567: nine digits, but beginning with 0, so one is
// missing.
test.each([
  ['0712 345 678', true],
  ['+255 712 345 678', true],
  ['712345678', true],
  ['+255 0712 345 67', false],
  ['07123456789', false],
])('an agent can call "%s": %s', (typed, callable) => {
  expect(isDeliveryPhone(typed)).toBe(callable);
});

test('a national number of another country is told from a mistyped text', () => {
  expect(['2025550123', '0712abc345', '0712345', ''].map(couldBeForeignPhone)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

// The code is removed only when there are more digits than a national number has. A lone 255
// therefore stays, as it may be the start of a number still being typed.
test.each([
  ['0754 123 456', '754123456'],
  ['+255754123456', '754123456'],
  ['00255 0754123456', '754123456'],
  ['255', '255'],
  ['75412345678', '754123456'],
])('behind a fixed +255, "%s" is %s', (typed, digits) => {
  expect(nationalDigits(typed, '+255', 9)).toBe(digits);
});

// The fourth row is false because the phone itself is among the person's own numbers, which
// outweighs the Kenyan one with the same digits. In the second, the British number is one digit
// longer, so a matching beginning is enough.
test.each([
  ['+255772123456', ['+256772123456'], true],
  ['+255712345678', ['+447123456789'], true],
  ['+255712345678', ['+255754000000', '+254712345678'], true],
  ['+255712345678', ['+255712345678', '+254712345678'], false],
  ['+255712345678', ['+256772123456'], false],
])('%s, typed by somebody with %p, is their own number in another country: %p', (phone, own, elsewhere) => {
  expect(isOwnPhoneElsewhere(phone, own)).toBe(elsewhere);
});
