/*
 * Follows money from the desks of the administrators to the people it belongs to: a withdrawal, a
 * payout that failed and a commission that is taken back. In each test an administrator acts on
 * one page, and then the other person's page is loaded again to see whether the sum or state there
 * agrees. The expected sums follow from the stored records, so a change to those changes the
 * labels looked for here.
 */
import type { Page } from '@playwright/test';

import { expect, openDesk, openPanel, PHONES, press, test } from './support';

/**
 * Ends by closing the alert, which leaves the page ready for the next request, so it can be called
 * twice in a row.
 */
async function askFor(page: Page, amount: string) {
  await page.getByPlaceholder('Weka kiasi').fill(amount);
  await press(page, 'Toa Pesa');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('1234');
  await dialog.getByRole('button', { name: 'THIBITISHA' }).click();
  await expect(page.getByRole('alert')).toContainText('Ombi limepokelewa');
  await press(page, 'OK');
}

test('a large withdrawal is paid once, after a second administrator; a rejected one comes back', async ({
  person,
  backend,
}) => {
  const [seller, rehema, daudi] = await Promise.all([
    person('Baraka', PHONES.baraka),
    person('Rehema', PHONES.rehema),
    person('Daudi', PHONES.daudi),
  ]);
  await backend.control('PATCH', '/documents/settings/seller_payouts', { sellerPayoutMode: 'manual' });
  // The 800,000 from which the sums below are worked out. The record carries the manual mode
  // itself, as well as the setting above.
  await backend.control('PUT', '/documents/seller_earnings/VMSOLD', {
    sellerId: 'baraka',
    transactionId: 'VMSOLD',
    product: 'Kabati',
    netSellerAmount: 800_000,
    payoutModeSnapshot: 'manual',
    status: 'available',
    createdAt: new Date().toISOString(),
  });
  await seller.goto('/seller/earnings');
  await askFor(seller, '600000');
  await askFor(seller, '150000');
  // What has been asked for is set aside at once, before anybody approves it: 800,000 − 600,000 −
  // 150,000 = 50,000.
  await expect(seller.getByLabel('Mapato Yanayopatikana, TZS 50,000')).toBeVisible();

  // Both desks are open before the first approval and are not reloaded, so Daudi decides from a
  // page that was loaded before Rehema acted.
  for (const admin of [rehema, daudi]) {
    await openPanel(admin);
    await openDesk(admin, '/admin/payouts');
    await admin.getByRole('button', { name: /^SELLER/ }).click();
  }
  // The amount in the name picks out the right request, as the one for 150,000 is waiting too.
  const approve = async (admin: Page) => {
    await admin.getByRole('button', { name: 'HAKIKI NA UIDHINISHE: TZS 600,000' }).click();
    await press(admin, 'SIMU');
  };
  // The answer to the first approval gets lost; given again, it still counts once.
  await backend.control('POST', '/next', { method: 'POST', path: '/seller-earnings/admin', lose: true });
  await approve(rehema);
  await expect(rehema.getByRole('alert')).toContainText('Idhinisha Kutoa Pesa');
  await press(rehema, 'OK');
  await approve(rehema);
  // Rehema has now approved twice and it still says one of two: the second approval must come from
  // somebody else.
  await expect(rehema.getByRole('alert')).toContainText('Idhini 1/2 imehifadhiwa');
  await press(rehema, 'OK');

  await approve(daudi);
  await expect(daudi.getByText('HIGH • 2/2')).toBeVisible();
  await expect(daudi.getByRole('button', { name: /HAKIKI.* TZS 600,000/ })).toBeHidden();
  await rehema.getByRole('button', { name: 'KATAA: TZS 150,000' }).click();
  await press(rehema, 'Kataa');
  await expect(rehema.getByText('REJECTED', { exact: true })).toBeVisible();

  await seller.reload();
  // The rejected 150,000 has come back to the 50,000, while the paid 600,000 stays out.
  await expect(seller.getByLabel('Mapato Yanayopatikana, TZS 200,000')).toBeVisible();
  await expect(seller.getByLabel('Jumla Iliyotolewa, TZS 600,000')).toBeVisible();
  // The total on the page would not betray a second transfer, so the transfers themselves are
  // counted.
  const sent = await backend.records<{ amount: number }>('payout_transfers');
  expect(sent.filter(({ amount }) => amount === 600_000)).toHaveLength(1);
});

