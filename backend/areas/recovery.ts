/*
 * Gives administrators three routes for transactions that have come to a standstill: a list of
 * them, the timeline of one, and an action that moves one on. Two questions are answered from the
 * stored records on every call: troubleOf says whether and since when a transaction stands still,
 * offersFor says what can be pressed and what blocks it. The list uses the first, the timeline
 * both, the action the second. The action asks offersFor before and after its run, because the
 * records and not the page decide whether the press was allowed and whether it worked.
 */
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { readTime } from '@/rules/time';
import { text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { say, type Words } from '../core/words';
import { agentEarningsOf, retryAgentPayout } from '../shared/money/agentEarnings';
import { endUnpaid, openCollection } from '../shared/money/paymentCollections';
import { WHY_NOT_SENT } from '../shared/money/payoutObstacles';
import { payoutObstacle, transferWithProvider, type PayoutSide } from '../shared/money/payoutTransfers';
import { sellerEarningsOf } from '../shared/money/sellerEarnings';
import { hasFailed, retryPayout } from '../shared/money/sellerPayouts';
import {
  eventsOf,
  noteEvent,
  transactionOf,
  transactionsOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';

/** Why a transaction needs somebody's eye, and since when. */
type Trouble = { since: string; notice: keyof typeof NOTICES };

/** What an administrator can do about it now, or could if nothing stood in the way. */
type Offer = { key: keyof typeof ACTIONS; obstacle?: keyof typeof OBSTACLES; run: () => void };

const MINUTE_MS = 60_000;
/** A buyer who looks for their PIN takes less. */
const PAYMENT_PATIENCE_MS = 5 * MINUTE_MS;
/**
 * Grace for a payout in payout_processing, counted from the earning's last update. Other unpaid
 * states get none and are reported at once.
 */
const PAYOUT_PATIENCE_MS = 60 * MINUTE_MS;
/** Transactions that stand still, and the safe ways to move them on. */
export const recovery: Area = {
  install(service) {
    const { rest, clock } = service;
    const authorised = { access: 'admin', permission: 'payouts.authorise' } as const;

    // Longest standing first. localeCompare gives the order of time as long as the since strings
    // are ISO strings of the same form and zone, so a new source of since has to keep to that
    // form.
    rest('GET', '/recovery/attention', authorised, () => ({
      items: transactionsOf(service)
        .all()
        .flatMap((transaction) => {
          // An empty array makes flatMap drop a transaction without trouble. ageMinutes below
          // counts from since and rounds down: 7 minutes 59 seconds gives 7.
          const trouble = troubleOf(service, transaction);
          return trouble ? [{ transaction, ...trouble }] : [];
        })
        .sort((one, other) => one.since.localeCompare(other.since))
        .map(({ transaction: { id, product, status }, since }) => ({
          id,
          product,
          status,
          ageMinutes: Math.floor((clock.now() - Date.parse(since)) / MINUTE_MS),
        })),
    }));

    rest('GET', '/recovery/transactions/:id/timeline', authorised, (call) => timelineOf(service, call));

    rest('POST', '/recovery/transactions/:id/action', authorised, ({ params, body }) => {
      const transaction = transactionOf(service, params.id);
      const key = text(body, 'action', 80);
      const reason = text(body, 'reason', 500);
      if (reason.length < SHORTEST_REASON.paymentRecovery)
        throw new Refusal(400, 'REASON_TOO_SHORT', REASON_SHORT);
      // The press may come from a page that was read before the money moved on.
      const offer = offersFor(service, transaction).find((one) => one.key === key);
      // A key that was never known ends here too, since the search goes by the offers of this
      // moment.
      if (!offer) throw new Refusal(409, 'ACTION_NOT_AVAILABLE', MOVED_ON);
      if (offer.obstacle) throw new Refusal(409, 'ACTION_NOT_ALLOWED', OBSTACLES[offer.obstacle]);
      // Noted before the run, so that the press and its reason are written down ahead of any
      // movement of money.
      noteEvent(service, { transactionId: transaction.id, type: 'recovery', action: key, reason });
      offer.run();
      // Read again, because the run may have changed the record. An action that took hold is no
      // longer offered, or comes back with an obstacle such as withProvider. A payout still open
      // without one has come straight back. This needs run to have finished its work when it
      // returns.
      const after = transactionOf(service, transaction.id);
      const stillOpen = offersFor(service, after).some((one) => one.key === key && !one.obstacle);
      if (stillOpen) throw new Refusal(409, 'PAYOUT_FAILED_AGAIN', FAILED_AGAIN);
      return { status: after.status };
    });
  },
};

/**
 * Blocked actions are shown as well, with enabled false and the obstacle in words, so that an
 * administrator learns why nothing can be pressed. payoutStatus is the seller's alone. An action
 * stored in an event must stay a key of ACTIONS: looking up the label of a renamed or removed key
 * would throw and take the whole timeline with it.
 */
function timelineOf(service: Service, call: Call<'admin'>) {
  const transaction = transactionOf(service, call.params.id);
  const { id, product, status, buyerName, seller, sellerName, paymentStatus } = transaction;
  const trouble = troubleOf(service, transaction);
  return {
    transaction: {
      id,
      product,
      status,
      buyerName,
      seller,
      sellerName,
      paymentStatus,
      payoutStatus: sellerEarningsOf(service).get(id)?.status,
    },
    safetyNotice: trouble && say(call, NOTICES[trouble.notice]),
    availableActions: offersFor(service, transaction).map(({ key, obstacle }) => ({
      key,
      label: say(call, ACTIONS[key].label),
      description: say(call, ACTIONS[key].description),
      destructive: key === 'reject_payment',
      enabled: !obstacle,
      ...(obstacle && { disabledReason: say(call, OBSTACLES[obstacle]) }),
    })),
    events: eventsOf(service)
      .filter(({ transactionId }) => transactionId === id)
      .sort((one, other) => one.createdAt.localeCompare(other.createdAt))
      .map(({ id: eventId, action, from, to, reason, createdAt }) => ({
        id: eventId,
        action: action && say(call, ACTIONS[action as Offer['key']].label),
        from,
        to,
        reason,
        createdAt,
      })),
  };
}

function troubleOf(service: Service, transaction: TransactionRecord): Trouble | undefined {
  const { id, status, updatedAt, createdAt } = transaction;
  // Gives the deadline itself as the start of the trouble, or undefined while it lies ahead or
  // when readTime finds no time in it. A transaction without a deadline is therefore never late.
  const lateSince = (deadline: unknown) => {
    const time = readTime(deadline);
    return time !== null && time < service.clock.now() ? new Date(time).toISOString() : undefined;
  };
  switch (status) {
    case 'waiting': {
      // Counts from the last change, not from the end of the patience, so a payment last touched
      // at 10:00 enters the list just after 10:05 with an age of 5 minutes, whereas a missed
      // deadline enters with 0.
      const since = String(updatedAt ?? createdAt);
      const unanswered = Date.parse(since) + PAYMENT_PATIENCE_MS < service.clock.now();
      return unanswered ? { since, notice: 'unanswered' } : undefined;
    }
    case 'payment_secured': {
      const { sellerResponseDeadline, serviceDetails } = transaction;
      const since = lateSince(sellerResponseDeadline ?? serviceDetails?.expectedCompletionAt);
      return since ? { since, notice: 'sellerLate' } : undefined;
    }
    case 'shipped':
    case 'awaiting_customer_confirmation': {
      const since = lateSince(transaction.buyerConfirmationDeadline);
      return since ? { since, notice: 'buyerLate' } : undefined;
    }
    case 'release_processing':
    case 'payout_failed':
    case 'completed':
      // The agent's payout is looked at only if the seller's gives no trouble, so a transaction
      // has one notice at most. offersFor looks at both and may offer a retry for each.
      return (
        payoutTrouble(service, sellerEarningsOf(service).get(id)) ??
        payoutTrouble(service, rideOf(service, transaction))
      );
  }
}

type Earned = { id: string; status: string; updatedAt: string };

function payoutTrouble(service: Service, earning: Earned | undefined): Trouble | undefined {
  if (!earning || !isUnpaid(earning)) return;
  const { id, status, updatedAt: since } = earning;
  if (hasFailed(earning)) return { since, notice: 'notPaidOut' };
  const withProvider = transferWithProvider(service, id);
  // Last updated at 10:00, a payout stays fresh until 11:00 and is reported from 11:00 sharp.
  const fresh = Date.parse(since) + PAYOUT_PATIENCE_MS > service.clock.now();
  if (status === 'payout_processing' && fresh) return;
  // What is left is held, or has been processing for an hour or more. The notice then depends on
  // where the money is, not on the status.
  return { since, notice: withProvider ? 'kept' : 'paused' };
}

/**
 * Does not wait for the patience of troubleOf, so a timeline can show an action for a transaction
 * that is not on the list. Nothing moves while the offers are built: the work waits inside run
 * until the action route calls it.
 */
function offersFor(service: Service, transaction: TransactionRecord): Offer[] {
  const { id, status } = transaction;
  if (status === 'waiting') {
    // An unanswered payment has no payout to look for. A request that the buyer can still confirm
    // blocks the rejection, as ending it then could cross with money coming in.
    return [
      {
        key: 'reject_payment',
        obstacle: openCollection(service, id) && 'requestOpen',
        run: () => endUnpaid(service, id),
      },
    ];
  }
  // Whose money it is has yet to be decided, or was decided.
  if (status === 'disputed' || status === 'refunded') return [];
  // The seller's earning is looked up by the transaction's id, the agent's by the delivery's,
  // which is why the two retries below take different ids.
  const sale = sellerEarningsOf(service).get(id);
  const ride = rideOf(service, transaction);
  const offers: Offer[] = [];
  if (sale && isUnpaid(sale)) {
    offers.push({
      key: 'retry_payout',
      obstacle: obstacleOf(service, 'seller', sale.sellerId, sale),
      run: () => retryPayout(service, id),
    });
  }
  if (ride && isUnpaid(ride)) {
    offers.push({
      key: 'retry_agent_payout',
      obstacle: obstacleOf(service, 'agent', ride.agentId, ride),
      run: () => retryAgentPayout(service, ride.id),
    });
  }
  return offers;
}

/**
 * Held, processing or failed. Any other status is treated as nothing left to send, so neither a
 * notice nor a retry comes of it.
 */
const isUnpaid = ({ status }: Earned) =>
  hasFailed({ status }) || ['held', 'payout_processing'].includes(status);

/** Only what the provider has given back may be sent again: the rest can still arrive by itself. */
function obstacleOf(
  service: Service,
  side: PayoutSide,
  personId: string,
  earning: Earned,
): Offer['obstacle'] {
  // Asked first, so withProvider is the reason shown even when payoutObstacle would find another.
  if (transferWithProvider(service, earning.id)) return 'withProvider';
  return payoutObstacle(service, side, personId);
}

/** What the agent earned who carried the goods. */
const rideOf = (service: Service, { deliveryId = '' }: TransactionRecord) =>
  agentEarningsOf(service).get(deliveryId);

/**
 * The keys are at once the action names in requests and what events store. satisfies checks the
 * words of each entry without widening the keys, which Offer needs as exact names.
 */
const ACTIONS = {
  retry_payout: {
    label: { sw: 'Tuma malipo ya muuzaji tena', en: 'Pay the seller again', fr: 'Repayer le vendeur' },
    description: {
      sw: 'Malipo yaliyorudishwa na mtoa huduma yanatumwa tena kwa muuzaji.',
      en: 'Sends the payout that the provider gave back to the seller once more.',
      fr: 'Renvoie au vendeur le versement que le prestataire a rendu.',
    },
  },
  retry_agent_payout: {
    label: { sw: 'Tuma malipo ya agent tena', en: 'Pay the agent again', fr: 'Repayer l’agent' },
    description: {
      sw: 'Malipo yaliyorudishwa na mtoa huduma yanatumwa tena kwa agent wa delivery.',
      en: 'Sends the payout that the provider gave back to the delivery agent once more.',
      fr: 'Renvoie au livreur le versement que le prestataire a rendu.',
    },
  },
  reject_payment: {
    label: { sw: 'Kataa malipo', en: 'Reject the payment', fr: 'Rejeter le paiement' },
    description: {
      sw: 'Ombi la malipo halikujibiwa. Mnunuzi ataambiwa kuwa hakuna pesa iliyokatwa na anaweza kulipa upya.',
      en: 'The payment request was never answered. The buyer is told that no money was taken and can pay anew.',
      fr: 'La demande de paiement est restée sans réponse. L’acheteur apprend que rien n’a été débité et peut payer à nouveau.',
    },
  },
} satisfies Record<string, { label: Words; description: Words }>;

const OBSTACLES = {
  ...WHY_NOT_SENT,
  requestOpen: {
    sw: 'Mnunuzi bado anaweza kuthibitisha ombi kwenye simu yake. Subiri ombi liishe muda.',
    en: 'The buyer can still confirm the request on their phone. Wait until it has lapsed.',
    fr: 'L’acheteur peut encore confirmer la demande sur son téléphone. Attendez son expiration.',
  },
} satisfies Record<string, Words>;

const NOTICES = {
  unanswered: {
    sw: 'Mtoa huduma hajathibitisha malipo ya mnunuzi. Hakuna pesa iliyopokelewa bado.',
    en: 'The provider has not confirmed the buyer’s payment. No money has been received yet.',
    fr: 'Le prestataire n’a pas confirmé le paiement de l’acheteur. Aucun argent n’est encore reçu.',
  },
  sellerLate: {
    sw: 'Muuzaji amechelewa. Pesa ya mnunuzi iko salama Vumaro; mnunuzi anaweza kuomba irudishwe, na uamuzi unafanyika kwenye malalamiko.',
    en: 'The seller is late. The buyer’s money is safe with Vumaro; the buyer can ask for it back, and the decision is made in the dispute.',
    fr: 'Le vendeur est en retard. L’argent de l’acheteur est en sécurité chez Vumaro ; il peut en demander le retour, et la décision se prend dans le litige.',
  },
  buyerLate: {
    sw: 'Mnunuzi hajathibitisha kwa wakati. Pesa iko salama Vumaro; muuzaji anaweza kuomba malipo, na uamuzi unafanyika kwenye malalamiko.',
    en: 'The buyer has not confirmed in time. The money is safe with Vumaro; the seller can ask to be paid, and the decision is made in the dispute.',
    fr: 'L’acheteur n’a pas confirmé à temps. L’argent est en sécurité chez Vumaro ; le vendeur peut demander à être payé, et la décision se prend dans le litige.',
  },
  notPaidOut: {
    sw: 'Mtoa huduma amerudisha malipo: mpokeaji hajapata pesa yake. Hakikisha kwenye ClickPesa kabla ya kutuma tena.',
    en: 'The provider gave the payout back: the receiver has not received the money. Check ClickPesa before you send it again.',
    fr: 'Le prestataire a rendu le versement : le bénéficiaire n’a pas l’argent. Vérifiez dans ClickPesa avant de le renvoyer.',
  },
  kept: {
    sw: 'Malipo yako kwa mtoa huduma na bado hayajafika.',
    en: 'The payout is with the provider and has not arrived yet.',
    fr: 'Le versement est chez le prestataire et n’est pas encore arrivé.',
  },
  paused: {
    sw: 'Pesa iko salama Vumaro na inasubiri kutumwa.',
    en: 'The money is safe with Vumaro and waits to be sent.',
    fr: 'L’argent est en sécurité chez Vumaro et attend d’être envoyé.',
  },
} satisfies Record<string, Words>;

/**
 * Built from the same constant as the check in the action route, so the number in the words cannot
 * drift from the rule.
 */
const REASON_SHORT = {
  sw: `Andika sababu ya recovery yenye angalau herufi ${SHORTEST_REASON.paymentRecovery}.`,
  en: `Enter a recovery reason with at least ${SHORTEST_REASON.paymentRecovery} characters.`,
  fr: `Saisissez un motif d’au moins ${SHORTEST_REASON.paymentRecovery} caractères.`,
};

const FAILED_AGAIN = {
  sw: 'Mtoa huduma amerudisha malipo tena. Pesa iko salama Vumaro; kagua ClickPesa kabla ya kujaribu tena.',
  en: 'The provider gave the payout back once more. The money is safe with Vumaro; check ClickPesa before you try again.',
  fr: 'Le prestataire a de nouveau rendu le versement. L’argent est en sécurité chez Vumaro ; consultez ClickPesa avant de réessayer.',
};

const MOVED_ON = {
  sw: 'Muamala umeshasonga mbele, kwa hiyo hatua hii haihitajiki tena. Angalia hali yake ya sasa.',
  en: 'The transaction has moved on, so this step is not needed any more. See how it stands now.',
  fr: 'La transaction a avancé : cette étape n’est plus nécessaire. Voyez où elle en est.',
};
