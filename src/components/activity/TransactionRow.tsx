/*
 * Turns a transaction into a list row seen from the signed-in person's side: the title depends on
 * the kind of transaction, the subtitle on who is looking. A press hands the transaction to the
 * shared provider and then goes to the route worked out for it.
 */
import type { Transaction } from '@/api/transactions';
import ListRow from '@/components/ListRow';
import { transactionState } from '@/components/transactions/StatePill';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenAmount } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { transactionRoute } from '@/rules/transactionRoutes';
import { getTransactionType, isTransactionSeller } from '@/rules/transactions';

/** A transaction in a list; a press opens the screen that fits this person and where the transaction stands. */
export default function TransactionRow({ transaction }: { transaction: Transaction }) {
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const { product = '', status, amount = 0 } = transaction;
  const digital = transaction.productTypeSnapshot === 'DIGITAL';
  const service = getTransactionType(transaction) === 'service';

  function open() {
    // Set before the navigation, so the provider already holds this transaction when the next
    // screen opens.
    setCurrentTransaction(transaction);
    instantPush(transactionRoute(transaction, currentUser ?? {}));
  }

  // Service is tested first, so a service whose snapshot says DIGITAL gets the service title,
  // though the icon, which looks at `digital` alone, is still 📥.
  const title = service
    ? localizedCopy('deep.640976cee2af', { v0: product })
    : digital
      ? `DIGITAL • ${product}`
      : product;
  // The seller sees the buyer's name, anybody else the seller's. A missing or empty name gives way
  // to a fixed text in the row.
  const otherParty = isTransactionSeller(transaction, currentUser)
    ? transaction.buyerName
    : transaction.seller;
  const money = `${localizedCopy('lit.e665e447c4')}${writtenAmount(amount)}`;
  return (
    <ListRow
      icon={digital ? '📥' : '🛡️'}
      title={title}
      subtitle={otherParty || localizedCopy('lit.ba73f19d0b')}
      state={transactionState(status)}
      value={money}
      short
      onPress={open}
    />
  );
}
