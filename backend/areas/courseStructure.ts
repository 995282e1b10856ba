/*
 * Registers the routes with which a tutor builds a course: modules, lessons, their order, notes,
 * documents and quizzes. A route first finds the record through ownCourse, ownModule or ownLesson,
 * then checks the input, and writes last through changeModules or changeLesson, so a refusal
 * leaves the course as it was. Removing a module or a lesson goes through keepOnly instead, which
 * guards the last lesson that can be watched. Documents live in the file store, and the lesson
 * holds only their description and path.
 */
import { randomUUID } from 'node:crypto';
import {
  DOCUMENT_TYPES,
  isTitle,
  LARGEST_DOCUMENT,
  MOST_NOTES,
  MOST_OPTIONS,
  MOST_QUESTIONS,
} from '@/rules/courseEditor';
import { flag, number, records, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { hasBuyer } from '../shared/courses/coursePurchases';
import {
  watchableLessons,
  type CourseRecord,
  type LessonRecord,
  type ModuleRecord,
  type QuizRecord,
} from '../shared/courses/courseRecords';
import {
  changeLesson,
  changeModules,
  ownCourse,
  ownLesson,
  ownModule,
  receivedUpload,
} from '../shared/courses/creatorCourses';

/**
 * ENOUGH_FILES names this number in its three texts, so both have to change together.
 */
const MOST_DOCUMENTS = 12;

/** The modules and lessons of a tutor's course, and what its lessons hold beside the video. */
export const courseStructure: Area = {
  install(service) {
    const { rest, files } = service;
    // The same name begins the path of each document stored below.
    files.lease('course_documents');
    const course = '/courses/creator/:id';

    rest('POST', `${course}/modules`, { access: 'user' }, (call) =>
      service.once(call, () => {
        const module = { id: randomUUID(), title: titleOf(call, 'module'), lessons: [] };
        changeModules(service, ownCourse(service, call).id, (modules) => [...modules, module]);
        return { module };
      }),
    );

    rest('POST', `${course}/modules/reorder`, { access: 'user' }, (call) => {
      const { id, modules } = ownCourse(service, call);
      // Worked out before the write, so a list that does not fit is refused with nothing changed.
      const ordered = inOrder(modules, call.body.orderedModuleIds);
      changeModules(service, id, () => ordered);
    });

    rest('PATCH', `${course}/modules/:module`, { access: 'user' }, (call) => {
      const { course, module } = ownModule(service, call);
      // Carries the lessons of the module along, as it takes the place of the whole module; the
      // answer names only id and title.
      const changed = { ...module, title: titleOf(call, 'module') };
      changeModules(service, course.id, (modules) =>
        modules.map((one) => (one.id === module.id ? changed : one)),
      );
      return { module: { id: changed.id, title: changed.title } };
    });

    rest('DELETE', `${course}/modules/:module`, { access: 'user' }, (call) => {
      const { course, module } = ownModule(service, call);
      // What remains is handed over, not what goes, so keepOnly can judge the course as it would
      // be afterwards.
      keepOnly(
        service,
        course,
        course.modules.filter(({ id }) => id !== module.id),
      );
    });

    rest('POST', `${course}/modules/:module/lessons`, { access: 'user' }, (call) =>
      service.once(call, () => {
        const { course, module } = ownModule(service, call);
        // Starts without a video, documents or a quiz; those come through routes of their own once
        // the lesson has an id.
        const lesson: LessonRecord = {
          id: randomUUID(),
          title: titleOf(call, 'lesson'),
          isDemo: flag(call.body, 'isDemo'),
          videoStatus: '',
          resources: [],
        };
        changeModules(service, course.id, (modules) =>
          modules.map((one) => (one.id === module.id ? { ...one, lessons: [...one.lessons, lesson] } : one)),
        );
        return { lesson };
      }),
    );

    rest('POST', `${course}/modules/:module/lessons/reorder`, { access: 'user' }, (call) => {
      const { course, module } = ownModule(service, call);
      // Only the lessons of this module are looked through, so an id from another module is passed
      // over and no lesson can move between modules this way.
      const lessons = inOrder(module.lessons, call.body.orderedLessonIds);
      changeModules(service, course.id, (modules) =>
        modules.map((one) => (one.id === module.id ? { ...one, lessons } : one)),
      );
    });

    rest('PATCH', `${course}/lessons/:lesson`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      // One change a call: a body that holds both isDemo and title changes only isDemo.
      const changes =
        'isDemo' in call.body ? { isDemo: flag(call.body, 'isDemo') } : { title: titleOf(call, 'lesson') };
      changeLesson(service, course.id, lesson.id, changes);
      const { id, title, isDemo } = { ...lesson, ...changes };
      return { lesson: { id, title, isDemo } };
    });

    rest('DELETE', `${course}/lessons/:lesson`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      // The lesson is filtered out of whichever module holds it. A module left empty by this stays
      // in the course.
      keepOnly(
        service,
        course,
        course.modules.map((module) => ({
          ...module,
          lessons: module.lessons.filter(({ id }) => id !== lesson.id),
        })),
      );
    });

    rest('PATCH', `${course}/lessons/:lesson/notes`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      const { notes } = call.body;
      // The length is taken of the text as sent, spaces included. An empty text passes, which is
      // how notes are cleared.
      if (typeof notes !== 'string' || notes.length > MOST_NOTES) {
        throw new Refusal(400, 'INVALID_NOTES', LONG_NOTES);
      }
      // Kept to the letter: a blank line at the end may be on purpose.
      changeLesson(service, course.id, lesson.id, { notes });
    });

    rest('POST', `${course}/lessons/:lesson/resources`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      // Looked at before the upload is read: with 11 documents one more is taken, with 12 it is
      // refused and nothing is stored.
      if (lesson.resources.length >= MOST_DOCUMENTS) throw new Refusal(409, 'TOO_MANY_FILES', ENOUGH_FILES);
      const { bytes, contentType, fileName } = receivedUpload(call, DOCUMENT_TYPES, LARGEST_DOCUMENT);
      const id = randomUUID();
      // Made from the new id rather than the file name, so two documents of the same name do not
      // overwrite each other.
      const path = `course_documents/${course.id}/${id}`;
      // The file goes first and the lesson second, so the lesson does not list a document that is
      // not stored yet.
      files.put(path, bytes, contentType);
      const resource = { id, fileName, size: bytes.length, contentType, path };
      changeLesson(service, course.id, lesson.id, { resources: [...lesson.resources, resource] });
    });

    // One that is gone already was removed by a call whose answer was lost.
    rest('DELETE', `${course}/lessons/:lesson/resources/:resource`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      const resource = lesson.resources.find(({ id }) => id === call.params.resource);
      if (!resource) return;
      const resources = lesson.resources.filter(({ id }) => id !== resource.id);
      changeLesson(service, course.id, lesson.id, { resources });
      // Here the order is turned round: the lesson lets go of the document before the file
      // disappears.
      files.remove(resource.path);
    });

    rest('PUT', `${course}/lessons/:lesson/quiz`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      // The whole quiz is checked before anything is written, and it replaces the former one
      // entirely.
      const quiz = quizOf(call.body);
      changeLesson(service, course.id, lesson.id, { quiz });
      return { quiz };
    });

    rest('DELETE', `${course}/lessons/:lesson/quiz`, { access: 'user' }, (call) => {
      const { course, lesson } = ownLesson(service, call);
      changeLesson(service, course.id, lesson.id, { quiz: undefined });
    });
  },
};

