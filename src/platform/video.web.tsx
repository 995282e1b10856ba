/*
 * Shows a video with the browser's own controls and reports its position by the distance moved,
 * not at every time event.
 */
import { useEffect, useRef } from 'react';

import type { VideoProps } from './video';

export type { VideoProps };

export function Video({
  address,
  startSeconds = 0,
  paused = false,
  reportEverySeconds,
  onTime,
  onEnd,
  onError,
}: VideoProps) {
  const player = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (paused) player.current?.pause();
  }, [paused]);
  const reportedAt = useRef(startSeconds);
  return (
    <video
      key={address}
      ref={player}
      src={address}
      controls
      playsInline
      disablePictureInPicture
      preload="metadata"
      style={{ width: '100%', aspectRatio: '16 / 9', objectFit: 'contain', backgroundColor: '#000000' }}
      onLoadedMetadata={({ currentTarget: video }) => {
        // Another address remounts the element through its key, but this ref lives on and would
        // still hold the last video's position.
        reportedAt.current = startSeconds;
        if (startSeconds > 0) video.currentTime = startSeconds;
      }}
      onTimeUpdate={({ currentTarget: video }) => {
        // With an interval of 10 and the last report at 30, 39 stays silent, while 40 and a jump
        // back to 20 are reported.
        if (Math.abs(video.currentTime - reportedAt.current) < reportEverySeconds) return;
        reportedAt.current = video.currentTime;
        onTime(video.currentTime, video.duration);
      }}
      onEnded={({ currentTarget: video }) => onEnd(video.duration)}
      onError={onError}
    />
  );
}
