/*
 * Takes three purchases or decisions from their first press to their last effect, with several
 * people signed in side by side on pages of their own. What one person does has to reach the
 * others through notices, balances or changed screens. Through the backend fixture the tests
 * change stored documents, choose how payments end and order a lost answer or a refusal for a
 * coming request. Such an order is placed before the press that sends the request, or it would
 * come too late.
 */
import type { Page } from '@playwright/test';

import { expect, openDesk, openPanel, PHONES, press, test } from './support';

/**
 * Fills the fields one after another in the order of the object's keys. The exact match keeps
 * "Namba ya Simu" from also finding "Namba ya Simu ya Mpokeaji", and the visible filter passes
 * over fields that are in the document but not shown. Playwright refuses to fill when a locator
 * finds more than one element.
 */
const fillAll = async (page: Page, fields: Record<string, string>) => {
  for (const [label, text] of Object.entries(fields)) {
    await page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(text);
  }
};

/** A notice that drops in over whatever screen its reader has open. */
const openNotice = (page: Page, about: string) => page.getByRole('status').getByText(about).click();

test('a stranger opens a shared product, and it ends with goods received, everybody paid and both rated', async ({
  backend,
  person,
}) => {
  const [rukia, baraka, juma] = await Promise.all([
    person('Rukia'),
    person('Baraka', PHONES.baraka),
    person('Juma', PHONES.juma),
  ]);
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });

  await rukia.goto('/p/speaker');
  await press(rukia, 'INGIA UONE BIDHAA');
  await rukia.getByRole('textbox').fill('0755 123 456');
  await press(rukia, 'ENDELEA');
  await press(rukia, 'TANZANIA');
  await fillAll(rukia, {
    'Jina la Kwanza': 'Rukia',
    'Jina la Mwisho': 'Salehe',
    'Namba ya NIDA': '19950505123450000777',
    'Weka PIN': '4826',
    'Thibitisha PIN': '4826',
  });
  await rukia.getByRole('checkbox').click();
  await press(rukia, 'KAMILISHA USAJILI');

  // Nothing has navigated since the registration, so this button is there only if signing up leads
  // back to the shared product.
  await press(rukia, 'CHAT NA MUUZAJI');
  await rukia.getByRole('textbox', { name: 'Ujumbe' }).fill('Ina warranty?');
  await press(rukia, 'Tuma ujumbe');
  await openNotice(baraka, 'Ina warranty?');
  await baraka.getByRole('textbox', { name: 'Ujumbe' }).fill('Ndiyo, mwaka mmoja.');
  await press(baraka, 'Tuma ujumbe');
  await expect(rukia.getByText('Ndiyo, mwaka mmoja.', { exact: true })).toBeVisible();

  await press(rukia, 'ENDELEA NA ODA');
  await press(rukia, 'ENDELEA');
  await press(rukia, 'FANYA MALIPO');
  await press(rukia, 'TANZANIA');
  await press(rukia, 'M-Pesa');
  await fillAll(rukia, { 'Namba ya Simu': '0755 123 456' });
  // The radio costs 65,000; the buyer pays 1,500 on top of it.
  await press(rukia, 'LIPA TZS 66,500');
  await press(rukia, 'Endelea Kulipa');

  await openNotice(baraka, 'kwa ajili ya “Redio ya Bluetooth”');
  await press(baraka, 'Bidhaa za Kushikika');
  await press(baraka, 'VUMARO INISAIDIE KUTUMA');
  await fillAll(baraka, { 'Upo wapi?': 'Kariakoo', 'Mzigo unaenda wapi?': 'Dodoma' });
  await press(baraka, 'TAFUTA AGENT');
  // Whichever agent is listed first gets the parcel. The rest of the test needs that to be Juma,
  // who waits for the notice.
  await baraka.getByRole('button', { name: 'CHAGUA' }).first().click();
  await fillAll(baraka, {
    'Jina Kamili la Mpokeaji': 'Rukia Salehe',
    'Namba ya Simu ya Mpokeaji': '0755 123 456',
    'Aina ya Mzigo': 'Redio',
    'Maelekezo mafupi ya kufikisha (idadi)': 'Box 1',
  });
  await baraka.getByRole('checkbox').click();
  await press(baraka, 'TUMA ODA');
  await press(baraka, 'SAWA');

  await openNotice(juma, 'Una mzigo wa kuchukua: “Redio”');
  await juma.getByRole('button', { name: 'KAZI MPYA' }).click();
  await juma.getByRole('button', { name: 'Redio' }).click();
  // This fare returns in both sums at the end: it is taken off what Baraka earns, and Juma's share
  // is reckoned from it.
  await fillAll(juma, { 'Nauli ya Delivery (TZS)': '5000' });
  await press(juma, '📷 WEKA PICHA YA MZIGO');
  // The wait has to begin before the press that opens the chooser, or the event could pass
  // unheard. It is awaited only after the press, because awaiting it here would block the test for
  // good.
  const chooser = juma.waitForEvent('filechooser');
  await press(juma, 'CHAGUA PICHA');
  await (await chooser).setFiles('backend/pictures/speaker.webp');
  await press(juma, 'Kesho');
  await press(juma, 'NIMESHACHUKUA MZIGO');
  await press(juma, 'NDIYO');

  await openNotice(rukia, 'Agent amechukua “Redio ya Bluetooth”');
  // The answer gets lost, and the session locks before the app can look up what became of it.
  await backend.control('POST', '/next', { method: 'POST', path: '/payouts/seller', lose: true });
  // Both orders name the same path, so the method tells them apart: the POST that confirms loses
  // its answer, and the GET that asks what became of it is refused with 401.
  await backend.control('POST', '/next', {
    method: 'GET',
    path: '/payouts/seller',
    status: 401,
    body: { code: 'SESSION_INACTIVITY_EXPIRED' },
  });
  await press(rukia, 'THIBITISHA KUPOKEA');
  await press(rukia, 'THIBITISHA');
  // The lock takes the PIN that Rukia chose when she registered.
  await rukia.getByLabel('PIN ya kufungua Vumaro').fill('4826');
  await press(rukia, 'THIBITISHA');
  // No word of a failure stands in the way.
  await press(rukia, 'RUDI DASHBOARD');
  await rukia.getByRole('button', { name: 'Activity' }).filter({ visible: true }).click();
  // With the s flag the dot also crosses a line break between the product's name and its state.
  await rukia
    .getByRole('button', { name: /Redio ya Bluetooth.*Imekamilika/s })
    .filter({ visible: true })
    .click();

  await baraka.goto('/notifications');
  await baraka.getByText('amethibitisha “Redio ya Bluetooth”').click();
  // Buyer and seller rate each other by the same steps, so one loop serves both pages, one after
  // the other.
  for (const page of [rukia, baraka]) {
    await press(page, 'TOA MAONI');
    await page.getByRole('radio', { name: 'Nyota 5' }).click();
    await press(page, 'HIFADHI RATING');
    await expect(page.getByText('Rating yako imehifadhiwa')).toBeVisible();
  }

  // 65,000 less 1,625 for the payout and 5,000 for the way, of which the agent keeps nine tenths.
  await baraka.goto('/seller/earnings');
  await expect(baraka.getByText('TZS 58,375')).toBeVisible();
  await juma.goto('/agent/earnings');
  await expect(juma.getByText('TZS 4,500')).toBeVisible();
});

