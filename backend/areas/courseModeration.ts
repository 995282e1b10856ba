/*
 * Registers the admin routes under /courses/admin: a paged list, a look into one course and its
 * lessons, a rescan request, and one POST route for each entry of DECISIONS. Reads find the record
 * through courseOf and shape it with rowOf, scanOf and complaintsAbout. Decisions run through
 * decide, which checks permission, ownership and reason, stores the changed record, hands over the
 * purchases of a removed course and then tells the tutor. A scan has no stored state besides its
 * request time and flags, so how far it has come is worked out from the clock at each reading.
 */
import type {
  AdminCourseListItem,
  CourseLessonReview,
  CourseModerationAction,
  CourseModerationReview,
} from '@/api/courseModeration';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission } from '@/rules/routeGroups';
import { noteAdminAct } from '../core/auditLog';
import { text } from '../core/body';
import { Refusal } from '../core/refusal';
import { permissionDenied } from '../core/rest';
import type { Area, Call, Service } from '../core/service';
import type { Words } from '../core/words';
import { purchasesOf } from '../shared/courses/coursePurchases';
import { coursesOf, lessonsOf, type CourseRecord } from '../shared/courses/courseRecords';
import { noSuchCourse } from '../shared/courses/courseStanding';
import { modulesOf, summaryOf } from '../shared/courses/courseSummaries';
import { contentOf, documentAddress, lessonIn, videoAddress } from '../shared/courses/lessons';
import { pageOf } from '../shared/paging';
import { refuseOwnMatter } from '../shared/people/accounts';
import { shopsOf } from '../shared/shops/shopRecords';
import { requireStepUp } from '../shared/people/stepUp';
import { disputesOf } from '../shared/transactions/disputeRecords';
import { disputeRemoved } from '../shared/transactions/protection';

/**
 * The gate in front of each route here; a decision asks for its own permission on top of it, in
 * decide.
 */
const ADMIN = { access: 'admin', permission: 'courses.review' } as const;

/**
 * The lowercase name is also the last part of the route. DECISIONS is keyed by this type, so an
 * action added to CourseModerationAction does not compile until it has a decision.
 */
type Act = Lowercase<CourseModerationAction> | 'unpublish';

/**
 * What change returns is spread over the stored record: a key set to undefined clears its field, a
 * key left out keeps its value.
 */
type Decision = {
  permission: AdminPermission;
  /** Takes the authenticator code, too. */
  stepUp?: boolean;
  /** Says that nothing is wrong: whoever says so of a course that is held has not seen why. */
  findsNothing?: boolean;
  /** What it makes of the course. */
  change: (reason: string) => Partial<CourseRecord>;
  /** What the tutor hears. */
  title: Words;
};

/** How long the automatic scan of a course takes. */
const SCAN_MS = 60_000;
/**
 * 24 seconds of video count as 12 frames and 25 seconds as 13, because scanOf rounds up.
 */
const SECONDS_A_FRAME = 2;

/** Administrators look into courses as learners would, and keep from the market what should not be there. */
export const courseModeration: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/courses/admin', ADMIN, ({ query }) => {
      // Only the courses of the asked page go through rowOf, so shops are not looked up for the
      // whole market.
      const { items, pagination } = pageOf(coursesOf(service).all(), { ...query, limit: query.limit ?? 50 });
      return { courses: items.map((course) => rowOf(service, course)), pagination };
    });

    rest('GET', '/courses/admin/:id/review', ADMIN, (call): CourseModerationReview => {
      const course = courseOf(service, call);
      const { reason, complaintId } = call.query;
      // Stands after the lookup, so an unknown course is refused without an entry in the log.
      noteAdminAct(service, call, 'COURSES_REVIEW', reason);
      return {
        course: { ...rowOf(service, course), ...scanOf(service, course) },
        reviewContext: { reason, complaintId },
        relatedTransactions: complaintsAbout(service, course),
        modules: modulesOf(course.modules),
      };
    });

    rest('GET', '/courses/admin/:id/lessons/:lesson/learning', ADMIN, (call): CourseLessonReview => {
      const lesson = lessonIn(courseOf(service, call), call.params.lesson);
      noteAdminAct(service, call, 'COURSES_LESSONS_LEARNING', call.query.reason);
      return contentOf(lesson);
    });

    rest('POST', '/courses/admin/:id/lessons/:lesson/playback', ADMIN, (call) => {
      const lesson = lessonIn(courseOf(service, call), call.params.lesson);
      // No learner's progress is read here, so the film starts from the beginning each time.
      return { url: videoAddress(service, lesson), lessonId: lesson.id, resumePositionSeconds: 0 };
    });

    rest('POST', '/courses/admin/:id/lessons/:lesson/resources/:resource/download', ADMIN, (call) => {
      const lesson = lessonIn(courseOf(service, call), call.params.lesson);
      return { url: documentAddress(service, lesson, call.params.resource) };
    });

    rest('POST', '/courses/admin/:id/ai-rescan', ADMIN, (call) => {
      const { id, aiScan } = courseOf(service, call);
      const requestedAt = service.clock.iso();
      // The former flags are carried along with the new time, so asking again does not lose what
      // was found. Until SCAN_MS has passed, scanOf answers QUEUED and leaves them out.
      coursesOf(service).patch(id, { aiScan: { flags: aiScan?.flags ?? [], requestedAt } });
    });

    // Gives paths such as /courses/admin/:id/suspend. DECISIONS stands further down as a const, so
    // install may run only once the module has been loaded to its end.
    for (const [act, decision] of Object.entries(DECISIONS)) {
      rest('POST', `/courses/admin/:id/${act}`, ADMIN, (call) => decide(service, call, decision));
    }
  },
};

