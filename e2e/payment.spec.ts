/*
 * Walks a buyer through a purchase, from the form over the last look to the request on the phone,
 * and breaks the road at many points. The helpers build on each other: one fills in the form and
 * reaches the last look, the next goes on from there to the request. Checks read both the screen
 * and the backend's records, so that a friendly heading cannot hide a second request for money.
 * Two clocks are at work: the page's own, which drives the app's timers, and the service's, which
 * decides when a payment is answered and a price runs out. Outcomes must be set before the payment
 * that they are meant for.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, test, type LocalBackend } from './support';

/**
 * The delay of a late answer and the step that releases it both use this value, so one step is
 * enough.
 */
const MINUTE = 60_000;
/** Longer than a request waits for its answer. */
const NO_ANSWER_MS = 31_000;
/** Longer than the buyer is asked to wait before being told that it takes long. */
const PATIENCE_MS = 41_000;

/**
 * The records are filtered by this name, so it must not be the name of a product that the
 * backend's data already holds.
 */
const PRODUCT = 'Pikipiki ya umeme';

/** Types a transaction of 150,000 shillings with somebody, up to the last look at it. */
async function agree(page: Page, seller = 'Baraka Electronics') {
  await page.goto('/create');
  await fillIn(page, seller);
  await press(page, 'ENDELEA');
  // The payment helper looks at the address once and does not wait, so the move has to be complete
  // here.
  await expect(page).toHaveURL(/\/review$/);
}

async function fillIn(page: Page, seller = 'Baraka Electronics') {
  await press(page, 'Chagua muamala wa bidhaa');
  await page.getByLabel('Jina la Bidhaa').fill(PRODUCT);
  await page.getByLabel('Kiasi (TZS)').fill('150000');
  await chooseSeller(page, seller);
}

async function chooseSeller(page: Page, seller: string) {
  // Five letters are typed and the full name is picked from the matches: "Barak" for Baraka
  // Electronics, "Juma " for Juma Hassan.
  await page.getByLabel('andika jina lake au namba ya simu').fill(seller.slice(0, 5));
  await page.getByRole('button', { name: `Chagua: ${seller}` }).click();
}

/**
 * The way of pressing can be replaced, which lets the test of double presses run through the same
 * steps.
 */
async function chooseMethod(page: Page, choose = (name: string) => press(page, name)) {
  await choose('TANZANIA');
  await choose('M-Pesa');
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
}

/** From the last look to the request on the buyer's phone. */
async function pay(page: Page) {
  // After a failed try the buyer is already past the last look, and its button is not there to
  // press. The address is read only once, so the page must have settled before this helper is
  // called.
  if (/\/review$/.test(page.url())) await press(page, 'FANYA MALIPO');
  await chooseMethod(page);
  await press(page, 'LIPA TZS 152,000');
  await press(page, 'Endelea Kulipa');
}

/**
 * The exact name matters, as a longer heading that contains the title would pass otherwise. The
 * check keeps trying until its time is up, so it also serves to wait for a screen.
 */
const says = (page: Page, title: string) =>
  expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
/**
 * Gives a locator and no check, because some tests demand this button and another demands that it
 * is absent.
 */
const wayBack = (page: Page) => page.getByRole('button', { name: 'RUDI MIAMALA YANGU', exact: true });
const saysProtected = (page: Page) => says(page, 'MALIPO YAMELINDWA');

type Transaction = { id: string; product: string; seller: string; status: string; total: number };

const transactionsOf = async ({ records }: LocalBackend) =>
  (await records<Transaction>('transactions')).filter(({ product }) => product === PRODUCT);

/** Every request for money that the test's transactions led to, by how it ended. */
async function collections(backend: LocalBackend) {
  // Payments that the backend holds for other transactions are left out by their ids. What remains
  // is compared as a whole list: ['failed', 'secured'] means two requests, of which only the
  // second brought money, and a needless third would break the match.
  const transactions = (await transactionsOf(backend)).map(({ id }) => id);
  const asked = await backend.records<{ transactionId: string; status: string }>('payment_collections');
  return asked
    .filter(({ transactionId }) => transactions.includes(transactionId))
    .map(({ status }) => status);
}

