/*
 * Shows one course to a visitor as a demo: video, lesson list, material, quiz, progress and
 * certificate. The route component takes the course id from the address and mounts an inner
 * component, which gets the course and the current lesson from useCourseDemo and keeps only the
 * open panel itself. Choosing a lesson goes through one local function, whether from the list or
 * from the previous and next steps. A passed quiz reloads the demo to bring in new progress, while
 * an issued certificate is written straight into the demo already held.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { downloadPublicDemoLessonResource, submitPublicDemoQuiz } from '@/api/publicDemos';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import CreatorInvitation from '@/components/courses/CreatorInvitation';
import DemoBrand from '@/components/courses/DemoBrand';
import DemoCertificate from '@/components/courses/DemoCertificate';
import LearningProgress from '@/components/courses/LearningProgress';
import LessonGroup from '@/components/courses/LessonGroup';
import LessonMaterial from '@/components/courses/LessonMaterial';
import LessonRow from '@/components/courses/LessonRow';
import LessonSteps from '@/components/courses/LessonSteps';
import LessonVideo from '@/components/courses/LessonVideo';
import PanelButtons, { type PlayerPanel } from '@/components/courses/PanelButtons';
import QuizCard from '@/components/courses/QuizCard';
import { useCourseDemo } from '@/components/courses/useCourseDemo';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import SystemBars from '@/components/SystemBars';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useHomePath } from '@/hooks/useHomePath';
import { backendAddress } from '@/platform/backendAddress';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { LightTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** A real course, for whoever has no account yet. It looks the same in every theme. */
export default function PublicCourseDemoScreen() {
  useLocalizedCopyRevision();
  // Expo Router can hand over a repeated parameter as an array, so it is reduced to one value
  // first. A missing or empty id ends in the empty state below, and CourseDemo is mounted only
  // with a real one.
  const courseId = firstParam(useLocalSearchParams().courseId);
  // The key makes React mount a new CourseDemo when the id changes. Without it, going from one
  // course to another would keep the panel that was open in the first, along with any state the
  // hooks hold.
  return (
    <LightTheme>
      <SystemBars />
      <Screen>
        {courseId ? (
          <CourseDemo key={courseId} courseId={courseId} />
        ) : (
          <EmptyList icon="🎓" title={localizedCopy('lit.a6712016c6')} />
        )}
      </Screen>
    </LightTheme>
  );
}

/**
 * Renders in two stages: the loading or failed state until there is a demo, then the whole page.
 * The hooks stand above the early return because React needs them to run in the same order on each
 * render.
 */
