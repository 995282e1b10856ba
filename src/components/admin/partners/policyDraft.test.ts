/*
 * Checks how typed rates become basis points and how added months continue the day ranges.
 */
import { FIRST_MONTHS, monthsToSend, percentInput, withMonthMore } from './policyDraft';

test.each([
  ['12.5', 1250],
  ['12,5', 1250],
  ['150', 10_000],
  ['', 0],
  ['.', 0],
  ['7.', 700],
  ['33.339', 3333],
])('a rate typed as "%s" is %i basis points', (typed, rateBps) => {
  // Runs the text through percentInput first, as the editor does, so the cap and the cut to two
  // decimals are covered as well.
  const [month] = monthsToSend([{ ...FIRST_MONTHS[0]!, percent: percentInput(typed) }]);
  expect(month).toEqual({ monthNumber: 1, fromDay: 0, toDay: 30, rateBps });
});

test('each month more begins the day after the last', () => {
  // The first three months are given; slice leaves the two added.
  const [fourth, fifth] = withMonthMore(withMonthMore(FIRST_MONTHS)).slice(3);
  expect(fourth).toMatchObject({ monthNumber: 4, fromDay: 91, toDay: 120 });
  expect(fifth).toMatchObject({ monthNumber: 5, fromDay: 121, toDay: 150 });
});
