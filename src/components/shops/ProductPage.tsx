import type { Href } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { ApiError } from '@/api/core/client';
import { mallCatalogue } from '@/api/mallCache';
import { recordShopMetric, type ShopProductDetails } from '@/api/shops';
import AppButton from '@/components/AppButton';
import EmptyList from '@/components/EmptyList';
import ImportantNotice from '@/components/ImportantNotice';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeShopStoreType, wholesaleQuantityIsValid } from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

import { metricKey } from './metricKey';
import ProductGallery from './ProductGallery';
import ProductHead from './ProductHead';
import ProductPageSkeleton from './ProductPageSkeleton';
import Recommendations from './Recommendations';
import Sections from './Sections';
import { useProductOrder } from './useProductOrder';
import { useShopsGate } from './useShopsGate';
import WholesaleCard from './WholesaleCard';

type ProductPageProps = {
  productId: string;
  /** Handed on to the products that this one recommends. */
  carried: Record<string, string>;
  /**
   * Used only as the header's fallback, not pushed from here.
   */
  wayBack: Href;
};

export default function ProductPage({ productId, carried, wayBack }: ProductPageProps) {
  const { t } = useContentConfig();
  // The spread comes first, so that the zero below wins over any stale time that the shared
  // catalogue query brings along.
  const { data, error, loading, refreshing, reload } = useScreenQuery({
    ...mallCatalogue.details(productId),
    // Whoever comes back because a price or the stock has changed must find the new one.
    staleTime: 0,
  });
  // Watches the error of this query, and gives back the function that the order hook calls when
  // one of its own requests finds the shops disabled.
  const closeShops = useShopsGate({ error });
  // What was seen before stays without a network, but not when the service says that it is gone.
  const gone = error instanceof ApiError && error.status === 404;
  // For any other error the data still held wins: the product stays on view and the error is not
  // shown. After a 404 the data is ignored even if it is still there.
  const details = gone ? undefined : data;

  // Built before the branch, so the title and the way back are the same with and without a
  // product.
  const header = { title: t('uiCopy.taarifaZaBidhaaK8c02f6'), fallbackHref: wayBack };
  if (details) {
    // A reload passes new details to the same mounted component, so the chosen quantity outlives
    // it. Losing the details, as after a 404, unmounts it and the choice is lost.
    return <ShownProduct {...{ details, header, carried, closeShops, reload }} />;
  }
  // Reached without details: while loading, after a failure with nothing held, or after a 404. The
  // 404 is passed on as no error, and its message appears in the empty list instead. An empty
  // product id gets a text of its own, since there was nothing to look up.
  return (
    <Screen header={header}>
      <LoadState
        loading={loading}
        error={gone ? null : error}
        {...{ refreshing, reload }}
        skeleton={<ProductPageSkeleton />}
      >
        <EmptyList
          icon="📦"
          title={t('uiCopy.bidhaaHaipatikaniK111619')}
          message={
            productId ? messageOf(error) || localizedCopy('lit.49679b1838') : localizedCopy('lit.50fcf897a1')
          }
          action={{ title: t('common.actions.retry'), onPress: reload, loading: refreshing }}
        />
      </LoadState>
    </Screen>
  );
}

type ShownProductProps = {
  details: ShopProductDetails;
  header: { title: string; fallbackHref: Href };
  carried: Record<string, string>;
  closeShops: () => void;
  reload: () => void;
};

/**
 * Buying and chatting share one busy value that names the running action, so each button reacts
 * only to its own. The buy button changes its title and is disabled meanwhile; the chat button
 * shows its loading state.
 */
