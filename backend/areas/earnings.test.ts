/*
 * Runs earnings, payouts and withdrawals end to end over HTTP against one started backend that all
 * tests share. Before each test the data is reset, a start time is noted and five people sign in,
 * two of whom also open the admin panel. A typical test chooses manual or automatic payout,
 * releases a deal to its seller and then reads back summaries, notifications or transfers. The
 * `/controls` routes stand beside the real API: they edit documents, choose how the payout
 * provider answers, move the clock and return the books. Many tests end by checking that the books
 * still balance.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

type Headers = Record<string, string>;

let backend: Backend;
let client: TestClient;
let people: Record<'amina' | 'baraka' | 'juma' | 'rehema' | 'daudi', Headers>;
/** Before it lies what the seed has paid. */
let started: string;
let admins: Record<'rehema' | 'daudi', Headers>;

beforeAll(async () => {
  // The outer parentheses are needed, because a statement starting with a brace would be read as a
  // block. All that `startForTest` returns besides `client` is gathered into `backend`, including
  // the `close` used at the end.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  // Taken after the reset, so that records made by a test sort after it. ISO strings from
  // `toISOString` order as text just as they do in time, which is why the tests compare them with
  // a plain `>`.
  started = new Date().toISOString();
  people = await client.signInAll(['amina', 'baraka', 'juma', 'rehema', 'daudi']);
  // The panel is opened with the headers from signing in, so this must follow `signInAll`. Admin
  // calls take these headers, not those in `people`.
  admins = {
    rehema: await client.openPanel(people.rehema),
    daudi: await client.openPanel(people.daudi),
  };
});

/**
 * Only the body is returned, so a refused request shows up as missing fields and not as a status.
 */
const mine = async (who: keyof typeof people, side = 'seller') =>
  (await client.call('GET', `/api/${side}-earnings/me`, undefined, people[who])).body;

/**
 * The call is made as amina, so the deal has to have her as its buyer. Tests that use another deal
 * patch its `buyerId` first.
 */
const release = (id: string) => client.call('POST', `/api/payouts/seller/${id}/release`, {}, people.amina);

const set = (path: string, controls: object) =>
  client.call('PATCH', `/api/settings/${path}`, controls, admins.rehema);

/**
 * The caller picks the key, so a test can repeat a request under the same key or make a new one on
 * purpose.
 */
const withdraw = (who: keyof typeof people, requestedAmount: number, key: string, side = 'seller') =>
  client.call(
    'POST',
    `/api/${side}-earnings/withdrawals`,
    { requestedAmount },
    {
      ...people[who],
      'Idempotency-Key': key,
    },
  );

/** What the overview of all earnings tells in all, available or on its way. */
async function overviewOf(stream: 'seller' | 'partner'): Promise<number> {
  // Because the two figures are added, money that only moves from available to pending leaves the
  // result unchanged. Tests compare it before and after a withdrawal that is still waiting.
  const { body } = await client.call('GET', '/api/earnings/me', undefined, people.baraka);
  const { pendingEarnings, availableEarnings } = body.streams[stream].summary;
  return pendingEarnings + availableEarnings;
}

/** As they are. */
async function savePayoutDetails() {
  // The PIN is confirmed for this one purpose before the profile is written. The stored profile is
  // then sent back without its `id` and otherwise untouched, so whatever follows comes from the
  // act of saving, not from a new value.
  const pin = { pin: '1234', purpose: 'payout_profile_edit' };
  await client.call('POST', '/api/pin-auth/reauthenticate', pin, people.baraka);
  const { body } = await client.call('GET', '/controls/documents/payout_profiles/baraka');
  const { id: _id, ...unchanged } = body;
  await client.call('PUT', '/api/payout-profiles/me', unchanged, people.baraka);
}

/**
 * Money in must equal money out plus what is kept or still held. The books are returned so that a
 * test can also measure how much a single step moved them.
 */
