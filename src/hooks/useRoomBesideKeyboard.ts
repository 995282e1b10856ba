import { useEffect, useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';

const ESSENTIAL_HEIGHT = 480;

/** False while the keyboard of a small phone leaves room for the essential only. */
export function useRoomBesideKeyboard(): boolean {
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
  return height - keyboardHeight > ESSENTIAL_HEIGHT;
}
