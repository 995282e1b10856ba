/*
 * Switches one lesson between a closed row and its full set of fields, guided by `editor.open`.
 * Texts typed but not saved live in `editor.drafts` under the lesson's id, so they outlast closing
 * the lesson and mark its row as unsaved. Saving, moving, deleting and the demo switch go to
 * `structure`, the video goes to `videos`, and one `busy` key blocks these actions together.
 */
import type { CreatorLesson, CreatorModule } from '@/api/courseCreator';
import RecordActions from '@/components/admin/RecordActions';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { ToggleField } from '@/components/FormKit';
import Revealed from '@/components/Revealed';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import ClosedPart from './ClosedPart';
import LessonMaterialFields from './LessonMaterialFields';
import LessonVideo, { VideoState } from './LessonVideo';
import type { CourseEditor } from './useCourseEditor';
import type { CourseStructure } from './useCourseStructure';
import type { LessonVideos } from './useLessonVideos';

type LessonPartProps = {
  editor: CourseEditor;
  structure: CourseStructure;
  videos: LessonVideos;
  module: CreatorModule;
  lesson: CreatorLesson;
  /**
   * Index within `module.lessons`, counted from 0; it has to match the present order, since moves
   * are made by position.
   */
  position: number;
};

/** A lesson: a row, or everything that belongs to it while it is open. */
export default function LessonPart(props: LessonPartProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { editor, structure, videos, module, lesson, position } = props;
  const { busy, open, setOpen, drafts } = editor;
  const { id } = lesson;
  // `??` lets an emptied title stand: with `||` the saved title would jump back into the input as
  // soon as the last letter was deleted.
  const title = drafts.lessonTitles[id] ?? lesson.title;
  const disabled = busy !== null;
  // Both the part and the id are compared, because `open` can name another kind of part. The hooks
  // stay above this early return, so their order is the same for a closed and an open lesson.
  if (!(open?.part === 'lesson' && open.id === id)) {
    // A draft counts by the presence of its key, so a title typed back to its old wording still
    // shows as unsaved while the entry exists. The shown number starts from 1: position 0 becomes
    // "1".
    return (
      <ClosedPart
        number={position + 1}
        title={title}
        state={<VideoState lesson={lesson} videos={videos} among />}
        unsaved={[drafts.lessonTitles, drafts.notes, drafts.quizzes].some((typed) => id in typed)}
        onOpen={() => setOpen({ part: 'lesson', id })}
      />
    );
  }
  // The ends of the module limit the moves: with three lessons, position 0 cannot go up and
  // position 2, which equals 3 - 1, cannot go down. The title input stays open to typing while
  // `busy` is set.
  return (
    <Revealed when style={styles.open}>
      <AppInput
        label={t('courses.editor.lessonTitle')}
        returnKeyType="done"
        value={title}
        onChangeText={(text) => editor.change('lessonTitles', { [id]: text })}
      />
      <LessonVideo lesson={lesson} videos={videos} busy={busy} />
      <ToggleField
        title={t('courses.editor.demo')}
        value={lesson.isDemo}
        disabled={disabled}
        onChange={(isDemo) => void structure.toggleDemo(lesson, isDemo)}
      />
      <LessonMaterialFields editor={editor} lesson={lesson} />
      <AppButton
        title={t('uiCopy.hifadhiEndeleaKce21d3')}
        loading={busy === `lesson-save-${id}`}
        disabled={disabled}
        onPress={() => structure.saveLessonAndContinue(lesson)}
      />
      <RecordActions>
        <SmallButton
          label={t('courses.editor.moveUp')}
          disabled={disabled || position === 0}
          onPress={() => structure.moveLesson(module, position, -1)}
        />
        <SmallButton
          label={t('courses.editor.moveDown')}
          disabled={disabled || position === module.lessons.length - 1}
          onPress={() => structure.moveLesson(module, position, 1)}
        />
        <SmallButton
          label={t('courses.editor.deleteLesson')}
          tone="quietDanger"
          loading={busy === `lesson-delete-${id}`}
          disabled={disabled}
          onPress={() => structure.removeLesson(lesson)}
        />
      </RecordActions>
    </Revealed>
  );
}

/**
 * The negative side margin takes back part of the padding, so the fields sit less far in than the
 * frame alone would push them.
 */
const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  open: {
    gap: spacing.md,
    marginHorizontal: -spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.primary,
  },
}));
