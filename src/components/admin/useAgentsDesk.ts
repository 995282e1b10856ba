/*
 * Keeps two rosters, delivery agents and registration agents, behind one set of actions. CALLS
 * gives both kinds the same four operations and turns their different records into one DeskAgent
 * shape, so the hook merely picks the kind of the open tab. Both lists are read in one query and
 * held side by side. After each successful request the affected list is edited in place through
 * change, without reading everything again.
 */
import { useState } from 'react';

import {
  fireRegistrationAgent,
  getAdminRegistrationAgents,
  saveRegistrationAgent,
  updateRegistrationAgent,
  type RegistrationAgent,
} from '@/api/agentRegistration';
import {
  fireDeliveryAgent,
  getAdminAgents,
  saveDeliveryAgent,
  updateDeliveryAgent,
  type DeliveryAgent,
} from '@/api/deliveries';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useLatest } from '@/hooks/useLatest';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useConfirmation } from '@/providers/ConfirmationProvider';

export type AgentKind = 'delivery' | 'registration';

/** Either kind of agent, as the desk shows them. */
export type DeskAgent = { id: string; name: string; phone: string; active: boolean; places: string };

type Status = 'active' | 'inactive';

/** What the desk does with each kind. The two roles come and go apart from each other. */
const CALLS = {
  delivery: {
    list: async () => (await getAdminAgents()).map(ofDelivery),
    // The areas go out as one typed text but come back as a list, which ofDelivery joins again for
    // display.
    save: async (phone: string, serviceAreas: string) =>
      ofDelivery(await saveDeliveryAgent({ phone, serviceAreas })),
    setStatus: async (agentId: string, status: Status) =>
      ofDelivery(await updateDeliveryAgent({ agentId, status })),
    remove: (agentId: string) =>
      fireDeliveryAgent({ agentId, reason: 'Removed from Delivery Agents by admin.' }),
  },
  registration: {
    list: async () => (await getAdminRegistrationAgents()).map(ofRegistration),
    save: async (phone: string, territory: string) =>
      ofRegistration(await saveRegistrationAgent({ phone, territory })),
    setStatus: async (agentId: string, status: Status) =>
      ofRegistration(await updateRegistrationAgent({ agentId, status })),
    remove: (agentId: string) =>
      fireRegistrationAgent({ agentId, reason: 'Removed from Registration Agents by admin.' }),
  },
};

/** Titles the alerts about one kind. */
const ALERT_TITLES = {
  delivery: 'adminAgents.delivery.alert',
  registration: 'fieldRegistration.agent',
} as const satisfies Record<AgentKind, CopyKey>;

/**
 * The phone number is shared by both tabs, while each kind has its own field for places, so
 * switching tabs does not lose those.
 */
const EMPTY_FORM = { phone: '', delivery: '', registration: '' };

