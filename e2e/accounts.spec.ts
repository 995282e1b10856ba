/*
 * Takes people through the ways into the app: registering, signing in with a PIN, replacing a
 * temporary one, and opening the administrators' panel. The tests share two small helpers for the
 * phone and PIN screens, and check where a person lands or which alert appears. Lost answers,
 * refusals and passing time are brought about through the backend fixture, so their order relative
 * to each press matters.
 */
import type { Page } from '@playwright/test';

import { dismiss, expect, PHONES, press, signIn, test } from './support';

/**
 * Does not wait for the next screen, which depends on the number: it may ask for a country, a
 * registration or a PIN.
 */
async function enterPhone(page: Page, phone: string) {
  await page.getByRole('textbox', { name: 'Namba ya Simu' }).fill(phone);
  await press(page, 'ENDELEA');
}

/**
 * Says nothing about the outcome, since callers use it for right and wrong PINs alike; they check
 * the alert or the address afterwards.
 */
async function enterPin(page: Page, pin: string) {
  await page.getByLabel('Weka PIN').fill(pin);
  await press(page, 'INGIA');
}

test('a new person registers over a line that breaks twice, and gets to the product that brought them', async ({
  person,
  backend,
}) => {
  const page = await person('Asha');
  // The product in this address has to survive the whole registration, which ends at /p/shoes.
  await page.goto('/auth/login?productId=shoes');
  await enterPhone(page, '0744 123 456');
  await press(page, 'TANZANIA');

  await page.getByLabel('Jina la Kwanza').fill('asha');
  await page.getByLabel('Jina la Mwisho').fill('ally');
  // Thirteen digits where twenty are required, so the first attempt stops at the form's own
  // message.
  await page.getByLabel('Namba ya NIDA').fill('1990010112345');
  await page.getByLabel('Referral Code').fill('best-1');
  await page.getByLabel('Weka PIN').fill('4321');
  await page.getByLabel('Thibitisha PIN').fill('4321');
  await page.getByRole('checkbox').click();
  await expect(page.getByText('✓ Umealikwa na Baraka Electronics')).toBeVisible();

  await press(page, 'KAMILISHA USAJILI');
  await expect(page.getByRole('alert')).toContainText('Namba ya NIDA lazima iwe na tarakimu 20.');
  await press(page, 'OK');
  await page.getByLabel('Namba ya NIDA').fill('19900101123450000199');

  // The account is made but its answer is lost, and the lookup fails as well, so the page can only
  // report a network problem. Both orders must be in place before the press.
  await backend.control('POST', '/next', { path: '/pin-auth/register', lose: true });
  await backend.control('POST', '/next', { path: '/phone-aliases/lookup', status: 503 });
  await press(page, 'KAMILISHA USAJILI');
  await expect(page.getByRole('alert')).toContainText('Mtandao haupatikani');
  await press(page, 'OK');
  // The account is there by now, with the PIN that was sent.
  await page.getByLabel('Weka PIN').fill('8765');
  await page.getByLabel('Thibitisha PIN').fill('8765');
  // This time signing in is refused once; the press after it meets no prepared failure and goes
  // through.
  await backend.control('POST', '/next', { path: '/pin-auth/login', status: 503 });
  await press(page, 'KAMILISHA USAJILI');
  await expect(page.getByRole('alert')).toContainText('Usajili umeshindikana');
  await press(page, 'OK');
  await press(page, 'KAMILISHA USAJILI');

  await page.waitForURL('**/p/shoes');
  // The names were typed in small letters and the number with spaces; the record must hold them
  // tidied, with the username made from both names.
  expect(await backend.records('users')).toContainEqual(
    expect.objectContaining({ fullName: 'Asha Ally', phone: '+255744123456', username: 'asha.ally' }),
  );
  // The PIN that counts is the one that was typed last.
  await signIn(await person('Asha on another phone'), '0744123456', '8765');
});

