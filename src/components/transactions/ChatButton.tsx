/*
 * Renders a button that opens the chat of a transaction, labelled by the part that the current
 * user has in it. While the chat is opening, the button is disabled and shows another text.
 */
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { purchaseKind } from '@/rules/purchaseKind';
import { isTransactionBuyer, isTransactionSeller } from '@/rules/transactions';

import { useTransactionChat } from './useTransactionChat';

type ChatButtonProps = {
  transaction: Transaction;
  /** To write is what comes next. */
  first?: boolean;
};

/** Leads each party to the other. What Vumaro itself sells has nobody to write to. */
export default function ChatButton({ transaction, first = false }: ChatButtonProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { opening, openChat } = useTransactionChat(transaction.id);
  const { service, promotion } = purchaseKind(transaction);
  // This return has to stay below the hooks, since React needs them to run in the same order on
  // each render.
  if (promotion) return null;

  function label(): CopyKey {
    // Each side gets a label of its own, with a different wording for a service. A viewer who is
    // neither buyer nor seller falls through to the history label.
    if (isTransactionBuyer(transaction, currentUser)) return service ? 'lit.2701e2e263' : 'manual.chatSeller';
    if (isTransactionSeller(transaction, currentUser)) return service ? 'lit.5edefdf2d5' : 'manual.chatBuyer';
    return 'manual.chatHistory';
  }

  return (
    <AppButton
      title={opening ? t('uiCopy.inafunguaKe8841f') : localizedCopy(label())}
      variant={first ? 'primary' : 'secondary'}
      disabled={opening}
      onPress={openChat}
    />
  );
}
