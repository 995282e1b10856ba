/*
 * Opens one course for moderation: its facts, the complaints about it, its lessons and the
 * decision form. The outer screen only reads the route and passes the course id and the context, a
 * reason with perhaps a complaint, to Review. Review makes the single reading that feeds every
 * card and keeps which lesson is chosen. Verdict gets the same reload, so the page can be read
 * afresh after a decision. What may be decided depends on the course's moderation status and on
 * the administrator's permissions.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import {
  adminGetCourseModerationReview,
  type CourseModerationAction,
  type CourseModerationReview,
  type ReviewContext,
} from '@/api/courseModeration';
import { formatCurrency } from '@/api/userCurrency';
import CourseDecisionForm, { DECISIONS } from '@/components/admin/CourseDecisionForm';
import CourseLessonReview from '@/components/admin/CourseLessonReview';
import DeskRecord from '@/components/admin/DeskRecord';
import { useCourseModeration } from '@/components/admin/useCourseModeration';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import LessonGroup from '@/components/courses/LessonGroup';
import LessonRow from '@/components/courses/LessonRow';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { durationText, lessonsInOrder } from '@/rules/courses';
import { hasAdminPermission } from '@/rules/routeGroups';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** One course as its learners meet it, what its buyers complain of, and the decision about it. */
export default function AdminCourseReviewScreen() {
  const { t } = useContentConfig();
  const params = useLocalSearchParams();
  const courseId = firstParam(params.courseId);
  // The reading needs a reason, so a route that brings none is given this general one.
  const reason = firstParam(params.reason) || 'POLICY_REVIEW';
  // An absent or empty parameter becomes null, which keeps "no complaint" to one form in the
  // context and in the query key.
  const complaintId = firstParam(params.complaintId) || null;
  // The key remounts Review for another course, so the lesson chosen in the previous one is
  // forgotten.
  if (courseId) return <Review key={courseId} courseId={courseId} context={{ reason, complaintId }} />;
  return (
    <Screen header={{ title: t('courses.admin.title'), fallbackHref: '/admin/shops/courses' }}>
      <EmptyList
        icon="🎓"
        title={localizedCopy('courseDesk.noCourse')}
        action={{
          title: localizedCopy('courseDesk.backToList'),
          onPress: () => instantReplace('/admin/shops/courses'),
        }}
      />
    </Screen>
  );
}

type ReviewProps = { courseId: string; context: ReviewContext };

/**
 * Holds the reading and the chosen lesson. A lesson row shows its length only when the video is
 * READY, with 0 seconds if the length is missing; otherwise it shows the video's status, or a note
 * that there is no video.
 */
function Review({ courseId, context }: ReviewProps) {
  const { t } = useContentConfig();
  // The context is in the key along with the course, so opening the same course over another
  // complaint counts as a different reading.
  const { data: review, ...reading } = useScreenQuery({
    queryKey: ['courseReview', courseId, context],
    queryFn: () => adminGetCourseModerationReview(courseId, context),
    // Each reading stands in the audit log.
    onReturn: 'stay',
  });
  // Only a failure behind a visible review is told here. When nothing has loaded, `review` is
  // undefined and LoadState receives the error.
  useToldFailure(review && reading.error, 'courseDesk.title', 'kit.loadFailed');
  // An id and not the lesson itself, so after a reload the choice points to the fresh data.
  const [chosenId, setChosenId] = useState('');
  const lessons = lessonsInOrder(review);
  // Falls back to the first lesson in order, both before any choice and when the chosen lesson is
  // gone after a reload. It is undefined while nothing has loaded or when the course has no
  // lessons, hence the checks with `lesson?.id` below.
  const lesson = lessons.find(({ id }) => id === chosenId) ?? lessons[0];
  return (
    <Screen
      header={{
        title: review?.course.title ?? t('courses.admin.title'),
        fallbackHref: '/admin/shops/courses',
      }}
      refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
    >
      {review ? (
        <>
          <CourseFacts review={review} context={context} />
          <Complaints related={review.relatedTransactions} />
          <Card>
            <Heading text={t('courses.player.contents')} />
            {review.modules.map((module) => (
              <LessonGroup key={module.id} title={module.title}>
                {module.lessons.map(({ id, title, isDemo, videoStatus, videoDurationSeconds = 0 }) => (
                  <LessonRow
                    key={id}
                    title={title}
                    icon={id === lesson?.id ? '▶' : '○'}
                    current={id === lesson?.id}
                    isDemo={isDemo}
                    duration={
                      videoStatus === 'READY'
                        ? durationText(videoDurationSeconds)
                        : videoStatus || localizedCopy('courseDesk.noVideo')
                    }
                    onPress={() => setChosenId(id)}
                  />
                ))}
              </LessonGroup>
            ))}
          </Card>
          {lesson ? (
            <CourseLessonReview key={lesson.id} courseId={courseId} lesson={lesson} context={context} />
          ) : null}
          <Verdict review={review} complaintId={context.complaintId ?? undefined} reload={reading.reload} />
        </>
      ) : (
        <LoadState {...reading} skeleton={<Skeleton shape="facts" count={4} />} />
      )}
    </Screen>
  );
}

/**
 * The subtitle is built from up to three lines: creator and shop, category, then counts and price.
 * Empty parts are filtered out before each join, so a course without a shop leaves no stray dot
 * and a missing creator and shop leave no blank line. An empty moderation status is shown as
 * CLEAR.
 */
