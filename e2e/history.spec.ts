/*
 * Checks the lists of transactions as different people see them: that paging reaches the last one,
 * that periods and deadlines follow the service's days, that large sums fit a small screen, and
 * that each row leads to the right page. Rows are found by their accessible names, which begin
 * with the product and contain the amount. The expected counts rest on the records the backend
 * starts with, so changing those means working the numbers out again.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, signIn, test } from './support';

/**
 * Only rows have a digit directly after TZS. A button that reads "TZS 5,000", with a space, does
 * not match.
 */
const rows = (page: Page) => page.getByRole('button', { name: /TZS\d/ });
/**
 * The product becomes part of a pattern as it is, so a name with brackets or a plus would have to
 * be escaped first.
 */
const row = (page: Page, product: string) => page.getByRole('button', { name: new RegExp(`^${product}`) });

async function openAll(page: Page) {
  await page.goto('/activity');
  await page.getByRole('tab', { name: 'Miamala' }).click();
}

test('somebody with 200 purchases and one old sale finds every one of them', async ({ person }) => {
  const page = await person('Asha', PHONES.asha);
  await openAll(page);
  const more = page.getByRole('button', { name: 'ONYESHA ZAIDI' });
  // Runs for 20, 40 and so on up to 200, which makes ten presses. Waiting for the exact count
  // before each press makes sure the previous page has arrived. The tenth press brings the one row
  // that is left, 201 in all.
  for (let shown = 20; shown < 201; shown += 20) {
    await expect(rows(page)).toHaveCount(shown);
    await more.click();
  }
  await expect(rows(page)).toHaveCount(201);
  await expect(more).toBeHidden();
  // The newest come first, so the old sale is at the very end and would be the first to go
  // missing.
  await expect(rows(page).last()).toHaveAccessibleName(/^Mchele kilo 5, Baraka Electronics/);
});

test('a period shows its own transactions, and looks for those of long ago by itself', async ({ person }) => {
  const page = await person('Asha', PHONES.asha);
  await page.goto('/my-transactions');
  await page.getByRole('button', { name: 'ULIVYONUNUA' }).click();
  await expect(page.getByText('Hakuna miamala katika kipindi hiki.')).toBeVisible();
  // She buys something every other day.
  await page.getByRole('tab', { name: 'WIKI' }).click();
  await expect(rows(page)).toHaveCount(3);
  await page.getByRole('tab', { name: 'MWEZI' }).click();
  await expect(rows(page)).toHaveCount(14);

  await page.getByRole('tab', { name: 'MAALUM' }).click();
  // A period of one's own shows nothing until dates have been chosen and applied.
  await expect(rows(page)).toHaveCount(0);
  // Both arguments count days back from today, so the larger one is the earlier date. `show(1, 9)`
  // therefore begins yesterday and ends nine days ago, which is refused.
  const show = async (fromDaysAgo: number, toDaysAgo: number) => {
    await page.getByLabel('Kuanzia').fill(dayBefore(fromDaysAgo));
    await page.getByLabel('Mpaka').fill(dayBefore(toDaysAgo));
    await page.getByRole('button', { name: 'ONYESHA MIAMALA' }).click();
  };
  await show(1, 9);
  await expect(page.getByText('Tarehe ya kuanza haiwezi kuwa baada ya tarehe ya mwisho.')).toBeVisible();
  const from = page.getByLabel('Kuanzia');
  await from.fill('12/12/2026');
  // Corrects a digit in the middle: the caret goes behind "12", Backspace takes the 2 and the 3
  // lands in its place. If the caret jumped to the end after a change, the 3 would end up behind
  // the year.
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', 'Backspace', '3']) await from.press(key);
  await expect(from).toHaveValue('13/12/2026');
  // From 389 to 371 days ago is 19 days with both ends. A purchase every second day makes nine of
  // them when neither end has one.
  await show(389, 371);
  await expect(rows(page)).toHaveCount(9);
});

