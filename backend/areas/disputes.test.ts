/*
 * Exercises dispute handling from outside, through a backend that is started once and reset before
 * each test. The helpers send requests in the name of a signed-in person, and the control calls
 * move the clock, steer payouts and read or write stored documents directly. Sign-in headers are
 * shared by the whole file and refilled by `enter`, so a long jump in time has to go through it
 * before anybody acts again. Most tests open a case on a demo transaction, let the staff decide
 * it, and then look at the stored transaction, earnings and notices instead of trusting the answer
 * alone.
 */
import type { DisputePage } from '@/api/disputes';
import type { TransactionStatus } from '@/rules/transactionStatus';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

/**
 * The people who send requests. Others, such as emmanuel and neema, merely turn up as receivers of
 * notices and need no headers. `Person` is derived from this list, so a name added here can be
 * used in `as` at once.
 */
const PEOPLE = ['amina', 'baraka', 'wanjiru', 'rehema', 'zawadi'] as const;
type Person = (typeof PEOPLE)[number];

/**
 * In milliseconds, as `/clock` and the payout delay expect: 24 × 3,600,000 = 86,400,000.
 */
const DAY = 24 * 3600_000;
const GOODS = 'VMDEMO004';
const FILE = 'VMDEMO017';

let backend: Backend;
let client: TestClient;
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  // The outer parentheses are needed: a statement that begins with a brace would be read as a
  // block. Whatever the start returns besides `client` ends up in `backend`.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
// The reset comes before the sign-in, so that the headers belong to the state in which the test
// starts.
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  await enter();
});

/** Everybody signs in, the staff with their panels open: after some time nobody is any more. */
async function enter(later = 0) {
  // The clock has to move first. Headers fetched before the jump would already have aged by
  // `later`.
  if (later) await control('/clock', { advanceMs: later });
  headers = await client.signInAll(PEOPLE);
  // The panel headers replace the ordinary ones, so a later `as('rehema', …)` acts with her panel
  // open without asking for it.
  for (const staff of ['rehema', 'zawadi'] as const) headers[staff] = await client.openPanel(headers[staff]);
}

/**
 * Sends a request with the person's current headers. Without a key no `Idempotency-Key` goes
 * along, and the server then has to recognise a repeat by its content.
 */
const as = (person: Person, method: string, path: string, body?: object, key?: string) =>
  client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });
const control = (path: string, body: object) => client.call('POST', `/controls${path}`, body);
const document = async (path: string) => (await client.call('GET', `/controls/documents/${path}`)).body;
/**
 * Reads the document, lays the fields over it and writes the whole back. A field given as
 * undefined hides the stored one, which is how a test takes a value away.
 */
const patch = async (path: string, fields: object) =>
  client.call('PUT', `/controls/documents/${path}`, { ...(await document(path)), ...fields });

const CLAIM = { caseType: 'buyer_claim', reason: 'Imeharibika', description: 'Haiwaki.' };
/**
 * The claim is spread last, so a test can replace the case type or the reason and can slip in
 * fields that a client has no business sending.
 */
const open = (person: Person, transactionId: string, claim: object = {}) =>
  as(person, 'POST', '/disputes', { ...CLAIM, transactionId, ...claim });
/**
 * The default key is made of action and id, such as "approve_refund of VMDEMO004". Calling this
 * twice with the same arguments is therefore a retry, while another action on the same case is a
 * new request. To take the same decision anew, a test must pass a key of its own.
 */
const decide = (action: string, id = GOODS, person: Person = 'rehema', key = `${action} of ${id}`) =>
  as(person, 'POST', `/disputes/${id}/decision`, { action }, key);
/**
 * Counts instead of listing, because the tests care whether somebody was told once or twice.
 * Leaving out `about` means the case of `GOODS`.
 */
const noticesOf = async (person: Person, type: string, about: string | undefined = GOODS) =>
  (await document('notifications')).documents.filter(
    (notice: Record<string, unknown>) =>
      notice.userId === person && notice.type === type && notice.disputeId === about,
  ).length;

