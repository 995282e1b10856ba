/*
 * Loads hundreds of rows into a list, leaves it and comes back, then checks that few elements are
 * in the page and that rows are on the screen. Both tests go the same way: store the records, have
 * `inLargePages` enlarge the pages before the list is opened, let `showHundreds` load them, and
 * measure after `goBack`. The object that `inLargePages` returns is shared with `showHundreds`,
 * which reads from it when to stop.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, PHONES, press, test, type LocalBackend } from './support';

/** What a few screens of rows take; all of them would take several times as much. */
const MOST_ELEMENTS = 2_500;

/**
 * At 100 a page this fills the four pages that `showHundreds` waits for. With 300 records or fewer
 * in the list there would be no fourth page, and it would never finish.
 */
const ROWS = 400;

const fill = (backend: LocalBackend, collection: string, record: (number: number) => object) =>
  Promise.all(
    Array.from({ length: ROWS }, (_, number) =>
      backend.control('PUT', `/documents/${collection}/row-${number}`, record(number)),
    ),
  );

/** A few presses then bring hundreds of rows. Counts the pages that have arrived. */
async function inLargePages(page: Page, path: string) {
  await page.route(`**/api${path}?**`, (route) =>
    route.continue({
      url: route
        .request()
        .url()
        .replace(/limit=\d+/, 'limit=100'),
    }),
  );
  // An object rather than a number, so that the caller sees the count go up as answers arrive.
  const arrived = { pages: 0 };
  page.on('response', (response) => {
    if (new URL(response.url()).pathname === `/api${path}`) arrived.pages += 1;
  });
  return arrived;
}

const inPage = (page: Page) => page.locator('#root *').count();

const inView = (rows: Locator) =>
  rows.evaluateAll(
    (all) =>
      all.filter((row) => {
        // A row that is partly visible counts; one without height, or wholly above or below the
        // window, does not.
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

/** Scrolls to the button that brings more rows, and presses it, until there are hundreds. */
async function showHundreds(page: Page, arrived: { pages: number }, name: string, by: number) {
  const more = page.getByRole('button', { name, exact: true });
  await expect(async () => {
    // `toPass` repeats the whole block after each failure, so it first looks whether enough has
    // arrived and does not press once more.
    if (arrived.pages >= 4) return;
    await page.mouse.wheel(0, by);
    await expect(more).toBeInViewport({ timeout: 100 });
    // A press on a list that still moves only stops it.
    await more.click({ timeout: 1_000 });
    // New rows push the button out of view. If it is still there, the press had no effect and the
    // block starts over.
    await expect(more).not.toBeInViewport({ timeout: 1_000 });
    expect(arrived.pages).toBeGreaterThanOrEqual(4);
  }).toPass();
}

test('hundreds of products take no more room than a few, and are there when somebody comes back to them', async ({
  person,
  backend,
}) => {
  const basket = await backend.control('GET', '/documents/products/basket');
  await fill(backend, 'products', (number) => ({ ...basket, name: `Kikapu ${number}` }));
  const page = await person('Amina', PHONES.amina);
  const arrived = await inLargePages(page, '/shops/catalog/products');
  await page.goto('/shops');
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 400);
  await showHundreds(page, arrived, 'ONYESHA ZAIDI', 20_000);
  // Pressed while the list still moves.
  await expect(async () => {
    await page.mouse.wheel(0, -5_000);
    // Clicks from inside the page, because Playwright's own click would wait for the row to stand
    // still. If no button lies at that point nothing happens, the wait for the address runs out
    // after a second, and the block tries again.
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
  // The dates are one second apart and all in the past: message 0 is 400 seconds old and message
  // 399 one second, which makes 399 the newest and the one in view on opening.
  await fill(backend, 'chat_messages', (number) => ({
    chatId,
    senderId: 'neema',
    body: `Ujumbe ${number}`,
    createdAt: new Date(Date.now() + (number - ROWS) * 1000).toISOString(),
  }));
  const page = await person('Amina', PHONES.amina);
  const arrived = await inLargePages(page, `/chats/product-enquiries/${chatId}/messages`);
  await page.goto(`/chat/product-enquiry?conversationId=${chatId}`);
  await expect(page.getByText('Ujumbe 399')).toBeInViewport();
  await page.mouse.move(200, 400);
  // Older messages are at the top, hence the negative distance.
  await showHundreds(page, arrived, 'PAKIA UJUMBE WA ZAMANI', -20_000);
  await page.mouse.wheel(0, 2_000);
  // Sends the click directly, without scrolling to the button or waiting for the list to rest.
  await page.getByRole('button', { name: 'ENDELEA NA ODA' }).dispatchEvent('click');
  await page.waitForURL('**/create?**');
  await goBack(page, /product-enquiry/);
  expect(await inView(page.getByText(/^Ujumbe \d+$/))).toBeGreaterThan(3);
  expect(await inPage(page)).toBeLessThan(MOST_ELEMENTS);
});
