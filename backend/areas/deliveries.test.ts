/*
 * Drives the delivery API over HTTP against one backend shared by all tests. Each test starts with
 * a reset, because clock changes and patched records would otherwise reach the next one. The
 * /controls routes move the clock and read or change documents directly, while the /api routes are
 * the behaviour under test. Results are checked in the answers, in the stored documents and in the
 * notifications people receive.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const MINUTE = 60_000;
const JOB = 'DLEMO005';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());

/**
 * Uploads first and then asks for the address, since the pickup takes the photo's URL and not its
 * path. The name matters when a test needs two different photos of the same job.
 */
async function sendPhoto(headers: Record<string, string>, name = '1_p.webp'): Promise<string> {
  const place = `deliveries/${JOB}/pickup/${name}`;
  const photo = { method: 'POST', headers: { ...headers, 'Content-Type': 'image/webp' }, body: 'photo' };
  await fetch(`${client.url}/cloud/file-upload/${place}`, photo);
  return (await client.call('GET', `/cloud/file-address/${place}`, undefined, headers)).body.url;
}

test.each([
  { photoTakes: 9, kept: true },
  { photoTakes: 12, kept: false },
])('a parcel reached in time is the agent’s if its photo takes $photoTakes minutes: $kept', async (run) => {
  await client.call('POST', '/controls/reset');
  const { headers } = await client.signIn(PHONES.juma);
  const later = (minutes: number) => client.call('POST', '/controls/clock', { advanceMs: minutes * MINUTE });
  const authorize = () => client.call('POST', `/api/deliveries/${JOB}/pickup-authorization`, {}, headers);

  const { pickupDeadline } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
  // Leaves one minute before the deadline. The difference is taken from the real time, so it holds
  // only while the backend's clock agrees with it, as it must right after the reset.
  await later((Date.parse(pickupDeadline) - Date.now()) / MINUTE - 1);
  // A second press gives no second respite. The answer tells the agent's phone of the first.
  for (const { body } of [await authorize(), await authorize()])
    expect(Date.parse(body.delivery.pickupDeadline) - Date.parse(pickupDeadline)).toBe(10 * MINUTE);
  // Eleven minutes now remain: 1 before the old deadline and 10 of respite. A photo that takes 9
  // fits; one that takes 12 is a minute late.
  await later(run.photoTakes);

  const photos = [await sendPhoto(headers), await sendPhoto(headers, '2_p.webp')];
  const pickUp = (pickupImageUrl?: string) => {
    const pickup = { deliveryDays: 2, deliveryCharge: 10_000, pickupImageUrl };
    return client.call('POST', `/api/deliveries/${JOB}/pickup`, pickup, headers);
  };
  expect((await pickUp(photos[0])).status).toBe(run.kept ? 200 : 409);
  // On the way, no other photo takes the place of the one that proves the pickup.
  expect((await pickUp(photos[1])).body.delivery?.pickupImageUrl).toBe(run.kept ? photos[0] : undefined);
  // The answer to the pickup may have been lost: whoever carries the parcel is let through once more.
  expect((await authorize()).status).toBe(run.kept ? 200 : 409);
});