test('a number of another country is found by its suggestion', async ({ person }) => {
  const page = await person('Wanjiru');
  await press(page, 'Endelea');
  // Wanjiru's number without its country code looks like a Tanzanian one. Only the KENYA
  // suggestion turns 0712000006 into +254712000006, the number she is known by.
  await page.getByLabel('Namba ya Simu').fill('0712000006');
  await page.getByRole('button', { name: 'KENYA' }).click();
  await expect(page.getByText('+254712000006')).toBeVisible();
  await enterPin(page, '1234');
  await page.waitForURL('**/dashboard');
});

test('three wrong PINs close the account for a quarter of an hour', async ({ person, backend }) => {
  const page = await person('somebody with a found phone');
  await page.goto('/auth/login');
  await enterPhone(page, '0712000001');
  // Keys that look like whole numbers are listed in ascending order, so the guesses run 9997,
  // 9998, 9999. A guess such as 0123 would not be such a key and would come after them all.
  const answers = { 9997: 'majaribio 2', 9998: 'majaribio 1', 9999: 'baada ya dakika 15' };
  for (const [guess, answer] of Object.entries(answers)) {
    // The next try needs no touch on the field.
    await expect(page.getByLabel('Weka PIN')).toBeFocused();
    // Types into whatever holds the focus, which is why the focus is checked first.
    await page.keyboard.type(guess);
    await expect(page.getByLabel('Weka PIN')).toHaveValue(guess);
    await press(page, 'INGIA');
    await expect(page.getByRole('alert')).toContainText(answer);
    // People read first; by then the dialog holds the focus.
    await expect(page.getByRole('button', { name: 'OK', exact: true })).toBeFocused();
    await press(page, 'OK');
  }
  // The right PIN must be refused too while the account is closed, or the lock would not hold.
  await enterPin(page, '1234');
  await expect(page.getByRole('alert')).toContainText('baada ya dakika 15');
  await press(page, 'OK');

  // Moves the back end's clock by 900,000 ms, the full quarter of an hour. Only INGIA is pressed
  // afterwards, so the page must have kept the 1234 typed before.
  await backend.control('POST', '/clock', { advanceMs: 15 * 60_000 });
  await press(page, 'INGIA');
  await page.waitForURL('**/dashboard');
});

test('a temporary PIN opens nothing until it is replaced, and then the shared course', async ({
  person,
  backend,
}) => {
  // The shared link's name differs from the course it leads to, so arriving at upishi shows that
  // the link was looked up and not just copied.
  await backend.control('PUT', '/documents/course_links/tailoring', { courseId: 'upishi' });
  const page = await person('Salma');
  await page.goto('/auth/login?courseId=tailoring');
  await enterPhone(page, '0712000012');
  await enterPin(page, '1234');
  await page.waitForURL('**/auth/change-temporary-pin?**');
  // Tries to get round the change by its address; the phone field shows that the temporary PIN has
  // not signed her in.
  await page.goto('/dashboard');
  await expect(page.getByLabel('Namba ya Simu')).toBeVisible();

  await page.goto('/auth/login?courseId=tailoring');
  await enterPhone(page, '0712000012');
  await enterPin(page, '1234');
  // Whoever comes back to this screen the next morning has to sign in anew.
  await backend.control('POST', '/clock', { advanceMs: 9 * 3600_000 });
  await page.getByLabel('PIN mpya', { exact: true }).fill('2468');
  await page.getByLabel('Thibitisha PIN mpya').fill('2468');
  await press(page, 'WEKA PIN NA ENDELEA');
  await expect(page.getByRole('alert')).toContainText('Ingia tena.');
  await press(page, 'OK');
  await enterPhone(page, '0712000012');
  await enterPin(page, '1234');
  await page.getByLabel('PIN mpya', { exact: true }).fill('2468');
  await page.getByLabel('Thibitisha PIN mpya').fill('2468');
  // With three answers lost, the page cannot know whether 2468 was set and advises trying it
  // first. Pressing again must then find it set and report success, not an error.
  await backend.control('POST', '/next', { path: '/pin-auth/temporary/change', lose: true, times: 3 });
  await press(page, 'WEKA PIN NA ENDELEA');
  await expect(page.getByRole('alert')).toContainText('Jaribu kwanza PIN mpya');
  await press(page, 'OK');
  await press(page, 'WEKA PIN NA ENDELEA');
  await expect(page.getByRole('alert')).toContainText('PIN yako mpya imewekwa.');
  await press(page, 'ENDELEA');
  await page.waitForURL('**/courses/details?courseId=upishi');

  // Others may have used the temporary PIN first, and given her theirs.
  const another = await person('Salma, on another phone');
  await another.goto('/auth/login');
  await enterPhone(another, '0712000012');
  // 2468 is her own PIN by now, yet signing in with it on another phone still brings the warning
  // that others may know it.
  await enterPin(another, '2468');
  await expect(another.getByText('wengine wanaweza kujua PIN hii')).toBeVisible();
  await another.getByLabel('PIN mpya', { exact: true }).fill('1357');
  await another.getByLabel('Thibitisha PIN mpya').fill('1357');
  await press(another, 'WEKA PIN NA ENDELEA');
  await press(another, 'ENDELEA');
  await another.waitForURL('**/dashboard');
  // Setting 1357 on the other phone ended the session here, so this page has to sign in anew.
  await dismiss(page, 'Muda wako wa kuingia umeisha');
  await enterPhone(page, '0712000012');
  await enterPin(page, '1357');
  await page.waitForURL('**/dashboard');
});

