export { brandColors, darkColors, lightColors, type ThemeColors } from './colors';
export {
  elevation,
  fontSize,
  fontWeight,
  iconSize,
  largeTypeGrowth,
  lineHeight,
  motion,
  radius,
  sizing,
  spacing,
} from './tokens';
export { LightTheme, ThemeProvider, useTheme, type AppTheme, type ThemeMode } from './ThemeProvider';
