/*
 * Tests the course creator routes against a running backend, from writing and publishing a course
 * to video, certificates, quizzes, documents, prices and access. One server and one set of
 * signed-in people serve all tests, while the data is reset before each. Helpers send JSON or raw
 * files as a person, and control routes move the server's clock or plant records that would
 * otherwise take a whole purchase to make. Most tests start with newLesson and then read the
 * course back to see what was kept.
 */
import { readFileSync } from 'node:fs';
import { request } from 'node:http';
import { PDFDocument } from '@cantoo/pdf-lib';
import type { CreatorCourse } from '@/api/courseCreator';
import type { Backend } from '../server';
import { startForTest, type TestClient } from '../testClient';
import { linesIn } from '../testPdf';

const PICTURE = readFileSync('assets/icons/favicon.png');
const PEOPLE = ['amina', 'baraka', 'grace'] as const;
type Person = (typeof PEOPLE)[number];

const DAY = 24 * 3600_000;
/**
 * A real film, since the tests expect the backend to find its length and to tell it from bytes
 * that are no video.
 */
const CLIP = readFileSync('backend/videos/welcome.webm');
const DETAILS = {
  title: 'Ufugaji wa kuku',
  description: 'Anza na kuku kumi nyumbani kwako.',
  categoryId: 'course-food',
  price: 20_000,
  regularPrice: null as number | null,
};
const QUESTION = { id: 'q1', prompt: 'Kuku wangapi?', options: ['10', '20'], correctOptionIndex: 0 };

let backend: Backend;
let client: TestClient;
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  // The client is taken out and the rest, with close, is kept as backend. The parentheses are
  // needed because a statement that begins with a brace would be read as a block.
  ({ client, ...backend } = await startForTest());
  // People sign in once, so the tests count on these headers still being accepted after each
  // reset.
  headers = await client.signInAll(PEOPLE);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
});

/**
 * Calls a creator route as one person and lifts the refusal code out of the body. Headers in more
 * come last and can replace those of the person.
 */
const as = async (person: Person, method: string, path: string, body?: object, more = {}) => {
  const reply = await client.call(method, `/api/courses/creator${path}`, body, {
    ...headers[person],
    ...more,
  });
  return { ...reply, code: reply.body.code as string | undefined };
};
/**
 * Moves the clock of the server only; Date.now() in the tests stays at real time.
 */
const advance = (ms: number) => client.call('POST', '/controls/clock', { advanceMs: ms });

/**
 * Sends a file as the raw body. The name is percent-encoded because a header cannot carry every
 * character. It signs as amina unless more brings somebody else's headers, which then win.
 */
async function send(path: string, bytes: Buffer, contentType: string, name: string, more = {}) {
  const reply = await fetch(`${client.url}/api/courses/creator${path}`, {
    method: 'POST',
    body: new Uint8Array(bytes),
    headers: {
      ...headers.amina,
      'Content-Type': contentType,
      'X-Vumaro-File-Name': encodeURIComponent(name),
      ...more,
    },
  });
  return reply.json();
}

/**
 * Makes a course with one module and one lesson, and returns the course id with the paths for that
 * lesson and for adding more. The lesson has no video yet.
 */
async function newLesson(person: Person = 'amina') {
  const { id } = (await as(person, 'POST', '', DETAILS)).body.course;
  const module = (await as(person, 'POST', `/${id}/modules`, { title: 'Kuanza' })).body.module;
  const path = `/${id}/modules/${module.id}/lessons`;
  const { lesson } = (await as(person, 'POST', path, { title: 'Banda', isDemo: true })).body;
  return { id: id as string, lesson: `/${id}/lessons/${lesson.id}`, lessons: path };
}

const read = async (id: string) => (await as('amina', 'GET', `/${id}`)).body as CreatorCourse;
const lessonOf = async (id: string) => (await read(id)).modules[0]!.lessons[0]!;
const reconcile = async (lesson: string) => (await as('amina', 'POST', `${lesson}/video/reconcile`)).body;
/**
 * Asks for permission to upload and returns only the address; the bytes go there separately with
 * put.
 */
