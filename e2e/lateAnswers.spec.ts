/*
 * Leaves a page while a request is still under way, then checks that the late answer neither moves
 * nor disturbs the person. `slowDown` comes right before the press in question, because it holds
 * up every later request of that page too. `staysAt` then waits long enough for the answer before
 * it looks. Where it matters what the service received, `timesSent` counts the calls it recorded.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, pinField, press, test, type LocalBackend } from './support';

const LATE_MS = 1_500;

/** From now on every answer of the service takes its time. */
const slowDown = (page: Page) =>
  page.route('**/api/**', async (route) => {
    // The wait comes before the request is passed on, so the service itself hears of it 1.5
    // seconds late. Whatever is checked on its side has to come after `staysAt`.
    await new Promise((resolve) => setTimeout(resolve, LATE_MS));
    // The page may be gone by now.
    await route.continue().catch(() => {});
  });

/** Whatever was on its way has arrived, and the person is still where they went, undisturbed. */
async function staysAt(page: Page, path: RegExp) {
  // Three seconds, enough for one delayed request and another that its answer sets off.
  await page.waitForTimeout(2 * LATE_MS);
  await expect(page).toHaveURL(path);
  await expect(page.getByRole('alert')).toBeHidden();
}

const timesSent = async ({ control }: LocalBackend, path: RegExp) => {
  const { calls } = await control<{ calls: { method: string; path: string }[] }>('GET', '/calls');
  return calls.filter((call) => call.method === 'POST' && path.test(call.path)).length;
};

test('a buyer who goes back from a payment to mend the sum is not taken to the old one', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/create');
  await press(page, 'Chagua muamala wa bidhaa');
  await page.getByLabel('Jina la Bidhaa').fill('Pikipiki');
  await page.getByLabel('Kiasi (TZS)').fill('150000');
  await page.getByLabel('andika jina lake au namba ya simu').fill('Baraka');
  await page.getByRole('button', { name: 'Chagua: Baraka Electronics' }).click();
  await press(page, 'ENDELEA');
  await press(page, 'FANYA MALIPO');
  await press(page, 'TANZANIA');
  await press(page, 'M-Pesa');
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  await slowDown(page);
  // The sum on the button is the 150,000 for the goods and 2,000 on top.
  await press(page, 'LIPA TZS 152,000');
  await press(page, 'Endelea Kulipa');
  await page.goBack();
  await page.goBack();
  // Typed while the payment is still under way, so a late jump to the payment page would take her
  // away from the form she is mending.
  await page.getByLabel('Kiasi (TZS)').fill('15000');
  await staysAt(page, /\/create$/);
  // What was done stays done.
  expect(await timesSent(backend, /payments\/initiate$/)).toBe(1);
});

test('whoever leaves a sign-in is not signed in behind their back', async ({ person }) => {
  const page = await person('Amina');
  await page.goto('/auth/login');
  await page.getByRole('textbox').fill(PHONES.amina);
  await press(page, 'ENDELEA');
  await pinField(page).fill('1234');
  await slowDown(page);
  await press(page, 'INGIA');
  await page.goBack();
  await staysAt(page, /\/auth\/login$/);
  // Staying on the page is not enough: a session stored quietly by the late answer would show
  // here, by leading to the dashboard.
  await page.goto('/');
  await expect(page).not.toHaveURL(/dashboard/);
});

test('a seller who opens another transaction stays there, and hears once of what failed for the first', async ({
  person,
  backend,
}) => {
  const page = await person('Baraka', PHONES.baraka);
  const open = (notice: string) => page.getByText(notice).first().click();
  await page.goto('/messages');
  await page
    .getByRole('button', { name: /Taarifa/ })
    .first()
    .click();
  await expect(page).toHaveURL(/\/notifications$/);
  await open('kwa ajili ya “Redio ya Bluetooth”');
  await press(page, 'Bidhaa za Kushikika');
  await slowDown(page);
  await press(page, 'VUMARO INISAIDIE KUTUMA');
  // He leaves before the answer for the radio has come, and opens the second transaction in the
  // meantime.
  await page.goBack();
  await open('kwa ajili ya “Simu ya kitufe”');
  await staysAt(page, /\/seller$/);

  await press(page, 'Bidhaa za Kushikika');
  await press(page, 'NITATUMA MWENYEWE');
  await page.getByLabel('Kampuni / Njia ya Usafirishaji').fill('Basi la Shabiby');
  await page.getByLabel('Namba ya Ufuatiliaji / Kumbukumbu').fill('SB-77');
  const failure = { method: 'POST', path: '/transactions', status: 409, body: { message: 'Imesitishwa.' } };
  // The fault goes to the next request that fits. By now `staysAt` has given the one for the radio
  // time to finish, so it cannot use the fault up.
  await backend.control('POST', '/next', failure);
  await press(page, 'NIMETUMA TAYARI');
  await press(page, 'Thibitisha Kutuma');
  await page.goBack();
  // The refusal reaches him on the page he went back to, not on the one where he pressed.
  await expect(page.getByRole('alert')).toContainText('Imesitishwa.');
  await press(page, 'OK');

  await open('kwa ajili ya “Redio ya Bluetooth”');
  await page.goBack();
  // `staysAt` also expects no alert, so the failure he has dismissed must not come up again.
  await staysAt(page, /\/messages$/);
});
