/*
 * Lists audit log entries for administrators who hold the `audit_logs.view` permission. One query
 * brings all entries together with the time of reading, and the period buttons filter that result
 * in memory, so changing the period sends no request. Each remaining entry is drawn by `Entry`,
 * with its action code turned into words by `readable`. Without the permission the query is
 * disabled and a locked message takes the place of the list.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { getAuditLogs, type AuditLogEntry } from '@/api/adminTeam';
import AdminTabScreen, { TabIntro } from '@/components/admin/AdminTabScreen';
import SmallButton from '@/components/admin/SmallButton';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import RefreshList, { refreshOf } from '@/components/RefreshList';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { hasAdminPermission } from '@/rules/routeGroups';
import { readTime } from '@/rules/time';
import { themedStyles } from '@/theme/themedStyles';

const DAY_MS = 86_400_000;

/** How far back each period reaches from the last reading. */
const PERIODS = { TODAY: DAY_MS, WEEK: 7 * DAY_MS, MWEZI: 31 * DAY_MS, ALL: Infinity };
/**
 * The keys of `PERIODS` are the values of the segments and also their labels, in the order written
 * there.
 */
type Period = keyof typeof PERIODS;

/** What administrators did lately. */
export default function AdminActivityScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { currentUser } = useAuth();
  // Besides enabling the query, this decides what the list is told: without permission it gets a
  // fixed `loading: false` in place of the state of a query that does not run.
  const permitted = hasAdminPermission(currentUser, 'audit_logs.view');
  const [period, setPeriod] = useState<Period>('TODAY');
  const { data, ...reading } = useScreenQuery({
    queryKey: ['auditLogs'],
    // The reading time is kept with the entries, so ages are measured from the fetch and not from
    // each render. The shown list therefore does not shrink by itself between readings.
    queryFn: async () => ({ entries: await getAuditLogs(), readAt: Date.now() }),
    enabled: permitted,
  });
  // Periods are rolling spans, not calendar days. An entry 25 hours old has an age of 90,000,000
  // ms, which is over the 86,400,000 of TODAY but within WEEK. An unreadable time counts as
  // infinitely old and shows only under ALL. Before the first data arrives the result is
  // undefined, not an empty list.
  const shown = data?.entries.filter(
    ({ createdAt }) =>
      period === 'ALL' || data.readAt - (readTime(createdAt) ?? -Infinity) <= PERIODS[period],
  );
  // An error is passed on here only when entries are already held, as a failed refresh would
  // otherwise leave old rows without a word. With no entries, null goes in.
  useToldFailure(data?.entries.length ? reading.error : null, 'kit.loadFailed', 'kit.noNetwork');

  return (
    <AdminTabScreen
      tab="activity"
      title={localizedCopy('lang.common.activity')}
      refresh={refreshOf(reading)}
      scroll={false}
    >
      <RefreshList
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Entry entry={item} />}
        reading={permitted ? reading : { loading: false }}
        empty={
          permitted ? (
            <EmptyList icon="🗒️" title={localizedCopy('lang.admin.activity.empty')} />
          ) : (
            <EmptyList
              icon="🔒"
              title={localizedCopy('lang.admin.activity.roleUnavailable')}
              message={localizedCopy('lang.admin.activity.permissionHelp')}
            />
          )
        }
        ListHeaderComponent={
          <View style={styles.top}>
            <TabIntro
              eyebrow={localizedCopy('lang.admin.activity.timeline')}
              title={localizedCopy('lang.common.activity')}
              text={localizedCopy('lang.admin.activity.helper')}
              action={
                hasAdminPermission(currentUser, 'transactions.view') ? (
                  <SmallButton
                    label={localizedCopy('lang.common.transactionsUpper')}
                    onPress={() => instantPush('/admin/transactions')}
                  />
                ) : null
              }
            />
            <Segments
              value={period}
              onChange={setPeriod}
              options={(Object.keys(PERIODS) as Period[]).map((value) => ({ value, label: value }))}
            />
          </View>
        }
      />
    </AdminTabScreen>
  );
}

/**
 * An empty action falls back to "ADMIN_ACTION". `readable` drops the empty parts left by doubled
 * underscores, so "ROLE__CHANGED" reads "Role Changed".
 */
function Entry({ entry: { action, actorId, targetId, createdAt } }: { entry: AuditLogEntry }) {
  const styles = useStyles();
  // Missing ids drop out, so the line may hold both parts, one, or none; with none, the text for a
  // system event is shown.
  const about = [actorId && `Actor: ${actorId}`, targetId && `Target: ${targetId}`].filter(Boolean);
  return (
    <Card>
      <View style={styles.line}>
        <Text style={styles.title}>{readable(action || 'ADMIN_ACTION')}</Text>
        <Text style={styles.small}>{writtenMoment(createdAt, '')}</Text>
      </View>
      <Text numberOfLines={2} style={styles.small}>
        {about.join(' · ') || localizedCopy('lang.admin.activity.systemEvent')}
      </Text>
    </Card>
  );
}

/** "ADMIN_ACTION" becomes "Admin Action". */
const readable = (action: string) =>
  action
    .toLowerCase()
    .split('_')
    .filter(Boolean)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/**
 * The title starts from half the line and grows into the free space, which pushes the time to the
 * far edge while both fit.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { gap: spacing.md },
  // With large type, the time stands below the title.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: spacing.sm },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '50%',
    fontSize: typography.fontSize.md,
    fontWeight: '700',
    color: colors.text,
  },
  small: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
}));