// One row for each decision: what becomes of the case, what becomes of the transaction, and
// whether the seller's earning ends up as paid. The two rows that end in "shipped" return the
// parcel to the status it had before the case.
test.each<[action: string, caseStatus: string, transaction: TransactionStatus, paid: boolean]>([
  ['request_info', 'open', 'disputed', false],
  ['approve_refund', 'resolved', 'refunded', false],
  ['release_payment', 'resolved', 'completed', true],
  ['reject_claim', 'resolved', 'shipped', false],
  ['resolve_case', 'resolved', 'shipped', false],
])('%s leaves the case %s and the transaction %s', async (action, caseStatus, status, paid) => {
  await enter(3 * DAY);
  expect((await open('amina', GOODS)).status).toBe(200);
  expect((await document(`transactions/${GOODS}`)).status).toBe('disputed');

  // The second press, or the retry after a lost answer, changes nothing more.
  expect((await decide(action)).status).toBe(200);
  // This carries the same key as the press before. For request_info the key is what prevents a
  // second notice, because the case stays open and the decision would otherwise run again.
  expect((await decide(action)).status).toBe(200);
  expect((await document(`disputes/${GOODS}`)).status).toBe(caseStatus);
  expect((await document(`transactions/${GOODS}`)).status).toBe(status);
  const earnings = (await document('seller_earnings')).documents.filter(
    ({ id }: { id: string }) => id === GOODS,
  );
  // The whole list is compared, so for the unpaid rows it must be empty: a leftover earning with
  // some other status fails, too.
  expect(earnings.map((earning: { status: string }) => earning.status)).toEqual(paid ? ['paid'] : []);
  const books = (await client.call('GET', '/controls/books')).body;
  // Money may neither appear nor vanish, whichever decision was taken: both sources together must
  // equal what was paid out, kept as fees, refunded and still held.
  expect(books.paidIn + books.paidByPlatform).toBe(books.paidOut + books.fees + books.refunded + books.held);
  // A request for more information goes out under another type than a final decision, and each
  // party must get exactly one such notice despite the two presses.
  const told = action === 'request_info' ? 'dispute_decision' : 'dispute_resolved';
  expect([await noticesOf('amina', told), await noticesOf('baraka', told)]).toEqual([1, 1]);
  // A seller may have several cases.
  const heard = (await document('notifications')).documents.filter(
    (notice: Record<string, unknown>) => notice.userId === 'baraka' && notice.disputeId === GOODS,
  );
  for (const { message } of heard) expect(message).toMatch(/^“Blenda ya lita mbili” – /);

  // Now the opposite decision, under a key of its own, so it is judged afresh. A closed case
  // refuses it with 409. After request_info the case is still open, and the refund goes through.
  const other = await decide(action === 'approve_refund' ? 'release_payment' : 'approve_refund');
  expect(other.status).toBe(caseStatus === 'open' ? 200 : 409);
});

// Both endings put the transaction back where it stood, so all the rows below run once for each of
// them.
describe.each(['resolve_case', 'reject_claim'])('after a case of nine days that ends with %s', (action) => {
  // `first` holds the notices that come within 47 hours of the decision, `then` those of the next
  // two hours. Each is written as "userId: title", in alphabetical order, because the order of
  // sending doesn't matter here.
  test.each<[what: string, id: string, claim: object, first: string[], then: string[]]>([
    [
      'a parcel can still be sent',
      'VMDEMO002',
      { caseType: 'refund_request' },
      ['baraka: Muda unakaribia kuisha'],
      ['amina: Muuzaji amechelewa', 'baraka: Muda wa kutuma umeisha'],
    ],
    ['a parcel can be checked', GOODS, {}, ['amina: Umepokea mzigo wako?'], ['baraka: Mteja hajathibitisha']],
    [
      'work can be finished',
      'VMDEMO019',
      {},
      ['emmanuel: Muda unakaribia kuisha'],
      ['amina: Huduma imechelewa', 'emmanuel: Huduma imechelewa'],
    ],
    [
      'work can be reviewed',
      'VMDEMO020',
      {},
      ['amina: Kazi inasubiri ukaguzi wako'],
      ['emmanuel: Mteja hajathibitisha'],
    ],
    [
      'a file can be opened',
      FILE,
      {},
      ['amina: Kagua ulichonunua'],
      ['baraka: Mteja amethibitisha', 'baraka: Umelipwa'],
    ],
    [
      'a course can be watched',
      'VMDEMO041',
      {},
      ['amina: Kagua ulichonunua'],
      ['neema: Mteja amethibitisha', 'neema: Umelipwa'],
    ],
  ])('%s for two days, and both hear what comes next', async (_what, id, claim, first, then) => {
    // Moves the clock and returns what was sent meanwhile. It relies on new notices being added at
    // the end of the list. The filter by transaction is needed because the other demo deals run
    // into their deadlines during the same jump.
    const told = async (hours: number) => {
      const before = (await document('notifications')).documents.length;
      await control('/clock', { advanceMs: hours * 3600_000 });
      return (await document('notifications')).documents
        .slice(before)
        .filter(({ transactionId }: Record<string, string>) => transactionId === id)
        .map(({ userId, title }: Record<string, string>) => `${userId}: ${title}`)
        .sort();
    };
    await enter(3 * DAY);
    // Remembered before the case is opened, as it is the status to which the decision must lead
    // back.
    const { status } = await document(`transactions/${id}`);
    await open('amina', id, claim);
    expect((await document(`transactions/${id}`)).status).toBe('disputed');
    // Nine days are far more than the two that the parties get. If the time in dispute counted
    // against them, the deadline would be over at the moment of the decision.
    await enter(9 * DAY);
    await decide(action, id);
    // 47 hours after the decision the reminder has gone out but the deadline has not passed. The
    // next step of two hours makes 49 and so crosses the 48.
    expect(await told(47)).toEqual(first);
    expect((await document(`transactions/${id}`)).status).toBe(status);
    expect(await told(2)).toEqual(then);
  });
});

