/*
 * Works out what the people of one deal can do next, going by the status of its transaction, and
 * carries each move out through a client of the app. `stepsOf` chooses by status and collects
 * steps from the helpers below it; no request leaves until a step's `act` is called with a client.
 * Paying is the part with a memory: `payment` and `unanswered` on the `Deal` tell a later step
 * whether to begin afresh or to repeat a request. Random choices, running numbers and the hour
 * come from the `World`.
 */
import type { DisputeCaseType, DisputeRole } from '@/api/disputes';
import type { PaymentInitiationRequest } from '@/api/payments';
import type { Transaction } from '@/api/transactions';
import { getDeadlineStatus } from '@/rules/deadlines';
import { disputeClaim } from '@/rules/disputes';
import { purchaseKind } from '@/rules/purchaseKind';

import type { Deal } from './deals';
import { Fault } from './fault';
import type { Person } from './person';
import { PHOTO, type Client } from './phone';
import type { World } from './world';

/** Something that one person could do about a deal now, because the app offers it to them. */
export type Step = {
  by: Person;
  does: string;
  /**
   * Sends the requests when it is called, not when the step is built; a failure rejects to the
   * caller.
   */
  act: (app: Client) => Promise<unknown>;
  /** Brings the deal no nearer to its end. */
  aside?: boolean;
};

/**
 * Typed as unknown so that `includes` takes whatever a transaction holds. A missing status is not
 * in the list and counts as not over.
 */
const ENDS: unknown[] = ['completed', 'refunded', 'cancelled'];

export const isOver = ({ status }: Transaction) => ENDS.includes(status);
/**
 * `waiting` does not count as unpaid here, so whoever means "no money yet" has to ask for that
 * status as well, as `silent` does below.
 */
export const isUnpaid = ({ status }: Transaction) => status === 'draft' || status === 'payment_failed';

/** What the people of a deal could do next. Nothing means that they wait for the service, or for a day to come. */
export function stepsOf(world: World, deal: Deal, transaction: Transaction): Step[] {
  // A missing status ends in the default branch of the switch, where nobody has a step.
  const { id, status = '', deliveryStatus, sellerId = '' } = transaction;
  const { buyer } = deal;
  // The buyer of a silent deal falls silent only after paying: in `draft` this is false and the
  // buyer still pays, in `shipped` it is true and the receipt of the goods is not offered.
  const silent = deal.kind === 'silent' && !isUnpaid(transaction) && status !== 'waiting';
  // A seller without an account in this world gets an empty list, so spreading the result adds no
  // step and `world.person` is not asked for somebody it would throw for.
  const bySeller = (does: string, act: Step['act'], aside = false): Step[] =>
    world.has(sellerId) ? [{ by: world.person(sellerId), does, act, aside }] : [];
  const byBuyer = (does: string, act: Step['act'], aside = false): Step[] =>
    silent ? [] : [{ by: buyer, does, act, aside }];
  // Only a claim brings money home that nobody releases.
  const complaints = complaintsOf(world, deal, transaction)
    .filter(({ by }) => !silent || by !== buyer)
    .map((step) => ({ ...step, aside: !silent }));
  const { service, digital, course } = purchaseKind(transaction);

  switch (status) {
    case 'draft':
    case 'payment_failed':
      return byBuyer('pays', (app) => pay(world, deal, transaction, app));
    case 'waiting':
      // `start` drops `deal.payment` when a payment was refused. Without it there is no request to
      // repeat, and the deal can only wait.
      return deal.payment ? byBuyer('asks for the payment again', (app) => askAgain(deal, app), true) : [];
    case 'payment_secured':
      // Once a promotion is paid for, nobody has a step here, not even a complaint.
      if (deal.kind === 'promotion') return [];
      // Stands before the look at `deliveryStatus`, so that a service is never offered shipping or
      // an agent.
      if (service)
        return [...bySeller('reports the work', (app) => reportWork(transaction, app)), ...complaints];
      // While the delivery is `new`, only the agent moves it on. With another delivery status, or
      // none, the seller may send the goods or look for an agent, and `bookAgent` then reassigns a
      // delivery that exists already.
      if (deliveryStatus === 'new') return [...stepsOfAgent(world, transaction), ...complaints];
      return [
        ...bySeller('sends the goods', (app) => ship(transaction, app)),
        ...bySeller('gives the goods to an agent', (app) => bookAgent(world, transaction, app)),
        ...complaints,
      ];
    case 'shipped':
      return [...byBuyer('has received the goods', (app) => app.releaseAndFollowPayout(id)), ...complaints];
    case 'awaiting_customer_confirmation':
      // Work is accepted by starting the payout; what is no service is confirmed as a digital
      // purchase instead.
      if (service) return [...byBuyer('accepts the work', (app) => app.startPayout(id)), ...complaints];
      return [
        ...byBuyer('confirms the purchase', (app) => app.confirmDigitalPurchase(id)),
        ...(course ? [] : byBuyer('opens the purchase', (app) => app.issueDigitalPurchaseAccess(id), true)),
        ...complaints,
      ];
    case 'release_processing':
    // Either step may be what the payout needs, so neither is aside. In a silent deal the buyer's
    // one drops out, and the seller's and any claim of the seller remain.
    case 'payout_failed':
      return [
        ...bySeller('says anew where to be paid', (app) => sayWhereToPay(world.person(sellerId), app)),
        ...byBuyer('releases the money again', (app) => app.startPayout(id)),
        ...complaints,
      ];
    case 'disputed':
      // The number for the message is drawn when the step runs, not when it is built, so running
      // the step twice writes two messages under two keys.
      return [
        ...decisionsOf(world, transaction),
        ...byBuyer(
          'writes about the case',
          (app) => write(buyer, 'buyer', id, world.nextNumber(), app),
          true,
        ),
      ];
    case 'completed':
      // `isOver` is already true here, yet a digital purchase can still be complained about. Any
      // other completed deal offers nothing.
      return digital ? complaints : [];
    default:
      return [];
  }
}

