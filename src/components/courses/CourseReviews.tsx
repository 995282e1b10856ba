/*
 * Draws one card with the heading and the average rating at the top, and the written reviews
 * below. `page` and `loading` are judged separately, so the spinner can stand above reviews that
 * are already there. Without a page neither reviews nor the "no ratings" line appear; that line
 * needs a page whose list is empty.
 */
import { Text, View } from 'react-native';

import type { CourseReviewsPage } from '@/api/courses';
import Card from '@/components/Card';
import Spinner from '@/components/Spinner';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import CourseRating from './CourseRating';

type CourseReviewsProps = {
  page?: CourseReviewsPage;
  loading: boolean;
  /**
   * Handed on whole to `CourseRating`; either number may be absent, and it does not depend on
   * `page`.
   */
  rating: { average?: number; count?: number };
};

/** What learners say of a course. When it cannot be read, the rating alone must do. */
export default function CourseReviews({ page, loading, rating }: CourseReviewsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Card>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.heading}>
          {t('courses.details.reviews')}
        </Text>
        <CourseRating {...rating} />
      </View>
      {loading ? <Spinner /> : null}
      {page?.reviews.length === 0 ? (
        <Text style={styles.comment}>{t('courses.details.noRatings')}</Text>
      ) : null}
      {page?.reviews.map(({ id, reviewerName, score, comment }) => (
        <View key={id} style={styles.review}>
          <View style={styles.head}>
            <Text style={styles.name}>{reviewerName}</Text>
            <Text style={styles.stars}>{starsOf(score)}</Text>
          </View>
          {comment ? <Text style={styles.comment}>{comment}</Text> : null}
        </View>
      ))}
    </Card>
  );
}

/**
 * Rounds first, then keeps the result between 1 and 5, so the row of stars is not empty for a low
 * score and not longer than five for a high one: 3.4 gives three stars, 4.5 gives five, 0 gives
 * one and 7 gives five.
 */
export const starsOf = (score: number) => '★'.repeat(Math.min(5, Math.max(1, Math.round(score))));

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
  },
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  review: { gap: 2, paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: colors.divider },
  name: { fontSize: typography.fontSize.sm, fontWeight: typography.fontWeight.bold, color: colors.text },
  stars: { fontSize: typography.fontSize.sm, color: colors.warning },
  comment: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