// In every row rehema has a stake of her own: as the agent of the parcel, as the one who earns, as
// the new owner or as the present owner. `concerned` is written into the record to create that
// stake and is empty where the request itself names her.
test.each<[what: string, record: string, concerned: object, path: string, body: object]>([
  [
    'the dispute about a parcel that they carried',
    `transactions/${GOODS}`,
    { assignedAgentId: 'rehema' },
    `/disputes/${GOODS}/decision`,
    { action: 'approve_refund' },
  ],
  [
    'their own earning',
    'agent_earnings/DLEMO007',
    { agentId: 'rehema', transactionId: 'VMDEMO007', status: 'held' },
    '/agent-earnings/admin/earnings/DLEMO007/release',
    { transactionId: 'VMDEMO007', reason: 'Mzigo ulibebwa.' },
  ],
  [
    'the transfer of a shop to themselves',
    'shops/baraka-electronics',
    {},
    '/shops/admin/shops/baraka-electronics/transfer-owner',
    { newOwnerUserId: 'rehema', reason: 'Ameuza biashara' },
  ],
  [
    'the transfer of their own shop',
    'shops/baraka-electronics',
    { ownerUserId: 'rehema', isActive: false, policyStatus: 'suspended' },
    '/shops/admin/shops/baraka-electronics/transfer-owner',
    { newOwnerUserId: 'neema', reason: 'Ameuza biashara' },
  ],
])('an administrator does not decide %s', async (_what, record, concerned, path, body) => {
  await enter(3 * DAY);
  await open('amina', GOODS);
  // The stake is added after the case was opened and before the snapshot, so the comparison at the
  // end sees nothing but what the refused request did.
  await patch(record, concerned);
  const before = await document(record);
  expect((await as('rehema', 'POST', path, body)).body.code).toBe('OWN_CASE');
  // The code alone would not show a half-finished action. The record must be the same as before in
  // all its fields.
  expect(await document(record)).toEqual(before);
});

// Covers the path on which opening a case turns into a message in the existing one.
test('who complains in a case that the other party has just opened is heard there, once', async () => {
  await enter(5 * DAY);
  await open('baraka', GOODS, { caseType: 'seller_claim', reason: 'Mteja hajibu' });
  // The buyer's request succeeds but gives back the seller's case: there is one case for a
  // transaction, and the second complaint does not take it over.
  expect((await open('amina', GOODS)).body.dispute.openedBy).toBe('baraka');
  // Its answer was lost.
  await open('amina', GOODS);
  const { messages } = (await as('baraka', 'GET', `/disputes/${GOODS}/messages`)).body;
  // The first two messages stem from the seller's opening. After them stands one single entry, the
  // buyer's reason and description joined by an empty line. `open` sends no key, so the repeat was
  // recognised by sender and text.
  expect(messages.slice(2)).toEqual([
    expect.objectContaining({ senderRole: 'buyer', message: 'Imeharibika\n\nHaiwaki.' }),
  ]);
  expect(await noticesOf('baraka', 'dispute_message')).toBe(1);
});

// The demo data already holds an open case for VMDEMO008, so there `open` adds a claim to it. For
// the file it starts a new case. What decides about the extra sentence is whether the refunded
// transaction has an expected delivery date.
test.each([
  ['VMDEMO008', true],
  [FILE, false],
])('a refund of %s says what becomes of the goods: %s', async (id, sent) => {
  await open('amina', id);
  await decide('approve_refund', id);
  for (const party of ['amina', 'baraka'] as const) {
    const { lastMessage } = (await as(party, 'GET', `/disputes/${id}`)).body.dispute;
    expect(lastMessage.includes('zirudi kwa muuzaji')).toBe(sent);
  }
});

// Both patterns end with `$`. For the buyer's own phone nothing may follow the usual sentence, and
// for a foreign one the hint must follow, with the number masked down to its last three digits.
test.each([
  ['their own phone', PHONES.amina, /kwako\.$/],
  ['somebody else’s', PHONES.juma, /kwako\. Ulilipa kwa ••••003: angalia huko pia\.$/],
])('whoever paid from %s reads where the refund went', async (_whose, phone, told) => {
  const { paymentOrderReference } = await document(`transactions/${FILE}`);
  // Changes the payer's number in the stored collection after the fact, which spares the test a
  // whole purchase from another phone.
  await patch(`payment_collections/${paymentOrderReference}`, { phone });
  await open('amina', FILE);
  await decide('approve_refund', FILE);
  const refund = { type: 'refund_completed', transactionId: FILE, message: expect.stringMatching(told) };
  expect((await document('notifications')).documents).toContainEqual(expect.objectContaining(refund));
});

