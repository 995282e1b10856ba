/*
 * Gives the editor the actions that add, save, order and remove modules and lessons. They run
 * through `editor.act`, which lets one run at a time and reads the course again after a success,
 * so nothing here changes the held course itself. The two save actions check the title first, send
 * it, compare the answer, move the screen on and report in `sent` which drafts are now stored. The
 * actions that can create something also pass on `key`, which stays the same when a failed attempt
 * is repeated.
 */
import { invalidateCourseCatalogCache } from '@/api/courseCache';
import {
  addCourseLesson,
  addCourseModule,
  deleteCourseLesson,
  deleteCourseModule,
  reorderCourseLessons,
  reorderCourseModules,
  saveCourseLessonQuiz,
  updateCourseLesson,
  updateCourseLessonNotes,
  updateCourseModule,
  type CreatorCourse,
  type CreatorLesson,
  type CreatorModule,
} from '@/api/courseCreator';
import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isTitle, moved } from '@/rules/courseEditor';

import type { CourseEditor, OpenPart } from './useCourseEditor';

/**
 * Counts from 1: a module with two lessons names the next one with 3.
 */
const lessonName = (number: number) => localizedCopy('tpl.f8bd1b6b0f', { v0: number });

/** The modules of a course and their lessons: adding, naming, ordering and removing them. */
export function useCourseStructure(editor: CourseEditor, { course, modules }: CreatorCourse) {
  const { t } = useContentConfig();
  // `open` is the part that was open when the button was pressed. `goOn` compares it with the
  // current one, so a tutor who opens lesson b while module a is being saved stays at b.
  const { courseId, drafts, act, open, setOpen } = editor;
  const refused = (title: string) => showAlert(title, t('courses.editor.publishBlocked'));

  /** Whoever has gone on writing elsewhere is left there. */
  const goOn = (next: OpenPart) => setOpen((now) => (now === open ? next : now));

  const addModule = () =>
    act('module-add', t('courses.editor.moduleTitle'), async (key) => {
      const title = localizedCopy('tpl.07a82b4198', { v0: modules.length + 1 });
      const { id } = await addCourseModule(courseId, title, key);
      goOn({ part: 'module', id });
    });

  function saveModuleAndContinue({ id, title: saved, lessons }: CreatorModule) {
    const heading = t('courses.editor.moduleTitle');
    // Trimmed, because `requireTitle` trims the service's answer before comparing; a space left at
    // the end here would make a good save fail.
    const title = (drafts.moduleTitles[id] ?? saved).trim();
    if (!isTitle('module', title)) return refused(heading);
    const moduleTitles = drafts.moduleTitles;
    void act(`module-save-${id}`, heading, async (key) => {
      editor.requireTitle((await updateCourseModule(courseId, id, { title })).title, title);
      const first = { title: lessonName(1), isDemo: false };
      // An existing first lesson is opened as it is; an empty module gets one made, so there is a
      // lesson to go on to.
      const lesson = lessons[0] ?? (await addCourseLesson(courseId, id, first, key));
      await invalidateCourseCatalogCache();
      goOn({ part: 'lesson', id: lesson.id });
      // Reports this module's draft alone, so titles typed for other modules remain unsaved
      // drafts.
      return { sent: { moduleTitles: pick(moduleTitles, id) } };
    });
  }

  const moveModule = (position: number, step: number) => {
    const order = moved(modules, position, step);
    // Without a new order nothing is sent.
    if (!order) return;
    // The service gets the whole order, not the step: with a, b and c, moving c up sends a, c, b.
    const ids = order.map(({ id }) => id);
    void act('module-order', t('courses.editor.title'), () => reorderCourseModules(courseId, ids));
  };

  const removeModule = ({ id, title, lessons }: CreatorModule) => {
    const heading = t('courses.editor.deleteModule');
    const remove = () => act(`module-delete-${id}`, heading, () => deleteCourseModule(courseId, id));
    // Tells how many lessons and students are affected; an unknown number of students counts as 0.
    const loss = localizedCopy('courses.moduleLoss', { v0: lessons.length, v1: course.students ?? 0 });
    // The deletion waits in `remove` until the tutor agrees.
    editor.askToRemove(heading, `${title}\n\n${loss}`, remove);
  };

  const addLesson = ({ id: moduleId, lessons }: CreatorModule) =>
    act(`lesson-add-${moduleId}`, t('courses.editor.lessonTitle'), async (key) => {
      const lesson = { title: lessonName(lessons.length + 1), isDemo: false };
      const { id } = await addCourseLesson(courseId, moduleId, lesson, key);
      goOn({ part: 'lesson', id });
    });

  function saveLessonAndContinue({ id, title: saved }: CreatorLesson) {
    const heading = t('courses.editor.lessonTitle');
    const title = (drafts.lessonTitles[id] ?? saved).trim();
    if (!isTitle('lesson', title)) return refused(heading);
    const { [id]: notes } = drafts.notes;
    const { [id]: quiz } = drafts.quizzes;
    // Holds the drafts of this lesson alone, as they were at the press. It is returned after the
    // last request, so if the quiz fails, title, notes and quiz all stay drafts and are sent again
    // on a repeat.
    const sent = {
      lessonTitles: pick(drafts.lessonTitles, id),
      notes: pick(drafts.notes, id),
      quizzes: pick(drafts.quizzes, id),
    };
    void act(`lesson-save-${id}`, heading, async () => {
      editor.requireTitle((await updateCourseLesson(courseId, id, { title })).title, title);
      // Notes that were emptied are '' and must be saved too; undefined means that they were not
      // touched.
      if (notes !== undefined) await updateCourseLessonNotes(courseId, id, notes);
      if (quiz) await saveCourseLessonQuiz(courseId, id, quiz);
      await invalidateCourseCatalogCache();
      goOn(null);
      return { sent };
    });
  }

  // `id` is the module's here, and `position` counts within that module, so a lesson moves among
  // its own module's lessons.
  const moveLesson = ({ id, lessons }: CreatorModule, position: number, step: number) => {
    const order = moved(lessons, position, step);
    if (!order) return;
    const ids = order.map((lesson) => lesson.id);
    void act('lesson-order', t('courses.editor.title'), () => reorderCourseLessons(courseId, id, ids));
  };

  const removeLesson = ({ id, title }: CreatorLesson) => {
    const heading = t('courses.editor.deleteLesson');
    const remove = () => act(`lesson-delete-${id}`, heading, () => deleteCourseLesson(courseId, id));
    editor.askToRemove(heading, title, remove);
  };

  const toggleDemo = ({ id }: CreatorLesson, isDemo: boolean) =>
    act(`lesson-demo-${id}`, t('courses.editor.demo'), async () => {
      // The answer is not returned, since `act` would take it for an object with `sent` and
      // `next`.
      await updateCourseLesson(courseId, id, { isDemo });
    });

  return {
    addModule,
    saveModuleAndContinue,
    moveModule,
    removeModule,
    addLesson,
    saveLessonAndContinue,
    moveLesson,
    removeLesson,
    toggleDemo,
  };
}

export type CourseStructure = ReturnType<typeof useCourseStructure>;

/** One draft among those of its kind; none when there is none. */
const pick = <T>(drafts: Record<string, T>, id: string): Record<string, T> =>
  drafts[id] === undefined ? {} : { [id]: drafts[id] };
