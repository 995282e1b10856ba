/*
 * Fills the store with sample transactions by playing each one through from creation to its chosen
 * end, so that the records come out of the ordinary transaction functions and not out of
 * ready-made tables. A row of STORIES names an end, ROADS turns that end into a list of steps, and
 * tell runs them in order with a service whose clock is set back to the time of the step. The
 * steps pass nothing to one another: each finds the transaction again in the store by its id.
 * Accounts must be there beforehand, payout profiles and agents come before the first story, and
 * the long history comes last because it copies one finished story.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { decide } from '../areas/disputes';
import { bookAgent, pickUp } from '../areas/deliveries';
import { awaitAnswer } from '../areas/payments';
import { rate, ratingId } from '../areas/ratings';
import { moneyOf } from '../shared/money/currencyRates';
import { collectionsOf } from '../shared/money/paymentCollections';
import { payoutProfilesOf } from '../shared/money/payoutProfiles';
import type { Account } from '../core/account';
import type { Service } from '../core/service';
import { releaseTransaction } from '../shared/money/sellerPayouts';
import { agentsOf, publicAgent } from '../shared/people/agentRecords';
import { isCoursePurchase } from '../shared/courses/coursePurchases';
import { accountsOf, maskPhone } from '../shared/people/accounts';
import { openCase } from '../shared/transactions/disputeCases';
import { expirePickup, type Delivery } from '../shared/transactions/deliveryRecords';
import { withFees } from '../shared/transactions/transactionPrices';
import {
  createTransaction,
  disputeTransaction,
  failPayment,
  isDigital,
  isService,
  moveTransaction,
  partiesOf,
  reportWork,
  securePayment,
  sendGoods,
  transactionOf,
  transactionsOf,
  type TransactionRecord,
} from '../shared/transactions/transactionRecords';
import { serviceBefore } from './past';

const HOUR_MS = 3600_000;
/**
 * Pictures are found from the folder of this module, so the directory in which the process was
 * started makes no difference.
 */
const WALL = resolve(__dirname, '../pictures/wall.webp');
const PARCEL = resolve(__dirname, '../pictures/basket.webp');

/** How far a transaction has come. */
type End =
  | 'draft'
  | 'cancelled'
  | 'waiting'
  | 'payment failed'
  | 'paid'
  | 'agent booked'
  | 'agent missed'
  | 'agent has it'
  | 'agent delivered'
  | 'sent'
  | 'work reported'
  | 'disputed'
  | 'refunded'
  | 'payout held'
  | 'payout failed'
  | 'completed';

/**
 * The amount is in Tanzanian shillings even when the buyer pays in other money. daysAgo is the age
 * of the transaction at its creation and may be a fraction: 0.3 is 7.2 hours. It has to leave room
 * for the steps of the end, since a step that would lie ahead of the present is drawn back to it.
 * What stands in `more` overrides the defaults that tell sets.
 */
type Story = [
  id: string,
  buyer: string,
  seller: string,
  what: string,
  amount: number,
  daysAgo: number,
  end: End,
  more?: Partial<TransactionRecord>,
];

/**
 * The location type 'physical_location' is what makes deliver attach a picture to the work report.
 * The names of the service and of its provider are left out here, because tell takes them from the
 * row.
 */
const paint = (days: number): Partial<TransactionRecord> => ({
  transactionType: 'service',
  serviceDetails: {
    description: 'Kupaka rangi kuta za ndani na nje, pamoja na maandalizi ya kuta.',
    serviceLocationType: 'physical_location',
    location: 'Mikocheni, Dar es Salaam',
    completionDurationDays: days,
    completionDurationLabel: `Siku ${days}`,
  },
});

/**
 * Work done from afar has no location, and its report goes out without attachments.
 */
const design = (days: number): Partial<TransactionRecord> => ({
  transactionType: 'service',
  serviceDetails: {
    description: 'Kutengeneza logo tatu za kuchagua, na faili za kuchapisha.',
    serviceLocationType: 'remote_digital',
    completionDurationDays: days,
    completionDurationLabel: `Siku ${days}`,
  },
});