test('a course is quarantined though the answer got lost: its tutor hears of it, its learner goes on', async ({
  person,
  backend,
}) => {
  const [amina, neema, rehema] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Neema', PHONES.neema),
    person('Rehema', PHONES.rehema),
  ]);
  await openPanel(rehema);
  await openDesk(rehema, '/admin/shops/courses');
  await press(rehema, 'HATUA: Upishi wa biashara ndogo');
  await rehema.getByLabel('Sababu ya uamuzi').fill('Maudhui yanapotosha');
  // Authenticator codes hold only for a short while, so the code is fetched just before it is
  // typed.
  const { code } = await backend.control<{ code: string }>('GET', '/authenticator/rehema');
  await rehema.getByLabel('Code ya authenticator').fill(code);
  await backend.control('POST', '/next', { path: '/courses/admin/upishi/quarantine', lose: true });
  await press(rehema, 'TENGA');
  // The button that asks and the one that confirms share a name; searching inside the dialog picks
  // the second.
  await rehema.getByRole('dialog').getByRole('button', { name: 'TENGA' }).click();
  // The answer to the decision was lost, so the panel must have learned the new state in some
  // other way. The alert has to speak of the decision as well.
  await expect(rehema.getByText('QUARANTINED')).toBeVisible();
  await expect(rehema.getByRole('alert')).toContainText('Uamuzi');

  await neema.goto('/notifications');
  await expect(neema.getByText('Course yako imetengwa kwa usalama')).toBeVisible();
  await amina.goto('/courses/my-courses');
  await amina.getByRole('button', { name: /Upishi/ }).click();
  // The quarantine must not shut out a learner who already has the course: the video still has to
  // appear for her.
  await press(amina, 'ENDELEA KUJIFUNZA');
  await expect(amina.locator('video')).toBeVisible();
});

