/*
 * Walks employees through working days, leave, requests and pay over HTTP, and checks the codes of
 * refusals beside the successes. The backend starts once and each person signs in once; a control
 * call resets the data before each test, while the sign-in headers are kept and used again.
 * Control calls also play the employer and move the clock, so that nights and months pass at once.
 * Many requests are sent twice in a row: a phone that lost the answer sends again, and the repeat
 * must succeed without a second effect.
 */
import type { EmployeeEarnings, EmployeeToday } from '@/api/work';
import type { Backend } from '../server';
import { createClient, startForTest, type TestClient } from '../testClient';

const PHONES = {
  halima: '+255712000021',
  emmanuel: '+255712000005',
  joseph: '+255712000022',
  amina: '+255712000001',
} as const;
type Person = keyof typeof PHONES;

let backend: Backend;
let client: TestClient;
const headers = {} as Record<Person, Record<string, string>>;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  for (const [name, phone] of Object.entries(PHONES)) {
    // Each person gets a client of their own for signing in; afterwards the shared client sends
    // these headers, so one test can switch between people from call to call.
    headers[name as Person] = (await createClient(backend.url).signIn(phone)).headers;
  }
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

const HOUR = 3600_000;
const employer = (path: string, body: object) => client.call('POST', `/controls/work${path}`, body);
/**
 * The key goes out as a header only when one is given. It is the last parameter because few calls
 * need it.
 */
const as = async (person: Person, method: string, path: string, body?: object, key?: string) => {
  const more = key ? { 'X-Idempotency-Key': key } : undefined;
  return client.call(method, `/api/hr${path}`, body, { ...headers[person], ...more });
};
/**
 * Turns a reply into one word, so that a whole sequence can be compared as a list. Any status but
 * 200 counts as a refusal and gives its code.
 */
const codeOf = async (call: ReturnType<typeof as>) => {
  const { status, body } = await call;
  return status === 200 ? 'ok' : body.code;
};

/** Moves on to that hour of the next day in Tanzania. */
async function untilHour(hour: number) {
  // Advancing by nothing is a way to read the backend's clock, which may be far from the real one
  // after earlier moves.
  const { now } = (await client.call('POST', '/controls/clock', { advanceMs: 0 })).body;
  // Shifted by three hours, so that rounding down to whole days finds midnight in Tanzania and not
  // in UTC. At 13:00 there, untilHour(8) gives 24 + 8 - 13 = 19 hours to move on.
  const local = Date.parse(now) + 3 * HOUR;
  const next = Math.floor(local / (24 * HOUR)) * 24 * HOUR + (24 + hour) * HOUR;
  await client.call('POST', '/controls/clock', { advanceMs: next - local });
}

const HERE = { latitude: -6.8, longitude: 39.28, accuracyMeters: 20, mocked: false };
const today = async (person: Person) => (await as(person, 'GET', '/me/today')).body as EmployeeToday;

