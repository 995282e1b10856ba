/** Dragging a page puts the keyboard away. */
export const keyboardDismissMode: 'on-drag' | 'none' = 'on-drag';
