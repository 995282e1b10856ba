import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import {
  countUnreadMessageInbox,
  peekCachedMessageInbox,
  readCachedMessageInbox,
  refreshCachedMessageInbox,
  type MessageInboxSnapshot,
} from '@/api/messageInbox';
import { runAfterNavigationTransition } from '@/hooks/navigation';

/** Unread chats of this person: at once from what is known, then from the service. */
export function useMessageCount(userKey: string): number {
  const [count, setCount] = useState(() => countUnreadMessageInbox(peekCachedMessageInbox(userKey)));

  useFocusEffect(
    useCallback(() => {
      let inView = true;
      const show = (snapshot: MessageInboxSnapshot | null | undefined) => {
        if (inView && snapshot) setCount(countUnreadMessageInbox(snapshot));
      };
      if (!userKey) {
        setCount(0);
        return;
      }
      show(peekCachedMessageInbox(userKey));
      readCachedMessageInbox(userKey).then(show, () => {});
      const withdraw = runAfterNavigationTransition(() => {
        // Without an answer the last count stays.
        refreshCachedMessageInbox(userKey, true).then(show, () => {});
      });
      return () => {
        inView = false;
        withdraw();
      };
    }, [userKey]),
  );

  return count;
}