/** The buyer answers the request on the phone only when the test moves the service's clock. */
const answerLater = ({ control }: LocalBackend, outcome = 'secured') =>
  control('POST', '/payments', { outcome, delayMs: MINUTE });
/**
 * Moves the service's clock by exactly the delay set above, so a request made before this call
 * falls due.
 */
const answerNow = ({ control }: LocalBackend) => control('POST', '/clock', { advanceMs: MINUTE });

test('two people agree, one pays, and both see the money protected', async ({ person, backend }) => {
  await answerLater(backend);
  const [buyer, seller] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);
  // The seller's list is open before the purchase begins and is not reloaded, so the row and its
  // status have to arrive by themselves.
  await seller.goto('/activity');

  await buyer.getByRole('button', { name: 'TESOKA' }).click();
  await fillIn(buyer);
  await press(buyer, 'ENDELEA');
  await expect(buyer).toHaveURL(/\/review$/);
  // The fee of 2,000 on top of 150,000 makes 152,000, and both must be in sight before the buyer
  // agrees.
  for (const amount of ['TZS 2,000', 'TZS 152,000']) {
    await expect(buyer.getByText(amount).filter({ visible: true })).toBeVisible();
  }
  await pay(buyer);
  await says(buyer, 'Angalia Simu Yako');
  // Whoever waits in vain sees whether the number was mistyped.
  await expect(
    buyer.getByText('Ombi limetumwa kwa +255 712 000 001').filter({ visible: true }),
  ).toBeVisible();
  // Back at the payment, nothing asks for the money once more, and its arrival shows.
  await buyer.goBack();
  // Two moves to one screen within half a second count as a double press.
  await buyer.waitForTimeout(500);
  await press(buyer, 'FUATILIA MALIPO');
  await says(buyer, 'Angalia Simu Yako');
  await buyer.goBack();
  // The payment screen has to know of the running request instead of offering its form again.
  await says(buyer, 'Malipo yanaendelea');
  await answerNow(backend);

  await saysProtected(buyer);
  const row = seller.getByRole('button', { name: new RegExp(`^${PRODUCT}`) });
  await expect(row).toContainText('Malipo yamelindwa');
  // The whole list is matched, so a second transaction of this product would fail here as well.
  expect(await transactionsOf(backend)).toMatchObject([{ total: 152_000, status: 'payment_secured' }]);

  // The phone's back button leads to where the purchase began, past the form that was paid for.
  await buyer.goBack();
  await expect(buyer).toHaveURL(/\/dashboard$/);
});

test('whoever pays from a number that may be the seller’s reads where a refund may go', async ({
  person,
}) => {
  const page = await person('Amina', PHONES.amina);
  await agree(page);
  await press(page, 'FANYA MALIPO');
  await chooseMethod(page);
  // The dialog is found by its text, and the warning is looked for inside it alone.
  const question = page.getByRole('dialog').filter({ hasText: 'Thibitisha malipo' });
  const warning = question.getByText('ukirudishiwa pesa, zinaweza kwenda kwake');
  await press(page, 'LIPA TZS 152,000');
  await expect(question).toBeVisible();
  // The question is already open at this point, so the absence means that the first number brings
  // no warning, and not that the dialog is still to come.
  await expect(warning).toHaveCount(0);
  await press(page, 'Ghairi');
  // Only the last digit differs from the number tried first, and now the warning has to appear.
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 002');
  await press(page, 'LIPA TZS 152,000');
  await expect(warning).toBeVisible();
});

