/*
 * Runs a backend whose clock the tests push forward, and checks what becomes of deadlines while
 * administrators have closed the chat, the dispute centre, the service or the whole app. Each test
 * has its own data file, and a restart within a test opens the same one, so a closing and the time
 * given back for it must have been stored to count. The tests close a door, advance, open it, and
 * look shortly before and after the hour at which something should happen.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Backend } from '../../server';
import { startForTest, type TestClient } from '../../testClient';

const HOUR = 3600_000;
const DAY = 24 * HOUR;
/** Amina bought it two days ago: in five days its seller is paid. */
const FILE = 'VMDEMO017';
/** Paid some hours ago: there are 1.7 days to send them. */
const GOODS = 'VMDEMO001';
/** Due in four days. */
const WORK = 'VMDEMO018';
/** Amina has one day left to look at it; in two hours she is reminded. */
const REPORTED_WORK = 'VMDEMO020';
/** Its agent has two hours left to come. */
const BOOKED = 'VMDEMO005';

let dataFile: string;
let backend: Backend;
let client: TestClient;

const start = async () => {
  ({ client, ...backend } = await startForTest({ dataFile }));
};
const restart = async () => {
  await backend.close();
  await start();
};
beforeEach(() => {
  dataFile = join(mkdtempSync(join(tmpdir(), 'vumaro-')), 'data.json');
  return start();
});
afterEach(() => backend.close());

const advance = (ms: number) => client.call('POST', '/controls/clock', { advanceMs: ms });
const isPaid = async (id = FILE) =>
  (await client.call('GET', `/controls/documents/transactions/${id}`)).body.status === 'completed';
/**
 * One user id for each notice, so somebody who was told twice appears twice. The default pattern
 * finds the Swahili titles about time running out and about somebody being late.
 */
const told = async (id: string, title = /chelewa|Muda/) =>
  ((await client.records('notifications')) as Record<string, string>[])
    .filter((notice) => notice.transactionId === id && title.test(notice.title ?? ''))
    .map(({ userId }) => userId)
    .sort();

const set = async (controls: object) => {
  const panel = await client.openPanel((await client.signInAll(['rehema'])).rehema);
  const reply = await client.call('PATCH', '/api/settings/service-controls', controls, panel);
  expect(reply.status).toBe(200);
};
/**
 * Each takes `isOpen`, although the stored maintenance flags mean the opposite. The whole app is
 * closed by writing to the document itself, not through the settings API.
 */
const doors = {
  'the chat': (isOpen: boolean) => set({ transactionChatEnabled: isOpen }),
  'the dispute centre': (isOpen: boolean) => set({ disputesEnabled: isOpen }),
  'the service': (isOpen: boolean) => set({ maintenanceMode: !isOpen }),
  'the whole app': (isOpen: boolean) =>
    client.call('PATCH', '/controls/documents/system_config/maintenance_notice', {
      enabled: !isOpen,
      blockApp: true,
    }),
};
type Door = keyof typeof doors;

// The seller is due on day 5. Closed from day 1 to 2, one day is lost and the payment moves to day
// 6: 4 are left. Closed from 4.5 to 13.5, just the half day before day 5 was lost, and it runs
// from the opening. Closed from 1 to 10, 4 days were lost, but no more than 2 are given back.
test.each<[door: Door, closedAfter: number, days: number, left: number]>([
  ['the dispute centre', 1, 1, 4],
  ['the dispute centre', 4.5, 9, 0.5],
  ['the dispute centre', 1, 9, 2],
  ['the service', 4.5, 1, 0.5],
  ['the whole app', 4.5, 1, 0.5],
])('%s closes after %d days, for %d: %d are left for a complaint', async (door, closedAfter, days, left) => {
  await advance(closedAfter * DAY);
  await doors[door](false);
  await advance((days * DAY) / 2);
  await restart();
  await advance((days * DAY) / 2);
  await doors[door](true);
  await restart();
  await advance(left * DAY - HOUR);
  expect(await isPaid()).toBe(false);
  await advance(2 * HOUR);
  expect(await isPaid()).toBe(true);
});

// Time given back night after night must not put off the payment for ever. With 14 hours closed,
// 17 hours are open before the first closing and 10 after each: 17 + 13 × 10 = 147, more than the
// 120 that were left at the start.
test.each<[Door, hours: number, nights: number]>([
  ['the service', 0.5, 6],
  ['the dispute centre', 14, 13],
  ['the whole app', 0.5, 13],
])('%s closes for %d hours each night, and yet the seller is paid', async (door, hours, nights) => {
  await advance(DAY - (hours * HOUR) / 2);
  for (let night = 0; night < nights; night += 1) {
    await doors[door](false);
    await advance(hours * HOUR);
    await doors[door](true);
    await advance(DAY - hours * HOUR);
  }
  expect(await isPaid()).toBe(true);
});

