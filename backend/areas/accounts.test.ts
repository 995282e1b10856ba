/*
 * Closes accounts through the real calls of a started back end, then searches its stored documents
 * for what is left. The control calls put records in place beforehand and read them afterwards, so
 * the tests see what is kept and not just what the API tells. They check that the person is gone,
 * that other people's dealings stay, and that open money stops the closing. Each test starts from
 * reset data.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
// Returning the promise makes the runner wait for the reset before the test begins.
beforeEach(() => client.call('POST', '/controls/reset'));

test('a deleted account is gone for good, and its number is free again', async () => {
  const { headers } = await client.signIn(PHONES.asha);
  const payout = { accountNumber: '712000014', accountName: 'Asha' };
  // Gives the account a payout record with a name and number that the search at the end can look
  // for.
  await client.call('PUT', '/controls/documents/payout_profiles/asha', payout);
  expect((await client.call('DELETE', '/api/accounts/me', undefined, headers)).body).toEqual({
    deleted: true,
  });
  // The headers are from before the closing: a session that was open must learn that its account
  // is gone.
  const { body } = await client.call('GET', '/api/accounts/session', undefined, headers);
  expect(body.code).toBe('ACCOUNT_DELETED');
  const lookUp = { phone: PHONES.asha };
  expect((await client.call('POST', '/api/phone-aliases/lookup', lookUp)).body.exists).toBe(false);
  for (const collection of ['users', 'payout_profiles']) {
    const left = (await client.call('GET', `/controls/documents/${collection}`)).body;
    // Searching the whole collection as text finds a trace in whichever field it stands.
    expect(JSON.stringify(left)).not.toMatch(/Asha|712000014/);
  }
});

test('after closing, no collection but these still knows the person', async () => {
  const { headers } = await client.signIn(PHONES.asha);
  // Leaves health data behind, so that the closing has more to remove than what signing in
  // creates.
  await client.call('POST', '/api/health/cycles/start', {}, headers);
  await client.call('DELETE', '/api/accounts/me', undefined, headers);

  const knowing: string[] = [];
  for (const name of (await client.call('GET', '/controls/documents')).body.collections) {
    const documents = await client.records(name);
    // The quotes around the id make it match only as a whole value, "asha" or "uid-asha", and not
    // as part of a longer word.
    if (/"(uid-)?asha"|Asha Mrisho|712000014/.test(JSON.stringify(documents))) knowing.push(name);
  }
  // That it was there and on which phones; whom others dealt with; where money went.
  const left = ['users', 'sessions', 'devices', 'dashboard_visits', 'celebrations', 'referrals'];
  // These belong to the other party as well, or show where money went. In 'users' the emptied
  // record itself stays, with its id.
  const others = ['transactions', 'deliveries', 'seller_earnings', 'payout_transfers', 'prelogin_cases'];
  // Both sides are sorted because only membership counts. The test fails when a further collection
  // keeps the person, and also when one of these stops doing so.
  expect(knowing.sort()).toEqual([...left, ...others].sort());
});

test('with an account go its talks with the doctor, its offers and its name in other cases; what was bought stays', async () => {
  const asha = (await client.signIn(PHONES.asha)).headers;
  const amina = (await client.signIn(PHONES.amina)).headers;
  // Opens a case as Asha and gives back its id, by which the records are searched later.
  const ask = async (path: string, body: object) =>
    (await client.call('POST', `/api/support/${path}`, body, { ...asha, 'Idempotency-Key': 'k' })).body.id;
  const message = 'Mimba yangu ina wiki sita.';
  const withDoctor = await ask('doctor/cases', { message });
  const other = await ask('cases', { category: 'Payment', message: 'Pesa haijafika.' });
  // Sent with fetch directly, since the body is raw bytes with its own content type.
  await fetch(`${client.url}/api/support/cases/${withDoctor}/attachments`, {
    method: 'POST',
    headers: { ...asha, 'Content-Type': 'image/webp', 'X-Vumaro-Attachment-Type': 'image' },
    body: new Uint8Array(100),
  });
  const documents = async (collection: string) => (await client.records(collection)) as { id: string }[];
  // Shows that the attachment is there before the closing; otherwise its absence afterwards would
  // prove nothing.
  expect(JSON.stringify(await documents('files'))).toContain(withDoctor);

  // Another phone and surname: only recoveryAccountId ties this case to the account, and its name
  // has to go all the same.
  const lost = { phone: '+255755900100', name: 'Asha Kweka', recoveryAccountId: 'asha' };
  await client.call('PUT', '/controls/documents/prelogin_cases/lost', lost);
  // Asha becomes the creator of a course that Amina has already bought, and then the holder of a
  // referral code.
  await client.call('PATCH', '/controls/documents/courses/upishi', { creatorId: 'asha' });
  await client.call('PATCH', '/controls/documents/referral_codes/BEST1', { accountId: 'asha' });
  const agent = {
    status: 'active',
    isAvailable: true,
    serviceAreas: ['Ilala'],
    deliveryDestinations: ['Ilala'],
  };
  await client.call('PUT', '/controls/documents/delivery_agents/asha', agent);
  await client.call('DELETE', '/api/accounts/me', undefined, asha);

  for (const collection of ['support_cases', 'support_messages', 'prelogin_cases', 'files', 'answers']) {
    // One pattern covers the name, the words told to the doctor and the id of that case, so not
    // even a reference to it may remain.
    expect(JSON.stringify(await documents(collection))).not.toMatch(
      new RegExp(`Asha|wiki sita|${withDoctor}`),
    );
  }
  // The payment case outlives the account; only the name in it is gone.
  expect((await documents('support_cases')).map(({ id }) => id)).toContain(other);
  expect((await documents('delivery_agents')).map(({ id }) => id)).not.toContain('asha');
  const code = await client.call('POST', '/api/accounts/referral-code', { referralCode: 'BEST1' });
  expect(code.body).toEqual({ valid: false });
  // Gives the status alone: 200 for the buyer, 404 for somebody who has not bought the course now
  // that its creator has left.
  const courses = async (headers: Record<string, string>) =>
    (await client.call('GET', '/api/courses/upishi', undefined, headers)).status;
  // Amina has bought it.
  expect([await courses(amina), await courses((await client.signIn(PHONES.baraka)).headers)]).toEqual([
    200, 404,
  ]);
});

// A row sets either a transaction or earnings. An undefined code means that the closing goes
// through, so 5000 earned stops it and 4999 does not.
test.each([
  { open: 'a purchase', changes: { buyerId: 'asha', status: 'shipped' }, code: 'ACCOUNT_HAS_OPEN_MONEY' },
  {
    open: 'a sale in dispute',
    changes: { sellerId: 'asha', status: 'disputed' },
    code: 'ACCOUNT_HAS_OPEN_MONEY',
  },
  {
    open: 'a sale whose payout has failed',
    changes: { sellerId: 'asha', status: 'payout_failed' },
    code: 'ACCOUNT_HAS_OPEN_MONEY',
  },
  { open: 'an unpaid draft', changes: { buyerId: 'asha', status: 'draft' }, code: undefined },
  { open: 'a balance', earned: 5000, code: 'ACCOUNT_HAS_OPEN_MONEY' },
  { open: 'less than can be withdrawn', earned: 4999, code: undefined },
])('whoever has $open and deletes the account is told: $code', async ({ changes, earned, code }) => {
  const { headers } = await client.signIn(PHONES.asha);
  if (changes) {
    // The auth ids of both parties are emptied, so that only the id given in the row can tie Asha
    // to this transaction.
    const parties = { buyerAuthUid: '', sellerAuthUid: '', ...changes };
    await client.call('PATCH', '/controls/documents/transactions/VMDEMO003', parties);
  }
  const earning = { sellerId: 'asha', netSellerAmount: earned, status: 'available', createdAt: '' };
  if (earned) await client.call('PUT', '/controls/documents/seller_earnings/E1', earning);
  expect((await client.call('DELETE', '/api/accounts/me', undefined, headers)).body.code).toBe(code);
  // After a refusal the same session still works; after a closing it is turned away.
  expect((await client.call('GET', '/api/accounts/session', undefined, headers)).status).toBe(
    code ? 200 : 401,
  );
});
