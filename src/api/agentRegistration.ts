import type { BusinessType } from '@/rules/businessTypes';

import { apiRequest } from './core/client';
import { listOf } from './core/paging';
import { queryClient } from './core/queryClient';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

/** What a registration agent sees of their own work. */
export type RegistrationAgentSummary = {
  roleLabel: string;
  territory: string;
  todayCount: number;
  totalCount: number;
  /** People who have not chosen a PIN of their own yet. */
  pendingCount: number;
};

export type RegisteredProduct = 'VUMARO' | 'VUMARO_BUSINESS';

/** The PIN opens nothing but the way to one's own. It is shown once, and kept nowhere. */
export type AgentRegistrationResult = { product: RegisteredProduct; startPin: string };

/** `confirmed`: the number may pass from the person for whom it was registered to this one. */
type Confirmable = { confirmed?: boolean };

export type UserRegistration = Confirmable & {
  fullName: string;
  phone: string;
  businessName?: string;
  email?: string;
};

export type BusinessRegistration = Confirmable & {
  businessName: string;
  ownerName: string;
  phone: string;
  email: string;
  address: string;
  industryId: BusinessType;
  businessCategory: string;
};

export type RegistrationAgent = {
  id: string;
  name: string;
  phone: string;
  territory: string;
  status: 'active' | 'inactive';
};

const ADMIN_AGENTS = '/agent-registration/admin/agents';

/** How the answer below is named among all that was read. */
export const REGISTRATION_SUMMARY = 'registration summary';

export const getRegistrationAgentSummary = () => apiRequest('/agent-registration/me/summary');

export const registerMvpUserByAgent = (person: UserRegistration) =>
  register('/agent-registration/mvp', person);

export const registerBusinessByAgent = (business: BusinessRegistration) =>
  register('/agent-registration/business', business);

/** Sent again, it registers nobody twice: for an hour, it gives the same person the same start PIN. */
async function register(
  path: '/agent-registration/mvp' | '/agent-registration/business',
  newcomer: UserRegistration | BusinessRegistration,
) {
  const result = await sendSurely(() => send('POST', path, newcomer));
  // The agent may have gone back to the counts already.
  void queryClient.invalidateQueries({ queryKey: [REGISTRATION_SUMMARY] });
  return result;
}

export async function getAdminRegistrationAgents(): Promise<RegistrationAgent[]> {
  return listOf((await apiRequest(ADMIN_AGENTS)).agents);
}

export async function saveRegistrationAgent(agent: {
  phone: string;
  territory: string;
}): Promise<RegistrationAgent | undefined> {
  return (await send('POST', ADMIN_AGENTS, agent)).agent;
}

export async function updateRegistrationAgent({
  agentId,
  ...change
}: {
  agentId: string;
  status: 'active' | 'inactive';
  territory?: string;
}): Promise<RegistrationAgent | undefined> {
  return (await send('PATCH', agentPath(agentId), change)).agent;
}

export const fireRegistrationAgent = ({ agentId, reason }: { agentId: string; reason: string }) =>
  send('DELETE', agentPath(agentId), { reason });

const agentPath = (id: string) => `${ADMIN_AGENTS}/${encodeURIComponent(id)}` as const;
