/*
 * Answers what a learner asks about courses: browsing and searching, opening one, sharing it,
 * rating it. Each route reads collections through the service store, and the two market listings
 * differ only in the test they hand to marketPage. Whether someone owns a course is worked out
 * through standingIn from a purchase, and that purchase also decides who sees progress and who may
 * rate. Refusals are thrown, so a handler that returns has passed its checks.
 */
import { randomBytes } from 'node:crypto';
import type { CourseCategoryOverview, CourseDetails, CourseReviewsPage } from '@/api/courses';
import { normalizeUser } from '@/rules/accounts';
import type { Account } from '../core/account';
import { number, optionalText } from '../core/body';
import { Refusal } from '../core/refusal';
import { searchFor } from '../core/search';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { endsWithCertificate } from '../shared/courses/certificates';
import { coursesBoughtBy } from '../shared/courses/coursePurchases';
import {
  courseReviewsOf,
  coursesOf,
  isOnMarket,
  learnerId,
  requireCoursesOpen,
  tutorsOf,
  watchableModules,
  type CourseRecord,
} from '../shared/courses/courseRecords';
import { courseOf, lessonLock, noSuchCourse, progressOf, standingIn } from '../shared/courses/courseStanding';
import { modulesOf, summaryOf, courseCategories, ratingOf } from '../shared/courses/courseSummaries';
import { pageOf } from '../shared/paging';
import { accountsOf } from '../shared/people/accounts';
import { sharedLink } from '../shared/sharedLinks';
import { protectionOf } from '../shared/transactions/protection';

const COURSE_WORDS = ['kozi', 'online', 'course', 'courses', 'cours', 'en', 'ligne'];

/** The word that stands for a course in its public link. */
type CourseLink = StoredRecord & { courseId: string };

/** What learners find: categories, the market, a course and what others say of it, its tutor. */
export const courses: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/courses/categories', { access: 'user' }, () => ({
      categories: [...courseCategories(service).values()],
    }));

    // A category with nothing on the market stays in the list with a count of 0. A course whose
    // categoryId matches no category is counted nowhere here; the uncategorized route lists it.
    rest('GET', '/courses/category-overview', { access: 'user' }, (): CourseCategoryOverview => {
      requireCoursesOpen(service);
      const onMarket = coursesOf(service).filter(isOnMarket);
      return {
        categories: [...courseCategories(service).values()].map((category) => ({
          ...category,
          courseCount: onMarket.filter(({ categoryId }) => categoryId === category.id).length,
        })),
      };
    });

    rest('GET', '/courses/market', { access: 'user' }, (call) =>
      marketPage(service, call, ({ categoryId }) => {
        // A missing or empty categoryId lets every course through, so the same route serves the
        // whole market and a single category.
        return !call.query.categoryId || categoryId === call.query.categoryId;
      }),
    );

    rest('GET', '/courses/uncategorized', { access: 'user' }, (call) => {
      const categories = courseCategories(service);
      return marketPage(service, call, ({ categoryId }) => !categories.has(categoryId));
    });

    // The market test is not applied here, unlike in the listings. The purchase date rides along
    // as since only to put the newest purchase first, and is taken off again before the answer
    // leaves.
    rest('GET', '/courses/mine', { access: 'user' }, ({ account }) => ({
      courses: coursesBoughtBy(service, account)
        .flatMap((course) => {
          const { purchase, learning } = standingIn(service, course, account);
          if (!purchase) return [];
          const progress = progressOf(course, learning);
          return [{ ...summaryOf(service, course), owned: true, progress, since: purchase.createdAt }];
        })
        .sort((one, other) => (one.since < other.since ? 1 : -1))
        .map(({ since, ...course }) => course),
    }));

    rest('GET', '/courses/tutors/:id', { access: 'user' }, ({ params }) => {
      const tutor = accountsOf(service.store).get(params.id ?? '');
      // Counts courses off the market too. A tutor whose courses have all left it is therefore
      // still found, with an empty course list, while an account that never wrote one is answered
      // like an unknown or deleted one.
      const written = coursesOf(service).filter(({ creatorId }) => creatorId === tutor?.id);
      if (!tutor || tutor.deleted || !written.length) throw new Refusal(404, 'TUTOR_NOT_FOUND', NO_TUTOR);
      return {
        tutor: { name: normalizeUser(tutor).fullName, bio: tutorsOf(service).get(tutor.id)?.bio ?? '' },
        courses: written.filter(isOnMarket).map((course) => summaryOf(service, course)),
      };
    });

    // A link outlives its course's time on the market: meanwhile it answers as if the course did
    // not exist, and it resolves again once the course is back, because the link record is left
    // untouched.
    rest('GET', '/courses/public-link/:ref', { access: 'user' }, ({ params }) => {
      const course = coursesOf(service).get(linksOf(service).get(params.ref ?? '')?.courseId ?? '');
      if (!course || !isOnMarket(course)) throw noSuchCourse();
      return { courseId: course.id };
    });

    rest('POST', '/courses/:id/public-link', { access: 'user' }, (call) => {
      const course = courseOf(service, call);
      if (!isOnMarket(course)) throw noSuchCourse();
      // A course that already has a link gets the same one again, so addresses shared earlier and
      // later agree.
      const known = linksOf(service).find(({ courseId }) => courseId === course.id);
      // Nine random bytes make exactly 12 base64url characters, without padding and fit for a
      // path. The value is dropped when a link is already known.
      const ref = randomBytes(9).toString('base64url');
      const { id } = known ?? linksOf(service).put({ id: ref, courseId: course.id });
      return { url: sharedLink(call, `/c/${id}`) };
    });

    rest('GET', '/courses/:id', { access: 'user' }, (call) => {
      const ownerPreview = call.query.ownerPreview === 'true';
      const course = courseOf(service, call);
      // Someone else's preview is refused outright instead of falling back to the ordinary view.
      // Only the exact text 'true' asks for a preview; any other value gives the ordinary view.
      if (ownerPreview && course.creatorId !== call.account.id) {
        throw new Refusal(403, 'NOT_THE_TUTOR', TUTOR_ONLY);
      }
      return detailsOf(service, course, call.account, ownerPreview);
    });

    rest('GET', '/courses/:id/reviews', { access: 'user' }, (call): CourseReviewsPage => {
      const { id } = courseOf(service, call);
      const { items } = pageOf(
        courseReviewsOf(service).filter(({ courseId }) => courseId === id),
        call.query,
      );
      // The rating is asked for the whole course, not worked out from the page of reviews beside
      // it. The courseId is left out of each review, since the caller named the course.
      return { rating: ratingOf(service, id), reviews: items.map(({ courseId, ...review }) => review) };
    });

    rest('GET', '/courses/:id/review-status', { access: 'user' }, (call) => {
      const course = courseOf(service, call);
      // The review's id is built from course and learner, so one lookup finds this learner's
      // review without searching. The eligible flag stays true after rating; alreadyRated is what
      // tells the two cases apart.
      const review = courseReviewsOf(service).get(learnerId(course.id, call.account));
      return {
        eligible: Boolean(standingIn(service, course, call.account).purchase),
        alreadyRated: Boolean(review),
        ...(review && { review: { score: review.score } }),
      };
    });

    // Purchase comes first, then the earlier review, then the body. Score and comment are read
    // while the record is being built, so a bad score, such as 6 or 4.5, throws before anything is
    // stored.
    rest('POST', '/courses/:id/reviews', { access: 'user' }, (call) => {
      const { account, body } = call;
      const course = courseOf(service, call);
      const id = learnerId(course.id, account);
      if (!standingIn(service, course, account).purchase)
        throw new Refusal(403, 'NOT_A_LEARNER', BUYERS_ONLY);
      if (courseReviewsOf(service).get(id)) throw new Refusal(409, 'ALREADY_RATED', ONCE_ONLY);
      courseReviewsOf(service).put({
        id,
        courseId: course.id,
        reviewerId: account.id,
        reviewerName: normalizeUser(account).fullName,
        score: number(body, 'score', { min: 1, max: 5, whole: true }),
        comment: optionalText(body, 'comment', 500),
        createdAt: service.clock.iso(),
      });
    });
  },
};

