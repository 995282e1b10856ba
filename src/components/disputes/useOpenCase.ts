import { sendSurely } from '@/api/core/sendSurely';
import { createDispute, type DisputeCaseInput } from '@/api/disputes';
import type { Transaction } from '@/api/transactions';
import { instantReplace } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';

type Claim = Pick<DisputeCaseInput, 'openedByRole' | 'caseType' | 'reason' | 'description'>;

/** Opens a case about a transaction, whatever is claimed, and goes on to where whoever opens it follows it. */
export function useOpenCase(
  { id, buyerId, sellerId }: Transaction,
  room: '/dispute/chat' | '/admin/dispute-detail' = '/dispute/chat',
) {
  const { currentUser } = useAuth();
  const { updateCurrentTransaction } = useTransaction();
  const { busy, run } = useAction();

  function open(claim: Claim, onFailure: FailureTeller) {
    if (!buyerId || !sellerId) return tell('lit.ea784d425d', 'lit.f71e8cd4de');
    const input = {
      ...claim,
      description: claim.description.trim(),
      transactionId: id,
      buyerId,
      sellerId,
      openedBy: currentUser?.id ?? '',
      senderName: currentUser?.fullName || 'Mtumiaji',
    };
    const task = async () => {
      // The same words count once, also in a case that the other party opened in the meantime.
      await sendSurely(() => createDispute(input));
      updateCurrentTransaction({ id, status: 'disputed' });
      return () => instantReplace({ pathname: room, params: { disputeId: id } });
    };
    void run('open', task, onFailure);
  }

  return { opening: busy !== null, open };
}
