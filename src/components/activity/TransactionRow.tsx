import type { Transaction } from '@/api/transactions';
import { localizedCopy, localizedLocaleTag } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { transactionRoute } from '@/rules/transactionRoutes';
import { getTransactionType } from '@/rules/transactions';

import ListRow from '../ListRow';
import Pill, { type PillTone } from '../Pill';

const TONES: Record<string, PillTone> = {
  payment_secured: 'info',
  shipped: 'info',
  awaiting_customer_confirmation: 'warning',
  waiting: 'warning',
  release_processing: 'warning',
  completed: 'success',
  disputed: 'danger',
  payout_failed: 'danger',
};

/** A deal in a list; a press opens the screen that fits this person and where the deal stands. */
export default function TransactionRow({ transaction }: { transaction: Transaction }) {
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const { product = '', status = '', amount = 0 } = transaction;
  const digital = transaction.productTypeSnapshot === 'DIGITAL';
  const service = getTransactionType(transaction) === 'service';

  function open() {
    setCurrentTransaction(transaction);
    instantPush(transactionRoute(transaction, currentUser ?? {}));
  }

  return (
    <ListRow
      icon={digital ? '📥' : '🛡️'}
      title={
        service
          ? localizedCopy('deep.640976cee2af', { v0: product })
          : digital
            ? `DIGITAL • ${product}`
            : product
      }
      subtitle={transaction.seller || transaction.buyerName || localizedCopy('lit.ba73f19d0b')}
      state={<Pill label={statusWords(status)} tone={TONES[status]} />}
      value={`${localizedCopy('lit.e665e447c4')}${amount.toLocaleString(localizedLocaleTag())}`}
      onPress={open}
    />
  );
}

/** The service's own word for the state, fit to be read. */
const statusWords = (status: string) =>
  (status.charAt(0).toUpperCase() + status.slice(1)).replaceAll('_', ' ');
