/*
 * Drives the course editor from a tutor's first empty form to a sold and finished course, and
 * checks that unsaved words outlive failures. The small helpers fill fields, open parts of the
 * outline and hand files to the browser's chooser, and both tests build on them. Failures are
 * prepared with a POST to /next, which has to go out before the press that sends the affected
 * request. With lose the backend does the work but its answer never arrives; with status it
 * answers with that error.
 */
import type { Page } from '@playwright/test';

import { dismiss, expect, PHONES, press, test, watchToEnd } from './support';

type Course = { id: string; title: string; creatorId: string; modules: { lessons: { title: string }[] }[] };

/**
 * Exact, because "SWALI 1" would otherwise also match "SWALI 1, Jibu 1" and the locator would find
 * several fields.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const open = (page: Page, title: string) => press(page, `BADILI: ${title}`);

async function choose(page: Page, button: string, file: Parameters<Page['setInputFiles']>[1]) {
  // The wait begins before the press and is awaited after it. Begun later, it could miss the
  // event, and awaited at once it would block the press that causes it.
  const chooser = page.waitForEvent('filechooser');
  await press(page, button);
  await (await chooser).setFiles(file);
}

/** Phones take no photos in the shape of a video. */
async function chooseCover(page: Page, button: string) {
  // A clip of 400 by 300 pixels gives a real picture in the shape 4:3, so the cropping step comes
  // up and has to be confirmed.
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 400, height: 300 } });
  await choose(page, button, { name: 'jalada.png', mimeType: 'image/png', buffer });
  await press(page, 'KATA PICHA');
}

/**
 * Needs an open lesson form. It waits for the upload to be taken before it saves, and for the
 * lesson's button in the outline afterwards, so the caller can go straight on to the next lesson.
 */
async function writeLesson(page: Page, title: string) {
  await field(page, 'Jina la Lesson').fill(title);
  await choose(page, 'UPLOAD VIDEO', 'backend/videos/welcome.webm');
  await expect(page.getByRole('button', { name: 'ANGALIA HALI YA VIDEO' })).toBeVisible();
  await press(page, 'HIFADHI & ENDELEA');
  await expect(page.getByRole('button', { name: `BADILI: ${title}` })).toBeVisible();
}

test('a tutor writes a course on a line that breaks, and somebody finds, buys and finishes it', async ({
  person,
  backend,
}) => {
  const tutor = await person('Baraka', PHONES.baraka);
  await tutor.goto('/courses/manage');
  await press(tutor, 'TENGENEZA COURSE');
  await field(tutor, 'Jina la Course').fill('Ufugaji wa kuku');
  await tutor.getByRole('radio', { name: 'Biashara' }).click();
  await chooseCover(tutor, 'Cover');
  await field(tutor, 'Maelezo').fill('Anza na kuku kumi nyumbani kwako.');
  await field(tutor, 'Bei (TZS)').fill('20000');
  // The course is created although its answer gets lost. Saving a second time must not create
  // another one, which the list of written courses at the end of the tutor's part confirms.
  await backend.control('POST', '/next', { method: 'POST', path: '/courses/creator', lose: true });
  await press(tutor, 'HIFADHI & ENDELEA');
  await dismiss(tutor, 'Mtandao haupatikani');
  await press(tutor, 'HIFADHI & ENDELEA');

  await field(tutor, 'Jina la Module').fill('Kuanza');
  await press(tutor, 'HIFADHI & ENDELEA');
  await field(tutor, 'Jina la Lesson').fill('Banda');
  await press(tutor, '+ ONGEZA QUIZ');
  await field(tutor, 'SWALI 1').fill('Kuku kumi wanahitaji banda la ukubwa gani?');
  await field(tutor, 'SWALI 1, Jibu 1').fill('Mita 2');
  // The quiz has only one of its answers here, so saving is refused with a message that names the
  // question.
  await press(tutor, 'HIFADHI & ENDELEA');
  await dismiss(tutor, 'Swali la 1: andika swali na majibu yote');
  await field(tutor, 'SWALI 1, Jibu 2').fill('Mita 20');
  // Cuts off only the first upload request. The one that writeLesson makes afterwards goes
  // through.
  await tutor.route('**/uploads/**', (route) => route.abort(), { times: 1 });
  await choose(tutor, 'UPLOAD VIDEO', 'backend/videos/customers.webm');
  await dismiss(tutor, 'Mtandao haupatikani');
  await writeLesson(tutor, 'Banda');
  for (const title of ['Chakula', 'Soko']) {
    await press(tutor, '+ ONGEZA LESSON: Kuanza');
    await writeLesson(tutor, title);
  }

  // Each of the three videos has to be ready before the course is published, and preparing them
  // may take longer than an ordinary wait, hence 20 seconds.
  await expect(tutor.getByText('🎬 Ready')).toHaveCount(3, { timeout: 20_000 });
  // This first attempt does not publish: it leads to the tutor profile, where a signature is still
  // needed. Only the second press, after the signature is saved, publishes the course.
  await press(tutor, 'PUBLISH');
  await press(tutor, 'TUTOR PROFILE');
  await choose(tutor, 'UPLOAD SAHIHI', 'assets/icons/icon.png');
  await press(tutor, 'THIBITISHA');
  await dismiss(tutor, 'Sahihi ya mwalimu imehifadhiwa.');
  await tutor.goBack();
  await press(tutor, 'PUBLISH');
  await dismiss(tutor, 'Course imepublish.');
  const written = (await backend.records<Course>('courses')).filter(({ title }) => title.includes('kuku'));
  // Comparing the whole list checks two things at once: exactly one course matches, so the
  // repeated save made no double, and its lessons stand in the order in which they were written.
  expect(written.map(({ modules }) => modules[0]!.lessons.map(({ title }) => title))).toEqual([
    ['Banda', 'Chakula', 'Soko'],
  ]);

  const learner = await person('Amina', PHONES.amina);
  await learner.goto('/courses/list');
  await learner.getByRole('textbox').fill('kuku');
  await learner.getByRole('button', { name: /Ufugaji wa kuku/ }).click();
  await press(learner, 'NUNUA SASA');
  await press(learner, 'ENDELEA');
  await press(learner, 'FANYA MALIPO');
  await press(learner, 'TANZANIA');
  await press(learner, 'M-Pesa');
  await field(learner, 'Namba ya Simu').fill('0712 000 001');
  await learner.getByRole('button', { name: /^LIPA TZS/ }).click();
  await press(learner, 'Endelea Kulipa');
  await learner.waitForURL('**/courses/details?**');
  await press(learner, 'ANZA KUJIFUNZA');
  for (const title of ['Banda', 'Chakula', 'Soko']) {
    await expect(learner.getByRole('heading', { name: title, exact: true })).toBeVisible();
    await watchToEnd(learner);
    // The last lesson has no next one. Finishing it brings up the congratulation instead.
    if (title !== 'Soko') await press(learner, 'SOMO LINALOFUATA');
  }
  await dismiss(learner, 'Hongera! Umekamilisha course hii.');
});

