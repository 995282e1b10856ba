import { localizedCopy } from '@/content/localizedCopy';
import { UNCATEGORIZED } from '@/rules/courses';

import { apiRequest } from './core/client';
import { listOf, withQuery, type Joined } from './core/paging';
import { send } from './core/send';
import type { ShopCategory } from './shops';

export type CourseProgress = {
  progressPercent: number;
  courseCompleted: boolean;
  completedLessonIds: string[];
  currentLessonId?: string;
};

/** A course as lists show it. Amounts are whole TZS. */
export type CourseSummary = {
  id: string;
  title: string;
  coverImageUrl?: string;
  creatorId: string;
  creatorName: string;
  categoryId: string;
  categoryName?: string;
  price: number;
  /** The price before the sale. */
  regularPrice?: number;
  ratingAverage: number;
  ratingCount: number;
  lessonCount: number;
  moduleCount: number;
  owned?: boolean;
  progress?: CourseProgress | null;
};

/** A category with how many courses the market has in it. */
export type CourseCategoryOverview = { categories: (ShopCategory & { courseCount: number })[] };

export type CourseMarketPage = { courses: CourseSummary[]; nextCursor?: string | null };

/** While "ACTIVE", the buyer can still confirm the purchase or report a problem. */
export type CourseProtection = { status: string; deadline?: string; firstAccessAt?: string };

export type CourseLesson = {
  id: string;
  title: string;
  locked: boolean;
  /** Anybody may watch it. */
  isDemo: boolean;
  /** Only a "READY" video can be played. */
  videoStatus: string;
  videoDurationSeconds?: number;
  hasNotes: boolean;
  resourceCount: number;
};

export type CourseModule = { id: string; title: string; lessons: CourseLesson[] };

export type CourseDetails = {
  course: CourseSummary & {
    description?: string;
    shopId?: string;
    owned: boolean;
    ownerPreview: boolean;
    purchaseTransactionId?: string;
    protection?: CourseProtection;
    certificateAvailable?: boolean;
  };
  modules: CourseModule[];
};

/** Leave to play one lesson for a while. */
export type CoursePlaybackGrant = {
  url: string;
  lessonId: string;
  resumePositionSeconds: number;
  /** "DEMO" for a preview, of which no progress is kept. */
  access?: string;
  protection?: CourseProtection;
};

export type CourseLessonResource = { id: string; fileName: string; size: number; contentType: string };
export type CourseQuizQuestion = { id: string; prompt: string; options: string[] };
export type CourseQuiz = {
  passingPercent: number;
  /** The lesson counts only once the quiz is passed. */
  requiredForCompletion: boolean;
  questions: CourseQuizQuestion[];
};
export type CourseQuizResult = { passed: boolean; correct: number; total: number; percentage: number };

export type CourseLearningContent = {
  notes?: string;
  resources: CourseLessonResource[];
  quiz: CourseQuiz | null;
  quizPassed: boolean;
  latestQuizResult: CourseQuizResult | null;
};

export type CourseReviewsPage = {
  rating: { average: number; count: number };
  reviews: { id: string; reviewerName: string; score: number; comment: string }[];
};
export type CourseReviewStatus = { eligible: boolean; alreadyRated: boolean; review?: { score: number } };
export type TutorProfile = { tutor: { name: string; bio: string }; courses: CourseSummary[] };

export type CourseMarketQuery = {
  limit?: number;
  categoryId?: string;
  query?: string;
  cursor?: string | null;
};
export type ProgressReport = {
  lessonId: string;
  positionSeconds: number;
  durationSeconds: number;
  completed: boolean;
};

const MARKET_PAGE = 20;
const MOST_REVIEWS = 50;

const pathOf = <Segments extends string[]>(...segments: Segments) =>
  `/courses/${segments.map(encodeURIComponent).join('/')}` as Joined<'/courses', Segments>;

/** Encoded as forms are: a blank travels as "+". */
const withForm = <Path extends string>(...question: [Path, Parameters<typeof withQuery>[1]]) =>
  withQuery(...question).replaceAll('%20', '+') as Path;

export async function getCourseCategories(): Promise<ShopCategory[]> {
  return listOf((await apiRequest('/courses/categories')).categories);
}

