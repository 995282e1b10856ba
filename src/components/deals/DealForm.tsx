/*
 * Collects a deal for a product or a service, checks it and sends it to be created. An order from
 * a shop fixes name, price and type, while a deal typed by hand may first pass through
 * TypeChooser. Continue runs proceed: checkedSeller refuses with a message at the first thing
 * missing or yields the other party, then submit fetches a fresh quote, builds the draft, creates
 * the transaction and opens the review. Amounts run on two tracks, the number as shown in the
 * buyer's currency and amountTzs, from which the fees are reckoned.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { getPricingQuote } from '@/api/pricing';
import type { RegisteredUser } from '@/api/registeredUsers';
import { getTesokaStatus } from '@/api/settings';
import { createTransaction, type TransactionDraft, type TransactionType } from '@/api/transactions';
import { formatCurrency, sanitizeCurrencyInput } from '@/api/userCurrency';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useRevealed } from '@/hooks/useRevealed';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import type { PricingQuote } from '@/rules/pricing';
import { durationDays, expectedCompletionFromDays } from '@/rules/serviceDuration';
import { themedStyles } from '@/theme/themedStyles';

import ContinueButton from '../ContinueButton';
import InputField from '../InputField';
import Screen from '../Screen';
import SummaryCard from '../SummaryCard';

import { completionLabel } from './agreedTime';
import CounterpartField from './CounterpartField';
import DurationField, { type Duration } from './DurationField';
import { sellerDisplayName, useCounterpart } from './useCounterpart';
import TypeChooser from './TypeChooser';
import { useDraftKey } from './useDraftKey';
import { usePricingQuote } from './usePricingQuote';

/** What the screen that led here knows of the deal; empty texts for a deal typed by hand. */
export type Order = {
  source: 'shop' | 'manual';
  /**
   * Ignored for a shop order, which is always a product; when absent on a manual one, the person
   * is asked.
   */
  transactionType?: TransactionType;
  productName: string;
  /** Whole TZS. */
  listedPrice: string;
  /** The same price in the buyer's currency. */
  displayPrice: string;
  /**
   * Sent only for a shop order, as a number: '3' becomes 3.
   */
  quantity: string;
  sellerId: string;
  sellerName: string;
  sellerPhone: string;
  /**
   * The ids from here on are left out of the draft when empty.
   */
  shopId: string;
  productId: string;
  productEnquiryId: string;
};

type Place = 'physical_location' | 'remote_digital';

/**
 * Both minimums are counted after trimming, so spaces do not help to reach them.
 */
const SHORTEST_DESCRIPTION = 10;
const SHORTEST_PLACE = 2;

