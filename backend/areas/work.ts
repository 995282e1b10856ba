/*
 * Runs the working day of employees: checking in, doing tasks, handing in a report and checking
 * out, with a supervisor who judges the tasks. Handlers find the employee first, then the day that
 * the person is in, and change stored records only after their checks have passed; a refusal is
 * thrown. Days are not made ahead of time: the first look at one creates it with its tasks, so
 * even a read may write. Workdays and tasks belong together by employee and date key. Repeated
 * requests are recognised by comparing them with what is stored, before the rules that would
 * refuse them.
 */
import { isDeepStrictEqual } from 'node:util';
import type {
  EmployeeReportField,
  EmployeeTask,
  EmployeeToday,
  LocationEvidence,
  ReportMetrics,
  WorkdayState,
} from '@/api/work';
import { choice, flag, number, optionalText, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { dayKey, employeeOf, employeesOf, isOnLeave, type Employee } from '../shared/people/employees';
import { accountsOf } from '../shared/people/accounts';

/**
 * One record for each employee and date, with the id made of both. The date is the one on which
 * the day began, also when work goes on past midnight.
 */
type Workday = StoredRecord &
  Pick<EmployeeToday, 'systemActivitySummary'> & {
    employeeId: string;
    dateKey: string;
    state: WorkdayState;
    startTime: string;
    /** The place is not kept: it was judged at the press. */
    checkedInAt?: string;
    checkedOutAt?: string;
    dailyReport?: DailyReport;
  };

/**
 * The extra note is stored with the report but left out of the reply to the employee.
 */
type DailyReport = NonNullable<EmployeeToday['dailyReport']> & { extraNote?: string };

/**
 * The date key names the day on which the task is to be done. It moves on when a returned task is
 * taken over into a new day, while the id keeps the first date.
 */
type TaskRecord = EmployeeTask & { employeeId: string; dateKey: string };

/** The fields of a role's report, under the name of the role. */
type ReportTemplate = StoredRecord & { fields: EmployeeReportField[] };

/**
 * What a control call may set. The employee's own requests lead from READY_TO_START to WORKING to
 * CLOSED; a day of leave is created as OFF_DAY.
 */
const STATES: WorkdayState[] = [
  'OFF_DAY',
  'BEFORE_START',
  'READY_TO_START',
  'WORKING',
  'READY_TO_CHECK_OUT',
  'CLOSED',
];
const USUAL_START = '08:00';
/** From its start on. The usual day ends at four in the morning: whoever comes early begins a new one. */
const LONGEST_WORKDAY_MS = 20 * 3600_000;
/** A phone indoors may err by as much without anybody cheating. */
const FORGIVEN_METERS = 100;

export const work: Area = {
  install(service) {
    const { rest, control } = service;

    // Asks the records directly, so somebody who is no employee gets false here and not the
    // refusal that the other calls give.
    rest('GET', '/hr/me/status', { access: 'user' }, ({ account }) => ({
      active: employeesOf(service).get(account.id)?.active === true,
    }));

    rest('GET', '/hr/me/today', { access: 'user' }, (call) => todayFor(service, employeeOf(service, call)));

    rest('POST', '/hr/me/check-in', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      // Judged before anything else: a press with a mocked location is refused even when the day
      // is already open.
      const location = locationFrom(call.body);
      const day = workdayOf(service, employee);
      // The answer to the first press may have been lost.
      if (isOpen(day)) return {};
      if (day.state !== 'READY_TO_START') throw new Refusal(409, 'NOT_READY_TO_START', NOT_READY);
      requireAtWorkPlace(employee, location);
      // The current day is not open at this point, so a running day found here is an older one
      // that has outlasted its 20 hours. It is closed without a check-out time, and before the new
      // day starts, so that the employee has one open day at a time.
      const forgotten = runningDayOf(service, employee);
      if (forgotten) workdaysOf(service).patch(forgotten.id, { state: 'CLOSED' });
      workdaysOf(service).patch(day.id, { state: 'WORKING', checkedInAt: service.clock.iso() });
      return {};
    });

    rest('POST', '/hr/me/check-out', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      // Called for its checks alone: the location must be complete and not mocked, but the
      // distance to the work place is not judged when leaving.
      locationFrom(call.body);
      // The running day comes first, even past its 20 hours, so a late check-out ends the day that
      // was worked. With none running, the current day may be the one just closed, which lets a
      // repeat be recognised.
      const day = runningDayOf(service, employee) ?? workdayOf(service, employee);
      // Built before the state is looked at, because the comparison below needs it. A faulty
      // report is therefore refused as such even on a closed day.
      const dailyReport = reportFrom(service, employee, day, recordIn(call.body, 'report'));
      if (day.state === 'CLOSED' && isDeepStrictEqual(day.dailyReport, dailyReport)) return {};
      requireOpen(day);
      const checkedOutAt = service.clock.iso();
      workdaysOf(service).patch(day.id, { state: 'CLOSED', checkedOutAt, dailyReport });
      return {};
    });

    rest('POST', '/hr/me/daily-report', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      const day = runningDayOf(service, employee) ?? workdayOf(service, employee);
      requireOpen(day);
      // Saves the report and leaves the day open. A later check-out puts its own report in its
      // place.
      workdaysOf(service).patch(day.id, { dailyReport: reportFrom(service, employee, day, call.body) });
      return {};
    });

    rest('PATCH', '/hr/me/tasks/:taskId', { access: 'user' }, (call) => {
      const employee = employeeOf(service, call);
      // The state of the day that the employee is in decides whether the task may change, past
      // midnight too.
      const day = workdayOf(service, employee);
      updateTask(service, day, taskOf(service, employee.id, call.params.taskId), call.body);
      return {};
    });

    rest('GET', '/hr/me/performance', { access: 'user' }, (call) => ({
      score: scoreOf(service, employeeOf(service, call).id, call.query.days),
    }));

    rest('GET', '/hr/me/team', { access: 'user' }, (call) => {
      const supervisor = employeeOf(service, call);
      return {
        team: teamOf(service, supervisor).map(({ id, jobTitle }) => ({
          employee: { userId: id, displayName: accountsOf(service.store).get(id)?.fullName, jobTitle },
          performance: { score: scoreOf(service, id, call.query.days) },
        })),
      };
    });

    rest('GET', '/hr/me/team/:userId/today', { access: 'user' }, (call) => ({
      tasks: todayFor(service, directReportOf(service, call)).tasks,
    }));

    // A supervisor calls it as an employee, without the administrators' panel.
    rest('POST', '/hr/admin/tasks/:userId/:taskId/review', { access: 'user' }, (call) => {
      const directReport = directReportOf(service, call);
      review(service, taskOf(service, directReport.id, call.params.taskId), call.body);
      return {};
    });

    // Plays the employer, who sets days and places.
    control('POST', '/work/:userId', ({ params, body }) => {
      const employee = employeesOf(service).get(params.userId ?? '');
      if (!employee) throw new Refusal(404, 'NOT_FOUND', `"${params.userId}" is no employee.`);
      // Only the fields that are sent change anything. A null work place removes it, after which
      // the employee can check in anywhere.
      if ('workPlace' in body) {
        const workPlace = body.workPlace === null ? undefined : placeFrom(recordIn(body, 'workPlace'));
        employeesOf(service).patch(employee.id, { workPlace });
      }
      const day = workdayOf(service, employee);
      return workdaysOf(service).patch(day.id, {
        ...('state' in body && { state: choice(body, 'state', STATES) }),
        ...('startTime' in body && { startTime: text(body, 'startTime', 20) }),
        ...('recorded' in body && { systemActivitySummary: activityFrom(body.recorded) }),
      });
    });
  },
};

