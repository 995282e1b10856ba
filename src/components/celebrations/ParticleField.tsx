/*
 * Draws the falling, rising or bursting symbols of a celebration over its whole parent, without
 * taking touches or being read by a screen reader. Each render asks particlesOf for the full set,
 * and motionOf turns one particle into styles derived from the shared progress value. The caller
 * owns that value and drives it; nothing here starts an animation.
 */
import { Animated, Dimensions, StyleSheet, View } from 'react-native';

import type { CelebrationAnimation } from '@/api/celebrations';
import { useTheme } from '@/theme';

import { clamp, particlesOf, type Particle } from './particles';

const { width, height: H } = Dimensions.get('window');
/** Of wide windows they take the middle, where the app is. */
const W = Math.min(width, 480);

type ParticleFieldProps = { entry: CelebrationAnimation; progress: Animated.Value };

/** Everything moves by interpolation of one value, so no code of the app runs for a frame. */
export default function ParticleField({ entry, progress }: ParticleFieldProps) {
  const { colors } = useTheme().theme;
  const { direction, intensity = 0.7 } = entry.configuration;
  const opacity = clamp(intensity, 0, 1);
  return (
    <View
      pointerEvents="none"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      aria-hidden
      style={StyleSheet.absoluteFill}
    >
      {particlesOf(entry).map((particle, position) => (
        <Animated.Text
          key={position}
          style={[
            styles.particle,
            { fontSize: particle.size, color: colors.primary },
            motionOf(particle, progress, direction, opacity),
          ]}
        >
          {particle.symbol}
        </Animated.Text>
      ))}
    </View>
  );
}

function motionOf(
  particle: Particle,
  progress: Animated.Value,
  direction: string | undefined,
  opacity: number,
) {
  const { start, end, x, size, turn, lift } = particle;
  // Stretches this particle's own part of the run to 0..1. With start 0.2 and end 0.85, progress
  // 0.525 gives 0.5. The last stop lies just above 1 so that the range still ascends when end
  // comes close to 1.
  const own = progress.interpolate({
    inputRange: [0, start, end, 1.0001],
    outputRange: [0, 0, 1, 1],
    extrapolate: 'clamp',
  });
  const along = (from: number, to: number) =>
    own.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const radial = direction === 'radial';
  // The style puts left at the middle, so half of W is taken off again. With W 400, size 12 and x
  // 0.5 this is 194 - 200 = -6, which centres the symbol.
  const fixedX = x * Math.max(1, W - size) - W / 2;
  // Opacity is 0 at both ends of own, so a particle is unseen before its start and after its end.
  return {
    opacity: own.interpolate({ inputRange: [0, 0.08, 0.82, 1], outputRange: [0, opacity, opacity, 0] }),
    transform: [
      {
        translateY: radial
          ? along(0.48 * H, (lift - 0.5) * 0.9 * H)
          : direction === 'up'
            ? along(0.35 * H, -0.65 * H)
            : along(-0.25 * H, 0.9 * H),
      },
      { translateX: radial ? along(0.5 * W, (x - 0.5) * 1.5 * W) : fixedX },
      { scale: own.interpolate({ inputRange: [0, 0.12, 1], outputRange: [0.35, 1, 0.8] }) },
      { rotate: own.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${turn}deg`] }) },
    ],
  };
}

const styles = StyleSheet.create({
  particle: { position: 'absolute', top: 0, left: '50%', textAlign: 'center' },
});
