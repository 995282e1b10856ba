/*
 * Drives a person's own pages in the browser: changing the PIN, adding and removing a second
 * number, and choosing the period of a report. The back end is told through /next to lose or delay
 * a coming answer, and the page must still end up telling the truth. Each such order is given just
 * before the step it is meant for.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, pinField, press, signIn, test } from './support';

/** Behind the PIN, as at every visit. */
async function openMyInformation(page: Page) {
  await page.goto('/profile/my-information');
  await pinField(page).fill('1234');
  await press(page, 'FUNGUA');
}

/**
 * The whole name has to match: "PIN mpya" is also part of "Thibitisha PIN mpya", and Playwright
 * refuses to fill when two fields fit.
 */
const fill = (page: Page, name: string, text: string) =>
  page.getByRole('textbox', { name, exact: true }).fill(text);

test('a new PIN counts although its answer got lost, and nobody is thrown out', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await openMyInformation(page);
  await press(page, 'BADILISHA PIN YA VUMARO');
  await fill(page, 'PIN mpya', '5678');
  await fill(page, 'Thibitisha PIN mpya', '5678');
  await fill(page, 'PIN ya sasa', '1234');
  // Only the answer is lost, not the change: 5678 signs in on another phone at the end.
  await backend.control('POST', '/next', { method: 'POST', path: '/pin-auth/change', lose: true });
  await press(page, 'BADILISHA PIN');
  await expect(page.getByText('PIN imebadilishwa', { exact: true })).toBeVisible();
  await press(page, 'RUDI DASHBOARD');
  await page.waitForURL('**/dashboard');
  // A reload drops what the page held in memory, so reaching the dashboard again shows that the
  // session outlived the old PIN.
  await page.reload();
  await page.waitForURL('**/dashboard');

  const other = await person('Amina on another phone');
  await signIn(other, PHONES.amina, '5678');
});

test('a second number signs in however it was typed, until it is removed', async ({ person, backend }) => {
  const page = await person('Amina', PHONES.amina);
  await openMyInformation(page);
  await press(page, 'NAMBA YA PILI YA KUINGIA');
  await fill(page, 'Mfano: 0712345678', '+255 754-321-098');
  await fill(page, 'PIN ya Vumaro', '1234');
  await backend.control('POST', '/next', { method: 'POST', path: '/pin-auth/secondary', lose: true });
  await press(page, 'ONGEZA NAMBA YA PILI');
  await press(page, 'OK');
  // Of +255754321098 the page shows +25575 and 098, with dots in place of 4321.
  await expect(page.getByText(/^\+25575•+098$/)).toBeVisible();

  const other = await person('Amina with her second number');
  await signIn(other, '0754321098');

  await press(page, 'ONDOA NAMBA YA PILI');
  await press(page, 'ONDOA');
  await expect(page.getByRole('heading', { name: 'Imeondolewa' })).toBeVisible();
  // Expects the whole collection to be empty, so it holds only while no seeded person has a second
  // number.
  expect(await backend.records('secondary_phones')).toEqual([]);
});

test('a late report never stands under another period', async ({ person, backend }) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/reports');
  await expect(page.getByText(/^Siku 30 zilizopita •/)).toBeVisible();
  await backend.control('POST', '/next', { path: '/analytics/me/report?period=today', delayMs: 1500 });
  await page.getByRole('tab', { name: 'Leo' }).click();
  await expect(page.getByText(/^Siku 30 zilizopita •/)).toBeHidden();
  // The wait starts before the next click, because an answer that came before it would never be
  // noticed.
  const late = page.waitForResponse(/period=today/);
  await page.getByRole('tab', { name: 'Wiki' }).click();
  await expect(page.getByText(/^Siku 7 zilizopita •/)).toBeVisible();
  await late;
  // The same check as before the late answer, now to show that today's report did not push the
  // week's aside.
  await expect(page.getByText(/^Siku 7 zilizopita •/)).toBeVisible();
  await expect(page.getByText(/^Leo •/)).toBeHidden();

  await page.getByRole('tab', { name: 'Maalum' }).click();
  await fill(page, 'Kuanzia: DD/MM/YYYY', '10052024');
  // Read as day, month, year, this is 9 May against a start on 10 May, so it is refused; the same
  // day at both ends is accepted.
  await fill(page, 'Mpaka: DD/MM/YYYY', '09052024');
  await press(page, 'ENDELEA');
  await expect(page.getByText('Tarehe ya kuanza haiwezi kuwa baada ya tarehe ya mwisho.')).toBeVisible();
  await fill(page, 'Mpaka: DD/MM/YYYY', '10052024');
  await press(page, 'ENDELEA');
  await expect(page.getByText('Hakuna miamala katika kipindi hiki.')).toBeVisible();
});
