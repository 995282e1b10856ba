/*
 * Deal numbers are read despite case, spaces or receipt prefix; "VMDEMO" has too few signs.
 */
import { transactionNumberIn } from './transactions';

test.each([
  [' vmk3p7q2wxy', 'VMK3P7Q2WXY'],
  ['VM-PAY-VMK3P7Q2WXY', 'VMK3P7Q2WXY'],
  ['vm demo 001', 'VMDEMO001'],
  ['VMDEMO', ''],
  ['Mkoba wa ngozi', ''],
])('"%s" names the deal "%s"', (typed, number) => {
  expect(transactionNumberIn(typed)).toBe(number);
});
