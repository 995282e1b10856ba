/*
 * Shows a celebration as a modal card over moving particles and, for a remote asset, a downloaded
 * animation. The runtime decides which animation plays and for how long; if a remote one cannot be
 * loaded or played, the built-in one takes its place. A timer and the buttons compete to end it,
 * and a shared `ended` flag lets just the first of them report to the service and dismiss the
 * layer.
 */
import { lazy, Suspense, useEffect, useRef, useState } from 'react';
import { Animated, Text, View } from 'react-native';

import {
  acknowledgeCelebration,
  animationForContext,
  builtInFallbackAnimation,
  loadCelebrationAsset,
  type CelebrationAnimation,
  type CelebrationContext,
  type CelebrationRuntime,
} from '@/api/celebrations';
import AppButton from '@/components/AppButton';
import AppModal from '@/components/AppModal';
import ButtonRow from '@/components/ButtonRow';
import { localizedCopy } from '@/content/localizedCopy';
import { useLatest } from '@/hooks/useLatest';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { elevation } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import ParticleField from './ParticleField';
import { clamp } from './particles';

/**
 * The player's module is fetched when a remote animation is first rendered, so the other
 * celebrations do not wait for it.
 */
const AnimationPlayer = lazy(() => import('./AnimationPlayer'));

type CelebrationOverlayProps = {
  visible: boolean;
  context: CelebrationContext;
  runtime: CelebrationRuntime;
  /** Names this celebration in every acknowledgement. */
  experienceEventId: string;
  title: string;
  message: string;
  skipLabel: string;
  continueLabel: string;
  onDismiss: () => void;
};

/** Plays a celebration that the service allowed, once, and tells the service how it ended. */
export default function CelebrationOverlay(props: CelebrationOverlayProps) {
  // Unmounting while hidden gives each showing fresh state: no old failure, no loaded document and
  // no `ended` flag carried over.
  return props.visible ? <Celebration {...props} /> : null;
}

function Celebration({
  context,
  runtime,
  experienceEventId,
  title,
  message,
  skipLabel,
  continueLabel,
  onDismiss,
}: CelebrationOverlayProps) {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const reducedMotion = useReducedMotion();
  // The state initialiser creates each animated value once per mount. The object must stay the
  // same across renders, or the running motion would drive a value that is no longer drawn.
  const [progress] = useState(() => new Animated.Value(0));
  const [entrance] = useState(() => new Animated.Value(0));
  // Holds the key of the animation that failed rather than a flag, so a different animation or
  // event gets its own try.
  const [failedKey, setFailedKey] = useState<string | null>(null);
  // The key tells which animation the document belongs to; a document left from an earlier one is
  // not played under the current one.
  const [loaded, setLoaded] = useState<{ key: string; document: Record<string, unknown> } | null>(null);
  // The effect below runs again when the fallback steps in. This remembers the event, so that
  // 'shown' is not sent a second time for it.
  const shownFor = useRef<string | null>(null);
  const ended = useRef(false);
  const latestDismiss = useLatest(onDismiss);

  const chosen = animationForContext(runtime, context, reducedMotion);
  const chosenKey = keyOf(experienceEventId, chosen);
  // Compared with the chosen animation's key, not the current one, so the fallback stays in use
  // once it has replaced the choice.
  const current = failedKey === chosenKey ? builtInFallbackAnimation(runtime) : chosen;
  const currentKey = keyOf(experienceEventId, current);
  const { displayMs, progressMs } = timesOf(runtime, context, current);
  const remote = current.sourceType === 'remote_asset';
  const latestCurrent = useLatest(current);
  // Reports the failure but does not end the celebration. The new key restarts the motion and the
  // timer, so the fallback gets its full display time.
  const fallBack = (reason: string) => {
    void acknowledgeCelebration(experienceEventId, 'failed', reason);
    setFailedKey(chosenKey);
  };
  const latestFallBack = useLatest(fallBack);

  // Starts or restarts the show. It depends on keys and times instead of the animation object, and
  // reads `onDismiss` through a ref, so an ordinary render of the parent does not begin the
  // celebration anew.
  useEffect(() => {
    ended.current = false;
    progress.setValue(0);
    entrance.setValue(0);
    if (shownFor.current !== experienceEventId) {
      shownFor.current = experienceEventId;
      void acknowledgeCelebration(experienceEventId, 'shown');
    }
    const motion = Animated.parallel([
      Animated.timing(progress, { toValue: 1, duration: progressMs, useNativeDriver: true }),
      Animated.spring(entrance, { toValue: 1, friction: 7, tension: 54, useNativeDriver: true }),
    ]);
    motion.start();
    const timer = setTimeout(() => {
      // The buttons do not clear this timer, so it may still fire after one was pressed and before
      // the layer is gone.
      if (ended.current) return;
      ended.current = true;
      void acknowledgeCelebration(experienceEventId, 'completed');
      latestDismiss.current();
    }, displayMs);
    // Stops the old timer before a restart or an unmount. Nothing is reported here: a celebration
    // that its owner hides by itself sends neither 'completed' nor 'skipped'.
    return () => {
      clearTimeout(timer);
      motion.stop();
    };
  }, [currentKey, displayMs, progressMs, experienceEventId, progress, entrance, latestDismiss]);

  // Loads the document of a remote animation; a built-in one needs none. The animation is read
  // through a ref because its key already says when a new load is due.
  useEffect(() => {
    if (!remote) return;
    let wanted = true;
    loadCelebrationAsset(latestCurrent.current).then(
      (document) => {
        if (wanted) setLoaded({ key: currentKey, document });
      },
      () => {
        if (wanted) latestFallBack.current('REMOTE_ASSET_LOAD_FAILED');
      },
    );
    // An answer that arrives after the animation changed or the layer closed is dropped, so it can
    // neither replace the newer document nor trigger the fallback.
    return () => {
      wanted = false;
    };
  }, [remote, currentKey, latestCurrent, latestFallBack]);

  // The flag is set before `onDismiss`, so a second press or the timer finds the celebration
  // already ended.
  function end(status: 'completed' | 'skipped') {
    if (ended.current) return;
    ended.current = true;
    progress.stopAnimation();
    entrance.stopAnimation();
    void acknowledgeCelebration(experienceEventId, status);
    onDismiss();
  }

  // The particles play from the start, also while a remote document is loading, and a null
  // fallback keeps the layer free of a loading sign while the player's module arrives. The card
  // fades in and grows from 0.86 to full size with `entrance`.
  return (
    <AppModal visible label={title} onRequestClose={() => end('skipped')}>
      <ParticleField entry={current} progress={progress} />
      {remote && loaded?.key === currentKey ? (
        <Suspense fallback={null}>
          <AnimationPlayer
            document={loaded.document}
            loop={current.configuration.loop === true}
            speed={current.configuration.speed || 1}
            onFail={() => fallBack('REMOTE_ASSET_PLAY_FAILED')}
          />
        </Suspense>
      ) : null}
      <Animated.View
        accessibilityRole="alert"
        accessibilityLiveRegion="assertive"
        accessibilityLabel={localizedCopy('tpl.8f3f1e074b', { v0: title, v1: message })}
        style={[
          styles.card,
          elevation.dialog,
          {
            opacity: entrance,
            transform: [{ scale: entrance.interpolate({ inputRange: [0, 1], outputRange: [0.86, 1] }) }],
          },
        ]}
      >
        <View style={styles.icon}>
          <Text style={styles.iconText}>{context === 'payment_protected_success' ? '✓' : '✦'}</Text>
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.message}>{message}</Text>
        <ButtonRow>
          {runtime.configuration.allowSkip === true ? (
            <AppButton title={skipLabel} variant="secondary" onPress={() => end('skipped')} />
          ) : null}
          <AppButton title={continueLabel} onPress={() => end('completed')} />
        </ButtonRow>
      </Animated.View>
    </AppModal>
  );
}