for (const days of [3, -3]) {
  test(`a phone whose clock is ${days} days ahead goes by the service's deadlines and days`, async ({
    person,
  }) => {
    const page = await person('Amina');
    // Set before signing in, so the whole visit runs on the wrong clock while the service keeps
    // the right time.
    await page.clock.setSystemTime(Date.now() + days * 24 * 3600_000);
    await signIn(page, PHONES.amina);
    await page.goto('/activity?filter=buying');
    await page.getByRole('tab', { name: 'WIKI' }).click();
    await row(page, 'Redio ya Bluetooth').click();
    await expect(page.getByText('unaweza kuomba urudishiwe pesa')).toBeVisible();
    // The radio may not be refunded yet, and the fan below already may. Together they catch an
    // error in both directions: a phone ahead that offers it too early, and one behind that holds
    // it back.
    await expect(page.getByRole('button', { name: 'OMBA REFUND' })).toBeHidden();
    await openAll(page);
    await row(page, 'Feni ya mezani').click();
    await expect(page.getByRole('button', { name: 'OMBA REFUND' })).toBeVisible();
  });
}

/**
 * Gives day/month/year, as the date fields take it. The zone is named so that the machine running
 * the tests does not matter: 22:30 UTC is already 01:30 of the next day there.
 */
const dayBefore = (days: number) =>
  new Date(Date.now() - days * 24 * 3600_000).toLocaleDateString('en-GB', {
    timeZone: 'Africa/Dar_es_Salaam',
  });

test('on a small phone the largest sums stay whole, and leave the words beside them their room', async ({
  backend,
  person,
}) => {
  const page = await person('Baraka', PHONES.baraka);
  await page.setViewportSize({ width: 320, height: 568 });
  const transactions = await backend.records<{ id: string; product: string }>('transactions');
  const { id } = transactions.find(({ product }) => product === 'Kabati la nguo')!;
  // Changed before the page opens, so it loads these sums. They differ by 3,450, which lets the
  // check below tell the net amount from the gross one.
  await backend.control('PATCH', `/documents/transactions/${id}`, {
    amount: 12_345_678_901,
    sellerNetAmount: 12_345_675_451,
  });

  await page.goto('/activity?filter=ongoing');
  const title = page.getByText('Kabati la nguo', { exact: true });
  await expect(title).toBeVisible();
  // `scrollWidth` exceeds `clientWidth` when text is cut off, so zero means the title is shown
  // whole.
  expect(await title.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
  await title.click();
  const net = page.getByText('TZS 12,345,675,451');
  await net.scrollIntoViewIfNeeded();
  // A ratio of 1 wants the whole sum on the screen; one digit beyond the edge would fail it.
  await expect(net).toBeInViewport({ ratio: 1 });
});

/**
 * The same product may lead elsewhere for each side: the power bank takes its buyer to the payment
 * and its seller to the details.
 */
const DOORS: [name: string, phone: string, doors: Record<string, string>][] = [
  [
    'a buyer',
    PHONES.amina,
    {
      'Power bank': '/payment-processing',
      'Redio ya Bluetooth': '/payment-success',
      'Pasi ya umeme': '/buyer-shipment',
      'Simu ya mkononi': '/completed',
      'Televisheni inchi 32': '/dispute/chat',
      'Memory card 64GB': '/transaction/details',
      'DIGITAL • Kitabu cha mapishi': '/digital-purchase',
      'HUDUMA • Kupaka rangi nyumba': '/service/customer',
    },
  ],
  [
    'a seller',
    PHONES.baraka,
    {
      'Power bank': '/transaction/details',
      'Redio ya Bluetooth': '/seller-view',
      'Pasi ya umeme': '/seller/waiting',
      'DIGITAL • Kitabu cha mapishi': '/transaction/details',
    },
  ],
  ['a provider', PHONES.emmanuel, { 'HUDUMA • Kupaka rangi jikoni': '/service/provider' }],
];

for (const [name, phone, doors] of DOORS) {
  test(`each transaction of ${name} opens where it goes on`, async ({ person }) => {
    const page = await person(name, phone);
    for (const [product, address] of Object.entries(doors)) {
      await openAll(page);
      await row(page, product).click();
      // Only the path is compared, so the address may carry any query.
      await expect(page).toHaveURL((url) => url.pathname === address);
    }
  });
}
