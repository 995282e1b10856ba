/*
 * Shows the form for one lesson's quiz: the passing percentage, whether the quiz is required, and
 * the questions with their answers. It keeps no state of its own: an edit builds a new quiz from
 * `quiz` and hands it to `onChange`, and shows once the parent passes it back. Questions work the
 * same way one level down, where `QuestionFields` builds a changed question and `QuizFields` puts
 * it in its place. Saving and deleting are left to the parent through `onSave` and `onRemove`.
 */
import { Pressable, Text, View } from 'react-native';

import type { CreatorQuiz } from '@/api/courseCreator';
import SmallButton from '@/components/admin/SmallButton';
import AppInput from '@/components/AppInput';
import { ToggleField } from '@/components/FormKit';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { MOST_OPTIONS, MOST_QUESTIONS, percentOf, withoutOption, withQuestion } from '@/rules/courseEditor';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Taken from the quiz type itself, so a change to the API's questions reaches this form without a
 * second definition.
 */
type Question = CreatorQuiz['questions'][number];

type QuizFieldsProps = {
  lessonId: string;
  quiz: CreatorQuiz;
  /**
   * Name of the running action, or null. The spinners wait for `quiz-save-${lessonId}` and
   * `quiz-delete-${lessonId}`, so the parent has to start its actions under exactly these names.
   */
  busy: string | null;
  onChange: (quiz: CreatorQuiz) => void;
  onSave: () => void;
  onRemove: () => void;
};

/** The questions of a lesson's quiz. Texts can be written on while something is being saved. */
export default function QuizFields({ lessonId, quiz, busy, onChange, onSave, onRemove }: QuizFieldsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { questions } = quiz;
  // Goes to the toggle and the buttons. The text fields and the marks for the right answer do not
  // take it.
  const disabled = busy !== null;
  // Finds the question by id, not by place, so ids must be unique within a quiz. With q1, q2 and
  // q3, a change to q2 gives q1, the changed one, q3; the other two stay the same objects. An id
  // that is no longer there changes nothing.
  const changeQuestion = (changed: Question) =>
    onChange({ ...quiz, questions: questions.map((one) => (one.id === changed.id ? changed : one)) });
  // The percentage field shows the number that `percentOf` made of the typing, not the typing
  // itself. A question gets a remove handler while there are at least two, so one is left in the
  // form; at `MOST_QUESTIONS` the button for adding goes away.
  return (
    <>
      <AppInput
        label={t('courses.editor.passingPercent')}
        keyboardType="number-pad"
        maxLength={3}
        value={String(quiz.passingPercent)}
        onChangeText={(typed) => onChange({ ...quiz, passingPercent: percentOf(typed) })}
      />
      <ToggleField
        title={t('courses.editor.quizRequired')}
        subtitle={t('courses.editor.quizRequiredHelp')}
        value={quiz.requiredForCompletion}
        disabled={disabled}
        onChange={(requiredForCompletion) => onChange({ ...quiz, requiredForCompletion })}
      />
      {questions.map((question, position) => (
        <QuestionFields
          key={question.id}
          question={question}
          number={position + 1}
          disabled={disabled}
          onChange={changeQuestion}
          onRemove={
            questions.length > 1
              ? () => onChange({ ...quiz, questions: questions.filter(({ id }) => id !== question.id) })
              : undefined
          }
        />
      ))}
      <View style={styles.actions}>
        {questions.length < MOST_QUESTIONS ? (
          <SmallButton
            label={t('courses.editor.addQuestion')}
            disabled={disabled}
            onPress={() => onChange(withQuestion(quiz, lessonId))}
          />
        ) : null}
        <SmallButton
          label={t('courses.editor.saveQuiz')}
          tone="accent"
          loading={busy === `quiz-save-${lessonId}`}
          disabled={disabled}
          onPress={onSave}
        />
        <SmallButton
          label={t('courses.editor.deleteQuiz')}
          tone="danger"
          loading={busy === `quiz-delete-${lessonId}`}
          disabled={disabled}
          onPress={onRemove}
        />
      </View>
    </>
  );
}

