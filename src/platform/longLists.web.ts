import type * as Phone from './longLists';

/**
 * A browser measures the rows of a covered screen as 0 high. Back in view, a list that had let rows go would not know
 * which ones to bring back, and stay blank until it is scrolled.
 */
export const letsRowsGo: typeof Phone.letsRowsGo = false;
