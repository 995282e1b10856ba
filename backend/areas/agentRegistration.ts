/*
 * Lets agents register people by phone number in return for a start PIN, and lets administrators
 * appoint, pause and remove those agents. Both registration routes check the caller, turn the body
 * into one set of fields and hand it to registerInField, which writes the account, then the
 * registration under the same id, and last repeats or sets the PIN. An agent's standing is kept
 * twice, as a record in the agents collection and as a flag on the account. Routes that change it
 * must write both, because registering looks at the flag alone.
 */
import { randomUUID } from 'node:crypto';
import type { RegistrationAgent } from '@/api/agentRegistration';
import { BUSINESS_TYPES } from '@/rules/businessTypes';
import { readPhone } from '@/rules/phones';
import { isEmailOrEmpty } from '@/rules/registration';
import { isTransactionParticipant } from '@/rules/transactions';
import { NEW_ACCOUNT, type Account } from '../core/account';
import { choice, optionalText, text, type Body } from '../core/body';
import { startOfDay } from '../core/clock';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { Store, StoredRecord } from '../core/store';
import { say } from '../core/words';
import { chatsOf } from '../shared/chats/chatRecords';
import {
  credentialsOf,
  isTemporaryPinLive,
  randomPin,
  setTemporaryPin,
  TEMPORARY_PIN_MS,
} from '../shared/people/credentials';
import { employeesOf } from '../shared/people/employees';
import { registrationsOf, type FieldRegistration } from '../shared/people/fieldRegistrations';
import { refuseMovedNumber, shutOutOthers } from '../shared/people/handBack';
import { refuseHouseName } from '../shared/people/houseName';
import {
  accountByPhone,
  accountByTypedPhone,
  accountsOf,
  invalidPhone,
  unknownPerson,
} from '../shared/people/accounts';
import { freeUsername, requireRegistrations } from '../shared/people/registration';
import { tellTurnedOff } from '../shared/people/stoppedNotices';
import { shopOwnedBy } from '../shared/shops/shopRecords';
import { transactionsOf } from '../shared/transactions/transactionRecords';

/** Where somebody registers others. Name and phone are those of the account with the same id. */
type AgentRecord = StoredRecord & Pick<RegistrationAgent, 'territory' | 'status'>;

/**
 * The checked fields of either product. Those of the account and those of the registration travel
 * together and are split in registerInField, which reads the phone from the body itself.
 */
type Newcomer = Pick<Account, 'fullName' | 'businessName' | 'email'> &
  Pick<FieldRegistration, 'product' | 'address' | 'industryId' | 'businessCategory'>;

/**
 * The hash ties the readable PIN to the credentials it was set with. Once the stored hash differs,
 * this entry is out of date.
 */
type StartPin = { pin: string; hash?: string; givenAt: number };

/** The latest start PIN of each account. In memory alone, for no record may hold a PIN that can be read. */
const startPins = new WeakMap<Store, Map<string, StartPin>>();
/** So long a repeat, a late request or a second product is answered with the PIN that the person holds already. */
const SAME_PIN_MS = 3600_000;

