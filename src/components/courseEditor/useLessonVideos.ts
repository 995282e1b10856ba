import { useState } from 'react';

import { reconcileCourseVideoUpload, resetCourseVideoUpload, type CreatorLesson } from '@/api/courseCreator';
import { uploadCourseVideo, type CourseVideoUploadProgress } from '@/api/courseVideoUpload';
import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { pickLargeDocument, type PickedDocument } from '@/platform/documents';
import { removeFile } from '@/platform/fileInfo';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { acceptedType, VIDEO_TYPES, videoPhase, type VideoPhase } from '@/rules/courseEditor';

import type { CourseEditor } from './useCourseEditor';

/** The video that is on its way from this phone. */
export type Transfer = CourseVideoUploadProgress & { lessonId: string };

/** Sends lesson videos to the video host, and asks there how they stand. */
export function useLessonVideos(editor: CourseEditor) {
  const { t } = useContentConfig();
  const { courseId, act, choose, lay } = editor;
  const [transfer, setTransfer] = useState<Transfer | null>(null);
  const [brokenId, setBrokenId] = useState('');
  const heading = t('courses.editor.uploadVideo');

  async function offerVideos(): Promise<PickedDocument | null> {
    const file = await pickLargeDocument(Object.values(VIDEO_TYPES));
    if (file && !acceptedType(VIDEO_TYPES, file.name, file.mimeType)) {
      throw new Error(t('courses.editor.videoTypeInvalid'));
    }
    return file;
  }

  /** The host works on the video now: the course is read until it says how that went. */
  const layOnItsWay = (lessonId: string) =>
    lay((held) => ({
      ...held,
      modules: held.modules.map((module) => ({
        ...module,
        lessons: module.lessons.map((lesson) =>
          lesson.id === lessonId
            ? { ...lesson, pendingMuxStatus: 'PROCESSING', pendingMuxFailureType: undefined }
            : lesson,
        ),
      })),
    }));

  const upload = ({ id: lessonId }: CreatorLesson, { uri, name, size, mimeType }: PickedDocument) =>
    act(`video-${lessonId}`, heading, async () => {
      const begun = { bytesTransferred: 0, totalBytes: size ?? 0, progress: 0, bytesPerSecond: 0 };
      setTransfer({ lessonId, ...begun });
      setBrokenId(lessonId);
      try {
        await uploadCourseVideo({
          courseId,
          lessonId,
          uri,
          fileName: name,
          fileSize: size,
          contentType: mimeType,
          onProgress: (progress) => setTransfer({ lessonId, ...progress }),
        });
      } finally {
        setTransfer(null);
        // A copy, where one was needed, can be larger than what is left on the phone.
        void removeFile(uri);
      }
      setBrokenId('');
      layOnItsWay(lessonId);
      // A failed question is no answer: the course is asked again.
      await reconcileCourseVideoUpload(courseId, lessonId).catch(() => {});
    });

  const pickLessonVideo = (lesson: CreatorLesson) =>
    choose(heading, offerVideos, (file) => upload(lesson, file));

  const retryLessonVideo = (lesson: CreatorLesson) =>
    act(`video-reset-${lesson.id}`, heading, async () => {
      const { reset, retryAllowed } = await resetCourseVideoUpload(courseId, lesson.id);
      return {
        next: () => {
          if (reset || retryAllowed) void pickLessonVideo(lesson);
          else showAlert(heading, t('courses.editor.videoRetryBlocked'));
        },
      };
    });

  const checkLessonVideoStatus = (lesson: CreatorLesson) =>
    act(`video-check-${lesson.id}`, heading, async () => {
      const { status, retryAllowed } = await reconcileCourseVideoUpload(courseId, lesson.id);
      const missing = status?.toUpperCase() === 'WAITING' && retryAllowed;
      if (!missing) return;
      const again = { text: t('courses.editor.retry'), onPress: () => void retryLessonVideo(lesson) };
      const later = { text: t('common.actions.cancel'), style: 'cancel' as const };
      return { next: () => showAlert(heading, localizedCopy('courses.video.notArrived'), [later, again]) };
    });

  /** Without a line the service goes on waiting for a video that this phone knows to have broken off. */
  const phaseOf = (lesson: CreatorLesson): VideoPhase | null =>
    lesson.id === brokenId && lesson.pendingMuxStatus === 'PENDING_UPLOAD' ? 'FAILED' : videoPhase(lesson);

  return { transfer, phaseOf, pickLessonVideo, checkLessonVideoStatus, retryLessonVideo };
}

export type LessonVideos = ReturnType<typeof useLessonVideos>;
