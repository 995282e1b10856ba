/*
 * Drives the withdrawals of a seller and of a partner through the browser while the backend is
 * told to lose or refuse some answers. Such a fault is queued through backend.control shortly
 * before the step it should hit, so that the screen itself loads undisturbed. The helper takes a
 * request as far as its confirmation; the tests then read the outcome from the alert and from what
 * the page shows.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, test } from './support';

/**
 * Ends at the confirming click: the alert that follows is left for the caller to read and close.
 */
async function withdraw(page: Page, amount: string, button: string) {
  await page.getByPlaceholder('Weka kiasi').fill(amount);
  await press(page, button);
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('1234');
  await dialog.getByRole('button', { name: 'THIBITISHA' }).click();
}

test('a seller withdraws once although the line breaks, and keeps the receipt', async ({
  person,
  backend,
}) => {
  const seller = await person('Baraka', PHONES.baraka);
  await backend.control('PATCH', '/documents/settings/seller_payouts', { sellerPayoutMode: 'manual' });
  // 62,000 less the fee of 2,000 and nothing for delivery leaves the 60,000 that the screen must
  // offer.
  await backend.control('PUT', '/documents/seller_earnings/VMSOLD', {
    sellerId: 'baraka',
    transactionId: 'VMSOLD',
    product: 'Kabati',
    grossTransactionAmount: 62_000,
    sellerProcessingFee: 2_000,
    deliveryDeduction: 0,
    netSellerAmount: 60_000,
    payoutModeSnapshot: 'manual',
    status: 'available',
    createdAt: new Date().toISOString(),
    updatedAt: new Date().toISOString(),
  });

  await seller.goto('/earnings');
  await seller.getByRole('button', { name: 'ANGALIA' }).first().click();
  await expect(seller.getByLabel('Mapato Yanayopatikana, TZS 60,000')).toBeVisible();

  // More than the 60,000 available is refused before a dialog opens, so withdraw, which waits for
  // one, cannot be used here.
  await seller.getByPlaceholder('Weka kiasi').fill('70000');
  await press(seller, 'Toa Pesa');
  await expect(seller.getByRole('alert')).toContainText('kikubwa kuliko mapato');
  await press(seller, 'OK');

  // Neither the answer nor a look at the overview comes through; the same wish again is the same request.
  const path = '/seller-earnings';
  await backend.control('POST', '/next', { method: 'POST', path, lose: true });
  await backend.control('POST', '/next', { method: 'GET', path, status: 503, times: 2 });
  await withdraw(seller, '25000', 'Toa Pesa');
  await press(seller, 'OK');
  // The amount is not typed again: the field must still hold 25000 from the first try, which makes
  // this the same wish.
  await press(seller, 'Toa Pesa');
  const dialog = seller.getByRole('dialog');
  await dialog.getByRole('textbox').fill('1234');
  await dialog.getByRole('button', { name: 'THIBITISHA' }).click();
  await expect(seller.getByRole('alert')).toContainText('Ombi limepokelewa');
  await press(seller, 'OK');
  // 60,000 less 25,000, taken once. Had both tries counted, 10,000 would be left and 50,000 paid
  // out.
  await expect(seller.getByLabel('Mapato Yanayopatikana, TZS 35,000')).toBeVisible();
  await expect(seller.getByLabel('Jumla Iliyotolewa, TZS 25,000')).toBeVisible();
});

test('a partner is told of an accepted withdrawal although the page cannot be read anew', async ({
  person,
  backend,
}) => {
  const partner = await person('Baraka', PHONES.baraka);
  await partner.goto('/partner');
  await expect(partner.getByText('BEST1')).toBeVisible();
  await partner.getByPlaceholder('Weka kiasi').fill('');
  await press(partner, 'Omba Withdrawal');
  await expect(partner.getByRole('alert')).toContainText('Kiasi si sahihi');
  await press(partner, 'OK');
  // Queued only after BEST1 has shown that the page was read, so that the 503 meets the reading
  // after the withdrawal.
  await backend.control('POST', '/next', { method: 'GET', path: '/partners/me', status: 503 });
  await withdraw(partner, '5000', 'Omba Withdrawal');
  await expect(partner.getByRole('alert')).toContainText('Ombi limepokelewa');
  await press(partner, 'OK');
  await expect(partner.getByText('BEST1')).toBeVisible();
});
