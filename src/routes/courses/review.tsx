/*
 * Lets a learner score a course with stars and add an optional comment. The courseId from the
 * route feeds a status query, and its answer picks what is shown: a load state while there is no
 * data, a locked message without eligibility, the earlier score once rated, or the form. Score and
 * text stay in local state until the save button sends them through createCourseReview. Success
 * shows an alert and leaves the screen, while failure shows an alert and keeps what was typed.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text } from 'react-native';

import { sendSurely } from '@/api/core/sendSurely';
import { courseReviewStatusQuery, createCourseReview, getCourseReviewStatus } from '@/api/courses';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { starsOf } from '@/components/courses/CourseReviews';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Stars from '@/components/ratings/Stars';
import Screen from '@/components/Screen';
import { instantBackOr } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The limit counts UTF-16 units, as slice and length do, so one emoji can use up two or more of
 * the 500. Cutting and the counter share it and so cannot disagree.
 */
const LONGEST_COMMENT = 500;

/** What a learner thinks of a course, said once. */
export default function CourseReviewScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const params = useLocalSearchParams();
  const courseId = firstParam(params.courseId);
  const title = firstParam(params.title);
  // One target serves both the header's fallback and the way out after saving. Without a courseId
  // no details page can be addressed, so the learner's own list takes its place.
  const back = courseId
    ? ({ pathname: '/courses/details', params: { courseId } } as const)
    : '/courses/my-courses';

  // With no courseId the query stays disabled and would never report an error by itself, so
  // LoadState is given one made on the spot. The enabled flag comes after the spread so that it
  // wins over any set in the shared query.
  const { data, error, ...reading } = useScreenQuery({
    ...courseReviewStatusQuery(courseId),
    enabled: Boolean(courseId),
  });
  const { busy, run } = useAction();
  // Zero means no star has been picked yet, and it keeps the save button disabled until the score
  // reaches 1.
  const [score, setScore] = useState(0);
  const [comment, setComment] = useState('');

  const save = () =>
    run(
      'save',
      async () => {
        // Both functions answer whether the review is stored: the first by posting it and
        // resolving to true, the second by reading alreadyRated from a fresh status. The comment
        // is trimmed only here, so one of nothing but spaces goes out as an empty string.
        await sendSurely(
          () => createCourseReview(courseId, { score, comment: comment.trim() }).then(() => true),
          async () => (await getCourseReviewStatus(courseId)).alreadyRated,
        );
        // The alert and the way back are returned as a function, not run here, so they cannot
        // happen unless sendSurely has resolved first.
        return () => {
          showAlert(t('courses.review.title'), t('courses.review.success'));
          instantBackOr(back);
        };
      },
      (failure) => showAlert(t('courses.review.title'), messageOf(failure) || t('courses.common.error')),
    );

  // The form and its footer button both hang on this value, so they appear and vanish together. It
  // is undefined until the status arrives, which hides both.
  const mayRate = data?.eligible && !data.alreadyRated;
  return (
    <Screen
      header={{ title: t('courses.review.title'), fallbackHref: back }}
      footer={
        mayRate ? (
          <AppButton
            title={t('courses.review.save')}
            loading={busy !== null}
            disabled={score < 1}
            onPress={save}
          />
        ) : null
      }
    >
      {!data ? (
        <LoadState {...reading} error={error ?? (!courseId && new Error(t('courses.details.unavailable')))} />
      ) : null}
      {data && !data.eligible ? <EmptyList icon="🔒" title={t('courses.review.purchaseRequired')} /> : null}
      {data?.alreadyRated ? (
        <EmptyList
          icon="🙏"
          title={t('courses.review.alreadyRated')}
          message={data.review && starsOf(data.review.score)}
        />
      ) : null}
      {mayRate ? (
        <>
          {title ? (
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          ) : null}
          <Text style={styles.subtitle}>{t('courses.review.subtitle')}</Text>
          <Stars score={score} disabled={busy !== null} onChange={setScore} />
          <AppInput
            multiline
            value={comment}
            onChangeText={(text) => setComment(text.slice(0, LONGEST_COMMENT))}
            accessibilityLabel={t('courses.review.commentPlaceholder')}
            placeholder={t('courses.review.commentPlaceholder')}
            helperText={`${comment.length}/${LONGEST_COMMENT}`}
            editable={busy === null}
          />
        </>
      ) : null}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  subtitle: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
}));
