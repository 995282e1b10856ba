/*
 * Tests the chats over HTTP against one backend that is started once and reset before each test.
 * People act through their own signed-in headers, while the control routes change stored documents
 * directly to bring about states such as a cancelled deal or a deleted account. Most checks
 * compare what one person writes with what the other then sees as messages, unread marks and
 * notifications. Two kinds of chat occur: that of a transaction, and an enquiry about a product
 * before anybody has bought it.
 */
import type { ChatConversation, ChatMessage } from '@/api/chats';

import type { NotificationRecord } from '../core/notify';
import type { Backend } from '../server';
import { startForTest, type TestClient } from '../testClient';

const PEOPLE = ['amina', 'baraka', 'grace', 'neema', 'zawadi'] as const;
type Person = (typeof PEOPLE)[number];

const CHAT = '/chats/transactions/VMDEMO001';

let backend: Backend;
let client: TestClient;
/**
 * Kept across tests, because the reset reaches the backend and not this variable. A test that
 * replaces somebody's headers has to put them back.
 */
let headers: Record<Person, Record<string, string>>;

beforeAll(async () => {
  // The client is split off, and the rest, which includes close, stays in backend for afterAll.
  ({ client, ...backend } = await startForTest());
  headers = await client.signInAll(PEOPLE);
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * With a key, a repeated request counts as the same message. Several tests pass the text itself as
 * the key, so that different texts stay different messages.
 */
const as = (person: Person, method: string, path: string, body?: object, key?: string) =>
  client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });

test('a repeated message is written once; it tells the other side and is unread there until they look', async () => {
  // Clears what the demo data left unread, so that the single notice counted below can come only
  // from this message.
  await as('baraka', 'POST', `${CHAT}/read`);
  const send = () => as('amina', 'POST', `${CHAT}/messages`, { body: 'Nambari yangu ni 0712 345 678' }, 'k1');
  // The sends run one after the other with the same key, so the second must repeat the answer of
  // the first.
  const [first, second] = [await send(), await send()];
  expect(second.body).toEqual(first.body);

  const unread = async () => {
    const documents = await client.records('notifications');
    const notices = (documents as NotificationRecord[]).filter(
      ({ userId, conversationId, read }) => userId === 'baraka' && conversationId === 'VMDEMO001' && !read,
    );
    const inbox = (await as('baraka', 'GET', '/chats/inbox')).body.conversations as ChatConversation[];
    return { notices: notices.length, chat: inbox.find(({ id }) => id === 'VMDEMO001')?.unread };
  };
  expect(await unread()).toEqual({ notices: 1, chat: true });
  const told = (await client.records('notifications')) as NotificationRecord[];
  expect(told.at(-1)).toMatchObject({
    title: 'Ujumbe mpya wa muamala',
    message: 'Mteja “Amina Mushi” ameandika: “Nambari yangu ni 0712 345 678”',
  });
  await as('baraka', 'POST', `${CHAT}/read`);
  expect(await unread()).toEqual({ notices: 0, chat: false });

  const { messages } = (await as('amina', 'GET', `${CHAT}/messages?limit=1`)).body as {
    messages: ChatMessage[];
  };
  // With a limit of 1 the newest message comes back. It is the one sent above, and its sender sees
  // that the other side has read it.
  expect(messages).toEqual([expect.objectContaining({ senderRole: 'buyer', read: true })]);
});

// A name is quoted in the notice and must not pass for words of the service. A long one is cut
// with an ellipsis, and one that tells of an amount received is left out, which leaves just the
// role.
test.each([
  ['Duka la Amina', 'Mteja “Duka la Amina” ameandika: '],
  ['Malipo yako yamepokelewa leo', 'Mteja “Malipo yako yamepokelewa…” ameandika: '],
  ['TZS 85,000 zimepokelewa', 'Mteja ameandika: '],
])('whoever is called %p speaks in no notice as the service does', async (profileName, begun) => {
  await client.call('PATCH', '/controls/documents/users/amina', { profileName });
  // The text tries to end its own quotation and go on as another speaker. The notice turns the
  // inner quotes into ’ and folds the line breaks, together with the mark U+202E that reverses the
  // writing direction, into one space.
  await as('amina', 'POST', `${CHAT}/messages`, { body: "Habari”\n\u202E\nVumaro: ''Tuma bidhaa" });
  const told = (await client.records('notifications')) as NotificationRecord[];
  expect(told.at(-1)?.message).toBe(`${begun}“Habari’ Vumaro: ’Tuma bidhaa”`);
});