/** People whom agents register in the field, and the agents themselves. */
export const agentRegistration: Area = {
  install(service) {
    const { rest } = service;
    const agents = registrationAgentsOf(service);

    rest('GET', '/agent-registration/me/summary', { access: 'user' }, (call) => {
      requireAgent(call);
      const { account } = call;
      // A registration carries one agent's id. When another agent registers the same account
      // later, it leaves this agent's counts and joins the other's.
      const brought = registrationsOf(service).filter(({ agentId }) => agentId === account.id);
      const today = startOfDay(service.clock.now());
      // Pending asks for an account whose pinConfigured is exactly false, so a registration
      // without an account adds to the total but not to pending.
      return {
        roleLabel: say(call, ROLE),
        territory: agents.get(account.id)?.territory ?? '',
        todayCount: brought.filter(({ createdAt }) => Date.parse(createdAt) >= today).length,
        totalCount: brought.length,
        pendingCount: brought.filter(({ id }) => accountsOf(service.store).get(id)?.pinConfigured === false)
          .length,
      };
    });

    rest('POST', '/agent-registration/mvp', { access: 'user' }, (call) => {
      requireAgent(call);
      return registerInField(service, call.account, call.body, {
        product: 'VUMARO',
        fullName: nameOf(call.body, 'fullName'),
        businessName: optionalText(call.body, 'businessName', 200) || undefined,
        email: emailOf(call.body),
      });
    });

    rest('POST', '/agent-registration/business', { access: 'user' }, (call) => {
      requireAgent(call);
      // The fields are read in the order written, and the first bad one ends the call, so a short
      // business name is reported before a short owner's name.
      return registerInField(service, call.account, call.body, {
        product: 'VUMARO_BUSINESS',
        businessName: nameOf(call.body, 'businessName'),
        fullName: nameOf(call.body, 'ownerName'),
        email: emailOf(call.body),
        address: optionalText(call.body, 'address', 300),
        industryId: choice(
          call.body,
          'industryId',
          BUSINESS_TYPES.map(({ code }) => code),
        ),
        businessCategory: text(call.body, 'businessCategory', 100),
      });
    });

    const overAgents = { access: 'admin', permission: 'agents.manage' } as const;

    rest('GET', '/agent-registration/admin/agents', overAgents, () => ({
      agents: agents.all().map((agent) => publicAgent(service, agent)),
    }));

    rest('POST', '/agent-registration/admin/agents', overAgents, ({ body }) => {
      const person = accountByTypedPhone(service, text(body, 'phone', 40));
      if (!person) throw unknownPerson();
      return { agent: appoint(service, person.id, text(body, 'territory', 200)) };
    });

    rest('PATCH', '/agent-registration/admin/agents/:id', overAgents, ({ params, body }) => {
      const agent = knownAgent(service, params.id);
      // The status has to come with every call, even one that is meant to change the territory
      // only, while a territory left out stays as it was.
      const status = choice(body, 'status', ['active', 'inactive']);
      const territory = optionalText(body, 'territory', 200) || agent.territory;
      accountsOf(service.store).patch(agent.id, { registrationAgentActive: status === 'active' });
      // Comes before the agent record is patched below, so the notice is handed the agent with the
      // status held until now.
      if (status === 'inactive') tellTurnedOff(service, agent, TURNED_OFF);
      return { agent: publicAgent(service, agents.patch(agent.id, { status, territory })) };
    });

    rest('DELETE', '/agent-registration/admin/agents/:id', overAgents, ({ params }) => {
      // Looked up directly, not through knownAgent, because an agent who is already gone must not
      // end in a 404 here.
      const agent = agents.get(params.id ?? '');
      if (agent) {
        agents.remove(agent.id);
        accountsOf(service.store).patch(agent.id, { registrationAgentActive: false });
        tellTurnedOff(service, agent, TURNED_OFF);
      }
      // Whoever asks again did not hear the answer.
      return { removed: true };
    });
  },
};

/** Somebody who was turned off stays so. */
export function appoint(service: Service, id: string, territory: string): RegistrationAgent {
  const agents = registrationAgentsOf(service);
  // A status on record wins, so appointing a paused agent again changes the territory but does not
  // switch them on. Somebody whose record was deleted has no status left and starts as active.
  const { status = 'active' } = agents.get(id) ?? {};
  accountsOf(service.store).patch(id, { registrationAgentActive: status === 'active' });
  return publicAgent(service, agents.put({ id, territory, status }));
}

/**
 * Opens an account for a number that has none. Until the person has a PIN of their own, the same agent may register
 * them again: what is typed then counts, and after an hour there is a new start PIN. An account that nobody has opened
 * in time is free for whoever holds the number: it may have been mistyped.
 */
