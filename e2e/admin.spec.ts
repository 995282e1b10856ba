/*
 * Checks the administrators' panel from both sides: what an administrator does at a desk, and what
 * another person's phone shows afterwards. Most tests open one phone for each person, enter the
 * panel, and then make a save fail or lose its answer before repeating or confirming it. Where
 * something must be absent, another element is usually awaited first, since a page that is still
 * empty would pass as well.
 */
import { dismiss, expect, openDesk, openPanel, PHONES, press, test } from './support';

test('a switch goes back when it is refused, and is felt by others when it is not', async ({
  backend,
  person,
}) => {
  const [rehema, amina] = await Promise.all([person('Rehema', PHONES.rehema), person('Amina', PHONES.amina)]);
  // Seen on Amina's phone before anything changes; otherwise its absence at the end would prove
  // nothing.
  const entry = amina.getByRole('button', { name: /^TESOKA/ });
  await expect(entry).toBeVisible();

  await openPanel(rehema);
  await press(rehema, 'ZAIDI');
  await rehema.getByRole('button', { name: /^SYSTEM/ }).click();
  await rehema.getByRole('button', { name: /^MUONEKANO/ }).click();
  const toggle = rehema.getByRole('switch', { name: 'TESOKA', exact: true });

  // Refuses just the next change of the settings, so the same switch can be tried again straight
  // afterwards.
  await backend.control('POST', '/next', {
    method: 'PATCH',
    path: '/settings/service-controls',
    status: 503,
  });
  await toggle.click();
  await press(rehema, 'Ndiyo');
  await expect(rehema.getByRole('alert')).toContainText('Kosa');
  await press(rehema, 'OK');
  // The refused change must not stay on the screen: the switch has to show what the back end still
  // holds.
  await expect(toggle).toBeChecked();

  await toggle.click();
  await press(rehema, 'Ndiyo');
  await expect(toggle).not.toBeChecked();
  // Waits until the switch can be used again before Amina loads her page; she might otherwise
  // fetch the settings before the change is saved.
  await expect(toggle).toBeEnabled();
  await amina.goto('/dashboard');
  // Shows that the dashboard is drawn. Without it, the next check could pass on a page that has
  // not loaded yet.
  await expect(amina.getByRole('button', { name: 'Ujumbe' })).toBeVisible();
  await expect(entry).toBeHidden();
});

test('an editor finds the desks of the role, and no others', async ({ person }) => {
  const zawadi = await person('Zawadi', PHONES.zawadi);
  await openPanel(zawadi);
  await expect(zawadi.getByText('Mwanzo uko tayari')).toBeVisible();
  await press(zawadi, 'ZAIDI');
  await expect(zawadi.getByText('Hakuna vidhibiti vya kina kwa role hii')).toBeVisible();
  await press(zawadi, 'UJUMBE');
  // A desk the role does have, awaited first so that the missing one is not just slow to appear.
  await expect(zawadi.getByRole('button', { name: 'MIGOGORO' })).toBeVisible();
  await expect(zawadi.getByRole('button', { name: 'VIDHIBITI' })).toBeHidden();
});

test('a person is kept from ordering for a reason, which survives a refused save', async ({
  backend,
  person,
}) => {
  const rehema = await person('Rehema', PHONES.rehema);
  await openPanel(rehema);
  await press(rehema, 'COMMUNITY');
  await rehema.getByRole('button', { name: /^WATUMIAJI/ }).click();
  await press(rehema, 'DHIBITI ACCESS: Amina Mushi, +255712000001');
  await rehema.getByRole('switch', { name: 'ZUIA KUANZISHA ODA' }).click();
  // Saved without a reason on purpose: the block must be refused until one is given.
  await press(rehema, 'HIFADHI ACCESS');
  await expect(rehema.getByRole('alert')).toContainText('Sababu Inahitajika');
  await press(rehema, 'OK');
  // An open keyboard leaves a small phone this much.
  await rehema.setViewportSize({ width: 360, height: 350 });
  await rehema.getByLabel('Sababu ya Admin').fill('Udanganyifu');
  await expect(rehema.getByRole('heading', { name: 'Amina Mushi' })).toBeInViewport();
  // The whole button has to be in view, while for the heading any visible part is enough.
  await expect(rehema.getByRole('button', { name: 'HIFADHI ACCESS' })).toBeInViewport({ ratio: 1 });

  const path = '/accounts/admin/users/amina/activity-controls';
  // Two refusals are prepared, yet the second press succeeds, so the page has to repeat at least
  // one request by itself.
  await backend.control('POST', '/next', { method: 'PATCH', path, status: 503, times: 2 });
  await press(rehema, 'HIFADHI ACCESS');
  await press(rehema, 'OK');
  // The reason must still be in its field after the failure, since the next press sends it without
  // typing it again.
  await expect(rehema.getByLabel('Sababu ya Admin')).toHaveValue('Udanganyifu');
  await press(rehema, 'HIFADHI ACCESS');
  await expect(rehema.getByRole('alert')).toContainText('Access Imehifadhiwa');
  await press(rehema, 'OK');
  await expect(rehema.getByText('1 BLOCKED')).toBeVisible();
});

