import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';

import { messageOf } from './useAction';

/** An alert whose words stand in the copy catalogue. */
export const tell = (title: CopyKey, message: CopyKey) =>
  showAlert(localizedCopy(title), localizedCopy(message));

/** For `useAction`: tells a failure under a title, in its own words or, when it has none, in these. */
export const tellFailure = (title: CopyKey, otherwise: CopyKey) => ({
  onFailure(error: unknown) {
    showAlert(localizedCopy(title), messageOf(error) || localizedCopy(otherwise));
    return true;
  },
});
