/*
 * Exercises the progress reports against a fake service, with fake timers. Each request is noted
 * as a short string and stays open until the test settles it, so a test decides what happens while
 * a report is under way. The order of settling and of moving the clock is therefore part of each
 * case.
 */
import { ApiError } from '@/api/core/client';
import type { CourseProgress, ProgressReport } from '@/api/courses';

import { createProgressReports } from './progressReports';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A service that answers when the test says so. */
function startReports() {
  const sent: string[] = [];
  const answers: { resolve(progress?: CourseProgress): void; reject(error: unknown): void }[] = [];
  const onCompletionFailed = jest.fn();
  const reports = createProgressReports({
    send: ({ lessonId, positionSeconds, completed }: ProgressReport) => {
      // Reads 'a 20' for a position and 'a done' for an end, whose position is left out.
      sent.push(`${lessonId} ${completed ? 'done' : positionSeconds}`);
      return new Promise((resolve, reject) => answers.push({ resolve, reject }));
    },
    onAccepted: () => {},
    onCompletionFailed,
  });
  // Answers the oldest open request, so one must be under way; without an error it is accepted.
  const settle = async (error?: Error) => {
    const answer = answers.shift()!;
    if (error) answer.reject(error);
    else answer.resolve();
    // Moving the clock by nothing lets the promise callbacks run, so the next report may already
    // be sent when this returns.
    await jest.advanceTimersByTimeAsync(0);
  };
  return { reports, sent, settle, onCompletionFailed };
}

test('a position is sent every 20 seconds of a lesson, and one that was lost is overtaken', async () => {
  const { reports, sent, settle } = startReports();
  reports.watched('a', 19.9, 60);
  reports.watched('a', 20, 60);
  // Dropped, as the report of 20 is still open. That one fails, so the count stays at 0 and 50 is
  // due.
  reports.watched('a', 45, 60);
  await settle(new TypeError('Network request failed'));
  reports.watched('a', 50, 60);
  await settle();
  // Only 15 past the accepted 50, so not due; lesson b counts from 0 by itself.
  reports.watched('a', 65, 60);
  reports.watched('b', 20, 60);
  expect(sent).toEqual(['a 20', 'a 50', 'b 20']);
});

test('the end of a lesson waits for the report before it, and is sent until it has arrived', async () => {
  const { reports, sent, settle, onCompletionFailed } = startReports();
  reports.watched('a', 40, 60);
  reports.completed('a', 60, 60);
  expect(sent).toEqual(['a 40']);
  await settle();
  await settle(new TypeError('Network request failed'));
  // One millisecond short of the retry delay: nothing may have gone out yet.
  await jest.advanceTimersByTimeAsync(4_999);
  expect(sent).toEqual(['a 40', 'a done']);
  await jest.advanceTimersByTimeAsync(1);
  await settle(new TypeError('Network request failed'));
  await jest.advanceTimersByTimeAsync(5_000);
  await settle();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['a 40', 'a done', 'a done', 'a done']);
  // The second failure of the same lesson is not told again.
  expect(onCompletionFailed).toHaveBeenCalledTimes(1);
});

test('what the service refuses is not sent again, and holds up no other lesson', async () => {
  const { reports, sent, settle, onCompletionFailed } = startReports();
  reports.completed('a', 60, 60);
  reports.completed('b', 60, 60);
  // A 409 is final: a is dropped without a retry, and b, which waited behind it, goes out at once.
  await settle(new ApiError('Locked', 409, {}));
  await settle();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual(['a done', 'b done']);
  expect(onCompletionFailed).toHaveBeenCalledTimes(1);
});
