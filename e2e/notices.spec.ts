/*
 * Drives a real browser through what a push message or an in-app notice does to the screens of a
 * signed-in person, and what waits there after a step back. The tests open a page for a role, stir
 * the local backend through its control calls, and then check the page. Purchases that must not
 * touch the watched page go straight to the API through the helper below. Two later tests need no
 * message: one reads and empties the feed, the other cuts the live line. Backend state is set
 * before the step that depends on it.
 */
import { createClient } from '../backend/testClient';

import { expect, PHONES, test } from './support';

/** The number that stands on the app's icon; a browser shows it in the page's title. */
const countOf = (title: string) => Number(/^\((\d+)\)/.exec(title)?.[1] ?? 0);

/** Somebody else buys something, away from the screens that this test looks at. */
async function buy(url: string) {
  const client = createClient(url);
  const { headers } = await client.signIn(PHONES.amina);
  // The path doubles as the idempotency key, so the three requests below carry three different
  // keys. A second purchase in the same test would send the same keys again and would need others.
  const ask = async (path: string, body: object) =>
    (await client.call('POST', `/api${path}`, body, { ...headers, 'Idempotency-Key': path })).body;
  // The total is the amount plus a fee of 2,000.
  const transaction = await ask('/transactions', {
    sellerId: 'baraka',
    transactionType: 'product',
    product: 'Simu ya mkononi',
    source: 'manual',
    amount: 150_000,
    total: 152_000,
  });
  // Both payment calls get the same facts. The id and amount of the quote go back unchanged with
  // the second call, so the sum to pay comes from the service.
  const how = { transactionId: transaction.id, paymentCountry: 'TZ', method: 'mpesa' };
  const { quoteId, amount } = await ask('/payments/quote', how);
  await ask('/payments/initiate', { ...how, quoteId, amount, phone: PHONES.amina });
}

test('a seller hears of a payment on any screen, and one press leads to the parcel', async ({
  backend,
  person,
}) => {
  const seller = await person('seller', PHONES.baraka);
  await seller.goto('/help');
  // The title must carry a count before it is read. Read too early, a title without one gives 0,
  // and the comparison with one more would start from the wrong number.
  await expect(seller).toHaveTitle(/^\(\d+\)/);
  const before = countOf(await seller.title());

  // Set before the purchase, so that the payment is secured at once and the two seconds below
  // measure the notice alone.
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  await buy(backend.url);
  const notice = seller.getByRole('status').getByText('Simu ya mkononi');
  await expect(notice).toBeVisible({ timeout: 2_000 });
  await expect.poll(async () => countOf(await seller.title())).toBe(before + 1);

  await notice.click();
  await expect(seller).toHaveURL(/\/seller$/);
  // Opening the notice also counts as reading it, so the title falls back to the earlier number.
  await expect.poll(async () => countOf(await seller.title())).toBe(before);
});

test('a message tapped while the app was closed opens its screen at the next start', async ({
  backend,
  person,
}) => {
  const seller = await person('seller', PHONES.baraka);
  // The page must have stored its push token before it is left, or there would be nothing to send
  // the message to.
  await expect.poll(() => backend.records('push_tokens')).toHaveLength(1);
  await seller.goto('about:blank');
  const tap = () =>
    backend.control('POST', '/push', {
      userId: 'baraka',
      title: 'Mteja amelipa',
      data: { type: 'payment_confirmed', transactionId: 'VMDEMO001' },
      opened: true,
    });
  // Until the service notices that the app was closed, a tap is lost with the old page.
  await expect.poll(async () => (await tap()).open).toBe(0);
  // The start is at the root, so the seller's screen has to come from the tapped message and not
  // from the address.
  await seller.goto('/');
  await expect(seller).toHaveURL(/\/seller$/);
});

test('behind a notice, each screen keeps its own transaction', async ({ backend, person }) => {
  const seller = await person('seller', PHONES.baraka);
  // Screens beneath the top one can stay in the page unseen, so a match on text alone could find a
  // product that nobody sees.
  const inView = (product: string) => seller.getByText(product).filter({ visible: true });
  const tap = (type: string) =>
    backend.control('POST', '/push', {
      userId: 'baraka',
      data: { type, transactionId: 'VMDEMO004' },
      opened: true,
    });
  await seller.goto('/activity');
  await seller.getByRole('tab', { name: 'Miamala' }).click();
  await seller.getByRole('button', { name: /^Pasi ya umeme/ }).click();
  await expect(seller.getByRole('heading', { name: 'Inamsubiri Mnunuzi' })).toBeVisible();

  await tap('delivery_in_transit');
  await expect(inView('Blenda ya lita mbili')).toBeVisible();
  // Another notice of the transaction in view opens no second copy of its screen.
  const [answer] = await Promise.all([seller.waitForResponse(/VMDEMO004$/), tap('delivery_delivered')]);
  // The response is handed over once its headers are there; this waits for the body as well.
  await answer.finished();
  // The move follows the answer at once, and nothing on the screen tells of it.
  await seller.waitForTimeout(1000);
  // One step must be enough. A second copy of the screen would still show the blender here.
  await seller.goBack();
  await expect(inView('Pasi ya umeme')).toBeVisible();
  await expect(seller).toHaveURL(/\/seller\/waiting$/);
});

