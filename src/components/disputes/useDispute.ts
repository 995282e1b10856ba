import { getDispute, getDisputeMessages, type DisputeMessage } from '@/api/disputes';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';

const POLL_EVERY_MS = 3_000;

/** A case and what is said in it, current while its screen is in view. */
export function useDispute(disputeId: string) {
  const userId = useAuth().currentUser?.id;
  const enabled = disputeId !== '';
  const queryKey = ['dispute', userId, disputeId];
  const {
    data: dispute,
    loading,
    error,
    refreshing,
    reload,
  } = useScreenQuery({ queryKey, queryFn: () => getDispute(disputeId), enabled, pollMs: POLL_EVERY_MS });
  const { data: messages, setData } = useScreenQuery({
    queryKey: [...queryKey, 'messages'],
    queryFn: () => getDisputeMessages(disputeId),
    enabled,
    pollMs: POLL_EVERY_MS,
  });

  /** Shows at once what the service has just taken. */
  const add = (message: DisputeMessage) =>
    setData((held = []) => [...held.filter(({ id }) => id !== message.id), message]);

  return { dispute, reading: { loading, error, refreshing, reload }, messages, add };
}