// Opening a case and deciding about its money are kept apart, so that no single administrator can
// do both.
test('whoever of the staff opens a case leaves its money to a colleague', async () => {
  const id = 'VMDEMO018';
  await open('rehema', id);
  for (const action of ['approve_refund', 'release_payment']) {
    expect((await decide(action, id)).body.code).toBe('OWN_CASE');
  }
  // Asking for information moves no money, so the opener may do it.
  expect((await decide('request_info', id)).status).toBe(200);
  // Zawadi can handle cases but not decide them until she is given this permission. The refund
  // then succeeds because she did not open the case.
  await client.call('PATCH', '/controls/documents/users/zawadi', { permissions: ['disputes.decide'] });
  expect((await decide('approve_refund', id, 'zawadi')).status).toBe(200);
});

// Ten pieces were ordered and the stock stands at 180. A refund of goods that were not sent puts
// the ten back, which makes 190. Goods that are on their way are not on the shelf, so 180 stays.
test.each([
  { sent: false, left: 190 },
  { sent: true, left: 180 },
])(
  'after a refund, wholesale goods are for sale again unless they were sent: $sent',
  async ({ sent, left }) => {
    // The expected delivery date is the mark of goods that were sent. Hiding it turns the demo
    // parcel into an order that still waits for dispatch.
    const arrival = sent ? {} : { expectedDeliveryDate: undefined };
    await patch(`transactions/${GOODS}`, {
      ...arrival,
      storeTypeAtOrder: 'WHOLESALE',
      productId: 'soap',
      quantity: 10,
    });
    // Zawadi opens the case because rehema decides it below: an opener would be refused. As staff
    // she is also not bound by the deadlines of a buyer.
    await open('zawadi', GOODS);
    expect((await decide('approve_refund')).status).toBe(200);
    expect((await document('products/soap')).stock).toBe(left);
  },
);

test('an administrator whom nobody answers asks once more', async () => {
  await enter(3 * DAY);
  await open('amina', GOODS);
  // Three requests with two different keys: the repeated "first" counts as a retry, and "second"
  // is a new question. That makes two notices.
  for (const key of ['first', 'first', 'second']) await decide('request_info', GOODS, 'rehema', key);
  expect(await noticesOf('amina', 'dispute_decision')).toBe(2);
});

test.each(['release_payment', 'approve_refund'])('a case that ended with %s stays closed', async (action) => {
  await enter(3 * DAY);
  await open('amina', FILE);
  // Lets the payout fail after the decision. The case must stay closed even so, since a decision
  // about the money stands whatever happens to the transfer.
  await control('/payouts', { outcome: 'failed' });
  await decide(action, FILE);
  const before = await document(`transactions/${FILE}`);
  // Refused because of the mark on the transaction, not because of the old case: a resolved case
  // alone would not prevent a new one.
  expect((await open('amina', FILE)).body.code).toBe('DISPUTE_CLOSED');
  expect(await document(`transactions/${FILE}`)).toEqual(before);
});

test('a case counts among the complaints of the day on which it was opened', async () => {
  // Leaves the purchase five days behind, so a report that went by the day of purchase would miss
  // the case below.
  await enter(5 * DAY);
  const complaintsToday = async () =>
    (await as('rehema', 'GET', '/analytics/admin/report?period=today')).body.summary.disputed;
  expect(await complaintsToday()).toBe(0);
  await open('amina', GOODS);
  expect(await complaintsToday()).toBe(1);
  await decide('approve_refund');
  // A refunded deal is no longer in dispute, so it leaves this count again.
  expect(await complaintsToday()).toBe(0);
});