async function expectBalance() {
  const { body } = await client.call('GET', '/controls/books');
  expect(body.paidIn + body.paidByPlatform).toBe(body.paidOut + body.fees + body.refunded + body.held);
  return body;
}

test('every shilling of a person is in one total, whatever became of the deals, and the books balance', async () => {
  for (const who of ['baraka', 'juma'] as const) {
    for (const side of ['seller', 'agent']) {
      const { summary, earnings } = await mine(who, side);
      // Adds up every field of the summary, so the fields must be numbers that do not overlap. A
      // new field that repeats part of another would break this equality.
      const totals = Object.values<number>(summary).reduce((sum, one) => sum + one, 0);
      const earned = earnings
        .filter(({ status }: { status: string }) => status !== 'cancelled')
        .reduce((sum: number, one: Record<string, number>) => sum + one.beneficiaryExpectedAmount!, 0);
      expect(totals).toBe(earned);
    }
  }
  const { earnings } = await mine('baraka');
  // Each gross amount splits without remainder: a sale of 100,000 with a fee of 3,000 and a
  // delivery of 7,000 must leave 90,000 net.
  for (const one of earnings)
    expect(one.grossTransactionAmount).toBe(
      one.sellerProcessingFee + one.deliveryDeduction + one.netSellerAmount,
    );
  await expectBalance();
});

test('in manual mode money collects and is withdrawn once under one key; automatic mode pays out the rest', async () => {
  await set('seller-payout-controls', { sellerPayoutMode: 'manual' });
  // Manual mode has to be set before this, or the money would be sent on instead of collecting as
  // a balance.
  await release('VMDEMO003');
  const before = await mine('baraka');
  const balance = before.summary.availableEarnings;
  expect(before).toMatchObject({ controls: { sellerPayoutMode: 'manual' }, withdrawal: { eligible: true } });
  const sale = async () => (await client.call('GET', '/controls/documents/transactions/VMDEMO003')).body;
  const completed = await sale();
  expect(completed.payoutStatus).toBe('available');

  const first = await withdraw('baraka', 10_000, 'k1');
  expect(first.body).toMatchObject({ requiredApprovals: 0, status: 'paid' });
  // The same key with the same amount gets the first answer again; the same key with another
  // amount is refused.
  expect((await withdraw('baraka', 10_000, 'k1')).body).toEqual(first.body);
  expect((await withdraw('baraka', 12_000, 'k1')).body.code).toBe('IDEMPOTENCY_KEY_REUSED');
  // `balance` was read before the first withdrawal, so asking for all of it is now 10,000 too
  // much.
  expect((await withdraw('baraka', balance, 'k2')).body.code).toBe('INSUFFICIENT_BALANCE');
  expect((await withdraw('baraka', 100, 'k3')).body.code).toBe('BELOW_MINIMUM');
  // Five requests were made, yet only 10,000 has left the balance: the repeat and the three
  // refusals took nothing.
  expect((await mine('baraka')).summary).toMatchObject({
    availableEarnings: balance - 10_000,
    totalWithdrawn: 10_000,
  });
  await expectBalance();

  // Switching the mode is itself what sends the rest. With a balance of 50,000, the 10,000 already
  // withdrawn and the remaining 40,000 make `totalWithdrawn` 50,000.
  await set('seller-payout-controls', { sellerPayoutMode: 'automatic' });
  const after = await mine('baraka');
  expect(after.summary).toMatchObject({ availableEarnings: 0, totalWithdrawn: balance });
  expect(after.earnings.find(({ id }: { id: string }) => id === 'VMDEMO003').status).toBe('paid');
  // Compares the whole document, so paying out may change `payoutStatus` and nothing else in the
  // sale.
  expect(await sale()).toEqual({ ...completed, payoutStatus: 'paid' });
  await expectBalance();
});

