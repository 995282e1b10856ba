/*
 * Tests who may open which screen, when the PIN lock comes down, what survives beneath it, and how
 * signing out, signing in or deleting an account spreads to other tabs and phones. Idle time is
 * played with the browser's fake clock, while the service has a clock and a session state of its
 * own, set through the backend fixture. Tests that fake the browser's time install the clock
 * before they sign in, so that what the app starts at sign-in already runs on it.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, signIn, test } from './support';

/**
 * The label of the lock's PIN field. Whether this field is shown is also how the tests tell if the
 * lock is down.
 */
const PIN = 'PIN ya kufungua Vumaro';

/**
 * Leaves out origin and query, so a redirect is compared by its path alone.
 */
const pathOf = (page: Page) => new URL(page.url()).pathname;

/** Types an address into the browser and waits until something is drawn there. */
async function open(page: Page, address: string) {
  await page.goto(address);
  await expect(page.locator('body')).toHaveText(/\S/);
}

/**
 * Does not wait for the lock to open, because some tests give a wrong PIN on purpose. Whoever
 * expects it to open has to check that the field is gone.
 */
async function unlock(page: Page, pin = '1234') {
  await page.getByLabel(PIN).fill(pin);
  await page.getByRole('button', { name: 'THIBITISHA', exact: true }).click();
}