/**
 * Everything the employee's screen needs for the current day. Tasks are matched by building the
 * day's id from their employee and date, and those two fields are then dropped from the reply.
 */
function todayFor(service: Service, employee: Employee) {
  const { id, state, startTime, dailyReport, systemActivitySummary } = workdayOf(service, employee);
  return {
    workday: {
      state,
      startTime,
      canCheckIn: state === 'READY_TO_START',
      canCheckOut: isOpen({ state }),
    },
    tasks: tasksOf(service)
      .filter((task) => `${task.employeeId}_${task.dateKey}` === id)
      .map(({ employeeId: _employee, dateKey: _day, ...task }) => task),
    reportTemplate: templateOf(service, employee),
    dailyReport: dailyReport && {
      metrics: dailyReport.metrics,
      templateSnapshot: dailyReport.templateSnapshot,
    },
    systemActivitySummary,
  };
}

/** The day that the employee is in: one that was worked goes on past midnight, also once it was checked out of. */
function workdayOf(service: Service, employee: Employee): Workday {
  const dayOf = (dateKey: string) => workdaysOf(service).get(`${employee.id}_${dateKey}`);
  // Needed for a day that was closed after midnight or the evening before: it has no running
  // record any more, but must still hold back the new day until its time is up.
  const yesterday = dayOf(dayKey(service, -1));
  const worked = runningDayOf(service, employee) ?? (yesterday?.state === 'CLOSED' ? yesterday : undefined);
  // With a start at 08:00 on Monday, the limit is 04:00 on Tuesday. At 01:00 Monday's record is
  // returned; at 04:00 sharp the comparison fails and Tuesday's record is used.
  if (worked && startOf(worked) + LONGEST_WORKDAY_MS > service.clock.now()) return worked;
  const today = dayKey(service);
  return dayOf(today) ?? openDay(service, employee, today);
}

