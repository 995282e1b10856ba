import { mkdirSync } from 'node:fs';

import { test as base, expect, type Page, type Response } from '@playwright/test';

import { startBackend } from '../backend/server';
import { PHONES } from '../backend/testClient';
import { linesIn } from '../backend/testPdf';

export { expect, PHONES };

export type LocalBackend = {
  url: string;
  /** A test control, such as `control('POST', '/clock', { advanceMs: 60_000 })`; answers with its JSON. */
  control<T = Record<string, unknown>>(method: string, path: string, body?: object): Promise<T>;
  /** Everything that a collection holds. */
  records<T = Record<string, unknown>>(collection: string): Promise<T[]>;
};

type Fixtures = {
  /** A back end of the test's own, fresh from the seed. */
  backend: LocalBackend;
  /**
   * Opens the app on a phone of its own, signed in when a phone number is given.
   * The name tells people apart in reports.
   */
  person(name: string, phone?: string): Promise<Page>;
};

export const test = base.extend<Fixtures>({
  // eslint-disable-next-line no-empty-pattern -- the test runner wants to see a pattern
  backend: async ({}, provide) => {
    const { url, close } = await startBackend({ port: 0 });
    const control = controlsOf(url);
    const records = async <T>(collection: string) =>
      (await control<{ documents: T[] }>('GET', `/documents/${collection}`)).documents;
    await provide({ url, control, records });
    await close();
  },

  person: async ({ browser, backend }, provide) => {
    const faults: string[] = [];
    const open = async (name: string, phone?: string) => {
      const context = await browser.newContext({ baseURL: backend.url });
      const page = await context.newPage();
      page.on('pageerror', (error) => faults.push(`${name}: ${error.stack ?? error.message}`));
      if (phone) await signIn(page, phone);
      else await page.goto('/');
      return page;
    };
    await provide(open);
    await Promise.all(browser.contexts().map((phone) => phone.close()));
    expect(faults, 'No error escapes from the app').toEqual([]);
  },
});

function controlsOf(url: string): LocalBackend['control'] {
  return async (method, path, body) => {
    const response = await fetch(`${url}/controls${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const text = await response.text();
    if (!response.ok) throw new Error(`${method} /controls${path} answered ${response.status}: ${text}`);
    return JSON.parse(text);
  };
}

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Reads an alert and closes it. What a page could not load may stand beneath it, and is an alert as well. */
export async function dismiss(page: Page, message: string) {
  await expect(page.getByRole('alert').last()).toContainText(message);
  await press(page, 'OK');
}

/** Brings the video that is open close to its end, and lets it play. */
export const watchToEnd = (page: Page) =>
  page.locator('video').evaluate(async (element) => {
    const video = element as HTMLVideoElement;
    if (!video.duration) await new Promise((ready) => video.addEventListener('loadedmetadata', ready));
    video.muted = true;
    video.currentTime = video.duration - 0.3;
    await video.play();
  });

/** What is printed on the certificate that a press opens. */
export async function openCertificate(page: Page): Promise<string[]> {
  const isPdf = (response: Response) => response.headers()['content-type'] === 'application/pdf';
  const [response] = await Promise.all([
    page.context().waitForEvent('response', isPdf),
    press(page, 'PAKUA CHETI'),
  ]);
  return linesIn(await (await page.request.get(response.url())).body());
}

/** Signs in as people do: phone number, then PIN. */
export async function signIn(page: Page, phone: string, pin = '1234'): Promise<void> {
  await page.goto('/auth/login');
  await page.getByRole('textbox').fill(phone);
  await page.getByRole('button', { name: 'ENDELEA' }).click();
  await page.waitForURL('**/auth/pin?**');
  await pinField(page).fill(pin);
  await page.getByRole('button', { name: 'INGIA' }).click();
  await page.waitForURL((url) => !url.pathname.startsWith('/auth/'));
}

/** Lets an administrator into the panel. */
export async function openPanel(page: Page) {
  await page.goto('/admin/unlock');
  await page.getByLabel('Password ya Admin Panel').fill('vumaro-panel');
  await press(page, 'INGIA ADMIN PANEL');
  await page.waitForURL('**/admin');
}

/** Moves inside the running app: a new page would close the panel. */
export async function openDesk(page: Page, path: string) {
  await page.evaluate((to) => {
    history.pushState(null, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}

/** Named, because the number's field is still there for a moment after its screen was left. */
export const pinField = (page: Page) => page.getByRole('textbox', { name: 'PIN' });

/** Keeps a picture of the page, light beside dark, for people to look at: `.cache/shots/<name>.png`. */
export async function shot(page: Page, name: string): Promise<string> {
  const pictures: string[] = [];
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    pictures.push((await page.screenshot({ animations: 'disabled' })).toString('base64'));
  }
  const sheet = await page.context().newPage();
  const { width, height } = page.viewportSize() ?? { width: 412, height: 915 };
  await sheet.setViewportSize({ width: 2 * width + 48, height: height + 32 });
  await sheet.setContent(
    `<body style="margin:16px;display:flex;gap:16px;background:#8a94a3">${pictures
      .map((data) => `<img src="data:image/png;base64,${data}">`)
      .join('')}`,
  );
  mkdirSync('.cache/shots', { recursive: true });
  const path = `.cache/shots/${name}.png`;
  await sheet.screenshot({ path });
  await sheet.close();
  return path;
}
