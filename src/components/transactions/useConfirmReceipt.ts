/*
 * Asks the buyer to confirm the receipt, releases the payout after a yes, and brings the stored
 * transaction and the screen in line with the outcome. The question and the guard against a second
 * run come from `useConfirmedAction`; the release itself is the task handed to it.
 */
import { releaseAndFollowPayout } from '@/api/payouts';
import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import { useConfirmedAction } from './useConfirmedAction';

/** The buyer has the goods: the seller is paid, and the buyer learns what truly became of the payout. */
export function useConfirmReceipt({ id }: Transaction) {
  const { t } = useContentConfig();
  const { updateCurrentTransaction } = useTransaction();
  const { running, start } = useConfirmedAction();

  async function release() {
    const outcome = await releaseAndFollowPayout(id);
    // Thrown before the update below, so a failed release leaves the stored status as it was and
    // goes the way of failures.
    if (outcome === 'failed') throw new Error(localizedCopy('deep.d3927fcf793e'));

    updateCurrentTransaction({ id, status: outcome === 'released' ? 'completed' : 'release_processing' });
    if (outcome === 'released') return () => instantPush('/completed');
    // Every outcome left here, such as 'waiting' or 'held', was stored as 'release_processing'.
    // The message and the navigation are returned as a function instead of being run within the
    // release.
    return () => {
      if (outcome === 'waiting') showAlert(localizedCopy('lit.228bb31ed1'), t('payout.processing.message'));
      else if (outcome === 'held') tell('lit.794000b21d', 'lit.6bf9b21da8');
      else tell('lit.228bb31ed1', 'lit.8b7db34ec3');
      instantReplace('/dashboard');
    };
  }

  function confirmReceipt() {
    const { title, message: warning } = TRUST_LANGUAGE.deliveryConfirmation;
    const message = `${warning} ${localizedCopy('delivery.confirmPays')}`;
    const confirmLabel = localizedCopy('lit.f16eb345c3');
    return start(
      { title, message, confirmLabel, tone: 'success', irreversible: true },
      release,
      tellFailure('lit.778a3cd446', 'deep.3839ac0786b6'),
    );
  }

  return { confirming: running, confirmReceipt };
}
