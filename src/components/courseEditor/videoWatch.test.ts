import type { CreatorCourse } from '@/api/courseCreator';

import { createVideoWatch } from './videoWatch';

const withVideos = (...pending: string[]) =>
  ({
    modules: [{ id: 'm', title: '', lessons: pending.map((id) => ({ id, pendingMuxStatus: 'PROCESSING' })) }],
  }) as unknown as CreatorCourse;

test('videos on their way are asked for less and less, each in its turn at the video host', async () => {
  const asked: string[] = [];
  const watch = createVideoWatch(async (id) => void asked.push(id));
  const course = withVideos('b', 'a');
  const waits = [];
  for (let polls = 0; polls < 31; polls++) {
    waits.push(watch.waitMs(course, null));
    await watch.read(async () => course);
  }
  // The host is asked at polls 0, 10, 20 and 30, so two videos get two turns each.
  expect(asked).toEqual(['a', 'b', 'a', 'b']);
  expect([waits[9], waits[10], waits[29], waits[30]]).toEqual([3000, 5000, 5000, 8000]);
  expect(watch.waitMs(withVideos(), null)).toBe(false);
  // A different set of videos starts the count afresh, back at the shortest wait.
  expect(watch.waitMs(withVideos('c'), null)).toBe(3000);
});
