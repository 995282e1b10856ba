/*
 * Lets a buyer release the money for a purchase and lets both sides of a transaction ask how the
 * payout stands. Both routes answer from the seller's earning through publicStatus. A change to
 * the settings sets waiting earnings going without a new request.
 */
import { isTransactionParticipant } from '@/rules/transactions';
import type { Area, Service } from '../core/service';
import {
  hasFailed,
  payWaitingEarnings,
  releaseTransaction,
  resumeSellerPayouts,
  retryPayout,
} from '../shared/money/sellerPayouts';
import { boughtBy, transactionOf, noSuchTransaction } from '../shared/transactions/transactionRecords';
import { payoutPlan } from '../shared/money/payoutTransfers';
import { sellerEarningsOf } from '../shared/money/sellerEarnings';

export const payouts: Area = {
  resume: resumeSellerPayouts,

  install(service) {
    const { rest } = service;

    // A repeat tells how the payout stands now, not how it stood at first.
    rest('POST', '/payouts/seller/:id/release', { access: 'user' }, (call) => {
      const { id } = boughtBy(service, call, call.params.id);
      const earning = sellerEarningsOf(service).get(id);
      // The first release creates the payout and a failed one is tried again. In any other state,
      // such as held, the request only reads the status, so a repeat starts nothing.
      if (!earning) releaseTransaction(service, id);
      else if (hasFailed(earning)) retryPayout(service, id);
      return { status: publicStatus(service, id) };
    });

    rest('GET', '/payouts/seller/:id/status', { access: 'user' }, ({ account, params }) => {
      const transaction = transactionOf(service, params.id);
      // An outsider hears that there is no such transaction, not that the id exists.
      if (!isTransactionParticipant(transaction, account)) throw noSuchTransaction();
      return { payout: { status: publicStatus(service, transaction.id) } };
    });

    payoutPlan.addControl(service);

    service.store.onChange(({ collection, before, after }) => {
      // Both are present only when an existing record changes, so creating or removing one starts
      // nothing.
      if ((collection === 'settings' || collection === 'activity_controls') && before && after)
        payWaitingEarnings(service);
    });
  },
};

/** Where the seller has yet to say where to be paid, nobody holds the money back: it only waits. */
function publicStatus(service: Service, id: string) {
  const earning = sellerEarningsOf(service).get(id);
  return earning?.waitsFor === 'profile' ? 'waiting' : earning?.status;
}
