import { getDispute, getDisputeMessages, type DisputeMessage } from '@/api/disputes';
import { useReadMark } from '@/hooks/useReadMark';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useNotifications } from '@/providers/NotificationProvider';

const POLL_EVERY_MS = 3_000;

/** A case and what is said in it, current while its screen is in view. */
export function useDispute(disputeId: string) {
  const userId = useAuth().currentUser?.id;
  const enabled = disputeId !== '';
  const queryKey = ['dispute', userId, disputeId];
  const messagesKey = [...queryKey, 'messages'];
  const {
    data: dispute,
    loading,
    error,
    refreshing,
    reload,
  } = useScreenQuery({ queryKey, queryFn: () => getDispute(disputeId), enabled, pollMs: POLL_EVERY_MS });
  const { data: messages, setData } = useScreenQuery({
    queryKey: messagesKey,
    queryFn: () => getDisputeMessages(disputeId),
    enabled,
    pollMs: POLL_EVERY_MS,
  });

  // Whoever has the case before them needs no notices of it any more. One's own words may stand below a message that
  // arrived while they were written.
  const newest = messages?.findLast(({ senderId }) => senderId !== userId);
  const { markDisputeAsRead } = useNotifications();
  useReadMark(messagesKey, newest?.id, () => markDisputeAsRead(disputeId));

  /** Shows at once what the service has just taken. */
  const add = (message: DisputeMessage) =>
    setData((held = []) => [...held.filter(({ id }) => id !== message.id), message]);

  return { dispute, reading: { loading, error, refreshing, reload }, messages, add };
}
