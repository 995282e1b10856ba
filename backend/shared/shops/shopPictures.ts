import type { Account } from '../../core/account';
import { FILE_ADDRESS } from '../../core/files';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import { coursesOf } from '../courses/courseRecords';
import { transactionsOf } from '../transactions/transactionRecords';
import { categoriesOf, productsOf, removedOf, shopsOf } from './shopRecords';

/**
 * Only pictures that the person has sent here, or that stand there already. Any other server would hear of everybody
 * who looks, and could show something else tomorrow.
 */
export function requirePictures(
  service: Service,
  { id }: Account,
  urls: readonly unknown[],
  standing: readonly unknown[],
): void {
  const isKnown = (url: unknown) => {
    const path = typeof url === 'string' ? picturePath(url) : null;
    const sent = path?.startsWith(`shop_assets/${id}/`) && service.files.get(path);
    return Boolean(sent) || standing.includes(url);
  };
  if (!urls.every(isKnown)) throw new Refusal(400, 'UNKNOWN_PICTURE', NO_PICTURE);
}

/** Removes the pictures among these that the person has sent and that nothing shows or holds as evidence. */
export function releasePictures(service: Service, { id }: Account, urls: string[]): void {
  const shown = new Set(
    [
      ...[...productsOf(service).all(), ...removedOf(service).all()].flatMap(
        ({ imageUrls = [] }) => imageUrls,
      ),
      ...shopsOf(service)
        .all()
        .flatMap(({ logoUrl, coverImageUrl }) => [logoUrl, coverImageUrl]),
      ...categoriesOf(service)
        .all()
        .flatMap(({ imageUrl, iconLightUrl, iconDarkUrl }) => [imageUrl, iconLightUrl, iconDarkUrl]),
      ...coursesOf(service)
        .all()
        .map(({ coverImageUrl }) => coverImageUrl),
      ...transactionsOf(service)
        .all()
        .map(({ imageAtOrder }) => imageAtOrder),
    ].map((url) => picturePath(url ?? '')),
  );
  for (const url of urls) {
    const path = picturePath(url);
    if (path?.startsWith(`shop_assets/${id}/`) && !shown.has(path)) service.files.remove(path);
  }
}

/** Where the picture behind an address is kept; null for one that is not ours, or broken. */
export function picturePath(url: string): string | null {
  const [address = ''] = url.split('?');
  if (!address.startsWith(FILE_ADDRESS)) return null;
  try {
    return decodeURIComponent(address.slice(FILE_ADDRESS.length));
  } catch {
    return null;
  }
}

const NO_PICTURE = {
  sw: 'Picha haijapokelewa. Itume tena.',
  en: 'A picture was not received. Send it again.',
  fr: 'Une image n’a pas été reçue. Envoyez-la à nouveau.',
};