const authorise = async (lesson: string): Promise<string> => {
  const file = { fileName: 'banda.webm', contentType: 'video/webm', fileSize: CLIP.length };
  return (await as('amina', 'POST', `${lesson}/video/upload`, file)).body.uploadUrl;
};
const put = (url: string, bytes = CLIP, type = 'video/webm') =>
  fetch(url, { method: 'PUT', body: new Uint8Array(bytes), headers: { 'Content-Type': type } });

/** A line that breaks after half of the file. */
const putHalf = (url: string) =>
  new Promise<void>((broken) => {
    // The length promises the whole file, so the receiver can tell that half of it is missing.
    const sending = request(url, { method: 'PUT', headers: { 'Content-Length': CLIP.length } });
    sending.on('error', () => broken());
    // The line is cut in the callback of the write, once the first half has been handed over. The
    // error from destroy resolves the promise, which says nothing yet about what the receiver has
    // noticed.
    sending.write(CLIP.subarray(0, CLIP.length / 2), () => sending.destroy(new Error('broken')));
  });

test('a course is written, and goes to the market only when it is whole and signed', async () => {
  const { id, lesson, lessons } = await newLesson();
  const publish = async () => (await as('amina', 'POST', `/${id}/publish`)).code;
  // The missing video is reported first although the signature is missing too; once the video is
  // ready, the signature is what remains.
  expect(await publish()).toBe('VIDEO_NOT_READY');
  await put(await authorise(lesson));
  await reconcile(lesson);
  // The uploaded film is still being processed after reconcile; these four seconds on the server's
  // clock let it become ready.
  await advance(4000);
  expect(await publish()).toBe('SIGNATURE_MISSING');

  const signature = (more = {}) =>
    send('/profile/certificate-signature', PICTURE, 'image/png', 'Sahihi yangu.png', more);
  // The same picture is refused without the consent header and accepted with it, so consent is
  // what makes the difference.
  expect((await signature()).code).toBe('CONSENT_MISSING');
  await signature({ 'X-Vumaro-Signature-Consent': 'true' });
  expect((await as('amina', 'POST', `/${id}/publish`)).body.course.status).toBe('PUBLISHED');

  const market = async () =>
    (await client.call('GET', '/api/courses/market?q=kuku', undefined, headers.baraka)).body.courses;
  // The counts are those at publication. They stay at one lesson and one module after more of both
  // are added to the draft below.
  const onSale = { id, price: 20_000, lessonCount: 1, moduleCount: 1 };
  expect(await market()).toMatchObject([onSale]);
  // Learners see none of this yet.
  await as('amina', 'POST', lessons, { title: 'Chakula', isDemo: false });
  await as('amina', 'POST', `/${id}/modules`, { title: 'Mauzo' });
  expect(await market()).toMatchObject([onSale]);
  const details = async (person: Person, preview = '') =>
    (await client.call('GET', `/api/courses/${id}${preview}`, undefined, headers[person])).body.modules;
  expect(await details('baraka')).toMatchObject([{ lessons: [{ title: 'Banda' }] }]);
  // The owner's preview shows the draft with both modules, where a learner still gets the single
  // published one.
  expect(await details('amina', '?ownerPreview=true')).toHaveLength(2);
  await as('amina', 'POST', `/${id}/unpublish`);
  expect(await market()).toEqual([]);
});