/** Removes the rest. Whoever has paid, or may pay at any moment, finds something to watch. */
function keepOnly(service: Service, course: CourseRecord, modules: ModuleRecord[]): void {
  // True only if something could be watched before and nothing could afterwards. A course that
  // never had a watchable lesson may be cut down freely, and so may one that keeps at least one.
  const empties = watchableLessons(course).length > 0 && !watchableLessons({ modules }).length;
  // The search for a buyer runs only when the course would be emptied and is not on sale.
  if (empties && (course.status === 'PUBLISHED' || hasBuyer(service, course.id))) {
    throw new Refusal(409, 'LAST_LESSON', LAST_LESSON);
  }
  changeModules(service, course.id, () => modules);
}

function titleOf({ body }: Call, of: 'module' | 'lesson'): string {
  const title = text(body, 'title', 200);
  if (!isTitle(of, title)) throw new Refusal(400, 'INVALID_TITLE', WRONG_TITLE);
  return title;
}

/** The same items in the order of these ids, which must name each of them once. */
function inOrder<T extends { id: string }>(items: T[], ids: unknown): T[] {
  // Repeated ids count once, and anything but an array counts as an empty list.
  const order = Array.isArray(ids) ? [...new Set<unknown>(ids)] : [];
  // An id that fits no item becomes an empty array, which flatMap drops.
  const ordered = order.flatMap((id) => items.find((item) => item.id === id) ?? []);
  // Items a, b and c with the ids b and a give two of three, as when a lesson was added in another
  // window; writing that order would lose c.
  if (ordered.length !== items.length) throw new Refusal(409, 'ORDER_CHANGED', ORDER_CHANGED);
  return ordered;
}

