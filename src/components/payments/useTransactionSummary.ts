/*
 * Builds the rows of an order summary from a transaction: its type, the goods or service, the
 * seller and the costs. A service adds its details and a wholesale order its quantity and price
 * tier, never both. The cost rows come from useCostRows, so price, fee and total are worked out
 * there.
 */
import type { Transaction } from '@/api/transactions';
import type { SummaryRow } from '@/components/SummaryCard';
import { agreedTime } from '@/components/transactions/agreedTime';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { writtenMoment } from '@/content/written';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getTransactionType } from '@/rules/transactions';

import { useCostRows } from './useCostRows';

/** What a buyer agrees to, row by row. */
export function useTransactionSummary(transaction: Transaction): SummaryRow[] {
  const { t } = useContentConfig();
  const { currency, format } = useUserCurrency();
  const costRows = useCostRows();
  // These defaults stand in for undefined only; a null would pass through as it is.
  const { amount = 0, fee = 0, launchMode, buyerInputAmount = 0, buyerInputCurrency } = transaction;
  const service = getTransactionType(transaction) === 'service';
  const wholesale = !service && transaction.storeTypeAtOrder === 'WHOLESALE';
  // The typed amount is used only if its currency is the one now shown. Otherwise 0 goes to
  // useCostRows, which then converts the price from shillings: an amount typed in KES must not
  // appear as the same number of TZS.
  const typedHere = buyerInputCurrency?.toUpperCase() === currency;

  // A written location wins. Without one, physical_location gets its own wording and any other
  // type, even a missing one, reads as remote or digital. Without service details these rows drop
  // out, while the rest of the summary stays.
  function serviceRows(): SummaryRow[] {
    const details = transaction.serviceDetails;
    if (!details) return [];
    return [
      { label: t('uiCopy.maelezoK918148'), value: details.description ?? '', long: true },
      {
        label: t('uiCopy.mahaliKd4c9ad'),
        value:
          details.location ||
          (details.serviceLocationType === 'physical_location'
            ? localizedCopy('res.62c578eaaf4b')
            : localizedCopy('lang.delivery.remoteDigital')),
      },
      {
        label: t('uiCopy.atamalizaKf727d4'),
        value: agreedTime(details) || writtenMoment(details.expectedCompletionAt, ''),
      },
      ...(details.additionalInstructions
        ? [{ label: t('uiCopy.maelekezoKd05481'), value: details.additionalInstructions }]
        : []),
    ];
  }

  function wholesaleRows(): SummaryRow[] {
    // A tier minimum of 0 or none falls back to the minimum order: tier 0 with a minimum of 12
    // gives "12+", and neither gives "0+". The subtotal differs: a stored 0 is kept, and only a
    // missing one is replaced by the amount.
    const { saleUnitAtOrder, saleUnitOtherAtOrder, priceTierMinQuantityAtOrder, moqAtOrder } = transaction;
    const unit = wholesaleSaleUnitLabel(saleUnitAtOrder, saleUnitOtherAtOrder);
    return [
      { label: t('shops.wholesale.shopTypeLabel'), value: t('shops.wholesale.wholesaleTitle') },
      { label: t('shops.wholesale.quantityLabel'), value: `${transaction.quantity ?? 0} ${unit}` },
      {
        label: localizedCopy('tpl.684268ee0e', { v0: unit }),
        value: format(transaction.unitPriceAtOrder ?? 0),
      },
      {
        label: t('shops.wholesale.appliedTierLabel'),
        value: `${priceTierMinQuantityAtOrder || moqAtOrder || 0}+`,
      },
      { label: t('shops.wholesale.subtotalLabel'), value: format(transaction.subtotalAtOrder ?? amount) },
    ];
  }

  return [
    {
      label: t('uiCopy.ainaYaMuamalaK765809'),
      value: service ? localizedCopy('deep.8c5ba26b6270') : localizedCopy('deep.5084c8c2de1e'),
    },
    {
      label: service ? t('uiCopy.hudumaKc3cd56') : t('uiCopy.bidhaaKd4675d'),
      value: transaction.product ?? '',
    },
    ...(service ? serviceRows() : []),
    ...(wholesale ? wholesaleRows() : []),
    {
      label: service ? t('uiCopy.mtoaHudumaK433051') : t('uiCopy.muuzajiK1ca09f'),
      value: transaction.seller ?? '',
    },
    ...costRows({ amount, fee, free: launchMode, typed: typedHere ? buyerInputAmount : 0 }),
  ];
}