export default function DealForm({ order }: { order: Order }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const { currency, fractionDigits, format, toCanonicalTzs, renewRate } = useUserCurrency();
  const draftKey = useDraftKey(currentUser?.id ?? '');
  const navigation = useNavigation();
  const styles = useStyles();

  const fixed = order.source === 'shop';
  const counterpart = useCounterpart(order, fixed);
  // Chosen here, what was typed stays when the person goes back and chooses the other one.
  const [chosenType, chooseType] = useState<TransactionType | null>(null);
  const type = fixed ? 'product' : (order.transactionType ?? chosenType);
  const service = type === 'service';
  const [name, setName] = useState(order.productName);
  // Starts from the price in the buyer's currency and falls back to the listed one: with '' and
  // '25000' it holds '25000'.
  const [amount, setAmount] = useState(order.displayPrice || order.listedPrice);
  const [description, setDescription] = useState('');
  const [place, setPlace] = useState<Place>('physical_location');
  const [location, setLocation] = useState('');
  const [duration, setDuration] = useState<Duration>({ option: null, customDays: '' });
  const { busy, run } = useAction();

  // A shop's listed price is already in TZS and must not be converted; a typed amount is in the
  // buyer's currency and must be.
  const amountTzs = fixed ? Number(order.listedPrice || amount) : toCanonicalTzs(Number(amount));
  const quote = usePricingQuote(amountTzs, busy !== null);
  // People found by typing stand below the keyboard.
  const page = useRevealed(counterpart.results.length);
  const days = durationDays(duration.option, duration.customDays);

  // Works throughout with the values of the render in which the button was pressed, so the fields
  // checkedSeller approved are the ones submit sends, even if one is edited during the awaits.
  async function proceed() {
    const seller = await checkedSeller();
    if (!seller) return;
    try {
      await submit(seller);
    } catch (error) {
      // Only a failed submit comes here, not a refusal. The rate is renewed without waiting for
      // it, and the error goes on to the failure handler given to run.
      void renewRate();
      throw error;
    }
  }

  /** The other party when everything is in order; otherwise says what is missing. */
  async function checkedSeller(): Promise<RegisteredUser | null> {
    const refuse = (title: CopyKey, message: CopyKey) => {
      tell(title, message);
      return null;
    };

    // Asked first, so that nobody is sent to log in or corrected on a field while the service is
    // off.
    if (!(await isServiceOn())) return refuse('lit.ec4ca53f04', 'lit.2c57cd1876');
    if (!currentUser?.id) {
      refuse('lit.c5f32b84e2', 'lit.113ab35b4a');
      instantReplace('/auth/login');
      return null;
    }
    if (!name.trim()) {
      return service
        ? refuse('deep.86f2847f75fc', 'deep.4bd318c811dd')
        : refuse('deep.e38031e4c67f', 'deep.5d6413ddf3a1');
    }
    // Written as a negation so that NaN is refused along with zero and negatives: '' gives 0 and
    // '1.2.3' gives NaN.
    if (!(Number(amount) > 0)) return refuse('lit.2799d0e84f', 'lit.9f88922c17');
    const seller = await counterpart.resolve();
    if (!seller) return refuse(service ? 'deep.e61cd4295503' : 'deep.c9bc6080c08f', 'lit.ed09b7d0dc');
    // What follows concerns fields that only a service shows; a product is complete here.
    if (!service) return seller;

    // 'fix sink' is 8 characters and refused; 10 are enough.
    if (description.trim().length < SHORTEST_DESCRIPTION) return refuse('lit.c7135fc713', 'lit.3c30524b18');
    // A remote service may leave the place blank, and serviceDetailsOf then omits it.
    if (place === 'physical_location' && location.trim().length < SHORTEST_PLACE) {
      return refuse('lit.eb161f851f', 'lit.dcf54f2130');
    }
    // Must come before the draft is built, because serviceDetailsOf would turn null into 0 days.
    if (days === null) return refuse('lit.a595513d2d', 'lit.ae95d2affb');
    if (Date.parse(expectedCompletionFromDays(days)) <= Date.now()) {
      return refuse('lit.66ea55ddd3', 'lit.51488f419d');
    }
    return seller;
  }

  async function submit(seller: RegisteredUser) {
    // Checks the converted amount, which the test on the typed number does not cover: NaN, a
    // fraction such as 1250.5 and anything above 2^53 - 1 stop here, before a quote or a
    // transaction is asked for.
    if (!Number.isSafeInteger(amountTzs) || amountTzs <= 0)
      throw new Error(localizedCopy('deep.cac884992162'));
    // The draft takes its fees from this quote, not from the one on display, and if it fails
    // nothing is created.
    const draft = draftOf(seller, await getPricingQuote(amountTzs));
    const transaction = await createTransaction(draft, draftKey.keyFor(draft));
    // Whoever has gone elsewhere meanwhile may have another deal open, and must not find this one in its place.
    if (!navigation.isFocused()) return;
    draftKey.remember(transaction);
    // The context is filled before the push, so the deal is there when the review opens.
    setCurrentTransaction(transaction);
    instantPush('/review');
  }

  // Turns the form into the record to create. Spreading false or '' adds no key, so an optional
  // field is absent instead of empty. For a manual deal the amount is in the buyer's currency,
  // while fee, total and the seller's figures come from a quote on amountTzs, so they must not be
  // added together here.
  function draftOf(seller: RegisteredUser, fees: PricingQuote): TransactionDraft {
    const now = new Date().toISOString();
    return {
      buyerId: currentUser?.id,
      buyerName: currentUser?.profileName || currentUser?.fullName,
      sellerId: seller.id,
      seller: sellerDisplayName(seller),
      sellerPhone: seller.phone,
      sellerTrustScore: seller.trustScore,
      sellerVerified: seller.verified,
      transactionType: type ?? 'product',
      product: name.trim(),
      ...(service && { serviceDetails: serviceDetailsOf(seller) }),
      source: order.source,
      ...(order.shopId && { shopId: order.shopId }),
      ...(order.productId && { productId: order.productId }),
      ...(fixed && order.quantity && { quantity: Number(order.quantity) }),
      ...(order.productEnquiryId && { productEnquiryId: order.productEnquiryId }),
      // A deal typed by hand carries the number as typed; the service knows the buyer's currency.
      amount: fixed ? amountTzs : Number(amount),
      fee: fees.buyerProtectionFee,
      total: fees.buyerTotal,
      sellerPayoutFee: fees.sellerPayoutFee,
      sellerNetAmount: fees.sellerNetAmount,
      pricingVersion: fees.pricingVersion,
      launchMode: fees.launchMode.enabled,
      buyerFeeWouldHaveBeen: fees.buyerFeeWouldHaveBeen,
      sellerFeeWouldHaveBeen: fees.sellerFeeWouldHaveBeen,
      status: 'draft',
      createdAt: now,
      updatedAt: now,
    };
  }

  function serviceDetailsOf(provider: RegisteredUser) {
    // The 0 only satisfies the type; checkedSeller has already refused a service without days.
    const chosenDays = days ?? 0;
    return {
      serviceName: name.trim(),
      description: description.trim(),
      providerName: sellerDisplayName(provider),
      providerPhone: provider.phone,
      serviceLocationType: place,
      ...(location.trim() && { location: location.trim() }),
      completionDurationDays: chosenDays,
      completionDurationLabel: completionLabel(duration.option ?? 'custom', chosenDays),
      expectedCompletionAt: expectedCompletionFromDays(chosenDays),
    };
  }

  // Stands after all hooks, since React needs the same hooks on every render, including the one
  // after a type is chosen.
  if (!type) return <TypeChooser onChoose={chooseType} />;
  // Back returns to the type question only if it was answered here: for a type set by the order
  // chosenType is null, the two differ and no handler is passed. A shop order shows name and
  // amount read-only, the amount formatted from TZS instead of the display text. The summary
  // appears only once a quote exists.
  return (
    <Screen
      scrollRef={page}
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
      <View>
        <InputField
          label={service ? t('uiCopy.jinaLaHudumaK66da67') : t('uiCopy.jinaLaBidhaaKd20eca')}
          placeholder={
            service ? t('uiCopy.mfanoKutengenezaWebsiteK56ba1c') : t('uiCopy.andikaJinaLaBidhaaKbe0101')
          }
          value={name}
          editable={!fixed}
          autoCapitalize="sentences"
          onChangeText={setName}
        />
        {service ? (
          <InputField
            label={t('uiCopy.maelezoYaHudumaK913ec4')}
            placeholder={t('uiCopy.elezaKaziInayotarajiwaNaMatokeoYaKukabidhiK261fb5')}
            value={description}
            autoCapitalize="sentences"
            multiline
            maxLength={3000}
            onChangeText={setDescription}
          />
        ) : null}
        <InputField
          label={t('currency.amountLabel', { currency })}
          placeholder="0"
          prefix={fixed ? undefined : currency}
          value={fixed ? format(amountTzs) : amount}
          editable={!fixed}
          keyboardType="decimal-pad"
          onChangeText={(typed) => setAmount(sanitizeCurrencyInput(typed, currency))}
        />
        {quote ? (
          <SummaryCard
            rows={[
              {
                label: t('uiCopy.kiasiKd46042'),
                // As typed: on the way to whole shillings and back it may come out one off.
                value: fixed ? format(quote.amount) : formatCurrency(amount, currency, fractionDigits),
              },
              {
                label: t('uiCopy.adaYaUlinziKe2307c'),
                value: quote.launchMode.enabled ? 'BURE 🎉' : format(quote.buyerProtectionFee),
              },
              { label: t('uiCopy.jumlaK3cb633'), value: format(quote.buyerTotal), total: true },
            ]}
          />
        ) : null}
      </View>

      {service ? (
        <>
          <View style={styles.group}>
            <Text style={styles.title}>{t('uiCopy.hudumaItafanyikaWapiK14ad78')}</Text>
            <View style={styles.places}>
              <PlaceButton
                label={t('uiCopy.eneoHalisiK6a479e')}
                chosen={place === 'physical_location'}
                onPress={() => setPlace('physical_location')}
              />
              <PlaceButton
                label={t('uiCopy.remoteDigitalK407167')}
                chosen={place === 'remote_digital'}
                onPress={() => setPlace('remote_digital')}
              />
            </View>
            <View style={styles.place}>
              <InputField
                label={
                  place === 'physical_location'
                    ? t('uiCopy.eneoLaHudumaKf4ea5d')
                    : t('uiCopy.eneoLinkSiLazimaK580336')
                }
                placeholder={
                  place === 'physical_location'
                    ? t('uiCopy.mfanoMikocheniDarEsSalaamKb13842')
                    : t('uiCopy.mfanoOnlineKd96826')
                }
                value={location}
                autoCapitalize="sentences"
                onChangeText={setLocation}
              />
            </View>
          </View>
          <DurationField value={duration} onChange={setDuration} />
        </>
      ) : null}

      <CounterpartField
        title={service ? t('uiCopy.mtafuteMtoaHudumaK30cbbb') : t('uiCopy.mtafuteMuuzajiKe94b18')}
        fixed={fixed}
        counterpart={counterpart}
      />
    </Screen>
  );
}

