/*
 * Renders the wholesale part of the product form: the sale unit, the smallest order, stock, pack
 * size, the step between quantities, and a list of prices by quantity. It keeps no form state of
 * its own: values come from the editor's form, and edits go back through its change function as
 * partial fields. Numbers stay strings while they are typed; only the preview at the end turns
 * them into numbers. The smallest order is held twice, as the form's own field and as the
 * threshold of the first price, and the two have to move together.
 */
import { Text, View } from 'react-native';

import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { ChoiceField } from '@/components/FormKit';
import Pill from '@/components/Pill';
import Row from '@/components/Row';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel, wholesaleSaleUnits } from '@/content/saleUnits';
import { usePriceField } from '@/hooks/usePriceField';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { amountOf, nextTier, type PriceTier } from '@/rules/productForm';
import { MAX_WHOLESALE_PRICE_TIERS } from '@/rules/productTerms';
import { wholesaleTierRangeLabel } from '@/rules/productPrices';
import { themedStyles } from '@/theme/themedStyles';

import { useAmountText } from './useAmountText';
import type { ProductEditor } from './useProductEditor';

/**
 * Keeps the ASCII digits only, so "1,000" becomes "1000", but "2.5" becomes "25". Text without a
 * digit gives an empty string, not "0", so a field can be cleared.
 */
const digitsOf = (typed: string) => typed.replace(/\D/g, '');