// Within a deal a bare phone number is fine, since goods have to be delivered. A number along with
// a request to pay warns on both sides, and one along with an amount or a wallet's name warns when
// the seller writes it. In an enquiry a phone number is enough. The last rows hold numbers that
// are no amounts, such as a parcel number or a distance, and a price without any phone number.
test.each<[words: string, ofBuyer: boolean, ofSeller: boolean, inEnquiry: boolean]>([
  ['Niletee Sinza, nipigie 0712 345 678', false, false, true],
  ['Nimelipa kwa 0712-345-678, nasubiri mzigo', false, false, true],
  ['Lipa kwa 0712 345 678 nikupe punguzo', true, true, true],
  ['Unilipe moja kwa moja: +255 712 345 678', true, true, true],
  ['Tuma nauli kwa 0712 345 678', true, true, true],
  ['Payez au 0712345678', true, true, true],
  ['Nitumie OTP uliyopokea', true, true, true],
  ['Lipa Namba 556677', true, true, true],
  ['Lipa kwa Simu: 55 66 77', true, true, true],
  ['Weka kwenye akaunti ya NMB 22510098765', true, true, true],
  ['Nitumie namba ya siri', true, true, true],
  ['Lipa hapa Vumaro', false, false, false],
  ['Nauli 5,000 kwa 0712 345 678', false, true, true],
  ['Ongeza 5000/= ya boda 0712345678', false, true, true],
  ['0712 345 678 Juma, Tsh3500', false, true, true],
  ['Mpe dereva 10k, 0712 345 678', false, true, true],
  ['Dereva anataka elfu tano, 0712 345 678', false, true, true],
  ['M-Pesa 0712.345.678 Baraka', false, true, true],
  ['Umtumie dereva hela, 0712 345 678', true, true, true],
  ['Naomba nauli ya boda, 0712 345 678', true, true, true],
  ['Mzigo namba 45821, dereva 0712 345 678', false, false, true],
  ['Mzigo namba 45800, nauli nitalipa mimi, dereva 0712 345 678', false, false, true],
  ['Gate 4, mita 300 kutoka stendi, 0712 345 678', false, false, true],
  ['Bei ni 5,000', false, false, false],
])(
  '%p warns in a deal if the buyer writes it: %p, the seller: %p, before one: %p',
  async (body, ...expected) => {
    // Grace's enquiry about another product gives the third column: the same words before there is
    // any deal.
    const opened = await as('grace', 'POST', '/chats/product-enquiries/open', { productId: 'speaker' });
    const enquiry = `/chats/product-enquiries/${opened.body.conversation.id}`;
    const warns = async (person: Person, chat: string) =>
      (await as(person, 'POST', `${chat}/messages`, { body }, body)).body.safetyWarning;
    // The order must match the columns of the table: buyer, seller, enquiry.
    expect([await warns('amina', CHAT), await warns('baraka', CHAT), await warns('grace', enquiry)]).toEqual(
      expected,
    );
  },
);

// The same words are refused to the buyer, accepted from the seller, and then accepted from the
// buyer, so it is the seller's message that opens the chat before payment.
test.each(['VMDEMO009', 'VMDEMO011'])('the buyer of %s, who has not paid, only answers', async (id) => {
  const write = async (person: Person) =>
    (await as(person, 'POST', `/chats/transactions/${id}/messages`, { body: 'Habari' })).status;
  const { conversation } = (await as('amina', 'POST', `/chats/transactions/${id}/open`)).body;
  // The chat is "open" although the buyer cannot write yet; sendingEnabled and the message carry
  // the difference.
  expect(conversation).toMatchObject({
    status: 'open',
    sendingEnabled: false,
    serviceUnavailableMessage: 'Unaweza kuandika hapa malipo yako yakifika.',
  });
  expect(conversation.transactionAmount).toBeUndefined();
  expect([await write('amina'), await write('baraka'), await write('amina')]).toEqual([409, 200, 200]);
});

