/*
 * Follows transactions from both sides at once, each person in a page of their own, until goods or
 * work are confirmed and the money is paid, held back or refused. One side acts, and the other
 * side's open page must show it through a live notice or a changed screen. The backend's control
 * calls choose the outcome of payments and payouts, move deliveries along and queue faults for
 * coming requests, so they have to come before the press they are meant for. Afterwards the tests
 * read amounts and addresses on the screens, and some also count requests or look up stored
 * documents.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, signIn, test, type LocalBackend } from './support';

/** Two presses before the app can draw what the first one did. */
const pressTwice = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).evaluate((button: HTMLElement) => {
    // Both clicks run in one go inside the page. Two clicks by Playwright would each wait for the
    // button to be ready, which gives the app time to disable or remove it.
    button.click();
    button.click();
  });

/** A notice that drops in over whatever screen its reader has open. */
const openNotice = (page: Page, about: string) => page.getByRole('status').getByText(about).click();

/** Somebody tells of a transaction; its reader opens it from their notices. */
async function openTransaction(page: Page, notice: string) {
  // Loads the page anew, unlike openNotice, so it works without a live notice, but whatever was
  // open on that page is lost.
  await page.goto('/notifications');
  await page.getByText(notice).first().click();
}

/** How often the app has sent something, whatever became of it. */
async function timesSent({ control }: LocalBackend, path: RegExp) {
  // Only POST requests count, and the pattern may match anywhere in the path. Callers end theirs
  // with $ so that longer paths below the same one stay out.
  const { calls } = await control<{ calls: { method: string; path: string }[] }>('GET', '/calls');
  return calls.filter((call) => call.method === 'POST' && path.test(call.path)).length;
}

/**
 * An earning is looked up by the id of its transaction, as with VMDEMO001 below.
 */
const earningOf = ({ control }: LocalBackend, id: string) =>
  control('GET', `/documents/seller_earnings/${id}`);

test('a product goes from hand to hand, and its seller is paid what was promised', async ({
  backend,
  person,
}) => {
  // Both are present from the start, because Baraka must get the notice of the payment on a page
  // that is already open.
  const [amina, baraka] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);

  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  await amina.goto('/create');
  await amina.getByRole('button', { name: /bidhaa/i }).click();
  await amina.getByLabel('Jina la Bidhaa').fill('Simu ya mkononi');
  await amina.getByLabel('Kiasi (TZS)').fill('150000');
  await amina.getByLabel('Andika jina lake au namba').fill('Baraka');
  await amina.getByRole('button', { name: /Baraka Electronics/ }).click();
  await press(amina, 'ENDELEA');
  await press(amina, 'FANYA MALIPO');
  await press(amina, 'TANZANIA');
  await amina.getByRole('button', { name: /pesa/i }).first().click();
  await amina.getByRole('textbox').fill('712000001');
  // The price of 150,000 and 2,000 on top of it.
  await press(amina, 'LIPA TZS 152,000');
  await press(amina, 'Endelea Kulipa');

  await openNotice(baraka, 'kwa ajili ya “Simu ya mkononi”');
  await baraka.getByRole('button', { name: 'Bidhaa za Kushikika', exact: true }).dblclick();
  await press(baraka, 'NITATUMA MWENYEWE');
  await press(baraka, 'Kesho');
  await baraka.getByLabel('Kampuni / Njia ya Usafirishaji').fill('Basi la Shabiby');
  await baraka.getByLabel('Namba ya Ufuatiliaji / Kumbukumbu').fill('SB-77');
  // The second click must neither close the confirmation that the first one opens nor send
  // anything; the count of transitions at the end depends on it.
  await pressTwice(baraka, 'NIMETUMA TAYARI');
  await press(baraka, 'Thibitisha Kutuma');
  // 150,000 less 3,450. The same sum must come back once he is paid.
  await expect(baraka.getByText('TZS 146,550')).toBeVisible();

  await openNotice(amina, 'ametuma “Simu ya mkononi”');
  await expect(amina.getByText('SB-77')).toBeVisible();
  await pressTwice(amina, 'THIBITISHA KUPOKEA');
  await press(amina, 'THIBITISHA');
  await expect(amina).toHaveURL(/\/completed$/);
  // Baraka has touched nothing since he sent it.
  await expect(baraka.getByText('Umelipwa TZS 146,550').last()).toBeVisible();

  await press(amina, 'TOA MAONI');
  await amina.getByRole('radio', { name: 'Nyota 5' }).click();
  await pressTwice(amina, 'HIFADHI RATING');
  await press(amina, 'OK');
  await openNotice(baraka, 'amethibitisha “Simu ya mkononi”');
  await press(baraka, 'TOA MAONI');
  await baraka.getByRole('radio', { name: 'Nyota 4' }).click();
  await press(baraka, 'HIFADHI RATING');
  await expect(baraka.getByText('Rating yako imehifadhiwa')).toBeVisible();
  // The doubled presses must leave no trace: one transition for the sending, one release for the
  // receipt, and two ratings because each side gave one, though Amina pressed twice.
  expect(await timesSent(backend, /transition$/)).toBe(1);
  expect(await timesSent(backend, /release$/)).toBe(1);
  expect(await timesSent(backend, /ratings$/)).toBe(2);
});

