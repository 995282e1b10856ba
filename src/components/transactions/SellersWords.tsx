import type { Transaction } from '@/api/transactions';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';

/** How the seller described the goods when they were ordered. */
export default function SellersWords({ transaction: { descriptionAtOrder } }: { transaction: Transaction }) {
  if (!descriptionAtOrder) return null;
  const label = localizedCopy('transaction.sellersWords');
  return <SummaryCard rows={[{ label, value: descriptionAtOrder, long: true }]} />;
}
