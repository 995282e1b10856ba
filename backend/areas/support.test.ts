/*
 * Tests support cases and the ways back into a lost account, through HTTP calls to one backend
 * that starts once and is reset before each test. The first tests follow cases, their messages,
 * lists, notes and notices. Those on lost accounts begin with a ticket raised without signing in,
 * on which an agent issues a start key or approves a move to another number; the person then signs
 * in or completes the recovery. Control routes place records and move the clock, so days of
 * waiting pass at once.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * Signs in afresh at each call and opens the staff panel, giving headers with an agent's rights.
 * Tests ask for new ones after moving the clock.
 */
const agent = async () => client.openPanel((await client.signIn(PHONES.rehema)).headers);

test('a case belongs to who asked and to the agents, and each message moves it on', async () => {
  const { amina, baraka } = await client.signInAll(['amina', 'baraka']);
  const rehema = await agent();
  // The fixed idempotency key makes a second call a repeat of the first, even with another
  // message.
  const open = async (message: string) => {
    const headers = { ...amina, 'Idempotency-Key': 'one' };
    return (await client.call('POST', '/api/support/cases', { category: 'Payment', message }, headers)).body;
  };
  const { id, ticketNumber } = await open('Pesa haijafika.');
  // The repeat has other words but gets the first ticket back; no second case is opened.
  expect((await open('Pesa haijafika bado.')).ticketNumber).toBe(ticketNumber);

  const path = `/api/support/cases/${id}`;
  // Gives the sender's role, or the code of the refusal, so that successes and refusals can stand
  // in one list.
  const say = async (headers: Record<string, string>, message: string) => {
    const { status, body } = await client.call('POST', `${path}/messages`, { message }, headers);
    return status === 200 ? body.senderRole : body.code;
  };
  const status = async () =>
    (await client.call('GET', `${path}/messages`, undefined, amina)).body.case.status;
  // The entries are awaited one after the other, and each status is the result of the message
  // before it. Changing their order changes the expected list.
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
  // The agent's message makes the case answered, and the owner's reply sets it to in_progress.
  // Somebody else is told that there is no such case, while its owner may see it but gets 403 for
  // closing it. After the agent closes it, no message is taken.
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

  // Amina has read the answer; that it was closed only the agent has seen.
  await client.call('GET', `${path}/messages`, undefined, rehema);
  const notices = await client.records('notifications');
  // There are only two notices, for the agent's message and for the closing; her own message
  // brings her none. The agent's visit to the case must not mark hers as read.
  expect(notices.filter((notice: { supportCaseId?: string }) => notice.supportCaseId === id)).toEqual([
    expect.objectContaining({ userId: 'amina', type: 'support_message', read: true }),
    expect.objectContaining({ userId: 'amina', type: 'support_closed', read: false }),
  ]);
});

test('every message of a case stays when somebody else closes their account', async () => {
  const { amina, asha } = await client.signInAll(['amina', 'asha']);
  await client.call('POST', '/api/support/doctor/cases', { message: 'Nina ujauzito.' }, asha);
  const request = { category: 'Payment', message: 'Pesa haijafika.' };
  const { id } = (await client.call('POST', '/api/support/cases', request, amina)).body;
  // The account is closed between the first message and the later ones, so what is stored
  // afterwards must neither replace an earlier message nor disappear with the other person's case.
  await client.call('DELETE', '/api/accounts/me', undefined, asha);
  const path = `/api/support/cases/${id}/messages`;
  await client.call('POST', path, { message: 'Namba ya malipo ni QK77XY12.' }, amina);
  await client.call('POST', path, { message: 'Tunaangalia.' }, await agent());

  const { messages } = (await client.call('GET', path, undefined, amina)).body;
  expect(messages.map(({ message }: { message: string }) => message)).toEqual([
    'Pesa haijafika.',
    'Namba ya malipo ni QK77XY12.',
    'Tunaangalia.',
  ]);
});

