/*
 * Shows the signed-in employee's targets, one card each, with the share achieved, the period and
 * the quantities. The query's `data` feeds the list, and everything else it returns goes on as
 * `reading`, so that `WorkList` can deal with loading and failure. Until there is data the list
 * gets an empty array.
 */
import { getEmployeeTargets, type EmployeeTarget } from '@/api/work';
import EmptyList from '@/components/EmptyList';
import FactCard from '@/components/work/FactCard';
import { useWorkQuery } from '@/components/work/useWorkQuery';
import WorkList from '@/components/work/WorkList';
import { writtenQuantity } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';

export default function EmployeeTargetsScreen() {
  const { t } = useContentConfig();
  const title = t('hr.compensation.myTargets');
  const { data, ...reading } = useWorkQuery(
    { queryKey: ['work-targets'], queryFn: getEmployeeTargets },
    { title, failed: t('hr.compensation.targetsLoadError') },
  );
  return (
    <WorkList
      title={title}
      data={data?.targets ?? []}
      keyExtractor={({ id }) => id}
      reading={reading}
      empty={<EmptyList icon="🎯" title={t('hr.compensation.noActiveTarget')} />}
      renderItem={({ item }) => <Target target={item} />}
    />
  );
}

function Target({ target }: { target: EmployeeTarget }) {
  const { t } = useContentConfig();
  // Absent texts become empty, since a template would otherwise print the word "undefined".
  const { periodStart = '', periodEnd = '', unit = '', displayStatus = '' } = target;
  // A target without a percentage counts as 0 and reads "0.0%". Only the text is rounded: 66.66
  // reads "66.7%", while the card's `percent` receives 66.66.
  const percent = target.achievementPercent ?? 0;
  const remaining = `${t('hr.compensation.remaining')} ${writtenQuantity(target.remainingQuantity)} ${unit}`;
  return (
    <FactCard
      title={normalizeHeadingCase(target.title)}
      value={`${percent.toFixed(1)}%`}
      percent={percent}
      lines={[
        `${periodStart} → ${periodEnd}`,
        `${writtenQuantity(target.actualAsOfDate)} / ${writtenQuantity(target.targetQuantity)} ${unit}`,
        `${remaining} · ${displayStatus}`,
      ]}
    />
  );
}
