/*
 * Shows the rating as text, or a "new course" pill when the rules yield no text for the given
 * average and count.
 */
import { Text, View } from 'react-native';

import Pill from '@/components/Pill';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { ratingText } from '@/rules/courses';
import { themedStyles } from '@/theme/themedStyles';

type CourseRatingProps = { average?: number; count?: number };

/** What learners think of a course, or that it is new. */
export default function CourseRating({ average, count }: CourseRatingProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Both values may be missing; what then counts as rated is left to ratingText, and any empty
  // result leads to the pill.
  const rating = ratingText(average, count);
  if (!rating) {
    return (
      <View>
        <Pill label={t('courses.rating.newCourse')} tone="info" />
      </View>
    );
  }
  return <Text style={styles.rating}>{rating}</Text>;
}

const useStyles = themedStyles(({ colors, typography }) => ({
  rating: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.warning,
  },
}));
