/*
 * Loads one course and lays out its page, with a footer that either sells the course or leads into
 * the player. useRoute reads the address once into an object that is passed down, so the way back,
 * the preview flag and the origin stay the same for all parts. A course may arrive from the cache
 * without its lessons; the page then shows what is known and a skeleton for the contents. Reviews
 * come by a query of their own, and related courses replace this page instead of piling up on it.
 */
import { useLocalSearchParams, type Href } from 'expo-router';
import { Text, View } from 'react-native';

import { ApiError } from '@/api/core/client';
import { courseDetails, primeCourseDetails } from '@/api/courseCache';
import { shareCourseLink } from '@/api/courseLinks';
import { getCourseReviews, type CourseDetails, type CourseSummary } from '@/api/courses';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import CourseCover from '@/components/courses/CourseCover';
import CoursePrice from '@/components/courses/CoursePrice';
import CourseRating from '@/components/courses/CourseRating';
import CourseReviews from '@/components/courses/CourseReviews';
import LessonList from '@/components/courses/LessonList';
import RelatedCourses from '@/components/courses/RelatedCourses';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import ShareButton from '@/components/shops/ShareButton';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { firstPlayable, lessonToContinue } from '@/rules/courses';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** One course as a learner sees it: what it teaches, what it costs, and the way into it. */
export default function CourseDetailsScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const userKey = userKeyOf(useAuth().currentUser);
  const route = useRoute();
  const { courseId, ownerPreview } = route;
  // staleTime stands after the spread so that it overrides whatever the shared options set. A
  // course primed from a list can therefore be shown at once and still counts as stale.
  const {
    data: known,
    error,
    ...reading
  } = useScreenQuery({
    ...courseDetails.options(userKey, courseId, ownerPreview),
    staleTime: 0,
  });
  // Taken off the market since it was last seen.
  const gone = error instanceof ApiError && error.status === 404;
  // A 404 hides even a cached copy, so a withdrawn course can no longer be ordered from here. Any
  // other error leaves the known data on the screen and is passed on to CoursePage.
  const data = gone ? undefined : known;

  // Three cases: data gives the page, a running query gives the skeleton, and a query that ended
  // with neither data nor error gets the text for an unavailable course. The key on CoursePage
  // discards the state of the previous course when courseId changes.
  return (
    <Screen
      header={{ title: t('courses.market.title'), fallbackHref: route.back }}
      footer={data ? <Dock details={data} route={route} /> : null}
    >
      {data ? (
        <CoursePage key={courseId} details={data} route={route} error={error} reload={reading.reload} />
      ) : (
        <LoadState
          {...reading}
          error={error ?? (!reading.loading && new Error(t('courses.details.unavailable')))}
          skeleton={<Skeleton shape="cover" count={2} />}
        />
      )}
    </Screen>
  );
}

type Route = ReturnType<typeof useRoute>;

/**
 * Route parameters are strings, so flags are compared as text: 'true' alone switches the owner
 * preview on. The way back is chosen in order. From 'my-courses' it leads there, even if a
 * category is present; otherwise a category leads to its list with name and search text restored,
 * and without one it leads to '/courses'.
 */
function useRoute() {
  const params = useLocalSearchParams();
  const categoryId = firstParam(params.categoryId);
  const came = { categoryId, categoryName: firstParam(params.categoryName), q: firstParam(params.q) };
  const from = firstParam(params.from);
  const list: Href = categoryId ? { pathname: '/courses/list', params: came } : '/courses';
  const back: Href = from === 'my-courses' ? '/courses/my-courses' : list;
  return {
    courseId: firstParam(params.courseId),
    ownerPreview: firstParam(params.ownerPreview) === 'true',
    came,
    from,
    back,
  };
}

/**
 * error and reload concern the details query. They are used for the lessons while those are
 * missing, not for the reviews.
 */
type CoursePageProps = { details: CourseDetails; route: Route; error: unknown; reload: () => void };

function CoursePage({ details, route, error, reload }: CoursePageProps) {
  const { t } = useContentConfig();
  const userKey = userKeyOf(useAuth().currentUser);
  const styles = useStyles();
  const { course, modules } = details;
  const { courseId } = route;
  // The key holds no user, unlike the options for the details, so reviews are cached per course
  // and shared between accounts.
  const { data: reviews, loading } = useScreenQuery({
    queryKey: ['course-reviews', courseId],
    queryFn: () => getCourseReviews(courseId),
  });
  // Until the reviews arrive, the rating stored with the course fills in, so the stars need not
  // wait for the second query.
  const rating = reviews?.rating ?? { average: course.ratingAverage, count: course.ratingCount };
  // The course's own category wins. || rather than ?? lets an empty string fall through to the
  // category the visitor came from.
  const categoryId = course.categoryId || route.came.categoryId;

  // Primes the cache before navigating, so the next page finds the summary as it opens. Replacing
  // keeps a single details page in the history: after three related courses, one step back still
  // leaves the details. The category falls back to the current one, while the search text and the
  // origin travel on unchanged, so the way back stays what it was. The preview flag is not carried
  // over.
  function openRelated(related: CourseSummary) {
    primeCourseDetails(userKey, related);
    const { came, from } = route;
    const category = {
      categoryId: related.categoryId || categoryId,
      categoryName: related.categoryName || came.categoryName,
    };
    instantReplace({
      pathname: '/courses/details',
      params: { courseId: related.id, ...category, q: came.q, from },
    });
  }

  return (
    <>
      {course.coverImageUrl ? <CourseCover course={course} style={styles.cover} /> : null}
      <View style={styles.head}>
        <View style={styles.titleRow}>
          <Text accessibilityRole="header" style={styles.title}>
            {course.title}
          </Text>
          <ShareCourse courseId={courseId} title={course.title} />
        </View>
        <View style={styles.row}>
          <Text
            accessibilityRole="link"
            onPress={() => course.creatorId && openTutor(course.creatorId, courseId)}
            style={styles.tutor}
          >
            {t('courses.card.teacher', { teacher: course.creatorName })} ›
          </Text>
          <CourseRating {...rating} />
        </View>
        <Text style={styles.facts}>
          {t('courses.card.videoCount', { count: course.lessonCount })} ·{' '}
          {t('courses.card.moduleCount', { count: course.moduleCount })}
        </Text>
        <CoursePrice course={course} />
      </View>
      {course.description ? (
        <Card>
          <Heading text={t('courses.details.about')} />
          <Text style={styles.description}>{course.description}</Text>
        </Card>
      ) : null}
      {modules.length || isLoading(details) ? (
        <Card>
          <Heading text={t('courses.details.contents')} />
          {modules.length ? (
            <LessonList details={details} onOpen={({ id }) => openPlayer(route, id)} />
          ) : (
            <LoadState
              loading
              error={error}
              reload={reload}
              skeleton={<Skeleton shape="facts" count={3} />}
            />
          )}
        </Card>
      ) : null}
      <CourseReviews page={reviews} loading={loading} rating={rating} />
      <RelatedCourses courseId={courseId} categoryId={categoryId} onOpen={openRelated} />
    </>
  );
}

