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

test.each([
  { photoTakes: 9, kept: true },
  { photoTakes: 12, kept: false },
])('a parcel reached in time is the agent’s if its photo takes $photoTakes minutes: $kept', async (run) => {
  await client.call('POST', '/controls/reset');
  const { headers } = await client.signIn(PHONES.juma);
  const later = (minutes: number) => client.call('POST', '/controls/clock', { advanceMs: minutes * MINUTE });
  const authorize = () => client.call('POST', `/api/deliveries/${JOB}/pickup-authorization`, {}, headers);

  const { pickupDeadline } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
  await later((Date.parse(pickupDeadline) - Date.now()) / MINUTE - 1);
  // A second press gives no second respite. The answer tells the agent's phone of the first.
  for (const { body } of [await authorize(), await authorize()])
    expect(Date.parse(body.delivery.pickupDeadline) - Date.parse(pickupDeadline)).toBe(10 * MINUTE);
  await later(run.photoTakes);

  const place = `deliveries/${JOB}/pickup/1_p.webp`;
  const photo = { method: 'POST', headers: { ...headers, 'Content-Type': 'image/webp' }, body: 'photo' };
  await fetch(`${client.url}/cloud/file-upload/${place}`, photo);
  const { url } = (await client.call('GET', `/cloud/file-address/${place}`, undefined, headers)).body;
  const pickup = { deliveryDays: 2, deliveryCharge: 10_000, pickupImageUrl: url };
  const { status } = await client.call('POST', `/api/deliveries/${JOB}/pickup`, pickup, headers);
  expect(status).toBe(run.kept ? 200 : 409);
  // The answer to the pickup may have been lost: whoever carries the parcel is let through once more.
  expect((await authorize()).status).toBe(run.kept ? 200 : 409);
});

test('a parcel whose buyer wants the money back stays where it is, and its agent knows', async () => {
  await client.call('POST', '/controls/reset');
  const { headers } = await client.signIn(PHONES.juma);
  const { transactionId } = (await client.call('GET', `/controls/documents/deliveries/${JOB}`)).body;
  const become = (status: string) =>
    client.call('PATCH', `/controls/documents/transactions/${transactionId}`, { status });
  const standing = async () => {
    const { deliveries } = (await client.call('GET', '/api/deliveries/mine', undefined, headers)).body;
    const { status } = await client.call('POST', `/api/deliveries/${JOB}/pickup-authorization`, {}, headers);
    return [deliveries.find(({ id }: { id: string }) => id === JOB).disputed, status];
  };
  await become('disputed');
  expect(await standing()).toEqual([true, 409]);
  await become('payment_secured');
  expect(await standing()).toEqual([false, 200]);
});

test('an agent keeps the role while a parcel of theirs is on the way', async () => {
  await client.call('POST', '/controls/reset');
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const remove = () => client.call('DELETE', '/api/deliveries/admin/agents/juma', {}, panel);
  expect((await remove()).body.code).toBe('AGENT_CARRIES_PARCEL');
  await client.call('PATCH', '/controls/documents/deliveries/DLEMO007', { status: 'delivered' });
  expect((await remove()).status).toBe(200);
});
