import type { Locator, Page } from '@playwright/test';

import { expect, PHONES, press, test, type LocalBackend } from './support';

/** What a few screens of rows take; all of them would take several times as much. */
const MOST_ELEMENTS = 2_500;

const ROWS = 400;

const fill = (backend: LocalBackend, collection: string, record: (number: number) => object) =>
  Promise.all(
    Array.from({ length: ROWS }, (_, number) =>
      backend.control('PUT', `/documents/${collection}/row-${number}`, record(number)),
    ),
  );

/** A few presses then bring hundreds of rows. */
const inLargePages = (page: Page, path: string) =>
  page.route(`**/api${path}?**`, (route) =>
    route.continue({
      url: route
        .request()
        .url()
        .replace(/limit=\d+/, 'limit=100'),
    }),
  );

const inPage = (page: Page) => page.locator('#root *').count();

const inView = (rows: Locator) =>
  rows.evaluateAll(
    (all) =>
      all.filter((row) => {
        const { top, bottom } = row.getBoundingClientRect();
        return bottom > top && bottom > 0 && top < innerHeight;
      }).length,
  );

async function goBack(page: Page, to: RegExp) {
  await press(page, 'Rudi');
  await page.waitForURL(to);
  // A list that is wrong about itself lets its rows go in the moment after.
  await page.waitForTimeout(500);
}

/** Scrolls until the button that brings more rows is there. A press on a list that still moves only stops it. */
async function showMore(page: Page, name: string, by: number) {
  const more = page.getByRole('button', { name, exact: true });
  await expect(async () => {
    await page.mouse.wheel(0, by);
    await expect(more).toBeInViewport({ timeout: 100 });
    await more.click({ timeout: 1_000 });
    await expect(more).not.toBeInViewport({ timeout: 1_000 });
  }).toPass();
}

test('hundreds of products take no more room than a few, and are there when somebody comes back to them', async ({
  person,
  backend,
}) => {
  const basket = await backend.control('GET', '/documents/products/basket');
  await fill(backend, 'products', (number) => ({ ...basket, name: `Kikapu ${number}` }));
  const page = await person('Amina', PHONES.amina);
  await inLargePages(page, '/shops/catalog/products');
  await page.goto('/shops');
  await page.mouse.move(200, 400);
  for (let pages = 1; pages < 4; pages++) await showMore(page, 'ONYESHA ZAIDI', 20_000);
  // Pressed while the list still moves.
  await expect(async () => {
    await page.mouse.wheel(0, -5_000);
    await page.evaluate(() => document.elementFromPoint(100, 450)?.closest('button')?.click());
    await page.waitForURL('**/product-details?**', { timeout: 1_000 });
  }).toPass();
  await goBack(page, /\/shops$/);
  expect(await inView(page.getByRole('button', { name: /, TZS / }))).toBeGreaterThan(3);
  expect(await inPage(page)).toBeLessThan(MOST_ELEMENTS);
});

test('hundreds of messages take no more room than a few, and are there when somebody comes back to them', async ({
  person,
  backend,
}) => {
  const chatId = 'enquiry-basket-amina';
  await fill(backend, 'chat_messages', (number) => ({
    chatId,
    senderId: 'neema',
    body: `Ujumbe ${number}`,
    createdAt: new Date(Date.now() + (number - ROWS) * 1000).toISOString(),
  }));
  const page = await person('Amina', PHONES.amina);
  await inLargePages(page, `/chats/product-enquiries/${chatId}/messages`);
  await page.goto(`/chat/product-enquiry?conversationId=${chatId}`);
  await expect(page.getByText('Ujumbe 399')).toBeInViewport();
  await page.mouse.move(200, 400);
  for (let pages = 1; pages < 4; pages++) await showMore(page, 'PAKIA UJUMBE WA ZAMANI', -20_000);
  await page.mouse.wheel(0, 2_000);
  await page.getByRole('button', { name: 'ENDELEA NA ODA' }).dispatchEvent('click');
  await page.waitForURL('**/create?**');
  await goBack(page, /product-enquiry/);
  expect(await inView(page.getByText(/^Ujumbe \d+$/))).toBeGreaterThan(3);
  expect(await inPage(page)).toBeLessThan(MOST_ELEMENTS);
});
