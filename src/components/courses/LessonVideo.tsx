/*
 * Chooses between three views from the state of `player`: a spinner, a failure with a retry, or
 * the video itself. The presence of a grant comes first, so a problem does not take away a video
 * that can still play; it is put in a card above it. Playback events go straight back to the
 * callbacks in `player`, and this component keeps no state.
 */
import { Text, View } from 'react-native';

import type { CoursePlaybackGrant } from '@/api/courses';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import LoadState from '@/components/LoadState';
import Revealed from '@/components/Revealed';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import AuthorizedCourseVideo from './AuthorizedCourseVideo';

type LessonPlayer = {
  /**
   * Null and undefined alike mean there is nothing to play.
   */
  grant?: CoursePlaybackGrant | null;
  /** Why there is nothing to play. */
  error: unknown;
  /** What went wrong, in words; `retry` mends it. */
  problem: string;
  /** A lesson is being opened. */
  opening: boolean;
  retry: () => void;
  /**
   * Handed to the video as `onProgress`; `onEnd` below is handed over as `onComplete`.
   */
  onTime: (position: number, duration: number) => void;
  onEnd: (duration: number) => void;
  onPlaybackError: () => void;
};

/** The video, or why there is none. What went wrong with another lesson stands above the one that still plays. */
export default function LessonVideo({ player }: { player: LessonPlayer }) {
  const styles = useStyles();
  const { grant, error, problem, opening, retry } = player;
  if (!grant) {
    // No grant and no problem means the answer is still awaited, whatever `opening` says.
    if (!problem) {
      return (
        <View style={[styles.video, styles.waiting]}>
          <Spinner large />
        </View>
      );
    }
    // A null or undefined `error` is replaced by one made from `problem`, so `LoadState` has
    // something to show. `loading` stays false because a retry is signalled through `refreshing`.
    return (
      <LoadState loading={false} error={error ?? new Error(problem)} reload={retry} refreshing={opening} />
    );
  }
  // `when` is the problem's text if there is one, otherwise the address of the grant, so it
  // changes both when a problem appears and when another video arrives. While a lesson is opening,
  // the veil lies over the video, which stays mounted beneath it.
  return (
    // The buttons that open a lesson can lie far below.
    <Revealed when={problem || grant.url} style={styles.block}>
      {problem ? (
        <Card>
          <Text accessibilityLiveRegion="polite" style={styles.problem}>
            {problem}
          </Text>
          <AppButton
            title={localizedCopy('kit.retry')}
            size="sm"
            variant="secondary"
            loading={opening}
            onPress={retry}
          />
        </Card>
      ) : null}
      <View style={styles.video}>
        <AuthorizedCourseVideo
          authorization={grant}
          onProgress={player.onTime}
          onComplete={player.onEnd}
          onPlaybackError={player.onPlaybackError}
        />
        {opening ? (
          <View style={styles.veil}>
            <Spinner large color="#FFFFFF" />
          </View>
        ) : null}
      </View>
    </Revealed>
  );
}

/**
 * `waiting` gives the empty box a height, as nothing inside it would: at a width of 320 it is 180
 * high. `veil` is placed absolutely so that it covers the video without moving it.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  block: { gap: spacing.md },
  video: { overflow: 'hidden', borderRadius: radius.md, backgroundColor: '#000000' },
  waiting: { aspectRatio: 16 / 9, alignItems: 'center', justifyContent: 'center' },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.overlay,
  },
  problem: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.danger,
  },
}));
