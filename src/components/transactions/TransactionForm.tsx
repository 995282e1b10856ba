/*
 * Collects what a purchase of goods or a service needs, checks it and sends it as a draft. One
 * `entries` object holds what is typed, while an order from the shop locks the name, the price and
 * the type. The continue button runs `proceed`, which stops at the first check that fails and
 * otherwise calls `submit`; that gets the fees, sends the draft and leads to `goOn`, which picks
 * the next screen from the status. Both return their closing step as a function for `run` instead
 * of carrying it out during the wait.
 */
import { useState } from 'react';

import { getPricingQuote } from '@/api/pricing';
import type { RegisteredUser } from '@/api/registeredUsers';
import { getTesokaStatus } from '@/api/settings';
import type { Transaction, TransactionType } from '@/api/transactions';
import { formatCurrency } from '@/api/userCurrency';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import InputField from '@/components/InputField';
import { paymentSum } from '@/components/payments/paymentSum';
import { useCostRows } from '@/components/payments/useCostRows';
import { usePurchaseEnd } from '@/components/payments/usePurchaseEnd';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { usePriceField } from '@/hooks/usePriceField';
import { isStillOn } from '@/hooks/useServiceGate';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { durationDays, expectedCompletionFromDays } from '@/rules/serviceDuration';
import { paymentResultRoute } from '@/rules/transactionRoutes';

import CounterpartField from './CounterpartField';
import DurationField from './DurationField';
import PlaceField from './PlaceField';
import { transactionDraft, type TransactionEntries, type Order } from './transactionDraft';
import TypeChooser from './TypeChooser';
import { useCounterpart } from './useCounterpart';
import { usePricingQuote } from './usePricingQuote';
import { useSendDraft } from './useSendDraft';

/**
 * Counted after trimming, so spaces do not help: 'Logo' followed by ten spaces counts as 4 and is
 * refused, while exactly 10 characters pass.
 */
const SHORTEST_DESCRIPTION = 10;
const SHORTEST_PLACE = 2;

/**
 * Names the inputs that a refusal can point to. Each is tied to its input through `fields.of`, so
 * a new name needs an input with that ref.
 */
type Field = 'name' | 'description' | 'amount' | 'place' | 'duration' | 'counterpart';

