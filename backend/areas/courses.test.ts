/*
 * Drives a running backend over HTTP and follows one course through order, payment, lessons, quiz,
 * certificate, release of the money and refund, with the market and reviews at the end. Calls
 * under /api are made as a signed-in person, where baraka is the tutor and juma the usual buyer.
 * Calls under /controls stand outside the rules: they reset the data, move the clock, choose how
 * payments end, and read or write stored documents. One backend serves all tests, so each begins
 * with a reset.
 */
import type { CourseDetails, CourseMarketPage } from '@/api/courses';
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';
import { linesIn } from '../testPdf';

/**
 * The literal names make up the type Person, so headers must have an entry for everybody listed
 * here.
 */
const PEOPLE = ['amina', 'baraka', 'juma', 'grace'] as const;
type Person = (typeof PEOPLE)[number];

const DAY = 24 * 3600_000;
const COURSE = 'uza-kwa-simu';

let backend: Backend;
let client: TestClient;
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  // Splits the client off and keeps the rest as backend. The outer parentheses are needed, since a
  // statement that begins with a brace would be read as a block.
  ({ client, ...backend } = await startForTest());
  // Done once for the whole run: the same headers are used again after each reset.
  headers = await client.signInAll(PEOPLE);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  // Payments succeed unless a test says otherwise, as the first one does to add a delay.
  await client.call('POST', '/controls/payments', { outcome: 'secured' });
});

/**
 * Lifts the refusal code out of the body, so a test can compare it directly; it is undefined when
 * the answer holds none.
 */
const as = async (person: Person, method: string, path: string, body?: object) => {
  const reply = await client.call(method, `/api${path}`, body, headers[person]);
  return { ...reply, code: reply.body.code as string | undefined };
};
const advance = (ms: number) => client.call('POST', '/controls/clock', { advanceMs: ms });
const document = async (path: string) => (await client.call('GET', `/controls/documents/${path}`)).body;

/**
 * Only opens the transaction. Nothing is paid before startPayment.
 */
const order = (person: Person) =>
  as(person, 'POST', '/transactions', {
    source: 'shop',
    transactionType: 'product',
    sellerId: 'baraka',
    product: 'Uza kwa simu yako',
    productId: COURSE,
    amount: 25_000,
    total: 26_000,
  });

async function startPayment(transactionId: string) {
  const choice = { transactionId, paymentCountry: 'TZ', method: 'mpesa' };
  const quote = await as('juma', 'POST', '/payments/quote', choice);
  // A refusal can come with the quote already. It is handed back in the same shape as the answer
  // to initiate, so the caller need not know which step refused.
  if (quote.code) return quote;
  // The amount to be paid is taken from the quote, not from the order.
  const { quoteId, amount } = quote.body;
  return as('juma', 'POST', '/payments/initiate', { ...choice, quoteId, amount, phone: PHONES.juma });
}

async function buy(): Promise<string> {
  const { id } = (await order('juma')).body;
  await startPayment(id);
  // The outcome of a payment arrives by the backend's clock, so the clock has to move before the
  // course counts as bought.
  await advance(1);
  return id;
}

const details = async (person: Person = 'juma') =>
  (await as(person, 'GET', `/courses/${COURSE}`)).body as CourseDetails;
/**
 * Ids in course order, across the modules. Without a person it asks as juma, because undefined
 * falls through to the default of details.
 */
const lockedLessons = async (person?: Person) =>
  (await details(person)).modules.flatMap(({ lessons }) =>
    lessons.filter(({ locked }) => locked).map(({ id }) => id),
  );

/** Paid for, without the road of a payment. */
const own = (buyerId: Person) =>
  client.call('PUT', `/controls/documents/transactions/T-${buyerId}`, {
    productId: COURSE,
    commerceTypeAtOrder: 'COURSE',
    sellerId: 'baraka',
    buyerId,
    status: 'completed',
    createdAt: new Date().toISOString(),
    paymentConfirmedAt: new Date().toISOString(),
  });

