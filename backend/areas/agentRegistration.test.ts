/*
 * Drives a running backend through its test client to check who may register a phone number, when
 * a start PIN is repeated or replaced, and how the agents' roles change. One backend serves all
 * the tests; before each of them its state is reset and the first agent signs in again. The
 * helpers read those shared variables when they are called. Tests that move the clock therefore
 * sign the agent in again and reassign the headers before the next request.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const NEEMA = '+255712000004';
const HOUR = 3600_000;

let backend: Backend;
let client: TestClient;
let neema: Record<string, string>;

beforeAll(async () => {
  // The client is split off and the rest, with its close method, becomes the backend. The outer
  // parentheses are needed, because a statement that begins with a brace would be read as a block.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  // The reset comes first, so that the session made next belongs to the state the test runs on.
  await client.call('POST', '/controls/reset');
  neema = (await client.signIn(NEEMA)).headers;
});

/**
 * The default is evaluated at each call, so it follows a reassignment of the headers after a new
 * sign-in.
 */
const register = (body: object, headers = neema) =>
  client.call('POST', '/api/agent-registration/mvp', body, headers);
/**
 * The order is today, total, pending, and the tests compare by position.
 */
const counts = async () => {
  const { body } = await client.call('GET', '/api/agent-registration/me/summary', undefined, neema);
  return [body.todayCount, body.totalCount, body.pendingCount];
};

test('within an hour, a second product leaves the first slip and the details of the business as they are', async () => {
  const phone = '0713 555 666';
  const shop = { businessName: 'Duka la Zuhura', email: 'zuhura@duka.co.tz' };
  const trade = { address: 'Kariakoo', industryId: 'RETAIL', businessCategory: 'Retail' };
  const business = { ...shop, ...trade, ownerName: 'Zuhura Ally', phone };
  const slip = await client.call('POST', '/api/agent-registration/business', business, neema);
  // The name differs only in case, which still counts as the same person, and the body leaves out
  // the email and all the business details.
  const again = async () => (await register({ fullName: 'zuhura ally', phone })).body.startPin;
  expect(await again()).toBe(slip.body.startPin);

  const documents = await client.records('users');
  // The number was typed in local form but is stored in international form.
  const zuhura = documents.find((one: Record<string, string>) => one.phone === '+255713555666');
  expect(zuhura).toMatchObject(shop);
  // Account, field registration and credentials share this id.
  const { id } = zuhura;
  const registration = await client.call('GET', `/controls/documents/field_registrations/${id}`);
  expect(registration.body).toMatchObject(trade);

  const credentials = `/controls/documents/credentials/${id}`;
  const hash = async () => (await client.call('GET', credentials)).body.pinHash;
  const first = await hash();
  // So many wrong tries have closed the account to it.
  await client.call('PATCH', credentials, { tries: { strangers: { misses: 30 } } });
  // The hour is not over, but the PIN held no longer opens the account, so this call sets a new
  // one.
  await again();
  const second = await hash();
  // Exactly one hour is enough, because a PIN is repeated only while its age is below the hour.
  await client.call('POST', '/controls/clock', { advanceMs: HOUR });
  neema = (await client.signIn(NEEMA)).headers;
  await again();
  expect(new Set([first, second, await hash()]).size).toBe(3);
});

test('a lost start PIN is replaced for the same agent only, counted once, and never after an own PIN', async () => {
  // Later counts are checked against these, so the test does not rely on how many registrations
  // the reset leaves.
  const [today, total, pending] = await counts();
  const asked = { fullName: 'Zuhura Ally', phone: '0713 555 666' };
  const first = (await register(asked)).body.startPin;
  // The same number in its other spelling must find the same account.
  const second = (await register({ ...asked, phone: '+255713555666' })).body.startPin;
  expect([first, second]).toEqual([expect.stringMatching(/^\d{4}$/), expect.stringMatching(/^\d{4}$/)]);
  expect(await counts()).toEqual([today + 1, total + 1, pending + 1]);

  // Another agent cannot take the account over.
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const colleague = { phone: '0712000005', territory: 'Ilala' };
  // Without this appointment the second agent would be stopped for not being an agent, and the
  // check on the account would not be reached.
  await client.call('POST', '/api/agent-registration/admin/agents', colleague, panel);
  const emmanuel = (await client.signIn(PHONES.emmanuel)).headers;
  // Even the right name does not help another agent while the start PIN works.
  expect((await register(asked, emmanuel)).body.code).toBe('ACCOUNT_EXISTS');

  // The latest start PIN opens a session, but one that must set an own PIN before it can do more.
  const { headers, device } = await client.signIn('+255713555666', second);
  expect((await client.call('GET', '/api/accounts/session', undefined, headers)).body.code).toBe(
    'PIN_CHANGE_REQUIRED',
  );
  const own = { ...device, pin: '4321', confirmPin: '4321' };
  expect((await client.call('POST', '/api/pin-auth/temporary/change', own, headers)).status).toBe(200);
  expect((await register(asked)).body.code).toBe('ACCOUNT_EXISTS');
  // An own PIN ends the waiting, so pending falls back while the other two counts stay.
  expect(await counts()).toEqual([today + 1, total + 1, pending]);
  // A full day passes the start of the next day, which empties today's count and leaves the total.
  await client.call('POST', '/controls/clock', { advanceMs: 24 * HOUR });
  neema = (await client.signIn(NEEMA)).headers;
  expect(await counts()).toEqual([0, total + 1, pending]);
});

