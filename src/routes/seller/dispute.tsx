/*
 * Lets the seller claim payment when the buyer has not confirmed. CurrentTransaction supplies the
 * transaction or shows the way to the sales list, and PaymentClaim holds the form. Status,
 * deadline and role are worked out on each render and decide what is shown, while submit checks
 * role and deadline again before it opens a case. The form stays in place while the case is being
 * sent, even if the transaction changes meanwhile.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import NothingToDispute from '@/components/disputes/NothingToDispute';
import { useOpenCase } from '@/components/disputes/useOpenCase';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import WayHome from '@/components/transactions/WayHome';
import TrustNotice from '@/components/TrustNotice';
import { deadlineText } from '@/content/deadlineText';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tzs, writtenDay } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getDeadlineStatus } from '@/rules/deadlines';
import { isTransactionSeller } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Named because submit compares with it: this is the one reason that must come with a description.
 */
const OTHER = 'Sababu Nyingine';

/** What is sent is the same for all, whatever their language: the staff reads it. */
const REASONS: { reason: string; label: CopyKey }[] = [
  { reason: 'Mteja hajathibitisha kupokea', label: 'manual.sellerReasonNotConfirmed' },
  { reason: 'Mteja hasemi chochote', label: 'manual.sellerReasonSilent' },
  { reason: 'Mteja anakataa kuthibitisha', label: 'manual.sellerReasonRefuses' },
  { reason: OTHER, label: 'manual.otherReason' },
];

export default function SellerDisputeScreen() {
  const { t } = useContentConfig();
  const toSales = () => instantReplace({ pathname: '/activity', params: { filter: 'selling' } });
  return (
    <CurrentTransaction
      missing={
        <NothingToDispute
          title={t('uiCopy.sellerDisputeK364f00')}
          message={t('uiCopy.rudiKwenyeActivityFunguaMuamalaUliouzaKishaK368168')}
          action={{ title: t('uiCopy.nendaKwenyeUlivyouzaKf39337'), onPress: toSales }}
        />
      }
    >
      {(transaction) => <PaymentClaim transaction={transaction} />}
    </CurrentTransaction>
  );
}

