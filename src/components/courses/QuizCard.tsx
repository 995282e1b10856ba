/*
 * Shows a lesson's questions, gathers one choice for each and sends them for grading. The choices
 * and the newest result live here, while the earlier result and the lasting `quizPassed` come in
 * through `content`. Choosing clears the shown result, sending replaces it, and `onGraded` tells
 * the parent. Once passed, the options are disabled and the submit button is gone.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { CourseLearningContent, CourseQuiz, CourseQuizResult } from '@/api/courses';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import Revealed from '@/components/Revealed';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The public demo tells no more than whether it was passed, and the score. */
type Graded = Pick<CourseQuizResult, 'passed' | 'percentage'> & Partial<CourseQuizResult>;

type QuizCardProps = {
  content: Pick<CourseLearningContent, 'quizPassed'> & {
    /**
     * Null draws nothing at all.
     */
    quiz: Pick<CourseQuiz, 'passingPercent' | 'questions'> | null;
    latestQuizResult: Graded | null;
  };
  /**
   * Gets one number for each question, in the order of `quiz.questions`: the zero-based position
   * of the chosen option. A rejection is shown as an alert.
   */
  submit: (answers: number[]) => Promise<Graded>;
  /** The service has graded the answers, and the learner has passed or not. */
  onGraded: (passed: boolean) => void;
  /**
   * Replaces the standard texts for an incomplete quiz and for a failure without a message of its
   * own.
   */
  words?: { answerAll: string; failed: string };
};

/** The questions of one lesson: give it the lesson's id as its key. The service alone knows the right answers. */
export default function QuizCard({ content, submit, onGraded, words }: QuizCardProps) {
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  const styles = useStyles();
  // Keyed by question id. The value is the option's position, so 0 is a real answer and a missing
  // key means unanswered.
  const [answers, setAnswers] = useState<Record<string, number>>({});
  // Undefined until something is chosen or sent here: then the last visit's result counts.
  const [latest, setLatest] = useState<Graded | null>();
  const { quiz } = content;
  // Must stay below the hooks, which have to run on every render even without a quiz.
  if (!quiz) return null;

  // Null and undefined differ here: undefined falls back to the earlier result, null shows none.
  // With an earlier result of 40%, the card opens with 40%, and the first choice clears it.
  const result = latest === undefined ? content.latestQuizResult : latest;
  // Either source is enough, so a quiz passed before stays passed even when the latest result is a
  // failed one.
  const passed = content.quizPassed || result?.passed === true;
  const tell = (message: string) => showAlert(t('courses.player.quiz'), message);

  // An older result no longer fits the changed answers, so it is cleared; unless the quiz is
  // passed, the button then reads "submit" again instead of "retry".
  function choose(questionId: string, option: number) {
    setAnswers((held) => ({ ...held, [questionId]: option }));
    setLatest(null);
  }

  function send() {
    // The `!` is needed because TypeScript does not carry the null check above into a function
    // declaration. With questions a and b and answers { b: 0 } this gives [undefined, 0].
    const chosen = quiz!.questions.map(({ id }) => answers[id]);
    // Looks for undefined and not for falsy values, since position 0 is a valid choice. Nothing is
    // sent until every question is answered.
    if (chosen.includes(undefined)) {
      return tell(words?.answerAll ?? t('courses.player.quizAnswerAll'));
    }
    return run(
      'send',
      async () => {
        // If this fails, neither the result nor the parent is touched, and the choices stay for
        // another try.
        const graded = await submit(chosen as number[]);
        setLatest(graded);
        onGraded(graded.passed);
      },
      (error) => tell(messageOf(error) || (words?.failed ?? t('courses.common.error'))),
    );
  }

  // `when` is the score plus one, so that a score of 0% gives 1 and differs from the 0 that stands
  // for no fresh result. The score is drawn only if it agrees with the pill: with `quizPassed` set
  // and a latest result that failed at 40%, the pill says passed and the 40% is left out. Without
  // a `total`, the percentage stands alone.
  return (
    <Card>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.heading}>
          {t('courses.player.quiz')}
        </Text>
        <Text style={styles.mark}>{t('courses.player.passMark', { percent: quiz.passingPercent })}</Text>
      </View>
      {quiz.questions.map(({ id, prompt, options }, index) => (
        <View key={id} accessibilityRole="radiogroup" accessibilityLabel={prompt} style={styles.question}>
          <Text style={styles.prompt}>
            {index + 1}. {prompt}
          </Text>
          {options.map((option, position) => (
            <Option
              key={position}
              label={option}
              chosen={answers[id] === position}
              disabled={passed || busy !== null}
              onPress={() => choose(id, position)}
            />
          ))}
        </View>
      ))}
      <Revealed when={latest ? latest.percentage + 1 : 0} style={styles.result}>
        {passed || result ? (
          <>
            <Pill
              badge
              label={t(passed ? 'courses.player.quizPassed' : 'courses.player.quizFailed')}
              tone={passed ? 'success' : 'warning'}
            />
            {result && result.passed === passed ? (
              <Text style={styles.score}>
                {result.total ? `${result.correct}/${result.total} • ` : ''}
                {result.percentage}%
              </Text>
            ) : null}
          </>
        ) : null}
      </Revealed>
      {passed ? null : (
        <AppButton
          title={t(result ? 'courses.player.retryQuiz' : 'courses.player.submitQuiz')}
          variant="secondary"
          loading={busy !== null}
          onPress={send}
        />
      )}
    </Card>
  );
}

type OptionProps = { label: string; chosen: boolean; disabled: boolean; onPress: () => void };

/**
 * One radio button. The drawn circle is hidden from screen readers, because `aria-checked` already
 * tells them the state. It keeps no choice itself: `chosen` comes from the answers in `QuizCard`,
 * which keeps one position for each question, so choosing another option releases the first.
 */
function Option({ label, chosen, disabled, onPress }: OptionProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={chosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.option, chosen && styles.chosen, pressed && styles.pressed]}
    >
      <Text aria-hidden style={[styles.ring, chosen && styles.chosenRing]}>
        {chosen ? '●' : '○'}
      </Text>
      <Text style={styles.optionText}>{label}</Text>
    </Pressable>
  );
}

/**
 * `option` has a minimum height and not a fixed one, so long answers can wrap; `optionText` takes
 * the width left beside the ring.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.xs },
  heading: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  mark: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  question: { gap: spacing.xs, paddingTop: spacing.xs },
  prompt: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.semibold,
    color: colors.text,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: sizing.touchTarget,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.border,
  },
  chosen: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  pressed: { opacity: 0.8 },
  ring: { fontSize: 18, lineHeight: 22, color: colors.textMuted },
  chosenRing: { color: colors.success },
  optionText: {
    flex: 1,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.text,
  },
  result: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  score: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
}));