test('an administrator with a locked PIN comes in with the panel password', async ({ person, backend }) => {
  const page = await person('Rehema', PHONES.rehema);
  await page.goto('/profile');
  await press(page, 'LOGOUT');
  // Looked for inside the alert, because the page behind it has a LOGOUT button as well.
  await page.getByRole('alert').getByRole('button', { name: 'LOGOUT' }).click();
  const [phone] = await backend.records<{ id: string }>('devices');
  // Wrong tries are kept under the device's id, so the lock is written for the one phone this test
  // has used.
  const tries = { [phone!.id]: { misses: 9, lockedUntil: '2100-01-01T00:00:00.000Z' } };
  await backend.control('PATCH', '/documents/credentials/rehema', { tries });
  await enterPhone(page, '0712000008');
  // The PIN is right, but on a locked phone it leads to the panel password instead of the
  // dashboard.
  await enterPin(page, '1234');
  await page.getByLabel('Password ya Admin Panel').fill('not-the-password');
  await press(page, 'ENDELEA ADMIN PANEL');
  await expect(page.getByRole('alert')).toContainText('Password ya Admin Panel si sahihi.');
  await press(page, 'OK');
  await page.getByLabel('Password ya Admin Panel').fill('vumaro-panel');
  await press(page, 'ENDELEA ADMIN PANEL');
  await page.waitForURL('**/admin');
});

test('the panel opens with its own password, and says so when the clock of the phone keeps it shut', async ({
  person,
}) => {
  const page = await person('Daudi', PHONES.daudi);
  await page.goto('/admin/unlock');
  await page.getByLabel('Password ya Admin Panel').fill('short');
  await press(page, 'INGIA ADMIN PANEL');
  await expect(page.getByRole('alert')).toContainText('angalau herufi 8');
  await press(page, 'OK');

  // Puts only the phone an hour ahead. The password is right, so the message has to blame the
  // clock and not the password.
  await page.clock.setSystemTime(Date.now() + 3600_000);
  await page.getByLabel('Password ya Admin Panel').fill('vumaro-panel');
  await press(page, 'INGIA ADMIN PANEL');
  await expect(page.getByRole('alert')).toContainText('Saa ya simu yako haiko sawa');
  await press(page, 'OK');

  // Date.now() runs in the test, not in the page, so it still gives the real time. The password is
  // not typed again.
  await page.clock.setSystemTime(Date.now());
  await press(page, 'INGIA ADMIN PANEL');
  await page.waitForURL('**/admin');
});