const play = (lessonId: string, person: Person = 'juma') =>
  as(person, 'POST', `/courses/${COURSE}/lessons/${lessonId}/playback`);
const report = (lessonId: string, positionSeconds: number, completed = false, person: Person = 'juma') =>
  as(person, 'POST', `/courses/${COURSE}/progress`, {
    lessonId,
    positionSeconds,
    durationSeconds: 24,
    completed,
  });
/**
 * One option index for each question of the quiz in wateja. Both questions have 1 as the right
 * answer, so [1, 1] passes.
 */
const answer = (answers: unknown, person: Person = 'juma') =>
  as(person, 'POST', `/courses/${COURSE}/lessons/wateja/quiz/submit`, { answers });

test('a course is bought once, whatever else was started', async () => {
  // The delay keeps the first payment open while the second one is tried.
  await client.call('POST', '/controls/payments', { outcome: 'secured', delayMs: 1000 });
  const [first, second] = [(await order('juma')).body.id, (await order('juma')).body.id];
  await startPayment(first);
  expect((await startPayment(second)).code).toBe('COURSE_PAYMENT_IN_PROGRESS');

  await advance(1000);
  // Once the first payment is through, the order opened earlier can no longer be paid, and a new
  // one cannot be opened either.
  expect((await startPayment(second)).code).toBe('COURSE_OWNED');
  expect((await order('juma')).code).toBe('COURSE_OWNED');
  expect((await details()).course).toMatchObject({ owned: true, purchaseTransactionId: first });
});

test('without paying only the demo lesson opens, and nothing is kept of it', async () => {
  // The first lesson, utangulizi, is the demo and so is missing from the locked ones.
  expect(await lockedLessons()).toEqual(['wateja', 'bei']);
  expect((await play('utangulizi')).body).toMatchObject({ access: 'DEMO' });
  // The second call reports progress on the demo lesson itself: it may be watched, but its
  // progress is refused like the rest.
  const refused = [
    await play('wateja'),
    await report('utangulizi', 6, true),
    await as('juma', 'GET', `/courses/${COURSE}/lessons/wateja/learning`),
    await answer([1, 1]),
  ];
  expect(refused.map(({ code }) => code)).toEqual(Array(4).fill('COURSE_NOT_OWNED'));
  expect((await as('juma', 'POST', `/courses/${COURSE}/reviews`, { score: 1 })).code).toBe('NOT_A_LEARNER');
  expect((await as('juma', 'GET', `/courses/${COURSE}?ownerPreview=true`)).code).toBe('NOT_THE_TUTOR');
  // The tutor finds nothing locked in a course of their own, without buying it.
  expect(await lockedLessons('baraka')).toEqual([]);
});

