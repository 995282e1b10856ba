/*
 * Picks one main button from the transaction's status and the reader's role, and puts the way to
 * the dashboard beneath it. A seller's payout matter comes first, then an open dispute, then
 * whatever the screen passed as `first`; with none of these, the dashboard button becomes the main
 * one.
 */
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import PrimaryButton from '@/components/PrimaryButton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isTransactionSeller } from '@/rules/transactions';

type WayHomeProps = {
  transaction: Transaction;
  /** What the screen would rather have done first. */
  first?: { title: string; onPress: () => void };
};

/**
 * Back to the dashboard; but a seller who cannot be paid is asked first where the money shall go, and a
 * dispute is to be argued.
 */
export default function WayHome({ transaction, first }: WayHomeProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { status = '' } = transaction;
  const selling = isTransactionSeller(transaction, currentUser);
  // Says nothing about the role yet; `selling` is checked below. A buyer of a 'shipped'
  // transaction may be unpayable here and still gets `first`.
  const unpayable =
    !currentUser?.payoutConfigured &&
    ['shipped', 'awaiting_customer_confirmation', 'release_processing'].includes(status);
  // A payout that failed needs its destination checked even when one is configured.
  const destination = unpayable
    ? 'payout.addDestination'
    : status === 'payout_failed'
      ? 'payout.checkDestination'
      : null;
  const toDispute = () => instantPush({ pathname: '/dispute/chat', params: { disputeId: transaction.id } });
  const main =
    selling && destination
      ? { title: localizedCopy(destination), onPress: () => instantPush('/seller/payout') }
      : status === 'disputed'
        ? { title: t('uiCopy.funguaDisputeRoomK9c143d'), onPress: toDispute }
        : first;
  const home = {
    title: t('uiCopy.rudiDashboardKd73e1b'),
    onPress: () => instantReplace('/dashboard'),
  };
  // Without a main action, home is promoted so that the screen keeps one primary button.
  if (!main) return <PrimaryButton {...home} />;
  return (
    <>
      <PrimaryButton {...main} />
      <AppButton variant="ghost" {...home} />
    </>
  );
}