/** It can be checked out of until the employee has checked in anew. */
const runningDayOf = (service: Service, { id }: Employee) =>
  workdaysOf(service).find((day) => day.employeeId === id && isOpen(day));

/**
 * The start time must read as hours and minutes, such as 08:00, since the seconds and Tanzania's
 * fixed offset are put behind it.
 */
const startOf = ({ dateKey, startTime }: Workday) => Date.parse(`${dateKey}T${startTime}:00+03:00`);

/**
 * A new day brings its usual tasks, and those that were returned after the last one had ended. On leave it brings
 * nothing.
 */
export function openDay(service: Service, { id: employeeId, routine }: Employee, dateKey: string): Workday {
  const day = { id: `${employeeId}_${dateKey}`, employeeId, dateKey, startTime: USUAL_START };
  // Leaves before any task is touched, so returned tasks keep waiting and come along on the first
  // day after the leave.
  if (isOnLeave(service, employeeId, dateKey)) return workdaysOf(service).put({ ...day, state: 'OFF_DAY' });
  const returned = tasksOf(service).filter(
    (task) => task.employeeId === employeeId && task.reviewStatus === 'REWORK',
  );
  // Moved, not copied: the task keeps its id, note and revision, so a supervisor's next verdict
  // still fits it.
  for (const { id } of returned) tasksOf(service).patch(id, { dateKey });
  routine.forEach((task, position) =>
    tasksOf(service).put({
      ...task,
      id: `${employeeId}_${dateKey}_${position + 1}`,
      employeeId,
      dateKey,
      status: 'TODO',
      note: '',
      reviewStatus: 'UNREVIEWED',
      qualityRevision: 0,
    }),
  );
  // Stored after the tasks. Once this record exists the day is not opened again, so the usual
  // tasks are created a single time.
  return workdaysOf(service).put({ ...day, state: 'READY_TO_START' });
}

/**
 * Works out the task as it would become, lets an exact repeat pass without effect, and only then
 * asks whether the day and the task still allow a change.
 */
