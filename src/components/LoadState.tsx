import { useEffect, useState, type ReactNode } from 'react';

import LoadFailed from './LoadFailed';
import Skeleton from './Skeleton';

/** What takes longer than this is not just slow. */
const PATIENCE_MS = 8_000;

type LoadStateProps = {
  loading: boolean;
  error?: unknown;
  reload?: () => void;
  refreshing?: boolean;
  /** The shape of what comes; the rows of a list when left out. */
  skeleton?: ReactNode;
  /** What could not be had, where the page has words of its own for it. */
  failedTitle?: string;
  /** An `EmptyList`, for when there is nothing. */
  children?: ReactNode;
};

/**
 * Stands where a page has nothing to show yet: the shape of what comes while it loads, the reason and a button when it
 * failed or there is no network, and its children when there is nothing.
 */
export default function LoadState({
  loading,
  error,
  reload,
  refreshing,
  skeleton = <Skeleton />,
  failedTitle,
  children,
}: LoadStateProps) {
  const [attempt, setAttempt] = useState(1);
  const late = useLate(loading, attempt);
  const retry = () => {
    setAttempt(attempt + 1);
    reload?.();
  };
  // A live listener neither answers nor fails without a network, so a long wait counts as no network.
  if (error || late)
    return <LoadFailed error={error} title={failedTitle} retrying={refreshing} onRetry={retry} />;
  return loading ? skeleton : children;
}

/** True once this attempt has taken too long. */
function useLate(waiting: boolean, attempt: number): boolean {
  const [lateAttempt, setLateAttempt] = useState(0);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setLateAttempt(attempt), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [waiting, attempt]);
  return waiting && lateAttempt === attempt;
}
