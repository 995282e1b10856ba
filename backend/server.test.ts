/*
 * Tests the running service from outside: each test starts one, talks to it over HTTP and closes
 * it again. The first half is about what outlives the process. A clean stop is a close followed by
 * a start with the same data file; a kill is a copy of the folder taken while the service still
 * runs, from which the next one starts. The second half is about single replies: planned faults,
 * caching, refusals and the files of the web app. The paths under /controls set the clock, plan
 * outcomes and read or write records directly.
 */
import fs, {
  appendFileSync,
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { PHONES, startForTest } from './testClient';
import { letRest } from './testRest';

/** What is in the folder now, as a kill would leave it. */
function copyOf(folder: string): string {
  // Has to be called before close, so that nothing a proper stop may still write gets into the
  // copy.
  const copy = mkdtempSync(join(tmpdir(), 'vumaro-'));
  cpSync(folder, copy, { recursive: true });
  return copy;
}

test('what is kept in a file survives a new start: changes, clock and sign-in', async () => {
  // Only the folder exists at this point; the first start finds no data file.
  const dataFile = join(mkdtempSync(join(tmpdir(), 'vumaro-')), 'data.json');
  const first = await startForTest({ dataFile });
  const { headers } = await first.client.signIn(PHONES.amina);
  await first.client.call('PATCH', '/api/accounts/me/preferences', { preferredLanguage: 'fr' }, headers);
  await first.client.call('POST', '/controls/clock', { advanceMs: 3600_000 });
  await first.close();

  const second = await startForTest({ dataFile });
  // Uses the headers from the first run, so this fails if the sign-in was not kept.
  const { body } = await second.client.call('GET', '/api/accounts/session', undefined, headers);
  expect(body.preferredLanguage).toBe('fr');
  // Moving the clock by zero is a way to read it.
  const { now } = (await second.client.call('POST', '/controls/clock', { advanceMs: 0 })).body;
  // The clock was put forward by 3 600 seconds. The service's time is read a little before
  // Date.now(), so ten seconds are left for slow machines.
  expect(Date.parse(now) - Date.now()).toBeGreaterThan(3590_000);
  await second.close();
});

test('a setting that is younger than the kept records begins with its first value, and the others stay', async () => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'vumaro-')), 'data.json');
  const path = '/controls/documents/settings/service_controls';
  const first = await startForTest({ dataFile });
  // Takes one setting out and keeps its first value for the comparison at the end. The PUT then
  // stores the document without it, as records kept from before that setting would look.
  const { shopTrialDays, ...older } = (await first.client.call('GET', path)).body;
  await first.client.call('PUT', path, { ...older, shopMonthlyFee: 7 });
  await first.close();

  const second = await startForTest({ dataFile });
  const { body } = await second.client.call('GET', path);
  // The changed fee shows that the kept document was filled up and not replaced by the first
  // values.
  expect(body).toEqual({ ...older, shopMonthlyFee: 7, shopTrialDays });
  await second.close();
});

test('a payout number that was taken for one of another country is forgotten, and no money goes there', async () => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'vumaro-')), 'data.json');
  const first = await startForTest({ dataFile });
  const { call } = first.client;
  const records = '/controls/documents';
  const profile = { mode: 'mobile', provider: 'mpesa', accountNumber: '712000006', accountName: 'Wanjiru' };
  // Written through the controls, which puts the records directly into the state that the next
  // start has to clean up.
  await call('PUT', `${records}/payout_profiles/wanjiru`, profile);
  await call('PATCH', `${records}/users/wanjiru`, { payoutConfigured: true });
  // Her sale is being paid out when the service stops.
  await call('PATCH', `${records}/seller_earnings/VMDEMO016`, {
    sellerId: 'wanjiru',
    status: 'payout_processing',
  });
  await first.close();

  const second = await startForTest({ dataFile });
  const read = async (path: string) => (await second.client.call('GET', `${records}/${path}`)).body;
  expect(await read('users/wanjiru')).toMatchObject({ payoutConfigured: false });
  // The earning goes from being paid out to waiting for a profile, so the money stays with the
  // service until the seller gives a new number.
  expect(await read('seller_earnings/VMDEMO016')).toMatchObject({ status: 'held', waitsFor: 'profile' });
  const kept = (await read('payout_profiles')).documents.map(({ id }: { id: string }) => id);
  // The profile of baraka stays, which shows that not all profiles are dropped.
  expect(kept).toContain('baraka');
  expect(kept).not.toContain('wanjiru');
  await second.close();
});