export default function TransactionForm({ order }: { order: Order }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const { currency, fractionDigits, localPerTzs, format, toCanonicalTzs, renewRate } = useUserCurrency();
  const costRows = useCostRows();
  const sendDraft = useSendDraft(currentUser?.id ?? '');
  const showResult = usePurchaseEnd();

  const fixed = order.source === 'shop';
  const counterpart = useCounterpart(order);
  // Chosen here, what was typed stays when the person goes back and chooses the other one.
  const [chosenType, chooseType] = useState<TransactionType | null>(null);
  // A shop order is for a product whatever else it says; after that the order's own type goes
  // before the person's choice. When neither is there, the chooser is shown instead of the form.
  const type = fixed ? 'product' : (order.transactionType ?? chosenType);
  const service = type === 'service';
  const [entries, setEntries] = useState<TransactionEntries>({
    name: order.productName,
    amount: order.displayPrice || order.listedPrice,
    description: '',
    place: { type: 'physical_location', location: '' },
    duration: { option: null, customDays: '' },
  });
  // Merges into the entries held at that moment and not into those of this render, so two changes
  // made before the next render both stay.
  const change = (changed: Partial<TransactionEntries>) => setEntries((held) => ({ ...held, ...changed }));
  const { name, amount, description, place, duration } = entries;
  const amountField = usePriceField(amount, (typed) => change({ amount: typed }));
  const fields = useFieldFocus<Field>();
  // Whoever changes an entry during the wait does not want to go on with the old one.
  const { busy, run } = useAction({ about: JSON.stringify([type, entries, counterpart.choice]) });

  // A price from the shop is already in shillings and must not be converted: '25000' becomes
  // 25000. What is typed in an open form is in the person's currency and goes through
  // `toCanonicalTzs`.
  const amountTzs = fixed ? Number(order.listedPrice || amount) : toCanonicalTzs(Number(amount));
  // The two may have agreed on a price in shillings.
  const inShillings = `= ${localPerTzs > 0 ? formatCurrency(amountTzs) : 'TZS …'}`;
  // For showing the costs only. The draft does not use it, since `submit` asks for fees of its
  // own.
  const quote = usePricingQuote(amountTzs);

  // The checks run in a fixed order: service open, signed in, name and amount, counterpart, then
  // the agreement on a service. Each refusal is returned as a function, so no message shows and no
  // field is pointed to before the run is over.
  async function proceed() {
    if (!(await isStillOn(getTesokaStatus, 'TESOKA_STATUS_CHECK_FAILED'))) {
      return () => tell('lit.ec4ca53f04', 'lit.2c57cd1876');
    }
    if (!currentUser?.id) {
      return () => {
        tell('lit.c5f32b84e2', 'lit.113ab35b4a');
        instantReplace('/auth/login');
      };
    }
    const missing = missingBasics(entries, service);
    if (missing) return () => fields.refuse(...missing);
    // Awaited only after the name and the amount have passed, so an entry that can be refused at
    // once does not wait for this.
    const seller = await counterpart.resolve();
    if (!seller) {
      // The seller of a shop order is fixed, so a person who opened their own goods cannot pick
      // somebody else; they get words that say so in place of the general ones.
      const own = fixed && order.sellerId === currentUser.id;
      if (own) return () => fields.refuse('counterpart', 'lit.ea784d425d', 'transaction.ownGoods');
      const title = service ? 'deep.e61cd4295503' : 'deep.c9bc6080c08f';
      return () => fields.refuse('counterpart', title, 'lit.ed09b7d0dc');
    }
    // For a product this is `false`, and nothing is refused.
    const unagreed = service && missingAgreement(entries);
    if (unagreed) return () => fields.refuse(...unagreed);
    try {
      // The `await` matters: with a plain `return` a rejected promise would leave the `try` before
      // the `catch` could see it, and the rate would not be renewed.
      return await submit(seller);
    } catch (error) {
      // Not awaited, so the error goes on to `run` without delay. The renewed rate is for the next
      // attempt.
      void renewRate();
      throw error;
    }
  }

  // The first guard lets through whole shillings above zero: 0, -5, 10.5 and NaN are all refused.
  // The rate is tested as `!(localPerTzs > 0)` because that also catches NaN, which `localPerTzs
  // <= 0` would let pass.
  async function submit(seller: RegisteredUser) {
    // Without a rate nobody has seen the price of an order.
    if (!Number.isSafeInteger(amountTzs) || amountTzs <= 0 || !(localPerTzs > 0))
      throw new Error(localizedCopy('deep.cac884992162'));
    // Asked for at the moment of sending, with the same amount that goes into the draft, so that
    // fees and amount belong together.
    const fees = await getPricingQuote(amountTzs);
    const draft = transactionDraft({ order, service, entries, amountTzs, fees, buyer: currentUser, seller });
    const { transaction, changed } = await sendDraft(draft);
    // Whoever has gone elsewhere meanwhile may have another transaction open, and must not find this one in its place.
    return () => {
      setCurrentTransaction(transaction);
      goOn(transaction, changed);
    };
  }

  /** An old form may lead to a transaction that has gone on since. */
  function goOn(transaction: Transaction, changed: boolean) {
    // Only a waiting transaction goes to the payment screen, and the alert comes up just when
    // `changed` is set. Any other status goes on to the result or the review.
    if (transaction.status === 'waiting') {
      if (changed) {
        const words = localizedCopy('payment.askedFor', { sum: paymentSum(transaction) });
        showAlert(localizedCopy('payment.underWay.title'), words);
      }
      return instantPush('/payment-processing');
    }
    const result = paymentResultRoute(transaction, currentUser);
    // A failed payment is not treated as an end: it falls through to the review, as does a
    // transaction without a result route.
    if (result && result.pathname !== '/payment-failed') return showResult(result);
    instantPush('/review');
  }

  /** In their chat the two may have agreed on what the shop does not offer. */
  function typeDeal() {
    // Carries over the seller and the enquiry but not the name or the price, which are what the
    // two may have agreed on differently.
    const { sellerId, sellerName, productEnquiryId } = order;
    const agreed = { transactionType: 'product', sellerId, sellerName, productEnquiryId };
    instantPush({ pathname: '/create', params: agreed });
  }

  // Comes after the hooks, so switching between chooser and form keeps their order and leaves
  // `entries` as they were.
  if (!type) return <TypeChooser onChoose={chooseType} />;
  // The header leads back to the chooser only when the type was chosen there. With a type from the
  // order `chosenType` is still null, the comparison fails and `onBack` stays undefined.
  return (
    <Screen
      header={{
        title: service ? t('uiCopy.hudumaMpyaK384e82') : t('uiCopy.bidhaaMpyaK9a0866'),
        onBack: type === chosenType ? () => chooseType(null) : undefined,
      }}
      footer={
        <ContinueButton
          title={t('common.actions.continue')}
          loading={busy !== null}
          onPress={() => run('continue', proceed, tellFailure('lit.ea784d425d', 'deep.4caeab50550b'))}
        />
      }
    >
      <InputField
        ref={fields.of('name')}
        label={service ? t('uiCopy.jinaLaHudumaK66da67') : t('uiCopy.jinaLaBidhaaKd20eca')}
        placeholder={
          service ? t('uiCopy.mfanoKutengenezaWebsiteK56ba1c') : t('uiCopy.andikaJinaLaBidhaaKbe0101')
        }
        value={name}
        editable={!fixed}
        autoCapitalize="sentences"
        maxLength={300}
        onChangeText={(typed) => change({ name: typed })}
      />
      {service ? (
        <InputField
          ref={fields.of('description')}
          label={t('uiCopy.maelezoYaHudumaK913ec4')}
          placeholder={t('uiCopy.elezaKaziInayotarajiwaNaMatokeoYaKukabidhiK261fb5')}
          value={description}
          autoCapitalize="sentences"
          multiline
          maxLength={3000}
          onChangeText={(typed) => change({ description: typed })}
        />
      ) : null}
      <InputField
        ref={fields.of('amount')}
        label={t('currency.amountLabel', { currency })}
        placeholder="0"
        prefix={fixed ? undefined : currency}
        {...amountField}
        value={fixed ? format(amountTzs) : amountField.value}
        editable={!fixed}
        hint={fixed || currency === 'TZS' ? undefined : inShillings}
        keyboardType={fractionDigits > 0 ? 'decimal-pad' : 'number-pad'}
      />
      {fixed && order.productEnquiryId ? (
        <AppButton
          title={localizedCopy('transactions.otherPrice')}
          variant="ghost"
          size="sm"
          onPress={typeDeal}
        />
      ) : null}
      {quote ? (
        <SummaryCard
          rows={costRows({
            amount: quote.amount,
            fee: quote.buyerProtectionFee,
            free: quote.launchMode.enabled,
            typed: fixed ? 0 : Number(amount),
          })}
        />
      ) : null}

      {service ? (
        <>
          <PlaceField
            ref={fields.of('place')}
            value={place}
            onChange={(changed) => change({ place: changed })}
          />
          <DurationField
            ref={fields.of('duration')}
            value={duration}
            onChange={(changed) => change({ duration: changed })}
          />
        </>
      ) : null}

      <CounterpartField
        ref={fields.of('counterpart')}
        title={service ? t('uiCopy.mtafuteMtoaHudumaK30cbbb') : t('uiCopy.mtafuteMuuzajiKe94b18')}
        fixed={fixed}
        counterpart={counterpart}
      />
    </Screen>
  );
}