/**
 * The source 'shop' replaces the 'manual' that tell sets. The transaction type stays 'product', so
 * deliver has to ask isDigital before it thinks of a parcel.
 */
const DIGITAL: Partial<TransactionRecord> = {
  source: 'shop',
  productTypeSnapshot: 'DIGITAL',
  digitalDeliveryMethodSnapshot: 'FILE',
  digitalProductVersionSnapshot: 1,
};

const RECIPE_BOOK: Partial<TransactionRecord> = {
  ...DIGITAL,
  productId: 'book',
  shopId: 'baraka-electronics',
};

/**
 * The snapshots come from DIGITAL. Whether a dispute about such a purchase speaks of lessons or of
 * goods is decided later by isCoursePurchase.
 */
const COOKING_COURSE: Partial<TransactionRecord> = {
  ...DIGITAL,
  commerceTypeAtOrder: 'COURSE',
  productId: 'upishi',
};

/**
 * Ids must be unique and end in three digits: payment references, tracking numbers, delivery ids,
 * scores and comments are derived from their last characters. VMDEMO014 has to stay a completed
 * sale of goods, because seedLongHistory copies it, and server.test.ts relies on VMDEMO003,
 * VMDEMO011 and VMDEMO016. Ages fit the roads: 'agent delivered' needs 28 hours, and VMDEMO042 is
 * 1.2 days or 28.8 hours old, so its last step falls 0.8 hours before now.
 */
