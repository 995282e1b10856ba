import type { Transaction } from '@/api/transactions';
import SummaryCard, { type SummaryRow } from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';

/** How the seller described the goods when they were ordered, and what was promised with them. */
export default function SellersWords({ transaction }: { transaction: Transaction }) {
  const rows = sellersWords(transaction);
  return rows.length ? <SummaryCard rows={rows} /> : null;
}

/** The same as a row among others; none where the seller said nothing. */
export function sellersWords({ descriptionAtOrder, freeShippingAtOrder }: Transaction): SummaryRow[] {
  const promise = freeShippingAtOrder && `🚚 ${localizedCopy('product.freeShipping')}`;
  const value = [promise, descriptionAtOrder].filter(Boolean).join('\n');
  return value ? [{ label: localizedCopy('transaction.sellersWords'), value, long: true }] : [];
}
