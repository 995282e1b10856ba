/*
 * Sends health reminders each morning to people who have a health record. A timer goes off at
 * eight, goes through the records and checks each person's summary against the REMINDERS table,
 * then plans the next morning. An entry pairs a preference with a condition, and both must hold
 * before a notice goes out. The conditions compare calendar days and keep no note of what was
 * sent, so they count on one run a day.
 */
import type { HealthReminderPreferences, HealthSummary } from '@/api/health';
import { copyTextsOf } from '@/content/copyCatalogue';
import { addDays, daysBetween } from '@/rules/calendarDays';
import type { NoticeType } from '@/rules/notificationRoutes';
import { controlsOf } from '../settingsRecords';
import { startOfDay } from '../../core/clock';
import type { Service } from '../../core/service';
import type { Words } from '../../core/words';
import { healthRecordsOf, healthSummaryOf } from './healthRecords';

const HOUR_MS = 3_600_000;
const MORNING_MS = 8 * HOUR_MS;

/** Reminds people every morning at eight of what the day brings. This morning's are made up for, if nobody got them. */
export function planHealthReminders(service: Service, since = service.clock.now()): void {
  // With since at 06:00 and the clock at 09:00, this morning's eight o'clock is still owed, and
  // the delay is minus one hour. With since at 09:00 it is tomorrow's, 23 hours away. The
  // comparison is strict, so a run at exactly eight plans the next day and not itself again.
  const { clock } = service;
  const morning = startOfDay(clock.now()) + MORNING_MS;
  const next = morning > since ? morning : morning + 24 * HOUR_MS;
  clock.after(next - clock.now(), 'health-reminders', () => {
    // Read at the time of the run; while it is off, the planning goes on and nothing is sent.
    if (controlsOf(service.store).zuzoRuzavEnabled) remind(service);
    planHealthReminders(service);
  });
}

function remind(service: Service): void {
  for (const { id } of healthRecordsOf(service).all()) {
    const summary = healthSummaryOf(service, id);
    const { notificationPreferences } = summary.profile;
    // One person can get several reminders on the same morning, one for each entry that is due.
    for (const { about, type, message, isDue } of REMINDERS) {
      if (notificationPreferences[about] && isDue(summary)) {
        // The tray gets the same text for all reminders; what it is about stands in the message.
        service.notify(id, { type, title: TITLE, message, inTray: copyTextsOf('deep.f71715e36aa4') });
      }
    }
  }
}

type Reminder = {
  /**
   * The preference that switches this reminder on or off.
   */
  about: keyof HealthReminderPreferences;
  type: NoticeType;
  message: Words;
  isDue(summary: HealthSummary): boolean;
};

/** From then on a forgotten pregnancy mode is likelier than a pregnancy. */
const LAST_PREGNANCY_WEEK = 42;
/** Whoever has recorded no weight yet is reminded on Mondays. */
const A_MONDAY = '2024-01-01';

/** During a pregnancy there is no cycle to remind of. */
const inCycle =
  (day: 'fertileWindowStart' | 'ovulationDate' | 'nextPeriodDate', daysAhead: number) =>
  ({ pregnancy, cycleInsights, today }: HealthSummary) =>
    !pregnancy.active && cycleInsights[day] === addDays(today, daysAhead);

/**
 * The fertile window is announced on its day, ovulation and the next period one day ahead.
 */
const REMINDERS: Reminder[] = [
  {
    about: 'fertileWindow',
    type: 'health_fertile_window',
    message: {
      sw: 'Fertile window inakadiriwa kuanza leo.',
      en: 'Your fertile window is estimated to start today.',
      fr: 'Votre période fertile devrait commencer aujourd’hui (estimation).',
    },
    isDue: inCycle('fertileWindowStart', 0),
  },
  {
    about: 'ovulation',
    type: 'health_ovulation',
    message: {
      sw: 'Ovulation inakadiriwa kuwa kesho.',
      en: 'Ovulation is estimated for tomorrow.',
      fr: 'L’ovulation est estimée à demain.',
    },
    isDue: inCycle('ovulationDate', 1),
  },
  {
    about: 'expectedPeriod',
    type: 'health_expected_period',
    message: {
      sw: 'Period inayofuata inakadiriwa kuanza kesho.',
      en: 'Your next period is estimated to start tomorrow.',
      fr: 'Vos prochaines règles devraient commencer demain (estimation).',
    },
    isDue: inCycle('nextPeriodDate', 1),
  },
  {
    about: 'pregnancyWeek',
    type: 'health_pregnancy_week',
    message: {
      sw: 'Wiki mpya ya ujauzito imeanza.',
      en: 'A new week of your pregnancy begins.',
      fr: 'Une nouvelle semaine de grossesse commence.',
    },
    // Due on the first day of a week only, up to and including week 42; without pregnancy insights
    // it never is.
    isDue: ({ pregnancyInsights: week }) =>
      week !== null && week.dayOfWeek === 0 && week.displayWeek <= LAST_PREGNANCY_WEEK,
  },
  {
    about: 'weightCheckIn',
    type: 'health_weight_checkin',
    message: {
      sw: 'Ni wakati wa kurekodi uzito wako.',
      en: 'It is time to record your weight.',
      fr: 'C’est le moment de noter votre poids.',
    },
    // Due 7, 14, 21 days after the last weight and so on, until a new one is recorded. Day 0 must
    // be ruled out, since 0 % 7 is 0 as well. The last entry of the list is taken as the newest.
    isDue({ weights, today }) {
      const days = daysBetween(weights.at(-1)?.recordedDate ?? A_MONDAY, today);
      return days > 0 && days % 7 === 0;
    },
  },
];

const TITLE = { sw: 'AFYA YANGU', en: 'MY HEALTH', fr: 'MA SANTÉ' };