const STORIES: Story[] = [
  ['VMDEMO001', 'amina', 'baraka', 'Redio ya Bluetooth', 65_000, 0.3, 'paid'],
  ['VMDEMO002', 'amina', 'baraka', 'Feni ya mezani', 48_000, 3, 'paid'],
  ['VMDEMO003', 'amina', 'baraka', 'Pasi ya umeme', 35_000, 1, 'sent'],
  ['VMDEMO004', 'amina', 'baraka', 'Blenda ya lita mbili', 92_000, 3, 'sent'],
  ['VMDEMO005', 'amina', 'baraka', 'Jiko la gesi', 85_000, 0.2, 'agent booked'],
  ['VMDEMO006', 'amina', 'baraka', 'Friji ndogo', 410_000, 0.4, 'agent missed'],
  ['VMDEMO007', 'amina', 'baraka', 'Kabati la nguo', 260_000, 1, 'agent has it'],
  ['VMDEMO008', 'amina', 'baraka', 'Televisheni inchi 32', 380_000, 5, 'disputed'],
  ['VMDEMO009', 'amina', 'baraka', 'Power bank', 55_000, 0.01, 'waiting'],
  ['VMDEMO010', 'amina', 'baraka', 'Spika ya sebuleni', 120_000, 2, 'payment failed'],
  ['VMDEMO011', 'amina', 'baraka', 'Kamera ya mlango', 175_000, 1, 'draft'],
  ['VMDEMO012', 'amina', 'baraka', 'Memory card 64GB', 30_000, 12, 'cancelled'],
  ['VMDEMO013', 'amina', 'baraka', 'Earphone za waya', 25_000, 30, 'refunded'],
  ['VMDEMO014', 'amina', 'baraka', 'Simu ya mkononi', 150_000, 26, 'completed'],
  ['VMDEMO015', 'amina', 'baraka', 'Charger ya Type-C', 15_000, 40, 'completed'],
  ['VMDEMO016', 'amina', 'baraka', 'Meza ya kompyuta', 210_000, 9, 'payout failed'],
  ['VMDEMO017', 'amina', 'baraka', 'Kitabu cha mapishi (PDF)', 12_000, 2, 'paid', RECIPE_BOOK],
  ['VMDEMO018', 'amina', 'emmanuel', 'Kupaka rangi nyumba', 320_000, 1, 'paid', paint(5)],
  ['VMDEMO019', 'amina', 'emmanuel', 'Kupaka rangi geti', 80_000, 4, 'paid', paint(2)],
  ['VMDEMO020', 'amina', 'emmanuel', 'Kupaka rangi jikoni', 140_000, 2, 'work reported', paint(3)],
  ['VMDEMO021', 'amina', 'emmanuel', 'Kupaka rangi ukuta wa nje', 450_000, 33, 'completed', paint(5)],
  ['VMDEMO022', 'neema', 'amina', 'Vitenge doti tano', 125_000, 0.5, 'paid'],
  ['VMDEMO023', 'grace', 'amina', 'Kikapu cha mkono', 40_000, 6, 'payout held'],
  ['VMDEMO024', 'baraka', 'neema', 'Kutengeneza logo ya duka', 90_000, 3, 'work reported', design(2)],
  ['VMDEMO025', 'baraka', 'hamisi', 'Rafu za dukani', 240_000, 18, 'completed'],
  ['VMDEMO026', 'baraka', 'hamisi', 'Kiti cha ofisi', 130_000, 1, 'sent'],
  ['VMDEMO027', 'wanjiru', 'baraka', 'Simu ya kitufe', 60_000, 0.6, 'paid'],
  ['VMDEMO028', 'wanjiru', 'baraka', 'Laptop iliyotumika', 650_000, 2, 'sent'],
  ['VMDEMO029', 'wanjiru', 'neema', 'Kutengeneza kadi za harusi', 110_000, 14, 'completed', design(3)],
  ['VMDEMO030', 'grace', 'baraka', 'Simu ya zawadi kwa mama', 300_000, 20, 'completed'],
  ['VMDEMO031', 'grace', 'emmanuel', 'Kukarabati nyumba ya familia', 900_000, 2, 'paid', paint(14)],
  ['VMDEMO032', 'juma', 'baraka', 'Kofia ya pikipiki', 45_000, 11, 'completed'],
  ['VMDEMO033', 'juma', 'hamisi', 'Sanduku la kubebea mizigo', 70_000, 1, 'sent'],
  ['VMDEMO034', 'hamisi', 'juma', 'Tairi la pikipiki', 52_000, 16, 'completed'],
  ['VMDEMO035', 'neema', 'baraka', 'Printa ndogo', 195_000, 8, 'completed'],
  ['VMDEMO036', 'emmanuel', 'baraka', 'Mashine ya kupulizia rangi', 270_000, 0.8, 'paid'],
  ['VMDEMO037', 'salma', 'emmanuel', 'Kupaka rangi saluni', 230_000, 21, 'completed', paint(4)],
  ['VMDEMO038', 'rehema', 'baraka', 'Simu ya ofisi', 110_000, 24, 'completed'],
  ['VMDEMO039', 'daudi', 'hamisi', 'Meza ya kahawa', 160_000, 1, 'sent'],
  ['VMDEMO040', 'zawadi', 'neema', 'Kutengeneza tangazo', 75_000, 0.7, 'paid', design(3)],
  ['VMDEMO041', 'amina', 'neema', 'Upishi wa biashara ndogo', 35_000, 2, 'paid', COOKING_COURSE],
  ['VMDEMO042', 'rehema', 'hamisi', 'Redio ya gari', 95_000, 1.2, 'agent delivered'],
  ['VMDEMO043', 'daudi', 'hamisi', 'Viti viwili vya plastiki', 60_000, 5, 'agent delivered'],
  ['VMDEMO044', 'musa', 'neema', 'Upishi wa biashara ndogo', 35_000, 25, 'completed', COOKING_COURSE],
  ['VMDEMO045', 'daudi', 'neema', 'Upishi wa biashara ndogo', 35_000, 22, 'completed', COOKING_COURSE],
  ['VMDEMO046', 'zawadi', 'neema', 'Upishi wa biashara ndogo', 35_000, 19, 'completed', COOKING_COURSE],
  ['VMDEMO047', 'musa', 'hamisi', 'Saa ya mkononi', 45_000, 4, 'disputed'],
  ['VMDEMO048', 'musa', 'hamisi', 'Mkoba wa ngozi', 80_000, 20, 'refunded'],
  ['VMDEMO049', 'hamisi', 'neema', 'Upishi wa biashara ndogo', 35_000, 4, 'disputed', COOKING_COURSE],
];

/**
 * The keys are account ids, which become the ids of the agents. Every delivery in the stories goes
 * to juma, from Kariakoo to Dodoma, and both places are on his routes.
 */
