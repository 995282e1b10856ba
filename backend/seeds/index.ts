import { seedAdminTeam } from '../areas/adminTeam';
import { markRead, noticesOf } from '../core/notify';
import type { Service } from '../core/service';
import { publish } from '../shared/publishedTexts';
import { seedAccounts } from './accounts';
import { seedAgents } from './agents';
import { seedCelebrations } from './celebrations';
import { seedChats } from './chats';
import { seedCourses } from './courses';
import { seedEarnings } from './earnings';
import { seedHealth } from './health';
import { seedPricing } from './pricing';
import { seedPublicDemos } from './publicDemos';
import { seedSettings } from './settings';
import { seedShops } from './shops';
import { seedSupport } from './support';
import { seedTransactions } from './transactions';
import { seedWork } from './work';

/** Fills an empty service with people and what they did so far. Each seed may refer to what stands above it. */
const SEEDS: ((service: Service) => void)[] = [
  seedAccounts,
  seedAdminTeam,
  seedSettings,
  // French is not built into the app, so it is there from the start.
  (service) => publish(service, 'fr', {}),
  seedPricing,
  seedCourses,
  seedPublicDemos,
  seedShops,
  seedTransactions,
  seedAgents,
  seedEarnings,
  markOldNoticesRead,
  seedChats,
  seedSupport,
  seedCelebrations,
  seedWork,
  seedHealth,
];

function markOldNoticesRead({ store, clock }: Service): void {
  const yesterday = clock.iso(-24 * 3600_000);
  const old = noticesOf(store).filter(({ createdAt }) => createdAt < yesterday);
  markRead(store, old);
}

export function seed(service: Service): void {
  for (const write of SEEDS) write(service);
}
