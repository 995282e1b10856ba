/**
 * Fixed design values for layout, type, motion and shadow, shared by the light and dark themes;
 * "as const" keeps their literal types.
 */
export const spacing = {
  none: 0,
  xxs: 4,
  xs: 8,
  sm: 12,
  md: 16,
  lg: 24,
  xl: 32,
  xxl: 40,
  xxxl: 48,
  huge: 64,
  section: 80,
} as const;

/**
 * React Native limits a radius to what the box can hold, so pill gives fully round ends: a box 48
 * high is drawn with 24.
 */
export const radius = { none: 0, xs: 8, sm: 12, md: 16, lg: 20, xl: 24, xxl: 28, pill: 999 } as const;

export const sizing = {
  touchTarget: 48,
  inputHeight: 56,
  buttonHeight: 56,
  buttonHeightSm: 44,
  bottomNavHeight: 84,
  avatarSm: 36,
  avatarMd: 48,
  avatarLg: 56,
} as const;

export const fontSize = {
  caption: 12,
  xs: 13,
  sm: 14,
  md: 15,
  base: 16,
  lg: 18,
  xl: 20,
  xxl: 24,
  title: 30,
  display: 36,
} as const;

/** How far type grows with the system's where it is large already and its words must fit beside something else. */
export const largeTypeGrowth = 1.2;

/**
 * Has the same keys as fontSize, to be used in pairs: base sets 16 type on a 24 line. A size added
 * there needs its line here.
 */
export const lineHeight = {
  caption: 16,
  xs: 18,
  sm: 20,
  md: 22,
  base: 24,
  lg: 26,
  xl: 28,
  xxl: 32,
  title: 38,
  display: 44,
} as const;

export const fontWeight = {
  regular: '400',
  medium: '500',
  semibold: '600',
  bold: '700',
  extraBold: '800',
  black: '900',
} as const;

export const iconSize = { xs: 16, sm: 20, md: 24, lg: 28, xl: 32 } as const;

/** Animation durations in milliseconds. */
export const motion = { instant: 80, fast: 120, normal: 180, slow: 250 } as const;

export const elevation = {
  none: { shadowOpacity: 0, elevation: 0 },
  card: { elevation: 2 },
  floating: { elevation: 6 },
  dialog: { elevation: 12 },
} as const;
