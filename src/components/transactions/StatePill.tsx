import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import type { TransactionStatus } from '@/rules/transactionStatus';

import Pill, { type PillTone } from '@/components/Pill';

const STATES: Record<TransactionStatus, { name: CopyKey; tone: PillTone }> = {
  draft: { name: 'deal.state.draft', tone: 'muted' },
  waiting: { name: 'deal.state.waiting', tone: 'warning' },
  payment_failed: { name: 'deal.state.paymentFailed', tone: 'danger' },
  payment_secured: { name: 'deal.state.paymentSecured', tone: 'info' },
  shipped: { name: 'deal.state.shipped', tone: 'info' },
  awaiting_customer_confirmation: { name: 'deal.state.toConfirm', tone: 'warning' },
  release_processing: { name: 'deal.state.release', tone: 'warning' },
  completed: { name: 'deal.state.completed', tone: 'success' },
  cancelled: { name: 'deal.state.cancelled', tone: 'muted' },
  refunded: { name: 'deal.state.refunded', tone: 'muted' },
  disputed: { name: 'deal.state.disputed', tone: 'danger' },
  payout_failed: { name: 'deal.state.payoutFailed', tone: 'danger' },
};

type StatePillProps = {
  status?: TransactionStatus;
  /** Where the screen can say it better. */
  label?: string;
};

/** The exact state of a deal. */
export default function StatePill({ status, label }: StatePillProps) {
  return <Pill label={label ?? stateName(status)} tone={stateOf(status)?.tone} />;
}

/** In the person's language; a state that this version of the app does not know goes by its own name. */
function stateName(status: TransactionStatus | undefined): string {
  const state = stateOf(status);
  return state ? localizedCopy(state.name) : (status ?? '');
}

/** The service's own word for the state, the same in every language, fit to be read. */
export const statusWords = (status = '') =>
  (status.charAt(0).toUpperCase() + status.slice(1)).replaceAll('_', ' ');

const stateOf = (status: TransactionStatus | undefined) =>
  status && Object.hasOwn(STATES, status) ? STATES[status] : undefined;
