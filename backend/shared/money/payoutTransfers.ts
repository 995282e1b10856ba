import { randomUUID } from 'node:crypto';
import type { Service } from '../../core/service';
import type { Store, StoredRecord } from '../../core/store';
import type { Words } from '../../core/words';
import { agentPayoutsOf, controlsOf, sellerPayoutsOf } from '../settingsRecords';
import { isBlocked } from '../people/activityControls';
import { outcomePlan } from './outcomePlan';
import { destinationOf } from './payoutProfiles';
import { accountsOf } from '../people/accounts';

export type PayoutSide = 'seller' | 'agent' | 'partner';
/** What keeps money from being sent: nobody said where to, or payouts are off. */
export type PayoutObstacle = 'profile' | 'payouts';
type End = 'paid' | 'held' | 'failed' | 'reversed';

/** One attempt to send money to a person's own mobile money or bank account. */
export type Transfer = StoredRecord & {
  side: PayoutSide;
  personId: string;
  /** The earning or withdrawal that is paid. */
  subjectId: string;
  /** Set when a single earning is paid; a withdrawal takes from many. */
  transactionId?: string;
  deliveryId?: string;
  amount: number;
  status: 'processing' | End;
  attempt: number;
  orderReference: string;
  /** Where it was sent: its owner may have named another account since. */
  destination?: Words;
  createdAt: string;
  updatedAt: string;
};

export const payoutPlan = outcomePlan('payouts', ['paid', 'held', 'failed', 'reversed', 'silent'], {
  outcome: 'paid',
  delayMs: 0,
});

export const transfersOf = ({ store }: Service) => store.collection<Transfer>('payout_transfers');

/** How long the provider is left alone before it is asked once more about a payout without an end. */
const ASK_AGAIN_MS = 3600_000;

/**
 * Sends the money, and says how that ended. What the provider holds or has not answered is not sent a second time:
 * called again, after a restart for example, it goes on with the same attempt.
 */
export function transfer(
  service: Service,
  order: Pick<Transfer, 'side' | 'personId' | 'subjectId' | 'transactionId' | 'deliveryId' | 'amount'>,
  ended: (status: End, reference: string, destination?: Words) => void,
): void {
  const transfers = transfersOf(service);
  const now = service.clock.iso();
  const { id, orderReference, destination } =
    transferWithProvider(service, order.subjectId) ??
    transfers.put({
      ...order,
      id: randomUUID(),
      status: 'processing',
      attempt: transfers.filter(({ subjectId }) => subjectId === order.subjectId).length + 1,
      orderReference: randomUUID().slice(-10).toUpperCase(),
      destination: destinationOf(service, order.personId),
      createdAt: now,
      updatedAt: now,
    });
  const timer = `payout/${order.subjectId}`;
  const askAgain = () => service.clock.after(ASK_AGAIN_MS, timer, () => transfer(service, order, ended));
  const { outcome, delayMs } = payoutPlan.next(service);
  if (outcome === 'silent') return askAgain();
  const end = () => {
    transfers.patch(id, { status: outcome, updatedAt: service.clock.iso() });
    if (outcome === 'held') askAgain();
    ended(outcome, orderReference, destination);
  };
  if (delayMs) service.clock.after(delayMs, timer, end);
  else end();
}

/** The attempt that may still arrive. */
export const transferWithProvider = (service: Service, subject: string) =>
  transfersOf(service).find(
    ({ subjectId, status }) => subjectId === subject && (status === 'processing' || status === 'held'),
  );

/** Takes back what is under way; it goes on when it is sent again. */
export function stopTransfer(service: Service, subjectId: string): void {
  service.clock.cancel(`payout/${subjectId}`);
  const transfers = transfersOf(service);
  const running = transfers.find((one) => one.subjectId === subjectId && one.status === 'processing');
  if (running) transfers.patch(running.id, { status: 'held', updatedAt: service.clock.iso() });
}

export type PayoutTerms = {
  mode: 'automatic' | 'manual';
  payoutsEnabled: boolean;
  withdrawalsEnabled: boolean;
  minimumWithdrawal: number;
};

const PARTNER_MINIMUM = 5_000;

/** How a person is paid on one side. Only agents reach the form with which agents withdraw. */
export function payoutTermsOf(store: Store, side: PayoutSide, personId: string): PayoutTerms {
  const payoutsOn = controlsOf(store).payoutsEnabled;
  if (side === 'partner')
    return {
      mode: 'manual',
      payoutsEnabled: payoutsOn,
      withdrawalsEnabled: true,
      minimumWithdrawal: PARTNER_MINIMUM,
    };
  if (side === 'seller') {
    const controls = sellerPayoutsOf(store);
    return {
      mode: controls.sellerPayoutMode,
      payoutsEnabled: payoutsOn && controls.sellerPayoutsEnabled,
      withdrawalsEnabled: controls.sellerManualWithdrawalsEnabled,
      minimumWithdrawal: controls.sellerMinimumWithdrawal,
    };
  }
  const controls = agentPayoutsOf(store);
  const isAgent = accountsOf(store).get(personId)?.role === 'agent';
  return {
    mode: isAgent ? controls.agentPayoutMode : 'automatic',
    payoutsEnabled: payoutsOn && controls.agentPayoutsEnabled,
    withdrawalsEnabled: controls.agentManualWithdrawalsEnabled,
    minimumWithdrawal: controls.agentMinimumWithdrawal,
  };
}

export function payoutObstacle(
  service: Service,
  side: PayoutSide,
  personId: string,
): PayoutObstacle | undefined {
  const { store } = service;
  if (isBlocked(service, personId, 'payoutBlocked')) return 'payouts';
  if (!payoutTermsOf(store, side, personId).payoutsEnabled) return 'payouts';
  return accountsOf(store).get(personId)?.payoutConfigured ? undefined : 'profile';
}
