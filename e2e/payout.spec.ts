/*
 * Three browser tests take sellers through giving or correcting the mobile money account they are
 * paid into: from an order that waits for it, right after sending goods, and after a payout that
 * failed. Each gets a page from `person` and clicks through the Swahili screens, while `backend`
 * sets up state or shows what was stored. Each press needs the screen that the step before it
 * opened, and the PIN comes before the account form.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, test } from './support';

/**
 * Works only while a single dialog is open, as Playwright refuses to act on a locator with two
 * matches.
 */
async function givePin(page: Page) {
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('1234');
  await dialog.getByRole('button', { name: 'ENDELEA' }).click();
}

test('a seller says where to be paid, behind the PIN, and a number typed with its 0 stays the same number', async ({
  person,
  backend,
}) => {
  // She has not said yet where her money shall go.
  const page = await person('Amina', PHONES.amina);
  await page.goto('/activity?filter=ongoing');
  await page.getByRole('button', { name: /^Kikapu cha mkono/ }).click();
  await expect(page.getByText('Inasubiri taarifa zako')).toBeVisible();
  await page.getByRole('button', { name: /^WEKA NJIA YA KUPOKEA MALIPO/ }).click();
  await press(page, 'Mitandao ya Simu');
  await givePin(page);
  await press(page, 'M-Pesa');
  await page.getByLabel('Jina la Mwenye Akaunti').fill(' Amina Mushi ');
  const number = page.getByLabel('Namba ya Simu');

  // Six digits are too few, so the form must refuse them. Its alert is closed before the field is
  // filled again.
  await number.fill('0754 12');
  await press(page, 'HIFADHI & ENDELEA');
  await expect(page.getByRole('alert')).toContainText('Namba Si Sahihi');
  await press(page, 'OK');

  await number.fill('0754 123 456');
  // Ten minutes pass at the back end between the PIN and the save. The number is complete by now,
  // so what stops the save is the age of the PIN.
  await backend.control('POST', '/clock', { advanceMs: 10 * 60_000 });
  await press(page, 'HIFADHI & ENDELEA');
  await press(page, 'NDIYO, ENDELEA');
  await expect(page.getByRole('alert')).toContainText('PIN inahitajika tena');
  await press(page, 'THIBITISHA');
  await givePin(page);

  await press(page, 'M-Pesa');
  // Without its 0 or its +255, the number is 754123456 either way, and so it must be stored.
  await number.fill('+255 754 123 456');
  await page.getByLabel('Jina la Mwenye Akaunti').fill(' Amina Mushi ');
  // The details arrive, but the answer does not.
  await backend.control('POST', '/next', { method: 'PUT', path: '/payout-profiles/me', lose: true });
  await press(page, 'HIFADHI & ENDELEA');
  await press(page, 'NDIYO, ENDELEA');
  // The app gets no answer to its PUT, yet must end on success and not on an error.
  await expect(page.getByRole('alert')).toContainText('Njia ya Malipo Imehifadhiwa');
  await press(page, 'OK');
  await expect(page.getByText('••••456', { exact: true })).toBeVisible();
  expect(await backend.control('GET', '/documents/payout_profiles/amina')).toMatchObject({
    accountNumber: '754123456',
    accountName: 'Amina Mushi',
    provider: 'mpesa',
  });
});

test('a seller sends the first goods, says where to be paid, and reads what comes when', async ({
  person,
  backend,
}) => {
  // Both changes come before his page opens, so that the app meets a seller without a payout
  // account.
  await backend.control('DELETE', '/documents/payout_profiles/baraka');
  await backend.control('PATCH', '/documents/users/baraka', { payoutConfigured: false });
  const page = await person('Baraka', PHONES.baraka);
  await page.goto('/activity');
  await page.getByRole('button', { name: /^Redio ya Bluetooth/ }).click();
  await press(page, 'Bidhaa za Kushikika');
  await press(page, 'NITATUMA MWENYEWE');
  await page.getByLabel('Kampuni / Njia ya Usafirishaji').fill('Basi la Shabiby');
  await page.getByLabel('Namba ya Ufuatiliaji / Kumbukumbu').fill('SB-77');
  await press(page, 'NIMETUMA TAYARI');
  await press(page, 'Thibitisha Kutuma');

  // No address is opened here: confirming the dispatch must itself lead to the choice of payout.
  await press(page, 'Mitandao ya Simu');
  await givePin(page);
  await press(page, 'M-Pesa');
  await page.getByLabel('Namba ya Simu').fill('0754 123 456');
  await page.getByLabel('Jina la Mwenye Akaunti').fill('Baraka Mwakalinga');
  await press(page, 'HIFADHI & ENDELEA');
  // A wrong digit would send the money to a stranger.
  const question = page.getByRole('dialog');
  await expect(question).toContainText('+255 754 123 456');
  await expect(question).toContainText('Baraka Mwakalinga');
  await press(page, 'NDIYO, ENDELEA');
  await press(page, 'OK');
  await expect(page).toHaveURL(/\/seller\/waiting$/);
  await expect(page.getByText('Kiasi Utakachopokea')).toBeVisible();
  // The notification may be written after the page has changed, so the records are read again
  // until one matches.
  await expect
    .poll(() => backend.records('notifications'))
    .toContainEqual(
      expect.objectContaining({ userId: 'baraka', title: 'Njia ya kupokea malipo imehifadhiwa' }),
    );
});

test('a seller whose payout failed is led to the wrong number, corrects it and is paid', async ({
  person,
  backend,
}) => {
  const page = await person('Baraka', PHONES.baraka);
  await page.goto('/activity?filter=ongoing');
  await page.getByRole('button', { name: /^Meza ya kompyuta/ }).click();
  await page.getByRole('button', { name: /^KAGUA NJIA YA KUPOKEA MALIPO/ }).click();
  await press(page, 'BADILISHA TAARIFA');
  await givePin(page);
  await press(page, 'Mitandao ya Simu');
  await press(page, 'M-Pesa');
  await page.getByLabel('Namba ya Simu').fill('754123456');
  await page.getByLabel('Jina la Mwenye Akaunti').fill('Baraka Mwakalinga');
  await press(page, 'HIFADHI & ENDELEA');
  await press(page, 'NDIYO, ENDELEA');
  // Saving the corrected number must be enough to get him paid. The earnings are read just once
  // below, so this message has to be awaited first.
  await expect(page.getByRole('status').getByText('Malipo yako ya “Meza ya kompyuta”')).toBeVisible();
  expect(await backend.control('GET', '/documents/seller_earnings/VMDEMO016')).toMatchObject({
    status: 'paid',
  });
});
