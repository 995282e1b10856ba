/*
 * Plays the sound of one address behind a button, a progress bar and two times. Sound needs two
 * switches: `active`, which the parent hands out, and `wanted`, which the button sets. While the
 * note is active and its source is known, an invisible Sound child holds the real player and
 * reports its position back for the bar and times. The position also goes into a map outside the
 * component, so a row that is mounted again goes on from there.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { tell } from '@/hooks/tell';
import { useLatest } from '@/hooks/useLatest';
import { useSoundPlayer } from '@/platform/sound';
import { formatVoiceDuration } from '@/rules/voiceNotes';
import { themedStyles } from '@/theme/themedStyles';

import { getCachedAudioUri } from './cachedAudio';

type VoicePlayerProps = {
  uri: string;
  /** Shown until the sound itself is known. */
  durationMillis?: number;
  /** Whether this note may play; it pauses when another one may. */
  active: boolean;
  /**
   * Asks for the turn; nothing sounds until `active` comes back true.
   */
  onRequestPlay: () => void;
  /**
   * Called at the end and also after a failure, so the parent can free the turn either way.
   */
  onFinished?: () => void;
  /** Takes the width that its row gives it. */
  compact?: boolean;
};

/** How far each note was heard, in seconds: a long list lets go of rows that are out of view. */
const heardUntil = new Map<string, number>();

export default function VoicePlayer({
  uri,
  durationMillis = 0,
  active,
  onRequestPlay,
  onFinished,
  compact = false,
}: VoicePlayerProps) {
  const styles = useStyles();
  const source = useLocalCopy(uri);
  // Kept apart from `active`, so that a pause leaves the note active with its player still
  // mounted.
  const [wanted, setWanted] = useState(false);
  const [heard, setHeard] = useState(() => heardUntil.get(uri) ?? 0);
  // The length in seconds that the player reports, 0 until it does.
  const [measured, setMeasured] = useState(0);

  const playing = active && wanted;
  // Another note has the turn. If the old request stayed, this note would start by itself once it
  // became active again. The condition is false on the next pass, so setting state during render
  // settles at once.
  if (wanted && !active) setWanted(false);

  // The measured length wins over the given one: 4000 ms gives 4 s until the player says, for
  // example, 4.2.
  const total = measured || Math.max(0, durationMillis / 1000);
  // With 5 s heard of a total of 4 s this gives 4, so the bar never passes 100%.
  const elapsed = Math.min(heard, total);

  // A duration of 0 leaves the measured length standing; `finish` relies on this when it rewinds.
  function progress(seconds: number, duration: number) {
    heardUntil.set(uri, seconds);
    setHeard(seconds);
    if (duration > 0) setMeasured(duration);
  }

  function finish() {
    progress(0, 0);
    setWanted(false);
    onFinished?.();
  }

  // To start, `wanted` and the parent's `active` must change in the same batch; a render with
  // `wanted` alone would clear it again.
  function press() {
    setWanted(!playing);
    if (!playing) onRequestPlay();
  }

  return (
    <View style={[styles.player, !compact && styles.wide]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy(playing ? 'chat.pause' : 'chat.play')}
        hitSlop={4}
        onPress={press}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {playing ? (
          <View style={styles.bars}>
            <View style={styles.bar} />
            <View style={styles.bar} />
          </View>
        ) : (
          <View style={styles.triangle} />
        )}
      </Pressable>
      <View style={styles.line}>
        <View style={styles.track}>
          <View style={[styles.heard, { width: `${total > 0 ? (100 * elapsed) / total : 0}%` }]} />
        </View>
        <View style={styles.times}>
          <Text style={styles.time}>{formatVoiceDuration(elapsed * 1000)}</Text>
          <Text style={styles.time}>{formatVoiceDuration(total * 1000)}</Text>
        </View>
      </View>
      {active && source ? (
        <Sound
          source={source}
          from={elapsed < total ? elapsed : 0}
          playing={playing}
          onProgress={progress}
          onFinished={finish}
        />
      ) : null}
    </View>
  );
}

type SoundProps = {
  source: string;
  /**
   * Seconds to start at; the caller passes 0 for a note that was heard to its end.
   */
  from: number;
  playing: boolean;
  onProgress: (seconds: number, duration: number) => void;
  onFinished: () => void;
};

/** A phone has few players to give, so only the note that may play has one. */
function Sound({ source, from, playing, onProgress, onFinished }: SoundProps) {
  const player = useSoundPlayer(source);
  const { currentSeconds, durationSeconds, justFinished, failed } = player;
  // The callbacks are new at each render. Read through this, they don't make the effects run
  // again.
  const latest = useLatest({ player, from, onProgress, onFinished });

  // Stands above the play effect because effects run in order: the seek is asked for before the
  // sound starts. `from` moves with every report, and as a dependency it would seek each time.
  useEffect(() => {
    if (latest.current.from > 0) void latest.current.player.seekTo(latest.current.from);
  }, [latest]);

  useEffect(() => {
    if (playing) latest.current.player.play();
    else latest.current.player.pause();
  }, [playing, latest]);

  useEffect(() => {
    // A new player says 0 before it has found the place.
    if (currentSeconds > 0) latest.current.onProgress(currentSeconds, durationSeconds);
  }, [currentSeconds, durationSeconds, latest]);

  // A failure counts as an end too, so the button goes back to play and the next press starts from
  // the beginning.
  useEffect(() => {
    if (failed) tell('chat.soundFailed', 'kit.noNetwork');
    if (justFinished || failed) latest.current.onFinished();
  }, [justFinished, failed, latest]);

  return null;
}

/** Fetched as soon as the note is shown, so that it plays at the first press; null until then. */
function useLocalCopy(uri: string): string | null {
  // Kept with its address, so that after a change of `uri` the old copy is not played for the new
  // note.
  const [copy, setCopy] = useState<{ of: string; at: string }>();
  useEffect(() => {
    // Turned off by the cleanup, so a late answer for an earlier address is dropped.
    let wanted = true;
    void getCachedAudioUri(uri).then((at) => wanted && setCopy({ of: uri, at }));
    return () => {
      wanted = false;
    };
  }, [uri]);
  return copy?.of === uri ? copy.at : null;
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  player: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  wide: { minWidth: 230 },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.elevated,
  },
  pressed: { opacity: 0.75 },
  // Drawn, because phones make coloured emoji of these signs.
  bars: { flexDirection: 'row', gap: 4 },
  bar: { width: 4, height: 14, borderRadius: 1, backgroundColor: colors.textInverse },
  triangle: {
    marginLeft: 3,
    borderTopWidth: 8,
    borderBottomWidth: 8,
    borderLeftWidth: 13,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderLeftColor: colors.textInverse,
  },
  line: { flex: 1, gap: spacing.xxs },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.borderStrong },
  heard: { height: 6, borderRadius: 3, backgroundColor: colors.success },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { fontSize: typography.fontSize.caption, color: colors.textSecondary, fontVariant: ['tabular-nums'] },
}));
