/*
 * Brings a new lesson video from upload to playable, with pendingVideo on the lesson as the record
 * of where it stands. It begins as PENDING_UPLOAD, becomes PROCESSING once the host has received
 * it, and ends either cleared by finish or marked FAILED. The app may push it on through reconcile
 * or give it up through reset, and a timer set by follow moves it on without the app. Timers do
 * not outlive the process, so resume sets them again from the stored lessons. A former video stays
 * in place until its successor is ready.
 */
import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import type { CourseVideoReconcileResult } from '@/api/courseCreator';
import { acceptedType, VIDEO_TYPES } from '@/rules/courseEditor';
import { number, text } from '../core/body';
import { clipLength } from '../core/clipLength';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { coursesOf, lessonsOf, type LessonRecord } from '../shared/courses/courseRecords';
import { changeLesson, ownLesson } from '../shared/courses/creatorCourses';

/** How long an upload may rest before it counts as broken off. */
const PATIENCE_MS = 120_000;
/**
 * How long a video stays PROCESSING before finish fetches and measures it.
 */
const PROCESSING_MS = 4_000;

/** Lesson videos on their way: the app sends them to the video host, the service asks there how they stand. */
export const courseVideos: Area = {
  resume(service) {
    for (const course of coursesOf(service).all()) {
      for (const { id, pendingVideo } of lessonsOf(course)) {
        // The wait starts anew from the moment of resuming, since no starting time is stored.
        if (pendingVideo) follow(service, course.id, id, pendingVideo);
      }
    }
  },

  install(service) {
    const { rest, files, videoHost } = service;
    files.lease('course_videos');
    const video = '/courses/creator/:id/lessons/:lesson/video';

    rest('POST', `${video}/upload`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      const { body, headers } = call;
      if (!acceptedType(VIDEO_TYPES, text(body, 'fileName', 200), text(body, 'contentType', 100))) {
        throw new Refusal(415, 'FILE_TYPE', WRONG_TYPE);
      }
      number(body, 'fileSize', { min: 1, whole: true });
      const former = lesson.pendingVideo;
      // A video being processed is not replaced. Any other former upload is dropped at the host
      // first, so a lesson has one upload at a time.
      if (former?.status === 'PROCESSING') throw new Refusal(409, 'VIDEO_PROCESSING', BUSY);
      if (former) videoHost.forget(former.uploadId);
      const pendingVideo = { uploadId: videoHost.begin(), status: 'PENDING_UPLOAD' };
      // Stored before the timer is set, because follow later compares its uploadId with the one on
      // the lesson.
      changeLesson(service, course.id, lesson.id, { pendingVideo });
      follow(service, course.id, lesson.id, pendingVideo);
      return { uploadUrl: videoHost.address(pendingVideo.uploadId, headers) };
    });

    rest('POST', `${video}/reconcile`, { access: 'user' }, (call): CourseVideoReconcileResult => {
      const { course, lesson } = ownLesson(service, call);
      const { pendingVideo, videoStatus } = lesson;
      // Nothing is on its way: a READY video needs no further attempt, while a lesson without one
      // may be tried again.
      if (!pendingVideo) {
        const ready = videoStatus === 'READY';
        return { status: ready ? 'READY' : 'WAITING', lessonVideoStatus: videoStatus, retryAllowed: !ready };
      }
      // The first half keeps a video that is already PROCESSING from being taken over a second
      // time.
      if (pendingVideo.status === 'PROCESSING' || process(service, course.id, lesson.id, pendingVideo)) {
        return { status: 'ASSET_CREATED', lessonVideoStatus: 'PROCESSING', retryAllowed: false };
      }
      // Reached when the video has not arrived. Another attempt is allowed unless the upload is
      // still running, and after a failure errorType tells why.
      const { status, failureType, uploadId } = pendingVideo;
      return {
        status: 'WAITING',
        lessonVideoStatus: status,
        retryAllowed: videoHost.stateOf(uploadId) !== 'running',
        errorType: failureType,
      };
    });

    rest('POST', `${video}/reset`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      const { pendingVideo } = lesson;
      // Answered rather than refused: the app learns that nothing was reset and goes on waiting.
      if (pendingVideo?.status === 'PROCESSING') return { reset: false, retryAllowed: false };
      if (pendingVideo) videoHost.forget(pendingVideo.uploadId);
      changeLesson(service, course.id, lesson.id, { pendingVideo: undefined });
      return { reset: true, retryAllowed: true };
    });
  },
};

