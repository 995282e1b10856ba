import type { DeliveryAgent } from '@/api/deliveries';
import { servesPlace } from '@/rules/deliveryAreas';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { deliveriesOf, returnJob } from '../transactions/deliveryRecords';
import type { TransactionRecord } from '../transactions/transactionRecords';
import { accountsOf } from './accounts';
import { controlsOf } from '../settingsRecords';

/** Where and whether an agent works. Name and phone are those of the account with the same id. */
export type AgentRecord = StoredRecord & {
  status: 'active' | 'inactive';
  isAvailable: boolean;
  serviceAreas: string[];
  deliveryDestinations: string[];
};

export const agentsOf = ({ store }: Service) => store.collection<AgentRecord>('delivery_agents');

/** The agents who go from one place to the other, except the parties themselves. */
export function matchingAgents(
  service: Service,
  transaction: TransactionRecord,
  pickup: string,
  destination: string,
): DeliveryAgent[] {
  return agentsOf(service)
    .filter(
      (agent) =>
        agent.status === 'active' &&
        agent.isAvailable &&
        ![transaction.sellerId, transaction.buyerId].includes(agent.id) &&
        servesPlace(agent.serviceAreas, pickup) &&
        servesPlace(agent.deliveryDestinations, destination),
    )
    .map((agent) => publicAgent(service, agent));
}

export function publicAgent({ store }: Service, agent: AgentRecord) {
  const { fullName = '', phone = '' } = accountsOf(store).get(agent.id) ?? {};
  // Whoever had more when the limit was lowered keeps them.
  const deliveryDestinationLimit = Math.max(
    controlsOf(store).deliveryAgentDestinationLimit,
    agent.deliveryDestinations.length,
  );
  return { ...agent, name: fullName, phone, deliveryDestinationLimit } satisfies DeliveryAgent;
}

/** Takes somebody off the agents. */
export function dismissAgent(service: Service, id: string): void {
  // Whoever asks again did not hear the answer.
  if (!agentsOf(service).get(id)) return;
  agentsOf(service).remove(id);
  accountsOf(service.store).patch(id, { role: 'user' });
  takeJobsFrom(service, id);
}

/** What an agent has not picked up yet goes to another one. */
export function takeJobsFrom(service: Service, id: string): void {
  for (const job of deliveriesOf(service).filter(
    ({ agentId, status }) => agentId === id && status === 'new',
  )) {
    returnJob(service, job);
  }
}
