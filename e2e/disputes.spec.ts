/*
 * Plays out disputes over transactions with several people at once, each on a page of their own:
 * buyer, seller or provider, and staff. What one person does has to show up on the others' open
 * screens, mostly without a reload, and the final state is also read from the backend's records.
 * Deadlines are reached by moving clocks or by writing a date into the record. Staff pages go
 * through openPanel first and openDesk after it.
 */
import type { Page } from '@playwright/test';

import { dismiss, expect, openDesk, openPanel, PHONES, press, test } from './support';

/**
 * In milliseconds: 24 times 3,600,000 is 86,400,000.
 */
const DAY = 24 * 3600_000;
/**
 * A dispute has the same id as its transaction, so this one value serves for the chat address and
 * for the record at the end.
 */
const GOODS = 'VMDEMO004';

/**
 * Goes by way of the activity list, as a user would, so the product has to be listed among that
 * person's deals.
 */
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
  // Moves the backend's clock only. The browsers keep their own time.
  await backend.control('POST', '/clock', { advanceMs: 4 * DAY });
  const amina = await person('Amina', PHONES.amina);
  const baraka = await person('Baraka', PHONES.baraka);
  const rehema = await person('Rehema', PHONES.rehema);

  await openTransaction(amina, 'Blenda ya lita mbili');
  await press(amina, 'RIPOTI TATIZO');
  // Sent without a reason first: the form has to object and, once the alert is closed, put the
  // cursor into the empty field.
  await press(amina, 'TUMA MALALAMIKO');
  await amina.getByRole('alert').getByRole('button').click();
  await expect(amina.getByRole('textbox', { name: 'Sababu' })).toBeFocused();
  await amina.getByRole('textbox', { name: 'Sababu' }).fill('Haiwaki');
  // The case is opened, but the answer is lost: the buyer must not read of a failure.
  await backend.control('POST', '/next', { method: 'POST', path: '/disputes', lose: true });
  await press(amina, 'TUMA MALALAMIKO');
  // The double backslash keeps the question mark literal in the pattern. With a single one the
  // string would drop it, and the mark would make the letter before it optional.
  await expect(amina).toHaveURL(new RegExp(`/dispute/chat\\?disputeId=${GOODS}`));

  await baraka.goto(`/dispute/chat?disputeId=${GOODS}`);
  await say(baraka, 'Ilikuwa nzima');
  // Amina's room was open all along, so the message has to arrive there by itself.
  await expect(amina.getByText('Ilikuwa nzima', { exact: true })).toBeVisible();

  await openPanel(rehema);
  await openDesk(rehema, '/admin/disputes');
  await rehema.getByRole('button', { name: /^Haiwaki/ }).click();
  await rehema.getByRole('button', { name: /^CHAT/ }).click();
  await say(rehema, 'Tumeona');
  await expect(baraka.getByText('Tumeona', { exact: true })).toBeVisible();
  await press(rehema, 'Rudi');
  await rehema.getByRole('button', { name: /^CHUKUA HATUA/ }).click();

  // The first request goes out although its answer is lost; the second one, as nobody answers.
  for (const lose of [true, false]) {
    // The same request is made twice on purpose. The buyer must end up with exactly two messages:
    // three would mean that the lost answer led to a repeat, one that the second request was taken
    // for a copy of the first.
    await press(rehema, 'CHUKUA HATUA');
    await press(rehema, 'Omba Taarifa');
    // Prepared right before the confirming press, so that the decision is the request that loses
    // its answer.
    if (lose) await backend.control('POST', '/next', { method: 'POST', path: '/disputes', lose });
    await rehema.getByRole('dialog').getByRole('button', { name: 'Omba Taarifa' }).click();
    await dismiss(rehema, 'Uamuzi umehifadhiwa');
  }
  // What is read aloud begins with the sender, and is not counted.
  await expect(amina.getByText(/^Admin anahitaji maelezo/)).toHaveCount(2);
  await say(amina, 'Waya umekatika');
  await expect(rehema.getByText('Waya umekatika', { exact: true })).toBeVisible();

  await press(rehema, 'CHUKUA HATUA');
  await press(rehema, 'Idhinisha Refund');
  await rehema.getByRole('dialog').getByRole('button', { name: 'Idhinisha Refund' }).click();

  // Neither party reloads. Both open rooms have to announce the end and take away the field for
  // writing.
  for (const party of [amina, baraka]) {
    await expect(party.getByText('Dispute Imefungwa')).toBeVisible();
    await expect(party.getByRole('textbox', { name: 'Ujumbe' })).toBeHidden();
  }
  // A colleague who stands before the same case reads there what was decided.
  await expect(rehema.getByText('mnunuzi amerudishiwa pesa yake yote')).toBeVisible();
  const transactions = await backend.records<{ id: string; status: string }>('transactions');
  expect(transactions.find(({ id }) => id === GOODS)?.status).toBe('refunded');
  // Each message is marked as read once by each side, not over and over while the case stays open.
  const read = await backend.control<{ calls: unknown[] }>('GET', '/calls?path=/notifications/disputes');
  // A loose bound: a handful of messages read by three people stays well below 20, while a page
  // that marks them again on each refresh would soon pass it.
  expect(read.calls.length).toBeLessThan(20);
});

