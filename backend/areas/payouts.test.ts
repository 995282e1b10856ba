/*
 * Plays payouts through from the buyer's release to the seller's notice, against a backend with
 * demo deals. Control calls decide how a payout ends and move the clock, so an outcome has to be
 * set before the request it should affect. Several tests release the same VMDEMO003, and so count
 * on finding it unreleased at their start.
 */
import { backendWithDeals, DAY, HOUR } from '../testDeals';

const { client, as, control, transaction, records, create, pay } = backendWithDeals();

// The columns are the outcome set, the status told, the transaction's status, and the status after
// a second release once the outcome is 'paid'. Failed and reversed payouts are tried again and end
// as paid; held and silent ones are not failures, so the second release only reads how they stand.
test.each([
  ['paid', 'paid', 'completed', 'paid'],
  ['held', 'held', 'release_processing', 'held'],
  ['failed', 'failed', 'payout_failed', 'paid'],
  ['reversed', 'reversed', 'payout_failed', 'paid'],
  ['silent', 'payout_processing', 'release_processing', 'payout_processing'],
])(
  'a payout that ends %s is told as %s and leaves the transaction %s; confirmed again it is %s',
  async (outcome, told, status, again) => {
    const release = async () => (await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {})).body;
    await control('/payouts', { outcome });
    expect(await release()).toEqual({ status: told });
    // What is held is asked for again each hour: between two questions nothing changes.
    await control('/clock', { advanceMs: DAY - HOUR / 2 });
    // The clock has moved 23.5 hours, which ends halfway between two hourly questions.
    expect((await as('amina', 'GET', '/payouts/seller/VMDEMO003/status')).body.payout.status).toBe(told);
    expect((await transaction('VMDEMO003')).status).toBe(status);
    await control('/payouts', { outcome: 'paid' });
    expect(await release()).toEqual({ status: again });
  },
);

test('a seller who corrects a wrong number is paid without further help', async () => {
  await control('/payouts', { outcome: 'failed' });
  await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {});
  // Set before the seller saves, because the retry runs inside that request and would otherwise
  // fail again.
  await control('/payouts', { outcome: 'paid' });
  expect((await transaction('VMDEMO003')).status).toBe('payout_failed');
  // Without this purpose the PIN would be checked but not noted for payouts, and the PUT below
  // would be refused.
  await as('baraka', 'POST', '/pin-auth/reauthenticate', { pin: '1234', purpose: 'payout_profile_edit' });
  await as('baraka', 'PUT', '/payout-profiles/me', {
    mode: 'mobile',
    provider: 'mpesa',
    accountNumber: '754123456',
    accountName: 'Baraka Mwakalinga',
  });
  // Nobody released a second time: saving the profile took up the failed payout itself.
  expect(await transaction('VMDEMO003')).toMatchObject({ status: 'completed', payoutStatus: 'paid' });
});

// Each profile is patched over Baraka's demo one, so the empty object leaves his own number in
// place. The last column is how the message must end.
test.each<[to: string, profile: object, told: string]>([
  ['their own number', {}, 'Akaunti ya malipo: M-Pesa ••••002.'],
  [
    'somebody else’s',
    { provider: 'mixx', accountNumber: '754123455' },
    'Akaunti ya malipo: Mixx by Yas ••••455. Hiyo si namba yako ya Vumaro.',
  ],
  [
    'a number that was added to the account',
    { accountNumber: '755900222' },
    'Akaunti ya malipo: M-Pesa ••••222. Hiyo ni namba ya pili ya akaunti yako.',
  ],
  [
    'a bank account',
    { mode: 'bank', provider: 'nmb', accountNumber: '22110034567' },
    'Akaunti ya malipo: NMB Bank ••••567.',
  ],
])('whoever is paid to %s reads so at each sale and payout', async (_to, profile, told) => {
  // Written straight into the records, past the PIN and the number rules of the PUT route.
  await client.call('PATCH', '/controls/documents/payout_profiles/baraka', profile);
  // Present in each case, so only the profile decides whether the sentence about a second number
  // appears.
  await client.call('PUT', '/controls/documents/secondary_phones/+255755900222', { accountId: 'baraka' });
  const file = { source: 'shop', productId: 'book-business', total: 15_500 };
  const sold = [await create(), await create(file)];
  for (const id of sold) await pay(id);
  await as('amina', 'POST', '/payouts/seller/VMDEMO007/release', {});
  const notices = await records('notifications');
  // Anchored at the end alone: the text before may vary, but an extra remark after the account
  // would fail the first and last cases.
  const endsWith = (ending: string) => expect.stringMatching(new RegExp(`${ending}$`));
  for (const transactionId of [...sold, 'VMDEMO007'])
    expect(notices).toContainEqual(
      expect.objectContaining({ userId: 'baraka', transactionId, message: endsWith(told) }),
    );
  // Juma is another payee whose details no case touches, so his notice keeps its own number
  // throughout.
  const fare = { userId: 'juma', type: 'payout_completed', message: endsWith('M-Pesa ••••003.') };
  expect(notices).toContainEqual(expect.objectContaining(fare));
});

