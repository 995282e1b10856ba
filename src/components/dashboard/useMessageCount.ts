import { countUnreadMessageInbox, messageInboxQuery } from '@/api/messageInbox';
import { useScreenQuery } from '@/hooks/useScreenQuery';

/** Unread chats of this person: at once from what is known, then from the service. */
export function useMessageCount(userKey: string): number {
  const { data } = useScreenQuery(messageInboxQuery(userKey));
  return countUnreadMessageInbox(data ?? null);
}
