import { createReplyCache } from './core/replyCache';
import { getAgentDeliveries, type AssistedDelivery } from './deliveries';

type AgentWork = Awaited<ReturnType<typeof getAgentDeliveries>>;

const cache = createReplyCache({
  prefix: '@vumaro/agent-work/v1',
  accepts: (data) => Array.isArray((data as AgentWork | null)?.deliveries),
});

const work = cache.resource<[userId: string], AgentWork>({
  key: (userId) => encodeURIComponent(userId) || null,
  freshMs: 0,
  ask: () => getAgentDeliveries(),
});

/** An agent's jobs. The device keeps them: on the road, addresses and phone numbers are needed without a network, too. */
export const agentWorkQuery = work.options;
export const forgetAgentWork = cache.clear;

/** Takes over what the service says of one job. */
export function replaceAgentJob(userId: string, changed: AssistedDelivery): void {
  work.change(
    (held) => ({
      ...held,
      deliveries: held.deliveries.map((job) => (job.id === changed.id ? changed : job)),
    }),
    userId,
  );
  // An answer that is on its way may still show the job as it was. Without a network, the change stands.
  work.renew(userId).catch(() => {});
}
