import { formatCurrency } from '@/api/userCurrency';
import type { SummaryRow } from '@/components/SummaryCard';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';

type Cost = {
  /** Whole TZS, like the fee. */
  amount: number;
  fee: number;
  free?: boolean;
  /** The amount as the buyer typed it in their own currency. */
  typed?: number;
};

/** Price, fee and total in the buyer's currency. */
export function useCostRows(): (cost: Cost) => SummaryRow[] {
  const { t } = useContentConfig();
  const { currency, fractionDigits, localPerTzs, format, toLocal, toCanonicalTzs } = useUserCurrency();
  const written = (local: number) =>
    localPerTzs > 0 ? formatCurrency(local, currency, fractionDigits) : '…';

  return ({ amount, fee, free, typed = 0 }) => {
    // On the way to whole shillings and back it may come out one off. At another rate than then it says nothing.
    const price = toCanonicalTzs(typed) === amount ? typed : toLocal(amount);
    // Each rounded by itself, the rows would not always add up.
    const localFee = Math.max(0, toLocal(amount + fee) - price);
    return [
      { label: t('uiCopy.kiasiKd46042'), value: written(price) },
      { label: t('uiCopy.adaYaUlinziKe2307c'), value: free ? 'BURE 🎉' : written(localFee), accent: free },
      { label: t('uiCopy.jumlaK3cb633'), value: format(amount + fee), total: true },
    ];
  };
}