/**
 * Counts an unreadable status as off, so no deal is started while the state is unknown. The await
 * inside the try is needed: a bare return of the promise would let its rejection pass the catch.
 */
async function isServiceOn(): Promise<boolean> {
  try {
    return await getTesokaStatus(true);
  } catch (error) {
    mobileSafeLogger.warn('TESOKA_STATUS_CHECK_FAILED', { error });
    return false;
  }
}

/**
 * One of two exclusive choices, announced as a radio button. It holds no state; the form's place
 * decides which one is chosen.
 */
function PlaceButton({ label, chosen, onPress }: { label: string; chosen: boolean; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={chosen}
      onPress={onPress}
      style={[styles.placeButton, chosen && styles.placeChosen]}
    >
      <Text style={[styles.placeLabel, chosen && styles.placeLabelChosen]}>{label}</Text>
    </Pressable>
  );
}

/**
 * flex: 1 splits the row evenly between the two places. The chosen look changes colours and font
 * weight but not border width or padding.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  group: { gap: spacing.xs },
  title: { fontSize: 14, fontWeight: '700', color: colors.text },
  places: { flexDirection: 'row', gap: spacing.xs },
  place: { marginTop: spacing.xs, marginBottom: -18 },
  placeButton: {
    flex: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.border,
  },
  placeChosen: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  placeLabel: {
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    fontWeight: '700',
    color: colors.textSecondary,
  },
  placeLabelChosen: { fontWeight: '800', color: colors.text },
}));
