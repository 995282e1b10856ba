/*
 * Checks how the app starts and reaches its first screens when code files are slow, lost or gone
 * from the server, and that a session outlives a refused token. Trouble with code is staged in the
 * browser by `page.route`, trouble with the session on the server by `backend.control`. Both touch
 * only requests made afterwards, so each is set before the press, reload or visit that it is meant
 * for.
 */
import { expect, PHONES, test } from './support';

test('a new phone is greeted in Swahili, and a double press opens one screen', async ({ person }) => {
  const page = await person('visitor');
  await page.getByRole('button', { name: 'Endelea' }).dblclick();
  await expect(page.getByRole('heading', { name: 'Karibu Sana' })).toBeVisible();
  // Had the two presses opened two screens, one step back would show the second greeting again
  // instead of the first screen.
  await page.goBack();
  await expect(page.getByText('Tutazilinda kwa nguvu zetu zote.')).toBeVisible();
});

test('while the code of a screen is on its way, the app looks busy, not broken', async ({ person }) => {
  const page = await person('visitor');
  // The promise runs its function at once, so `arrive` already holds the real `resolve` when the
  // route is set; the empty function only gives the variable a first value.
  let arrive = () => {};
  const held = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\/login-\w+\.js/, async (route) => {
    await held;
    await route.continue();
  });
  await page.getByRole('button', { name: 'Endelea' }).click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  arrive();
  await expect(page.getByRole('heading', { name: 'Karibu Sana' })).toBeVisible();
});

test('a start whose code got lost says so, and can be tried again', async ({ person }) => {
  const page = await person('visitor');
  const code = /\/entry-\w+\.js/;
  await page.route(code, (route) => route.abort());
  // `person` has already loaded the app, so the entry file must be asked for anew to get lost.
  await page.reload();
  await expect(page.getByRole('alert')).toContainText('Vumaro haijafunguka.');
  await page.unroute(code);
  await page.getByRole('button', { name: 'JARIBU TENA' }).click();
  await expect(page.getByRole('button', { name: 'Endelea' })).toBeVisible();
});

test('a screen whose code got lost on a bad line opens by itself once the line is back', async ({
  person,
}) => {
  const page = await person('visitor');
  // Two requests fail and the third goes through. Nothing is pressed in between, so the app itself
  // has to ask again.
  await page.route(/\/login-\w+\.js/, (route) => route.abort(), { times: 2 });
  await page.getByRole('button', { name: 'Endelea' }).click();
  await expect(page.getByRole('heading', { name: 'Karibu Sana' })).toBeVisible();
});

test('a page that is older than the app on the server goes on to the next screen by itself', async ({
  person,
}) => {
  const page = await person('visitor');
  await page.clock.install();
  await page.clock.fastForward('01:00');
  // Unlike an aborted request, a 404 is an answer: the server is there but does not have the file.
  // The first four requests get it, hence the longer wait for the heading.
  await page.route(/\/login-\w+\.js/, (route) => route.fulfill({ status: 404 }), { times: 4 });
  await page.getByRole('button', { name: 'Endelea' }).click();
  await expect(page.getByRole('heading', { name: 'Karibu Sana' })).toBeVisible({ timeout: 15_000 });
});

test('who has signed in stays so, and opens any screen by its address', async ({ person, backend }) => {
  const page = await person('buyer', PHONES.amina);
  await expect(page).toHaveURL('/dashboard');
  // A phone whose clock is wrong takes an old token for a good one.
  const expired = { status: 401, body: { code: 'AUTH_TOKEN_EXPIRED', message: 'Ingia tena.' } };
  await backend.control('POST', '/next', { path: '/accounts/session', ...expired });
  // Listening starts before the visit, else the answer could be missed. The prepared 401 is not
  // `ok`, so only a later, successful session check ends the wait.
  const checked = page.waitForResponse(
    (response) => response.url().endsWith('/accounts/session') && response.ok(),
  );
  await page.goto('/profile');
  await checked;
  await expect(page.getByText('Amina Mushi').first()).toBeVisible();
});