async function pay(world: World, deal: Deal, { id }: Transaction, app: Client): Promise<void> {
  // A start without an answer is not followed by another: it is asked for again.
  if (deal.unanswered) return askAgain(deal, app);
  // The choice is made anew for every fresh payment. `as const` keeps the methods and countries as
  // literal types, which a plain array would widen to strings.
  const [method, paymentCountry, phone] = world.random.pick([
    ['mpesa', 'TZ', '+255712000001'],
    ['mpesa', 'KE', '+254712000006'],
    ['bank', 'US', ''],
  ] as const);
  // Amount and quote id are taken from one quote and go into the payment together with the method
  // and country that were quoted; changing one of them alone would break the match.
  const { quoteId, amount } = await app.getPaymentQuote({ transactionId: id, method, paymentCountry });
  // With outdated goods the quote itself ought to be refused, and that error leaves the function
  // one line earlier. Arriving here with a quote is therefore the fault.
  if (deal.outdated) throw new Fault('Its goods have changed, and yet it could be paid for.', id);
  // A falsy `phone` leaves the key out altogether, since spreading it adds nothing.
  const payment = { transactionId: id, amount, method, paymentCountry, quoteId, ...(phone && { phone }) };
  await start(deal, payment, app);
}

/**
 * Needs `deal.payment`. The `waiting` step tests for it, and `pay` comes here only while
 * `unanswered` is set, which `start` sets together with the payment. The same request goes out
 * again, with its old quote.
 */
const askAgain = (deal: Deal, app: Client) => start(deal, deal.payment!, app);

/** As the payment's screen does it: what may have begun is watched, and what was refused is forgotten. */
async function start(deal: Deal, payment: PaymentInitiationRequest, app: Client): Promise<void> {
  // Both fields are set before the request leaves, so a start that never gets its answer is
  // already on record as unanswered.
  deal.payment = payment;
  deal.unanswered = true;
  try {
    await app.initiatePayment(payment);
    // The payment itself is kept after a success, because the `waiting` step repeats it from
    // there.
    deal.unanswered = false;
  } catch (error) {
    // If the payment may have begun, payment and flag stay, and the next `pay` repeats the same
    // request. If it surely has not, the payment is dropped, and the next `pay` picks a method and
    // fetches a new quote.
    deal.unanswered = app.mayHaveStartedPayment(error);
    if (!deal.unanswered) deal.payment = undefined;
    // The deal's record is settled by now; the caller still learns of the failure.
    throw error;
  }
}

