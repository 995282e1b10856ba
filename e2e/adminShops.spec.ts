/*
 * Follows shops and their products through the administrators' desks and compares the result with
 * what owners, buyers and the stored records show. One test takes a shop through its whole life,
 * one loses answers while a shop is being made, and one has a colleague change records behind an
 * open form. That last one depends on its order: open the form, change the record, then save.
 */
import type { Page } from '@playwright/test';

import { expect, openDesk, openPanel, PHONES, press, test } from './support';

type Shop = { id: string; name: string };

/**
 * Exact names keep a label from also matching longer ones that contain it, which would make
 * Playwright refuse the step.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

test('a shop is applied for, approved, filled, suspended and given back, and everybody sees each step', async ({
  person,
  backend,
}) => {
  const owner = await person('Amina', PHONES.amina);
  await owner.goto('/shops/apply');
  await field(owner, 'Jina la duka').fill('Amina Vitenge');
  await field(owner, 'Maelezo').fill('Vitenge vya Kongo');
  await field(owner, 'Namba ya Simu').fill('0712000001');
  await field(owner, 'Eneo').fill('Mwanza');
  await choose(owner, 'Duka la Rejareja');
  await press(owner, 'TUMA OMBI');
  await press(owner, 'OK');

  const admin = await person('Rehema', PHONES.rehema);
  await openPanel(admin);
  await openDesk(admin, '/admin/shops/applications');
  await press(admin, 'KUBALI: Amina Vitenge');
  await press(admin, 'Kubali');
  await expect(admin.getByText('Ombi limekubaliwa.')).toBeVisible();
  await press(admin, 'OK');
  // The owner's page is loaded only after the approval was confirmed, so it cannot show the state
  // before it.
  await owner.goto('/shops/manage');
  await expect(owner.getByText('DUKA LINAFANYA KAZI')).toBeVisible();

  await openDesk(admin, '/admin/shops/products');
  // Matches part of the name, unlike choose, which wants the whole of it.
  await admin.getByRole('radio', { name: 'Amina Vitenge' }).click();
  await choose(admin, 'Mavazi na mikoba');
  await choose(admin, 'Kanga na vitenge');
  await field(admin, 'Jina la bidhaa').fill('Kitenge cha harusi');
  await field(admin, 'Maelezo').fill('Yadi sita');
  await field(admin, 'Bei (TZS)').fill('45000');
  await field(admin, 'Sababu ya hatua ya Admin').fill('Muuzaji ameomba msaada');
  await press(admin, 'ONGEZA BIDHAA');
  await expect(admin.getByText('Bidhaa imehifadhiwa vizuri.')).toBeVisible();
  await press(admin, 'OK');

  // The back end gives the id, so the shop is found by its name. If it were missing, buyers would
  // open shopId=undefined and the check of the text would fail.
  const shop = (await backend.records<Shop>('shops')).find(({ name }) => name === 'Amina Vitenge');
  /** Each time on another phone: one that has seen the shop shows it for some minutes. */
  const expectBuyerSees = async (name: 'baraka' | 'juma' | 'emmanuel', text: string) => {
    const buyer = await person(name, PHONES[name]);
    await buyer.goto(`/shops/shop-profile?shopId=${shop?.id}`);
    await expect(buyer.getByText(text)).toBeVisible();
  };
  await expectBuyerSees('baraka', 'Kitenge cha harusi');

  await openDesk(admin, '/admin/shops/shops');
  await press(admin, 'HARIRI: Amina Vitenge');
  await admin.getByRole('switch', { name: 'DUKA LIMEWASHWA' }).click();
  // The shop is switched off without a reason, so this first save must be turned down.
  await press(admin, 'HIFADHI MABADILIKO');
  await expect(admin.getByText(/^Andika sababu ya kisera/)).toBeVisible();
  await press(admin, 'OK');
  await field(admin, 'Sababu ya Kusimamisha Duka').fill('Picha si za bidhaa zenyewe');
  await press(admin, 'HIFADHI MABADILIKO');
  await expect(admin.getByText('Duka limehifadhiwa vizuri.')).toBeVisible();
  await press(admin, 'OK');
  // The owner must be told the reason itself, while a buyer only learns that the shop cannot be
  // found.
  await owner.reload();
  await expect(owner.getByText('Picha si za bidhaa zenyewe')).toBeVisible();
  await expectBuyerSees('juma', 'Duka hili halijapatikana.');

  await press(admin, 'HARIRI: Amina Vitenge');
  // Opening the form again shows the saved state. Switching the shop back on is then saved without
  // giving a new reason.
  await expect(admin.getByText('SUSPENDED', { exact: true })).toBeVisible();
  await admin.getByRole('switch', { name: 'DUKA LIMEWASHWA' }).click();
  await press(admin, 'HIFADHI MABADILIKO');
  await press(admin, 'OK');
  await owner.reload();
  await expect(owner.getByText('DUKA LINAFANYA KAZI')).toBeVisible();
  await expectBuyerSees('emmanuel', 'Kitenge cha harusi');
});