/**
 * Takes nothing from the body unchecked: texts are trimmed, and a value of the wrong kind becomes
 * empty and is refused with the other gaps. Faults inside a question are reported before a wrong
 * number of questions.
 */
function quizOf(body: Body): QuizRecord {
  const questions = records(body, 'questions').map((question, position) => {
    const options = Array.isArray(question.options) ? (question.options as unknown[]) : [];
    const answers = options.map((option) => (typeof option === 'string' ? option.trim() : ''));
    const prompt = typeof question.prompt === 'string' ? question.prompt.trim() : '';
    // Compared after trimming, so "Ndiyo" and "Ndiyo " count as the same answer.
    const distinct = new Set(answers).size === answers.length;
    // A question without answers passes here, as every holds for an empty list, and is refused
    // below for having fewer than two.
    if (!prompt || !answers.every(Boolean) || !distinct) {
      throw new Refusal(400, 'INCOMPLETE_QUESTION', unfinished(position + 1));
    }
    if (answers.length < 2 || answers.length > MOST_OPTIONS)
      throw new Refusal(400, 'INVALID_QUIZ', WRONG_QUIZ);
    // The index counts from 0: with three answers, 0 to 2 are accepted.
    const most = answers.length - 1;
    const correctOptionIndex = number(question, 'correctOptionIndex', { min: 0, max: most, whole: true });
    return { id: text(question, 'id', 300), prompt, options: answers, correctOptionIndex };
  });
  if (!questions.length || questions.length > MOST_QUESTIONS) {
    throw new Refusal(400, 'INVALID_QUIZ', WRONG_QUIZ);
  }
  return {
    passingPercent: number(body, 'passingPercent', { min: 0, max: 100, whole: true }),
    requiredForCompletion: flag(body, 'requiredForCompletion'),
    questions,
  };
}

const unfinished = (number: number) => ({
  sw: `Swali la ${number}: andika swali na majibu yote, kila jibu tofauti.`,
  en: `Question ${number}: fill in the question and all answers, each one different.`,
  fr: `Question ${number} : remplissez la question et toutes les réponses, chacune différente.`,
});
/**
 * The limits are written out here, while quizOf checks MOST_QUESTIONS and MOST_OPTIONS; whoever
 * changes those must change these texts. The same goes for LONG_NOTES and MOST_NOTES.
 */
const WRONG_QUIZ = {
  sw: 'Quiz iwe na maswali 1 hadi 25, kila swali majibu 2 hadi 6.',
  en: 'A quiz has 1 to 25 questions, each with 2 to 6 answers.',
  fr: 'Un quiz compte de 1 à 25 questions, chacune avec 2 à 6 réponses.',
};
const WRONG_TITLE = {
  sw: 'Jina liwe na angalau herufi 2, na lisiwe refu sana.',
  en: 'A title needs at least 2 characters, and may not be too long.',
  fr: 'Un titre doit compter au moins 2 caractères sans être trop long.',
};
const ORDER_CHANGED = {
  sw: 'Mpangilio umebadilika. Jaribu tena.',
  en: 'The order has changed. Try again.',
  fr: 'L’ordre a changé. Réessayez.',
};
const LAST_LESSON = {
  sw: 'Course iliyo sokoni au yenye mnunuzi lazima ibaki na lesson moja yenye video. Ongeza nyingine kwanza, kisha uondoe hii.',
  en: 'A course that is on sale or has a buyer must keep a lesson with a video. Add another one first, then remove this.',
  fr: 'Un cours en vente ou déjà acheté doit garder une leçon avec vidéo. Ajoutez-en une autre, puis supprimez celle-ci.',
};
const LONG_NOTES = {
  sw: 'Notes ziwe na herufi zisizozidi 20,000.',
  en: 'Notes may have at most 20,000 characters.',
  fr: 'Les notes ne peuvent pas dépasser 20 000 caractères.',
};
const ENOUGH_FILES = {
  sw: 'Lesson moja inaweza kuwa na file 12 tu.',
  en: 'One lesson can hold 12 files.',
  fr: 'Une leçon peut contenir 12 fichiers.',
};