/**
 * The second function asks the transaction itself whether the shipping took hold: it gives the
 * held record in the shape of a reply once the status is `shipped`, and null until then. The
 * transaction's id doubles as tracking number.
 */
function ship({ id }: Transaction, app: Client) {
  const report = { courier: 'Basi la Shabiby', trackingNumber: id, deliveryDays: 2 };
  return app.sendSurely(
    () => app.transitionTransaction(id, 'shipped', 'SELLER_CONFIRMED_DELIVERY', report),
    async () => {
      const held = await app.getTransaction(id);
      return held.status === 'shipped' ? { transaction: held } : null;
    },
  );
}

async function bookAgent(world: World, { id, deliveryId }: Transaction, app: Client): Promise<void> {
  const [from, to] = ['Kariakoo', 'Dodoma'];
  const agents = await app.findDeliveryAgents(id, from, to);
  // Without an agent the step ends quietly and the deal stays as it was, so the seller can be
  // offered the same step again.
  if (!agents.length) return;
  const agentId = world.random.pick(agents).id;
  // A delivery that exists is handed to the picked agent; creating is only for a transaction that
  // has none.
  if (deliveryId) return void (await app.reassignAssistedDelivery({ deliveryId, agentId }));
  await app.createAssistedDelivery({
    transactionId: id,
    agentId,
    sellerContactPhone: '712000002',
    pickupLocation: from,
    destination: to,
    receiverName: 'Mteja',
    receiverPhone: '712000001',
    cargoType: 'Sanduku',
    deliveryInstructions: 'Piga simu ukifika.',
    sellerAcknowledgedNoDirectPayment: true,
  });
}

function stepsOfAgent(
  world: World,
  { assignedAgentId = '', deliveryId = '', sellerNetAmount = 0 }: Transaction,
): Step[] {
  // A quarter of what the seller gets, rounded up and capped: 10,001 gives 2,501, while 40,000
  // would give 10,000 and is held at 6,000. A missing amount gives 0.
  const fare = Math.min(6_000, Math.ceil(sellerNetAmount / 4));
  const act = async (app: Client) => {
    // The order counts: the pickup is authorized first, then the photo is stored, and the
    // confirmation names the stored photo. Only the confirmation goes through `sendSurely`, so a
    // repeat of it does not upload again.
    await app.authorizeDeliveryPickup(deliveryId);
    const photo = { ...PHOTO, contentType: 'image/webp' };
    const stored = await app.uploadDeliveryPickupImage({ deliveryId, ...photo });
    const send = () => app.confirmAgentPickup(deliveryId, 2, fare, stored);
    await app.sendSurely(send);
  };
  // `person` throws for an id without an account, so a delivery that is `new` must have an agent
  // from this world.
  return [{ by: world.person(assignedAgentId), does: 'picks the goods up', act }];
}

async function reportWork({ id, serviceDetails }: Transaction, app: Client): Promise<void> {
  // Only work done at a physical location is reported with a photo; any other goes with an empty
  // list of attachments.
  const onSite = serviceDetails?.serviceLocationType === 'physical_location';
  const photo = { ...PHOTO, contentType: 'image/webp', uploadKey: `service_${id}_0`, progress: 0 };
  const attachments = onSite ? [await app.uploadServiceEvidence(id, photo, () => {})] : [];
  const report = { transactionId: id, description: 'Kazi imekamilika.', attachments };
  // The key is made from the transaction's id, so every attempt carries the same one. If the
  // answer is lost, a `serviceCompletion` on the transaction shows that the report arrived.
  await app.sendSurely(
    () => app.submitServiceCompletion({ ...report, idempotencyKey: `service_completion_${id}` }),
    async () => {
      const held = await app.getTransaction(id);
      return held.serviceCompletion ? held : null;
    },
  );
}

