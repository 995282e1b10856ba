import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

const agent = async () => client.openPanel((await client.signIn(PHONES.rehema)).headers);

test('a case belongs to who asked and to the agents, and each message moves it on', async () => {
  const { amina, baraka } = await client.signInAll(['amina', 'baraka']);
  const rehema = await agent();
  const open = async (message: string) => {
    const headers = { ...amina, 'Idempotency-Key': 'one' };
    return (await client.call('POST', '/api/support/cases', { category: 'Payment', message }, headers)).body;
  };
  const { id, ticketNumber } = await open('Pesa haijafika.');
  expect((await open('Pesa haijafika bado.')).ticketNumber).toBe(ticketNumber);

  const path = `/api/support/cases/${id}`;
  const say = async (headers: Record<string, string>, message: string) => {
    const { status, body } = await client.call('POST', `${path}/messages`, { message }, headers);
    return status === 200 ? body.senderRole : body.code;
  };
  const status = async () =>
    (await client.call('GET', `${path}/messages`, undefined, amina)).body.case.status;
  const road = [
    await status(),
    await say(rehema, 'Tunaangalia.'),
    await status(),
    await say(amina, 'Asante.'),
    await status(),
    await say(baraka, 'Mimi pia!'),
    (await client.call('POST', `${path}/close`, {}, amina)).status,
    (await client.call('POST', `${path}/close`, {}, rehema)).status,
    await say(amina, 'Bado.'),
  ];
  expect(road).toEqual([
    'new',
    'admin',
    'answered',
    'user',
    'in_progress',
    'CASE_NOT_FOUND',
    403,
    200,
    'CASE_CLOSED',
  ]);

  const notices = (await client.call('GET', '/controls/documents/notifications')).body.documents;
  expect(
    notices
      .filter((notice: { supportCaseId?: string }) => notice.supportCaseId === id)
      .map((notice: { userId: string; type: string }) => `${notice.userId} ${notice.type}`),
  ).toEqual(['amina support_message', 'amina support_closed']);
});

describe('a lost account', () => {
  const NEW_PHONE = '+255755900100';
  const CHECKS = { reason: 'Amejibu maswali yote', verificationChecks: ['NIDA', 'Muamala wa mwisho'] };

  const raise = async (category: string, more = {}) =>
    (
      await client.call('POST', '/api/support/public/cases', {
        category,
        phone: PHONES.amina,
        name: 'Amina Mushi',
        message: 'Nimeibiwa simu yangu.',
        hasScreenshot: false,
        ...more,
      })
    ).body.ticketNumber as string;

  const signIn = async (phone: string, pin: string) => {
    const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const { body } = await client.call('POST', '/api/pin-auth/login', { ...device, phone, pin });
    return body.requiresPinChange ? 'new PIN first' : body.customToken ? 'in' : body.code;
  };

  test('comes back with an approved ticket and its new number, and with nothing else', async () => {
    const second = { id: '+255655000077', accountId: 'amina' };
    await client.call('PUT', `/controls/documents/secondary_phones/${second.id}`, second);
    const ticketNumber = await raise('Sina access na namba zangu', { newPhone: NEW_PHONE });
    const headers = await agent();
    const review = async (decision: string, by: Record<string, string> = headers) =>
      (
        await client.call(
          'POST',
          `/api/phone-aliases/admin/recovery/${ticketNumber}/review`,
          { ...CHECKS, accountId: 'amina', decision },
          by,
        )
      ).status;
    const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const complete = async () => {
      const claim = { ...device, ticketNumber, phone: NEW_PHONE, pin: '4821', confirmPin: '4821' };
      return (await client.call('POST', '/api/pin-auth/recovery/complete', claim)).body.code ?? 'done';
    };

    expect(await complete()).toBe('RECOVERY_NOT_APPROVED');
    expect(await review('APPROVE', (await client.signIn(PHONES.zawadi)).headers)).toBe(403);
    expect(await review('APPROVE')).toBe(200);
    expect(await review('REJECT')).toBe(200);
    expect(await complete()).toBe('RECOVERY_NOT_APPROVED');
    expect(await review('APPROVE')).toBe(200);
    expect(await complete()).toBe('done');
    expect([
      await signIn(NEW_PHONE, '4821'),
      await signIn(NEW_PHONE, '1234'),
      await signIn(PHONES.amina, '4821'),
      await signIn(second.id, '4821'),
    ]).toEqual(['in', 'INVALID_PIN', 'ACCOUNT_NOT_FOUND', 'ACCOUNT_NOT_FOUND']);
    expect(await review('REJECT')).toBe(409);
  });

  test('opens with a start key for a day, which replaces the forgotten PIN', async () => {
    const ticketNumber = await raise('Nimesahau PIN');
    const path = `/api/phone-aliases/admin/start-key/${ticketNumber}/issue`;
    const headers = await agent();
    const issue = async (rotate: boolean) =>
      (await client.call('POST', path, { ...CHECKS, rotate }, headers)).body;

    const first = await issue(false);
    expect((await issue(false)).code).toBe('START_KEY_LIVE');
    let second = await issue(true);
    // One time in ten thousand it is the same.
    while (second.startKey === first.startKey) second = await issue(true);
    expect([await signIn(PHONES.amina, '1234'), await signIn(PHONES.amina, first.startKey)]).toEqual([
      'INVALID_PIN',
      'INVALID_PIN',
    ]);
    expect(await signIn(PHONES.amina, second.startKey)).toBe('new PIN first');
    await client.call('POST', '/controls/clock', { advanceMs: 24 * 3600_000 });
    expect(await signIn(PHONES.amina, second.startKey)).toBe('TEMPORARY_PIN_EXPIRED');
  });
});