function CourseDemo({ courseId }: { courseId: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // One value for both panels, so contents and material can't be open together; null means that
  // both are closed.
  const [panel, setPanel] = useState<PlayerPanel>(null);
  const { read } = useAction();
  const home = useHomePath();
  const visit = useCourseDemo(courseId);
  // The lesson and its content can each be missing while the demo is there, so the markup tests
  // them separately: the video and title need only the lesson, the material and the quiz need
  // both. Material counts as present when there are notes beyond blanks or at least one resource;
  // notes of "  " with no resources give false. setDemo is used with an updater, so a new
  // certificate joins whatever demo is held at that moment, and nothing is made up if none is.
  const { demo, setDemo, lesson, previous, next, content, player } = visit;

  // The test is on the demo and not on a running read. A reload after a passed quiz therefore
  // leaves the page standing for as long as the hook keeps the old demo.
  if (!demo) {
    // The back button joins in only when the read has failed; while it is still running there is
    // just the spinner with its text.
    return (
      <View style={styles.middle}>
        <LoadState
          {...visit.reading}
          reload={visit.reloadDemo}
          failedTitle={localizedCopy('deep.36f8da17443c')}
          skeleton={
            <>
              <Spinner large />
              <Text style={styles.text}>{t('uiCopy.inafunguaDemoCourseKd0ca37')}</Text>
            </>
          }
        />
        {visit.reading.error ? (
          <AppButton title={t('common.actions.back')} variant="ghost" onPress={() => instantBackOr(home)} />
        ) : null}
      </View>
    );
  }

  // Closes the panel before the lesson changes, so that a pick from the contents leads to the
  // video without the list beneath it, and the material of one lesson doesn't stay open over the
  // next.
  function open(id: string) {
    setPanel(null);
    visit.open(id);
  }

  // This flag speaks for the whole course and brings out the certificate. The lessons have a flag
  // of the same name, which the list renames to done so that it doesn't hide this one.
  const { completed, percent } = demo.progress;
  // Video lengths are rounded up to whole minutes: 61 seconds give ceil(61 / 60) = 2, and a length
  // of 0 or none shows no duration at all. The quiz is revealed once visit.ended is true and it
  // hasn't been passed; its key is the lesson id, so answers given in one lesson don't turn up in
  // the next.
  return (
    <>
      <DemoBrand />
      <Text accessibilityRole="header" style={styles.course}>
        {demo.course.title}
      </Text>
      {lesson ? (
        <>
          <LessonVideo player={player} />
          <Text accessibilityRole="header" style={styles.lesson}>
            {lesson.title}
          </Text>
        </>
      ) : null}
      <PanelButtons
        open={panel}
        hasMaterial={Boolean(content?.notes?.trim() || content?.resources.length)}
        onChange={setPanel}
      />
      {panel === 'contents' ? (
        <Card>
          {demo.modules.map((module) => (
            <LessonGroup key={module.id} title={module.title}>
              {module.lessons.map(({ id, title, completed: done, videoDurationSeconds }) => (
                <LessonRow
                  key={id}
                  title={title}
                  icon={done ? '✓' : '▶'}
                  duration={
                    videoDurationSeconds
                      ? `${Math.ceil(videoDurationSeconds / 60)} ${t('courses.demo.durationUnitMinutes')}`
                      : undefined
                  }
                  current={id === lesson?.id}
                  completed={done}
                  onPress={() => open(id)}
                />
              ))}
            </LessonGroup>
          ))}
        </Card>
      ) : null}
      {content && lesson && panel === 'material' ? (
        <Card>
          <LessonMaterial
            lessonId={lesson.id}
            content={content}
            download={(id) => downloadPublicDemoLessonResource(courseId, lesson.id, id)}
            failed={localizedCopy('deep.e4925280b682')}
          />
        </Card>
      ) : null}
      <LessonSteps
        disabled={visit.loadingLesson}
        onPrevious={previous && (() => open(previous.id))}
        onNext={next && (() => open(next.id))}
      />
      <LearningProgress percent={percent} />
      {content?.quiz && lesson ? (
        <Revealed when={visit.ended && !content.quiz.passed}>
          <QuizCard
            key={lesson.id}
            content={{ quiz: content.quiz, quizPassed: content.quiz.passed, latestQuizResult: null }}
            submit={(answers) => submitPublicDemoQuiz(courseId, lesson.id, answers)}
            onGraded={(passed) => {
              // A quiz can be the last thing that a lesson, and with it the course, waited for.
              if (passed) void visit.reloadDemo();
            }}
            words={{
              answerAll: localizedCopy('lit.3a3776f960'),
              failed: localizedCopy('res.01885596d4c6'),
            }}
          />
        </Revealed>
      ) : null}
      {completed ? (
        <>
          <Card selected>
            <Text style={styles.completed}>{t('uiCopy.umemalizaDemoCourseK539588')}</Text>
          </Card>
          <DemoCertificate
            courseId={courseId}
            certificate={demo.certificate}
            onIssued={(certificate) => setDemo((held) => held && { ...held, certificate })}
          />
        </>
      ) : null}
      <CreatorInvitation
        title={t('uiCopy.hiviNdivyoMwanafunziWakoAnavyowezaKujifunzaBilaWeweKK9bc299')}
        message={t('uiCopy.ukoTayariKuwekaCourseYakoVumaroK5179c2')}
        // The page asks for the phone number, and leads on to the registration.
        onPress={() => read('account', () => openAddress(`${backendAddress}/auth/login`))}
      />
      <Text style={styles.note}>
        {t('uiCopy.demoHiiHaitengeneziUnunuziPaidEntitlementWalaChetiRaK21c8a7')}
      </Text>
    </>
  );
}

/**
 * The middle style grows to the free height, which is what lets the loading state sit in the
 * centre instead of at the top.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  text: { fontSize: typography.fontSize.md, color: colors.textSecondary },
  course: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  lesson: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  completed: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  note: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
