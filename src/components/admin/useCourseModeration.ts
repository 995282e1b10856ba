/*
 * Holds the reason and code typed for each course and turns them into moderation decisions or scan
 * requests. Both acts go through one run from useAction, under a label made of the course id and
 * the act, and both share the same way of telling a failure. A decision first trades a full code
 * for a step-up token, then sends, then empties what was typed, then reloads; a scan only asks and
 * reloads.
 */
import { useState } from 'react';

import { ApiError, isRefusal } from '@/api/core/client';
import { sendSurely } from '@/api/core/sendSurely';
import {
  adminGetCourseModerationReview,
  adminRequestCourseModerationAiScan,
  adminSetCourseModeration,
  type AdminCourseListItem,
  type CourseModerationAction,
} from '@/api/courseModeration';
import { verifySecurityMfa } from '@/api/securityEnvironment';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailureAs } from '@/hooks/tell';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';

export type TypedDecision = { reason: string; code: string };

const NOTHING: TypedDecision = { reason: '', code: '' };
/**
 * Only a code of exactly this many characters is sent for verification.
 */
const CODE_LENGTH = 6;

/** What is held against a course after each decision. */
const HELD: Record<CourseModerationAction, string> = {
  CLEAR: '',
  RESTORE: '',
  SUSPEND: 'SUSPENDED',
  QUARANTINE: 'QUARANTINED',
  REMOVE: 'REMOVED',
};

type Options = {
  complaintId?: string;
  /** Shows what has come of it. */
  reload: () => Promise<unknown>;
};

/** Decides on courses, one at a time. What was typed about one stays with it until it is decided. */
export function useCourseModeration({ complaintId, reload }: Options) {
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  const [typed, setTyped] = useState<Record<string, TypedDecision>>({});
  // A course nobody has typed about yields the shared empty decision, so callers can read both
  // fields without a check.
  const typedFor = (courseId: string) => typed[courseId] ?? NOTHING;
  // Merges into the newest state, so two changes in a row both survive. A change of only the code
  // keeps the reason of that course, and the entries of other courses stay as they are.
  const type = (courseId: string, change: Partial<TypedDecision>) =>
    setTyped((held) => ({ ...held, [courseId]: { ...(held[courseId] ?? NOTHING), ...change } }));

  const tellRefusal: FailureTeller = (error) => {
    // A colleague may have decided meanwhile.
    if (isRefusal(error)) void reload();
    return error instanceof ApiError && error.code === 'ADMIN_MFA_REQUIRED'
      ? tell('courseDesk.title', 'deep.a658677cbb75')
      : tellFailureAs(localizedCopy('courseDesk.title'), t('courses.common.error'))(error);
  };

  return {
    /** The course and what is being done to it: "keki SUSPEND". */
    busy,
    typedFor,
    type,
    decide: ({ id }: Pick<AdminCourseListItem, 'id'>, action: CourseModerationAction, reason: string) =>
      run(
        `${id} ${action}`,
        async () => {
          // Read from the entry of this course, while the reason comes in as an argument, so the
          // caller settles which reason is sent.
          const { code } = typedFor(id);
          // A code of five characters is not verified: the decision goes out without a token, and
          // a demand for one comes back as ADMIN_MFA_REQUIRED, which has its own message above.
          const stepUpToken = code.length === CODE_LENGTH ? await verifySecurityMfa(code) : undefined;
          await sendSurely(
            () => adminSetCourseModeration(id, action, reason, complaintId, stepUpToken).then(() => true),
            // The authenticator's code counts once, so the decision cannot simply be sent again.
            async () => {
              // Reads the course back to learn whether the decision took hold: after SUSPEND the
              // status must be SUSPENDED, after CLEAR or RESTORE an absent status counts as the
              // empty one.
              const { course } = await adminGetCourseModerationReview(id, { reason, complaintId });
              return (course.moderationStatus ?? '') === HELD[action];
            },
          );
          // Reached only once the sending has succeeded, so a failed decision keeps its reason and
          // code on the form. It stands before the reload, so a failing reload cannot leave a
          // decided course with its old text.
          type(id, NOTHING);
          await reload();
          return () =>
            action === 'REMOVE'
              ? showAlert(localizedCopy('courseDesk.title'), t('courses.admin.removed'))
              : tell('courseDesk.title', 'courseDesk.decided');
        },
        tellRefusal,
      ),
    scan: ({ id }: Pick<AdminCourseListItem, 'id'>) =>
      run(
        `${id} scan`,
        async () => {
          await adminRequestCourseModerationAiScan(id);
          await reload();
          return () => tell('courseDesk.title', 'courseDesk.scanAsked');
        },
        tellRefusal,
      ),
  };
}
