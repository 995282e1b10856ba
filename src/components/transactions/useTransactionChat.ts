/*
 * Asks the service for the chat of a transaction and, once its id is known, goes to the chat
 * screen; a failure goes to the caller's teller or to the default one.
 */
import { openTransactionChat } from '@/api/chats';
import { instantPush } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction, type FailureTeller } from '@/hooks/useAction';

/** Opens the chat in which buyer and seller of a transaction talk. */
export function useTransactionChat(transactionId: string, onFailure: FailureTeller = tellUnavailable) {
  const { busy, read } = useAction();
  const openChat = () =>
    read(
      'chat',
      async () => {
        const { id } = await openTransactionChat(transactionId);
        return () => instantPush({ pathname: '/chat/transaction', params: { transactionId: id } });
      },
      onFailure,
    );
  return { opening: busy !== null, openChat };
}

/**
 * Can stand below the hook that uses it, because a default parameter is evaluated at each call,
 * after the module has loaded.
 */
const tellUnavailable = tellFailure('lit.23d825008b', 'deep.7b9d52092277');