test.each([
  ['/support/cases', 'support_cases', {}],
  ['/support/doctor/cases', 'support_cases', { caseType: 'health_doctor' }],
  ['/support/prelogin/cases', 'prelogin_cases', {}],
])(
  'what waits for the staff stands first in %s; people see their latest first',
  async (path, records, kind) => {
    // Writes the record directly, with the day as its last change. The four records thus have a
    // known order in time that differs from the order by status.
    const put = (id: string, status: string, day: number) =>
      client.call('PUT', `/controls/documents/${records}/${id}`, {
        ...kind,
        id,
        status,
        category: 'Payment',
        userId: 'asha',
        phone: PHONES.asha,
        updatedAt: `2031-01-0${day}T00:00:00.000Z`,
      });
    await put('asked', 'new', 1);
    await put('asks again', 'in_progress', 2);
    await put('answered', 'answered', 3);
    await put('closed', 'closed', 4);
    const idsFor = async (headers: Record<string, string>) => {
      const { cases } = (await client.call('GET', `/api${path}`, undefined, headers)).body;
      const ids: string[] = cases.map(({ id }: { id: string }) => id);
      // Leaves out cases that the backend holds besides these four.
      return ids.filter((id) => ['asked', 'asks again', 'answered', 'closed'].includes(id));
    };
    // New and in_progress wait for the staff, so days 2 and 1 come first; closed and answered
    // follow with days 4 and 3. Within each group the latest leads.
    expect(await idsFor(await agent())).toEqual(['asks again', 'asked', 'closed', 'answered']);
    // Only the two kinds opened by signed-in people are also checked from the person's side.
    if (records === 'prelogin_cases') return;
    const { headers } = await client.signIn(PHONES.asha);
    // For the person the status plays no part: the days simply run 4, 3, 2, 1.
    expect(await idsFor(headers)).toEqual(['closed', 'answered', 'asks again', 'asked']);
  },
);

test('what two of the support team write about a ticket stays, and no repeat adds anything', async () => {
  const rehema = await agent();
  const [{ id }] = (await client.call('GET', '/api/support/prelogin/cases', undefined, rehema)).body.cases;
  // Sends the new notes with those that the editor had on the screen, so the server can tell what
  // was added from what somebody else wrote meanwhile. Gives the notes as stored, or the code of
  // the refusal.
  const save = async (supportNotes: string, shownNotes: string) => {
    const change = { supportNotes, shownNotes };
    const reply = await client.call('PATCH', `/api/support/prelogin/cases/${id}`, change, rehema);
    return reply.body.case?.supportNotes ?? reply.body.code;
  };
  const before = 'Amepigiwa.';
  await client.call('PATCH', `/controls/documents/prelogin_cases/${id}`, { supportNotes: before });
  // Both have opened it by now.
  expect(await save('Amepigiwa. Hajibu.', before)).toBe('Amepigiwa. Hajibu.');
  const both = 'Amepigiwa. Hajibu.\nAnapatikana jioni.';
  // The second writer never saw the word that the first one added. Both additions are kept: the
  // first on its line, the other on a new line below.
  expect(await save('Amepigiwa.\nAnapatikana jioni.', before)).toBe(both);
  // A repeat of either save, with the same old text as its base, must leave the notes as they are.
  expect(await save('Amepigiwa.\nAnapatikana jioni.', before)).toBe(both);
  expect(await save('Amepigiwa. Hajibu.', before)).toBe(both);
  // So long a text does not fit together with the 37 characters already there, and is refused
  // rather than cut.
  expect(await save('x'.repeat(3990), before)).toBe('NOTES_FULL');
  // Here the writer has seen the current notes, so the text replaces them. Notes can be shortened
  // in this way only from their latest state.
  expect(await save('Imekwisha.', both)).toBe('Imekwisha.');
});

