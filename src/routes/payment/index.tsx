/*
 * Lets the buyer choose country, method and phone number for a transaction, confirm the price and
 * start the collection. Payment draws the form and keeps the choices in usePaymentChoice; usePay
 * does the work behind the button. A tap on pay checks the form, gets a fresh quote, opens the
 * confirmation question, and only on a yes runs send, which marks the transaction as waiting and
 * calls initiatePayment. Failures come back through tellUnsent, which either moves on to the
 * processing screen or puts the transaction right and tells the buyer. The form gives way to other
 * screens by status and quote, but not while paying is true.
 */
import { useRef, useState } from 'react';
import { Text } from 'react-native';

import { isTransientSessionError } from '@/api/accounts';
import { ApiError, isRefusal, toFriendlyNetworkMessage } from '@/api/core/client';
import {
  getPaymentCapabilities,
  initiatePayment,
  mayHaveStartedPayment,
  type PaymentQuote,
} from '@/api/payments';
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import InputField from '@/components/InputField';
import ChannelBadge from '@/components/payments/ChannelBadge';
import PaidElsewhere from '@/components/payments/PaidElsewhere';
import PaymentItem from '@/components/payments/PaymentItem';
import PaymentUnderWay from '@/components/payments/PaymentUnderWay';
import TransactionToPay from '@/components/payments/TransactionToPay';
import { usePaymentChoice } from '@/components/payments/usePaymentChoice';
import { useWayToGoods } from '@/components/payments/useWayToGoods';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { useConfirmedAction } from '@/components/transactions/useConfirmedAction';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { writtenAmount, writtenPhone } from '@/content/written';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { messageOf, useAction, type FailureTeller } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import type { ConfirmationRequest } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { countryFlag } from '@/rules/countries';
import { countryCode } from '@/rules/currencies';
import { purchaseKind } from '@/rules/purchaseKind';
import { themedStyles } from '@/theme/themedStyles';

/** The one method that is not paid by phone. */
const BANK = 'bank';
/**
 * Pause between new attempts at loading the markets after a transient session error.
 */
const TRY_AGAIN_MS = 3_000;

export default function PaymentScreen() {
  return <TransactionToPay>{(transaction) => <Payment transaction={transaction} />}</TransactionToPay>;
}

