import { chromium } from '@playwright/test';

import { startBackend } from '../backend/server';
import { PHONES, shot, signIn } from '../e2e/support';
import { buildWeb } from './build';
import { ensureEmojiFont, findChromium } from './chromium';

/**
 * `npm run look -- /profile +255712000002 1800` takes a picture of one screen, light beside dark, as the person with
 * that number sees it ("nobody": signed out) on a window of that height.
 */
export async function main([route = '/', phone = PHONES.amina, height = '915']: string[]): Promise<void> {
  await ensureEmojiFont();
  await buildWeb();
  const backend = await startBackend({ port: 0 });
  const browser = await chromium.launch({ executablePath: await findChromium() });
  try {
    const viewport = { width: 412, height: Number(height) };
    const context = await browser.newContext({ baseURL: backend.url, viewport, locale: 'sw-TZ' });
    const page = await context.newPage();
    page.on('pageerror', (error) => console.error(error));
    if (phone !== 'nobody') await signIn(page, phone);
    await page.goto(route);
    await page.waitForLoadState('networkidle');
    console.log(await shot(page, route.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'home'));
  } finally {
    await browser.close();
    await backend.close();
  }
}
