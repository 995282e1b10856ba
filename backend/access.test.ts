/*
 * Sends the REST calls that the areas declare to a started back end and checks who gets past its
 * door. The list of calls is not kept by hand: the areas are installed into a recording service,
 * and what they declare is then sent with no token, a forged one, a temporary PIN, an idle
 * session, a closed panel or a single permission. A call counts as open when the code in its
 * answer is not the refusal expected for that caller. The tests share one back end and one client,
 * and nothing here resets them in between.
 */
import { SignJWT } from 'jose';
import { ADMIN_PERMISSIONS, type AdminPermission } from '@/rules/adminPermissions';
import { areas } from './areas';
import type { Access, Method, Rules, Service } from './core/service';
import type { Backend } from './server';
import { PHONES, startForTest, type TestClient } from './testClient';

/**
 * The name keeps the path as declared, to be compared with the lists below; the path has its
 * parameters filled in, to be sent.
 */
type Declared = { name: string; method: Method; path: string; access: Access };

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  // The client is taken out by name; what remains is kept as the back end, whose close() ends the
  // run.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());

/** Every REST call that the areas answer. */
function everyCall(): Declared[] {
  const calls: Declared[] = [];
  // A parameter becomes the letter x: /courses/public-demo/:id/session is sent as
  // /courses/public-demo/x/session. That x names no real record does not matter, since only the
  // door's refusal is looked for.
  const rest = (method: Method, path: string, { access }: Rules) =>
    calls.push({ name: `${method} ${path}`, method, path: path.replace(/:\w+/g, 'x'), access });
  // Whatever else an area does with the service at its start, it does with nothing.
  const nothing: object = new Proxy(() => nothing, { get: () => nothing, apply: () => nothing });
  // Only "rest" records. Reading any other property gives an object that can itself be read and
  // called without end, so an install that also uses the store or the clock runs through.
  const service = new Proxy({}, { get: (_target, name) => (name === 'rest' ? rest : nothing) });
  for (const area of areas) area.install(service as Service);
  return calls;
}

/** The calls that get past the door, whatever is said to them behind it. */
async function answered(calls: Declared[], headers: Record<string, string>, refusals: string[]) {
  // Names are gathered in the order in which the areas declare their calls, and the lists they are
  // compared with must keep that order.
  const open: string[] = [];
  for (const { name, method, path } of calls) {
    const { body } = await client.call(method, `/api${path}`, method === 'GET' ? undefined : {}, headers);
    // A success has no refusal code and counts as open. So does a refusal with an unexpected code,
    // which means that a door closed for the wrong reason fails the test too.
    if (!refusals.includes(body?.code)) open.push(name);
  }
  return open;
}

/**
 * A new public call belongs here, at the place where its area declares it. A call missing here
 * that answers strangers fails the test.
 */
const OPEN_TO_ALL = [
  'POST /accounts/availability',
  'POST /accounts/referral-code',
  'POST /phone-aliases/lookup',
  'POST /phone-aliases/suggestions',
  'POST /pin-auth/device/bootstrap',
  'POST /pin-auth/register',
  'POST /pin-auth/login',
  'POST /pin-auth/admin-emergency/complete',
  'POST /pin-auth/recovery/complete',
  'POST /internal/vumaro-identity/web-handoff/redeem',
  'GET /settings/feature-availability',
  'GET /settings/tesoka-status',
  'GET /settings/delivery-service-status',
  'GET /settings/shops-service-status',
  'GET /settings/marketplace-feature-status',
  'GET /v1/settings/cms-content/bundle',
  'GET /v1/settings/cms-content/languages',
  'GET /public-demos/course',
  'POST /public-demos/book/access',
  'POST /courses/public-demo/:id/session',
  'GET /courses/public-demo/:id/session',
  'POST /courses/public-demo/:id/lessons/:lesson/playback',
  'GET /courses/public-demo/:id/lessons/:lesson/learning',
  'POST /courses/public-demo/:id/lessons/:lesson/resources/:resource/download',
  'POST /courses/public-demo/:id/progress',
  'POST /courses/public-demo/:id/lessons/:lesson/quiz/submit',
  'POST /courses/public-demo/:id/certificate/issue',
  'POST /courses/public-demo/:id/certificate/download',
  'GET /ai-support/status',
  'POST /ai-support/public/message',
  'POST /support/public/cases',
  'POST /support/public/cases/:ticketNumber/screenshot',
];