// In each row, typed is one shilling above the ceiling. The rows fit this rule: half of the
// earnings up to 50,000, or a fifth if that is more, but at least 5,000, and always below the
// earnings. So 37,050 gives 18,525; 8,000 gives 5,000 although half is 4,000; 337,410 gives
// 67,482, a fifth; and 4,000 gives 3,999.
test.each([
  { earned: 37_050, typed: 18_526, most: 'TZS 18,525' },
  { earned: 8_000, typed: 5_001, most: 'TZS 5,000' },
  { earned: 4_000, typed: 4_000, most: 'TZS 3,999' },
  { earned: 400, typed: 400, most: 'TZS 399' },
  { earned: 240_000, typed: 50_001, most: 'TZS 50,000' },
  { earned: 337_410, typed: 67_483, most: 'TZS 67,482' },
])(
  'of $earned an agent takes $most at most, and the seller learns how much, and what to say if that is false',
  async ({ earned, typed, most }) => {
    await client.call('POST', '/controls/reset');
    const { headers } = await client.signIn(PHONES.juma);
    const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
    // Set before the agent asks to pick up, so that both the authorization and the fare check work
    // from these earnings.
    await client.call('PATCH', `/controls/documents/transactions/${transactionId}`, {
      sellerNetAmount: earned,
    });
    const authorization = `/api/deliveries/${JOB}/pickup-authorization`;
    const { delivery } = (await client.call('POST', authorization, {}, headers)).body;
    // From these, the agent reads the fee before confirming.
    expect(delivery.commissionTerms).toMatchObject({ agentCommissionRate: 10, agentCommissionMinimum: 500 });
    const pickup = { deliveryDays: 2, pickupImageUrl: await sendPhoto(headers) };
    // Both attempts use the same photo and days, so the fare alone explains why one is refused and
    // the other accepted.
    const ask = (deliveryCharge: number) =>
      client.call('POST', `/api/deliveries/${JOB}/pickup`, { ...pickup, deliveryCharge }, headers);

    const { body } = await ask(typed);
    expect([body.code, body.message]).toEqual(['FARE_TOO_HIGH', expect.stringContaining(most)]);
    // One shilling less is exactly the ceiling, which pins the limit from both sides. In the
    // smallest row the fare is 399, below the least commission of 500, so plain subtraction would
    // leave the agent with -101.
    const { delivery: taken } = (await ask(typed - 1)).body;
    expect(taken).toMatchObject({ status: 'in_transit', deliveryCharge: typed - 1 });
    // Of a small fare, the commission takes all, but no more.
    expect(taken.netAgentAmount).toBeGreaterThanOrEqual(0);
    // The seller is told the ceiling and what remains for them, which is earned minus the accepted
    // fare: 37,050 - 18,525 = 18,525. In the row of 4,000 that is a single shilling. The last
    // check looks for the transaction number the seller is asked to quote.
    const documents = await client.records('notifications');
    const { message } = documents.find(
      (notice: Record<string, string>) =>
        notice.userId === 'baraka' &&
        notice.transactionId === transactionId &&
        notice.type === 'delivery_in_transit',
    );
    expect(message).toContain(`${most}, na wewe utapokea TZS ${(earned - typed + 1).toLocaleString('en')}.`);
    expect(message).toContain(`utaje namba ${transactionId}.`);
  },
);

test('a parcel whose buyer wants the money back stays where it is, and its agent knows', async () => {
  await client.call('POST', '/controls/reset');
  const { headers } = await client.signIn(PHONES.juma);
  const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
  const become = (status: string) =>
    client.call('PATCH', `/controls/documents/transactions/${transactionId}`, { status });
  // Gives the flag the agent sees in the list together with the status of an attempt to pick up,
  // so the test catches the two disagreeing.
  const standing = async () => {
    const { deliveries } = (await client.call('GET', '/api/deliveries/mine', undefined, headers)).body;
    const { status } = await client.call('POST', `/api/deliveries/${JOB}/pickup-authorization`, {}, headers);
    return [deliveries.find(({ id }: { id: string }) => id === JOB).disputed, status];
  };
  await become('disputed');
  expect(await standing()).toEqual([true, 409]);
  // The block follows the transaction's present status: once the money is secured again, the same
  // agent can go on without being assigned anew.
  await become('payment_secured');
  expect(await standing()).toEqual([false, 200]);
});