// `later` is the time that passes before the attempt, and a null `code` means that the case opens.
// Rows in pairs show a deadline from both sides: the same seller claim is refused at once and
// accepted after five days. The seller who poses as the buyer sends a foreign `openedBy`, which is
// ignored. He is refused because a seller can't bring a buyer's claim.
test.each<[what: string, who: Person, id: string, claim: object, later: number, code: string | null]>([
  ['a buyer before the goods can have arrived', 'amina', 'VMDEMO003', {}, 0, 'DISPUTE_NOT_ALLOWED'],
  ['a buyer whose goods are late', 'amina', 'VMDEMO003', {}, 3 * DAY, null],
  ['a buyer whose seller sends nothing', 'amina', 'VMDEMO002', { caseType: 'refund_request' }, 0, null],
  ['a seller who asks too early', 'baraka', GOODS, { caseType: 'seller_claim' }, 0, 'DISPUTE_NOT_ALLOWED'],
  ['a seller whose buyer is silent', 'baraka', GOODS, { caseType: 'seller_claim' }, 5 * DAY, null],
  ['a seller who poses as the buyer', 'baraka', GOODS, { openedBy: 'amina' }, 5 * DAY, 'DISPUTE_NOT_ALLOWED'],
  ['a stranger', 'wanjiru', GOODS, {}, 5 * DAY, 'DISPUTE_NOT_FOUND'],
  ['an administrator', 'rehema', 'VMDEMO003', {}, 0, null],
  ['a buyer after the end', 'amina', 'VMDEMO014', {}, 0, 'DISPUTE_NOT_ALLOWED'],
])('who may open a case: %s', async (_what, who, id, claim, later, code) => {
  if (later) await enter(later);
  const before = await document(`transactions/${id}`);
  const { body } = await open(who, id, claim);
  // An answer that succeeded has no code, and `?? null` makes it comparable with the table.
  expect(body.code ?? null).toBe(code);
  // A refusal must leave the transaction in the status that it had, and a success must move it to
  // "disputed".
  expect((await document(`transactions/${id}`)).status).toBe(code ? before.status : 'disputed');
  if (!code) expect(body.dispute).toMatchObject({ openedBy: who, status: 'open' });
});

// A buyer may release the money for a file before looking at it closely. These tests follow such a
// case through the states of the payout: under way, arrived, failed, waiting for withdrawal and
// being withdrawn.
describe('digital goods after the money was released', () => {
  const release = () => as('amina', 'POST', `/payouts/seller/${FILE}/release`);
  const earning = () => document(`seller_earnings/${FILE}`);

  test('a payout on its way is stopped, and reaches the seller once when the claim is rejected', async () => {
    // With a delay of a day the payout is still under way when the case is opened, so there is
    // something left to stop.
    await control('/payouts', { outcome: 'paid', delayMs: DAY });
    await release();
    expect((await open('amina', FILE)).status).toBe(200);
    // Two days are longer than the payout would have taken. The earning is still held, so it was
    // really stopped and not merely late.
    await enter(2 * DAY);
    expect((await earning()).status).toBe('held');

    await decide('reject_claim', FILE);
    // The rejection starts the payout again, with the same delay of a day. Hence the intermediate
    // status first, and "paid" after the clock has moved.
    expect((await document(`transactions/${FILE}`)).status).toBe('release_processing');
    await control('/clock', { advanceMs: DAY });
    expect((await earning()).status).toBe('paid');
  });

  test('money that has left cannot be refunded, nor paid again', async () => {
    await release();
    const { paidAt } = await earning();
    await open('amina', FILE);
    expect((await decide('approve_refund', FILE)).body.code).toBe('SELLER_PAID');
    // The refund failed before anything was written about a decision, so the case can still be
    // decided in another way.
    expect((await document(`disputes/${FILE}`)).status).toBe('open');
    // Releasing money that has already arrived is no error: it closes the case and completes the
    // transaction.
    expect((await decide('release_payment', FILE)).status).toBe(200);
    expect((await document(`transactions/${FILE}`)).status).toBe('completed');
    // The time of payment is unchanged, which shows that no second payout was made.
    expect((await earning()).paidAt).toBe(paidAt);
  });

  // `earned` is the status of the earning at the end. It is undefined after a refund, when no
  // earning with a status is left.
  test.each([
    ['approve_refund', 'refunded', undefined],
    ['reject_claim', 'completed', 'paid'],
  ])('after a payout that failed, %s leaves the transaction %s', async (action, status, earned) => {
    await control('/payouts', { outcome: 'failed' });
    await release();
    expect((await document(`transactions/${FILE}`)).status).toBe('payout_failed');
    expect((await open('amina', FILE)).status).toBe(200);
    // Payouts work again before the decision, so the rejected claim can lead to a payment that
    // arrives.
    await control('/payouts', { outcome: 'paid' });
    await decide(action, FILE);
    expect((await document(`transactions/${FILE}`)).status).toBe(status);
    expect((await earning()).status).toBe(earned);
  });

  // The goods allow buyers just the version that they paid for. A decision for release or
  // resolution hands over the replacement nevertheless, while a rejected claim leaves the buyer
  // with the old one.
  test.each([
    ['release_payment', 'the mended file'],
    ['resolve_case', 'the mended file'],
    ['reject_claim', 'what was paid for'],
  ])('a file that was replaced during the case: %s gives the buyer %s', async (action, gets) => {
    const { productId } = await document(`transactions/${FILE}`);
    // Before the case there is one version, which becomes the purchased one. The second is added
    // after the opening, as a seller would do who mends the file during the dispute.
    await patch(`digital_goods/${productId}`, {
      updatePolicy: 'PURCHASED_VERSION_ONLY',
      versions: [{ link: 'what was paid for' }],
    });
    await open('amina', FILE);
    const versions = [{ link: 'what was paid for' }, { link: 'the mended file' }];
    await patch(`digital_goods/${productId}`, { versions });
    await decide(action, FILE);
    expect((await as('amina', 'POST', `/digital-products/purchases/${FILE}/access`)).body.url).toBe(gets);
    const { lastMessage } = (await as('amina', 'GET', `/disputes/${FILE}`)).body.dispute;
    // The closing message must invite the buyer to open the file again exactly when there is
    // something new to find.
    expect(lastMessage.includes('akifungue tena')).toBe(gets === 'the mended file');
  });

  // The counterpart to the digital goods above: for a parcel the release came after the goods were
  // seen.
  test('goods were seen before the money was released: a failed payout opens no case', async () => {
    await control('/payouts', { outcome: 'failed' });
    await as('amina', 'POST', '/payouts/seller/VMDEMO003/release');
    expect((await open('amina', 'VMDEMO003')).body.code).toBe('DISPUTE_NOT_ALLOWED');
    // Staff are not bound by the deadlines and get one step further than the buyer, but the
    // transaction itself can't move from a failed payout into a dispute here.
    expect((await open('rehema', 'VMDEMO003')).body.code).toBe('ILLEGAL_TRANSITION');
  });

  test('money that waits to be withdrawn goes back to the buyer', async () => {
    await release();
    // Puts the earning into the state in which the seller could withdraw it but has not asked to.
    // Such money is still within reach of a refund.
    await patch(`seller_earnings/${FILE}`, { status: 'available' });
    await open('amina', FILE);
    expect((await decide('approve_refund', FILE)).status).toBe(200);
    expect((await earning()).status).toBeUndefined();
  });

  test('money that a withdrawal under way counts on stays there', async () => {
    await patch('settings/seller_payouts', { sellerPayoutMode: 'manual' });
    // The withdrawal takes a day, so it is under way while the case is opened and decided.
    await control('/payouts', { outcome: 'paid', delayMs: DAY });
    await release();
    // The whole net amount is requested, so the withdrawal can't do without this earning. A refund
    // would take away money that is already promised.
    const { sellerId, netSellerAmount: requestedAmount } = await earning();
    // Guards the request below, which is sent with baraka's headers: if the demo data named
    // another seller, the test would fail here with a clear reason.
    expect(sellerId).toBe('baraka');
    await as('baraka', 'POST', '/seller-earnings/withdrawals', { requestedAmount }, 'all of it');
    await open('amina', FILE);
    expect((await decide('approve_refund', FILE)).body.code).toBe('SELLER_PAID');
    await control('/clock', { advanceMs: DAY });
    // The withdrawal arrives in full although a case was open meanwhile.
    expect(await earning()).toMatchObject({ status: 'paid', withdrawn: requestedAmount });
  });
});

