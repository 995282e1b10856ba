/*
 * Checks what the keyboard does at a computer and on a touch phone. Both tests write the same keys
 * with `write`, whose last Enter sends the message at a computer and adds a line on a phone.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, signIn, test } from './support';

const CHAT = '/chat/transaction?transactionId=VMDEMO001';

/** Writes two lines and presses Enter. */
async function write(page: Page) {
  await page.goto(CHAT);
  await page.getByLabel('Ujumbe', { exact: true }).click();
  await page.keyboard.type('Habari');
  await page.keyboard.press('Shift+Enter');
  await page.keyboard.type('za leo');
  await page.keyboard.press('Enter');
}

test('at a computer, the keyboard does what a finger does, and the app stays as wide as a phone', async ({
  backend,
  person,
}) => {
  const page = await person('Amina');
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/auth/login');
  await page.getByRole('radio', { name: 'English' }).press('Space');
  await expect(page.getByText('Welcome')).toBeVisible();
  await page.getByRole('radio', { name: 'Kiswahili' }).press('Enter');
  await signIn(page, PHONES.amina);

  await backend.control('POST', '/next', { method: 'POST', path: '/chats', delayMs: 500 });
  await write(page);
  // The answer is held back for 500 ms, so this Enter can fall into the sending. The message must
  // still appear once: the locator below fails if two texts match.
  await page.keyboard.press('Enter');
  await expect(page.getByText('Habari\nza leo', { exact: true })).toBeVisible();
  await expect(page.getByLabel('Ujumbe', { exact: true })).toHaveValue('');

  await page.goto('/profile');
  await page.getByRole('button', { name: 'LOGOUT' }).press('Enter');
  const question = await page.getByRole('dialog').boundingBox();
  // The app is 480 wide and centred: (1280 - 480) / 2 = 400.
  expect(question).toMatchObject({ x: 400, width: 480 });
  await page.keyboard.press('Escape');
  // Escape has closed the question without logging out, so the way back still leads to the
  // dashboard.
  await page.getByRole('link', { name: 'Rudi' }).press('Enter');
  await expect(page).toHaveURL(/dashboard$/);
});

test('Enter on a phone’s keyboard begins a new line', async ({ browser, backend }) => {
  const phone = await browser.newContext({ baseURL: backend.url, hasTouch: true, isMobile: true });
  const page = await phone.newPage();
  await signIn(page, PHONES.amina);
  await write(page);
  // The last line break shows that Enter was typed into the text and sent nothing.
  await expect(page.getByLabel('Ujumbe', { exact: true })).toHaveValue('Habari\nza leo\n');
  await phone.close();
});
