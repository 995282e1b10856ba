/*
 * Shows one product as a card and opens its details page when pressed. The caller decides what
 * surrounds the product: extra route params, whether the page replaces the current screen, the
 * market badge, and content between name and price. The currency formatter goes into the spoken
 * label, while ProductPrice gets just the product for the visible price. Without a picture the
 * category tile takes its place.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import CachedImage from '@/components/CachedImage';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { themedStyles } from '@/theme/themedStyles';

import PremiumCategoryIcon from './PremiumCategoryIcon';
import ProductPrice, { spokenPrice } from './ProductPrice';

type ProductCardProps = {
  product: ShopProduct;
  /** What the product's page learns of the list in which it was found. */
  params?: Record<string, string | undefined>;
  /** Opens in place of the screen in view. */
  replaces?: boolean;
  /** Says on the picture whether it is sold by the piece or in bulk. */
  showsMarket?: boolean;
  /** Stands for a missing picture, by the name of the category. */
  categoryName?: string;
  /** Between the name and the price. */
  children?: ReactNode;
};

/** A product in a grid of two: picture, name, price. Opens its details. */
export default function ProductCard({
  product,
  params,
  replaces = false,
  showsMarket = false,
  categoryName,
  children,
}: ProductCardProps) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  // The tidied name serves the visible text and the spoken label alike, so the two agree.
  const name = normalizeHeadingCase(product.name);
  // The first picture alone is used; a missing or empty list gives undefined and leads to the
  // category tile.
  const picture = product.imageUrls?.[0];
  const open = replaces ? instantReplace : instantPush;
  // The label names the product and its price because a Pressable is read out as one element.
  // Route params are spread after productId, so callers must not pass a productId of their own.
  // Without a categoryName the tile looks for a kind in the product's name. On the market badge,
  // any store type other than WHOLESALE reads as retail.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name}, ${spokenPrice(product, format)}`}
      onPress={() =>
        open({ pathname: '/shops/product-details', params: { productId: product.id, ...params } })
      }
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.frame}>
        {picture ? (
          <CachedImage source={{ uri: picture }} recyclingKey={picture} style={styles.picture} />
        ) : (
          <PremiumCategoryIcon categoryName={categoryName ?? name} size={60} />
        )}
        {showsMarket ? (
          <Text style={[styles.badge, styles.market]}>
            {localizedCopy(product.shopStoreType === 'WHOLESALE' ? 'mall.wholesale' : 'mall.retail')}
          </Text>
        ) : null}
        {product.promotionActive ? (
          <Text style={[styles.badge, styles.promoted]}>{t('shops.promotion.activeBadge')}</Text>
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {children}
        <ProductPrice product={product} />
      </View>
    </Pressable>
  );
}

/**
 * The frame is square through aspectRatio, so cards keep their shape while a picture loads. Both
 * badges lie over the picture at its left edge, market at the bottom and promoted at the top, so
 * they can show together. In the card, flex: 1 shares the row's width with its neighbour.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  pressed: { backgroundColor: colors.surfaceAlt },
  frame: {
    width: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surfaceAlt,
  },
  picture: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    overflow: 'hidden',
    paddingHorizontal: spacing.xs,
    paddingVertical: 3,
    borderRadius: radius.pill,
    fontSize: 10,
    fontWeight: '800',
  },
  market: {
    left: spacing.xs,
    bottom: spacing.xs,
    backgroundColor: colors.elevated,
    color: colors.textInverse,
  },
  promoted: {
    top: spacing.xs,
    left: spacing.xs,
    backgroundColor: colors.primary,
    color: colors.onPrimary,
  },
  texts: { flex: 1, gap: 2, padding: spacing.sm },
  name: { fontSize: typography.fontSize.sm, fontWeight: '600', color: colors.text },
}));