test('a service that is killed remembers all that it has answered', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vumaro-'));
  const killed = await startForTest({ dataFile: join(folder, 'data.json') });
  const { headers } = await killed.client.signIn(PHONES.amina);
  await killed.client.call('PATCH', '/api/accounts/me/preferences', { preferredLanguage: 'fr' }, headers);
  const draft = '/controls/documents/transactions/VMDEMO011';
  // A deletion has to be remembered just like a change; otherwise the draft would come back with
  // the next start.
  await killed.client.call('DELETE', draft);
  const left = copyOf(folder);
  await killed.close();

  // The last line of the journal was being written.
  appendFileSync(join(left, 'data.json.journal'), '{"aheadMs":0,"chan');
  // Starts although the last journal line is no complete JSON. That half line stands for a change
  // nobody got an answer to, while the lines before it must count.
  const next = await startForTest({ dataFile: join(left, 'data.json') });
  const { body } = await next.client.call('GET', '/api/accounts/session', undefined, headers);
  expect(body.preferredLanguage).toBe('fr');
  expect((await next.client.call('GET', draft)).status).toBe(404);
  await next.close();
});

test('a service that is killed while it replaces its data file pays a seller once', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vumaro-'));
  const killed = await startForTest({ dataFile: join(folder, 'data.json') });
  const { headers } = await killed.client.signIn(PHONES.amina);
  // With a silent outcome the payout stays open, so it is still unfinished when the folder is
  // copied.
  await killed.client.call('POST', '/controls/payouts', { outcome: 'silent' });
  await killed.client.call('POST', '/api/payouts/seller/VMDEMO003/release', {}, headers);
  // Set before the copy, so the services started from it find that payouts now succeed.
  await killed.client.call('POST', '/controls/payouts', { outcome: 'paid' });
  const left = copyOf(folder);
  // Kept as it was at the kill, because the start below works on the same folder and may change
  // the journal.
  const journal = readFileSync(join(left, 'data.json.journal'));
  await killed.close();

  /** Starts, pays what is open, and tells how often the seller has heard that he was paid. */
  const start = async () => {
    // Each call is a whole run on the copied folder. The notices are kept records, so the count
    // covers earlier runs too.
    const { client, close } = await startForTest({ dataFile: join(left, 'data.json') });
    const notices = (await client.records('notifications')) as Record<string, string>[];
    await close();
    return notices.filter((one) => one.transactionId === 'VMDEMO003' && one.title === 'Umelipwa').length;
  };
  // The open payout is finished by this start, and the seller is told once.
  expect(await start()).toBe(1);
  // The new file is in place, and the journal of the one before is still there.
  writeFileSync(join(left, 'data.json.journal'), journal);
  // A journal applied a second time would pay again and show as a second notice.
  expect(await start()).toBe(1);
});