test('what has become dearer meanwhile is shown anew before it is agreed on', async ({ person, backend }) => {
  const page = await person('Wanjiru', PHONES.wanjiru);
  await page.goto('/create');
  await press(page, 'Choose a product transaction');
  await page.getByLabel('Product Name').fill(PRODUCT);
  await page.getByLabel('Amount (KES)').fill('7500');
  await page.getByLabel('enter their name or phone number').fill('Baraka');
  await page.getByRole('button', { name: 'Choose: Baraka Electronics' }).click();
  // The first rate is 0.05 shillings of Kenya for one of Tanzania: 7,500 stands for 150,000, and
  // the fee of 2,000 adds 100.
  await expect(page.getByText('KES 7,600')).toBeVisible();
  await expect(page.getByText('= TZS 150,000')).toBeVisible();

  // Rate and fee change while the form is open. At 0.04, the 7,500 typed stand for 187,500, and
  // the new fee of 5,000 adds 200, which makes 7,700.
  await backend.control('POST', '/currency', { country: 'KE', localPerTzs: 0.04 });
  await backend.control('PATCH', '/documents/system_config/buyer_pricing', {
    tiers: [{ min: 1, max: null, fee: 5_000 }],
  });
  // This press must not lead on, since the buyer agreed to sums that no longer hold. A message
  // comes first, then the new sums, and only the second press makes the transaction.
  await press(page, 'CONTINUE');
  await press(page, 'OK');
  await expect(page.getByText('KES 7,700')).toBeVisible();
  await expect(page.getByText('= TZS 187,500')).toBeVisible();
  await press(page, 'CONTINUE');
  await expect(page).toHaveURL(/\/review$/);
  // From here on the sums in Tanzanian shillings are fixed: 187,500 plus 5,000 makes 192,500.
  expect(await transactionsOf(backend)).toMatchObject([{ amount: 187_500, total: 192_500 }]);

  // The rate moves once more after the transaction exists. Its fixed sums are now shown at 0.05:
  // 187,500 gives 9,375, 5,000 gives 250, and together they are 9,625.
  await backend.control('POST', '/currency', { country: 'KE', localPerTzs: 0.05 });
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  const sums = ['KES 9,375', 'KES 250', 'KES 9,625'];
  const openPayment = async () => {
    await press(page, 'MAKE PAYMENT');
    await press(page, 'KENYA');
    await press(page, 'M-Pesa');
  };
  await openPayment();
  await expect(page.getByRole('button', { name: 'PAY KES 9,625' })).toBeVisible();
  await page.goBack();
  // A list of texts demands exactly these three sums in this order. The same list is held against
  // the receipt at the end, so both screens must agree to the shilling.
  await expect(page.getByText(/^KES/).filter({ visible: true })).toHaveText(sums);
  await openPayment();
  await page.getByRole('textbox', { name: 'Phone Number' }).fill('712000006');
  await press(page, 'PAY KES 9,625');
  await press(page, 'Continue to Pay');
  await press(page, 'VIEW RECEIPT');
  const receipt = page.getByRole('dialog').filter({ hasText: 'PAYMENT RECEIPT' });
  await expect(receipt.getByText(/^KES/)).toHaveText(sums);
});

test('without a network, nobody is told that the seller, the service or the price is missing', async ({
  person,
}) => {
  const page = await person('Amina', PHONES.amina);
  const noNetwork = page.getByText('Mtandao haupatikani').filter({ visible: true });
  // Aborts the requests that start from now on, as a lost network would; answers that came before
  // stay with the page.
  const cut = () => page.route('**/api/**', (route) => route.abort());
  const mend = () => page.unroute('**/api/**');
  await page.goto('/create');
  await press(page, 'Chagua muamala wa bidhaa');
  await page.getByLabel('Jina la Bidhaa').fill(PRODUCT);
  await page.getByLabel('Kiasi (TZS)').fill('150000');

  await cut();
  await page.getByLabel('andika jina lake au namba ya simu').fill('Baraka');
  await expect(noNetwork).toBeVisible();
  await mend();
  // The name is not typed again, so the search has to repeat itself once the network is back.
  await page.getByRole('button', { name: 'Chagua: Baraka Electronics' }).click();

  await cut();
  // The form must survive the failed attempt, because after the message the same button is pressed
  // again with nothing filled in anew.
  await press(page, 'ENDELEA');
  await expect(noNetwork).toBeVisible();
  await press(page, 'OK');
  await mend();
  await press(page, 'ENDELEA');
  await page.waitForURL('**/review');

  await cut();
  await press(page, 'FANYA MALIPO');
  await expect(noNetwork).toBeVisible();
  await mend();
  // The screen is not reloaded after the network returns, so the list of countries must fill by
  // itself.
  await press(page, 'TANZANIA');

  await cut();
  await press(page, 'M-Pesa');
  await expect(noNetwork).toBeVisible();
});

