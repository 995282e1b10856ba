/*
 * Tests how administrators hold back, restore and remove a course, and what that does to the
 * market, to payments and to purchases already made. The tests talk to a running test backend over
 * its API: juma buys, neema sells, amina learns and rehema decides. Each test starts from reset
 * data and fresh sign-ins. Time is moved through the control routes, so payments settle and days
 * pass without waiting. Most tests string together the helpers order, pay, advance and decide, and
 * then look at the status or the notices.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

const DAY = 24 * 3600_000;
/**
 * The reset data has to contain this course, on the market and sold by neema.
 */
const COURSE = 'upishi';
const REASON = { reason: 'Maudhui yanapotosha' };

let backend: Backend;
let client: TestClient;
let headers: Record<'amina' | 'juma' | 'neema' | 'rehema', Record<string, string>>;

beforeAll(async () => {
  // The client is taken out and the rest, including close, becomes backend. The outer parentheses
  // are needed because a statement cannot begin with a destructuring brace.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  // Reset comes before signIn, so that the headers belong to the data the test will use.
  await client.call('POST', '/controls/reset');
  await signIn();
});

async function signIn() {
  const signedIn = await client.signInAll(['amina', 'juma', 'rehema']);
  const neema = (await client.signIn('+255712000004')).headers;
  // rehema stands after the spread on purpose: the headers from openPanel replace the plain
  // sign-in ones, and the admin routes are called with them.
  headers = { ...signedIn, neema, rehema: await client.openPanel(signedIn.rehema) };
}

const advance = (ms: number) => client.call('POST', '/controls/clock', { advanceMs: ms });
const purchase = async (id: string) =>
  (await client.call('GET', `/controls/documents/transactions/${id}`)).body;
const records = async (collection: string) => (await client.records(collection)) as Record<string, unknown>[];

type Person = keyof typeof headers;

/**
 * code is undefined when the reply carries no refusal, which is why the tests check success with
 * toBeUndefined. Headers in more win over those of the person.
 */
async function ask(person: Person, method: string, path: string, body?: object, more = {}) {
  const reply = await client.call(method, `/api${path}`, body, { ...headers[person], ...more });
  return { ...reply, code: reply.body.code as string | undefined };
}

/**
 * Acts on the course as rehema and returns the refusal code, or undefined on success. With
 * withCode, the current authenticator code is first traded for a step-up token, which goes along
 * as a header; removal is refused without it.
 */
async function decide(act: string, withCode = false) {
  const { code } = (await client.call('GET', '/controls/authenticator/rehema')).body;
  const token = withCode && (await ask('rehema', 'POST', '/admin/mfa/verify', { code })).body.stepUpToken;
  const more = token ? { 'X-Vumaro-Admin-Step-Up': token } : {};
  return (await ask('rehema', 'POST', `/courses/admin/${COURSE}/${act}`, REASON, more)).code;
}

/**
 * Looks at a single page, so the limit of 100 has to cover the whole market of the test data, or a
 * listed course could seem to be missing.
 */
const marketHas = async () =>
  (await ask('juma', 'GET', '/courses/market?limit=100')).body.courses.some(
    ({ id }: { id: string }) => id === COURSE,
  );

const order = async (): Promise<string> =>
  (
    await ask('juma', 'POST', '/transactions', {
      source: 'shop',
      transactionType: 'product',
      sellerId: 'neema',
      product: 'Upishi',
      productId: COURSE,
      amount: 35_000,
      total: 36_000,
    })
  ).body.id;

/**
 * Starts a payment and returns the refusal code, if there is one. A refused quote ends it early.
 * The amount comes from the quote, not from the order. Initiating does not settle the payment yet;
 * the tests move the clock by 4000 ms for that.
 */
async function pay(transactionId: string) {
  const choice = { transactionId, paymentCountry: 'TZ', method: 'mpesa' };
  const quote = await ask('juma', 'POST', '/payments/quote', choice);
  if (quote.code) return quote.code;
  const { quoteId, amount } = quote.body;
  const payment = { ...choice, quoteId, amount, phone: PHONES.juma };
  return (await ask('juma', 'POST', '/payments/initiate', payment)).code;
}

test('each decision takes a permission of its own', async () => {
  // Tries all six acts and keeps those not refused for lack of permission. Other refusals count as
  // permitted: remove is called without a code and still shows up in the list. The acts that
  // succeed change the course for the calls after them, so no other code is compared. Results come
  // in the order of the loop.
  const permitted = async (permissions: string[]) => {
    await client.call('PATCH', '/controls/documents/users/rehema', { permissions });
    const allowed = [];
    for (const act of ['clear', 'restore', 'suspend', 'quarantine', 'unpublish', 'remove']) {
      if ((await decide(act)) !== 'ADMIN_PERMISSION_DENIED') allowed.push(act);
    }
    return allowed;
  };
  expect(await permitted(['courses.review'])).toEqual([]);
  // Without courses.review, the other permissions open nothing.
  expect(await permitted(['courses.remove', 'courses.suspend', 'courses.restore'])).toEqual([]);
  expect(await permitted(['courses.review', 'courses.restore'])).toEqual(['clear', 'restore']);
  expect(await permitted(['courses.review', 'courses.suspend'])).toEqual([
    'suspend',
    'quarantine',
    'unpublish',
  ]);
  expect(await permitted(['courses.review', 'courses.remove'])).toEqual(['remove']);
});

