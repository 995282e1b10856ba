import { getTransaction } from '@/api/transactions';
import HeaderButton from '@/components/HeaderButton';
import { instantPush } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';

/** The way from a case to its deal, where the parties find the receipt and what was handed over. */
export default function DisputedDealButton({ transactionId }: { transactionId: string }) {
  const { t } = useContentConfig();
  const { setCurrentTransaction } = useTransaction();
  const { busy, read } = useAction();
  const open = () =>
    read('deal', async () => {
      const transaction = await getTransaction(transactionId);
      return () => {
        setCurrentTransaction(transaction);
        instantPush('/transaction/details');
      };
    });
  return (
    <HeaderButton icon="📄" label={t('transaction.details.title')} loading={busy !== null} onPress={open} />
  );
}
