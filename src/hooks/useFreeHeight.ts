import { useEffect, useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';

/** The height of the screen that the keyboard leaves free. */
export function useFreeHeight(): number {
  const { height } = useWindowDimensions();
  // The keyboard may be up already when a screen opens. Browsers know nothing of it.
  const [keyboardHeight, setKeyboardHeight] = useState(() => Keyboard.metrics?.()?.height ?? 0);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboardHeight(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardHeight(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return height - keyboardHeight;
}