// Each change is made to the folder behind the back of a running service, between two saved
// preferences.
test.each<[what: string, change: (folder: string) => void]>([
  ['is moved away', (folder) => renameSync(join(folder, 'data.json'), join(folder, 'backup'))],
  ['loses its journal', (folder) => renameSync(join(folder, 'data.json.journal'), join(folder, 'backup'))],
  [
    'is replaced by another',
    (folder) => {
      const file = join(folder, 'data.json');
      // Changes only the id inside the file. It remains valid and full of records, but is no
      // longer the file that the service knows.
      writeFileSync(file, readFileSync(file, 'utf8').replace(/"fileId":"[^"]+"/, '"fileId":"another"'));
    },
  ],
])('a data file that %s while the service runs costs no records', async (_what, change) => {
  const folder = mkdtempSync(join(tmpdir(), 'vumaro-'));
  const killed = await startForTest({ dataFile: join(folder, 'data.json') });
  const { amina, baraka } = await killed.client.signInAll(['amina', 'baraka']);
  const path = '/api/accounts/me/preferences';
  // Amina's change is written before the folder is disturbed and baraka's after it. Both must be
  // found later, the first although its file or journal is gone.
  await killed.client.call('PATCH', path, { preferredLanguage: 'fr' }, amina);
  change(folder);
  // The service has to answer as usual; a refusal here would already be a loss.
  expect((await killed.client.call('PATCH', path, { preferredLanguage: 'en' }, baraka)).status).toBe(200);
  const left = copyOf(folder);
  await killed.close();

  const next = await startForTest({ dataFile: join(left, 'data.json') });
  const languageOf = async (id: string) =>
    (await next.client.call('GET', `/controls/documents/users/${id}`)).body.preferredLanguage;
  // Different languages for the two accounts show which of the two changes was lost, if one was.
  expect([await languageOf('amina'), await languageOf('baraka')]).toEqual(['fr', 'en']);
  await next.close();
});

test('a service whose disk was full for a moment starts again, and remembers what it has answered since', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vumaro-'));
  const killed = await startForTest({ dataFile: join(folder, 'data.json') });
  const { headers } = await killed.client.signIn(PHONES.amina);
  const save = (preferredLanguage: string) =>
    killed.client.call('PATCH', '/api/accounts/me/preferences', { preferredLanguage }, headers);
  const { appendFileSync: append } = fs;
  const full = jest.spyOn(fs, 'appendFileSync').mockImplementation((path, line) => {
    append(path, String(line).slice(0, 20));
    throw new Error('ENOSPC: no space left on device');
  });
  // Keeps the expected error reports out of the test output.
  const report = jest.spyOn(console, 'error').mockImplementation();
  // A change that could not be written must not be answered as if it had been.
  expect((await save('en')).status).toBe(500);
  // The refusal of what would have come packed.
  expect((await killed.client.call('GET', '/api/courses/market', undefined, headers)).status).toBe(500);
  full.mockRestore();
  report.mockRestore();
  // The journal now holds a piece of a line. What is written next has to remain readable behind
  // it, which the start from the copy proves.
  expect((await save('fr')).status).toBe(200);
  const left = copyOf(folder);
  await killed.close();

  const next = await startForTest({ dataFile: join(left, 'data.json') });
  const { body } = await next.client.call('GET', '/api/accounts/session', undefined, headers);
  expect(body.preferredLanguage).toBe('fr');
  await next.close();
});

test('a service that rests ten hours each night tells people the same as one that runs through', async () => {
  const HOUR = 3600_000;
  const folder = mkdtempSync(join(tmpdir(), 'vumaro-'));
  // One start and stop makes the data file, so that both folders begin with the same records.
  await (await startForTest({ dataFile: join(folder, 'data.json') })).close();
  const other = copyOf(folder);

  /** Lives for some hours, and gives all that anybody was told so far. */
  const live = async (dataFile: string, hours: number) => {
    // Starts, moves the clock, reads all notices and stops. Times and ids are left out and the
    // lines are sorted, so two runs compare by what was said to whom and not by the order.
    const { client, close } = await startForTest({ dataFile });
    await client.call('POST', '/controls/clock', { advanceMs: hours * HOUR });
    const notices = (await client.records('notifications')) as Record<string, string>[];
    await close();
    return notices.map(({ userId, title, message }) => `${userId}: ${title} – ${message}`).sort();
  };
  // Zero hours tell what is already there, as a measure for the growth below.
  const before = await live(join(folder, 'data.json'), 0);
  const through = await live(join(folder, 'data.json'), 240);
  // Ten times 14 hours awake and 10 at rest make the same 240 hours that the other service ran
  // through.
  for (let night = 0; night < 10; night += 1) {
    await live(join(other, 'data.json'), 14);
    letRest(join(other, 'data.json'), 10 * HOUR);
  }
  // Makes sure that more than 20 notices came in that time; two runs in which nothing happened
  // would be equal as well.
  expect(through.length).toBeGreaterThan(before.length + 20);
  // The loop ends with a rest, so one more start of zero hours is needed to catch up on the last
  // night.
  expect(await live(join(other, 'data.json'), 0)).toEqual(through);
});

test('a port in use is told in a sentence', async () => {
  const first = await startForTest();
  // The first service chooses its port, and the second is sent to the same one.
  const port = Number(new URL(first.url).port);
  await expect(startForTest({ port })).rejects.toThrow(`Port ${port} is in use.`);
  await first.close();
});

