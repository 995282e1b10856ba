/*
 * Plays one course: the video on top, then the panels for contents and material, the steps to
 * neighbouring lessons, and the quiz and certificate when their time comes. useCoursePlayer is the
 * centre; it supplies the course details, the grant for the lesson being played and the open
 * function that moves to another. Lesson content is a separate query that follows the grant.
 * Contents and Steps hold no lesson state: they report an id, openLesson passes it to the player,
 * and the new grant changes the rest of the screen.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { courseLearning } from '@/api/courseCache';
import {
  courseReviewStatusQuery,
  getCourseLessonResourceDownload,
  submitCourseLessonQuiz,
  type CourseDetails,
} from '@/api/courses';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import CertificateCard from '@/components/courses/CertificateCard';
import LearningProgress from '@/components/courses/LearningProgress';
import LessonList, { useLockNotice } from '@/components/courses/LessonList';
import LessonMaterial from '@/components/courses/LessonMaterial';
import LessonSteps from '@/components/courses/LessonSteps';
import LessonVideo from '@/components/courses/LessonVideo';
import PanelButtons, { type PlayerPanel } from '@/components/courses/PanelButtons';
import ProtectionCard from '@/components/courses/ProtectionCard';
import QuizCard from '@/components/courses/QuizCard';
import { useCoursePlayer } from '@/components/courses/useCoursePlayer';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { useTransactionChat } from '@/components/transactions/useTransactionChat';
import { localizedCopy } from '@/content/localizedCopy';
import { NO_TEXT } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { durationText, lessonsBeside, lessonsInOrder, playingTime } from '@/rules/courses';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** Where a course is learned, lesson by lesson. */
export default function CoursePlayerScreen() {
  const params = useLocalSearchParams();
  const courseId = firstParam(params.courseId);
  const lessonId = firstParam(params.lessonId);
  // Only the exact text "true" turns the preview on; a missing or different value means ordinary
  // learning.
  const ownerPreview = firstParam(params.ownerPreview) === 'true';
  const from = firstParam(params.from);
  // The key joins course and preview mode but leaves out the lesson. Another course starts a fresh
  // Player, while a change of lessonId alone keeps the mounted one, with its panel and player
  // state.
  return (
    <Player
      key={`${courseId}/${ownerPreview}`}
      courseId={courseId}
      lessonId={lessonId}
      ownerPreview={ownerPreview}
      from={from}
    />
  );
}

type PlayerProps = { courseId: string; lessonId: string; ownerPreview: boolean; from: string };

/**
 * from is split off because only the header's way back needs it; the rest is exactly what
 * useCoursePlayer is given.
 */