test('only what signing in takes is open to strangers, forged tokens, temporary PINs and idle sessions', async () => {
  const calls = everyCall();
  // It has a subject, an audience and a time still to run, but is signed with a key made up here.
  const forged = await new SignJWT({ sid: 'x' })
    .setProtectedHeader({ alg: 'HS256' })
    .setSubject('uid-rehema')
    .setAudience('id')
    .setExpirationTime('1h')
    .sign(new Uint8Array(32));
  expect(await answered(calls, {}, ['AUTH_REQUIRED'])).toEqual(OPEN_TO_ALL);
  const withForged = { Authorization: `Bearer ${forged}` };
  // The same list again: a bad token closes nothing that is open without one.
  expect(await answered(calls, withForged, ['AUTH_TOKEN_INVALID'])).toEqual(OPEN_TO_ALL);

  // Public calls are left out from here on, as the two states below are about people who are
  // signed in.
  const closed = calls.filter(({ access }) => access !== 'public');
  // Her PIN is a temporary one, so the session may do no more than replace it and take the phone
  // off the notifications.
  const temporary = await client.signIn(PHONES.salma);
  expect(await answered(closed, temporary.headers, ['PIN_CHANGE_REQUIRED'])).toEqual([
    'POST /pin-auth/temporary/change',
    'POST /notifications/remove-token',
  ]);

  const { headers } = await client.signIn(PHONES.rehema);
  // The session is made idle after signing in, so the headers already in hand are those of an
  // expired session.
  await client.call('POST', '/controls/session-expired', { userId: 'rehema' });
  expect(await answered(closed, headers, ['SESSION_INACTIVITY_EXPIRED'])).toEqual([
    'POST /pin-auth/reauthenticate',
    'POST /notifications/remove-token',
  ]);
});

test('administrators’ calls need the open panel', async () => {
  const ofAdministrators = everyCall().filter(({ access }) => access === 'admin');
  // Signed in, but without openPanel: the session alone must not be enough for a single one of
  // these calls.
  const closedPanel = await client.signIn(PHONES.daudi);
  expect(await answered(ofAdministrators, closedPanel.headers, ['ADMIN_PANEL_SESSION_REQUIRED'])).toEqual([]);
});

/** What the calls behind each permission are about. */
const DESKS: Record<AdminPermission, RegExp> = {
  'users.view': /^\w+ \/accounts\/admin\/users/,
  'shops.approve': /^\w+ \/shops\/admin\//,
  'agents.manage': /^\w+ \/(deliveries|agent-registration)\/admin\/agents/,
  'transactions.view': /^GET \/(transactions\/admin|deliveries\/admin\/all|analytics\/admin\/report)$/,
  'admin_roles.manage': /^\w+ \/admin\/roles/,
  'audit_logs.view': /^GET \/admin\/audit-logs$/,
  'disputes.handle': /^GET \/disputes$/,
  'disputes.decide': /^POST \/disputes\/:id\/decision$/,
  'support.manage': /^\w+ \/support\//,
  'accountRecovery.manage': /^POST \/phone-aliases\/admin\//,
  'payouts.view': /^(GET \/(seller|agent)-earnings\/admin$|\w+ \/admin\/partners)/,
  'payouts.authorise': /^\w+ \/((seller|agent)-earnings\/admin|recovery)\//,
  'system_controls.edit': /^(GET \/security-environment|\w+ \/settings)\//,
  'courses.review': /^(GET \/courses\/admin|POST \/courses\/admin\/.*\/(playback|download|ai-rescan)$)/,
  // Each of these lets one decision through, and only together with the review.
  'courses.suspend': /^$/,
  'courses.remove': /^$/,
  'courses.restore': /^$/,
};

test('administrators’ calls answer nobody without their permission', async () => {
  const editor = await client.signIn(PHONES.zawadi);
  const withPanel = await client.openPanel(editor.headers);
  // No pattern in DESKS covers these two, so they would stand out under whichever permission is
  // being tried.
  const open = ['/admin/panel/refresh', '/admin/mfa/verify'];
  const calls = everyCall().filter(({ access, path }) => access === 'admin' && !open.includes(path));
  for (const permission of ADMIN_PERMISSIONS) {
    // The permissions are replaced by this one while the panel's headers stay the same, so the
    // change has to count without signing in again.
    await client.call('PATCH', '/controls/documents/users/zawadi', { permissions: [permission] });
    const names = await answered(calls, withPanel, ['ADMIN_PERMISSION_DENIED']);
    // With 'audit_logs.view' this leaves only GET /admin/audit-logs. The pattern /^$/ fits no
    // name, so such a permission must open nothing by itself.
    const behind = calls.map(({ name }) => name).filter((name) => DESKS[permission].test(name));
    // The permission leads both lists so that a failure shows which one it was. A call that asks
    // for no permission would turn up in each round and fail here.
    expect([permission, ...names]).toEqual([permission, ...behind]);
  }
});
