/*
 * Keeps the person's theme mode, resolves it to one of two fixed theme objects and passes both
 * down through context. The mode starts as "system", is read from the key-value store once on
 * mount and is written back whenever it is set. useTheme reads the nearest context value, so
 * LightTheme can override the look for its own subtree.
 */
import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { useColorScheme } from 'react-native';

import { keyValueStore } from '@/platform/keyValueStore';
import { mobileSafeLogger } from '@/platform/logger';

import { darkColors, lightColors, type ThemeColors } from './colors';
import { fontSize, fontWeight, lineHeight, radius, sizing, spacing } from './tokens';

/** What the person chose; "system" follows the device. */
export type ThemeMode = 'light' | 'dark' | 'system';

export type AppTheme = {
  mode: 'light' | 'dark';
  isDark: boolean;
  colors: ThemeColors;
  spacing: typeof spacing;
  radius: typeof radius;
  sizing: typeof sizing;
  typography: { fontSize: typeof fontSize; lineHeight: typeof lineHeight; fontWeight: typeof fontWeight };
};

type ThemeContextValue = {
  theme: AppTheme;
  themeMode: ThemeMode;
  resolvedThemeMode: 'light' | 'dark';
  isDark: boolean;
  loadingTheme: boolean;
  setThemeMode(mode: ThemeMode): Promise<void>;
  toggleTheme(): Promise<void>;
};

const STORAGE_KEY = 'vumaro_theme_mode';

const shared = { spacing, radius, sizing, typography: { fontSize, lineHeight, fontWeight } };
/**
 * Built once so that each theme keeps one identity: themedStyles caches its sheets by theme
 * object, and a new object per render would miss that cache.
 */
const THEMES: Record<'light' | 'dark', AppTheme> = {
  light: { mode: 'light', isDark: false, colors: lightColors, ...shared },
  dark: { mode: 'dark', isDark: true, colors: darkColors, ...shared },
};

const ThemeContext = createContext<ThemeContextValue | null>(null);

export function ThemeProvider({ children }: { children: ReactNode }) {
  const deviceScheme = useColorScheme();
  const [themeMode, setMode] = useState<ThemeMode>('system');
  const [loadingTheme, setLoading] = useState(true);

  useEffect(() => {
    let open = true;
    keyValueStore
      .get(STORAGE_KEY)
      .then((stored) => {
        // A missing or unknown stored value leaves the mode as it is.
        if (open && isThemeMode(stored)) setMode(stored);
      })
      .catch((error: unknown) => mobileSafeLogger.warn('THEME_RESTORE_FAILED', { error }))
      .finally(() => {
        if (open) setLoading(false);
      });
    return () => {
      open = false;
    };
  }, []);

  // A device that reports no scheme counts as light; an explicit mode ignores the device.
  const resolvedThemeMode = themeMode === 'system' ? (deviceScheme === 'dark' ? 'dark' : 'light') : themeMode;
  const theme = THEMES[resolvedThemeMode];

  async function setThemeMode(mode: ThemeMode) {
    // The state changes before the write, so the screen doesn't wait for storage. A failed write
    // is logged rather than thrown, and the choice then lasts only while the provider stays
    // mounted.
    setMode(mode);
    try {
      await keyValueStore.set(STORAGE_KEY, mode);
    } catch (error) {
      mobileSafeLogger.warn('THEME_PERSIST_FAILED', { error });
    }
  }

  // Starts from the resolved theme, so "system" on a dark device becomes "light" and stops
  // following the device.
  const toggleTheme = () => setThemeMode(theme.isDark ? 'light' : 'dark');

  const value = {
    theme,
    themeMode,
    resolvedThemeMode,
    isDark: theme.isDark,
    loadingTheme,
    setThemeMode,
    toggleTheme,
  };
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

/** For a page that looks the same whatever the person has chosen. */
export function LightTheme({ children }: { children: ReactNode }) {
  const chosen = useTheme();
  // themeMode and the setters stay the outer provider's, so toggleTheme here still flips the
  // chosen theme, not this light one.
  const value = { ...chosen, theme: THEMES.light, resolvedThemeMode: 'light', isDark: false } as const;
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext);
  if (!value) throw new Error('useTheme must be used inside ThemeProvider.');
  return value;
}

function isThemeMode(value: string | null): value is ThemeMode {
  return value === 'light' || value === 'dark' || value === 'system';
}
