/*
 * Builds the settings and the four animations of the app's own celebrations without fetching
 * anything. The caller hands over only the names to show; the numbers that set the animations
 * apart are fixed here. One helper fills in what the animations have in common, and the subtle one
 * then replaces two of those fields. Settings and animations are tied together only by id, so the
 * two halves have to be changed together.
 */
import type { CelebrationAnimation, CelebrationRuntime } from '@/api/celebrations';

type Configuration = CelebrationAnimation['configuration'];

/** The animations that the app shows by itself, and when each of them plays. */
export function builtInRuntime(names: Record<'balloons' | 'bubbles' | 'premium_success' | 'subtle', string>) {
  // Each animation id in the settings has to be a key of the animations below, and the same text
  // that particles() makes of the type: 'bubbles' gives builtin_bubbles. With satisfies the shape
  // is checked while the exact keys stay known to callers.
  return {
    configuration: {
      dashboardWelcomeEnabled: true,
      firstTimeWelcomeEnabled: true,
      returningWelcomeEnabled: true,
      paymentSuccessCelebrationEnabled: true,
      returningAfterDays: 3,
      dashboardFirstTimeAnimationId: 'builtin_balloons',
      dashboardReturningAnimationId: 'builtin_bubbles',
      paymentSuccessAnimationId: 'builtin_premium_success',
      reducedMotionAnimationId: 'builtin_subtle',
      fallbackAnimationId: 'builtin_subtle',
      dashboardDurationSeconds: 6,
      paymentSuccessDurationSeconds: 5,
      allowSkip: true,
      version: 1,
    },
    animations: {
      builtin_balloons: particles('balloons', names.balloons, {
        durationSeconds: 6,
        intensity: 0.7,
        speed: 0.75,
        particleCount: 18,
        particleSize: 28,
        direction: 'up',
        fadeOutMilliseconds: 600,
      }),
      builtin_bubbles: particles('bubbles', names.bubbles, {
        durationSeconds: 6,
        intensity: 0.55,
        speed: 0.65,
        particleCount: 24,
        particleSize: 18,
        direction: 'up',
        fadeOutMilliseconds: 600,
      }),
      builtin_premium_success: particles('premium_success', names.premium_success, {
        durationSeconds: 5,
        intensity: 0.7,
        speed: 0.9,
        particleCount: 38,
        particleSize: 12,
        direction: 'radial',
        fadeOutMilliseconds: 500,
      }),
      builtin_subtle: {
        ...particles('subtle', names.subtle, {
          durationSeconds: 4,
          intensity: 0.25,
          speed: 0.5,
          particleCount: 0,
          fadeOutMilliseconds: 350,
        }),
        engine: 'fade',
        reducedMotionCompatible: true,
      },
    },
  } satisfies CelebrationRuntime;
}

function particles(type: string, name: string, configuration: Configuration): CelebrationAnimation {
  // These are the values for moving particles. The subtle animation spreads them first and sets
  // its engine and its fitness for reduced motion afterwards; the other way round, the values here
  // would win.
  return {
    animationId: `builtin_${type}`,
    name,
    sourceType: 'built_in',
    engine: 'particles',
    builtInType: type,
    supportedContexts: ['dashboard_first_time', 'dashboard_returning', 'payment_protected_success'],
    configuration,
    supportedPlatforms: ['android', 'ios', 'web'],
    reducedMotionCompatible: false,
    status: 'published',
    version: 1,
    isApproved: true,
  };
}