export function registerInField(
  service: Service,
  agent: Account,
  body: Body,
  { product, address, industryId, businessCategory, ...person }: Newcomer,
) {
  const { store, clock } = service;
  // From here to the username nothing is written: every refusal in this function comes before the
  // first change to the account, the registration or the PIN.
  refuseHouseName(person.fullName, person.businessName);
  // A number typed in local form is read as Tanzanian: 0713 555 666 becomes +255713555666, and
  // accounts are looked up and stored by that form.
  const { phone } = readPhone(optionalText(body, 'phone', 40), 'TZ');
  if (!phone) throw invalidPhone();
  const known = accountByPhone(service, phone);
  // Only a literal true confirms. Any other value in the body counts as not confirmed.
  if (known) requireUnopened(service, agent, known, { ...person, confirmed: body.confirmed === true });
  else {
    // These two checks concern new accounts only. A number that already has an unopened account is
    // registered again without them.
    requireRegistrations(service);
    refuseMovedNumber(service, phone);
  }

  const earlier = known && registrationsOf(service).get(known.id);
  // Decides three things below: whether the username stays, whether fields left empty keep their
  // earlier values, and whether the PIN of the last hour may be repeated.
  const samePerson = known && isNamed(known, person.fullName);
  const username = samePerson ? known.username : freeUsername(service, usernameFrom(person.fullName));
  // Whoever came in with the start PIN of before is out.
  if (known && !samePerson) shutOutOthers(service, known.id);
  // An existing account keeps its id whoever it now belongs to, so whatever is stored under that
  // id stays attached. This is why requireUnopened refuses a change of hands once the account is
  // in use.
  const account = known
    ? accountsOf(store).patch(known.id, { ...(samePerson ? filledIn(person) : person), username })
    : accountsOf(store).put({
        ...NEW_ACCOUNT,
        ...person,
        id: randomUUID(),
        authUid: randomUUID(),
        username,
        country: 'TZ',
        preferredLanguage: 'sw',
        phone,
        registrationComplete: true,
        createdAt: clock.iso(),
      });
  const business = { address, industryId, businessCategory };
  // The record is put as a whole. For the same person the earlier details are spread in first: a
  // second product that brings no address adds nothing over them, and the first address stays. For
  // another person they are left behind. The same agent keeps the first createdAt, so yesterday's
  // registration repeated today is not counted as today's; another agent starts with the present
  // time.
  registrationsOf(service).put({
    ...(samePerson ? { ...earlier, ...filledIn(business) } : business),
    id: account.id,
    agentId: agent.id,
    createdAt: earlier?.agentId === agent.id ? earlier.createdAt : clock.iso(),
    product,
  });
  // Another person is given a new PIN even within the hour, or whoever held the earlier one could
  // still come in.
  const startPin = (samePerson && heldStartPin(service, account.id)) || newStartPin(service, account.id);
  return { product, startPin };
}

/** What was left empty is no wish to remove what was typed before. */
const filledIn = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, typed]) => typed)) as Partial<Fields>;

/** The PIN that was given out within the last hour, if it still opens the account. */
function heldStartPin(service: Service, accountId: string): string | null {
  // The map starts empty with the process, so after a restart a repeat sets a new PIN.
  const given = startPins.get(service.store)?.get(accountId);
  // At an age of exactly 3,600,000 ms the PIN is no longer repeated.
  if (!given || service.clock.now() - given.givenAt >= SAME_PIN_MS) return null;
  // Being recent is not enough: the PIN may have been replaced since, which shows in the hash, or
  // may have stopped being accepted.
  const opens =
    given.hash === credentialsOf(service, accountId).pinHash && isTemporaryPinLive(service, accountId);
  return opens ? given.pin : null;
}

function newStartPin(service: Service, accountId: string): string {
  const { store, clock } = service;
  const pin = randomPin();
  // Must come before the entry is written below, which copies the hash that this call stores.
  setTemporaryPin(service, accountId, pin, TEMPORARY_PIN_MS);
  // Each store has its own map, so two backends in one process do not mix their PINs. A newer PIN
  // replaces the account's entry.
  const given = startPins.get(store) ?? new Map<string, StartPin>();
  startPins.set(
    store,
    given.set(accountId, { pin, hash: credentialsOf(service, accountId).pinHash, givenAt: clock.now() }),
  );
  return pin;
}