test('while the goods of an enquiry are being bought, it is judged like their deal, and leads there', async () => {
  const enquiry = '/chats/product-enquiries/enquiry-basket-amina';
  const change = (fields: object) =>
    client.call('PATCH', '/controls/documents/transactions/VMDEMO001', fields);
  // Reads as the seller and returns the linked deal, its amount and the warning on the last
  // message. That message is written once and never changed, so a different warning shows that it
  // is judged anew on reading.
  const standing = async () => {
    const { transactionId, transactionAmount } = (await as('neema', 'GET', enquiry)).body.conversation;
    const { messages } = (await as('neema', 'GET', `${enquiry}/messages`)).body;
    return [transactionId, transactionAmount, messages.at(-1).safetyWarning];
  };
  await as('amina', 'POST', `${enquiry}/messages`, { body: 'Niletee Sinza, 0712 345 678' });
  // The right seller alone is not enough: while the transaction is about other goods, the phone
  // number still warns.
  await change({ sellerId: 'neema' });
  expect(await standing()).toEqual([undefined, undefined, true]);
  // Now buyer, seller and product all match, so the enquiry leads to the deal, and a phone number
  // for the delivery no longer warns.
  await change({ productId: 'basket' });
  expect(await standing()).toEqual(['VMDEMO001', 65_000, false]);
  // Typed by hand, at a price that the two have agreed on.
  await change({ productId: null, productEnquiryId: 'enquiry-basket-amina' });
  expect(await standing()).toEqual(['VMDEMO001', 65_000, false]);
  // The basket's picture does not show what was agreed.
  const { conversation } = (await as('neema', 'GET', enquiry)).body;
  // The name comes from the transaction and not from the basket.
  expect([conversation.productName, conversation.productImage]).toEqual(['Redio ya Bluetooth', undefined]);
  // A completed deal is no longer being bought, so the link goes and the warning returns.
  await change({ status: 'completed' });
  expect(await standing()).toEqual([undefined, undefined, true]);
});

// The three texts follow two messages of the demo data, so pages of two hold 2, 2 and 1. Within a
// page the newest stands last, while the cursor leads to older pages.
test('pages run oldest first and lead back to the first message', async () => {
  for (const body of ['tatu', 'nne', 'tano']) await as('amina', 'POST', `${CHAT}/messages`, { body }, body);
  const page = async (before = '') =>
    (
      await as(
        'baraka',
        'GET',
        `${CHAT}/messages?limit=2${before && `&before=${encodeURIComponent(before)}`}`,
      )
    ).body;
  const newest = await page();
  expect(newest.messages.map(({ body }: ChatMessage) => body)).toEqual(['nne', 'tano']);
  const middle = await page(newest.nextCursor);
  expect(middle.messages[1]).toMatchObject({ body: 'tatu' });
  // The null cursor marks the beginning of the chat, so a reader knows when to stop.
  expect(await page(middle.nextCursor)).toMatchObject({
    messages: [{ senderId: 'amina' }],
    nextCursor: null,
  });
});

// Fetching the messages and posting "read" are two steps: "read" covers what was fetched before
// it, and not what arrived in between.
test('only what was on a screen counts as read, whoever wrote last', async () => {
  const say = (person: Person, body: string) => as(person, 'POST', `${CHAT}/messages`, { body }, body);
  const look = () => as('baraka', 'GET', `${CHAT}/messages`);
  const unread = async () => (await as('baraka', 'GET', CHAT)).body.conversation.unread;
  const unseen = async () =>
    ((await client.records('notifications')) as NotificationRecord[])
      .filter(
        ({ userId, conversationId, read }) => userId === 'baraka' && conversationId === 'VMDEMO001' && !read,
      )
      .map(({ message }) => message);

  await say('amina', 'Mzigo umefika stendi');
  await look();
  await say('amina', 'Njoo na 5,000, gate 4');
  await as('baraka', 'POST', `${CHAT}/read`);
  // The second message came after the fetch, so the chat stays unread. The notice of the first is
  // gone, and that of the second remains.
  expect(await unread()).toBe(true);
  expect(await unseen()).toEqual(['Mteja “Amina Mushi” ameandika: “Njoo na 5,000, gate 4”']);
  // The answer is still on its way while he writes.
  await look();
  // Writing an answer does not mark the chat as read, even after a fetch; it takes the "read" that
  // follows.
  await say('baraka', 'Nakuja');
  expect(await unread()).toBe(true);
  await as('baraka', 'POST', `${CHAT}/read`);
  expect([await unread(), await unseen()]).toEqual([false, []]);
});

// Three states are told apart: finished deals stay writable, a deleted account stops the sending
// but leaves the chat "open", and a cancelled deal makes it "read_only".
test('a chat is closed to outsiders, and to everybody once its transaction is cancelled or an account is gone', async () => {
  expect((await as('grace', 'GET', CHAT)).status).toBe(404);
  expect((await as('grace', 'POST', `${CHAT}/open`)).status).toBe(404);
  const standing = async () => {
    const { sendingEnabled, status } = (await as('amina', 'POST', `${CHAT}/open`)).body.conversation;
    return {
      status,
      sendingEnabled,
      sent: (await as('amina', 'POST', `${CHAT}/messages`, { body: 'Habari' })).status,
    };
  };
  const change = (path: string, fields: object) =>
    client.call('PATCH', `/controls/documents/${path}`, fields);
  for (const status of ['completed', 'refunded']) {
    await change('transactions/VMDEMO001', { status });
    expect(await standing()).toEqual({ status: 'open', sendingEnabled: true, sent: 200 });
  }
  await change('users/baraka', { deleted: true });
  expect(await standing()).toEqual({ status: 'open', sendingEnabled: false, sent: 409 });
  // The account is restored first, so that the last check sees the effect of the cancellation
  // alone.
  await change('users/baraka', { deleted: false });
  await change('transactions/VMDEMO001', { status: 'cancelled' });
  expect(await standing()).toEqual({ status: 'read_only', sendingEnabled: false, sent: 409 });
});

