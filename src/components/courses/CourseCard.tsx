/*
 * Draws one course as a pressable card, with the cover on top and the texts below. The cover,
 * rating and price parts each take what they need from the same course, and the card adds the
 * title, the counts and the words for screen readers. One flag switches between the general list
 * and a tutor's own page.
 */
import { Text, View } from 'react-native';

import type { CourseSummary } from '@/api/courses';
import Card from '@/components/Card';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import CourseCover from './CourseCover';
import CoursePrice from './CoursePrice';
import CourseRating from './CourseRating';

type CourseCardProps = {
  /**
   * Removes the teacher from both the text and the spoken label, drops the "view" hint, and adds
   * the number of modules beside that of videos.
   */
  course: CourseSummary;
  /** On a tutor's own page, who teaches goes without saying. */
  ofTutor?: boolean;
  onPress: () => void;
};

/** A course in a list: picture, title, tutor, rating, price. Opens its page. */
export default function CourseCard({ course, ofTutor = false, onPress }: CourseCardProps) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  const videos = t('courses.card.videoCount', { count: course.lessonCount });
  const teacher = t('courses.card.teacher', { teacher: course.creatorName });
  // The label joins title and teacher with a comma; on a tutor's page the second entry is false
  // and is filtered out, so no stray comma is left. The value speaks the current price only, not
  // the one before a sale.
  return (
    <Card
      onPress={onPress}
      label={[course.title, !ofTutor && teacher].filter(Boolean).join(', ')}
      value={format(course.price)}
      style={styles.card}
    >
      <CourseCover course={course} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {course.title}
        </Text>
        {ofTutor ? null : (
          <Text numberOfLines={1} style={styles.about}>
            {teacher}
          </Text>
        )}
        <View style={styles.row}>
          <CourseRating average={course.ratingAverage} count={course.ratingCount} />
          <Text style={styles.about}>
            {ofTutor ? `${videos} · ${t('courses.card.moduleCount', { count: course.moduleCount })}` : videos}
          </Text>
        </View>
        <View style={styles.row}>
          <CoursePrice course={course} />
          {ofTutor ? null : <Text style={styles.view}>{t('courses.card.view')} ›</Text>}
        </View>
      </View>
    </Card>
  );
}

/**
 * The card gives up its own padding so that the cover reaches the edges, and hides overflow so
 * that the picture is clipped to the card's shape. The texts bring their own padding instead.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  texts: { gap: spacing.xs, padding: spacing.md },
  title: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  about: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.textMuted },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
  },
  view: { fontSize: typography.fontSize.sm, fontWeight: typography.fontWeight.bold, color: colors.success },
}));
