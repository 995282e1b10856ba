import { localizedCopy } from '@/content/localizedCopy';
import { localFileSize, removeFile } from '@/platform/fileInfo';
import { openPicture, type OpenPicture, type PictureSize } from '@/platform/pictureFile';
import { fileExtension, safeFileName } from '@/rules/fileNames';

export const IMAGE_UPLOAD_TARGET_BYTES = 409_600;
export const IMAGE_UPLOAD_SERVER_MAX_BYTES = 1_048_576;
export const IMAGE_UPLOAD_MAX_SOURCE_BYTES = 31_457_280;
export const IMAGE_UPLOAD_DEFAULT_MAX_DIMENSION = 1080;

const LOWEST_TARGET_BYTES = 102_400;

export type ImageToUpload = {
  uri: string;
  fileName?: string;
  fileSize?: number;
  contentType?: string;
  /** The longest side in pixels. */
  maxDimension?: number;
  targetBytes?: number;
};

export type PreparedUploadImage = PictureSize & {
  uri: string;
  fileName: string;
  fileSize: number;
  contentType: string;
  /** Whether it was encoded anew; otherwise it is the source itself. */
  optimized: boolean;
  /** Removes the temporary file. Run it once the upload has ended, whichever way. */
  cleanup: () => Promise<void>;
};

/** Turns a chosen picture into a WebP file that is small enough for a slow network. */
export async function prepareImageForUpload(source: ImageToUpload): Promise<PreparedUploadImage> {
  const uri = source.uri.trim();
  if (!uri) throw new Error(localizedCopy('deep.85f57b440de6'));

  const targetBytes = within(
    source.targetBytes || IMAGE_UPLOAD_TARGET_BYTES,
    LOWEST_TARGET_BYTES,
    IMAGE_UPLOAD_SERVER_MAX_BYTES,
  );
  const longestSide = source.maxDimension || IMAGE_UPLOAD_DEFAULT_MAX_DIMENSION;
  const fileName = source.fileName || `image_${Date.now()}.webp`;
  const contentType = inferredContentType(fileName, uri, source.contentType);
  const fileSize = source.fileSize || (await localFileSize(uri));
  if (fileSize > IMAGE_UPLOAD_MAX_SOURCE_BYTES) throw new Error(localizedCopy('deep.b8a57c57fd30'));

  const picture = await openPicture(uri).catch(() => {
    throw new Error(localizedCopy('deep.7b3aff79a15a'));
  });
  try {
    const { width, height } = picture;
    if (!(width > 0 && height > 0)) throw new Error(localizedCopy('res.82ffdf474ee3'));

    const fits = fileSize > 0 && fileSize <= targetBytes && Math.max(width, height) <= longestSide;
    if (contentType === 'image/webp' && fits) {
      return {
        uri,
        fileName,
        fileSize,
        contentType,
        width,
        height,
        optimized: false,
        cleanup: async () => {},
      };
    }
    // One still frame of a GIF would not be what the person chose.
    if (contentType === 'image/gif') throw new Error(localizedCopy('res.1953b339ceb4'));

    const file = await compress(picture, longestSide, targetBytes);
    if (!file) throw new Error(localizedCopy('deep.de386e0fda52'));
    return {
      ...file,
      fileName: webpFileName(fileName),
      contentType: 'image/webp',
      optimized: true,
      cleanup: () => removeFile(file.uri),
    };
  } finally {
    picture.close();
  }
}

/** The longest side in pixels and the encoder's quality of each attempt. */
const LADDER = [
  [Infinity, 0.8],
  [Infinity, 0.76],
  [1600, 0.72],
  [1440, 0.68],
  [1280, 0.64],
  [1080, 0.6],
  [900, 0.55],
  [720, 0.5],
  [640, 0.46],
] as const;

/** The first attempt that is within the target. An attempt that fails, or is too large, leaves no file. */
async function compress(picture: OpenPicture, longestSide: number, targetBytes: number) {
  const firstSide = within(longestSide, 640, 2560);
  for (const [side, quality] of LADDER) {
    const size = scaledDimensions(picture, Math.min(firstSide, side));
    const uri = await picture.saveAsWebp(size, quality).catch(() => null);
    if (!uri) continue;
    const fileSize = await localFileSize(uri);
    if (fileSize > 0 && fileSize <= targetBytes) return { uri, fileSize, ...size };
    await removeFile(uri);
  }
  return null;
}

function scaledDimensions({ width, height }: PictureSize, longestSide: number): PictureSize {
  const scale = Math.min(1, longestSide / Math.max(width, height));
  const scaled = (side: number) => Math.max(1, Math.round(side * scale));
  return { width: scaled(width), height: scaled(height) };
}

const NAMED_TYPES = ['png', 'webp', 'gif', 'heic', 'heif'];

function inferredContentType(fileName: string, uri: string, declaredType = ''): string {
  const declared = declaredType.trim().toLowerCase();
  if (declared.startsWith('image/')) return declared;
  const extension = fileExtension(uri) || fileExtension(fileName);
  return `image/${NAMED_TYPES.includes(extension) ? extension : 'jpeg'}`;
}

function webpFileName(name: string): string {
  const stem = safeFileName(name)
    .slice(0, 120)
    .replace(/\.[^.]+$/, '');
  return `${stem || `image_${Date.now()}`}.webp`;
}

const within = (value: number, lowest: number, highest: number) =>
  Math.min(highest, Math.max(lowest, Math.round(value)));