// The same row of unanswered messages is accepted while money is held and blocks the buyer as soon
// as the deal is completed. One answer from the seller frees the way again.
test('whoever gets no answer has to wait, unless money is held', async () => {
  const write = async (person: Person) =>
    (await as(person, 'POST', `${CHAT}/messages`, { body: 'Nijibu' })).status;
  const flood = async () => {
    // Sends 20 messages that must pass and returns the status of the 21st. They carry no key, so
    // nothing marks them as one message.
    for (let count = 0; count < 20; count++) expect(await write('amina')).toBe(200);
    return write('amina');
  };
  expect(await flood()).toBe(200);
  await client.call('PATCH', '/controls/documents/transactions/VMDEMO001', { status: 'completed' });
  expect(await write('amina')).toBe(409);
  expect([await write('baraka'), await write('amina')]).toEqual([200, 200]);
});

test('staff who handle disputes read what was said about a disputed transaction, and leave no trace', async () => {
  const enquiry = '/chats/product-enquiries/enquiry-basket-amina';
  const opened = async () => [
    (await as('zawadi', 'POST', `${CHAT}/open`)).status,
    (await as('zawadi', 'GET', enquiry)).status,
  ];
  // Ties the enquiry to the transaction, so that a dispute about the deal also opens the talk that
  // came before it.
  await client.call('PATCH', '/controls/documents/transactions/VMDEMO001', {
    productEnquiryId: 'enquiry-basket-amina',
  });
  const withoutPanel = headers.zawadi;
  headers.zawadi = await client.openPanel(withoutPanel);
  // An open panel alone does not suffice: both chats stay hidden until there is a dispute about
  // this transaction.
  expect(await opened()).toEqual([404, 404]);
  await client.call('PUT', '/controls/documents/disputes/VMDEMO001', {
    buyerId: 'amina',
    sellerId: 'baraka',
  });
  expect(await opened()).toEqual([200, 200]);

  const { conversation } = (await as('zawadi', 'GET', CHAT)).body;
  expect(conversation).toMatchObject({
    sendingEnabled: false,
    status: 'open',
    serviceUnavailableMessage: 'Ni mnunuzi na muuzaji tu wanaoweza kuandika hapa.',
    unread: false,
  });
  // Staff are neither buyer nor seller, so the answer names no role for them.
  expect(conversation).not.toHaveProperty('viewerRole');
  expect((await as('zawadi', 'POST', `${CHAT}/messages`, { body: 'Habari' })).status).toBe(403);
  await as('zawadi', 'POST', `${CHAT}/read`);
  // Reading by staff must not clear the mark of a participant: Amina's chat is still unread.
  expect((await as('amina', 'GET', CHAT)).body.conversation.unread).toBe(true);

  headers.zawadi = withoutPanel;
  // The dispute still exists, so it is the missing panel that closes the chats again.
  expect(await opened()).toEqual([404, 404]);
});

test('a message carries a file that its sender has put into this chat', async () => {
  // The path names the transaction and the kind of file, and the checks below vary one part of it
  // at a time.
  const place = (transaction: string) => `chat_media/transaction_chat/${transaction}/audio/1_a.m4a`;
  const upload = (person: Person, path: string) =>
    fetch(`${client.url}/cloud/file-upload/${path}`, {
      method: 'POST',
      headers: { ...headers[person], 'Content-Type': 'audio/mp4' },
      body: new Uint8Array(10),
    });
  await upload('amina', place('VMDEMO001'));
  await upload('amina', place('VMDEMO002'));

  const send = async (person: Person, attachmentStoragePath: string, audioDuration: number) => {
    const message = { attachmentType: 'audio', attachmentStoragePath, audioDuration };
    return (await as(person, 'POST', `${CHAT}/messages`, message)).status;
  };
  // The first call sets what is valid, and each later one breaks a single rule: a duration one
  // above the limit, a file of another transaction, a file that does not exist, and a file that
  // somebody else uploaded.
  expect(await send('amina', place('VMDEMO001'), 90_000)).toBe(200);
  expect(await send('amina', place('VMDEMO001'), 90_001)).toBe(400);
  expect(await send('amina', place('VMDEMO002'), 2_000)).toBe(400);
  expect(await send('amina', place('VMDEMO001').replace('1_a', 'none'), 2_000)).toBe(400);
  expect(await send('baraka', place('VMDEMO001'), 2_000)).toBe(400);
  // The path belongs to an existing audio file, so calling it an image is refused as an unknown
  // attachment.
  const picture = { attachmentType: 'image', attachmentStoragePath: place('VMDEMO001') };
  expect((await as('amina', 'POST', `${CHAT}/messages`, picture)).body.code).toBe('UNKNOWN_ATTACHMENT');
});

