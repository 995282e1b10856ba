import { localizedCopy } from '@/content/localizedCopy';

import { publicRefOf, shareLink } from './core/publicLinks';
import { getCoursePublicLink } from './courses';

/** The address under which anybody can open the course. */
export async function buildCourseShareUrl(courseId: string): Promise<string> {
  const id = publicRefOf(courseId);
  if (!id) throw new Error(localizedCopy('deep.62d0fd6d6dbb'));
  return (await getCoursePublicLink(id)).url;
}

type SharedCourse = { courseId: string; url?: string; title: string; message: string };

/** Offers the course's public link to the phone's other apps. */
export async function shareCourseLink({ courseId, url, ...words }: SharedCourse) {
  return shareLink({ url: url ?? (await buildCourseShareUrl(courseId)), ...words });
}
