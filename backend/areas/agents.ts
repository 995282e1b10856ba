/*
 * Registers the routes by which agents read and change their own delivery settings, and by which
 * administrators list, appoint, switch on or off and remove agents. All of them work on one set of
 * agent records, keyed by account id. The agents' own routes check that a record exists, patch it
 * and read it back for the reply. The administrators' routes find the person by a typed phone
 * number or by the id in the path. Turning an agent off and removing one end in the same notice,
 * but a parcel in transit stops the removal alone.
 */
import { copyTextsOf } from '@/content/copyCatalogue';
import { mergeAreaTags } from '@/rules/deliveryAreas';
import type { Account } from '../core/account';
import { choice, flag, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import {
  agentsOf,
  publicAgent,
  dismissAgent,
  takeJobsFrom,
  type AgentRecord,
} from '../shared/people/agentRecords';
import { accountByTypedPhone, accountsOf, unknownPerson } from '../shared/people/accounts';
import { tellTurnedOff } from '../shared/people/stoppedNotices';
import { deliveriesOf } from '../shared/transactions/deliveryRecords';

const MOST_AREAS = 30;
const TURNED_OFF = copyTextsOf('agentPlaces.turnedOff');

/** Who carries parcels: what agents say of their own work, and whom administrators take on. */
export const agents: Area = {
  install(service) {
    const { rest } = service;
    const records = agentsOf(service);

    rest('GET', '/deliveries/me', { access: 'user' }, ({ account }) => ({
      agent: agentOf(service, account),
    }));

    rest('PATCH', '/deliveries/me/availability', { access: 'user' }, ({ account, body }) => {
      // Called for its check: an account without an agent record is refused with 403 before
      // anything is patched.
      agentOf(service, account);
      records.patch(account.id, { isAvailable: flag(body, 'isAvailable') });
      return { agent: agentOf(service, account) };
    });

    rest('PATCH', '/deliveries/me/service-areas', { access: 'user' }, ({ account, body }) => {
      agentOf(service, account);
      records.patch(account.id, { serviceAreas: places(body.serviceAreas, MOST_AREAS) });
      return { agent: agentOf(service, account) };
    });

    rest('PATCH', '/deliveries/me/delivery-destinations', { access: 'user' }, ({ account, body }) => {
      // The limit here comes from the agent's own record, unlike the fixed MOST_AREAS of the
      // service areas, so the agent is read before the list is built.
      const { deliveryDestinationLimit } = agentOf(service, account);
      records.patch(account.id, {
        deliveryDestinations: places(body.deliveryDestinations, deliveryDestinationLimit),
      });
      return { agent: agentOf(service, account) };
    });

    const overAgents = { access: 'admin', permission: 'agents.manage' } as const;

    rest('GET', '/deliveries/admin/agents', overAgents, () => ({
      agents: records.all().map((agent) => publicAgent(service, agent)),
    }));

    rest('POST', '/deliveries/admin/agents', overAgents, ({ body }) => {
      const person = accountByTypedPhone(service, text(body, 'phone', 40));
      if (!person) throw unknownPerson();
      const known = records.get(person.id);
      // Areas already held go into the merge with the typed ones. This runs before the role is
      // patched, so input refused here leaves the account's role as it was.
      const serviceAreas = mergeAreaTags(known?.serviceAreas ?? [], text(body, 'serviceAreas'), MOST_AREAS);
      accountsOf(service.store).patch(person.id, { role: 'agent' });
      // The order of the spread decides: the first three fields are defaults for a new agent,
      // `known` overrides them, and id and areas override `known`. Somebody inactive who is added
      // again therefore stays inactive until the PATCH route below changes the status.
      const agent = records.put({
        isAvailable: true,
        deliveryDestinations: [],
        status: 'active',
        ...known,
        id: person.id,
        serviceAreas,
      });
      return { agent: publicAgent(service, agent) };
    });

    rest('PATCH', '/deliveries/admin/agents/:id', overAgents, (call) => {
      const before = knownAgent(service, call.params.id);
      const agent = records.patch(before.id, {
        status: choice(call.body, 'status', ['active', 'inactive'] as const),
      });
      // Looks at the new status alone, so sending 'inactive' twice runs both steps again; 'active'
      // merely stores the status.
      if (agent.status === 'inactive') {
        takeJobsFrom(service, agent.id);
        tellTurnedOff(service, before, TURNED_OFF);
      }
      return { agent: publicAgent(service, agent) };
    });

    rest('DELETE', '/deliveries/admin/agents/:id', overAgents, (call) => {
      const { id = '' } = call.params;
      // Without the role they could neither read where the parcel goes nor whom to ring.
      const carries = deliveriesOf(service).filter(
        ({ agentId, status }) => agentId === id && status === 'in_transit',
      );
      if (carries.length) throw new Refusal(409, 'AGENT_CARRIES_PARCEL', STILL_CARRIES);
      // Read before dismissAgent, because the notice afterwards still needs the agent's record.
      const agent = records.get(id);
      dismissAgent(service, id);
      tellTurnedOff(service, agent, TURNED_OFF);
      return { removed: true };
    });
  },
};

/**
 * Gives the public view and refuses with 403, as the caller asks about themselves; knownAgent
 * gives the raw record and refuses with 404, as an administrator asks about somebody else.
 */
function agentOf(service: Service, account: Account) {
  const agent = agentsOf(service).get(account.id);
  if (!agent) throw new Refusal(403, 'NOT_AN_AGENT', AGENTS_ONLY);
  return publicAgent(service, agent);
}

function knownAgent(service: Service, id = ''): AgentRecord {
  const agent = agentsOf(service).get(id);
  if (!agent) throw new Refusal(404, 'AGENT_NOT_FOUND', NO_AGENT);
  return agent;
}

/**
 * Starts from an empty list, so what is sent replaces what was stored. An array is joined by line
 * breaks into the one text that mergeAreaTags takes; anything else counts as empty text.
 */
const places = (list: unknown, most: number) =>
  mergeAreaTags([], Array.isArray(list) ? list.join('\n') : '', most);

const NO_AGENT = {
  sw: 'Mtu huyu si agent tena.',
  en: 'This person is no longer an agent.',
  fr: 'Cette personne n’est plus agent.',
};

const AGENTS_ONLY = {
  sw: 'Hii ni kwa delivery agent peke yake.',
  en: 'This is for delivery agents only.',
  fr: 'Ceci est réservé aux agents de livraison.',
};

const STILL_CARRIES = {
  sw: 'Agent huyu bado ana mzigo njiani. Mzime sasa, kisha uondoe role mzigo ukishafika.',
  en: 'This agent still has a parcel on the way. Turn them off now, and remove the role once it has arrived.',
  fr: 'Cet agent a encore un colis en route. Désactivez-le maintenant et retirez le rôle une fois le colis arrivé.',
};