function Payment({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const ownCountry = countryCode(currentUser?.country);
  const styles = useStyles();
  const {
    data: offered,
    error,
    refreshing,
    reload,
  } = useScreenQuery({
    queryKey: ['payment capabilities'],
    queryFn: getPaymentCapabilities,
    onReturn: 'stay',
    // Polling depends on the kind of failure: a transient session error is asked about again every
    // 3 seconds, while success or any other error gives false and leaves the retry button to the
    // buyer.
    pollMs: (_markets, failure) => (isTransientSessionError(failure) ? TRY_AGAIN_MS : false),
  });
  // Three states: null means no answer yet and shows the spinner, an empty list shows a hint with
  // the retry button, a filled list shows the countries. A list that has once arrived wins over a
  // later error, so a failed reload does not empty the form.
  const markets = offered ?? (error ? [] : null);
  // An ApiError gives way to the general "no methods" hint; other errors speak with their own
  // message.
  const unanswered = error instanceof ApiError ? '' : messageOf(error);
  // May be undefined or 0 as well as a boolean. It is only used as a condition, so a bare 0 never
  // reaches the markup.
  const ownCountryMissing = markets?.length && !markets.some(({ country }) => country === ownCountry);
  const wayToGoods = useWayToGoods(transaction);
  // Nothing has been paid for yet: there is no payment of which to say that it goes on.
  const tellNoPrice = (error: unknown) => {
    tellFailure('lit.e3e424e9ee', 'res.a9e9074ae4ee')(error);
    return wayToGoods(error);
  };
  const choice = usePaymentChoice(transaction.id, tellNoPrice);
  // Once set, this turns off both the PaidElsewhere screen below and the early return in askPrice.
  // It lives as long as this component does.
  const [wantsAnother, wantAnother] = useState(false);
  const { asking, paying, pay, field } = usePay(transaction, {
    choice,
    wantsAnother,
    tellNoPrice,
    wayToGoods,
  });
  const { market, method, quote, digits, choosingCountry, quoting } = choice;
  // A request that was on its way when the buyer stepped back may arrive while the form stands here. Nothing changes beneath
  // an open question, and what is sent from here leads on by itself.
  const following = transaction.status !== 'waiting' && !asking && !paying;
  useLiveTransaction({ id: following ? transaction.id : '' });

  // send writes the status 'waiting' before the request is answered. Without the test on paying,
  // the form would be swapped out in mid-request, and a refused number would find no phone field
  // to be marked on.
  if (transaction.status === 'waiting' && !paying) return <PaymentUnderWay transaction={transaction} />;
  if (quote?.paidElsewhere && !wantsAnother && !paying) {
    return (
      <PaidElsewhere
        transaction={transaction}
        otherId={quote.paidElsewhere}
        onBuyAnother={() => wantAnother(true)}
      />
    );
  }
  return (
    <Screen
      header={{ title: t('uiCopy.njiaZaMalipoK56f080') }}
      footer={
        quote ? (
          <ContinueButton
            title={localizedCopy('tpl.84b6a2fa16', { v0: quote.currency, v1: writtenAmount(quote.amount) })}
            loading={paying}
            onPress={pay}
          />
        ) : null
      }
    >
      {transaction.product ? <Text style={styles.goods}>{transaction.product}</Text> : null}
      <Text style={styles.title}>{t('payments.market.countryPrompt')}</Text>
      {!markets ? <Spinner /> : null}
      {markets?.length === 0 ? (
        <>
          <Text style={styles.hint}>{unanswered || t('payments.market.noMethodsAvailable')}</Text>
          <AppButton
            title={t('common.actions.retry')}
            variant="secondary"
            loading={refreshing}
            onPress={reload}
          />
        </>
      ) : null}
      {choosingCountry || !market ? (
        <>
          {ownCountryMissing ? (
            <Text style={styles.hint}>{localizedCopy('payment.ownCountryMissing')}</Text>
          ) : null}
          {markets?.map((entry) => (
            <PaymentItem
              key={entry.country}
              icon={countryFlag(entry.country)}
              title={entry.countryName.toUpperCase()}
              selected={entry.country === market?.country}
              onPress={() => choice.selectCountry(entry)}
            />
          ))}
        </>
      ) : (
        <>
          <PaymentItem
            icon={countryFlag(market.country)}
            title={market.countryName.toUpperCase()}
            selected
            onPress={choice.reopenCountries}
          />
          <Text style={styles.title}>{t('uiCopy.chaguaNjiaYaMalipoKa1fdda')}</Text>
          {method ? (
            <PaymentItem
              icon={<ChannelBadge channel={method} />}
              title={market.methods.find(({ key }) => key === method)?.title ?? ''}
              selected
              onPress={choice.reopenMethods}
            />
          ) : (
            market.methods.map(({ key, title }) => (
              <PaymentItem
                key={key}
                icon={<ChannelBadge channel={key} />}
                title={title}
                onPress={() => choice.selectMethod(key)}
              />
            ))
          )}
        </>
      )}
      {quoting ? <Spinner /> : null}
      {market && quote ? (
        <InputField
          ref={field.of('phone')}
          label={t('auth.login.phoneLabel')}
          hint={t('uiCopy.wekaNambaYaSimuUtakayotumiaKulipaK419015')}
          prefix={market.callingCode}
          placeholder={market.phonePlaceholder}
          value={digits}
          keyboardType="number-pad"
          onChangeText={choice.typeDigits}
        />
      ) : null}
    </Screen>
  );
}

/** Asks once more, starts the collection, and hands over to the screen that waits for it. */
function usePay(transaction: Transaction, { choice, wantsAnother, tellNoPrice, wayToGoods }: PayOptions) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { updateCurrentTransaction } = useTransaction();
  const { id, status } = transaction;
  const { market, method, digits } = choice;
  // The key is a string because strings compare by content, where a new array on each render would
  // differ every time. With no country chosen its first entry becomes null.
  const { busy, read } = useAction({ about: JSON.stringify([market?.country, method, digits]) });
  const sending = useConfirmedAction();
  const field = useFieldFocus<'phone'>();
  // Written only after initiatePayment has succeeded. A ref is enough, since nothing drawn depends
  // on it.
  const startedQuoteId = useRef<string | null>(null);

  function pay() {
    if (choice.quoting) return;
    if (!market) return tell('lit.f73bc0ba05', 'lit.3b6f5d4af9');
    if (!method) return tell('lit.7bbfa6060d', 'lit.644a9eb93b');
    // The number must have exactly the market's length: where that is 9, eight digits are refused.
    // Bank payments skip the test and carry an empty phone.
    if (method !== BANK && digits.length !== market.nationalNumberLength) {
      return field.refuse('phone', 'lit.c9d3340926', 'lit.38e781fd02');
    }

    // Country, method and number are fixed here, at the tap. The question and the request both use
    // this one payer, so what is sent is what the buyer confirmed. A calling code '+255' with
    // digits '712345678' gives '+255712345678'.
    const { country, callingCode } = market;
    const payer = {
      method,
      phone: method === BANK ? '' : `${callingCode}${digits}`,
      paymentCountry: country,
    };
    // Back from a payment that has failed, its quote would only bring the old answer again. While the outcome is
    // open it must stay, or there would be two collections.
    const spentQuoteId = status === 'waiting' ? null : startedQuoteId.current;
    // Gives back the step that opens the question, or nothing when the goods are paid for
    // elsewhere and the buyer has not asked for another; Payment has its own screen for such a
    // quote.
    const askPrice = async () => {
      const quote = await choice.ensureFreshQuote(spentQuoteId);
      if (quote.paidElsewhere && !wantsAnother) return;
      // The third argument decides on the warning about the seller's phone: it is true for any
      // number other than the buyer's own, compared as exact text, unless this is a promotion. For
      // a bank payment it is false, as there is no number.
      const question = questionOf(quote, payer, mayBeSellers(payer.phone));
      return () => void sending.start(question, () => send(quote, payer), tellUnsent);
    };
    void read('price', askPrice, tellNoPrice);
  }

  /** Of a promotion, Vumaro itself is the seller. */
  const mayBeSellers = (phone: string) =>
    phone !== '' && phone !== currentUser?.phone && !purchaseKind(transaction).promotion;

  // The order matters. The payment details and 'waiting' are stored first, then the request goes
  // out, and 'pending' and the quote id follow only if it succeeds. When initiatePayment throws,
  // the lines after it are skipped and tellUnsent deals with what was stored.
  async function send(quote: PaymentQuote, { method, phone, paymentCountry }: Payer) {
    const { quoteId, amount, currency } = quote;
    // The screen that waits restarts the collection from these, under the same key.
    updateCurrentTransaction({
      id,
      paymentMethod: method,
      paymentPhone: phone,
      paymentCollectionCountry: paymentCountry,
      paymentCollectionCurrency: currency,
      paymentCollectionAmount: amount,
      paymentCollectionQuoteId: quoteId,
      status: 'waiting',
    });
    // Spreading an empty phone adds no key, so a bank payment is sent without a phone field.
    await initiatePayment({
      transactionId: id,
      amount,
      ...(phone && { phone }),
      method,
      paymentCountry,
      quoteId,
    });
    updateCurrentTransaction({ id, paymentStatus: 'pending' });
    startedQuoteId.current = quoteId;
    return () => instantPush('/payment-processing');
  }

  // The status it restores is the one from the render in which pay was tapped, before send wrote
  // 'waiting'. Reading the newest status here would put 'waiting' back and leave the buyer on the
  // waiting screen after a refusal.
  function tellUnsent(error: unknown) {
    // The money may be on its way: watch the transaction in place of offering to pay again.
    if (mayHaveStartedPayment(error)) return () => instantReplace('/payment-processing');
    // A refusal says what to mend; "try again later" would be untrue.
    const refused = isRefusal(error);
    // In this case the update leaves the status out, so 'waiting' stands and PaymentUnderWay takes
    // over once paying ends. Every other failure that gets this far restores the old status.
    const asked = refused && error.code === 'PAYMENT_IN_PROGRESS';
    // The request that is under way went to a number that only the service knows.
    updateCurrentTransaction(
      asked ? { id, paymentStatus: 'pending', paymentPhone: undefined } : { id, status },
    );
    const title = localizedCopy(asked ? 'payment.underWay.title' : 'lit.ccc6881a4d');
    const message = refused
      ? error.message
      : t('errors.payment.temporarilyUnavailable', undefined, toFriendlyNetworkMessage(error));
    if (refused && error.code === 'INVALID_PHONE') field.refuseAs('phone', title, message);
    else showAlert(title, message);
    // Paid for on another phone while the question stood: the new price knows of it, and shows the way there.
    if (refused && error.code === 'PAID_ELSEWHERE') {
      // The inner void drops the new quote, so this read ends without opening a question.
      return () => void read('price', async () => void (await choice.renewQuote()), tellNoPrice);
    }
    return wayToGoods(error);
  }

  // paying covers both the price request and the sending; asking is true only while the question
  // is open.
  return { asking: sending.open, paying: busy !== null || sending.running, pay, field };
}

