/** Tells a screen reader which of several buttons is the chosen one; nothing for a button that is no choice. */
export const chosenState = (chosen: boolean | undefined) =>
  chosen === undefined ? {} : { 'aria-selected': chosen };