function Player({ from, ...route }: PlayerProps) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const { courseId, ownerPreview } = route;
  const player = useCoursePlayer(route);
  // grant names the lesson actually opened, while route.lessonId is merely the one first asked
  // for. Calls about a lesson, such as quiz answers and downloads, therefore use grant.lessonId.
  const { userKey, details, grant, opening, open } = player;
  // A single value, so contents and material can't both be open. It starts with neither.
  const [panel, setPanel] = useState<PlayerPanel>(null);

  const lessons = lessonsInOrder(details);
  // The route's lesson serves until a grant arrives, so the title can appear early. After a move
  // to another lesson the grant wins, though the route may still carry the old id.
  const lesson = lessons.find(({ id }) => id === (grant?.lessonId ?? route.lessonId));
  // Follows the granted lesson, so moving on asks for the new lesson's notes, resources and quiz.
  // Its loading and error are kept for the material panel and for the quiz message near the end.
  const {
    data: content,
    loading,
    error,
    reload,
  } = useScreenQuery(courseLearning.options(userKey, courseId, grant?.lessonId ?? ''));
  // The lesson's own summary can answer before the content has loaded; the content is asked as a
  // second source. Notes made only of spaces don't count. The result may be a number or a string,
  // hence the Boolean where it is used.
  const hasMaterial =
    lesson?.hasNotes || lesson?.resourceCount || content?.notes?.trim() || content?.resources.length;

  const { course } = details ?? {};
  // Null for a course not owned and for an owner's preview, which keeps the protection card away
  // from both. The progress bar asks only for owned and so does appear in such a preview.
  const learner = course?.owned && !ownerPreview ? course : null;
  const { courseCompleted, progressPercent = 0 } = course?.progress ?? {};
  // Kept between 0 and 100 for the bar: 130 becomes 100 and -5 becomes 0.
  const percent = Math.min(100, Math.max(0, progressPercent));

  // The panel closes first, so the list or the old lesson's material doesn't stay open over the
  // new lesson.
  function openLesson(id: string) {
    setPanel(null);
    void open(id);
  }

  // Contents has no disabled state, so its onOpen drops taps while a lesson is opening; Steps is
  // given disabled instead. The quiz is keyed by lesson, so answers to one can't stay in the next,
  // and it is revealed when the video has ended and the quiz is not yet passed. A content error is
  // shown near the end only if the material panel is not open, because that panel reports the same
  // error itself.
  return (
    <Screen
      header={{
        title: course?.title ?? t('courses.market.title'),
        fallbackHref: courseId
          ? {
              pathname: '/courses/details',
              params: { courseId, ownerPreview: ownerPreview ? 'true' : '', from },
            }
          : '/courses',
      }}
    >
      {courseId ? (
        <LessonVideo player={player} />
      ) : (
        <EmptyList icon="🎓" title={t('courses.details.unavailable')} />
      )}
      {courseId ? (
        // Both lines have their place before they are known: nothing may push the buttons below under a finger.
        <View style={styles.lesson}>
          <Text accessibilityRole={lesson && 'header'} numberOfLines={1} style={styles.title}>
            {lesson?.title ?? NO_TEXT}
          </Text>
          <Text style={styles.resume}>
            {grant?.resumePositionSeconds
              ? t('courses.player.resume', { time: playingTime(grant.resumePositionSeconds) })
              : NO_TEXT}
          </Text>
        </View>
      ) : null}
      {details ? <PanelButtons open={panel} hasMaterial={Boolean(hasMaterial)} onChange={setPanel} /> : null}
      {details && panel === 'contents' ? (
        <Contents
          details={details}
          ownerPreview={ownerPreview}
          currentId={grant?.lessonId ?? ''}
          onOpen={(id) => !opening && openLesson(id)}
        />
      ) : null}
      {grant && panel === 'material' ? (
        <Card>
          {content ? (
            <LessonMaterial
              lessonId={grant.lessonId}
              content={content}
              download={(id) => getCourseLessonResourceDownload(courseId, grant.lessonId, id)}
            />
          ) : (
            <LoadState
              loading={loading}
              error={error}
              reload={reload}
              skeleton={<Skeleton shape="facts" count={2} />}
            />
          )}
        </Card>
      ) : null}
      {learner?.purchaseTransactionId ? (
        <ProtectionCard
          userKey={userKey}
          courseId={courseId}
          transactionId={learner.purchaseTransactionId}
          protection={learner.protection}
        />
      ) : null}
      {grant ? (
        <Steps
          details={details}
          lessonId={grant.lessonId}
          unsent={player.unsent}
          disabled={opening}
          onOpen={openLesson}
        />
      ) : null}
      {course?.owned ? <LearningProgress percent={percent} /> : null}
      {grant && content?.quiz ? (
        <Revealed when={player.ended && !content.quizPassed}>
          <QuizCard
            key={grant.lessonId}
            content={content}
            submit={(answers) =>
              submitCourseLessonQuiz(courseId, grant.lessonId, answers).catch(player.onRefused)
            }
            onGraded={(passed) => {
              // What was chosen and its result stay in view; the next visit finds the new state.
              void courseLearning.renew(userKey, courseId, grant.lessonId).catch(() => {});
              // The player hears of a pass only, never of a failed attempt. The renewal above is
              // not awaited, so this can run while the held content still says the quiz is not
              // passed.
              if (passed) player.onQuizPassed(grant.lessonId);
            }}
          />
        </Revealed>
      ) : null}
      {!content && error && panel !== 'material' ? (
        <LoadState loading={false} error={error} reload={reload} failedTitle={t('courses.player.quiz')} />
      ) : null}
      {courseCompleted ? (
        <Revealed when={player.ended} style={styles.end}>
          <Card selected style={styles.completed}>
            <Text style={styles.completedText}>🎉 {t('courses.player.courseCompleted')}</Text>
          </Card>
          <CertificateCard
            userKey={userKey}
            courseId={courseId}
            available={course?.certificateAvailable === true}
          />
        </Revealed>
      ) : null}
    </Screen>
  );
}

