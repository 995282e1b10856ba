import type { CourseQuiz, CourseQuizQuestion, CourseQuizResult } from '@/api/courses';
import type { Account } from '../../core/account';
import { controlsOf } from '../settingsRecords';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import type { Certificate } from './certificatePicture';

/** A course as its tutor wrote it, with its modules and lessons in order. Amounts are whole TZS. */
export type CourseRecord = StoredRecord & {
  title: string;
  description: string;
  categoryId: string;
  price: number;
  regularPrice?: number;
  /** The prices as the tutor typed them, in the money of the tutor's country. */
  listingCurrency?: string;
  listingAmount?: number;
  listingRegularAmount?: number;
  creatorId: string;
  /** Written down when the tutor leaves Vumaro. */
  tutorName?: string;
  shopId?: string;
  coverImageUrl?: string;
  status: 'DRAFT' | 'PUBLISHED' | 'REMOVED';
  /** Set while administrators keep it from the market. */
  moderationStatus?: 'SUSPENDED' | 'QUARANTINED' | 'REMOVED';
  /** Why it is kept from the market. */
  moderationReason?: string;
  /** Why administrators took it back to a draft. */
  policyReason?: string;
  /** The last scan that was asked for, and what it found. */
  aiScan?: { requestedAt: string; flags: string[] };
  certificateEnabled: boolean;
  /** When it was last switched off. */
  certificateUntil?: string;
  /** The tutor's own page for certificates; without it Vumaro's is used. */
  certificateTemplate?: { path: string; fileName: string };
  modules: ModuleRecord[];
  /** When it last got a lesson that can be watched, having had none, or came back after administrators had held it. */
  watchableSince?: string;
  createdAt: string;
};

export type ModuleRecord = { id: string; title: string; lessons: LessonRecord[] };

export type LessonRecord = {
  id: string;
  title: string;
  isDemo: boolean;
  /** "READY" once the video can be played; empty while there is none. */
  videoStatus: string;
  videoDurationSeconds?: number;
  /** The stored file of the video. */
  videoPath?: string;
  /** A new video on its way; the old one can be played until it is ready. */
  pendingVideo?: { uploadId: string; status: string; failureType?: string };
  notes?: string;
  resources: { id: string; fileName: string; size: number; contentType: string; path: string }[];
  quiz?: QuizRecord;
};

export type QuizRecord = Omit<CourseQuiz, 'questions'> & {
  questions: (CourseQuizQuestion & { correctOptionIndex: number })[];
};

/** How far somebody has come in a course that they bought. */
export type LearningRecord = StoredRecord & {
  courseId: string;
  learnerId: string;
  firstAccessAt?: string;
  currentLessonId?: string;
  /** Seconds into the video, a lesson. */
  positions: Record<string, number>;
  completedLessonIds: string[];
  /** Watched to the end while the quiz was still to be passed. */
  watchedLessonIds: string[];
  quizResults: Record<string, CourseQuizResult>;
  passedQuizLessonIds: string[];
  /** Stays true when the tutor adds lessons later. */
  courseCompleted: boolean;
  certificate?: Certificate;
};

type CourseReviewRecord = StoredRecord & {
  courseId: string;
  reviewerId: string;
  reviewerName: string;
  score: number;
  comment: string;
  createdAt: string;
};

/** What a tutor tells of themselves, and signs certificates with. */
type TutorRecord = StoredRecord & {
  bio: string;
  signature?: { path: string; version: number; agreedAt: string };
};

export const coursesOf = ({ store }: Service) => store.collection<CourseRecord>('courses');
export const learningOf = ({ store }: Service) => store.collection<LearningRecord>('course_learning');
export const courseReviewsOf = ({ store }: Service) => store.collection<CourseReviewRecord>('course_reviews');
export const tutorsOf = ({ store }: Service) => store.collection<TutorRecord>('course_tutors');

export const learnerId = (courseId: string, { id }: Pick<Account, 'id'>) => `${courseId}_${id}`;

/** Whether the marketplace shows it and sells it. */
export const isOnMarket = (course: CourseRecord) =>
  course.status === 'PUBLISHED' && !course.moderationStatus && watchableLessons(course).length > 0;

/** How it stands for its tutor: what administrators hold against it comes first. */
export const stateOf = ({ status, moderationStatus }: CourseRecord) => moderationStatus ?? status;

/** Nobody finds or buys a course while administrators have closed the market. What was bought stays open. */
export function requireCoursesOpen({ store }: Service): void {
  if (!controlsOf(store).onlineCourseMarketplaceEnabled) {
    throw new Refusal(503, 'ONLINE_COURSES_DISABLED', CLOSED);
  }
}

export const lessonsOf = ({ modules }: Pick<CourseRecord, 'modules'>) =>
  modules.flatMap(({ lessons }) => lessons);

/** Lessons without a video that can be played neither count nor stand in the way. */
export const watchableLessons = (course: Pick<CourseRecord, 'modules'>) =>
  lessonsOf(course).filter(({ videoStatus }) => videoStatus === 'READY');

/** What learners see of it. */
export const watchableModules = ({ modules }: Pick<CourseRecord, 'modules'>) =>
  modules
    .map((module) => ({ ...module, lessons: watchableLessons({ modules: [module] }) }))
    .filter(({ lessons }) => lessons.length > 0);

const CLOSED = {
  sw: 'Soko la Online Course limefungwa kwa sasa. Course ulizonunua zipo kwenye "Course zangu".',
  en: 'The course market is closed at the moment. The courses that you bought are in "My courses".',
  fr: 'Le marché des cours est fermé pour le moment. Vos cours achetés sont dans « Mes cours ».',
};
