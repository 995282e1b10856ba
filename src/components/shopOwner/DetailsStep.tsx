/*
 * Shows the name, the description and the price part of the product form. It keeps no form state
 * itself: each field sends a partial change to the editor and gets its value back from
 * editor.form. WHOLESALE stores get WholesaleTerms, any other store type the retail price with an
 * optional sale price. The button hands over to continueDetails.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { ToggleField } from '@/components/FormKit';
import { usePriceField } from '@/hooks/usePriceField';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { LONGEST } from '@/rules/longestTexts';
import { isOnSale } from '@/rules/productForm';
import { themedStyles } from '@/theme/themedStyles';

import { salePreview } from './salePreview';
import { useAmountText } from './useAmountText';
import type { ProductEditor } from './useProductEditor';
import WholesaleTerms from './WholesaleTerms';

/** What the product is, and what it costs. */
export default function DetailsStep({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { form, change, storeType, continueDetails } = editor;
  return (
    <>
      <Text style={styles.title}>{t('shops.owner.products.detailsSectionTitle')}</Text>
      <AppInput
        label={t('shops.owner.products.productNameLabel')}
        autoCapitalize="words"
        maxLength={LONGEST.product.name}
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <AppInput
        label={t('uiCopy.maelezoK918148')}
        multiline
        numberOfLines={4}
        maxLength={LONGEST.product.description}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      {storeType === 'WHOLESALE' ? <WholesaleTerms editor={editor} /> : <RetailPrice editor={editor} />}
      <AppButton title={t('common.actions.continue')} onPress={continueDetails} />
    </>
  );
}

/**
 * The regular price stays editable whether or not a sale is on; only its label changes, to tell it
 * from the sale price.
 */
function RetailPrice({ editor: { form, change, setError } }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const amount = useAmountText();
  const { currency, fractionDigits } = useUserCurrency();
  // A currency with 2 fraction digits needs a keyboard with a decimal separator; one with 0 gets
  // plain digits.
  const keyboardType = fractionDigits > 0 ? 'decimal-pad' : 'number-pad';
  const priceField = usePriceField(form.price, (price) => change({ price }));
  // Called even while the sale is off, since hooks have to run in the same order on every render.
  const saleField = usePriceField(form.salePrice, (salePrice) => change({ salePrice }));
  // The preview under the sale price appears only once isOnSale accepts the form, so half-typed
  // prices do not produce one.
  return (
    <>
      <AppInput
        label={t(form.saleEnabled ? 'currency.regularPriceLabel' : 'currency.priceLabel', { currency })}
        keyboardType={keyboardType}
        {...priceField}
      />
      <ToggleField
        title={t('shops.owner.products.saleToggleTitle')}
        subtitle={t('shops.owner.products.saleToggleSubtitle')}
        value={form.saleEnabled}
        onChange={(saleEnabled) => {
          // Switching off sends { saleEnabled: false, salePrice: '' } in one change, so no hidden
          // sale price stays in the form. Switching on spreads false, which adds nothing, and
          // leaves the price untouched.
          change({ saleEnabled, ...(!saleEnabled && { salePrice: '' }) });
          setError('');
        }}
      />
      {form.saleEnabled ? (
        <AppInput
          label={t('currency.salePriceLabel', { currency })}
          keyboardType={keyboardType}
          {...saleField}
          helperText={isOnSale(form) ? salePreview(form, amount) : undefined}
        />
      ) : null}
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
}));
