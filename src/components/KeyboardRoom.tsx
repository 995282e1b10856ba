import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';

type KeyboardRoomProps = {
  /** How much of the window's foot stays free by itself, such as the height of the system's bar. */
  free?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Keeps its content above the keyboard: the app draws behind the system's bars, so Android makes no window smaller.
 * React Native's own view hears of changes only, and makes no room where the keyboard was up before the screen.
 */
export default function KeyboardRoom({ free = 0, style, children }: KeyboardRoomProps) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const room = keyboard && keyboard + bottom - free;
  return <View style={[style, { paddingBottom: room }]}>{children}</View>;
}
