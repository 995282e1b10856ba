import type * as Phone from './keyboard';

/** A browser scrolls by itself to the field that gets the focus, and must not take it away again. */
export const keyboardDismissMode: typeof Phone.keyboardDismissMode = 'none';

export const focusAfterDialog: typeof Phone.focusAfterDialog = (field) => field?.focus();
