/*
 * Checks the file that came with a call. fileWithin returns it or throws, while wrongFileType only
 * builds its refusal, so the caller has to throw it.
 */
import { Refusal } from '../core/refusal';
import type { Call } from '../core/service';

/** The file that a call has brought: one that is there, and no larger than this. */
export function fileWithin({ file }: Pick<Call, 'file'>, mostBytes: number) {
  // A file of zero bytes counts as missing.
  if (!file?.bytes.length) throw new Refusal(400, 'FILE_MISSING', NO_FILE);
  // A file of exactly mostBytes still passes.
  if (file.bytes.length > mostBytes) throw new Refusal(413, 'FILE_TOO_LARGE', TOO_LARGE);
  return file;
}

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
