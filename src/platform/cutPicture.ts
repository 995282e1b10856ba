import { localFileSize, removeFile } from './fileInfo';
import type { PickedPicture } from './pickedPicture';
import { openPicture } from './pictureFile';

/** In pixels. No picture is sent any larger, and a cheap phone writes a large one for seconds. */
const LONGEST_SIDE = 1080;

/**
 * Keeps the middle of a picture, in this shape: width to height, and no larger than it is sent. One that has the shape
 * already stays as it is.
 */
export async function cutToShape(
  picture: PickedPicture,
  [across, down]: [number, number],
  quality: number,
): Promise<PickedPicture> {
  const { uri, fileName = 'picture' } = picture;
  const opened = await openPicture(uri);
  try {
    const unit = Math.min(opened.width / across, opened.height / down);
    const area = { width: Math.round(unit * across), height: Math.round(unit * down) };
    if (area.width === opened.width && area.height === opened.height) return picture;
    const corner = {
      x: Math.floor((opened.width - area.width) / 2),
      y: Math.floor((opened.height - area.height) / 2),
    };
    const scale = Math.min(1, LONGEST_SIDE / Math.max(area.width, area.height));
    const size = { width: Math.round(area.width * scale), height: Math.round(area.height * scale) };
    const cut = await opened.saveAsWebp(size, quality, { ...corner, ...area });
    await removeFile(uri);
    return {
      uri: cut,
      ...size,
      fileName: `${fileName.replace(/\.[^.]+$/, '')}.webp`,
      fileSize: await localFileSize(cut),
      mimeType: 'image/webp',
    };
  } finally {
    opened.close();
  }
}