function updateTask(service: Service, day: Workday, task: TaskRecord, body: Body): void {
  const status = choice(body, 'status', ['TODO', 'IN_PROGRESS', 'DONE']);
  // A missing quantity and null both mean that none was given, and the earlier one stays. Zero is
  // a quantity.
  const counted = body.actualQuantity !== undefined && body.actualQuantity !== null;
  const actualQuantity = counted ? number(body, 'actualQuantity', { min: 0 }) : task.actualQuantity;
  const note = optionalText(body, 'note');
  // This always has the key actualQuantity, even when its value is undefined. The strict
  // comparison below tells such a key from a missing one, which is why the stored task is given
  // the key as well.
  const changed = { ...task, status, actualQuantity, note };
  // Sent again after a lost answer: what the supervisor has said since then stays.
  if (isDeepStrictEqual(changed, { ...task, actualQuantity: task.actualQuantity })) return;
  // Stands after the check for repeats, so an update that was sent again still succeeds when the
  // day has been closed since.
  requireOpen(day);
  // An employee cannot take back a finished task; only a return by the supervisor reopens it.
  // While it is not yet accepted, a correction such as 38 to 40 is possible if the status stays
  // DONE.
  if (task.reviewStatus === 'ACCEPTED' || (task.status === 'DONE' && status !== 'DONE')) {
    throw new Refusal(409, 'TASK_COMPLETED', TASK_COMPLETED);
  }
  // A task that expects nothing, or zero, can be finished without a number.
  if (status === 'DONE' && (task.expectedQuantity ?? 0) > 0 && typeof actualQuantity !== 'number') {
    throw new Refusal(400, 'QUANTITY_MISSING', QUANTITY_MISSING);
  }
  // Finishing asks for a new verdict. Until then a returned task keeps its REWORK mark, also while
  // it is being worked on.
  const reviewStatus = status === 'DONE' ? 'UNREVIEWED' : task.reviewStatus;
  tasksOf(service).put({ ...changed, reviewStatus });
}

function review(service: Service, task: TaskRecord, body: Body): void {
  const verdict = choice(body, 'reviewStatus', ['ACCEPTED', 'REWORK']);
  // The revision on the supervisor's screen. If a return has raised it from 0 to 1, a repeat of
  // that return still says 0, which is 1 - 1, and passes without effect. Acceptance does not raise
  // it, so there the repeat names the current number.
  const seen = number(body, 'expectedQualityRevision', { min: 0, whole: true });
  const revision = task.qualityRevision ?? 0;
  // The answer to the first press may have been lost. A return has raised the revision itself.
  if (task.reviewStatus === verdict && seen === (verdict === 'REWORK' ? revision - 1 : revision)) return;
  // Only finished work can be judged, and only in the revision that was seen. An accepted task
  // still meets both conditions, so it can be returned later.
  if (task.status !== 'DONE' || seen !== revision) throw new Refusal(409, 'TASK_CHANGED', TASK_CHANGED);
  // A return also reopens the task and raises the revision, which makes verdicts from older
  // screens fail.
  tasksOf(service).patch(task.id, {
    reviewStatus: verdict,
    ...(verdict === 'REWORK' && { status: 'IN_PROGRESS', qualityRevision: revision + 1 }),
  });
}

/** How many of a hundred reviewed tasks were accepted in the last days; null when none was reviewed. */
function scoreOf(service: Service, employeeId: string, days = '7'): number | null {
  // Today counts as one of the days: for 7 the first is six days back. Text that is no number, and
  // 0, give 7; negative numbers give 1 and large ones 366. Date keys can be compared as text
  // because they run from year to day.
  const first = dayKey(service, 1 - Math.min(366, Math.max(1, Math.round(Number(days)) || 7)));
  const reviewed = tasksOf(service).filter(
    (task) => task.employeeId === employeeId && task.dateKey >= first && task.reviewStatus !== 'UNREVIEWED',
  );
  const accepted = reviewed.filter(({ reviewStatus }) => reviewStatus === 'ACCEPTED');
  // Two accepted out of three reviewed give 67. Without the check, no reviews would mean dividing
  // zero by zero.
  return reviewed.length ? Math.round((100 * accepted.length) / reviewed.length) : null;
}

/** What the employee hands in: what the system has recorded needs no fields, everything else those of the role. */
function reportFrom(service: Service, employee: Employee, day: Workday, report: Body): DailyReport {
  const extraNote = optionalText(report, 'extraNote');
  const note = extraNote ? { extraNote } : {};
  // Metrics that were sent are ignored in this case; only the extra note is taken from the report.
  if (day.systemActivitySummary?.total) return { metrics: {}, templateSnapshot: [], ...note };
  const template = templateOf(service, employee);
  // An empty template would let a report without any content pass, so the day cannot be reported
  // on until the role has fields.
  if (!template.length) throw new Refusal(409, 'REPORT_NOT_CONFIGURED', NO_TEMPLATE);
  const given = recordIn(report, 'metrics');
  const metrics: ReportMetrics = {};
  // Goes by the template and not by what was sent, so unknown fields are dropped. A missing
  // optional field is skipped; null counts as sent and must pass the check of its type.
  for (const { id, type, required } of template) {
    if (given[id] === undefined && !required) continue;
    metrics[id] = type === 'NUMBER' ? number(given, id, { min: 0 }) : text(given, id);
  }
  return { metrics, templateSnapshot: template, ...note };
}

