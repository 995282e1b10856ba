/*
 * Holds what people are told about a transaction, in Swahili, English and French, and turns an
 * entry into a notice for a particular sale. `transactionNotice` picks the entry by its name,
 * collects the values for its placeholders and fills them into the message in each language; type
 * and title pass through as they are. Nothing is sent from here: callers hand the result to
 * `service.notify` together with the person it is for. Texts taken from the copy catalogue are
 * joined in once, when the module loads. `quotedGoods` also serves the notices about disputes, so
 * goods look the same in both.
 */
import type { Transaction } from '@/api/transactions';
import { copyTextsOf } from '@/content/copyCatalogue';
import type { Notice } from '../../core/notify';
import { amountWords, followed, quoted, sayIn, shortened, type Words } from '../../core/words';

/**
 * Shared by three notices to whoever is to be paid. Their messages differ in what to do next: send
 * the goods now, send them if that was agreed, or start the work if that was agreed. The sale of a
 * file or a course has its own title, since nothing is left to send. Placeholders are filled in
 * messages alone, so a `{{product}}` in a title would be shown as it stands.
 */
const PAID = { sw: 'Mteja amelipa', en: 'Your customer has paid', fr: 'Votre client a payé' };
/**
 * Serves both the reminder to finish work and the one to send goods, which have different types.
 * The tests for closings find these notices by the Swahili title, with "Muda unakaribia" or just
 * "Muda", so another wording there has to be changed in the tests, too.
 */
const NEARLY_DUE = { sw: 'Muda unakaribia kuisha', en: 'Time is nearly up', fr: 'Le délai approche' };
/**
 * The provider and the customer get the same title and the same type, `service_overdue`. What sets
 * them apart is the message: `workLate` asks the provider to finish or to write, `workNotDone`
 * tells the customer to write or to open a dispute. The tests look for "chelewa" in it. Late goods
 * are different: there the seller and the buyer each have a title of their own.
 */
const WORK_LATE = { sw: 'Huduma imechelewa', en: 'The service is overdue', fr: 'Le service est en retard' };
/**
 * Two notices to the seller share it, and they promise different things. `confirmed` says that the
 * payout is under way; `confirmedAndReady` adds the catalogue's `payout.ready` text, for a seller
 * who is paid on request. Taking the wrong one would leave a seller waiting for money that has to
 * be asked for.
 */
const CONFIRMED = { sw: 'Mteja amethibitisha', en: 'The customer has confirmed', fr: 'Le client a confirmé' };
/**
 * For both sides of the same pickup: `pickedUp` tells the buyer that the parcel is coming,
 * `fareTaken` tells the seller what the fare is and what remains. The second needs `fare` and
 * `rest` from its caller, as neither can be worked out from the transaction fields used here. A
 * parcel sent without these notices goes by `sent`, which has its own title.
 */
const ON_ITS_WAY = { sw: 'Mzigo uko njiani', en: 'The parcel is on its way', fr: 'Le colis est en route' };
/**
 * Both notices go to the agent when a delivery ends as rejected, and `endDelivery` chooses by
 * whether the agent has an earning for it. `rejectedOnTheWay` also says whom to ask about the
 * parcel, so it needs `phone`; `deliveryRejected` needs nothing beyond the goods.
 */
const REJECTED = { sw: 'Mzigo umekataliwa', en: 'The parcel was rejected', fr: 'Le colis a été refusé' };

/**
 * What people are told when a transaction moves on. `{{product}}` stands for what is sold, in quotation marks,
 * `{{amount}}` for its price unless another sum is given, `{{id}}` for its number, other names for a value.
 */