test('what was typed behind a notice is still there', async ({ backend, person }) => {
  const provider = await person('provider', PHONES.emmanuel);
  await provider.goto('/notifications');
  await provider.getByText('kwa ajili ya “Kupaka rangi nyumba”').click();
  const report = provider.getByLabel('Maelezo ya kazi');
  await report.fill('Kuta zote zimepakwa rangi.');

  // The transaction has to belong to this provider before the message sends him to it.
  await backend.control('PATCH', '/documents/transactions/VMDEMO001', {
    sellerId: 'emmanuel',
    sellerAuthUid: 'uid-emmanuel',
  });
  await backend.control('POST', '/push', {
    userId: 'emmanuel',
    data: { type: 'payment_confirmed', transactionId: 'VMDEMO001' },
    opened: true,
  });
  await expect(provider.getByText('Redio ya Bluetooth').filter({ visible: true })).toBeVisible();
  await provider.goBack();
  // The report was never sent, so the text can only come from what the app kept.
  await expect(report).toHaveValue('Kuta zote zimepakwa rangi.');
});

test('what lay over the screen behind a notice waits there', async ({ backend, person }) => {
  const buyer = await person('buyer', PHONES.amina);
  await buyer.goto('/activity');
  await buyer.getByRole('button', { name: /^Redio ya Bluetooth/ }).click();
  await buyer.getByRole('button', { name: 'ANGALIA RISITI' }).click();
  const receipt = buyer.getByText('RISITI YA MALIPO');
  await expect(receipt).toBeVisible();

  await backend.control('POST', '/push', {
    userId: 'amina',
    data: { type: 'seller_delivered', transactionId: 'VMDEMO003' },
    opened: true,
  });
  await expect(buyer.getByRole('button', { name: 'THIBITISHA KUPOKEA' })).toBeVisible();
  // Hidden is not closed: the step back must bring the receipt up again without a press on its
  // button.
  await expect(receipt).toBeHidden();
  await buyer.goBack();
  await expect(receipt).toBeVisible();
});

test('the feed reads everything at once, and empties only after a question', async ({ person }) => {
  const buyer = await person('buyer', PHONES.amina);
  await buyer.goto('/notifications');
  await expect(buyer.getByText('Una notification')).toBeVisible();
  await buyer.getByRole('button', { name: 'Soma Zote' }).click();
  await expect(buyer.getByText('Una notification')).toBeHidden();

  const deleteAll = buyer.getByRole('button', { name: 'Futa Taarifa Zote' });
  await deleteAll.click();
  await buyer.getByRole('button', { name: 'Ghairi' }).click();
  await expect(deleteAll).toBeVisible();
  await deleteAll.click();
  // Without the exact match, the name would also fit the button that opens the question.
  await buyer.getByRole('button', { name: 'Futa', exact: true }).click();
  await expect(buyer.getByText('Hakuna notification bado')).toBeVisible();
});

test('without a network no list claims to be empty, and each fills when there is one again', async ({
  person,
}) => {
  const phone = await person('buyer', PHONES.amina);
  let cut = true;
  // The new page shares the sign-in of the first, but gets its clock and its socket route before
  // the app loads in it.
  const buyer = await phone.context().newPage();
  await phone.close();
  await buyer.clock.install();
  // The flag is read when a line is opened, so changing it decides the next attempt and leaves a
  // standing line alone.
  await buyer.routeWebSocket(/\/cloud\/live$/, (line) => void (cut ? line.close() : line.connectToServer()));
  for (const [address, rows] of [
    ['/notifications', /^Mzigo wako umetumwa|^📦/],
    ['/activity', /^Redio ya Bluetooth/],
  ] as const) {
    cut = true;
    await buyer.goto(address);
    // A blank page would pass the next check too, so the screen must have drawn something first.
    await buyer.getByRole('heading').first().waitFor();
    await expect(buyer.getByText(/^Hakuna (notification|miamala)/)).toBeHidden();
    await buyer.clock.fastForward('00:10');
    await expect(buyer.getByText('Mtandao haupatikani')).toBeVisible();
    cut = false;
    // Twenty seconds on the page's clock let the app try its line again, without a reload.
    await buyer.clock.fastForward('00:20');
    await expect(buyer.getByRole('button', { name: rows }).first()).toBeVisible();
  }
});
