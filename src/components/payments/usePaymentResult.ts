import { useNavigation } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { ApiError } from '@/api/core/client';
import { initiatePayment } from '@/api/payments';
import { getTransaction, listenTransactionById, type Transaction } from '@/api/transactions';
import { instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { useOnReturn } from '@/hooks/useOnReturn';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { paymentResultRoute } from '@/rules/transactionRoutes';

import { usePurchaseEnd } from './usePurchaseEnd';

const POLL_MS = 3_000;
const RESTART_MS = 10_000;
const MOST_RESTARTS = 3;
const PENDING_MS = 40_000;

/**
 * Waits for the outcome of a transaction's payment: live, by asking, and by starting a collection again that
 * may have got lost on the way. The first result leads to its screen.
 */
export function usePaymentResult(transaction: Transaction) {
  const { currentUser } = useAuth();
  const { updateCurrentTransaction } = useTransaction();
  const navigation = useNavigation();
  const { id } = transaction;
  const latest = useLatest({ held: transaction, user: currentUser });
  const finished = useRef(false);
  const patient = useRef(true);
  const [pending, setPending] = useState(false);
  const [checkedAt, setCheckedAt] = useState<number | null>(null);
  const showResult = usePurchaseEnd();
  const { busy, read } = useAction();

  /** Whoever looks something up meanwhile stays there, and learns the result when they return. */
  const finish = useCallback(
    (show: () => void) => {
      if (finished.current || !navigation.isFocused()) return;
      finished.current = true;
      show();
    },
    [navigation],
  );

  const receive = useCallback(
    (answer: Transaction | null) => {
      const { held, user } = latest.current;
      if (!answer || finished.current || answer.id !== held.id) return;
      if (patient.current && isOldFailure(answer, held)) return;
      updateCurrentTransaction(answer);
      const route = paymentResultRoute(answer, user ?? {});
      if (route) finish(() => showResult(route));
    },
    [finish, latest, showResult, updateCurrentTransaction],
  );

  // What came while the buyer was elsewhere need not be asked for again.
  const known = paymentResultRoute(transaction, currentUser);
  useOnReturn(() => {
    if (known) finish(() => showResult(known));
  });

  /** The start of the payment never reached the service: there is nothing to wait for. */
  const leaveUnstarted = useCallback(
    () =>
      finish(() => {
        updateCurrentTransaction({ id, status: 'draft' });
        tell('payment.notStarted.title', 'payment.notStarted.message');
        instantReplace('/payment');
      }),
    [id, finish, updateCurrentTransaction],
  );

  useEffect(() => {
    finished.current = false;
    let answers = 0;
    let refused = false;
    const stops: (() => void)[] = [];
    const withdraw = runAfterNavigationTransition(() => {
      const patience = setTimeout(() => {
        // A request to a phone is still sent whenever the line comes back.
        if (!isAskedByPhone(latest.current.held)) patient.current = false;
        setPending(true);
      }, PENDING_MS);
      stops.push(
        listenTransactionById(id, receive),
        every(POLL_MS, async () => {
          if (finished.current) return;
          try {
            receive(await getTransaction(id));
          } catch (error) {
            mobileSafeLogger.warn('PAYMENT_STATUS_POLL_FAILED', { error });
          }
        }),
        every(RESTART_MS, async () => {
          if (finished.current || !isAskedByPhone(latest.current.held)) return;
          if (!refused && answers < MOST_RESTARTS) {
            const answer = await startAgain(latest.current.held);
            if (answer !== 'none') answers++;
            refused = answer === 'refused' || (answer === 'fault' && answers === MOST_RESTARTS);
          }
          if (refused && (await isUnstarted(latest.current.held))) return leaveUnstarted();
          if (refused || answers === MOST_RESTARTS) patient.current = false;
        }),
        () => clearTimeout(patience),
      );
    });
    return () => {
      finished.current = true;
      withdraw();
      for (const stop of stops) stop();
    };
  }, [id, receive, leaveUnstarted, latest]);

  const checkAgain = () =>
    read(
      'check',
      async () => {
        let answer = await getTransaction(id);
        if (answer.status === 'draft') {
          // The line may have come back this moment: the request need not wait for its next turn.
          const { held } = latest.current;
          const sent = isAskedByPhone(held) ? await startAgain(held) : 'refused';
          answer = await getTransaction(id);
          // After a fault of the service, it still goes out from here.
          if (answer.status === 'draft' && sent === 'refused') return leaveUnstarted;
        }
        receive(answer);
        setCheckedAt(Date.now());
      },
      (error) => {
        mobileSafeLogger.warn('PAYMENT_STATUS_MANUAL_CHECK_FAILED', { error });
        if (!finished.current) tellFailure('kit.actionFailed', 'res.a9e9074ae4ee')(error);
      },
    );

  return { pending, checking: busy !== null, checkAgain, checkedAt };
}

/**
 * After a failed payment the next one may still be on its way to the service, which until then tells of the
 * failed one. That is no answer, and its method and quote must not replace those of the new try.
 */
export function isOldFailure(received: Transaction, held: Transaction): boolean {
  const { paymentCollectionQuoteId: quoteId } = held;
  return (
    received.status === 'payment_failed' && Boolean(quoteId) && received.paymentCollectionQuoteId !== quoteId
  );
}

/** Runs a task at a steady beat; a beat that finds the task still running is skipped. */
function every(ms: number, task: () => Promise<void>): () => void {
  let running = false;
  const timer = setInterval(async () => {
    if (running) return;
    running = true;
    await task();
    running = false;
  }, ms);
  return () => clearInterval(timer);
}

/** Whether the buyer waits for a request on the phone, which can be sent again. */
const isAskedByPhone = ({ status, paymentMethod, paymentPhone }: Transaction) =>
  (status === 'draft' || status === 'waiting') && Boolean(paymentMethod && paymentPhone);

/**
 * Starts the collection once more, under its old key. Without a network there is no answer, and that counts for nothing:
 * giving up then would leave the buyer waiting for a payment that nobody has asked for.
 */
async function startAgain(transaction: Transaction): Promise<'begun' | 'refused' | 'fault' | 'none'> {
  const { id, paymentMethod = '', paymentPhone = '', paymentCollectionQuoteId } = transaction;
  const paymentCountry = transaction.paymentCollectionCountry || 'TZ';
  const callingCode = paymentCountry === 'KE' ? '+254' : '+255';
  try {
    await initiatePayment({
      transactionId: id,
      amount: Number(transaction.paymentCollectionAmount) || (transaction.total ?? 0),
      phone: paymentPhone.startsWith('+') ? paymentPhone : `${callingCode}${paymentPhone}`,
      method: paymentMethod,
      paymentCountry,
      quoteId: paymentCollectionQuoteId || null,
    });
    return 'begun';
  } catch (error) {
    mobileSafeLogger.warn('PAYMENT_RECOVERY_INITIATION_FAILED', { error });
    if (!(error instanceof ApiError)) return 'none';
    return error.status < 500 ? 'refused' : 'fault';
  }
}

/** The service may have begun in spite of its answer: only what stands there as it did before has no new payment. */
const isUnstarted = (held: Transaction) =>
  getTransaction(held.id).then(
    (answer) => answer.status === 'draft' || isOldFailure(answer, held),
    () => false,
  );