const TEXTS = {
  paidSeller: {
    type: 'payment_confirmed',
    title: PAID,
    message: {
      sw: 'TZS {{amount}} ziko salama Vumaro kwa ajili ya {{product}}. Tuma bidhaa sasa ili ulipwe.',
      en: 'TZS {{amount}} is safe with Vumaro for {{product}}. Send the goods now to be paid.',
      fr: '{{amount}} TZS sont en sécurité chez Vumaro pour {{product}}. Envoyez la marchandise pour être payé.',
    },
  },
  /** The buyer typed what it is and what it costs. */
  paidSellerAsTyped: {
    type: 'payment_confirmed',
    title: PAID,
    message: {
      sw: 'TZS {{amount}} ziko salama Vumaro kwa ajili ya {{product}}. Tuma bidhaa kama ndivyo mlivyokubaliana; la sivyo, mwandikie mteja kwanza.',
      en: 'TZS {{amount}} is safe with Vumaro for {{product}}. Send the goods if that is what you agreed; otherwise, write to the customer first.',
      fr: '{{amount}} TZS sont en sécurité chez Vumaro pour {{product}}. Envoyez la marchandise si c’est ce que vous avez convenu ; sinon, écrivez d’abord au client.',
    },
  },
  paidProvider: {
    type: 'payment_confirmed',
    title: PAID,
    message: {
      sw: 'TZS {{amount}} ziko salama Vumaro kwa ajili ya {{product}}. Anza kazi kama ndivyo mlivyokubaliana; la sivyo, mwandikie mteja kwanza.',
      en: 'TZS {{amount}} is safe with Vumaro for {{product}}. Start the work if that is what you agreed; otherwise, write to the customer first.',
      fr: '{{amount}} TZS sont en sécurité chez Vumaro pour {{product}}. Commencez le travail si c’est ce que vous avez convenu ; sinon, écrivez d’abord au client.',
    },
  },
  paidDigitalSeller: {
    type: 'payment_confirmed',
    title: { sw: 'Umeuza', en: 'You made a sale', fr: 'Vous avez fait une vente' },
    message: {
      sw: '{{product}} imelipiwa na mteja amepewa access.',
      en: '{{product}} was paid for and the customer has access.',
      fr: '{{product}} a été payé et le client y a accès.',
    },
  },
  paidDigitalBuyer: {
    type: 'payment_confirmed',
    title: { sw: 'Malipo yamethibitishwa', en: 'Payment confirmed', fr: 'Paiement confirmé' },
    message: {
      sw: '{{product}} iko tayari. Gusa hapa kuifungua.',
      en: '{{product}} is ready. Tap here to open it.',
      fr: '{{product}} est prêt. Touchez ici pour l’ouvrir.',
    },
  },
  digitalToCheck: {
    type: 'system',
    title: { sw: 'Kagua ulichonunua', en: 'Check what you bought', fr: 'Vérifiez votre achat' },
    message: {
      sw: 'Kesho muuzaji atalipwa kwa {{product}}. Ifungue leo; ikiwa na tatizo, tuambie kabla hajalipwa.',
      en: 'Tomorrow the seller is paid for {{product}}. Open it today; if something is wrong, tell us before then.',
      fr: 'Le vendeur sera payé demain pour {{product}}. Ouvrez-le aujourd’hui ; en cas de problème, dites-le-nous avant.',
    },
  },
  notPaid: {
    type: 'payment_failed',
    title: { sw: 'Malipo hayajakamilika', en: 'Payment not completed', fr: 'Paiement non effectué' },
    message: {
      sw: 'Malipo ya {{product}} hayakufanikiwa. Hakuna pesa iliyokatwa; unaweza kujaribu tena.',
      en: 'The payment for {{product}} did not go through. No money was taken; you can try again.',
      fr: 'Le paiement de {{product}} n’a pas abouti. Rien n’a été débité ; vous pouvez réessayer.',
    },
  },
  sent: {
    type: 'seller_delivered',
    title: { sw: 'Mzigo wako umetumwa', en: 'Your parcel is on its way', fr: 'Votre colis est en route' },
    message: {
      sw: 'Muuzaji ametuma {{product}}. Thibitisha ukishaipokea na kuikagua.',
      en: 'The seller has sent {{product}}. Confirm once you have received and checked it.',
      fr: 'Le vendeur a envoyé {{product}}. Confirmez après réception et vérification.',
    },
  },
  workDone: {
    type: 'service_completed',
    title: { sw: 'Kazi imekamilika', en: 'The work is done', fr: 'Le travail est terminé' },
    message: {
      sw: 'Mtoa huduma amemaliza {{product}}. Kagua kazi kisha uthibitishe.',
      en: 'The provider has finished {{product}}. Review the work, then confirm.',
      fr: 'Le prestataire a terminé {{product}}. Vérifiez le travail, puis confirmez.',
    },
  },
  workDue: {
    type: 'service_due_reminder',
    title: NEARLY_DUE,
    message: {
      sw: 'Zimebaki saa chache kumaliza {{product}}.',
      en: 'A few hours are left to finish {{product}}.',
      fr: 'Il reste quelques heures pour terminer {{product}}.',
    },
  },
  workLate: {
    type: 'service_overdue',
    title: WORK_LATE,
    message: {
      sw: 'Muda uliokubaliwa wa {{product}} umepita. Maliza kazi sasa, au mwandikie mteja: anaweza kufungua malalamiko.',
      en: 'The agreed time for {{product}} has passed. Finish the work now, or write to the customer, who can open a dispute.',
      fr: 'Le délai convenu pour {{product}} est dépassé. Terminez maintenant ou écrivez au client, qui peut ouvrir un litige.',
    },
  },
  workNotDone: {
    type: 'service_overdue',
    title: WORK_LATE,
    message: {
      sw: 'Muda uliokubaliwa wa {{product}} umepita. Mwandikie mtoa huduma, au fungua malalamiko.',
      en: 'The agreed time for {{product}} has passed. Write to the provider, or open a dispute.',
      fr: 'Le délai convenu pour {{product}} est dépassé. Écrivez au prestataire ou ouvrez un litige.',
    },
  },
  workToReview: {
    type: 'service_review_reminder',
    title: {
      sw: 'Kazi inasubiri ukaguzi wako',
      en: 'The work awaits your review',
      fr: 'Le travail attend votre avis',
    },
    message: {
      sw: 'Kagua {{product}}: ikubali au fungua malalamiko.',
      en: 'Review {{product}}: accept it or open a dispute.',
      fr: 'Vérifiez {{product}} : acceptez-le ou ouvrez un litige.',
    },
  },
  sendingDue: {
    type: 'system',
    title: NEARLY_DUE,
    message: {
      sw: 'Zimebaki saa chache kutuma {{product}}. Kama huwezi, mwandikie mteja. Kama ameshaipokea, thibitisha kwamba umeituma.',
      en: 'A few hours are left to send {{product}}. If you cannot, write to the customer. If they have it already, report it as sent.',
      fr: 'Il reste quelques heures pour envoyer {{product}}. En cas d’empêchement, écrivez au client. S’il l’a déjà, signalez l’envoi.',
    },
  },
  sendingLate: {
    type: 'system',
    title: {
      sw: 'Muda wa kutuma umeisha',
      en: 'Your time to send is over',
      fr: 'Le délai d’envoi est passé',
    },
    message: {
      sw: 'Tuma {{product}} sasa, au mwandikie mteja: anaweza kuomba arudishiwe pesa.',
      en: 'Send {{product}} now, or write to the customer, who can ask for a refund.',
      fr: 'Envoyez {{product}} maintenant ou écrivez au client, qui peut demander un remboursement.',
    },
  },
  notSent: {
    type: 'system',
    title: { sw: 'Muuzaji amechelewa', en: 'The seller is late', fr: 'Le vendeur est en retard' },
    message: {
      sw: 'Muda wa kutuma {{product}} umeisha. Mwandikie muuzaji, au omba urudishiwe pesa.',
      en: 'The time to send {{product}} is over. Write to the seller, or ask for a refund.',
      fr: 'Le délai d’envoi de {{product}} est passé. Écrivez au vendeur ou demandez un remboursement.',
    },
  },
  toConfirm: {
    type: 'system',
    title: { sw: 'Umepokea mzigo wako?', en: 'Has your parcel arrived?', fr: 'Votre colis est-il arrivé ?' },
    message: {
      sw: 'Thibitisha {{product}} ikiwa umeipokea na iko sawa, au ripoti tatizo.',
      en: 'Confirm {{product}} if you have it and all is well, or report a problem.',
      fr: 'Confirmez {{product}} si vous l’avez reçu et que tout va bien, ou signalez un problème.',
    },
  },
  notConfirmed: {
    type: 'system',
    title: {
      sw: 'Mteja hajathibitisha',
      en: 'The customer has not confirmed',
      fr: 'Le client n’a pas confirmé',
    },
    message: {
      sw: 'Muda wa mteja kuthibitisha {{product}} umeisha. Sasa unaweza kuomba malipo yako.',
      en: 'The customer’s time to confirm {{product}} is over. You can now ask for your money.',
      fr: 'Le délai du client pour confirmer {{product}} est passé. Vous pouvez demander votre argent.',
    },
  },
  confirmed: {
    type: 'buyer_confirmed',
    title: CONFIRMED,
    message: {
      sw: 'Mteja amethibitisha {{product}}. Malipo yako yanashughulikiwa.',
      en: 'The customer has confirmed {{product}}. Your payout is under way.',
      fr: 'Le client a confirmé {{product}}. Votre versement est en cours.',
    },
  },
  /** The seller is paid only on request. */
  confirmedAndReady: {
    type: 'buyer_confirmed',
    title: CONFIRMED,
    message: followed(
      {
        sw: 'Mteja amethibitisha {{product}}.',
        en: 'The customer has confirmed {{product}}.',
        fr: 'Le client a confirmé {{product}}.',
      },
      copyTextsOf('payout.ready'),
    ),
  },
  fareReady: {
    type: 'payout_completed',
    title: {
      sw: 'Nauli yako iko tayari',
      en: 'Your fare is ready',
      fr: 'Vos frais de livraison sont disponibles',
    },
    message: copyTextsOf('payout.ready'),
  },
  profileMissing: {
    type: 'payout_profile_changed',
    title: { sw: 'Weka njia ya kupokea malipo', en: 'Say where to pay you', fr: 'Indiquez où vous payer' },
    message: {
      sw: 'Pesa ya {{product}} inakusubiri. Weka taarifa zako za malipo ili uipokee.',
      en: 'The money for {{product}} is waiting. Add your payout details to receive it.',
      fr: 'L’argent de {{product}} vous attend. Ajoutez vos coordonnées de versement pour le recevoir.',
    },
  },
  paidOut: {
    type: 'payout_completed',
    title: { sw: 'Umelipwa', en: 'You have been paid', fr: 'Vous avez été payé' },
    message: {
      sw: 'Malipo yako ya {{product}} yametumwa.',
      en: 'Your money for {{product}} has been sent.',
      fr: 'Votre argent pour {{product}} a été envoyé.',
    },
  },
  notPaidOut: {
    type: 'payout_failed',
    title: { sw: 'Malipo hayajakufikia', en: 'Your payout failed', fr: 'Votre versement a échoué' },
    message: {
      sw: 'Malipo yako ya {{product}} yameshindikana. Pesa iko salama: kagua njia yako ya kupokea malipo.',
      en: 'Your payout for {{product}} failed. The money is safe: check your payout details.',
      fr: 'Votre versement pour {{product}} a échoué. L’argent est en sécurité : vérifiez vos coordonnées.',
    },
  },
  refunded: {
    type: 'refund_completed',
    title: { sw: 'Umerudishiwa pesa', en: 'You have been refunded', fr: 'Vous avez été remboursé' },
    message: {
      sw: 'Pesa yote uliyolipia {{product}} imerudishwa kwako.',
      en: 'All that you paid for {{product}} was returned to you.',
      fr: 'Tout ce que vous avez payé pour {{product}} vous a été remboursé.',
    },
  },
  deliveryJob: {
    type: 'delivery_job',
    title: { sw: 'KAZI MPYA', en: 'NEW JOB', fr: 'NOUVELLE MISSION' },
    message: {
      sw: 'Una mzigo wa kuchukua: {{product}}. Uchukue ndani ya saa 3.',
      en: 'There is a parcel to pick up: {{product}}. Collect it within 3 hours.',
      fr: 'Un colis est à récupérer : {{product}}. Vous avez 3 heures.',
    },
  },
  pickupMissed: {
    type: 'delivery_missed_pickup',
    title: {
      sw: 'Muda wa kuchukua mzigo umeisha',
      en: 'Pickup time is over',
      fr: 'Délai de retrait dépassé',
    },
    // The agent may have the parcel all the same.
    message: followed(
      {
        sw: 'Kazi ya {{product}} imerudishwa kwa muuzaji.',
        en: 'The job for {{product}} went back to the seller.',
        fr: 'La mission pour {{product}} est revenue au vendeur.',
      },
      copyTextsOf('agentWork.askAgain'),
    ),
  },
  pickupExpired: {
    type: 'delivery_pickup_expired',
    title: { sw: 'Agent hajachukua mzigo', en: 'The agent did not come', fr: 'L’agent n’est pas venu' },
    // Whoever took the parcel without saying so may be on a bad line, or a thief.
    message: {
      sw: 'Chagua agent mwingine wa kupeleka {{product}}. Kama agent huyo anao mzigo, mchague tena, au andikia Kituo cha Msaada na utaje namba {{id}}.',
      en: 'Choose another agent to carry {{product}}. If this one has the parcel, choose them again, or write to the Help Center and give the number {{id}}.',
      fr: 'Choisissez un autre agent pour {{product}}. Si celui-ci a le colis, choisissez-le à nouveau, ou écrivez au centre d’aide en donnant le numéro {{id}}.',
    },
  },
  pickedUp: {
    type: 'delivery_in_transit',
    title: ON_ITS_WAY,
    message: followed(
      {
        sw: 'Agent amechukua {{product}} na anaileta.',
        en: 'The agent has picked up {{product}} and is bringing it.',
        fr: 'L’agent a récupéré {{product}} et l’apporte.',
      },
      copyTextsOf('delivery.farePaid'),
    ),
  },
  fareTaken: {
    type: 'delivery_in_transit',
    title: ON_ITS_WAY,
    message: {
      sw: 'Agent amechukua {{product}}. Nauli ni TZS {{fare}}, na wewe utapokea TZS {{rest}}. Kama agent hana mzigo huo, andikia Kituo cha Msaada sasa na utaje namba {{id}}.',
      en: 'The agent has picked up {{product}}. The fare is TZS {{fare}}; you will receive TZS {{rest}}. If the agent does not have the parcel, write to the Help Center now and give the number {{id}}.',
      fr: 'L’agent a récupéré {{product}}. Le transport coûte {{fare}} TZS ; vous recevrez {{rest}} TZS. Si l’agent n’a pas le colis, écrivez tout de suite au centre d’aide en donnant le numéro {{id}}.',
    },
  },
  deliveryRejected: {
    type: 'delivery_rejected',
    title: REJECTED,
    message: {
      sw: 'Mteja amerudishiwa pesa ya {{product}}.',
      en: 'The customer got the money for {{product}} back.',
      fr: 'Le client a été remboursé pour {{product}}.',
    },
  },
  rejectedOnTheWay: {
    type: 'delivery_rejected',
    title: REJECTED,
    message: {
      sw: 'Mteja amerudishiwa pesa ya {{product}}. Muulize muuzaji mzigo uende wapi: {{phone}}. Vumaro itaamua kama nauli yako italipwa; utaona kwenye mapato yako.',
      en: 'The customer got the money for {{product}} back. Ask the seller where the parcel goes: {{phone}}. Vumaro will decide whether your fare is paid; you will see it in your earnings.',
      fr: 'Le client a été remboursé pour {{product}}. Demandez au vendeur où va le colis : {{phone}}. Vumaro décidera si vos frais de livraison sont payés ; vous le verrez dans vos revenus.',
    },
  },
} as const satisfies Record<string, { type: Notice['type']; title: Words; message: Words }>;