test('a notice that money was sent names the account to which it went', async () => {
  await control('/payouts', { outcome: 'paid', delayMs: HOUR });
  await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {});
  // Changed while the money is still on its way, as the payout takes an hour and the clock has not
  // moved yet.
  const meanwhile = { accountNumber: '754123455' };
  await client.call('PATCH', '/controls/documents/payout_profiles/baraka', meanwhile);
  await control('/clock', { advanceMs: HOUR });
  const told = {
    type: 'payout_completed',
    transactionId: 'VMDEMO003',
    message: expect.stringMatching(/002\.$/),
  };
  // 002 ends the number in force at the release; 455 would be the one patched in afterwards.
  expect(await records('notifications')).toContainEqual(expect.objectContaining(told));
});

test('somebody whose number belongs to another country is not paid to its digits here', async () => {
  await as('wanjiru', 'POST', '/pin-auth/reauthenticate', { pin: '1234', purpose: 'payout_profile_edit' });
  const payTo = (fields: object) =>
    as('wanjiru', 'PUT', '/payout-profiles/me', { accountName: 'Wanjiru Kamau', ...fields });
  // Nine digits beginning with 7 have the right shape, so this refusal comes from the check for
  // numbers of elsewhere. That check is for mobile only, and the same digits pass as a bank
  // account below.
  const wrong = await payTo({ mode: 'mobile', provider: 'mpesa', accountNumber: '712000006' });
  expect(wrong.body.code).toBe('INVALID_ACCOUNT_NUMBER');
  expect((await payTo({ mode: 'bank', provider: 'other', accountNumber: '712000006' })).status).toBe(200);
});

test('a seller who has not said where to be paid is paid as soon as that is known', async () => {
  expect(await transaction('VMDEMO023')).toMatchObject({ sellerId: 'amina', status: 'release_processing' });
  expect((await as('amina', 'GET', '/payout-profiles/me')).body).toBeNull();
  const profile = {
    mode: 'mobile',
    provider: 'mixx',
    accountNumber: '754123456',
    accountName: 'Amina Mushi',
  };
  // Sent three times: with no confirmation, with one that is an hour old, and with a fresh one.
  const save = () => as('amina', 'PUT', '/payout-profiles/me', profile);
  expect((await save()).body.code).toBe('PAYOUT_PROFILE_PIN_REQUIRED');
  const pin = { pin: '1234', purpose: 'payout_profile_edit' };
  await as('amina', 'POST', '/pin-auth/reauthenticate', pin);
  await control('/clock', { advanceMs: HOUR });
  expect((await save()).body.code).toBe('RECENT_AUTH_REQUIRED');
  await as('amina', 'POST', '/pin-auth/reauthenticate', pin);
  expect((await save()).body).toEqual({
    mode: 'mobile',
    provider: 'mixx',
    accountName: 'Amina Mushi',
    accountNumberMasked: '••••456',
  });
  // Nobody asked for a release here; the save alone set the waiting payout going.
  expect((await transaction('VMDEMO023')).status).toBe('completed');
});

test('a seller who has to say where to be paid hears of that alone, and the buyer of nothing held back', async () => {
  await client.call('PATCH', '/controls/documents/users/baraka', { payoutConfigured: false });
  // The ids from before the release are set aside, so that only the notices it caused are
  // compared.
  const before = new Set((await records('notifications')).map(({ id }) => id));
  expect((await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {})).body.status).toBe('waiting');
  const status = await as('amina', 'GET', '/payouts/seller/VMDEMO003/status');
  expect(status.body.payout.status).toBe('waiting');
  const told = (await records('notifications')).filter(({ id }) => !before.has(id));
  // An array must match in length as well, so a second notice to anybody, the buyer included,
  // would fail this.
  expect(told).toMatchObject([{ userId: 'baraka', title: 'Weka njia ya kupokea malipo' }]);
});

test('payouts that were paused go out when they go on', async () => {
  const payouts = (payoutsEnabled: boolean) =>
    client.call('PATCH', '/controls/documents/settings/service_controls', { payoutsEnabled });
  await payouts(false);
  const release = await as('amina', 'POST', '/payouts/seller/VMDEMO003/release', {});
  expect(release.body).toEqual({ status: 'held' });
  // This changes an existing settings record, to which payouts.ts listens; no second release is
  // needed.
  await payouts(true);
  expect((await transaction('VMDEMO003')).status).toBe('completed');
});
