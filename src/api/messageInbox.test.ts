/*
 * Runs the message inbox cache against a fake service and the device's key-value store, under a
 * clock that the tests set by hand. The cache lives as long as the module and is not emptied
 * between tests, so each test works with a user id of its own.
 */
import { keyValueStore } from '@/platform/keyValueStore';
import { fakeService, lateReply, ok, refused } from '@/testing/fakeService';

import {
  clearCachedMessageInbox,
  countUnreadMessageInbox,
  peekCachedMessageInbox,
  readCachedMessageInbox,
  refreshCachedMessageInbox,
  type MessageInboxSnapshot,
} from './messageInbox';

const CHATS = '/chats/inbox';
const SUPPORT = '/support/cases?limit=200';
const DOCTOR = '/support/doctor/cases?limit=200';
const KEY = '@vumaro/messages-inbox/v1/';

const reply = (name: string) => ({
  [CHATS]: ok({ conversations: [{ id: `${name}-chat`, unread: true }] }),
  [SUPPORT]: ok({ cases: [{ id: `${name}-case` }] }),
  [DOCTOR]: ok({ cases: [] }),
});
const ids = (inbox: MessageInboxSnapshot | null) =>
  inbox && [...inbox.chats, ...inbox.supportCases, ...inbox.doctorCases].map(({ id }) => id);

beforeEach(() => jest.useFakeTimers({ now: 1_000_000, doNotFake: ['setImmediate', 'nextTick'] }));
afterEach(() => jest.useRealTimers());

test('a fresh inbox is not asked for again, and two askers share one question', async () => {
  const service = fakeService(reply('first'));
  // Three calls, one for each list: the forced refresh joins the one already under way instead of
  // asking again.
  await Promise.all([refreshCachedMessageInbox('amina'), refreshCachedMessageInbox('amina', true)]);
  expect(service.calls).toHaveLength(3);

  // The answer was kept at 1,000,000 and stays fresh for 20,000 ms: at an age of 19,999 it still
  // serves, at exactly 20,000 it is asked for again.
  jest.setSystemTime(1_019_999);
  await refreshCachedMessageInbox('amina');
  expect(service.calls).toHaveLength(3);
  jest.setSystemTime(1_020_000);
  await refreshCachedMessageInbox('amina');
  expect(service.calls).toHaveLength(6);
});

test('a list that cannot be read keeps what was known; when none can, the inbox stays as it was', async () => {
  const { replies } = fakeService(reply('old'));
  await refreshCachedMessageInbox('baraka', true);
  Object.assign(replies, reply('new'), { [SUPPORT]: 'no network' });
  expect(ids(await refreshCachedMessageInbox('baraka', true))).toEqual(['new-chat', 'old-case']);

  // Support still fails from the step before, so now all three lists do, and the chats' reason is
  // the one thrown.
  Object.assign(replies, { [CHATS]: refused('CHATS_DOWN', 503), [DOCTOR]: 'no network' });
  await expect(refreshCachedMessageInbox('baraka', true)).rejects.toThrow('CHATS_DOWN');
  expect(ids(peekCachedMessageInbox('baraka'))).toEqual(['new-chat', 'old-case']);
});

test('an answer that comes after the person has left is not kept', async () => {
  const late = lateReply();
  fakeService({ ...reply('late'), [CHATS]: late.reply });
  const asked = refreshCachedMessageInbox('neema');
  // Clears while the chats are still pending. The asker gets the result, but neither memory nor
  // the device may keep it.
  await clearCachedMessageInbox('neema');
  late.answer(ok({ conversations: [] }));
  expect(ids(await asked)).toEqual(['late-case']);
  expect(peekCachedMessageInbox('neema')).toBeNull();
  expect(await keyValueStore.get(`${KEY}neema`)).toBeNull();
});

// The first row has all three lists, so its version alone sets it apart; the second fails
// `isSnapshot`, as `doctorCases` is undefined.
test.each([
  ['another version', { version: 2, savedAt: 1, data: { chats: [], supportCases: [], doctorCases: [] } }],
  ['a missing list', { version: 1, savedAt: 1, data: { chats: [], supportCases: [] } }],
])('what the device holds with %s is thrown away', async (_case, stored) => {
  await keyValueStore.set(`${KEY}juma`, JSON.stringify(stored));
  expect(await readCachedMessageInbox('juma')).toBeNull();
  expect(await keyValueStore.get(`${KEY}juma`)).toBeNull();
});

test('only what is marked as unread counts', () => {
  // 'yes' is truthy but not `true`, so two of the four count.
  const chats = [{ unread: true }, { unread: 'yes' }, {}, { unread: true }] as MessageInboxSnapshot['chats'];
  expect(countUnreadMessageInbox({ chats, supportCases: [], doctorCases: [] })).toBe(2);
});