// The message for a carried parcel must give a number to ask where to take it, and go on to speak
// of payment. For one never picked up, it must end with the name of the goods, with nothing but
// punctuation after it.
test.each([
  { carried: true, told: /uende wapi: \+255712000002\. .*italipwa/ },
  { carried: false, told: /Jiko la gesi\W*$/ },
])(
  'an agent hears of a refund, and what to do if the parcel was picked up: $carried',
  async ({ carried, told }) => {
    await client.call('POST', '/controls/reset');
    const panelOf = async (phone: string) => client.openPanel((await client.signIn(phone)).headers);
    const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
    // The control moves the parcel directly, so no photo or fare is needed here.
    if (carried) await client.call('POST', `/controls/deliveries/${JOB}`, { move: 'pickup' });
    const claim = { transactionId, caseType: 'buyer_claim', reason: 'Imeharibika', description: 'Haiwaki.' };
    await client.call('POST', '/api/disputes', claim, await panelOf(PHONES.rehema));
    const decision = { ...(await panelOf(PHONES.daudi)), 'Idempotency-Key': 'refund' };
    await client.call(
      'POST',
      `/api/disputes/${transactionId}/decision`,
      { action: 'approve_refund' },
      decision,
    );
    const documents = await client.records('notifications');
    const notices = documents.filter(
      (one: Record<string, string>) => one.userId === 'juma' && one.type === 'delivery_rejected',
    );
    // Comparing the whole list also proves that the agent is told exactly once.
    expect(notices.map(({ message }: { message: string }) => message)).toEqual([expect.stringMatching(told)]);
  },
);

