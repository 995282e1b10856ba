/** Dragging a form takes the keyboard away, which hides half of it. */
export const keyboardDismissMode = 'on-drag';