test('a day is worked once, whatever is repeated: check-in, returned task, report', async () => {
  const checkIn = (location: object) => codeOf(as('emmanuel', 'POST', '/me/check-in', { location }));
  const [task] = (await today('emmanuel')).tasks ?? [];
  const update = (fields: object) =>
    codeOf(as('emmanuel', 'PATCH', `/me/tasks/${task?.id}`, { note: '', ...fields }));
  const review = (reviewStatus: string, expectedQualityRevision: number) =>
    codeOf(
      as('halima', 'POST', `/admin/tasks/emmanuel/${task?.id}/review`, {
        reviewStatus,
        expectedQualityRevision,
        note: '',
      }),
    );
  const taskNow = async () => (await today('emmanuel')).tasks?.[0];

  // A circle of 150 metres around HERE. Without a work place the distance would not be judged at
  // all.
  await employer('/emmanuel', { workPlace: { latitude: -6.8, longitude: 39.28, radiusMeters: 150 } });
  expect(await update({ status: 'IN_PROGRESS' })).toBe('NOT_CHECKED_IN');
  expect(await checkIn({ ...HERE, mocked: true })).toBe('LOCATION_MOCKED');
  // 0.01 degrees of latitude are about 1,113 metres; less the 20 metres of accuracy, that is still
  // far beyond the 150 allowed.
  expect(await checkIn({ ...HERE, latitude: -6.81 })).toBe('NOT_AT_WORK_PLACE');
  expect([await checkIn(HERE), await checkIn(HERE)]).toEqual(['ok', 'ok']);

  // The task expects a quantity and has none yet, so it cannot be finished without one.
  expect(await update({ status: 'DONE' })).toBe('QUANTITY_MISSING');
  const done = { status: 'DONE', actualQuantity: 38 };
  expect(await update(done)).toBe('ok');
  // The first return raises the revision from 0 to 1. The second still names 0, the revision it
  // was decided on, and is recognised as a repeat; the revision below therefore stays at 1.
  expect([await review('REWORK', 0), await review('REWORK', 0)]).toEqual(['ok', 'ok']);
  expect(await taskNow()).toMatchObject({
    status: 'IN_PROGRESS',
    reviewStatus: 'REWORK',
    qualityRevision: 1,
  });
  expect(await update({ ...done, actualQuantity: 40 })).toBe('ok');
  // Revision 0 is what the supervisor saw before the return. An approval based on it must not land
  // on the work that was handed in since.
  expect(await review('ACCEPTED', 0)).toBe('TASK_CHANGED');
  expect(await review('ACCEPTED', 1)).toBe('ok');
  // A repeat that was long on its way takes nothing back.
  expect(await update({ ...done, actualQuantity: 40 })).toBe('ok');
  // This one says 38 where the accepted task says 40, so it is a change and no repeat.
  expect(await update(done)).toBe('TASK_COMPLETED');
  expect(await taskNow()).toMatchObject({ actualQuantity: 40, reviewStatus: 'ACCEPTED' });

  const checkOut = (metrics: object) =>
    codeOf(as('emmanuel', 'POST', '/me/check-out', { location: HERE, report: { metrics } }));
  const report = { parcels: 40, summary: 'Vifurushi vyote' };
  // The summary is a required field of this role's report. The refusal leaves the day open, so the
  // full report can follow.
  expect(await checkOut({ parcels: 40 })).toBe('INVALID_REQUEST');
  expect([await checkOut(report), await checkOut(report)]).toEqual(['ok', 'ok']);
  // One differing number makes it another report, and the day is closed for that.
  expect(await checkOut({ ...report, parcels: 41 })).toBe('DAY_CLOSED');
  expect(await today('emmanuel')).toMatchObject({
    workday: { state: 'CLOSED', canCheckOut: false },
    dailyReport: { metrics: report },
  });
  // The times are not part of the reply to the employee, so they are looked up in the stored
  // record.
  const times = { checkedInAt: expect.any(String), checkedOutAt: expect.any(String) };
  expect(await client.records('workdays')).toContainEqual(
    expect.objectContaining({ employeeId: 'emmanuel', state: 'CLOSED', ...times }),
  );
});

test('a task that is returned after the day has ended comes back the next day', async () => {
  const [task] = (await today('joseph')).tasks ?? [];
  await as('joseph', 'POST', '/me/check-in', { location: HERE });
  await as('joseph', 'PATCH', `/me/tasks/${task?.id}`, { status: 'DONE', actualQuantity: 40, note: '' });
  await as('joseph', 'POST', '/me/check-out', {
    location: HERE,
    report: { metrics: { parcels: 1, summary: 'Kazi' } },
  });
  // The day is closed by now. A supervisor may still judge its tasks, as a review does not ask
  // about the state of the day.
  const verdict = { reviewStatus: 'REWORK', expectedQualityRevision: 0 };
  await as('halima', 'POST', `/admin/tasks/joseph/${task?.id}/review`, verdict);
  await untilHour(8);
  // Looking at the day is what opens it: the returned task moves over and joins the two usual
  // ones.
  const next = await today('joseph');
  expect(next.workday?.state).toBe('READY_TO_START');
  expect(next.tasks?.map(({ reviewStatus }) => reviewStatus).sort()).toEqual([
    'REWORK',
    'UNREVIEWED',
    'UNREVIEWED',
  ]);
});

