/*
 * Drives chats between buyers and sellers in browser pages: lost answers, voice notes, reading
 * back, unread messages, and an enquiry that turns into an order. Where a test needs a past or
 * somebody on the other side, a client writes to the service directly instead of through a page.
 * Rules queued with `/next` make the line bad and must be in place before the action they are
 * meant for. Stored records and the list of calls settle what a screen can't show, such as whether
 * something was sent twice.
 */
import type { Page } from '@playwright/test';

import { createClient } from '../backend/testClient';
import { chromiumHere } from '../scripts/chromium';

import { dismiss, expect, PHONES, press, test, type LocalBackend } from './support';

/**
 * Without `/api`, as the backend's control takes it; the client below puts `/api` in front.
 */
const CHAT = '/chats/transactions/VMDEMO001';
const openChat = (page: Page) => page.goto('/chat/transaction?transactionId=VMDEMO001');
const field = (page: Page) => page.getByRole('textbox', { name: 'Ujumbe' });

// The browser plays a beep into a microphone that everybody may use.
test.use({
  launchOptions: {
    executablePath: chromiumHere(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

/** The next message is written down, but its sender does not hear of it, not even when the app asks again. */
const loseAnswers = (backend: LocalBackend) =>
  backend.control('POST', '/next', { method: 'POST', path: `${CHAT}/messages`, lose: true, times: 2 });

const closeAlert = (page: Page) => page.getByRole('alert').getByRole('button').click();

test('on a bad line every text and picture arrives once', async ({ backend, person }) => {
  const [amina, baraka] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);
  await Promise.all([openChat(amina), openChat(baraka)]);

  // Both answers are lost although the text is stored. The draft must stay in the field, and
  // sending it again must not store it a second time.
  await loseAnswers(backend);
  await field(amina).fill('Umetuma?');
  await press(amina, 'Tuma ujumbe');
  await closeAlert(amina);
  await expect(field(amina)).toHaveValue('Umetuma?');
  await press(amina, 'Tuma ujumbe');
  await expect(field(amina)).toHaveValue('');

  // The wait begins before the press, since an event that comes before anybody waits for it is
  // missed.
  const chooser = baraka.waitForEvent('filechooser');
  await press(baraka, 'Ambatisha faili');
  await (await chooser).setFiles('backend/pictures/phone.webp');
  await baraka.getByLabel('Maelezo ya picha').fill('Hii hapa');
  await loseAnswers(backend);
  await press(baraka, 'Tuma picha');
  await closeAlert(baraka);
  // The second press must make do with the picture that has already been uploaded: the check at
  // the end allows a single upload for both tries.
  await press(baraka, 'Tuma picha');
  await expect(amina.getByRole('link', { name: 'Picha' })).toBeVisible();

  const written = await backend.records<{ chatId: string; body: string; attachmentType?: string }>(
    'chat_messages',
  );
  // The chat has two messages before the test begins; what follows them was written here.
  const said = written.filter(({ chatId }) => chatId === 'VMDEMO001').slice(2);
  expect(said.map(({ body, attachmentType = 'text' }) => `${attachmentType} ${body}`)).toEqual([
    'text Umetuma?',
    'image Hii hapa',
  ]);
  const { calls } = await backend.control<{ calls: { path: string }[] }>('GET', '/calls');
  expect(calls.filter(({ path }) => path.startsWith('/cloud/file-upload/chat_media'))).toHaveLength(1);
});

test('a voice note is heard before it is sent, and leaving a chat turns the microphone off', async ({
  person,
}) => {
  const amina = await person('Amina', PHONES.amina);
  // Runs in the page before the app's own scripts, so it has to be added before the first `goto`.
  // It wraps `getUserMedia` to remember the tracks handed out, and `microphones()` counts those
  // that have not been stopped.
  await amina.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    Object.assign(window, {
      microphones: () => tracks.filter(({ readyState }) => readyState === 'live').length,
    });
    // Bound to its owner, because the browser refuses this method when it is called on its own.
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wish) => {
      const stream = await open(wish);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  const microphones = () => amina.evaluate('microphones()');
  // Waits for the first second to pass, so that there is something to hear, and checks that one
  // microphone is on.
  const record = async () => {
    await press(amina, 'Anza kurekodi');
    await expect(amina.getByText('0:01 / 1:30')).toBeVisible();
    expect(await microphones()).toBe(1);
  };
  const hear = async () => {
    await press(amina, 'Cheza');
    await expect(amina.getByRole('button', { name: 'Simamisha' })).toBeVisible();
    // It ends, and can be heard again.
    await expect(amina.getByRole('button', { name: 'Cheza' })).toBeVisible();
  };

  await amina.goto('/messages');
  await amina
    .getByRole('button', { name: /Baraka/ })
    .first()
    .click();
  await record();
  await press(amina, 'Maliza kurekodi');
  await hear();
  await press(amina, 'Tuma ujumbe');
  await expect(amina.getByText('User Voice Message')).toBeVisible();
  await hear();

  await record();
  await press(amina, 'Rudi');
  // Asked repeatedly, because the track may end a moment after the press.
  await expect.poll(microphones).toBe(0);
});

test('whoever reads back keeps the place, and comes to the first message', async ({ backend, person }) => {
  const client = createClient(backend.url);
  const { headers } = await client.signIn(PHONES.baraka);
  const write = (body: string) => client.call('POST', `/api${CHAT}/messages`, { body }, headers);
  // Awaiting one message before the next keeps the numbers in order.
  for (let number = 1; number <= 70; number += 1) await write(`Ujumbe ${number}.`);

  const amina = await person('Amina', PHONES.amina);
  await openChat(amina);
  await expect(amina.getByText('Ujumbe 70.')).toBeInViewport();
  // The wheel turns whatever lies under the pointer, so the pointer must rest on the messages.
  await amina.getByText('Ujumbe 70.').hover();
  const older = amina.getByRole('button', { name: 'PAKIA UJUMBE WA ZAMANI' });
  // Scrolls up in steps of 2,000 pixels until the goal is in view. The short timeout lets the next
  // step follow quickly when it is not.
  const readBackTo = async (goal: typeof older) => {
    await expect(async () => {
      await amina.mouse.wheel(0, -2_000);
      await expect(goal).toBeInViewport({ timeout: 200 });
    }).toPass();
  };
  await readBackTo(older);
  await older.click();
  await expect(older).toBeHidden();
  await write('Habari mpya');
  // It has to arrive, but not to be in view: the reader is far above it.
  await expect(amina.getByText('Habari mpya', { exact: true })).toBeAttached();
  // Messages 11 to 70 are the newest sixty. Number 11 must stay in view although older ones were
  // added above it and a new one below.
  await expect(amina.getByText('Ujumbe 11.')).toBeInViewport();
  await readBackTo(amina.getByText('Habari Baraka, redio'));
});

test('what has not arrived yet when somebody goes back stays unread', async ({ backend, person }) => {
  const client = createClient(backend.url);
  const { headers } = await client.signIn(PHONES.amina);
  const baraka = await person('Baraka', PHONES.baraka);
  await baraka.goto('/messages');
  const talk = baraka.getByRole('button', { name: /^Mteja: Amina/ }).first();
  // Waits until the first visit has been marked as read; otherwise that call could still come in
  // after the new message and mark it too.
  await Promise.all([baraka.waitForResponse(/VMDEMO001\/read$/), talk.click()]);
  await press(baraka, 'Rudi');
  await client.call('POST', `/api${CHAT}/messages`, { body: 'Tuma leo' }, headers);

  // The service has given the message out, but the line is slow.
  let given = () => {};
  // Hands its `resolve` out to `given`, so that the route handler can tell the test when the
  // service has answered.
  const isGiven = new Promise<void>((resolve) => (given = resolve));
  // The request reaches the service, but the handler does not pass the answer on, so the page goes
  // on waiting for its messages.
  await baraka.route(/VMDEMO001\/messages/, async (route) => {
    await route.fetch();
    given();
  });
  // The wait of 1,000 ms below outlasts this delay of 500 ms. A call that marks the chat as read
  // too early would have taken effect before the notification is looked at.
  await backend.control('POST', '/next', { method: 'POST', path: `${CHAT}/read`, delayMs: 500 });
  await talk.click();
  await isGiven;
  await baraka.waitForTimeout(1_000);
  await baraka.goBack();
  const told = await backend.records<{ message: string; read: boolean }>('notifications');
  expect(told.at(-1)).toMatchObject({ message: 'Mteja “Amina Mushi” ameandika: “Tuma leo”', read: false });
});

test('an enquiry becomes an order, and is found again from its chat', async ({ backend, person }) => {
  const amina = await person('Amina', PHONES.amina);
  await amina.goto('/chat/product-enquiry?conversationId=enquiry-basket-amina');
  await press(amina, 'ENDELEA NA ODA');
  const name = amina.getByRole('textbox', { name: 'Jina la Bidhaa' });
  await expect(name).toHaveValue('Kikapu cha mkono');
  // Five pieces at a price of their own are typed, for the same seller.
  await press(amina, 'Mmekubaliana bei au idadi nyingine? Andika muamala mwenyewe.');
  // The product's name is gone while the seller stays chosen, so a deal of one's own starts from
  // there.
  await expect(name).toHaveValue('');
  await expect(amina.getByRole('button', { name: /^Neema Kimaro/ })).toBeVisible();
  await name.fill('Vikapu vitano');
  await amina.getByRole('textbox', { name: 'Kiasi (TZS)' }).fill('70000');
  await press(amina, 'ENDELEA');
  await expect(amina).toHaveURL(/review/);

  await press(amina, 'FANYA MALIPO');
  await press(amina, 'TANZANIA');
  await press(amina, 'M-Pesa');
  await amina.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  // Set before the payment is sent, since it decides how that payment ends.
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  await amina.getByRole('button', { name: /^LIPA TZS/ }).click();
  await press(amina, 'Endelea Kulipa');
  await expect(amina.getByRole('heading', { name: 'MALIPO YAMELINDWA', exact: true })).toBeVisible();

  // The way back leads to the talk about the order, not to where it would be ordered again.
  await amina.goBack();
  await expect(amina).toHaveURL(/\/chat\/transaction/);
  // Whoever listens hears the first message of a talk, too.
  await expect(amina.getByText('Hakuna ujumbe bado')).toBeVisible();
  const client = createClient(backend.url);
  const { headers } = await client.signIn(PHONES.neema);
  const transactionId = new URL(amina.url()).searchParams.get('transactionId');
  const asked = `/api/chats/transactions/${transactionId}/messages`;
  await client.call('POST', asked, { body: 'Unaishi wapi?' }, headers);
  // Attached is enough: an announcement for those who listen need not be visible.
  await expect(amina.getByRole('status').getByText(/: Unaishi wapi\?$/)).toBeAttached();
  await press(amina, 'ANGALIA PRODUCT ENQUIRY YA AWALI');
  await expect(amina.getByText('Kipo kimoja cha bluu')).toBeVisible();
  await expect(amina.getByText('TZS 70,000', { exact: true }).last()).toBeVisible();
  // Nobody is asked to order what is paid for, or told that it is not protected.
  await expect(amina.getByRole('button', { name: 'ANGALIA CHAT YA MUAMALA' })).toBeVisible();
  await expect(amina.getByText(/BADO SI MUAMALA/)).toBeHidden();
  // With the paid order completed, the enquiry offers to order again, which the next steps rely
  // on.
  await backend.control('PATCH', `/documents/transactions/${transactionId}`, { status: 'completed' });

  // Wholesale takes a quantity, which the product's own page asks for.
  const { shopId } = await backend.control('GET', '/documents/products/basket');
  await backend.control('PATCH', `/documents/shops/${shopId}`, { storeType: 'WHOLESALE' });
  // The lowest tier begins at the minimum of four pieces, so these tiers hold no price for a
  // single one.
  const byFours = {
    wholesaleMoq: 4,
    stock: 90,
    wholesalePriceTiers: [{ minQuantity: 4, unitPrice: 15_000 }],
  };
  await backend.control('PATCH', '/documents/products/basket', byFours);
  // The lookup of the product fails once. The alert must leave the button usable, so that a second
  // press gets through.
  await backend.control('POST', '/next', { path: '/shops/products/basket', status: 503 });
  await press(amina, 'ENDELEA NA ODA');
  await dismiss(amina, 'Imeshindikana');
  await press(amina, 'ENDELEA NA ODA');
  await expect(amina).toHaveURL(/product-details\?productId=basket/);
  await press(amina, 'NUNUA SASA');
  await expect(amina.getByRole('button', { name: /^Mmekubaliana bei au idadi nyingine/ })).toBeVisible();
});