test('in manual mode seller and agent hear how much they can withdraw, not that money is under way', async () => {
  await set('seller-payout-controls', { sellerPayoutMode: 'manual' });
  await set('agent-payout-controls', { agentPayoutMode: 'manual' });
  await release('VMDEMO007');
  const documents = await client.records('notifications');
  const told = documents.filter(({ createdAt }: { createdAt: string }) => createdAt > started);
  // The list must match exactly and in order, so one extra notification to anybody after the start
  // fails the test. The wording tells of money ready to withdraw, even where the type is
  // `payout_completed`.
  expect(told.map(({ userId, type, message }: Record<string, string>) => [userId, type, message])).toEqual([
    ['juma', 'payout_completed', 'TZS 10,800 ziko tayari. Zitoe kwenye Mapato yako.'],
    ['baraka', 'buyer_confirmed', expect.stringMatching(/amethibitisha.* TZS 242,020 ziko tayari/)],
  ]);
});

test('whoever is paid without asking is not told to ask: saving the payout details sends again what came back', async () => {
  await set('seller-payout-controls', { sellerPayoutMode: 'manual' });
  await release('VMDEMO003');
  const balance = (await mine('baraka')).summary.availableEarnings;
  // The provider is made to fail before the mode changes, since the change starts the transfer.
  // The failed amount then returns to the available balance in full.
  await client.call('POST', '/controls/payouts', { outcome: 'failed' });
  await set('seller-payout-controls', { sellerPayoutMode: 'automatic' });
  expect((await mine('baraka')).summary.availableEarnings).toBe(balance);
  const documents = await client.records('notifications');
  const told = documents.filter(
    ({ userId, type, createdAt }: Record<string, string>) =>
      userId === 'baraka' && type === 'payout_failed' && createdAt! > started,
  );
  // One entry in the expected list means that he is told once, not once for each deal in the
  // balance.
  expect(told.map(({ message }: { message: string }) => message)).toEqual([
    expect.stringContaining('uihifadhi upya; kisha tutatuma tena'),
  ]);

  // The provider must work again before the details are saved, as saving triggers the new
  // transfer.
  await client.call('POST', '/controls/payouts', { outcome: 'paid' });
  await savePayoutDetails();
  expect((await mine('baraka')).summary).toMatchObject({ availableEarnings: 0, totalWithdrawn: balance });
  await expectBalance();
});

test('a large withdrawal leaves the balance at once and waits for two administrators; a rejected one comes back', async () => {
  await set('seller-payout-controls', { sellerPayoutMode: 'manual' });
  await client.call('PATCH', '/controls/documents/transactions/VMDEMO028', { buyerId: 'amina' });
  await release('VMDEMO028');
  const balance = (await mine('baraka')).summary.availableEarnings;
  // Approving and rejecting share one body: the verification fields serve the first, `reason` the
  // second.
  const decide = async (id: string, admin: 'rehema' | 'daudi', act: 'approve' | 'reject') =>
    (
      await client.call(
        'POST',
        `/api/seller-earnings/admin/withdrawals/${id}/${act}`,
        { verificationMethod: 'PHONE_VERIFIED', verificationNote: 'Called him.', reason: 'Not him.' },
        admins[admin],
      )
    ).body;

  const overview = await overviewOf('seller');
  const one = (await withdraw('baraka', 500_000, 'large')).body;
  // The 500,000 is now under way instead of available, so the overview's sum stays as it was.
  expect(await overviewOf('seller')).toBe(overview);
  expect(one).toMatchObject({ status: 'requested', requiredApprovals: 2 });
  expect((await mine('baraka')).summary).toMatchObject({
    availableEarnings: balance - 500_000,
    processingWithdrawals: 500_000,
  });
  await decide(one.id, 'rehema', 'approve');
  // Two approvals must come from two different people. The same administrator approving again
  // leaves the count at 1 and releases nothing.
  expect(await decide(one.id, 'rehema', 'approve')).toMatchObject({
    releaseStarted: false,
    approvalCount: 1,
  });
  // A single rejection ends the request despite the earlier approval and gives the whole amount
  // back. After that it can no longer be approved.
  await decide(one.id, 'daudi', 'reject');
  expect((await mine('baraka')).summary.availableEarnings).toBe(balance);
  expect(await decide(one.id, 'rehema', 'approve')).toMatchObject({ code: 'NOT_REQUESTED' });

  // A fresh key is needed here, because `large` already belongs to the rejected request.
  const two = (await withdraw('baraka', 500_000, 'again')).body;
  await decide(two.id, 'rehema', 'approve');
  // With payouts switched off, the deciding approval is refused and not counted. Once they are
  // back on, the same administrator can give it and the count reaches 2.
  await set('seller-payout-controls', { sellerPayoutsEnabled: false });
  expect((await decide(two.id, 'daudi', 'approve')).message).toContain('kwa mtu huyu');
  await set('seller-payout-controls', { sellerPayoutsEnabled: true });
  expect(await decide(two.id, 'daudi', 'approve')).toMatchObject({ releaseStarted: true, approvalCount: 2 });
  expect((await mine('baraka')).summary).toMatchObject({ processingWithdrawals: 0, totalWithdrawn: 500_000 });
  await expectBalance();
});

