import type * as Phone from './keyboard';

/** A browser scrolls by itself to the field that gets the focus, and must not take it away again. */
export const keyboardDismissMode: typeof Phone.keyboardDismissMode = 'none';

export const focusAfterDialog: typeof Phone.focusAfterDialog = (field) => field?.focus();

/** Enter on a computer's keyboard; with Shift it begins a new line. Keys that put a letter together stand for that letter. */
export const sendByKey: typeof Phone.sendByKey = (onSend) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    const sends = key === 'Enter' && !shiftKey && !isComposing && !matchMedia('(pointer: coarse)').matches;
    if (!onSend || !sends) return;
    event.preventDefault();
    onSend();
  },
});

/** What the toolkit does not let these keys press. */
const LEFT_OUT: Partial<Record<string, string>> = {
  Enter: '[role="link"]',
  ' ': '[role="link"], [role="checkbox"], [role="radio"], [role="tab"]',
};

export const pressByEveryKey: typeof Phone.pressByEveryKey = () =>
  document.addEventListener(
    'keydown',
    (event) => {
      const control = event.target as HTMLElement;
      const controls = LEFT_OUT[event.key];
      if (!controls || !control.matches(controls)) return;
      // Else the space bar would scroll the page.
      event.preventDefault();
      if (!event.repeat) control.click();
    },
    // The toolkit stops the event on its way back.
    true,
  );