test('whoever leaves while a transaction is being made is not called back to it', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.getByRole('button', { name: 'TESOKA' }).click();
  await fillIn(page);
  // The one-second delay leaves room to go back after the request has left and before its answer
  // arrives.
  await backend.control('POST', '/next', { method: 'POST', path: '/transactions', delayMs: 1_000 });
  // Both listeners stand before the press, since an event that comes before its listener would be
  // missed.
  const [asked, answered] = [page.waitForRequest('**/transactions'), page.waitForResponse('**/transactions')];
  await press(page, 'ENDELEA');
  // Going back before the request has left would test something else: a transaction that was never
  // asked for.
  await asked;
  await page.goBack();
  await answered;
  // Long enough for the app to go wrong.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/dashboard$/);
});

test.describe('however a payment goes wrong, the screen says the truth and money is taken once', () => {
  test('the buyer refuses, and pays at the second try', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'failed', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await agree(page);
    await pay(page);
    await says(page, 'Malipo Hayajakamilika');

    // The outcome has to change before the second try starts. The failure above came at once,
    // while this payment waits for the service's clock, so the waiting screen can be seen.
    await answerLater(backend);
    await press(page, 'JARIBU TENA');
    await pay(page);
    await says(page, 'Angalia Simu Yako');
    await answerNow(backend);
    await saysProtected(page);
    expect(await collections(backend)).toEqual(['failed', 'secured']);
  });

  test('the buyer goes back from the failure, and pays from there', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'failed', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await agree(page);
    await pay(page);
    await says(page, 'Malipo Hayajakamilika');
    await page.goBack();

    await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
    // Country, method and number are not entered again: the step back must find the form as it was
    // left.
    await press(page, 'LIPA TZS 152,000');
    await press(page, 'Endelea Kulipa');
    await saysProtected(page);
    expect(await collections(backend)).toEqual(['failed', 'secured']);
  });

  // Each row is one length of the outage. The service's clock moves by the given time while the
  // line is gone; a row may press the button that looks again, and may have the first request
  // after the return fail. The last field lists the requests for money that may exist in the end:
  // one, or none when the price ran out.
  for (const { length, serviceWaitsMs, checks, fails, title, asked } of [
    { length: 'two minutes', serviceWaitsMs: 0, title: 'MALIPO YAMELINDWA', asked: ['secured'] },
    {
      length: 'two minutes, and the buyer looks whether it is back',
      serviceWaitsMs: 0,
      checks: true,
      title: 'MALIPO YAMELINDWA',
      asked: ['secured'],
    },
    {
      length: 'two minutes, and the service is back later than the line',
      serviceWaitsMs: 0,
      checks: true,
      fails: true,
      title: 'MALIPO YAMELINDWA',
      asked: ['secured'],
    },
    {
      length: 'longer than the price holds',
      serviceWaitsMs: 11 * MINUTE,
      title: 'Malipo hayakuanza',
      asked: [],
    },
  ]) {
    test(`the line is gone for ${length}`, async ({ person, backend }) => {
      await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
      const page = await person('Amina', PHONES.amina);
      // The clock comes before the form is opened, so the app loads with timers that the test can
      // move.
      await page.clock.install();
      await agree(page);
      await page.route('**/payments/initiate', (route) => route.abort());
      await pay(page);
      await page.clock.runFor(5_000);
      await says(page, 'Angalia Simu Yako');
      // Sixty steps of two seconds make the two minutes. The backend answers in real time, so
      // small steps give the page chances to take in answers between its timers, which one leap
      // would not.
      for (let beat = 0; beat < 60; beat++) await page.clock.runFor(2_000);
      await says(page, 'Bado tunathibitisha malipo yako');
      // Only this screen sends the request again.
      await expect(page.getByText('litatumwa lenyewe ukibaki hapa').filter({ visible: true })).toBeVisible();
      // Leaving would end the sending of the request, so the way back may not be offered yet.
      await expect(wayBack(page)).toHaveCount(0);

      // The service's clock moves before the line returns. In the other order, a request could
      // slip through while the price still holds.
      await backend.control('POST', '/clock', { advanceMs: serviceWaitsMs });
      await page.unroute('**/payments/initiate');
      // Hits the first start of a payment that gets through, so the line is back but the service
      // is not.
      if (fails) await backend.control('POST', '/next', { path: '/payments/initiate', status: 503 });
      if (checks) await press(page, 'ANGALIA TENA');
      if (fails) await expect(page.getByText('malipo bado hayajathibitishwa')).toBeVisible();
      // A press that succeeds needs no waiting. In the other cases the page's own timer must send
      // the request again, and ten seconds cover that.
      if (fails || !checks) await page.clock.runFor(10_000);
      await says(page, title);
      expect(await collections(backend)).toEqual(asked);
    });
  }

  test('the second try never reaches the service', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'failed', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await page.clock.install();
    await agree(page);
    await pay(page);
    await page.clock.runFor(5_000);
    await says(page, 'Malipo Hayajakamilika');
    await press(page, 'JARIBU TENA');
    // Cut only now, after the first try has failed at the service, so that the two tries end
    // differently.
    await page.route('**/payments/initiate', (route) => route.abort());
    await pay(page);
    await page.clock.runFor(5_000);
    await says(page, 'Angalia Simu Yako');
    // Eleven minutes are longer than the price holds, so the request that is sent again after the
    // line returns comes too late.
    await backend.control('POST', '/clock', { advanceMs: 11 * MINUTE });
    await page.unroute('**/payments/initiate');
    await page.clock.runFor(10_000);
    await expect(page.getByRole('alert')).toContainText('Malipo hayakuanza');
    // The list still holds the first try alone: the second left no trace at the service.
    expect(await collections(backend)).toEqual(['failed']);
  });

  test('the buyer steps back while the request is on its way', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await agree(page);
    // Five seconds keep the first start unanswered while the buyer goes back and comes as far as
    // the question again.
    await backend.control('POST', '/next', { path: '/payments/initiate', delayMs: 5_000 });
    await pay(page);
    await page.goBack();
    await press(page, 'FANYA MALIPO');
    // The service knows of no payment yet.
    await chooseMethod(page);
    await press(page, 'LIPA TZS 152,000');
    // The first request goes through while the second question stands open, which is the moment
    // this test is about.
    await expect.poll(() => collections(backend)).toEqual(['secured']);
    // Once the question is closed, the screen beneath must already say that this is paid for,
    // instead of offering the payment again.
    await press(page, 'Ghairi');
    await says(page, 'Muamala huu umeshalipwa. Usilipe tena.');
    await press(page, 'MAELEZO YA MUAMALA');
    await saysProtected(page);
    expect(await collections(backend)).toEqual(['secured']);
  });

  test('the start of a bank payment is lost', async ({ person, backend }) => {
    const page = await person('Amina', PHONES.amina);
    await page.clock.install();
    await agree(page);
    await press(page, 'FANYA MALIPO');
    await press(page, 'TANZANIA');
    await press(page, 'Benki');
    // The start stays cut to the end of this test, while other requests still get through.
    await page.route('**/payments/initiate', (route) => route.abort());
    await press(page, 'LIPA TZS 152,000');
    await press(page, 'Endelea Kulipa');
    await page.clock.runFor(5_000);
    await says(page, 'Angalia Simu Yako');
    await expect(page.getByText('Mtandao haupatikani').filter({ visible: true })).toBeVisible();
    await page.clock.runFor(PATIENCE_MS);
    await press(page, 'ANGALIA TENA');
    // The look at the service finds no payment, so the app says that it did not start and, after
    // OK, leads back to the payment form.
    await expect(page.getByRole('alert')).toContainText('Malipo hayakuanza');
    await press(page, 'OK');
    await expect(page).toHaveURL(/\/payment$/);
    expect(await collections(backend)).toEqual([]);
  });

  test('nobody answers the request', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'silent' });
    const page = await person('Amina', PHONES.amina);
    await page.clock.install();
    await agree(page);
    await pay(page);
    await says(page, 'Angalia Simu Yako');
    // Moves the page's clock alone. For the service no time has passed to speak of, so the request
    // still counts as pending.
    await page.clock.runFor(PATIENCE_MS);
    await says(page, 'Bado tunathibitisha malipo yako');
    await expect(wayBack(page)).toBeVisible();
    await press(page, 'ANGALIA TENA');
    await expect(page.getByText('malipo bado hayajathibitishwa')).toBeVisible();
    expect(await collections(backend)).toEqual(['pending']);

    // Now the service's clock moves and the request runs out there. The page's clock runs on by
    // itself after its installation, so the page can learn of this without another push.
    await backend.control('POST', '/clock', { advanceMs: 15 * MINUTE });
    await says(page, 'Malipo Hayajakamilika');
  });

  // Two ways to lose the answer to a start that did reach the service. In the first, three answers
  // in a row are dropped. In the second, the backend holds its answer for one real second while
  // the page's clock leaps 31 seconds, so the page gives up first.
  const lostAnswers = {
    'its start is never answered': { fault: { lose: true, times: 3 }, waitMs: 5_000 },
    'its start is answered after half a minute': { fault: { delayMs: 1_000 }, waitMs: NO_ANSWER_MS },
  };
  for (const [name, { fault, waitMs }] of Object.entries(lostAnswers)) {
    test(name, async ({ person, backend }) => {
      await answerLater(backend);
      const page = await person('Amina', PHONES.amina);
      await page.clock.install();
      await agree(page);
      await backend.control('POST', '/next', { path: '/payments/initiate', ...fault });
      const started = page.waitForRequest('**/payments/initiate');
      await pay(page);
      // The page's clock may move only when the request is out, or its time to wait would not have
      // begun.
      await started;
      await page.clock.runFor(waitMs);
      await says(page, 'Angalia Simu Yako');
      await page.clock.runFor(PATIENCE_MS);
      // However often the page sent its start again, the service must hold one request for money
      // and not several.
      await expect.poll(() => collections(backend)).toEqual(['pending']);
      await answerNow(backend);
      await saysProtected(page);
      expect(await collections(backend)).toEqual(['secured']);
    });
  }

  test('the line breaks at the second try, which the failed first one must not answer for', async ({
    person,
    backend,
  }) => {
    await backend.control('POST', '/payments', { outcome: 'failed', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await page.clock.install();
    await agree(page);
    await pay(page);
    await press(page, 'JARIBU TENA');

    // The new outcome is set while the line is still whole for the test itself: control calls do
    // not pass through the page, so its cut route does not touch them.
    await answerLater(backend);
    await page.route('**/payments/initiate', (route) => route.abort());
    await pay(page);
    await page.clock.runFor(5_000);
    await says(page, 'Angalia Simu Yako');
    await page.clock.runFor(PATIENCE_MS);
    // The page must stay in doubt here. To show the failure would mean that it took the first
    // try's answer for the second's.
    await says(page, 'Bado tunathibitisha malipo yako');
    await page.unroute('**/payments/initiate');
    await page.clock.runFor(10_000);
    // The second request appears without a press, sent by the page itself once the line is back.
    await expect.poll(() => collections(backend)).toEqual(['failed', 'pending']);
    await answerNow(backend);
    await saysProtected(page);
  });

  test('the app is closed and opened again in the middle', async ({ person, backend }) => {
    await answerLater(backend);
    const closed = await person('Amina', PHONES.amina);
    await agree(closed);
    await pay(closed);
    await says(closed, 'Angalia Simu Yako');
    // The new page shares the storage of the old one, but nothing that the old one held in memory.
    const page = await closed.context().newPage();
    await closed.close();

    await page.goto('/activity');
    // The payment is reached through the list, so the waiting screen has to be built from what the
    // service knows.
    await page.getByRole('button', { name: PRODUCT }).click();
    await says(page, 'Angalia Simu Yako');
    await answerNow(backend);
    await saysProtected(page);
    expect(await collections(backend)).toEqual(['secured']);
  });

  test('the buyer is reading something else when the payment arrives', async ({ person, backend }) => {
    await answerLater(backend);
    const page = await person('Amina', PHONES.amina);
    await agree(page);
    await pay(page);
    await press(page, 'KITUO CHA MSAADA');
    await expect(page).toHaveURL(/\/help$/);
    await answerNow(backend);
    // The answer to the next question of the screen that waits.
    await page.waitForResponse(/\/transactions\/\w+$/);
    // The address is right already, so the next check would pass at once; the pause gives a wrong
    // move time to happen.
    await page.waitForTimeout(200);
    await expect(page).toHaveURL(/\/help$/);
    // What has arrived is known, also without a line.
    await page.context().setOffline(true);
    await page.goBack();
    await saysProtected(page);
  });

  test('every button is pressed twice', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    // Exact names are used, so both clicks of the pair fall on the intended button, or on whatever
    // takes its place after the first.
    const pressTwice = (name: string) => page.getByRole('button', { name, exact: true }).dblclick();
    await page.goto('/create');
    await pressTwice('Chagua muamala wa bidhaa');
    await page.getByLabel('Jina la Bidhaa').fill(PRODUCT);
    await page.getByLabel('Kiasi (TZS)').fill('150000');
    await chooseSeller(page, 'Baraka Electronics');
    await pressTwice('ENDELEA');
    await pressTwice('FANYA MALIPO');
    await pressTwice('KENYA');
    // The list opens again, and its first country lies beneath the finger.
    await pressTwice('KENYA');
    // Goes on from the list that opened again and now picks Tanzania, with each choice pressed
    // twice.
    await chooseMethod(page, pressTwice);
    await pressTwice('LIPA TZS 152,000');
    await pressTwice('Endelea Kulipa');
    await saysProtected(page);
    // Both counts matter: a doubled press could make a second transaction, or a second request
    // within the same one.
    expect(await transactionsOf(backend)).toHaveLength(1);
    expect(await collections(backend)).toEqual(['secured']);
  });

  test('the buyer changes the seller after a last look', async ({ person, backend }) => {
    await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
    const page = await person('Amina', PHONES.amina);
    await agree(page);
    await page.goBack();
    // The product and the amount are left as they are, so only the seller differs in what is sent
    // next.
    await press(page, 'Badili Muuzaji');
    await chooseSeller(page, 'Juma Hassan');
    await press(page, 'ENDELEA');
    await expect(page).toHaveURL(/\/review$/);
    await pay(page);
    await saysProtected(page);
    // The first transaction stays behind as a draft that nobody paid for, and the changed form
    // makes a second one instead of altering it.
    expect(await transactionsOf(backend)).toMatchObject([
      { seller: 'Baraka Electronics', status: 'draft' },
      { seller: 'Juma Hassan', status: 'payment_secured' },
    ]);
  });
});

