/*
 * Lets a buyer open a refund case for a transaction on which the seller has not delivered.
 * CurrentTransaction supplies the transaction, or the fallback when there is none. RefundRequest
 * then weighs three things: whether this user may ask now (useRefusal), whether the transaction
 * has an outcome to show (useOutcome), and whether a request is under way (`opening`), which
 * overrides the other two. Submitting goes through the refusal and the description before
 * useOpenCase is asked to open the case.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppInput from '@/components/AppInput';
import NothingToDispute from '@/components/disputes/NothingToDispute';
import { useOpenCase } from '@/components/disputes/useOpenCase';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import CurrentTransaction from '@/components/transactions/CurrentTransaction';
import Headline from '@/components/transactions/Headline';
import StatePill, { statusWords } from '@/components/transactions/StatePill';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import WayHome from '@/components/transactions/WayHome';
import TrustNotice from '@/components/TrustNotice';
import { deadlineText } from '@/content/deadlineText';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenMoment } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { formatRemainingTime, getDeadlineStatus } from '@/rules/deadlines';
import { readTime } from '@/rules/time';
import { transactionRoute } from '@/rules/transactionRoutes';
import { isTransactionBuyer } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

/** The same for all, whatever their language: the staff reads it. */
const REASON = 'Ombi la refund: Muuzaji hajafanya delivery';

/**
 * RefundRequest is made inside a function child that receives the transaction, so its hooks can
 * count on having one.
 */
export default function RefundRequestScreen() {
  const { t } = useContentConfig();
  return (
    <CurrentTransaction
      missing={
        <NothingToDispute
          title={t('refund.request.title')}
          message={t('uiCopy.rudiKwenyeActivityFunguaMuamalaHusikaKishaKbb89c8')}
          action={{ title: t('uiCopy.nendaActivityK89152c'), onPress: () => instantReplace('/activity') }}
        />
      }
    >
      {(transaction) => <RefundRequest transaction={transaction} />}
    </CurrentTransaction>
  );
}

