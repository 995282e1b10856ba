import { Refusal } from './refusal';
import type { Call } from './service';

const IMAGE_LIMIT = 1_048_576;
const AUDIO_LIMIT = 5_242_880;
const DOCUMENT_LIMIT = 20_971_520;

/** What browsers show or play. SVG, like all that is written in XML, could be a page with a form on it. */
const SHOWN = /^((image|audio|video)\/[\w.-]+|application\/pdf)$/;

/** What people send to each other: everything that is no picture, sound, video or PDF can only be downloaded. */
export function receivedFile({ file }: Pick<Call, 'file'>, type = '') {
  const contentType = keptType(file?.contentType);
  const is = (kind: string) => type === kind || contentType.startsWith(`${kind}/`);
  const limit = is('image') ? IMAGE_LIMIT : is('audio') ? AUDIO_LIMIT : DOCUMENT_LIMIT;
  return { bytes: fileWithin({ file }, limit).bytes, contentType };
}

/** The type under which a file that was sent as this one is kept. */
export function keptType(sent = ''): string {
  const type = sent.split(';')[0]!.trim().toLowerCase();
  return SHOWN.test(type) ? type : 'application/octet-stream';
}

/** The file that a call has brought: one that is there, and no larger than this. */
export function fileWithin({ file }: Pick<Call, 'file'>, mostBytes: number) {
  if (!file?.bytes.length) throw new Refusal(400, 'FILE_MISSING', NO_FILE);
  if (file.bytes.length > mostBytes) throw new Refusal(413, 'FILE_TOO_LARGE', TOO_LARGE);
  return file;
}

/** The name that the sender gave it, as a path can hold it. */
export const fileName = (call: Call) =>
  (call.headers['x-vumaro-file-name'] || 'file').replace(/[^\w.-]/g, '_').slice(-120);

export const wrongFileType = () => new Refusal(415, 'FILE_TYPE', WRONG_TYPE);

const NO_FILE = {
  sw: 'Faili halikupokelewa. Jaribu tena.',
  en: 'The file did not arrive. Try again.',
  fr: 'Le fichier n’est pas arrivé. Réessayez.',
};

const TOO_LARGE = {
  sw: 'Faili ni kubwa kupita kiasi.',
  en: 'The file is too large.',
  fr: 'Le fichier est trop volumineux.',
};

const WRONG_TYPE = {
  sw: 'Aina hii ya file hairuhusiwi.',
  en: 'This file type is not allowed.',
  fr: 'Ce type de fichier n’est pas autorisé.',
};