test('a case speaks to its parties and to the staff, under their own names', async () => {
  const id = 'VMDEMO008';
  const say = (person: Person, fields: object = {}, key?: string) =>
    as(person, 'POST', `/disputes/${id}/messages`, { type: 'text', message: 'Habari', ...fields }, key);

  // The sender is taken from the session, so none of these fields may show up in the stored
  // message.
  const forged = { senderId: 'baraka', senderName: 'Baraka', senderRole: 'admin' };
  // The same key twice: the second answer repeats the first, and no second message is written. The
  // counts of notices below would reveal one.
  const [first, again] = [await say('amina', forged, 'k1'), await say('amina', forged, 'k1')];
  expect(first.body.message).toMatchObject({ senderId: 'amina', senderRole: 'buyer' });
  expect(again.body).toEqual(first.body);
  expect((await say('zawadi')).body.message.senderRole).toBe('admin');
  // Nobody is told of their own words. Amina hears of zawadi's message, and baraka hears of both.
  expect([
    await noticesOf('amina', 'dispute_message', id),
    await noticesOf('baraka', 'dispute_message', id),
  ]).toEqual([1, 2]);

  // The case came with the demo data, and so did this notice: the test itself opens nothing.
  const opened = (await document('notifications')).documents.find(
    ({ type, disputeId }: Record<string, unknown>) => type === 'dispute_opened' && disputeId === id,
  );
  expect(opened).toMatchObject({
    userId: 'baraka',
    message: expect.stringMatching(/” – Mteja “Amina Mushi” ameandika: “/),
  });
  const heard = (await document('notifications')).documents.filter(
    ({ type, userId }: Record<string, unknown>) => type === 'dispute_message' && userId === 'baraka',
  );
  expect(heard.map(({ message }: { message: string }) => message)).toEqual([
    'Mteja “Amina Mushi” ameandika: “Habari”',
    'Admin “Zawadi Chacha” ameandika: “Habari”',
  ]);

  // A path outside the folder of this case. Accepting it would hand out the address of somebody
  // else's file.
  const foreign = { type: 'image', attachmentType: 'image', attachmentStoragePath: 'users/baraka/avatar' };
  expect((await say('amina', foreign)).body.code).toBe('UNKNOWN_ATTACHMENT');
  // The type "decision" is reserved for what the decision route writes, so a party can't imitate a
  // verdict.
  expect((await say('amina', { type: 'decision' })).status).toBe(400);
  expect((await say('wanjiru')).body.message).toContain('haijapatikana');
  // A stranger gets 404 and not 403, so the answer does not reveal that the case exists.
  for (const path of [`/disputes/${id}`, `/disputes/${id}/messages`]) {
    expect((await as('wanjiru', 'GET', path)).status).toBe(404);
  }
  expect((await as('amina', 'GET', '/disputes')).status).toBe(403);
  // Zawadi may read and write in the case but lacks the right to decide, which is a separate
  // permission.
  expect((await decide('approve_refund', id, 'zawadi')).status).toBe(403);
  expect((await decide('approve_refund', id)).status).toBe(200);
  expect((await say('amina')).body.code).toBe('DISPUTE_CLOSED');
});