export async function sayWhereToPay({ account }: Person, app: Client): Promise<void> {
  // Comes before the saving, and names the purpose for which the PIN is given.
  await app.reauthenticateWithPin('1234', 'payout_profile_edit');
  // The last nine characters, without the country's prefix: +255712000001 becomes 712000001.
  const accountNumber = account.phone.slice(-9);
  await app.savePayout({ mode: 'mobile', provider: 'mpesa', accountNumber, accountName: account.fullName });
}

/** What the parties may complain about at this hour, by the rules of the app. */
function complaintsOf(world: World, { buyer }: Deal, transaction: Transaction): Step[] {
  // The service's clock, which the game moves on, and not the machine's. It is read once, so that
  // all rules below judge the same moment.
  const now = world.service.now();
  const steps: Step[] = [];
  const add = (by: Person, openedByRole: DisputeRole, caseType: DisputeCaseType) =>
    steps.push({
      by,
      does: `opens a case: ${caseType}`,
      act: (app) => complain(app, by, openedByRole, caseType),
    });

  const complain = (app: Client, by: Person, openedByRole: DisputeRole, caseType: DisputeCaseType) => {
    const { id, buyerId = '', sellerId = '' } = transaction;
    const claim = { openedByRole, caseType, reason: 'Haifanyi kazi', description: 'Angalia picha.' };
    const parties = { buyerId, sellerId, openedBy: by.id, senderName: by.account.fullName };
    return app.sendSurely(() => app.createDispute({ ...claim, ...parties, transactionId: id }));
  };

  // This follows from the deadlines alone and is separate from the claims below, so a buyer may be
  // offered both.
  if (getDeadlineStatus(transaction, now).canBuyerRequestRefund) add(buyer, 'buyer', 'refund_request');
  // Without a seller in this world the list is empty for the buyer too, and only the refund
  // request above can remain.
  const parties = world.has(transaction.sellerId) ? [buyer, world.person(transaction.sellerId!)] : [];
  for (const party of parties) {
    const claim = disputeClaim(transaction, party.account, now);
    // A claim marked `notYet` is left out; it can turn up when the steps are built again at a
    // later hour.
    if (claim && !claim.notYet) add(party, claim.openedByRole, claim.caseType);
  }
  return steps;
}

/**
 * The case goes by the id of its transaction, here as in `decisionsOf`. The number sets one
 * message apart from the next, which otherwise would share a key.
 */
const write = (by: Person, senderRole: DisputeRole, disputeId: string, number: number, app: Client) =>
  app.sendDisputeMessage({
    disputeId,
    senderId: by.id,
    senderName: by.account.fullName,
    senderRole,
    message: 'Bado nasubiri.',
    type: 'text',
    idempotencyKey: `message_${disputeId}_${number}`,
  });

/** Any administrator may decide who is no party. */
function decisionsOf(world: World, { id, buyerId, sellerId }: Transaction): Step[] {
  // One administrator is drawn per call and takes all the decisions listed. There are three of
  // them and at most two parties, so at least one is left. The draw happens even if no decision is
  // carried out, and it moves the seeded random on.
  const by = world.person(
    world.random.pick(world.administrators.filter((one) => one !== buyerId && one !== sellerId)),
  );
  return ['approve_refund', 'release_payment', 'reject_claim', 'resolve_case', 'request_info'].map(
    (action) => ({
      by,
      does: `decides: ${action}`,
      aside: !['approve_refund', 'release_payment'].includes(action),
      act: (app) => {
        // Made once per run and outside `send`, so that repeats of one decision share a key while
        // another run of the step gets its own.
        const idempotencyKey = app.uniqueKey('decision');
        const send = async () => {
          await app.applyAdminDecision({ dispute: { id }, action, idempotencyKey });
          return true;
        };
        return app.sendSurely(send);
      },
    }),
  );
}
