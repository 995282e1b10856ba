import { readTime } from '@/rules/time';

import { localizedLocaleTag, type CopyLanguage } from './localizedCopy';

/** Keeps a line as high as with words, until they are known. */
export const NO_TEXT = '\u00A0';

/** An amount as people write money: whole amounts plain, others with both decimals, or as many as are asked for. */
export function writtenAmount(
  amount: number,
  decimals = Math.round(amount * 100) % 100 === 0 ? 0 : 2,
  language?: CopyLanguage,
): string {
  const make = (locale: string) =>
    new Intl.NumberFormat(locale, { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
  return formatter(`amount${decimals}`, make, language).format(amount);
}

/** Shillings; what is no number counts as none. */
export const tzs = (amount: unknown) => `TZS ${writtenAmount(Number(amount) || 0)}`;

/** For amounts that are whole by their nature. */
export const wholeTzs = (amount: unknown) => tzs(Math.round(Number(amount) || 0));

/** A count or a measure, with the decimals that it has, three at most; what is no number counts as none. */
export const writtenQuantity = (quantity: unknown) =>
  formatter('quantity', (locale) => new Intl.NumberFormat(locale)).format(Number(quantity) || 0);

/** A phone number in groups, so that a wrong digit is seen. It stays on one line. */
export const writtenPhone = (phone: string) => phone.replace(/\B(?=(\d{3})+$)/g, '\u00A0');

// Field by field: not every phone knows the short names for whole styles.
const DAY = { day: '2-digit', month: 'short', year: 'numeric' } as const;
const TIME = { hour: '2-digit', minute: '2-digit' } as const;
const MINUTE = { ...DAY, ...TIME } as const;
const SECOND = {
  day: 'numeric',
  month: 'numeric',
  year: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
} as const;

/** A local day, hour and minute, or what stands for "not known". */
export const writtenMoment = (value: unknown, otherwise = '—') =>
  written(value, 'minute', MINUTE) ?? otherwise;

/** As receipts name a moment. */
export const writtenSecond = (value: unknown, otherwise: string) =>
  written(value, 'second', SECOND) ?? otherwise;

/** The local hour and minute, after the day unless that is today; empty when the moment is not known. */
export function writtenTime(value: unknown): string {
  const time = readTime(value);
  const isToday = time !== null && new Date(time).toDateString() === new Date().toDateString();
  return (isToday && written(time, 'time', TIME)) || writtenMoment(time, '');
}

export const writtenDay = (value: unknown, otherwise = '—') => written(value, 'day', DAY) ?? otherwise;

/** A calendar day, given as YYYY-MM-DD: the same one wherever the phone is. */
export function formatHealthDate(day: string | null | undefined): string {
  const noon = Date.parse(`${day}T12:00:00Z`);
  if (Number.isNaN(noon)) return '—';
  return formatter('calendar day', (locale) => {
    return new Intl.DateTimeFormat(locale, {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
      timeZone: 'UTC',
    });
  }).format(noon);
}

/** From one such day to another; a line that is too short breaks between them. */
export const writtenDays = (from: string | null, to: string | null) =>
  [from, to].map((day) => formatHealthDate(day).replaceAll(' ', '\u00A0')).join(' – ');

/** The month of such a day, in full. */
export function writtenMonth(day: string): string {
  const month = formatter('month', (locale) => {
    return new Intl.DateTimeFormat(locale, { month: 'long', year: 'numeric', timeZone: 'UTC' });
  }).format(Date.parse(day));
  return month.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

/** A day in numbers alone. */
export const writtenShortDay = (value: unknown, otherwise: string) =>
  written(value, 'short day', {}) ?? otherwise;

function written(value: unknown, name: string, parts: Intl.DateTimeFormatOptions): string | null {
  const time = readTime(value);
  if (time === null) return null;
  return formatter(name, (locale) => new Intl.DateTimeFormat(locale, parts)).format(time);
}

// A phone takes a millisecond to make a formatter, and a list shows dozens of prices and dates.
const formatters = new Map<string, unknown>();
let minuteOfMaking = 0;

function formatter<Format>(name: string, make: (locale: string) => Format, language?: CopyLanguage): Format {
  // Each stays in the zone in which it was made, and people travel. A date's own offset would not tell: on phones,
  // it is that of the app's start.
  const minute = Math.floor(Date.now() / 60_000);
  if (minute !== minuteOfMaking) formatters.clear();
  minuteOfMaking = minute;
  const locale = localizedLocaleTag(language);
  const key = `${locale} ${name}`;
  if (!formatters.has(key)) formatters.set(key, make(locale));
  return formatters.get(key) as Format;
}
