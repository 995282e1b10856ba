/*
 * Checks what a learner is shown around a course: the categories, the lesson to go on with and its
 * neighbours, lengths of time, and how long a protection still runs. The tests for learning share
 * one list of lessons and vary only the progress or the open lesson. The current time is handed in
 * where it matters, so results do not hang on the clock.
 */
import type { CourseDetails, CourseLesson } from '@/api/courses';
import type { ShopCategory } from '@/api/shops';

import {
  courseCategoriesOf,
  durationText,
  lessonsBeside,
  lessonToContinue,
  playingTime,
  protectionLeft,
} from './courses';

test('categories for courses come in their order, then by name', () => {
  // Mwanzo has no sort order and comes before those with 1. Upishi counts despite the spaces and
  // small letters of its usage type. Simu, without a usage type, and Zamani, which is not active,
  // drop out.
  const rows = [
    { name: 'Biashara', usageType: 'COURSES', sortOrder: 2 },
    { name: 'Upishi', usageType: ' both ', sortOrder: 1 },
    { name: 'Afya', usageType: 'COURSES', sortOrder: 1 },
    { name: 'Mwanzo', usageType: 'COURSES' },
    { name: 'Simu' },
    { name: 'Zamani', usageType: 'COURSES', isActive: false },
  ] as ShopCategory[];
  expect(courseCategoriesOf(rows).map(({ name }) => name)).toEqual(['Mwanzo', 'Afya', 'Upishi', 'Biashara']);
});

describe('learning goes on', () => {
  // The order matters: the lesson without a ready video stands between the done one and the open
  // one, so it has to be stepped over in both directions.
  const lessons = [
    { id: 'done', videoStatus: 'READY' },
    { id: 'processing', videoStatus: 'PROCESSING' },
    { id: 'open', videoStatus: 'READY' },
    { id: 'current', videoStatus: 'READY' },
    { id: 'locked', videoStatus: 'READY', locked: true },
  ] as CourseLesson[];

  // Without progress the answer is the first lesson, which is merely called 'done' here. A locked
  // current lesson is passed over for the first that is ready and not yet done.
  test.each([
    ['where it was left', { completedLessonIds: ['done'], currentLessonId: 'current' }, 'current'],
    ['after what is done', { completedLessonIds: ['done'], currentLessonId: 'done' }, 'open'],
    ['not behind a lock', { completedLessonIds: ['done'], currentLessonId: 'locked' }, 'open'],
    ['nowhere once all is done', { courseCompleted: true }, undefined],
    ['at the start', null, 'done'],
  ])('%s', (_, progress, expected) => {
    const details = { course: { progress }, modules: [{ lessons }] } as unknown as CourseDetails;
    expect(lessonToContinue(details)?.id).toBe(expected);
  });

  // Expected are the lessons before and after the open one. An id that is not in the list has none
  // before it.
  test.each([
    ['past lessons without a video', 'done', [undefined, 'open']],
    ['back past them', 'open', ['done', 'current']],
    ['from a removed lesson to what is not done yet', 'removed', [undefined, 'open']],
  ])('%s', (_, openId, expected) => {
    const course = { progress: { completedLessonIds: ['done'] } };
    const details = { course, modules: [{ lessons }] } as unknown as CourseDetails;
    const { previous, next } = lessonsBeside(details, openId);
    expect([previous?.id, next?.id]).toEqual(expected);
  });
});

// 3590 seconds are 59.8 minutes and have to read "1h 0m", not "60 min": rounding comes before the
// hours are split off.
test.each([
  [30, '1 min'],
  [3_540, '59 min'],
  [3_590, '1h 0m'],
  [3_900, '1h 5m'],
  [7_199, '2h 0m'],
])('%i seconds take %s', (seconds, expected) => expect(durationText(seconds)).toBe(expected));

test('a place in a video is told in minutes and seconds', () => {
  // Minutes run on past 60 without hours, and part of a second is dropped: 4530.9 is 75 minutes
  // and 30 seconds.
  expect([125, 4_530.9].map(playingTime)).toEqual(['2:05', '75:30']);
});

// A minute that has begun counts in full, so 90 seconds leave 2m and one millisecond past the hour
// adds a minute. Nothing is shown once the deadline is reached or when the status is RELEASED.
test.each([
  ['ACTIVE', 90_000, '2m'],
  ['ACTIVE', 3_600_000, '1h 0m'],
  ['ACTIVE', 3_600_001, '1h 1m'],
  ['ACTIVE', 0, null],
  ['RELEASED', 90_000, null],
])('a protection that is %s for %i ms leaves %s', (status, left, expected) => {
  const now = Date.UTC(2026, 0, 1);
  expect(protectionLeft({ status, deadline: new Date(now + left).toISOString() }, now)).toBe(expected);
});
