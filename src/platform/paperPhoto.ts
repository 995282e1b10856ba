import type { PickedDocument } from './documents';
import { localFileSize } from './fileInfo';
import { pickPictures } from './pictures';

/** Offers the phone's photos for what stands on paper, such as a signature, and makes them small enough to send. */
export async function pickPaperPhoto(_types: readonly string[]): Promise<PickedDocument | null> {
  const [picture] = await pickPictures({ quality: 0.6 });
  if (!picture) return null;
  const { uri, fileName, mimeType } = picture;
  return { uri, name: fileName ?? 'photo.jpg', mimeType, size: await localFileSize(uri) };
}
