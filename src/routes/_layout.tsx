import { Stack } from 'expo-router';

import { ROUTE_GROUPS } from '@/rules/routeGroups';
import { ThemeProvider, useTheme } from '@/theme';

export default function RootLayout() {
  return (
    <ThemeProvider>
      <AppNavigator />
    </ThemeProvider>
  );
}

function AppNavigator() {
  const { theme, loadingTheme } = useTheme();
  const viewer = { user: null, mode: 'user', panelUnlocked: false } as const;
  if (loadingTheme) return null;
  return (
    <Stack
      screenOptions={{
        headerShown: false,
        animation: 'none',
        freezeOnBlur: true,
        contentStyle: { backgroundColor: theme.colors.background },
      }}
    >
      {ROUTE_GROUPS.map((group, position) => (
        <Stack.Protected key={position} guard={group.allows(viewer)}>
          {group.routes.map((name) => (
            <Stack.Screen key={name} name={name} />
          ))}
        </Stack.Protected>
      ))}
    </Stack>
  );
}
