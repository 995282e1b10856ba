/*
 * Builds the top of a product's page from the product and its shop: name and price beside a share
 * button, a row of pills, and a card that leads to the shop's profile. The caller's wholesale flag
 * picks both the price block and the market pill. Prices are formatted in the user's currency
 * inside the two price blocks, each of which reads the formatter itself.
 */
import { Text, View } from 'react-native';

import type { ShopProductDetails } from '@/api/shops';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { instantPush } from '@/hooks/navigation';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getProductDiscountPercent, getProductRegularPrice } from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

import FreeShippingBadge from './FreeShippingBadge';
import ShareButton from './ShareButton';
import { useProductShare } from './useProductShare';

/**
 * The caller settles wholesale; it is not read from the product here.
 */
type ProductHeadProps = { details: ShopProductDetails; wholesale: boolean };

/** What it is, what it costs, whether it is there, and who sells it. */
export default function ProductHead({ details: { product, shop }, wholesale }: ProductHeadProps) {
  const styles = useStyles();
  // While sharing is not null the button shows as busy. The shop's name is added to the product on
  // sharing, since it comes from the shop's record.
  const { sharing, share } = useProductShare();
  // Only an explicit false marks the product as unavailable, so a missing isAvailable shows the
  // success pill. Free shipping works the other way round: it needs an explicit true. The seller's
  // mark is the first character of the trimmed shop name in upper case, so " anna" gives A, and a
  // blank name gives V.
  return (
    <>
      <View style={styles.top}>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={styles.name}>
            {product.name}
          </Text>
          {wholesale ? <WholesalePrice product={product} /> : <RetailPrice product={product} />}
        </View>
        <ShareButton busy={sharing !== null} onPress={() => share({ ...product, shopName: shop.name })} />
      </View>
      <View style={styles.chips}>
        <Pill label={localizedCopy(wholesale ? 'mall.wholesale' : 'mall.retail').toUpperCase()} />
        {product.isAvailable === false ? (
          <Pill label={localizedCopy('lit.bc67a8aefa')} tone="danger" />
        ) : (
          <Pill label={localizedCopy('lit.49529a8d80')} tone="success" />
        )}
        {product.freeShipping === true ? <FreeShippingBadge /> : null}
      </View>
      <Card
        label={shop.name}
        onPress={() => instantPush({ pathname: '/shops/shop-profile', params: { shopId: shop.id } })}
        style={styles.seller}
      >
        <View style={styles.mark}>
          <Text style={styles.letter}>{(shop.name.trim()[0] ?? 'V').toUpperCase()}</Text>
        </View>
        <Text numberOfLines={1} style={styles.shop}>
          {shop.name}
        </Text>
        <Text style={styles.chevron}>›</Text>
      </Card>
    </>
  );
}

type Priced = Pick<ShopProductDetails, 'product'>;

/**
 * Shows what is paid now, product.price, and above it the regular price struck through with the
 * discount in percent. When getProductRegularPrice gives null there is no sale, and the price
 * stands alone in its normal size.
 */
function RetailPrice({ product }: Priced) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  const before = getProductRegularPrice(product);
  return (
    <>
      {before ? (
        <View style={styles.sale}>
          <Text style={styles.before}>{format(before)}</Text>
          <Pill
            label={t('shops.product.saleBadge', { discount: getProductDiscountPercent(product) })}
            tone="danger"
          />
        </View>
      ) : null}
      <Text style={[styles.price, before !== null && styles.salePrice]}>{format(product.price)}</Text>
    </>
  );
}

/**
 * Shows the price per sale unit, with the minimum order and the stock below it. Unlike the retail
 * block it has no struck-through price.
 */
function WholesalePrice({ product }: Priced) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  // The defaults keep the line readable when the product carries neither figure: both then show as
  // 0.
  const { wholesaleMoq: moq = 0, stock = 0 } = product;
  // A plain space comes before the slash and a no-break space after it, so a long price may wrap
  // before the slash, but the slash never parts from its unit.
  return (
    <>
      <Text style={styles.price}>
        {format(product.price)}
        <Text style={styles.unit}>
          {' /\u00a0'}
          {wholesaleSaleUnitLabel(product.wholesaleSaleUnit, product.wholesaleSaleUnitOther)}
        </Text>
      </Text>
      <Text style={styles.meta}>{t('shops.wholesale.productStockMeta', { moq, stock })}</Text>
    </>
  );
}

/**
 * salePrice follows price in the style list and overrides just the font size with 27; weight and
 * colour stay. The flex: 1 of texts and shop makes long names give way to the share button and the
 * chevron instead of pushing them out of the row.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  texts: { flex: 1, gap: 4 },
  name: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: '800',
    color: colors.text,
  },
  sale: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  before: {
    fontSize: typography.fontSize.base,
    textDecorationLine: 'line-through',
    color: colors.textMuted,
  },
  price: { fontSize: typography.fontSize.xxl, fontWeight: '900', color: colors.text },
  salePrice: { fontSize: 27 },
  unit: { fontSize: typography.fontSize.base, fontWeight: '600', color: colors.textMuted },
  meta: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  seller: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.sm },
  mark: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.elevated,
  },
  letter: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.textInverse },
  shop: { flex: 1, fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  chevron: { fontSize: 22, lineHeight: 24, color: colors.textMuted },
}));
