import { localizedCopy } from '@/content/localizedCopy';

import { publicRefOf } from './core/publicLinks';
import { getProductPublicLink } from './shops';

/** The address under which anybody can open the product. */
export async function buildProductShareUrl(productId: string): Promise<string> {
  const id = publicRefOf(productId);
  if (!id) throw new Error(localizedCopy('deep.dfa8ff6efaf2'));
  const { url } = await getProductPublicLink(id);
  // Without words of its own, the failure is told in those of the screen.
  if (!url) throw new Error();
  return url;
}