test('whoever decides a second case about a deal reads what came of the first one', async ({
  backend,
  person,
}) => {
  const amina = await person('Amina', PHONES.amina);
  const baraka = await person('Baraka', PHONES.baraka);
  const rehema = await person('Rehema', PHONES.rehema);
  // On a small screen the list of decisions might not fit, which is why openDecisions asks for its
  // last entry to be in view as a whole.
  await rehema.setViewportSize({ width: 360, height: 640 });

  // The room says which deal it is about, and leads to what was promised and to the receipt that it asks for.
  const promise = { descriptionAtOrder: 'Mpya, na warranty ya mwaka mmoja', freeShippingAtOrder: true };
  await backend.control('PATCH', '/documents/transactions/VMDEMO008', promise);
  await amina.goto('/dispute/chat?disputeId=VMDEMO008');
  await expect(amina.getByText('Televisheni inchi 32')).toBeVisible();
  await press(amina, 'MAELEZO YA MUAMALA');
  await expect(amina.getByText(promise.descriptionAtOrder)).toContainText('USAFIRISHAJI BURE');
  await expect(amina.getByRole('button', { name: 'ANGALIA RISITI' })).toBeVisible();

  await openPanel(rehema);
  // Used once for each of the two cases. Both have the same address, since they are about the same
  // deal.
  const openDecisions = async () => {
    await openDesk(rehema, '/admin/dispute-detail?disputeId=VMDEMO008');
    await rehema.getByRole('button', { name: /^CHUKUA HATUA/ }).click();
    await press(rehema, 'CHUKUA HATUA');
    await expect(rehema.getByRole('button', { name: 'Tatua Case' })).toBeInViewport({ ratio: 1 });
  };
  await openDecisions();
  await press(rehema, 'Omba Taarifa');
  await rehema.getByRole('dialog').getByRole('button', { name: 'Omba Taarifa' }).click();
  await dismiss(rehema, 'Uamuzi umehifadhiwa');
  // A request for information leaves the case open, so a real decision can follow it. Rejecting
  // the claim is what ends the first case.
  await press(rehema, 'CHUKUA HATUA');
  await press(rehema, 'Kataa Dai');
  // Rejecting the claim does not pay the seller at once, and the dialog has to name the choice
  // that does.
  await expect(rehema.getByRole('dialog')).toContainText('Ili muuzaji alipwe sasa, chagua “Toa Malipo”');
  await rehema.getByRole('dialog').getByRole('button', { name: 'Kataa Dai' }).click();
  await dismiss(rehema, 'Uamuzi umehifadhiwa');

  // The two more days that Amina has had to confirm are over.
  const buyerConfirmationDeadline = new Date(Date.now() - 60_000).toISOString();
  // One minute ago by real time, which is enough because no clock is moved in this test. The
  // seller can then ask for the money.
  await backend.control('PATCH', '/documents/transactions/VMDEMO008', { buyerConfirmationDeadline });
  await openTransaction(baraka, 'Televisheni inchi 32');
  await press(baraka, 'OMBA MALIPO');
  await press(baraka, 'Mteja hasemi chochote');
  await press(baraka, 'OMBA MALIPO');
  await expect(baraka).toHaveURL(/\/dispute\/chat/);
  // Leaves the detail page of the first case before it is opened again for the second.
  await openDesk(rehema, '/admin/disputes');
  await openDecisions();
  await expect(rehema.getByRole('heading', { name: 'Uamuzi wa awali' })).toBeVisible();
  await expect(rehema.getByText('Admin anahitaji maelezo')).toBeVisible();
  await expect(rehema.getByText('dai la mnunuzi limekataliwa')).toBeVisible();
  // The earlier decisions are listed, but what was written in the first case must not pass for an
  // answer in this one.
  await expect(rehema.getByText('Bado hajaandika chochote')).toBeVisible();
  await expect(rehema.getByText('Kioo kina ufa')).toHaveCount(0);

  // Records that complaints are closed from now on. The open page has to pick this up and replace
  // "has not written anything" with a note that the parties may have been unable to reply.
  await backend.control('PUT', '/documents/closings/complaints', { since: new Date().toISOString() });
  await expect(rehema.getByText('huenda mnunuzi na muuzaji hawajaweza kujibu')).toBeVisible();
  await expect(rehema.getByText('Bado hajaandika chochote')).toHaveCount(0);
  await press(rehema, 'Toa Malipo');
  // The warning is repeated at the last step before the money is released.
  await expect(rehema.getByRole('dialog')).toContainText('hawajaweza kujibu');
});

