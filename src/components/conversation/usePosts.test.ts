/*
 * Checks what `usePosts` does when a message finds no network: which text comes back, whether the
 * next send keeps the idempotency key, and whether a file is uploaded again. The fake service
 * records each message before it may fail, so failed attempts count too. Each test begins offline
 * and turns `online` on where a later send should arrive; `keys` then shows the recorded keys as
 * letters.
 */
import { act, renderHook } from '@testing-library/react-native';

import { usePosts, type OutgoingMessage, type PostOptions } from './usePosts';

/**
 * Jest lifts `jest.mock` above the imports and lets the factories use outer names that begin with
 * `mock`.
 */
const mockNavigation = { isFocused: () => true };
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }));
jest.mock('@/providers/AuthProvider', () => ({ useAuth: () => ({ currentUser: { id: 'asha' } }) }));

let posted: OutgoingMessage[];
let uploads: number;
let online: boolean;
const tell = jest.fn();

const options: PostOptions = {
  keyPrefix: 'chat',
  conversationId: 'c1',
  async post(message) {
    // Recorded before it fails. A send without network is tried twice, which is the AA at the
    // start of the expected keys.
    posted.push(message);
    if (!online) throw new Error('Network request failed');
  },
  async upload({ fileName }) {
    // Works offline too, so only the post fails and the uploaded file is there to be used again.
    uploads += 1;
    return { storagePath: `files/${fileName}`, fileName, size: 1, contentType: 'image/webp' };
  },
  failures: { text: tell, image: tell, audio: tell, document: tell },
};

// Text drafts live in a module map that is not emptied here, so each text test writes its own text
// before it sends.
beforeEach(() => {
  posted = [];
  uploads = 0;
  online = false;
  tell.mockClear();
});

const open = () => renderHook(() => usePosts(options)).result;
type Posts = ReturnType<typeof open>;

const write = (posts: Posts, text: string) => act(async () => posts.current.changeText(text));
const sendText = (posts: Posts) => act(() => posts.current.sendText());

/** The keys in the order in which they were first used, one letter each. */
const keys = () => {
  // A Set keeps the order of insertion, so the keys k1, k1, k2 read AAB. There are letters for
  // three keys; a fourth would be missing from the result.
  const known = [...new Set(posted.map(({ idempotencyKey }) => idempotencyKey))];
  return posted.map(({ idempotencyKey }) => 'ABC'[known.indexOf(idempotencyKey)]).join('');
};

test.each([
  { then: 'sends it again', edits: [], sent: 'AAA' },
  { then: 'changes it', edits: ['Ndiyo, kesho'], sent: 'AAB' },
  // The first one may have arrived: whoever empties the field has seen it.
  { then: 'empties the field and writes the same word', edits: ['', 'Ndiyo'], sent: 'AAB' },
])('a text found no network, and its writer $then', async ({ edits, sent }) => {
  const posts = open();
  await write(posts, ' Ndiyo ');
  await sendText(posts);
  // It comes back trimmed, as it was sent, so sending it unchanged matches the stored body and
  // keeps the key.
  expect(posts.current.text).toBe('Ndiyo');
  expect(tell).toHaveBeenCalledTimes(1);

  online = true;
  for (const text of edits) await write(posts, text);
  await sendText(posts);
  expect(posts.current.text).toBe('');
  expect(keys()).toBe(sent);
  expect(posted[0]?.idempotencyKey).toMatch(/^chat_text_c1_asha_\d+_[a-z\d]+$/);
});

test('what was begun during a send stands behind the text that comes back', async () => {
  const posts = open();
  await write(posts, 'Kwanza');
  let sending = Promise.resolve();
  // Started but not awaited, so that 'Pili' is written while 'Kwanza' is still under way.
  act(() => {
    sending = posts.current.sendText();
  });
  await write(posts, 'Pili');
  await act(() => sending);
  expect(posts.current.text).toBe('Kwanza\nPili');
});

test('a text that fails after its conversation was left waits there, and goes out under its key', async () => {
  const { result, unmount } = renderHook(() => usePosts(options));
  await write(result, 'Nakuja');
  let sending = Promise.resolve();
  act(() => {
    sending = result.current.sendText();
  });
  // The hook is gone before the send fails, so the text can only come back through the drafts
  // outside it.
  unmount();
  await act(() => sending);

  online = true;
  const posts = open();
  expect(posts.current.text).toBe('Nakuja');
  await sendText(posts);
  expect(keys()).toBe('AAA');
});

// The key stays only if both file and caption are the same, while the upload is used again for the
// same file under any caption: a new caption gives AAB with one upload.
test.each([
  { then: 'sends it again', uri: 'one.webp', body: 'Hii', sent: 'AAA', files: 1 },
  { then: 'changes its caption', uri: 'one.webp', body: 'Hiyo', sent: 'AAB', files: 1 },
  { then: 'takes another one', uri: 'two.webp', body: 'Hii', sent: 'AAB', files: 2 },
])('a picture found no network, and its sender $then', async ({ uri, body, sent, files }) => {
  const posts = open();
  const send = (file: string, caption: string) =>
    act(() => posts.current.sendFile('image', { uri: file, fileName: file }, { body: caption }));
  expect(await send('one.webp', 'Hii')).toBe(false);
  online = true;
  expect(await send(uri, body)).toBe(true);
  expect(keys()).toBe(sent);
  expect(uploads).toBe(files);
});
