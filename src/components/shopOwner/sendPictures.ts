import { uploadShopAsset } from '@/api/core/attachments';
import type { ProductPicture } from '@/rules/productForm';

type Sending = {
  productId: string;
  scope: 'owner' | 'admin';
  /** Takes the address of each new picture as soon as it is there. */
  uploaded?: string[];
  onProgress?: (percent: number) => void;
};

/** Sends the new pictures of a product one by one; gives the addresses of all in their order. */
export async function sendPictures(
  pictures: readonly ProductPicture[],
  { productId, scope, uploaded = [], onProgress }: Sending,
): Promise<string[]> {
  const urls: string[] = [];
  for (const [index, { uri, remote, fileName, fileSize, mimeType }] of pictures.entries()) {
    const follow = (sent: number) => onProgress?.(Math.round(((index + sent) / pictures.length) * 100));
    if (!remote) {
      const { url } = await uploadShopAsset({
        kind: 'products',
        entityId: productId,
        scope,
        uri,
        fileName: fileName ?? `product_${Date.now()}.jpg`,
        fileSize,
        contentType: mimeType,
        onProgress: ({ progress }) => follow(progress),
      });
      uploaded.push(url);
    }
    urls.push(remote ? uri : uploaded.at(-1)!);
    follow(1);
  }
  return urls;
}
