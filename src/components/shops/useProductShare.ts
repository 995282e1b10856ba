/*
 * Builds the link and the message for a product, hands both to shareLink and, unless the result is
 * 'dismissed', records a PRODUCT_SHARED event. All of this runs through useAction, whose busy flag
 * is combined with the remembered id to tell the caller which product is being worked on.
 */
import { useState } from 'react';

import { shareLink } from '@/api/core/publicLinks';
import { buildProductShareUrl } from '@/api/productLinks';
import { recordShopMetric, type ShopProduct } from '@/api/shops';
import { messageOf, useAction } from '@/hooks/useAction';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import { metricKey } from './metricKey';

/** Offers a product's public link to the phone's other apps. */
export function useProductShare() {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const { busy, run } = useAction();
  const [productId, setProductId] = useState('');

  function share({ id, name, shopId, shopName = 'Vumaro Shop', price }: ShopProduct) {
    // The id moves only while nothing is running, so a tap on a second product does not take the
    // busy mark from the first.
    if (!busy) setProductId(id);
    return run(
      'share',
      async () => {
        const url = await buildProductShareUrl(id);
        const message = t('shops.product.shareMessage', {
          productName: name,
          shopName,
          price: format(price),
          url,
        });
        // A dismissed share ends here and is not counted; every other result goes on to the
        // metric.
        if ((await shareLink({ url, title: name, message })) === 'dismissed') return;
        const event = { eventType: 'PRODUCT_SHARED', shopId, productId: id } as const;
        // It is shared, whether it was counted or not.
        recordShopMetric({ ...event, idempotencyKey: metricKey('share', id) }).catch(() => {});
      },
      (error) => showAlert(t('shops.product.shareButton'), messageOf(error) || t('shops.product.shareError')),
    );
  }

  return {
    /** The id of the product that is being shared. */
    sharing: busy ? productId : null,
    share,
  };
}
