/*
 * A menu of further work pages. The fixed rows appear at once, while the team row waits for a
 * query and shows only if the answer holds at least one team member.
 */
import { employeeTeamQuery } from '@/api/work';
import ListRow from '@/components/ListRow';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import EmployeeWorkspaceHeader from '@/components/work/EmployeeWorkspaceHeader';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/**
 * Icon, label key and address, in the order drawn. The address is also the React key, so it must
 * not repeat. The const assertion keeps the exact strings as types, not just string.
 */
const ROWS = [
  ['🙋', 'hr.work.moreRequests', '/work/requests'],
  ['💰', 'hr.work.moreEarnings', '/work/earnings'],
  ['🎯', 'hr.work.moreTargets', '/work/targets'],
  ['📄', 'hr.work.morePayroll', '/work/payroll'],
] as const;

export default function EmployeeMoreScreen() {
  const { t } = useContentConfig();
  // Who has no team, or cannot be asked about it, sees no way to one.
  const { data, loading } = useScreenQuery(employeeTeamQuery);
  return (
    <Screen>
      <EmployeeWorkspaceHeader title={t('hr.work.more')} />
      {ROWS.map(([icon, label, href]) => (
        <ListRow key={href} icon={icon} title={t(label)} onPress={() => instantPush(href)} />
      ))}
      {loading ? <Spinner /> : null}
      {data?.team?.length ? (
        <ListRow icon="👥" title={t('hr.work.moreTeam')} onPress={() => instantPush('/work/team')} />
      ) : null}
    </Screen>
  );
}
