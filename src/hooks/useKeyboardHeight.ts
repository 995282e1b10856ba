import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** How much of the window the keyboard covers; 0 while it is closed. Browsers know nothing of it. */
export function useKeyboardHeight(): number {
  // The keyboard may be up already when a screen opens.
  const [height, setHeight] = useState(() => Keyboard.metrics?.()?.height ?? 0);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return height;
}
