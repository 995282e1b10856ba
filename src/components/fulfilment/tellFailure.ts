import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';

/** For `useAction`: tells a failure under a title, in its own words or, when it has none, in these. */
export const tellFailure = (title: CopyKey, otherwise: CopyKey) => ({
  onFailure(error: unknown) {
    showAlert(localizedCopy(title), messageOf(error) || localizedCopy(otherwise));
    return true;
  },
});