type QuestionFieldsProps = {
  question: Question;
  /**
   * Counted from 1 for the heading: the question at position 0 is number 1.
   */
  number: number;
  disabled: boolean;
  onChange: (question: Question) => void;
  /**
   * Left out when the question has to stay; its button is then not drawn at all, rather than
   * disabled.
   */
  onRemove?: () => void;
};

/**
 * Draws one question as a radio group in which the marked option is the right answer. Its edits
 * spread `question` first, which keeps the id that `changeQuestion` needs to find it again.
 */
function QuestionFields({ question, number, disabled, onChange, onRemove }: QuestionFieldsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `correctOptionIndex` counts from 0 within `options`. Of A, B and C with index 2, removing A
  // would put C at 1, so removal goes through `withoutOption`, which is given the whole question.
  // A new answer is added at the end, where it shifts no place.
  const { prompt, options, correctOptionIndex } = question;
  const heading = t('courses.editor.questionNumber', { number });
  // An answer can be removed while there are three or more, so two remain to choose between.
  // Adding stops at `MOST_OPTIONS`.
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={heading} style={styles.question}>
      <View style={styles.head}>
        <Text style={styles.heading}>{heading}</Text>
        {onRemove ? (
          <SmallButton
            label={t('courses.editor.removeQuestion')}
            about={String(number)}
            disabled={disabled}
            onPress={onRemove}
          />
        ) : null}
      </View>
      <AppInput
        accessibilityLabel={heading}
        placeholder={t('courses.editor.questionPlaceholder')}
        multiline
        value={prompt}
        onChangeText={(typed) => onChange({ ...question, prompt: typed })}
      />
      {options.map((option, place) => {
        // Compared by place and not by text, so two answers with the same words, or two empty
        // ones, still show a single mark.
        const right = place === correctOptionIndex;
        // Counts from 1, so place 0 is answer 1. It serves as placeholder and also as the spoken
        // name of the mark, the field and the remove button.
        const name = t('courses.editor.answerPlaceholder', { number: place + 1 });
        return (
          <View key={place} style={styles.option}>
            <Pressable
              accessibilityRole="radio"
              accessibilityLabel={`✓ ${name}`}
              aria-checked={right}
              onPress={() => onChange({ ...question, correctOptionIndex: place })}
              style={[styles.mark, right && styles.right]}
            >
              <Text style={[styles.sign, right && styles.rightSign]}>✓</Text>
            </Pressable>
            <View style={styles.answer}>
              <AppInput
                accessibilityLabel={`${heading}, ${name}`}
                placeholder={name}
                value={option}
                onChangeText={(typed) =>
                  onChange({ ...question, options: options.map((one, at) => (at === place ? typed : one)) })
                }
              />
            </View>
            {options.length > 2 ? (
              <SmallButton
                label="×"
                about={name}
                disabled={disabled}
                onPress={() => onChange(withoutOption(question, place))}
              />
            ) : null}
          </View>
        );
      })}
      {options.length < MOST_OPTIONS ? (
        <SmallButton
          label={t('courses.editor.addAnswer')}
          about={String(number)}
          disabled={disabled}
          onPress={() => onChange({ ...question, options: [...options, ''] })}
        />
      ) : null}
    </View>
  );
}

/**
 * `right` and `rightSign` come after `mark` and `sign` in their style arrays, so their colours win
 * for the chosen answer. `answer` takes the width that the mark and the remove button leave.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  question: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceAlt,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  heading: {
    flex: 1,
    fontSize: typography.fontSize.caption,
    fontWeight: '800',
    color: colors.textSecondary,
  },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  mark: {
    width: 40,
    height: sizing.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.borderStrong,
    backgroundColor: colors.surface,
  },
  right: { borderColor: colors.primary, backgroundColor: colors.primary },
  sign: { fontSize: typography.fontSize.md, color: colors.textMuted },
  rightSign: { fontWeight: '800', color: colors.onPrimary },
  answer: { flex: 1, minWidth: 0 },
}));