type Pending = NonNullable<LessonRecord['pendingVideo']>;

/** Takes a video over once it has arrived; false when it has not. */
function process(service: Service, courseId: string, lessonId: string, pending: Pending): boolean {
  // Any state but received leaves the lesson unchanged, so both reconcile and the timer may ask at
  // any time.
  if (service.videoHost.stateOf(pending.uploadId) !== 'received') return false;
  const pendingVideo = { uploadId: pending.uploadId, status: 'PROCESSING' };
  changeLesson(service, courseId, lessonId, { pendingVideo });
  follow(service, courseId, lessonId, pendingVideo);
  return true;
}

/** Ends each step in its time, also when the tutor has closed the app. */
function follow(service: Service, courseId: string, lessonId: string, { status, uploadId }: Pending): void {
  const wait = status === 'PROCESSING' ? PROCESSING_MS : PATIENCE_MS;
  service.clock.after(wait, `course-video/${lessonId}`, () => {
    // Read again when the timer fires, since the lesson may have changed during the wait.
    const course = coursesOf(service).get(courseId);
    const lesson = course && lessonsOf(course).find(({ id }) => id === lessonId);
    const pending = lesson?.pendingVideo;
    // Also covers a course or lesson that has been deleted: pending is then undefined and matches
    // no uploadId. A timer of a replaced upload ends here too.
    if (pending?.uploadId !== uploadId) return;
    if (pending.status === 'PROCESSING') return finish(service, courseId, lesson!, uploadId);
    if (process(service, courseId, lessonId, pending)) return;
    // A slow upload is not cut off: one still running after 120 seconds is looked at again 120
    // seconds later.
    if (service.videoHost.stateOf(uploadId) === 'running')
      return follow(service, courseId, lessonId, pending);
    fail(service, courseId, lessonId, uploadId, 'upload_timed_out');
  });
}

function finish(service: Service, courseId: string, lesson: LessonRecord, uploadId: string): void {
  const { files, videoHost } = service;
  // A new name each time, so delivering does not write over the video that learners are watching.
  const videoPath = `course_videos/${courseId}/${randomUUID()}`;
  videoHost.deliver(uploadId, videoPath);
  const seconds = clipLength(join(files.folder, files.fileName(videoPath)));
  // A file whose length cannot be read is not taken as a video. It is removed, and the lesson
  // keeps the video it had.
  if (seconds === null) {
    files.remove(videoPath);
    return fail(service, courseId, lesson.id, uploadId, 'invalid_input');
  }
  // One change makes the new video current and ends the pending one. A length that rounds to 0,
  // such as 0.4 seconds, is stored as unknown.
  changeLesson(service, courseId, lesson.id, {
    videoStatus: 'READY',
    videoDurationSeconds: Math.round(seconds) || undefined,
    videoPath,
    pendingVideo: undefined,
  });
  const former = lesson.videoPath;
  // Removed only after the lesson points to the new file, and only from this course's own folder;
  // a path elsewhere is left alone.
  if (former?.startsWith(`course_videos/${courseId}/`)) files.remove(former);
}

function fail(
  service: Service,
  courseId: string,
  lessonId: string,
  uploadId: string,
  failureType: string,
): void {
  service.videoHost.forget(uploadId);
  // pendingVideo stays, marked FAILED, so that reconcile can report the reason. The lesson's
  // videoStatus and videoPath are not touched.
  changeLesson(service, courseId, lessonId, { pendingVideo: { uploadId, status: 'FAILED', failureType } });
}

const WRONG_TYPE = {
  sw: 'Tumia video ya MP4, WEBM, MOV au M4V.',
  en: 'Use an MP4, WEBM, MOV or M4V video.',
  fr: 'Utilisez une vidéo MP4, WEBM, MOV ou M4V.',
};
const BUSY = {
  sw: 'Video ya lesson hii bado inaandaliwa. Subiri imalizike.',
  en: 'The video of this lesson is still being processed. Wait until it is done.',
  fr: 'La vidéo de cette leçon est encore en préparation. Attendez qu’elle soit prête.',
};
