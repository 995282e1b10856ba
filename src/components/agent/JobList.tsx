/*
 * Lists the jobs of one section and holds the texts and icons that the menu shares with it. New
 * jobs are shown in full, while the other two sections are cut to the chosen period and carry the
 * period choice above the rows. The number in the header counts what is shown, not all that the
 * section holds. An empty day can offer a wider period that does have jobs.
 */
import type { AssistedDelivery } from '@/api/deliveries';
import EmptyList from '@/components/EmptyList';
import ListRow from '@/components/ListRow';
import PeriodChoice, { PERIODS } from '@/components/PeriodChoice';
import Pill from '@/components/Pill';
import RefreshList, { type ListReading } from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';
import { writtenMoment } from '@/content/written';
import type { PeriodChoiceState } from '@/hooks/usePeriodChoice';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { jobsWithin, type JobSection } from '@/rules/agentJobs';
import { periodRange } from '@/rules/periods';

import { jobState } from './jobTimes';

/**
 * Keyed by every JobSection, so a new section does not compile until it has its icon and texts.
 */
export const SECTIONS: Record<
  JobSection,
  { icon: string; title: OperatorTextKey; emptyTitle: OperatorTextKey; emptyMessage: OperatorTextKey }
> = {
  new: {
    icon: '🛵',
    title: 'delivery.agent.availableJobs',
    emptyTitle: 'uiCopy.hakunaKaziMpyaKdf01b9',
    emptyMessage: 'uiCopy.ukipataKaziMpyaUtaionaHapaNaUtapokeaKda92e4',
  },
  in_transit: {
    icon: '🚚',
    title: 'uiCopy.onTransitKb7656b',
    emptyTitle: 'uiCopy.hakunaMzigoKwenyeKipindiHikiKa84f74',
    emptyMessage: 'uiCopy.mizigoIliyoKwenyeDhamanaYakoItaonekanaHapaK171596',
  },
  history: {
    icon: '📦',
    title: 'uiCopy.deliveredRejectedK7b1def',
    emptyTitle: 'uiCopy.hakunaMzigoKwenyeKipindiHikiKa84f74',
    emptyMessage: 'uiCopy.deliveredNaRejectedZitaonekanaHapaK931d64',
  },
};

type JobListProps = {
  section: JobSection;
  /**
   * Expected to hold only this section's jobs; here they are narrowed by period, never by status.
   */
  jobs: readonly AssistedDelivery[];
  now: number;
  period: PeriodChoiceState;
  reading: ListReading & { reload: () => void; refreshing: boolean };
  onOpen: (job: AssistedDelivery) => void;
  onBack: () => void;
};

/** The jobs of one section; of those under way or over, the ones of a period. */
export default function JobList({ section, jobs, now, period, reading, onOpen, onBack }: JobListProps) {
  const { t } = useContentConfig();
  const { icon, title, emptyTitle, emptyMessage } = SECTIONS[section];
  const { range } = period;
  // Without a range nothing is shown for the sections with a period, and the empty text is held
  // back too, since it would claim that a period not yet chosen has no jobs.
  const shown = section === 'new' ? jobs : range ? jobsWithin(jobs, range) : [];

  // Whoever saw a number on the menu is led to what it counts.
  const wider = (['week', 'month'] as const).find(
    (one) => jobsWithin(jobs, periodRange(one, new Date(now))).length,
  );
  // The wider period is searched among all jobs of the section, the week before the month: a job
  // that only the month holds leads to the month, one that both hold leads to the week. The button
  // is offered from the day alone, and when neither period has a job the text stands without it.
  const empty = (
    <EmptyList
      icon={icon}
      title={t(emptyTitle)}
      message={t(emptyMessage)}
      action={
        section !== 'new' && wider && period.period === 'day'
          ? { title: localizedCopy(PERIODS[wider]), onPress: () => period.change({ period: wider }) }
          : undefined
      }
    />
  );

  // The screen's own scrolling is off because the list scrolls itself and brings the pull to
  // refresh. The period choice travels as its header, so it stays reachable when no rows are left.
  return (
    <Screen
      header={{
        title: t(title),
        onBack,
        backLabel: t('common.actions.back'),
        action: <Pill label={String(shown.length)} />,
      }}
      scroll={false}
    >
      <RefreshList
        data={shown}
        keyExtractor={({ id }) => id}
        reading={reading}
        empty={range || section === 'new' ? empty : undefined}
        ListHeaderComponent={section === 'new' ? undefined : <PeriodChoice period={period} />}
        renderItem={({ item }) => (
          <ListRow
            icon={icon}
            title={item.cargoType || item.product || t('uiCopy.mzigoK8bc2cc')}
            subtitle={`${item.pickupLocation || '-'} → ${item.destination || '-'}\n${writtenMoment(dateOf(item), '-')}`}
            wholeSubtitle
            state={jobState(item, now)}
            onPress={() => onOpen(item)}
          />
        )}
      />
    </Screen>
  );
}

/** The moment that a job's row and card name. */
export function dateOf({ status, createdAt, pickedUpAt, deliveredAt, rejectedAt }: AssistedDelivery) {
  // A new job has no later moment yet, so it is dated by its creation.
  if (status === 'new') return createdAt;
  // A finished job takes its delivery time, and its rejection time only when there is none. The
  // result can be undefined, which is why callers pass a dash along when they write it out.
  return status === 'in_transit' ? pickedUpAt : deliveredAt || rejectedAt;
}
