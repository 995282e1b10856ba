/*
 * Drives the shop from a buyer's phone against a local back end: a shared link, the feed, the
 * order and the payment, with the refusals on the way. The tests open pages through `person`, then
 * bend what the server does through `backend.control` or what the network does through
 * `page.route`. The order of these calls carries the meaning, because a change has to fall between
 * what a screen has already shown and the press that relies on it. Screens are checked by their
 * Swahili texts, the stock by the stored records.
 */
import type { Page } from '@playwright/test';

import { dismiss, expect, PHONES, pinField, press, test, type LocalBackend } from './support';

type Product = { id: string; stock?: number };

const productPage = (productId: string) => `/shops/product-details?productId=${productId}`;
/**
 * Playwright refuses a locator that matches two elements where one is expected, so headings that
 * are in the page but hidden are left out, and `exact` keeps longer names from matching.
 */
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
const cards = (page: Page) => page.getByRole('button').filter({ hasText: 'Rejareja', visible: true });
/**
 * Reads the stored record, not the screen. A product that is not there, or has no stock, gives
 * undefined, which fails a comparison with a number.
 */
const stockOf = async ({ records }: LocalBackend, productId: string) =>
  (await records<Product>('products')).find(({ id }) => id === productId)?.stock;

test('a shared link leads through the sign-in to the product, and on to a payment of what it showed', async ({
  person,
  backend,
}) => {
  const page = await person('Amina');
  await page.goto('/p/soap');
  await press(page, 'INGIA UONE BIDHAA');
  await page.getByRole('textbox').fill(PHONES.amina);
  await press(page, 'ENDELEA');
  await pinField(page).fill('1234');
  await press(page, 'INGIA');

  await expect(heading(page, 'Sabuni za mche')).toBeVisible();
  await press(page, 'Ongeza idadi');
  await press(page, 'Ongeza idadi');
  await expect(page.getByText('TZS 252,000')).toBeVisible();
  await press(page, 'NUNUA SASA');

  await page.waitForURL('**/create?**');
  // 3,000 more than the 252,000 of the product screen: from here on the total to pay is 255,000,
  // and the button that pays must name the same sum.
  await expect(page.getByText('TZS 255,000').filter({ visible: true })).toBeVisible();
  await press(page, 'ENDELEA');
  await press(page, 'FANYA MALIPO');
  await press(page, 'TANZANIA');
  await press(page, 'M-Pesa');
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  // Has to be set before the payment is started. The delay holds the outcome back, so that the
  // waiting screen can be seen; moving the server's clock by the same 60,000 ms then brings the
  // outcome without a real minute of waiting.
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 60_000 });
  await press(page, 'LIPA TZS 255,000');
  await press(page, 'Endelea Kulipa');
  await expect(heading(page, 'Angalia Simu Yako')).toBeVisible();
  await backend.control('POST', '/clock', { advanceMs: 60_000 });
  await expect(heading(page, 'MALIPO YAMELINDWA')).toBeVisible();
  expect(await stockOf(backend, 'soap')).toBe(173);
});

test('the feed keeps its place behind a product, and what was seen without a network', async ({ person }) => {
  const page = await person('Amina', PHONES.amina);
  await press(page, 'BIDHAA');
  await press(page, 'Rejareja');
  await press(page, 'Mavazi na mikoba');
  // Until the category is there, the goods of the others stay in view.
  await expect(cards(page).filter({ hasNotText: 'Mavazi na mikoba' })).toHaveCount(0);
  // A locator looks for its element only when it is used, so this one can be named before the
  // button for more has brought the product into the list.
  const last = page.getByRole('button', { name: 'Kanga “Mgeni njoo”' });
  const more = page.getByRole('button', { name: 'ONYESHA ZAIDI', exact: true });
  await more.click();
  await expect(more).toBeHidden();
  await last.scrollIntoViewIfNeeded();
  await last.click();
  await expect(heading(page, 'Kanga “Mgeni njoo”')).toBeVisible();
  await press(page, 'Rudi');
  // Being visible would not be enough, as an element further down the page counts as visible too.
  // Only a kept scroll position puts this card into the viewport.
  await expect(last).toBeInViewport();

  await press(page, 'Rudi Dashboard Kuu');
  // From here on every call of this page to the API fails, so the cards below can only come from
  // what the app kept; the notice about the network must stand beside them, not replace them.
  await page.route('**/api/**', (call) => call.abort());
  await press(page, 'BIDHAA');
  await expect(page.getByText('Mtandao haupatikani').filter({ visible: true })).toBeVisible();
  await expect(cards(page).first()).toBeVisible();
});

