/*
 * Plays through the work of the administrators' team over a running backend: hiring and
 * dismissing, panel passwords, Super Admins, the switch of the security mode, and blocks on a
 * person's activities. Most steps boil a reply down to one word, 'done' or the code of the
 * refusal, so a test reads as a sequence of attempts. The backend is shared and reset before each
 * test, but within a test the order counts: later steps build on roles, tokens and passwords from
 * earlier ones.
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
 * Belongs to a Super Admin who is not the Root Owner, the one case in which the role alone is not
 * enough.
 */
const FATUMA = '+255712000031';
const because = { reason: 'The team has changed.' };

/**
 * Signs in anew and then opens the panel, so the headers carry both proofs. Tests keep them in
 * order to see later whether that panel was closed.
 */
async function panelOf(phone: string) {
  const { headers } = await client.signIn(phone);
  return client.openPanel(headers);
}

/**
 * Any status below 300 is 'done'. A refusal without a code gives undefined, which matches none of
 * the expected words and so fails the test.
 */
const codeOf = async (headers: Record<string, string>, method: string, path: string, body?: object) => {
  const reply = await client.call(method, `/api${path}`, body, headers);
  return reply.status < 300 ? 'done' : reply.body.code;
};

test('a person is hired, works with what the role permits, and loses the panel with the role', async () => {
  const rehema = await panelOf(PHONES.rehema);
  // The number is in its local form, as somebody would type it, and must still lead to the
  // account.
  const hire = { phone: '0712000001', role: 'editor', password: 'siri-ya-amina', ...because };
  expect(await codeOf(rehema, 'POST', '/admin/roles', { ...hire, phone: '0799999999' })).toBe(
    'USER_NOT_FOUND',
  );
  expect(await codeOf(rehema, 'POST', '/admin/roles', hire)).toBe('done');
  // Hiring is not repeatable: the second attempt is refused, where a second dismissal would pass.
  expect(await codeOf(rehema, 'POST', '/admin/roles', hire)).toBe('ALREADY_ADMIN');

  const { headers } = await client.signIn(PHONES.amina);
  // The password given at hiring opens the panel. The token is put into the headers by hand, to be
  // tried again after each change of role.
  const unlocked = await client.call('POST', '/api/admin/panel/unlock', { password: hire.password }, headers);
  const amina = { ...headers, 'X-Vumaro-Admin-Panel': unlocked.body.panelToken };
  // The panel is open, but an editor's permissions do not include managing the team.
  expect(await codeOf(amina, 'GET', '/admin/roles')).toBe('ADMIN_PERMISSION_DENIED');

  expect(await codeOf(rehema, 'PATCH', '/admin/roles/amina', { role: 'admin', ...because })).toBe('done');
  // The new role would permit this; the old token no longer does, since a change of role closes
  // the panel.
  expect(await codeOf(amina, 'GET', '/admin/roles')).toBe('ADMIN_PANEL_SESSION_REQUIRED');
  expect(await codeOf(rehema, 'DELETE', '/admin/roles/amina', because)).toBe('done');
  // The token is as dead as before, yet the answer is now about the permission: that is looked at
  // before the panel session.
  expect(await codeOf(amina, 'GET', '/admin/roles')).toBe('ADMIN_PERMISSION_DENIED');

  const { body } = await client.call('GET', '/api/admin/audit-logs', undefined, rehema);
  // Newest first, so the three acts appear in reverse.
  expect(body.logs.slice(0, 3)).toMatchObject([
    { action: 'REMOVE_ROLES', targetId: 'amina' },
    { action: 'UPDATE_ROLES', targetId: 'amina' },
    { action: 'ROLES', targetId: 'amina' },
  ]);
});

test('a panel password opens as it was typed, and stands in for a PIN only once its owner has chosen it', async () => {
  const rehema = await panelOf(PHONES.rehema);
  // The spaces at both ends belong to the password.
  const given = ' siri ya daudi ';
  const change = (headers: Record<string, string>, password: string) =>
    codeOf(headers, 'PATCH', '/admin/roles/daudi/password', { password, ...because });
  const { headers, device } = await client.signIn(PHONES.daudi);
  const unlock = async (password: string) =>
    (await client.call('POST', '/api/admin/panel/unlock', { password }, headers)).body;
  const signIn = async (pin: string) =>
    (await client.call('POST', '/api/pin-auth/login', { ...device, phone: PHONES.daudi, pin })).body;

  expect(await change(rehema, given)).toBe('done');
  // Without its spaces the password is a different one and must not open the panel.
  expect((await unlock(given.trim())).code).toBe('ADMIN_PANEL_PASSWORD_INVALID');
  const { panelToken } = await unlock(given);
  // Three wrong PINs lock the sign-in, so that even the right one is refused next. No other way in
  // is offered, because a colleague chose the panel password.
  for (let miss = 0; miss < 3; miss += 1) await signIn('0000');
  expect((await signIn('1234')).code).toBe('PIN_TEMPORARILY_LOCKED');

  // The same endpoint, now called by the person concerned, which makes the password their own
  // choice.
  expect(await change({ ...headers, 'X-Vumaro-Admin-Panel': panelToken }, 'yangu mwenyewe')).toBe('done');
  // Tolerance runs one way: a space too many at the end is accepted, while spaces missing from the
  // password were not.
  expect((await unlock('yangu mwenyewe ')).panelToken).toBeTruthy();
  // The PIN is still locked, but now the panel password is asked for instead, along with a token
  // for the next step.
  const { code, challengeToken } = await signIn('1234');
  expect(code).toBe('ADMIN_PANEL_PASSWORD_REQUIRED');
  // Whoever has got this far cannot go on with a password that they set meanwhile.
  expect(await change(rehema, given)).toBe('done');
  const proof = { ...device, challengeToken, password: given };
  // The password sent here is the current one, so the refusal can only come from its being set
  // after the challenge began.
  expect(await codeOf({}, 'POST', '/pin-auth/admin-emergency/complete', proof)).toBe(
    'ADMIN_EMERGENCY_EXPIRED',
  );
});

