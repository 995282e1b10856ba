import type { CourseProtection, CourseQuiz, CourseQuizQuestion, CourseQuizResult } from '@/api/courses';
import type { Transaction } from '@/api/transactions';
import { readTime } from '@/rules/time';
import { isTransactionBuyer } from '@/rules/transactions';
import { isPaidFor, moneyOfDeal } from '@/rules/transactionStatus';
import type { Account } from '../../core/account';
import { controlsOf } from '../settingsRecords';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import type { Certificate } from './certificatePicture';
import { HOUSE, openCase } from '../transactions/disputeCases';
import {
  disputeTransaction,
  transactionsOf,
  type TransactionRecord,
} from '../transactions/transactionRecords';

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

/** How long a buyer can look at a course before the tutor is paid. */
const PROTECTION_MS = 7 * 24 * 3600_000;

export const isCoursePurchase = ({ commerceTypeAtOrder }: TransactionRecord) =>
  commerceTypeAtOrder === 'COURSE';

/** The transaction by which somebody owns a course. */
export const purchaseOf = (service: Service, courseId: string, buyer: Account) =>
  transactionsOf(service).find(
    (transaction) =>
      transaction.productId === courseId &&
      isCoursePurchase(transaction) &&
      isPaidFor(transaction.status) &&
      isTransactionBuyer(transaction, buyer),
  );

/** Somebody has paid for the course, or is paying now. */
export const hasBuyer = (service: Service, courseId: string) =>
  transactionsOf(service).find(
    (transaction) =>
      transaction.productId === courseId &&
      isCoursePurchase(transaction) &&
      moneyOfDeal(transaction.status) !== 'unpaid',
  ) !== undefined;

/** How many people own a course. */
export const studentsOf = (service: Service, courseId: string) =>
  transactionsOf(service).filter(
    (transaction) =>
      transaction.productId === courseId && isCoursePurchase(transaction) && isPaidFor(transaction.status),
  ).length;

/** Nobody pays twice for a course: neither for one that is owned, nor while a payment for it is under way. */
export function refuseSecondPurchase(
  service: Service,
  buyer: Account,
  { id, productId, commerceTypeAtOrder }: Partial<Transaction>,
): void {
  if (commerceTypeAtOrder !== 'COURSE' || !productId) return;
  if (purchaseOf(service, productId, buyer)) throw new Refusal(409, 'COURSE_OWNED', OWNED);
  const payingElsewhere = transactionsOf(service).find(
    (other) =>
      other.id !== id &&
      other.productId === productId &&
      isCoursePurchase(other) &&
      other.status === 'waiting' &&
      isTransactionBuyer(other, buyer),
  );
  if (id && payingElsewhere) throw new Refusal(409, 'COURSE_PAYMENT_IN_PROGRESS', BEING_PAID);
}

/**
 * Until then the buyer can look at it and say so. The time counts only while there is something to watch, and while
 * administrators have no doubts about it.
 */
export function protectionDeadline(service: Service, purchase: TransactionRecord): number {
  const paidAt = Date.parse(String(purchase.paymentConfirmedAt));
  if (!isCoursePurchase(purchase)) return paidAt + PROTECTION_MS;
  const course = courseOfPurchase(service, purchase);
  const inDoubt = course?.moderationStatus === 'SUSPENDED' || course?.moderationStatus === 'QUARANTINED';
  if (!course || inDoubt || !watchableLessons(course).length) return service.clock.now() + PROTECTION_MS;
  return Math.max(paidAt, readTime(course.watchableSince) ?? 0) + PROTECTION_MS;
}

const courseOfPurchase = (service: Service, { productId = '' }: TransactionRecord) =>
  coursesOf(service).get(productId);

/** Whether what was paid for is a course that administrators have removed meanwhile. */
export const isOfRemovedCourse = (service: Service, purchase: TransactionRecord) =>
  isCoursePurchase(purchase) && courseOfPurchase(service, purchase)?.moderationStatus === 'REMOVED';

/** Whose money it is that was paid for a removed course, an administrator decides. */
export function disputeRemovedCourse(service: Service, purchase: TransactionRecord): void {
  const { moderationReason: reason = '' } = courseOfPurchase(service, purchase) ?? {};
  const disputed = disputeTransaction(service, purchase.id);
  openCase(service, disputed, HOUSE, { caseType: 'buyer_claim', reason, description: '' });
}

export function protectionOf(
  service: Service,
  purchase: TransactionRecord,
  firstAccessAt?: string,
): CourseProtection {
  const { status } = purchase;
  const standing = status === 'awaiting_customer_confirmation' ? 'ACTIVE' : 'RELEASED';
  return {
    status: status === 'disputed' ? 'DISPUTED' : standing,
    deadline: new Date(protectionDeadline(service, purchase)).toISOString(),
    firstAccessAt,
  };
}

const CLOSED = {
  sw: 'Soko la Online Course limefungwa kwa sasa. Course ulizonunua zipo kwenye "Course zangu".',
  en: 'The course market is closed at the moment. The courses that you bought are in "My courses".',
  fr: 'Le marché des cours est fermé pour le moment. Vos cours achetés sont dans « Mes cours ».',
};

const OWNED = {
  sw: 'Tayari unamiliki course hii. Ifungue kwenye "Course ulizonunua".',
  en: 'You already own this course. Open it from your courses.',
  fr: 'Vous possédez déjà ce cours. Ouvrez-le depuis vos cours.',
};

const BEING_PAID = {
  sw: 'Malipo ya course hii tayari yanaendelea. Yathibitishe kwenye simu yako, au subiri yaishe muda.',
  en: 'A payment for this course is already under way. Confirm it on your phone, or wait until it lapses.',
  fr: 'Un paiement pour ce cours est déjà en cours. Confirmez-le sur votre téléphone ou attendez son expiration.',
};