/** The buyer has not confirmed in time: the seller asks for the money. */
function PaymentClaim({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  // Handed to Screen as its refresh, so the person can ask for the transaction's present state
  // without leaving the form.
  const refresh = useLiveTransaction(transaction);
  const { opening, open } = useOpenCase(transaction);
  // The name 'description' ties the input below to the refusal in submit: field.of gives the input
  // its ref, and field.refuse names the same field.
  const field = useFieldFocus<'description'>();
  // Holds the text that is sent, not the translated label. An empty string means that nothing is
  // chosen yet.
  const [reason, setReason] = useState('');
  const [description, setDescription] = useState('');
  const styles = useStyles();
  const deadline = getDeadlineStatus(transaction, useDeadlineClock());
  // When this is false the form is still drawn, but its cards and input are locked, a notice tells
  // why, and submit refuses.
  const selling = isTransactionSeller(transaction, currentUser);
  // The buyer may confirm or complain while the form is open.
  const waiting = opening || ['shipped', 'awaiting_customer_confirmation'].includes(transaction.status ?? '');
  // Used only in the notice for a claim that cannot be made now. Its title and message go before
  // the deadline text, which fills in when there is no outcome.
  const outcome = useOutcome(transaction);
  // Null once the seller may ask for payment. Otherwise it holds the reason in words, used both by
  // the notice on screen and by the alert in submit, so the two agree.
  const notYet = deadline.canSellerRequestPayment ? null : deadlineText(deadline.reason);

  // The first check that fails answers the press, and nothing is sent. What the person cannot
  // change here comes first, role and then deadline; what they can correct follows, reason and
  // then description. The button is disabled only during sending, so a press in any of these cases
  // still gets an explanation.
  function submit() {
    if (!selling) return tell('lit.34dc16d0a8', 'lit.50700ee8b1');
    if (notYet) return showAlert(localizedCopy('lit.4606a3e73e'), notYet);
    if (!reason) return tell('lit.270ffc43c8', 'lit.6ef2537950');
    // This reason says nothing by itself, so words are required, and spaces do not count: '   '
    // trims to an empty string and is refused. With any other reason the description may stay
    // empty.
    if (reason === OTHER && !description.trim()) {
      return field.refuse('description', 'lit.c7135fc713', 'lit.70ceba6541');
    }
    // A case always carries a description: the trimmed words if there are any, otherwise a
    // prepared sentence with the chosen reason filled in as v0. The role and case type are fixed,
    // since this form serves only the seller's claim.
    open(
      {
        openedByRole: 'seller',
        caseType: 'seller_claim',
        reason,
        description: description.trim() || localizedCopy('deep.b59cf1667b73', { v0: reason }),
      },
      tellFailure('lit.f2650d85f4', 'deep.ca307e556fdb'),
    );
  }

  // Two separate questions shape the screen. Whether the transaction is still waiting decides if
  // the form and its button are there or only the way home; a status such as 'payout_failed'
  // removes the form unless a case is just being sent. Whether the seller may ask yet decides only
  // the first notice, so a seller who is too early sees the form together with the reason to wait.
  // The summary stays in every case.
  return (
    <Screen
      header={{ title: t('uiCopy.requestPaymentK259ce8') }}
      refresh={refresh}
      footer={
        waiting ? (
          <PrimaryButton
            title={opening ? t('uiCopy.inatumaKa73a72') : t('uiCopy.requestPaymentK784113')}
            disabled={opening}
            onPress={submit}
          />
        ) : (
          <WayHome transaction={transaction} />
        )
      }
    >
      {selling && notYet && !opening ? (
        <TrustNotice
          tone="warning"
          title={outcome?.title ?? localizedCopy('lit.4606a3e73e')}
          message={outcome?.message ?? notYet}
        />
      ) : (
        <TrustNotice
          tone="warning"
          title={`⚠️ ${t('uiCopy.buyerHajathibitishaK688c87')}`}
          message={t('uiCopy.ombaPaymentReleaseKwaSababuMudaWaK4d95f3')}
        />
      )}
      <SummaryCard
        title={t('uiCopy.taarifaZaMuamalaKabf421')}
        rows={[
          { label: t('uiCopy.bidhaaHudumaKe87d2d'), value: transaction.product ?? '' },
          { label: t('uiCopy.buyerK4186c9'), value: transaction.buyerName || 'Buyer' },
          { label: t('uiCopy.kiasiKd46042'), value: tzs(transaction.amount) },
          { label: t('uiCopy.deliveryK9631af'), value: transaction.courier || '-' },
          { label: t('uiCopy.referenceKdb1c78'), value: transaction.trackingNumber || '-' },
          {
            label: t('uiCopy.mwishoWaUthibitishoKa8eac1'),
            value: writtenDay(transaction.buyerConfirmationDeadline, localizedCopy('manual.notSet')),
          },
        ]}
      />
      {selling ? null : (
        <TrustNotice
          tone="danger"
          title={t('uiCopy.hunaRuhusaYaSellerK939b1c')}
          message={t('uiCopy.sellerWaMuamalaHuuPekeeNdiyeAnayewezaK630234')}
        />
      )}
      {waiting ? (
        <>
          <View style={styles.reasons}>
            <Text accessibilityRole="header" style={styles.title}>
              {t('uiCopy.chaguaSababuKe87d73')}
            </Text>
            {REASONS.map((one) => (
              <Card
                key={one.reason}
                label={localizedCopy(one.label)}
                selected={reason === one.reason}
                disabled={!selling || opening}
                onPress={() => setReason(one.reason)}
              >
                <Text style={styles.reason}>{localizedCopy(one.label)}</Text>
              </Card>
            ))}
          </View>
          <AppInput
            ref={field.of('description')}
            label={t('uiCopy.maelezoYaZiadaKae9950')}
            placeholder={t('uiCopy.elezaUlitumaLiniBuyerAlipokeaVipiNaKeaffba')}
            value={description}
            multiline
            maxLength={3000}
            editable={selling && !opening}
            onChangeText={setDescription}
          />
          <TrustNotice
            title={t('uiCopy.kinachofuataKf69062')}
            message={t('uiCopy.buyerNaAdminWataarifiwaBaadaYaDisputeKdc2ccf')}
          />
        </>
      ) : null}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  reasons: { gap: spacing.xs },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  reason: { fontSize: typography.fontSize.md, fontWeight: '600', color: colors.text },
}));
