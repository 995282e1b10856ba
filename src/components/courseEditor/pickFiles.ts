/*
 * Lets the tutor choose a certificate page, a signature or a cover, and gives null when none was
 * chosen. The first two share `chooseFile`, which checks type and size; a cover is checked by its
 * shape. The callers pass `t` in, because a hook cannot be called from these plain functions.
 */
import { offerCut } from '@/hooks/offerCut';
import { pickDocument } from '@/platform/documents';
import { pickPaperPhoto } from '@/platform/paperPhoto';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import type { useContentConfig } from '@/providers/ContentConfigProvider';
import {
  acceptedType,
  isLandscapeSixteenNine,
  LARGEST_SIGNATURE,
  LARGEST_TEMPLATE,
  SIGNATURE_TYPES,
  TEMPLATE_TYPES,
} from '@/rules/courseEditor';

type Texts = ReturnType<typeof useContentConfig>['t'];

export type ChosenFile = { uri: string; fileName: string; contentType: string };

/**
 * Offers the phone's files of these types; null when none was chosen. Fails in these words for any other file. A size
 * that the phone does not tell counts as 0.
 */
export async function chooseFile(
  types: Record<string, string>,
  mostBytes: number,
  refusal: string,
  leastBytes = 1,
  pick = pickDocument,
): Promise<ChosenFile | null> {
  // Several entries may map to one content type; the Set asks for it once.
  const file = await pick([...new Set(Object.values(types))]);
  if (!file) return null;
  const { uri, name, size = 0, mimeType } = file;
  const contentType = acceptedType(types, name, mimeType);
  // Both limits are inclusive: with `mostBytes` 100, a file of 100 bytes passes and one of 101
  // fails.
  if (!contentType || size < leastBytes || size > mostBytes) throw new Error(refusal);
  return { uri, fileName: name, contentType };
}

export const chooseTemplate = (t: Texts) =>
  chooseFile(TEMPLATE_TYPES, LARGEST_TEMPLATE, t('courses.editor.certificateTemplateLimit'));

/**
 * The 1 repeats the default of `leastBytes`, just to reach the parameter for the picker.
 */
export const chooseSignature = (t: Texts) =>
  chooseFile(SIGNATURE_TYPES, LARGEST_SIGNATURE, t('courses.tutor.signatureFormatHelp'), 1, pickPaperPhoto);

export type CoverPicture = PickedPicture & { fileName: string };

/** A cover has the shape of a video. */
export async function chooseCover(t: Texts): Promise<CoverPicture | null> {
  const [chosen] = await pickPictures({ quality: 0.9 });
  if (!chosen) return null;
  const refusal = { title: t('courses.editor.cover'), message: `${t('courses.editor.landscape169')}.` };
  const fits = isLandscapeSixteenNine(chosen.width, chosen.height);
  // A 1920 by 1080 picture goes on as it is; for another shape a cut is offered.
  const [picture] = fits ? [chosen] : await offerCut([chosen], [16, 9], refusal);
  return picture ? { ...picture, fileName: picture.fileName ?? `course_cover_${Date.now()}.jpg` } : null;
}
