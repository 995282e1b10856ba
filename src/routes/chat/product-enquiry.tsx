import { useLocalSearchParams } from 'expo-router';

import SecureChatScreen from '@/components/chats/SecureChatScreen';
import { firstParam } from '@/rules/routeParams';

export default function ProductEnquiryChatRoute() {
  const id = firstParam(useLocalSearchParams().conversationId);
  return <SecureChatScreen key={id} type="product_enquiry" conversationId={id} />;
}