test('a new shop whose answer and logo get lost on the way is one shop, with all that was typed', async ({
  person,
  backend,
}) => {
  const admin = await person('Rehema', PHONES.rehema);
  await openPanel(admin);
  await openDesk(admin, '/admin/shops/shops');
  await field(admin, 'Jina la duka').fill('Juma Baiskeli');
  await field(admin, 'Maelezo').fill('Baiskeli na spea');
  await field(admin, 'Namba ya Simu').fill('0712 000 003');
  await field(admin, 'Eneo').fill('Tanga');
  // The owner is given by phone number here, but the record must name the account it belongs to:
  // juma.
  await field(admin, 'User ID ya Mmiliki (si lazima)').fill('0712 000 003');
  // A day without a time counts to its end: 2027-06-30 is stored as 23:59:59 on that day.
  await field(admin, 'Kodi Imelipwa Hadi (si lazima)').fill('2027-06-30');
  // Starts listening before the press, since a file dialog that opened earlier would be missed.
  const chosen = admin.waitForEvent('filechooser');
  await press(admin, 'CHAGUA LOGO');
  await (await chosen).setFiles('assets/icons/icon.png');

  // The shop may already exist when its answer is lost, so pressing again must not make a second
  // one.
  const lost = { method: 'POST', path: '/shops/admin/shops', lose: true, times: 2 };
  await backend.control('POST', '/next', lost);
  await press(admin, 'ONGEZA DUKA');
  await press(admin, 'OK');
  // Now the shop gets through and only its logo fails. The form has turned into one for editing,
  // which is why the next press is HIFADHI MABADILIKO.
  await backend.control('POST', '/next', { method: 'POST', path: '/shops/admin/assets', status: 503 });
  await press(admin, 'ONGEZA DUKA');
  await press(admin, 'OK');
  await press(admin, 'HIFADHI MABADILIKO');
  await expect(admin.getByText('Duka limehifadhiwa vizuri.')).toBeVisible();

  const shops = await backend.records<Shop>('shops');
  // The list has to match in length too, so a second shop of that name would fail here.
  expect(shops.filter(({ name }) => name === 'Juma Baiskeli')).toMatchObject([
    { ownerUserId: 'juma', rentPaidUntil: '2027-06-30T23:59:59.000Z', logoUrl: expect.any(String) },
  ]);
});

test('what others changed since a desk was opened stays, whatever is saved there', async ({
  person,
  backend,
}) => {
  const admin = await person('Rehema', PHONES.rehema);
  await openPanel(admin);
  /** A colleague, with a phone of their own. */
  const change = (record: string, fields: object) => backend.control('PATCH', `/documents/${record}`, fields);
  const read = (record: string) => backend.control('GET', `/documents/${record}`);
  // Its pattern fits the differently worded messages of all the desks used here, as each contains
  // "hifadhiwa" in small or capital letters.
  const saved = async (button = 'HIFADHI MABADILIKO') => {
    await press(admin, button);
    await expect(admin.getByRole('alert')).toContainText(/hifadhiwa/i);
    await press(admin, 'OK');
  };

  await openDesk(admin, '/admin/shops/shops');
  await press(admin, 'HARIRI: Baraka Electronics');
  const suspended = { isActive: false, policyStatus: 'suspended', policyReason: 'Simu za wizi' };
  // Written after the form was opened, so the form still holds the old values. Sending them all
  // back would lift the suspension and lose the paid rent.
  await change('shops/baraka-electronics', { ...suspended, rentPaidUntil: '2027-06-30T23:59:59.000Z' });
  await field(admin, 'Eneo').fill('Posta');
  await saved();
  expect(await read('shops/baraka-electronics')).toMatchObject({
    ...suspended,
    rentPaidUntil: '2027-06-30T23:59:59.000Z',
    location: 'Posta',
  });

  await openDesk(admin, '/admin/shops/products');
  await press(admin, 'HARIRI: Sabuni za mche');
  const tiers = [
    { minQuantity: 5, unitPrice: 40_000 },
    { minQuantity: 20, unitPrice: 38_000 },
  ];
  // The emptied list of pictures matters as well: an empty value is a change to keep, not a gap to
  // fill from the form.
  await change('products/soap', { price: 40_000, wholesalePriceTiers: tiers, imageUrls: [] });
  await field(admin, 'Maelezo').fill('Katoni ya miche 24');
  await field(admin, 'Sababu ya hatua ya Admin').fill('Muuzaji ameomba');
  await saved();
  expect(await read('products/soap')).toMatchObject({
    price: 40_000,
    wholesalePriceTiers: tiers,
    imageUrls: [],
    description: 'Katoni ya miche 24',
  });

  await openDesk(admin, '/admin/users');
  await press(admin, 'DHIBITI ACCESS: Amina Mushi, +255712000001');
  // Payouts are blocked while the open form knows nothing of it; saving a block on orders must
  // leave both standing.
  await backend.control('PUT', '/documents/activity_controls/amina', {
    payoutBlocked: true,
    payoutBlockReason: 'Anashukiwa',
  });
  await admin.getByRole('switch', { name: 'ZUIA KUANZISHA ODA' }).click();
  await admin.getByLabel('Sababu ya Admin').fill('Halipi');
  await saved('HIFADHI ACCESS');
  expect(await read('activity_controls/amina')).toMatchObject({
    payoutBlocked: true,
    payoutBlockReason: 'Anashukiwa',
    createOrderBlockReason: 'Halipi',
  });

  await openDesk(admin, '/admin/launch-mode');
  await admin.getByRole('button', { name: /^SOKO NA DELIVERY/ }).click();
  await field(admin, 'Siku za Majaribio ya Duka').fill('45');
  // This time the colleague comes in after the field was filled. The save may change the 45 trial
  // days but not bring back the old monthly fee.
  await change('settings/service_controls', { shopMonthlyFee: 25_000 });
  await saved('HIFADHI MIPANGILIO YA MADUKA');
  expect(await read('settings/service_controls')).toMatchObject({
    shopMonthlyFee: 25_000,
    shopTrialDays: 45,
  });
});
