import { useWindowDimensions } from 'react-native';

import { useKeyboardHeight } from './useKeyboardHeight';

const ESSENTIAL_HEIGHT = 480;

/** False while the keyboard of a small phone leaves room for the essential only. */
export function useRoomBesideKeyboard(): boolean {
  const { height } = useWindowDimensions();
  return height - useKeyboardHeight() > ESSENTIAL_HEIGHT;
}
