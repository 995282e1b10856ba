import { isTransientNetworkError } from '@/api/core/client';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';

import EmptyList from './EmptyList';

type LoadFailedProps = {
  /** Left out while nothing has come yet, which is the network's fault. */
  error?: unknown;
  onRetry: () => void;
  retrying?: boolean;
  /** What could not be had, where the page has words of its own for it. */
  title?: string;
};

/** Says why something could not be loaded, with a button to try again; no network looks different from a refusal. */
export default function LoadFailed({ error, onRetry, retrying, title }: LoadFailedProps) {
  const offline = !error || isTransientNetworkError(error);
  const failed = offline ? localizedCopy('kit.offline') : (title ?? localizedCopy('kit.loadFailed'));
  const reason = offline ? localizedCopy('kit.noNetwork') : messageOf(error);
  return (
    <EmptyList
      alert
      icon={offline ? '📡' : '⚠️'}
      // A long answer may still be coming in.
      title={error ? failed : localizedCopy('kit.stillWorking')}
      message={error ? reason : localizedCopy('kit.longWait')}
      action={{ title: localizedCopy('kit.retry'), onPress: onRetry, loading: retrying }}
    />
  );
}