test('back in automatic mode, a large balance waits for administrators; a rejected one for its owner', async () => {
  await set('seller-payout-controls', { sellerPayoutMode: 'manual' });
  await client.call('PATCH', '/controls/documents/transactions/VMDEMO028', { buyerId: 'amina' });
  await release('VMDEMO028');
  const balance = (await mine('baraka')).summary.availableEarnings;
  const back = () => set('seller-payout-controls', { sellerPayoutMode: 'automatic' });

  await back();
  const { summary, withdrawals } = await mine('baraka');
  // The large balance is not paid at once: all of it moves into one request that needs two
  // approvals, so nothing counts as withdrawn yet.
  expect(summary).toMatchObject({ availableEarnings: 0, processingWithdrawals: balance, totalWithdrawn: 0 });
  expect(withdrawals[0]).toMatchObject({ status: 'requested', requiredApprovals: 2 });
  const path = `/api/seller-earnings/admin/withdrawals/${withdrawals[0].id}/reject`;
  await client.call('POST', path, { reason: 'Not him.' }, admins.daudi);
  const documents = await client.records('notifications');
  expect(documents).toContainEqual(
    expect.objectContaining({ userId: 'baraka', message: expect.stringContaining('uihifadhi upya') }),
  );
  // Saving a setting while in automatic mode must not send the rejected balance again. Only its
  // owner saving the payout details does, and then it waits for approval once more.
  await set('seller-payout-controls', { sellerMinimumWithdrawal: 2_000 });
  expect((await mine('baraka')).summary).toMatchObject({ availableEarnings: balance });

  await savePayoutDetails();
  expect((await mine('baraka')).summary).toMatchObject({ processingWithdrawals: balance });
});

