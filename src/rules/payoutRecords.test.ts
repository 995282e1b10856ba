/*
 * Checks which records a period shows, by which of their dates and in what order. The records are
 * small literals holding just the fields the rules read.
 */
import { recordsToShow, recordsWithin } from './payoutRecords';

test('a record belongs to the day of its first readable date, and without one to no day', () => {
  const at = (hour: number) => new Date(2026, 2, 4, hour).toISOString();
  const range = { from: new Date(2026, 2, 4).getTime(), to: new Date(2026, 2, 4, 23).getTime() };
  const records = [
    { id: 'asked early, paid late', requestedAt: at(8), paidAt: at(22) },
    { id: 'unreadable first', requestedAt: 'soon', createdAt: at(9) },
    { id: 'asked the day before', requestedAt: new Date(2026, 2, 3).toISOString(), paidAt: at(10) },
    { id: 'no date' },
  ];
  // Newest first by the date that counts: 09:00 comes before 08:00. If the payment at 22:00
  // counted, the order would turn round, and the request of 3 March would join because it was paid
  // on the 4th.
  expect(recordsWithin(records, range).map(({ id }) => id)).toEqual([
    'unreadable first',
    'asked early, paid late',
  ]);
  expect(recordsWithin(records, null)).toEqual([]);
});

test('a request that nobody has decided on shows in every period, before all others', () => {
  const [today, long] = ['2026-03-04T10:00:00Z', '2026-01-01T10:00:00Z'];
  const range = { from: Date.parse('2026-03-04T00:00:00Z'), to: Date.parse('2026-03-04T23:00:00Z') };
  const records = [
    { id: 'paid today', status: 'paid', requestedAt: today },
    { id: 'paid long ago', status: 'paid', requestedAt: long },
    { id: 'still waits', status: 'requested', requestedAt: long },
  ];
  const shown = (period: typeof range | null) =>
    recordsToShow(records, period, 'requested').map(({ id }) => id);
  expect(shown(range)).toEqual(['still waits', 'paid today']);
  // Without a period no dated record is shown, but the waiting one does not depend on it.
  expect(shown(null)).toEqual(['still waits']);
});
