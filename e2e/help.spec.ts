/*
 * Plays both sides of the support desk in the browser: somebody asks for help on one page, and
 * Rehema answers or decides on another. Each person has a page of their own, so what one does must
 * reach the other through the service. Faults are queued with `backend.control` just before the
 * press that is to meet them, so the order of those lines matters. The alerts and fields show what
 * people are told, and two of the tests also read the stored records to see what was really kept.
 */
import type { Page } from '@playwright/test';

import { dismiss, expect, openDesk, openPanel, PHONES, press, signIn, test } from './support';

const field = (page: Page) => page.getByRole('textbox', { name: 'Ujumbe' });
/**
 * Takes the last button whatever its label, so callers need not know it. The click waits for an
 * alert to appear, so this also proves that one came.
 */
const closeAlert = (page: Page) => page.getByRole('alert').getByRole('button').last().click();

test('on a bad line a request with a screenshot becomes one ticket, which an agent works to its end', async ({
  backend,
  person,
}) => {
  const [amina, rehema] = await Promise.all([person('Amina', PHONES.amina), person('Rehema', PHONES.rehema)]);
  const lose = (path: string) =>
    backend.control('POST', '/next', { method: 'POST', path, lose: true, times: 2 });

  await amina.goto('/help');
  await press(amina, 'WASILIANA NA SUPPORT');
  await amina.getByLabel('Maelezo').fill('Pesa imekatwa mara mbili.');
  // Not awaited yet: the event fires during the press below, so waiting for it here would block
  // for ever, and listening only afterwards could miss it.
  const chooser = amina.waitForEvent('filechooser');
  await press(amina, 'AMBATANISHA SCREENSHOT');
  await (await chooser).setFiles('backend/pictures/phone.webp');
  // This label appears once a picture is attached. Sending before that could leave the picture
  // out.
  await expect(amina.getByRole('button', { name: 'BADILISHA' })).toBeVisible();

  // The ticket stands, but Amina has left, does not hear of it, and says more before she tries again.
  await lose('/support/cases');
  await press(amina, 'TUMA OMBI');
  await openDesk(amina, '/profile');
  await closeAlert(amina);
  await openDesk(amina, '/help');
  await press(amina, 'WASILIANA NA SUPPORT');
  // The form still holds the text of the request whose answer never came, so she can change it
  // instead of starting again.
  await expect(amina.getByLabel('Maelezo')).toHaveValue('Pesa imekatwa mara mbili.');
  await amina.getByLabel('Maelezo').fill('Pesa imekatwa mara mbili, jana jioni.');
  await press(amina, 'TUMA OMBI');
  await expect(amina.getByText('Ombi lako limepokelewa')).toBeVisible();

  await openPanel(rehema);
  await openDesk(rehema, '/admin/support');
  // The name of the row goes on with the newest message, and at this point that is the one about
  // the screenshot.
  await rehema.getByRole('button', { name: /^Payment, Screenshot ya tatizo/ }).click();
  await expect(rehema.getByRole('link', { name: /webp/ })).toBeVisible();
  await field(rehema).fill('Tumeona. Pesa inarudi leo.');
  await press(rehema, 'Tuma ujumbe');
  await expect(rehema.getByText('IMEJIBIWA').last()).toBeVisible();

  await amina
    .getByRole('button', { name: /^FUNGUA OMBI/ })
    .first()
    .click();
  await expect(amina.getByText('Tumeona. Pesa inarudi leo.')).toBeVisible();
  await field(amina).fill('Asante sana.');
  await press(amina, 'Tuma ujumbe');
  await expect(amina.getByText('Asante sana.')).toBeVisible();

  // What Amina is writing when the talk ends can still be copied.
  await field(amina).fill('Namba yangu ni 0712000001.');
  // Two presses: the first opens the question, the second confirms it.
  await press(rehema, 'Maliza Mazungumzo');
  await press(rehema, 'End Session');
  await expect(rehema.getByText('Asante sana.', { exact: true })).toBeVisible();
  await closeAlert(rehema);
  await expect(field(rehema)).toBeHidden();
  // Nobody reloads Amina's page, which has to find out by itself that the talk is over, hence the
  // long timeout.
  await expect(field(amina)).toBeHidden({ timeout: 15_000 });
  // The field has gone, so the text must now stand on the page itself. It was never sent, and is
  // missing from the messages expected below.
  await expect(amina.getByText('Namba yangu ni 0712000001.')).toBeVisible();

  // Newest first, with the dates compared as text. Without any ticket `ticket` is undefined, the
  // list below comes out empty and the comparison fails.
  const [ticket] = (await backend.records<{ id: string; userId: string; createdAt: string }>('support_cases'))
    .filter(({ userId }) => userId === 'amina')
    .sort((one, other) => (one.createdAt < other.createdAt ? 1 : -1));
  const messages = await backend.records<{ caseId: string; message: string }>('support_messages');
  // The first wording stands once although it was sent again, and the changed wording joins the
  // same ticket as a message of its own. A second ticket would split this list.
  expect(messages.filter(({ caseId }) => caseId === ticket?.id).map(({ message }) => message)).toEqual([
    'Pesa imekatwa mara mbili.',
    'Pesa imekatwa mara mbili, jana jioni.',
    'Screenshot ya tatizo.',
    'Tumeona. Pesa inarudi leo.',
    'Asante sana.',
  ]);
});

