/*
 * Draws the signed-in person's own report for one period at a time. The segments set the period,
 * and 'custom' brings in a form for dates, which count only once they are applied. Period, dates
 * and user id together shape the query; its answer is drawn as soon as there is one, and the load
 * state stands there until then.
 */
import { useState } from 'react';

import { userAnalyticsReport, type ReportPeriod } from '@/api/analytics';
import Card from '@/components/Card';
import DateRangeForm, { NO_DATES } from '@/components/DateRangeForm';
import LoadState from '@/components/LoadState';
import UserReport from '@/components/reports/UserReport';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import Skeleton from '@/components/Skeleton';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { DateRange } from '@/rules/periods';

/**
 * The order of the keys is the order of the segments on screen. A period added to ReportPeriod
 * will not compile until it has a label here.
 */
const PERIODS: Record<ReportPeriod, CopyKey> = {
  today: 'lit.cfaf50ac37',
  week: 'lit.4f983a660e',
  month: 'lit.6fc3a07b5d',
  custom: 'lit.081ae3fdc4',
};

/** How the person does as a buyer and a seller. */
export default function UserReportsScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const [period, setPeriod] = useState<ReportPeriod>('month');
  const [typed, setTyped] = useState(NO_DATES);
  const [applied, setApplied] = useState<DateRange | null>(null);
  // Applied dates count only under 'custom'. A change to 'week' passes null but leaves them in
  // state, so a return to 'custom' uses them again at once.
  const range = period === 'custom' ? applied : null;
  // The spread comes first, so this enabled has the last word. It holds the query back while there
  // is no user, when the id is only an empty filler, and under 'custom' until dates are applied.
  const { data: report, ...reading } = useScreenQuery({
    ...userAnalyticsReport(currentUser?.id ?? '', period, range),
    enabled: Boolean(currentUser) && (period !== 'custom' || range !== null),
  });

  return (
    <Screen header={{ title: t('uiCopy.performanceYanguK3b72a7') }}>
      <Segments
        value={period}
        onChange={setPeriod}
        options={(Object.keys(PERIODS) as ReportPeriod[]).map((value) => ({
          value,
          label: localizedCopy(PERIODS[value]),
        }))}
      />
      {period === 'custom' ? (
        <Card>
          <DateRangeForm
            typed={typed}
            onType={setTyped}
            onApply={setApplied}
            action={t('common.actions.continue')}
          />
        </Card>
      ) : null}
      {report ? (
        <UserReport report={report} trustScore={currentUser?.trustScore ?? 0} />
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" count={6} />}
          failedTitle={localizedCopy('deep.81d36eacd090')}
        />
      )}
    </Screen>
  );
}
