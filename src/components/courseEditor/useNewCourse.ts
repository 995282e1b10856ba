/*
 * Holds the form of a course that does not exist yet and saves it in several requests: course,
 * cover, certificate template, certificate switch. Fields are checked first, and the first one at
 * fault is refused without any request. Progress is noted in a ref after each step that succeeds,
 * so a repeated save skips what is done and does not create a second course. Only when all steps
 * have passed does the screen give way to the content stage of the new course.
 */
import { useRef, useState } from 'react';

import { uniqueKey } from '@/api/core/uniqueKey';
import { invalidateCourseCatalogCache } from '@/api/courseCache';
import {
  createCreatorCourse,
  updateCreatorCourse,
  updateCreatorCourseCertificate,
  uploadCourseCertificateTemplate,
} from '@/api/courseCreator';
import { instantReplace } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { CourseDetailsForm } from '@/rules/courseDrafts';
import { courseInputOf, detailsFault } from '@/rules/courseEditor';

import { chooseCover, chooseTemplate, type ChosenFile, type CoverPicture } from './pickFiles';
import { storeCover } from './storeCover';
import { useDetailsFault } from './useDetailsFault';

const EMPTY: CourseDetailsForm = {
  title: '',
  description: '',
  categoryId: '',
  price: '',
  saleEnabled: false,
  salePrice: '',
};

/** How far the saving has come: the next try goes on from there, with the same course. */
type Saved = {
  /**
   * Made once and sent with each attempt to create, so a try whose answer was lost is repeated
   * under the same key.
   */
  key: string;
  /** An answer may have been lost: what the course holds then is older than the form. */
  tried?: boolean;
  courseId?: string;
  cover?: CoverPicture;
  template?: ChosenFile;
  certificate?: boolean;
};

/** The form of a new course. */
export function useNewCourse() {
  const { t } = useContentConfig();
  const { busy, run, read } = useAction();
  const fault = useDetailsFault();
  const [form, setForm] = useState(EMPTY);
  const [cover, setCover] = useState<CoverPicture | null>(null);
  const [template, setTemplate] = useState<ChosenFile | null>(null);
  const [certificate, setCertificate] = useState(false);
  // A ref, because progress must outlast a failed save and be readable at once within the next
  // one, without rendering.
  const saved = useRef<Saved | null>(null);
  const failed = tellFailureAs(t('courses.editor.title'), t('courses.common.error'));

  function change(changes: Partial<CourseDetailsForm>) {
    setForm((held) => ({ ...held, ...changes }));
    fault.clear();
  }

  const pickCover = () =>
    read(
      'cover',
      async () => {
        const picture = await chooseCover(t);
        if (!picture) return;
        setCover(picture);
        fault.clear();
      },
      failed,
    );

  const pickTemplate = () =>
    read(
      'template',
      async () => {
        const file = await chooseTemplate(t);
        if (file) setTemplate(file);
      },
      failed,
    );

  function save() {
    const wrong = detailsFault(form);
    // In the order in which the fields stand.
    const beforeCover = wrong === 'title' || wrong === 'categoryId';
    // The cover stands after title and category but before the rest: with no cover and a bad price
    // the cover is refused first, with no cover and no title the title is.
    if (!cover && !beforeCover) return fault.refuse('cover');
    if (wrong) return fault.refuse(wrong);
    void run(
      'save',
      async () => {
        // The cover cannot be null here: without one, either the cover itself was refused above,
        // or the title or category was.
        const courseId = await store(cover!);
        return () =>
          instantReplace({ pathname: '/courses/manage/[courseId]', params: { courseId, stage: 'content' } });
      },
      failed,
    );
  }

  async function store(picture: CoverPicture): Promise<string> {
    const done = (saved.current ??= {
      key: uniqueKey('course'),
    });
    const input = courseInputOf(form);
    // Must be read before tried is set below, or the first save would also send a needless update.
    const isOlder = done.tried;
    done.tried = true;
    done.courseId ??= (await createCreatorCourse(input, done.key)).id;
    const { courseId } = done;
    // Say the first try created the course and failed at the cover, and the title was then
    // changed: creation is skipped now, so this update is what brings the new title over.
    if (isOlder) await updateCreatorCourse(courseId, input);
    // Compared by identity: picking again yields another object and uploads again, while an
    // unchanged pick is skipped.
    if (done.cover !== picture) {
      await storeCover(courseId, picture);
      done.cover = picture;
    }
    if (certificate && template && done.template !== template) {
      await uploadCourseCertificateTemplate({ courseId, ...template });
      done.template = template;
    }
    // Starts as undefined, so the first save sends the switch even when it is false.
    if (done.certificate !== certificate) {
      await updateCreatorCourseCertificate(courseId, certificate);
      done.certificate = certificate;
    }
    await invalidateCourseCatalogCache();
    return courseId;
  }

  return {
    form,
    change,
    fault,
    cover,
    pickCover,
    template,
    pickTemplate,
    certificate,
    setCertificate,
    busy: busy !== null,
    saving: busy === 'save',
    save,
  };
}