test('an agent is paid with the deal, after a pause too, and by the platform where the buyer was refunded', async () => {
  await set('agent-payout-controls', { agentPayoutsEnabled: false });
  await release('VMDEMO007');
  const earning = async () =>
    (await mine('juma', 'agent')).earnings.find((one: { id: string }) => one.id === 'DLEMO007');
  // Read while agent payouts are off: the fare is held, the admin list gives a reason, and the
  // person's overview still counts it as pending.
  const { status, netAgentAmount } = await earning();
  expect(status).toBe('held');
  const desk = (await client.call('GET', '/api/agent-earnings/admin', undefined, admins.rehema)).body;
  expect(desk.earnings.find(({ id }: { id: string }) => id === 'DLEMO007').whyNotSent).toContain('zimezimwa');
  const { streams } = (await client.call('GET', '/api/earnings/me', undefined, people.juma)).body;
  expect(streams.agent.summary.pendingEarnings).toBeGreaterThanOrEqual(netAgentAmount);
  await set('agent-payout-controls', { agentPayoutsEnabled: true });
  // Turning payouts back on is enough to pay the held fare; no second release is made.
  expect(await earning()).toMatchObject({ status: 'paid', providerTransferAmount: 10_800 });

  const { body } = await client.call('GET', '/api/agent-earnings/admin', undefined, admins.rehema);
  const held = body.earnings.find(({ status }: { status: string }) => status === 'held');
  expect(held.whyNotSent).toBeUndefined();
  const before = await expectBalance();
  const ask = { transactionId: held.transactionId, reason: 'The parcel was carried.' };
  const path = `/api/agent-earnings/admin/earnings/${held.id}/release`;
  await client.call('PATCH', '/controls/documents/users/musa', { payoutConfigured: true });
  await client.call('POST', path, ask, admins.rehema);
  // The repeat is deliberate. For a fare of 8,000, `paidByPlatform` and `paidOut` must each rise
  // by 8,000, not 16,000.
  await client.call('POST', path, ask, admins.rehema);
  const after = await expectBalance();
  expect(after.paidByPlatform - before.paidByPlatform).toBe(held.netAgentAmount);
  expect(after.paidOut - before.paidOut).toBe(held.netAgentAmount);
});

// A held fare is money to come only while it waits for something its owner can supply, here the
// profile. One that is held and waits for nothing counts as zero.
test.each([
  { status: 'held', waitsFor: 'profile', expected: true },
  { status: 'payout_processing', waitsFor: null, expected: true },
  { status: 'failed', waitsFor: null, expected: true },
  { status: 'held', waitsFor: null, expected: false },
])(
  'a fare that is $status and waits for $waitsFor is money to come: $expected',
  async ({ expected, ...fare }) => {
    const { headers } = await client.signIn(PHONES.asha);
    const all = (await client.call('GET', '/api/agent-earnings/admin', undefined, admins.rehema)).body
      .earnings;
    const { id } = all.find(({ status }: { status: string }) => status === 'held');
    // Hands a held fare to asha and overwrites its status and `waitsFor` with the row's values;
    // `expected` was taken out beforehand.
    await client.call('PATCH', `/controls/documents/agent_earnings/${id}`, { agentId: 'asha', ...fare });

    const { streams } = (await client.call('GET', '/api/earnings/me', undefined, headers)).body;
    expect(streams.agent.summary.pendingEarnings > 0).toBe(expected);
    const { status } = await client.call('DELETE', '/api/accounts/me', undefined, headers);
    // Money still to come blocks the deletion of the account with a 409; without it the account
    // can go.
    expect(status).toBe(expected ? 409 : 200);
  },
);

test.each(['held', 'silent'])(
  'a payout that the provider keeps (%s) arrives by the same attempt, for sellers, agents and withdrawals',
  async (outcome) => {
    const before = await expectBalance();
    await client.call('POST', '/controls/payouts', { outcome });
    await release('VMDEMO007');
    const key = { ...people.baraka, 'Idempotency-Key': 'partner_withdrawal_1' };
    await client.call('POST', '/api/partners/withdrawals', { amount: 5_000 }, key);
    const delivery = { transactionId: 'VMDEMO007', reason: 'The parcel was carried.' };
    const byPlatform = await client.call(
      'POST',
      '/api/agent-earnings/admin/earnings/DLEMO007/release',
      delivery,
      admins.rehema,
    );
    // The agent's transfer is already with the provider, so the fare is no longer held and the
    // platform cannot pay it a second time.
    expect(byPlatform.body.code).toBe('NOT_HELD');
    expect((await expectBalance()).paidOut).toBe(before.paidOut);

    // Three hours pass while the provider still keeps the money, then three more after it starts
    // to pay. `attempt` must still be 1 at the end, so waiting may not start a new transfer.
    await client.call('POST', '/controls/clock', { advanceMs: 3 * 3600_000 });
    await client.call('POST', '/controls/payouts', { outcome: 'paid' });
    await client.call('POST', '/controls/clock', { advanceMs: 3 * 3600_000 });
    const documents = await client.records('payout_transfers');
    const sent = documents.filter(({ createdAt }: { createdAt: string }) => createdAt > started);
    expect(sent.map(({ side, status, attempt }: Record<string, string>) => [side, status, attempt])).toEqual([
      ['agent', 'paid', 1],
      ['seller', 'paid', 1],
      ['partner', 'paid', 1],
    ]);
    const paid = sent.reduce((sum: number, { amount }: { amount: number }) => sum + amount, 0);
    expect((await expectBalance()).paidOut).toBe(before.paidOut + paid);
  },
);