/** A list knows a course without its lessons, but how many there are. */
const isLoading = ({ course, modules }: CourseDetails) => !modules.length && course.lessonCount > 0;

const openTutor = (creatorId: string, fromCourseId: string) =>
  instantPush({ pathname: '/courses/tutor', params: { creatorId, fromCourseId } });

/**
 * The flag is written as 'true' or an empty string, the same form in which useRoute reads it. An
 * empty lessonId is allowed: Dock sends one when there is no lesson to continue with.
 */
const openPlayer = ({ courseId, ownerPreview, from }: Route, lessonId: string) =>
  instantPush({
    pathname: '/courses/player',
    params: { courseId, lessonId, ownerPreview: ownerPreview ? 'true' : '', from },
  });

function Heading({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text accessibilityRole="header" style={styles.heading}>
      {text}
    </Text>
  );
}

/** The next step: to buy the course, or to go on learning. */
function Dock({ details, route }: { details: CourseDetails; route: Route }) {
  const { t } = useContentConfig();
  const { course } = details;
  // Someone who neither owns the course nor previews it as its owner gets the price and the order
  // button. Everything below is for those who may already enter.
  if (!course.owned && !course.ownerPreview) {
    return (
      <>
        <CoursePrice course={course} />
        <AppButton title={localizedCopy('courses.buyNow')} onPress={() => order(course)} />
      </>
    );
  }
  // May be missing, either because the lessons have not arrived or because there is nothing to
  // continue. isEmpty tells the two apart: an owned course with lessonCount 12 and no modules is
  // still loading, so without a next lesson the button stays disabled. With lessonCount 0 and no
  // modules it is empty, and the button opens the player without a lesson.
  const next = lessonToContinue(details);
  // Without anything to watch, the player still leads to the tutor, the protection and the certificate.
  const isEmpty = course.owned && !firstPlayable(details) && !isLoading(details);
  // progress can be absent; both values are then undefined and the button offers to start.
  const { courseCompleted, progressPercent } = course.progress ?? {};
  // 0 counts as not started, 40 as under way. A completed course overrides both, whatever its
  // percentage.
  const step = progressPercent ? 'courses.details.continue' : 'courses.details.start';
  return (
    <AppButton
      title={t(courseCompleted ? 'courses.details.completed' : step)}
      disabled={!next && !isEmpty}
      onPress={() => openPlayer(route, next?.id ?? '')}
    />
  );
}

/** A course is bought as a protected transaction, like the goods of a shop. */
function order({ id, title, price, creatorId, creatorName, shopId }: CourseDetails['course']) {
  // The order form reads route parameters, so the price goes as text: 15000 becomes '15000'. The
  // tutor takes the seller's place and the course id the product's. shopId is left out entirely
  // when empty instead of being sent as a blank.
  instantPush({
    pathname: '/create',
    params: {
      source: 'shop',
      productName: title,
      listedPrice: String(price),
      sellerId: creatorId,
      sellerName: creatorName,
      ...(shopId && { shopId }),
      productId: id,
      transactionType: 'product',
    },
  });
}

function ShareCourse({ courseId, title }: { courseId: string; title: string }) {
  const { t } = useContentConfig();
  // run takes a name for the action, the work and a handler for failure. busy is null when idle,
  // hence the comparison below.
  const { busy, run } = useAction();
  const share = () =>
    run(
      'share',
      async () => {
        // Awaited inside run, so busy covers the whole sharing and a rejection reaches the
        // handler. That shows the error's own message, or the general text if it has none.
        await shareCourseLink({ courseId, title, message: t('courses.details.shareMessage', { title }) });
      },
      (error) => showAlert(t('courses.common.error'), messageOf(error) || t('courses.common.error')),
    );
  return <ShareButton label={t('courses.details.share')} busy={busy !== null} onPress={share} />;
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  cover: { borderRadius: radius.lg },
  head: { gap: spacing.xs },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  title: {
    flex: 1,
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
  },
  tutor: {
    flexShrink: 1,
    paddingVertical: spacing.xs,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.semibold,
    color: colors.success,
  },
  facts: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  description: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
}));
