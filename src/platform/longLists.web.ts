import { InteractionManager } from 'react-native';

import type * as Phone from './longLists';

// Lists render their further rows when the browser is idle. A slow one that draws all the time never is; with a
// deadline they come soon.
InteractionManager.setDeadline(50);

/**
 * A browser measures the rows of a covered screen as 0 high. Back in view, a list that had let rows go would not know
 * which ones to bring back, and stay blank until it is scrolled.
 */
export const letsRowsGo: typeof Phone.letsRowsGo = false;
