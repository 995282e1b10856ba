import { apiRequest } from './client';

/** A course as lists show it. */
export type CourseSummary = {
  id: string;
  title: string;
  coverImageUrl?: string;
  progress?: { progressPercent?: number };
};

/** The courses that the signed-in person has bought. */
export async function getMyCourses(): Promise<CourseSummary[]> {
  const { courses } = await apiRequest<{ courses?: CourseSummary[] }>('/courses/mine');
  return Array.isArray(courses) ? courses : [];
}
