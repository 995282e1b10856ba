/*
 * Uploads a lesson's video and settles what became of it when the transfer fails.
 * uploadCourseVideo checks ids, type, address and size first, then gets an upload address from the
 * course service and hands over to transfer, which reports progress and stops a stalled upload.
 * After a failure the order is reconcile, reset where the upload is over, then throw.
 * RefusedByHost separates an HTTP answer of the host from a broken line, and both the reset and
 * the error text depend on that.
 */
import { localizedCopy } from '@/content/localizedCopy';
import { localFileSize } from '@/platform/fileInfo';
import { withScreenOn } from '@/platform/screenOn';
import { startFileUpload } from '@/platform/uploadFile';
import { acceptedType, VIDEO_TYPES } from '@/rules/courseEditor';
import { safeFileName } from '@/rules/fileNames';

import {
  createCourseVideoUploadAuthorization,
  reconcileCourseVideoUpload,
  resetCourseVideoUpload,
  type CourseVideoReconcileResult,
  type CourseVideoUploadAuthorization,
} from './courseCreator';

export type CourseVideoUploadProgress = {
  bytesTransferred: number;
  totalBytes: number;
  /** From 0 to 1. */
  progress: number;
  /**
   * The average since the transfer began, not the speed of the moment.
   */
  bytesPerSecond: number;
  /** Unknown until the first byte has gone out. */
  estimatedSecondsRemaining?: number;
};

type VideoUpload = {
  courseId: string;
  lessonId: string;
  uri: string;
  fileName: string;
  fileSize?: number;
  contentType?: string;
  onProgress?: (progress: CourseVideoUploadProgress) => void;
};

/** A transfer that rests for so long does not come back. */
const STALL_MS = 120_000;
const LONGEST_NAME = 128;

/**
 * Sends a lesson's video straight to the video host, whole and in one request. A transfer that failed may have arrived
 * all the same: the service is asked before the tutor is told.
 */
export async function uploadCourseVideo({
  uri,
  fileName,
  onProgress,
  ...video
}: VideoUpload): Promise<CourseVideoUploadAuthorization> {
  const courseId = idOf(video.courseId, 'Course ID');
  const lessonId = idOf(video.lessonId, 'Lesson ID');
  const contentType = acceptedType(VIDEO_TYPES, fileName.trim(), video.contentType);
  if (!contentType) throw new Error(localizedCopy('courses.video.types'));
  if (!uri.trim()) throw new Error(localizedCopy('deep.4a7336a90f32'));
  // A given size that is zero, negative or fractional is ignored and the file is measured instead.
  const size = isSize(video.fileSize) ? video.fileSize : await localFileSize(uri);
  if (!isSize(size)) throw new Error(localizedCopy('deep.bdc7d53f19ef'));

  const authorization = await createCourseVideoUploadAuthorization(courseId, lessonId, {
    fileName: safeFileName(fileName.trim()).slice(0, LONGEST_NAME) || `lesson_${Date.now()}.mp4`,
    contentType,
    fileSize: size,
  });
  try {
    await withScreenOn(() => transfer(authorization.uploadUrl, uri, contentType, size, onProgress));
  } catch (failure) {
    // When this question fails too, the answer is null and the tutor still gets the first failure,
    // not this one.
    const answer = await reconcileCourseVideoUpload(courseId, lessonId).catch(() => null);
    const status = answer?.status?.toUpperCase() ?? '';
    if (['ASSET_CREATED', 'READY'].includes(status)) return authorization;
    // Over means the host refused, nobody knows, nothing came, or the service allows another try.
    // A broken line answered with ERRORED and no retryAllowed is not over, so no reset is sent.
    const isOver = failure instanceof RefusedByHost || !answer || status === 'WAITING' || answer.retryAllowed;
    // The next upload takes its place in any case.
    if (isOver) await resetCourseVideoUpload(courseId, lessonId).catch(() => {});
    throw withReason(failure, answer);
  }
  return authorization;
}

class RefusedByHost extends Error {}

async function transfer(
  address: string,
  uri: string,
  contentType: string,
  size: number,
  onProgress?: VideoUpload['onProgress'],
): Promise<void> {
  const startedAt = Date.now();
  const report = (sent: number, total: number) => onProgress?.(progressOf(sent, total, startedAt));
  // Set before the cancel, so that the catch below can tell a stall from other failures.
  let stalled = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const waitForMore = () => {
    clearTimeout(timer);
    // The callback may use task although it is declared further down: it runs only after the
    // assignment.
    timer = setTimeout(() => {
      stalled = true;
      task.cancel();
    }, STALL_MS);
  };
  const task = startFileUpload(
    address,
    uri,
    { 'Content-Type': contentType },
    ({ bytesTransferred, totalBytes }) => {
      waitForMore();
      // Should the transfer give a total of 0, progress is still measured against the known size.
      report(bytesTransferred, Math.max(size, totalBytes));
    },
    'PUT',
  );
  // Starts the first wait here, so that a transfer which never reports a byte is stopped as well.
  waitForMore();
  try {
    const { status } = await task.result;
    if (status < 200 || status > 299) throw new RefusedByHost(`Mux Direct Upload HTTP ${status}.`);
  } catch (error) {
    throw stalled ? new Error(localizedCopy('deep.fa9a07e6c7ac')) : error;
  } finally {
    // A timer left running would cancel a task that has already ended.
    clearTimeout(timer);
  }
  report(size, size);
}

function progressOf(sent: number, totalBytes: number, startedAt: number): CourseVideoUploadProgress {
  const bytesTransferred = Math.max(0, sent);
  // The floor of a millisecond avoids dividing by zero. 50 of 100 bytes after 2 seconds give 25 a
  // second and 2 seconds remaining.
  const bytesPerSecond = bytesTransferred / Math.max(0.001, (Date.now() - startedAt) / 1000);
  return {
    bytesTransferred,
    totalBytes,
    progress: totalBytes ? Math.min(1, bytesTransferred / totalBytes) : 0,
    bytesPerSecond,
    ...(bytesPerSecond > 0 && {
      estimatedSecondsRemaining: Math.max(0, totalBytes - bytesTransferred) / bytesPerSecond,
    }),
  };
}

/**
 * Adds the host's reason to a failure of the line: "Line broke" with "bad" and "No video" becomes
 * "Line broke · Mux: bad · No video". A RefusedByHost passes unchanged, and a thrown value that is
 * no Error is wrapped in one.
 */
function withReason(failure: unknown, answer: CourseVideoReconcileResult | null): unknown {
  const reason = [answer?.errorType, answer?.errorMessage].filter(Boolean).join(' · ');
  if (failure instanceof RefusedByHost || (failure instanceof Error && !reason)) return failure;
  const message = failure instanceof Error ? failure.message : localizedCopy('deep.e5ffb6cb1fee');
  return new Error(reason ? `${message} · Mux: ${reason}` : message);
}

/**
 * Trims before checking, so " c1 " passes as "c1", while "a/b", an empty id or one beyond 180
 * characters throws with the given name in the message.
 */
function idOf(value: string, name: string): string {
  const id = value.trim();
  if (!/^[A-Za-z0-9_-]{1,180}$/.test(id)) throw new Error(localizedCopy('deep.a3dcdafc4db2', { v0: name }));
  return id;
}

const isSize = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) > 0;