/**
 * Works out how long the layer stays and how long the particle motion runs, both in milliseconds.
 * Example: a payment without a configured time uses 5 seconds, so `displayMs` is 5000. An
 * animation of 4 seconds at speed 2 then gives a `progressMs` of 2000; at speed 0.5 it would need
 * 8000 and is cut to 5000, so the motion never outlasts the layer.
 */
function timesOf(
  { configuration }: CelebrationRuntime,
  context: CelebrationContext,
  animation: CelebrationAnimation,
) {
  const payment = context === 'payment_protected_success';
  const wanted = payment
    ? configuration.paymentSuccessDurationSeconds
    : configuration.dashboardDurationSeconds;
  // A runtime without a usable time would close the layer in the moment it opens.
  const seconds = typeof wanted === 'number' && Number.isFinite(wanted) ? wanted : payment ? 5 : 6;
  // The limits also hold for configured times: 0 is a finite number and passes the check above,
  // but becomes 3 seconds here, and 60 becomes 20.
  const displayMs = clamp(seconds * 1000, 3_000, 20_000);
  // A missing or zero duration takes the display seconds instead, and a missing or zero speed
  // counts as 1, which also keeps the division below from dividing by zero.
  const animationSeconds = clamp(animation.configuration.durationSeconds || seconds, 3, 20);
  const speed = clamp(animation.configuration.speed || 1, 0.25, 2);
  return { displayMs, progressMs: Math.min(displayMs, Math.round((animationSeconds * 1000) / speed)) };
}

/**
 * Identifies one animation within one event, whatever object carries it: event e1, animation a7,
 * version 2 and no asset version give `e1:a7:2:0`. A change in any part restarts the show and, for
 * a remote asset, the loading.
 */
const keyOf = (eventId: string, { animationId, version, assetVersion }: CelebrationAnimation) =>
  [eventId, animationId, version, assetVersion ?? 0].join(':');

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    width: '100%',
    maxWidth: 420,
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: colors.card,
  },
  icon: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.successSoft,
  },
  iconText: { fontSize: 34, fontWeight: '900', color: colors.success },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: '800',
    color: colors.text,
  },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    marginBottom: spacing.xs,
    color: colors.textSecondary,
  },
}));
