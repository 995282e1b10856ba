import type * as Phone from './keyboard';

/** A browser scrolls by itself to the field that gets the focus, and must not take it away again. */
export const keyboardDismissMode: typeof Phone.keyboardDismissMode = 'none';

export const focusAfterDialog: typeof Phone.focusAfterDialog = (field) => field?.focus();

/** Enter on a computer's keyboard; with Shift it begins a new line. Keys that put a letter together stand for that letter. */
export const isSendKey: typeof Phone.isSendKey = ({ nativeEvent }) => {
  const { key, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent;
  return key === 'Enter' && !shiftKey && !isComposing && !matchMedia('(pointer: coarse)').matches;
};

/** The toolkit lets Enter press all that can be pressed, but the space bar only buttons. */
export const pressBySpaceBar: typeof Phone.pressBySpaceBar = () =>
  window.addEventListener('keydown', (event) => {
    const control = event.target as HTMLElement;
    if (event.key !== ' ' || !control.matches(OTHERS_THAN_BUTTONS)) return;
    // Else the page would scroll.
    event.preventDefault();
    if (!event.repeat) control.click();
  });

const OTHERS_THAN_BUTTONS = ['checkbox', 'radio', 'tab', 'link'].map((role) => `[role="${role}"]`).join();