/**
 * Reads the whole location before judging it, so an incomplete one is refused as faulty input and
 * not as mocked.
 */
function locationFrom(body: Body): LocationEvidence {
  const location = recordIn(body, 'location');
  const evidence = {
    latitude: number(location, 'latitude', { min: -90, max: 90 }),
    longitude: number(location, 'longitude', { min: -180, max: 180 }),
    accuracyMeters: number(location, 'accuracyMeters', { min: 0 }),
    mocked: flag(location, 'mocked'),
  };
  if (evidence.mocked) throw new Refusal(403, 'LOCATION_MOCKED', MOCKED);
  return evidence;
}

function requireAtWorkPlace({ workPlace }: Employee, location: LocationEvidence): void {
  // An employee without a fixed place may check in from anywhere.
  if (!workPlace) return;
  // The doubt counts in the employee's favour, up to 100 metres. With a radius of 150 and an
  // accuracy of 300, somebody 240 metres away counts as 140 and is let in; at 260 it is 160 and
  // too far.
  const distance = metersBetween(workPlace, location) - Math.min(location.accuracyMeters, FORGIVEN_METERS);
  if (distance > workPlace.radiusMeters) throw new Refusal(403, 'NOT_AT_WORK_PLACE', FAR_AWAY);
}

type Point = { latitude: number; longitude: number };

/** Over the few kilometres that matter here the earth is flat. */
function metersBetween(a: Point, b: Point): number {
  const metersPerDegree = 111_320;
  const north = (a.latitude - b.latitude) * metersPerDegree;
  // Degrees of longitude get narrower away from the equator, hence the cosine. At 6.8 degrees
  // south one is about 110.5 kilometres, against 111.3 for latitude.
  const east = (a.longitude - b.longitude) * metersPerDegree * Math.cos((a.latitude * Math.PI) / 180);
  return Math.hypot(north, east);
}

const isOpen = ({ state }: Pick<Workday, 'state'>) => state === 'WORKING' || state === 'READY_TO_CHECK_OUT';

/**
 * Tells apart a day that is over from one that has not begun, since the employee has to do
 * something different in each case.
 */
function requireOpen(day: Workday): void {
  if (isOpen(day)) return;
  if (day.state === 'CLOSED') throw new Refusal(409, 'DAY_CLOSED', DAY_CLOSED);
  throw new Refusal(409, 'NOT_CHECKED_IN', NOT_CHECKED_IN);
}

/**
 * Direct reports only, and only active ones: the team of a team member does not belong to it.
 */
const teamOf = (service: Service, supervisor: Employee) =>
  employeesOf(service).filter(({ active, supervisorId }) => active && supervisorId === supervisor.id);

/**
 * The gate for what a supervisor sees or judges. An unknown id gets the same answer as an employee
 * of somebody else.
 */
function directReportOf(service: Service, call: Call<'user'>): Employee {
  const team = teamOf(service, employeeOf(service, call));
  const directReport = team.find(({ id }) => id === call.params.userId);
  if (!directReport) throw new Refusal(404, 'NOT_IN_YOUR_TEAM', NOT_IN_TEAM);
  return directReport;
}

function taskOf(service: Service, employeeId: string, taskId = ''): TaskRecord {
  const task = tasksOf(service).get(taskId);
  // A task that does not exist has no employee either, so this one comparison covers both cases,
  // and the answer does not tell which it was.
  if (task?.employeeId !== employeeId) throw new Refusal(404, 'TASK_NOT_FOUND', NO_TASK);
  return task;
}

/**
 * A role without a template gives an empty list, which the screen can show but a report is refused
 * for.
 */
const templateOf = (service: Service, { role }: Employee) =>
  reportTemplatesOf(service).get(role)?.fields ?? [];

function recordIn(body: Body, name: string): Body {
  const value = body[name];
  // Arrays are objects to typeof, so they are ruled out by name.
  if (value && typeof value === 'object' && !Array.isArray(value)) return value as Body;
  throw new Refusal(400, 'INVALID_REQUEST', `"${name}" is missing.`, { field: name });
}

