import { openTransactionChat } from '@/api/chats';
import AppButton from '@/components/AppButton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';

/** The way from a case to the chat of its deal: what was said before, and what is agreed after the decision. */
export default function DealChatButton({ transactionId }: { transactionId: string }) {
  const { busy, read } = useAction();
  const openChat = () =>
    read(
      'chat',
      async () => {
        const { id } = await openTransactionChat(transactionId);
        return () => instantPush({ pathname: '/chat/transaction', params: { transactionId: id } });
      },
      tellFailure('lit.05fdf74ad3', 'deep.89cc18ea1482'),
    );
  return (
    <AppButton
      title={localizedCopy(busy ? 'manual.opening' : 'lit.328e738682')}
      disabled={busy !== null}
      onPress={openChat}
    />
  );
}
