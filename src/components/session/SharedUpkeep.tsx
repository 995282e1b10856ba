import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { refreshCachedMessageInbox } from '@/api/messageInbox';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { appLifecycle } from '@/platform/appLifecycle';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';

/** Keeps fresh what many screens share, while the person moves between them. It renders nothing. */
export default function SharedUpkeep() {
  const { currentUser } = useAuth();
  const path = usePathname();
  const userKey = userKeyOf(currentUser);
  // Screens open at once with the switches that are held here.
  const { refresh } = useFeatureAvailability(Boolean(currentUser));

  useEffect(
    () =>
      appLifecycle.onChange((active) => {
        if (active && userKey) void refresh();
      }),
    [userKey, refresh],
  );

  useEffect(() => {
    // Only a stale inbox is fetched; when that fails, the next move tries again.
    if (userKey) refreshCachedMessageInbox(userKey).catch(() => {});
  }, [userKey, path]);

  return null;
}
