/*
 * Plays two stories of working life through the app: a day from check-in to check-out with a task
 * that the supervisor returns, and a salary advance from the request to its payment. Before
 * certain steps the server is told to delay or lose its answer, and the stories go on only if the
 * app copes with that. Both also read the stored records, where a step that counted twice would
 * show as a second entry or a wrong revision.
 */
import type { Page } from '@playwright/test';

import type { EmployeeTask } from '../src/api/work';
import { expect, PHONES, press, test } from './support';

const HALIMA = '+255712000021';

/** Presses a button, and then the answer that the question over the screen calls by this name. */
async function pressAndConfirm(page: Page, button: string, answer: string) {
  await press(page, button);
  // The search stays inside the alert because the button beneath often has the same name: 'ANZA
  // KAZI' is confirmed with 'ANZA KAZI'.
  await page.getByRole('alert').getByRole('button', { name: answer, exact: true }).click();
}

const closeAlert = async (page: Page, text: string) => {
  await expect(page.getByRole('alert')).toContainText(text);
  // Takes the alert's button whatever it is called, which works only for alerts with a single
  // button; questions with several answers need `pressAndConfirm`.
  await page.getByRole('alert').getByRole('button').click();
};

test('a working day on a weak line: each step counts once, and a returned task is done again', async ({
  person,
  backend,
}) => {
  // Both phones talk to the same back end but have browser contexts of their own, so the two
  // sign-ins do not disturb each other.
  const [emmanuel, halima] = await Promise.all([
    person('Emmanuel', PHONES.emmanuel),
    person('Halima', HALIMA),
  ]);
  await emmanuel.context().grantPermissions(['geolocation']);
  await emmanuel.context().setGeolocation({ latitude: -6.8, longitude: 39.28 });
  await press(emmanuel, 'KAZI');

  // The check-in reaches the server but its answer does not come back. The test presses nothing a
  // second time, so the app must find its own way to a started day.
  await backend.control('POST', '/next', { path: '/hr/me/check-in', lose: true });
  await pressAndConfirm(emmanuel, 'ANZA KAZI', 'ANZA KAZI');

  await backend.control('POST', '/next', { path: '/hr/me/tasks', method: 'PATCH', delayMs: 1500 });
  const parcels = emmanuel.getByRole('textbox', { name: 'Pokea na panga' });
  const finish = emmanuel.getByRole('button', { name: 'MALIZA' }).first();
  // `first()` goes by position alone, so the description makes sure that this button belongs to
  // the parcels task. The locator is looked up anew at each use and serves again after the task is
  // returned.
  await expect(finish).toHaveAccessibleDescription('Pokea na panga vifurushi');
  await finish.click();
  // Finishing without a number is refused, and the focus moves to the field that lacks it.
  await closeAlert(emmanuel, 'Weka idadi');
  await expect(parcels).toBeFocused();
  await parcels.fill('38');
  await finish.click();
  await emmanuel.getByRole('alert').getByRole('button', { name: 'MALIZA' }).click();
  await expect(emmanuel.getByText('IMEKAMILIKA')).toBeVisible();

  await press(halima, 'KAZI');
  await press(halima, 'ZAIDI');
  await press(halima, 'TIMU YANGU');
  await halima.getByRole('button', { name: /^Emmanuel Massawe/ }).click();
  await pressAndConfirm(halima, 'IRUDIWE', 'RUDISHA');
  await expect(halima.getByText('REWORK')).toBeVisible();

  // The supervisor's decision was made on another phone; this screen is refreshed before it is
  // expected to show it.
  await press(emmanuel, 'Onyesha upya');
  await expect(emmanuel.getByText('Msimamizi ameomba kazi irudiwe.')).toBeVisible();
  await parcels.fill('40');
  await finish.click();
  await emmanuel.getByRole('alert').getByRole('button', { name: 'MALIZA' }).click();
  await expect(emmanuel.getByText('IMEKAMILIKA')).toBeVisible();

  await press(emmanuel, 'CHECK OUT');
  await emmanuel.getByLabel('Vifurushi vilivyotoka *').fill('40');
  await press(emmanuel, 'MALIZA SIKU');
  // The parcels are filled in but the day's work is not, so the form names the missing field. The
  // answer to be lost is prepared only after this refusal, right before the check-out that is
  // confirmed.
  await closeAlert(emmanuel, 'Kazi za leo');
  await emmanuel.getByLabel('Kazi za leo *').fill('Vifurushi vyote vimetoka');
  await backend.control('POST', '/next', { path: '/hr/me/check-out', lose: true });
  await pressAndConfirm(emmanuel, 'MALIZA SIKU', 'MALIZA KAZI');
  await expect(emmanuel.getByText('✓ Muda wa kazi umeisha')).toBeVisible();
  await press(emmanuel, 'RIPOTI');
  await expect(emmanuel.getByText('40 vifurushi')).toBeVisible();

  const tasks = await backend.records<EmployeeTask>('work_tasks');
  // `toMatchObject` also compares the length of a list, so exactly one task may have a revision.
  // It stands at 1 after one return, with the quantity 40 of the second round in place of the
  // first 38.
  expect(tasks.filter(({ qualityRevision }) => qualityRevision)).toMatchObject([
    { status: 'DONE', actualQuantity: 40, reviewStatus: 'UNREVIEWED', qualityRevision: 1 },
  ]);
});

