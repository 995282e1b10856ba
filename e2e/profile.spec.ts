/*
 * Tests the profile page in the browser: a changed photo must keep its address across a reload and
 * for the same person elsewhere, and two links must open pages of their own.
 */
import { expect, PHONES, test } from './support';

test('a new profile photo is there after a restart, and on other phones', async ({ person }) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/profile');
  // Waiting starts before the click, or the event could pass unheard.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Bonyeza kubadilisha picha' }).click();
  await (await chooser).setFiles('backend/pictures/kanga.webp');
  const photo = page.locator('img');
  await expect(photo).toHaveAttribute('src', /users\/amina\/profile\/avatar/);
  // Read only once the uploaded photo is shown, as this address is what the later checks compare
  // with.
  const address = await photo.getAttribute('src');

  await page.reload();
  await expect(photo).toHaveAttribute('src', address ?? '');
  const other = await person('Amina on another phone', PHONES.amina);
  await other.goto('/profile');
  await expect(other.locator('img')).toHaveAttribute('src', address ?? '');
});

test('the pages on privacy and on deleting an account open beside the app', async ({ person }) => {
  const page = await person('Amina', PHONES.amina);
  await page.goto('/profile');
  for (const [link, title] of [
    ['Sera ya Faragha', 'Sera ya Faragha'],
    ['Maelezo ya Kufuta Akaunti', 'Kufuta Akaunti'],
  ] as const) {
    // A new wait for each link, as one catches a single popup.
    const opened = page.waitForEvent('popup');
    await page.getByRole('link', { name: link }).click();
    await expect((await opened).getByRole('heading')).toContainText(title);
  }
});