/** Who carries parcels and who registers people: appointed, paused and dismissed here. */
export function useAgentsDesk() {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const focus = useFieldFocus<'phone' | 'places'>();
  const [kind, setKind] = useState<AgentKind>('delivery');
  const [form, setForm] = useState(EMPTY_FORM);
  const { data, setData, ...reading } = useScreenQuery({
    queryKey: ['adminAgents'],
    queryFn: async () => {
      // The two requests run side by side, and if one fails the whole read fails, so the desk
      // never holds just one of the lists.
      const [delivery, registration] = await Promise.all([CALLS.delivery.list(), CALLS.registration.list()]);
      return { delivery, registration };
    },
  });
  // The actions edit the list after an await, when the data of their own render may be outdated.
  // Reading the latest keeps two requests that overlap from undoing each other's edits.
  const latest = useLatest(data);
  const title = ALERT_TITLES[kind];

  // Uses the kind of the render in which the action began, so an answer that arrives after a
  // change of tab still lands in the right list. Before the lists are read it does nothing.
  function change(edit: (agents: DeskAgent[]) => DeskAgent[]) {
    if (latest.current) setData({ ...latest.current, [kind]: edit(latest.current[kind]) });
  }

  function save() {
    const places = form[kind];
    // Counts digits alone, so spaces and signs do not help a short number. If both fields are
    // wanting, the phone is the one pointed out.
    const numberMissing = form.phone.replace(/\D/g, '').length < 9;
    if (numberMissing || places.trim().length < 2) {
      return focus.refuse(numberMissing ? 'phone' : 'places', title, `adminAgents.${kind}.incomplete`);
    }
    void run(
      'save',
      async () => {
        const agent = await CALLS[kind].save(form.phone, places);
        // Someone appointed again moves to the top with the new details and does not appear twice.
        change((agents) => [agent, ...agents.filter(({ id }) => id !== agent.id)]);
        // Works on the form as it is now and clears the number and this kind's places; the other
        // tab's places stay.
        setForm((held) => ({ ...held, phone: '', [kind]: '' }));
        return () =>
          showAlert(
            localizedCopy(`adminAgents.${kind}.savedTitle`),
            localizedCopy(`adminAgents.${kind}.saved`, { v0: agent.name }),
          );
      },
      tellFailure(title, `adminAgents.${kind}.saveFailed`),
    );
  }

  const toggle = ({ id, active }: DeskAgent) =>
    run(
      `toggle ${id}`,
      async () => {
        // The new status is the opposite of what the pressed row showed, and the row is then
        // replaced by the server's record rather than by a guess.
        const changed = await CALLS[kind].setStatus(id, active ? 'inactive' : 'active');
        change((agents) => agents.map((agent) => (agent.id === id ? changed : agent)));
      },
      tellFailure(title, 'adminAgents.statusFailed'),
    );

  // The question comes before run, so the desk is not marked busy while the dialog is open. The id
  // in the action's name tells which row is being worked on.
  async function remove({ id, name }: DeskAgent) {
    const agreed = await confirm({
      title: localizedCopy(`adminAgents.${kind}.removeTitle`),
      message: localizedCopy(`adminAgents.${kind}.removeMessage`, { v0: name }),
      confirmLabel: localizedCopy('adminAgents.removeRole'),
      tone: 'danger',
    });
    if (!agreed) return;
    await run(
      `remove ${id}`,
      async () => {
        await CALLS[kind].remove(id);
        change((agents) => agents.filter((agent) => agent.id !== id));
      },
      tellFailure(title, 'adminAgents.removeFailed'),
    );
  }

  return {
    kind,
    /** The number belongs to whoever was to be added on the other tab. */
    choose(next: AgentKind) {
      // The number is cleared even when the tab already open is chosen again; the places are kept.
      setKind(next);
      setForm((held) => ({ ...held, phone: '' }));
    },
    form: {
      phone: form.phone,
      places: form[kind],
      refOf: focus.of,
      setPhone: (phone: string) => setForm((held) => ({ ...held, phone })),
      // Writes to the field named after the open kind, the same one that save reads.
      setPlaces: (places: string) => setForm((held) => ({ ...held, [kind]: places })),
    },
    agents: data?.[kind],
    reading,
    busy,
    save,
    toggle,
    remove,
  };
}

function ofDelivery(agent: DeliveryAgent | undefined): DeskAgent {
  return deskAgent(agent, agent?.serviceAreas?.join(', '));
}

function ofRegistration(agent: RegistrationAgent | undefined): DeskAgent {
  return deskAgent(agent, agent?.territory);
}

/**
 * Places default to an empty text when the record has none. Throwing on a missing agent makes the
 * calling action fail instead of putting an empty row into the list.
 */
function deskAgent(agent: DeliveryAgent | RegistrationAgent | undefined, places = ''): DeskAgent {
  // Without a word of its own, the failure is told in the desk's.
  if (!agent) throw new Error();
  const { id, name, phone, status } = agent;
  // A status other than "active", whatever it is, shows as not active, and toggling such an agent
  // asks for "active".
  return { id, name, phone, places, active: status === 'active' };
}
