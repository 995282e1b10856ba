import { useState } from 'react';

import { sendWithdrawal, type WithdrawalRequest } from '@/api/sendWithdrawal';
import { sanitizeShillings } from '@/api/userCurrency';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';

import { earned } from './earned';

/** What the person is told. `{{v0}}` stands for an amount, `{{v1}}` for who has yet to agree. */
export type WithdrawalWords = Record<
  'belowTitle' | 'below' | 'aboveTitle' | 'above' | 'waits' | 'approved' | 'failedTitle' | 'failed',
  CopyKey
>;

type Withdrawable = Pick<WithdrawalRequest, 'prefix' | 'listed' | 'list'> & {
  minimum: number;
  balance: number;
  words: WithdrawalWords;
  send(amount: number, key: string): Promise<{ requiredApprovals?: number }>;
  /** Reads what the page shows anew. */
  reload(): Promise<unknown>;
};

/** Takes money out: the amount is checked, then the PIN, and then the request goes out once. */
export function useWithdrawal(of: Withdrawable) {
  const { minimum, balance, words, send, reload, ...request } = of;
  const personId = userKeyOf(useAuth().currentUser);
  const fields = useFieldFocus<'amount'>();
  const [typed, setTyped] = useState('');
  /** What is typed was asked for before, in vain as it seemed. */
  const [again, setAgain] = useState(false);
  /** The amount for which the PIN is being asked. */
  const [asked, setAsked] = useState<number | null>(null);
  const { busy, run } = useAction();

  function type(text: string) {
    setTyped(sanitizeShillings(text));
    setAgain(false);
  }

  function ask() {
    const amount = Number(typed);
    const refuse = (title: CopyKey, message: CopyKey, limit: number) =>
      fields.refuseAs('amount', localizedCopy(title), localizedCopy(message, { v0: earned(limit) }));
    if (!amount || amount < minimum) return refuse(words.belowTitle, words.below, minimum);
    if (amount > balance) return refuse(words.aboveTitle, words.above, balance);
    setAsked(amount);
  }

  function submit() {
    const amount = asked;
    setAsked(null);
    if (!amount) return;
    const tellRefusal = tellFailure(words.failedTitle, words.failed);
    void run(
      'withdraw',
      async () => {
        const { requiredApprovals = 0 } = await sendWithdrawal({
          ...request,
          personId,
          amount,
          again,
          send: (key) => send(amount, key),
        });
        type('');
        // Accepted it is, whether the new totals can be read or not.
        await reload();
        const approvals = localizedCopy(
          requiredApprovals === 2 ? 'earnings.twoApprovals' : 'earnings.adminApproval',
        );
        const message = requiredApprovals > 0 ? words.waits : words.approved;
        return () =>
          showAlert(
            localizedCopy('lit.b0c22a2d0c'),
            localizedCopy(message, { v0: earned(amount), v1: approvals }),
          );
      },
      (error) => {
        setAgain(true);
        void reload();
        return tellRefusal(error);
      },
    );
  }

  return {
    field: fields.of('amount'),
    typed,
    type,
    sending: Boolean(busy),
    ask,
    pin: { visible: asked !== null, sum: earned(asked), onVerified: submit, onCancel: () => setAsked(null) },
  };
}
