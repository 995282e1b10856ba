/*
 * Serves the routes by which a signed-in user drafts, edits, prices, publishes and deletes courses
 * of their own, and keeps a tutor profile with a signature. Every route that names a course starts
 * from ownCourse, runs its checks, and writes to the store after they have passed, so a refused
 * request leaves the course as it was. Publishing also depends on the profile, as it needs the
 * signature saved there. Uploads follow one order: store the new file, point the record at it,
 * then remove the former file. Refusals carry their text in Swahili, English and French.
 */
import { randomUUID } from 'node:crypto';
import type { CreatorCourseListItem } from '@/api/courseCreator';
import { courseCategoriesOf } from '@/rules/courses';
import {
  LARGEST_SIGNATURE,
  LARGEST_TEMPLATE,
  LONGEST_BIO,
  SIGNATURE_TYPES,
  TEMPLATE_TYPES,
} from '@/rules/courseEditor';
import { LONGEST } from '@/rules/longestTexts';
import { flag, number, optionalText, text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { requirePrintable } from '../shared/courses/certificates';
import { hasBuyer, studentsOf } from '../shared/courses/coursePurchases';
import { coursesOf, lessonsOf, stateOf, tutorsOf, type CourseRecord } from '../shared/courses/courseRecords';
import {
  certificateOf,
  creatorCourseOf,
  ownCourse,
  receivedUpload,
  tutorProfileOf,
} from '../shared/courses/creatorCourses';
import { picturePath, releasePictures } from '../shared/shops/shopPictures';
import { categoriesOf, shopOwnedBy } from '../shared/shops/shopRecords';
import { moneyOf } from '../shared/money/currencyRates';

/** What tutors do with their courses, and what they tell of themselves. */
export const courseCreator: Area = {
  install(service) {
    const { rest } = service;
    // Takes the record that put or patch has just returned, so the answer shows the course as
    // saved. creatorCourseOf gives back an object of which these routes pass on the course alone.
    const reply = (course: CourseRecord, { account }: Call<'user'>) => {
      const { course: shown } = creatorCourseOf(service, course, account);
      return { course: shown };
    };

    // createdAt is text from clock.iso(), and ISO times in one format sort by date when compared
    // as strings, which puts the newest course first.
    rest('GET', '/courses/creator', { access: 'user' }, ({ account }) => ({
      courses: coursesOf(service)
        .filter(({ creatorId }) => creatorId === account.id)
        .sort((one, other) => (one.createdAt < other.createdAt ? 1 : -1))
        .map((course): CreatorCourseListItem => ({
          id: course.id,
          title: course.title,
          status: stateOf(course),
          students: studentsOf(service, course.id),
        })),
    }));

    rest('POST', '/courses/creator', { access: 'user' }, (call) =>
      service.once(call, () => {
        const { account } = call;
        // detailsOf runs without a held course here, so the category must be a known one and the
        // price is converted at today's rate. It throws before put is reached, so refused details
        // leave no draft behind. The fields after the spread are set by the server and cannot come
        // from the body.
        const course = coursesOf(service).put({
          ...detailsOf(service, call),
          id: randomUUID(),
          creatorId: account.id,
          shopId: shopOwnedBy(service, account.id)?.id,
          status: 'DRAFT',
          certificateEnabled: false,
          modules: [],
          createdAt: service.clock.iso(),
        });
        return reply(course, call);
      }),
    );

    rest('GET', '/courses/creator/profile', { access: 'user' }, ({ account }) => ({
      tutor: tutorProfileOf(service, account),
    }));

    rest('PATCH', '/courses/creator/profile', { access: 'user' }, ({ account, body }) => {
      const bio = optionalText(body, 'bio', LONGEST_BIO);
      // The stored record is spread in first so that a saved signature stays when the bio changes.
      // A tutor without a record gets one here.
      tutorsOf(service).put({ ...tutorsOf(service).get(account.id), id: account.id, bio });
      return { tutor: tutorProfileOf(service, account) };
    });

    rest('POST', '/courses/creator/profile/certificate-signature', { access: 'user' }, async (call) => {
      const { account, headers } = call;
      // The header must be exactly the text "true"; anything else is refused before the upload is
      // looked at.
      if (headers['x-vumaro-signature-consent'] !== 'true') throw new Refusal(403, 'CONSENT_MISSING', AGREE);
      const { bytes, contentType } = receivedUpload(call, SIGNATURE_TYPES, LARGEST_SIGNATURE);
      await requirePrintable(bytes, contentType);
      // Read after the await, so that a bio or signature saved while the image was being checked
      // is not overwritten with an older one.
      const { bio = '', signature } = tutorsOf(service).get(account.id) ?? {};
      // The version is part of the path, so a replacement never lands on the file it replaces: the
      // first signature is version 1, the next is 2 under a new path.
      const version = (signature?.version ?? 0) + 1;
      const path = `course_signatures/${account.id}/${version}`;
      service.files.put(path, bytes, contentType);
      const agreed = { path, version, agreedAt: service.clock.iso() };
      tutorsOf(service).put({ id: account.id, bio, signature: agreed });
      // Comes last, because until the record points to the new path, the old file is the one in
      // use.
      if (signature) service.files.remove(signature.path);
      return { signature: tutorProfileOf(service, account).signature! };
    });

    rest('GET', '/courses/creator/:id', { access: 'user' }, (call) =>
      creatorCourseOf(service, ownCourse(service, call), call.account),
    );

    rest('PATCH', '/courses/creator/:id', { access: 'user' }, (call) => {
      const course = ownCourse(service, call);
      // One request changes either the cover or the details. If the body has coverImageUrl, even
      // next to a title or price, the other fields are ignored. Otherwise title, description,
      // category and price must all be sent, since detailsOf reads them in full each time.
      const changes =
        'coverImageUrl' in call.body ? readCover(service, call) : detailsOf(service, call, course);
      const changed = coursesOf(service).patch(course.id, changes);
      if (course.coverImageUrl) releasePictures(service, call.account, [course.coverImageUrl]);
      return reply(changed, call);
    });

    rest('DELETE', '/courses/creator/:id', { access: 'user' }, (call) => {
      // The id and cover are taken out before the record goes, as the picture is released after
      // the removal.
      const { id, coverImageUrl } = ownCourse(service, call);
      if (hasBuyer(service, id)) throw new Refusal(409, 'COURSE_HAS_BUYERS', HAS_BUYERS);
      coursesOf(service).remove(id);
      if (coverImageUrl) releasePictures(service, call.account, [coverImageUrl]);
    });

    // The checks run in a fixed order and the first that fails decides the answer: a course with
    // neither lessons nor a signature is refused with NO_LESSONS. The status changes after all of
    // them have passed.
    rest('POST', '/courses/creator/:id/publish', { access: 'user' }, (call) => {
      const course = ownCourse(service, call);
      refuseWhileHeld(course);
      const lessons = lessonsOf(course);
      if (!lessons.length) throw new Refusal(409, 'NO_LESSONS', NO_LESSONS);
      // Finds the first lesson that is not ready, so the message names one lesson at a time. With
      // two videos missing, the tutor hears of the second after the first is ready.
      const waiting = lessons.find(({ videoStatus }) => videoStatus !== 'READY');
      if (waiting) {
        // A pending video means the tutor has to wait; without one, they have to add it.
        const why = waiting.pendingVideo ? videoOnItsWay : noVideo;
        throw new Refusal(409, 'VIDEO_NOT_READY', why(waiting.title));
      }
      // A user who has never saved a profile has no record here and is refused in the same way as
      // one without a signature.
      if (!tutorsOf(service).get(call.account.id)?.signature)
        throw new Refusal(409, 'SIGNATURE_MISSING', SIGN_FIRST);
      return reply(coursesOf(service).patch(course.id, { status: 'PUBLISHED' }), call);
    });

    rest('POST', '/courses/creator/:id/unpublish', { access: 'user' }, (call) => {
      const course = ownCourse(service, call);
      // A held course cannot be moved to DRAFT by its tutor either, so its status stays as it was
      // while moderation lasts.
      refuseWhileHeld(course);
      return reply(coursesOf(service).patch(course.id, { status: 'DRAFT' }), call);
    });

    rest('PATCH', '/courses/creator/:id/certificate', { access: 'user' }, (call) => {
      // The earlier value is needed because certificateUntil is written just on the step from on
      // to off. Spreading false adds nothing, so switching on leaves an earlier certificateUntil
      // in the record, and the next switch from on to off replaces it.
      const { id, certificateEnabled: before } = ownCourse(service, call);
      const certificateEnabled = flag(call.body, 'enabled');
      const changed = coursesOf(service).patch(id, {
        certificateEnabled,
        // Switched off once more, it takes in nobody who has bought since.
        ...(before && !certificateEnabled && { certificateUntil: service.clock.iso() }),
      });
      return { certificate: certificateOf(changed) };
    });

    rest('POST', '/courses/creator/:id/certificate/template', { access: 'user' }, async (call) => {
      const { id } = ownCourse(service, call);
      const { bytes, contentType, fileName } = receivedUpload(call, TEMPLATE_TYPES, LARGEST_TEMPLATE);
      await requirePrintable(bytes, contentType);
      // The course is looked up again after the await: it may have been deleted or given another
      // template in the meantime, and the file to remove is the one it holds now.
      const { certificateTemplate: former } = ownCourse(service, call);
      // The random part gives each upload a path of its own, so removing the former template
      // cannot take the new one with it.
      const path = `course_templates/${id}/${randomUUID()}`;
      service.files.put(path, bytes, contentType);
      const changed = coursesOf(service).patch(id, { certificateTemplate: { path, fileName } });
      if (former) service.files.remove(former.path);
      return { certificate: certificateOf(changed) };
    });
  },
};

/**
 * The fields that an edit of the details may write. Status, owner and moderation are left out, so
 * the type keeps detailsOf from returning them. price and regularPrice are in shillings, the
 * listing fields in the tutor's currency.
 */
type Details = Pick<
  CourseRecord,
  | 'title'
  | 'description'
  | 'categoryId'
  | 'price'
  | 'regularPrice'
  | 'listingCurrency'
  | 'listingAmount'
  | 'listingRegularAmount'
>;

/** Only administrators let go of a course that they hold back. */
function refuseWhileHeld({ moderationStatus, moderationReason = '' }: CourseRecord): void {
  if (!moderationStatus) return;
  // REMOVED gets the text that says it is final; any other moderation status gets the one that
  // points to the Help Center.
  const say = moderationStatus === 'REMOVED' ? removed : held;
  throw new Refusal(409, 'COURSE_HELD', say(moderationReason));
}

/** The details as the tutor typed them. The service counts in shillings, and keeps both amounts. */
function detailsOf(service: Service, { account, body }: Call<'user'>, held?: CourseRecord): Details {
  const title = text(body, 'title', LONGEST.course.title);
  const description = text(body, 'description', LONGEST.course.description);
  // These minimums are repeated in words in MORE_WORDS, so the two have to change together.
  if (title.length < 2 || description.length < 20) throw new Refusal(400, 'DETAILS_TOO_SHORT', MORE_WORDS);
  const categoryId = text(body, 'categoryId');
  const known = courseCategoriesOf(categoriesOf(service).all()).some(({ id }) => id === categoryId);
  // A course may keep a category that has since left the list, as long as it already holds it. A
  // new course has no held record, so an unknown category is refused.
  if (!known && categoryId !== held?.categoryId) throw new Refusal(400, 'UNKNOWN_CATEGORY', CHOOSE_CATEGORY);

  const amount = number(body, 'price', { min: 1, max: 1e12, whole: true });
  // null and a missing field both mean that there is no sale.
  const regular =
    body.regularPrice == null ? undefined : number(body, 'regularPrice', { min: 1, max: 1e12, whole: true });
  // price is what the buyer pays and regularPrice the higher one it is compared with. Equal
  // amounts are refused too: 5000 against 5000 is no sale.
  if (regular !== undefined && regular <= amount) throw new Refusal(400, 'INVALID_SALE', WRONG_SALE);
  // The currency follows the account's country at the time of the call, not the one stored with
  // the course, so a tutor whose country's currency has changed gets a fresh conversion.
  const { currency, localPerTzs } = moneyOf(service.store, account.country);
  // A price that nobody changed stays the same in shillings, whatever the rate is today.
  const same =
    held?.listingCurrency === currency &&
    held.listingAmount === amount &&
    held.listingRegularAmount === regular;
  // localPerTzs is how much local currency one shilling is worth, hence the division: at 0.05, a
  // typed 1000 becomes 20000 shillings. The floor of 1 keeps a small price from rounding to
  // nothing: at 4, a typed 1 gives 0.25, which rounds to 0 and is raised to 1.
  const toTzs = (typed: number) => Math.max(1, Math.round(typed / localPerTzs));
  // A regular amount is at least 1 when present, so the && below skips the conversion for
  // undefined alone.
  return {
    title,
    description,
    categoryId,
    price: same ? held.price : toTzs(amount),
    regularPrice: same ? held.regularPrice : regular && toTzs(regular),
    listingCurrency: currency,
    listingAmount: amount,
    listingRegularAmount: regular,
  };
}

/** Only a picture that the tutor has sent here. */
function readCover(service: Service, { account, body }: Call<'user'>): Pick<CourseRecord, 'coverImageUrl'> {
  const coverImageUrl = text(body, 'coverImageUrl');
  const path = picturePath(coverImageUrl) ?? '';
  // The slash that ends the prefix matters: without it, account "u1" would match the folder of
  // "u12". An address that yields no path fails here as well, and so does one whose file is not in
  // the store.
  if (!path.startsWith(`shop_assets/${account.id}/`) || !service.files.get(path))
    throw new Refusal(400, 'UNKNOWN_PICTURE', NO_PICTURE);
  return { coverImageUrl };
}

/**
 * Texts that need a title or a reason are functions, the rest plain objects; both end in the same
 * three language keys. They can stand below their users because they are read when a request runs,
 * after the module has loaded.
 */
const videoOnItsWay = (lesson: string) => ({
  sw: `Video ya lesson "${lesson}" bado inaandaliwa. Subiri kidogo, kisha upublish.`,
  en: `The video of the lesson "${lesson}" is still being prepared. Wait a little, then publish.`,
  fr: `La vidéo de la leçon « ${lesson} » est en cours de préparation. Patientez un peu, puis publiez.`,
});
const noVideo = (lesson: string) => ({
  sw: `Weka video ya lesson "${lesson}" na usubiri iwe tayari, kisha upublish.`,
  en: `Add a video to the lesson "${lesson}" and wait until it is ready, then publish.`,
  fr: `Ajoutez une vidéo à la leçon « ${lesson} », attendez qu’elle soit prête, puis publiez.`,
});
const NO_LESSONS = {
  sw: 'Weka angalau lesson moja kabla ya kupublish.',
  en: 'Add at least one lesson before you publish.',
  fr: 'Ajoutez au moins une leçon avant de publier.',
};
const SIGN_FIRST = {
  sw: 'Weka sahihi yako kwenye Tutor Profile kabla ya kupublish.',
  en: 'Add your signature to your tutor profile before you publish.',
  fr: 'Ajoutez votre signature à votre profil de formateur avant de publier.',
};
const held = (reason: string) => ({
  sw: `Vumaro imezuia course hii sokoni: ${reason}\n\nUkisharekebisha, wasiliana na Kituo cha Msaada.`,
  en: `Vumaro keeps this course from the market: ${reason}\n\nOnce it is corrected, contact the Help Center.`,
  fr: `Vumaro retient ce cours hors du marché : ${reason}\n\nUne fois corrigé, contactez le centre d’aide.`,
});
const removed = (reason: string) => ({
  sw: `Vumaro imeondoa course hii sokoni moja kwa moja: ${reason}`,
  en: `Vumaro has removed this course from the market for good: ${reason}`,
  fr: `Vumaro a retiré définitivement ce cours du marché : ${reason}`,
});
const HAS_BUYERS = {
  sw: 'Course hii ina mnunuzi, hivyo haiwezi kufutwa. Unaweza kui-unpublish.',
  en: 'This course has a buyer, so it cannot be deleted. You can unpublish it.',
  fr: 'Ce cours a un acheteur et ne peut pas être supprimé. Vous pouvez le retirer du marché.',
};
const AGREE = {
  sw: 'Thibitisha kwanza kwamba sahihi ni yako na inaweza kutumika kwenye vyeti.',
  en: 'First confirm that the signature is yours and may be used on certificates.',
  fr: 'Confirmez d’abord que la signature est la vôtre et peut figurer sur les certificats.',
};
const MORE_WORDS = {
  sw: 'Jina liwe na angalau herufi 2, na maelezo angalau herufi 20.',
  en: 'The name needs at least 2 characters, and the description at least 20.',
  fr: 'Le nom doit compter au moins 2 caractères et la description au moins 20.',
};
const CHOOSE_CATEGORY = {
  sw: 'Chagua category ya course.',
  en: 'Choose a course category.',
  fr: 'Choisissez une catégorie de cours.',
};
const WRONG_SALE = {
  sw: 'Bei ya OFA lazima iwe ndogo kuliko bei ya kawaida.',
  en: 'The SALE price must be lower than the regular price.',
  fr: 'Le prix promotionnel doit être inférieur au prix normal.',
};
const NO_PICTURE = {
  sw: 'Picha haijapokelewa. Itume tena.',
  en: 'The picture was not received. Send it again.',
  fr: 'L’image n’a pas été reçue. Envoyez-la à nouveau.',
};
