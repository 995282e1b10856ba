import { recordsWithin } from './payoutRecords';

test('a record belongs to the day of its first readable date, and without one to no day', () => {
  const at = (hour: number) => new Date(2026, 2, 4, hour).toISOString();
  const range = { from: new Date(2026, 2, 4).getTime(), to: new Date(2026, 2, 4, 23).getTime() };
  const records = [
    { id: 'asked early, paid late', requestedAt: at(8), paidAt: at(22) },
    { id: 'unreadable first', requestedAt: 'soon', createdAt: at(9) },
    { id: 'asked the day before', requestedAt: new Date(2026, 2, 3).toISOString(), paidAt: at(10) },
    { id: 'no date' },
  ];
  expect(recordsWithin(records, range).map(({ id }) => id)).toEqual([
    'unreadable first',
    'asked early, paid late',
  ]);
  expect(recordsWithin(records, null)).toEqual([]);
});