test('a video that breaks off begins anew, and the old one plays until the new one is ready', async () => {
  const { id, lesson } = await newLesson();
  const first = await authorise(lesson);
  // Films go to another host than the API's own.
  expect(new URL(first).host).not.toBe(new URL(client.url).host);
  await putHalf(first);
  // The host learns of a broken line a moment later.
  while (!(await reconcile(lesson)).retryAllowed);
  // Two minutes later the broken upload is still recorded as failed, so the state is kept and not
  // just reported once.
  await advance(120_000);
  expect(await lessonOf(id)).toMatchObject({ pendingMuxStatus: 'FAILED' });

  const second = await authorise(lesson);
  // A new permission ends the old one: its address no longer takes a file.
  expect((await put(first)).status).toBe(404);
  // A film that calls itself a page must not be opened as one.
  await put(second, CLIP, 'text/html');
  // The upload has arrived but is not yet playable. At this stage a reset is declined, so a film
  // being processed cannot be thrown away.
  expect(await reconcile(lesson)).toMatchObject({ status: 'ASSET_CREATED', lessonVideoStatus: 'PROCESSING' });
  expect((await as('amina', 'POST', `${lesson}/video/reset`)).body).toEqual({
    reset: false,
    retryAllowed: false,
  });
  await advance(4000);
  expect(await lessonOf(id)).toMatchObject({ videoStatus: 'READY', videoDurationSeconds: 6 });

  // The replacement fails in processing. The lesson must stay READY with the earlier film, and the
  // failure shows only in the pending fields.
  await put(await authorise(lesson), Buffer.from('this is no video'));
  await reconcile(lesson);
  await advance(4000);
  const [now, playback] = [
    await lessonOf(id),
    await client.call('POST', `/api/courses${lesson}/playback`, undefined, headers.amina),
  ];
  expect(now).toMatchObject({ videoStatus: 'READY', pendingMuxFailureType: 'invalid_input' });
  // Both ends of a Range count, so 10-19 is ten bytes, the same as subarray(10, 20). The type is a
  // video's, although the upload had called itself text/html.
  const part = await fetch(playback.body.url, { headers: { Range: 'bytes=10-19' } });
  expect(part.headers.get('content-type')).toBe('video/mp4');
  expect([part.status, Buffer.from(await part.arrayBuffer())]).toEqual([206, CLIP.subarray(10, 20)]);
});

test('silence pays no tutor for a course without a video; once it has one, its buyer has seven days', async () => {
  const { id, lesson } = await newLesson();
  const path = '/controls/documents/transactions/T1';
  // Plants a paid purchase directly, so that the test needs no payment. The payment time is real
  // time, the same as the server's clock before it is moved.
  await client.call('PUT', path, {
    productId: id,
    commerceTypeAtOrder: 'COURSE',
    productTypeSnapshot: 'DIGITAL',
    sellerId: 'amina',
    buyerId: 'baraka',
    status: 'awaiting_customer_confirmation',
    paymentConfirmedAt: new Date().toISOString(),
    sellerNetAmount: 19_500,
  });
  const status = async () => (await client.call('GET', path)).body.status;
  const protection = async () =>
    (await client.call('GET', `/api/courses/${id}`, undefined, headers.baraka)).body.course.protection;

  await advance(10 * DAY);
  expect(await status()).toBe('awaiting_customer_confirmation');
  // The server stands ten days ahead of real time and the buyer has seven days from there, about
  // 17 from Date.now(), which is more than 16.
  expect(Date.parse((await protection()).deadline)).toBeGreaterThan(Date.now() + 16 * DAY);
  await put(await authorise(lesson));
  await reconcile(lesson);
  // The seven days start with the video and not with the payment: sixteen days after paying, the
  // money is still held.
  await advance(6 * DAY);
  expect(await status()).toBe('awaiting_customer_confirmation');
  // Six days and one more make seven; the extra four seconds cover the time in which the film was
  // processed.
  await advance(DAY + 4000);
  expect(await status()).toBe('release_processing');
});

/**
 * Makes a PDF of one page. The change runs before saving, so a test can alter or encrypt it.
 */
async function pdfPage(change: (pdf: PDFDocument) => void = () => {}): Promise<Buffer> {
  const pdf = await PDFDocument.create();
  pdf.addPage([842, 595]);
  change(pdf);
  return Buffer.from(await pdf.save());
}

