/*
 * Follows learners through courses: buying, watching, quizzes, certificates, the end of the
 * payment protection, and links that lead to a course. Tests about learning skip the checkout by
 * writing a paid transaction with buy, which has to run before the course page is opened. Progress
 * and playback then go through the real screens, while backend.control delays or fails single
 * requests or changes the course under the viewer. Where the screen alone proves too little, the
 * stored records are read as well.
 */
import type { Page } from '@playwright/test';

import {
  dismiss,
  expect,
  openCertificate,
  PHONES,
  press,
  test,
  watchToEnd,
  type LocalBackend,
} from './support';

const COURSE = '/courses/details?courseId=uza-kwa-simu';

const isLesson = (page: Page, title: string) =>
  expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();

/** Amina has paid for the course. */
async function buy({ control }: LocalBackend) {
  // A finished payment that the buyer has yet to confirm, which is enough to open the lessons. The
  // sums belong together: the buyer pays 26,000, which is 1,000 above the price, and the seller
  // gets 24,375, which is 625 below it.
  const paid = {
    status: 'awaiting_customer_confirmation',
    commerceTypeAtOrder: 'COURSE',
    productTypeSnapshot: 'DIGITAL',
    productId: 'uza-kwa-simu',
    buyerId: 'amina',
    buyerAuthUid: 'uid-amina',
    sellerId: 'baraka',
    paymentConfirmedAt: new Date().toISOString(),
    amount: 25_000,
    total: 26_000,
    sellerNetAmount: 24_375,
    createdAt: new Date().toISOString(),
  };
  await control('PUT', '/documents/transactions/VMCOURSE1', paid);
}

test('a course is paid for, is never offered again, and back leads to where it was found', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/courses/list');
  await page.getByRole('button', { name: /Uza kwa simu/ }).click();
  // Before the purchase a lesson answers with a message instead of playing.
  await page.getByRole('button', { name: /Wateja wa kwanza/ }).click();
  await dismiss(page, 'Nunua course hii ili kuendelea.');
  await press(page, 'NUNUA SASA');
  await press(page, 'ENDELEA');
  await press(page, 'FANYA MALIPO');
  await press(page, 'TANZANIA');
  await press(page, 'M-Pesa');
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  await press(page, 'LIPA TZS 26,000');
  const slowly = { method: 'GET', path: '/courses/uza-kwa-simu', delayMs: 1500, times: 2 };
  // The next two reads of the course take 1.5 seconds each, so the details page opens after the
  // payment before it has its course. This is prepared before the press that leads there.
  await backend.control('POST', '/next', slowly);
  await press(page, 'Endelea Kulipa');
  await page.waitForURL('**/courses/details?**');
  await expect(page.getByRole('button', { name: /NUNUA SASA|ANZA KUJIFUNZA/ })).toHaveText('ANZA KUJIFUNZA');
  await press(page, 'ANZA KUJIFUNZA');
  await isLesson(page, 'Utangulizi');
  // Two steps back, from the lesson over the details to the list. The pages of the payment must
  // not lie in between, or the buyer would land in a checkout that is over.
  await page.goBack();
  await page.goBack();
  await page.waitForURL('**/courses/list');
});