test('only the Root Owner makes and unmakes Super Admins, after the wait', async () => {
  const rehema = await panelOf(PHONES.rehema);
  const fatuma = await panelOf(FATUMA);
  const promote = '/admin/roles/zawadi/super-admin-promotion';
  // A Super Admin's panel and permission do not suffice for this.
  expect(await codeOf(fatuma, 'POST', `${promote}/request`, because)).toBe('ADMIN_ROLE_PROTECTED');
  expect(await codeOf(rehema, 'POST', `${promote}/request`, because)).toBe('done');
  // Seven days have to pass after the request, so an activation right away comes too early.
  expect(await codeOf(rehema, 'POST', `${promote}/activate`, because)).toBe('STILL_COOLING');

  // Opened before the activation, to show below that becoming a Super Admin closes the panel, too.
  const daudi = await panelOf(PHONES.daudi);
  // This promotion comes with the initial data, and its wait ended a day ago.
  expect(await codeOf(rehema, 'POST', '/admin/roles/daudi/super-admin-promotion/activate', because)).toBe(
    'done',
  );
  expect(await codeOf(daudi, 'GET', '/admin/roles')).toBe('ADMIN_PANEL_SESSION_REQUIRED');

  // The Root Owner is protected from both acts. The removal then hits the person promoted just
  // above, so it depends on that activation.
  for (const act of ['demote', 'remove']) {
    const path = (uid: string) => `/admin/roles/${uid}/super-admin/${act}`;
    // Only the demotion reads the role; the removal ignores it.
    const body = { role: 'admin', ...because };
    expect(await codeOf(rehema, 'POST', path('rehema'), body)).toBe('ADMIN_ROLE_PROTECTED');
    expect(await codeOf(rehema, 'POST', path(act === 'demote' ? 'fatuma' : 'daudi'), body)).toBe('done');
  }
  expect(await codeOf(rehema, 'DELETE', '/accounts/me')).toBe('ROOT_OWNER_PROTECTED');
});

test('the way back from live security takes two proofs, each good for one act', async () => {
  const rehema = await panelOf(PHONES.rehema);
  const act = (name: string, body: object, token = '') =>
    codeOf({ ...rehema, 'X-Vumaro-Admin-Step-Up': token }, 'POST', `/security-environment/admin/${name}`, {
      reason: 'A drill of the whole team.',
      ...body,
    });
  // Fetches the authenticator's current code from the test controls and trades it for a token that
  // proves one act.
  async function proof() {
    const { body } = await client.call('GET', '/controls/authenticator/rehema');
    const reply = await client.call('POST', '/api/admin/mfa/verify', { code: body.code }, rehema);
    return reply.body.stepUpToken as string;
  }
  const request = { confirmation: 'REQUEST SECURITY DOWNGRADE' };

  expect(await act('activate', { confirmation: 'ACTIVATE LIVE SECURITY' })).toBe('done');
  // Going live took no proof, but the first step back does.
  expect(await act('downgrade/request', request)).toBe('ADMIN_MFA_REQUIRED');
  const token = await proof();
  expect(await act('downgrade/request', request, token)).toBe('done');
  const { body: pending } = await client.call('GET', '/api/security-environment/admin', undefined, rehema);
  // While the request is pending, the strict rules stay in force.
  expect(pending).toMatchObject({ mode: 'live_pending', environment: { enforcementMode: 'live_locked' } });

  // The id ties the approval to this very request.
  const approve = {
    transitionId: pending.environment.transitionId,
    confirmation: 'CONFIRM SECURITY DOWNGRADE',
  };
  // The token was spent on the request and cannot approve it as well.
  expect(await act('downgrade/approve', approve, token)).toBe('ADMIN_MFA_REQUIRED');
  expect(await act('downgrade/approve', approve, await proof())).toBe('done');
  const { body: after } = await client.call('GET', '/api/security-environment/admin', undefined, rehema);
  expect(after.mode).toBe('preview');
});

