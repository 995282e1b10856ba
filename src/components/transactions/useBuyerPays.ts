import { localizedCopy } from '@/content/localizedCopy';
import { writtenPhone } from '@/content/written';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** For sellers who look for a way to be paid: a deal begins on the buyer's phone. */
export function useBuyerPays(): string {
  const { ctaTitle } = useContentConfig().content.dashboard;
  const { currentUser } = useAuth();
  return localizedCopy('transaction.buyerPays', { v0: ctaTitle, v1: writtenPhone(currentUser?.phone ?? '') });
}