/**
 * The names come from the entries themselves, so a new entry can be used at once and a misspelt
 * name does not compile. This works because `satisfies` checks each entry for its type and all
 * three languages, yet keeps the exact keys; a plain `Record<string, …>` annotation would widen
 * this type to any string. The placeholders in a message are not checked in this way.
 */
export type TransactionNoticeName = keyof typeof TEXTS;

/**
 * Builds the notice from three fields of a transaction, so a caller without the whole record can
 * pass an object with just an id and a product, as `jobNotice` does. The defaults step in for
 * undefined alone: an empty product stays empty, and a missing amount counts as 0, which a text
 * with `{{amount}}` would show as the price. `values` carries what the transaction cannot tell,
 * such as `{ phone }`. For `pickupExpired` nothing more is needed, since its message uses
 * `{{product}}` and `{{id}}`.
 */
export function transactionNotice(
  { id, product = 'Vumaro', amount = 0 }: Pick<Transaction, 'id' | 'product' | 'amount'>,
  name: TransactionNoticeName,
  values: Record<string, Words | string> = {},
): Notice {
  // Entries are shared by all notices of that name and are not changed: the filled message below
  // is a new object each time, while the title is handed on as it is.
  const { type, title, message } = TEXTS[name];
  // The caller's values come last and win over those from the transaction. With a price of 50,000
  // and `{ amount: '45,000' }`, the message shows 45,000. Such a value goes in as it was given,
  // without the formatting of `amountWords` or the quotation marks and the shortening of
  // `quotedGoods`, so the caller has to prepare it. Anything that a user typed needs those marks
  // before it is passed here.
  const known: typeof values = { id, product: quotedGoods(product), amount: amountWords(amount), ...values };
  // Replaces each `{{name}}` by its value in the given language. A name without a value becomes an
  // empty string and raises no error: `fareTaken` without `fare` would read "The fare is TZS ;".
  // Names are letters, digits and underscores with no spaces inside the braces, so `{{ product }}`
  // would stay in the text. Because a function supplies the replacement, a "$&" in the name of the
  // goods is plain text and has no special meaning.
  const fill = (language: keyof Words) =>
    // All in one go: what somebody has typed may itself hold "{{".
    message[language].replace(/{{(\w+)}}/g, (_, value: string) => sayIn(language, known[value] ?? ''));
  // All three languages go into the notice, so nothing here needs to know who reads it, and the
  // same notice can be given to several people. The id is passed on even where the message does
  // not mention it: it ties the notice to its sale, and the tests for closings pick out notices by
  // it.
  return {
    type,
    title,
    message: { sw: fill('sw'), en: fill('en'), fr: fill('fr') },
    transactionId: id,
  };
}

/** One party typed it, and the other reads it from us: it must not pass for our own words. */
export const quotedGoods = (product: string): Words => quoted(shortened(product, 40));