test('each lesson opens the next, a required quiz counts, and the end brings one certificate', async () => {
  await buy();
  // Paying alone opens nothing further: the same two lessons stay locked until the first one is
  // completed.
  expect(await lockedLessons()).toEqual(['wateja', 'bei']);
  expect((await report('wateja', 24, true)).code).toBe('LESSON_LOCKED');
  await report('utangulizi', 6, true);
  // Only the next lesson opens, not all that follow.
  expect(await lockedLessons()).toEqual(['bei']);

  await report('wateja', 20);
  const [first, second] = [(await play('wateja')).body, (await play('wateja')).body];
  // The 20 seconds reported just before come back as the place to resume, and two plays of the
  // same lesson get two different addresses.
  expect(first.resumePositionSeconds).toBe(20);
  expect(second.url).not.toBe(first.url);

  const watched = (await report('wateja', 24, true)).body.progress;
  // Watched to the end, wateja is still not complete, because its quiz is required.
  expect(watched.completedLessonIds).toEqual(['utangulizi']);
  const { quiz } = (await as('juma', 'GET', `/courses/${COURSE}/lessons/wateja/learning`)).body;
  // Searches the whole text of the quiz, so a field such as correctOptionIndex is found at any
  // depth.
  expect(JSON.stringify(quiz)).not.toContain('correct');
  // One answer for two questions is refused as incomplete rather than marked as wrong.
  expect((await answer([1])).code).toBe('INVALID_ANSWERS');
  // One right answer out of two makes 50 percent, which does not pass and leaves the next lesson
  // locked.
  expect((await answer([1, 0])).body).toEqual({ passed: false, correct: 1, total: 2, percentage: 50 });
  expect(await lockedLessons()).toEqual(['bei']);
  expect((await answer([1, 1])).body.passed).toBe(true);
  expect(await lockedLessons()).toEqual([]);

  const issue = (officialName: string) =>
    as('juma', 'POST', `/courses/${COURSE}/certificate/issue`, { officialName });
  // The last lesson has only been unlocked so far, not completed.
  expect((await issue('Juma Hassan')).code).toBe('COURSE_NOT_COMPLETED');
  const { progress } = (await report('bei', 48, true)).body;
  expect(progress).toMatchObject({ courseCompleted: true, progressPercent: 100 });
  // A completed lesson starts over, although 48 was the last position reported.
  expect((await play('bei')).body.resumePositionSeconds).toBe(0);

  // The angle brackets show that the name is printed as typed. The second call must not change the
  // name on a certificate that has been issued.
  await issue('Juma <Hassan>');
  await issue('Somebody Else');
  const { url } = (await as('juma', 'POST', `/courses/${COURSE}/certificate/download`)).body;
  const certificate = Buffer.from(await (await fetch(url)).arrayBuffer());
  expect(await linesIn(certificate)).toContain('Juma <Hassan>');
});

test('a tutor who gives certificates no more still gives those that were paid for', async () => {
  const turnOff = () => as('baraka', 'PATCH', `/courses/creator/${COURSE}/certificate`, { enabled: false });
  // Takes a learner through all three lessons and the quiz, so that only the certificate rule can
  // make the difference in what it returns.
  const finish = async (person: Person) => {
    await report('utangulizi', 6, true, person);
    await report('wateja', 24, true, person);
    await answer([1, 1], person);
    await report('bei', 48, true, person);
    const { certificateAvailable } = (await details(person)).course;
    const issued = await as(person, 'POST', `/courses/${COURSE}/certificate/issue`, { officialName: person });
    return [certificateAvailable, issued.code];
  };
  // The order is the point: juma pays while certificates are still given, amina after they have
  // been turned off.
  await own('juma');
  await turnOff();
  expect(await finish('juma')).toEqual([true, undefined]);
  await own('amina');
  // Turning off what is already off must not bring amina under the earlier promise.
  await turnOff();
  expect(await finish('amina')).toEqual([false, 'NO_CERTIFICATE']);
});

// The same test runs once for each way of release; the deadline has no use for the id it is given.
test.each([
  [
    'a confirmation',
    async (id: string) => as('juma', 'POST', `/digital-products/purchases/${id}/confirm`, {}),
  ],
  ['the deadline', () => advance(7 * DAY)],
])('%s releases the money once, and the course stays', async (_, release) => {
  const id = await buy();
  expect((await details()).course.protection).toMatchObject({ status: 'ACTIVE' });
  // After six days the money still waits. The deadline case then adds seven more and so passes the
  // seventh day well.
  await advance(6 * DAY);
  expect((await document(`transactions/${id}`)).status).toBe('awaiting_customer_confirmation');

  await release(id);
  // Confirming after the release is answered with the completed transaction, so a repeated
  // confirmation is no error.
  const again = await as('juma', 'POST', `/digital-products/purchases/${id}/confirm`, {});
  expect(again.body.transaction.status).toBe('completed');
  expect((await details()).course).toMatchObject({ owned: true, protection: { status: 'RELEASED' } });
});