const ROUTES = {
  juma: {
    serviceAreas: ['Kariakoo', 'Ilala', 'Kinondoni'],
    deliveryDestinations: ['Mwanza', 'Dodoma', 'Morogoro'],
  },
  musa: { serviceAreas: ['Kariakoo', 'Temeke'], deliveryDestinations: ['Dodoma', 'Arusha', 'Mwanza'] },
};

/** Everyone here can be paid; Amina has yet to say where. */
const PAID_TO = ['baraka', 'emmanuel', 'neema', 'hamisi', 'juma'];

/**
 * praise picks one by the last digit of the transaction id, so another entry here changes the
 * comments of existing ratings.
 */
const COMMENTS = [
  'Huduma nzuri sana.',
  'Mzigo umefika kwa wakati.',
  'Ameelewa nilichotaka.',
  'Nitanunua tena.',
];

/**
 * Needs the accounts in the store. Profiles and agents are written before any story is told,
 * because book looks up an agent and the release steps pay sellers.
 */
export function seedTransactions(service: Service): void {
  const accounts = accountsOf(service.store);
  for (const id of PAID_TO) {
    const { phone, fullName } = accounts.patch(id, { payoutConfigured: true });
    // The profile has the id of its account. The account number is the last nine digits of the
    // phone, without the country code: 255712000006 would give 712000006.
    payoutProfilesOf(service).put({
      id,
      mode: 'mobile',
      provider: 'mpesa',
      accountNumber: phone.slice(-9),
      accountName: fullName,
    });
  }
  for (const [id, routes] of Object.entries(ROUTES)) {
    agentsOf(service).put({ id, status: 'active', isAvailable: true, ...routes });
  }
  // The stories run one after the other in a plain loop, and the long history can be written only
  // when VMDEMO014 is complete.
  for (const story of STORIES) tell(service, story);
  seedLongHistory(service);
}

/** One transaction on its way. What is done `after` some hours carries the time of then. */
type Scene = {
  id: string;
  buyer: Account;
  seller: Account;
  daysAgo: number;
  /**
   * The service at the present time, for lookups, files and deadlines that count from today.
   */
  now: Service;
  /**
   * Counts from the creation of the transaction, not from the step before, so the hours in a road
   * have to rise from step to step.
   */
  after(hours: number): Service;
};
/**
 * tell ignores the result. A step that fails must throw, and that ends the seeding.
 */
type Step = (scene: Scene) => unknown;

const cancel: Step = ({ id, after }) => moveTransaction(after(1), id, 'cancelled');

/**
 * Comes three minutes after creation (0.05 hours). The total is read back from the stored record,
 * so it includes what withFees made of the amount, and is then turned into the buyer's currency. A
 * buyer in the US pays by bank, everyone else by mobile money.
 */
const askForPayment: Step = ({ id, buyer, now, after }) => {
  const { currency } = moneyOf(now.store, buyer.country);
  const overseas = buyer.country === 'US';
  return moveTransaction(after(0.05), id, 'waiting', {
    paymentMethod: overseas ? 'bank' : 'mpesa',
    paymentCollectionCountry: buyer.country,
    paymentCollectionCurrency: currency,
    paymentCollectionAmount: inMoneyOf(now, buyer, transactionOf(now, id).total),
    paymentOrderReference: `PAY${id}`,
    paymentStatus: 'pending',
  });
};

/**
 * Gives the payment request a collection that stays silent, under the same `PAY` id that
 * askForPayment wrote as paymentOrderReference. The deadline lies 24 hours after the present and
 * not after the creation, so the transaction is still waiting when somebody looks at it.
 */
const getNoAnswer: Step = ({ id, buyer, now }) =>
  awaitAnswer(
    now,
    collectionsOf(now).put({
      id: `PAY${id}`,
      transactionId: id,
      method: 'mpesa',
      phone: buyer.phone,
      status: 'pending',
      outcome: 'silent',
      settlesAt: now.clock.iso(24 * HOUR_MS),
    }),
  );

/**
 * Six minutes after creation, three after the request for payment.
 */
const payInVain: Step = ({ id, after }) => failPayment(after(0.1), id);

