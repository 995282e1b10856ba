import { useIsFocused } from 'expo-router';

import type { CoursePlaybackGrant } from '@/api/courses';
import { Video } from '@/platform/video';

type AuthorizedCourseVideoProps = {
  authorization: CoursePlaybackGrant;
  onProgress: (currentSeconds: number, durationSeconds: number) => void;
  onComplete: (durationSeconds: number) => void;
  onPlaybackError: () => void;
};

const REPORT_EVERY_SECONDS = 5;

/** The video of a lesson, for as long as its grant holds. It stops while another screen lies on top. */
export default function AuthorizedCourseVideo({
  authorization: { url, resumePositionSeconds },
  onProgress,
  onComplete,
  onPlaybackError,
}: AuthorizedCourseVideoProps) {
  const inView = useIsFocused();
  return (
    <Video
      address={url}
      startSeconds={resumePositionSeconds}
      paused={!inView}
      reportEverySeconds={REPORT_EVERY_SECONDS}
      onTime={onProgress}
      onEnd={onComplete}
      onError={onPlaybackError}
    />
  );
}
