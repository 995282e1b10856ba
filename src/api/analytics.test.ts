/*
 * Checks how a chosen period becomes a range and a query, and how refusals become messages that
 * people can read. The fake service is keyed by path and query together, so a report arrives only
 * if the query was built exactly as written here.
 */
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { fakeService, ok, refused } from '@/testing/fakeService';

import { getAdminAnalyticsReport, getReportRange } from './analytics';

/**
 * Months count from 0, so this is 17 December 2026, 12:00 local time.
 */
const NOON = new Date(2026, 11, 17, 12).getTime();

test('a period covers whole days only where people chose days', () => {
  const day = (date: number, ...time: number[]) => new Date(2026, 11, date, ...time).getTime();
  expect(getReportRange('today', undefined, undefined, NOON)).toMatchObject({
    from: day(17),
    to: day(17, 23, 59, 59, 999),
  });
  // Seven days back from noon on the 17th is noon on the 10th, not midnight.
  expect(getReportRange('week', undefined, undefined, NOON)).toMatchObject({ from: day(10, 12), to: NOON });
  // The 3rd at 8:00 moves back to its midnight, and the missing end becomes the end of today.
  expect(getReportRange('custom', day(3, 8), undefined, NOON)).toMatchObject({
    from: day(3),
    to: day(17, 23, 59, 59, 999),
  });
});

// The first two rows share status 403, so the code has to be looked at before the status. The
// third has status 500 and is known by its text alone.
test.each<[code: string, status: number, told: CopyKey]>([
  ['ADMIN_PANEL_SESSION_REQUIRED', 403, 'admin.report.panelClosed'],
  ['PERMISSION_DENIED', 403, 'admin.report.notPermitted'],
  ['database/permission-denied', 500, 'admin.report.unreadable'],
])('an administrator reads why there is no report: %s', async (code, status, told) => {
  fakeService({ '/analytics/admin/report?period=today': refused(code, status) });
  await expect(getAdminAnalyticsReport('today')).rejects.toThrow(localizedCopy(told));
});

test('chosen days travel as the moments at which they begin, and only both together', async () => {
  const range = { from: '2026-12-01T00:00:00.000Z', to: '2026-12-02T00:00:00.000Z', label: 'Maalum' };
  const { calls, replies } = fakeService({});
  const path = '/analytics/admin/report?period=custom';
  const dated = `${path}&from=2026-12-01T00%3A00%3A00.000Z&to=2026-12-02T00%3A00%3A00.000Z`;
  // Both paths get the same reply, so only the recorded calls show which one was asked.
  replies[path] = replies[dated] = ok({ range, previousRange: range });
  const [from, to] = [Date.parse(range.from), Date.parse(range.to)];
  expect((await getAdminAnalyticsReport('custom', from, to)).range).toEqual({ from, to, label: 'Maalum' });
  await getAdminAnalyticsReport('custom', from);
  expect(calls.map((call) => call.path)).toEqual([dated, path]);
});
