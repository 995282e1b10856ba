/*
 * Checks over HTTP who may store, replace, remove and load files, against a backend that is
 * started once for these tests. They share one transaction between Amina and Baraka, whose id is
 * the word "transaction" in the paths below. Uploads go through one helper that signs the person
 * in first; the other calls use the test client with the headers that the helper hands back. Steps
 * within a test build on each other, and nothing is reset between tests, so stored files and
 * records stay for the later ones.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
  const transaction = { buyerId: 'amina', sellerId: 'baraka' };
  await client.call('PUT', '/controls/documents/transactions/transaction', transaction);
});
afterAll(() => backend.close());

/**
 * Signs in anew for each upload and hands the person back, so that a test can go on with the same
 * sign-in. The reply is read as JSON, refusals included.
 */
async function send(
  path: string,
  phone: string,
  bytes: Uint8Array<ArrayBuffer>,
  headers: Record<string, string>,
) {
  const person = await client.signIn(phone);
  // The caller's headers come last, so a test can put its own Content-Type in place of image/webp.
  const reply = await fetch(client.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'image/webp', ...person.headers, ...headers },
    body: bytes,
  });
  return { status: reply.status, body: await reply.json(), person };
}

test('evidence is taken from the parties of a transaction, once for each key, and not when it is too large', async () => {
  const path = '/api/disputes/transaction/attachments';
  const headers = {
    'X-Vumaro-Attachment-Type': 'image',
    'X-Vumaro-File-Name': 'box.webp',
    'X-Vumaro-Upload-Key': 'k',
  };
  const first = await send(path, PHONES.amina, new Uint8Array(100), headers);
  expect(first.body).toMatchObject({ fileName: 'box.webp', size: 100, contentType: 'image/webp' });
  // The storage path in the reply holds the time of storing, so an equal body shows that the first
  // answer was given again and no second file was stored.
  const repeat = await send(path, PHONES.amina, new Uint8Array(100), headers);
  expect(repeat.body).toEqual(first.body);

  // Neither a stranger, nor an administrator who has not opened the panel.
  expect((await send(path, PHONES.juma, new Uint8Array(100), headers)).status).toBe(403);
  expect((await send(path, PHONES.rehema, new Uint8Array(100), headers)).status).toBe(403);
  // A new key keeps this from being taken for a repeat of the first upload. The body below is one
  // byte over 1 MiB: 1024 × 1024 + 1.
  const other = { ...headers, 'X-Vumaro-Upload-Key': 'k2' };
  expect((await send(path, PHONES.amina, new Uint8Array(1_048_577), other)).status).toBe(413);
});

test('what one party has shown, the other cannot replace or remove', async () => {
  const place = 'transaction_chat/transaction/images/1_box.webp';
  const upload = `/cloud/file-upload/chat_media/${place}`;
  expect((await send(upload, PHONES.amina, new Uint8Array(100), {})).status).toBe(200);
  // Baraka takes part in the transaction and no message shows the picture yet, so what stops him
  // is that Amina stored it first.
  const { body, person } = await send(upload, PHONES.baraka, new Uint8Array(100), {});
  expect(body.code).toBe('storage/unauthorized');
  const remove = (headers: Record<string, string>) =>
    client.call('DELETE', `/cloud/files/chat_media/${place}`, undefined, headers);
  expect((await remove(person.headers)).body.code).toBe('storage/unauthorized');

  // Its sender can, until the other has seen it.
  const again = await send(upload, PHONES.amina, new Uint8Array(90), {});
  expect(again.status).toBe(200);
  const attachmentStoragePath = `chat_media/${place}`;
  // The message holds the whole storage path, its first folder included, because the chat rule
  // compares the whole path. From here on the sender is refused too.
  await client.call('PUT', '/controls/documents/chat_messages/m1', { attachmentStoragePath });
  expect((await send(upload, PHONES.amina, new Uint8Array(80), {})).body.code).toBe('storage/unauthorized');
  expect((await remove(again.person.headers)).body.code).toBe('storage/unauthorized');
});

test.each([
  ['text/html', 'application/octet-stream'],
  ['image/svg+xml', 'application/octet-stream'],
  ['audio/webm;codecs=opus', 'audio/webm'],
])('%s that somebody sends is served as %s', async (sent, served) => {
  // The same HTML bytes go up in each row, so the differing results come from the declared type
  // alone.
  const page = new TextEncoder().encode('<form action="https://example.com">PIN: <input></form>');
  const { person } = await send('/cloud/file-upload/users/amina/profile/avatar', PHONES.amina, page, {
    'Content-Type': sent,
  });
  const address = '/cloud/file-address/users/amina/profile/avatar';
  const { url } = (await client.call('GET', address, undefined, person.headers)).body;
  // Fetched without sign-in headers: the address itself opens the file.
  expect((await fetch(url)).headers.get('content-type')).toBe(served);
});

test('a profile photo is stored by its owner only and loads from its address', async () => {
  const large = await send(
    '/cloud/file-upload/users/amina/profile/avatar',
    PHONES.amina,
    new Uint8Array(1_048_577),
    {},
  );
  expect(large.status).toBe(413);
  const bytes = new TextEncoder().encode('a small photo');
  const path = '/cloud/file-upload/users/amina/profile/avatar';
  expect((await send(path, PHONES.baraka, bytes, {})).body.code).toBe('storage/unauthorized');
  const { person } = await send(path, PHONES.amina, bytes, {});

  const address = '/cloud/file-address/users/amina/profile/avatar';
  const { url } = (await client.call('GET', address, undefined, person.headers)).body;
  // Both ends of a range count: bytes 2 to 6 of "a small photo" are the five letters of "small".
  const photo = await fetch(url, { headers: { Range: 'bytes=2-6' } });
  expect([photo.status, photo.headers.get('content-type'), await photo.text()]).toEqual([
    206,
    'image/webp',
    'small',
  ]);
  // Everything from "key=" on is swapped, so the file exists but the address no longer opens it.
  expect((await fetch(url.replace(/key=.*/, 'key=guess'))).status).toBe(404);

  // The record holds the address without this machine's name, and replies put it in front again.
  const changes = { profileImageUri: url };
  await client.call('PATCH', '/cloud/documents/users/amina', changes, person.headers);
  expect((await client.call('GET', '/controls/documents/users/amina')).body.profileImageUri).toMatch(
    /^\/cloud/,
  );
  expect((await client.call('GET', '/api/accounts/session', undefined, person.headers)).body).toMatchObject(
    changes,
  );
});
