/*
 * Carries the requests about parcels for those who order a delivery, the agents who carry it and
 * the administrators. Reads go through apiRequest and changes through send, while deliveryPath and
 * agentPath build the addresses that hold an id. Functions that return a single delivery or agent
 * take it out of the reply, so their callers must be ready for undefined. Nothing is kept here
 * between calls: a caller that changes something has to use the returned record or ask again.
 */
import type { CommissionTerms } from '@/rules/agentJobs';

import { apiRequest } from './core/client';
import { listOf, toPagination, withQuery, type CursorPagination } from './core/paging';
import { send } from './core/send';

export type DeliveryStatus = 'new' | 'in_transit' | 'delivered' | 'rejected' | 'awaiting_reassignment';

/** A parcel carried by a delivery agent. Times are ISO texts, amounts whole TZS. */
export type AssistedDelivery = {
  id: string;
  transactionId: string;
  status: DeliveryStatus;
  /**
   * From here on every field is optional; only the id, the transaction and the status can be
   * counted on.
   */
  agentId?: string;
  agentName?: string;
  agentPhone?: string;
  previousAgentIds?: string[];
  /** Counts the agents that were given the job, from 1. */
  assignmentNumber?: number;
  /**
   * The snapshot and the plain name are separate fields and either may be absent, so a reader
   * needs a fallback.
   */
  sellerNameSnapshot?: string;
  sellerName?: string;
  sellerContactPhone?: string;
  sellerPhone?: string;
  receiverName?: string;
  receiverPhone?: string;
  pickupLocation?: string;
  destination?: string;
  cargoType?: string;
  product?: string;
  deliveryInstructions?: string;
  pickupDeadline?: string;
  expectedDeliveryDate?: string;
  createdAt?: string;
  updatedAt?: string;
  pickedUpAt?: string;
  deliveredAt?: string;
  rejectedAt?: string;
  deliveryCharge?: number;
  grossDeliveryCharge?: number;
  vumaroCommissionAmount?: number;
  netAgentAmount?: number;
  pickupImageUrl?: string;
  /** To its agent alone: a dispute about the transaction is open. */
  disputed?: boolean;
  /** To its agent alone: what Vumaro will keep of the fare. */
  commissionTerms?: CommissionTerms;
};

export type DeliveryAgent = {
  id: string;
  name: string;
  phone: string;
  status: 'active' | 'inactive';
  /**
   * Set by the agent through updateAgentAvailability, whereas the status above is set by an
   * administrator through updateDeliveryAgent. One does not follow from the other here.
   */
  isAvailable: boolean;
  serviceAreas: string[];
  deliveryDestinations: string[];
  /**
   * A screen that edits destinations has to count them itself: updateAgentDeliveryDestinations
   * sends its list as given.
   */
  deliveryDestinationLimit: number;
};

export type AssistedDeliveryOrder = {
  transactionId: string;
  agentId: string;
  sellerContactPhone: string;
  pickupLocation: string;
  destination: string;
  receiverName: string;
  receiverPhone: string;
  cargoType: string;
  deliveryInstructions: string;
  /**
   * The type is the literal true, so an order with false or an undecided boolean does not compile.
   */
  sellerAcknowledgedNoDirectPayment: true;
};

export type DeliveryPage = { deliveries: AssistedDelivery[]; pagination: CursorPagination };

export const DELIVERY_SERVICE_DISABLED_CODE = 'DELIVERY_SERVICE_DISABLED';

/**
 * Goes by the code alone, not by the class or the message, so any object with that code matches.
 * The null check must come before "in", which throws on null, and typeof null is "object" too.
 */
export function isDeliveryServiceDisabledError(error: unknown): boolean {
  return (
    typeof error === 'object' &&
    error !== null &&
    'code' in error &&
    error.code === DELIVERY_SERVICE_DISABLED_CODE
  );
}

export async function findDeliveryAgents(
  transactionId: string,
  pickupLocation: string,
  destination: string,
): Promise<DeliveryAgent[]> {
  const path = withQuery('/deliveries/agents', { transactionId, pickupLocation, destination });
  return listOf((await apiRequest(path)).agents);
}

export async function createAssistedDelivery(
  order: AssistedDeliveryOrder,
): Promise<AssistedDelivery | undefined> {
  return (await send('POST', '/deliveries', order)).delivery;
}

export async function getAssistedDelivery(deliveryId: string): Promise<AssistedDelivery | undefined> {
  return (await apiRequest(deliveryPath(deliveryId))).delivery;
}

export async function reassignAssistedDelivery(choice: {
  deliveryId: string;
  agentId: string;
}): Promise<AssistedDelivery | undefined> {
  // Without "as const" the joined path would widen to a plain string and lose its literal type.
  const path = `${deliveryPath(choice.deliveryId)}/reassign` as const;
  return (await send('POST', path, { agentId: choice.agentId })).delivery;
}

