import { usePathname } from 'expo-router';
import { Text, View } from 'react-native';

import { useTheme } from '@/theme';

/** Stands where a screen is still to come, so that every road through the app can already be walked. */
export default function RoutePlaceholder() {
  const { theme } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: theme.colors.background,
      }}
    >
      <Text style={{ fontSize: 44 }}>🚧</Text>
      <Text style={{ color: theme.colors.textMuted }}>{usePathname()}</Text>
    </View>
  );
}