test('a buyer says where to deliver, and a seller who cannot send says so, from the screens on which they wait', async ({
  person,
}) => {
  const [amina, baraka] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);
  // Serves both sides, since the field and the button of the chat have the same names for buyer
  // and seller.
  const write = async (page: Page, words: string) => {
    await page.getByRole('textbox', { name: 'Ujumbe' }).fill(words);
    await press(page, 'Tuma ujumbe');
  };

  await amina.goto('/activity');
  await amina.getByRole('button', { name: /^Redio ya Bluetooth/ }).click();
  await press(amina, 'CHAT NA MUUZAJI');
  await write(amina, 'Niletee Sinza, piga 0712 000 001');

  await openTransaction(baraka, 'kwa ajili ya “Redio ya Bluetooth”');
  await press(baraka, 'Bidhaa za Kushikika');
  await press(baraka, 'NITATUMA MWENYEWE');
  // This leads into the chat, where the words Amina wrote before he opened the transaction must
  // already stand.
  await press(baraka, 'Siwezi Kutuma');
  await expect(baraka.getByText('Niletee Sinza, piga 0712 000 001', { exact: true })).toBeVisible();
  await write(baraka, 'Samahani, zimeisha.');
  // Nothing is pressed or loaded on Amina's page after her own message, so his reply has to arrive
  // there by itself.
  await expect(amina.getByText('Samahani, zimeisha.', { exact: true })).toBeVisible();
});