function ShownProduct({ details, header, carried, closeShops, reload }: ShownProductProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { product, shop, protectedOrder } = details;
  // Decides on the whole page whether the quantity counts: without it there is no wholesale card,
  // the quantity is 1 and the price is the plain product price.
  const wholesale = normalizeShopStoreType(shop.storeType) === 'WHOLESALE';
  // The first value is already corrected to the present terms, while the setter stores the raw
  // choice.
  const [quantity, setQuantity] = useChosenQuantity(details, wholesale);
  const { busy, order, chat } = useProductOrder({ details, quantity, wholesale, closeShops, reload });
  const { data: recommended } = useScreenQuery({
    ...mallCatalogue.recommendations({
      limit: 24,
      contextProductId: product.id,
      excludeProductIds: [product.id],
    }),
    staleTime: 0,
  });
  // The product is filtered out here as well as excluded in the request, so the page can't
  // recommend itself. Until the answer arrives the list is empty, and an empty list leaves out the
  // section together with its tab.
  const others = recommended?.products.filter(({ id }) => id !== product.id) ?? [];
  useCountedView(details);

  // Only a wholesale quantity can disable buying. A product that can't be ordered for another
  // reason keeps its button, and pressing it brings up the reason. The chat button does not depend
  // on this at all.
  const orderable = !wholesale || wholesaleQuantityIsValid(product, quantity);
  return (
    <Screen
      header={header}
      scroll={false}
      footer={
        <View style={styles.dock}>
          <AppButton
            title={t('shops.product.contactSeller')}
            variant="secondary"
            fullWidth={false}
            style={styles.chat}
            loading={busy === 'chat'}
            onPress={chat}
          />
          <AppButton
            title={localizedCopy(busy === 'order' ? 'product.preparing' : 'product.buy')}
            disabled={!orderable || busy === 'order'}
            fullWidth={false}
            style={styles.buy}
            onPress={order}
          />
        </View>
      }
    >
      <Sections
        sections={[
          {
            title: localizedCopy('product.overview'),
            content: (
              <>
                <ProductGallery name={product.name} pictures={product.imageUrls ?? []} />
                <ProductHead details={details} wholesale={wholesale} />
                {wholesale ? (
                  <WholesaleCard product={product} quantity={quantity} onChange={setQuantity} />
                ) : null}
              </>
            ),
          },
          {
            title: localizedCopy('product.protection'),
            content: <ImportantNotice digital={product.productType === 'DIGITAL'} />,
          },
          {
            title: localizedCopy('product.description'),
            content: (
              <>
                <Text style={styles.description}>{product.description}</Text>
                {protectedOrder.available ? null : (
                  <Text style={styles.obstacle}>{protectedOrder.message}</Text>
                )}
              </>
            ),
          },
          ...(others.length
            ? [
                {
                  title: localizedCopy('product.recommendations'),
                  content: <Recommendations products={others} carried={carried} />,
                },
              ]
            : []),
        ]}
      />
    </Screen>
  );
}

/** The quantity that the buyer chose, as long as the seller's present terms allow it; one piece of retail goods. */
function useChosenQuantity({ product }: ShopProductDetails, wholesale: boolean) {
  // Zero stands for no choice yet: the least quantity is at least 1, so zero is never allowed and
  // the least one is used.
  const [chosen, choose] = useState(0);
  // A minimum that is missing, zero or not a number counts as 1.
  const least = Math.max(1, Number(product.wholesaleMoq) || 1);
  // Checked on each render, without overwriting the choice. With a minimum of 10 and a stock of
  // 50, a choice of 60 gives 10; should a reload raise the stock to 80, the same choice gives 60
  // again. Missing stock counts as 0, so no choice is allowed and the minimum is returned.
  const allowed = chosen >= least && chosen <= (Number(product.stock) || 0);
  return [wholesale ? (allowed ? chosen : least) : 1, choose] as const;
}

/**
 * Sends the view after the page has rendered, and swallows a failure so that it can't surface as
 * an unhandled rejection.
 */
function useCountedView({ product, shop }: ShopProductDetails) {
  const shopId = shop.id;
  const productId = product.id;
  // Depends on the two ids and not on the details object, which a reload may replace: fresh terms
  // for the same product are not another view. The key is made inside the effect, so each run gets
  // a new one.
  useEffect(() => {
    // Whether it was counted is of no concern to the buyer.
    recordShopMetric({
      eventType: 'PRODUCT_VIEWED',
      shopId,
      productId,
      idempotencyKey: metricKey('product_view', productId),
    }).catch(() => {});
  }, [shopId, productId]);
}

/**
 * The two buttons share the width left by the gap as 1 to 1.3: of 230 points, chat gets 100 and
 * buy 130.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  dock: { flexDirection: 'row', gap: spacing.sm },
  chat: { flex: 1, alignSelf: 'stretch', paddingHorizontal: spacing.xs },
  buy: { flex: 1.3, alignSelf: 'stretch', paddingHorizontal: spacing.xs },
  description: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
  obstacle: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: '600',
    color: colors.danger,
  },
}));
