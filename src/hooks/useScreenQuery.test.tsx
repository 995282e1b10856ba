/*
 * Runs the reading hooks inside an in-memory router, so that leaving and coming back are real
 * navigation, and writes what they return as one line of text. A test steers through `answer`,
 * often replaced midway, and counts the questions in `asked`. The query client outlives each test
 * and is emptied after it; time moves only when a test advances the fake clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack, useLocalSearchParams } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import type { ReactElement } from 'react';
import { Text } from 'react-native';

import { forgetPersonalAnswers, queryClient } from '@/api/core/queryClient';

import { useScreenPages } from './useScreenPages';
import { useScreenQuery, type ScreenQuery } from './useScreenQuery';

type Order = { id: string };
type Page = { orders: Order[]; nextCursor: string | null };

/** What the service answers to a question, and how often it was asked. */
let answer: (question: string) => unknown;
let asked: string[] = [];

const ask = async (question: string) => {
  asked.push(question);
  return answer(question);
};

function Reading(options: Partial<ScreenQuery<unknown>>) {
  const { shop = 'a', search = '' } = useLocalSearchParams<{ shop: string; search: string }>();
  const { data, loading, outdated, error, refreshing, reload } = useScreenQuery({
    queryKey: ['orders', shop, { search }],
    queryFn: () => ask(`${shop}${search}`),
    ...options,
  });
  const marks = { loading, outdated, failed: Boolean(error), refreshing };
  const shown = [data, ...Object.entries(marks).flatMap(([mark, on]) => (on ? mark : []))];
  return <Text onPress={reload}>{shown.filter(Boolean).join(' ')}</Text>;
}

async function open(options?: Partial<ScreenQuery<unknown>>) {
  await start(() => <Reading {...options} />);
}

async function start(index: () => ReactElement) {
  renderRouter({ _layout: () => <Stack />, index, help: () => <Text>help</Text> });
  await settle();
}

/**
 * Ten milliseconds let promises run out, yet are far below the poll intervals used here, so
 * settling alone brings on no poll.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(10));
const shown = () => screen.getByText(/./).props.children;

beforeEach(() => {
  jest.useFakeTimers();
  asked = [];
  answer = (question) => `answer-${question}`;
});

afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test('the old answer stays while a filter changes, and never stands for another shop', async () => {
  await open();
  expect(shown()).toBe('answer-a');

  // An answer that never comes holds the hook between two answers. `search` stands in the key's
  // object and counts as a filter; `shop` stands there bare, so its change drops the old answer.
  answer = () => new Promise(() => {});
  act(() => router.setParams({ search: 'soap' }));
  expect(shown()).toBe('answer-a outdated');
  act(() => router.setParams({ shop: 'b' }));
  expect(shown()).toBe('loading');
});

test('a read that failed stays failed while it is tried again, until it is answered', async () => {
  answer = () => Promise.reject(new Error('No network'));
  await open();
  expect(shown()).toBe('failed');

  let reply = (_: string) => {};
  answer = () => new Promise((resolve) => (reply = resolve));
  fireEvent.press(screen.getByText('failed'));
  // Looked at before the reply: the library clears its own error when it asks again without data,
  // and the hook goes on reporting the last one.
  expect(shown()).toBe('failed refreshing');
  reply('orders');
  await settle();
  expect(shown()).toBe('orders');
});

test.each([
  ['renew', 'answer-a', 2],
  ['wait', 'answer-a loading', 2],
  ['stay', 'answer-a', 1],
] as const)('back on the screen, "%s" shows %s', async (onReturn, atOnce, questions) => {
  await open({ onReturn });
  act(() => router.push('/help'));
  await settle();
  // Hangs the question of the return, so the text shows what stands there before its answer. With
  // "stay" the held answer is no older than the screen, and none is asked.
  answer = () => new Promise(() => {});
  act(() => router.back());
  expect(shown()).toBe(atOnce);
  expect(asked).toHaveLength(questions);
});

test('polling pauses after each answer, stops behind other screens, and asks at once on return', async () => {
  await open({ pollMs: 3000 });
  const after = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return asked.length;
  };
  // The first answer came at about 0 ms and `open` let 10 ms pass: 2910 is short of 3000, 3110 is
  // past it.
  expect(await after(2900)).toBe(1);
  expect(await after(200)).toBe(2);

  act(() => router.push('/help'));
  expect(await after(30_000)).toBe(2);
  act(() => router.back());
  expect(await after(10)).toBe(3);
});

test('nobody sees what was read for the person before', async () => {
  await open();
  screen.unmount();
  // Both screens ask under the same key, so a kept answer would show as `answer-a`.
  forgetPersonalAnswers();
  answer = () => new Promise(() => {});
  await open();
  expect(shown()).toBe('loading');
});

function Talk() {
  const { rows, hasMore, loadingMore, showMore } = useScreenPages(
    { queryKey: ['talk'], queryFn: () => ask('') as Promise<Page>, pollMs: 2200 },
    {
      ask: (cursor: string) => ask(cursor) as Promise<Page>,
      next: ({ nextCursor }) => nextCursor,
      rows: ({ orders }) => orders,
    },
  );
  const end = loadingMore ? '…' : hasMore ? '+' : '.';
  return <Text onPress={showMore}>{rows.map(({ id }) => id).join('') + end}</Text>;
}

test('older pages follow on the first one, which polling renews without losing a row', async () => {
  // Newest first, three a page; the cursor is the last row of the page before.
  let all = 'gfedcba';
  answer = (cursor) => {
    const from = cursor ? all.indexOf(cursor) + 1 : 0;
    const ids = all.slice(from, from + 3);
    return { orders: [...ids].map((id) => ({ id })), nextCursor: ids.endsWith('a') ? null : ids.at(-1) };
  };
  await start(Talk);
  expect(shown()).toBe('gfe+');
  fireEvent.press(screen.getByText('gfe+'));
  await settle();
  expect(shown()).toBe('gfedcb+');

  all = 'ihgfedcba';
  asked = [];
  await act(() => jest.advanceTimersByTimeAsync(2200));
  expect(shown()).toBe('ihgfedcb+');
  // `ihg` still shares `g` with the held first page `gfe`, so the page below is not read again.
  expect(asked).toEqual(['']);

  // A talk that runs on for more than a page leaves no hole in the middle.
  all = 'onmlkjihgfedcba';
  // `onm` shares no row with the held `gfe`, so both pages are read anew: `onm`, then `lkj`.
  await act(() => jest.advanceTimersByTimeAsync(2200));
  expect(shown()).toBe('onmlkj+');
  all = 'ihgfedcba';
  await act(() => jest.advanceTimersByTimeAsync(2200));

  // Back on the screen all pages are renewed: what has gone meanwhile is seen to be gone.
  act(() => router.push('/help'));
  // Changed while the talk is out of view and does not poll. On return the pages are `ihg` and
  // `feb`: `d` and `c` are gone, `a` is still to come.
  all = 'ihgfeba';
  act(() => router.back());
  await settle();
  expect(shown()).toBe('ihgfeb+');
});
