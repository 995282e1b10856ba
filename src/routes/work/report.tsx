/*
 * Shows the daily report as it was handed in, for reading only. Today's record decides the view:
 * with a report its fields are listed, without one a notice says it is filled in at check-out, and
 * with no record yet the loading or error state appears.
 */
import { Text, View } from 'react-native';

import type { EmployeeReportField, EmployeeToday } from '@/api/work';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import EmployeeWorkspaceHeader from '@/components/work/EmployeeWorkspaceHeader';
import { useToday } from '@/components/work/useToday';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function EmployeeDailyReportScreen() {
  const { t } = useContentConfig();
  const title = t('hr.work.report');
  const { data: today, loading, error, refreshing, reload } = useToday(title);
  return (
    <Screen>
      <EmployeeWorkspaceHeader title={title} />
      {today?.dailyReport ? (
        <HandedIn today={today} report={today.dailyReport} />
      ) : today ? (
        <EmptyList icon="📝" title={t('hr.work.reportAtCheckout')} />
      ) : (
        <LoadState
          loading={loading}
          error={error}
          refreshing={refreshing}
          reload={reload}
          failedTitle={t('hr.work.loadError')}
        />
      )}
    </Screen>
  );
}

/**
 * The report is passed apart from today because the screen has already found it present, which
 * spares HandedIn a second check.
 */
type HandedInProps = { today: EmployeeToday; report: NonNullable<EmployeeToday['dailyReport']> };

function HandedIn({ today, report: { metrics, templateSnapshot } }: HandedInProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The template kept with the report comes first, so its labels and units match the answers even
  // if the role's template has changed since. An empty one counts as none, which is why the length
  // is tested and not just its presence.
  const fields = templateSnapshot?.length ? templateSnapshot : (today.reportTemplate ?? []);
  // A metric of 0 is shown as 0, and a dash stands for null or a missing one. The unit follows
  // number fields alone: 12 with the unit "km" reads "12 km", while a text answer stays as
  // written.
  const written = ({ id, type, unit }: EmployeeReportField) =>
    `${metrics[id] ?? '-'}${type === 'NUMBER' && unit ? ` ${unit}` : ''}`;
  return (
    <Card style={styles.card}>
      <Text style={styles.submitted}>✓ {t('hr.work.reportSubmitted')}</Text>
      {fields.map((field) => (
        <View key={field.id} style={styles.field}>
          <Text style={styles.label}>{field.label}</Text>
          <Text selectable style={styles.value}>
            {written(field)}
          </Text>
        </View>
      ))}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.sm },
  submitted: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.success },
  field: { gap: 2, paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: colors.divider },
  label: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  value: { fontSize: typography.fontSize.base, lineHeight: typography.lineHeight.base, color: colors.text },
}));
