/*
 * Gives the editor the details form and the actions that concern the course as a whole, from
 * saving and publishing to the cover and the certificate. The form is put together on each render
 * from the stored course and the editor's drafts, so the typed text lives in `editor` and not
 * here. What is sent to the service goes through `editor.act`, which reads the course again after
 * a success; `sent` tells it which drafts the service now holds, and `next` what follows on the
 * screen.
 */
import { useState } from 'react';

import { ApiError } from '@/api/core/client';
import { invalidateCourseCatalogCache } from '@/api/courseCache';
import {
  getCreatorCourse,
  publishCreatorCourse,
  unpublishCreatorCourse,
  updateCreatorCourse,
  updateCreatorCourseCertificate,
  uploadCourseCertificateTemplate,
  type CourseCertificateSettings,
  type CreatorCourse,
} from '@/api/courseCreator';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { pricesOfCourse, type CourseDetailsForm } from '@/rules/courseDrafts';
import { courseInputOf, detailsFault } from '@/rules/courseEditor';
import { lessonsInOrder } from '@/rules/courses';

import { chooseCover, chooseTemplate, type ChosenFile, type CoverPicture } from './pickFiles';
import { storeCover } from './storeCover';
import type { CourseEditor } from './useCourseEditor';
import { useDetailsFault } from './useDetailsFault';

/**
 * Fills the price fields while `pricesOfCourse` gives nothing; `save` stops in that state.
 */
const NO_PRICES = { price: '', saleEnabled: false, salePrice: '' };

