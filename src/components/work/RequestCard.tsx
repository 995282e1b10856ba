/*
 * Draws one request of an employee, or one piece of overtime, as a card that only shows what it is
 * given. RequestCard goes from what was asked to what came back, leaves out the parts that do not
 * apply, and hands the answer to onDecide; saving is up to the parent, which reports back through
 * busy. Offer shows the reply, and offerOf builds the same words for it and for the hint of both
 * answer buttons, so that somebody with a screen reader hears what the answer is about. The words
 * for title and pill come from requestTexts.
 */
import { Text, View } from 'react-native';

import type { EmployeeOvertimeRequest, EmployeeRequest } from '@/api/work';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { wholeTzs } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { awaitsDecision, isMoneyRequest } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

import { requestState, requestTitle, type Translate } from './requestTexts';

type RequestCardProps = {
  request: EmployeeRequest;
  /** The request whose answer is being saved. */
  busy: string | null;
  /**
   * Called at once on a press, without a question, so confirming is the parent's part. The parent
   * must also set busy, since that alone keeps a second press away. A busy other than null
   * disables both buttons: with 'a' the card of request 'b' cannot be pressed either, but only
   * card 'a' shows that it is loading.
   */
  onDecide: (action: 'ACCEPT' | 'REJECT') => void;
};

/** One request: what was asked, what came back, and the answer that it waits for. */
export default function RequestCard({ request, busy, onDecide }: RequestCardProps) {
  // requestTitle, requestState and offerOf are plain functions and cannot call a hook, so t is
  // read here and passed on to them.
  const { t } = useContentConfig();
  const styles = useStyles();
  // Leave has days and dates where other kinds have a sum, and its buttons speak of a proposal.
  const leave = request.type === 'LEAVE';
  // Compared in upper case, as requestState does for the pill, so that 'paid' and 'PAID' both
  // bring up the payment line. A missing status counts as not paid.
  const paid = request.status?.toUpperCase() === 'PAID';
  return (
    <Card>
      <View style={styles.top}>
        <Text style={styles.title}>{requestTitle(t, request.type)}</Text>
        <Pill {...requestState(t, request)} />
      </View>
      {isMoneyRequest(request.type) ? (
        <Text style={styles.line}>
          {t('hr.requests.requested')}: {amount(request.requestedAmountMinor)}
        </Text>
      ) : null}
      {leave ? (
        <Text style={styles.line}>
          {t('hr.requests.leaveRequestedSummary', {
            days: request.requestedDays ?? 0,
            start: request.requestedStartDateKey || '-',
            end: request.requestedEndDateKey || '-',
          })}
        </Text>
      ) : null}
      <Small text={request.routedToName && t('hr.requests.routedTo', { name: request.routedToName })} />
      <Small
        text={
          leave &&
          request.finalApproverName &&
          t('hr.requests.finalApproval', { name: request.finalApproverName })
        }
      />
      <Small text={request.reason} />
      {request.message ? <Text style={styles.line}>{request.message}</Text> : null}
      <Offer request={request} />
      {request.rejectionReason ? <Text style={styles.refusal}>{request.rejectionReason}</Text> : null}
      {request.adminResponse ? (
        <Text style={styles.line}>
          {t('hr.requests.response')}: {request.adminResponse}
        </Text>
      ) : null}
      {paid ? (
        <Text style={styles.offer}>
          ✓ {t('hr.requests.payment')}: {request.paymentSource}
        </Text>
      ) : null}
      {awaitsDecision(request) ? (
        <View style={styles.answers}>
          <AppButton
            size="sm"
            variant="secondary"
            title={leave ? localizedCopy('work.rejectProposal') : t('hr.requests.reject')}
            accessibilityHint={offerOf(t, request)}
            disabled={busy !== null}
            onPress={() => onDecide('REJECT')}
            style={styles.answer}
          />
          <AppButton
            size="sm"
            title={leave ? localizedCopy('work.acceptProposal') : t('hr.requests.accept')}
            accessibilityHint={offerOf(t, request)}
            disabled={busy !== null}
            loading={busy === request.id}
            onPress={() => onDecide('ACCEPT')}
            style={styles.answer}
          />
        </View>
      ) : null}
    </Card>
  );
}

