/*
 * Turns a celebration's configuration into a list of particles whose places, sizes, timings and
 * turns are computed from their index. Other engines get an empty list.
 */
import type { CelebrationAnimation } from '@/api/celebrations';

export type Particle = {
  symbol: string;
  x: number;
  size: number;
  start: number;
  end: number;
  turn: number;
  lift: number;
};

const SYMBOLS: Record<string, readonly string[]> = {
  balloons: ['🎈', '🎈', '🎈'],
  bubbles: ['○', '◌', '◯'],
  sparkles: ['✦', '✧', '✨'],
  fireworks: ['✦', '✹', '✷'],
  ribbons: ['▰', '▱', '▰'],
  premium_success: ['✦', '✓', '✧'],
};
const OTHER_SYMBOLS = ['▰', '●', '◆'];

const MOST_PARTICLES = 80;

/** The same animation always gives the same particles, so nothing has to be remembered between drawings. */
export function particlesOf({ engine, builtInType, configuration }: CelebrationAnimation): Particle[] {
  if (engine !== 'particles') return [];
  // Density scales between half and the whole of particleCount: 40 particles at density 0.5 become
  // 40 * 0.75 = 30. Even density 0 keeps half.
  const density = clamp(configuration.density ?? 1, 0, 1);
  const count = clamp(
    Math.round((configuration.particleCount ?? 0) * (0.5 + 0.5 * density)),
    0,
    MOST_PARTICLES,
  );
  const symbols = SYMBOLS[builtInType ?? ''] ?? OTHER_SYMBOLS;
  // A size of 0 also falls back to 12, which ?? would not do.
  const baseSize = configuration.particleSize || 12;
  return Array.from({ length: count }, (_, i) => {
    // Each property adds its own offset to i, so that size does not follow x. As scatter stays
    // below 1, start stays below 0.35.
    const start = Math.min(0.8, 0.35 * scatter(i + 211));
    return {
      symbol: symbols[i % symbols.length] ?? '●',
      x: scatter(i + 1),
      size: Math.max(7, baseSize * (0.65 + 0.7 * scatter(i + 101))),
      start,
      end: Math.min(1, start + 0.65),
      turn: 540 * scatter(i + 307) - 270,
      lift: scatter(i + 919),
    };
  });
}

export const clamp = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** A number from 0 to 1 that looks random and is always the same for the same n. */
function scatter(n: number) {
  const value = Math.sin(n * 999.91) * 43758.5453;
  // Subtracting the floor keeps negative values in range too: -2.3 becomes 0.7.
  return value - Math.floor(value);
}
