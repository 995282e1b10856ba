import { Text } from 'react-native';

import type { AdminWithdrawal, PayoutAdminOverview, PayoutAttempt, PayoutAuditLog } from '@/api/earnings';
import DeskRecord from '@/components/admin/DeskRecord';
import { earned } from '@/components/earnings/earned';
import type { PillTone } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { payoutRecordDate } from '@/rules/payoutRecords';
import { themedStyles } from '@/theme/themedStyles';

import type { PayoutActs, PayoutSide } from './usePayoutActs';

/**
 * The overview may lack its earnings list, so the empty case is stripped before the element type
 * is taken.
 */
type Earning = NonNullable<PayoutAdminOverview['earnings']>[number];

/**
 * Approval is offered only if requiredApprovals is above zero, so a requested withdrawal counted
 * as 0/0 can be rejected here but not approved. With one approval out of two and no tier, the
 * approval fact reads "LEGACY • 1/2".
 */
export function WithdrawalRecord({
  side,
  withdrawal,
  acts: { busy, approveWithdrawal, rejectWithdrawal },
}: {
  side: PayoutSide;
  withdrawal: AdminWithdrawal;
  acts: PayoutActs;
}) {
  const { id, status, approvalTier, approvalCount = 0, requiredApprovals = 0 } = withdrawal;
  const { personName, personPhone, requestedAmount, providerReference } = withdrawal;
  // Compared after trimming but with case kept: " requested " gets the buttons, "Requested" does
  // not.
  const waits = written(status) === 'requested';
  const amount = earned(requestedAmount);
  // Filtering before joining keeps a stray bullet away when the name or the phone is missing.
  const contact = [personName, personPhone].filter(Boolean).join(' • ');
  // The line break suits the confirmation alert, which shows this text above its question; the
  // row's own about prop joins the same parts with a comma.
  const about = [amount, contact].filter(Boolean).join('\n');
  return (
    <DeskRecord
      title={amount}
      subtitle={contact}
      state={stateOf(status)}
      facts={[
        usePerson(side, withdrawal),
        {
          label: localizedCopy('payoutDesk.approval'),
          value: `${upper(approvalTier, 'LEGACY')} • ${approvalCount}/${requiredApprovals}`,
        },
        { label: localizedCopy('payoutDesk.reference'), value: written(providerReference) || '-' },
        dateOf(withdrawal),
      ]}
      about={[amount, contact].filter(Boolean).join(', ')}
      actions={
        waits
          ? [
              ...(requiredApprovals > 0
                ? [
                    {
                      label: localizedCopy('payoutDesk.approve'),
                      tone: 'accent' as const,
                      loading: busy === id,
                      disabled: busy !== null,
                      onPress: () => approveWithdrawal(id, about),
                    },
                  ]
                : []),
              {
                label: localizedCopy('lit.40c5a5dedb'),
                tone: 'danger',
                disabled: busy !== null,
                onPress: () => rejectWithdrawal(id, about),
              },
            ]
          : []
      }
    />
  );
}

/**
 * The side decides which net amount is the title and which money facts follow: agents get the
 * gross delivery charge and the commission, sellers the gross transaction amount. Only an agent's
 * earning can be released from here.
 */
export function EarningRecord({
  side,
  earning,
  acts: { busy, releaseEarning },
}: {
  side: PayoutSide;
  earning: Earning;
  acts: PayoutActs;
}) {
  const { id, status, payoutModeSnapshot, providerReference, deliveryId, whyNotSent } = earning;
  const transactionId = written(earning.transactionId);
  const ofAgent = side === 'agent';
  const styles = useStyles();
  // Release needs a held status, no whyNotSent and a transaction id, because releaseEarning sends
  // that id along with the earning's own. A whyNotSent text therefore removes the button and
  // appears as a note under the facts instead.
  const undecided = ofAgent && written(status) === 'held' && !whyNotSent && transactionId;
  const amount = earned(ofAgent ? earning.netAgentAmount : earning.netSellerAmount);
  return (
    <DeskRecord
      title={amount}
      subtitle={earning.product}
      state={stateOf(status)}
      facts={[
        usePerson(side, earning),
        { label: localizedCopy('lit.9631af52c6'), value: ofAgent ? written(deliveryId) || '-' : null },
        { label: localizedCopy('lit.ba73f19d0b'), value: transactionId || '-' },
        ...(ofAgent
          ? [
              {
                label: localizedCopy('payoutDesk.grossDelivery'),
                value: earned(earning.grossDeliveryCharge),
              },
              {
                label: localizedCopy('payoutDesk.commission'),
                value: earned(earning.vumaroCommissionAmount),
              },
            ]
          : [{ label: localizedCopy('payoutDesk.gross'), value: earned(earning.grossTransactionAmount) }]),
        { label: localizedCopy('payoutDesk.mode'), value: upper(payoutModeSnapshot, '-') },
        { label: localizedCopy('payoutDesk.reference'), value: written(providerReference) || '-' },
        dateOf(earning),
      ]}
      about={[amount, transactionId].filter(Boolean).join(', ')}
      actions={
        undecided
          ? [
              {
                label: localizedCopy('payoutDesk.releaseHeld'),
                tone: 'accent',
                loading: busy === id,
                disabled: busy !== null,
                onPress: () => releaseEarning(id, transactionId, `${amount} • ${transactionId}`),
              },
            ]
          : []
      }
    >
      {whyNotSent ? <Text style={styles.note}>{whyNotSent}</Text> : null}
    </DeskRecord>
  );
}