/** In what units a wholesale product is sold, how many at least, and what they cost by the quantity. */
export default function WholesaleTerms({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { form, change, setError } = editor;
  const { priceTiers } = form;

  // Each edit of the price list passes through here with a whole new array, and takes away an
  // error that may no longer hold. The fields that call change directly, such as stock, leave the
  // error standing.
  function changeTiers(tiers: PriceTier[]) {
    change({ priceTiers: tiers });
    setError('');
  }

  /** The first price counts from the smallest order. */
  function changeMoq(typed: string) {
    // With "25" typed, both the field and the first threshold become "25". With the field emptied,
    // the form holds an empty string, so the owner sees an empty field, while the first threshold
    // falls back to "1".
    const moq = digitsOf(typed);
    // A second change follows at once with the tiers, so change has to merge each call into the
    // latest form; otherwise the new smallest order would be lost.
    change({ moq });
    changeTiers(priceTiers.map((tier, index) => (index === 0 ? { ...tier, minQuantity: moq || '1' } : tier)));
  }

  // Tiers are matched by key, not by position, so removing the second of three leaves the third
  // card bound to its own values. The button for another tier is there only below the maximum, and
  // returns once one is removed.
  return (
    <>
      <Pill tone="success" label={t('shops.wholesale.wholesaleTitle').toUpperCase()} />
      <Text style={styles.text}>{t('shops.wholesale.serverPricingNotice')}</Text>
      <ChoiceField
        label={t('shops.wholesale.saleUnitLabel')}
        options={wholesaleSaleUnits()}
        value={form.saleUnit}
        onChange={(saleUnit) => {
          // Leaving OTHER wipes the unit's typed name, so it cannot linger in the form behind a
          // field that is no longer shown. For OTHER the spread of false adds nothing, and the
          // name stays as it is.
          change({ saleUnit, ...(saleUnit !== 'OTHER' && { saleUnitOther: '' }) });
          setError('');
        }}
      />
      {form.saleUnit === 'OTHER' ? (
        <AppInput
          label={t('shops.wholesale.otherUnitLabel')}
          autoCapitalize="words"
          value={form.saleUnitOther}
          onChangeText={(saleUnitOther) => change({ saleUnitOther })}
        />
      ) : null}
      <Row>
        <AppInput
          label={t('shops.wholesale.moqLabel')}
          helperText={t('shops.wholesale.moqHelp')}
          keyboardType="number-pad"
          value={form.moq}
          onChangeText={changeMoq}
        />
        <AppInput
          label={t('shops.wholesale.stockLabel')}
          helperText={t('shops.wholesale.stockHelp')}
          keyboardType="number-pad"
          value={form.stock}
          onChangeText={(typed) => change({ stock: digitsOf(typed) })}
        />
      </Row>
      <AppInput
        label={t('shops.wholesale.packSizeLabel')}
        placeholder={t('shops.wholesale.packSizePlaceholder')}
        value={form.packSize}
        onChangeText={(packSize) => change({ packSize })}
      />
      <AppInput
        label={t('shops.wholesale.incrementLabel')}
        helperText={t('shops.wholesale.incrementHelp')}
        keyboardType="number-pad"
        value={form.quantityIncrement}
        onChangeText={(typed) => change({ quantityIncrement: digitsOf(typed) })}
      />

      <Text accessibilityRole="header" style={styles.title}>
        {`${t('shops.wholesale.tierSectionTitle')} ${priceTiers.length}/${MAX_WHOLESALE_PRICE_TIERS}`}
      </Text>
      <Text style={styles.text}>{t('shops.wholesale.tierSectionHint')}</Text>
      {priceTiers.map((tier, index) => (
        <TierCard
          key={tier.key}
          editor={editor}
          tier={tier}
          index={index}
          onChange={(fields) =>
            changeTiers(priceTiers.map((one) => (one.key === tier.key ? { ...one, ...fields } : one)))
          }
          onRemove={() => changeTiers(priceTiers.filter(({ key }) => key !== tier.key))}
        />
      ))}
      {priceTiers.length < MAX_WHOLESALE_PRICE_TIERS ? (
        <AppButton
          title={t('shops.wholesale.addTier')}
          variant="secondary"
          onPress={() => changeTiers([...priceTiers, nextTier(form, `tier_${Date.now()}`)])}
        />
      ) : null}
      <PricePreview editor={editor} />
    </>
  );
}

type TierCardProps = {
  editor: ProductEditor;
  tier: PriceTier;
  index: number;
  /**
   * Takes only the fields that change; the parent merges them into the tier with the same key.
   */
  onChange(fields: Partial<PriceTier>): void;
  /**
   * Offered on each card but the first, whose tier is bound to the smallest order.
   */
  onRemove(): void;
};

/**
 * One price with its threshold. On the first card the threshold is locked and shows the form's
 * smallest order instead of the tier's own value: when that order is empty, the tier holds "1",
 * but the field stays empty like the one above it.
 */
function TierCard({ editor: { form }, tier, index, onChange, onRemove }: TierCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The currency names the price field, and its fraction digits choose the keypad: without any,
  // the one with no decimal key.
  const { currency, fractionDigits } = useUserCurrency();
  const priceField = usePriceField(tier.unitPrice, (unitPrice) => onChange({ unitPrice }));
  const first = index === 0;
  const title = t('shops.wholesale.tierLabel', { number: index + 1 });
  return (
    <Card>
      <View style={styles.tierTop}>
        <Text style={styles.tierTitle}>{title}</Text>
        {first ? null : (
          <SmallButton label={t('shops.wholesale.removeTier')} about={title} onPress={onRemove} />
        )}
      </View>
      <View style={styles.tierFields}>
        <View style={styles.tierField}>
          <AppInput
            label={t('shops.wholesale.thresholdLabel')}
            keyboardType="number-pad"
            editable={!first}
            value={first ? form.moq : tier.minQuantity}
            onChangeText={(typed) => onChange({ minQuantity: digitsOf(typed) })}
          />
        </View>
        <View style={styles.tierField}>
          <AppInput
            label={localizedCopy('tpl.f40a237ee2', {
              v0: t('currency.priceLabel', { currency }),
              v1: wholesaleSaleUnitLabel(form.saleUnit, form.saleUnitOther),
            })}
            keyboardType={fractionDigits > 0 ? 'decimal-pad' : 'number-pad'}
            {...priceField}
          />
        </View>
      </View>
    </Card>
  );
}

/** The prices as buyers will read them. */
function PricePreview({ editor: { form } }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const amount = useAmountText();
  // An empty threshold becomes 0 here, since Number('') is 0, and so counts as not filled in.
  const tiers = form.priceTiers.map(({ minQuantity, unitPrice }) => ({
    minQuantity: Number(minQuantity),
    unitPrice: amountOf(unitPrice),
  }));
  // One unfinished tier hides the whole preview. Text that is no number gives NaN, which is not
  // above 0 either, so it hides the card too.
  if (!tiers.every(({ minQuantity, unitPrice }) => minQuantity > 0 && unitPrice > 0)) return null;
  const unit = wholesaleSaleUnitLabel(form.saleUnit, form.saleUnitOther);
  return (
    <Card selected>
      <Text style={styles.tierTitle}>{t('shops.wholesale.previewTitle')}</Text>
      {form.priceTiers.map(({ key, unitPrice }, index) => (
        <Text key={key} style={styles.text}>
          {`${wholesaleTierRangeLabel(tiers, index)} → ${amount(unitPrice)} / ${unit}`}
        </Text>
      ))}
    </Card>
  );
}

/**
 * The minimum height of tierTop gives the first card, which has no remove button, a top row of at
 * least 32 as well.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  tierTop: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
  // The words over the fields may take different numbers of lines.
  tierFields: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  tierField: { flex: 1 },
  tierTitle: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
}));