type PayOptions = {
  choice: ReturnType<typeof usePaymentChoice>;
  /** The buyer has the same goods in another transaction, and knows it. */
  wantsAnother: boolean;
  tellNoPrice: FailureTeller;
  wayToGoods: ReturnType<typeof useWayToGoods>;
};

type Payer = { method: string; phone: string; paymentCountry: string };

function questionOf(
  { currency, amount }: PaymentQuote,
  { phone }: Payer,
  mayBeSellers: boolean,
): ConfirmationRequest {
  // An empty phone stays empty here and is filtered out below, so a bank payment gets the message
  // alone, without a trailing line break.
  const { title, message } = TRUST_LANGUAGE.paymentPending;
  const sentTo = phone && localizedCopy('payment.willBeSentTo', { phone: writtenPhone(phone) });
  return {
    title,
    message: [message, sentTo].filter(Boolean).join('\n'),
    sum: localizedCopy('tpl.f8e57da001', { v0: '', v1: currency, v2: writtenAmount(amount) }).trim(),
    confirmLabel: localizedCopy('lit.a382061673'),
    tone: 'success',
    warning: mayBeSellers ? localizedCopy('payment.sellersPhone') : undefined,
  };
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { marginTop: spacing.xs, fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  goods: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  hint: { fontSize: typography.fontSize.sm, lineHeight: 20, color: colors.textMuted },
}));
