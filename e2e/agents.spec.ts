/*
 * Plays four stories about delivery agents in browser pages against a local backend: a parcel's
 * whole way, a job that expires, a registration in the field, and the giving and taking of the
 * agent's role. The people of a story have pages of their own, so what one does must reach the
 * others through the backend. Failures are queued with `/next` before the press that is to meet
 * them; documents are read or patched directly to check or bring about a state.
 */
import { dismiss, expect, PHONES, pinField, press, test, openDesk, openPanel } from './support';

const NEEMA = '+255712000004';
const JOB = 'DLEMO005';

/** A picture of one colour, as a phone's camera would name it. */
const PHOTO = {
  name: 'mzigo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a parcel goes from the seller through the agent to the buyer, over a bad line', async ({
  backend,
  person,
}) => {
  const [amina, baraka, juma] = await Promise.all([
    person('Amina', PHONES.amina),
    person('Baraka', PHONES.baraka),
    person('Juma', PHONES.juma),
  ]);
  // Baraka watches the parcel from his side.
  await baraka.goto('/notifications');
  await baraka.getByText('kwa ajili ya “Jiko la gesi”').first().click();

  await juma.goto('/agent');
  await juma.getByRole('button', { name: /^KAZI MPYA, 1/ }).click();
  await juma.getByRole('button', { name: /^Jiko la gesi/ }).click();
  await juma.getByLabel('Nauli ya Delivery (TZS)').fill('7,500');
  const chooser = juma.waitForEvent('filechooser');
  await press(juma, '📷 WEKA PICHA YA MZIGO');
  await press(juma, 'CHAGUA PICHA');
  await (await chooser).setFiles(PHOTO);
  await press(juma, '2 Days');

  // The first try fails after the photo has arrived; of the second, the answer gets lost.
  const pickup = `/deliveries/${JOB}/pickup`;
  // The path of the authorization begins with that of the pickup. This rule of 1 ms delay is
  // queued ahead of the failing one, to be used up by the authorization, so that the failure is
  // left for the pickup itself.
  const letThrough = { method: 'POST', path: `${pickup}-authorization`, delayMs: 1 };
  await backend.control('POST', '/next', letThrough);
  // Covers two requests, so that a repeat which the app makes by itself fails too and the alert
  // appears.
  await backend.control('POST', '/next', { method: 'POST', path: pickup, status: 503, times: 2 });
  await press(juma, 'NIMESHACHUKUA MZIGO');
  await press(juma, 'NDIYO');
  await juma.getByRole('alert').getByRole('button').click();
  // The form has to survive the failure: the fare typed as 7,500 is still there, as plain digits.
  await expect(juma.getByLabel('Nauli ya Delivery (TZS)')).toHaveValue('7500');
  await backend.control('POST', '/next', letThrough);
  // Now the pickup is carried out and its answer dropped. Nobody presses again after the
  // confirmation, so the app must find out by itself that the parcel counts as picked up.
  await backend.control('POST', '/next', { method: 'POST', path: pickup, lose: true });
  await press(juma, 'NIMESHACHUKUA MZIGO');
  await press(juma, 'NDIYO');
  await expect(juma.getByRole('heading', { name: 'Ipo Njiani' })).toBeVisible();
  await juma.getByRole('button', { name: /^Jiko la gesi/ }).click();
  // The agent is shown the fare less a tenth: 7,500 - 750 = 6,750.
  await expect(juma.getByText('TZS 6,750')).toBeVisible();
  const files = await backend.records<{ id: string }>('files');
  // Two tries and a lost answer must leave one photo under this job, not one per try.
  expect(files.filter(({ id }) => id.startsWith(`deliveries/${JOB}/`))).toHaveLength(1);

  await expect(baraka).toHaveURL(/\/seller\/waiting$/);
  await amina.getByRole('status').getByText('Jiko la gesi').click();

  // On the way, the phone ends the app where there is no network.
  await juma.context().route('**/api/**', (route) => route.abort());
  // The requests that fail are those with `/api/` in their address, so the page itself still
  // loads. What it then shows of the job has to come from what the phone has kept.
  await juma.reload();
  await dismiss(juma, 'Mtandao haupatikani');
  await juma.getByRole('button', { name: /^Ipo Njiani/i }).click();
  await juma.getByRole('button', { name: /^Jiko la gesi/ }).click();
  await expect(juma.getByText('Dodoma Mjini')).toBeVisible();
  await juma.context().unroute('**/api/**');

  await press(amina, 'THIBITISHA KUPOKEA');
  await press(amina, 'THIBITISHA');
  await expect(amina).toHaveURL(/\/completed$/);
  // The buyer's page has reached its end by now, so this refresh asks after the confirmation has
  // gone through.
  await press(juma, 'Onyesha upya');
  await expect(juma.getByText('DELIVERED', { exact: true })).toBeVisible();
});

