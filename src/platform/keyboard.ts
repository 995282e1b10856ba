import { AppState, type TextInputProps } from 'react-native';

/** How long a dialog may take to close. */
const CLOSED_BY_MS = 1_000;

/**
 * Gives a field the cursor once the dialog that is just closing has gone: on a phone that is a window of its own, and
 * beneath it a field gets no keyboard.
 */
export function focusAfterDialog(field: { focus(): void } | null | undefined): void {
  const focus = () => {
    clearTimeout(timer);
    windowIsBack.remove();
    field?.focus();
  };
  const windowIsBack = AppState.addEventListener('focus', focus);
  const timer = setTimeout(focus, CLOSED_BY_MS);
}

/**
 * Lets a key send what was written. Enter on a phone's keyboard begins a new line, and with an `onKeyPress` each letter
 * would go to the app's code for nothing.
 */
export const sendByKey = (_onSend?: () => void): Pick<TextInputProps, 'onKeyPress'> => ({});

/** Lets Enter and the space bar press all that a finger can. A phone sees to that by itself. */
export function pressByEveryKey(): void {}

/** Dragging a page puts the keyboard away. */
export const keyboardDismissMode: 'on-drag' | 'none' = 'on-drag';