test('an agent who is turned off brings what is on the way, and loses what waits; the seller chooses anew', async () => {
  await client.call('POST', '/controls/reset');
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const { headers } = await client.signIn(PHONES.juma);
  const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
  const { sellerId } = (await client.call('GET', `/controls/documents/transactions/${transactionId}`)).body;
  // From here juma is inactive but still signed in, so the refusals below come from the changed
  // role and not from a lost session.
  await client.call('PATCH', '/api/deliveries/admin/agents/juma', { status: 'inactive' }, panel);

  const pickup = await client.call('POST', `/api/deliveries/${JOB}/pickup-authorization`, {}, headers);
  expect(pickup.body.code).toBe('NOT_YOUR_JOB');
  const { deliveries } = (await client.call('GET', '/api/deliveries/mine', undefined, headers)).body;
  const open = deliveries.map(({ status }: { status: string }) => status);
  // Juma has two kinds of work in the demo data: the waiting job must vanish from the list, while
  // the parcel already on the way must stay, or nobody would bring it.
  expect([open.includes('new'), open.includes('in_transit')]).toEqual([false, true]);
  const told = (await client.records('notifications'))
    .filter((notice: Record<string, string>) => notice.transactionId === transactionId)
    .map(({ userId, type }: Record<string, string>) => `${userId} ${type}`);
  // The seller gets the same type of notice as when a pickup expires, since for them the outcome
  // is alike: another agent has to be chosen.
  expect(told).toContain(`${sellerId} delivery_pickup_expired`);
  // He did not come too late.
  expect(told).not.toContain('juma delivery_missed_pickup');
  expect((await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body.status).toBe(
    'awaiting_reassignment',
  );
});

test('who gets one more place keeps the others, and stays turned off', async () => {
  await client.call('POST', '/controls/reset');
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  // Read before the change, so the test can tell added from replaced: the new place must come
  // after all the old ones.
  const { serviceAreas } = (await client.call('GET', '/controls/documents/delivery_agents/juma')).body;
  const admin = async (method: string, path: string, body: object) =>
    (await client.call(method, `/api${path}`, body, panel)).body.agent;

  await admin('PATCH', '/deliveries/admin/agents/juma', { status: 'inactive' });
  const place = { phone: PHONES.juma, serviceAreas: 'Chalinze' };
  expect(await admin('POST', '/deliveries/admin/agents', place)).toMatchObject({
    status: 'inactive',
    serviceAreas: [...serviceAreas, 'Chalinze'],
  });

  // The same promise for registration agents, whose territory is a single text and not a list, so
  // only the inactive status has something to be kept.
  await admin('PATCH', '/agent-registration/admin/agents/neema', { status: 'inactive' });
  const territory = { phone: '0712000004', territory: 'Chalinze' };
  expect(await admin('POST', '/agent-registration/admin/agents', territory)).toMatchObject({
    status: 'inactive',
    territory: 'Chalinze',
  });
  // The user's own record carries the flag as well, and it must not be switched back on by the
  // added territory.
  const neema = await client.call('GET', '/controls/documents/users/neema');
  expect(neema.body.registrationAgentActive).toBe(false);
});

test('a lowered limit of destinations takes nothing from an agent who had more', async () => {
  await client.call('POST', '/controls/reset');
  const { headers } = await client.signIn(PHONES.juma);
  const save = async (...deliveryDestinations: string[]) => {
    const path = '/api/deliveries/me/delivery-destinations';
    return (await client.call('PATCH', path, { deliveryDestinations }, headers)).body.agent;
  };
  await save('Arusha', 'Dodoma', 'Mbeya');
  const controls = '/controls/documents/settings/service_controls';
  await client.call('PATCH', controls, { deliveryAgentDestinationLimit: 1 });
  // Three places are held and the limit is now 1, so three may still be saved. Arusha and Mbeya
  // were held, Mwanza takes the room Dodoma left, and Tanga, the fourth, is dropped without a
  // refusal.
  const { deliveryDestinations } = await save('Arusha', 'Mwanza', 'Mbeya', 'Tanga');
  expect(deliveryDestinations).toEqual(['Arusha', 'Mwanza', 'Mbeya']);
});

test('an agent keeps the role while a parcel of theirs is on the way', async () => {
  await client.call('POST', '/controls/reset');
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const remove = () => client.call('DELETE', '/api/deliveries/admin/agents/juma', {}, panel);
  expect((await remove()).body.code).toBe('AGENT_CARRIES_PARCEL');
  // Once this parcel is delivered the role can go, even though job DLEMO005 was never picked up:
  // only a parcel on the way holds the agent back.
  await client.call('PATCH', '/controls/documents/deliveries/DLEMO007', { status: 'delivered' });
  expect((await remove()).status).toBe(200);
});

test.each([
  { comes: true, told: [] },
  { comes: false, told: ['amina: Muuzaji amechelewa', 'baraka: Muda wa kutuma umeisha'] },
])(
  'while an agent is on the way, nobody hears that the seller is late (the agent comes: $comes)',
  async ({ comes, told }) => {
    await client.call('POST', '/controls/reset');
    const later = (ms: number) => client.call('POST', '/controls/clock', { advanceMs: ms });
    const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
    const { sellerResponseDeadline } = (
      await client.call('GET', `/controls/documents/transactions/${transactionId}`)
    ).body;
    // Keeps only system notices about this transaction, so the delivery notices caused by the
    // reassignment do not disturb the comparison. Sorting makes the order of sending irrelevant.
    const heard = async () =>
      (await client.records('notifications'))
        .filter((one: Record<string, string>) => one.transactionId === transactionId && one.type === 'system')
        .map(({ userId, title }: Record<string, string>) => `${userId}: ${title}`)
        .sort();

    // The first agent has not come.
    await later(Date.parse(sellerResponseDeadline) - Date.now() - 60 * MINUTE);
    // The clock stands an hour before the seller's deadline, and only the seller has been warned
    // that time is running out.
    const reminded = ['baraka: Muda unakaribia kuisha'];
    expect(await heard()).toEqual(reminded);
    const { headers } = await client.signIn(PHONES.baraka);
    await client.call('POST', `/api/deliveries/${JOB}/reassign`, { agentId: 'musa' }, headers);
    // Now an hour past the deadline. Without the newly chosen agent the seller would count as
    // late, but the wait for musa holds the notices back.
    await later(120 * MINUTE);
    expect(await heard()).toEqual(reminded);
    if (comes) await client.call('POST', `/controls/deliveries/${JOB}`, { move: 'pickup' });
    // Three hours past the deadline. If musa has picked the parcel up, nothing more is said; if
    // not, the wait is over and both amina and the seller hear of the delay.
    await later(120 * MINUTE);
    expect(await heard()).toEqual([...reminded, ...told].sort());
  },
);