test('a day that nobody checked out of ends when the next one is begun', async () => {
  const checkIn = () => as('joseph', 'POST', '/me/check-in', { location: HERE });
  const first = (await today('joseph')).tasks?.[0]?.id;
  await checkIn();
  // A day that starts at 08:00 lasts 20 hours, until 04:00. At 03:00 it is still going on, with
  // its own tasks.
  await untilHour(3);
  expect(await today('joseph')).toMatchObject({ workday: { state: 'WORKING' }, tasks: [{ id: first }, {}] });
  // Now it is 05:00, past the end, though nobody has checked out.
  await client.call('POST', '/controls/clock', { advanceMs: 2 * HOUR });
  expect((await today('joseph')).workday).toMatchObject({ state: 'READY_TO_START', canCheckIn: true });
  await checkIn();
  const { workday, tasks } = await today('joseph');
  expect(workday?.state).toBe('WORKING');
  // The unfinished task was never returned by a supervisor, so it stays with its old day.
  expect(tasks?.map(({ id }) => id)).not.toContain(first);
  const days = await client.records('workdays');
  const open = days.filter((day: { employeeId: string; state: string }) => day.state === 'WORKING');
  // Checking in has closed the forgotten day. Two open days at once would leave it to chance which
  // one a check-out ends.
  expect(open.filter((day: { employeeId: string }) => day.employeeId === 'joseph')).toHaveLength(1);
});

test('whoever checks out after midnight has worked that day, and begins the next one in the morning', async () => {
  const checkIn = () => codeOf(as('joseph', 'POST', '/me/check-in', { location: HERE }));
  const report = { metrics: { parcels: 1, summary: 'Kazi' } };
  const checkOut = () => codeOf(as('joseph', 'POST', '/me/check-out', { location: HERE, report }));
  await checkIn();
  await untilHour(1);
  // The repeat finds no running day any more. It still succeeds, because at 01:00 the closed day
  // counts as the current one and holds the same report.
  expect([await checkOut(), await checkOut()]).toEqual(['ok', 'ok']);
  expect(await today('joseph')).toMatchObject({ workday: { state: 'CLOSED' }, dailyReport: report });
  expect(await checkIn()).toBe('NOT_READY_TO_START');
  // From 01:00 to 04:00, the very moment at which the old day is over.
  await client.call('POST', '/controls/clock', { advanceMs: 3 * HOUR });
  expect(await checkIn()).toBe('ok');
});

test('nobody has to work on the days of a leave, from its first to its last', async () => {
  const answer = (status: string) => employer('/requests/leave-home', { status });
  // The leave passes through three hands in this order: the employee accepts, then it waits for
  // the final approval, then it is approved.
  await as('emmanuel', 'POST', '/me/requests/leave-home/decision', { action: 'ACCEPT' });
  await answer('PENDING_FINAL_APPROVAL');
  expect((await answer('APPROVED')).status).toBe(200);
  // It begins in 20 days and lasts for 7.
  const states = [];
  // The steps add up to days 19, 20, 26 and 27 from now: the last one before the leave, its first,
  // its last and the first one after it.
  for (const days of [19, 1, 6, 1]) {
    await client.call('POST', '/controls/clock', { advanceMs: days * 24 * HOUR });
    const { workday, tasks } = await today('emmanuel');
    states.push(`${workday?.state} ${tasks?.length}`);
  }
  expect(states).toEqual(['READY_TO_START 3', 'OFF_DAY 0', 'OFF_DAY 0', 'READY_TO_START 3']);
});

test('nobody reaches the work of people who are not theirs', async () => {
  // Asking for Joseph's day also creates his tasks, so the id belongs to a task that exists.
  const task = (await today('joseph')).tasks?.[0]?.id;
  const verdict = { reviewStatus: 'ACCEPTED', expectedQualityRevision: 0 };
  // Halima supervises both men, yet Joseph's task under Emmanuel's name is not found: the task
  // must belong to the person in the path.
  for (const [person, method, path, body, code] of [
    ['amina', 'GET', '/me/today', undefined, 'NOT_AN_EMPLOYEE'],
    ['emmanuel', 'GET', '/me/team/joseph/today', undefined, 'NOT_IN_YOUR_TEAM'],
    ['emmanuel', 'POST', `/admin/tasks/joseph/${task}/review`, verdict, 'NOT_IN_YOUR_TEAM'],
    ['halima', 'POST', `/admin/tasks/emmanuel/${task}/review`, verdict, 'TASK_NOT_FOUND'],
    ['emmanuel', 'PATCH', `/me/tasks/${task}`, { status: 'DONE' }, 'TASK_NOT_FOUND'],
    ['joseph', 'POST', '/me/requests/advance-school/decision', { action: 'ACCEPT' }, 'REQUEST_NOT_FOUND'],
  ] as const) {
    // The path stands on both sides so that a failure shows which row it was.
    expect([path, await codeOf(as(person, method, path, body))]).toEqual([path, code]);
  }
});

