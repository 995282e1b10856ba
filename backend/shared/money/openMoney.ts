/*
 * Guards the closing of an account by throwing a 409 refusal at the first money found unfinished,
 * and returns silently if there is none. Deals are looked at first, then agent earnings and
 * running withdrawals, then what could be withdrawn on each side. It only reads, so the caller has
 * to run it before closing anything.
 */
import { isTransactionParticipant } from '@/rules/transactions';
import { moneyOfDeal } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { amountWords, type Words } from '../../core/words';
import { agentEarningsOf, waitsForDecision } from './agentEarnings';
import { balanceOf, processingWithdrawals, withdrawalsBy } from './balances';
import { payoutTermsOf } from './payoutTransfers';
import { transactionsOf } from '../transactions/transactionRecords';

/**
 * The order decides which side's balance is named first when several would refuse.
 */
const SIDES = ['seller', 'agent', 'partner'] as const;

/** Nobody leaves money behind: refuses to close an account that still has some to get or to give. */
export function refuseWithOpenMoney(service: Service, account: Account): void {
  // An unpaid deal does not stand in the way, since no money has come in for it.
  const open = transactionsOf(service).find(
    (transaction) =>
      ['being paid', 'held', 'on its way to the seller'].includes(moneyOfDeal(transaction.status)) &&
      isTransactionParticipant(transaction, account),
  );
  // Only the first deal found is named, so another may refuse the next try. Without a product, the
  // id stands in for it.
  if (open) throw new Refusal(409, 'ACCOUNT_HAS_OPEN_MONEY', stillOpen(open.product ?? open.id, open.id));
  // Not tied to a side, so it refuses in the first round of the loop, before a balance is read.
  const pending = Boolean(
    agentEarningsOf(service).find(
      (earning) =>
        earning.agentId === account.id &&
        !['available', 'paid'].includes(earning.status) &&
        !waitsForDecision(service, earning),
    ),
  );
  for (const side of SIDES) {
    if (pending || processingWithdrawals(withdrawalsBy(service, side, account.id)) > 0) {
      throw new Refusal(409, 'ACCOUNT_HAS_OPEN_MONEY', EARNING_NOT_ARRIVED);
    }
    const balance = balanceOf(service, side, account.id);
    // Less than the minimum cannot be withdrawn and must not block closing: a partner with 4,999
    // passes, one with 5,000 is refused. Sides are not added together. The check for more than
    // zero matters if a minimum is 0.
    if (balance > 0 && balance >= payoutTermsOf(service.store, side, account.id).minimumWithdrawal) {
      throw new Refusal(409, 'ACCOUNT_HAS_OPEN_MONEY', toWithdraw(amountWords(balance)));
    }
  }
}

const stillOpen = (product: string, id: string) => ({
  sw: `Pesa ya muamala "${product}" (${id}) bado haijafika mwisho. Kamilisha muamala huo kwanza, kisha ufute akaunti.`,
  en: `The money of "${product}" (${id}) has not reached its end yet. Complete that transaction first, then delete your account.`,
  fr: `L’argent de « ${product} » (${id}) n’est pas encore arrivé à destination. Terminez d’abord cette transaction, puis supprimez votre compte.`,
});

const EARNING_NOT_ARRIVED = {
  sw: 'Malipo yako bado hayajafika. Hakikisha njia yako ya kupokea malipo ni sahihi, subiri yafike, kisha ufute akaunti.',
  en: 'Money that you have earned has not arrived yet. Check your payout details, wait until it has arrived, then delete your account.',
  fr: 'Un gain ne vous est pas encore parvenu. Vérifiez vos coordonnées de versement, attendez son arrivée, puis supprimez votre compte.',
};

const toWithdraw = (amount: Words) => ({
  sw: `Una TZS ${amount.sw} za kutoa. Zitoe kwanza, kisha ufute akaunti.`,
  en: `You have TZS ${amount.en} to withdraw. Withdraw it first, then delete your account.`,
  fr: `Vous avez ${amount.fr} TZS à retirer. Retirez-les d’abord, puis supprimez votre compte.`,
});
