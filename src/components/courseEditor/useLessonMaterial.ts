/*
 * Joins what the server holds for one lesson with the editor's unsaved drafts, and sends the
 * notes, documents and quiz. Typing only changes drafts; saving and deleting go through the
 * editor's act under a key that carries the lesson's or the document's id. Successful note and
 * quiz requests report what was sent, in the same shape as the drafts. Upload progress is the only
 * state held here.
 */
import { useState } from 'react';

import {
  deleteCourseLessonQuiz,
  deleteCourseLessonResource,
  saveCourseLessonQuiz,
  updateCourseLessonNotes,
  uploadCourseLessonResource,
  type CreatorLesson,
  type CreatorQuiz,
} from '@/api/courseCreator';
import type { CourseLessonResource } from '@/api/courses';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { DOCUMENT_TYPES, LARGEST_DOCUMENT } from '@/rules/courseEditor';

import { chooseFile, type ChosenFile } from './pickFiles';
import type { CourseEditor } from './useCourseEditor';

/** What a lesson holds beside its video: notes, documents and a quiz. */
export function useLessonMaterial(editor: CourseEditor, lesson: CreatorLesson) {
  const { t } = useContentConfig();
  const { courseId, drafts, change, act } = editor;
  const { id } = lesson;
  const [uploading, setUploading] = useState<number | null>(null);
  // An emptied draft still counts, because ?? passes over null and undefined only: with saved
  // notes "abc" and a draft of "", the result is "".
  const notes = drafts.notes[id] ?? lesson.notes ?? '';
  const quiz = drafts.quizzes[id] ?? lesson.quiz ?? null;

  const saveLessonNotes = () => {
    const heading = t('courses.editor.lessonNotes');
    return act(`notes-${id}`, heading, async () => {
      await updateCourseLessonNotes(courseId, id, notes);
      const next = () => showAlert(heading, t('courses.editor.courseSaved'));
      // This is the text of the render in which saving began, the same that went to the server, so
      // anything typed during the request is not reported as sent.
      return { sent: { notes: { [id]: notes } }, next };
    });
  };

  const pickLessonResource = () => {
    const heading = t('courses.editor.supportDocuments');
    const send = (file: ChosenFile) =>
      act(`resource-${id}`, heading, async () => {
        setUploading(0);
        try {
          await uploadCourseLessonResource({ courseId, lessonId: id, ...file, onProgress: setUploading });
        } finally {
          // Null means no upload, whereas 0 means one that has just begun. Resetting in finally
          // ends the progress after a failure too.
          setUploading(null);
        }
      });
    const offer = () => chooseFile(DOCUMENT_TYPES, LARGEST_DOCUMENT, t('courses.editor.resourceLimit'), 0);
    return editor.choose(heading, offer, send);
  };

  const removeResource = (resource: CourseLessonResource) => {
    const heading = t('courses.editor.deleteResourceTitle');
    const remove = () =>
      act(`resource-delete-${resource.id}`, heading, () =>
        deleteCourseLessonResource(courseId, id, resource.id),
      );
    // The request is handed over as a function, so nothing is deleted by this call itself; the
    // editor decides when to run it.
    editor.askToRemove(heading, resource.fileName, remove, t('courses.editor.removeResource'));
  };

  const persistQuiz = (written: CreatorQuiz) => {
    const heading = t('courses.editor.quiz');
    return act(`quiz-save-${id}`, heading, async () => {
      await saveCourseLessonQuiz(courseId, id, written);
      const next = () => showAlert(heading, t('courses.editor.quizSaved'));
      return { sent: { quizzes: { [id]: written } }, next };
    });
  };

  const removeQuiz = (written: CreatorQuiz) => {
    const remove = () =>
      act(`quiz-delete-${id}`, t('courses.editor.quiz'), async () => {
        await deleteCourseLessonQuiz(courseId, id);
        // Carries the quiz as it stood when removal was asked for, keyed by lesson as in
        // persistQuiz, but without a closing alert.
        return { sent: { quizzes: { [id]: written } } };
      });
    editor.askToRemove(t('courses.editor.deleteQuiz'), lesson.title, remove);
  };

  return {
    notes,
    typeNotes: (typed: string) => change('notes', { [id]: typed }),
    saveLessonNotes,
    uploading,
    pickLessonResource,
    removeResource,
    quiz,
    writeQuiz: (written: CreatorQuiz) => change('quizzes', { [id]: written }),
    persistQuiz,
    removeQuiz,
  };
}