// Fetching the messages is what counts as showing them. The call that marks notices as read clears
// no more than that.
test('words in a case count as read only once they were shown', async () => {
  const id = 'VMDEMO008';
  const look = (person: Person) => as(person, 'GET', `/disputes/${id}/messages`);
  const say = (person: Person, message: string) =>
    as(person, 'POST', `/disputes/${id}/messages`, { type: 'text', message }, message);
  // Asks for the notices to be marked as read first and counts what is left, so the number is what
  // the server refused to clear.
  const unreadOf = async (person: Person) => {
    await as(person, 'POST', `/notifications/disputes/${id}/read`, {});
    const notices: { userId: string; disputeId?: string; read: boolean }[] = (await document('notifications'))
      .documents;
    return notices.filter((notice) => notice.userId === person && notice.disputeId === id && !notice.read)
      .length;
  };

  await look('amina');
  expect(await unreadOf('amina')).toBe(0);
  // The words that follow must bear a later time than her look, or they would pass for seen.
  await control('/clock', { advanceMs: 1000 });
  await say('zawadi', 'Tuma picha leo, la sivyo muuzaji atalipwa.');
  // Writing an answer is no proof of having read what came before, so zawadi's message must stay
  // unread after this.
  await say('amina', 'Naomba mnisaidie.');
  // The other side and the staff have looked, but not she.
  await look('baraka');
  await look('zawadi');
  expect(await unreadOf('amina')).toBe(1);
  await look('amina');
  expect(await unreadOf('amina')).toBe(0);
});

// A rejection moves no money, so the transaction is not marked as decided and a second case on it
// is possible.
test('a decision says whose claim it rejects: the other side may bring one later', async () => {
  await enter(5 * DAY);
  const decided = async () => (await as('amina', 'GET', `/disputes/${GOODS}`)).body.dispute.lastMessage;
  await open('amina', GOODS);
  await decide('reject_claim');
  expect(await decided()).toContain('dai la mnunuzi');
  // The buyer has two more days to confirm.
  await enter(2 * DAY + 1);
  await open('baraka', GOODS, { caseType: 'seller_claim' });
  // Needs a key of its own. With the default one this would be the same request as the first
  // rejection and would be taken for its repeat.
  await decide('reject_claim', GOODS, 'rehema', 'the second one');
  expect(await decided()).toContain('dai la muuzaji');
});

test('the staff alone reads what was sent or opened, and how often either side was in a refund', async () => {
  const factsOf = async (id: string, person: Person = 'zawadi') =>
    (await as(person, 'GET', `/disputes/${id}`)).body.dispute.facts;
  // Serves as the baseline for the counts below, which works because both transactions are between
  // amina and baraka.
  const before = await factsOf('VMDEMO008');
  expect(before).toMatchObject({ sentAt: expect.any(String) });
  expect(before.firstAccessAt).toBeUndefined();
  // The seller gets the same case without the facts.
  expect(await factsOf('VMDEMO008', 'baraka')).toBeUndefined();

  await as('amina', 'POST', `/digital-products/purchases/${FILE}/access`);
  await open('amina', FILE);
  await decide('approve_refund', FILE);
  const { sentAt, firstAccessAt, purchases, sales } = await factsOf(FILE);
  // A file is opened and not sent, and for the parcel above it was the other way round.
  expect([sentAt, firstAccessAt]).toEqual([undefined, expect.any(String)]);
  // The refund adds one to `refunded` and leaves `paid` alone: a refunded deal still counts as one
  // that was paid.
  expect(purchases).toEqual({ ...before.purchases, refunded: before.purchases.refunded + 1 });
  expect(sales).toEqual({ ...before.sales, refunded: before.sales.refunded + 1 });
});