test('what is closed for one person or for all is refused with words, and nobody else feels it', async () => {
  const rehema = await panelOf(PHONES.rehema);
  const { headers: amina } = await client.signIn(PHONES.amina);
  const { headers: baraka } = await client.signIn(PHONES.baraka);
  const block = (changes: object) =>
    codeOf(rehema, 'PATCH', '/accounts/admin/users/amina/activity-controls', changes);

  expect(await block({ createOrderBlocked: true, reason: '' })).toBe('REASON_REQUIRED');
  expect(await block({ createOrderBlocked: true, reason: 'Fraud' })).toBe('done');
  expect(await codeOf(amina, 'POST', '/transactions', {})).toBe('ACTIVITY_BLOCKED');
  // The empty body is deliberate: INVALID_REQUEST means that the call got past the blocks and
  // failed only on its content, so nothing has to be ordered to see that the way is open.
  expect(await codeOf(baraka, 'POST', '/transactions', {})).toBe('INVALID_REQUEST');
  // Lifting a block needs no reason, while setting one does.
  expect(await block({ createOrderBlocked: false })).toBe('done');
  expect(await codeOf(amina, 'POST', '/transactions', {})).toBe('INVALID_REQUEST');

  const maintenance = (maintenanceMode: boolean) =>
    codeOf(rehema, 'PATCH', '/settings/service-controls', { maintenanceMode });
  await maintenance(true);
  expect(await codeOf(amina, 'POST', '/transactions', {})).toBe('MAINTENANCE_MODE');
  // Maintenance stops the order but not this reading, and the administrator can still end it
  // below.
  expect(await codeOf(amina, 'GET', '/settings/launch-mode')).toBe('done');
  await client.signIn(PHONES.baraka);
  await maintenance(false);
  expect(await codeOf(amina, 'POST', '/transactions', {})).toBe('INVALID_REQUEST');
});

test('each block of a person keeps its own reason, whatever a colleague does about the others', async () => {
  const rehema = await panelOf(PHONES.rehema);
  const change = async (body: object) => {
    const path = '/api/accounts/admin/users/juma/activity-controls';
    const { user } = (await client.call('PATCH', path, body, rehema)).body;
    // Reasons in a fixed order: payouts, orders, opening a shop. An empty text stands for no
    // block.
    return [user.payoutBlockReason, user.createOrderBlockReason, user.shopCreationBlockReason];
  };
  await change({ payoutBlocked: true, reason: 'Anashukiwa' });
  expect(await change({ createOrderBlocked: true, reason: 'Halipi' })).toEqual(['Anashukiwa', 'Halipi', '']);
  // A change without content must not wipe the reasons.
  expect(await change({})).toEqual(['Anashukiwa', 'Halipi', '']);
  // A reason sent alone goes to the blocks that are in force, and not to the third, which is not
  // set.
  expect(await change({ reason: 'Ulaghai' })).toEqual(['Ulaghai', 'Ulaghai', '']);
  // Lifting a block clears its reason, even though the same call brings one.
  expect(await change({ createOrderBlocked: false, reason: 'Ulaghai' })).toEqual(['Ulaghai', '', '']);
});

test('whoever is stopped hears of it once, and of what was stopped', async () => {
  const rehema = await panelOf(PHONES.rehema);
  await client.call('GET', '/api/partners/me', undefined, (await client.signIn(PHONES.baraka)).headers);
  // Makes a new proof for every request, because a used one is refused.
  const prove = async () => {
    const { code } = (await client.call('GET', '/controls/authenticator/rehema')).body;
    const { body } = await client.call('POST', '/api/admin/mfa/verify', { code }, rehema);
    return { ...rehema, 'X-Vumaro-Admin-Step-Up': body.stepUpToken };
  };
  // Five acts against three people. The last removes an agent who was already stopped by the act
  // before, so it has nothing new to tell.
  const acts = [
    ['PATCH', '/admin/partners/baraka/status', { status: 'suspended', ...because }],
    ['PATCH', '/accounts/admin/users/baraka/activity-controls', { payoutBlocked: true, ...because }],
    ['PATCH', '/deliveries/admin/agents/juma', { status: 'inactive' }],
    ['PATCH', '/agent-registration/admin/agents/neema', { status: 'inactive' }],
    ['DELETE', '/agent-registration/admin/agents/neema', because],
  ] as const;
  for (const [method, path, body] of acts) {
    // The first answer may have been lost.
    for (let press = 0; press < 2; press++)
      expect(await codeOf(await prove(), method, path, body)).toBe('done');
  }
  const told = (await client.records('notifications'))
    .filter(({ type }: { type: string }) => type === 'activity_stopped')
    .map(({ userId, message }: { userId: string; message: string }) => [userId, message]);
  // Ten requests, four notices. Sorting compares each pair as one text, so the person comes first
  // and then the message, which puts the payout notice before the one about the partner programme.
  expect(told.sort()).toEqual([
    ['baraka', expect.stringMatching(/^Malipo ya mapato yako yamezuiwa.*Kituo cha Msaada/)],
    ['baraka', expect.stringMatching(/Partner Program.*Kituo cha Msaada/)],
    ['juma', expect.stringMatching(/seller hawezi kukuchagua.*Kituo cha Msaada/)],
    ['neema', expect.stringMatching(/kusajili watu.*Kituo cha Msaada/)],
  ]);
});