test('planned faults refuse, delay or lose the next replies of a path, and nothing else', async () => {
  const { client, close } = await startForTest();
  const { headers } = await client.signIn(PHONES.amina);
  // Reads the record through the controls, a path that the planned faults do not match, so looking
  // does not use one up.
  const language = async () =>
    (await client.call('GET', '/controls/documents/users/amina')).body.preferredLanguage;
  const save = (preferredLanguage: string) =>
    client.call('PATCH', '/api/accounts/me/preferences', { preferredLanguage }, headers);
  // Every plan is for the same path; the tests add what shall happen to it.
  const plan = (fault: object) => client.call('POST', '/controls/next', { path: '/accounts/me', ...fault });

  await plan({ status: 503, body: { message: 'Busy' }, times: 2 });
  expect(await save('en')).toEqual({ status: 503, body: { message: 'Busy' } });
  // Another path passes untouched between the two refusals and does not count as one of them.
  expect((await client.call('GET', '/api/accounts/session', undefined, headers)).status).toBe(200);
  expect((await save('en')).status).toBe(503);
  // Still the first language: a refused request must not have been carried out.
  expect(await language()).toBe('sw');

  await plan({ lose: true, method: 'PATCH' });
  // The reply is lost, yet the change is made. That is the case in which an app cannot know
  // whether it was heard.
  await expect(save('fr')).rejects.toThrow();
  expect(await language()).toBe('fr');

  await plan({ delayMs: 150 });
  const start = Date.now();
  expect((await save('en')).status).toBe(200);
  // One millisecond less than planned, because timers and clocks round differently.
  expect(Date.now() - start).toBeGreaterThanOrEqual(149);

  const { calls } = (await client.call('GET', '/controls/calls?path=/accounts/me')).body;
  // The list keeps the order of the calls, and a lost reply has null for its status. The session
  // call is absent, since its path differs.
  expect(calls.map((call: { status: number }) => call.status)).toEqual([503, 503, null, 200]);
  // The record of calls must not hold what somebody signs in with, in whatever field it came.
  expect(JSON.stringify((await client.call('GET', '/controls/calls')).body)).not.toMatch(/"1234"|Bearer|eyJ/);
  await close();
});

test('an answer travels small, and not at all to whoever holds it; what is private is kept nowhere', async () => {
  const { client, url, close } = await startForTest();
  const { headers } = await client.signIn(PHONES.amina);
  // Uses fetch directly, because the headers of the reply are what is tested.
  const get = (path: string, more = {}) => fetch(`${url}/api${path}`, { headers: { ...headers, ...more } });

  const first = await get('/courses/market');
  // fetch unpacks the body by itself, so reading it as JSON below works in spite of the packing.
  expect(first.headers.get('content-encoding')).toBe('gzip');
  expect(first.headers.get('cache-control')).toBe('private, no-cache');
  expect(await first.json()).toHaveProperty('courses');
  const known = { 'If-None-Match': first.headers.get('etag')! };
  const again = await get('/courses/market', known);
  // Whoever sends the tag he holds gets 304 and an empty body.
  expect([again.status, await again.text()]).toEqual([304, '']);
  // The same tag on a path that finds nothing must not hide the error.
  expect((await get('/transactions/nothing', known)).status).toBe(404);

  await client.call('POST', '/controls/next', { path: '/courses/market', lose: true });
  // The text is read as well, so the test passes whether the connection breaks before the headers
  // or in the body.
  await expect(get('/courses/market', known).then((reply) => reply.text())).rejects.toThrow();

  // These replies must not be stored at all, so they carry no tag to ask with later.
  for (const path of ['/health/summary', '/payout-profiles/me', '/hr/me/payroll']) {
    const reply = await get(path);
    expect([path, reply.headers.get('cache-control'), reply.headers.get('etag')]).toEqual([
      path,
      'no-store',
      null,
    ]);
  }
  await close();
});

test('a collection whose name was mistyped is empty, and the list of names shows the right one', async () => {
  const { client, close } = await startForTest();
  expect((await client.call('GET', '/controls/documents/usres')).body).toEqual({ documents: [] });
  // Read after the mistyped name was asked for, which shows that asking does not create a
  // collection.
  const { collections } = (await client.call('GET', '/controls/documents')).body;
  expect(collections).toContain('users');
  expect(collections).not.toContain('usres');
  await close();
});

