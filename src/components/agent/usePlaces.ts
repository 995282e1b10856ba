/*
 * Holds the editing state for an agent's service areas or destinations and saves the list. `KINDS`
 * supplies what differs between the two: where the list is read, its limit, the request and the
 * texts. Changes collect in a local copy that hides the agent's own list until a save succeeds; a
 * failed save leaves the copy in place for another try.
 */
import { useState } from 'react';

import {
  updateAgentDeliveryDestinations,
  updateAgentServiceAreas,
  type DeliveryAgent,
} from '@/api/deliveries';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { mergeAreaTags } from '@/rules/deliveryAreas';

export type PlaceKind = 'areas' | 'destinations';

const USUAL_DESTINATIONS = 150;

/** Where an agent fetches parcels, and where they bring them: two lists that are kept in one way. */
const KINDS = {
  areas: {
    heldBy: (agent: DeliveryAgent) => agent.serviceAreas ?? [],
    most: (_agent: DeliveryAgent) => 30,
    save: updateAgentServiceAreas,
    title: 'agentPlaces.areas',
    tooMany: 'agentPlaces.mostAreas',
    failed: 'agentPlaces.areasFailed',
  },
  destinations: {
    heldBy: (agent: DeliveryAgent) => agent.deliveryDestinations ?? [],
    // A missing, unreadable or zero limit becomes 150, and a negative one becomes 1, so at least
    // one destination fits: 40 stays 40, 0 gives 150, -5 gives 1.
    most: (agent: DeliveryAgent) => Math.max(1, Number(agent.deliveryDestinationLimit) || USUAL_DESTINATIONS),
    save: updateAgentDeliveryDestinations,
    title: 'lit.d42713493c',
    tooMany: 'tpl.f03a21e8cd',
    failed: 'agentPlaces.destinationsFailed',
  },
} as const;

/** The places of an agent while they are edited. Only a save replaces what was changed here. */
export function usePlaces(kind: PlaceKind, agent: DeliveryAgent, onSaved: (agent: DeliveryAgent) => void) {
  const { heldBy, most: mostOf, save: send, title, tooMany, failed } = KINDS[kind];
  const { busy, run } = useAction();
  const [open, setOpen] = useState(false);
  // Null means untouched, so the list follows the `agent` prop. An empty array is different:
  // everything was removed, and that must not fall back to the agent's places.
  const [edited, setEdited] = useState<string[] | null>(null);
  const [typed, setTyped] = useState('');
  const places = edited ?? heldBy(agent);
  const most = mostOf(agent);

  function add() {
    if (!typed.trim()) return;
    // The merge may take several places from one text, so success is judged by length. If the list
    // did not grow, the agent is told so and the typed text stays for correction.
    const merged = mergeAreaTags(places, typed, most);
    if (merged.length <= places.length) return tell(title, 'agentPlaces.known');
    // Reaching the limit is told, but the merged list is still kept.
    if (merged.length === most) showAlert(localizedCopy(title), localizedCopy(tooMany, { v0: most }));
    setEdited(merged);
    setTyped('');
  }

  function save() {
    // Text that was typed but not yet added is merged in as well, so pressing save straight after
    // typing does not lose it.
    const wanted = mergeAreaTags(places, typed, most);
    if (kind === 'areas' && wanted.length === 0) return tell(title, 'agentPlaces.areaMissing');
    void run(
      'save',
      async () => {
        const saved = await send(wanted);
        // Without a word of its own, the failure is told in ours.
        if (!saved) throw new Error();
        // The owner gets the new agent before the local copy is dropped, because the list shown
        // afterwards comes from that agent.
        onSaved(saved);
        setEdited(null);
        setTyped('');
        setOpen(false);
        // Counts what the service returned, which need not equal what was sent.
        return () => tellSaved(kind, heldBy(saved).length);
      },
      tellFailure(title, failed),
    );
  }

  return {
    open,
    toggle: () => setOpen(!open),
    places,
    most,
    full: places.length >= most,
    typed,
    setTyped,
    saving: busy !== null,
    add,
    remove: (position: number) => setEdited(places.filter((_place, index) => index !== position)),
    save,
  };
}

/**
 * An empty list can be saved for destinations but not for areas, so only destinations need a
 * second message for a count of 0.
 */
function tellSaved(kind: PlaceKind, count: number) {
  if (kind === 'areas') {
    const message = localizedCopy('agentPlaces.areasSavedMessage', { v0: count });
    return showAlert(localizedCopy('agentPlaces.areasSaved'), message);
  }
  tell(
    'agentPlaces.destinationsSaved',
    count ? 'lang.agent.matching.sellerVisibility' : 'agentPlaces.noDestinations',
  );
}