test('a ticket whose screenshot stayed behind takes no other request in', async ({ backend, person }) => {
  const amina = await person('Amina', PHONES.amina);
  // Checks that the form is empty before filling it, which is how the second call proves that
  // nothing of the first request was left over. It returns right after the press, so the caller
  // chooses whether to wait for the outcome or to leave.
  const ask = async (problem: string) => {
    await openDesk(amina, '/help');
    await press(amina, 'WASILIANA NA SUPPORT');
    await expect(amina.getByLabel('Maelezo')).toHaveValue('');
    await amina.getByLabel('Maelezo').fill(problem);
    const chooser = amina.waitForEvent('filechooser');
    await press(amina, 'AMBATANISHA SCREENSHOT');
    await (await chooser).setFiles('backend/pictures/phone.webp');
    await expect(amina.getByRole('button', { name: 'BADILISHA' })).toBeVisible();
    await press(amina, 'TUMA OMBI');
  };
  // The path ends in a slash to aim at requests below an existing ticket: the ticket itself is
  // made, and what is sent after it fails with 503.
  const failUpload = (delayMs: number) =>
    backend.control('POST', '/next', { method: 'POST', path: '/support/cases/', status: 503, delayMs });

  await failUpload(0);
  await ask('Pesa imekatwa mara mbili.');
  await dismiss(amina, 'Screenshot bado ipo hapa');
  // Closing the form keeps only what the ticket does not have yet. The text with the receipt
  // differs from what was sent, so it is there on reopening; the text equal to the sent one is
  // dropped and the field comes back empty. The empty case must come last, because the next `ask`
  // expects an empty field.
  for (const [written, kept] of [
    ['Pesa imekatwa mara mbili. Risiti ni SLN4.', 'Pesa imekatwa mara mbili. Risiti ni SLN4.'],
    ['Pesa imekatwa mara mbili.', ''],
  ] as const) {
    await amina.getByLabel('Maelezo').fill(written);
    await press(amina, 'FUNGA FOMU');
    await press(amina, 'WASILIANA NA SUPPORT');
    await expect(amina.getByLabel('Maelezo')).toHaveValue(kept);
  }
  await openDesk(amina, '/profile');

  // Whoever does not wait for the end hears of it elsewhere.
  await failUpload(1000);
  await ask('Muuzaji hajibu.');
  await openDesk(amina, '/profile');
  await dismiss(amina, 'Screenshot haijatumwa');

  const tickets = await backend.records<{ userId: string; lastMessage: string }>('support_cases');
  const told = tickets.filter(({ userId }) => userId === 'amina').map(({ lastMessage }) => lastMessage);
  // Only the last two count, as she may have older tickets. The first still ends with the sent
  // wording, so neither the draft about the receipt nor the second request went into it.
  expect(told.slice(-2)).toEqual(['Pesa imekatwa mara mbili.', 'Muuzaji hajibu.']);
});