test('a suspended course comes back, a removed one never; both are kept from payers, not from learners', async () => {
  // Ordered while the course is still for sale, so that the later refusal comes from the payment
  // and not from the order.
  const id = await order();
  expect(await decide('suspend')).toBeUndefined();
  // Somebody who looked at it before finds nothing wrong.
  expect(await decide('clear')).toBe('COURSE_HELD');
  expect(await marketHas()).toBe(false);
  expect(await pay(id)).toBe('COURSE_UNAVAILABLE');
  expect((await ask('neema', 'POST', `/courses/creator/${COURSE}/publish`)).code).toBe('COURSE_HELD');
  expect((await ask('amina', 'GET', `/courses/${COURSE}`)).status).toBe(200);
  expect(await decide('restore')).toBeUndefined();
  expect(await marketHas()).toBe(true);

  // A removal without the code must change nothing, so the course is still on the market in the
  // next line.
  expect(await decide('remove')).toBe('ADMIN_MFA_REQUIRED');
  expect(await marketHas()).toBe(true);
  expect(await decide('remove', true)).toBeUndefined();
  // Removing twice is accepted, but must not send a second notice; the count at the end relies on
  // this.
  expect(await decide('remove', true)).toBeUndefined();
  expect(await marketHas()).toBe(false);
  expect(await decide('restore')).toBe('COURSE_REMOVED');

  const notices = await client.records('notifications');
  const told = notices.filter(({ type }: { type: string }) => type === 'course_moderated');
  // Three notices for neema: the suspension, the restoration and the one removal that took effect.
  // The refused acts and the repeated removal add none.
  expect(told.map(({ userId }: { userId: string }) => userId)).toEqual(['neema', 'neema', 'neema']);
});

test('while a course is held back nobody is paid for it, and when it is back its buyers have seven days', async () => {
  const id = await order();
  await pay(id);
  // Lets the payment settle before the suspension, so the purchase is already waiting for the
  // buyer's confirmation.
  await advance(4000);
  await decide('suspend');
  await advance(10 * DAY);
  expect((await purchase(id)).status).toBe('awaiting_customer_confirmation');
  // Signs everybody in anew after the jump of ten days, before rehema has to act again.
  await signIn();
  await decide('restore');
  // The seven days count from the restoration: 16 days after the payment the purchase is still
  // waiting, and one more day ends it.
  await advance(6 * DAY);
  expect((await purchase(id)).status).toBe('awaiting_customer_confirmation');
  await advance(DAY);
  expect((await purchase(id)).status).not.toBe('awaiting_customer_confirmation');
});

// The two numbers are the milliseconds that pass before and after the removal. With 4000 first,
// the payment has settled when the course goes; with 0 first, it is still under way and settles
// afterwards.
test.each([
  ['was paid for', 4000, 0],
  ['is being paid for', 0, 4000],
])('a course that %s when it is removed becomes one case, with the reason', async (_, before, after) => {
  const id = await order();
  await pay(id);
  await advance(before);
  await decide('remove', true);
  // The repeated removal must not open a second case, hence the length of 1 below.
  await decide('remove', true);
  await advance(after);

  const told = (await records('notifications')).filter(
    ({ transactionId, userId }) => transactionId === id && userId === 'juma',
  );
  expect(told.filter(({ type }) => type === 'dispute_opened')).toHaveLength(1);
  // The buyer is told of a confirmed payment if it settled before the removal; otherwise the
  // notice of the case stands alone.
  expect(told.filter(({ type }) => type === 'payment_confirmed')).toHaveLength(before ? 1 : 0);
  const { dispute } = (await ask('juma', 'GET', `/disputes/${id}`)).body;
  expect(dispute).toMatchObject({ senderName: 'Vumaro', reason: expect.stringContaining(REASON.reason) });

  // The administrator has looked into it: from now on it is a purchase like any other.
  await ask('rehema', 'POST', `/disputes/${id}/decision`, { action: 'reject_claim' });
  expect((await purchase(id)).status).toBe('awaiting_customer_confirmation');
  // Once the claim is rejected, seven days without an answer from the buyer complete the purchase.
  await advance(7 * DAY);
  expect((await purchase(id)).status).toBe('completed');
});

test('whoever looks into a course leaves a trace, and sees the complaints of its buyers', async () => {
  // The reason in the query is what the audit log is expected to show further down.
  const { body: review } = await ask('rehema', 'GET', `/courses/admin/${COURSE}/review?reason=COMPLAINT`);
  expect(review.relatedTransactions).toMatchObject({
    count: 5,
    complaints: [{ transactionId: 'VMDEMO049' }],
  });
  const { body: lesson } = await ask(
    'rehema',
    'GET',
    `/courses/admin/${COURSE}/lessons/bei/learning?reason=COMPLAINT`,
  );
  // The quiz is searched as text so that the answer key is found at any depth, under any question.
  expect(JSON.stringify(lesson.quiz)).not.toContain('correctOptionIndex');
  const { logs } = (await ask('rehema', 'GET', '/admin/audit-logs')).body;
  // Compares the first two entries without regard to their order, since both views are made at
  // nearly the same time.
  expect(logs.slice(0, 2).map(({ action, reason }: Record<string, string>) => [action, reason])).toEqual(
    expect.arrayContaining([
      ['COURSES_REVIEW', 'COMPLAINT'],
      ['COURSES_LESSONS_LEARNING', 'COMPLAINT'],
    ]),
  );
});