test('an old form leads back to the transaction that it made, and makes another once that has failed', async ({
  person,
  backend,
}) => {
  await answerLater(backend, 'failed');
  const page = await person('Amina', PHONES.amina);
  await agree(page);
  await pay(page);
  await says(page, 'Angalia Simu Yako');
  // Goes back over the whole road, one screen at a time. Each address is awaited, so no step back
  // is made before the last one has arrived.
  const backToForm = async () => {
    for (const road of [/payment$/, /review$/, /create$/]) {
      await page.goBack();
      await expect(page).toHaveURL(road);
    }
    // Two moves to one screen within half a second count as a double press.
    await page.waitForTimeout(500);
  };
  await backToForm();
  // The form is unchanged and its payment still runs, so the same transaction opens again at the
  // waiting screen.
  await press(page, 'ENDELEA');
  await says(page, 'Angalia Simu Yako');
  await page.goBack();
  await page.waitForTimeout(500);
  // Even with another amount, the running payment comes first. The alert names the old total of
  // 152,000, and no second transaction may appear.
  await page.getByLabel('Kiasi (TZS)').fill('140000');
  await press(page, 'ENDELEA');
  await expect(page.getByRole('alert')).toContainText('TZS 152,000');
  await press(page, 'OK');
  await says(page, 'Angalia Simu Yako');
  expect(await transactionsOf(backend)).toHaveLength(1);

  // The first payment now ends as failed, which frees the form: the next press makes a new
  // transaction.
  await answerNow(backend);
  await says(page, 'Malipo Hayajakamilika');
  await page.goBack();
  await press(page, 'ENDELEA');
  await expect(page).toHaveURL(/\/review$/);

  // Set after the first payment has ended, so it holds for the second one only.
  await answerLater(backend);
  await press(page, 'FANYA MALIPO');
  await chooseMethod(page);
  // The form still holds the changed amount, so the button does not carry the usual 152,000 and is
  // found by the start of its name.
  await page.getByRole('button', { name: /^LIPA/ }).click();
  await press(page, 'Endelea Kulipa');
  await says(page, 'Angalia Simu Yako');
  await backToForm();
  // The money arrives while the buyer stands at the form, so the next press must lead to the paid
  // transaction and make no third one.
  await answerNow(backend);
  await press(page, 'ENDELEA');
  await saysProtected(page);
  expect(await transactionsOf(backend)).toMatchObject([
    { status: 'payment_failed' },
    { status: 'payment_secured' },
  ]);
});

