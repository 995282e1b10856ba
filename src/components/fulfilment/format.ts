import { localizedLocaleTag } from '@/content/localizedCopy';
import { readTime } from '@/rules/time';

export const tzs = (amount: number | null | undefined) =>
  `TZS ${(Number(amount) || 0).toLocaleString(localizedLocaleTag())}`;

/** A local date and time, or what stands for "not known". */
export function dateTime(value: unknown, otherwise = '—'): string {
  const time = readTime(value);
  if (time === null) return otherwise;
  return new Date(time).toLocaleString(localizedLocaleTag(), {
    day: '2-digit',
    month: 'short',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
}
