import { shareText } from '@/platform/share';

/** The word in a shared link that stands for what was shared; empty when it cannot be one. */
export function publicRefOf(value: unknown): string {
  const ref = typeof value === 'string' ? value.trim() : '';
  return /^[\w-]{1,160}$/.test(ref) ? ref : '';
}

/** Offers a link to the phone's other apps, below the message unless it holds the link already. */
export function shareLink({ url, title, message }: { url: string; title: string; message: string }) {
  return shareText(message.includes(url) ? message : `${message.trim()}\n${url}`, title);
}