test('a course is removed with the authenticator code, and is gone for whoever looked at it', async ({
  backend,
  person,
}) => {
  const [rehema, juma] = await Promise.all([person('Rehema', PHONES.rehema), person('Juma', PHONES.juma)]);
  // Juma has the course open before it is removed, which makes his reload the real check.
  await juma.goto('/courses/details?courseId=upishi');
  await expect(juma.getByRole('button', { name: 'NUNUA SASA' })).toBeVisible();

  await openPanel(rehema);
  await openDesk(rehema, '/admin/shops/courses');
  await press(rehema, 'KAGUA: Upishi wa biashara ndogo');
  await rehema.getByLabel('Sababu ya uamuzi').fill('Masomo hayalingani na maelezo');
  // The first try carries no code and must be stopped with the request for MFA.
  await press(rehema, 'ONDOA');
  await expect(rehema.getByRole('alert')).toContainText('Hatua hii inahitaji MFA');
  await press(rehema, 'OK');
  // Fetched only now, just before it is used, because authenticator codes are valid for a short
  // time.
  const { code } = await backend.control<{ code: string }>('GET', '/authenticator/rehema');
  await rehema.getByLabel('Code ya authenticator').fill(code);
  await press(rehema, 'ONDOA');
  await expect(rehema.getByRole('alert')).toContainText('Course imeondolewa.');

  await juma.reload();
  await expect(juma.getByText('Course hii haipatikani kwa sasa.')).toBeVisible();
  await expect(juma.getByRole('button', { name: 'NUNUA SASA' })).toBeHidden();
});

test('what was done to the team is not told as failed because the answer got lost', async ({
  backend,
  person,
}) => {
  const rehema = await person('Rehema', PHONES.rehema);
  await openPanel(rehema);
  await openDesk(rehema, '/admin/admins');
  // Bound to one method, so a loss meant for hiring cannot be used up by the page reading the
  // list.
  const lose = (method: string) =>
    backend.control('POST', '/next', { method, path: '/admin/roles', lose: true });

  await rehema.getByRole('tab', { name: 'ONGEZA' }).click();
  await rehema.getByLabel('Namba ya simu').fill('0712000001');
  await rehema.getByLabel('Password ya Admin Panel').fill('siri ya amina');
  await rehema.getByLabel('Sababu').fill('Anaanza kazi kesho');
  await lose('POST');
  await press(rehema, 'AJIRI');
  // The answer never arrived, but the page must still find out that Amina was hired and say so.
  await dismiss(rehema, 'Admin ameajiriwa.');
  await expect(rehema.getByText('Amina Mushi')).toBeVisible();

  await rehema.getByRole('button', { name: /^ONDOA KAZINI: Amina Mushi/ }).click();
  // The dialog has to name the person about to be removed; it is then cancelled, so nobody leaves
  // the team here.
  await expect(rehema.getByRole('dialog')).toContainText('Amina Mushi');
  await press(rehema, 'GHAIRI');

  await rehema.getByRole('button', { name: /^PASSWORD YA PANEL: Rehema/ }).click();
  // The spaces at both ends are meant: the same text, spaces included, has to open the panel
  // afterwards.
  await rehema.getByRole('textbox', { name: 'Password ya Admin Panel' }).fill(' siri mpya ');
  await rehema.getByLabel('Sababu').fill('Ya zamani inajulikana');
  await lose('PATCH');
  // Needs the exact name, because the buttons in the list begin with the same words followed by a
  // person's name.
  await rehema.getByRole('button', { name: 'PASSWORD YA PANEL', exact: true }).click();
  // Changing her own password shuts the panel, so she has to unlock it with the new one.
  await rehema.waitForURL('**/admin/unlock');
  await rehema.getByRole('textbox', { name: 'Password ya Admin Panel' }).fill(' siri mpya ');
  await press(rehema, 'INGIA ADMIN PANEL');
  await rehema.waitForURL('**/admin');
});
