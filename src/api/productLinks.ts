import { localizedCopy } from '@/content/localizedCopy';
import { shareText } from '@/platform/share';

import { getProductPublicLink } from './shops';

/** The last part of a shared link, as far as it can be one; empty otherwise. */
export function productRefOf(value: unknown): string {
  const ref = typeof value === 'string' ? value.trim() : '';
  return /^[\w-]{1,160}$/.test(ref) ? ref : '';
}

/** The address under which anybody can open the product. */
export async function buildProductShareUrl(productId: string): Promise<string> {
  const id = productRefOf(productId);
  if (!id) throw new Error(localizedCopy('deep.dfa8ff6efaf2'));
  const { url } = await getProductPublicLink(id);
  // Without words of its own, the failure is told in those of the screen.
  if (!url) throw new Error();
  return url;
}

export function shareProductLink({ url, title, message }: { url: string; title: string; message: string }) {
  return shareText(message.includes(url) ? message : `${message.trim()}\n${url}`, title);
}
