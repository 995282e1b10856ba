import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

export type VideoProps = {
  address: string;
  startSeconds?: number;
  /** Stops what plays; the person starts it again. */
  paused?: boolean;
  /** Seconds of playing time between two calls of `onTime`. */
  reportEverySeconds: number;
  onTime(currentSeconds: number, durationSeconds: number): void;
  onEnd(durationSeconds: number): void;
  onError(): void;
};

/**
 * A video with the phone's own controls, as wide as its place. The person starts it. Another address brings
 * another player, and nothing of a stream is kept on the device.
 */
export function Video({
  address,
  startSeconds = 0,
  paused = false,
  reportEverySeconds,
  onTime,
  onEnd,
  onError,
}: VideoProps) {
  const player = useVideoPlayer({ uri: address, useCaching: false }, (created) => {
    created.timeUpdateEventInterval = reportEverySeconds;
    if (startSeconds > 0) created.currentTime = startSeconds;
  });
  useEffect(() => {
    if (paused) player.pause();
  }, [paused, player]);
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTime(currentTime, player.duration));
  useEventListener(player, 'playToEnd', () => onEnd(player.duration));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError();
  });
  return (
    <VideoView
      player={player}
      style={styles.video}
      contentFit="contain"
      fullscreenOptions={{ enable: true }}
      allowsPictureInPicture={false}
    />
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 16 / 9, backgroundColor: '#000000' },
});