/** Refuses an account that is somebody's, and asks before one whose start PIN still works becomes another person's. */
function requireUnopened(
  service: Service,
  agent: Account,
  known: Account,
  { fullName, confirmed }: { fullName: string; confirmed: boolean },
): void {
  // An account without a field registration has no agentId and is refused below, so only accounts
  // opened by agents can be registered again.
  const { agentId } = registrationsOf(service).get(known.id) ?? {};
  const { temporaryPinExpiresAt = '' } = credentialsOf(service, known.id);
  // Wrong tries do not shorten its time: else others could take a newcomer's account with them.
  const pinWorks = Date.parse(temporaryPinExpiresAt) > service.clock.now();
  // True for another agent or another name. The same agent repeating the same name gets past the
  // checks on use and on the working PIN, and needs no confirmation.
  const changesHands = agentId !== agent.id || !isNamed(known, fullName);
  // While the start PIN works, another agent is refused outright, and the same agent with another
  // name goes on to the question below. Once it has run out, both may take over an account that
  // nobody uses.
  const isSomebodys =
    known.pinConfigured ||
    !agentId ||
    // Its start PIN would open more than a newcomer's account.
    known.adminRole ||
    (changesHands && isInUse(service, known)) ||
    (pinWorks && agentId !== agent.id);
  if (isSomebodys) throw new Refusal(409, 'ACCOUNT_EXISTS', NUMBER_TAKEN, { field: 'phone' });
  // Reached only by the agent who made the registration, so the earlier name in the message is
  // told to nobody else.
  if (changesHands && pinWorks && !confirmed) {
    throw new Refusal(409, 'REGISTERED_FOR_ANOTHER', registeredFor(known.fullName, fullName));
  }
}

const isNamed = (known: Account, fullName: string) => plain(known.fullName) === plain(fullName);
/**
 * Makes " asha  kombo" and "Asha Kombo" equal: the ends are trimmed, runs of spaces become one,
 * and case is dropped.
 */
const plain = (name: string) => name.trim().replace(/\s+/g, ' ').toLowerCase();

/** Others deal with the account already, or gave it something to do, though its owner has not come yet. */
function isInUse(service: Service, account: Account): boolean {
  // A new person would take over the same id, and with it the job, shop, chats or deals tied to
  // it. One of these is enough to count as use.
  const { id, role, registrationAgentActive } = account;
  return (
    role !== 'user' ||
    registrationAgentActive ||
    employeesOf(service).get(id) !== undefined ||
    shopOwnedBy(service, id) !== undefined ||
    chatsOf(service).find(({ buyerId, sellerId }) => [buyerId, sellerId].includes(id)) !== undefined ||
    transactionsOf(service).find((deal) => isTransactionParticipant(deal, account)) !== undefined
  );
}

/**
 * Looks at the flag on the account, which pausing and removing both clear, and not at the agents
 * collection.
 */
function requireAgent({ account }: Call<'user'>): void {
  if (!account.registrationAgentActive) throw new Refusal(403, 'NOT_A_REGISTRATION_AGENT', AGENTS_ONLY);
}

function knownAgent(service: Service, id = ''): AgentRecord {
  const agent = registrationAgentsOf(service).get(id);
  if (!agent) throw new Refusal(404, 'AGENT_NOT_FOUND', NO_AGENT);
  return agent;
}

function publicAgent({ store }: Service, { id, territory, status }: AgentRecord): RegistrationAgent {
  // Name and phone are read from the account for each answer, so a change there shows without
  // touching the agent's record.
  const { fullName = '', phone = '' } = accountsOf(store).get(id) ?? {};
  return { id, name: fullName, phone, territory, status };
}

/** A shorter name would keep its owner out of the app. */
function nameOf(body: Body, field: 'fullName' | 'ownerName' | 'businessName'): string {
  const name = optionalText(body, field, 200);
  // A name that was left out takes the same path as a short one: "Ng" has two characters and is
  // refused. The field goes back with the error, so the caller can tell which entry to correct.
  if (name.length < 3) throw new Refusal(400, 'INVALID_NAME', SHORT_NAMES[field], { field });
  return name;
}

