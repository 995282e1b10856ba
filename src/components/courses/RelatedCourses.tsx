/*
 * Draws a sideways row of other courses below a heading, fed by the shared market query. The
 * answer loses the course in view, is cut to a fixed number, and each course left becomes a card;
 * a press hands its whole summary to the caller's onOpen. While nothing is loaded, or nothing is
 * left after the filter, neither heading nor row is drawn.
 */
import { FlatList, Text, View } from 'react-native';

import { courseMarket } from '@/api/courseCache';
import type { CourseSummary } from '@/api/courses';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { UNCATEGORIZED } from '@/rules/courses';
import { themedStyles } from '@/theme/themedStyles';

import CourseCover from './CourseCover';
import CoursePrice from './CoursePrice';

type RelatedCoursesProps = { courseId: string; categoryId: string; onOpen: (course: CourseSummary) => void };

const MOST = 6;

/** Others of the same category, or of the whole market for a course without one. */
export default function RelatedCourses({ courseId, categoryId, onOpen }: RelatedCoursesProps) {
  const styles = useStyles();
  // Two more are asked for than are shown, as the course in view may be among them.
  const question = { categoryId: categoryId === UNCATEGORIZED ? '' : categoryId, limit: 8 };
  // staleTime stands after the spread, so that it wins over one that the options bring along.
  const { data } = useScreenQuery({ ...courseMarket.options(question), staleTime: 0 });
  // The filter must come before the cut: of eight with the viewed course among them seven remain
  // and six are shown, while cutting first could leave five.
  const related = (data?.courses ?? []).filter(({ id }) => id !== courseId).slice(0, MOST);
  if (!related.length) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {localizedCopy('courses.related')}
      </Text>
      <FlatList
        horizontal
        data={related}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RelatedCourse course={item} onPress={() => onOpen(item)} />}
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

/**
 * The price goes to Card as formatted text, in the currency of the user, and is drawn separately
 * by CoursePrice.
 */
function RelatedCourse({ course, onPress }: { course: CourseSummary; onPress: () => void }) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  return (
    <Card onPress={onPress} label={course.title} value={format(course.price)} style={styles.card}>
      <CourseCover course={course} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {course.title}
        </Text>
        <Text numberOfLines={1} style={styles.teacher}>
          {t('courses.card.teacher', { teacher: course.creatorName })}
        </Text>
        <View style={styles.price}>
          <CoursePrice course={course} small />
        </View>
      </View>
    </Card>
  );
}

/**
 * The negative margin of the list and the padding of the row are equal, so the first card still
 * starts in line with the heading. The automatic top margin pushes a price to the foot of its
 * card, whether the title takes one line or two.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  section: { gap: spacing.sm },
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  // The row runs to the edges of the screen, so that a card cut there tells of more.
  list: { marginHorizontal: -spacing.md },
  row: { gap: spacing.sm, paddingHorizontal: spacing.md },
  card: { width: 150, gap: 0, padding: 0, overflow: 'hidden' },
  texts: { flex: 1, gap: 2, padding: spacing.xs },
  title: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  teacher: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  price: { marginTop: 'auto', paddingTop: spacing.xxs },
}));
