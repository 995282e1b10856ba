import { useRef } from 'react';
import { Text } from 'react-native';

import { ApiError, toFriendlyNetworkMessage } from '@/api/client';
import {
  getPaymentCapabilities,
  initiatePayment,
  mayHaveStartedPayment,
  type PaymentMarket,
} from '@/api/payments';
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import Spinner from '@/components/Spinner';
import TransactionToPay from '@/components/payments/TransactionToPay';
import InputField from '@/components/InputField';
import PaymentItem from '@/components/payments/PaymentItem';
import { tellNoPrice, usePaymentChoice } from '@/components/payments/usePaymentChoice';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { writtenAmount } from '@/content/written';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { countryFlag } from '@/rules/countries';
import { themedStyles } from '@/theme/themedStyles';

/** The one method that is not paid by phone. */
const BANK = 'bank';

export default function PaymentScreen() {
  return <TransactionToPay>{(transaction) => <Payment transaction={transaction} />}</TransactionToPay>;
}

function Payment({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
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
  });
  const markets = offered ?? (error ? [] : null);
  const choice = usePaymentChoice(transaction.id);
  const { paying, pay, field } = usePay(transaction, choice);
  const { market, method, quote, digits, choosingCountry, quoting } = choice;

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
      <Text style={styles.title}>{t('payments.market.countryPrompt')}</Text>
      {!markets ? <Spinner /> : null}
      {markets?.length === 0 ? (
        <>
          <Text style={styles.hint}>{t('payments.market.noMethodsAvailable')}</Text>
          <AppButton
            title={t('common.actions.retry')}
            variant="secondary"
            loading={refreshing}
            onPress={reload}
          />
        </>
      ) : null}
      {choosingCountry || !market ? (
        markets?.map((entry) => (
          <PaymentItem
            key={entry.country}
            icon={countryFlag(entry.country)}
            title={entry.countryName.toUpperCase()}
            selected={entry.country === market?.country}
            onPress={() => choice.selectCountry(entry)}
          />
        ))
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
              title={market.methods.find(({ key }) => key === method)?.title ?? ''}
              selected
              onPress={choice.reopenMethods}
            />
          ) : (
            market.methods.map(({ key, title }) => (
              <PaymentItem key={key} title={title} onPress={() => choice.selectMethod(key)} />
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
function usePay(transaction: Transaction, choice: ReturnType<typeof usePaymentChoice>) {
  const { t } = useContentConfig();
  const { confirm } = useConfirmation();
  const { updateCurrentTransaction } = useTransaction();
  const { busy, run } = useAction();
  const field = useFieldFocus<'phone'>();
  const startedQuoteId = useRef<string | null>(null);

  async function pay() {
    if (busy || choice.quoting) return;
    const { market, method, digits } = choice;
    if (!market) return tell('lit.f73bc0ba05', 'lit.3b6f5d4af9');
    if (!method) return tell('lit.7bbfa6060d', 'lit.644a9eb93b');
    if (method !== BANK && digits.length !== market.nationalNumberLength) {
      return field.refuse('phone', 'lit.c9d3340926', 'lit.38e781fd02');
    }

    await run('pay', () => start(market, method, digits), handleFailure);
  }

  async function start({ country, callingCode }: PaymentMarket, method: string, digits: string) {
    const quote = await currentQuote();
    if (!quote) return;
    const { title, message } = TRUST_LANGUAGE.paymentPending;
    const agreed = await confirm({
      title,
      message,
      sum: localizedCopy('tpl.f8e57da001', {
        v0: '',
        v1: quote.currency,
        v2: writtenAmount(quote.amount),
      }).trim(),
      confirmLabel: localizedCopy('lit.a382061673'),
      tone: 'success',
    });
    if (!agreed) return;

    const phone = method === BANK ? '' : `${callingCode}${digits}`;
    // The screen that waits restarts the collection from these, under the same key.
    updateCurrentTransaction({
      paymentMethod: method,
      paymentPhone: phone,
      paymentCollectionCountry: country,
      paymentCollectionCurrency: quote.currency,
      paymentCollectionAmount: quote.amount,
      paymentCollectionQuoteId: quote.quoteId,
      status: 'waiting',
    });
    await initiatePayment({
      transactionId: transaction.id,
      amount: quote.amount,
      ...(phone && { phone }),
      method,
      paymentCountry: country,
      quoteId: quote.quoteId,
    });
    startedQuoteId.current = quote.quoteId;
    instantPush('/payment-processing');
  }

  /**
   * Back from a payment that has failed, its quote would only bring the old answer again. While the outcome is
   * open it must stay, or there would be two collections.
   */
  async function currentQuote() {
    const spent = transaction.status === 'waiting' ? null : startedQuoteId.current;
    try {
      return await choice.ensureFreshQuote(spent);
    } catch (error) {
      if (error instanceof ApiError) throw error;
      tellNoPrice(error);
      return null;
    }
  }

  function handleFailure(error: unknown) {
    // The money may be on its way: watch the transaction in place of offering to pay again.
    if (mayHaveStartedPayment(error)) return instantReplace('/payment-processing');
    // A refusal says what to mend; "try again later" would be untrue.
    const refused = error instanceof ApiError && error.status < 500;
    showAlert(
      localizedCopy('lit.ccc6881a4d'),
      refused
        ? error.message
        : t('errors.payment.temporarilyUnavailable', undefined, toFriendlyNetworkMessage(error)),
    );
  }

  return { paying: busy !== null, pay, field };
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { marginTop: spacing.xs, fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  hint: { fontSize: typography.fontSize.sm, lineHeight: 20, color: colors.textMuted },
}));
