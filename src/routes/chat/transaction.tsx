import { useLocalSearchParams } from 'expo-router';

import SecureChatScreen from '@/components/chats/SecureChatScreen';
import { firstParam } from '@/rules/routeParams';

/** The chat of a transaction has the transaction's id. */
export default function TransactionChatRoute() {
  const id = firstParam(useLocalSearchParams().transactionId);
  return <SecureChatScreen key={id} type="transaction_chat" conversationId={id} />;
}
