/*
 * Asks for confirmation, starts the payout, and brings the shared transaction in line with what
 * came of it. The outcome of the payout and a fresh read of the transaction together decide
 * between failure, completion and a payout still in progress.
 */
import { isTransientNetworkError, RequestTimeoutError } from '@/api/core/client';
import { startPayout } from '@/api/payouts';
import { getTransaction, type Transaction } from '@/api/transactions';
import { useConfirmedAction } from '@/components/transactions/useConfirmedAction';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { messageOf } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import type { PayoutOutcome } from '@/rules/payoutStatus';
import type { TransactionStatus } from '@/rules/transactionStatus';

/**
 * Stands in for the status when the read after the payout fails; a waiting payout, for instance,
 * becomes release_processing.
 */
const STATUS_AFTER: Record<PayoutOutcome, TransactionStatus> = {
  released: 'completed',
  waiting: 'release_processing',
  held: 'release_processing',
  processing: 'release_processing',
  failed: 'payout_failed',
};

/** The customer accepts the work, which pays the provider. */
export function useAcceptWork({ id }: Transaction) {
  const { t } = useContentConfig();
  const { updateCurrentTransaction } = useTransaction();
  const { running, start } = useConfirmedAction();

  async function release() {
    // If this call fails, release ends here, before the shared transaction has been touched.
    const payout = await startPayout(id);
    // The customer's word has been taken: a read that fails says nothing against it.
    const transaction = await getTransaction(id).catch(() => ({ id, status: STATUS_AFTER[payout] }));
    // Comes before the check for failure, so that a failed payout is also recorded and not only
    // reported.
    updateCurrentTransaction(transaction);
    if (payout === 'failed' || transaction.status === 'payout_failed') throw new Error('Payout failed.');
    // The status read back counts here, not the payout's answer: waiting together with a completed
    // transaction still leads to the completed screen.
    if (transaction.status === 'completed') return () => instantReplace('/completed');
    // Whatever other status was read, the transaction is now set to processing with no automatic
    // action.
    updateCurrentTransaction({ id, status: 'release_processing', autoAction: 'none', autoCompleted: false });
    return () =>
      showAlert(localizedCopy('lit.3693961769'), t('payout.processing.message'), [
        { text: t('common.actions.ok'), onPress: () => instantReplace('/dashboard') },
      ]);
  }

  function tellIncomplete(message = '') {
    // An empty message falls back to the general text about a failed payout.
    showAlert(localizedCopy('lit.ebcd6d2139'), message || t('payout.failed.message'));
  }

  const accept = () =>
    start(
      {
        title: localizedCopy('lit.eb820a8a66'),
        message: localizedCopy('lit.cff6dc21e0'),
        confirmLabel: localizedCopy('lit.f16eb345c3'),
        tone: 'success',
        irreversible: true,
      },
      release,
      // Without an answer nobody has heard of a review: say what is wrong.
      (error) => {
        const unanswered = isTransientNetworkError(error) || error instanceof RequestTimeoutError;
        tellIncomplete(unanswered ? messageOf(error) : '');
      },
    );

  return { accepting: running, accept };
}