// `day` is when the reminder would come without a closing. The app is closed from an hour before
// until an hour after, which moves it by two hours: it is still missing at the opening, and there
// two hours later.
test.each<[what: string, id: string, title: RegExp, day: number]>([
  ['goods to send', GOODS, /Muda unakaribia/, 1.2],
  ['reported work', REPORTED_WORK, /ukaguzi/, 2 / 24],
  ['a file', FILE, /Kagua/, 4],
])('a reminder of %s that meets a closed app comes later', async (_, id, title, day) => {
  await advance(day * DAY - HOUR);
  await doors['the whole app'](false);
  await advance(2 * HOUR);
  await doors['the whole app'](true);
  expect(await told(id, title)).toEqual([]);
  await advance(2 * HOUR);
  expect(await told(id, title)).toHaveLength(1);
});

test('a seller whose agent fails to come during maintenance is late afterwards', async () => {
  const sellerResponseDeadline = new Date(Date.now() + HOUR).toISOString();
  await client.call('PATCH', `/controls/documents/transactions/${BOOKED}`, { sellerResponseDeadline });
  // The seller's own hour is over, but the agent has until hour 2, which falls into the closing
  // from 1.5 to 2.5. So the seller gets some time after the opening.
  await advance(1.5 * HOUR);
  await doors['the service'](false);
  await advance(HOUR);
  await doors['the service'](true);
  expect(await told(BOOKED, /kutuma|chelewa/)).toEqual([]);
  await advance(HOUR);
  expect(await told(BOOKED, /kutuma|chelewa/)).toEqual(['amina', 'baraka']);
});

test('a sale that waits for its money keeps its date through maintenance', async () => {
  const { baraka } = await client.signInAll(['baraka']);
  const date = async () => {
    const { earnings } = (await client.call('GET', '/api/seller-earnings/me', undefined, baraka)).body;
    return earnings.find(({ id }: { id: string }) => id === GOODS).updatedAt;
  };
  const before = await date();
  await doors['the service'](false);
  await advance(HOUR);
  await doors['the service'](true);
  expect(await date()).toBe(before);
});

test.each<Door>(['the chat', 'the whole app'])(
  'while %s is off nobody is late, and afterwards there is time to send; work keeps its day',
  async (door) => {
    await doors[door](false);
    await advance(3 * DAY);
    await restart();
    await advance(3 * DAY);
    expect([...(await told(GOODS)), ...(await told(WORK))]).toEqual([]);

    await doors[door](true);
    // The door was closed for 6 days. The goods lost all their 1.7 days, less than the limit of 2,
    // and are now due on day 7.7; at day 7.5 the seller has had the reminder alone. The work was
    // due on day 4 and stays late.
    await advance(1.5 * DAY);
    expect(await told(WORK)).toEqual(['amina', 'emmanuel']);
    // Only that a few hours are left.
    expect(await told(GOODS)).toEqual(['baraka']);
    await advance(DAY / 2);
    expect(await told(GOODS)).toEqual(['amina', 'baraka', 'baraka']);
  },
);

const NIGHT = [10, 14];
// The lengths are open and closed in turn, and an answer has 24 hours. Closed at hour 23, a full
// day follows the opening; closed at 25, the time was already over. Three nights excuse silence
// until hour 48, then 62, then 76, which is 4 after the last opening at 72. A fourth closing, at
// 82, comes too late to add more.
test.each<[Door, hours: number[], held: number]>([
  ['the dispute centre', [1, 72], 24],
  ['the service', [23, 1], 24],
  ['the dispute centre', [25, 72], 0],
  ['the whole app', [1, 72, 0.5, 72], 23.5],
  ['the service', [...NIGHT, ...NIGHT, ...NIGHT], 4],
  ['the service', [...NIGHT, ...NIGHT, ...NIGHT, ...NIGHT], 0],
])(
  '%s opens and closes for %j hours: for %d more, silence in a case means nothing',
  async (door, hours, held) => {
    const facts = async () => {
      const panel = await client.openPanel((await client.signInAll(['rehema'])).rehema);
      return (await client.call('GET', `/api/disputes/${FILE}`, undefined, panel)).body.dispute.facts;
    };
    const { amina } = await client.signInAll(['amina']);
    const claim = { transactionId: FILE, caseType: 'buyer_claim', reason: 'Haifunguki' };
    await client.call('POST', '/api/disputes', claim, amina);
    expect(await facts()).toMatchObject({ hasBeenClosed: false });

    for (const [turn, length] of hours.entries()) {
      const isOpen = turn % 2 === 0;
      if (turn) await doors[door](isOpen);
      await advance(length * HOUR);
      if (!isOpen) expect(await facts()).toMatchObject({ hasBeenClosed: true });
    }
    await doors[door](true);
    await restart();
    // With nothing held, this would turn the clock back by half an hour.
    if (held) await advance(held * HOUR - HOUR / 2);
    expect(await facts()).toMatchObject({ hasBeenClosed: held > 0 });
    await advance(HOUR);
    expect(await facts()).toMatchObject({ hasBeenClosed: false });
  },
);
