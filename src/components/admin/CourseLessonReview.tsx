/*
 * Shows an administrator one lesson with its video, material and quiz questions. The material is
 * read as soon as the lesson is on screen, while the video waits for a press that asks for a
 * playback grant. The review context goes along with each request: the reading, the downloads and
 * the grant. Video and material load apart from each other, so one can fail while the other still
 * works.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import {
  adminGetCourseLessonLearningContent,
  adminGetCourseLessonResourceDownload,
  adminIssueCourseModerationPlayback,
  type ReviewContext,
} from '@/api/courseModeration';
import type { CourseLesson, CoursePlaybackGrant, CourseQuiz } from '@/api/courses';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import AuthorizedCourseVideo from '@/components/courses/AuthorizedCourseVideo';
import LessonMaterial from '@/components/courses/LessonMaterial';
import LoadState from '@/components/LoadState';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type CourseLessonReviewProps = { courseId: string; lesson: CourseLesson; context: ReviewContext };

/** One lesson as its learners get it. Give it the lesson's id as its key: nothing of another one may show here. */
export default function CourseLessonReview({ courseId, lesson, context }: CourseLessonReviewProps) {
  const styles = useStyles();
  // The context is part of the key, so the same lesson under another review context is a separate
  // reading. What is left after `data` goes to `LoadState`, which stands in until there is
  // content.
  const { data: content, ...reading } = useScreenQuery({
    queryKey: ['courseLessonReview', courseId, lesson.id, context],
    queryFn: () => adminGetCourseLessonLearningContent(courseId, lesson.id, context),
    // Each reading stands in the audit log.
    onReturn: 'stay',
  });
  // Stays falsy while the content is loading, so the note about a lesson with just a video does
  // not show too early. Notes made of spaces count as none; a single resource or a quiz is enough
  // to make the lesson not empty.
  const empty = content && !content.notes?.trim() && !content.resources.length && !content.quiz;
  return (
    <Card style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {lesson.title}
      </Text>
      <LessonVideo courseId={courseId} lesson={lesson} context={context} />
      {content ? (
        <LessonMaterial
          lessonId={lesson.id}
          content={content}
          download={(id) => adminGetCourseLessonResourceDownload(courseId, lesson.id, id, context)}
        />
      ) : (
        <LoadState {...reading} skeleton={<Skeleton shape="facts" count={2} />} />
      )}
      {empty ? <Text style={styles.text}>{localizedCopy('courseDesk.videoOnly')}</Text> : null}
      {content?.quiz ? <Questions quiz={content.quiz} /> : null}
    </Card>
  );
}

/**
 * Moves between two views: the button, and the player once there is a grant. A playback error
 * leads back to the button with a message above it, and the next press asks for a new grant.
 */
function LessonVideo({ courseId, lesson, context }: CourseLessonReviewProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { busy, read } = useAction();
  // Neither state is tied to the lesson in the props. The key that the parent component is given
  // resets them; without it, the grant of one lesson would go on playing under the title of the
  // next.
  const [grant, setGrant] = useState<CoursePlaybackGrant | null>(null);
  const [broken, setBroken] = useState(false);

  const play = () =>
    read(
      'play',
      async () => {
        const given = await adminIssueCourseModerationPlayback(courseId, lesson.id, context);
        // Cleared after the new grant has come, not before the request: the old grant is still in
        // state, and the player would return with it during the wait. When the request fails,
        // neither setter runs, so an earlier message stays beside the failure that is told.
        setBroken(false);
        setGrant(given);
      },
      tellFailureAs(t('courses.admin.title'), t('courses.common.error')),
    );

  // The progress and completion callbacks are empty on purpose of the view: watching here reports
  // nothing back through them, unlike an error, which closes the player.
  if (grant && !broken) {
    return (
      <View style={styles.video}>
        <AuthorizedCourseVideo
          authorization={grant}
          onProgress={() => {}}
          onComplete={() => {}}
          onPlaybackError={() => setBroken(true)}
        />
      </View>
    );
  }
  // The button stays disabled until the lesson's video is READY, so no grant is asked for before
  // that. `busy` turns it into a spinner while a request is running.
  return (
    <>
      {broken ? (
        <Text accessibilityLiveRegion="polite" style={styles.problem}>
          {t('courses.player.temporaryFailure')}
        </Text>
      ) : null}
      <AppButton
        title={`▶ ${localizedCopy('courseDesk.play')}`}
        variant="secondary"
        loading={busy !== null}
        disabled={lesson.videoStatus !== 'READY'}
        onPress={play}
      />
    </>
  );
}

/**
 * Lists the quiz for reading: options are plain text, with nothing to choose and no answer marked.
 * They are keyed by position because they are bare strings and two may be equal. Numbering adds
 * one to the index, so the first question reads '1.'.
 */
function Questions({ quiz: { passingPercent, questions } }: { quiz: CourseQuiz }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('courses.player.quiz')} · {t('courses.player.passMark', { percent: passingPercent })}
      </Text>
      {questions.map(({ id, prompt, options }, index) => (
        <View key={id} style={styles.question}>
          <Text style={styles.prompt}>
            {index + 1}. {prompt}
          </Text>
          {options.map((option, position) => (
            <Text key={position} style={styles.text}>
              • {option}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * `overflow: 'hidden'` on `video` makes the player follow the rounded corners of its box.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  video: { overflow: 'hidden', borderRadius: radius.md, backgroundColor: '#000000' },
  problem: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.danger },
  block: { gap: spacing.xs },
  heading: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  question: { gap: 2 },
  prompt: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: '700',
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