test('a slow answer about one product orders no other, and shops that close meanwhile say so', async ({
  person,
  backend,
}) => {
  await backend.control('PATCH', '/documents/products/speaker', { promotionActive: true });
  const page = await person('Amina', PHONES.amina);
  await page.goto(productPage('phone'));
  await expect(heading(page, 'Simu janja 128GB')).toBeVisible();
  // Set only after the product is shown, so that the delay meets the request that the buy button
  // makes and not the one that filled the screen.
  await backend.control('POST', '/next', { path: '/shops/products/phone', delayMs: 1500 });
  await press(page, 'NUNUA SASA');
  await page.getByRole('tab', { name: 'ZAIDI' }).click();
  await page.getByRole('button', { name: 'Redio ya Bluetooth' }).filter({ visible: true }).click();
  await expect(heading(page, 'Redio ya Bluetooth')).toBeVisible();
  // Longer than the 1,500 ms of the delay: the late answer about the phone has arrived by now.
  // Checked sooner, the address would still be right even if that answer were about to open an
  // order.
  await page.waitForTimeout(2000);
  await expect(page).toHaveURL(new RegExp('productId=speaker'));

  await backend.control('PATCH', '/documents/settings/service_controls', { vumaroShopsEnabled: false });
  await press(page, 'NUNUA SASA');
  await expect(page.getByRole('alert')).toContainText('Maduka ya Vumaro');
  await press(page, 'SAWA');
  await page.waitForURL('**/dashboard');

  await page.goto('/p/soap');
  await expect(page.getByRole('alert').last()).toContainText('Maduka ya Vumaro');
});

test('a price that has changed is refused before anybody pays, and the product shows the new one', async ({
  person,
  backend,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto(productPage('speaker'));
  // The old description must have reached the screen before it is changed, else the buyer would
  // have read the new one and there would be nothing to refuse.
  await expect(page.getByRole('button', { name: 'NUNUA SASA' })).toBeVisible();
  // What the buyer has read is what the order keeps.
  await backend.control('PATCH', '/documents/products/speaker', { description: 'Imetumika, haina warranty' });
  await press(page, 'NUNUA SASA');
  await dismiss(page, 'amebadilisha maelezo');
  await expect(page.getByText('Imetumika, haina warranty')).toBeVisible();
  await press(page, 'NUNUA SASA');
  // Waits until the order shows the old price. Only then does the change to 70,000 make a
  // difference between what was shown and what is stored.
  await expect(page.getByText('TZS 65,000').filter({ visible: true }).first()).toBeVisible();
  await backend.control('PATCH', '/documents/products/speaker', { price: 70_000 });
  await press(page, 'ENDELEA');
  await expect(page.getByRole('alert')).toContainText('Bei ya bidhaa hii imebadilika');
  await press(page, 'OK');
  await press(page, 'Rudi');
  await expect(page.getByText('TZS 70,000').filter({ visible: true })).toBeVisible();

  // Agreed on, and dearer before it was paid for.
  await press(page, 'NUNUA SASA');
  await press(page, 'ENDELEA');
  await press(page, 'FANYA MALIPO');
  // This time the order has passed its own check at 70,000, so the refusal has to come from the
  // later step, when the way to pay is chosen.
  await backend.control('PATCH', '/documents/products/speaker', { price: 75_000 });
  await press(page, 'TANZANIA');
  await press(page, 'M-Pesa');
  await expect(page.getByRole('alert')).toContainText('Bei ya bidhaa hii imebadilika');
  await press(page, 'OK');
  await expect(page.getByText('TZS 75,000').filter({ visible: true })).toBeVisible();
  // One step back leads to the dashboard, which shows that the refused order and payment screens
  // were not left in the history behind the product.
  await page.goBack();
  await expect(page).toHaveURL(/\/dashboard$/);
});