test('a certificate is drawn once, on the page that its tutor had then', async () => {
  const { id } = await newLesson('baraka');
  // Baraka is the tutor here, so his headers replace amina's, which send puts in by default.
  const upload = (path: string, bytes: Buffer, type: string, more = {}) =>
    send(path, bytes, type, 'Ukurasa wangu', { ...headers.baraka, ...more });
  const template = (bytes: Buffer, type: string) => upload(`/${id}/certificate/template`, bytes, type);
  const consent = { 'X-Vumaro-Signature-Consent': 'true' };
  await upload('/profile/certificate-signature', PICTURE, 'image/png', consent);

  const purchase = { productId: id, commerceTypeAtOrder: 'COURSE', sellerId: 'baraka', buyerId: 'amina' };
  await client.call('PUT', '/controls/documents/transactions/T1', { ...purchase, status: 'completed' });
  /** Issued in the days when each download drew it anew. */
  const issueOlder = (officialName: string) =>
    client.call('PUT', `/controls/documents/course_learning/${id}_amina`, {
      completedLessonIds: [],
      watchedLessonIds: [],
      passedQuizLessonIds: [],
      certificate: { officialName, number: 'VMC-1', issuedAt: '2026-12-01T08:00:00Z' },
    });
  // The route answers with an address, and the file itself is fetched from there.
  const download = async () => {
    const path = `/api/courses/${id}/certificate/download`;
    const { url } = (await client.call('POST', path, undefined, headers.amina)).body;
    return Buffer.from(await (await fetch(url)).arrayBuffer());
  };

  await issueOlder('Amina Mushi');
  const first = await download();
  expect(await linesIn(first)).toEqual(
    expect.arrayContaining(['Certificate of Completion', 'Amina Mushi', 'Ufugaji wa kuku']),
  );
  await template(PICTURE, 'image/png');
  await as('baraka', 'PATCH', `/${id}`, { ...DETAILS, title: 'Kuuza samaki kwenye Vumaro' });
  // Template and title have both changed, yet the bytes are the same: the first download kept its
  // drawing.
  expect((await download()).equals(first)).toBe(true);
  await issueOlder('Amina Mushi');
  // On a tutor's own page only the name and the date are written, without the standard heading or
  // the course title.
  expect(await linesIn(await download())).toEqual(['Amina Mushi', '1 December 2026']);

  await template(await pdfPage(), 'application/pdf');
  // Letters with marks outside the basic Latin set must come out whole on a PDF template.
  await issueOlder('Amína Ọláyínká Šimić');
  expect(await linesIn(await download())).toEqual(['Amína Ọláyínká Šimić', '1 December 2026']);
  await issueOlder('أمينة');
  // The Arabic name is looked for in the bytes of the file itself, not in lines read from the
  // page.
  expect((await download()).toString()).toContain('أمينة');

  const whole = await pdfPage();
  // Three ways for a PDF to be unusable: locked with a password, cut off 60 bytes before its end,
  // and a start and end mark with no page between them.
  const unusable = [
    await pdfPage((pdf) => pdf.encrypt({ userPassword: 'siri', ownerPassword: 'siri' })),
    whole.subarray(0, whole.length - 60),
    Buffer.from('%PDF-1.7\n%%EOF'),
  ];
  for (const bytes of unusable) {
    expect((await template(bytes, 'application/pdf')).code).toBe('UNREADABLE_TEMPLATE');
  }
  const torn = Buffer.from([0xff, 0xd8, 0xff, 0xe0, 0, 0, 0, 0]);
  expect((await template(torn, 'image/jpeg')).code).toBe('UNREADABLE_PICTURE');
  const sign = upload('/profile/certificate-signature', torn, 'image/jpeg', consent);
  expect((await sign).code).toBe('UNREADABLE_PICTURE');
  // The refused uploads have not displaced the last good template.
  expect((await as('baraka', 'GET', `/${id}`)).body.certificate.templateReady).toBe(true);
});

test('a lost answer makes nothing twice, and a quiz with a gap is refused whole', async () => {
  const { id, lesson, lessons } = await newLesson();
  const key = { 'Idempotency-Key': 'lesson-1' };
  // Both tries carry the same key, so they add one lesson. With the one from newLesson that makes
  // two, not three.
  for (let tries = 0; tries < 2; tries++) {
    await as('amina', 'POST', lessons, { title: 'Chakula', isDemo: false }, key);
  }
  expect((await read(id)).course.lessonCount).toBe(2);

  const quiz = { passingPercent: 70, requiredForCompletion: true, questions: [QUESTION] };
  // The first question is complete and only the second has an empty option. The quiz read back
  // below must equal the earlier one, so nothing of the refused one was stored.
  const gap = { ...quiz, questions: [QUESTION, { ...QUESTION, id: 'q2', options: ['10', ''] }] };
  await as('amina', 'PUT', `${lesson}/quiz`, quiz);
  expect((await as('amina', 'PUT', `${lesson}/quiz`, gap)).code).toBe('INCOMPLETE_QUESTION');
  expect((await lessonOf(id)).quiz).toEqual(quiz);
  await as('amina', 'DELETE', `${lesson}/quiz`);
  // Deleting a quiz that is already gone succeeds as well, so a repeated request does no harm.
  expect((await as('amina', 'DELETE', `${lesson}/quiz`)).status).toBe(200);
});

