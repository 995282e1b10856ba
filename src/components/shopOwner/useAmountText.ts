import { formatCurrency } from '@/api/userCurrency';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { amountOf } from '@/rules/productForm';

/** A typed amount as text, in the money in which the seller types. */
export function useAmountText() {
  const { currency, fractionDigits } = useUserCurrency();
  return (typed: string) => formatCurrency(amountOf(typed), currency, fractionDigits);
}