test('a day before silence pays the tutor, the learner is reminded, once', async () => {
  const id = await buy();
  // Counts only the reminders to juma about this purchase, so other notifications do not disturb
  // the number.
  const reminders = async () => {
    const documents = await client.records('notifications');
    return documents.filter(
      ({ type, userId, transactionId }: Record<string, string>) =>
        type === 'system' && userId === 'juma' && transactionId === id,
    ).length;
  };
  // Brackets the sixth day: none at 5.9 days, one at 6.1.
  await advance(5.9 * DAY);
  expect(await reminders()).toBe(0);
  await advance(0.2 * DAY);
  expect(await reminders()).toBe(1);
  // Any other change to the transaction must not bring a second reminder; half a day later there
  // is still one.
  await client.call('PATCH', `/controls/documents/transactions/${id}`, { rated: true });
  await advance(0.5 * DAY);
  expect(await reminders()).toBe(1);
});

test('while a disagreement is open the deadline releases nothing, and a refund takes the course back', async () => {
  const id = await buy();
  // Writes the status straight into the record, without going through a dispute or a refund.
  const set = (status: string) => client.call('PATCH', `/controls/documents/transactions/${id}`, { status });
  await set('disputed');
  // Eight days lie beyond the deadline that releases the money after seven, so only the open
  // dispute can be holding it.
  await advance(8 * DAY);
  expect((await document(`transactions/${id}`)).status).toBe('disputed');
  expect((await details()).course.protection?.status).toBe('DISPUTED');
  expect((await as('juma', 'POST', `/digital-products/purchases/${id}/confirm`, {})).status).toBe(409);

  await set('refunded');
  // A refund ends ownership: the course is no longer owned and is gone from the learner's list.
  expect((await details()).course.owned).toBe(false);
  expect((await as('juma', 'GET', '/courses/mine')).body.courses).toEqual([]);
});

test('whatever a tutor takes away, each learner has a next step, and nobody buys an empty course', async () => {
  const tutor = (method: string, path: string, body?: object) =>
    as('baraka', method, `/courses/creator/${COURSE}${path}`, body);
  // The three are brought to different points: juma and amina complete the first lesson, grace
  // only starts it.
  for (const learner of ['juma', 'amina', 'grace'] as const) {
    await own(learner);
    await report('utangulizi', 6, learner !== 'grace', learner);
  }
  // Juma watches wateja without answering its quiz, while amina also passes it.
  await report('wateja', 24, true);
  await report('wateja', 24, true, 'amina');
  await answer([1, 1], 'amina');

  // With the quiz gone, having watched wateja is enough, so bei opens for juma without a new
  // report.
  await tutor('DELETE', '/lessons/wateja/quiz');
  expect(await lockedLessons()).toEqual([]);
  // Only lessons that juma and amina have completed remain, so both have finished the course
  // without doing anything more.
  await tutor('DELETE', '/lessons/bei');
  const standing = async (person: Person) => (await details(person)).course.progress;
  expect(await standing('juma')).toMatchObject({ courseCompleted: true, progressPercent: 100 });
  expect(await standing('amina')).toMatchObject({ courseCompleted: true });
  expect(await standing('grace')).toMatchObject({ courseCompleted: false, progressPercent: 0 });
  const certificate = { officialName: 'Juma Hassan' };
  expect((await as('juma', 'POST', `/courses/${COURSE}/certificate/issue`, certificate)).status).toBe(200);

  // wateja is now the first lesson, so it has to be open to grace, who has completed nothing.
  await tutor('DELETE', '/lessons/utangulizi');
  expect(await lockedLessons('grace')).toEqual([]);
  // The course is off the market from here on, so the two refusals below rest on its buyers alone.
  await tutor('POST', '/unpublish');
  expect((await tutor('DELETE', '/lessons/wateja')).code).toBe('LAST_LESSON');
  expect((await tutor('DELETE', '/modules/mwanzo')).code).toBe('LAST_LESSON');

  // Written directly, since the tutor's own routes have just refused to empty the course. Having
  // no lessons must not count as having completed them all.
  const emptied = { status: 'PUBLISHED', modules: [] };
  await client.call('PATCH', `/controls/documents/courses/${COURSE}`, emptied);
  expect((await standing('grace'))?.courseCompleted).toBe(false);
  // Otherwise the order would be refused because juma owns the course, and not because there is
  // nothing to watch.
  await client.call('DELETE', '/controls/documents/transactions/T-juma');
  expect((await order('juma')).code).toBe('COURSE_UNAVAILABLE');
});

