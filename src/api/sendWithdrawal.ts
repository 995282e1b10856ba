import { isRefusal } from './core/client';
import { queryClient } from './core/queryClient';
import { sendSurely } from './core/sendSurely';
import { EARNINGS_OVERVIEW } from './earnings';

/** A withdrawal as its overview lists it. */
export type ListedWithdrawal = { id: string; amount: number; requiredApprovals?: number };

export type WithdrawalRequest = {
  /** How the keys of this kind of withdrawal begin. */
  prefix: 'seller_withdrawal_' | 'agent_withdrawal_' | 'partner_withdrawal_';
  personId: string;
  amount: number;
  /** The person was told of a failure, and has pressed again without typing anew. */
  again?: boolean;
  /** What the newest overview lists. */
  listed: readonly ListedWithdrawal[];
  send(key: string): Promise<{ requiredApprovals?: number }>;
  /** Reads the withdrawals anew. */
  list(): Promise<readonly ListedWithdrawal[]>;
};

type Attempt = { key: string; knownIds: readonly string[] };

/** The requests of which nobody knows whether they arrived. */
const unanswered = new Map<string, Attempt>();

/**
 * Asks for money, once. A request without a definite answer keeps its key, and the same amount sent again carries it:
 * until the service has answered, or the withdrawal stands in an overview. Then the next request is a new one, unless
 * it is the same press `again`: that one has its answer.
 */
export async function sendWithdrawal(request: WithdrawalRequest): Promise<{ requiredApprovals?: number }> {
  const { prefix, personId, amount, again, listed, send, list } = request;
  const subject = `${prefix}${personId}_${amount}`;
  const arrived = ({ knownIds }: Attempt, withdrawals: readonly ListedWithdrawal[]) =>
    withdrawals.find((one) => one.amount === amount && !knownIds.includes(one.id));

  const earlier = unanswered.get(subject);
  const done = earlier && arrived(earlier, listed);
  if (done && again) {
    unanswered.delete(subject);
    return done;
  }
  const attempt =
    earlier && !done
      ? earlier
      : { key: `${prefix}${Date.now()}_${Math.round(amount)}`, knownIds: listed.map(({ id }) => id) };
  unanswered.set(subject, attempt);
  try {
    const reply = await sendSurely(
      () => send(attempt.key),
      async () => arrived(attempt, await list()),
    );
    unanswered.delete(subject);
    // The person may be looking at it already.
    void queryClient.invalidateQueries({ queryKey: [EARNINGS_OVERVIEW] });
    return reply;
  } catch (error) {
    if (isRefusal(error)) unanswered.delete(subject);
    throw error;
  }
}