test('an old notice does not sell again what was paid for since', async ({ person, backend }) => {
  await backend.control('POST', '/payments', { outcome: 'failed', delayMs: 0 });
  const page = await person('Amina', PHONES.amina);
  await agree(page);
  await pay(page);
  await says(page, 'Malipo Hayajakamilika');
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  // A second transaction with the same product, seller and amount is paid for, while the notice of
  // the first still lies in the feed.
  await agree(page);
  await pay(page);
  await saysProtected(page);

  // Starts from the notice of the failed purchase, which is still in the feed after the later one
  // succeeded, and goes as far as the method, where the app has to ask what is wanted.
  const tryAgain = async () => {
    await page.goto('/notifications');
    await page.getByRole('button', { name: `Malipo ya “${PRODUCT}” hayakufanikiwa` }).click();
    await says(page, 'Malipo Hayajakamilika');
    await expect(page.getByText(PRODUCT, { exact: true }).filter({ visible: true })).toBeVisible();
    await press(page, 'JARIBU TENA');
    await press(page, 'TANZANIA');
    await press(page, 'M-Pesa');
  };
  await tryAgain();
  await press(page, 'FUNGUA MUAMALA HUO');
  await saysProtected(page);
  // Whoever wants a second one gets it.
  await tryAgain();
  await press(page, 'NUNUA NYINGINE');
  // Country and method need no second choice, so the answer to the question leads on in the same
  // payment screen.
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  await press(page, 'LIPA TZS 152,000');
  await press(page, 'Endelea Kulipa');
  await saysProtected(page);
  // The third request exists only because the buyer asked for another one; opening the paid
  // transaction added none.
  expect(await collections(backend)).toEqual(['failed', 'secured', 'secured']);
});