test('whatever fails or is fetched, every word in the editor stays until it is saved', async ({
  person,
  backend,
}) => {
  const page = await person('Baraka', PHONES.baraka);
  // Shared by the prepared failures below, which add a method to it, so that a PUT, a PATCH and a
  // DELETE on the same course can fail independently.
  const course = { path: '/courses/creator/uza-kwa-simu' };
  await page.goto('/courses/manage/uza-kwa-simu');
  // From here three parts are edited one after another without saving: the course, its first
  // lesson and its second. Moving between them must not drop what was typed.
  await open(page, 'Uza kwa simu yako');
  await field(page, 'Maelezo').fill('Maelezo mapya ambayo hayajahifadhiwa.');
  await open(page, 'Utangulizi');
  await field(page, 'LESSON NOTES').fill('Karibu sana.');
  await open(page, 'Wateja wa kwanza');
  await field(page, 'Jina la Lesson').fill('Wateja wako');
  await field(page, 'SWALI 2').fill('Faida ni nini hasa?');

  // The quiz fails after the title was saved.
  await backend.control('POST', '/next', { method: 'PUT', ...course, status: 503 });
  await press(page, 'HIFADHI & ENDELEA');
  await dismiss(page, '503');
  await expect(field(page, 'SWALI 2')).toHaveValue('Faida ni nini hasa?');

  // What is typed while a save is on its way is not part of it.
  await backend.control('POST', '/next', { method: 'PATCH', ...course, delayMs: 1000 });
  await press(page, 'HIFADHI');
  // Typed during the one second by which the answer is held back. When that answer arrives, it
  // must not put the older saved notes back into the field.
  await field(page, 'LESSON NOTES').fill('Jibu haraka.');
  await dismiss(page, 'Course imehifadhiwa.');
  await expect(field(page, 'LESSON NOTES')).toHaveValue('Jibu haraka.');

  await press(page, '+ ONGEZA MODULE');
  // The new module gets its name from its place, after the one module that the course has already.
  await expect(field(page, 'Jina la Module')).toHaveValue('Module 2');
  await open(page, 'Utangulizi');
  await expect(field(page, 'LESSON NOTES')).toHaveValue('Karibu sana.');
  await open(page, 'Wateja wako');
  await expect(field(page, 'SWALI 2')).toHaveValue('Faida ni nini hasa?');
  await press(page, 'HIFADHI & ENDELEA');
  // Saving the lesson neither stored nor discarded the description, which is still waiting in the
  // course form.
  await open(page, 'Uza kwa simu yako');
  await expect(field(page, 'Maelezo')).toHaveValue('Maelezo mapya ambayo hayajahifadhiwa.');

  // What was changed on another device stays as it is there.
  const record = '/documents/courses/uza-kwa-simu';
  // Written straight to the record, so the open editor still holds the old price.
  await backend.control('PATCH', record, { price: 9_000, listingAmount: 9_000 });
  await press(page, 'HIFADHI & ENDELEA');
  await dismiss(page, 'Course imehifadhiwa.');
  // Had the editor sent its whole form, the old price would have come back. A price of 9,000
  // beside the new description shows that the save left the other device's change alone.
  expect(await backend.control('GET', record)).toMatchObject({
    description: 'Maelezo mapya ambayo hayajahifadhiwa.',
    price: 9_000,
  });

  // After a reload, what is shown must come from the last save and not from fields that were still
  // open.
  await page.reload();
  await open(page, 'Wateja wako');
  await expect(field(page, 'SWALI 2')).toHaveValue('Faida ni nini hasa?');
  await expect(field(page, 'LESSON NOTES')).toHaveValue('Jibu haraka.');

  await backend.control('POST', '/next', { method: 'DELETE', ...course, lose: true });
  await press(page, 'ONDOA LESSON');
  await page.getByRole('dialog').getByRole('button', { name: 'ONDOA LESSON' }).click();
  // With the second of three lessons gone, "Panga bei" moves up from place 3 to place 2. The lost
  // answer to the DELETE must neither undo this nor leave an alert.
  await expect(page.getByRole('button', { name: 'BADILI: Panga bei' })).toContainText('2');
  await expect(page.getByRole('alert')).toBeHidden();
});