/** The agent's own jobs; only those that have ended come in pages. */
export async function getAgentDeliveries(
  options: { historyLimit?: number; historyCursor?: string | null } = {},
): Promise<{ deliveries: AssistedDelivery[]; historyNextCursor: string | null }> {
  // Keeps the page between 20 and 200, with 120 where the limit is missing or 0: 5 becomes 20,
  // 150.6 becomes 151 and 500 becomes 200.
  const limit = Math.min(200, Math.max(20, Math.round(options.historyLimit || 120)));
  const reply = await apiRequest(
    withQuery('/deliveries/mine', { historyLimit: limit, historyCursor: options.historyCursor }),
  );
  // Anything but a non-empty text becomes null, so callers have a single sign that no further page
  // follows.
  const next = reply.historyNextCursor;
  return {
    deliveries: listOf(reply.deliveries),
    historyNextCursor: typeof next === 'string' && next ? next : null,
  };
}

export async function getAgentProfile(): Promise<DeliveryAgent | undefined> {
  return (await apiRequest('/deliveries/me')).agent;
}

/**
 * Sends the wanted state rather than a toggle, so repeating the call asks for the same thing.
 */
export async function updateAgentAvailability(isAvailable: boolean): Promise<DeliveryAgent | undefined> {
  return (await send('PATCH', '/deliveries/me/availability', { isAvailable })).agent;
}

/**
 * Takes the areas as a list, unlike saveDeliveryAgent, which sends them as one text.
 */
export async function updateAgentServiceAreas(serviceAreas: string[]): Promise<DeliveryAgent | undefined> {
  return (await send('PATCH', '/deliveries/me/service-areas', { serviceAreas })).agent;
}

export async function updateAgentDeliveryDestinations(
  deliveryDestinations: string[],
): Promise<DeliveryAgent | undefined> {
  const path = '/deliveries/me/delivery-destinations';
  return (await send('PATCH', path, { deliveryDestinations })).agent;
}

/** Gives the job as it stands from then on, with the time that its photo may take. */
export async function authorizeDeliveryPickup(deliveryId: string): Promise<AssistedDelivery | undefined> {
  return (await send('POST', `${deliveryPath(deliveryId)}/pickup-authorization`)).delivery;
}

/**
 * The photo needs its address before this call, because only the address and the file name travel,
 * not the picture. The days and the charge go along as the caller gives them, without a check
 * here.
 */
export async function confirmAgentPickup(
  deliveryId: string,
  deliveryDays: number,
  deliveryCharge: number,
  image: { url: string; fileName: string },
): Promise<AssistedDelivery | undefined> {
  const pickup = {
    deliveryDays,
    deliveryCharge,
    pickupImageUrl: image.url,
    pickupImageFileName: image.fileName,
  };
  return (await send('POST', `${deliveryPath(deliveryId)}/pickup`, pickup)).delivery;
}

export async function getAdminAgents(): Promise<DeliveryAgent[]> {
  return listOf((await apiRequest('/deliveries/admin/agents')).agents);
}

/** The areas are one text as the administrator typed it; the service splits it. */
export async function saveDeliveryAgent(agent: {
  phone: string;
  serviceAreas: string;
}): Promise<DeliveryAgent | undefined> {
  // Picks the two fields out, so that further properties on the caller's object are not sent
  // along.
  const { phone, serviceAreas } = agent;
  return (await send('POST', '/deliveries/admin/agents', { phone, serviceAreas })).agent;
}

export async function updateDeliveryAgent(change: {
  agentId: string;
  status: 'active' | 'inactive';
}): Promise<DeliveryAgent | undefined> {
  // The agent's id goes into the path and only the status into the body.
  return (await send('PATCH', agentPath(change.agentId), { status: change.status })).agent;
}

/**
 * An empty reason is replaced by the standard text just as a missing one is. The reply is handed
 * back whole and untyped, so a caller can rely on little more than success or failure.
 */
export function fireDeliveryAgent(dismissal: { agentId: string; reason?: string }): Promise<unknown> {
  return send('DELETE', agentPath(dismissal.agentId), { reason: dismissal.reason || 'Removed by admin.' });
}

export async function getAdminDeliveries({
  cursor,
  limit,
}: { cursor?: string; limit?: number } = {}): Promise<DeliveryPage> {
  // The limit goes out as given, without the bounds and the default that getAgentDeliveries
  // applies.
  const reply = await apiRequest(withQuery('/deliveries/admin/all', { cursor, limit }));
  return { deliveries: listOf(reply.deliveries), pagination: toPagination(reply.pagination) };
}

/**
 * Encoding keeps an id within one segment of the path: "a/b" gives "/deliveries/a%2Fb". Callers
 * append the action, such as "/pickup", after it.
 */
function deliveryPath(id: string) {
  return `/deliveries/${encodeURIComponent(id)}` as const;
}

/**
 * Serves both the change of status and the dismissal; only the HTTP method tells them apart.
 */
function agentPath(id: string) {
  return `/deliveries/admin/agents/${encodeURIComponent(id)}` as const;
}
