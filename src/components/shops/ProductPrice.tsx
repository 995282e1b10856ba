/*
 * Writes a product's price for lists, once as text for a screen reader and once as a component.
 * Both take the sale unit from the same helper, so what is heard and what is seen agree on it.
 * Amounts go through a formatter for the user's currency; the component gets it from a hook, the
 * spoken form from its caller.
 */
import { Text, View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { getProductDiscountPercent, getProductRegularPrice } from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

/** The same for a screen reader. */
export const spokenPrice = (product: ShopProduct, format: (amountTzs: number) => string) =>
  [format(product.price), saleUnitOf(product)].filter(Boolean).join(' / ');

/**
 * Null for a shop that is not wholesale. The spoken price then drops the empty part along with its
 * slash: a price P is read as "P / box" with a unit and as "P" without one.
 */
const saleUnitOf = ({ shopStoreType, wholesaleSaleUnit, wholesaleSaleUnitOther }: ShopProduct) =>
  shopStoreType === 'WHOLESALE' ? wholesaleSaleUnitLabel(wholesaleSaleUnit, wholesaleSaleUnitOther) : null;

/** What a product costs in a list: wholesale by the unit, otherwise with the price before the sale. */
export default function ProductPrice({ product }: { product: ShopProduct }) {
  const { format } = useUserCurrency();
  const styles = useStyles();
  const unit = saleUnitOf(product);
  // A price by the unit shows no earlier price. Without a regular price to compare with, the whole
  // sale row goes, percentage included.
  const before = unit ? null : getProductRegularPrice(product);
  // The space after the slash does not break, so the slash can't end up at the end of a line with
  // its unit on the next.
  return (
    <View style={styles.block}>
      {before ? (
        <View style={styles.sale}>
          <Text style={styles.before}>{format(before)}</Text>
          <Text style={styles.discount}>−{getProductDiscountPercent(product)}%</Text>
        </View>
      ) : null}
      <Text numberOfLines={2} style={styles.price}>
        {format(product.price)}
        {unit ? (
          <Text style={styles.unit}>
            {' /\u00a0'}
            {unit}
          </Text>
        ) : null}
      </Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  // At the foot of its card, so that the prices of a row stand side by side.
  block: { marginTop: 'auto', paddingTop: 4 },
  sale: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  before: {
    fontSize: typography.fontSize.caption,
    textDecorationLine: 'line-through',
    color: colors.textMuted,
  },
  discount: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.danger },
  price: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  unit: { fontSize: typography.fontSize.caption, fontWeight: '600', color: colors.textMuted },
}));
