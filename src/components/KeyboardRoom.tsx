import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';

type KeyboardRoomProps = {
  /** The content keeps clear of the system's bar by itself. That bar lies behind an open keyboard. */
  clearOfBar?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Keeps its content above the keyboard. React Native's own view alone leaves a strip at the foot after it has closed. */
export default function KeyboardRoom({ clearOfBar = false, style, children }: KeyboardRoomProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={useKeyboardHeight() > 0}
      keyboardVerticalOffset={clearOfBar ? -bottom : 0}
      style={style}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
