/*
 * Lists a lead's direct reports and lets the lead accept their finished tasks or send them back.
 * The team query supplies the rows, and a member's tasks for the day are read only once that row
 * is opened. A verdict goes from the task's button through `review` to the one `useWorkAction`
 * that the screen shares among its rows. After the service has taken it, both the member's day and
 * the team are read again.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import {
  employeeTeamQuery,
  getDirectReportToday,
  reviewDirectReportTask,
  type EmployeeTask,
  type EmployeeTeamMember,
} from '@/api/work';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Spinner from '@/components/Spinner';
import { useWorkAction } from '@/components/work/useWorkAction';
import { useWorkQuery } from '@/components/work/useWorkQuery';
import WorkList from '@/components/work/WorkList';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { expectsQuantity } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

type Reviewing = ReturnType<typeof useWorkAction>;

export default function EmployeeTeamScreen() {
  const { t } = useContentConfig();
  const title = t('hr.work.team');
  const { data, ...reading } = useWorkQuery(employeeTeamQuery, { title, failed: t('hr.work.teamLoadError') });
  // Held by the screen and not by each row, so that `busy` is common to all: while one decision
  // runs, the review buttons of every member are disabled.
  const reviewing = useWorkAction();
  return (
    <WorkList
      title={title}
      data={data?.team ?? []}
      keyExtractor={({ employee }) => employee.userId}
      reading={reading}
      empty={<EmptyList icon="👥" title={t('hr.work.noTeam')} />}
      renderItem={({ item }) => <Member member={item} reviewing={reviewing} renewTeam={reading.reload} />}
    />
  );
}

/**
 * `renewTeam` reloads the list that this row itself comes from, because the score in the row
 * belongs to the team query and not to the member's day.
 */
type MemberProps = { member: EmployeeTeamMember; reviewing: Reviewing; renewTeam: () => Promise<void> };

function Member({ member: { employee, performance }, reviewing, renewTeam }: MemberProps) {
  const { t } = useContentConfig();
  const { userId, displayName, jobTitle } = employee;
  const [open, setOpen] = useState(false);
  const styles = useStyles();
  const title = t('hr.work.team');
  // The key carries the user id, so each member's day is cached apart from the others.
  const { data, loading, error, refreshing, reload, tellRefusal } = useWorkQuery(
    {
      queryKey: ['work-day', userId],
      // A closed row asks for nothing; without this condition a team of twenty would send twenty
      // requests as its rows are drawn.
      queryFn: () => getDirectReportToday(userId),
      enabled: open,
    },
    { title, failed: t('hr.work.teamLoadError') },
  );

  // Hands the verdict to `decide` together with the words of the confirmation, the work to do and
  // what to do on a refusal. The task's id goes first, and the buttons compare `busy` with that
  // id. Sending a task back is marked destructive, accepting is not.
  function review(task: EmployeeTask, reviewStatus: 'ACCEPTED' | 'REWORK') {
    const accepted = reviewStatus === 'ACCEPTED';
    void reviewing.decide(
      task.id,
      {
        title: t(accepted ? 'hr.work.acceptAction' : 'hr.work.reworkAction'),
        message: localizedCopy(accepted ? 'work.confirmAccept' : 'work.confirmRework', {
          v0: normalizeHeadingCase(task.title),
        }),
        confirmText: accepted ? 'KUBALI' : localizedCopy('manual.restore'),
        destructive: !accepted,
      },
      async () => {
        // Brings the revision to a whole number of 0 or more: a missing or unreadable one gives 0,
        // 2.7 gives 2 and -1 gives 0. It comes from the task as it was drawn when the button was
        // pressed, so it names the state that the reviewer saw.
        const expectedQualityRevision = Math.max(0, Math.floor(Number(task.qualityRevision) || 0));
        // The reloads must wait for this answer, or they could still read the state before the
        // verdict. If it throws, neither of them starts.
        await reviewDirectReportTask(userId, task.id, { reviewStatus, expectedQualityRevision });
        await Promise.all([reload(), renewTeam()]);
      },
      tellRefusal(title, t('hr.work.reviewError')),
    );
  }

  // The load state shows only while there is no data, so a reload after a verdict leaves the tasks
  // in view. The score is tested by its type because 0 is a real score and must read "0%", not
  // "-".
  return (
    <View style={styles.member}>
      <ListRow
        icon="👤"
        title={displayName || jobTitle || userId}
        subtitle={jobTitle}
        value={typeof performance?.score === 'number' ? `${performance.score}%` : '-'}
        onPress={() => setOpen(!open)}
      />
      {open && !data ? (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={reload}
          skeleton={<Spinner />}
          failedTitle={t('hr.work.teamLoadError')}
        />
      ) : null}
      {open && data && !data.tasks?.length ? (
        <Text style={styles.small}>{t('hr.work.emptyTasks')}</Text>
      ) : null}
      {open
        ? data?.tasks?.map((task) => (
            <ReviewedTask
              key={task.id}
              task={task}
              busy={reviewing.busy}
              onReview={(verdict) => review(task, verdict)}
            />
          ))
        : null}
    </View>
  );
}

type ReviewedTaskProps = {
  task: EmployeeTask;
  /**
   * Null while no decision runs. Any other value disables the buttons, and only the task whose id
   * it equals shows the spinner.
   */
  busy: string | null;
  onReview: (verdict: 'ACCEPTED' | 'REWORK') => void;
};

/**
 * The verdict buttons depend on `status` alone, so a task that is DONE and already reviewed keeps
 * them and can be judged again. The second pill appears only after a verdict: a missing
 * `reviewStatus` and 'UNREVIEWED' both count as none. Both buttons carry the task's title as a
 * hint, since their labels are the same on every card.
 */
function ReviewedTask({ task, busy, onReview }: ReviewedTaskProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { status, reviewStatus, expectedQuantity, actualQuantity, unit = '' } = task;
  const title = normalizeHeadingCase(task.title);
  return (
    <Card style={styles.task}>
      <View style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        <Pill label={status} tone={status === 'DONE' ? 'success' : 'neutral'} />
      </View>
      {expectsQuantity(task) ? (
        <Text style={styles.small}>
          {t('hr.work.expected')}: {expectedQuantity} {unit} · {t('hr.work.actual')}: {actualQuantity ?? '-'}
        </Text>
      ) : null}
      {reviewStatus && reviewStatus !== 'UNREVIEWED' ? (
        <Pill label={reviewStatus} tone={reviewStatus === 'REWORK' ? 'warning' : 'success'} />
      ) : null}
      {status === 'DONE' ? (
        <View style={styles.row}>
          <AppButton
            size="sm"
            variant="secondary"
            title={t('hr.work.reworkAction')}
            accessibilityHint={title}
            disabled={busy !== null}
            onPress={() => onReview('REWORK')}
            style={styles.answer}
          />
          <AppButton
            size="sm"
            title={t('hr.work.acceptAction')}
            accessibilityHint={title}
            disabled={busy !== null}
            loading={busy === task.id}
            onPress={() => onReview('ACCEPTED')}
            style={styles.answer}
          />
        </View>
      ) : null}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  member: { gap: spacing.xs },
  task: { marginLeft: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: { flex: 1, fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  small: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  answer: { flex: 1 },
}));
