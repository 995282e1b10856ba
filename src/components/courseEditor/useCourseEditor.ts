import { useRef, useState } from 'react';

import { invalidateCourseCatalogCache } from '@/api/courseCache';
import {
  getCreatorCourse,
  reconcileCourseVideoUpload,
  updateCourseLesson,
  updateCourseModule,
  type CreatorCourse,
} from '@/api/courseCreator';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailureAs } from '@/hooks/tell';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { applyCreatorCourse, NO_DRAFTS, type CourseDrafts } from '@/rules/courseDrafts';
import { structureTitleUpdates, titleFault, type TitleUpdate } from '@/rules/courseEditor';

import { createVideoWatch } from './videoWatch';

/** What is open for writing: one thing at a time. */
export type OpenPart = { part: 'details' | 'module' | 'lesson'; id?: string } | null;

/** What an action leaves behind once the service has accepted it. */
type Done = {
  /** The drafts that the service holds now. */
  sent?: Partial<CourseDrafts>;
  /** What follows on the screen. */
  next?: () => void;
};

/**
 * A course in its tutor's hands: what the service says of it, and over that what was typed and is not saved yet. One
 * action runs at a time; whatever is fetched, fails or ends meanwhile, no word is lost.
 */
export function useCourseEditor(courseId: string) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { busy, run, read } = useAction();
  const [watch] = useState(() =>
    createVideoWatch((lessonId) => reconcileCourseVideoUpload(courseId, lessonId)),
  );
  const {
    data: course,
    setData,
    reload,
    ...reading
  } = useScreenQuery({
    queryKey: ['creator course', userKeyOf(currentUser), courseId],
    queryFn: () => watch.read(() => getCreatorCourse(courseId)),
    enabled: courseId !== '',
    pollMs: watch.waitMs,
    pollBehind: true,
  });

  const [typed, setTyped] = useState(NO_DRAFTS);
  const drafts = course ? applyCreatorCourse(typed, course) : typed;
  const [open, setOpen] = useState<OpenPart>(null);
  // An answer may have been lost: a repeat carries the same key, and opens what was made then.
  const keys = useRef(new Map<string, string>());

  const change = <Group extends keyof CourseDrafts>(group: Group, changes: CourseDrafts[Group]) =>
    setTyped((held) => ({ ...held, [group]: { ...held[group], ...changes } }));

  const act = (
    name: string,
    title: string,
    task: (key: string) => Promise<Done | void>,
    onFailure: FailureTeller = tellFailureAs(title, t('courses.common.error')),
  ) =>
    run(
      name,
      async () => {
        const key = keys.current.get(name) ?? `${name}_${Date.now()}`;
        keys.current.set(name, key);
        const done = await task(key).catch((error: unknown) => {
          // Some of it may have been done; what was typed stays as it is.
          void reload();
          throw error;
        });
        keys.current.delete(name);
        await renew(done?.sent);
        return done?.next;
      },
      onFailure,
    );

  async function renew(sent?: Partial<CourseDrafts>): Promise<void> {
    const fresh = await getCreatorCourse(courseId).catch(() => null);
    // What was accepted stays accepted: the course is read again until it comes.
    if (!fresh) return void reload();
    setData(fresh);
    setTyped((held) => applyCreatorCourse(held, fresh, sent));
  }

  /** Lets the tutor choose a file. Nothing happens for one who chooses none. */
  const choose = <Chosen>(
    title: string,
    offer: () => Promise<Chosen | null>,
    use: (chosen: Chosen) => unknown,
  ) =>
    read(
      'choose',
      async () => {
        const chosen = await offer();
        return () => void (chosen && use(chosen));
      },
      tellFailureAs(title, t('courses.common.error')),
    );

  /** Asks before something is removed. */
  const askToRemove = (title: string, what: string, onAgree: () => void, label = title) =>
    showAlert(title, what, [
      { text: t('common.actions.cancel'), style: 'cancel' },
      { text: label, style: 'destructive', onPress: onAgree },
    ]);

  /** Gives all titles; null when one has to be mended, which is then open for it. */
  function checkTitles(title: string, publishing = false): TitleUpdate[] | null {
    if (!course) return null;
    const updates = structureTitleUpdates(course, drafts);
    const fault = titleFault(updates, publishing);
    if (!fault) return updates;
    const label = t(fault.of === 'module' ? 'courses.editor.moduleTitle' : 'courses.editor.lessonTitle');
    const ownName = localizedCopy('courses.titles.ownName', { v0: fault.title || label });
    showAlert(title, `${t('courses.editor.publishBlocked')} ${ownName}`, [
      { text: 'OK', onPress: () => setOpen({ part: fault.of, id: fault.id }) },
    ]);
    return null;
  }

  async function persistStructureTitles(updates: readonly TitleUpdate[]): Promise<void> {
    for (const { of, id, title, changed } of updates) {
      if (!changed) continue;
      const save = of === 'module' ? updateCourseModule : updateCourseLesson;
      requireTitle((await save(courseId, id, { title })).title, title);
    }
    await invalidateCourseCatalogCache();
  }

  /** The service must have taken a title over to the letter. */
  function requireTitle(held: string, sent: string): void {
    if (held.trim() !== sent) throw new Error(t('courses.common.error'));
  }

  return {
    ...reading,
    reload,
    courseId,
    course,
    drafts,
    change,
    open,
    setOpen,
    busy,
    act,
    choose,
    askToRemove,
    checkTitles,
    persistStructureTitles,
    requireTitle,
    /** Lays over the course what the service has just said of a part of it. */
    lay: (over: (held: CreatorCourse) => CreatorCourse) => setData((held) => held && over(held)),
  };
}

export type CourseEditor = ReturnType<typeof useCourseEditor>;
