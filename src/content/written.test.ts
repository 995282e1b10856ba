import { setLocalizedCopyLocale } from './localizedCopy';
import { writtenTime } from './written';

afterEach(() => {
  jest.useRealTimers();
  setLocalizedCopyLocale('sw');
});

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