/** The seller has sent nothing in time: the buyer asks for the money back. */
function RefundRequest({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const refresh = useLiveTransaction(transaction);
  const { opening, open } = useOpenCase(transaction);
  const field = useFieldFocus<'description'>();
  const [description, setDescription] = useState('');
  const styles = useStyles();
  // One reading of the time serves both useRefusal and sellerTime, so the refusal and the notice
  // about the seller's deadline are judged at the same instant within a render.
  const now = useDeadlineClock();
  const refused = useRefusal(transaction, now);
  const ended = useOutcome(transaction);
  // While the request is on its way, the transaction can already show as disputed.
  const [refusal, outcome] = opening ? [null, null] : [refused, ended];
  const { status, sellerResponseDeadline } = transaction;
  // Decides between the form with its submit button and the WayHome footer. `opening` is part of
  // it because the status can leave 'payment_secured' before the request has finished; without it
  // the form would vanish in the middle of sending.
  const protectedStill = status === 'payment_secured' || opening;

  // A refusal dims the button but does not disable it, so a press still arrives here and is
  // answered with the reason. The refusal comes before the description: somebody who may not ask
  // is not first told to write an explanation.
  function submit() {
    if (refusal) return showAlert(refusal.title, refusal.message);
    // Trimming serves the check alone. A description of three spaces is refused, while " late " is
    // sent with its spaces as typed.
    if (!description.trim()) return field.refuse('description', 'lit.c7135fc713', 'lit.c5fedfe50a');
    // The fixed REASON is sent, while the screen shows the reader a localized text in its place.
    // The buyer's own words travel separately in the description.
    open(
      { openedByRole: 'buyer', caseType: 'refund_request', reason: REASON, description },
      tellFailure('lit.1a90cb65b5', 'deep.cb680eb5c507'),
    );
  }

  // The outcome is spread last into Headline, so its fields replace the default icon, title and
  // message; a null outcome adds nothing and the defaults stand. The refusal notice is held back
  // when there is an outcome, so the two do not compete.
  return (
    <Screen
      header={{ title: t('refund.request.title') }}
      refresh={refresh}
      footer={
        !protectedStill ? (
          <WayHome
            transaction={transaction}
            first={{
              title: t('common.actions.continue'),
              onPress: () => instantReplace(transactionRoute(transaction, currentUser)),
            }}
          />
        ) : (
          <View style={refusal && styles.off}>
            <PrimaryButton
              title={opening ? t('uiCopy.inatumaKa73a72') : t('refund.request.title')}
              disabled={opening}
              onPress={submit}
            />
          </View>
        )
      }
    >
      <Headline
        icon="↩️"
        title={t('uiCopy.kamaHajafanyaDeliveryK09d1be')}
        message={t('uiCopy.ombiHiliLitafunguaMalalamikoRasmiNaAdminK5c97af')}
        {...outcome}
      />
      <SummaryCard
        rows={[
          { label: t('uiCopy.productServiceK109783'), value: transaction.product ?? '' },
          { label: t('uiCopy.sellerKec3ef0'), value: transaction.seller ?? '' },
          { label: t('uiCopy.amountK43dc85'), value: tzs(transaction.amount) },
          {
            label: t('uiCopy.statusKbae7d5'),
            value: <StatePill status={status} label={statusWords(status)} />,
          },
          {
            label: t('uiCopy.sellerDeadlineK13ab5f'),
            value: writtenMoment(sellerResponseDeadline, localizedCopy('manual.notSet')),
          },
        ]}
      />
      {status === 'payment_secured' ? (
        <TrustNotice
          {...sellerTime(sellerResponseDeadline, now)}
          message={t('uiCopy.refundButtonInapatikanaTuBaadaYaMudaK801be3')}
        />
      ) : null}
      {refusal && !outcome ? <TrustNotice tone="warning" {...refusal} /> : null}
      {protectedStill ? (
        <>
          <View>
            <Text style={styles.label}>{t('uiCopy.sababuKdaf112')}</Text>
            <Text style={styles.reason}>{localizedCopy('manual.refundReason')}</Text>
          </View>
          <AppInput
            ref={field.of('description')}
            label={t('uiCopy.maelezoK918148')}
            placeholder={t('uiCopy.elezaKwaKifupiMuuzajiHajafanyaDeliveryKwaK1a6de0')}
            value={description}
            multiline
            maxLength={3000}
            editable={!refusal && !opening}
            onChangeText={setDescription}
          />
          <Text style={styles.note}>{t('refund.processing.message')}</Text>
        </>
      ) : null}
    </Screen>
  );
}

/**
 * Gives TrustNotice its tone and title for the seller's deadline. It is used while the status is
 * 'payment_secured', and the message beneath it is the same in all three cases.
 */
function sellerTime(deadline: unknown, now: Date): { tone: 'info' | 'danger'; title: string } {
  const end = readTime(deadline);
  // Compared with null and not tested for truth, because a time of 0 is still a time. A deadline
  // that cannot be read gets a neutral notice, not one that says the time is up.
  if (end === null) return { tone: 'info', title: localizedCopy('lit.35d5fe2960') };
  const left = end - now.getTime();
  // The exact moment of the deadline already counts as past. With the end at 10:00 and now at
  // 09:30, `left` is 1,800,000 ms and the title carries the remaining time; at 10:00 it is 0 and
  // the tone turns to danger.
  if (left <= 0) return { tone: 'danger', title: localizedCopy('lit.7e1a60c303') };
  return { tone: 'info', title: localizedCopy('tpl.2fcb9126d0', { v0: formatRemainingTime(left, '') }) };
}

/** Why this person cannot ask for the money now. */
function useRefusal(transaction: Transaction, now: Date) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { canBuyerRequestRefund, reason } = getDeadlineStatus(transaction, now);
  // The first test that matches gives the reason, so the order matters. Somebody who is not the
  // buyer is told just that, whatever the status or deadline.
  if (!isTransactionBuyer(transaction, currentUser)) {
    return {
      title: localizedCopy('lit.e03c17f345'),
      message: t('uiCopy.screenHiiInawezaKutumiwaNaBuyerWaK137277'),
    };
  }
  // Comes before the deadline's verdict: once the status is 'shipped', the request is refused with
  // its own words even if canBuyerRequestRefund is true.
  if (transaction.status === 'shipped') {
    return { title: localizedCopy('lit.c98ac5d92f'), message: localizedCopy('lit.dd29ef7bae') };
  }
  // What remains rests on getDeadlineStatus, whose reason becomes the message. Null means that the
  // buyer may ask: it lets submit go on, keeps the description editable and leaves the button
  // undimmed.
  return canBuyerRequestRefund
    ? null
    : { title: localizedCopy('lit.8729923416'), message: deadlineText(reason) };
}

/**
 * `off` changes the look alone; the wrapped button can still be pressed, which submit relies on to
 * explain a refusal.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  off: { opacity: 0.5 },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  reason: {
    paddingTop: spacing.xxs,
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    color: colors.text,
  },
  note: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