/**
 * In the order of the arguments of `fields.refuse`, so that a refusal can be spread straight into
 * the call.
 */
type Refusal = readonly [field: Field, title: CopyKey, message: CopyKey];

/**
 * Gives back one refusal at a time, the name before the amount, or null when both will do. A name
 * made of spaces counts as missing.
 */
function missingBasics({ name, amount }: TransactionEntries, service: boolean): Refusal | null {
  if (!name.trim()) {
    return service
      ? ['name', 'deep.86f2847f75fc', 'deep.4bd318c811dd']
      : ['name', 'deep.e38031e4c67f', 'deep.5d6413ddf3a1'];
  }
  // Text that is no number becomes NaN, which is not above 0, so it is refused together with zero
  // and negative amounts.
  return Number(amount) > 0 ? null : ['amount', 'lit.2799d0e84f', 'lit.9f88922c17'];
}

/** What two people must have agreed on before a service is paid for. */
function missingAgreement({ description, place, duration }: TransactionEntries): Refusal | null {
  if (description.trim().length < SHORTEST_DESCRIPTION)
    return ['description', 'lit.c7135fc713', 'lit.3c30524b18'];
  // A remote service passes with no location at all; a physical one needs at least two characters
  // after trimming.
  if (place.type === 'physical_location' && place.location.trim().length < SHORTEST_PLACE) {
    return ['place', 'lit.eb161f851f', 'lit.dcf54f2130'];
  }
  // Null stands for a duration that is not settled yet, and must be ruled out before the days are
  // turned into a date.
  const days = durationDays(duration.option, duration.customDays);
  if (days === null) return ['duration', 'lit.a595513d2d', 'lit.ae95d2affb'];
  // Compares the moment of completion with now and not the number of days with zero; a completion
  // at this very moment already counts as over.
  const isOver = Date.parse(expectedCompletionFromDays(days)) <= Date.now();
  return isOver ? ['duration', 'lit.66ea55ddd3', 'lit.51488f419d'] : null;
}