test('a learner gets through a course on a line that breaks, to a certificate in the right name', async ({
  person,
  backend,
}) => {
  await buy(backend);
  const page = await person('Amina', PHONES.amina);
  await page.goto(COURSE);
  await press(page, 'ANZA KUJIFUNZA');
  // A locator is looked up anew each time it is used, so this one serves for the button of every
  // lesson below.
  const next = page.getByRole('button', { name: 'SOMO LINALOFUATA' });

  await backend.control('POST', '/next', { path: '/courses/uza-kwa-simu/progress', status: 503 });
  // Installed once the lesson is open, so that the pause before the next attempt can be skipped
  // instead of waited for.
  await page.clock.install();
  await watchToEnd(page);
  await dismiss(page, '503');
  // While the backend has not taken the progress, the way to the next lesson stays shut.
  await expect(next).toBeDisabled();
  // Nothing is pressed here. Within these 20 seconds of page time the app has to send the progress
  // again by itself, and only then can the button be clicked.
  await page.clock.runFor(20_000);
  await next.click();

  await isLesson(page, 'Wateja wa kwanza');
  await watchToEnd(page);
  // One of two questions is answered, so sending is refused. With a wrong second answer the result
  // is 1 of 2, or 50%, and the learner may correct just that one and reach 2 of 2.
  await page.getByRole('radio', { name: 'TZS 2,000', exact: true }).click();
  await press(page, 'TUMA MAJIBU');
  await dismiss(page, 'Jibu maswali yote');
  await page.getByRole('radio', { name: 'Pesa yote ya mauzo' }).click();
  await press(page, 'TUMA MAJIBU');
  await expect(page.getByText('1/2 • 50%')).toBeVisible();
  await page.getByRole('radio', { name: 'Mauzo baada ya kutoa gharama' }).click();
  await press(page, 'TUMA MAJIBU');
  await expect(page.getByText('2/2 • 100%')).toBeVisible();
  await next.click();

  await isLesson(page, 'Panga bei');
  await watchToEnd(page);
  await dismiss(page, 'Hongera! Umekamilisha course hii.');
  await press(page, 'NDIYO');
  // A fuller name than the one in the account, so the certificate shows whether it carries the
  // name that was typed here.
  await page.getByLabel('Jina rasmi').fill('Amina J. Mushi');
  await press(page, 'TENGENEZA CHETI');
  expect(await openCertificate(page)).toContain('Amina J. Mushi');
});

test('a lesson goes on where it stopped, and its protection ends when the buyer is content', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/courses/my-courses');
  await page.getByRole('button', { name: /Upishi/ }).click();
  const playback = { method: 'POST', path: '/courses/upishi/lessons/bei/playback' };
  // Holds the playback answer back for a second, which leaves time to measure the button before
  // the line with the resume position appears.
  await backend.control('POST', '/next', { ...playback, delayMs: 1000 });
  await press(page, 'ENDELEA KUJIFUNZA');
  // One question away from paying the tutor: what arrives late must not push it under a finger.
  const content = page.getByRole('button', { name: 'NIMERIDHIKA' });
  // Measured before the late line and compared exactly after it. A shift of a single pixel fails
  // the test.
  const place = await content.boundingBox();
  await expect(page.getByText('Endelea dakika 0:20')).toBeVisible();
  expect(await content.boundingBox()).toEqual(place);
  const video = page.locator('video');
  // Polled, since the video can only jump to second 20 once it has loaded enough of itself.
  await expect.poll(() => video.evaluate((element) => (element as HTMLVideoElement).currentTime)).toBe(20);
  await video.evaluate((element) => {
    (element as HTMLVideoElement).currentTime = 41;
  });
  // The new position has to reach the backend before the reload. Otherwise the page could still be
  // offered 0:20.
  await expect
    .poll(async () => (await backend.records<{ positions: object }>('course_learning'))[0]?.positions)
    .toMatchObject({ bei: 41 });
  await page.reload();
  await expect(page.getByText('Endelea dakika 0:41')).toBeVisible();

  // Two things go wrong at once: the confirmation is carried out but its answer is lost, and the
  // next read of the course fails. The protection notice must still go away.
  await backend.control('POST', '/next', { method: 'GET', path: '/courses/upishi', status: 503 });
  const confirmation = { method: 'POST', path: '/digital-products/purchases/VMDEMO041/confirm' };
  await backend.control('POST', '/next', { ...confirmation, lose: true });
  await press(page, 'NIMERIDHIKA');
  await page.getByRole('dialog').getByRole('button', { name: 'NIMERIDHIKA' }).click();
  await expect(page.getByText('Ulinzi wa Muamala')).toBeHidden();
  // The screen could hide the notice without a completed deal, so the stored status is read too.
  const { status } = await backend.control('GET', '/documents/transactions/VMDEMO041');
  expect(status).toBe('completed');
});

