/*
 * Tests the partner programme over HTTP against one backend started for the whole file. Before
 * each test the data is reset and two people sign in: baraka, a partner, and rehema, an
 * administrator with an open panel. Their headers live in shared variables that the helpers read
 * at call time, so a test that signs baraka in again must assign the new headers. Administrators'
 * changes go through change, and the results are read back through overview, centre or the stored
 * records.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const DAY = 24 * 3600_000;

type Headers = Record<string, string>;

let backend: Backend;
let client: TestClient;
let baraka: Headers;
let admin: Headers;

beforeAll(async () => {
  // Takes client out and leaves the rest as backend, which afterAll closes. The outer brackets are
  // needed because a statement cannot begin with a destructuring brace.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  // The reset comes before the sign-ins, so the headers belong to the fresh state.
  await client.call('POST', '/controls/reset');
  const people = await client.signInAll(['baraka', 'rehema']);
  baraka = people.baraka;
  admin = await client.openPanel(people.rehema);
});

/**
 * Fetches an authenticator code and trades it for a step-up token on each call, since the change
 * routes demand one. A reason in the body replaces the default. The status is not checked here: a
 * caller that expects a refusal must read the code itself.
 */
async function change(method: string, path: string, body: object = {}) {
  const { code } = (await client.call('GET', '/controls/authenticator/rehema')).body;
  const { stepUpToken } = (await client.call('POST', '/api/admin/mfa/verify', { code }, admin)).body;
  const headers = { ...admin, 'X-Vumaro-Admin-Step-Up': stepUpToken };
  return client.call(method, `/api/admin/partners/${path}`, { reason: 'Agreed by phone.', ...body }, headers);
}

const overview = async () => (await client.call('GET', '/api/admin/partners', undefined, admin)).body;
const centre = async () => (await client.call('GET', '/api/partners/me', undefined, baraka)).body;
const isValid = async (referralCode: string) =>
  (await client.call('POST', '/api/accounts/referral-code', { referralCode })).body.valid;

/**
 * The key is made from the amount, so the same amount again is a repeat of the same request and
 * another amount is a new withdrawal.
 */
const withdraw = (amount: number) =>
  client.call(
    'POST',
    '/api/partners/withdrawals',
    { amount },
    { ...baraka, 'Idempotency-Key': `partner_withdrawal_${amount}` },
  );

test('a new code is the one that registration takes, and whom the old one brought still counts', async () => {
  const { stats } = await centre();
  // Sent without the step-up header, which change would add.
  expect((await client.call('PATCH', '/api/admin/partners/baraka/referral-code', {}, admin)).body.code).toBe(
    'ADMIN_MFA_REQUIRED',
  );
  // Empty, with a space, and in small letters: each breaks the rule of 1 to 20 capitals or digits.
  for (const referralCode of ['', 'DUKA LANGU', 'duka']) {
    expect((await change('PATCH', 'baraka/referral-code', { referralCode })).body.code).toBe(
      'REFERRAL_CODE_INVALID',
    );
  }
  await change('PATCH', 'baraka/referral-code', { referralCode: 'DUKA7' });
  expect([await isValid('DUKA7'), await isValid('BEST1')]).toEqual([true, false]);
  // The stats are those from before the change, so people who came by the old code are still
  // counted.
  expect(await centre()).toMatchObject({ partner: { referralCode: 'DUKA7' }, stats });
  // The route refuses an account that holds no code, so rehema visits the partner centre before
  // her code is changed. BEST1 is then refused although it is no longer valid: it still belongs to
  // baraka.
  await client.call('GET', '/api/partners/me', undefined, admin);
  expect((await change('PATCH', 'rehema/referral-code', { referralCode: 'BEST1' })).body.code).toBe(
    'REFERRAL_CODE_TAKEN',
  );

  // Nobody lets themselves earn again.
  expect((await change('PATCH', 'rehema/status', { commissionEligible: true })).body.code).toBe('OWN_CASE');

  await change('PATCH', 'baraka/status', { status: 'suspended' });
  expect(await isValid('DUKA7')).toBe(false);
  await change('PATCH', 'baraka/status', { status: 'active' });
  expect(await isValid('DUKA7')).toBe(true);
});

