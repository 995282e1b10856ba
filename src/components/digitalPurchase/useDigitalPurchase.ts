import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { forgetUnboughtCourse } from '@/api/courseCache';
import {
  confirmDigitalPurchase,
  getDigitalPurchase,
  issueDigitalPurchaseAccess,
} from '@/api/digitalProducts';
import { getTransaction } from '@/api/transactions';
import { instantReplace } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useReloadOnNotice } from '@/hooks/useReloadOnNotice';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { userKeyOf } from '@/rules/accounts';

/** How often a delivery is looked for that is still on its way. */
const POLL_MS = 5_000;
const ARRIVED = new Set<string | undefined>(['DELIVERED', 'REVOKED']);

/** A digital purchase, the access to it, and the buyer's word that it works. */
export function useDigitalPurchase(purchaseId: string) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { setCurrentTransaction } = useTransaction();
  const inView = useIsFocused();
  const accessing = useAction({ about: purchaseId });
  const confirming = useAction({ about: purchaseId });
  const [code, setCode] = useState('');
  const userId = currentUser?.id ?? '';
  const userKey = userKeyOf(currentUser);

  const { data, error, loading, refreshing, reload } = useScreenQuery({
    queryKey: ['digital purchase', userId, purchaseId],
    queryFn: async () => {
      const [entitlement, transaction] = await Promise.all([
        getDigitalPurchase(purchaseId),
        getTransaction(purchaseId),
      ]);
      if (!entitlement) throw new Error(t('digitalProducts.buyer.notFound'));
      return { entitlement, transaction };
    },
    enabled: Boolean(purchaseId && userId),
    pollMs: (answer) => (ARRIVED.has(answer?.entitlement.deliveryStatus) ? false : POLL_MS),
  });
  // A decision about the money ends the access, also where it was asked for on another phone.
  useReloadOnNotice(/^(dispute|refund)_/, reload);
  const { transaction, entitlement } = data ?? {};
  const courseId = transaction?.commerceTypeAtOrder === 'COURSE' ? transaction.productId : undefined;

  // The screens that this one leads to work on the current transaction.
  useEffect(() => {
    if (!transaction || !inView) return;
    setCurrentTransaction(transaction);
    if (!courseId) return;
    forgetUnboughtCourse(userKey, courseId);
    instantReplace({ pathname: '/courses/details', params: { courseId } });
  }, [transaction, inView, courseId, userKey, setCurrentTransaction]);

  const access = () =>
    accessing.run(
      'access',
      async () => {
        const grant = await issueDigitalPurchaseAccess(purchaseId);
        if (grant.kind === 'ACCESS_CODE') {
          setCode(grant.code ?? '');
          await reload();
          return;
        }
        return () =>
          void openAddress(grant.url ?? '')
            .catch(() =>
              showAlert(
                t('digitalProducts.buyer.accessFailedTitle'),
                t('digitalProducts.buyer.linkUnsupported'),
              ),
            )
            .then(reload);
      },
      (failure) => {
        showAlert(
          t('digitalProducts.buyer.accessFailedTitle'),
          messageOf(failure) || t('digitalProducts.buyer.accessFailed'),
        );
        // It may have been opened all the same: then there is a way to say that it did not work.
        return reload;
      },
    );

  const confirm = () =>
    confirming.run(
      'confirm',
      async () => {
        await confirmDigitalPurchase(purchaseId);
        await reload();
      },
      (failure) => {
        showAlert(
          t('digitalProducts.buyer.confirmFailedTitle'),
          messageOf(failure) || t('digitalProducts.buyer.confirmFailed'),
        );
        return reload;
      },
    );

  return {
    /** Nothing of a course is shown here. */
    entitlement: courseId ? undefined : entitlement,
    transaction,
    code,
    reading: {
      // Without an id or a person there is nothing to wait for.
      loading: loading || Boolean(courseId),
      error: error ?? (purchaseId && userId ? null : new Error(t('digitalProducts.buyer.notFound'))),
      refreshing,
      reload,
    },
    accessing: accessing.busy !== null,
    access,
    confirming: confirming.busy !== null,
    confirm,
  };
}