/** Tells also how many courses each category has. No screen asks for it. */
export const getCourseCategoryOverview = () => apiRequest('/courses/category-overview');

/** A page of the market; its cursor goes on in the same listing only. */
export function listCourseMarketplace({ limit, categoryId, query, ...others }: CourseMarketQuery = {}) {
  const category = categoryId?.trim();
  if (category === UNCATEGORIZED) return getUncategorizedCourseMarketplace({ limit, query, ...others });
  const question = { limit: limit || MARKET_PAGE, categoryId: category, q: query?.trim(), ...others };
  return apiRequest(withForm('/courses/market', question));
}

/** The courses whose category is none, or one that is gone. */
export const getUncategorizedCourseMarketplace = ({
  query,
  limit,
  ...others
}: Omit<CourseMarketQuery, 'categoryId'> = {}) =>
  apiRequest(withForm('/courses/uncategorized', { q: query?.trim(), ...others, limit }));

/** Always asked anew: a question from before a lesson was completed would bring the old locks back. */
export const getCourseDetails = (courseId: string, ownerPreview = false) =>
  apiRequest(`${pathOf(courseId)}${ownerPreview ? '?ownerPreview=true' : ''}`, {
    cache: 'no-store',
  });

/** The courses that the signed-in person has bought. */
export async function getMyCourses(): Promise<CourseSummary[]> {
  return listOf((await apiRequest('/courses/mine')).courses);
}

export const getTutorProfile = (creatorId: string) => apiRequest(pathOf('tutors', creatorId));

export function getCourseReviews(courseId: string, limit = 30) {
  const most = Math.min(MOST_REVIEWS, Math.max(1, Math.floor(limit)));
  return apiRequest(`${pathOf(courseId, 'reviews')}?limit=${most}`);
}

/** Always asked anew, so that a review counts at once. */
export const getCourseReviewStatus = (courseId: string) =>
  apiRequest(pathOf(courseId, 'review-status'), { cache: 'no-store' });

export const courseReviewStatusQuery = (courseId: string) => ({
  queryKey: ['course-review-status', courseId],
  queryFn: () => getCourseReviewStatus(courseId),
});

export async function createCourseReview(courseId: string, review: { score: number; comment: string }) {
  await send('POST', pathOf(courseId, 'reviews'), review);
}

export const getCourseCertificateStatus = (courseId: string) =>
  apiRequest(pathOf(courseId, 'certificate'), { cache: 'no-store' });

export async function issueCourseCertificate(courseId: string, officialName: string) {
  await send('POST', pathOf(courseId, 'certificate', 'issue'), { officialName });
}

/** The address of the certificate, good for a short while. */
export const getCourseCertificateDownload = (courseId: string) =>
  send('POST', pathOf(courseId, 'certificate', 'download'));

export const getCourseLessonLearningContent = (courseId: string, lessonId: string) =>
  apiRequest(pathOf(courseId, 'lessons', lessonId, 'learning'), { cache: 'no-store' });

/** The address of a document, good for a short while. */
export const getCourseLessonResourceDownload = (courseId: string, lessonId: string, resourceId: string) =>
  send('POST', pathOf(courseId, 'lessons', lessonId, 'resources', resourceId, 'download'));

/** The answers are the numbers of the chosen options, in the order of the questions. */
export const submitCourseLessonQuiz = (courseId: string, lessonId: string, answers: number[]) =>
  send('POST', pathOf(courseId, 'lessons', lessonId, 'quiz', 'submit'), { answers });

export const issueCoursePlayback = (courseId: string, lessonId: string) =>
  send('POST', pathOf(courseId, 'lessons', lessonId, 'playback'));

export async function updateCourseProgress(
  courseId: string,
  report: ProgressReport,
): Promise<CourseProgress | undefined> {
  return (await send('POST', pathOf(courseId, 'progress'), report)).progress;
}

export const getCoursePublicLink = (courseId: string) => send('POST', pathOf(courseId, 'public-link'));

/** The course that a shared link speaks of. */
export async function resolveCoursePublicRef(ref: string): Promise<string> {
  const { courseId } = await apiRequest(pathOf('public-link', ref));
  const id = typeof courseId === 'string' ? courseId.trim() : '';
  if (!id) throw new Error(localizedCopy('deep.65c0debd87d1'));
  return id;
}
