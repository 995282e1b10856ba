/*
 * Shows the courses a person owns, each with its cover, progress and next step, and leads from a
 * card to the course's details. The list comes from the shared course cache under the user's key.
 * Opening a card first primes the details cache with the summary already at hand and then
 * navigates, so the order of those two calls matters.
 */
import { Text, View } from 'react-native';

import { myCourses, primeCourseDetails } from '@/api/courseCache';
import type { CourseSummary } from '@/api/courses';
import Card from '@/components/Card';
import CourseCover from '@/components/courses/CourseCover';
import CourseDiscoveryBottomNav from '@/components/courses/CourseDiscoveryBottomNav';
import EmptyList from '@/components/EmptyList';
import ProgressBar from '@/components/ProgressBar';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { themedStyles } from '@/theme/themedStyles';

/** What the person has bought, how far each course has come, and the next step in it. */
export default function MyCoursesScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const userKey = userKeyOf(useAuth().currentUser);
  // The spread comes first, so staleTime 0 wins over any value in the shared options. A held list
  // counts as out of date at once, which matters because progress changes while lessons are
  // watched elsewhere.
  const { data, ...reading } = useScreenQuery({ ...myCourses.options(userKey), staleTime: 0 });

  function open(course: CourseSummary) {
    // Done before the push, so that what it stores is already there when the details screen first
    // renders.
    primeCourseDetails(userKey, course);
    // The from value travels along in the route, telling the next screen where the visit began.
    instantPush({ pathname: '/courses/details', params: { courseId: course.id, from: 'my-courses' } });
  }

  return (
    <Screen
      header={{ title: t('courses.my.title'), fallbackHref: '/my-transactions' }}
      scroll={false}
      footer={<CourseDiscoveryBottomNav active="mine" />}
      bareFooter
    >
      <RefreshList
        data={data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <OwnCourse course={item} onPress={() => open(item)} />}
        reading={reading}
        empty={
          <EmptyList
            icon="🎓"
            title={t('courses.my.empty')}
            action={{
              title: localizedCopy('courses.nav.discover'),
              // Replaces this screen instead of stacking the market on top of an empty list.
              onPress: () => instantReplace('/courses'),
            }}
          />
        }
      />
    </Screen>
  );
}

/**
 * The same progress text is drawn on the card and, until the course is completed, passed as the
 * card's value. Completion then takes over both the value and the step line, whatever the
 * percentage says.
 */
function OwnCourse({ course, onPress }: { course: CourseSummary; onPress: () => void }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // A course without a progress record counts as 0 percent and not completed.
  const { progressPercent = 0, courseCompleted } = course.progress ?? {};
  // Zero is the only figure that offers a start: 0 gives "start", 1 already gives "continue".
  const step = progressPercent ? 'courses.details.continue' : 'courses.details.start';
  const progress = t('courses.my.progress', { progress: progressPercent });
  return (
    <Card
      onPress={onPress}
      label={course.title}
      value={courseCompleted ? t('courses.my.completed') : progress}
      style={styles.card}
    >
      <CourseCover course={course} style={styles.cover} />
      <View style={styles.texts}>
        <Text style={styles.title}>{course.title}</Text>
        <Text style={styles.progress}>{progress}</Text>
        <ProgressBar percent={progressPercent} />
        <Text style={[styles.step, courseCompleted && styles.done]}>
          {courseCompleted ? `✓ ${t('courses.my.completed')}` : `${t(step)} ›`}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The cover has a fixed width of 120 and stretches to the height of the card, at least 120, so
 * longer titles don't leave a gap beneath it. minWidth 0 lets the text column shrink beside it
 * instead of pushing past the edge.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { flexDirection: 'row', gap: 0, padding: 0, overflow: 'hidden' },
  cover: { width: 120, aspectRatio: undefined, alignSelf: 'stretch', minHeight: 120 },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs, padding: spacing.sm },
  title: {
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  progress: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  step: { fontSize: typography.fontSize.xs, fontWeight: typography.fontWeight.bold, color: colors.success },
  done: { color: colors.textSecondary },
}));