test('a number registered for one person becomes another’s only if the agent says so, or once its PIN is over', async () => {
  const phone = '0713 555 666';
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const colleague = { phone: '0712000005', territory: 'Ilala' };
  await client.call('POST', '/api/agent-registration/admin/agents', colleague, panel);
  const people = async () =>
    (await client.records('users'))
      .filter((one: { phone: string }) => one.phone === '+255713555666')
      .map(({ fullName, username }: Record<string, string>) => `${fullName} ${username}`);
  // Reduces a reply to its refusal code, or to one word when a start PIN came. A reply with
  // neither gives no match and fails the test.
  const outcome = async (body: object, headers = neema) => {
    const reply = (await register({ phone, ...body }, headers)).body;
    return reply.code ?? (reply.startPin && 'registered');
  };

  const asha = { fullName: 'Asha Kombo' };
  const bakari = { fullName: 'Bakari Juma' };
  expect(await outcome(asha)).toBe('registered');
  // Without confirmation the refusal names the person registered before.
  expect((await register({ phone, ...bakari })).body.message).toContain('Asha Kombo');
  // Case and extra spaces do not make another person, so no confirmation is asked.
  expect(await outcome({ fullName: ' asha  kombo' })).toBe('registered');
  expect(await outcome({ ...bakari, confirmed: true })).toBe('registered');
  // The account was rewritten, not added to: one record, now with the new name and a username made
  // from it.
  expect(await people()).toEqual(['Bakari Juma bakari.juma']);

  let emmanuel = (await client.signIn(PHONES.emmanuel)).headers;
  // Confirming helps only the agent who made the registration.
  expect(await outcome({ ...asha, confirmed: true }, emmanuel)).toBe('ACCOUNT_EXISTS');
  // A week is enough for the start PIN to run out. After that another agent may register the
  // number, and no confirmation is needed.
  await client.call('POST', '/controls/clock', { advanceMs: 7 * 24 * HOUR });
  emmanuel = (await client.signIn(PHONES.emmanuel)).headers;
  expect(await outcome(asha, emmanuel)).toBe('registered');
  expect(await people()).toEqual(['Asha Kombo asha.kombo']);

  // Whoever was made an administrator meanwhile is nobody's to register.
  await client.call('POST', '/controls/clock', { advanceMs: 7 * 24 * HOUR });
  neema = (await client.signIn(NEEMA)).headers;
  const rehema = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const hired = { phone, role: 'admin', password: 'siri-ya-asha', reason: 'Anaanza kazi kesho.' };
  await client.call('POST', '/api/admin/roles', hired, rehema);
  // The second week has ended the start PIN too, so a PIN that still works cannot be the cause of
  // this refusal.
  expect(await outcome(bakari)).toBe('ACCOUNT_EXISTS');
});

// The name rows include look-alike letters, dots and digits, which must still be recognised as the
// reserved name.
test.each([
  [{ fullName: 'Ng', phone: '0713555666' }, 'INVALID_NAME'],
  [{ fullName: 'V.u.м.à.r.0 Malipo', phone: '0713555666' }, 'RESERVED_NAME'],
  [{ fullName: 'ᴠᴜᴍ@ʀø Malipo', phone: '0713555666' }, 'RESERVED_NAME'],
  [{ fullName: 'Zuhura Ally', phone: '+254712000999' }, 'INVALID_PHONE'],
  [{ fullName: 'Zuhura Ally', phone: '0713555666', email: 'zuhura' }, 'INVALID_EMAIL'],
  [{ fullName: 'Zuhura Ally', phone: PHONES.amina }, 'ACCOUNT_EXISTS'],
])('refused: %j', async (body, code) => {
  // Matters most for the row that uses this account's own number: the refusal must leave its
  // record as it was.
  const before = await client.call('GET', '/controls/documents/users/amina');
  expect((await register(body)).body.code).toBe(code);
  expect(await client.call('GET', '/controls/documents/users/amina')).toEqual(before);
});

test('the two roles of an agent come and go apart from each other', async () => {
  const panel = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  const admin = (method: string, path: string, body: object) =>
    client.call(method, `/api${path}`, body, panel);
  // Delivery work shows in the role, registration work in a flag of its own, so each can change
  // without the other.
  const roles = async () => {
    const { body } = await client.call('GET', '/controls/documents/users/juma');
    return [body.role, body.registrationAgentActive];
  };
  const juma = (await client.signIn(PHONES.juma)).headers;
  const newcomer = { fullName: 'Zuhura Ally', phone: '0713555666' };

  expect((await register(newcomer, juma)).status).toBe(403);
  const added = { phone: '712 000 003', territory: 'Ilala' };
  await admin('POST', '/agent-registration/admin/agents', added);
  expect(await roles()).toEqual(['agent', true]);
  await admin('PATCH', '/agent-registration/admin/agents/juma', { status: 'inactive' });
  expect(await roles()).toEqual(['agent', false]);
  // Being paused closes registration although the delivery role is still there.
  expect((await register(newcomer, juma)).status).toBe(403);
  await admin('PATCH', '/agent-registration/admin/agents/juma', { status: 'active' });
  // Until it has arrived, what he carries keeps him in his role.
  await client.call('PATCH', '/controls/documents/deliveries/DLEMO007', { status: 'delivered' });
  await admin('DELETE', '/deliveries/admin/agents/juma', { reason: 'Test' });
  expect(await roles()).toEqual(['user', true]);
  await admin('DELETE', '/agent-registration/admin/agents/juma', { reason: 'Test' });
  expect(await roles()).toEqual(['user', false]);
  // What is refused changes nothing.
  const nowhere = { phone: added.phone, serviceAreas: '' };
  expect((await admin('POST', '/deliveries/admin/agents', nowhere)).status).toBe(400);
  expect(await roles()).toEqual(['user', false]);
});
