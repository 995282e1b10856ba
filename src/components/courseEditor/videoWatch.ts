import type { CreatorCourse } from '@/api/courseCreator';
import { pendingLessonIds, videoWaitMs } from '@/rules/courseEditor';

/** How often the service asks the video host itself, about one video after the other. */
const HOST_EVERY = 10;
const AFTER_FAILURE_MS = 5000;

/** Follows the videos that are on their way, for as long as the editor is open: often at first, then less. */
export function createVideoWatch(reconcile: (lessonId: string) => Promise<unknown>) {
  let followed = '';
  let asked = 0;

  /** Reads the course; now and then the service first learns how its videos stand. */
  async function read(ask: () => Promise<CreatorCourse>): Promise<CreatorCourse> {
    const ids = followed.split('|').filter(Boolean);
    const turn = asked / HOST_EVERY;
    if (ids.length && Number.isInteger(turn)) await reconcile(ids[turn % ids.length]!).catch(() => {});
    asked++;
    return ask();
  }

  /** When to read again; false while nothing is awaited. */
  function waitMs(course: CreatorCourse | undefined, error: unknown): number | false {
    const pending = pendingLessonIds(course).join('|');
    if (pending !== followed) {
      followed = pending;
      asked = 0;
    }
    if (pending) return videoWaitMs(asked);
    return course && error ? AFTER_FAILURE_MS : false;
  }

  return { read, waitMs };
}