test('a suspended partner takes no money out, and hears of a withdrawal from before', async () => {
  expect((await withdraw(5_000)).status).toBe(200);
  await change('PATCH', 'baraka/status', { status: 'suspended' });
  // Read after the first withdrawal, so the later comparison shows that neither the refused
  // request nor the repeat took money.
  const { availableBalance } = (await centre()).partner;
  expect((await withdraw(6_000)).body.code).toBe('PARTNER_SUSPENDED');
  // The answer to the first may have been lost.
  expect((await withdraw(5_000)).body.amount).toBe(5_000);
  expect((await centre()).partner.availableBalance).toBe(availableBalance);
  await change('PATCH', 'baraka/status', { status: 'active' });
  // Uses the same key as the refused attempt, so this also shows that a refusal is not kept as the
  // answer to that key.
  expect((await withdraw(6_000)).status).toBe(200);
});

test('a reversed commission leaves the balance, whether it was still there, reserved or paid out', async () => {
  // Loads the overview afresh on each call, so a commission reversed in between is no longer found
  // under its old status.
  const business = (status: string) =>
    overview().then(({ businessCommissionHistory: list }) =>
      list.find((one: { status: string }) => one.status === status),
    );
  const start = (await centre()).partner;

  const there = await business('available');
  await change('POST', `commissions/${there.id}/reverse`);
  // The second reversal must change nothing: the balance below falls by the amount once.
  await change('POST', `commissions/${there.id}/reverse`);
  const balance = start.availableBalance - there.amount;
  expect((await centre()).partner).toMatchObject({
    availableBalance: balance,
    lifetimeEarnings: start.lifetimeEarnings - there.amount,
  });

  const gone = await business('paid');
  await change('POST', `commissions/${gone.id}/reverse`);
  // This money had already been paid out, so the reversal is taken from what is left. The old
  // balance is then too much to withdraw.
  expect((await centre()).partner.availableBalance).toBe(balance - gone.amount);
  expect((await withdraw(balance)).body.code).toBe('INSUFFICIENT_BALANCE');

  await client.call('POST', '/controls/payouts', { outcome: 'held' });
  // Takes out everything that is left while payouts are held, so the remaining available
  // commissions are tied up in a withdrawal under way.
  await withdraw(balance - gone.amount);
  const reserved = await business('available');
  expect((await change('POST', `commissions/${reserved.id}/reverse`)).body.code).toBe('WITHDRAWAL_UNDER_WAY');
});

/** Of two people who came by Baraka's code. */
async function completeDeal(id = 'VMDEMO003') {
  const path = `/controls/documents/transactions/${id}`;
  const { body } = await client.call('PATCH', path, { buyerId: 'asha', sellerId: 'joseph' });
  await client.call('PATCH', '/api/settings/seller-payout-controls', { sellerPayoutMode: 'manual' }, admin);
  const { headers } = await client.signIn(PHONES.asha);
  await client.call('POST', `/api/payouts/seller/${id}/release`, {}, headers);
  return Math.floor((body.total - body.amount + (body.sellerPayoutFee ?? 0)) / 10);
}

test('buyer and seller each bring their partner a tenth of the fees, for withdrawal after a week', async () => {
  await change('PATCH', 'baraka/referral-code', { referralCode: 'DUKA7' });
  const before = (await centre()).partner;
  const share = await completeDeal();
  // Guards the test itself: with a share of zero the sums below would hold without any commission.
  expect(share).toBeGreaterThan(0);
  const { partner, commissions } = await centre();
  expect(partner.pendingBalance).toBe(before.pendingBalance + 2 * share);
  // The newest commissions come first. Their ids must not contain the transaction's id, so a
  // partner cannot tell from them which deal paid.
  expect(commissions.slice(0, 2)).toEqual(
    Array(2).fill({
      id: expect.not.stringContaining('VMDEMO'),
      sourceProduct: 'VUMARO_MVP',
      rateBps: 1000,
      amount: share,
      status: 'pending',
    }),
  );

  await client.call('POST', '/controls/clock', { advanceMs: 7 * DAY });
  baraka = (await client.signInAll(['baraka'])).baraka;
  // What was pending before the deal has matured in the same week, so it is part of the expected
  // balance.
  expect((await centre()).partner).toMatchObject({
    availableBalance: before.availableBalance + before.pendingBalance + 2 * share,
    pendingBalance: 0,
  });
});

