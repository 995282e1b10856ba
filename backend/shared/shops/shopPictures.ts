import type { Account } from '../../core/account';
import { FILE_ADDRESS } from '../../core/files';
import type { Service } from '../../core/service';
import { coursesOf } from '../courses/courseRecords';
import { productsOf, shopsOf } from './shopRecords';

/** Removes the pictures among these that the person has sent and that nothing shows any more. */
export function releasePictures(service: Service, { id }: Account, urls: string[]): void {
  const shown = new Set([
    ...productsOf(service)
      .all()
      .flatMap(({ imageUrls = [] }) => imageUrls),
    ...shopsOf(service)
      .all()
      .flatMap(({ logoUrl, coverImageUrl }) => [logoUrl, coverImageUrl]),
    ...coursesOf(service)
      .all()
      .map(({ coverImageUrl }) => coverImageUrl),
  ]);
  for (const url of urls) {
    const path = picturePath(url);
    if (path?.startsWith(`shop_assets/${id}/`) && !shown.has(url)) service.files.remove(path);
  }
}

/** Where the picture behind an address is kept; null for one that is not ours. */
export function picturePath(url: string): string | null {
  const [address = ''] = url.split('?');
  return address.startsWith(FILE_ADDRESS) ? decodeURIComponent(address.slice(FILE_ADDRESS.length)) : null;
}
