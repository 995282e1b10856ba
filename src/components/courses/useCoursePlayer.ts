import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { isInactivityExpired, isRefusal } from '@/api/core/client';
import { courseDetails, courseLearning } from '@/api/courseCache';
import {
  issueCoursePlayback,
  updateCourseProgress,
  type CoursePlaybackGrant,
  type CourseProgress,
  type ProgressReport,
} from '@/api/courses';
import { messageOf, useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { firstPlayable, lessonsInOrder, lessonToContinue } from '@/rules/courses';

import { createProgressReports } from './progressReports';

export type PlayerRoute = { courseId: string; lessonId: string; ownerPreview: boolean };

/** A course that is being learned: which lesson is open, which may be, and how far the learner has come. */
export function useCoursePlayer({ courseId, lessonId: wantedId, ownerPreview }: PlayerRoute) {
  const { t } = useContentConfig();
  const userKey = userKeyOf(useAuth().currentUser);
  const { data: details } = useScreenQuery({
    ...courseDetails.options(userKey, courseId, ownerPreview),
    staleTime: 0,
  });

  const renewDetails = () => void courseDetails.renew(userKey, courseId, ownerPreview).catch(() => {});

  /** Mostly the tutor has changed the course since it was read: what has become of it shows at once. */
  function onRefused(error: unknown): never {
    if (isRefusal(error)) {
      renewDetails();
      if (grant) courseLearning.renew(userKey, courseId, grant.lessonId).catch(() => {});
    }
    throw error;
  }

  async function authorise(lessonId: string): Promise<CoursePlaybackGrant> {
    const grant = await issueCoursePlayback(courseId, lessonId);
    const { protection } = grant;
    if (protection) {
      courseDetails.change(
        (held) => ({ ...held, course: { ...held.course, protection } }),
        userKey,
        courseId,
        ownerPreview,
      );
    }
    return grant;
  }

  /** The lesson that was asked for, or else the first that can be watched; null when there is none. */
  async function enter(): Promise<CoursePlaybackGrant | null> {
    const known = await courseDetails.read(userKey, courseId, ownerPreview);
    const targetId = wantedId || (known && firstPlayable(known)?.id);
    // Both take their time on a slow line, and mostly the lesson is the right one.
    const [early, fresh] = await Promise.all([
      targetId ? authorise(targetId).catch(() => null) : null,
      courseDetails.refresh(true, userKey, courseId, ownerPreview),
    ]);
    const open = lessonsInOrder(fresh).find(({ id, locked }) => id === targetId && !locked);
    const lesson = open ?? firstPlayable(fresh);
    if (!lesson) return null;
    return early?.lessonId === lesson.id ? early : authorise(lesson.id);
  }

  const [visit] = useState(Date.now);
  const entry = {
    queryKey: ['course-playback', userKey, courseId, wantedId, ownerPreview, visit],
    queryFn: enter,
    enabled: Boolean(userKey && courseId),
    // A new grant would start the video again.
    onReturn: 'stay',
  } as const;
  const { data: grant, loading, error, reload, refreshing, setData: hold } = useScreenQuery(entry);

  const { busy, read } = useAction();
  const [failure, setFailure] = useState<{ lessonId: string; message: string } | null>(null);
  const open = (lessonId: string) =>
    read(
      'open',
      async () => {
        hold(await authorise(lessonId).catch(onRefused));
        setFailure(null);
      },
      (problem) => () =>
        setFailure({ lessonId, message: messageOf(problem) || t('courses.player.temporaryFailure') }),
    );

  const { reports, unsentId } = useProgressReports(courseId, userKey);
  const url = grant?.url;
  const lessonId = grant?.lessonId;
  useEffect(() => {
    if (url && lessonId) reports.begin(lessonId);
  }, [reports, url, lessonId]);

  // Nothing of a demo or of the tutor's own preview is kept.
  const kept = ownerPreview || grant?.access === 'DEMO' ? null : reports;
  const watchedToEnd = useRef(new Map<string, number>());
  const [endedId, setEndedId] = useState('');

  function onEnd(duration: number) {
    if (!lessonId) return;
    watchedToEnd.current.set(lessonId, duration);
    setEndedId(lessonId);
    kept?.completed(lessonId, duration, duration);
  }

  /** A quiz can be the last thing that a lesson, and with it the next one, waited for. */
  function onQuizPassed(id: string) {
    const duration = watchedToEnd.current.get(id);
    if (duration !== undefined) kept?.completed(id, duration, duration);
    else renewDetails();
  }

  function retry() {
    if (!failure) return reload();
    const isThere = lessonsInOrder(details).some(({ id }) => id === failure.lessonId);
    const instead = !isThere && details && (lessonToContinue(details) ?? firstPlayable(details));
    return open(instead ? instead.id : failure.lessonId);
  }

  const noLesson = grant === null && t('courses.details.videoUnavailable');
  return {
    userKey,
    details,
    grant,
    onTime: (position: number, duration: number) => lessonId && kept?.watched(lessonId, position, duration),
    onEnd,
    onQuizPassed,
    onRefused,
    /** The lesson in view was watched to its end just now. */
    ended: endedId !== '' && endedId === lessonId,
    /** It was, but the service has not heard of it yet. */
    unsent: unsentId !== '' && unsentId === lessonId,
    loading,
    opening: busy !== null || refreshing,
    open,
    onPlaybackError: () =>
      lessonId && setFailure({ lessonId, message: t('courses.player.temporaryFailure') }),
    /** Why there is nothing to play yet. */
    error,
    /** What went wrong; another try repeats just that. */
    problem:
      failure?.message ||
      (error ? messageOf(error) || t('courses.player.temporaryFailure') : '') ||
      noLesson ||
      '',
    retry,
  };
}

/** Reports how far the learner has come, and shows at once what that opens. */
function useProgressReports(courseId: string, userKey: string) {
  const { t } = useContentConfig();
  const navigation = useNavigation();
  const [announced, setAnnounced] = useState(false);
  const [unsentId, setUnsentId] = useState('');

  const showProgress = (progress: CourseProgress) =>
    courseDetails.change((held) => ({ ...held, course: { ...held.course, progress } }), userKey, courseId);

  const receiver = useLatest({
    onAccepted({ lessonId, completed }: ProgressReport, progress: CourseProgress | undefined) {
      if (completed) setUnsentId((held) => (held === lessonId ? '' : held));
      if (progress) showProgress(progress);
      // The next lesson opens: only the whole course tells.
      if (completed) courseDetails.renew(userKey, courseId).catch(() => {});
      if (!progress?.courseCompleted || announced || !navigation.isFocused()) return;
      setAnnounced(true);
      showAlert(t('courses.market.title'), t('courses.player.courseCompleted'));
    },
    onCompletionFailed(error: unknown, lessonId: string, final: boolean) {
      setUnsentId(final ? '' : lessonId);
      // Refused for good: its tutor has changed the course since it was read.
      if (final) courseDetails.renew(userKey, courseId).catch(() => {});
      // The PIN is being asked for.
      if (isInactivityExpired(error)) return;
      showAlert(t('courses.player.contents'), messageOf(error) || t('courses.common.error'));
    },
  });

  const [reports] = useState(() =>
    createProgressReports({
      send: ({ positionSeconds, durationSeconds, ...report }) =>
        updateCourseProgress(courseId, {
          ...report,
          positionSeconds: Math.floor(positionSeconds),
          durationSeconds: Math.floor(durationSeconds),
        }),
      onAccepted: (...accepted) => receiver.current.onAccepted(...accepted),
      onCompletionFailed: (...failed) => receiver.current.onCompletionFailed(...failed),
    }),
  );
  useEffect(() => reports.stop, [reports]);
  return { reports, unsentId };
}