test('whoever asked the assistant about a forgotten PIN writes to support about that', async ({ person }) => {
  // Without a phone number she is not signed in, which is the state in which a PIN is forgotten.
  const stranger = await person('Amina');
  await stranger.goto('/help/assistant?mode=prelogin');
  await press(stranger, 'Nimesahau PIN');
  await press(stranger, 'Ongea na support agent');
  await press(stranger, 'ENDELEA NA SUPPORT');
  // The topic chosen in the assistant is already selected in the form, without her picking it
  // again.
  await expect(stranger.getByRole('radio', { name: 'Nimesahau PIN' })).toBeChecked();
});

test('somebody who lost phone and numbers gets back in, once an administrator has made sure of them', async ({
  backend,
  person,
}) => {
  // `stranger` and `stolen` stand for the same account: one page is Amina without her phone, the
  // other is that phone, still signed in with her number.
  const [stranger, rehema, stolen] = await Promise.all([
    person('Amina'),
    person('Rehema', PHONES.rehema),
    person('the thief', PHONES.amina),
  ]);
  const loseAnswer = (path: string) => backend.control('POST', '/next', { method: 'POST', path, lose: true });
  await stranger.goto('/help/public-support');
  await stranger.getByRole('radio', { name: 'Sina access na namba zangu' }).click();
  await stranger.getByLabel('Namba kuu ya zamani').fill('0712000001');
  await stranger.getByLabel('Namba mpya').fill('0755900100');
  await stranger.getByLabel('Jina *').fill('Amina Mushi');
  // A password in the description gets the request refused before it becomes a ticket. The other
  // fields keep their values, so only this one is filled in again.
  await stranger.getByLabel('Maelezo ya Tatizo').fill('Nimeibiwa simu, password ni maua');
  await press(stranger, 'TUMA UJUMBE');
  await expect(stranger.getByRole('alert')).toContainText('Ondoa taarifa za siri');
  await closeAlert(stranger);
  await stranger.getByLabel('Maelezo ya Tatizo').fill('Nimeibiwa simu na laini zote mbili.');
  await loseAnswer('/support/public/cases');
  await press(stranger, 'TUMA UJUMBE');

  // The form is sent once and its first answer is lost, yet the next step has to open without
  // another press.
  await press(stranger, 'ENDELEA NA ACCOUNT RECOVERY');
  await stranger.getByLabel('PIN mpya ya tarakimu 4').fill('4821');
  await stranger.getByLabel('Thibitisha PIN mpya').fill('4821');
  // Too early, as nobody has approved anything. The new PIN stays in its fields, and the later
  // presses of the same button rely on that.
  await press(stranger, 'KAMILISHA RECOVERY');
  await expect(stranger.getByRole('alert')).toContainText('Recovery haijakamilika');
  await closeAlert(stranger);

  await openPanel(rehema);
  await openDesk(rehema, '/admin/prelogin-support');
  // The number typed as 0712000001 is listed in its international form, with the new number after
  // the arrow. The plus is escaped because it has a meaning in a pattern.
  await rehema.getByRole('button', { name: /^Sina access na namba zangu.*\+255712000001 → / }).click();
  await rehema.getByRole('tab', { name: 'UREJESHAJI WA AKAUNTI' }).click();
  // The account was found from the old number alone; she never gave its id.
  await expect(rehema.getByLabel('Canonical Account ID')).toHaveValue('amina');
  await rehema.getByLabel('Uhakiki wa utambulisho').fill('Muamala wa mwisho, NIDA');
  await rehema.getByLabel('Sababu ya uamuzi').fill('Amejibu maswali yote.');
  // What a colleague has turned down is not approved from a page that still shows it as open.
  const ticket = (await backend.records<{ id: string; newPhone?: string }>('prelogin_cases')).find(
    ({ newPhone }) => newPhone === '+255755900100',
  );
  // Changes the record behind the back of the open page, which goes on offering approval.
  await backend.control('PATCH', `/documents/prelogin_cases/${ticket?.id}`, {
    recoveryState: 'RECOVERY_REJECTED',
  });
  await press(rehema, 'IDHINISHA RECOVERY');
  await press(rehema, 'THIBITISHA');
  await expect(rehema.getByRole('alert')).toContainText('Uamuzi wa ombi hili umebadilika');
  await closeAlert(rehema);
  await loseAnswer('/phone-aliases/admin/recovery');
  // After the refusal the same buttons work, now as a decision made with the colleague's in view.
  // The lost answer must not keep Rehema from hearing that it was saved.
  await press(rehema, 'IDHINISHA RECOVERY');
  await press(rehema, 'THIBITISHA');
  await expect(rehema.getByRole('alert')).toContainText('Ukaguzi wa recovery umehifadhiwa');

  // Amina may still hold a phone that is signed in, and has a day to object.
  await press(stranger, 'KAMILISHA RECOVERY');
  await expect(stranger.getByRole('alert')).toContainText('baada ya saa 24');
  await closeAlert(stranger);
  // Moves the clock of the service, not that of the browser: 24 × 3,600,000 ms is exactly the day
  // she has to wait.
  await backend.control('POST', '/clock', { advanceMs: 24 * 3600_000 });
  await loseAnswer('/pin-auth/recovery/complete');
  await press(stranger, 'KAMILISHA RECOVERY');
  await press(stranger, 'RUDI KWENYE LOGIN');
  // Completing the recovery ended the session on the old phone, which shows as soon as it asks the
  // service again.
  await stolen.reload();
  await dismiss(stolen, 'Muda wako wa kuingia umeisha');
  // Had it been the other way round, a new account would keep its owner from getting back the old one.
  await stolen.getByRole('textbox').fill('0712000001');
  await press(stolen, 'ENDELEA');
  await expect(stolen.getByRole('alert')).toContainText('Akaunti hiyo imehamia kwenye namba nyingine');
  // The new number and the new PIN open the old account, whereas the old number was turned away
  // just above.
  await signIn(stranger, '+255755900100', '4821');
  await expect(stranger).toHaveURL(/dashboard/);
});