test('recovery sends a failed payout again, and both parties see where their money is', async ({
  person,
  backend,
}) => {
  const [buyer, seller, admin] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Baraka', PHONES.baraka),
    person('Rehema', PHONES.rehema),
  ]);
  // Opens the list afresh on each call, so the same steps read the state before and after the
  // recovery.
  const buyerReads = async (state: string) => {
    await buyer.goto('/activity?filter=buying');
    await buyer.getByRole('tab', { name: 'MWEZI' }).click();
    await expect(buyer.getByRole('button', { name: /^Meza ya kompyuta/ })).toContainText(state);
  };
  await buyerReads('Payout haijakamilika');

  await openPanel(admin);
  // A list that could not be read is not an empty one.
  await backend.control('POST', '/next', { method: 'GET', path: '/recovery', status: 400 });
  await openDesk(admin, '/admin/recovery');
  await expect(admin.getByRole('button', { name: 'JARIBU TENA' })).toBeVisible();
  // Checked only once the retry button is there, when the failure is known to have been shown.
  await expect(admin.getByText('Hakuna muamala uliokwama')).toBeHidden();
  await press(admin, 'JARIBU TENA');
  await admin.getByText('Meza ya kompyuta').click();

  const again = () => press(admin, 'Tuma malipo ya muuzaji tena');
  // The first try has no reason and is refused. The second goes on to a question that has to be
  // confirmed.
  await again();
  await expect(admin.getByRole('alert')).toContainText('Sababu inahitajika');
  await press(admin, 'OK');
  await admin.getByLabel('Sababu ya Admin').fill('ClickPesa inathibitisha haikufika');
  await again();
  await press(admin, 'CONTINUE');
  await expect(admin.getByRole('alert')).toContainText('Imefanikiwa');
  await press(admin, 'OK');
  // The desk also shows which state the transaction left and which one it reached.
  await expect(admin.getByText('release_processing → completed')).toBeVisible();

  await buyerReads('Imekamilika');
  await seller.goto('/notifications');
  await expect(seller.getByText('Malipo yako ya “Meza ya kompyuta” yametumwa.')).toBeVisible();
});

test('a commission is reversed only with the code of the authenticator, and leaves the partner’s balance', async ({
  person,
  backend,
}) => {
  const [partner, admin] = await Promise.all([
    person('Baraka', PHONES.baraka),
    person('Rehema', PHONES.rehema),
  ]);
  await partner.goto('/partner');
  await expect(partner.getByLabel('Inapatikana, TZS 45,000')).toBeVisible();

  await openPanel(admin);
  await openDesk(admin, '/admin/partners');
  await admin.getByRole('button', { name: 'RUDISHA: Duka la Dawa Ilala' }).click();
  const dialog = admin.getByRole('dialog');
  await dialog.getByLabel('Sababu').fill('Biashara haikuwepo');
  // A wrong code first. The dialog stays open with its reason, so only the code is entered again.
  await dialog.getByPlaceholder('000000').fill('000000');
  await dialog.getByRole('button', { name: 'ENDELEA' }).click();
  await expect(admin.getByRole('alert')).toContainText('Code ya authenticator si sahihi');
  await press(admin, 'OK');
  // Fetched right before it is used, since the codes of an authenticator soon expire.
  const { code } = await backend.control<{ code: string }>('GET', '/authenticator/rehema');
  await dialog.getByPlaceholder('000000').fill(code);
  await dialog.getByRole('button', { name: 'ENDELEA' }).click();
  await expect(admin.getByRole('alert')).toContainText('Commission reversal imekamilika');
  await press(admin, 'OK');
  // With the button gone, the same commission cannot be reversed a second time from here.
  await expect(admin.getByRole('button', { name: 'RUDISHA: Duka la Dawa Ilala' })).toBeHidden();

  await partner.reload();
  // The reversal took 12,000 from the 45,000 seen at the start.
  await expect(partner.getByLabel('Inapatikana, TZS 33,000')).toBeVisible();
});
