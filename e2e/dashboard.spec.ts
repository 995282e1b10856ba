/*
 * Checks the home screen and what is reached from it: a start without a working line, the
 * workspaces of people with jobs, and a change of language. Each test signs in with person and
 * then compares what is on screen or in the address with what should be there. The offline tests
 * need one good load first, since that load fills the memory from which home is later shown.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, test } from './support';

for (const line of ['dead', 'silent'] as const) {
  test(`after a restart home is there from memory while the line is ${line}`, async ({ person }) => {
    const page = await person('Amina', PHONES.amina);
    const product = page.getByRole('button', { name: /, TZS/ }).first();
    // Wait for the product before the line is cut, or there might be nothing remembered to show.
    await expect(product).toBeVisible();

    // A dead line aborts each request at once. For a silent one the handler neither answers nor
    // passes the request on, so it stays open without a result.
    await page.route(/\/(api|cloud)\//, (route) => (line === 'dead' ? route.abort() : undefined));
    await page.routeWebSocket(/.*/, (socket) => (line === 'dead' ? socket.close() : undefined));
    await page.reload();
    // Short on purpose: on a silent line, home must not wait for requests to give up before it
    // shows what it remembers.
    const soon = { timeout: 3_000 };
    for (const name of ['BIDHAA', 'ONLINE COURSE', 'AFYA YANGU', 'TESOKA']) {
      await expect(page.getByRole('button', { name, exact: true })).toBeVisible(soon);
    }
    await expect(product).toBeVisible(soon);
  });
}

test('people who work in the app get to each of their workspaces from the bottom bar', async ({
  person,
  backend,
}) => {
  await backend.control('PATCH', '/documents/users/juma', {
    registrationAgentActive: true,
    adminRole: 'admin',
    adminClaimVerified: true,
  });
  const agent = await person('Juma', PHONES.juma);
  // The delivery agent comes last: from then on home leads straight back to that work.
  for (const [workspace, address] of [
    ['ADMIN PANEL', '/admin/unlock'],
    ['Wakala wa Usajili', '/registration-agent'],
    ['DELIVERY AGENT', '/agent'],
  ] as const) {
    await agent.goto('/dashboard');
    await press(agent, 'KAZI');
    await press(agent, workspace);
    // Compares only the path, so a query in the address makes no difference.
    await expect(agent).toHaveURL((url) => url.pathname === address);
  }
  await agent.goto('/dashboard');
  await expect(agent).toHaveURL((url) => url.pathname === '/agent');

  const employee = await person('Emmanuel', PHONES.emmanuel);
  // With a single job there is nothing to choose, and the button leads straight to the work.
  await press(employee, 'KAZI');
  await expect(employee).toHaveURL((url) => url.pathname === '/work');
});

/** Everything that stands on the screen in view, line by line. */
const linesOf = async (page: Page) => (await page.locator('body').innerText()).split('\n');

test('a chosen language speaks at once, on every line and on the screen behind', async ({ person }) => {
  const page = await person('Amina', PHONES.amina);
  await press(page, 'Account');
  await page.getByRole('button', { name: 'LUGHA YA APP' }).click();
  await press(page, 'Français');
  // The list of languages has to be closed first, or its lines would be part of the snapshot.
  await expect(page.getByRole('button', { name: 'Français', exact: true })).toBeHidden();
  const atOnce = await linesOf(page);
  await page.getByRole('link', { name: 'Retour' }).click();
  await expect(page.getByRole('button', { name: 'Accueil' })).toBeVisible();

  await page.goto('/profile');
  // A page loaded afresh is the measure. A line that had stayed in the old language right after
  // the choice would differ from it.
  await expect.poll(() => linesOf(page)).toEqual(atOnce);
});
