/*
 * Opens a list of screens, first signed out and then as Amina, runs axe-core inside each of them
 * and fails if it reports a serious or critical violation. Lesser ones are passed over.
 */
import { readFileSync } from 'node:fs';

import type axe from 'axe-core';

import { expect, PHONES, test } from './support';

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const RULES = {
  // The palette is given.
  'color-contrast': { enabled: false },
  // It reads the lines of a row as one word, and then misses that word in the row's name.
  'label-content-name-mismatch': { enabled: false },
};

const SCREENS = {
  nobody: [
    '/',
    '/auth/login',
    '/auth/registration-country',
    '/auth/register?phone=%2B255712999999&country=TZ',
  ],
  [PHONES.amina]: [
    '/dashboard',
    '/activity',
    '/activity?filter=buying',
    '/my-transactions',
    '/notifications',
    '/messages',
    '/profile',
    '/create',
    '/seller/payout',
    '/health/cycle',
  ],
};

test('everything on the main screens has a name and a role that screen readers know', async ({ person }) => {
  const faults: string[] = [];
  for (const [phone, routes] of Object.entries(SCREENS)) {
    // The key "nobody" stands for a person without a phone number, hence without a sign-in.
    const page = await person(phone, phone === 'nobody' ? undefined : phone);
    for (const route of routes) {
      await page.goto(route);
      await page.getByRole('button').first().waitFor();
      await page.waitForLoadState('networkidle');
      // Each navigation gives a new document without axe, so its source is run again every time.
      await page.evaluate(AXE);
      const { violations } = await page.evaluate(
        (rules) => (window as unknown as { axe: typeof axe }).axe.run(document, { rules }),
        RULES,
      );
      for (const { id, impact, nodes } of violations) {
        // Faults are gathered, with one sample element each, so that a single run names them for
        // the whole list.
        if (impact === 'serious' || impact === 'critical') faults.push(`${route} ${id}: ${nodes[0]?.html}`);
      }
    }
  }
  expect(faults).toEqual([]);
});
