/*
 * Checks what the app shows when the backend or the browser's store changes under it: language,
 * published texts, a maintenance notice, currency rates and switched-off services. Each test opens
 * pages through person, changes records or settings through backend.control, and then reads the
 * screen. A changed setting reaches an open page by a reload, by running its clock forward or by a
 * visibilitychange event, so the change has to be made before that step.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, pinField, press, test } from './support';

/** Leaves no room in the browser's store, as shopping did before old pages made room for new ones. */
const fillWithOldPages = (page: Page) =>
  page.evaluate(() => {
    // Halving the size closes the gap that is left: entries of 65536 characters go in until one
    // fails, then 32768, and so on down to 1. Stopping at the first failure could leave room for
    // many smaller entries.
    for (let size = 2 ** 16; size >= 1; size /= 2) {
      try {
        for (let number = 0; ; number++) {
          // Size and number together make each key new, so no write replaces an earlier entry and
          // the store really grows until setItem throws.
          const key = `@vumaro/mall-cache/v1/product-details/${size}-${number}`;
          localStorage.setItem(key, JSON.stringify({ version: 1, savedAt: number, data: 'x'.repeat(size) }));
        }
      } catch {
        // Full, for this size.
      }
    }
  });

test('on a full phone too, a chosen language and a sign-in hold, and the next phone follows', async ({
  person,
}) => {
  const first = await person('Amina');
  await fillWithOldPages(first);
  await first.getByRole('radio', { name: 'Français' }).click();
  await expect(first.getByText('Continuer')).toBeVisible();
  // The reload shows that the choice was stored in spite of the full store, and not only held in
  // the page.
  await first.reload();
  await first.getByText('Continuer').click();
  await first.getByRole('textbox').fill('0712000001');
  await first.getByRole('button', { name: 'CONTINUER' }).click();
  await pinField(first).fill('9999');
  await first.getByRole('button', { name: 'SE CONNECTER' }).click();
  await expect(first.getByText('Ce PIN est incorrect.')).toBeVisible();
  await first.getByRole('button', { name: 'OK' }).click();
  await pinField(first).fill('1234');
  await first.getByRole('button', { name: 'SE CONNECTER' }).click();
  await expect(first.getByText('Accueil')).toBeVisible();
  await first.reload();
  await expect(first.getByText('Accueil')).toBeVisible();

  // No language is chosen on this page, so the French word can only have come with Amina's
  // account.
  const second = await person('Amina, on another phone', PHONES.amina);
  await expect(second.getByText('Accueil')).toBeVisible();
});

test('a published text replaces the built-in one; one that is not sound changes nothing', async ({
  backend,
  person,
}) => {
  const publish = (message: string, tamper?: string) =>
    backend.control('POST', '/content', { locale: 'sw', texts: { 'auth.welcome.message': message }, tamper });

  await publish('Karibu Vumaro.');
  const page = await person('a visitor');
  await expect(page.getByText('Karibu Vumaro.')).toBeVisible();

  // The good text is on screen before and after a bad one is fetched, so seeing it proves nothing
  // by itself. Counting the bundle requests tells when the page has asked again.
  const asked = async () => {
    const { calls } = await backend.control<{ calls: object[] }>(
      'GET',
      '/calls?path=/v1/settings/cms-content/bundle',
    );
    return calls.length;
  };
  for (const [message, tamper] of [
    ['Imeharibika', 'checksum'],
    ['Ya zamani', 'version'],
    ['<b>Si salama</b>', undefined],
  ] as const) {
    await publish(message, tamper);
    // Counted before the reload. Taken later, the number could already include the new request,
    // and the poll would wait for one more that need not come.
    const before = await asked();
    await page.reload();
    await expect.poll(asked).toBeGreaterThan(before);
    await expect(page.getByText('Karibu Vumaro.')).toBeVisible();
  }
  // A sound text after three refused ones is still taken up, so a refusal does not block later
  // updates.
  await publish('Karibu tena.');
  await page.reload();
  await expect(page.getByText('Karibu tena.')).toBeVisible();
});

test('a maintenance notice covers the app, and goes while the person waits', async ({ backend, person }) => {
  const notice = (enabled: boolean) =>
    backend.control('PATCH', '/documents/system_config/maintenance_notice', { enabled, blockApp: true });
  await notice(true);
  const page = await person('a visitor');
  await expect(page.getByText('Matengenezo ya Mfumo')).toBeVisible();

  // The clock is installed before the reload, so that the timers of the freshly loaded page run on
  // it. runFor then passes 91 seconds of page time without a real wait.
  await page.clock.install();
  await page.reload();
  await expect(page.getByText('Matengenezo ya Mfumo')).toBeVisible();
  await notice(false);
  await page.clock.runFor(91_000);
  await expect(page.getByText('Matengenezo ya Mfumo')).toBeHidden();
});

test('people see amounts in the money of their country, and none at all without a rate', async ({
  backend,
  person,
}) => {
  const kenyan = await person('Wanjiru', PHONES.wanjiru);
  await expect(kenyan.getByText(/^KES [\d,]+$/).first()).toBeVisible();

  const american = await person('Grace', PHONES.grace);
  await expect(american.getByText(/^USD [\d,]+\.\d\d$/).first()).toBeVisible();

  await backend.control('POST', '/currency', { country: 'KE', localPerTzs: null });
  await kenyan.reload();
  // This wait comes before the count of zero, which would also hold on a page that has not loaded
  // its amounts yet.
  await expect(kenyan.getByText('…', { exact: true }).first()).toBeVisible();
  await expect(kenyan.getByText(/(TZS|KES) ?\d/)).toHaveCount(0);
});

test('a service that was switched off says so, and takes nothing from whoever has begun', async ({
  backend,
  person,
}) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/create');
  await press(page, 'Chagua muamala wa bidhaa');
  await page.getByLabel('Jina la Bidhaa').fill('Pikipiki');
  await backend.control('PATCH', '/documents/settings/service_controls', { tesokaEnabled: false });
  // Tells the page that its visibility changed, as when somebody returns to the app, without
  // leaving the half-filled form.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await press(page, 'ENDELEA');
  await press(page, 'OK');
  await expect(page.getByLabel('Jina la Bidhaa')).toHaveValue('Pikipiki');

  // Coming in anew is refused, while the form that was already open kept its text.
  await page.goto('/create');
  await expect(page.getByText('Huduma haipatikani')).toBeVisible();
  await page.getByRole('button', { name: 'SAWA' }).click();
  await expect(page.getByText('Home')).toBeVisible();
  await expect(page.getByText('TESOKA')).toBeHidden();
});