test('an agent who lets the time run out loses the job, and the seller can send the parcel alone', async ({
  backend,
  person,
}) => {
  const [juma, baraka] = await Promise.all([person('Juma', PHONES.juma), person('Baraka', PHONES.baraka)]);
  // Installed before the page loads, so that its timers and dates run on the clock that is put
  // three hours ahead below.
  await juma.clock.install();
  await juma.goto('/agent');
  await juma.getByRole('button', { name: /^KAZI MPYA, 1/ }).click();
  await juma.getByRole('button', { name: /^Jiko la gesi/ }).click();

  // He may have the parcel, and no network to say so.
  await juma.context().route('**/api/**', (route) => route.abort());
  // The time runs out on the phone alone. Without word from the service the job must stay in view,
  // with a number to call, instead of vanishing from the agent's screen.
  await juma.clock.fastForward('03:00:00');
  await dismiss(juma, 'Mtandao haupatikani');
  await expect(juma.getByText('mpigie +255712000002')).toBeVisible();
  await expect(juma.getByText('Dodoma Mjini')).toBeVisible();
  await juma.context().unroute('**/api/**');

  // The installed clock moves time in the browser and not in the backend, so the job is expired
  // there separately.
  await backend.control('POST', `/deliveries/${JOB}`, { move: 'expire' });
  await juma
    .getByRole('alert')
    .getByText(/kurudishwa kwa seller.* mpigie \+255712000002/)
    .waitFor();
  await juma.getByRole('alert').getByRole('button').click();
  await expect(juma.getByText('Hakuna kazi mpya')).toBeVisible();

  // The notice leads to the search for another agent, and there is none to be had.
  await backend.control('PATCH', '/documents/settings/service_controls', { vumaroDeliveryEnabled: false });
  await baraka.goto('/notifications');
  await baraka.getByText('Agent hajachukua mzigo').first().click();
  await press(baraka, 'CHAGUA AGENT MWINGINE');
  await baraka.getByRole('alert').getByRole('button', { name: 'TUMA MWENYEWE' }).click();
  await press(baraka, 'Bidhaa za Kushikika');
  await press(baraka, 'NITATUMA MWENYEWE');
  await baraka.getByLabel('Kampuni / Njia ya Usafirishaji').fill('Basi la Shabiby');
  await baraka.getByLabel('Namba ya Ufuatiliaji / Kumbukumbu').fill('SB-77');
  await press(baraka, 'NIMETUMA TAYARI');
  await press(baraka, 'Thibitisha Kutuma');
  await expect(baraka).toHaveURL(/\/seller\/waiting$/);

  // The deal tells who has sent the parcel, not who was asked to.
  await backend.control('PATCH', '/documents/transactions/VMDEMO005', {
    status: 'refunded',
    deliveryStatus: 'rejected',
  });
  await baraka.goto('/activity');
  await baraka.getByRole('button', { name: /^Jiko la gesi/ }).click();
  await expect(baraka.getByText('DELIVERY YA MUUZAJI')).toBeVisible();
});

test('a person registered in the field gets in with the start PIN, and to nothing before an own one', async ({
  backend,
  person,
}) => {
  const neema = await person('Neema', NEEMA);
  await neema.goto('/registration-agent');
  await press(neema, 'SAJILI USER / BIASHARA');
  await neema.getByLabel('Jina Kamili').fill('Zuhura Ally');
  await neema.getByLabel('Namba ya Simu').fill('0713 555 666');
  // The registration goes through but its answer is lost. The PIN must still appear without a
  // second press.
  await backend.control('POST', '/next', { method: 'POST', path: '/agent-registration/mvp', lose: true });
  await press(neema, 'SAJILI');
  const pin = (await neema.getByText(/^\d{4}$/).textContent()) ?? '';
  await press(neema, 'Rudi');
  await expect(neema.getByLabel('PENDING: 2')).toBeVisible();

  const zuhura = await person('Zuhura');
  await zuhura.goto('/auth/login');
  // The number goes in without the spaces it was registered with; both spellings must lead to the
  // same account.
  await zuhura.getByRole('textbox').fill('0713555666');
  await press(zuhura, 'ENDELEA');
  await zuhura.waitForURL('**/auth/pin?**');
  await pinField(zuhura).fill(pin);
  await press(zuhura, 'INGIA');
  // The start PIN leads to this form and not to the dashboard, which opens after a new PIN has
  // been typed twice.
  await zuhura.getByLabel('PIN mpya', { exact: true }).fill('2468');
  await zuhura.getByLabel('Thibitisha PIN mpya').fill('2468');
  await press(zuhura, 'WEKA PIN NA ENDELEA');
  await press(zuhura, 'ENDELEA');
  await zuhura.waitForURL('**/dashboard');
});

test('an administrator appoints an agent, who then works, and takes the role away again', async ({
  backend,
  person,
}) => {
  const rehema = await person('Rehema', PHONES.rehema);
  await openPanel(rehema);
  await openDesk(rehema, '/admin/agents');
  await rehema.getByLabel('Namba ya Simu').fill('0712 000 005');
  await rehema.getByLabel('Maeneo ya Huduma').fill('Mbezi, Kibamba');
  await press(rehema, 'SAJILI DELIVERY AGENT');
  await rehema.getByRole('alert').getByText('Emmanuel Massawe sasa ana role').waitFor();
  await rehema.getByRole('alert').getByRole('button').click();
  await expect(rehema.getByText('Delivery Agents (3)')).toBeVisible();
  expect(await backend.control('GET', '/documents/users/emmanuel')).toMatchObject({ role: 'agent' });

  await rehema.getByRole('button', { name: 'ONDOA ROLE: Emmanuel Massawe' }).click();
  await press(rehema, 'ONDOA ROLE');
  await expect(rehema.getByText('Delivery Agents (2)')).toBeVisible();
  // Taking the role away turns the person back into a plain `user`; the document itself stays.
  expect(await backend.control('GET', '/documents/users/emmanuel')).toMatchObject({ role: 'user' });
});