/** What came back, set apart from what was asked: this is what the answer is about. */
function Offer({ request }: { request: EmployeeRequest }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const leave = request.type === 'LEAVE';
  // The defaults replace undefined, so that the comparisons below have numbers to work with. A sum
  // or a number of days that is 0 counts as nothing offered.
  const { offeredAmountMinor = 0, offeredInstallmentMinor = 0, proposedDays = 0, offerNote } = request;
  // Only a loan is paid back in parts here: a SALARY_ADVANCE with an offeredInstallmentMinor of
  // 5000 gets no such line.
  const installment = request.type === 'STAFF_LOAN' && offeredInstallmentMinor > 0;
  const proposed = leave && proposedDays > 0;
  // This is false for the other kinds, which Small draws as nothing.
  const proposalNote = leave && request.proposalNote;
  // Without this the padded, coloured box would stand empty on a request that has no reply yet. A
  // note alone is enough to draw it: with a sum of 0 and an offerNote, the box holds just the
  // note.
  if (!(offeredAmountMinor > 0 || installment || offerNote || proposed || proposalNote)) return null;
  return (
    <View style={styles.offerBox}>
      {offeredAmountMinor > 0 ? (
        <Text style={styles.offer}>
          {t('hr.requests.offer')}: {offerOf(t, request)}
        </Text>
      ) : null}
      {installment ? (
        <Text style={styles.line}>
          {t('hr.requests.installment')}: {amount(offeredInstallmentMinor)}
        </Text>
      ) : null}
      <Small text={offerNote} />
      {proposed ? <Text style={styles.offer}>{offerOf(t, request)}</Text> : null}
      <Small text={proposalNote} />
    </View>
  );
}

/** The days of a leave, or the sum. */
const offerOf = (t: Translate, request: EmployeeRequest): string =>
  request.type === 'LEAVE'
    ? t('hr.requests.leaveProposalSummary', {
        days: request.proposedDays ?? 0,
        start: request.proposedStartDateKey || '-',
        end: request.proposedEndDateKey || '-',
      })
    : amount(request.offeredAmountMinor);

/**
 * A missing sum counts as 0 and a negative one is raised to 0, so amount(undefined) and
 * amount(-500) both give wholeTzs(0). Nothing is divided here: wholeTzs gets the minor units as
 * they come.
 */
const amount = (value = 0) => wholeTzs(Math.max(0, value));

/**
 * Overtime is only shown and has no answer to give, hence no busy or onDecide. Its status goes to
 * the pill as it came, without a translation or a tone, and '-' stands in for a missing status or
 * date.
 */
export function OvertimeCard({ overtime }: { overtime: EmployeeOvertimeRequest }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The order here is the order on the card. As const makes each pair a tuple, so that label and
  // count keep their own types when the map below takes them apart. The default there turns a
  // missing figure into 0: 90 requested, 60 approved and nothing verified read as 90, 60 and 0.
  const minutes = [
    [t('hr.compensation.requested'), overtime.requestedMinutes],
    [t('hr.compensation.approved'), overtime.approvedMinutes],
    [t('hr.compensation.verified'), overtime.verifiedMinutes],
  ] as const;
  return (
    <Card>
      <View style={styles.top}>
        <Text style={styles.title}>{t('hr.requests.overtime')}</Text>
        <Pill label={overtime.status || '-'} />
      </View>
      <Text style={styles.line}>{overtime.dateKey || '-'}</Text>
      <Text style={styles.line}>
        {minutes
          .map(([label, count = 0]) => `${label} ${count} ${t('hr.compensation.minutesShort')}`)
          .join(' · ')}
      </Text>
      <Small text={overtime.reason} />
      <Small text={overtime.routedToName && t('hr.requests.routedTo', { name: overtime.routedToName })} />
    </Card>
  );
}

/**
 * Takes the result of name && t(...) as it is: false, undefined and an empty string all draw
 * nothing. The check matters because React Native does not allow a bare string in a View, only
 * inside a Text.
 */
function Small({ text }: { text: string | false | undefined }) {
  const styles = useStyles();
  return text ? <Text style={styles.small}>{text}</Text> : null;
}

/**
 * It may stand below the components because they call it only when they render, after the whole
 * module has been loaded. Each calls it before any early return, as hooks require.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  title: {
    flexGrow: 1,
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  line: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.text },
  small: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  offer: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.success,
  },
  offerBox: {
    gap: spacing.xxs,
    padding: spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: colors.primarySoft,
  },
  refusal: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.warning },
  answers: { flexDirection: 'row', gap: spacing.xs, paddingTop: spacing.xxs },
  answer: { flex: 1 },
}));
