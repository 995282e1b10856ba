/*
 * Turns the stage a transaction has reached into the icon, title and message of a headline. The
 * status picks the case, and within some cases the text depends on which side is looking, since
 * the seller reads about the payout and the buyer does not. Any status without a case gives null,
 * which leaves the running headline as it is.
 */
import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isTransactionSeller } from '@/rules/transactions';

import type { HeadlineProps } from './Headline';

/** Has each text, if only as undefined: spread over the headline of a running transaction, it leaves nothing of that. */
type Outcome = { [text in keyof Required<HeadlineProps>]: HeadlineProps[text] };

/** What became of a transaction, and where its money is; null while it still runs. Nothing is called paid before it is. */
export function useOutcome(transaction: Transaction): Outcome | null {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const selling = isTransactionSeller(transaction, currentUser);
  const { status, payoutStatus, sellerNetAmount, amount } = transaction;
  // Falls back to the full amount only when the net is null or undefined; a net of 0 stays 0.
  const net = { amount: tzs(sellerNetAmount ?? amount) };

  // Stays undefined for any payout status other than these two, so a completed sale then shows its
  // title without a word about money.
  const paidOut =
    payoutStatus === 'paid'
      ? localizedCopy('payout.sent', net)
      : payoutStatus === 'available'
        ? localizedCopy('payout.ready', net)
        : undefined;

  switch (status) {
    case 'release_processing':
      // Only a seller without a configured payout reads that a destination is needed; a buyer, or
      // a seller who has one, reads that the release is under way.
      return selling && !currentUser?.payoutConfigured
        ? {
            icon: '🏦',
            title: localizedCopy('transaction.state.toPayOut'),
            message: localizedCopy('payout.noDestination', net),
          }
        : {
            icon: '⏳',
            title: localizedCopy('transaction.state.release'),
            message: t('payout.processing.message'),
          };
    case 'payout_failed':
      return {
        icon: '⚠️',
        title: localizedCopy('transaction.state.payoutFailed'),
        message: t('payout.failed.message'),
      };
    case 'completed':
      return {
        icon: '🎉',
        title: t('uiCopy.transactionCompletedK3d5c94'),
        message: selling ? paidOut : undefined,
      };
    case 'disputed':
      return {
        icon: '⚖️',
        title: localizedCopy('transaction.state.disputed'),
        message: localizedCopy('transaction.disputed'),
      };
    case 'refunded':
      return {
        icon: '↩️',
        title: localizedCopy('transaction.state.refunded'),
        message: localizedCopy(selling ? 'transaction.refunded' : 'transaction.refundedToYou'),
      };
    case 'cancelled':
      return { icon: '🚫', title: localizedCopy('transaction.state.cancelled'), message: undefined };
    default:
      return null;
  }
}
