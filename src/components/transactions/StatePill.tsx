import Pill, { type PillTone } from '@/components/Pill';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import type { TransactionStatus } from '@/rules/transactionStatus';

const STATES: Record<TransactionStatus, { name: CopyKey; tone: PillTone }> = {
  draft: { name: 'transaction.state.draft', tone: 'muted' },
  waiting: { name: 'transaction.state.waiting', tone: 'warning' },
  payment_failed: { name: 'transaction.state.paymentFailed', tone: 'danger' },
  payment_secured: { name: 'transaction.state.paymentSecured', tone: 'info' },
  shipped: { name: 'transaction.state.shipped', tone: 'info' },
  awaiting_customer_confirmation: { name: 'transaction.state.toConfirm', tone: 'warning' },
  release_processing: { name: 'transaction.state.release', tone: 'warning' },
  completed: { name: 'transaction.state.completed', tone: 'success' },
  cancelled: { name: 'transaction.state.cancelled', tone: 'muted' },
  refunded: { name: 'transaction.state.refunded', tone: 'muted' },
  disputed: { name: 'transaction.state.disputed', tone: 'danger' },
  payout_failed: { name: 'transaction.state.payoutFailed', tone: 'danger' },
};

type StatePillProps = {
  status?: TransactionStatus;
  /** Where the screen can say it better. */
  label?: string;
  /** As with `Pill`. */
  badge?: boolean;
};

/** The exact state of a transaction. */
export default function StatePill({ status, label, badge }: StatePillProps) {
  return <Pill badge={badge} {...transactionState(status, label)} />;
}

/** The same for a row. */
export const transactionState = (status: TransactionStatus | undefined, label = stateName(status)) => ({
  label,
  tone: stateOf(status)?.tone,
});

/** In the person's language; a state that this version of the app does not know goes by its own name. */
export function stateName(status: TransactionStatus | undefined): string {
  const state = stateOf(status);
  return state ? localizedCopy(state.name) : (status ?? '');
}

/** The service's own word for the state, the same in every language, fit to be read. */
export const statusWords = (status = '') =>
  (status.charAt(0).toUpperCase() + status.slice(1)).replaceAll('_', ' ');

const stateOf = (status: TransactionStatus | undefined) =>
  status && Object.hasOwn(STATES, status) ? STATES[status] : undefined;
