/** Browsers scroll a chosen field into view by themselves; taken for a drag, that would leave the field again. */
export const keyboardDismissMode = 'none';
