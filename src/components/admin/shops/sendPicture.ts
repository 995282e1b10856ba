import { uploadShopAsset } from '@/api/core/attachments';
import type { PickedPicture } from '@/platform/pictures';

/** Sends a picture of a category or shop; gives its address. */
export async function sendPicture(
  kind: 'categories' | 'shops',
  entityId: string,
  picture: PickedPicture,
  otherwiseNamed: string,
): Promise<string> {
  const { url } = await uploadShopAsset({
    kind,
    entityId,
    scope: 'admin',
    ...picture,
    fileName: picture.fileName ?? otherwiseNamed,
    contentType: picture.mimeType,
  });
  return url;
}