test('an agent whose role is taken away is paid what could be withdrawn', async () => {
  await set('agent-payout-controls', { agentPayoutMode: 'manual' });
  await release('VMDEMO007');
  expect((await mine('juma', 'agent')).summary.availableEarnings).toBe(10_800);
  await client.call('DELETE', '/api/deliveries/admin/agents/juma', undefined, admins.rehema);
  expect((await mine('juma', 'agent')).summary).toMatchObject({
    availableEarnings: 0,
    totalWithdrawn: 10_800,
  });
  // The setting still says manual, but this person is now paid automatically, so a withdrawal of
  // his own is refused.
  expect((await withdraw('juma', 5_000, 'late', 'agent')).body.code).toBe('AUTOMATIC_PAYOUTS');
  await expectBalance();
});

test('a fare that went to the commission as a whole does not keep others from being used up', async () => {
  await set('agent-payout-controls', { agentPayoutMode: 'manual' });
  await release('VMDEMO007');
  const { body: earning } = await client.call('GET', '/controls/documents/agent_earnings/DLEMO007');
  // A copy of the real fare with nothing left for the agent and an early `createdAt`. The
  // withdrawal of 10,800 has to get past this zero and still use up the real fare.
  const nothing = { ...earning, netAgentAmount: 0, createdAt: '2026-01-01T00:00:00.000Z' };
  await client.call('PUT', '/controls/documents/agent_earnings/DLSMALL', nothing);
  await withdraw('juma', 10_800, 'all', 'agent');
  expect((await mine('juma', 'agent')).summary).toMatchObject({
    availableEarnings: 0,
    totalWithdrawn: 10_800,
  });
});

test('a partner sees what their people brought, and withdraws it', async () => {
  const read = async (who: 'baraka' | 'amina') =>
    (await client.call('GET', '/api/partners/me', undefined, people[who])).body;
  const before = await read('baraka');
  const { availableBalance, pendingBalance, lifetimeEarnings } = before.partner;
  const paid = before.withdrawals.reduce((sum: number, { amount }: { amount: number }) => sum + amount, 0);
  expect(availableBalance + pendingBalance + paid).toBe(lifetimeEarnings);
  // With an approval required, the withdrawal stays pending, so the available balance drops by
  // 5,000 while the overview's sum does not move.
  await client.call('POST', '/controls/partners', { requiredApprovals: 1 });
  const overview = await overviewOf('partner');
  const key = { ...people.baraka, 'Idempotency-Key': 'partner_withdrawal_1' };
  await client.call('POST', '/api/partners/withdrawals', { amount: 5_000 }, key);
  expect((await read('baraka')).partner.availableBalance).toBe(availableBalance - 5_000);
  expect(await overviewOf('partner')).toBe(overview);
  await expectBalance();

  const { referralCode } = (await read('amina')).partner;
  // Sent without any headers, so a code can be checked before signing in.
  expect(await client.call('POST', '/api/accounts/referral-code', { referralCode })).toMatchObject({
    body: { valid: true },
  });
});