function emailOf(body: Body): string | undefined {
  // Lowercased before the check, so the stored address is in lower case too.
  const email = optionalText(body, 'email', 254).toLowerCase();
  if (!isEmailOrEmpty(email)) throw new Refusal(400, 'INVALID_EMAIL', BAD_EMAIL, { field: 'email' });
  return email || undefined;
}

/**
 * "Zuhura Ally" becomes "zuhura.ally". Spaces turn into dots first, because the last step would
 * otherwise remove them and join the words. Accented letters are dropped, not replaced: "Zoé"
 * gives "zo". If nothing remains, the fixed word stands in. The result may be taken already, so
 * the caller passes it through freeUsername.
 */
const usernameFrom = (fullName: string) =>
  fullName
    .toLowerCase()
    .replace(/\s+/g, '.')
    .replace(/[^a-z0-9.]/g, '') || 'vumaro';

/**
 * Records are stored under the id of the agent's account, which is how the flag and the record
 * find each other.
 */
const registrationAgentsOf = ({ store }: Service) => store.collection<AgentRecord>('registration_agents');

const ROLE = { sw: 'Registration Agent', en: 'Registration Agent', fr: 'Agent d’inscription' };

const AGENTS_ONLY = {
  sw: 'Hii ni kwa Registration Agent peke yake.',
  en: 'This is for registration agents only.',
  fr: 'Ceci est réservé aux agents d’inscription.',
};

const NO_AGENT = {
  sw: 'Mtu huyu si Registration Agent tena.',
  en: 'This person is no longer a registration agent.',
  fr: 'Cette personne n’est plus agent d’inscription.',
};

const TURNED_OFF = {
  sw: 'Vumaro imesimamisha kazi yako ya kusajili watu. Wasiliana na Kituo cha Msaada.',
  en: 'Vumaro has paused your work as a registration agent. Contact the Help Center.',
  fr: 'Vumaro a suspendu votre activité d’agent d’inscription. Contactez le centre d’aide.',
};

const NUMBER_TAKEN = {
  sw: 'Namba hii tayari ina akaunti ya Vumaro. Mwenye namba aingie kwa PIN yake.',
  en: 'This number already has a Vumaro account. Its owner can sign in with their PIN.',
  fr: 'Ce numéro a déjà un compte Vumaro. Son titulaire peut se connecter avec son PIN.',
};

/**
 * A function, unlike the texts around it, because the agent has to see both names: the first is
 * the person who loses the account, the second the one just typed.
 */
const registeredFor = (earlier: string, fullName: string) => ({
  sw: `Namba hii umeisajili kwa ${earlier}, na PIN yake bado inafanya kazi. Ukiendelea, akaunti itakuwa ya ${fullName}, na PIN ya ${earlier} haitafanya kazi tena.`,
  en: `You registered this number for ${earlier}, whose PIN still works. If you go on, the account will be ${fullName}’s, and the PIN of ${earlier} will stop working.`,
  fr: `Vous avez inscrit ce numéro pour ${earlier}, dont le PIN est encore valable. Si vous continuez, le compte sera celui de ${fullName}, et le PIN de ${earlier} ne marchera plus.`,
});

/**
 * The keys are the body fields that nameOf accepts, so another name field needs its own message
 * here.
 */
const SHORT_NAMES = {
  fullName: {
    sw: 'Weka jina kamili, angalau herufi 3.',
    en: 'Enter the full name, at least 3 letters.',
    fr: 'Saisissez le nom complet, au moins 3 lettres.',
  },
  ownerName: {
    sw: 'Weka jina la mmiliki, angalau herufi 3.',
    en: 'Enter the owner’s name, at least 3 letters.',
    fr: 'Saisissez le nom du propriétaire, au moins 3 lettres.',
  },
  businessName: {
    sw: 'Weka jina la biashara, angalau herufi 3.',
    en: 'Enter the business name, at least 3 letters.',
    fr: 'Saisissez le nom de l’entreprise, au moins 3 lettres.',
  },
};

const BAD_EMAIL = {
  sw: 'Email si sahihi. Irekebishe au iache wazi.',
  en: 'That email is not right. Correct it or leave it empty.',
  fr: 'Cette adresse e-mail est incorrecte. Corrigez-la ou laissez-la vide.',
};
