import { useState } from 'react';
import type { TextInput } from 'react-native';

/** Moves the focus between the fields of a form by their names. */
export function useFieldFocus<Name extends string>() {
  const [focus] = useState(() => {
    const inputs = new Map<Name, TextInput | null>();
    return {
      /** The `ref` of the field with this name. */
      of: (name: Name) => (input: TextInput | null) => void inputs.set(name, input),
      to: (name: Name) => inputs.get(name)?.focus(),
    };
  });
  return focus;
}