/** What a course is as a whole: its details, its certificate, its place on the market. */
export function useCourseDetails(editor: CourseEditor, course: CreatorCourse) {
  const { t } = useContentConfig();
  const money = useUserCurrency();
  const fault = useDetailsFault();
  const [templateProgress, setTemplateProgress] = useState<number | null>(null);
  const { courseId, drafts, act, choose } = editor;
  // Without a value here the price is locked in the form and `save` refuses.
  const prices = pricesOfCourse(course.course, money);
  const form = formOver(course);

  /** What was typed, over the rest as the service has it. */
  function formOver({ course: held }: CreatorCourse): CourseDetailsForm {
    const { title, description, categoryId } = held;
    const stored = { title, description, categoryId, ...(pricesOfCourse(held, money) ?? NO_PRICES) };
    // Drafts come last and win: a stored title 'A' with a typed 'B' gives 'B', while an untouched
    // description stays as stored.
    return { ...stored, ...drafts.details };
  }

  function change(changes: Partial<CourseDetailsForm>) {
    editor.change('details', changes);
    fault.clear();
  }

  // Prices, details and titles are checked in this order before anything is sent, so a fault in
  // one leaves the service's copy untouched.
  function save() {
    const heading = t('courses.editor.title');
    if (!prices) {
      // Not waited for: this press ends with the message, and saving has to be pressed again.
      void money.renewRate();
      return showAlert(heading, localizedCopy('deep.cac884992162'));
    }
    const wrong = detailsFault(form);
    if (wrong) return fault.refuse(wrong);
    // On a fault `checkTitles` has already shown its message, so nothing more is said here.
    const titles = editor.checkTitles(heading);
    if (!titles) return;
    // The drafts as they stood at the press. Words typed while the save runs are not among them
    // and so are not reported as saved.
    const { details, moduleTitles, lessonTitles } = drafts;
    void act('save', heading, async () => {
      // It may have been changed on another device meanwhile.
      const input = courseInputOf(formOver(await getCreatorCourse(courseId)));
      // Compared with the title just sent; a different answer throws, and the module and lesson
      // titles are then not sent.
      editor.requireTitle((await updateCreatorCourse(courseId, input)).title, input.title);
      await editor.persistStructureTitles(titles);
      return {
        sent: { details, moduleTitles, lessonTitles },
        next: () => {
          editor.setOpen(null);
          showAlert(heading, t('courses.editor.courseSaved'));
        },
      };
    });
  }

  // Choosing and sending are two actions, one after the other. The second starts when a picture
  // was chosen, so a cancelled choice sends nothing.
  const pickCover = () => {
    const heading = t('courses.editor.cover');
    const store = (picture: CoverPicture) =>
      act('cover', heading, async () => {
        await storeCover(courseId, picture);
        await invalidateCourseCatalogCache();
      });
    return choose(heading, () => chooseCover(t), store);
  };

  // Puts the service's answer into the held course at once, before the course is read again.
  const layCertificate = (certificate: CourseCertificateSettings) =>
    editor.lay((held) => ({ ...held, certificate }));

  const toggleCourseCertificate = (enabled: boolean) =>
    act('certificate-switch', t('courses.editor.certificateTitle'), async () =>
      layCertificate(await updateCreatorCourseCertificate(courseId, enabled)),
    );

  const pickCourseCertificateTemplate = () => {
    const heading = t('courses.editor.certificateTitle');
    const send = (file: ChosenFile) =>
      act('certificate-template', heading, async () => {
        // 0 means that an upload has begun, null that none is running.
        setTemplateProgress(0);
        try {
          const onProgress = setTemplateProgress;
          layCertificate(await uploadCourseCertificateTemplate({ courseId, ...file, onProgress }));
        } finally {
          // Runs after a failure too; otherwise the last progress would stay on the screen.
          setTemplateProgress(null);
        }
      });
    return choose(heading, () => chooseTemplate(t), send);
  };

  /** The course stands as the service has just said, also when it cannot be read again at once. */
  async function layStatus({ status }: CreatorCourse['course']): Promise<void> {
    // Takes just the status from the answer; the other fields stay as they are held.
    editor.lay((held) => ({ ...held, course: { ...held.course, status } }));
    await invalidateCourseCatalogCache();
  }

  // Typed titles are saved before publishing, so the published course carries them. Typed details
  // are not sent here, and `sent` leaves them out, so they remain drafts.
  function publish() {
    const heading = t('courses.editor.publish');
    const titles = editor.checkTitles(heading, true);
    if (!titles) return;
    const { moduleTitles, lessonTitles } = drafts;
    const failed = tellFailureAs(heading, t('courses.editor.publishBlocked'));
    void act(
      'publish',
      heading,
      async () => {
        await editor.persistStructureTitles(titles);
        await layStatus(await publishCreatorCourse(courseId));
        return {
          sent: { moduleTitles, lessonTitles },
          next: () => showAlert(heading, t('courses.editor.publishSuccess')),
        };
      },
      (error) => {
        // A missing signature gets the service's own message and a button to the profile page.
        // Other failures are told with the general text.
        if (!(error instanceof ApiError && error.code === 'SIGNATURE_MISSING')) return failed(error);
        return () =>
          showAlert(heading, error.message, [
            { text: t('common.actions.cancel'), style: 'cancel' },
            { text: t('courses.tutor.editProfile'), onPress: () => instantPush('/courses/manage/profile') },
          ]);
      },
    );
  }

  const unpublish = () => {
    const heading = t('courses.editor.unpublish');
    return act('unpublish', heading, async () => {
      await layStatus(await unpublishCreatorCourse(courseId));
      return { next: () => showAlert(heading, t('courses.editor.unpublishSuccess')) };
    });
  };

  function preview() {
    // Takes the first lesson in course order whose video is ready; without one there is nothing to
    // play.
    const lesson = lessonsInOrder(course).find(({ videoStatus }) => videoStatus === 'READY');
    if (!lesson) return showAlert(t('courses.editor.preview'), t('courses.editor.publishBlocked'));
    instantPush({
      pathname: '/courses/player',
      params: { courseId, lessonId: lesson.id, ownerPreview: 'true' },
    });
  }

  // `price` is the stored price, formatted, while `form.price` may hold a typed one.
  return {
    form,
    change,
    fault,
    priceLocked: !prices,
    price: money.format(course.course.price),
    save,
    pickCover,
    toggleCourseCertificate,
    pickCourseCertificateTemplate,
    templateProgress,
    publish,
    unpublish,
    preview,
  };
}