/**
 * The refusals all stand before the put, so a refused decision leaves the record untouched.
 * Storing comes before the purchases and the notification, which only a real change of state
 * reaches.
 */
function decide(service: Service, call: Call<'admin'>, decision: Decision) {
  const { permission, stepUp, findsNothing, change, title } = decision;
  if (!hasAdminPermission(call.account, permission)) throw permissionDenied();
  const course = courseOf(service, call);
  refuseOwnMatter(call.account, course.creatorId);
  const reason = text(call.body, 'reason', 500);
  // Asked for even where change ignores it, as release does, because the tutor reads it in the
  // notification.
  if (reason.length < SHORTEST_REASON.courses) throw new Refusal(400, 'REASON_REQUIRED', SAY_WHY);
  if (stepUp) requireStepUp(service, call);

  const changed = { ...course, ...change(reason) };
  // Reasons are left out of the comparison. Suspending a SUSPENDED course with another reason
  // gives true, while quarantining it gives false, as moderationStatus differs.
  const decidedBefore =
    changed.status === course.status && changed.moderationStatus === course.moderationStatus;
  // Removal is final. On a removed course, restore would change moderationStatus and unpublish
  // would change status, so both are refused; removing it again changes neither and may pass to
  // replace the reason.
  if (course.status === 'REMOVED' && !decidedBefore) throw new Refusal(409, 'COURSE_REMOVED', REMOVED);
  // This is what sets clear apart from restore: restore lifts a hold knowingly, clear must not
  // lift one by accident.
  if (findsNothing && course.moderationStatus) throw new Refusal(409, 'COURSE_HELD', HELD_MEANWHILE);
  // True only when a hold ends. Spreading a falsy value adds nothing, so the other decisions keep
  // the watchableSince that was there.
  const isBack = course.moderationStatus && !changed.moderationStatus;
  // Stored also when the state was decided before, since the reason may be a new one.
  coursesOf(service).put({ ...changed, ...(isBack && { watchableSince: service.clock.iso() }) });
  // Asked again because the answer was lost, or only for another reason: the tutor knows.
  if (decidedBefore) return;
  // A repeated removal has returned above, so the purchases are handed over only the first time.
  if (changed.status === 'REMOVED') disputeRemoved(service, purchasesOf(service, course.id), reason);
  service.notify(course.creatorId, {
    type: 'course_moderated',
    title,
    message: `${course.title}: ${reason}`,
    productId: course.id,
  });
}

function courseOf(service: Service, { params }: Call<'admin'>): CourseRecord {
  const course = coursesOf(service).get(params.id ?? '');
  if (!course) throw noSuchCourse();
  return course;
}

/**
 * A shop that is not found leaves the name empty instead of failing the whole list.
 */
function rowOf(service: Service, course: CourseRecord): AdminCourseListItem {
  const { status, moderationStatus, moderationReason, policyReason, shopId = '' } = course;
  return {
    ...summaryOf(service, course),
    shopName: shopsOf(service).get(shopId)?.name ?? '',
    status,
    moderationStatus,
    moderationReason,
    policyReason,
  };
}

/**
 * Gives nothing for a course without a scan request, QUEUED while the scan counts as running, and
 * the result after that.
 */
function scanOf({ clock }: Service, course: CourseRecord): Partial<CourseModerationReview['course']> {
  const { aiScan } = course;
  if (!aiScan) return {};
  // A scan requested at 12:00:00 is QUEUED up to 12:00:59.999 and has its result from 12:01:00 on.
  if (Date.parse(aiScan.requestedAt) + SCAN_MS > clock.now()) return { moderationAiCoverage: 'QUEUED' };
  const lessons = lessonsOf(course);
  // Only lessons with a READY video count as seen: with three of four ready the coverage is
  // PARTIAL. A READY video without a known length adds 0 seconds.
  const seen = lessons.filter(({ videoStatus }) => videoStatus === 'READY');
  const seconds = seen.reduce((sum, { videoDurationSeconds = 0 }) => sum + videoDurationSeconds, 0);
  return {
    moderationAiCoverage: seen.length === lessons.length ? 'FULL' : 'PARTIAL',
    moderationAiFramesSampled: Math.ceil(seconds / SECONDS_A_FRAME),
    moderationAiCategories: aiScan.flags,
  };
}

