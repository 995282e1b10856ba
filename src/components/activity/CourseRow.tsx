/*
 * Shows one course as a list row: cover, title, progress in percent, and a press that opens the
 * details screen with the course's id and `from: 'my-courses'`. A course without progress reads as
 * 0.
 */
import { View } from 'react-native';

import type { CourseSummary } from '@/api/courses';
import CachedImage from '@/components/CachedImage';
import ListRow from '@/components/ListRow';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function CourseRow({ course }: { course: CourseSummary }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <ListRow
      icon={
        course.coverImageUrl ? (
          <CachedImage source={{ uri: course.coverImageUrl }} recyclingKey={course.id} style={styles.cover} />
        ) : (
          <View style={styles.cover} />
        )
      }
      title={course.title}
      subtitle={t('courses.my.progress', { progress: course.progress?.progressPercent ?? 0 })}
      onPress={() =>
        instantPush({ pathname: '/courses/details', params: { courseId: course.id, from: 'my-courses' } })
      }
    />
  );
}

/**
 * One style serves both the image and the plain box that replaces a missing cover, so titles start
 * at the same place in each row.
 */
const useStyles = themedStyles(({ colors, radius }) => ({
  cover: { width: 72, height: 52, borderRadius: radius.xs, backgroundColor: colors.surfaceAlt },
}));