test('an administrator finds a deal by its number, and opens the case that neither party can open', async ({
  backend,
  person,
}) => {
  const rehema = await person('Rehema', PHONES.rehema);
  await openPanel(rehema);
  await openDesk(rehema, '/admin/transactions');
  // Not among those that the desk has read.
  const work = await backend.control('GET', '/documents/transactions/VMDEMO018');
  // A copy of an existing deal under a new number, added after the desk has loaded its list, so
  // the search cannot find it among the rows already there.
  await backend.control('PUT', '/documents/transactions/VMOLDWORK', { ...work, id: 'VMOLDWORK' });
  // Small letters and a space at the end, as pasted or typed in haste, still have to find
  // VMOLDWORK.
  await rehema.getByRole('textbox').fill('vmoldwork ');
  await rehema.getByRole('button', { name: /VMOLDWORK/ }).click();
  await press(rehema, 'FUNGUA MALALAMIKO');
  // Looked up again at each use, so it also fits the dialog of the second deal further down.
  const question = rehema.getByRole('dialog');
  await question.getByRole('textbox').fill('Fundi amesema hawezi kufanya kazi hii');
  await backend.control('POST', '/next', { method: 'POST', path: '/disputes', lose: true });
  await question.getByRole('button', { name: 'FUNGUA MALALAMIKO' }).click();
  await expect(rehema).toHaveURL(/\/admin\/dispute-detail\?disputeId=VMOLDWORK/);

  const amina = await person('Amina', PHONES.amina);
  await amina.goto('/dispute/chat?disputeId=VMOLDWORK');
  await expect(amina.getByText('Fundi amesema hawezi')).toBeVisible();

  // The buyer confirms another one while the question stands.
  await openDesk(rehema, '/admin/transaction-detail?transactionId=VMDEMO003');
  await press(rehema, 'FUNGUA MALALAMIKO');
  await question.getByRole('textbox').fill('Mzigo haujafika');
  // The deal is completed while the dialog is open, so the confirming press comes too late. It has
  // to be refused, and the page then shows the new state without the button.
  await backend.control('PATCH', '/documents/transactions/VMDEMO003', { status: 'completed' });
  await question.getByRole('button', { name: 'FUNGUA MALALAMIKO' }).click();
  await dismiss(rehema, 'hauko tena katika hatua hiyo');
  await expect(rehema.getByText('Imekamilika', { exact: true })).toBeVisible();
  await expect(rehema.getByRole('button', { name: 'FUNGUA MALALAMIKO' })).toHaveCount(0);
});

test('the screens that were open before a refund was asked for show the case', async ({ person }) => {
  const amina = await person('Amina', PHONES.amina);
  const baraka = await person('Baraka', PHONES.baraka);
  await openTransaction(baraka, 'Feni ya mezani');
  await openTransaction(amina, 'Feni ya mezani');
  for (const party of [amina, baraka])
    await expect(party.getByText('Muda wa muuzaji umekwisha')).toBeVisible();

  await press(amina, 'OMBA REFUND');
  await amina.getByRole('textbox').fill('Hajatuma.');
  await press(amina, 'OMBA REFUND');
  await expect(amina).toHaveURL(/\/dispute\/chat/);
  // Back to the screen from before the request. Baraka has not moved at all, and both must show
  // the complaint in place of the expired deadline.
  await amina.goBack();
  for (const party of [amina, baraka])
    await expect(party.getByRole('heading', { name: 'Ina malalamiko' })).toBeVisible();
  await press(amina, 'FUNGUA DISPUTE ROOM');
  await expect(amina).toHaveURL(/\/dispute\/chat/);
});

