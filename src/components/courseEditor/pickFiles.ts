import { pickDocument } from '@/platform/documents';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import type { useContentConfig } from '@/providers/ContentConfigProvider';
import { acceptedType, isLandscapeSixteenNine, LARGEST_TEMPLATE, TEMPLATE_TYPES } from '@/rules/courseEditor';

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
): Promise<ChosenFile | null> {
  const file = await pickDocument([...new Set(Object.values(types))]);
  if (!file) return null;
  const { uri, name, size = 0, mimeType } = file;
  const contentType = acceptedType(types, name, mimeType);
  if (!contentType || size < leastBytes || size > mostBytes) throw new Error(refusal);
  return { uri, fileName: name, contentType };
}

export const chooseTemplate = (t: Texts) =>
  chooseFile(TEMPLATE_TYPES, LARGEST_TEMPLATE, t('courses.editor.certificateTemplateLimit'));

export type CoverPicture = PickedPicture & { fileName: string };

/** A cover has the shape of a video. */
export async function chooseCover(t: Texts): Promise<CoverPicture | null> {
  const [picture] = await pickPictures({ quality: 0.9 });
  if (!picture) return null;
  if (!isLandscapeSixteenNine(picture.width, picture.height)) {
    throw new Error(`${t('courses.editor.cover')}: ${t('courses.editor.landscape169')}`);
  }
  return { ...picture, fileName: picture.fileName ?? `course_cover_${Date.now()}.jpg` };
}
