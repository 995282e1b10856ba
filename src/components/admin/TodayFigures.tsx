/*
 * Shows today's figures of the admin report as tiles that lead to the matching admin pages.
 * Viewing transactions is the gate for the whole block: without it the report is not queried and a
 * plain note appears. Past the gate, each tile has its own permission, and those left over are
 * laid out in up to two rows. Until a report is there, LoadState takes the place of the tiles and
 * receives the rest of the query's result.
 */
import { Text, View } from 'react-native';

import { adminReportQuery } from '@/api/analytics';
import LoadState from '@/components/LoadState';
import Metric from '@/components/reports/Metric';
import Row from '@/components/Row';
import Skeleton from '@/components/Skeleton';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenQuantity } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission, type AppPath } from '@/rules/routeGroups';
import { themedStyles } from '@/theme/themedStyles';

import HomeNote from './HomeNote';

/**
 * The value may be missing because the list is built before the report has arrived. The title also
 * serves as the React key, so two figures in one row must not share it.
 */
type Figure = { title: CopyKey; value?: number; path: AppPath; permission: AdminPermission };

/** What happened today, for those who may know. */
export default function TodayFigures() {
  const styles = useStyles();
  const { currentUser } = useAuth();
  // Decides both whether the query is enabled and whether the figures are drawn, so the two can't
  // drift apart.
  const permitted = hasAdminPermission(currentUser, 'transactions.view');
  const { data: report, ...reading } = useScreenQuery({
    ...adminReportQuery('today'),
    enabled: permitted,
  });
  // Stands after the hooks on purpose: React needs the same hooks in the same order on each
  // render, even when the permission changes.
  if (!permitted) return <HomeNote title="lang.admin.home.ready" text="lang.admin.home.navigationHelp" />;

  // Without a report both names are undefined, and the optional chaining below lets the list be
  // built anyway.
  const { summary, totalUsers } = report ?? {};
  const figures: Figure[] = [
    {
      title: 'adminHome.transactions',
      value: summary?.transactions,
      path: '/admin/transactions',
      permission: 'transactions.view',
    },
    {
      title: 'adminHome.pending',
      value: summary?.pending,
      path: '/admin/transactions',
      permission: 'transactions.view',
    },
    {
      title: 'lit.11797b4a55',
      value: summary?.disputed,
      path: '/admin/messages',
      permission: 'disputes.handle',
    },
    { title: 'adminHome.users', value: totalUsers, path: '/admin/community', permission: 'users.view' },
  ];
  // The first two figures ask for the permission already checked above, so they fill the first
  // row. The second row takes what remains: someone who may handle disputes but not view users
  // gets one tile there, and someone with neither gets no second row.
  const shown = figures.filter(({ permission }) => hasAdminPermission(currentUser, permission));
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('lit.09bad3f62f')}
      </Text>
      {!report ? (
        <LoadState {...reading} skeleton={<Skeleton shape="facts" count={2} />} />
      ) : (
        [shown.slice(0, 2), shown.slice(2)].map((row, position) =>
          row.length ? (
            <Row key={position}>
              {row.map(({ title, value, path }) => (
                <Metric
                  key={title}
                  title={localizedCopy(title)}
                  value={writtenQuantity(value)}
                  onPress={() => instantPush(path)}
                />
              ))}
            </Row>
          ) : null,
        )
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  block: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.textSecondary },
}));
