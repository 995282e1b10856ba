import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import type { SignedIn } from '@/api/pinAuth';
import { getOrCreateTrustedDevice } from '@/api/trustedDevice';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { isCompleteRegistrationUser, toAppUser } from '@/rules/accounts';
import { firstParam } from '@/rules/routeParams';

/** The shared product or course that brought the person here; it travels from screen to screen. */
export type SharedLink = { productId?: string; courseId?: string };

/** What the screens on the road to a signed-in session hand to each other. */
export function useSignInRoad() {
  const params = useLocalSearchParams();
  const text = (name: string) => firstParam(params[name]);
  const productId = text('productId');
  const courseId = text('courseId');
  const link: SharedLink = { ...(productId && { productId }), ...(courseId && { courseId }) };
  return {
    phone: text('phone'),
    /** When the PIN that an operator gave out ends; empty for any other. */
    expiresAt: text('expiresAt'),
    country: text('country'),
    language: text('locale') || text('lang'),
    link,
  };
}

/** Has this device made known to the service while the person is still typing, so that the sign-in waits for one answer less. */
export function usePreparedDevice() {
  useEffect(() => {
    // Whatever is wrong with it is told when it is needed.
    getOrCreateTrustedDevice().catch(() => {});
  }, []);
}

/** Takes over whom a PIN has proven. From here on the sign-in screens no longer exist. */
export function useAdoptAccount() {
  const { setCurrentUser } = useAuth();
  return async ({ user, account }: SignedIn) => {
    if (!isCompleteRegistrationUser(account)) throw new Error(localizedCopy('deep.504889a23f97'));
    if ((account.authUid || account.id) !== user.uid) throw new Error(localizedCopy('deep.1d89255d2fbb'));
    await setCurrentUser(toAppUser(account));
  };
}

/** The end of the road: what the person came for. */
export function openSharedLink({ courseId, productId }: SharedLink) {
  if (courseId) instantReplace({ pathname: '/c/[courseId]', params: { courseId } });
  else if (productId) instantReplace({ pathname: '/p/[productId]', params: { productId } });
  else instantReplace('/dashboard');
}
