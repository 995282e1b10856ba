/** Says which of several buttons is the chosen one; phones and browsers have a word of their own for it. */
export const chosenState = (chosen: boolean | undefined) =>
  chosen === undefined ? {} : { accessibilityState: { selected: chosen }, 'aria-pressed': chosen };

/** Says which of a bar's buttons leads to the page that shows. */
export const currentPageState = (current: boolean) => ({
  accessibilityState: { selected: current },
  ...(current && { 'aria-current': 'page' }),
});
