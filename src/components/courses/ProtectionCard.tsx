/*
 * Shows how much protection time is left, with one button to accept the course and one to report a
 * problem; with no time left it draws nothing. Accepting asks for confirmation, confirms the
 * purchase with the API, then updates the current transaction and the cached course. Reporting
 * loads the transaction, makes it the current one and goes to the dispute page. Both share one
 * `useAction`, so neither can be started from its button while the other is busy.
 */
import { Text } from 'react-native';

import { courseDetails } from '@/api/courseCache';
import type { CourseProtection } from '@/api/courses';
import { confirmDigitalPurchase } from '@/api/digitalProducts';
import { getTransaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import ButtonRow from '@/components/ButtonRow';
import Card from '@/components/Card';
import { instantPush } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { showAlert } from '@/platform/alerts';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { protectionLeft } from '@/rules/courses';
import { themedStyles } from '@/theme/themedStyles';

type ProtectionCardProps = {
  userKey: string;
  courseId: string;
  transactionId: string;
  protection?: CourseProtection;
};

/** While the money is still held: the learner can say that the course is as promised, or that it is not. */
export default function ProtectionCard({
  userKey,
  courseId,
  transactionId,
  protection,
}: ProtectionCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The time left is worked out again from this clock on each render, which is how the card can
  // vanish while the page stays open.
  const now = useDeadlineClock(30_000);
  const { confirm } = useConfirmation();
  const { setCurrentTransaction } = useTransaction();
  const { busy, run, read } = useAction();
  const time = protectionLeft(protection, Number(now));
  // The hooks stand above this return because React needs the same hooks in the same order on
  // every render.
  if (!time) return null;

  // Takes the title first and returns the error handler, so that each action's alert carries its
  // own heading.
  const tell = (title: string) => (error: unknown) =>
    showAlert(title, messageOf(error) || t('courses.common.error'));

  async function accept() {
    const title = t('courses.player.protectionConfirmTitle');
    const agreed = await confirm({
      title,
      message: t('courses.player.protectionConfirmMessage'),
      confirmLabel: t('courses.player.protectionSatisfied'),
      cancelLabel: t('common.actions.cancel'),
      tone: 'success',
    });
    // The question is asked before `run`, so the buttons are not busy while it is open, and a
    // refusal sends nothing.
    if (!agreed) return;
    await run(
      'accept',
      async () => {
        // Everything after this waits for the confirmation: if it fails, the cached course keeps
        // its status and only the alert is shown.
        setCurrentTransaction(await confirmDigitalPurchase(transactionId));
        // Marks the cached course as released at once, without waiting for the renewal below. The
        // spreads copy each level, so the other fields of the course and its protection are kept.
        courseDetails.change(
          (held) => ({
            ...held,
            course: { ...held.course, protection: { ...held.course.protection, status: 'RELEASED' } },
          }),
          userKey,
          courseId,
        );
        // It is confirmed, whether the course can be read again or not.
        void courseDetails.renew(userKey, courseId).catch(() => {});
      },
      tell(title),
    );
  }

  const report = () =>
    read(
      'report',
      async () => {
        // Only the loading happens inside the action. The changes to the app are returned as a
        // function, and a failed load returns the alert in the same form.
        const transaction = await getTransaction(transactionId);
        return () => {
          // Set before the navigation, so that the dispute page opens with this transaction as the
          // current one.
          setCurrentTransaction(transaction);
          instantPush('/dispute');
        };
      },
      (error) => () => tell(t('courses.player.protectionReportProblem'))(error),
    );

  return (
    <Card>
      <Text style={styles.time}>{t('courses.player.protectionTimer', { time })}</Text>
      <ButtonRow>
        <AppButton
          title={t('courses.player.protectionReportProblem')}
          variant="secondary"
          size="sm"
          disabled={busy !== null}
          onPress={report}
        />
        <AppButton
          title={t('courses.player.protectionSatisfied')}
          variant="secondary"
          size="sm"
          loading={busy === 'accept'}
          disabled={busy !== null}
          onPress={accept}
        />
      </ButtonRow>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  time: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.semibold,
    color: colors.text,
  },
}));
