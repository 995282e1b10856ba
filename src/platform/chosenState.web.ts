import type * as Phone from './chosenState';

/** In a page only tabs and options are selected; a button is pressed in. */
export const chosenState: typeof Phone.chosenState = (chosen) =>
  (chosen === undefined ? {} : { 'aria-pressed': chosen }) as ReturnType<typeof Phone.chosenState>;