test('the notice of a doctor’s answer does not repeat it', async () => {
  const { amina } = await client.signInAll(['amina']);
  const { id } = (await client.call('POST', '/api/support/doctor/cases', { message: 'Nina homa.' }, amina))
    .body;
  await client.call('POST', `/api/support/cases/${id}/messages`, { message: 'Pima malaria.' }, await agent());
  const notices = await client.records('notifications');
  // The notice only says that there is a message to read; the medical answer itself must not
  // appear in it.
  expect(notices.find((notice: { supportCaseId?: string }) => notice.supportCaseId === id).message).toBe(
    'Una ujumbe mpya. Fungua Vumaro kuusoma.',
  );
});

describe('a lost account', () => {
  const NEW_PHONE = '+255755900100';
  const CHECKS = { reason: 'Amejibu maswali yote', verificationChecks: ['NIDA', 'Muamala wa mwisho'] };

  // Raises a ticket without signing in, for amina's number unless told otherwise: the extra fields
  // come last and win. Only the ticket number is returned, as that is what the later steps go by.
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

  // The staff routes for tickets go by the record's id, while people and the recovery routes use
  // the ticket number. Fails when there is no such ticket.
  const idOf = async (ticketNumber: string): Promise<string> =>
    (await client.records('prelogin_cases')).find(
      (ticket: { ticketNumber: string }) => ticket.ticketNumber === ticketNumber,
    ).id;

  const wait = (hours: number) => client.call('POST', '/controls/clock', { advanceMs: hours * 3600_000 });

  // Registers a new device each time, so it signs in as from a phone never seen before. The PIN
  // change is asked about first: an answer that demands one counts as that, not as being in.
  const signIn = async (phone: string, pin: string) => {
    const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const { body } = await client.call('POST', '/api/pin-auth/login', { ...device, phone, pin });
    return body.requiresPinChange ? 'new PIN first' : body.customToken ? 'in' : body.code;
  };

  // Returns the whole reply, with either the startKey or the code of a refusal. The rotate flag
  // asks to replace a key that is still live.
  const issueKey = async (ticketNumber: string, headers: Record<string, string>, rotate = false) =>
    (
      await client.call(
        'POST',
        `/api/phone-aliases/admin/start-key/${ticketNumber}/issue`,
        { ...CHECKS, rotate },
        headers,
      )
    ).body;

  // Approves the claim of a ticket to the given account; whether it succeeded is left to the
  // caller to check.
  const reviewClaim = async (ticketNumber: string, accountId: string, headers: Record<string, string>) =>
    (
      await client.call(
        'POST',
        `/api/phone-aliases/admin/recovery/${ticketNumber}/review`,
        { ...CHECKS, accountId, decision: 'APPROVE' },
        headers,
      )
    ).body;

  test('comes back with an approved ticket and its new number, and with nothing else', async () => {
    // A second number of the same account, there to show that the recovery ends sign-in by this
    // one as well.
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
    // Tries to finish the recovery and gives the code with its message, because the same code
    // explains itself differently from one stage to the next.
    const complete = async () => {
      const claim = { ...device, ticketNumber, phone: NEW_PHONE, pin: '4821', confirmPin: '4821' };
      const { code, message } = (await client.call('POST', '/api/pin-auth/recovery/complete', claim)).body;
      return code ? `${code}: ${message}` : 'done';
    };

    const path = `/api/support/prelogin/cases/${await idOf(ticketNumber)}`;
    // Nobody has decided yet, so the message says that the staff are not done. Once the ticket is
    // closed without approval, it tells the person to write again.
    expect(await complete()).toMatch(/^RECOVERY_NOT_APPROVED: Admin bado/);
    await client.call('PATCH', path, { status: 'closed' }, headers);
    expect(await complete()).toMatch(/^RECOVERY_NOT_APPROVED: .*Waandikie tena/);
    expect(await review('APPROVE', (await client.signIn(PHONES.zawadi)).headers)).toBe(403);
    // Each turn approves first and then takes it back. The earlier approval must count for nothing
    // after either of the two decisions.
    for (const decision of ['REJECT', 'NEEDS_MORE_INFORMATION']) {
      expect(await review('APPROVE')).toBe(200);
      expect(await review(decision)).toBe(200);
      expect(await complete()).toMatch(/^RECOVERY_NOT_APPROVED: .*Waandikie tena/);
    }
    expect(await review('APPROVE')).toBe(200);
    expect(await complete()).toMatch(/^RECOVERY_NOT_OPEN: .* baada ya saa 24/);
    await wait(23.5);
    // Approving again must not start the wait anew: 23.5 hours have passed, so 30 minutes remain
    // and not 24 hours.
    expect(await review('APPROVE', await agent())).toBe(200);
    expect(await complete()).toMatch(/^RECOVERY_NOT_OPEN: .* baada ya dakika 30/);
    // 23.5 + 0.5 makes the full 24 hours since the approval that still stands.
    await wait(0.5);
    expect(await complete()).toBe('done');
    // The new number opens the account with the PIN of the claim, which must then be changed. The
    // old PIN no longer works, and neither the first number nor the second leads to the account
    // any more.
    expect([
      await signIn(NEW_PHONE, '4821'),
      await signIn(NEW_PHONE, '1234'),
      await signIn(PHONES.amina, '4821'),
      await signIn(second.id, '4821'),
    ]).toEqual(['new PIN first', 'INVALID_PIN', 'ACCOUNT_NOT_FOUND', 'ACCOUNT_NOT_FOUND']);
    // A recovery that is done can no longer be turned down.
    expect(await review('REJECT', await agent())).toBe(409);
    const notices = await client.records('notifications');
    const warnings = notices.filter(({ type }: { type: string }) => type === 'account_recovery_approved');
    // One for each time that it was approved after it was turned down.
    expect(warnings).toHaveLength(3);
  });

  test('shows where its owner is reached to those alone who may give it back', async () => {
    await raise('Sina access na namba zangu', { newPhone: NEW_PHONE });
    const colleague = (await client.signIn(PHONES.zawadi)).headers;
    // This permission opens the tickets, but does not include accountRecovery.manage, on which the
    // new number depends.
    await client.call('PATCH', '/controls/documents/users/zawadi', { permissions: ['support.manage'] });
    const seenBy = async (headers: Record<string, string>) => {
      const { cases } = (await client.call('GET', '/api/support/prelogin/cases', undefined, headers)).body;
      const { id } = cases.find(({ phone }: { phone: string }) => phone === PHONES.amina);
      const one = await client.call('GET', `/api/support/prelogin/cases/${id}`, undefined, headers);
      // Searches the list and the single ticket as text, so the number is found in whatever field
      // it might appear.
      return JSON.stringify([cases, one.body]).includes(NEW_PHONE);
    };
    expect([await seenBy(await agent()), await seenBy(await client.openPanel(colleague))]).toEqual([
      true,
      false,
    ]);
  });

  test('shows what its owner knows to those alone who may give it back', async () => {
    const { call } = client;
    const rehema = await agent();
    const [daudis, aminas, lost] = [
      await raise('Nimesahau PIN', { phone: PHONES.daudi }),
      await raise('Nimesahau PIN'),
      await raise('Sina access na namba zangu', { newPhone: NEW_PHONE }),
    ];
    const colleague = await client.openPanel((await client.signIn(PHONES.zawadi)).headers);
    const permissions = ['support.manage', 'accountRecovery.manage'];
    await call('PATCH', '/controls/documents/users/zawadi', { permissions });
    // Reads the ticket as that person and gives only what it shows about the claimed account;
    // undefined when nothing is shown.
    const marks = async (ticketNumber: string, headers: Record<string, string>) => {
      const path = `/api/support/prelogin/cases/${await idOf(ticketNumber)}`;
      return (await call('GET', path, undefined, headers)).body.case.claimedAccount;
    };
    // Whoever could answer for a colleague of higher rank would have that one's rights.
    expect([await marks(daudis, rehema), await marks(daudis, colleague)]).toEqual([
      expect.objectContaining({ name: 'Daudi Lyimo' }),
      undefined,
    ]);

    await client.signIn(PHONES.amina);
    await call('PATCH', '/controls/documents/users/amina', { businessName: 'Duka la Amina' });
    // Later than any other deal here, so either of the next two would be shown as the last deal if
    // it counted. The expected lastDeal must not be theirs.
    const createdAt = '2100-01-01T00:00:00.000Z';
    // What others offer to her, and what they buy from her.
    const offered = { buyerId: 'amina', product: 'Redio', createdAt };
    const sold = { sellerId: 'amina', product: 'Redio', createdAt, paymentConfirmedAt: createdAt };
    await call('PUT', '/controls/documents/transactions/VM9999998', offered);
    await call('PUT', '/controls/documents/transactions/VM9999999', sold);
    // Gives the account a field registration, from which the agent's name and the date are
    // expected below.
    await call('PUT', '/controls/documents/field_registrations/amina', { agentId: 'neema', createdAt });
    const known = {
      name: 'Amina Mushi',
      businessName: 'Duka la Amina',
      lastActivityAt: expect.any(String),
      identityEnding: '0000',
      lastDeal: { product: expect.not.stringMatching('Redio'), createdAt: expect.any(String) },
      registered: { by: 'Neema Kimaro', createdAt },
    };
    // A forgotten PIN and a lost number show the same details to a colleague who has both
    // permissions.
    expect([await marks(aminas, colleague), await marks(lost, colleague)]).toEqual([known, known]);
  });

  test('opens with a start key for a day, which replaces the forgotten PIN', async () => {
    const ticketNumber = await raise('Nimesahau PIN');
    const headers = await agent();
    const issue = (rotate: boolean) => issueKey(ticketNumber, headers, rotate);

    const first = await issue(false);
    // While a key is live, a plain request gives no second one; replacing it has to be asked for
    // with rotate.
    expect((await issue(false)).code).toBe('START_KEY_LIVE');
    // The two keys must differ, since the first is then expected to be refused; the loop draws
    // again if they happen to match.
    let second = await issue(true);
    // One time in ten thousand it is the same.
    while (second.startKey === first.startKey) second = await issue(true);
    // The forgotten PIN stops working once a key is issued, and a replaced key stops with it.
    expect([await signIn(PHONES.amina, '1234'), await signIn(PHONES.amina, first.startKey)]).toEqual([
      'INVALID_PIN',
      'INVALID_PIN',
    ]);
    expect(await signIn(PHONES.amina, second.startKey)).toBe('new PIN first');
    await client.call('POST', '/controls/clock', { advanceMs: 24 * 3600_000 });
    // The PIN was never changed after the sign-in, so the key is still what opens the account, and
    // it ends after a day.
    expect(await signIn(PHONES.amina, second.startKey)).toBe('TEMPORARY_PIN_EXPIRED');
  });

  // The rows differ only in the payout number: details that pay to the number of the account stay,
  // others have to be set up again.
  test.each([
    { money: 'with the number that signs in', accountNumber: '712000002', left: true },
    { money: 'with another number', accountNumber: '755666777', left: false },
  ])('after a start key no phone of before counts, and payout details $money stay: $left', async (payout) => {
    const thief = await client.signIn(PHONES.baraka);
    // Registers the phone of before for push messages, so that the count of devices below shows
    // whether issuing the key removed it.
    await client.call('POST', '/api/notifications/register-token', { token: 'thief' }, thief.headers);
    const { accountNumber } = payout;
    await client.call('PATCH', '/controls/documents/payout_profiles/baraka', { accountNumber });

    const { startKey } = await issueKey(
      await raise('Nimesahau PIN', { phone: PHONES.baraka }),
      await agent(),
    );
    expect((await client.call('POST', '/controls/push', { userId: 'baraka' })).body.devices).toBe(0);
    const account = (await client.call('GET', '/controls/documents/users/baraka')).body;
    expect(account.payoutConfigured).toBe(payout.left);
    // Uses the device that was signed in before, with a PIN that is certainly not the key.
    const guess = { ...thief.device, phone: PHONES.baraka, pin: startKey === '0000' ? '1111' : '0000' };
    // Nine misses from the phone of before must not use up the key for the owner, who signs in
    // from another device.
    for (let miss = 0; miss < 9; miss += 1) await client.call('POST', '/api/pin-auth/login', guess);
    expect(await signIn(PHONES.baraka, startKey)).toBe('new PIN first');
  });

  test('strangers do not spoil a start key with a few wrong tries, but cannot go on until they guess it', async () => {
    const headers = await agent();
    const ticketNumber = await raise('Nimesahau PIN');
    const { startKey } = await issueKey(ticketNumber, headers);
    const wrong = startKey === '0000' ? '1111' : '0000';
    // Runs from 1 to 29, so 29 wrong tries are made, each answered as an ordinary wrong PIN.
    for (let miss = 1; miss < 30; miss += 1) expect(await signIn(PHONES.amina, wrong)).toBe('INVALID_PIN');
    expect(await signIn(PHONES.amina, startKey)).toBe('new PIN first');
    // The successful sign-in does not set the count back: the next miss is the thirtieth and ends
    // the key, so the right one is refused, too.
    expect([await signIn(PHONES.amina, wrong), await signIn(PHONES.amina, startKey)]).toEqual([
      'TEMPORARY_PIN_EXPIRED',
      'TEMPORARY_PIN_EXPIRED',
    ]);
    // No rotate is needed, because the spent key no longer counts as live. The new one works
    // although the misses came just before.
    const another = await issueKey(ticketNumber, headers);
    expect(await signIn(PHONES.amina, another.startKey)).toBe('new PIN first');
  });

  test('opens with a start key although the only phone that might sign in is lost', async () => {
    const phone = '+255712000015';
    // This account does not open from an unknown device even with its PIN. The start key is what
    // lets a new phone in.
    expect(await signIn(phone, '1234')).toBe('UNTRUSTED_DEVICE');
    const { startKey } = await issueKey(await raise('Nimesahau PIN', { phone }), await agent());
    expect(await signIn(phone, startKey)).toBe('new PIN first');
  });

  test('gets a start key for its first number alone, and one at a time', async () => {
    const headers = await agent();
    const second = { id: '+255655000077', accountId: 'amina' };
    await client.call('PUT', `/controls/documents/secondary_phones/${second.id}`, second);
    const onSecond = await raise('Nimesahau PIN', { phone: second.id });
    // The refusal names the owner and the first number, so the agent can see which number the
    // ticket should have been raised for.
    expect(await issueKey(onSecond, headers)).toMatchObject({
      code: 'SECOND_NUMBER',
      message: expect.stringMatching(/Amina Mushi.*\+255712000001/),
    });

    const [first, other] = [await raise('Nimesahau PIN'), await raise('Nimesahau PIN', { name: 'Amina M.' })];
    const { startKey } = await issueKey(first, headers);
    // Even rotate does not take over a key that was issued on another ticket. The message names
    // that ticket, so the agent knows where to look.
    const refused = await issueKey(other, headers, true);
    expect(refused).toMatchObject({ code: 'START_KEY_ELSEWHERE', message: expect.stringContaining(first) });
    // The key is issued for the first number only, but it opens the account by the second one as
    // well.
    expect(await signIn(second.id, startKey)).toBe('new PIN first');

    const path = `/api/support/prelogin/cases/${await idOf(first)}`;
    await client.call('PATCH', path, { status: 'closed' }, headers);
    // Closing the first ticket frees the account, and the other ticket can then have a key without
    // rotate.
    expect((await issueKey(other, headers)).startKey).toMatch(/^\d{4}$/);
  });

  test('comes back to an owner who only has its second number left', async () => {
    const second = { id: '+255655000077', accountId: 'amina' };
    await client.call('PUT', `/controls/documents/secondary_phones/${second.id}`, second);
    // The number asked for already belongs to the account as its second, which must not prevent
    // the move.
    const ticketNumber = await raise('Sina access na namba zangu', { newPhone: second.id });
    await reviewClaim(ticketNumber, 'amina', await agent());
    await wait(24);
    const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const claim = { ...device, ticketNumber, phone: second.id, pin: '4821', confirmPin: '4821' };
    await client.call('POST', '/api/pin-auth/recovery/complete', claim);
    // The second number has become the one that signs in, and the lost first number finds no
    // account.
    expect([await signIn(second.id, '4821'), await signIn(PHONES.amina, '4821')]).toEqual([
      'new PIN first',
      'ACCOUNT_NOT_FOUND',
    ]);
  });

  test('is given back by another administrator, and the Root Owner’s by nobody', async () => {
    const phone = '+255712000031';
    const fatuma = await client.openPanel((await client.signIn(phone)).headers);
    // An administrator cannot issue a key on a ticket about their own account.
    expect((await issueKey(await raise('Nimesahau PIN', { phone }), fatuma)).code).toBe('OWN_CASE');
    const forgotten = await raise('Nimesahau PIN', { phone: PHONES.rehema });
    const lost = await raise('Sina access na namba zangu', { phone: PHONES.rehema, newPhone: NEW_PHONE });
    // Tried by another administrator and by rehema herself. Both get the same refusal, for a start
    // key and for a recovery alike.
    for (const headers of [fatuma, await agent()]) {
      expect((await issueKey(forgotten, headers)).code).toBe('ROOT_OWNER_PROTECTED');
      expect((await reviewClaim(lost, 'rehema', headers)).code).toBe('ROOT_OWNER_PROTECTED');
    }
  });

  test('is given back for a week after the approval, and only while it exists', async () => {
    const headers = await agent();
    const ticketNumber = await raise('Sina access na namba zangu', {
      phone: PHONES.asha,
      newPhone: NEW_PHONE,
    });
    const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
    const claim = { ...device, ticketNumber, phone: NEW_PHONE, pin: '4821', confirmPin: '4821' };
    const complete = async () =>
      (await client.call('POST', '/api/pin-auth/recovery/complete', claim)).body.code ?? 'done';
    // Who waits for the approval presses again and again, and guesses nothing.
    for (let time = 0; time < 12; time += 1) expect(await complete()).toBe('RECOVERY_NOT_APPROVED');

    await reviewClaim(ticketNumber, 'asha', headers);
    await client.call('POST', '/controls/clock', { advanceMs: 7 * 24 * 3600_000 });
    // Seven days after the approval it no longer holds, though nobody has withdrawn it.
    expect(await complete()).toBe('RECOVERY_EXPIRED');
    const again = await agent();
    // A new approval on the same ticket replaces the lapsed one, so the next refusal is about the
    // deleted account and not about time.
    await reviewClaim(ticketNumber, 'asha', again);
    const asha = await client.signIn(PHONES.asha);
    await client.call('DELETE', '/api/accounts/me', undefined, asha.headers);
    expect(await complete()).toBe('RECOVERED_ACCOUNT_DELETED');
    // The refused claim must not have written its new number to the deleted account.
    const { phone } = (await client.call('GET', '/controls/documents/users/asha')).body;
    expect(phone).toBe('');
  });

  test.each(['a new number', 'a start key'])(
    'opens to nobody else whose claim was approved, once its owner has it back by %s',
    async (way) => {
      const headers = await agent();
      const claim = (newPhone: string) => raise('Sina access na namba zangu', { newPhone });
      const complete = async (ticketNumber: string, phone: string) => {
        const device = (await client.call('POST', '/api/pin-auth/device/bootstrap')).body;
        const proof = { ...device, ticketNumber, phone, pin: '4821', confirmPin: '4821' };
        return (await client.call('POST', '/api/pin-auth/recovery/complete', proof)).body.code ?? 'done';
      };
      // Two tickets claim the same account with different new numbers, and the thief's is approved
      // before the owner's.
      const [thief, owner] = [await claim('+255755900666'), await claim(NEW_PHONE)];
      await reviewClaim(thief, 'amina', headers);
      // A start key gives the account back at once; a new number needs an approval of its own and
      // the wait of 24 hours.
      if (way === 'a start key') await issueKey(await raise('Nimesahau PIN'), headers);
      else {
        await reviewClaim(owner, 'amina', headers);
        await wait(24);
        expect(await complete(owner, NEW_PHONE)).toBe('done');
      }
      // The thief's approval is void as soon as the owner is back. In the case of the start key no
      // time has passed, so the answer comes from that and not from the age of the approval.
      expect(await complete(thief, '+255755900666')).toBe('RECOVERY_EXPIRED');
    },
  );

  test('comes back to its number by a start key after somebody else has moved it to theirs', async () => {
    const { call } = client;
    const [phone, thiefs] = [PHONES.baraka, '+255755900666'];
    // The thief first goes the whole regular way: a claim, an approval, a day's wait and the move
    // of the account to the other number.
    const claim = await raise('Sina access na namba zangu', { phone, newPhone: thiefs });
    await reviewClaim(claim, 'baraka', await agent());
    await wait(24);
    const device = (await call('POST', '/api/pin-auth/device/bootstrap')).body;
    const proof = { ...device, ticketNumber: claim, phone: thiefs, pin: '4821', confirmPin: '4821' };
    await call('POST', '/api/pin-auth/recovery/complete', proof);
    // The payout details now point to the thief's number as well; the last check expects them not
    // to outlive the start key.
    const payout = { mode: 'mobile', accountNumber: '755900666' };
    await call('PUT', '/controls/documents/payout_profiles/baraka', payout);

    // The thief holds on to her number: with another account for a month, with this one until she comes.
    const take = async (on: object, who: string, pin: string) => {
      const { customToken } = (await call('POST', '/api/pin-auth/login', { ...on, phone: who, pin })).body;
      const signedIn = await client.openCloud(customToken);
      const second = { ...on, phone, pin };
      return (await call('POST', '/api/pin-auth/secondary', second, signedIn.headers)).body.code;
    };
    const another = (await call('POST', '/api/pin-auth/device/bootstrap')).body;
    // Another account cannot take a number that was moved away from its owner so recently, while
    // the account that it was moved from still may.
    expect(await take(another, PHONES.amina, '1234')).toBe('NUMBER_MOVED');
    expect(await take(device, thiefs, '4821')).toBeUndefined();

    const headers = await agent();
    const ticketNumber = await raise('Nimesahau PIN', { phone });
    const marks = async (of: string) => {
      const path = `/api/support/prelogin/cases/${await idOf(of)}`;
      return (await call('GET', path, undefined, headers)).body.case.claimedAccount;
    };
    // What the ticket on the old number must show: whose account it was and when it was moved, so
    // the agent can recognise the case.
    const moved = { name: 'Baraka Mwakalinga', movedAt: expect.any(String) };
    // Had it been the owner who moved it, only a call to the number of now would tell.
    expect(await marks(ticketNumber)).toMatchObject({ ...moved, movesFrom: thiefs });
    // That claim is done with: nothing is left to move.
    expect((await marks(claim)).movesFrom).toBeUndefined();
    const { startKey } = await issueKey(ticketNumber, headers);
    // The key puts the old number back and ends sign-in by the thief's, even though the old one
    // had been added as a second number meanwhile.
    expect([await signIn(phone, startKey), await signIn(thiefs, '4821')]).toEqual([
      'new PIN first',
      'ACCOUNT_NOT_FOUND',
    ]);
    const { payoutConfigured } = (await call('GET', '/controls/documents/users/baraka')).body;
    expect(payoutConfigured).toBe(false);
  });

  test('is reported by everybody who can sign in', async () => {
    // Neither person signs in before reporting. The second one asks for a number from another
    // country, and it must be accepted, too.
    const tickets = [
      await raise('PIN imefungwa', { phone: PHONES.wanjiru }),
      await raise('Sina access na namba zangu', { phone: PHONES.grace, newPhone: '+12025550199' }),
    ];
    expect(tickets).toEqual([expect.stringMatching(/^VMR-/), expect.stringMatching(/^VMR-/)]);
  });
});