// The rows hold functions because the headers are not set until beforeEach has run. In the rows
// change is the helper above; in the test body the parameter of the same name hides it and stands
// for the row's own step.
test.each<[string, () => Promise<unknown>]>([
  [
    'the programme is off',
    () => client.call('PATCH', '/api/settings/service-controls', { partnerProgramEnabled: false }, admin),
  ],
  ['the partner is suspended', () => change('PATCH', 'baraka/status', { status: 'suspended' })],
  ['the partner is paused', () => change('PATCH', 'baraka/status', { commissionEligible: false })],
  ['the partner has left', () => client.call('PATCH', '/controls/documents/users/baraka', { deleted: true })],
])('no commission comes while %s', async (_, change) => {
  // Counts stored records, so a commission written with an amount of zero would fail the test as
  // well.
  const count = async () => (await client.records('partner_commissions')).length;
  const before = await count();
  await change();
  await completeDeal();
  expect(await count()).toBe(before);
});

test.each([
  ['release_payment', 2],
  ['approve_refund', 0],
])('a dispute about a completed deal that ends with %s leaves %i commissions', async (action, left) => {
  const FILE = 'VMDEMO017';
  const before = (await centre()).partner;
  const share = await completeDeal(FILE);
  const { headers } = await client.signIn(PHONES.asha);
  const claim = { transactionId: FILE, caseType: 'buyer_claim', reason: 'Haifunguki' };
  await client.call('POST', '/api/disputes', claim, headers);
  await client.call('POST', `/api/disputes/${FILE}/decision`, { action }, admin);
  // Compares the whole partner record. With a share of 350, a release leaves pending and lifetime
  // sums 700 higher, and a refund leaves both as they were.
  expect((await centre()).partner).toEqual({
    ...before,
    pendingBalance: before.pendingBalance + left * share,
    lifetimeEarnings: before.lifetimeEarnings + left * share,
  });
});

test('a policy counts from its publication at the earliest', async () => {
  const months = [{ monthNumber: 1, fromDay: 0, toDay: 30, rateBps: 4000 }];
  // Month 1 ends on day 30, so month 2 would have to begin on day 31; day 40 leaves a gap.
  const gap = [...months, { monthNumber: 2, fromDay: 40, toDay: 60, rateBps: 3000 }];
  const draft = (commissionMonths: object[]) =>
    change('POST', 'commission-policies/drafts', { activeFrom: '2020-01-01', commissionMonths });
  expect((await draft(gap)).body.code).toBe('COMMISSION_MONTHS_INVALID');
  await draft(months);
  const [policy] = (await overview()).policies;
  expect(policy).toMatchObject({ version: 2, status: 'draft' });
  const before = new Date().toISOString();
  await change('POST', `commission-policies/${policy.id}/publish`);
  const [published] = (await overview()).policies;
  expect(published.status).toBe('published');
  // Both are ISO strings in UTC, which sort as text in the order of time. The 2020 date of the
  // draft has given way to the moment of publication.
  expect(published.activeFrom >= before).toBe(true);
});

test.each([
  ['is paid once administrators agree', { decision: 'approve' }, 'paid'],
  ['comes back when they refuse', { decision: 'reject' }, 'rejected'],
  ['comes back when nobody decides', null, 'rejected'],
])('a partner’s withdrawal that needs approvals %s', async (_, decision, status) => {
  // Adds both balances because the row without a decision moves the clock by eight days, in which
  // pending money may become available. The sum is not affected by that.
  const balance = async () => {
    const { availableBalance, pendingBalance } = (await centre()).partner;
    return availableBalance + pendingBalance;
  };
  const before = await balance();
  await client.call('POST', '/controls/partners', { requiredApprovals: 2 });
  const { id } = (await withdraw(6_000)).body;
  // The money leaves the balance at the request, before anyone has decided.
  expect(await balance()).toBe(before - 6_000);
  if (decision) await client.call('POST', `/controls/partners/withdrawals/${id}`, decision);
  else await client.call('POST', '/controls/clock', { advanceMs: 8 * 24 * 3600_000 });
  // After eight days, the sign-in of before has run out.
  baraka = (await client.signInAll(['baraka'])).baraka;
  expect((await centre()).withdrawals[0]).toMatchObject({ id, status });
  const documents = await client.records('notifications');
  expect(documents).toContainEqual(
    expect.objectContaining({
      userId: 'baraka',
      type: 'system',
      message: expect.stringContaining('TZS 6,000'),
    }),
  );
  // A paid withdrawal stays deducted; a rejected one has been given back in full.
  expect(await balance()).toBe(before - (status === 'paid' ? 6_000 : 0));
});