test('what was paid for on another phone, while the question stood, is not paid for again', async ({
  person,
  backend,
}) => {
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  const [page, otherPhone] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Amina, on another phone', PHONES.amina),
  ]);
  await agree(page);
  await press(page, 'FANYA MALIPO');
  await chooseMethod(page);
  // The question stays open on the first phone while the other one makes and pays for the same
  // purchase.
  await press(page, 'LIPA TZS 152,000');
  await agree(otherPhone);
  await pay(otherPhone);
  await saysProtected(otherPhone);
  // The press confirms what was true when the question opened, so the app has to look once more
  // before it asks for money.
  await press(page, 'Endelea Kulipa');
  await press(page, 'OK');
  await press(page, 'FUNGUA MUAMALA HUO');
  await saysProtected(page);
  // The list covers the transactions of both phones, so a single entry shows that the first phone
  // led to no request.
  expect(await collections(backend)).toEqual(['secured']);
});

test('a reload in the middle of the road leads back to the transactions', async ({ person }) => {
  const page = await person('Amina', PHONES.amina);
  await agree(page);
  // Opening an address this way loads the app anew, and none of these addresses names a
  // transaction, so each screen has to admit that it has none to show.
  for (const road of ['/review', '/payment', '/payment-processing', '/payment-success']) {
    await page.goto(road);
    await expect(page.getByText('Muamala haujapatikana.')).toBeVisible();
  }
  await press(page, 'MIAMALA YANGU');
  await expect(page).toHaveURL(/\/my-transactions$/);
});
