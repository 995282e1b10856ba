/*
 * Checks that a message's time carries its day unless that is today, and that cached formatters do
 * not outlive a change of time zone.
 */
import { setLocalizedCopyLocale } from './localizedCopy';
import { writtenMoment, writtenTime } from './written';

// The language and the spied Intl are shared, so whatever stayed changed would reach the next
// test.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  setLocalizedCopyLocale('sw');
});

// The dates are local, so the rows hold in any zone. 23:55 is less than eleven hours before 10:30
// and still gets its day: the calendar decides, not the time elapsed.
test.each([
  ['this morning', new Date(2026, 11, 24, 0, 5), '00:05'],
  ['last night', new Date(2026, 11, 23, 23, 55), '23 Dec 2026, 23:55'],
  ['a year ago', new Date(2025, 11, 24, 10, 0), '24 Dec 2025, 10:00'],
  ['nobody knows when', undefined, ''],
])('the time of a message from %s', (_when, at, text) => {
  jest.useFakeTimers({ now: new Date(2026, 11, 24, 10, 30) });
  setLocalizedCopyLocale('en');
  expect(writtenTime(at)).toBe(text);
});

test('after a journey, an open app writes times as clocks show them there', () => {
  jest.useFakeTimers({ now: Date.parse('2026-12-24T07:30:00Z') });
  setLocalizedCopyLocale('en');
  let timeZone = 'Africa/Dar_es_Salaam';
  const { DateTimeFormat } = Intl;
  // Reads timeZone anew for each formatter. The real constructor was taken out beforehand, or the
  // mock would call itself.
  jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((locale, parts) => new DateTimeFormat(locale, { timeZone, ...parts }));
  const paidAt = '2026-12-24T07:00:00Z';
  expect(writtenMoment(paidAt)).toBe('24 Dec 2026, 10:00');
  timeZone = 'Africa/Kinshasa';
  // A new minute empties the formatter cache; without this step the formatter made at UTC+3 would
  // still write 10:00.
  jest.advanceTimersByTime(60_000);
  expect(writtenMoment(paidAt)).toBe('24 Dec 2026, 08:00');
});
