/*
 * Turns earnings and withdrawals into cards of labelled rows, with a receipt button on those that
 * are paid. Each kind of card builds its own rows and leaves the drawing to `RecordCard`, which
 * shows the button only if it gets a callback. The receipt is made at the press and handed up
 * through `onReceipt`, so the cards hold no state and the owner decides how to show it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { AgentEarning, SellerEarning, Withdrawal } from '@/api/earnings';
import AppButton from '@/components/AppButton';
import type { ReceiptData } from '@/components/receipts/receipt';
import SummaryCard, { type SummaryRow } from '@/components/SummaryCard';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenShortDay } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { TimeValue } from '@/rules/time';
import { spacing } from '@/theme';

import { earned } from './earned';
import { agentReceipt, sellerReceipt, withdrawalReceipt } from './payoutReceipts';

type OnReceipt = (receipt: ReceiptData) => void;

/**
 * The order of the rows matters: `RecordCard` takes the first two and the one marked `total` for
 * the hint of the button.
 */
export function SellerEarningCard({ earning, onReceipt }: { earning: SellerEarning; onReceipt: OnReceipt }) {
  const { t } = useContentConfig();
  // Each part needs its default, because one undefined part would make the sum NaN, which `earned`
  // writes as 0. With a fee of 300 and nothing else known, the row shows 300.
  const { sellerProcessingFee = 0, deliveryDeduction = 0, otherAuthorizedDeductions = 0 } = earning;
  // The date is that of the last update, or of the creation if there was none. Only the exact
  // status 'paid' brings a receipt.
  return (
    <RecordCard
      rows={[
        { label: t('uiCopy.transactionIdK06d8ff'), value: earning.transactionId || '-' },
        { label: t('uiCopy.tareheKd829fa'), value: recordDate(earning.updatedAt || earning.createdAt) },
        { label: t('uiCopy.kiasiChaMuamalaK835004'), value: earned(earning.grossTransactionAmount) },
        {
          label: t('uiCopy.makatoYaliyoidhinishwaKcb05bd'),
          value: earned(sellerProcessingFee + deliveryDeduction + otherAuthorizedDeductions),
        },
        { label: t('uiCopy.mapatoYaSellerK0348d8'), value: earned(earning.netSellerAmount), total: true },
        { label: t('uiCopy.haliK6677a1'), value: stateOf(earning.status), accent: true },
        ...reference(t('uiCopy.referenceKdb1c78'), earning),
      ]}
      onReceipt={earning.status === 'paid' ? () => onReceipt(sellerReceipt(earning)) : undefined}
    />
  );
}

/**
 * Built like the seller's card and with the same order of rows, but around the delivery: its id,
 * its charge and what the agent keeps.
 */
export function AgentEarningCard({ earning, onReceipt }: { earning: AgentEarning; onReceipt: OnReceipt }) {
  const { t } = useContentConfig();
  // As with the seller, a deduction that is missing counts as 0 so that the others still add up.
  const { vumaroCommissionAmount = 0, otherAuthorizedDeductions = 0 } = earning;
  return (
    <RecordCard
      rows={[
        { label: t('uiCopy.deliveryIdK18369e'), value: earning.deliveryId || '-' },
        { label: t('uiCopy.tareheKd829fa'), value: recordDate(earning.updatedAt || earning.createdAt) },
        { label: t('uiCopy.gharamaYaDeliveryKd7afd0'), value: earned(earning.grossDeliveryCharge) },
        {
          label: t('uiCopy.makatoYaliyoidhinishwaKcb05bd'),
          value: earned(vumaroCommissionAmount + otherAuthorizedDeductions),
        },
        { label: t('uiCopy.mapatoYaAgentK3b7bde'), value: earned(earning.netAgentAmount), total: true },
        { label: t('uiCopy.haliK6677a1'), value: stateOf(earning.status), accent: true },
        ...reference(t('uiCopy.referenceKdb1c78'), earning),
      ]}
      onReceipt={earning.status === 'paid' ? () => onReceipt(agentReceipt(earning)) : undefined}
    />
  );
}

