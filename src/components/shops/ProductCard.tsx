import { Pressable, Text, View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import { instantPush } from '@/hooks/navigation';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import CachedImage from '../CachedImage';

/** A product in a grid of two: picture, name, price. Opens its details. */
export default function ProductCard({ product }: { product: ShopProduct }) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  const picture = product.imageUrls?.[0];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${product.name}, ${format(product.price)}`}
      onPress={() => instantPush({ pathname: '/shops/product-details', params: { productId: product.id } })}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {picture ? (
        <CachedImage source={{ uri: picture }} recyclingKey={product.id} style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      {product.promotionActive ? (
        <Text style={styles.promoted}>{t('shops.promotion.activeBadge')}</Text>
      ) : null}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {product.name}
        </Text>
        <Text numberOfLines={2} style={styles.price}>
          {format(product.price)}
        </Text>
      </View>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  pressed: { backgroundColor: colors.surfaceAlt },
  picture: { width: '100%', aspectRatio: 1.1, backgroundColor: colors.surfaceAlt },
  promoted: {
    position: 'absolute',
    top: spacing.xs,
    left: spacing.xs,
    overflow: 'hidden',
    paddingHorizontal: spacing.xs + 2,
    paddingVertical: 4,
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
    fontSize: 10,
    fontWeight: '800',
    color: colors.onPrimary,
  },
  texts: { gap: 2, padding: spacing.sm },
  name: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  price: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
}));
