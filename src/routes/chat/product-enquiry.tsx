import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import SecureChatScreen from '@/components/chats/SecureChatScreen';
import { instantReplace } from '@/hooks/navigation';
import { useOnReturn } from '@/hooks/useOnReturn';
import { useTransaction } from '@/providers/TransactionProvider';
import { firstParam } from '@/rules/routeParams';

export default function ProductEnquiryChatRoute() {
  const id = firstParam(useLocalSearchParams().conversationId);
  useWayToOrder(id);
  return <SecureChatScreen key={id} type="product_enquiry" conversationId={id} />;
}

/**
 * Back from the payment of an order that began here, the talk goes on in the chat of its transaction: here the same goods
 * would be ordered once more.
 */
function useWayToOrder(enquiryId: string) {
  const { currentTransaction } = useTransaction();
  const [heldBefore] = useState(currentTransaction?.id);
  useOnReturn(() => {
    const { id: transactionId, productEnquiryId, paymentConfirmedAt } = currentTransaction ?? {};
    if (!transactionId || transactionId === heldBefore || !paymentConfirmedAt) return;
    if (productEnquiryId === enquiryId) {
      instantReplace({ pathname: '/chat/transaction', params: { transactionId } });
    }
  });
}