function CourseFacts({
  review: { course, reviewContext },
  context,
}: { review: CourseModerationReview } & Pick<ReviewProps, 'context'>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The default keeps `flags.length` working for a course that has no AI categories. With none,
  // that entry becomes false and the filter drops it along with the empty reasons.
  const { moderationStatus, moderationAiCategories: flags = [] } = course;
  // Taken from the context that the service sent back, not from the route. The reason prefers the
  // service's answer too and falls back to the route's only when that is empty.
  const complaint = reviewContext.complaintId;
  return (
    <DeskRecord
      title={course.title}
      subtitle={[
        [course.creatorName, course.shopName].filter(Boolean).join(' • '),
        course.categoryName || t('courses.copy.kotherUncategorized5032811e'),
        [
          t('courses.card.moduleCount', { count: course.moduleCount }),
          t('courses.card.videoCount', { count: course.lessonCount }),
          formatCurrency(course.price),
        ].join(' • '),
      ]
        .filter(Boolean)
        .join('\n')}
      state={{ label: moderationStatus || 'CLEAR', tone: moderationStatus ? 'danger' : 'success' }}
      facts={[
        { label: t('courses.admin.status'), value: course.status },
        {
          label: localizedCopy('courseDesk.context'),
          value: `${reviewContext.reason || context.reason}${complaint ? ` • Complaint ${complaint}` : ''}`,
        },
        {
          label: 'AI',
          value: `${course.moderationAiCoverage || '—'} • Frames: ${course.moderationAiFramesSampled ?? 0}`,
        },
      ]}
    >
      {[
        course.moderationReason,
        course.policyReason,
        flags.length > 0 && `${localizedCopy('courseDesk.aiFlags')}: ${flags.join(', ')}`,
      ]
        .filter(Boolean)
        .map((text) => (
          <Text key={String(text)} style={styles.held}>
            {text}
          </Text>
        ))}
    </DeskRecord>
  );
}

/**
 * The two numbers in the sentence have different sources: purchases come as a count from the
 * service, complaints are counted from the list shown below it.
 */
function Complaints({
  related: { count, complaints },
}: {
  related: CourseModerationReview['relatedTransactions'];
}) {
  const styles = useStyles();
  return (
    <Card>
      <Heading text={localizedCopy('courseDesk.complaints')} />
      <Text style={styles.text}>
        {localizedCopy('courseDesk.purchases', { count, complaints: complaints.length })}
      </Text>
      {complaints.map((complaint) => (
        <View key={complaint.id} style={styles.complaint}>
          <Text style={styles.strong}>{complaint.reason || complaint.caseType}</Text>
          <Text style={styles.text}>
            {complaint.transactionId} • {complaint.openedByRole} • {complaint.status}
          </Text>
          {complaint.description ? <Text style={styles.text}>{complaint.description}</Text> : null}
        </View>
      ))}
    </Card>
  );
}

/**
 * The context writes a missing complaint as null and this type as undefined, so Review converts it
 * on the way in.
 */
type VerdictProps = { review: CourseModerationReview; complaintId?: string; reload: () => Promise<unknown> };

/**
 * Scanning is always on offer, but the decision form appears only if at least one action is left
 * for this administrator.
 */
function Verdict({ review: { course }, complaintId, reload }: VerdictProps) {
  const styles = useStyles();
  const { currentUser } = useAuth();
  // Scan and decisions go through this one hook, and the form receives it whole, so they share a
  // single `busy` value.
  const moderation = useCourseModeration({ complaintId, reload });
  // `busy` is text naming the course and the action: for course 'c1' the scan button spins at "c1
  // scan" and is merely disabled at any other value.
  const { busy, decide, scan } = moderation;
  // The status says what makes sense for the course, then the permissions say what this person may
  // do. The same DECISIONS table names the permission of each action, so an action added to the
  // list needs an entry there.
  const actions = decisionsFor(course.moderationStatus).filter((action) =>
    hasAdminPermission(currentUser, DECISIONS[action].permission),
  );
  return (
    <Card style={styles.verdict}>
      <Heading text={localizedCopy('courseDesk.verdict')} />
      <Text style={styles.text}>{localizedCopy('courseDesk.verdictHelp')}</Text>
      <AppButton
        title={localizedCopy('courseDesk.scan')}
        variant="secondary"
        size="sm"
        loading={busy === `${course.id} scan`}
        disabled={busy !== null}
        onPress={() => scan(course)}
      />
      {actions.length > 0 ? (
        <CourseDecisionForm
          course={course}
          actions={actions}
          moderation={moderation}
          onDecide={(action, reason) => void decide(course, action, reason)}
        />
      ) : null}
    </Card>
  );
}

/** What can still be decided about a course that stands so. */
function decisionsFor(moderationStatus = ''): CourseModerationAction[] {
  // Removal is final here: no action is left, so the form is not drawn.
  if (moderationStatus === 'REMOVED') return [];
  // Both of these states keep the course back, so the way out of either is RESTORE.
  const held = ['SUSPENDED', 'QUARANTINED'].includes(moderationStatus);
  // The order is the one handed to the form, mildest first. 'SUSPENDED' gives RESTORE, SUSPEND,
  // QUARANTINE, REMOVE; a missing status becomes '' and gives CLEAR in the first place, with the
  // same three after it.
  return [held ? 'RESTORE' : 'CLEAR', 'SUSPEND', 'QUARANTINE', 'REMOVE'];
}

/**
 * Gives each card title the header role, by which screen readers move from section to section.
 */
function Heading({ text }: { text: string }) {
  return (
    <Text accessibilityRole="header" style={useStyles().heading}>
      {text}
    </Text>
  );
}

/**
 * `held` takes the danger colour because it marks the reasons why a course is kept back.
 * `complaint` draws its line on top, so it also parts the first complaint from the summary above.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  heading: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  strong: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  held: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.danger },
  complaint: { gap: 2, paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: colors.border },
  verdict: { gap: spacing.sm },
}));
