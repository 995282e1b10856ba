/*
 * The employee's start screen for the day. One useWorkday call supplies the record, the loading
 * state and whatever the parts below need. An open day shows the task list, any other loaded day
 * shows DayState, and before there is a record LoadState stands alone.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import DayState from '@/components/work/DayState';
import EmployeeWorkspaceHeader from '@/components/work/EmployeeWorkspaceHeader';
import TaskCard from '@/components/work/TaskCard';
import { useWorkday } from '@/components/work/useWorkday';
import WorkFooter from '@/components/work/WorkFooter';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isDayOpen } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

export default function EmployeeWorkScreen() {
  const { t } = useContentConfig();
  // The whole object is passed down instead of calling the hook again, so the tasks, DayState and
  // the refresh work from the same one.
  const day = useWorkday();
  const { today, loading, error, refreshing, reload } = day;
  const refresh = { refreshing, onRefresh: reload };
  return (
    <Screen refresh={refresh} footer={<WorkFooter />}>
      <EmployeeWorkspaceHeader title={t('hr.work.title')} showWorkspaceNav={false} refresh={refresh} />
      {today ? null : (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={reload}
          failedTitle={t('hr.work.loadError')}
        />
      )}
      {isDayOpen(today?.workday) ? <Tasks day={day} /> : today ? <DayState day={day} /> : null}
    </Screen>
  );
}

function Tasks({ day }: { day: ReturnType<typeof useWorkday> }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The fallbacks cover a missing record or task list, and both end in the card for no tasks.
  const { tasks = [], workday } = day.today ?? {};
  // The first task not yet done, in the order received. With DONE, OPEN, OPEN it is the second.
  // When all are done it is undefined and no card is marked. The comparison below is by identity,
  // which works because find returns the very object from the list.
  const next = tasks.find(({ status }) => status !== 'DONE');
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('hr.work.tasks')}
      </Text>
      {tasks.length ? null : (
        <Card>
          <Text style={styles.none}>{t('hr.work.emptyTasks')}</Text>
        </Card>
      )}
      {tasks.map((task) => (
        <TaskCard key={task.id} task={task} day={day} next={task === next} />
      ))}
      {workday?.canCheckOut === true ? (
        <AppButton
          variant="secondary"
          title={t('hr.work.checkOut')}
          onPress={() => instantPush('/work/checkout')}
        />
      ) : null}
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  heading: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  none: { fontSize: typography.fontSize.md, color: colors.textSecondary },
}));
