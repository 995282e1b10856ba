import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type axe from 'axe-core';

import { ADDRESSES } from './addresses';
import { expect, openDesk, openPanel, PHONES, test } from './support';

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const RULES = {
  // The palette is given.
  'color-contrast': { enabled: false },
  // It reads the lines of a row as one word, and then misses that word in the row's name.
  'label-content-name-mismatch': { enabled: false },
};

/** Transactions whose rows lead their buyer and their seller to the screens that have no address of their own. */
const TRANSACTIONS = {
  amina: [
    'Power bank',
    'Redio ya Bluetooth',
    'Pasi ya umeme',
    'Televisheni inchi 32',
    'Simu ya mkononi',
    'Kupaka rangi nyumba',
  ],
  baraka: ['Redio ya Bluetooth', 'Pasi ya umeme', 'Jiko la gesi'],
};

/** What is wrong with the screen that shows, for people who listen to it, or find it cut off at the side. */
async function faultsOf(page: Page): Promise<string[]> {
  await page.getByRole('button').first().waitFor();
  // Some screens never stop asking.
  await page.waitForLoadState('networkidle', { timeout: 3000 }).catch(() => {});
  await page.evaluate(AXE);
  const { violations } = await page.evaluate(
    (rules) => (window as unknown as { axe: typeof axe }).axe.run(document, { rules }),
    RULES,
  );
  const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  const tooWide = await page.evaluate(() => document.documentElement.scrollWidth > innerWidth);
  return [
    ...grave.map(({ id, nodes }) => `${page.url()} ${id}: ${nodes[0]?.html}`),
    ...(tooWide ? [`${page.url()} is wider than the phone`] : []),
  ];
}

for (const [who, addresses] of Object.entries(ADDRESSES)) {
  test(`${who}: each address opens its screen, which screen readers understand`, async ({ person }) => {
    const administrator = who === 'administrator';
    const page = await person(who, administrator ? PHONES.rehema : PHONES[who as keyof typeof PHONES]);
    await page.setViewportSize({ width: 360, height: 640 });
    if (administrator) await openPanel(page);
    const faults: string[] = [];
    for (const address of addresses) {
      if (administrator) await openDesk(page, address);
      else await page.goto(address);
      faults.push(...(await faultsOf(page)));
      const { pathname } = new URL(page.url());
      if (pathname !== address.split('?')[0]) faults.push(`${address} ended at ${pathname}`);
    }
    expect(faults).toEqual([]);
  });
}

for (const [who, products] of Object.entries(TRANSACTIONS)) {
  test(`${who}: each transaction opens a screen that screen readers understand`, async ({ person }) => {
    const page = await person(who, PHONES[who as keyof typeof TRANSACTIONS]);
    const faults: string[] = [];
    for (const product of products) {
      await page.goto(`/activity?filter=${who === 'amina' ? 'buying' : 'selling'}`);
      await page.getByRole('tab', { name: 'MWEZI' }).click();
      await page
        .getByRole('button', { name: new RegExp(product) })
        .first()
        .click();
      await page.waitForURL((url) => url.pathname !== '/activity');
      faults.push(...(await faultsOf(page)));
    }
    expect(faults).toEqual([]);
  });
}
