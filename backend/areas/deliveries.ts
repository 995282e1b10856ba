/*
 * Lets a seller hand the parcel of a paid transaction to a delivery agent, and lets that agent
 * take it and name the fare. A job starts as new with a pickup deadline. It ends up in transit
 * through pickUp, or goes through expirePickup once the deadline is reached, after which reassign
 * can give it to another agent. Requests read deliveries through current, so an overdue job
 * expires on reading even before its clock fires. Booking and pickup write to the linked
 * transaction as well, and pickup also records the agent's earning, so the order of writes in
 * bookAgent and pickUp matters. Repeated requests are recognised by the state of the delivery and
 * get the answer the first one had.
 */
import { randomUUID } from 'node:crypto';
import type { DeliveryAgent } from '@/api/deliveries';
import { commissionOn } from '@/rules/agentJobs';
import { isDeliveryPhone } from '@/rules/phones';
import { readTime } from '@/rules/time';
import { isTransactionSeller } from '@/rules/transactions';
import { choice, number, optionalText, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { amountWords, type Words } from '../core/words';
import {
  changeDelivery,
  deliveriesOf,
  expirePickup,
  jobNotice,
  mirrorDelivery,
  type Delivery,
} from '../shared/transactions/deliveryRecords';
import { transactionNotice } from '../shared/transactions/transactionNotices';
import { agentEarningsOf } from '../shared/money/agentEarnings';
import { matchingAgents } from '../shared/people/agentRecords';
import { invalidPhone } from '../shared/people/accounts';
import {
  changeTransaction,
  transactionOf,
  transactionsOf,
  isDigital,
  isService,
  shipTransaction,
  soldBy,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';
import { pageOf } from '../shared/paging';
import { agentPayoutsOf, controlsOf } from '../shared/settingsRecords';

/**
 * Counted from the booking, and afresh from each reassignment.
 */
const PICKUP_MS = 3 * 3600_000;
/** Whoever stands before the parcel in time may still take its photo and send it on a slow line. */
const PHOTO_MS = 10 * 60_000;
/** A short way costs as much, however little the seller earns. */
const SMALL_FARE = 5_000;
/** Above it, a fare may only take a fifth of what the seller earns. */
const LARGE_FARE = 50_000;

export const deliveries: Area = {
  // Goes through every stored delivery without choosing, because watchPickup itself passes over
  // those that are not new or have no deadline. A deadline that has already gone by gives a delay
  // of zero or less.
  resume(service) {
    for (const delivery of deliveriesOf(service).all()) watchPickup(service, delivery);
  },

  install(service) {
    const { rest, control } = service;

    // The same matching runs again in chosenAgent when the order arrives, so this list is only an
    // offer. Places left out of the query are passed on as empty strings.
    rest('GET', '/deliveries/agents', { access: 'user' }, (call) => {
      requireDeliveryService(service);
      const transaction = soldBy(service, call, call.query.transactionId);
      return {
        agents: matchingAgents(
          service,
          transaction,
          call.query.pickupLocation ?? '',
          call.query.destination ?? '',
        ),
      };
    });

    rest('POST', '/deliveries', { access: 'user' }, (call) => ({ delivery: orderDelivery(service, call) }));

    rest('GET', '/deliveries/mine', { access: 'user' }, ({ account, query }) => {
      const mine = currentDeliveries(service).filter(({ agentId }) => agentId === account.id);
      // These two states end a job. A job that waits for another agent counts as open here, just
      // as it does in orderDelivery.
      const ended = ({ status }: Delivery) => status === 'delivered' || status === 'rejected';
      const history = pageOf(mine.filter(ended), {
        cursor: query.historyCursor,
        limit: query.historyLimit ?? 120,
      });
      // Open jobs come first and in full with each page, whatever the cursor; only the ended ones
      // are paged. Dispute state and commission terms are added to the open ones alone, since
      // nothing is left to decide about the others.
      return {
        deliveries: [
          ...mine.filter((delivery) => !ended(delivery)).map((delivery) => jobOf(service, delivery)),
          ...history.items,
        ],
        historyNextCursor: history.pagination.nextCursor,
      };
    });

    rest(
      'GET',
      '/deliveries/admin/all',
      { access: 'admin', permission: 'transactions.view' },
      ({ query }) => {
        // Overdue jobs are expired before the page is cut, so this read can write, and the states
        // shown are those of this moment.
        const { items, pagination } = pageOf(currentDeliveries(service), query);
        return { deliveries: items, pagination };
      },
    );

    rest('GET', '/deliveries/:id', { access: 'user' }, (call) => {
      const delivery = deliveryOf(service, call);
      const transaction = transactionOf(service, delivery.transactionId);
      // A stranger gets the same 404 as for an id that does not exist, so the answer does not tell
      // them that the delivery is there. An agent who was replaced is a stranger too, because
      // agentId then names the new one.
      if (delivery.agentId !== call.account.id && !isTransactionSeller(transaction, call.account))
        throw notFound();
      return { delivery };
    });

    rest('POST', '/deliveries/:id/reassign', { access: 'user' }, (call) => ({
      delivery: reassign(service, call),
    }));

    rest('POST', '/deliveries/:id/pickup-authorization', { access: 'user' }, (call) => {
      // Looks for a parcel already carried first: after the pickup the status is no longer new,
      // and heldBy would refuse a late repeat of this request.
      const delivery = carriedBy(service, call) ?? authorizePickup(service, heldBy(service, call));
      return { authorized: true, delivery: jobOf(service, delivery) };
    });

    rest('POST', '/deliveries/:id/pickup', { access: 'user' }, (call) => {
      // A repeat ends here, before the body is read, so the fare cannot be taken from the seller
      // twice.
      const carried = carriedBy(service, call);
      if (carried) return { delivery: carried };
      const delivery = heldBy(service, call);
      // The agent has to ask for authorization first. That request is where the dispute is checked
      // before they take the parcel, and it also gives them the extra time for the photo. heldBy
      // checks the dispute once more here, as one may have been opened in between.
      if (!delivery.pickupAuthorized) throw new Refusal(409, 'PICKUP_NOT_AUTHORIZED', NOT_YOURS);
      return {
        delivery: pickUp(service, delivery, {
          deliveryDays: choice(call.body, 'deliveryDays', [1, 2, 3, 5]),
          charge: number(call.body, 'deliveryCharge', { min: 1, whole: true }),
          pickupImageUrl: photoOf(service, delivery, call),
          pickupImageFileName: optionalText(call.body, 'pickupImageFileName', 300),
        }),
      };
    });

    // Plays the agent of a booked delivery.
    control('POST', '/deliveries/:id', ({ params, body }) => {
      // Neither move needs an authorization or a photo, and expire does not wait for the deadline.
      const move = choice(body, 'move', ['pickup', 'expire']);
      const delivery = deliveriesOf(service).get(params.id ?? '');
      if (delivery?.status !== 'new') {
        throw new Refusal(409, 'NOT_NEW', `No agent holds "${params.id}" before its pickup.`);
      }
      if (move === 'expire') return expirePickup(service, delivery);
      // The fare is still checked: a seller who earns 5000 from the transaction may lose at most
      // 4999, so this pickup would be refused.
      return pickUp(service, delivery, { deliveryDays: 2, charge: 5000 });
    });
  },
};

/** Has the order's agent told, and gives them three hours. A second order for the same transaction is the first one. */
function orderDelivery(service: Service, call: Call<'user'>): Delivery {
  const { account, body } = call;
  const transaction = soldBy(service, call, body.transactionId);
  // Stands before the checks on the service and the transaction, so a repeated order finds its
  // delivery even if the service was switched off or the transaction has moved on. A job waiting
  // for another agent is returned as well and has to go through reassign; only a delivered or
  // rejected one makes room for a new order.
  const open = currentDeliveries(service).find(
    ({ transactionId, status }) =>
      transactionId === transaction.id && status !== 'delivered' && status !== 'rejected',
  );
  if (open) return open;
  requireDeliveryService(service);
  // The money must be secured and the goods not yet on their way. Services and digital goods have
  // no parcel.
  if (transaction.status !== 'payment_secured' || isService(transaction) || isDigital(transaction)) {
    throw new Refusal(409, 'NOTHING_TO_SEND', NOTHING_TO_SEND);
  }
  // Only the boolean true counts; the string "true" or a 1 is refused.
  if (body.sellerAcknowledgedNoDirectPayment !== true) {
    throw new Refusal(400, 'NOT_ACKNOWLEDGED', ACKNOWLEDGE);
  }
  // Both places are read before the agent is chosen, because the choice depends on them.
  const pickupLocation = text(body, 'pickupLocation', 180);
  const destination = text(body, 'destination', 180);
  const agent = chosenAgent(service, call, transaction, pickupLocation, destination);
  // All fields are read while the arguments are put together, before bookAgent runs, so a missing
  // name or a bad phone number leaves neither a delivery nor a changed transaction behind.
  return bookAgent(service, transaction, agent, {
    sellerPhone: account.phone,
    sellerContactPhone: phoneToCall(body, 'sellerContactPhone'),
    receiverName: text(body, 'receiverName', 120),
    receiverPhone: phoneToCall(body, 'receiverPhone'),
    pickupLocation,
    destination,
    cargoType: text(body, 'cargoType', 120),
    deliveryInstructions: text(body, 'deliveryInstructions', 300),
  });
}

function phoneToCall(body: Body, name: string): string {
  const phone = text(body, name, 20);
  if (!isDeliveryPhone(phone)) throw invalidPhone();
  return phone;
}

/**
 * Stores the delivery, links the transaction to it and tells the agent, in that order. It checks
 * neither the state of the transaction nor the agent: orderDelivery does that before, and any
 * other caller has to see to it. Without a given id, a UUID that begins with 3f2b8c1d makes
 * DL3F2B8C1D.
 */
export function bookAgent(
  service: Service,
  transaction: TransactionRecord,
  agent: DeliveryAgent,
  order: Partial<Delivery> & { pickupLocation: string; destination: string },
  id = `DL${randomUUID().slice(0, 8).toUpperCase()}`,
): Delivery {
  const now = service.clock.iso();
  // The order is spread first, so the fields after it win: an order cannot bring its own status,
  // agent or deadline.
  const delivery = deliveriesOf(service).put({
    ...order,
    id,
    transactionId: transaction.id,
    status: 'new',
    ...held(agent),
    previousAgentIds: [],
    assignmentNumber: 1,
    pickupDeadline: service.clock.iso(PICKUP_MS),
    sellerNameSnapshot: transaction.seller,
    product: transaction.product,
    createdAt: now,
    updatedAt: now,
  });
  // The transaction repeats the places and the receiver's phone. The acknowledgement is set
  // without being looked at here, as orderDelivery has refused orders that lack it.
  changeTransaction(service, transaction.id, {
    deliveryMode: 'vumaro_assisted',
    deliveryId: delivery.id,
    pickupLocation: order.pickupLocation,
    deliveryDestination: order.destination,
    receiverPhone: order.receiverPhone,
    sellerAcknowledgedNoDirectPayment: true,
  });
  announceJob(service, delivery);
  return delivery;
}

/**
 * Gives a job that lost its agent to another one. The delivery keeps its id, places and receiver;
 * only the agent, the deadline, the authorization and the assignment number change.
 */
function reassign(service: Service, call: Call<'user'>): Delivery {
  const delivery = deliveryOf(service, call);
  const transaction = soldBy(service, call, delivery.transactionId);
  requireDeliveryService(service);
  // The answer to the first press may have been lost.
  if (delivery.status === 'new' && delivery.agentId === call.body.agentId) return delivery;
  // The transaction may have changed while the job had no agent, so it is checked again as for a
  // first order.
  if (transaction.status !== 'payment_secured') throw new Refusal(409, 'NOTHING_TO_SEND', NOTHING_TO_SEND);
  if (delivery.status !== 'awaiting_reassignment') throw new Refusal(409, 'AGENT_BOOKED', AGENT_BOOKED);
  // The places come from the stored delivery and not from the request, which contributes only the
  // agentId.
  const agent = chosenAgent(
    service,
    call,
    transaction,
    delivery.pickupLocation ?? '',
    delivery.destination ?? '',
  );
  // A first assignment counts as 1 even where the number is absent, so this one becomes 2. The
  // authorization belonged to the former agent; left standing, it would let the new one pick up
  // without asking and would deny them the time for the photo.
  const changed = changeDelivery(service, delivery.id, {
    status: 'new',
    ...held(agent),
    assignmentNumber: (delivery.assignmentNumber ?? 1) + 1,
    pickupDeadline: service.clock.iso(PICKUP_MS),
    pickupAuthorized: false,
  });
  announceJob(service, changed);
  return changed;
}

/**
 * Shared by the first booking and each reassignment. It must come after the delivery is stored,
 * because the notice goes to the agentId in the record passed in, and the clock is set by its
 * deadline.
 */
function announceJob(service: Service, delivery: Delivery): void {
  mirrorDelivery(service, delivery);
  service.notify(delivery.agentId, jobNotice(delivery, 'deliveryJob'));
  watchPickup(service, delivery);
}

function authorizePickup(service: Service, delivery: Delivery): Delivery {
  // Without this, each further press would add another ten minutes. reassign clears the flag, so
  // the next agent gets the extra time once as well.
  if (delivery.pickupAuthorized) return delivery;
  const deadline = readTime(delivery.pickupDeadline);
  // The time is added to the deadline and not to the present: a job due at 15:00 is then due at
  // 15:10, however early the agent asked. Without a readable deadline only the flag is set.
  const changed = deliveriesOf(service).patch(delivery.id, {
    pickupAuthorized: true,
    ...(deadline !== null && { pickupDeadline: new Date(deadline + PHOTO_MS).toISOString() }),
  });
  watchPickup(service, changed);
  return changed;
}

/** The parcel is with the agent: the seller has done their part, and pays the fare out of the earnings. */
export function pickUp(
  service: Service,
  delivery: Delivery,
  { deliveryDays, charge, ...photo }: { deliveryDays: number; charge: number } & Partial<Delivery>,
): Delivery {
  const transaction = transactionOf(service, delivery.transactionId);
  // Earnings of 3000 allow 2999, because at least 1 must remain for the seller. 8000 allows the
  // small fare of 5000; 60000 allows half, 30000; 200000 stops at the large fare of 50000; 400000
  // allows a fifth, 80000.
  const most = highestFare(transaction.sellerNetAmount);
  // Comes before the first write, so a refused fare leaves the transaction, the delivery and the
  // earnings as they were.
  if (charge > most) throw new Refusal(409, 'FARE_TOO_HIGH', fareTooHigh(amountWords(most)));
  const vumaroCommissionAmount = commissionOn(charge, agentPayoutsOf(service.store));
  // The commission comes out of the fare, not on top of it. With a fare of 20000 and a commission
  // of 2000 the agent gets 18000, while the seller's earnings fall by the whole 20000.
  const netAgentAmount = charge - vumaroCommissionAmount;
  const fields: Partial<TransactionRecord> = {
    deliveryStatus: 'in_transit',
    sellerNetAmount: transaction.sellerNetAmount - charge,
  };
  // Has to run before the delivery is changed, because the expected delivery date is taken from
  // the transaction it returns.
  const shipped = shipTransaction(service, transaction.id, {
    ...fields,
    deliveryDays,
    courier: 'Vumaro Delivery',
  });
  const now = service.clock.iso();
  // The photo fields are spread first, so they cannot replace the status or the sums.
  const moved = changeDelivery(service, delivery.id, {
    ...photo,
    status: 'in_transit',
    pickedUpAt: now,
    expectedDeliveryDate: String(shipped.expectedDeliveryDate),
    deliveryCharge: charge,
    grossDeliveryCharge: charge,
    vumaroCommissionAmount,
    netAgentAmount,
  });
  // The earning bears the id of its delivery and starts as pending. Its three sums are the same as
  // those on the delivery, so a change to one place needs the other.
  agentEarningsOf(service).put({
    id: delivery.id,
    agentId: delivery.agentId,
    deliveryId: delivery.id,
    transactionId: transaction.id,
    grossDeliveryCharge: charge,
    vumaroCommissionAmount,
    netAgentAmount,
    status: 'pending',
    createdAt: now,
    updatedAt: now,
  });
  service.notify(transaction.buyerId, transactionNotice(transaction, 'pickedUp'));
  // The rest is read from the shipped transaction, where the fare has already been taken off.
  const sums = { fare: amountWords(charge), rest: amountWords(shipped.sellerNetAmount) };
  service.notify(transaction.sellerId, transactionNotice(transaction, 'fareTaken', sums));
  return moved;
}

/** Nobody asks the seller, so half of what they earn is safe from a slip or from greed, and more of large sums. */
const highestFare = (earned: number) =>
  Math.min(earned - 1, Math.floor(Math.max(SMALL_FARE, Math.min(LARGE_FARE, earned / 2), earned / 5)));

/** Sets the pickup clock of a booked job. Its deadline may be moved meanwhile, so the time is read again. */
function watchPickup(service: Service, { id, status, pickupDeadline }: Delivery): void {
  const deadline = readTime(pickupDeadline);
  // This is also what ends the chain of clocks: once a job is picked up or expired, the next call
  // finds another status and sets nothing.
  if (status !== 'new' || deadline === null) return;
  // When the clock fires, the stored delivery decides, not the values known when it was set. If a
  // deadline of 15:00 was moved to 15:10, a clock from before finds the job not yet due and waits
  // ten more minutes.
  service.clock.after(deadline - service.clock.now(), `pickup/${id}`, () => {
    const delivery = deliveriesOf(service).get(id);
    if (delivery) watchPickup(service, current(service, delivery));
  });
}

/** A delivery as it stands at this moment, whatever has moved its deadline. */
function current(service: Service, delivery: Delivery): Delivery {
  const deadline = readTime(delivery.pickupDeadline);
  // The moment of the deadline itself already counts as too late. Jobs without a readable deadline
  // do not expire.
  const expired = delivery.status === 'new' && deadline !== null && deadline <= service.clock.now();
  return expired ? expirePickup(service, delivery) : delivery;
}

/**
 * Filters on status must work on this list and not on the stored one, or an overdue job would
 * still pass as new.
 */
const currentDeliveries = (service: Service) =>
  deliveriesOf(service)
    .all()
    .map((delivery) => current(service, delivery));

/** New orders need the service to be switched on; those that exist go on. */
function requireDeliveryService(service: Service): void {
  if (controlsOf(service.store).vumaroDeliveryEnabled) return;
  throw new Refusal(503, 'DELIVERY_SERVICE_DISABLED', SERVICE_OFF);
}

/**
 * Finds the delivery but does not ask whose it is. Each caller checks that itself, by the agentId
 * or through the seller of the transaction.
 */
function deliveryOf(service: Service, call: Call<'user'>): Delivery {
  const delivery = deliveriesOf(service).get(call.params.id ?? '');
  if (!delivery) throw notFound();
  return current(service, delivery);
}

/** The parcel that the caller has picked up already: the answer to that may have been lost. */
function carriedBy(service: Service, call: Call<'user'>): Delivery | null {
  // An unknown id is refused with a 404 here. Null means that the delivery exists but is not in
  // transit with this caller, so the caller of this function may go on to heldBy.
  const delivery = deliveryOf(service, call);
  return delivery.status === 'in_transit' && delivery.agentId === call.account.id ? delivery : null;
}

/** An open job as its agent gets it: they cannot read the transaction, but must know when it is in dispute. */
function jobOf(service: Service, delivery: Delivery): Delivery {
  const { agentCommissionEnabled, agentCommissionRate, agentCommissionMinimum, agentCommissionMaximum } =
    agentPayoutsOf(service.store);
  // The additions go out with the answer and are not stored. A transaction that cannot be found
  // counts as not disputed. The terms are those in force now, as pickUp also works out the
  // commission from the settings of its own moment.
  return {
    ...delivery,
    disputed: transactionsOf(service).get(delivery.transactionId)?.status === 'disputed',
    commissionTerms: {
      agentCommissionEnabled,
      agentCommissionRate,
      agentCommissionMinimum,
      agentCommissionMaximum,
    },
  };
}

/** The job that the caller holds and has not picked up yet. */
function heldBy(service: Service, call: Call<'user'>): Delivery {
  // deliveryOf may expire the job in this very call, so an agent who comes too late is refused by
  // the status even if no clock has fired yet.
  const delivery = deliveryOf(service, call);
  if (delivery.agentId !== call.account.id || delivery.status !== 'new') {
    throw new Refusal(409, 'NOT_YOUR_JOB', NOT_YOURS);
  }
  if (jobOf(service, delivery).disputed) throw new Refusal(409, 'TRANSACTION_DISPUTED', DISPUTED);
  return delivery;
}

/** The proof that the parcel changed hands is a photo that the agent has stored with the job. */
function photoOf({ store, files }: Service, delivery: Delivery, call: Call<'user'>): string {
  // The address from the request is only compared, never trusted: it must equal the address of a
  // stored file in the folder of this delivery. A picture from elsewhere, or from another job, is
  // refused. The slash after the id keeps the folder of DL1 apart from that of DL12.
  const address = text(call.body, 'pickupImageUrl');
  const folder = `deliveries/${delivery.id}/pickup/`;
  const stored = store
    .collection('files')
    .find(({ id }) => id.startsWith(folder) && files.address(id) === address);
  if (stored) return address;
  throw new Refusal(400, 'UNKNOWN_ATTACHMENT', NO_PHOTO);
}

function chosenAgent(
  service: Service,
  call: Call<'user'>,
  transaction: TransactionRecord,
  pickup: string,
  destination: string,
): DeliveryAgent {
  // Matches anew instead of looking the agent up by id. An agent who no longer fits the
  // transaction and the places is refused, even if the seller saw them in the list a moment ago.
  const agent = matchingAgents(service, transaction, pickup, destination).find(
    ({ id }) => id === call.body.agentId,
  );
  if (!agent) throw new Refusal(409, 'AGENT_UNAVAILABLE', AGENT_GONE);
  return agent;
}

/**
 * Booking and reassignment both use this, so the id, name and phone on a delivery change together.
 */
const held = ({ id, name, phone }: DeliveryAgent) => ({ agentId: id, agentName: name, agentPhone: phone });

/**
 * A function, so each throw has its own error. It also lets the text stand further down, since
 * that is read only when the function is called.
 */
const notFound = () => new Refusal(404, 'DELIVERY_NOT_FOUND', NO_DELIVERY);

const NO_DELIVERY = {
  sw: 'Delivery haijapatikana.',
  en: 'The delivery was not found.',
  fr: 'La livraison est introuvable.',
};

const AGENT_GONE = {
  sw: 'Agent huyu hapatikani tena. Chagua mwingine.',
  en: 'This agent is no longer available. Choose another.',
  fr: 'Cet agent n’est plus disponible. Choisissez-en un autre.',
};

const AGENT_BOOKED = {
  sw: 'Agent ameshapangiwa kazi hii.',
  en: 'An agent is already booked for this job.',
  fr: 'Un agent est déjà chargé de cette mission.',
};

/**
 * Answers a first order and a reassignment alike, so its wording must fit both.
 */
const NOTHING_TO_SEND = {
  sw: 'Muamala huu hauna mzigo wa kutuma kwa sasa.',
  en: 'There is no parcel to send for this transaction now.',
  fr: 'Cette transaction n’a pas de colis à envoyer pour le moment.',
};

const ACKNOWLEDGE = {
  sw: 'Thibitisha kuwa hutamlipa agent moja kwa moja.',
  en: 'Confirm that you will not pay the agent directly.',
  fr: 'Confirmez que vous ne paierez pas l’agent directement.',
};

/**
 * Used for a job that is no longer the caller's and also for a pickup without authorization.
 */
const NOT_YOURS = {
  sw: 'Kazi hii haiko kwako tena. Imerudishwa kwa muuzaji.',
  en: 'This job is no longer yours. It went back to the seller.',
  fr: 'Cette mission n’est plus la vôtre. Elle est revenue au vendeur.',
};

const DISPUTED = {
  sw: 'Usichukue mzigo huu: muamala wake una malalamiko. Subiri mpaka yaamuliwe.',
  en: 'Do not take this package: its transaction is in dispute. Wait until that is decided.',
  fr: 'Ne prenez pas ce colis : sa transaction est en litige. Attendez la décision.',
};

const NO_PHOTO = {
  sw: 'Picha haijapokelewa. Itume tena.',
  en: 'The photo was not received. Send it again.',
  fr: 'La photo n’a pas été reçue. Envoyez-la à nouveau.',
};

/**
 * The amount arrives already written out for each language, so only the words around it and the
 * place of the currency differ.
 */
const fareTooHigh = (most: Words) => ({
  sw: `Nauli ya mzigo huu haiwezi kuzidi TZS ${most.sw}. Ukitaka zaidi, mwachie muuzaji mzigo.`,
  en: `The fare for this parcel cannot be more than TZS ${most.en}. If you want more, leave it with the seller.`,
  fr: `Le tarif de ce colis ne peut pas dépasser ${most.fr} TZS. S’il vous faut plus, laissez-le au vendeur.`,
});

const SERVICE_OFF = {
  sw: 'Huduma ya delivery haipatikani kwa sasa. Tafadhali jaribu tena baadaye.',
  en: 'The delivery service is unavailable for now. Please try again later.',
  fr: 'Le service de livraison est indisponible pour le moment. Veuillez réessayer plus tard.',
};
