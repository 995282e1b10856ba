import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { amountWords, type Words } from '../../core/words';
import { notifyPayee } from './payoutProfiles';
import {
  payoutObstacle,
  payoutTermsOf,
  transfer,
  transferWithProvider,
  type PayoutObstacle,
} from './payoutTransfers';
import { transactionNotice } from '../transactions/transactionNotices';

/** What an agent earns with one delivery. Its id is the delivery's. */
export type AgentEarning = StoredRecord & {
  agentId: string;
  deliveryId: string;
  transactionId: string;
  grossDeliveryCharge: number;
  vumaroCommissionAmount: number;
  netAgentAmount: number;
  payoutModeSnapshot?: 'automatic' | 'manual';
  status: 'pending' | 'available' | 'payout_processing' | 'paid' | 'held' | 'failed' | 'reversed';
  /** Why a held earning waits. Without it, an administrator has to look at a delivery that was rejected. */
  waitsFor?: PayoutObstacle;
  /** How much of it withdrawals have taken. */
  withdrawn?: number;
  /** The buyer got the whole price back, so the platform itself pays the agent. */
  paidByPlatform?: boolean;
  providerReference?: string;
  createdAt: string;
  updatedAt: string;
  paidAt?: string;
};

export const agentEarningsOf = ({ store }: Service) => store.collection<AgentEarning>('agent_earnings');

/** Nothing is on its way: the delivery was rejected, and an administrator has yet to say whether it is paid for. */
export const waitsForDecision = (service: Service, { id, status, waitsFor }: AgentEarning): boolean =>
  status === 'held' && !waitsFor && !transferWithProvider(service, id);

/** The parcel has arrived, or an administrator decided that the agent earned the fare all the same. */
export function releaseAgentEarning(service: Service, id: string, fields: Partial<AgentEarning> = {}): void {
  const { agentId, transactionId, netAgentAmount } = earningOf(service, id);
  const { mode } = payoutTermsOf(service.store, 'agent', agentId);
  change(service, id, {
    ...fields,
    payoutModeSnapshot: mode,
    ...(mode === 'manual' ? { status: 'available' } : { status: 'payout_processing' }),
  });
  if (mode === 'manual' && netAgentAmount > 0) {
    const amount = amountWords(netAgentAmount, 'TZS ');
    service.notify(agentId, transactionNotice({ id: transactionId }, 'fareReady', { amount }));
  }
  payAgent(service, id);
}

/** Pays what was started before the service stopped. */
export function resumeAgentPayouts(service: Service): void {
  for (const { id } of agentEarningsOf(service).all()) {
    // What the provider holds goes on, too; what an administrator has to look at does not.
    if (transferWithProvider(service, id)) change(service, id, { status: 'payout_processing' });
    payAgent(service, id);
  }
}

/** Pays what nothing stands in the way of any more; also what did not arrive, once there is a new account for it. */
export function payWaitingAgents(service: Service, withNewAccount?: string): void {
  for (const { id, agentId, status, waitsFor } of agentEarningsOf(service).all()) {
    const failed = agentId === withNewAccount && (status === 'failed' || status === 'reversed');
    if (!failed && (!waitsFor || payoutObstacle(service, 'agent', agentId))) continue;
    retryAgentPayout(service, id);
  }
}

/** Tries once more to pay what was held or has failed. */
export function retryAgentPayout(service: Service, id: string): void {
  change(service, id, { status: 'payout_processing', waitsFor: undefined });
  payAgent(service, id);
}

function payAgent(service: Service, id: string): void {
  const { agentId, deliveryId, transactionId, netAgentAmount, status } = earningOf(service, id);
  if (status !== 'payout_processing') return;
  const job = { id: transactionId, product: `Delivery ${deliveryId}` };
  const tell = (name: 'profileMissing' | 'paidOut' | 'notPaidOut', destination?: Words) =>
    notifyPayee(service, agentId, transactionNotice(job, name), destination);
  const waitsFor = payoutObstacle(service, 'agent', agentId);
  if (waitsFor) {
    change(service, id, { status: 'held', waitsFor });
    if (waitsFor === 'profile') tell('profileMissing');
    return;
  }
  const order = { side: 'agent', personId: agentId, subjectId: id, transactionId, deliveryId } as const;
  transfer(service, { ...order, amount: netAgentAmount }, (end, providerReference, destination) => {
    const paid = end === 'paid';
    change(service, id, { status: end, ...(paid && { paidAt: service.clock.iso(), providerReference }) });
    if (end !== 'held') tell(paid ? 'paidOut' : 'notPaidOut', destination);
  });
}

function earningOf(service: Service, id: string): AgentEarning {
  const earning = agentEarningsOf(service).get(id);
  if (!earning) throw new Error(`Nothing was earned with the delivery ${id}.`);
  return earning;
}

const change = (service: Service, id: string, fields: Partial<AgentEarning>) =>
  agentEarningsOf(service).patch(id, { ...fields, updatedAt: service.clock.iso() });
