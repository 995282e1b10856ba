import AppButton from '@/components/AppButton';
import { useTransactionChat } from '@/components/transactions/useTransactionChat';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';

/** The way from a case to the chat of its deal: what was said before, and what is agreed after the decision. */
export default function DealChatButton({ transactionId }: { transactionId: string }) {
  const { opening, openChat } = useTransactionChat(transactionId, tellNoHistory);
  return (
    <AppButton
      title={localizedCopy(opening ? 'manual.opening' : 'lit.328e738682')}
      disabled={opening}
      onPress={openChat}
    />
  );
}

const tellNoHistory = tellFailure('lit.05fdf74ad3', 'deep.89cc18ea1482');