test('the address of a film ends after half a day, that of a cover never', async () => {
  await own('juma');
  const { url } = (await play('utangulizi')).body;
  const cover = (await details()).course.coverImageUrl ?? '';
  const statuses = async (...addresses: string[]) =>
    Promise.all(addresses.map(async (address) => (await fetch(address)).status));
  // Putting a 9 in front of the time would make the address last longer, but an altered address is
  // not found.
  expect(await statuses(url, url.replace('until=', 'until=9'))).toEqual([200, 404]);
  await advance(DAY / 2);
  // The old film address has expired with 410, while the cover still loads and a fresh play gives
  // a working address.
  expect(await statuses(url, cover, (await play('utangulizi')).body.url)).toEqual([410, 200, 200]);
});

test('the market comes in pages, by category and by words, and a shared link names its course', async () => {
  const market = async (query: string) =>
    (await as('amina', 'GET', `/courses/${query}`)).body as CourseMarketPage;
  const ids = (page: CourseMarketPage) => page.courses.map(({ id }) => id);
  const first = await market('market?limit=20');
  const second = await market(`market?limit=20&cursor=${encodeURIComponent(first.nextCursor ?? '')}`);
  expect(second.nextCursor).toBeNull();
  // The ids of both pages go into one set, so a course shown twice or skipped at the page break
  // would make it differ from 23: 20 on the first page and 3 on the second.
  expect(new Set([...ids(first), ...ids(second)]).size).toBe(23);
  // The words kozi and ya do not shut out a match, and both courses are found in this order.
  expect(ids(await market('market?q=kozi+ya+upishi+neema'))).toEqual(['upishi', 'juisi-za-matunda']);
  // Words that fit any course narrow nothing: the result equals the first page without a search.
  expect(ids(await market('market?q=online+course'))).toEqual(ids(first));
  // The category is applied on top of the words.
  expect(ids(await market('market?q=biashara+ndogo&categoryId=course-food'))).toEqual(['upishi']);
  expect(ids(await market('uncategorized'))).toHaveLength(3);

  const { url } = (await as('amina', 'POST', '/courses/upishi/public-link')).body;
  // If the link does not end in the expected form, ref is undefined and the next expectation
  // fails.
  const [, ref] = /\/c\/([\w-]{1,160})$/.exec(url) ?? [];
  expect(await market(`public-link/${ref}`)).toEqual({ courseId: 'upishi' });
  expect((await as('amina', 'GET', '/courses/public-link/unknown')).status).toBe(404);
});

test('a review is given once by somebody who bought the course, and counts at once', async () => {
  await buy();
  const rate = (score: number) =>
    as('juma', 'POST', `/courses/${COURSE}/reviews`, { score, comment: 'Nzuri' });
  // A score out of range is refused and does not use up the one review, as the next call shows.
  expect((await rate(6)).status).toBe(400);
  await rate(4);
  expect((await rate(5)).code).toBe('ALREADY_RATED');
  expect((await as('juma', 'GET', `/courses/${COURSE}/review-status`)).body).toEqual({
    eligible: true,
    alreadyRated: true,
    review: { score: 4 },
  });
  // Average 4 from one review: the refused 5 has left no trace.
  expect((await details()).course).toMatchObject({ ratingAverage: 4, ratingCount: 1 });
});
