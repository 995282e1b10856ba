import { useState } from 'react';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { focusAfterDialog } from '@/platform/keyboard';

type Focusable = { focus(): void };

export type FieldRef = (field: Focusable | null) => void;

/** Moves the focus between the fields of a form by their names; what gets the focus comes into view. */
export function useFieldFocus<Name extends string>() {
  const [focus] = useState(() => {
    const inputs = new Map<Name, Focusable | null>();
    const to = (name: Name) => inputs.get(name)?.focus();
    const refuseAs = (name: Name, title: string, message: string) =>
      showAlert(title, message, [{ text: 'OK', onPress: () => focusAfterDialog(inputs.get(name)) }]);
    return {
      /** The `ref` of the field with this name. */
      of:
        (name: Name): FieldRef =>
        (input) =>
          void inputs.set(name, input),
      to,
      /** Says that an entry is missing or wrong, and then leads to its field. */
      refuse: (name: Name, title: CopyKey, ...sentences: CopyKey[]) =>
        refuseAs(name, localizedCopy(title), sentences.map((key) => localizedCopy(key)).join(' ')),
      /** The same with words that are no copy keys, such as those of the operators. */
      refuseAs,
    };
  });
  return focus;
}