/** A finger on the glass: a browser decides only when it lifts what the tap clicks. */
async function tap(page: Page, x: number, y: number) {
  // A locator's click would first make sure that its target can take the press. Raw touch events
  // land on whatever lies at the point, which is what the idle test needs. The end of a touch
  // carries no points, since no finger is left on the glass. Such a session exists only in
  // Chromium.
  const input = await page.context().newCDPSession(page);
  await input.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  await input.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test.describe('an address typed into the browser opens only what the person may see', () => {
  const forbidden = {
    visitor: ['/dashboard', '/payment', '/profile', '/agent', '/admin', '/admin/payouts', '/help/case'],
    member: ['/auth/login', '/auth/pin', '/agent', '/registration-agent', '/admin', '/admin/users'],
    agent: ['/auth/register', '/registration-agent', '/admin/unlock', '/admin/agents'],
    editor: ['/auth/login', '/agent', '/admin', '/admin/admins'],
  };
  // Each case pairs a role with addresses closed to it and the one screen where it must end up
  // instead. A visitor is sent to the sign-in, the others to their dashboard.
  const cases: [who: string, phone: string | undefined, addresses: string[], instead: string][] = [
    ['a visitor', undefined, forbidden.visitor, '/auth/login'],
    ['a buyer', PHONES.amina, forbidden.member, '/dashboard'],
    ['a delivery agent', PHONES.juma, forbidden.agent, '/dashboard'],
    ['an editor', PHONES.zawadi, forbidden.editor, '/dashboard'],
  ];
  for (const [who, phone, addresses, instead] of cases) {
    test(who, async ({ person }) => {
      const page = await person(who, phone);
      for (const address of [...addresses, '/no/such/screen']) {
        await open(page, address);
        // The redirect may come after something has been drawn, so the path is polled. The second
        // argument names the address in the message of a failure.
        await expect.poll(() => pathOf(page), address).toBe(instead);
      }
    });
  }

  test('an administrator in admin mode, before the panel is open', async ({ person }) => {
    const page = await person('an administrator', PHONES.daudi);
    await open(page, '/admin/unlock');
    expect(pathOf(page)).toBe('/admin/unlock');
    // Local storage belongs to the origin, so a page of the app has to be open before the mark can
    // be set. From then on even the ordinary screens must lead to the unlocking of the panel.
    await page.evaluate(() => localStorage.setItem('vumaro_admin_mode_intent', 'admin'));
    for (const address of ['/', '/dashboard', '/admin', '/admin/users', '/p/soap', '/no/such/screen']) {
      await open(page, address);
      await expect.poll(() => pathOf(page), address).toBe('/admin/unlock');
    }
  });
});

test('the lock covers everything, dialogs too, and what was typed is still there afterwards', async ({
  person,
}) => {
  const page = await person('a buyer');
  // The person is created without a phone so that the clock can be put in before the sign-in.
  await page.clock.install();
  await signIn(page, PHONES.amina);
  await page.getByText('TESOKA').click();
  await page.getByRole('button', { name: 'Chagua muamala wa bidhaa' }).click();
  const amount = page.getByLabel('Kiasi (TZS)');
  await amount.fill('150000');
  await page.getByRole('button', { name: 'ENDELEA' }).click();
  // Only the amount has been filled in, so going on brings up a complaint. It stays open on
  // purpose, to see whether the lock covers a dialog too.
  const complaint = page.getByRole('button', { name: 'OK', exact: true });
  await expect(complaint).toBeVisible();

  // One minute more than the 8 idle hours after which the lock comes down.
  await page.clock.fastForward('08:01:00');
  await expect(page.getByLabel(PIN)).toBeFocused();
  await expect(complaint).toBeHidden();
  // The Tab key must not lead beneath the lock either.
  for (let press = 0; press < 10; press++) {
    await page.keyboard.press('Tab');
    await expect(amount).not.toBeFocused();
  }
  // Nor does the browser's back button.
  for (let press = 0; press < 2; press++) await page.evaluate(() => history.back());
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  await complaint.click();
  // The amount may be shown with or without a comma between the thousands.
  await expect(amount).toHaveValue(/150,?000/);
});

test('a press that comes after 8 idle hours locks, and presses neither the page nor the lock', async ({
  person,
}) => {
  const page = await person('a buyer');
  await page.clock.install();
  await signIn(page, PHONES.amina);
  await page.clock.fastForward('08:01:00');
  // The place has to be measured while the lock is drawn. Once it has opened, the button is gone
  // and there would be no box to read.
  const leave = await page.getByRole('button', { name: 'LOGOUT' }).boundingBox();
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();

  // The device slept, so no timer has run. The finger lands where the lock draws its way out.
  await page.clock.setSystemTime(Date.now() + 20 * 3_600_000);
  await tap(page, leave!.x + leave!.width / 2, leave!.y + leave!.height / 2);
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  // Still on the dashboard: the touch has brought the lock down but has not pressed the LOGOUT
  // that the lock draws at that point.
  expect(pathOf(page)).toBe('/dashboard');
});

test('without the service a restart keeps the person, and the PIN still opens the lock', async ({
  person,
}) => {
  const page = await person('a buyer');
  await page.clock.install();
  await signIn(page, PHONES.amina);
  // Cuts off the service only after the sign-in, which needs it. The app's own pages still load.
  await page.route(/\/(api|cloud)\//, (route) => route.abort());
  await open(page, '/');
  await expect.poll(() => pathOf(page)).toBe('/dashboard');

  await page.clock.fastForward('08:01:00');
  await open(page, '/');
  // The first wrong PIN leaves two tries, the second leaves one, and the third closes the lock for
  // 15 minutes.
  for (const answer of [/majaribio 2/, /majaribio 1/, /dakika 15/]) {
    await unlock(page, '9999');
    await expect(page.getByRole('alert')).toHaveText(answer);
  }
  // Even the right PIN is refused while the 15 minutes run.
  await unlock(page);
  await expect(page.getByRole('alert')).toHaveText(/baada ya dakika 15/);
  await page.clock.fastForward('15:00');
  await expect(page.getByRole('alert')).toBeHidden();
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  expect(pathOf(page)).toBe('/dashboard');
});

test('whoever was away for days is greeted behind the lock, and finds the way to work', async ({
  person,
  backend,
}) => {
  const page = await person('Emmanuel', PHONES.emmanuel);
  const work = page.getByRole('button', { name: 'KAZI', exact: true });
  await expect(work).toBeVisible();
  // Moves the clock of the service, not that of the browser, by four days. The reload then makes
  // the app meet it again.
  await backend.control('POST', '/clock', { advanceMs: 4 * 24 * 3_600_000 });
  await page.reload();
  await unlock(page);
  await expect(page.getByText('Karibu tena Emmanuel!')).toBeVisible();
  await page.getByRole('button', { name: 'RUKA' }).click();
  await expect(work).toBeVisible();

  // Back from another app, on a bad line.
  await backend.control('POST', '/next', { path: '/hr/me/status', status: 503 });
  // The wait is set up before the event that causes the request, so that a quick answer is not
  // missed.
  const status = page.waitForResponse('**/hr/me/status');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // The press must come after the failed answer has fully arrived; otherwise it might succeed
  // merely because the failure was not yet known.
  await (await status).finished();
  await work.click();
  await expect.poll(() => pathOf(page)).toBe('/work');
});

test('the service can lock the session, and leaving from there ends at the sign-in', async ({
  backend,
  person,
}) => {
  const page = await person('a buyer', PHONES.amina);
  await backend.control('POST', '/session-expired', { userId: 'amina' });
  await open(page, '/notifications');
  // The farewell to the service gets no answer; nobody waits for it.
  await backend.control('POST', '/next', { path: '/notifications/remove-token', delayMs: 60_000 });
  await page.getByRole('button', { name: 'LOGOUT' }).click();
  await expect.poll(() => pathOf(page)).toBe('/auth/login');
  // Typing the address again shows that the session itself has ended, and not just the screen.
  await open(page, '/dashboard');
  await expect.poll(() => pathOf(page)).toBe('/auth/login');
});

test('what is opened and pressed right after the PIN waits until the service knows of it', async ({
  person,
  backend,
}) => {
  const page = await person('a buyer', PHONES.amina);
  // Ends the session at the service, opens the address so that the lock appears, and holds back
  // the service's answer to the PIN for two seconds. The function returns as soon as the lock is
  // gone, so what the test does next can fall into the time in which the service does not yet know
  // of the PIN.
  const lockAndOpen = async (address: string) => {
    await backend.control('POST', '/session-expired', { userId: 'amina' });
    await open(page, address);
    await backend.control('POST', '/next', { path: '/pin-auth/reauthenticate', delayMs: 2000 });
    await unlock(page);
    await expect(page.getByLabel(PIN)).toBeHidden();
  };
  await lockAndOpen('/p/soap');
  await expect.poll(() => pathOf(page)).toBe('/shops/product-details');
  await expect(page.getByText('Sabuni za mche').first()).toBeVisible();

  await lockAndOpen('/help');
  await page.getByRole('button', { name: 'WASILIANA NA SUPPORT' }).click();
  await page.getByLabel('Maelezo').fill('Pesa imekatwa mara mbili.');
  await page.getByRole('button', { name: 'TUMA OMBI' }).click();
  await expect(page.getByText('Ombi lako limepokelewa')).toBeVisible();
});

test('a lock that answers a confirmed question can be opened, and asks for the PIN once', async ({
  person,
  backend,
}) => {
  const page = await person('a buyer', PHONES.amina);
  await open(page, '/notifications');
  await page.getByText('ametuma “Pasi ya umeme”').first().click();
  await page.getByRole('button', { name: 'THIBITISHA KUPOKEA' }).click();
  // The session ends only once the question is open, so it is the confirmation that meets the
  // lock.
  await backend.control('POST', '/session-expired', { userId: 'amina' });
  // The lock comes while the question is still fading away.
  await page.getByRole('button', { name: 'THIBITISHA', exact: true }).click();
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  await expect(page.getByRole('alert')).toBeHidden();
  // The lock has covered the parcel, not taken it away.
  await expect(page.getByRole('button', { name: 'THIBITISHA KUPOKEA' })).toBeVisible();
});

/** Says yes to both questions, so that the PIN is asked for. */
async function askToDelete(page: Page) {
  await page.getByRole('button', { name: 'FUTA AKAUNTI' }).click();
  // The second press must not answer the last question, which stands at the same place.
  await page.getByRole('alert').getByRole('button', { name: 'ENDELEA' }).dblclick();
  await expect(page.getByRole('alert')).toContainText('wala kutoa mapato yaliyobaki');
  await page.getByRole('alert').getByRole('button', { name: 'FUTA AKAUNTI' }).click();
  await expect(page.getByText('Thibitisha kwa PIN')).toBeVisible();
}

async function givePin(page: Page, pin: string) {
  // The exact match matters: the label of the lock's field contains the word PIN as well.
  await page.getByLabel('PIN', { exact: true }).fill(pin);
  await page.getByRole('button', { name: 'THIBITISHA', exact: true }).click();
}

test('no account is deleted by a wrong PIN, nor by the one that opens the lock', async ({ person }) => {
  const page = await person('Asha');
  await page.clock.install();
  await signIn(page, PHONES.asha);
  await open(page, '/profile');
  await askToDelete(page);
  await givePin(page, '9999');
  await expect(page.getByRole('alert')).toContainText('PIN');

  await page.clock.fastForward('08:01:00');
  // The PIN that opens the lock is also the one that would confirm the deletion, so the question
  // beneath must not take it as its answer.
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  // Nothing lies over the profile any more.
  await page.getByRole('button', { name: 'LOGOUT' }).click();
  await expect(page.getByRole('alert')).toContainText('Una uhakika');
});

test('a deleted account is gone on every phone, although the answer to its deletion got lost', async ({
  person,
  backend,
}) => {
  const [page, other] = await Promise.all([person('here', PHONES.asha), person('there', PHONES.asha)]);
  await open(page, '/profile');
  await backend.control('POST', '/next', { method: 'DELETE', path: '/accounts/me', lose: true });
  await askToDelete(page);
  await givePin(page, '1234');
  await expect(page.getByRole('alert')).toContainText('Akaunti imefutwa');
  await expect.poll(() => pathOf(page)).toBe('/auth/login');

  // Nobody has touched this phone since it was opened; the news has to reach it by itself.
  await expect(other.getByRole('alert')).toContainText('umetolewa kwenye simu hii pia');
  await expect.poll(() => pathOf(other)).toBe('/auth/login');
});

test('whoever signs out or in does so in every tab of the browser', async ({ person }) => {
  const page = await person('a buyer', PHONES.amina);
  // A page of the same context shares cookies and local storage with the first, as two tabs of one
  // browser do.
  const other = await page.context().newPage();
  await open(other, '/profile');
  await expect(other.getByText('Amina Mushi').first()).toBeVisible();
  await other.getByRole('button', { name: 'LOGOUT' }).click();
  await other.getByRole('alert').getByRole('button', { name: 'LOGOUT' }).click();
  await expect.poll(() => pathOf(page)).toBe('/auth/login');

  await signIn(other, PHONES.baraka);
  await expect.poll(() => pathOf(page)).toBe('/dashboard');
  // The first tab must show the new person's profile, with nothing kept from Amina.
  await open(page, '/profile');
  await expect(page.getByText('Baraka Electronics').first()).toBeVisible();
});

test('an idle administrator comes back to the closed panel, not to what was on its screens', async ({
  person,
}) => {
  const page = await person('an administrator');
  await page.clock.install();
  await signIn(page, PHONES.daudi);
  await open(page, '/admin/unlock');
  await page.locator('input[type=password]').fill('vumaro-panel');
  await page.keyboard.press('Enter');
  await expect.poll(() => pathOf(page)).toBe('/admin');

  await page.clock.fastForward('08:01:00');
  await unlock(page);
  await expect(page.getByLabel(PIN)).toBeHidden();
  // The PIN opens the lock only. The panel has closed in the meantime and wants its own unlocking
  // again.
  await expect.poll(() => pathOf(page)).toBe('/admin/unlock');
});