test('an agent who does not come gives way to another, whose fare comes out of the earnings', async ({
  backend,
  person,
}) => {
  const [amina, baraka] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);
  // What changes reaches his phone after the answers to what he does.
  await baraka.routeWebSocket('**/cloud/live', (phone) => {
    // Once onMessage is set, Playwright no longer passes on what the server sends, so each message
    // has to be sent to the phone by hand, here 300 ms late. Only sockets opened after the route
    // is set go through it, which the page load in openTransaction below takes care of.
    const service = phone.connectToServer();
    service.onMessage((message) => setTimeout(() => phone.send(message), 300));
  });

  await openTransaction(baraka, 'kwa ajili ya “Redio ya Bluetooth”');
  await press(baraka, 'Bidhaa za Kushikika');
  await press(baraka, 'VUMARO INISAIDIE KUTUMA');
  await baraka.setViewportSize({ width: 360, height: 640 });
  await baraka.getByLabel('Upo wapi?').fill('Kariakoo');
  await baraka.getByLabel('Mzigo unaenda wapi?').fill('Zanzibar');
  await press(baraka, 'TAFUTA AGENT');
  // On a phone of 360 by 640 the way out must be in view as a whole after the search for Zanzibar,
  // without scrolling; a ratio of 1 allows no cut edge.
  await expect(baraka.getByRole('button', { name: 'TUMA MWENYEWE' })).toBeInViewport({ ratio: 1 });
  await baraka.getByLabel('Mzigo unaenda wapi?').fill('Dodoma');
  await press(baraka, 'TAFUTA AGENT');
  await baraka.getByRole('button', { name: 'CHAGUA' }).first().click();
  await baraka.getByLabel('Jina Kamili la Mpokeaji').fill('Amina Mushi');
  // Off to the phone's contacts for the number, and back on a bad line.
  const status = baraka.waitForResponse('**/settings/delivery-service-status');
  // The wait for this answer started a line earlier, before anything asks for it; started later,
  // it could miss a quick 503.
  await backend.control('POST', '/next', { path: '/settings/delivery-service-status', status: 503 });
  // Stands for coming back to the app, which makes it ask for the status again.
  await baraka.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // The rest of the form is filled only once the failed answer is in. If that answer closed the
  // form or emptied the name already typed, the order could not be sent below.
  await status;
  await baraka.getByLabel('Namba ya Simu ya Mpokeaji').fill('0712 000 001');
  await baraka.getByLabel('Aina ya Mzigo').fill('Redio');
  await baraka.getByLabel('Maelekezo mafupi').fill('Box 1');
  await baraka.getByRole('checkbox').click();
  // The order arrives, but its answer does not.
  await backend.control('POST', '/next', { method: 'POST', path: '/deliveries', lose: true });
  await pressTwice(baraka, 'TUMA ODA');
  await expect(baraka.getByText('Oda Imetumwa')).toBeVisible();
  await baraka.getByRole('button', { name: 'SAWA' }).click();
  await expect(baraka).toHaveURL(/\/dashboard$/);

  await openTransaction(baraka, 'kwa ajili ya “Redio ya Bluetooth”');
  await baraka.getByRole('button', { name: /Vumaro Delivery/ }).click();
  await expect(baraka.getByText('Juma Hassan', { exact: true })).toBeVisible();
  // The id is read from the transaction because the order was made through the screen. It stays
  // valid for the moves below, although the agent changes twice.
  const { deliveryId } = await backend.control('GET', '/documents/transactions/VMDEMO001');
  await backend.control('POST', `/deliveries/${deliveryId}`, { move: 'expire' });
  await press(baraka, 'CHAGUA AGENT MWINGINE');
  // Whoever did not come may have the parcel all the same, so he stands last.
  await expect(baraka.getByText(/^(Juma Hassan|Musa Mfinanga|Alikuwa na kazi hii.*)$/)).toHaveText([
    'Musa Mfinanga',
    'Juma Hassan',
    /hakuchukua mzigo/,
  ]);
  // Choosing an agent brings up an alert, which has to be closed before the next step can reach
  // the screen.
  const chooseFirst = async () => {
    await baraka.getByRole('button', { name: 'CHAGUA', exact: true }).first().click();
    await baraka.getByRole('alert').getByRole('button').click();
  };
  // Takes Musa Mfinanga, who has just been shown to stand first.
  await chooseFirst();
  // Nor does the second one come.
  await backend.control('POST', `/deliveries/${deliveryId}`, { move: 'expire' });
  await press(baraka, 'CHAGUA AGENT MWINGINE');
  await chooseFirst();

  // Baraka presses nothing here: the pickup alone must take his page to the waiting screen.
  await backend.control('POST', `/deliveries/${deliveryId}`, { move: 'pickup' });
  await expect(baraka).toHaveURL(/\/seller\/waiting$/);
  // 65,000 less 1,625 for the payout and 5,000 for the way.
  await expect(baraka.getByText('TZS 58,375', { exact: true })).toBeVisible();

  await openNotice(amina, 'Redio ya Bluetooth');
  await press(amina, 'THIBITISHA KUPOKEA');
  await press(amina, 'THIBITISHA');
  await expect(baraka.getByText('Umelipwa TZS 58,375').last()).toBeVisible();
  // The stored earning must agree with the screen, so the fare of 5,000 has to be taken off in the
  // record too and not just in what is shown.
  expect(await earningOf(backend, 'VMDEMO001')).toMatchObject({ netSellerAmount: 58_375, status: 'paid' });
});

