import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

import { useTheme, type AppTheme } from './ThemeProvider';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Styles that follow the theme. Each palette's sheet is built once, when it is first rendered:
 * `const useStyles = themedStyles(({ colors }) => ({ row: { backgroundColor: colors.card } }));`
 */
export function themedStyles<T extends NamedStyles>(build: (theme: AppTheme) => T & NamedStyles) {
  const sheets = new Map<AppTheme, T>();
  return function useStyles(): T {
    const { theme } = useTheme();
    let sheet = sheets.get(theme);
    if (!sheet) {
      sheet = StyleSheet.create(build(theme)) as T;
      sheets.set(theme, sheet);
    }
    return sheet;
  };
}
