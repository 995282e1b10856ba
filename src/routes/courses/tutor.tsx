/*
 * Shows a tutor's name, biography and courses as one list, with the personal part as the list's
 * header. The creatorId from the route drives a single query, whose answer feeds both the header
 * and the course cards. Until it arrives, or when it fails, a load state with a skeleton stands in
 * for the list. Pressing a card opens that course's details.
 */
import { useLocalSearchParams } from 'expo-router';
import { Text, View } from 'react-native';

import { getTutorProfile, type TutorProfile } from '@/api/courses';
import Avatar from '@/components/Avatar';
import Card from '@/components/Card';
import CourseCard from '@/components/courses/CourseCard';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { ratingText } from '@/rules/courses';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** Who teaches, and what else they teach. */
export default function CourseTutorProfileScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const params = useLocalSearchParams();
  const creatorId = firstParam(params.creatorId);
  // This is the course the visitor came from and may be missing. It only decides where the header
  // falls back to: that course's details, or the general course list.
  const courseId = firstParam(params.fromCourseId);
  // The creatorId is part of the key, so each tutor's answer is cached apart from the others. An
  // empty id turns the query off, and the error for that case is then built in the LoadState
  // below.
  const { data, error, ...reading } = useScreenQuery({
    queryKey: ['course-tutor', creatorId],
    queryFn: () => getTutorProfile(creatorId),
    enabled: Boolean(creatorId),
  });

  // Screen scrolling is on only while there is no data. Once the list is there it scrolls by
  // itself, and a second scroller around it would compete for the same gesture.
  return (
    <Screen
      header={{
        title: t('courses.tutor.profileTitle'),
        fallbackHref: courseId ? { pathname: '/courses/details', params: { courseId } } : '/courses/list',
      }}
      scroll={!data}
    >
      {data ? (
        <RefreshList
          data={data.courses}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <CourseCard
              course={item}
              ofTutor
              onPress={() => instantPush({ pathname: '/courses/details', params: { courseId: item.id } })}
            />
          )}
          refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
          ListHeaderComponent={<AboutTutor {...data} />}
        />
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="cover" count={2} />}
          error={error ?? (!creatorId && new Error(t('courses.details.unavailable')))}
        />
      )}
    </Screen>
  );
}

/**
 * Rendered as the list header, so it scrolls away with the cards. It also stands when there are no
 * courses, and then prints the empty text under the courses heading, where the cards would be.
 */
function AboutTutor({ tutor, courses }: TutorProfile) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // One course with a rating text is enough to drop the "new" pill: with three courses of which
  // one is rated, every returns false. For a tutor without courses every returns true on the empty
  // array, so they count as new.
  const isNew = courses.every(({ ratingAverage, ratingCount }) => !ratingText(ratingAverage, ratingCount));
  return (
    <View style={styles.about}>
      <View style={styles.row}>
        <Avatar name={tutor.name} size={56} />
        <View style={styles.names}>
          <Text accessibilityRole="header" style={styles.name}>
            {tutor.name}
          </Text>
          {isNew ? <Pill label={t('courses.rating.newTutor')} tone="info" /> : null}
        </View>
      </View>
      <Card>
        <Text accessibilityRole="header" style={styles.heading}>
          {t('courses.tutor.about')}
        </Text>
        <Text style={styles.bio}>{tutor.bio || t('courses.tutor.emptyBio')}</Text>
      </Card>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('courses.tutor.courses')}
      </Text>
      {courses.length ? null : <Text style={styles.bio}>{t('courses.tutor.emptyCourses')}</Text>}
    </View>
  );
}

/**
 * The names column takes the width left beside the avatar. Its minWidth of 0 lets it shrink below
 * the width of its text, so a long name wraps instead of pushing out of the row.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  about: { gap: spacing.md, paddingTop: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  names: { flex: 1, minWidth: 0, gap: spacing.xxs },
  name: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  bio: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
}));
