import type { Transaction } from '@/api/transactions';
import type { SummaryRow } from '@/components/SummaryCard';
import { tzs } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** What is left of the sum for the seller, and what goes off; none once the money went back. */
export function usePayoutRows(transaction: Transaction): SummaryRow[] {
  const { t } = useContentConfig();
  const { status, amount = 0, sellerPayoutFee = 0, sellerNetAmount, deliveryMode } = transaction;
  if (status === 'refunded' || status === 'cancelled') return [];
  const net = sellerNetAmount ?? amount;
  const fare = deliveryMode === 'vumaro_assisted' ? amount - sellerPayoutFee - net : 0;
  return [
    { label: t('uiCopy.adaYaKupokeaMalipoKb07047'), value: tzs(sellerPayoutFee) },
    ...(fare > 0 ? [{ label: t('delivery.seller.fareLabel'), value: tzs(fare) }] : []),
    { label: t('uiCopy.kiasiUtakachopokeaKcf24f1'), value: tzs(net), total: true },
  ];
}