test('nonsense is refused with a sentence', async () => {
  const { client, url, close } = await startForTest();
  // Each row is method, path, body and expected status. The value 1e300 is a proper number but far
  // beyond any date, so checking the type alone would not refuse it.
  const cases: [string, string, unknown, number][] = [
    ['POST', '/controls/clock', { advanceMs: 'soon' }, 400],
    ['POST', '/controls/clock', { advanceMs: 1e300 }, 400],
    ['POST', '/controls/push', { userId: 'amina', data: { count: 1 } }, 400],
    ['POST', '/controls/next', { path: '/payments' }, 400],
    ['PATCH', '/controls/documents/users/nobody', {}, 404],
    ['POST', '/api/pin-auth/login', { phone: 12 }, 400],
    ['POST', '/api/pin-auth/login', [1], 400],
    ['POST', '/cloud/auth/sign-in', undefined, 400],
    ['POST', '/cloud/documents/query', { collection: 'system_config', where: [1] }, 400],
    ['POST', '/cloud/documents/query', { collection: 'system_config', orderBy: 5 }, 400],
    ['GET', '/api/no/such/call', undefined, 404],
  ];
  for (const [method, path, body, status] of cases) {
    const reply = await client.call(method, path, body);
    // The path is compared along with the status so that a failure names its row.
    expect({ path, status: reply.status }).toEqual({ path, status });
    expect(reply.body).toEqual(
      expect.objectContaining({ message: expect.any(String), code: expect.any(String) }),
    );
  }
  // A parameter given twice arrives as a list in many parsers; it must not break the call.
  const named = '/api/v1/settings/cms-content/languages?country=TZ&country=KE';
  expect((await client.call('GET', named)).status).toBe(200);

  const asked = async (path: string, headers: Record<string, string>) =>
    (await client.call('GET', path, undefined, headers)).status;
  // A page from another origin may not read the controls, while the service's own origin may.
  expect(await asked('/controls/documents/credentials', { Origin: 'https://example.org' })).toBe(403);
  expect(await asked('/controls/calls', { Origin: url })).toBe(200);
  // The header marks a request that a proxy passed on. The controls refuse it, but the public path
  // still answers.
  const passedOn = { 'X-Forwarded-For': '196.41.0.1' };
  expect(await asked('/controls/documents/identity_numbers', passedOn)).toBe(403);
  expect(await asked(named, passedOn)).toBe(200);

  // Sent with fetch as raw text, because the JSON here breaks off in the middle.
  const broken = await fetch(`${url}/api/phone-aliases/lookup`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: '{"phone":',
  });
  expect(broken.status).toBe(400);
  await close();
});

test('code is fetched once and kept for good; only the page is asked for at each start', async () => {
  // The folder is made two lines further down, together with the folders inside it.
  const webRoot = join(mkdtempSync(join(tmpdir(), 'vumaro-')), 'assets');
  const code = '/_expo/static/start.js';
  mkdirSync(join(webRoot, '_expo/static'), { recursive: true });
  for (const name of ['index.html', code]) writeFileSync(join(webRoot, name), '');
  const { url, close } = await startForTest({ webRoot });
  const keeping = async (path: string) => (await fetch(url + path)).headers.get('cache-control');
  // The browser may keep code without asking again, so a change has to come under a new name. The
  // page must be asked for each time, or it would go on naming old code.
  expect(await keeping(code)).toContain('immutable');
  expect(await keeping('/')).toBe('no-cache');
  await close();
});

test('a shared link that broke on its way still opens the app, and a word of any length finds its own answer', async () => {
  const webRoot = mkdtempSync(join(tmpdir(), 'vumaro-'));
  writeFileSync(join(webRoot, 'index.html'), 'the app');
  const { client, url, close } = await startForTest({ webRoot });
  // Two of these hold percent signs that cannot be decoded and make decodeURIComponent throw;
  // others hold a zero byte or a dot as in a file name. All must get the page, so that the app
  // itself can deal with the link.
  for (const path of ['/p/soap', '/p/%E0%A4%A', '/c/%00', '/%', '/c/bad.ref']) {
    const reply = await fetch(url + path);
    expect({ path, status: reply.status, body: await reply.text() }).toEqual({
      path,
      status: 200,
      body: 'the app',
    });
  }
  // Code that is not there must be 404. The page in its place would be read as a script and fail
  // in a confusing way.
  expect((await fetch(`${url}/_expo/static/gone.js`)).status).toBe(404);
  const { headers } = await client.signIn(PHONES.amina);
  // An id of 400 characters has to reach the course lookup and get its answer, not a general one
  // for paths that match nothing.
  const { body } = await client.call('GET', `/api/courses/${'x'.repeat(400)}`, undefined, headers);
  expect(body.code).toBe('COURSE_NOT_FOUND');
  await close();
});
