import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * For the field that a new layer opens with. One that takes the focus while the layer is only being rendered does not
 * bring up the keyboard, and in browsers the focus would not go back to where it was.
 */
export function useFocusOnceRendered() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 120);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
