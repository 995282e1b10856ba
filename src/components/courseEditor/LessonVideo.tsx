/*
 * Shows how a lesson's video stands and offers the steps that fit. Two sources are combined: the
 * stored lesson, reduced to a phase by `videos.phaseOf`, and `videos.transfer`, the one upload
 * that may be running. A transfer for this lesson comes before the phase: it sets the pill, brings
 * in `Progress` and hides the buttons. `VideoState` is used alone in closed rows and as the head
 * of the full view.
 */
import { Text, View } from 'react-native';

import type { CreatorLesson } from '@/api/courseCreator';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Pill, { type PillTone } from '@/components/Pill';
import ProgressBar from '@/components/ProgressBar';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { megabytes, timeLeft, type VideoPhase } from '@/rules/courseEditor';
import { themedStyles } from '@/theme/themedStyles';

import type { LessonVideos, Transfer } from './useLessonVideos';

/**
 * Keyed by `VideoPhase`, so a phase added to that type does not compile until it has a tone and a
 * text here.
 */
const LOOKS: Record<
  VideoPhase,
  { tone: PillTone; text: `courses.editor.${'processing' | 'ready' | 'failed'}` }
> = {
  PROCESSING: { tone: 'info', text: 'courses.editor.processing' },
  READY: { tone: 'success', text: 'courses.editor.ready' },
  FAILED: { tone: 'danger', text: 'courses.editor.failed' },
};

/** The video host speaks in codes; one that has no words here shows as it is. */
const FAILURES: Record<string, CopyKey> = {
  invalid_input: 'courses.video.unplayable',
  upload_timed_out: 'courses.video.brokenOff',
};

type VideoStateProps = {
  lesson: CreatorLesson;
  videos: LessonVideos;
  /** In a row among others: only what still needs the tutor has a colour. */
  among?: boolean;
};

/** How the video of a lesson stands; what is still to be done, where there is none. */
export function VideoState({ lesson, videos, among = false }: VideoStateProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const phase = videos.phaseOf(lesson);
  // Asked first, since the stored phase may still describe an earlier video while a new one is
  // being uploaded. The ids are compared because the one transfer may belong to another lesson.
  if (videos.transfer?.lessonId === lesson.id)
    return <Pill label={t('courses.editor.uploading')} tone="info" />;
  if (phase === 'READY' && among) {
    const length = timeLeft(lesson.videoDurationSeconds);
    // An empty length is filtered out, so no separator is left hanging after the text.
    return (
      <Text style={styles.facts}>
        {[`🎬 ${t('courses.editor.ready')}`, length].filter(Boolean).join(' · ')}
      </Text>
    );
  }
  if (phase) return <Pill label={`🎬 ${t(LOOKS[phase].text)}`} tone={LOOKS[phase].tone} />;
  // Reached without a transfer or a phase: a stored status is shown as it is, and a lesson with
  // none gets the call to upload. Either way the pill has the warning tone.
  return <Pill label={`🎬 ${lesson.videoStatus || t('courses.editor.uploadVideo')}`} tone="warning" />;
}

type LessonVideoProps = { lesson: CreatorLesson; videos: LessonVideos; busy: string | null };

/** The video of the lesson that is open: how it stands, and what can be done with it. */
export default function LessonVideo({ lesson, videos, busy }: LessonVideoProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { id, pendingMuxStatus, pendingMuxFailureType, videoStatus } = lesson;
  // Null when the upload belongs to another lesson; that lesson's progress then stays out of this
  // view, though `busy` can still block the buttons.
  const transfer = videos.transfer?.lessonId === id ? videos.transfer : null;
  const phase = videos.phaseOf(lesson);
  // The busy key is built from the name and the lesson id, such as `video-check-a1`, and must
  // match what the upload code sets for the right button to show as loading.
  const action = (name: string, title: string, onPress: () => void, main = false) => (
    <AppButton
      title={title}
      variant={main ? 'primary' : 'secondary'}
      size="sm"
      loading={busy === `${name}-${id}`}
      disabled={busy !== null}
      onPress={onPress}
    />
  );
  const failure = FAILURES[pendingMuxFailureType ?? ''];
  // Without a failure type no entry is found and `reason` stays empty, which leaves the line out
  // below.
  const reason = failure ? localizedCopy(failure) : pendingMuxFailureType;
  // PROCESSING offers a check and FAILED a retry, both only without a transfer. Choosing a file is
  // withheld while `pendingMuxStatus` is set, after a failure and during a transfer, so that no
  // second video is started over a pending one. It is the main button until a video is ready, then
  // a secondary one for replacing it. The note that the video is not shown yet depends on
  // `videoStatus` alone, so a lesson with a ready video does not get it while a replacement is
  // uploaded.
  return (
    <View style={styles.block}>
      {transfer || phase ? <VideoState lesson={lesson} videos={videos} /> : null}
      {transfer ? <Progress transfer={transfer} /> : null}
      {videoStatus === 'READY' ? null : (
        <Text style={styles.hint}>{localizedCopy('courses.video.notShownYet')}</Text>
      )}
      {reason && !transfer ? (
        <Text style={styles.failure}>{t('courses.editor.videoFailureReason', { reason })}</Text>
      ) : null}
      {phase === 'PROCESSING' && !transfer
        ? action('video-check', t('courses.editor.checkVideoStatus'), () =>
            videos.checkLessonVideoStatus(lesson),
          )
        : null}
      {phase === 'FAILED' && !transfer
        ? action('video-reset', t('courses.editor.retry'), () => videos.retryLessonVideo(lesson), true)
        : null}
      {pendingMuxStatus || phase === 'FAILED' || transfer
        ? null
        : action(
            'video',
            t(videoStatus === 'READY' ? 'courses.editor.replaceVideo' : 'courses.editor.uploadVideo'),
            () => videos.pickLessonVideo(lesson),
            videoStatus !== 'READY',
          )}
    </View>
  );
}

function Progress({ transfer }: { transfer: Transfer }) {
  const styles = useStyles();
  const { progress, bytesTransferred, totalBytes, bytesPerSecond, estimatedSecondsRemaining } = transfer;
  // `progress` is a fraction: 0.426 becomes 43.
  const percent = Math.round(progress * 100);
  // Facts that are not known yet become empty and are filtered out before joining. A total of 0
  // hides the sizes, and a speed of 0 is dropped instead of reading "0.0 MB/s". A speed of
  // 3,145,728 bytes divided by 1,048,576 reads "3.0 MB/s".
  const facts = [
    totalBytes ? `${megabytes(bytesTransferred)} / ${megabytes(totalBytes)}` : '',
    bytesPerSecond ? `${(bytesPerSecond / 1_048_576).toFixed(1)} MB/s` : '',
    timeLeft(estimatedSecondsRemaining),
  ];
  return (
    <Card style={styles.progress}>
      <Text style={styles.percent}>{percent}%</Text>
      <ProgressBar percent={percent} />
      <Text style={styles.facts}>{facts.filter(Boolean).join(' · ')}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  block: { gap: spacing.sm },
  hint: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  failure: { fontSize: typography.fontSize.sm, color: colors.danger },
  progress: { padding: spacing.sm },
  percent: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  facts: { fontSize: typography.fontSize.caption, color: colors.textMuted },
}));
