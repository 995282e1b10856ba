/*
 * Pages through online courses for administrators and lets them open a review, start a scan or
 * take a moderation decision from the list itself. The screen holds one moderation object and one
 * open id and hands them to its rows, so work begun in one row also disables the buttons of the
 * others. A decision travels from the form inside a row through a confirmation to
 * `moderation.decide`.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { adminListCourses, type AdminCourseListItem } from '@/api/courseModeration';
import { formatCurrency } from '@/api/userCurrency';
import CourseDecisionForm, { DECISIONS } from '@/components/admin/CourseDecisionForm';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import { useCourseModeration } from '@/components/admin/useCourseModeration';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useAuth } from '@/providers/AuthProvider';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { hasAdminPermission } from '@/rules/routeGroups';
import { themedStyles } from '@/theme/themedStyles';

/** Every online course, to be looked into or decided on at once. */
export default function AdminCoursesScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['adminCourses'], queryFn: () => adminListCourses() },
    {
      // A later page is asked for with the cursor that `next` takes from a page already read; the
      // first request carries none.
      ask: (cursor: string) => adminListCourses({ cursor }),
      next: ({ pagination }) => pagination.nextCursor,
      rows: ({ courses }) => courses,
    },
  );
  const moderation = useCourseModeration({ reload: reading.reload });
  // One id is held for the whole list, so two forms can't stand open together: with A open,
  // pressing B closes A and opens B, and pressing B again closes it.
  const [openId, setOpenId] = useState('');
  return (
    <Desk
      title={t('courses.admin.title')}
      rows={rows}
      reading={reading}
      empty={{ icon: '🎓', title: t('courses.admin.empty') }}
      moreTitle={t('courses.admin.loadMore')}
      renderRow={(course) => (
        <CourseRecord
          course={course}
          moderation={moderation}
          open={course.id === openId}
          onToggle={() => setOpenId(course.id === openId ? '' : course.id)}
        />
      )}
    >
      <Text style={styles.intro}>{localizedCopy('courseDesk.intro')}</Text>
    </Desk>
  );
}

type CourseRecordProps = {
  course: AdminCourseListItem;
  /**
   * Taken from the hook itself, so a change to what it returns is checked here without a second
   * declaration.
   */
  moderation: ReturnType<typeof useCourseModeration>;
  /** The form for a decision shows. */
  open: boolean;
  onToggle: () => void;
};

function CourseRecord({ course, moderation, open, onToggle }: CourseRecordProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { currentUser } = useAuth();
  const { confirm } = useConfirmation();
  const { id, title, status, moderationStatus, moderationReason, policyReason } = course;
  // `busy` is null at rest and otherwise names the work under way. For course `c1` the value `c1
  // scan` shows the spinner in that row alone, while every row sees a value other than null and
  // disables its buttons.
  const { busy, scan, decide } = moderation;
  // A removed course gets an empty list, which takes away both the decide button and the form,
  // even when its id is still the open one. Otherwise each action is tested against the permission
  // in its own `DECISIONS` entry, so two administrators may be offered different choices.
  const actions = (['SUSPEND', 'QUARANTINE', 'RESTORE', 'REMOVE'] as const).filter(
    (action) => status !== 'REMOVED' && hasAdminPermission(currentUser, DECISIONS[action].permission),
  );
  // Without a `moderationStatus` the course is shown as CLEAR in the success tone; a status of
  // whatever kind gets the danger tone.
  return (
    <DeskRecord
      title={title}
      subtitle={[
        [course.creatorName, course.shopName].filter(Boolean).join(' • '),
        [
          t('courses.card.videoCount', { count: course.lessonCount }),
          formatCurrency(course.price),
          status,
        ].join(' • '),
      ].join('\n')}
      state={{ label: moderationStatus || 'CLEAR', tone: moderationStatus ? 'danger' : 'success' }}
      actions={[
        {
          label: localizedCopy('courseDesk.review'),
          tone: 'accent',
          disabled: busy !== null,
          onPress: () =>
            instantPush({
              pathname: '/admin/shops/course-review',
              params: { courseId: id, reason: 'POLICY_REVIEW' },
            }),
        },
        {
          label: localizedCopy('courseDesk.scan'),
          loading: busy === `${id} scan`,
          disabled: busy !== null,
          onPress: () => scan(course),
        },
        ...(actions.length > 0
          ? [{ label: localizedCopy('courseDesk.decide'), disabled: busy !== null, onPress: onToggle }]
          : []),
      ]}
      below={
        open && actions.length > 0 ? (
          <CourseDecisionForm
            course={course}
            actions={actions}
            moderation={moderation}
            onDecide={async (action, reason) => {
              const { label, danger } = DECISIONS[action];
              // The dialog repeats the action, the course and the typed reason before anything is
              // sent. If it is declined, `openId` stays as it was, so the form remains open.
              const agreed = await confirm({
                title: localizedCopy('courseDesk.title'),
                message: `${localizedCopy(label)}: ${title}\n\n${reason}`,
                confirmLabel: localizedCopy(label),
                cancelLabel: localizedCopy('lit.7f4981c5b5'),
                tone: danger ? 'danger' : 'default',
              });
              // Awaited, so that the promise handed back to the form settles only once the
              // decision has been dealt with.
              if (agreed) await decide(course, action, reason);
            }}
          />
        ) : null
      }
    >
      {[moderationReason, policyReason].filter(Boolean).map((text) => (
        <Text key={text} style={styles.held}>
          {text}
        </Text>
      ))}
    </DeskRecord>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  intro: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  held: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.danger },
}));
