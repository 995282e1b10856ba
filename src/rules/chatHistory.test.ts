/*
 * Checks how an open chat joins newest pages, older pages and sent messages into a single list.
 * Each step takes the history that the step before returned, so the order of the calls is part of
 * what is tested.
 */
import type { ChatMessage } from '@/api/chats';

import { EMPTY_HISTORY, withNewestPage, withOlderPage, withSentMessage } from './chatHistory';

/** Message 7 was written in the seventh minute. */
const message = (minute: number, fields: Partial<ChatMessage> = {}) =>
  ({
    id: `m${minute}`,
    body: `${minute}`,
    createdAt: new Date(Date.UTC(2026, 0, 1, 0, minute)).toISOString(),
    ...fields,
  }) as ChatMessage;

/**
 * Both ends count: page(1, 3) holds m1, m2 and m3, and its cursor is 'before-1' unless another is
 * given.
 */
const page = (from: number, to: number, nextCursor: string | null = `before-${from}`) => ({
  messages: Array.from({ length: to - from + 1 }, (_, place) => message(from + place)),
  nextCursor,
});

const idsOf = ({ messages }: { messages: readonly ChatMessage[] }) => messages.map(({ id }) => id).join(' ');

test('a message stands once, in its place and latest state, from wherever it came', () => {
  const sent = withSentMessage(withNewestPage(EMPTY_HISTORY, page(1, 3)), message(4));
  const polled = withNewestPage(sent, {
    messages: [message(4, { read: true }), message(5)],
    nextCursor: null,
  });
  expect(idsOf(polled)).toBe('m1 m2 m3 m4 m5');
  expect(polled.messages[3]?.read).toBe(true);
  // With toBe the very same object has to come back, not just an equal one.
  expect(withNewestPage(polled, { messages: [message(5)], nextCursor: null })).toBe(polled);
});

test('polls leave the way to the first message alone, until they have run ahead of the list', () => {
  const opened = withNewestPage(EMPTY_HISTORY, page(61, 120));
  const readBack = withOlderPage(opened, page(31, 60));
  // This page shares m62 to m120 with the list, so its own cursor, 'before-62', is passed over.
  expect(withNewestPage(readBack, page(62, 121)).olderCursor).toBe('before-31');

  // The list ends at m121 at the latest and this page begins at m201: no id is shared, so reading
  // on starts from the gap.
  const away = withNewestPage(readBack, page(201, 260));
  expect(away.olderCursor).toBe('before-201');
  expect(withNewestPage(away, page(202, 261)).olderCursor).toBe('before-201');
});
