/*
 * Checks that Clock runs its timers in order of their due times, whether it is moved by hand,
 * waits by itself or wakes late. The first test uses real time and `advance`; the others use
 * Jest's fake timers and give the real ones back at the end.
 */
import { Clock } from './clock';

const HOUR = 3600_000;

test('moving the clock acts on what falls due on the way, in order and at its own time', async () => {
  const clock = new Clock();
  const start = clock.now();
  const acted: string[] = [];
  const note = (name: string) => () => acted.push(`${name} ${Math.round((clock.now() - start) / HOUR)}h`);

  clock.after(5 * HOUR, 'refund', note('refund'));
  clock.after(2 * HOUR, 'deadline', () => {
    note('deadline')();
    clock.after(HOUR, 'reminder', note('reminder'));
  });
  clock.after(HOUR, 'payment', note('first payment'));
  clock.after(4 * HOUR, 'payment', note('second payment'));
  clock.after(3 * HOUR, 'broken', () => Promise.reject(new Error('on purpose')));
  clock.after(4 * HOUR, 'cancelled', note('cancelled'));
  clock.cancel('cancelled');
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});

  await clock.advance(4.5 * HOUR);
  // The second payment replaced the first under the same key, the reminder was set on the way at
  // 2h and fell due at 3h, and the refund at 5h lies beyond the goal of 4.5h.
  expect(acted).toEqual(['deadline 2h', 'reminder 3h', 'second payment 4h']);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
  clock.stop();
});

test('timers act by themselves when their time has come, in whatever order they were set', async () => {
  jest.useFakeTimers();
  const clock = new Clock();
  const acted: string[] = [];
  for (const seconds of [20, 10, 30])
    clock.after(seconds * 1000, `${seconds}`, () => acted.push(`${seconds}`));
  for (const expected of [['10'], ['10', '20'], ['10', '20', '30']]) {
    // The async form lets promises settle in between: Clock sets its next alarm only after
    // awaiting the task.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(acted).toEqual(expected);
  }
  clock.stop();
  jest.useRealTimers();
});

test('what fell due while the machine slept acts within a minute', () => {
  jest.useFakeTimers();
  const clock = new Clock();
  const act = jest.fn();
  clock.after(5 * HOUR, 'refund', act);
  // Its clock went on, its timers did not.
  jest.setSystemTime(Date.now() + 6 * HOUR);
  jest.advanceTimersByTime(60_000);
  expect(act).toHaveBeenCalledTimes(1);
  clock.stop();
  jest.useRealTimers();
});