test('an advance goes its whole way, and every answer of the employer is there to read', async ({
  person,
  backend,
}) => {
  const page = await person('Emmanuel', PHONES.emmanuel);
  await page.goto('/work/requests');
  await press(page, 'ADVANCE YA MSHAHARA');
  // 0.4 is above zero and a reason is given too, yet the form must answer as if the amount were
  // missing.
  await page.getByLabel('KIASI (TZS)').fill('0.4');
  await page.getByLabel('SABABU').fill('Dawa');
  await press(page, 'TUMA OMBI');
  await closeAlert(page, 'Weka kiasi na sababu.');
  await page.getByLabel('KIASI (TZS)').fill('60000');

  // The first tries arrive, but their answers do not; whoever asks anew, from a new form, asks for the same.
  await backend.control('POST', '/next', { path: '/hr/me/requests', method: 'POST', lose: true, times: 2 });
  await pressAndConfirm(page, 'TUMA OMBI', 'TUMA OMBI');
  await page.getByRole('alert').getByRole('button').click();
  await press(page, 'GHAIRI');
  await press(page, 'ADVANCE YA MSHAHARA');
  await page.getByLabel('KIASI (TZS)').fill('60000');
  await page.getByLabel('SABABU').fill('Dawa');
  await pressAndConfirm(page, 'TUMA OMBI', 'TUMA OMBI');
  await closeAlert(page, 'Ombi lako limetumwa.');
  await expect(page).toHaveURL((url) => url.pathname === '/work');

  // The form was sent again after lost answers, and once more from a new form, but a single
  // request with this reason may exist; any further one lands in `others`.
  const [asked, ...others] = (await backend.records<{ id: string; reason?: string }>('work_requests')).filter(
    ({ reason }) => reason === 'Dawa',
  );
  expect(others).toEqual([]);
  // Plays the employer: it changes the request on the server, past the screens of the app.
  const answer = (body: object) => backend.control('POST', `/work/requests/${asked?.id}`, body);
  await answer({ status: 'OFFERED', amount: 45_000 });
  await press(page, 'MAOMBI');
  await press(page, 'MAOMBI YANGU');
  await expect(page.getByText('OFA YA ADMIN: TZS 45,000')).toBeVisible();
  const accept = page.getByRole('button', { name: 'KUBALI', exact: true }).first();
  // The name 'KUBALI' alone does not say what is accepted. The description ties the button to its
  // sum, for screen readers and for this test.
  await expect(accept).toHaveAccessibleDescription('TZS 45,000');
  await accept.click();
  await page.getByRole('alert').getByRole('button', { name: 'THIBITISHA' }).click();
  await expect(page.getByText('OFA IMEKUBALIWA')).toBeVisible();
  await answer({ status: 'PAID', source: 'M-Pesa' });
  await press(page, 'Onyesha upya');
  await expect(page.getByText('✓ MALIPO: M-Pesa')).toBeVisible();

  // The deduction is the 45,000 that was offered and accepted, not the 60,000 that was asked for.
  await page.goto('/work/earnings');
  await expect(page.getByText('- TZS 45,000').first()).toBeVisible();
});
