/*
 * Takes a buyer from the question to the payout and on to the next screen. The answer of
 * releaseAndFollowPayout decides the status written to the current transaction, the alert and the
 * route. Errors thrown on the way go to the handler from tellFailure, while the outcome 'failed'
 * is told inside confirmReceipt.
 */
import { useNavigation } from 'expo-router';

import { releaseAndFollowPayout } from '@/api/payouts';
import type { Transaction } from '@/api/transactions';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import { tellFailure } from './tellFailure';

/** The buyer has the goods: the seller is paid, and the buyer learns what truly became of the payout. */
export function useConfirmReceipt({ id, status }: Transaction) {
  const { confirm } = useConfirmation();
  const { updateCurrentTransaction } = useTransaction();
  const { busy, run } = useAction();
  const navigation = useNavigation();

  async function confirmReceipt() {
    // In any other status the call ends silently, before the question and before any payout
    // request.
    if (status !== 'shipped') return;
    const { title, message } = TRUST_LANGUAGE.deliveryConfirmation;
    const agreed = await confirm({
      title,
      message,
      confirmLabel: localizedCopy('lit.f16eb345c3'),
      tone: 'success',
      irreversible: true,
    });
    if (!agreed) return;

    const outcome = await releaseAndFollowPayout(id);
    const tell = (heading: CopyKey, text: CopyKey) => showAlert(localizedCopy(heading), localizedCopy(text));
    // Leaves before the update, so the deal keeps its status and the buyer stays on this screen.
    if (outcome === 'failed') return tell('lit.778a3cd446', 'deep.d3927fcf793e');
    // Stands before the focus check, so the status is updated even for a buyer who has left.
    // 'released' gives 'completed'; 'held' and the remaining outcomes give 'release_processing'.
    updateCurrentTransaction({ id, status: outcome === 'released' ? 'completed' : 'release_processing' });
    // A payout can take its time. Whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (outcome === 'released') return instantPush('/completed');
    if (outcome === 'held') tell('lit.794000b21d', 'lit.6bf9b21da8');
    else tell('lit.228bb31ed1', 'lit.8b7db34ec3');
    instantReplace('/dashboard');
  }

  return {
    confirming: busy !== null,
    confirmReceipt: () => run('confirm', confirmReceipt, tellFailure('lit.778a3cd446', 'deep.3839ac0786b6')),
  };
}
