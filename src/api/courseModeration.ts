import { apiRequest } from './core/client';
import { withQuery, type Joined } from './core/paging';
import type { CourseLearningContent, CourseModule } from './courses';
import { stepUpHeader } from './securityEnvironment';

/** A course as administrators see it in their list. Amounts are whole TZS. */
export type AdminCourseListItem = {
  id: string;
  title: string;
  creatorName: string;
  shopName: string;
  categoryId: string;
  categoryName?: string;
  moduleCount: number;
  lessonCount: number;
  price: number;
  /** "REMOVED" for one that is gone for good. */
  status: string;
  /** "SUSPENDED", "QUARANTINED" or "REMOVED"; absent while nothing is held against the course. */
  moderationStatus?: string;
  moderationReason?: string;
  policyReason?: string;
};

type CourseComplaint = {
  id: string;
  reason?: string;
  caseType: string;
  transactionId: string;
  openedByRole: string;
  status: string;
  description?: string;
};

export type CourseModerationReview = {
  course: AdminCourseListItem & {
    /** How much of the course the automatic scan has seen. */
    moderationAiCoverage?: string;
    moderationAiFramesSampled?: number;
    moderationAiCategories?: string[];
  };
  reviewContext: ReviewContext;
  relatedTransactions: { count: number; complaints: CourseComplaint[] };
  modules: CourseModule[];
};

/** What a lesson gives to read and to answer. */
export type CourseLessonReview = Pick<CourseLearningContent, 'notes' | 'resources' | 'quiz'>;

export type CourseModerationAction = 'CLEAR' | 'RESTORE' | 'SUSPEND' | 'QUARANTINE' | 'REMOVE';

/** Why an administrator looks into a course: goes with every reading, into the audit log. */
export type ReviewContext = { reason?: string; complaintId?: string | null };

const PAGE = 50;

const pathOf = <Segments extends string[]>(...segments: Segments) =>
  `/courses/admin/${segments.map(encodeURIComponent).join('/')}` as Joined<'/courses/admin', Segments>;
const post = <Path extends string>(path: Path, body: object, headers?: Record<string, string>) =>
  apiRequest(path, { method: 'POST', body: JSON.stringify(body), headers });

export const adminListCourses = ({ limit, cursor }: { limit?: number; cursor?: string | null } = {}) =>
  apiRequest(withQuery('/courses/admin', { limit: limit || PAGE, cursor }));

export const adminGetCourseModerationReview = (
  courseId: string,
  { reason, complaintId }: ReviewContext = {},
) => apiRequest(withQuery(pathOf(courseId, 'review'), { reason, complaintId }));

export const adminGetCourseLessonLearningContent = (
  courseId: string,
  lessonId: string,
  { reason, complaintId }: ReviewContext = {},
) => apiRequest(withQuery(pathOf(courseId, 'lessons', lessonId, 'learning'), { reason, complaintId }));

export const adminIssueCourseModerationPlayback = (
  courseId: string,
  lessonId: string,
  context: ReviewContext = {},
) => post(pathOf(courseId, 'lessons', lessonId, 'playback'), context);

/** The address of a document, good for a short while. */
export const adminGetCourseLessonResourceDownload = (
  courseId: string,
  lessonId: string,
  resourceId: string,
  context: ReviewContext = {},
) => post(pathOf(courseId, 'lessons', lessonId, 'resources', resourceId, 'download'), context);

/** The step-up token comes from `verifySecurityMfa`; it is left out where no code was typed. */
export const adminSetCourseModeration = (
  courseId: string,
  action: CourseModerationAction,
  reason: string,
  complaintId?: string | null,
  stepUpToken?: string,
) =>
  post(
    pathOf(courseId, action.toLowerCase()),
    { reason, ...(complaintId && { complaintId }) },
    stepUpToken ? stepUpHeader(stepUpToken) : undefined,
  );

/** Takes a published course back to a draft of its tutor. No screen asks for it: they suspend a course. */
export async function adminUnpublishCourse(courseId: string, reason: string, stepUpToken?: string) {
  await post(pathOf(courseId, 'unpublish'), { reason }, stepUpToken ? stepUpHeader(stepUpToken) : undefined);
}

/** The course as it is at this moment, for whoever looks into it without a case. No screen does. */
export const adminGetCourseReview = (courseId: string) =>
  apiRequest(pathOf(courseId, 'review'), { cache: 'no-store' });

/** A lesson's video, for whoever watches it without a case. No screen does. */
export const adminIssueCoursePlayback = (courseId: string, lessonId: string) =>
  apiRequest(pathOf(courseId, 'lessons', lessonId, 'playback'), { method: 'POST' });

/** Puts the course into the queue of the automatic scan. */
export const adminRequestCourseModerationAiScan = (courseId: string) =>
  post(pathOf(courseId, 'ai-rescan'), {});