test('the staff reads that the seller was paid, and that a file was added since the payment', async () => {
  const facts = async () => (await as('zawadi', 'GET', `/disputes/${FILE}`)).body.dispute.facts;
  await open('amina', FILE);
  expect(await facts()).toMatchObject({ hasNewerVersion: false });
  // The property is missing altogether while the seller is unpaid, instead of being null.
  expect(await facts()).not.toHaveProperty('sellerPaidAt');

  const { productId } = await document(`transactions/${FILE}`);
  await patch(`digital_goods/${productId}`, { versions: [{ link: 'paid for' }, { link: 'mended' }] });
  // Both versions are set after the purchase, and the facts are worked out anew with each request,
  // so the change shows at once.
  expect(await facts()).toMatchObject({ hasNewerVersion: true });
  await decide('release_payment', FILE);
  const { paidAt } = await document(`seller_earnings/${FILE}`);
  // The buyer gets the mended one with the decision.
  expect(await facts()).toMatchObject({ hasNewerVersion: false, sellerPaidAt: paidAt });
});

// The first two rows are the same number in two spellings, the international one and the local one
// with spaces. Comparing the text as typed would wrongly report another receiver.
test.each([
  ['+255712000001', false],
  ['0712 000 001', false],
  ['0755123456', true],
])(
  'a parcel that an agent brings to %s goes to another number than the buyer’s: %s',
  async (phone, other) => {
    await patch('transactions/VMDEMO008', { receiverPhone: phone });
    const { facts } = (await as('zawadi', 'GET', '/disputes/VMDEMO008')).body.dispute;
    expect(facts.hasOtherReceiver).toBe(other);
  },
);

test('an old case that waits for a decision stands before all that are closed', async () => {
  const like = await document('disputes/VMDEMO008');
  // Both copies get the same time, far ahead of the demo clock. Sorting by time alone would put
  // them on top of the open case.
  const closed = { ...like, status: 'resolved', updatedAt: '2031-01-01T00:00:00.000Z' };
  for (const id of ['NEWER1', 'NEWER2']) {
    await client.call('PUT', `/controls/documents/disputes/${id}`, { ...closed, id });
  }
  const { disputes } = (await as('zawadi', 'GET', '/disputes')).body as DisputePage;
  const states = disputes.map(({ status }) => status);
  // The first resolved case must come right after all the others: with one open case it stands at
  // index 1.
  expect(states.indexOf('resolved')).toBe(states.filter((status) => status !== 'resolved').length);
  // With equal times the order must still be fixed, or pages could overlap. Here the higher id
  // comes first.
  expect(disputes.find(({ status }) => status === 'resolved')?.id).toBe('NEWER2');
});

test('250 cases page without a double, the one with the newest message first', async () => {
  const like = await document('disputes/VMDEMO008');
  const put = (number: number) => {
    const id = `CASE${number}`;
    // One second apart from 1970 onwards, so CASE248 is the newest of these and CASE0 the oldest,
    // at the very end of the list.
    const updatedAt = new Date(number * 1000).toISOString();
    return client.call('PUT', `/controls/documents/disputes/${id}`, { ...like, id, updatedAt });
  };
  // 249 new cases and the one of the demo data make 250, which at 100 a page gives pages of 100,
  // 100 and 50.
  await Promise.all(Array.from({ length: 249 }, (_, number) => put(number)));
  const read = async (cursor: string | null = '') => {
    const path = `/disputes?limit=100${cursor && `&cursor=${encodeURIComponent(cursor)}`}`;
    return (await as('zawadi', 'GET', path)).body as DisputePage;
  };

  const first = await read();
  // Between two pages the last case jumps to the top. The pages that follow must neither repeat a
  // case because of it nor lose another.
  await as('amina', 'POST', '/disputes/CASE0/messages', { type: 'text', message: 'Habari' });
  const second = await read(first.pagination.nextCursor);
  const third = await read(second.pagination.nextCursor);
  expect(third.pagination.hasMore).toBe(false);
  const renewed = await read();
  expect(renewed.disputes[0]?.id).toBe('CASE0');

  const idsOf = (...pages: DisputePage[]) =>
    pages.flatMap(({ disputes }) => disputes.map(({ id }) => id)).filter((id) => id.startsWith('CASE'));
  const shown = idsOf(first, second, third);
  expect(new Set(shown).size).toBe(shown.length);
  // CASE0 may be missing from the three old pages, as it moved ahead of the cursor. Together with
  // the renewed first page all 249 must have been seen.
  expect(new Set([...shown, ...idsOf(renewed)]).size).toBe(249);
});