/**
 * An attempt is named by its delivery on the agent side and by its transaction on the seller side.
 * An attempt number of 0 or none is shown as 1, and the failure line appears only if the error
 * still has text after trimming.
 */
export function AttemptRecord({ side, attempt }: { side: PayoutSide; attempt: PayoutAttempt }) {
  const styles = useStyles();
  const error = written(attempt.error);
  const subject =
    side === 'agent'
      ? { label: localizedCopy('lit.9631af52c6'), value: written(attempt.deliveryId) || '-' }
      : { label: localizedCopy('lit.ba73f19d0b'), value: written(attempt.transactionId) || '-' };
  return (
    <DeskRecord
      title={earned(attempt.amount)}
      state={stateOf(attempt.status)}
      facts={[
        usePerson(side, attempt),
        subject,
        { label: localizedCopy('payoutDesk.attempt'), value: String(attempt.attempt || 1) },
        { label: localizedCopy('payoutDesk.reference'), value: written(attempt.orderReference) || '-' },
        dateOf(attempt),
      ]}
    >
      {error ? (
        <Text style={[styles.note, styles.failure]}>{`${localizedCopy('payoutDesk.failure')} ${error}`}</Text>
      ) : null}
    </DeskRecord>
  );
}

/**
 * The actor is changedBy, else actorId, else "system". Underscores in the action become spaces
 * with its case kept, so "mode_changed" reads "mode changed". A missing mode gives an empty value
 * here, not a dash.
 */
export function AuditRecord({ log }: { log: PayoutAuditLog }) {
  const { action, changedBy, actorId, previousMode, newMode, transactionId } = log;
  return (
    <DeskRecord
      title={written(action).replaceAll('_', ' ')}
      facts={[
        { label: localizedCopy('payoutDesk.actor'), value: written(changedBy || actorId) || 'system' },
        { label: localizedCopy('payoutDesk.previousMode'), value: upper(previousMode) },
        { label: localizedCopy('payoutDesk.newMode'), value: upper(newMode) },
        { label: localizedCopy('lit.ba73f19d0b'), value: written(transactionId) || '-' },
      ]}
    />
  );
}

/**
 * Keys are lower case and looked up without changing case; a status absent from this table falls
 * back to the info tone in stateOf.
 */
const TONES: Record<string, PillTone> = {
  requested: 'warning',
  held: 'warning',
  paid: 'success',
  failed: 'danger',
  reversed: 'danger',
  rejected: 'muted',
  cancelled: 'muted',
};

/**
 * The label is upper-cased but the tone lookup is not: "paid" gives PAID in the success tone,
 * "in_transit" gives IN TRANSIT in the info tone, and no status gives UNKNOWN, also info.
 */
const stateOf = (status?: string) => ({
  label: upper(status, 'UNKNOWN').replaceAll('_', ' '),
  tone: TONES[written(status)] ?? 'info',
});

/**
 * Reads the content config through a hook, so call it unconditionally while rendering, as the
 * facts arrays do, and not inside a branch or an event handler.
 */
function usePerson(side: PayoutSide, { sellerId, agentId }: { sellerId?: string; agentId?: string }) {
  const { t } = useContentConfig();
  return side === 'seller'
    ? { label: t('uiCopy.muuzajiK1ca09f'), value: written(sellerId) || '-' }
    : { label: t('uiCopy.agentK5ce2e6'), value: written(agentId) || '-' };
}

const dateOf = (record: object) => ({
  label: localizedCopy('lit.d829fa2c1a'),
  value: writtenMoment(payoutRecordDate(record), '-'),
});

/**
 * Takes whatever the API sent: null, undefined or a number becomes an empty string, which lets
 * callers add their own fallback with ||.
 */
const written = (text?: string) => (typeof text === 'string' ? text.trim() : '');
/**
 * The fallback also covers text made only of spaces, since trimming comes first; the fallback
 * itself is not upper-cased.
 */
const upper = (text?: string, otherwise = '') => written(text).toUpperCase() || otherwise;

const useStyles = themedStyles(({ colors, typography }) => ({
  note: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  failure: { color: colors.danger },
}));
