/*
 * Lays out one product as a card: the picture at the left, the words beside it, and the caller's
 * children underneath at full width. The line above the name, the shop and the description drop
 * out when they are empty, while name and price are drawn for every product. The card itself
 * reacts to no press, so whatever can be done with the product has to come in through the
 * children.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { WellnessProduct } from '@/api/health';
import CachedImage from '@/components/CachedImage';
import { wholeTzs } from '@/content/written';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { themedStyles } from '@/theme/themedStyles';

/**
 * `sign` is required because a product may come without an `imageUrl`, and that alone decides
 * between the two; it is not a fallback for a picture that fails to load.
 */
type HealthProductCardProps = {
  product: WellnessProduct;
  /** Stands above the name. */
  meta?: string;
  /** What shows in place of a picture. */
  sign: ReactNode;
  /** Upright, as books are. */
  cover?: boolean;
  /** The buttons. */
  children: ReactNode;
};

/** A product of the shops, for reading rather than for browsing: the words take the room. */
export default function HealthProductCard({ product, meta, sign, cover, children }: HealthProductCardProps) {
  const styles = useStyles();
  // The names go through `normalizeHeadingCase`, while the description shows as it came.
  const { name, shopName, description, price, imageUrl } = product;
  // `cover` comes after `picture` in the style list, so its height wins: the box of 88 by 88
  // becomes 88 wide and 120 high. The image fills whichever box results.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.picture, cover && styles.cover]}>
          {imageUrl ? <CachedImage source={{ uri: imageUrl }} style={styles.image} /> : sign}
        </View>
        <View style={styles.texts}>
          {meta ? <Text style={styles.meta}>{meta}</Text> : null}
          <Text numberOfLines={2} style={styles.name}>
            {normalizeHeadingCase(name)}
          </Text>
          {shopName ? (
            <Text numberOfLines={1} style={styles.meta}>
              {normalizeHeadingCase(shopName)}
            </Text>
          ) : null}
          {description ? (
            <Text numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          ) : null}
          <Text style={styles.price}>{wholeTzs(price)}</Text>
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the picture to the rounded corners. `flex: 1` gives the texts the
 * width that the fixed picture leaves, and `minWidth: 0` lets that column be narrower than its
 * content.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    gap: spacing.sm,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  row: { flexDirection: 'row', gap: spacing.sm },
  picture: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: colors.surfaceAlt,
  },
  cover: { height: 120 },
  image: { width: '100%', height: '100%' },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  meta: { fontSize: typography.fontSize.caption, lineHeight: 16, color: colors.textMuted },
  name: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  description: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  price: {
    marginTop: 2,
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
}));