const placeFrom = (place: Body) => ({
  latitude: number(place, 'latitude', { min: -90, max: 90 }),
  longitude: number(place, 'longitude', { min: -180, max: 180 }),
  radiusMeters: number(place, 'radiusMeters', { min: 1 }),
});

function activityFrom(lines: unknown): Workday['systemActivitySummary'] {
  if (!Array.isArray(lines)) throw new Refusal(400, 'INVALID_CONTROL', '"recorded" must be a list of texts.');
  // The total is counted from the lines. An empty list gives 0, and the employee then has to fill
  // in the fields of the role again.
  return { total: lines.length, lines: lines.map(String) };
}

export const workdaysOf = ({ store }: Service) => store.collection<Workday>('workdays');
export const tasksOf = ({ store }: Service) => store.collection<TaskRecord>('work_tasks');
export const reportTemplatesOf = ({ store }: Service) => store.collection<ReportTemplate>('report_templates');

/**
 * The texts from here on go out with a refusal, each in Swahili, English and French. Programs go
 * by the code beside them, so the wording can change freely, but a new text needs the three
 * languages.
 */
const NOT_READY = {
  sw: 'Huwezi kuanza kazi kwa sasa.',
  en: 'You cannot start work now.',
  fr: 'Vous ne pouvez pas commencer le travail maintenant.',
};

const MOCKED = {
  sw: 'Simu yako inatuma eneo lisilo la kweli. Zima app ya "mock location", kisha jaribu tena.',
  en: 'Your phone sends a place that is not real. Turn off the mock location app, then try again.',
  fr: 'Votre téléphone envoie une position fictive. Désactivez l’application de localisation fictive, puis réessayez.',
};

const FAR_AWAY = {
  sw: 'Uko mbali na eneo lako la kazi. Fika eneo la kazi, kisha jaribu tena.',
  en: 'You are far from your place of work. Go there, then try again.',
  fr: 'Vous êtes loin de votre lieu de travail. Rendez-vous sur place, puis réessayez.',
};

const NOT_CHECKED_IN = {
  sw: 'Anza kazi kwanza.',
  en: 'Start work first.',
  fr: 'Commencez d’abord le travail.',
};

const DAY_CLOSED = {
  sw: 'Siku ya leo imeshafungwa. Ripoti iliyopokelewa iko kwenye RIPOTI.',
  en: 'Today is closed already. The report that arrived stands under REPORT.',
  fr: 'La journée est déjà clôturée. Le rapport reçu se trouve sous RAPPORT.',
};

const NO_TASK = {
  sw: 'Kazi hii haijapatikana.',
  en: 'This task was not found.',
  fr: 'Cette tâche est introuvable.',
};

const TASK_COMPLETED = {
  sw: 'Kazi hii imeshakamilika.',
  en: 'This task is completed already.',
  fr: 'Cette tâche est déjà terminée.',
};

const QUANTITY_MISSING = {
  sw: 'Weka idadi iliyokamilika kabla ya kumaliza kazi.',
  en: 'Enter the completed quantity before finishing the task.',
  fr: 'Saisissez la quantité réalisée avant de terminer la tâche.',
};

/**
 * Stands for two cases: the revision is no longer the one that was seen, or the task is not
 * finished at the moment.
 */
const TASK_CHANGED = {
  sw: 'Kazi hii imebadilika tangu ulipoiona. Iangalie tena, kisha amua.',
  en: 'This task has changed since you saw it. Look at it again, then decide.',
  fr: 'Cette tâche a changé depuis que vous l’avez vue. Regardez-la à nouveau, puis décidez.',
};

const NOT_IN_TEAM = {
  sw: 'Mfanyakazi huyu hayuko kwenye timu yako.',
  en: 'This person is not in your team.',
  fr: 'Cette personne ne fait pas partie de votre équipe.',
};

const NO_TEMPLATE = {
  sw: 'Admin bado hajaweka ripoti ya role yako.',
  en: 'Admin has not configured your role report yet.',
  fr: 'L’administrateur n’a pas encore configuré le rapport de votre rôle.',
};