/** How often the course was paid for, and what its buyers complain of. */
function complaintsAbout(
  service: Service,
  { id }: CourseRecord,
): CourseModerationReview['relatedTransactions'] {
  // An order that was started but never paid is left out, both from the count and, through ids,
  // from the complaints.
  const purchases = purchasesOf(service, id).filter(({ paymentConfirmedAt }) => Boolean(paymentConfirmedAt));
  const ids = new Set(purchases.map((purchase) => purchase.id));
  return {
    count: purchases.length,
    complaints: disputesOf(service)
      .filter(({ transactionId }) => ids.has(transactionId))
      .map(({ id: complaintId, reason, caseType, transactionId, openedByRole, status, description }) => ({
        id: complaintId,
        reason,
        caseType,
        transactionId,
        openedByRole,
        status,
        description,
      })),
  };
}

/**
 * Built from the same constant that decide checks, so the number in the message cannot drift from
 * the rule.
 */
const SAY_WHY = {
  sw: `Andika sababu yenye angalau herufi ${SHORTEST_REASON.courses}.`,
  en: `Enter a reason with at least ${SHORTEST_REASON.courses} characters.`,
  fr: `Indiquez un motif d’au moins ${SHORTEST_REASON.courses} caractères.`,
};

const REMOVED = {
  sw: 'Course hii imeshaondolewa. Uamuzi huo hauwezi kubadilishwa.',
  en: 'This course has been removed already. That cannot be changed.',
  fr: 'Ce cours a déjà été supprimé. Cette décision est définitive.',
};

const HELD_MEANWHILE = {
  sw: 'Course hii imezuiwa tangu ulipoifungua. Soma sababu kwanza, kisha uamue.',
  en: 'This course has been put on hold since you opened it. Read why first, then decide.',
  fr: 'Ce cours a été bloqué depuis que vous l’avez ouvert. Lisez d’abord pourquoi, puis décidez.',
};

const BACK = {
  sw: 'Course yako haina tena zuio',
  en: 'Your course is no longer held back',
  fr: 'Votre cours n’est plus bloqué',
};

/**
 * Called first with the state and later, by decide, with the reason. It leaves status alone, so a
 * course released afterwards is again what it was before the hold.
 */
const hold =
  (moderationStatus: CourseRecord['moderationStatus']) =>
  (moderationReason: string): Partial<CourseRecord> => ({ moderationStatus, moderationReason });

/**
 * The keys must be present with undefined: decide spreads them over the record, and an omitted key
 * would leave the old hold in place. The status stays, so a course that was taken back to a draft
 * remains one.
 */
const release = (): Partial<CourseRecord> => ({
  moderationStatus: undefined,
  moderationReason: undefined,
  policyReason: undefined,
});

const DECISIONS: Record<Act, Decision> = {
  clear: { permission: 'courses.restore', findsNothing: true, change: release, title: BACK },
  restore: { permission: 'courses.restore', change: release, title: BACK },
  suspend: {
    permission: 'courses.suspend',
    change: hold('SUSPENDED'),
    title: {
      sw: 'Course yako imesitishwa',
      en: 'Your course has been suspended',
      fr: 'Votre cours a été suspendu',
    },
  },
  quarantine: {
    permission: 'courses.suspend',
    stepUp: true,
    change: hold('QUARANTINED'),
    title: {
      sw: 'Course yako imetengwa kwa usalama',
      en: 'Your course has been quarantined for safety',
      fr: 'Votre cours a été mis en quarantaine par sécurité',
    },
  },
  remove: {
    permission: 'courses.remove',
    stepUp: true,
    // Both fields are needed: decide recognises a removed course by status, while moderationStatus
    // carries the hold and its reason.
    change: (reason) => ({ ...hold('REMOVED')(reason), status: 'REMOVED' }),
    title: {
      sw: 'Course yako imeondolewa sokoni',
      en: 'Your course has been removed from the market',
      fr: 'Votre cours a été retiré du marché',
    },
  },
  unpublish: {
    permission: 'courses.suspend',
    // Sets no moderationStatus, so the course is not held; the reason goes to policyReason, which
    // release clears.
    change: (policyReason) => ({ status: 'DRAFT', policyReason }),
    title: {
      sw: 'Course yako imerudishwa kuwa rasimu',
      en: 'Your course has been taken back to a draft',
      fr: 'Votre cours est redevenu un brouillon',
    },
  },
};
