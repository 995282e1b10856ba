/*
 * Shows the current price in the user's currency and, during a sale, the regular price struck
 * through beside it. Whether there is a sale is decided by the shared product price rules, and
 * both the layout and the discount badge follow from that one result.
 */
import { Text, View } from 'react-native';

import type { CourseSummary } from '@/api/courses';
import Pill from '@/components/Pill';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getProductDiscountPercent, getProductRegularPrice } from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

type CoursePriceProps = {
  course: Pick<CourseSummary, 'price' | 'regularPrice'>;
  /** For narrow cards: without the percent. */
  small?: boolean;
};

/** What a course costs now, and before the sale if there is one. */
export default function CoursePrice({ course, small = false }: CoursePriceProps) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  // Null means no sale: then neither the struck price nor the badge is drawn.
  const regular = getProductRegularPrice(course);
  // The small form wins over the sale: its price keeps the small size even when reduced. Otherwise
  // a reduced price is drawn larger than a normal one.
  return (
    <View style={styles.row}>
      <Text style={[styles.price, small ? styles.small : regular !== null && styles.onSale]}>
        {format(course.price)}
      </Text>
      {regular === null ? null : <Text style={styles.regular}>{format(regular)}</Text>}
      {regular === null || small ? null : (
        <View>
          <Pill
            label={t('shops.product.saleBadge', { discount: getProductDiscountPercent(course) })}
            tone="danger"
          />
        </View>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xs, rowGap: 2 },
  price: {
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  onSale: { fontSize: typography.fontSize.xl },
  small: { fontSize: typography.fontSize.md },
  regular: { fontSize: typography.fontSize.sm, color: colors.textMuted, textDecorationLine: 'line-through' },
}));