test('work is shown in photos, accepted and paid; what has arrived is not sent again', async ({
  backend,
  person,
}) => {
  // Emmanuel does the work and Amina pays for it; she stays signed in meanwhile so that his report
  // can reach her as a notice.
  const [amina, emmanuel] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Emmanuel', PHONES.emmanuel),
  ]);

  await openTransaction(emmanuel, 'kwa ajili ya “Kupaka rangi nyumba”');
  await expect(emmanuel.getByText('TZS 320,000', { exact: true })).toBeVisible();
  // Sent without a description first, then without a photo. Each refusal names what is missing,
  // and the first one also puts the cursor into the empty field.
  await press(emmanuel, 'NIMEKAMILISHA KAZI');
  await press(emmanuel, 'OK');
  await expect(emmanuel.getByLabel('Maelezo ya kazi')).toBeFocused();
  await emmanuel.getByLabel('Maelezo ya kazi').fill('Kuta zote zimepakwa rangi mara mbili.');
  await press(emmanuel, 'NIMEKAMILISHA KAZI');
  await emmanuel.getByRole('alert').getByText('angalau picha 1').waitFor();
  await emmanuel.getByRole('alert').getByRole('button').click();

  await press(emmanuel, '+ WEKA PICHA');
  // The wait has to begin before the press that opens the chooser, or the event could pass
  // unheard.
  const chooser = emmanuel.waitForEvent('filechooser');
  await press(emmanuel, 'CHAGUA KWENYE SIMU');
  // photo is defined at the end of the file. That works because this body runs only after the
  // whole file has been loaded.
  await (await chooser).setFiles(['sebule', 'jikoni'].map(photo));
  await expect(emmanuel.getByText('TAYARI')).toHaveCount(2);

  // The second photo fails, and later the answer to the report gets lost.
  const report = '/transactions/VMDEMO018/service-completion';
  // The entry with a delay of 1 ms does no harm: the first photo uses it up, which leaves the 500
  // for the second.
  await backend.control('POST', '/next', { method: 'POST', path: `${report}/attachments`, delayMs: 1 });
  await backend.control('POST', '/next', { method: 'POST', path: `${report}/attachments`, status: 500 });
  await pressTwice(emmanuel, 'NIMEKAMILISHA KAZI');
  await press(emmanuel, 'WASILISHA');
  await emmanuel.getByRole('alert').getByRole('button').click();
  await expect(emmanuel.getByText('IMEPAKIWA')).toHaveCount(1);
  // Again a harmless entry first, for the photo that is still to be sent, so that the lost answer
  // falls to the report itself.
  await backend.control('POST', '/next', { method: 'POST', path: `${report}/attachments`, delayMs: 1 });
  await backend.control('POST', '/next', { method: 'POST', path: report, lose: true });
  await press(emmanuel, 'NIMEKAMILISHA KAZI');
  await press(emmanuel, 'WASILISHA');
  await emmanuel.getByRole('alert').getByText('Mteja ameombwa').waitFor();
  await emmanuel.getByRole('alert').getByRole('button').click();
  // Two uploads in the first round and one in the second. A count of 4 would mean that the photo
  // which had arrived went out again.
  expect(await timesSent(backend, /attachments$/)).toBe(3);

  await openNotice(amina, 'Kupaka rangi nyumba');
  // Each photo must reach her once, also the one that needed two tries.
  await expect(amina.getByRole('button', { name: /^(sebule|jikoni)/ })).toHaveCount(2);
  await pressTwice(amina, 'NIMEKAGUA NA NAKUBALI KAZI');
  await press(amina, 'THIBITISHA');
  await expect(amina).toHaveURL(/\/completed$/);
  // 320,000 less 7,040.
  await expect(emmanuel.getByText('Umelipwa TZS 312,960')).toBeVisible();
  // What was paid and what was handed over can be looked up later.
  await press(amina, 'ANGALIA RISITI');
  await expect(amina.getByText('VM-PAY-VMDEMO018')).toBeVisible();
  await press(amina, 'FUNGA');
  await expect(amina.getByText('Kuta zote zimepakwa rangi mara mbili.')).toBeVisible();
});

