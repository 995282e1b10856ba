/*
 * Shows the wholesale terms of a product and lets the buyer step the quantity up and down. The
 * quantity belongs to the caller: the buttons only propose a new one, and the card redraws with
 * what comes back. From that quantity follow the highlighted tier, the unit price, the total, the
 * hint about the next tier and the warning, so they can't disagree with each other.
 */
import { Pressable, Text, View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import {
  resolveWholesaleDisplayPrice,
  wholesaleQuantityIsValid,
  wholesaleTierRangeLabel,
} from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The quantity is expected within the seller's terms already, but it may still be off the step;
 * then the warning at the foot of the card appears.
 */
type WholesaleCardProps = { product: ShopProduct; quantity: number; onChange: (quantity: number) => void };

/** What each quantity costs, and how many the buyer wants. */
export default function WholesaleCard({ product, quantity, onChange }: WholesaleCardProps) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const styles = useStyles();
  // Without tiers the list is empty, so no rows are drawn and no next tier is found.
  const { wholesalePriceTiers: tiers = [], wholesalePackSize } = product;
  const unit = wholesaleSaleUnitLabel(product.wholesaleSaleUnit, product.wholesaleSaleUnitOther);
  // The highlight compares by identity, so it needs an element of this very list and not a copy.
  // The tier's price holds for all the pieces, not just those above its minimum: 60 pieces at 900
  // each make a total of 54000. Without a tier, the unit price and the total show a dash.
  const tier = resolveWholesaleDisplayPrice(tiers, quantity);
  // Takes the first tier with a higher minimum, which is the nearest one only if the tiers are
  // sorted upwards. With minimums of 10, 50 and 100 and a quantity of 20 it finds 50, and the hint
  // asks for 30 more.
  const nextTier = tiers.find(({ minQuantity }) => minQuantity > quantity);
  // A minimum that is missing or zero becomes 1, so the minus button stops at one piece.
  const moq = Number(product.wholesaleMoq) || 1;
  // With a minimum of 10, a step of 5 and a stock of 32, plus goes from 10 up to 30 and is then
  // disabled, because 35 would exceed the stock. Minus from 12 gives 10 and not 7, since it never
  // goes below the minimum.
  const step = Number(product.wholesaleQuantityIncrement) || 1;
  // Missing stock counts as 0: plus is then disabled, and the next tier is not advertised. The
  // hint appears only for a tier that the stock can fill, so the buyer isn't led to a quantity
  // that plus refuses.
  const stock = Number(product.stock) || 0;

  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {t('shops.wholesale.priceByQuantityTitle')}
      </Text>
      <Row label={t('shops.wholesale.unitShortLabel')} value={unit} />
      {wholesalePackSize ? <Row label={t('shops.wholesale.packLabel')} value={wholesalePackSize} /> : null}
      <Row label={t('shops.wholesale.moqLabel')} value={`${moq} ${unit}`} />
      <View style={styles.tiers}>
        {tiers.map((one, index) => (
          <View key={one.minQuantity} style={[styles.tier, one === tier && styles.activeTier]}>
            <Row
              label={`${wholesaleTierRangeLabel(tiers, index)} ${unit}`}
              value={`${format(one.unitPrice)} / ${unit}`}
            />
          </View>
        ))}
      </View>

      <Text style={styles.label}>{t('shops.wholesale.quantityLabel')}</Text>
      <View style={styles.stepper}>
        <StepButton
          sign="−"
          label={t('shops.wholesale.decreaseQuantityAccessibility')}
          // A quantity that is off the step must find its way back to a valid one.
          disabled={quantity <= moq}
          onPress={() => onChange(Math.max(moq, quantity - step))}
        />
        <View accessibilityLiveRegion="polite" style={styles.quantity}>
          <Text style={styles.number}>{quantity}</Text>
          <Text style={styles.unit}>{unit}</Text>
        </View>
        <StepButton
          sign="+"
          label={t('shops.wholesale.addQuantityAccessibility')}
          disabled={quantity + step > stock}
          onPress={() => onChange(Math.min(stock, quantity + step))}
        />
      </View>
      <Row
        label={localizedCopy('tpl.1d83bd5350', { v0: unit })}
        value={tier ? format(tier.unitPrice) : '-'}
      />
      <View style={styles.total}>
        <Text style={styles.totalLabel}>{t('shops.wholesale.totalLabel')}</Text>
        <Text style={styles.totalValue}>{tier ? format(tier.unitPrice * quantity) : '-'}</Text>
      </View>
      {nextTier && nextTier.minQuantity <= stock ? (
        <Text style={styles.hint}>
          {t('shops.wholesale.nextTierHint', {
            count: nextTier.minQuantity - quantity,
            unit,
            price: format(nextTier.unitPrice),
          })}
        </Text>
      ) : null}
      {wholesaleQuantityIsValid(product, quantity) ? null : (
        <Text style={styles.invalid}>{t('shops.wholesale.quantityInvalid')}</Text>
      )}
    </Card>
  );
}

/**
 * Label and value may both shrink, so a long text wraps inside the row instead of pushing the
 * other out.
 */
function Row({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.rowLabel}>{label}</Text>
      <Text style={styles.rowValue}>{value}</Text>
    </View>
  );
}

type StepButtonProps = { sign: string; label: string; disabled: boolean; onPress: () => void };

/**
 * The sign is only a glyph, so the label carries the meaning for a screen reader. The disabled
 * state goes to the pressable, to assistive technology and to the style, which is applied last.
 */
function StepButton({ sign, label, disabled, onPress }: StepButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.step, pressed && styles.pressed, disabled && styles.off]}
    >
      <Text style={styles.sign}>{sign}</Text>
    </Pressable>
  );
}

/**
 * A tier row has a negative margin as large as its padding: the highlight reaches out on both
 * sides, while its texts stay in line with the rows above and below.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  rowLabel: { flexShrink: 1, fontSize: typography.fontSize.sm, color: colors.textSecondary },
  rowValue: {
    flexShrink: 1,
    textAlign: 'right',
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.text,
  },
  tiers: { gap: 2, marginVertical: spacing.xs },
  tier: {
    marginHorizontal: -spacing.xs,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.xs,
    borderRadius: radius.xs,
  },
  activeTier: { backgroundColor: colors.primarySoft },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.text },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginBottom: spacing.xs },
  step: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.borderStrong,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.surfaceAlt },
  off: { opacity: 0.35 },
  sign: { fontSize: 24, lineHeight: 28, fontWeight: '700', color: colors.text },
  quantity: {
    flex: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceAlt,
  },
  number: { fontSize: typography.fontSize.xl, fontWeight: '900', color: colors.text },
  unit: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: spacing.sm,
    paddingTop: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.divider,
  },
  totalLabel: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  totalValue: { fontSize: typography.fontSize.xl, fontWeight: '900', color: colors.text },
  hint: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.success,
  },
  invalid: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.danger },
}));