test('a buyer whose goods are sent after all is led from the refund form to the parcel', async ({
  backend,
  person,
}) => {
  const amina = await person('Amina', PHONES.amina);
  await openTransaction(amina, 'Feni ya mezani');
  await press(amina, 'OMBA REFUND');
  await amina.getByRole('textbox').fill('Hajatuma.');
  // The goods go out while the form is open. The form then has to offer the way on to the parcel
  // instead of sending the request for a refund.
  await backend.control('PATCH', '/documents/transactions/VMDEMO002', { status: 'shipped' });
  await press(amina, 'ENDELEA');
  await expect(amina.getByRole('button', { name: 'THIBITISHA KUPOKEA' })).toBeVisible();
});

test('a provider whose customer says nothing asks for the money once the review period is over', async ({
  backend,
  person,
}) => {
  const emmanuel = await person('Emmanuel', PHONES.emmanuel);
  await openTransaction(emmanuel, 'Kupaka rangi jikoni');
  await expect(emmanuel.getByText('KAZI IMEWASILISHWA')).toBeVisible();
  // The phone lies asleep for days, and no timer runs.
  await backend.control('POST', '/clock', { advanceMs: 3 * DAY });
  // The backend and the phone have to agree on the date, so both are moved by three days.
  // setSystemTime changes the time without firing timers, so the event on the next line is what
  // wakes the page.
  await emmanuel.clock.setSystemTime(Date.now() + 3 * DAY);
  await emmanuel.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // After so long an absence the app is locked, and the PIN comes before anything else.
  await emmanuel.getByLabel('PIN ya kufungua Vumaro').fill('1234');
  await press(emmanuel, 'THIBITISHA');
  await press(emmanuel, 'OMBA MALIPO');
  // Once the customer has accepted the work, there is nothing left to ask for.
  const work = '/documents/transactions/VMDEMO020';
  await backend.control('PATCH', work, { status: 'completed' });
  await expect(emmanuel.getByRole('button', { name: 'OMBA MALIPO', exact: true })).toBeHidden();
  // Puts the deal back into review, so that the rest of the request can be made.
  await backend.control('PATCH', work, { status: 'awaiting_customer_confirmation' });
  await press(emmanuel, 'Mteja hasemi chochote');
  await press(emmanuel, 'OMBA MALIPO');
  await expect(emmanuel).toHaveURL(/\/dispute\/chat/);
});

test('the staff reaches the oldest of 250 cases, and sees a new one come in meanwhile', async ({
  backend,
  person,
}) => {
  const like = await backend.control('GET', '/documents/disputes/VMDEMO008');
  // Copies an existing case and replaces its id, reason and date, so the rows differ just in what
  // the test looks for.
  const put = (number: number, updatedAt: string) => {
    const fields = { id: `CASE${number}`, reason: `Kesi ${number}`, updatedAt };
    return backend.control('PUT', `/documents/disputes/CASE${number}`, { ...like, ...fields });
  };
  // The number is also the date in milliseconds: case 0 is from the very start of 1970 and case
  // 246 from 246 milliseconds later. Case 0 is therefore the oldest and comes last.
  await Promise.all(Array.from({ length: 247 }, (_, number) => put(number, new Date(number).toISOString())));
  const rehema = await person('Rehema', PHONES.rehema);
  await openPanel(rehema);
  await openDesk(rehema, '/admin/disputes');
  // The comma ends the number, so "Kesi 2," does not match "Kesi 24,".
  const row = (number: number) => rehema.getByRole('button', { name: `Kesi ${number},` });
  await expect(row(246)).toBeVisible();
  // The wheel acts on whatever is under the pointer, so the pointer has to rest on the list.
  await rehema.mouse.move(200, 500);

  const older = rehema.getByRole('button', { name: 'PAKIA DISPUTES ZAIDI' });
  // The lowest case number expected after each load. From 150 to 50 is a step of 100 cases, and
  // the last load brings the remaining 50, from 49 down to 0.
  for (const oldest of [150, 50, 0]) {
    // Rows are rendered as the list moves.
    await expect(async () => {
      await rehema.mouse.wheel(0, 20_000);
      // Looks for a row two above the expected last one. The short limit lets a miss lead quickly
      // to another turn of the wheel.
      await expect(row(oldest + 2)).toBeVisible({ timeout: 200 });
    }).toPass();
    // Nothing older is left after case 0, so the button is not pressed again and has to disappear.
    if (oldest) await older.click();
  }
  await expect(older).toBeHidden();

  await put(999, '2030-01-01T00:00:00.000Z');
  // The new case sorts to the top while the list stands at its end, so it is only asked to exist
  // and not to be in view.
  await expect(row(999)).toBeAttached();
  // The arrival of a new case must neither drop the older pages that were loaded nor list a case
  // twice.
  await expect(row(0)).toHaveCount(1);
});
