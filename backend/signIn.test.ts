/*
 * Plays owners, strangers, agents and administrators against a running backend and checks who gets
 * in, who is refused and with which code. A caller first gets a device, then sends it with a phone
 * and a PIN; the token in the answer is opened into a session, whose headers go with later calls.
 * The tests share one backend and one client, so its state is reset before each of them. Routes
 * under `/controls` move the backend's clock and write documents directly, which lets a test reach
 * a lock's end or an approved recovery without waiting. Most checks compare the `code` of an
 * answer, and a missing code means that the call went through.
 */
import type { Backend } from './server';
import { hashSecret } from './shared/people/credentials';
import { PHONES, startForTest, type TestClient } from './testClient';

const { amina: BUYER, rehema: ADMIN, zawadi: EDITOR, salma: TEMPORARY } = PHONES;
const MINUTE = 60_000;

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  // The parentheses are needed: a statement that starts with a brace would be read as a block, not
  // as an assignment. The rest pattern leaves in `backend` what came along with the client,
  // `close` included, which `afterAll` needs.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
// The tests leave locks, changed PINs and a moved clock behind, and they sign in to the same few
// accounts. Without the reset, the result of one would depend on those that ran before it.
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * Takes milliseconds and moves the backend's clock, not that of the test process, so `advance(15 *
 * MINUTE)` passes 900,000 ms at once.
 */
const advance = (advanceMs: number) => client.call('POST', '/controls/clock', { advanceMs });

/**
 * Each call makes another device. The answer is spread unchanged into later request bodies, since
 * that is how the backend recognises the device again.
 */
const newDevice = async () => (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;

/**
 * Without `known`, each try comes from a device made just for it, which is how these tests play a
 * stranger. Pass the device of an earlier sign-in to play a phone that the account knows. A token
 * counts as 'signed in' even if the login also asks for a new PIN; where that matters, use `enter`
 * below.
 */
const tryPin = async (phone: string, pin: string, known?: object) => {
  const device = known ?? (await newDevice());
  const { body } = await client.call('POST', '/api/pin-auth/login', { ...device, phone, pin });
  return body.customToken ? 'signed in' : body.code;
};

/** A recovery of Amina's account that an administrator has approved. */
async function approveRecovery(newPhone: string) {
  // Two documents have to agree: the case holds the ticket and the new number, and the recovery,
  // stored under that same ticket, names the account and its approval. The date in 2100 keeps the
  // approval valid however far a test moves the clock.
  const ticket = { ticketNumber: 'VMR-123456', newPhone };
  await client.call('PUT', '/controls/documents/prelogin_cases/lost', ticket);
  const recovery = { accountId: 'amina', status: 'approved', expiresAt: '2100-01-01T00:00:00.000Z' };
  await client.call('PUT', '/controls/documents/account_recoveries/VMR-123456', recovery);
}

// The wrong PINs are counted across the locks: 1 to 3 bring the first lock, 4 to 6 the second, 7
// to 9 the long one. The two rows differ only in the code of the ninth miss; the day it lasts is
// the same for both.
test.each([
  { who: 'the owner', nine: 'PIN_LOCKED' },
  { who: 'strangers', nine: 'PIN_TEMPORARILY_LOCKED' },
])('three wrong PINs of $who lock for 15 minutes, nine for a day: $nine', async (end) => {
  // For strangers this stays undefined, so `tryPin` makes a new device for each guess. That their
  // third miss still locks shows that strangers are counted together and not per device.
  const own = end.who === 'the owner' ? (await client.signIn(BUYER)).device : undefined;
  const attempt = (pin: string) => tryPin(BUYER, pin, own);
  // The awaits in the array run one after the other, so the answers stand in the order of the
  // guesses.
  const miss = async () => [await attempt('0000'), await attempt('0000'), await attempt('0000')];

  expect(await miss()).toEqual(['INVALID_PIN', 'INVALID_PIN', 'PIN_TEMPORARILY_LOCKED']);
  // The right PIN is refused as well while the lock lasts; otherwise a guesser could go on and
  // notice the hit.
  expect(await attempt('1234')).toBe('PIN_TEMPORARILY_LOCKED');
  await advance(15 * MINUTE);

  // Guesses that come at the same moment count like others.
  const atOnce = await Promise.all(Array.from({ length: 8 }, () => attempt('0000')));
  // Of eight guesses, two are answered as wrong, the third of them locks, and the other five meet
  // that lock. Those five must not count: the next round still gets two INVALID_PIN answers before
  // its third miss, the ninth in all, locks for a day.
  expect(atOnce.filter((answer) => answer === 'INVALID_PIN')).toHaveLength(2);
  await advance(15 * MINUTE);
  expect(await miss()).toEqual(['INVALID_PIN', 'INVALID_PIN', end.nine]);
  // After 23 hours the lock still holds; the hour added below makes it 24, and the right PIN works
  // again.
  await advance(23 * 60 * MINUTE);
  expect(await attempt('1234')).toBe(end.nine);
  await advance(60 * MINUTE);
  expect(await attempt('1234')).toBe('signed in');
});

test('one device cannot try a PIN on account after account, nor guess the ticket of a recovery', async () => {
  const device = await newDevice();
  // Starting at 10 keeps the ending at two digits, so the eleven numbers run from +255755000010 to
  // +255755000020 and all have the same length.
  const numbers = Array.from({ length: 11 }, (_none, n) => `+2557550000${10 + n}`);
  const answers: string[] = [];
  for (const phone of numbers) answers.push(await tryPin(phone, '1234', device));
  // The tenth number still gets an ordinary answer and the eleventh does not, so one device has
  // ten such tries.
  expect(answers.slice(-2)).toEqual(['ACCOUNT_NOT_FOUND', 'TOO_MANY_TRIES']);

  const phone = '+255655000009';
  await approveRecovery(phone);
  // Makes a new device for each ticket, so a limit per device would never be reached here. What
  // stops the guesses has to count across devices.
  const guess = async (ticketNumber: string) => {
    const body = { ...(await newDevice()), ticketNumber, phone, pin: '4821', confirmPin: '4821' };
    return (await client.call('POST', '/api/pin-auth/recovery/complete', body)).body.code;
  };
  for (let ticket = 0; ticket < 5; ticket += 1) await guess(`VMR-00000${ticket}`);
  // This is the right ticket, refused because of the five misses before it. The wait then grows: a
  // minute later one guess is let in and misses, another minute is not enough after that, and two
  // are. The refused try in between does not lengthen the wait.
  expect(await guess('VMR-123456')).toBe('TOO_MANY_TRIES');
  await advance(MINUTE);
  expect(await guess('VMR-000009')).toBe('RECOVERY_NOT_APPROVED');
  await advance(MINUTE);
  expect(await guess('VMR-123456')).toBe('TOO_MANY_TRIES');
  await advance(MINUTE);
  // No code in the answer means that the recovery was completed.
  expect(await guess('VMR-123456')).toBeUndefined();
});

test('a script that tries one PIN on number after number, each time as a new phone, is slowed down', async () => {
  const { device } = await client.signIn(BUYER);
  // Gives +255755000100 to +255755000399, 300 numbers without an account, each tried from its own
  // device.
  const numbers = Array.from({ length: 300 }, (_none, n) => `+255755000${100 + n}`);
  const answers = await Promise.all(numbers.map((phone) => tryPin(phone, '1234')));
  // The set folds the 300 answers into their distinct values, so one refusal of another kind among
  // them would fail the test.
  expect(new Set(answers)).toEqual(new Set(['ACCOUNT_NOT_FOUND']));
  // The wrong PIN goes first on purpose. After a minute's wait one try is let in, and its miss
  // uses up that try, so the right PIN right behind it is refused. With the order turned round,
  // the guesser would be in.
  const next = async () => [await tryPin(PHONES.baraka, '0000'), await tryPin(PHONES.baraka, '1234')];
  expect(await next()).toEqual(['TOO_MANY_TRIES', 'TOO_MANY_TRIES']);
  await advance(MINUTE);
  expect(await next()).toEqual(['INVALID_PIN', 'TOO_MANY_TRIES']);
  // The slowdown falls on unknown devices; the phone that has opened the account before is not
  // held up by them.
  expect(await tryPin(BUYER, '1234', device)).toBe('signed in');
});

test('nobody gets a new PIN that strangers try first', async () => {
  const { headers } = await client.signIn(BUYER);
  // A refused change leaves the PIN as it was, so `currentPin` can stay 1234 through the whole
  // loop. Only the last call succeeds, and after it 1234 would no longer be right.
  const change = async (newPin: string) => {
    const pins = { newPin, confirmPin: newPin, currentPin: '1234' };
    return (await client.call('POST', '/api/pin-auth/change', pins, headers)).body.code ?? 'done';
  };
  for (const pin of ['1234', '1212', '1122', '0000', '7777']) expect(await change(pin)).toBe('PIN_EASY');
  // The same digits as in 1212 and 1122, but in an order that is accepted: the rule is about
  // patterns, not about how many different digits a PIN has.
  expect(await change('1221')).toBe('done');
});

test('who knows the ticket of a recovery cannot find out its number from many devices', async () => {
  await approveRecovery('+255655000009');
  const guess = async (phone: string) => {
    const body = {
      ...(await newDevice()),
      ticketNumber: 'VMR-123456',
      phone,
      pin: '4821',
      confirmPin: '4821',
    };
    return (await client.call('POST', '/api/pin-auth/recovery/complete', body)).body.code;
  };
  // The endings 0 to 4 never reach the agreed number, which ends in 9. Each guess comes from a new
  // device, and still the sixth is refused, although it is the right one.
  for (let end = 0; end < 5; end += 1)
    expect(await guess(`+25565500000${end}`)).toBe('RECOVERY_NOT_APPROVED');
  expect(await guess('+255655000009')).toBe('TOO_MANY_TRIES');
  await advance(MINUTE);
  expect(await guess('+255655000009')).toBeUndefined();
});

test('who knows a number and guesses PINs cannot lock its owner out', async () => {
  const { headers, device } = await client.signIn(BUYER);
  // No device is passed, so these are three strangers. Their lock must stop other unknown devices,
  // but neither the owner's open session nor a login from her known phone.
  for (let miss = 0; miss < 3; miss += 1) await tryPin(BUYER, '0000');
  expect(await tryPin(BUYER, '1234')).toBe('PIN_TEMPORARILY_LOCKED');
  expect((await client.call('POST', '/api/pin-auth/reauthenticate', { pin: '1234' }, headers)).status).toBe(
    200,
  );
  expect(await tryPin(BUYER, '1234', device)).toBe('signed in');
  // The owner's right PIN gives the others no new tries.
  expect(await tryPin(BUYER, '1234')).toBe('PIN_TEMPORARILY_LOCKED');
});

test('wrong PINs on a stolen phone lock that phone alone, at the sign-in as in the app', async () => {
  // Two sign-ins to the same account, each with its own device and session. One is then misused
  // and the other has to stay untouched by it.
  const [stolen, own] = [await client.signIn(BUYER), await client.signIn(BUYER)];
  const show = async ({ headers }: typeof own, pin: string) =>
    (await client.call('POST', '/api/pin-auth/reauthenticate', { pin }, headers)).body.code ?? 'right';
  // Three wrong PINs at the login and three in the app, all from the same phone. Afterwards both
  // ways in must refuse even the right PIN there.
  for (let miss = 0; miss < 3; miss += 1) {
    await tryPin(BUYER, '0000', stolen.device);
    await show(stolen, '0000');
  }
  expect([await tryPin(BUYER, '1234', stolen.device), await show(stolen, '1234')]).toEqual([
    'PIN_TEMPORARILY_LOCKED',
    'PIN_TEMPORARILY_LOCKED',
  ]);
  // The last try comes from a device that is new to the account. It gets in, so misses on a known
  // phone do not count against strangers either.
  expect([
    await tryPin(BUYER, '1234', own.device),
    await show(own, '1234'),
    await tryPin(BUYER, '1234'),
  ]).toEqual(['signed in', 'right', 'signed in']);
});

test('who knew the PIN of before, on however many phones, gets no more tries and does not lock the owner', async () => {
  const owner = await client.signIn(BUYER);
  const phones = [];
  // These phones sign in while 1234 is still right, which makes them known to the account. That is
  // the point of the test: having been let in once must not give each of them its own set of
  // guesses later.
  for (let phone = 0; phone < 14; phone += 1) phones.push((await client.signIn(BUYER)).device);
  const pins = { currentPin: '1234', newPin: '4821', confirmPin: '4821' };
  await client.call('POST', '/api/pin-auth/change', pins, owner.headers);
  await tryPin(BUYER, '4821', owner.device);

  const answers = [];
  for (const phone of phones) answers.push(await tryPin(BUYER, '1234', phone));
  // Each of the fourteen phones tries only once, so none could reach a lock of three by itself.
  // The last ones are locked all the same, which shows that the old PIN's phones are counted
  // together.
  expect(answers.slice(-2)).toEqual(['PIN_TEMPORARILY_LOCKED', 'PIN_TEMPORARILY_LOCKED']);
  const inApp = await client.call('POST', '/api/pin-auth/reauthenticate', { pin: '4821' }, owner.headers);
  expect([inApp.status, await tryPin(BUYER, '4821', owner.device)]).toEqual([200, 'signed in']);
});

test('others in the same mobile network cannot keep a phone out that has opened the account before', async () => {
  const { device } = await client.signIn(BUYER);
  // A lookup of a number without an account leaves a record in `guesses`. Directly after the reset
  // it is the one that the next line picks up.
  await client.call('POST', '/api/phone-aliases/lookup', { phone: '+255755000099' });
  const [network] = await client.records('guesses');
  // The id becomes one segment of a path, so characters such as a slash in it have to be encoded.
  const record = `/controls/documents/guesses/${encodeURIComponent(network.id)}`;
  // Closes the record until 2100, as if others had used up the tries there, without sending
  // hundreds of requests.
  await client.call('PATCH', record, { waitUntil: '2100-01-01T00:00:00.000Z' });
  const lookUp = async (from: object) =>
    (await client.call('POST', '/api/phone-aliases/lookup', { phone: BUYER, ...from })).status;
  // The same number is looked up twice; only the device that comes with it decides between 200 and
  // 429.
  expect([await lookUp(device), await lookUp(await newDevice())]).toEqual([200, 429]);
  expect(await tryPin(BUYER, '1234', device)).toBe('signed in');
  const newcomer = { ...(await newDevice()), phone: BUYER, pin: '1234' };
  const refused = (await client.call('POST', '/api/pin-auth/login', newcomer)).body;
  // Who has not mistyped anything reads where the wrong tries come from.
  expect(refused).toMatchObject({ code: 'TOO_MANY_TRIES', message: expect.stringContaining('mtandao wako') });
});

test('a temporary PIN opens only the way to a PIN of one’s own, and only for a while', async () => {
  // The stored PIN is a hash, so the test writes one made by the same function. The change route
  // refuses 1234 as easy in another test; with 7391 the refusal below can be about the PIN being
  // the same.
  await client.call('PATCH', '/controls/documents/credentials/salma', { pinHash: hashSecret('7391') });
  // Signs in before the owner does, with the same temporary PIN, and is kept for the end, where
  // its guesses are made.
  const other = await client.signIn(TEMPORARY, '7391');
  const { headers, device } = await client.signIn(TEMPORARY, '7391');
  expect((await client.call('GET', '/api/accounts/session', undefined, headers)).body.code).toBe(
    'PIN_CHANGE_REQUIRED',
  );

  const change = async (pin: string) =>
    (
      await client.call(
        'POST',
        '/api/pin-auth/temporary/change',
        { pin, confirmPin: pin, ...device },
        headers,
      )
    ).body;
  // Whoever gave out the temporary one would get in with it later.
  expect((await change('7391')).code).toBe('PIN_UNCHANGED');
  // The change answers with a new token, and the session opened from that one is no longer held at
  // PIN_CHANGE_REQUIRED.
  const own = await client.openCloud((await change('4821')).customToken);
  const account = await client.call('GET', '/api/accounts/session', undefined, own.headers);
  expect(account.body).toMatchObject({ id: 'salma', pinConfigured: true });
  // The same change may come again, since its answer can get lost; another one is somebody else's.
  expect((await change('4821')).customToken).toBeDefined();
  expect((await change('1112')).code).toBe('INVALID_PIN');
  // Another phone that came in with the temporary PIN is a stranger's: its guesses do not lock the owner out.
  for (let miss = 0; miss < 3; miss += 1) await tryPin(TEMPORARY, '0000', other.device);
  expect(await tryPin(TEMPORARY, '4821', device)).toBe('signed in');

  // Brings back the temporary PIN 1234, since the account has a PIN of its own by now. Eight days
  // later that PIN is refused although it is the right one.
  await client.call('POST', '/controls/reset');
  await advance(8 * 24 * 60 * MINUTE);
  expect(await tryPin(TEMPORARY, '1234')).toBe('TEMPORARY_PIN_EXPIRED');
});

describe('an account that others opened for its owner, or gave back', () => {
  const DAY = 24 * 60 * MINUTE;

  /** Signs in on a phone. `newPin` says that one has to be chosen there first. */
  const enter = async (phone: string, pin: string, known?: object) => {
    const device = known ?? (await newDevice());
    const { body } = await client.call('POST', '/api/pin-auth/login', { ...device, phone, pin });
    // There is no check for a refused login, so `enter` suits only PINs that are expected to get a
    // token.
    const { headers } = await client.openCloud(body.customToken);
    // Comparing with `true` turns a missing flag into `false`, so the tests can check for both
    // values exactly.
    return { device, headers, newPin: body.requiresPinChange === true };
  };
  // Returns the headers of the new session if the choice is accepted, otherwise the refusal code
  // as a string. Callers compare the result with a code or hand it on to `session`.
  const choose = async ({ device, headers }: Awaited<ReturnType<typeof enter>>, pin: string) => {
    const pins = { ...device, pin, confirmPin: pin };
    const { body } = await client.call('POST', '/api/pin-auth/temporary/change', pins, headers);
    return body.customToken ? (await client.openCloud(body.customToken)).headers : body.code;
  };
  const session = async (headers: Record<string, string>) =>
    (await client.call('GET', '/api/accounts/session', undefined, headers)).status;

  test('is the owner’s alone once a PIN was chosen on her phone, whatever the agent did in it before', async () => {
    const phone = '+255713555666';
    const neema = (await client.signIn(PHONES.neema)).headers;
    const newcomer = { fullName: 'Zuhura Ally', phone };
    const { startPin } = (await client.call('POST', '/api/agent-registration/mvp', newcomer, neema)).body;
    // The agent knows the start PIN and so can choose the first PIN before the owner does.
    const first = await choose(await enter(phone, startPin), '5831');
    const pins = { currentPin: '5831', newPin: '5832', confirmPin: '5832' };
    // An ordinary change must not pass for the owner's own choice. The next phone, on the line
    // below, is still let through the route for temporary PINs.
    await client.call('POST', '/api/pin-auth/change', pins, first);
    const agent = await choose(await enter(phone, '5832'), '5833');
    // From here on, things are put into the account that must be gone once the owner has chosen: a
    // phone that gets messages, a payout account and a code for signing in on the web.
    await client.call('POST', '/api/notifications/register-token', { token: 'agent' }, agent);
    const { id } = (await client.call('GET', '/api/accounts/session', undefined, agent)).body;
    const payout = { mode: 'mobile', accountNumber: '712000004' };
    await client.call('PUT', `/controls/documents/payout_profiles/${id}`, payout);
    await client.call('PATCH', `/controls/documents/users/${id}`, { payoutConfigured: true });
    const { code } = (await client.call('POST', '/controls/handoffs', { userId: id })).body;
    const handOff = { path: '/api/internal/vumaro-identity/web-handoff/redeem', body: { code } };
    expect((await client.call('POST', handOff.path, handOff.body)).body.code).toBe('PIN_REQUIRED');

    const hers = await enter(phone, '5833');
    const told = async () =>
      (await client.records('notifications')).filter(
        ({ userId, message }: Record<string, string>) =>
          userId === id && message!.startsWith('PIN yako imebadilishwa'),
      ).length;
    // Earlier PIN changes may have left such messages already, so the test compares with this
    // count and not with zero.
    const before = await told();
    // Both use the right PIN, but her session is held back with 403 until she chooses, while the
    // agent's still works. The choice below turns this round.
    expect([hers.newPin, await session(hers.headers), await session(agent)]).toEqual([true, 403, 200]);
    expect(await choose(hers, '5833')).toBe('PIN_UNCHANGED');
    const own = await choose(hers, '9071');
    // The answer may have got lost; whoever finds the phone makes no other choice.
    expect(await session(await choose(hers, '9071'))).toBe(200);
    expect(await choose(hers, '9072')).toBe('INVALID_PIN');

    // The choice of 9071 was sent twice and accepted twice, yet it is announced once. The agent's
    // session ends with it, and so do the push token and the payout setting.
    expect([await session(own), await session(agent), await told()]).toEqual([200, 401, before + 1]);
    expect((await client.call('POST', '/controls/push', { userId: id })).body.devices).toBe(0);
    const account = await client.call('GET', `/controls/documents/users/${id}`);
    expect(account.body.payoutConfigured).toBe(false);
    expect(await tryPin(phone, '5833')).toBe('INVALID_PIN');
  });

  test.each([
    {
      after: 'a PIN from an operator',
      phone: TEMPORARY as string,
      // The device that is passed in makes the first choice, so it is the one phone that should
      // not be asked again.
      begin: async (device: object) => choose(await enter(TEMPORARY, '1234', device), '4821'),
    },
    {
      after: 'a recovery',
      phone: '+255655000009',
      begin: async (device: object) => {
        await approveRecovery('+255655000009');
        const claim = { ticketNumber: 'VMR-123456', phone: '+255655000009', pin: '4821', confirmPin: '4821' };
        await client.call('POST', '/api/pin-auth/recovery/complete', { ...device, ...claim });
      },
    },
  ])('after $after, asks for a new PIN once on each phone, and a week later on none', async (way) => {
    const { phone } = way;
    const device = await newDevice();
    await way.begin(device);
    expect((await enter(phone, '4821', device)).newPin).toBe(false);
    // Without a known device this is a second phone. It gets in with the right PIN but has to
    // choose another one.
    const second = await enter(phone, '4821');
    expect(second.newPin).toBe(true);
    await choose(second, '4822');
    // The first phone comes twice, before and after the second. Neither the PIN changed elsewhere
    // nor a login in between makes a phone choose again.
    for (const known of [device, second.device, device]) {
      expect((await enter(phone, '4822', known)).newPin).toBe(false);
    }

    // One minute before the week is over, a new phone is still asked. The choice is then made
    // after the week has ended and must still be accepted, or somebody would be stuck halfway.
    // Only a phone that signs in after that is not asked.
    await advance(7 * DAY - MINUTE);
    const late = await enter(phone, '4822');
    expect(late.newPin).toBe(true);
    await advance(MINUTE);
    expect(await session(await choose(late, '4823'))).toBe(200);
    expect((await enter(phone, '4823')).newPin).toBe(false);
  });
});

test('an idle session asks for the PIN and nothing else; activity keeps it awake', async () => {
  const { headers } = await client.signIn(BUYER);
  const session = async () => (await client.call('GET', '/api/accounts/session', undefined, headers)).body;

  await advance(5 * 60 * MINUTE);
  // Without this call, ten hours would have passed since the sign-in at the check below. With it,
  // only five count.
  await client.call('POST', '/api/pin-auth/session/activity', undefined, headers);
  await advance(5 * 60 * MINUTE);
  expect((await session()).id).toBe('amina');

  // Makes eight hours since the last activity. The session was read three hours ago, so reading
  // alone does not keep it awake.
  await advance(3 * 60 * MINUTE);
  const refusal = await session();
  expect(refusal.code).toBe('SESSION_INACTIVITY_EXPIRED');
  // The same code is used after a PIN change elsewhere, and `pinChanged` tells the two apart. Here
  // nobody changed anything.
  expect(refusal.pinChanged).toBeUndefined();
  const read = (path: string) => client.call('GET', `/cloud/documents/${path}`, undefined, headers);
  expect((await read('users/amina')).body.code).toBe('SESSION_INACTIVITY_EXPIRED');
  expect((await read('system_config/public')).status).toBe(200);
  // Activity can prolong a session that is awake but cannot wake one that has expired; that takes
  // the PIN, after which the same headers work again.
  expect((await client.call('POST', '/api/pin-auth/session/activity', undefined, headers)).status).toBe(401);
  await client.call('POST', '/api/pin-auth/reauthenticate', { pin: '1234' }, headers);
  expect((await session()).id).toBe('amina');
});

test('a changed PIN locks the person’s other devices, not this one', async () => {
  const [here, there] = [await client.signIn(BUYER), await client.signIn(BUYER)];
  const pins = { newPin: '4821', confirmPin: '4821', currentPin: '1234' };
  await client.call('POST', '/api/pin-auth/change', pins, here.headers);

  expect((await client.call('GET', '/api/accounts/session', undefined, here.headers)).status).toBe(200);
  const other = await client.call('GET', '/api/accounts/session', undefined, there.headers);
  expect(other.body).toMatchObject({ code: 'SESSION_INACTIVITY_EXPIRED', pinChanged: true });
  const read = () => client.call('GET', '/cloud/documents/users/amina', undefined, there.headers);
  expect((await read()).status).toBe(401);
  // The other device keeps its session and needs only the new PIN, not a new login.
  await client.call('POST', '/api/pin-auth/reauthenticate', { pin: '4821' }, there.headers);
  expect((await read()).status).toBe(200);
});

test('an owner hears once of each new phone, second number and PIN, but not of the first phone', async () => {
  // Keeps the first sentence of each message, so the wording after it can change without breaking
  // the test.
  const told = async () => {
    const documents = await client.records('notifications');
    return documents
      .filter(({ userId, type }: Record<string, string>) => userId === 'amina' && type === 'system')
      .map(({ message }: Record<string, string>) => message!.split('.')[0]);
  };
  const owner = await client.signIn(BUYER);
  await tryPin(BUYER, '1234', owner.device);
  expect(await told()).toEqual([]);

  const { headers, device } = await client.signIn(BUYER);
  await tryPin(BUYER, '1234', device);
  const second = { ...device, phone: '+255754321098', pin: '1234' };
  for (let time = 0; time < 2; time += 1)
    await client.call('POST', '/api/pin-auth/secondary', second, headers);
  const pins = { newPin: '4821', confirmPin: '4821', currentPin: '1234' };
  // The second round still gives 1234 as the current PIN, which is 4821 by then. Whatever it is
  // answered, it must not bring a second message.
  for (let time = 0; time < 2; time += 1) await client.call('POST', '/api/pin-auth/change', pins, headers);
  expect(await told()).toEqual([
    'Akaunti yako imefunguliwa kwenye simu mpya',
    expect.stringMatching(/098 sasa inaweza kuingia kwenye akaunti yako$/),
    'PIN yako imebadilishwa',
  ]);
});

test('who has signed out on a phone is signed out there, and nowhere else', async () => {
  const [left, kept] = [await client.signIn(BUYER), await client.signIn(BUYER)];
  const { renewalToken } = left.cloud;
  // Sent without session headers: the renewal token alone says which session ends. It is useless
  // afterwards, and the headers already handed out stop working too.
  await client.call('POST', '/cloud/auth/sign-out', { renewalToken });
  expect((await client.call('POST', '/cloud/auth/renew', { renewalToken })).status).toBe(403);
  const session = async ({ headers }: typeof left) =>
    (await client.call('GET', '/api/accounts/session', undefined, headers)).status;
  expect([await session(left), await session(kept)]).toEqual([401, 200]);
});

test('a second number is set and removed once, however often it is asked for', async () => {
  const { headers, device } = await client.signIn(BUYER);
  const call = (method: string, path: string, body: object) =>
    client.call(method, `/api${path}`, body, headers);
  const set = async (phone: string) =>
    (await call('POST', '/pin-auth/secondary', { phone, pin: '1234', ...device })).body.code;
  const second = '+255754321098';
  // Asking again for a number that is already set is no error, because the first answer may have
  // been lost. The number of somebody else's account is refused.
  expect([await set(second), await set(second)]).toEqual([undefined, undefined]);
  expect(await set(PHONES.baraka)).toBe('PHONE_IN_USE');
  expect(await tryPin(second, '1234', device)).toBe('signed in');

  for (let time = 0; time < 2; time += 1) {
    // Removing what is already gone gives the same answer as the first time.
    const { body } = await call('DELETE', '/phone-aliases/secondary', { confirmed: true });
    expect(body).toEqual({ removed: true });
  }
  expect(await tryPin(second, '1234', device)).toBe('ACCOUNT_NOT_FOUND');
});

test('people with the same name can both register; one number or identity cannot twice', async () => {
  const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
  // The name, the wished username and the device are the same in each call, so only the phone and
  // the identity number can cause a 409.
  const register = async (phone: string, nidaNumber: string) => {
    const person = { fullName: 'Juma Ally', username: 'juma.ally', country: 'TZ', preferredLanguage: 'sw' };
    const body = { ...person, phone, nidaNumber, pin: '4821', confirmPin: '4821', ...device };
    return (await client.call('POST', '/api/pin-auth/register', body)).status;
  };
  expect(await register('+255655000001', '1'.repeat(20))).toBe(200);
  expect(await register('+255655000002', '2'.repeat(20))).toBe(200);
  expect(await register('+255655000002', '3'.repeat(20))).toBe(409);
  expect(await register('+255655000003', '1'.repeat(20))).toBe(409);

  const { headers } = await client.signIn('+255655000002', '4821');
  const { body } = await client.call('GET', '/api/accounts/session', undefined, headers);
  // The second person asked for `juma.ally` as well and was given a number behind it instead of a
  // refusal.
  expect(body).toMatchObject({ username: 'juma.ally2', registrationComplete: true, pinConfigured: true });
});

test('a recovered account is its owner’s alone: the phone of before opens and hears nothing any more', async () => {
  const lost = await client.signIn(BUYER);
  // Registers the lost phone for messages before the recovery, so that the count of zero devices
  // further down proves something.
  await client.call('POST', '/api/notifications/register-token', { token: 'lost' }, lost.headers);
  const newPhone = '+255655000009';
  await approveRecovery(newPhone);

  const device = await newDevice();
  const recover = async (phone: string, from = device) => {
    const body = { ...from, ticketNumber: 'VMR-123456', phone, pin: '4821', confirmPin: '4821' };
    return (await client.call('POST', '/api/pin-auth/recovery/complete', body)).body.code;
  };
  // Whoever guesses the ticket does not know the number that was agreed on.
  expect(await recover('+255655000008')).toBe('RECOVERY_NOT_APPROVED');
  expect(await recover(newPhone)).toBeUndefined();
  // The answer may have got lost on the way to this device, and to no other.
  expect(await recover(newPhone)).toBeUndefined();
  expect(await recover(newPhone, await newDevice())).toBe('RECOVERY_NOT_APPROVED');

  const { renewalToken } = lost.cloud;
  const closed = [
    await client.call('POST', '/api/pin-auth/reauthenticate', { pin: '4821' }, lost.headers),
    await client.call('GET', '/cloud/documents/users/amina', undefined, lost.headers),
    await client.call('POST', '/cloud/auth/renew', { renewalToken }),
  ];
  // In the order of the calls above: the PIN check, the document and the renewal. The first fails
  // although 4821 is the right PIN by now, so knowing it does not bring the old session back.
  expect(closed.map(({ status }) => status)).toEqual([401, 403, 403]);
  expect((await client.call('POST', '/controls/push', { userId: 'amina' })).body.devices).toBe(0);
  // Guesses from there lock out strangers, not the owner.
  for (let miss = 0; miss < 3; miss += 1) await tryPin(newPhone, '0000', lost.device);
  expect(await tryPin(newPhone, '4821', device)).toBe('signed in');
});

test('an account that is bound to one phone opens on no other', async () => {
  expect(await tryPin('+255712000015', '1234')).toBe('UNTRUSTED_DEVICE');
  // Keeps a real device but replaces its key. Amina's account is not bound to a phone here, so it
  // is the wrong key that is refused.
  const posing = { ...(await newDevice()), deviceKey: 'guessed' };
  expect(await tryPin(BUYER, '1234', posing)).toBe('UNTRUSTED_DEVICE');

  // After a recovery, it is bound to the phone on which it was given back.
  await client.call('PATCH', '/controls/documents/credentials/amina', { onlyDeviceId: 'lost' });
  await approveRecovery('+255755900100');
  const device = await newDevice();
  const claim = { ticketNumber: 'VMR-123456', phone: '+255755900100', pin: '4821', confirmPin: '4821' };
  await client.call('POST', '/api/pin-auth/recovery/complete', { ...device, ...claim });
  expect(await tryPin(claim.phone, '4821', device)).toBe('signed in');
  expect(await tryPin(claim.phone, '4821')).toBe('UNTRUSTED_DEVICE');
});

describe('the administrators’ panel', () => {
  // Gives 'open' if the answer carries no refusal code. The session headers and the panel token
  // are sent side by side, as the backend wants both to fit together.
  const refresh = async (headers: Record<string, string>, panelToken = '') =>
    (
      await client.call('POST', '/api/admin/panel/refresh', undefined, {
        ...headers,
        'X-Vumaro-Admin-Panel': panelToken,
      })
    ).body.code ?? 'open';

  const unlock = async (headers: Record<string, string>, password = 'vumaro-panel') =>
    (await client.call('POST', '/api/admin/panel/unlock', { password }, headers)).body;

  test('opens with its own password, for its owner alone, until it has not been used for a while', async () => {
    const [admin, editor] = [await client.signIn(ADMIN), await client.signIn(EDITOR)];
    expect(await refresh(admin.headers)).toBe('ADMIN_PANEL_SESSION_REQUIRED');
    expect((await unlock(admin.headers, '12345678')).code).toBe('ADMIN_PANEL_PASSWORD_INVALID');

    const { panelToken } = await unlock(admin.headers);
    expect(await refresh(admin.headers, panelToken)).toBe('open');
    // A valid token in the hands of another person, who has a session of her own, opens nothing.
    expect(await refresh(editor.headers, panelToken)).toBe('ADMIN_PANEL_SESSION_REQUIRED');
    await advance(16 * MINUTE);
    expect(await refresh(admin.headers, panelToken)).toBe('ADMIN_PANEL_SESSION_REQUIRED');
  });

  test('ends with the role', async () => {
    const { headers } = await client.signIn(ADMIN);
    const { panelToken } = await unlock(headers);
    // Takes the role away while the panel is open. The token is still fresh, so the refusal shows
    // that the role is looked up again at the refresh.
    await client.call('PATCH', '/controls/documents/users/rehema', { adminRole: null });
    expect(await refresh(headers, panelToken)).toBe('ADMIN_PERMISSION_DENIED');
  });

  test('cannot be guessed on by whoever changes the PIN', async () => {
    const { headers } = await client.signIn(ADMIN);
    // Five wrong passwords lock the panel. The PIN change afterwards succeeds but must not clear
    // that count, so even the right password is refused.
    for (let miss = 0; miss < 5; miss += 1) await unlock(headers, '12345678');
    const pins = { newPin: '4821', confirmPin: '4821', currentPin: '1234' };
    expect((await client.call('POST', '/api/pin-auth/change', pins, headers)).status).toBe(200);
    expect((await unlock(headers)).code).toBe('ADMIN_PANEL_LOCKED');
  });

  test('its password brings nobody past a new PIN, for others would stay in the account', async () => {
    // Puts the account into the state after a handover: the period runs until 2100 and no phone
    // has chosen a PIN yet.
    const handedOver = { until: '2100-01-01T00:00:00.000Z', chosenOn: [] };
    await client.call('PATCH', '/controls/documents/credentials/rehema', { handedOver });
    const device = await newDevice();
    for (let miss = 0; miss < 3; miss += 1) await tryPin(ADMIN, '0000', device);
    // The plain lock, not the ADMIN_PANEL_PASSWORD_REQUIRED that the next test gets on a known
    // phone.
    expect(await tryPin(ADMIN, '0000', device)).toBe('PIN_TEMPORARILY_LOCKED');
  });

  test('its password stands in for a PIN that is locked on the device, and on that device alone', async () => {
    const { device } = await client.signIn(ADMIN);
    // Strangers lock only themselves and are not offered the panel password. The known device
    // below has misses of its own, and there the offer comes, even with the right PIN.
    for (let miss = 0; miss < 3; miss += 1) await tryPin(ADMIN, '0000');
    expect(await tryPin(ADMIN, '0000')).toBe('PIN_TEMPORARILY_LOCKED');
    for (let miss = 0; miss < 3; miss += 1) await tryPin(ADMIN, '0000', device);
    const login = await client.call('POST', '/api/pin-auth/login', { ...device, phone: ADMIN, pin: '1234' });
    expect(login.body.code).toBe('ADMIN_PANEL_PASSWORD_REQUIRED');

    const proof = { challengeToken: login.body.challengeToken, password: 'vumaro-panel' };
    const other = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const complete = (from: object) =>
      client.call('POST', '/api/pin-auth/admin-emergency/complete', { ...proof, ...from });
    // The challenge belongs to the device that received it. This failed try does not use it up,
    // since the right device completes it next.
    expect((await complete(other)).body.code).toBe('ADMIN_EMERGENCY_DEVICE_MISMATCH');

    const { customToken, panelToken } = (await complete(device)).body;
    expect(await refresh((await client.openCloud(customToken)).headers, panelToken)).toBe('open');
    // The challenge works once; the same token, password and device are refused the second time.
    expect((await complete(device)).body.code).toBe('ADMIN_EMERGENCY_EXPIRED');
  });
});