test('a lesson that its tutor removes while it plays leads on to the next', async ({ person, backend }) => {
  await buy(backend);
  const page = await person('Amina', PHONES.amina);
  await page.goto(COURSE);
  await press(page, 'ANZA KUJIFUNZA');
  await isLesson(page, 'Utangulizi');
  const course = '/documents/courses/uza-kwa-simu';
  const { modules } = await backend.control<{ modules: { lessons: object[] }[] }>('GET', course);
  // Takes the first lesson out of each module and copies everything else, because the PATCH hands
  // over the list of modules as a whole.
  const left = modules.map((module) => ({ ...module, lessons: module.lessons.slice(1) }));
  await backend.control('PATCH', course, { modules: left });
  // The video that is already open plays to its end. Only when its progress is reported does the
  // learner hear that the lesson is gone.
  await watchToEnd(page);
  await dismiss(page, 'Somo hili halipo tena');
  await press(page, 'SOMO LINALOFUATA');
  await isLesson(page, 'Wateja wa kwanza');

  // A course without lessons has nothing to play, yet the buyer has paid, so starting it has to
  // offer the way to a complaint.
  await backend.control('PATCH', course, { modules: [] });
  await page.goto(COURSE);
  await press(page, 'ANZA KUJIFUNZA');
  await press(page, 'RIPOTI TATIZO');
  await page.waitForURL('**/dispute');
});

test('whoever has completed a course watches on when a lesson is gone', async ({ person, backend }) => {
  await buy(backend);
  const course = '/documents/courses/uza-kwa-simu';
  // The course counts as completed by its flag alone, although the lists of watched and completed
  // lessons are empty. The record's key is the course and the learner joined by an underscore.
  const learning = {
    courseId: 'uza-kwa-simu',
    learnerId: 'amina',
    positions: {},
    completedLessonIds: [],
    watchedLessonIds: [],
    quizResults: {},
    passedQuizLessonIds: [],
    courseCompleted: true,
  };
  await backend.control('PUT', '/documents/course_learning/uza-kwa-simu_amina', learning);
  const page = await person('Amina', PHONES.amina);
  await page.goto(COURSE);
  await page.getByRole('button', { name: /Utangulizi/ }).click();
  await expect(page.locator('video')).toBeVisible();
  const { modules } = await backend.control<{ modules: { lessons: object[] }[] }>('GET', course);
  const left = modules.map((module) => ({ ...module, lessons: module.lessons.slice(1) }));
  await backend.control('PATCH', course, { modules: left });
  // Points the player at a file that does not exist, so that it fails in the middle of a lesson
  // that has been removed as well.
  await page.locator('video').evaluate((video) => {
    (video as HTMLVideoElement).src = '/cloud/files/gone';
  });
  // The first retry finds out that the lesson is gone, and the second one goes on to the lesson
  // that now comes first.
  await press(page, 'JARIBU TENA');
  await expect(page.getByText('Somo hili halipo tena')).toBeVisible();
  await press(page, 'JARIBU TENA');
  await isLesson(page, 'Wateja wa kwanza');
});

test('a shared link leads somebody without an account through the registration to the course', async ({
  person,
  backend,
}) => {
  await backend.control('PUT', '/documents/course_links/aBc-1', { courseId: 'upishi' });
  const page = await person('Asha');
  await page.goto('/c/aBc-1');
  await press(page, 'INGIA');
  await page.getByLabel('Namba ya Simu').fill('0744 123 456');
  await press(page, 'ENDELEA');
  await press(page, 'TANZANIA');
  await page.getByLabel('Jina la Kwanza').fill('Asha');
  await page.getByLabel('Jina la Mwisho').fill('Ally');
  await page.getByLabel('Namba ya NIDA').fill('19900101123450000199');
  await page.getByLabel('Weka PIN').fill('4321');
  await page.getByLabel('Thibitisha PIN').fill('4321');
  await page.getByRole('checkbox').click();
  await press(page, 'KAMILISHA USAJILI');
  // The link's target has to last through sign-in, country, personal details and PIN, and open
  // without being asked for again.
  await page.waitForURL('**/courses/details?courseId=upishi');
  await expect(page.getByRole('heading', { name: 'Upishi wa biashara ndogo' })).toBeVisible();
});
