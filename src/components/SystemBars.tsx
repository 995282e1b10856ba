import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';

import { useTheme } from '@/theme';

/** The phone's own bars lie over the app: their signs must stand out from its ground, whatever the phone's mode is. */
export default function SystemBars() {
  const style = useTheme().isDark ? 'light' : 'dark';
  return (
    <>
      <StatusBar style={style} />
      <NavigationBar style={style} />
    </>
  );
}
