/*
 * Shows three sections for one lesson, each with a heading and a place for an action beside it.
 * `useLessonMaterial` supplies the notes, the quiz, the upload progress and the handlers, while
 * the list of documents is read from `lesson` itself. All buttons drawn here share `editor.busy`,
 * a single key that names the work under way: the button whose key matches shows it is loading,
 * and the others are disabled until the key is null again.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { CreatorLesson } from '@/api/courseCreator';
import SmallButton from '@/components/admin/SmallButton';
import AppInput from '@/components/AppInput';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { megabytes, MOST_NOTES, newQuiz } from '@/rules/courseEditor';
import { themedStyles } from '@/theme/themedStyles';

import QuizFields from './QuizFields';
import type { CourseEditor } from './useCourseEditor';
import { useLessonMaterial } from './useLessonMaterial';

/**
 * `lesson` supplies the id that goes into the busy keys, so it must be the same lesson that
 * `material` works on.
 */
type LessonMaterialFieldsProps = { editor: CourseEditor; lesson: CreatorLesson };

/** Notes, documents and quiz of the lesson that is open. */
export default function LessonMaterialFields({ editor, lesson }: LessonMaterialFieldsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { busy } = editor;
  const material = useLessonMaterial(editor, lesson);
  // Notes and quiz are taken from `material` and not from `lesson`, because edits go back through
  // `typeNotes` and `writeQuiz` of the same object.
  const { notes, quiz, uploading } = material;
  const { id, resources } = lesson;
  // Builds a section's action. The name and the lesson id form the busy key: for a lesson with id
  // `a1`, the notes button loads while `busy` is `notes-a1`, and a `busy` of `resource-a1` merely
  // disables it. The names passed in must therefore match the keys that the editor sets, or the
  // button would be blocked without showing why.
  const button = (name: string, label: string, onPress: () => void) => (
    <SmallButton
      label={label}
      tone="accent"
      loading={busy === `${name}-${id}`}
      disabled={busy !== null}
      onPress={onPress}
    />
  );
  // The delete button of a document uses the id of the resource in its key, not that of the
  // lesson, so only the row being removed shows as loading. The notes input takes no `disabled`,
  // so typing can go on during a save. `uploading` is compared with null to let a progress of 0
  // show. A new quiz enters through `writeQuiz`, the same call that carries later edits, and the
  // add button gives way to `QuizFields` as soon as `quiz` is set; `persistQuiz` is tied to the
  // save button there.
  return (
    <>
      <Section
        title={t('courses.editor.lessonNotes')}
        action={button('notes', t('courses.editor.save'), material.saveLessonNotes)}
      >
        <AppInput
          accessibilityLabel={t('courses.editor.lessonNotes')}
          placeholder={t('courses.editor.notesPlaceholder')}
          multiline
          numberOfLines={5}
          maxLength={MOST_NOTES}
          value={notes}
          onChangeText={material.typeNotes}
        />
      </Section>

      <Section
        title={t('courses.editor.supportDocuments')}
        action={button('resource', t('courses.editor.addResource'), material.pickLessonResource)}
      >
        {resources.map((resource) => (
          <View key={resource.id} style={styles.document}>
            <View style={styles.words}>
              <Text numberOfLines={2} style={styles.name}>
                {resource.fileName}
              </Text>
              <Text style={styles.hint}>{megabytes(resource.size)}</Text>
            </View>
            <SmallButton
              label={t('courses.editor.removeResource')}
              about={resource.fileName}
              tone="danger"
              loading={busy === `resource-delete-${resource.id}`}
              disabled={busy !== null}
              onPress={() => material.removeResource(resource)}
            />
          </View>
        ))}
        {resources.length ? null : <Text style={styles.hint}>{t('courses.editor.noResources')}</Text>}
        {uploading === null ? null : (
          <Text accessibilityLiveRegion="polite" style={styles.name}>
            {t('courses.editor.resourceUploadProgress', { progress: uploading })}
          </Text>
        )}
        <Text style={styles.hint}>{t('courses.editor.resourceLimit')}</Text>
      </Section>

      <Section
        title={t('courses.editor.quiz')}
        action={
          quiz ? null : button('quiz', t('courses.editor.addQuiz'), () => material.writeQuiz(newQuiz(id)))
        }
      >
        {quiz ? (
          <QuizFields
            lessonId={id}
            quiz={quiz}
            busy={busy}
            onChange={material.writeQuiz}
            onSave={() => material.persistQuiz(quiz)}
            onRemove={() => material.removeQuiz(quiz)}
          />
        ) : (
          <Text style={styles.hint}>{t('courses.editor.noQuiz')}</Text>
        )}
      </Section>
    </>
  );
}

/**
 * `action` may be null, as it is for the quiz section once there is a quiz.
 */
type SectionProps = { title: string; action: ReactNode; children: ReactNode };

function Section({ title, action, children }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      {children}
    </View>
  );
}

/**
 * `head` has a least height, so a heading without an action keeps its row from shrinking below 44.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  section: { gap: spacing.sm, paddingTop: spacing.sm, borderTopWidth: 1, borderTopColor: colors.divider },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  title: {
    flex: 1,
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  document: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.semibold, color: colors.text },
  hint: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
}));
