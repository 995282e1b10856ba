/*
 * Serves tutors at work on their own courses: it finds what a call is about, changes modules and
 * lessons, and shapes courses, profiles and uploads for the answer. The finders build on one
 * ownership check, so a module or lesson is only reached through a course of the caller's. Changes
 * to a lesson go through the change of modules, which also brings the learners' records up to
 * date.
 */
import type { CreatorCourse, CreatorLesson, CreatorTutorProfile } from '@/api/courseCreator';
import { acceptedType } from '@/rules/courseEditor';
import { moneyOf } from '../money/currencyRates';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import { studentsOf } from './coursePurchases';
import {
  coursesOf,
  learningOf,
  lessonsOf,
  stateOf,
  tutorsOf,
  watchableLessons,
  type CourseRecord,
  type LessonRecord,
  type ModuleRecord,
} from './courseRecords';
import { measured, noSuchCourse } from './courseStanding';
import { categoriesOf } from '../shops/shopRecords';
import { fileWithin, wrongFileType } from '../../core/receivedFile';

/** The caller's own course that a call is about. */
export function ownCourse(service: Service, { account, params }: Call<'user'>): CourseRecord {
  const course = coursesOf(service).get(params.id ?? '');
  // A missing course fails this comparison as well, so the answer is the same for one that doesn't
  // exist and one that belongs to somebody else.
  if (course?.creatorId !== account.id) throw noSuchCourse();
  return course;
}

export function ownModule(service: Service, call: Call<'user'>) {
  const course = ownCourse(service, call);
  const module = course.modules.find(({ id }) => id === call.params.module);
  if (!module) throw new Refusal(404, 'MODULE_NOT_FOUND', NO_MODULE);
  return { course, module };
}

export function ownLesson(service: Service, call: Call<'user'>) {
  const course = ownCourse(service, call);
  // Lessons are searched across all modules, so the call need not say in which one it stands.
  const lesson = lessonsOf(course).find(({ id }) => id === call.params.lesson);
  if (!lesson) throw new Refusal(404, 'LESSON_NOT_FOUND', NO_LESSON);
  return { course, lesson };
}

/**
 * The course must exist. The given function has to return new lists and leave the old ones alone,
 * because the old and the new state are compared afterwards.
 */
export function changeModules(
  service: Service,
  courseId: string,
  change: (modules: ModuleRecord[]) => ModuleRecord[],
): void {
  const held = coursesOf(service).get(courseId)!;
  const modules = change(held.modules);
  // True only on the step from no watchable lesson to at least one: going from 0 to 1 sets the
  // date anew, from 1 to 2 leaves it.
  const opens = !watchableLessons(held).length && watchableLessons({ modules }).length > 0;
  const course = coursesOf(service).patch(courseId, {
    modules,
    ...(opens && { watchableSince: service.clock.iso() }),
  });
  // Whoever has completed it by this change keeps that, whatever is added later.
  for (const learning of learningOf(service).filter((one) => one.courseId === courseId)) {
    // Stored, not just worked out on reading: if two of three lessons are done and the third is
    // removed, the course becomes completed here, and a fourth lesson added later can't undo that.
    learningOf(service).put(measured(course, learning));
  }
}

/** Changes one lesson; it may be gone by the time at which a video is ready. */
export function changeLesson(
  service: Service,
  courseId: string,
  lessonId: string,
  fields: Partial<LessonRecord>,
): void {
  // Without this check a late video would fail on a course that is gone. A missing lesson needs
  // none: no id matches, and the modules stay as they were.
  if (!coursesOf(service).get(courseId)) return;
  changeModules(service, courseId, (modules) =>
    modules.map((module) => ({
      ...module,
      lessons: module.lessons.map((lesson) => (lesson.id === lessonId ? { ...lesson, ...fields } : lesson)),
    })),
  );
}

/**
 * The tutor's view counts every lesson and module, also those without a ready video, so its
 * numbers may be higher than in the summary that others see.
 */
