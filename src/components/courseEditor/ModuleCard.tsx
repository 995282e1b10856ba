/*
 * Draws one module of the course being edited: its title field with buttons to move, delete and
 * save it, or a closed row that opens it, and below that its lessons and a button to add one.
 * Which of the two shows follows from the editor's shared `open` state, so opening another part
 * closes this one by itself. Typed titles go into the editor's drafts, while the buttons hand
 * their work to `structure`, whose actions set the `busy` that comes back here.
 */
import { View } from 'react-native';

import type { CreatorModule } from '@/api/courseCreator';
import RecordActions from '@/components/admin/RecordActions';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import Revealed from '@/components/Revealed';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import ClosedPart from './ClosedPart';
import LessonPart from './LessonPart';
import type { CourseEditor } from './useCourseEditor';
import type { CourseStructure } from './useCourseStructure';
import type { LessonVideos } from './useLessonVideos';

type ModuleCardProps = {
  editor: CourseEditor;
  structure: CourseStructure;
  videos: LessonVideos;
  module: CreatorModule;
  /**
   * Place among the course's modules, counted from 0. It switches off ↑ for the first module and
   * tells `moveModule` where to start.
   */
  position: number;
  /**
   * The card does not know how many modules there are, so its parent tells it when ↓ has nowhere
   * to go.
   */
  last: boolean;
};

/** A module with its lessons; one of them, or the module's own name, can be open for writing. */
export default function ModuleCard({ editor, structure, videos, module, position, last }: ModuleCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { id, lessons } = module;
  const { busy, open, setOpen, drafts } = editor;
  // Undefined while nothing is typed for this module. A field that was emptied holds '' and still
  // counts as unsaved.
  const typed = drafts.moduleTitles[id];
  // With `||` an emptied field would jump back to the saved title; `??` lets it stay empty.
  const title = typed ?? module.title;
  const isOpen = open?.part === 'module' && open.id === id;
  // Another module's action switches these buttons off too. The spinners compare `busy` with names
  // such as `module-save-${id}`, which must stay the same as those passed to `act` in
  // useCourseStructure.
  const disabled = busy !== null;
  return (
    <Card style={styles.card}>
      {isOpen ? (
        <Revealed when style={styles.open}>
          <AppInput
            label={t('courses.editor.moduleTitle')}
            returnKeyType="done"
            value={title}
            onChangeText={(text) => editor.change('moduleTitles', { [id]: text })}
          />
          <RecordActions>
            <SmallButton
              label="↑"
              about={title}
              disabled={disabled || position === 0}
              onPress={() => structure.moveModule(position, -1)}
            />
            <SmallButton
              label="↓"
              about={title}
              disabled={disabled || last}
              onPress={() => structure.moveModule(position, 1)}
            />
            <SmallButton
              label={t('courses.editor.deleteModule')}
              about={title}
              tone="quietDanger"
              loading={busy === `module-delete-${id}`}
              disabled={disabled}
              onPress={() => structure.removeModule(module)}
            />
          </RecordActions>
          <AppButton
            title={t('uiCopy.hifadhiEndeleaKce21d3')}
            loading={busy === `module-save-${id}`}
            disabled={disabled}
            onPress={() => structure.saveModuleAndContinue(module)}
          />
        </Revealed>
      ) : (
        <ClosedPart
          label={t('courses.editor.moduleTitle')}
          title={title}
          unsaved={typed !== undefined}
          onOpen={() => setOpen({ part: 'module', id })}
        />
      )}
      {lessons.map((lesson, place) => (
        <LessonPart
          key={lesson.id}
          editor={editor}
          structure={structure}
          videos={videos}
          module={module}
          lesson={lesson}
          position={place}
        />
      ))}
      <View style={styles.actions}>
        <SmallButton
          label={t('courses.editor.addLesson')}
          about={title}
          tone="accent"
          loading={busy === `lesson-add-${id}`}
          disabled={disabled}
          onPress={() => structure.addLesson(module)}
        />
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ spacing }) => ({
  card: { gap: spacing.xs },
  open: { gap: spacing.sm },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xs },
}));
