import { writtenQuantity } from '@/content/written';

/** Money on the earnings screens: never less than none. */
export const earned = (amount: unknown) => `TZS ${writtenQuantity(Math.max(0, Number(amount) || 0))}`;