export function WithdrawalCard({ withdrawal, onReceipt }: { withdrawal: Withdrawal; onReceipt: OnReceipt }) {
  // The fees are not stored but worked out as requested minus net: 5,000 asked and 4,800 paid out
  // give 200. A difference below zero is written as 0 by `earned`.
  const { id, status, paidAt, updatedAt, requestedAt, requestedAmount = 0, netPayoutAmount = 0 } = withdrawal;
  // Case is ignored here, unlike with earnings, and a missing status is not paid.
  const paid = status?.toLowerCase() === 'paid';
  return (
    <RecordCard
      rows={[
        { label: localizedCopy('lang.withdrawal.id'), value: id },
        { label: localizedCopy('lit.d829fa2c1a'), value: recordDate(paidAt || updatedAt || requestedAt) },
        { label: localizedCopy('earnings.amount'), value: earned(requestedAmount) },
        { label: localizedCopy('lang.receipt.fees'), value: earned(requestedAmount - netPayoutAmount) },
        { label: localizedCopy('lang.receipt.netPaid'), value: earned(netPayoutAmount), total: true },
        { label: localizedCopy('lit.bae7d5be70'), value: status?.toUpperCase() || '-', accent: true },
        ...reference(localizedCopy('lit.db1c784524'), withdrawal),
      ]}
      onReceipt={paid ? () => onReceipt(withdrawalReceipt(withdrawal)) : undefined}
    />
  );
}

/**
 * The hint reads out the id, the date and the total, so that buttons with the same title can be
 * told apart by ear. Without a row marked `total` its last part stays empty.
 */
function RecordCard({ rows, onReceipt }: { rows: SummaryRow[]; onReceipt?: () => void }): ReactNode {
  const total = rows.find((row) => row.total);
  return (
    <SummaryCard rows={rows}>
      {onReceipt ? (
        <View style={{ paddingVertical: spacing.sm }}>
          <AppButton
            title={localizedCopy('lang.receipt.receiptUpper')}
            variant="secondary"
            accessibilityHint={[rows[0], rows[1], total].map((row) => row?.value).join(', ')}
            onPress={onReceipt}
          />
        </View>
      ) : null}
    </SummaryCard>
  );
}

/**
 * Gives a list to be spread, so that a record without a reference gets no row at all instead of an
 * empty one.
 */
const reference = (label: string, { providerReference }: { providerReference?: string }): SummaryRow[] =>
  providerReference ? [{ label, value: providerReference }] : [];

/**
 * 'paid' is absent because `stateOf` answers it before looking here.
 */
const STATES: Record<string, CopyKey> = {
  pending: 'earnings.state.pending',
  available: 'earnings.state.available',
  payout_processing: 'earnings.state.processing',
  failed: 'earnings.state.failed',
  reversed: 'earnings.state.reversed',
  held: 'earnings.state.held',
  cancelled: 'earnings.state.cancelled',
};

/**
 * A status that is not in the table is shown as it came, and a missing one as empty text.
 */
function stateOf(status = ''): string {
  // The same word in every language.
  if (status === 'paid') return 'Umelipwa';
  // `hasOwn` keeps a status such as 'constructor' from matching something every object inherits.
  // It is also why the `!` holds.
  return Object.hasOwn(STATES, status) ? localizedCopy(STATES[status]!) : status;
}

/**
 * Takes text or an object with `_seconds`; a missing value or any other shape gives a dash. For
 * text, the text itself goes along as second argument, for a timestamp the dash.
 */
function recordDate(value: TimeValue | undefined): string {
  const readable = typeof value === 'string' || (typeof value === 'object' && '_seconds' in value);
  return readable ? writtenShortDay(value, typeof value === 'string' ? value : '-') : '-';
}
