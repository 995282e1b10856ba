/*
 * Builds the list of label and value rows that describes one transaction. Parties and sums appear
 * for every purchase; between and after them come rows that depend on whether it is a service, a
 * digital product or goods, and on whether the shop sold wholesale. The helpers inside the hook
 * each return an array, empty where nothing applies, and the final list spreads them in place, so
 * the order there is the order on screen.
 */
import type { Transaction } from '@/api/transactions';
import type { SummaryRow } from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { tzs, writtenMoment } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { purchaseKind } from '@/rules/purchaseKind';

import { agreedTime } from './agreedTime';
import { sellersWords } from './SellersWords';

/** Everything there is to know of a transaction, row by row; what is missing shows as a dash. */
export function useTransactionFacts(transaction: Transaction): SummaryRow[] {
  const { t } = useContentConfig();
  const { service, digital } = purchaseKind(transaction);
  // A service never gets the wholesale rows, even when the order came from a wholesale shop.
  const wholesale = !service && transaction.storeTypeAtOrder === 'WHOLESALE';

  function wholesaleRows(): SummaryRow[] {
    const { saleUnitAtOrder, saleUnitOtherAtOrder, moqAtOrder, packSizeAtOrder } = transaction;
    const unit = wholesaleSaleUnitLabel(saleUnitAtOrder, saleUnitOtherAtOrder);
    // Uses `||`, so a tier minimum of 0 counts as none: with a tier of 0 and a minimum order of 12
    // the row reads "12+", and with neither it reads "0+".
    const tier = transaction.priceTierMinQuantityAtOrder || moqAtOrder || 0;
    return [
      { label: t('shops.wholesale.shopTypeLabel'), value: t('shops.wholesale.wholesaleTitle') },
      { label: t('shops.wholesale.quantityLabel'), value: `${transaction.quantity ?? 0} ${unit}` },
      { label: localizedCopy('tpl.684268ee0e', { v0: unit }), value: tzs(transaction.unitPriceAtOrder) },
      { label: t('shops.wholesale.orderMoqLabel'), value: String(moqAtOrder ?? '—') },
      { label: t('shops.wholesale.appliedTierLabel'), value: `${tier}+` },
      ...(packSizeAtOrder ? [{ label: t('shops.wholesale.packLabel'), value: packSizeAtOrder }] : []),
      {
        label: t('shops.wholesale.subtotalLabel'),
        value: tzs(transaction.subtotalAtOrder ?? transaction.amount),
      },
    ];
  }

  // Returns the rows of one kind only, tested in the order service, digital, delivery. A service
  // whose details are absent falls through to the later tests.
  function kindRows(): SummaryRow[] {
    const { serviceDetails, deliveryMode, deliveryStatus } = transaction;
    if (service && serviceDetails) return serviceRows(serviceDetails);
    if (digital) {
      // Each value has a fallback for an order that does not carry it yet: a dash, "v1" and
      // 'PENDING_PAYMENT'.
      return [
        {
          label: t('digitalProducts.buyer.deliveryMethod'),
          value: transaction.digitalDeliveryMethodSnapshot || '—',
        },
        {
          label: t('digitalProducts.buyer.productVersion'),
          value: `v${transaction.digitalProductVersionSnapshot || 1}`,
        },
        {
          label: t('digitalProducts.buyer.deliveryStatus'),
          value: transaction.digitalDeliveryStatus || 'PENDING_PAYMENT',
        },
      ];
    }
    // Without a delivery mode there is nothing to say about transport, so the row is left out
    // instead of showing a dash.
    if (!deliveryMode) return [];
    // Where no agent came, the seller sends the goods alone.
    const assisted = deliveryMode === 'vumaro_assisted' && deliveryStatus !== 'awaiting_reassignment';
    // For example, 'vumaro_assisted' with the status 'awaiting_reassignment' is shown as the
    // seller's own delivery.
    return [
      {
        label: t('uiCopy.deliveryK9631af'),
        value: localizedCopy(assisted ? 'manual.vumaroAssisted' : 'manual.sellerSelfDelivery'),
      },
    ];
  }

  function serviceRows(details: NonNullable<Transaction['serviceDetails']>): SummaryRow[] {
    const { serviceCompletion } = transaction;
    // Decides what an empty location means: a dash for work at a physical place, where an address
    // is to be expected, and the text for remote work otherwise.
    const physical = details.serviceLocationType === 'physical_location';
    const workTime = agreedTime(details);
    // The working time and the evidence rows appear only when there is something to show. Evidence
    // without attachments still gets its row, with a count of 0 and the moment it was submitted.
    return [
      { label: t('uiCopy.maelezoK918148'), value: details.description ?? '', long: true },
      {
        label: t('uiCopy.mahaliKd4c9ad'),
        value: details.location || (physical ? '—' : localizedCopy('manual.remoteDigital')),
      },
      ...(workTime ? [{ label: t('uiCopy.mudaWaKaziKcb729d'), value: workTime }] : []),
      { label: t('uiCopy.mwishoWaKaziK20093e'), value: writtenMoment(details.expectedCompletionAt) },
      ...(serviceCompletion
        ? [
            {
              label: t('uiCopy.ushahidiK55c6df'),
              value: localizedCopy('res.7c8e3e7312be', {
                v0: serviceCompletion.attachments?.length ?? 0,
                v1: writtenMoment(serviceCompletion.submittedAt),
              }),
            },
          ]
        : []),
    ];
  }

  // `service` is tested before `digital` for the kind, and it also changes the label of the
  // selling party from seller to service provider.
  return [
    {
      label: t('uiCopy.ainaK1ed0dc'),
      value: service
        ? localizedCopy('deep.8c5ba26b6270')
        : digital
          ? t('digitalProducts.buyer.digitalProductType')
          : localizedCopy('deep.5084c8c2de1e'),
    },
    { label: t('uiCopy.buyerK4186c9'), value: transaction.buyerName || '—' },
    {
      label: service ? t('uiCopy.mtoaHudumaK433051') : t('uiCopy.sellerKec3ef0'),
      value: transaction.seller || '—',
    },
    ...(wholesale ? wholesaleRows() : []),
    { label: t('uiCopy.kiasiKd46042'), value: tzs(transaction.amount) },
    { label: t('uiCopy.adaYaUlinziK16657f'), value: tzs(transaction.fee) },
    { label: t('uiCopy.jumlaK3cb633'), value: tzs(transaction.total), total: true },
    ...kindRows(),
    ...sellersWords(transaction),
    { label: t('uiCopy.tareheKd829fa'), value: writtenMoment(transaction.createdAt) },
  ];
}