test('documents keep their names, and the 13th is refused', async () => {
  const { id, lesson } = await newLesson();
  const document = () => send(`${lesson}/resources`, Buffer.from('a,b'), 'text/csv', 'Bei ya kuku é.csv');
  for (let count = 0; count < 12; count++) await document();
  expect((await document()).code).toBe('TOO_MANY_FILES');
  // The é survives because the name travels percent-encoded. The size is that of the three bytes
  // in a,b.
  expect((await lessonOf(id)).resources[0]).toMatchObject({ fileName: 'Bei ya kuku é.csv', size: 3 });
});

test('prices count in shillings by the rate of the day on which they were typed', async () => {
  const sale = { ...DETAILS, price: 8, regularPrice: 10 };
  const { course } = (await as('grace', 'POST', '', sale)).body;
  // 8 becomes 20,000 and 10 becomes 25,000, so one unit counts 2,500 shillings at first. The typed
  // amount is kept as listingAmount.
  expect(course).toMatchObject({ price: 20_000, regularPrice: 25_000, listingAmount: 8 });
  // At 0.0005 a shilling, one unit is now 2,000 shillings.
  await client.call('POST', '/controls/currency', { country: 'US', localPerTzs: 0.0005 });
  const change = async (body: object) => (await as('grace', 'PATCH', `/${course.id}`, body)).body.course;
  // Only the title differs, so the price stays at the old rate: 20,000 and not 16,000.
  expect(await change({ ...sale, title: 'Kuku' })).toMatchObject({ title: 'Kuku', price: 20_000 });
  // Dropping the regular price is a change of price, so 8 is counted again at the new rate: 8 ×
  // 2,000 = 16,000.
  expect(await change({ ...sale, regularPrice: null })).toMatchObject({ price: 16_000 });
  expect((await change({ ...sale, regularPrice: null })).regularPrice).toBeUndefined();
});

test('nobody reaches a course of somebody else, and one with a buyer is not deleted', async () => {
  const { id, lesson } = await newLesson();
  const strange = [
    await as('baraka', 'GET', `/${id}`),
    await as('baraka', 'PATCH', `/${id}`, DETAILS),
    await as('baraka', 'DELETE', `/${id}`),
    await as('baraka', 'POST', `${lesson}/video/upload`, {}),
  ];
  // Somebody else's course is answered as not found, even for the upload with an empty body.
  expect(strange.map(({ status }) => status)).toEqual([404, 404, 404, 404]);

  const purchase = {
    productId: id,
    commerceTypeAtOrder: 'COURSE',
    sellerId: 'amina',
    buyerId: 'baraka',
    source: 'shop',
  };
  const path = '/controls/documents/transactions/T1';
  // A purchase that is still waiting already blocks deletion, whereas the same one as a draft does
  // not.
  await client.call('PUT', path, { ...purchase, status: 'waiting' });
  expect((await as('amina', 'DELETE', `/${id}`)).code).toBe('COURSE_HAS_BUYERS');
  await client.call('PATCH', path, { status: 'draft' });
  expect((await as('amina', 'DELETE', `/${id}`)).status).toBe(200);
  const payment = { transactionId: 'T1', paymentCountry: 'TZ', method: 'mpesa' };
  // The draft outlives the course, but asking what it would cost to pay is now refused.
  const quote = await client.call('POST', '/api/payments/quote', payment, headers.baraka);
  expect(quote.body.code).toBe('PRODUCT_UNAVAILABLE');
});