for (const { outcome, told, leadsTo } of [
  { outcome: 'held', told: 'Malipo yamesitishwa kwa muda', leadsTo: /dashboard$/ },
  { outcome: 'silent', told: 'Malipo yanaendelea', leadsTo: /dashboard$/ },
  { outcome: 'failed', told: 'Uthibitisho haujahifadhiwa', leadsTo: /buyer-shipment$/ },
  { outcome: 'reversed', told: 'Uthibitisho haujahifadhiwa', leadsTo: /buyer-shipment$/ },
]) {
  test(`a payout that is ${outcome} is told as such to both sides`, async ({ backend, person }) => {
    // No phone numbers yet: signing in waits until the clock is installed, so that the timers of
    // Amina's app run on it from the start.
    const [amina, baraka] = await Promise.all([person('Amina'), person('Baraka')]);
    await amina.clock.install();
    await Promise.all([signIn(amina, PHONES.amina), signIn(baraka, PHONES.baraka)]);
    // The outcome must be set before Amina confirms, since her confirmation sets off the payout.
    await backend.control('POST', '/payouts', { outcome });

    await openTransaction(amina, 'ametuma “Pasi ya umeme”');
    await press(amina, 'THIBITISHA KUPOKEA');
    await press(amina, 'THIBITISHA');
    // Baraka's notice also shows that the confirmation has got through before the clock is moved.
    await openNotice(baraka, 'amethibitisha “Pasi ya umeme”');
    // The buyer's app waits a minute and a half for a payment provider that says nothing.
    if (outcome === 'silent') await amina.clock.fastForward('01:31');
    await expect(amina.getByRole('alert').getByText(told)).toBeVisible();
    // Held or silent payouts let the buyer go on to the dashboard; failed or reversed ones keep
    // her on the shipment, where she can confirm again.
    await expect(amina).toHaveURL(leadsTo);

    // Waits until his screen shows the state of the payout. The check for absent words after it
    // would also pass on a page that is still empty.
    await expect(baraka.getByText(/^Payout (inaendelea|haijakamilika)$/).first()).toBeVisible();
    await expect(baraka.getByText(/Umelipwa|Umekamilika|Imekamilika/)).toHaveCount(0);
  });
}

test('a provider whose payout failed is not announced as paid', async ({ backend, person }) => {
  const amina = await person('Amina', PHONES.amina);
  // Work takes another way than goods, with its own button and its own words for the failure, so
  // the failed payout is tried here as well.
  await backend.control('POST', '/payouts', { outcome: 'failed' });
  await openTransaction(amina, 'Kupaka rangi jikoni');
  await press(amina, 'NIMEKAGUA NA NAKUBALI KAZI');
  await press(amina, 'THIBITISHA');
  await expect(amina.getByRole('alert').getByText('Uthibitisho haujakamilika')).toBeVisible();
});

test('a confirmation whose answer got lost counts, and pays once', async ({ backend, person }) => {
  const amina = await person('Amina', PHONES.amina);
  await openTransaction(amina, 'ametuma “Pasi ya umeme”');
  // The payout is carried out and only its answer is dropped, so the app has to find out by itself
  // that the confirmation counted before it can show the end.
  await backend.control('POST', '/next', { method: 'POST', path: '/payouts/seller', lose: true });
  await press(amina, 'THIBITISHA KUPOKEA');
  await press(amina, 'THIBITISHA');
  await expect(amina).toHaveURL(/\/completed$/);
});

test('accepted work counts, also when the transaction cannot be read after it', async ({
  backend,
  person,
}) => {
  const amina = await person('Amina', PHONES.amina);
  await openTransaction(amina, 'Kupaka rangi jikoni');
  await press(amina, 'NIMEKAGUA NA NAKUBALI KAZI');
  // Queued between the two presses, so that it spares the readings that open the screen and hits
  // one that follows the confirmation. The path stops at VM, with which the transaction ids here
  // begin, because this test does not know the full id.
  await backend.control('POST', '/next', { method: 'GET', path: '/transactions/VM', status: 503 });
  await press(amina, 'THIBITISHA');
  await expect(amina).toHaveURL(/\/completed$/);
});

/** A picture of one colour, as a phone's camera would name it. */
const photo = (name: string) => ({
  name: `${name}.png`,
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
});