/**
 * The reference carries the last three digits of the id, which keeps it different for each story:
 * VMDEMO003 gets SLN4H7003X.
 */
const pay: Step = ({ id, after }) => securePayment(after(0.1), id, `SLN4H7${id.slice(-3)}X`);

/** A job that still waits was given out an hour ago, so that there is time to act on it. */
const bookAgentNow: Step = (scene) => book(scene, scene.daysAgo * 24 - 1);

/**
 * The agent is booked two hours after creation and the pickup runs out three hours later. Although
 * after(5) stands first, it only prepares a service; the booking is made before expirePickup is
 * called.
 */
const missPickup: Step = (scene) => expirePickup(scene.after(5), book(scene, 2));

/**
 * Books at two hours and picks up at four. The photo is stored under the id of the delivery, so
 * the booking has to come first.
 */
const handOver: Step = (scene) => {
  const delivery = book(scene, 2);
  const photo = `deliveries/${delivery.id}/pickup/mzigo.webp`;
  const { files } = scene.now;
  files.put(photo, readFileSync(PARCEL), 'image/webp');
  const proof = { pickupImageUrl: files.address(photo), pickupImageFileName: 'mzigo.webp' };
  return pickUp(scene.after(4), delivery, { deliveryDays: 2, charge: 12_000, ...proof });
};

/**
 * Takes one of three ways: nothing for digital goods, a parcel after 6 hours, or a work report
 * after 26 hours. This is why 'sent' and 'work reported' can share one road.
 */
const deliver: Step = ({ id, daysAgo, now, after }) => {
  const transaction = transactionOf(now, id);
  // What is digital arrives with the payment.
  if (isDigital(transaction)) return;
  if (!isService(transaction)) {
    // An older parcel gets one day for its journey, which has run out by now, and a younger one
    // gets two. VMDEMO004 is three days old and was sent 66 hours ago with one day to go;
    // VMDEMO003 was sent 18 hours ago and is still within its two days.
    return sendGoods(after(6), id, {
      courier: 'Basi la Shabiby',
      trackingNumber: `SB-${id.slice(-3)}-4417`,
      deliveryDays: daysAgo >= 3 ? 1 : 2,
    });
  }
  // Without service details this is false, and the report carries no picture.
  const onSite = transaction.serviceDetails?.serviceLocationType === 'physical_location';
  return reportWork(after(26), id, {
    description: 'Kazi imekamilika kama tulivyokubaliana.',
    attachments: onSite ? [storePhoto(now, id)] : [],
  });
};

/**
 * At 50 hours the transaction is disputed first, and the record that comes back is the one for
 * which the case is opened. Both carry the same time.
 */
const dispute: Step = ({ id, buyer, after }) => {
  const then = after(50);
  const transaction = disputeTransaction(then, id);
  // The two texts are declared further down. That works because a step runs only when
  // seedTransactions is called, after the whole module has been loaded.
  const words = isCoursePurchase(transaction) ? COURSE_COMPLAINT : GOODS_COMPLAINT;
  openCase(then, transaction, buyer, { caseType: 'buyer_claim', ...words });
};

/**
 * Says that the goods arrived faulty, with cracked glass and an unclear picture. It serves the
 * disputes that are not about a course.
 */
const GOODS_COMPLAINT = {
  reason: 'Bidhaa imefika ikiwa na hitilafu',
  description: 'Kioo kina ufa upande wa kulia, na picha haionekani vizuri.',
};

/**
 * Says that the lessons do not match their description: one has no video, and the teacher has not
 * replied.
 */
const COURSE_COMPLAINT = {
  reason: 'Masomo hayalingani na maelezo',
  description: 'Somo la oda za sikukuu halina video, na mwalimu hajajibu ujumbe wangu.',
};

/**
 * Decides the case that dispute opened 40 hours earlier, so it cannot stand in a road without that
 * step. The account rehema, who decides, must exist; the exclamation mark only quiets the type
 * check.
 */
const refund: Step = ({ id, now, after }) =>
  decide(after(90), id, accountsOf(now.store).get('rehema')!, 'approve_refund');

