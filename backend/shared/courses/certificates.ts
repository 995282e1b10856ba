import { randomUUID } from 'node:crypto';
import { text, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { Collection } from '../../core/store';
import { accountsOf } from '../people/accounts';
import type { TransactionRecord } from '../transactions/transactionRecords';
import { certificatePdf, picturePage, picturePdf } from './certificatePdf';
import { certificatePicture, type Certificate } from './certificatePicture';
import { tutorsOf, type CourseRecord, type LearningRecord } from './courseRecords';
import type { Standing } from './courseStanding';

/** The tutor's switch holds for later buyers: whoever ordered before it was turned off was promised a certificate. */
export const endsWithCertificate = (
  { certificateEnabled, certificateUntil = '' }: CourseRecord,
  purchase?: TransactionRecord,
): boolean => certificateEnabled || (purchase !== undefined && purchase.createdAt < certificateUntil);

/** For somebody who has finished the course: a certificate in the name that they give. */
export function newCertificate(
  { clock }: Service,
  course: CourseRecord,
  { purchase, learning }: Pick<Standing, 'purchase' | 'learning'>,
  body: Body,
  demo = false,
): Certificate {
  if (!endsWithCertificate(course, purchase)) throw new Refusal(409, 'NO_CERTIFICATE', NO_CERTIFICATE);
  if (!learning?.courseCompleted) throw new Refusal(409, 'COURSE_NOT_COMPLETED', FINISH_FIRST);
  const officialName = text(body, 'officialName', 120);
  if (officialName.length < 2) throw new Refusal(400, 'INVALID_NAME', WHOLE_NAME);
  const number = `${demo ? 'VMD' : 'VMC'}-${randomUUID().slice(0, 8).toUpperCase()}`;
  return { officialName, number, issuedAt: clock.iso(), demo };
}

/** The file of a learner's certificate. It is drawn once: whatever the tutor changes later, it stays as it is. */
export async function certificateFile(
  service: Service,
  course: CourseRecord,
  learnings: Collection<LearningRecord>,
  learnerId = '',
): Promise<string> {
  const { certificate } = learnings.get(learnerId) ?? {};
  if (!certificate) throw new Refusal(404, 'NO_CERTIFICATE', NOT_ISSUED);
  if (certificate.path) return certificate.path;
  const { bytes, contentType, ending } = await draw(service, course, certificate);
  // Two calls may have drawn it at the same time: the first counts.
  const drawn = learnings.get(learnerId)?.certificate?.path;
  if (drawn) return drawn;
  const path = `course_certificates/${certificate.number}.${ending}`;
  service.files.put(path, bytes, contentType);
  learnings.patch(learnerId, { certificate: { ...certificate, path } });
  return path;
}

async function draw(service: Service, course: CourseRecord, certificate: Certificate) {
  const { files, store } = service;
  const { creatorId, tutorName = '', title, certificateTemplate: page } = course;
  const template = files.get(page?.path ?? '');
  if (template) {
    // A page from the time before broken ones were refused must not keep a learner from the certificate.
    const bytes = await asPdf(files.bytes(template.id), template.contentType)
      .then((pdf) => certificatePdf(pdf, certificate))
      .catch(() => null);
    if (bytes) return { bytes, contentType: PDF, ending: 'pdf' };
  }
  const tutor = accountsOf(store).get(creatorId)?.fullName || tutorName;
  const picture = certificatePicture({
    ...certificate,
    course: title,
    tutor,
    signature: pictureIn(files, tutorsOf(service).get(creatorId)?.signature?.path),
    template: pictureIn(files, page?.path),
  });
  // A broken picture of the tutor's must not keep a learner from the certificate either.
  const bytes = await picturePdf(picture, certificate.officialName + title + tutor).catch(() => null);
  if (bytes) return { bytes, contentType: PDF, ending: 'pdf' };
  return { bytes: Buffer.from(picture), contentType: 'image/svg+xml', ending: 'svg' };
}

const PDF = 'application/pdf';
const asPdf = async (page: Buffer, contentType: string) =>
  contentType === PDF ? page : picturePage(page, contentType);

/** Refuses a page on which no certificate could be printed, and a signature that none could show. */
export async function requirePrintable(file: Buffer, contentType: string): Promise<void> {
  const trial = { officialName: 'Amina Mushi', number: '', issuedAt: new Date(0).toISOString() };
  const isPdf = contentType === PDF;
  await (isPdf ? certificatePdf(file, trial) : picturePage(file, contentType)).catch(() => {
    throw isPdf
      ? new Refusal(415, 'UNREADABLE_TEMPLATE', UNREADABLE)
      : new Refusal(415, 'UNREADABLE_PICTURE', UNREADABLE_PICTURE);
  });
}

/** A stored picture as a part of another; none for a file of any other kind. */
function pictureIn(files: Service['files'], path = ''): string | undefined {
  const { contentType = '' } = files.get(path) ?? {};
  if (!contentType.startsWith('image/')) return undefined;
  return `data:${contentType};base64,${files.bytes(path).toString('base64')}`;
}

const NO_CERTIFICATE = {
  sw: 'Course hii haina cheti.',
  en: 'This course has no certificate.',
  fr: 'Ce cours ne délivre pas de certificat.',
};

const FINISH_FIRST = {
  sw: 'Kamilisha course yote kwanza, kisha uombe cheti.',
  en: 'Finish the whole course first, then ask for the certificate.',
  fr: 'Terminez d’abord tout le cours, puis demandez le certificat.',
};

const WHOLE_NAME = {
  sw: 'Andika jina lako rasmi kamili.',
  en: 'Enter your full official name.',
  fr: 'Saisissez votre nom officiel complet.',
};

const NOT_ISSUED = {
  sw: 'Cheti hiki bado hakijatengenezwa.',
  en: 'This certificate has not been issued yet.',
  fr: 'Ce certificat n’a pas encore été délivré.',
};

const UNREADABLE = {
  sw: 'PDF hii imeharibika au imefungwa kwa password. Ihifadhi upya bila password, au tumia picha ya PNG au JPG.',
  en: 'This PDF is damaged or locked with a password. Save it again without a password, or use a PNG or JPG picture.',
  fr: 'Ce PDF est endommagé ou protégé par un mot de passe. Enregistrez-le sans mot de passe, ou utilisez une image PNG ou JPG.',
};

const UNREADABLE_PICTURE = {
  sw: 'Picha hii haisomeki. Piga au chagua nyingine ya PNG au JPG.',
  en: 'This picture cannot be read. Take or choose another one, as PNG or JPG.',
  fr: 'Cette image est illisible. Prenez-en ou choisissez-en une autre, en PNG ou JPG.',
};
