import { localizedLocaleTag } from './localizedCopy';

/** An amount as people write money: whole amounts plain, others with both decimals. */
export function writtenAmount(amount: number): string {
  const cents = Math.round(amount * 100);
  const digits = cents % 100 === 0 ? 0 : 2;
  return (cents / 100).toLocaleString(localizedLocaleTag(), {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  });
}