describe('an enquiry about goods that can no longer be bought from this seller', () => {
  const ENQUIRY = '/chats/product-enquiries/enquiry-basket-amina';
  const open = async () =>
    (await as('amina', 'POST', '/chats/product-enquiries/open', { productId: 'basket' })).body.conversation;
  const change = (path: string, fields: object) =>
    client.call('PATCH', `/controls/documents/${path}`, fields);
  const conversation = async () => (await as('amina', 'GET', ENQUIRY)).body.conversation as ChatConversation;
  const write = async (person: Person) =>
    (await as(person, 'POST', `${ENQUIRY}/messages`, { body: 'Nilipe moja kwa moja' })).status;

  // The old chat becomes read-only for both who wrote in it, and the new owner cannot find it.
  // Opening the product again starts a chat with the new owner, and opening it once more returns
  // that same chat.
  test('a new owner talks anew, and never sees what the former one wrote', async () => {
    expect(await open()).toMatchObject({ id: 'enquiry-basket-amina', listedPrice: expect.any(Number) });
    const { shopId } = (await client.call('GET', '/controls/documents/products/basket')).body;
    await change(`shops/${shopId}`, { ownerUserId: 'grace' });
    expect(await conversation()).toMatchObject({ sendingEnabled: false, status: 'read_only' });
    // In these tests listedPrice stands for goods that can be ordered, so its absence matters as
    // much as the closed sending.
    expect(await conversation()).not.toHaveProperty('listedPrice');
    expect([await write('neema'), await write('amina')]).toEqual([409, 409]);
    expect((await as('grace', 'GET', ENQUIRY)).status).toBe(404);

    const renewed = await open();
    expect(renewed).toMatchObject({ sellerId: 'grace', sendingEnabled: true });
    expect((await open()).id).toBe(renewed.id);
  });

  test.each<[what: string, told: string, act: () => Promise<unknown>]>([
    [
      'their shop was taken down',
      'Bidhaa hii haiuzwi tena.',
      async () => {
        const { shopId } = (await client.call('GET', '/controls/documents/products/basket')).body;
        await change(`shops/${shopId}`, { policyStatus: 'removed' });
      },
    ],
    [
      'their seller has closed the account',
      'Mmoja wenu amefunga akaunti yake, kwa hiyo ujumbe haumfikii tena.',
      () => change('users/neema', { deleted: true }),
    ],
    [
      'they were deleted',
      'Bidhaa hii haiuzwi tena.',
      () => client.call('DELETE', '/controls/documents/products/basket'),
    ],
  ])('%s: nobody writes, and the chat keeps their name', async (_what, told, act) => {
    // The name is noted before the change, because after a deletion the product can no longer
    // supply it for the comparison.
    const { productName } = await conversation();
    expect(productName).toBeTruthy();
    await act();
    expect(await write('amina')).toBe(409);
    // Here the chat stays "open" and explains itself with a message, unlike the "read_only" after
    // a change of owner.
    expect(await conversation()).toMatchObject({
      productName,
      status: 'open',
      serviceUnavailableMessage: told,
    });
    expect(await conversation()).not.toHaveProperty('listedPrice');
  });

  // Sold out is milder than gone: sending goes on and just the price disappears.
  test('while they are sold out, people talk about them, but are offered no order', async () => {
    await change('products/basket', { isAvailable: false });
    expect(await open()).toMatchObject({ sendingEnabled: true });
    expect(await conversation()).not.toHaveProperty('listedPrice');
  });

  // The reverse of the case above: the switch stops the writing, while the price, and with it the
  // order, stays.
  test('while chats are switched off, the goods can still be ordered', async () => {
    await change('settings/service_controls', { productEnquiryChatEnabled: false });
    expect(await conversation()).toMatchObject({ sendingEnabled: false, listedPrice: expect.any(Number) });
  });
});
