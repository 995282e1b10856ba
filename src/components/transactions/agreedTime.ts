import type { ServiceDetails } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import type { DurationOption } from '@/rules/serviceDuration';

/** How a time is named on the transaction, in the words of whoever writes it. */
export function completionLabel(option: DurationOption, days: number | string): string {
  return option === 'tomorrow' ? 'Kesho' : inDays(option === 'today' ? 0 : Number(days));
}

/** The agreed time in the reader's language; the label on the transaction is for transactions without a number of days. */
export function agreedTime({ completionDurationDays, completionDurationLabel }: Partial<ServiceDetails>) {
  return completionDurationDays === undefined ? completionDurationLabel : inDays(completionDurationDays);
}

function inDays(days: number): string {
  if (days === 0) return localizedCopy('lit.cfaf50ac37');
  return days === 1 ? localizedCopy('res.c5c3bad0e61c') : localizedCopy('res.7926475e68a0', { v0: days });
}
