/*
 * Takes the product reference out of a shared link and hands SharedLinkGateway what it needs to
 * find the product or to ask for sign-in. The reference is resolved to a product id when find is
 * called, not during render.
 */
import { useLocalSearchParams } from 'expo-router';

import { publicRefOf } from '@/api/core/publicLinks';
import { resolveProductPublicRef } from '@/api/shops';
import SharedLinkGateway from '@/components/accounts/SharedLinkGateway';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

/** Where the link of a shared product lands. */
export default function SharedProductGatewayScreen() {
  const { t } = useContentConfig();
  // A route parameter may arrive as a list, hence firstParam. A falsy ref switches the message to
  // the unavailable text.
  const ref = publicRefOf(firstParam(useLocalSearchParams().productId));
  return (
    <SharedLinkGateway
      linkRef={ref}
      find={async () => ({
        pathname: '/shops/product-details',
        params: { productId: await resolveProductPublicRef(ref) },
      })}
      others="/shops"
      signIn={{ pathname: '/auth/login', params: { productId: ref } }}
      words={{
        title: t('shops.product.sharedLoginTitle'),
        message: t(ref ? 'shops.product.sharedLoginMessage' : 'shops.product.publicUnavailableMessage'),
        button: t('shops.product.sharedLoginButton'),
      }}
    />
  );
}
