/*
 * Drives the notification feed with documents held in memory, through the real listeners and page
 * queries. Each test writes or deletes documents and then looks at the last state the feed
 * reported. The numbers of notices are chosen around the live list's limit of 100 and the older
 * page's 80.
 */
import { clearDocuments, write } from '@/testing/fakeDocuments';

import { EMPTY_FEED, openNotificationFeed, type FeedState } from './notificationFeed';

jest.mock('@/platform/liveDocuments', () => jest.requireActual('@/testing/fakeDocuments'));

/**
 * The id follows from user and minute, so writing the same pair again replaces the notice. Minutes
 * above 59 roll over into hours: 1000 becomes 16:40.
 */
const notice = (userId: string, minute: number, fields: object = {}) => ({
  id: `${userId}-${minute}`,
  userId,
  read: false,
  createdAt: new Date(Date.UTC(2026, 0, 1, 0, minute)).toISOString(),
  ...fields,
});

/** Notices of the given minutes, both ends included. */
const notices = (userId: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => notice(userId, from + index));

let state: FeedState;
const open = (...identities: string[]) => {
  // Reset before opening, because the listeners report during the call itself: tests read `state`
  // right after `open`, without waiting.
  state = EMPTY_FEED;
  return openNotificationFeed(identities, (next) => {
    state = next;
  });
};
const shown = () => state.notifications.map(({ id }) => id);
const readToTheEnd = async (feed: ReturnType<typeof open>) => {
  while (state.hasOlder) await feed.loadOlder();
};

beforeEach(clearDocuments);

test('every notice of both identities is found, however differently they are spread over time', async () => {
  // Under the uid there are only old ones: read from one common place, those in between would be skipped.
  write([...notices('amina', 1000, 1349), ...notices('uid-amina', 1, 250)]);
  const feed = open('amina', 'uid-amina');
  // 100 live ones from each identity. The rest comes in pages that begin with the oldest notice
  // already held, so a full page brings 79 new ones.
  expect(state.notifications).toHaveLength(200);
  await readToTheEnd(feed);
  expect(shown()).toEqual(
    [...notices('uid-amina', 1, 250), ...notices('amina', 1000, 1349)].reverse().map(({ id }) => id),
  );
});

test('a notice that a newer one pushes out of the live list stays; a deleted one goes', async () => {
  write(notices('amina', 1, 150));
  const feed = open('amina');
  await feed.loadOlder();
  // The live list moves from 51–150 to 52–151, and 51 must survive among the older ones.
  write([notice('amina', 151)]);
  expect(state.notifications).toHaveLength(151);
  write([], ['amina-120']);
  expect(state.notifications).toHaveLength(150);
  expect(shown()).not.toContain('amina-120');
});

test('notices that were all deleted on another phone are gone here too, also those of older pages', async () => {
  const all = notices('amina', 1, 150);
  write(all);
  const feed = open('amina');
  await feed.loadOlder();
  // The live list comes back empty and therefore not full, which proves that the older ones are
  // gone too.
  write(
    [],
    all.map(({ id }) => id),
  );
  expect(shown()).toEqual([]);
});

test('notices of the same moment do not fall between two pages', async () => {
  // 101 notices: the live list has room for just one of the two at minute 1.
  write([...notices('amina', 2, 100), notice('amina', 1), notice('amina', 1, { id: 'twin' })]);
  const feed = open('amina');
  await readToTheEnd(feed);
  expect(shown()).toEqual(expect.arrayContaining(['amina-1', 'twin']));
});

test('the present copy of a notice is shown, not the one from an older page', async () => {
  write(notices('amina', 1, 120));
  const feed = open('amina');
  await feed.loadOlder();
  // With 99 left, notice 10 enters the live list while its unread copy stays among the older ones;
  // `merge` must prefer the live copy.
  write(
    [],
    notices('amina', 100, 120).map(({ id }) => id),
  );
  write([notice('amina', 10, { read: true })]);
  expect(state.notifications.find(({ id }) => id === 'amina-10')?.read).toBe(true);
});

test('unread ones are counted over both identities, and the way to older ones ends with them', async () => {
  write([...notices('amina', 1, 100), ...notices('uid-amina', 1, 30), notice('amina', 101, { read: true })]);
  const feed = open('amina', 'uid-amina');
  // 100 and 30; the notice at minute 101 is read already.
  expect(state.unreadCount).toBe(130);
  expect(state.hasOlder).toBe(true);
  await feed.loadOlder();
  expect(state.hasOlder).toBe(false);

  // Changes the feed's own copies, not the documents.
  feed.markAllRead();
  expect(state.unreadCount).toBe(0);
  expect(state.notifications.every(({ read }) => read)).toBe(true);
});