test('a key counts once its request was accepted, and stands for that request only', async () => {
  const ask = (fields: object, key = 'k1') =>
    codeOf(as('joseph', 'POST', '/me/requests', { type: 'LEAVE', requestId: key, ...fields }, key));
  // February has no 30th day, so the first request is refused. That must not use up the key, which
  // the corrected request sends again.
  const leave = { requestedDays: 3, requestedStartDateKey: '2026-02-30', reason: 'Harusi' };
  expect(await ask(leave)).toBe('INVALID_DATE');
  const start = new Date(Date.now() + 5 * 24 * 3600_000).toISOString().slice(0, 10);
  const corrected = { ...leave, requestedStartDateKey: start };
  expect([await ask(corrected), await ask(corrected)]).toEqual(['ok', 'ok']);
  // The same key with four days in place of three is neither a repeat nor a new request.
  expect(await ask({ ...corrected, requestedDays: 4 })).toBe('ALREADY_RECEIVED');
  expect((await as('joseph', 'GET', '/me/requests')).body.requests).toHaveLength(1);
});

test('every shilling on the pay screens comes from what was agreed, paid and worked', async () => {
  const earnings = async () => (await as('emmanuel', 'GET', '/me/earnings')).body as EmployeeEarnings;
  // The employee has earnings before the test begins, so only the differences from here on are
  // compared.
  const before = await earnings();
  const decide = (action: string) =>
    codeOf(as('emmanuel', 'POST', '/me/requests/advance-school/decision', { action }));
  expect([await decide('ACCEPT'), await decide('ACCEPT'), await decide('REJECT')]).toEqual([
    'ok',
    'ok',
    'NOTHING_TO_DECIDE',
  ]);
  await employer('/requests/advance-school', { status: 'PAID' });
  // Paying out is no repeatable press for the employer: the second time is refused, and the amount
  // counts once below.
  expect((await employer('/requests/advance-school', { status: 'PAID' })).status).toBe(409);

  const overtime = { dateKey: new Date().toISOString().slice(0, 10), requestedMinutes: 60, reason: 'Lori' };
  await as('emmanuel', 'POST', '/me/overtime', { ...overtime, requestId: 'ot' }, 'ot');
  const [asked] = (await as('emmanuel', 'GET', '/me/overtime')).body.overtime;
  await employer(`/overtime/${asked.id}`, { status: 'VERIFIED', minutes: 60 });

  const after = await earnings();
  const change = (name: keyof NonNullable<EmployeeEarnings['amounts']>) =>
    (after.amounts?.[name] ?? 0) - (before.amounts?.[name] ?? 0);
  expect(change('takenMinor')).toBe(80_000);
  expect(change('overtimeMinor')).toBe(3500);
  // Both effects meet in the balance: 3,500 more for overtime and 80,000 less for the advance make
  // -76,500.
  expect(change('currentBalanceMinor')).toBe(3500 - 80_000);
  expect(after.taken).toContainEqual(
    expect.objectContaining({ amountMinor: 80_000, reason: 'Ada ya shule' }),
  );

  // The month ends: its loan is paid back by an instalment, and what is paid is what was forecast.
  await client.call('POST', '/controls/clock', { advanceMs: 32 * 24 * 3600_000 });
  // Taken from the earnings read before the clock moved, so the payment is for the month that has
  // ended.
  const period = after.periodKey;
  const payment = { period, source: 'M_PESA' };
  await employer('/payroll/emmanuel', { ...payment, adjustment: 1000 });
  const [entry] = (await as('emmanuel', 'GET', '/me/payroll')).body.payroll;
  const outstanding = (from: EmployeeEarnings) => from.loans?.[0]?.outstandingMinor ?? 0;
  // The earlier debt comes first: it must have fallen by 50,000, which gives a positive number.
  expect(outstanding(after) - outstanding(await earnings())).toBe(50_000);
  expect(entry).toMatchObject({
    periodKey: period,
    paymentStatus: 'PAID',
    paidAmountMinor: (after.amounts?.projectedBalanceMinor ?? 0) + 1000,
  });
});