export function creatorCourseOf(service: Service, course: CourseRecord, tutor: Account): CreatorCourse {
  const { id, title, description, categoryId, price, regularPrice, coverImageUrl } = course;
  // Typed in the money of another country, they say nothing here.
  const listed = course.listingCurrency === moneyOfTutor(service, tutor)?.currency;
  return {
    course: {
      id,
      title,
      description,
      categoryId,
      categoryName: categoriesOf(service).get(categoryId)?.name,
      price,
      regularPrice,
      ...(listed && {
        listingAmount: course.listingAmount,
        listingRegularAmount: course.listingRegularAmount,
      }),
      coverImageUrl,
      status: stateOf(course),
      moduleCount: course.modules.length,
      lessonCount: lessonsOf(course).length,
      students: studentsOf(service, id),
    },
    modules: course.modules.map((module) => ({ ...module, lessons: module.lessons.map(creatorLessonOf) })),
    certificate: certificateOf(course),
  };
}

/**
 * With null, a course that notes a listing currency never matches, and its typed amounts are left
 * out of the answer.
 */
function moneyOfTutor({ store }: Service, { country }: Account) {
  try {
    return moneyOf(store, country);
  } catch {
    // Without a rate, nobody can say what a new price would be, so the old one is not offered for a change.
    return null;
  }
}

/**
 * Storage paths of the video and the resources are taken out before the rest is passed on. The
 * remaining fields go out as they are, the quiz with its correct answers included, so a new field
 * on the lesson record that must stay inside has to be named here.
 */
const creatorLessonOf = ({ videoPath, pendingVideo, resources, ...lesson }: LessonRecord): CreatorLesson => ({
  ...lesson,
  resources: resources.map(({ path, ...resource }) => resource),
  pendingMuxStatus: pendingVideo?.status,
  pendingMuxFailureType: pendingVideo?.failureType,
  muxStatus: lesson.videoStatus === 'READY' ? 'ready' : undefined,
});

export const certificateOf = ({ certificateEnabled, certificateTemplate }: CourseRecord) => ({
  enabled: certificateEnabled,
  templateReady: Boolean(certificateTemplate),
  templateFileName: certificateTemplate?.fileName,
});

/**
 * A tutor who has saved nothing yet gets an empty bio, version 0 and no preview.
 */
export function tutorProfileOf(service: Service, { id }: Account): CreatorTutorProfile {
  const { bio = '', signature } = tutorsOf(service).get(id) ?? {};
  return {
    bio,
    signature: {
      ready: Boolean(signature),
      version: signature?.version ?? 0,
      previewUrl: signature && service.files.address(signature.path),
    },
  };
}

/** A file that a tutor sends, under the name that it was picked by. */
export function receivedUpload(call: Call<'user'>, types: Record<string, string>, mostBytes: number) {
  const file = fileWithin(call, mostBytes);
  // Cut from the front, so that the ending survives: of 250 characters the last 200 stay. A
  // missing or blank name becomes "file".
  const fileName = decoded(call.headers['x-vumaro-file-name']).slice(-200) || 'file';
  const contentType = acceptedType(types, '', file.contentType);
  if (!contentType) throw wrongFileType();
  return { fileName, contentType, bytes: file.bytes };
}

/**
 * The name arrives percent-encoded, as in "Cheti%20changu.pdf". Trimming comes after decoding, so
 * encoded spaces at the ends go too.
 */
function decoded(name = ''): string {
  try {
    return decodeURIComponent(name).trim();
  } catch {
    // Malformed encoding, such as a lone percent sign, makes the decoder throw; it is answered as
    // a bad request.
    throw new Refusal(400, 'INVALID_REQUEST', 'The file name is not encoded.');
  }
}

const NO_MODULE = {
  sw: 'Module hii haipo tena.',
  en: 'This module is no longer there.',
  fr: 'Ce module n’existe plus.',
};
const NO_LESSON = {
  sw: 'Lesson hii haipo tena.',
  en: 'This lesson is no longer there.',
  fr: 'Cette leçon n’existe plus.',
};