type StepsProps = {
  details: CourseDetails | undefined;
  lessonId: string;
  /** The lesson was watched to its end, of which the service has not heard. */
  unsent: boolean;
  /**
   * True while another lesson is being opened; it holds both step buttons so that two moves can't
   * overlap.
   */
  disabled: boolean;
  onOpen: (id: string) => void;
};

/** To the lesson before and to the next, which opens once this one is done. */
function Steps({ details, lessonId, unsent, disabled, onOpen }: StepsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Used for the lesson before only. A locked next lesson has no handler to press and is explained
  // by the note beneath the buttons.
  const tellLocked = useLockNotice(details);
  // Either side may be missing, at the first or the last lesson, and then its handler is missing
  // too.
  const { previous, next } = lessonsBeside(details, lessonId);
  // A locked previous lesson keeps its button and tells why; a locked next one passes undefined.
  // The note puts unsent progress first: if the lesson was watched, the service hasn't heard, and
  // the next one is locked, the text is about the unsent progress. The lock text needs an owned
  // course.
  return (
    <View style={styles.steps}>
      <LessonSteps
        disabled={disabled}
        onPrevious={previous && (() => (previous.locked ? tellLocked() : onOpen(previous.id)))}
        onNext={next && !next.locked ? () => onOpen(next.id) : undefined}
      />
      {unsent || (next?.locked && details?.course.owned) ? (
        <Text accessibilityLiveRegion="polite" style={styles.note}>
          {unsent ? localizedCopy('courses.progressUnsent') : t('courses.player.progressionLocked')}
        </Text>
      ) : null}
    </View>
  );
}

type ContentsProps = {
  details: CourseDetails;
  ownerPreview: boolean;
  currentId: string;
  /**
   * Gets the id of the row chosen; whether the lesson may be opened just now is decided by the
   * caller.
   */
  onOpen: (id: string) => void;
};

/** All lessons, and the ways to the tutor and to a review. */
function Contents({ details, ownerPreview, currentId, onOpen }: ContentsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The transaction id falls back to an empty string because the chat hook below runs on every
  // render, with or without a purchase. The chat button itself appears only when there is an id.
  const { id: courseId, title, owned, purchaseTransactionId = '' } = details.course;
  const { opening, openChat } = useTransactionChat(
    purchaseTransactionId,
    tellFailureAs(t('courses.player.chatTutor'), t('courses.common.error')),
  );
  // An owner's preview is not learning, so chat, rating and the rating note all stay out of it.
  const learner = owned && !ownerPreview;
  // Asked only for a learner. For others the query is off, and the review entries depend on the
  // same flag.
  const { data: review } = useScreenQuery({
    ...courseReviewStatusQuery(courseId),
    enabled: learner,
  });
  // Durations that are missing or not numeric count as 0, and negative ones are raised to 0, so
  // one bad lesson can't spoil the sum: 90, undefined and -5 give 90. A total of 0 hides the line.
  const total = lessonsInOrder(details).reduce(
    (sum, { videoDurationSeconds }) => sum + Math.max(0, Number(videoDurationSeconds) || 0),
    0,
  );

  // The review button needs a person who is eligible and has not rated yet; after rating, a note
  // replaces it. Someone neither eligible nor rated sees neither, and so does everyone until the
  // status has loaded.
  return (
    <Card>
      {learner && purchaseTransactionId ? (
        <AppButton
          title={`💬 ${t('courses.player.chatTutor')}`}
          variant="secondary"
          size="sm"
          loading={opening}
          onPress={openChat}
        />
      ) : null}
      {learner && review?.eligible && !review.alreadyRated ? (
        <AppButton
          title={`★ ${t('courses.player.rateReview')}`}
          variant="secondary"
          size="sm"
          onPress={() => instantPush({ pathname: '/courses/review', params: { courseId, title } })}
        />
      ) : null}
      {learner && review?.alreadyRated ? (
        <Text style={styles.note}>{t('courses.player.ratingDone')}</Text>
      ) : null}
      {total > 0 ? (
        <Text style={styles.note}>
          {t('courses.player.courseDuration', { duration: durationText(total) })}
        </Text>
      ) : null}
      <LessonList details={details} currentId={currentId} onOpen={({ id }) => onOpen(id)} />
    </Card>
  );
}

/**
 * Each text style that sets a lineHeight takes it from the same step of the scale as its fontSize,
 * so the two should be changed together.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  lesson: { gap: 2 },
  title: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  resume: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  steps: { gap: spacing.xs },
  note: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  end: { gap: spacing.md },
  completed: { alignItems: 'center' },
  completedText: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
}));
