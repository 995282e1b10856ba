/*
 * Uploads a cover picture and then writes its address into the course. The upload has to come
 * first, because the update needs the `url` it returns.
 */
import { uploadShopAsset } from '@/api/core/attachments';
import { updateCreatorCourse } from '@/api/courseCreator';

import type { CoverPicture } from './pickFiles';

/** Sends a cover, and then shows it on the course. */
export async function storeCover(
  courseId: string,
  { uri, fileName, fileSize, mimeType }: CoverPicture,
): Promise<void> {
  const { url } = await uploadShopAsset({
    kind: 'products',
    entityId: courseId,
    scope: 'owner',
    uri,
    fileName,
    fileSize,
    contentType: mimeType,
  });
  await updateCreatorCourse(courseId, { coverImageUrl: url });
}
