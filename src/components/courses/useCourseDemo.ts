import { useEffect, useState } from 'react';

import { isRefusal } from '@/api/core/client';
import {
  clearPublicDemoToken,
  getPublicCourseDemo,
  getPublicDemoLearning,
  getPublicDemoPlayback,
  getPublicDemoToken,
  startPublicCourseDemo,
  updatePublicDemoProgress,
  type PublicCourseDemo,
  type PublicDemoProgress,
} from '@/api/publicDemos';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { lessonsInOrder } from '@/rules/courses';

import { createProgressReports } from './progressReports';

const REPORT_EVERY_MS = 10_000;

/** A course that a visitor without an account tries: how far they have come, and the lesson that is open. */
export function useCourseDemo(courseId: string) {
  const {
    data: demo,
    setData: setDemo,
    reload: reloadDemo,
    ...reading
  } = useScreenQuery({
    queryKey: ['course-demo', courseId],
    queryFn: () => enterDemo(courseId),
    enabled: courseId !== '',
    onReturn: 'stay',
    forEverybody: true,
  });

  // Each opening asks for a new grant: an older one may have run out.
  const [wanted, want] = useState(() => ({ lessonId: '', at: Date.now() }));
  const lessons = lessonsInOrder(demo);
  const index = Math.max(
    0,
    lessons.findIndex(({ id }) => id === wanted.lessonId),
  );
  const lesson = lessons[index];
  const lessonId = lesson?.id ?? '';
  const {
    data: opened,
    error,
    refreshing,
    reload,
  } = useScreenQuery({
    queryKey: ['course-demo-lesson', courseId, lessonId, wanted.at],
    queryFn: () => openLesson(courseId, lessonId),
    enabled: lessonId !== '',
    // A new grant would start the video again.
    onReturn: 'stay',
    forEverybody: true,
  });
  const { grant, content } = opened ?? {};

  const reports = useDemoReports(courseId, (progress) =>
    setDemo((held) => held && withProgress(held, progress)),
  );

  const [endedId, setEndedId] = useState('');
  const [stopped, setStopped] = useState('');
  const open = (id: string) => want({ lessonId: id, at: Date.now() });
  const playbackProblem = grant && stopped === grant.url ? localizedCopy('deep.3ab265c5b306') : '';

  return {
    demo,
    setDemo,
    reloadDemo,
    reading,
    lesson,
    previous: lessons[index - 1],
    next: lessons[index + 1],
    content,
    loadingLesson: lessonId !== '' && !opened && !error,
    open,
    /** The lesson in view was watched to its end just now. */
    ended: endedId === lessonId,
    player: {
      grant,
      error,
      problem: error ? messageOf(error) || localizedCopy('deep.4d03082dc7e9') : playbackProblem,
      opening: refreshing,
      async retry() {
        if (grant) return open(grant.lessonId);
        // The service may have forgotten the visit; then a new one begins.
        await reloadDemo();
        await reload();
      },
      onTime: (position: number, duration: number) =>
        grant && reports.watched(grant.lessonId, position, duration),
      onEnd(duration: number) {
        if (!grant) return;
        setEndedId(grant.lessonId);
        reports.completed(grant.lessonId, duration, duration);
      },
      onPlaybackError: () => grant && setStopped(grant.url),
    },
  };
}

/** Goes on with this phone's visit, or begins one. A line that breaks is no reason to lose what was learned. */
async function enterDemo(courseId: string): Promise<PublicCourseDemo> {
  if (!getPublicDemoToken(courseId)) return startPublicCourseDemo(courseId);
  try {
    return await getPublicCourseDemo(courseId);
  } catch (error) {
    if (!isRefusal(error)) throw error;
    clearPublicDemoToken(courseId);
    return startPublicCourseDemo(courseId);
  }
}

async function openLesson(courseId: string, lessonId: string) {
  const [grant, content] = await Promise.all([
    getPublicDemoPlayback(courseId, lessonId),
    getPublicDemoLearning(courseId, lessonId),
  ]);
  return { grant, content };
}

/** Tells the service how far the visitor has come. What does not arrive is sent again, without a word. */
function useDemoReports(courseId: string, onProgress: (progress: PublicDemoProgress) => void) {
  const receiver = useLatest(onProgress);
  const [reports] = useState(() => {
    let sentAt = 0;
    return createProgressReports({
      send({ lessonId, positionSeconds }) {
        sentAt = Date.now();
        return updatePublicDemoProgress(courseId, lessonId, positionSeconds);
      },
      isDue: () => Date.now() - sentAt >= REPORT_EVERY_MS,
      onAccepted: (_report, progress) => receiver.current(progress),
      onCompletionFailed: () => {},
    });
  });
  useEffect(() => reports.stop, [reports]);
  return reports;
}

const withProgress = (demo: PublicCourseDemo, progress: PublicDemoProgress): PublicCourseDemo => ({
  ...demo,
  progress,
  modules: demo.modules.map((module) => ({
    ...module,
    lessons: module.lessons.map((lesson) => ({
      ...lesson,
      completed: progress.completedLessonIds.includes(lesson.id),
    })),
  })),
});