test('the last code is sold once, and the buyer for whom it fails gets the money back', async ({
  backend,
  person,
}) => {
  const [amina, emmanuel, baraka, rehema] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Emmanuel', PHONES.emmanuel),
    person('Baraka', PHONES.baraka),
    person('Rehema', PHONES.rehema),
  ]);
  // One code is left for two buyers, which makes the second payment the one that must not go
  // through.
  const goods = { codes: [{ code: 'KAZI-1' }] };
  await backend.control('PATCH', '/documents/digital_goods/book-english', goods);
  // Both buyers are led as far as the last question before either of them confirms. Each therefore
  // holds an open checkout from the time when the code was still unsold, and the product page can
  // no longer warn the slower one.
  for (const buyer of [amina, emmanuel]) {
    await buyer.goto('/shops/product-details?productId=book-english');
    await press(buyer, 'NUNUA SASA');
    await press(buyer, 'ENDELEA');
    await press(buyer, 'FANYA MALIPO');
    await press(buyer, 'TANZANIA');
    await press(buyer, 'M-Pesa');
    await fillAll(buyer, { 'Namba ya Simu': '0712 000 001' });
    await press(buyer, 'LIPA TZS 20,500');
  }
  await press(amina, 'Endelea Kulipa');
  // Amina's payment must be under way before Emmanuel confirms. Without this wait the two would
  // race, and either could get the code.
  await amina.getByText('Angalia Simu Yako').waitFor();
  await press(emmanuel, 'Endelea Kulipa');
  await expect(emmanuel.getByRole('alert')).toContainText('Hujalipa chochote');
  await openNotice(baraka, 'Umeuza code ya mwisho');
  await press(baraka, 'STOCK IMEISHA, 1');
  await expect(baraka.getByRole('button', { name: 'HARIRI: Kiingereza cha kazini' })).toBeVisible();

  await press(amina, 'ANGALIA ACCESS CODE');
  await expect(amina.getByText('KAZI-1')).toBeVisible();
  await expect(amina.getByText('Bidhaa haihitaji PIN yako')).toBeVisible();
  // This page is opened before the complaint and is neither reloaded nor pressed afterwards. The
  // refund that the administrator approves has to reach it unasked.
  const secondPhone = await person('Amina’s second phone', PHONES.amina);
  await secondPhone.goto(amina.url());
  await press(amina, 'NINA TATIZO');
  await fillAll(amina, { Sababu: 'Code haifanyi kazi', Maelezo: 'Imeshatumika' });
  await press(amina, 'TUMA MALALAMIKO');
  await openPanel(rehema);
  await openDesk(rehema, '/admin/disputes');
  await rehema.getByRole('button', { name: /^Code haifanyi kazi/ }).click();
  await rehema.getByRole('button', { name: /^CHUKUA HATUA/ }).click();
  await press(rehema, 'CHUKUA HATUA');
  await press(rehema, 'Idhinisha Refund');
  await rehema.getByRole('dialog').getByRole('button', { name: 'Idhinisha Refund' }).click();
  await expect(secondPhone.getByRole('heading', { name: 'Pesa zimerudishwa' })).toBeVisible();
});
