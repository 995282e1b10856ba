import { Image, type ImageProps } from 'expo-image';

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const;

export type CachedImageProps = Omit<ImageProps, 'resizeMode'> & { resizeMode?: keyof typeof FITS };

/** Fetches pictures that are about to be shown. False when one of them could not be had. */
export const prefetchPictures = async (addresses: string[]) =>
  // In browsers the fetch of no picture never ends.
  addresses.length === 0 || Image.prefetch(addresses, 'memory-disk');

/**
 * The picture view of every screen: kept in memory and on disk, fitted one way, faded in. One without an
 * `accessibilityLabel` stands beside words that say the same.
 */
export default function CachedImage({ resizeMode = 'cover', ...imageProps }: CachedImageProps) {
  return (
    <Image
      accessibilityLabel=""
      {...imageProps}
      contentFit={FITS[resizeMode]}
      cachePolicy="memory-disk"
      transition={150}
    />
  );
}