/**
 * At 48 hours, which is 42 after a parcel was sent and 22 after work was reported. The end 'payout
 * held' uses this same step: its one story, VMDEMO023, sells for amina, who gets no payout profile
 * here.
 */
const release: Step = ({ id, after }) => releaseTransaction(after(48), id);

/** Of what an agent brought, a day after it was picked up. */
const receive: Step = ({ id, after }) => releaseTransaction(after(28), id);

/**
 * Plans a failing payout without delay, releases, and takes the plan away at once so that it does
 * not reach the stories told afterwards. The cast lets through the two fields that the type with
 * only an id does not name.
 */
const releaseInVain: Step = (scene) => {
  const plans = scene.now.store.collection('plans');
  plans.put({ id: 'payouts', outcome: 'failed', delayMs: 0 } as { id: string });
  release(scene);
  plans.remove('payouts');
};

/**
 * Rates one hour after the release. VMDEMO037 ends in 7, so it gets 4 points and, as 7 % 4 is 3,
 * the fourth comment; the other completed stories get 5 points. The empty text is for the type
 * check, since the remainder stays within the list.
 */
const praise: Step = ({ id, buyer, seller, after }) =>
  rate(after(49), {
    id: ratingId(id, buyer),
    transactionId: id,
    raterId: buyer.id,
    ratedId: seller.id,
    score: id.endsWith('7') ? 4 : 5,
    comment: COMMENTS[Number(id.slice(-1)) % COMMENTS.length] ?? '',
    createdAt: after(49).clock.iso(),
  });

/** The steps that lead to each end. */
const ROADS: Record<End, Step[]> = {
  draft: [],
  cancelled: [cancel],
  waiting: [askForPayment, getNoAnswer],
  'payment failed': [askForPayment, payInVain],
  paid: [askForPayment, pay],
  'agent booked': [askForPayment, pay, bookAgentNow],
  'agent missed': [askForPayment, pay, missPickup],
  'agent has it': [askForPayment, pay, handOver],
  'agent delivered': [askForPayment, pay, handOver, receive],
  sent: [askForPayment, pay, deliver],
  'work reported': [askForPayment, pay, deliver],
  disputed: [askForPayment, pay, deliver, dispute],
  refunded: [askForPayment, pay, deliver, dispute, refund],
  'payout held': [askForPayment, pay, deliver, release],
  'payout failed': [askForPayment, pay, deliver, releaseInVain],
  completed: [askForPayment, pay, deliver, release, praise],
};

/** Lets a transaction come about step by step, each at its time. */
function tell(now: Service, [id, buyerId, sellerId, product, amount, daysAgo, end, more]: Story): void {
  const buyer = accountsOf(now.store).get(buyerId);
  const seller = accountsOf(now.store).get(sellerId);
  // Checked before anything is written, so a row with an unknown name leaves no half-told
  // transaction.
  if (!buyer || !seller) throw new Error(`The transaction "${product}" needs ${buyerId} and ${sellerId}.`);
  // Turns hours since creation into time before now. For a story one day old, after(6) is 18 hours
  // ago; when the hours exceed the age, zero keeps the step at the present instead of in the
  // future.
  const after = (hours: number) => serviceBefore(now, Math.max(0, (daysAgo * 24 - hours) * HOUR_MS));
  const { currency } = moneyOf(now.store, buyer.country);

  // The order of the spreads matters, because later ones win: `more` may turn 'product' into
  // 'service' and 'manual' into 'shop'. It would also bring its own serviceDetails, so these are
  // put together once more at the end with the title and the provider's name and masked phone. A
  // condition that is false spreads nothing, so a buyer who pays in shillings has no input amount
  // of his own.
  createTransaction(
    after(0),
    {
      ...partiesOf(buyer, seller),
      transactionType: 'product',
      source: 'manual',
      product,
      ...withFees(now, { amount }),
      ...(currency !== 'TZS' && {
        buyerInputAmount: inMoneyOf(now, buyer, amount),
        buyerInputCurrency: currency,
      }),
      ...more,
      ...(more?.serviceDetails && {
        serviceDetails: {
          ...more.serviceDetails,
          serviceName: product,
          providerName: seller.fullName,
          providerPhone: maskPhone(seller.phone),
        },
      }),
    },
    id,
  );
  // Runs the steps one after the other without waiting for promises. A draft has none and stays as
  // it was created.
  for (const step of ROADS[end]) step({ id, buyer, seller, daysAgo, now, after });
}