test('a start key that may have been replaced is no longer shown as the valid one', async ({
  backend,
  person,
}) => {
  const rehema = await person('Rehema', PHONES.rehema);
  // One pattern fits both making and replacing a key. The search is limited to the dialog because
  // the button that opened it ends in the same words.
  const confirm = () =>
    rehema
      .getByRole('dialog')
      .getByRole('button', { name: /START KEY$/ })
      .click();
  await openPanel(rehema);
  await openDesk(rehema, '/admin/prelogin-support');
  await rehema.getByRole('button', { name: /^Nimesahau PIN/ }).click();
  await rehema.getByRole('tab', { name: 'PIN RECOVERY' }).click();
  await rehema.getByLabel('Uhakiki wa utambulisho').fill('Muamala wa mwisho, NIDA');
  await rehema.getByLabel('Sababu ya kutengeneza').fill('Amejibu maswali yote.');
  await press(rehema, 'TENGENEZA START KEY');
  await confirm();
  // A locator, not a stored value: it looks for any text of exactly four digits each time, so it
  // also finds a key that has taken the place of the first.
  const key = rehema.getByText(/^\d{4}$/);
  await expect(key).toBeVisible();

  // Closing the alert waits until the outcome has been told, so the check that follows a call does
  // not look at the key too early.
  const rotate = async (fault: object) => {
    await backend.control('POST', '/next', {
      method: 'POST',
      path: '/phone-aliases/admin/start-key',
      ...fault,
    });
    await press(rehema, 'BADILISHA START KEY');
    await confirm();
    await closeAlert(rehema);
  };
  // It was refused, or never carried out: the key still opens the account.
  await rotate({ status: 409, body: { message: 'Ticket hii imefungwa.', code: 'CASE_CLOSED' } });
  await expect(key).toBeVisible();
  await rotate({ status: 503, body: {} });
  await expect(key).toBeVisible();
  // Without an answer nobody can tell whether the old key still holds, so the page must stop
  // showing it.
  await rotate({ lose: true });
  await expect(key).toBeHidden();
});
