import { useLocalSearchParams } from 'expo-router';

import { getTesokaStatus } from '@/api/settings';
import type { Order } from '@/components/transactions/transactionDraft';
import TransactionForm from '@/components/transactions/TransactionForm';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useServiceGate } from '@/hooks/useServiceGate';
import { showAlert } from '@/platform/alerts';
import { mobileSafeLogger } from '@/platform/logger';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

export default function CreateTransactionScreen() {
  useLocalizedCopyRevision();
  useServiceCheck();
  const order = readOrder(useLocalSearchParams());
  // Another order is another form: nothing typed for the last one may stay.
  return <TransactionForm key={JSON.stringify(order)} order={order} />;
}

function useServiceCheck() {
  useServiceGate({
    // Only at first: whoever comes back must not lose what they typed, and the button asks once more.
    isOn: async (before) =>
      before ||
      getTesokaStatus(true).catch((error: unknown) => {
        mobileSafeLogger.warn('TESOKA_BACKGROUND_STATUS_FAILED', { error });
        throw error;
      }),
    leave: () =>
      showAlert(localizedCopy('lit.ec4ca53f04'), localizedCopy('lit.2c57cd1876'), [
        { text: localizedCopy('lit.ba9cdf0ea6'), onPress: () => instantReplace('/dashboard') },
      ]),
  });
}

/** What a shop, a course or a chat hands over; a link can carry anything, so each value is cleaned. */
function readOrder(params: Record<string, string | string[] | undefined>): Order {
  const text = (name: string) => firstParam(params[name]);
  const transactionType = text('transactionType');
  return {
    source: text('source') === 'shop' ? 'shop' : 'manual',
    transactionType:
      transactionType === 'service' || transactionType === 'product' ? transactionType : undefined,
    productName: text('productName'),
    listedPrice: text('listedPrice').replace(/\D/g, ''),
    displayPrice: text('displayPrice').replace(/[^\d.]/g, ''),
    quantity: text('quantity').replace(/\D/g, ''),
    sellerId: text('sellerId'),
    sellerName: text('sellerName'),
    sellerPhone: text('sellerPhone'),
    shopId: text('shopId'),
    productId: text('productId'),
    productEnquiryId: text('productEnquiryId'),
  };
}