/**
 * Rounds to the decimal places of the currency. With a rate of 0.0004 and two digits, 1 234
 * shillings give 0.4936 and so 0.49; Number then turns the text back into a figure.
 */
function inMoneyOf({ store }: Service, person: Account, tzs: number): number {
  const { fractionDigits, localPerTzs } = moneyOf(store, person.country);
  return Number((tzs * localPerTzs).toFixed(fractionDigits));
}

/**
 * Shared by the three steps that need an agent; the caller says how many hours after creation the
 * booking is made.
 */
function book({ id, buyer, seller, now, after }: Scene, hours: number): Delivery {
  const agent = agentsOf(now).get('juma');
  if (!agent) throw new Error('There is no agent for the first deliveries.');
  const transaction = transactionOf(now, id);
  const order = {
    sellerPhone: seller.phone,
    sellerContactPhone: seller.phone,
    receiverName: buyer.fullName,
    receiverPhone: buyer.phone,
    pickupLocation: 'Kariakoo, Dar es Salaam',
    destination: 'Dodoma Mjini',
    cargoType: transaction.product ?? '',
    deliveryInstructions: 'Box 1, piga simu ukifika.',
  };
  // The delivery id comes from the last six characters of the transaction id: VMDEMO005 becomes
  // DLEMO005.
  return bookAgent(after(hours), transaction, publicAgent(now, agent), order, `DL${id.slice(-6)}`);
}

/** Somebody whose purchases fill many pages, with a single sale long before them. */
function seedLongHistory(service: Service): void {
  const [asha, baraka] = ['asha', 'baraka'].map((id) => accountsOf(service.store).get(id));
  // The pattern for all records below. What put does not override, such as the state it has
  // reached, stays as in this story.
  const like = transactionsOf(service).get('VMDEMO014');
  if (!asha || !baraka || !like)
    throw new Error('The long history needs Asha, Baraka and a completed transaction.');
  const goods = [
    'Mchele kilo 5',
    'Mafuta ya kupikia',
    'Sabuni ya unga',
    'Sukari kilo 2',
    'Unga wa sembe',
    'Maziwa',
  ];
  // Writes the record straight into the store without running any steps, so a history of 201
  // entries needs no payments or deliveries. Fees are worked out anew for each amount, which lies
  // between 8 000 and 20 000: number 1 gives 9 500, and number 9 is back at 8 000.
  const put = (id: string, daysAgo: number, parties: Partial<TransactionRecord>, number: number) => {
    const createdAt = service.clock.iso(-daysAgo * 24 * HOUR_MS);
    transactionsOf(service).put({
      ...like,
      source: 'shop',
      ...parties,
      ...withFees(service, { amount: 8_000 + (number % 9) * 1_500 }),
      id,
      product: goods[number % goods.length],
      createdAt,
      updatedAt: createdAt,
      paymentConfirmedAt: createdAt,
    });
  };
  // Two days lie between purchases, from 2 to 400 days ago. Padding keeps the ids in numerical
  // order when they are sorted as text.
  for (let number = 1; number <= 200; number += 1) {
    put(`VMASHA${String(number).padStart(3, '0')}`, number * 2, partiesOf(asha, baraka), number);
  }
  // Here the parties are swapped, so asha sells. At 500 days it is older than her oldest purchase,
  // and lies at the very end of a list that starts with the newest.
  put('VMASHASALE', 500, partiesOf(baraka, asha), 0);
}

/** A wall, half of it painted. */
function storePhoto({ files }: Service, id: string) {
  // The id in the path gives every transaction a picture of its own, though all are copies of one
  // file.
  const storagePath = `service-evidence/${id}/ukuta.webp`;
  files.put(storagePath, readFileSync(WALL), 'image/webp');
  return { storagePath, fileName: 'ukuta.webp', url: files.address(storagePath) };
}