/**
 * Filters the whole collection first and cuts the page afterwards, so a page is filled with
 * matches only. The search also covers the tutor's and category's names, which come from the
 * summary and not from the course record.
 */
function marketPage(
  service: Service,
  { account, query }: Call<'user'>,
  belongs: (course: CourseRecord) => boolean,
) {
  requireCoursesOpen(service);
  const isWanted = searchFor(query.q, COURSE_WORDS);
  const found = coursesOf(service).filter((course) => {
    const { title, description } = course;
    const { creatorName, categoryName } = summaryOf(service, course);
    return isOnMarket(course) && belongs(course) && isWanted(title, description, creatorName, categoryName);
  });
  // Twenty courses unless the query sets a limit. The nextCursor returned below is what the caller
  // sends back as cursor.
  const { items, pagination } = pageOf(found, { cursor: query.cursor, limit: query.limit ?? 20 });
  return {
    courses: items.map((course) => ({
      ...summaryOf(service, course),
      owned: Boolean(standingIn(service, course, account).purchase),
    })),
    nextCursor: pagination.nextCursor,
  };
}

/**
 * Takes ownerPreview as given, so the caller must already have compared the creator with the
 * account. A preview shows all the modules instead of the watchable ones, though the lesson lock
 * is still applied. Without a purchase, progress is null and the transaction and protection fields
 * are absent altogether.
 */
function detailsOf(
  service: Service,
  course: CourseRecord,
  account: Account,
  ownerPreview: boolean,
): CourseDetails {
  const standing = standingIn(service, course, account);
  const { purchase, learning } = standing;
  const isLocked = lessonLock(course, standing);
  return {
    course: {
      ...summaryOf(service, course),
      description: course.description,
      shopId: course.shopId,
      owned: Boolean(purchase),
      ownerPreview,
      progress: purchase ? progressOf(course, learning) : null,
      ...(purchase && {
        purchaseTransactionId: purchase.id,
        protection: protectionOf(service, purchase, learning?.firstAccessAt),
      }),
      certificateAvailable: endsWithCertificate(course, purchase),
    },
    modules: modulesOf(ownerPreview ? course.modules : watchableModules(course), isLocked),
  };
}

/**
 * The id of a link record is the ref in the public address; courseId says where it leads.
 */
const linksOf = ({ store }: Service) => store.collection<CourseLink>('course_links');

const NO_TUTOR = {
  sw: 'Mwalimu huyu hajapatikana.',
  en: 'This tutor was not found.',
  fr: 'Ce formateur est introuvable.',
};

const TUTOR_ONLY = {
  sw: 'Mwalimu wa course hii pekee anaweza kuiangalia hivi.',
  en: 'Only the tutor of this course can preview it.',
  fr: 'Seul le formateur de ce cours peut en voir l’aperçu.',
};

const BUYERS_ONLY = {
  sw: 'Ni mwanafunzi aliyenunua course hii pekee anayeweza kutoa rating.',
  en: 'Only a student who bought this course can rate it.',
  fr: 'Seul un étudiant qui a acheté ce cours peut le noter.',
};

const ONCE_ONLY = {
  sw: 'Tayari umeshatoa rating kwa course hii.',
  en: 'You have already rated this course.',
  fr: 'Vous avez déjà noté ce cours.',
};
