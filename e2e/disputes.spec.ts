import type { Page } from '@playwright/test';

import { expect, openDesk, openPanel, PHONES, press, test } from './support';

const DAY = 24 * 3600_000;
const GOODS = 'VMDEMO004';

async function openTransaction(page: Page, product: string) {
  await page.goto('/activity');
  await page.getByRole('tab', { name: 'Miamala' }).click();
  await page.getByRole('button', { name: product }).click();
}

async function say(page: Page, words: string) {
  await page.getByRole('textbox', { name: 'Ujumbe' }).fill(words);
  await press(page, 'Tuma ujumbe');
}

test('a buyer complains, both argue, the staff decides, and everybody sees it', async ({
  backend,
  person,
}) => {
  await backend.control('POST', '/clock', { advanceMs: 4 * DAY });
  const amina = await person('Amina', PHONES.amina);
  const baraka = await person('Baraka', PHONES.baraka);
  const rehema = await person('Rehema', PHONES.rehema);

  await openTransaction(amina, 'Blenda ya lita mbili');
  await press(amina, 'RIPOTI TATIZO');
  await press(amina, 'TUMA MALALAMIKO');
  await amina.getByRole('alert').getByRole('button').click();
  await expect(amina.getByRole('textbox', { name: 'Sababu' })).toBeFocused();
  await amina.getByRole('textbox', { name: 'Sababu' }).fill('Haiwaki');
  // The case is opened, but the answer is lost: the buyer must not read of a failure.
  await backend.control('POST', '/next', { method: 'POST', path: '/disputes', lose: true });
  await press(amina, 'TUMA MALALAMIKO');
  await expect(amina).toHaveURL(new RegExp(`/dispute/chat\\?disputeId=${GOODS}`));

  await baraka.goto(`/dispute/chat?disputeId=${GOODS}`);
  await say(baraka, 'Ilikuwa nzima');
  await expect(amina.getByText('Ilikuwa nzima')).toBeVisible();

  await openPanel(rehema);
  await openDesk(rehema, '/admin/disputes');
  await rehema.getByRole('button', { name: /^Haiwaki/ }).click();
  await rehema.getByRole('button', { name: /^CHAT/ }).click();
  await say(rehema, 'Tumeona');
  await expect(baraka.getByText('Tumeona')).toBeVisible();
  await press(rehema, 'Rudi');
  await rehema.getByRole('button', { name: /^CHUKUA HATUA/ }).click();
  await press(rehema, 'CHUKUA HATUA');
  await press(rehema, 'Idhinisha Refund');
  await rehema.getByRole('dialog').getByRole('button', { name: 'Idhinisha Refund' }).click();

  for (const party of [amina, baraka]) {
    await expect(party.getByText('Dispute Imefungwa')).toBeVisible();
    await expect(party.getByRole('textbox', { name: 'Ujumbe' })).toBeHidden();
  }
  const transactions = await backend.records<{ id: string; status: string }>('transactions');
  expect(transactions.find(({ id }) => id === GOODS)?.status).toBe('refunded');
});
