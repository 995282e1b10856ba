/*
 * Draws the form with which an administrator adds or edits a seller's product. The values live in
 * the desk object from useProductsDesk: each field shows its part of form and passes change an
 * object holding just the edited field. Place and HealthPlacements receive the same desk, so the
 * shop, category and placement choices land in the same form. When editing holds a product, the
 * titles change, and cancel and remove become available; saving and removing are left to the desk.
 */
import { Text, View } from 'react-native';

import { sanitizeCurrencyInput } from '@/api/userCurrency';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { ChoiceField, FormHeading, SectionCard, ToggleField } from '@/components/FormKit';
import ProductPictures from '@/components/shopOwner/ProductPictures';
import { localizedCopy } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { LONGEST } from '@/rules/longestTexts';
import { ADMIN_ACTION_CONTEXTS, HEALTH_PLACEMENTS } from '@/rules/productTerms';
import { themedStyles } from '@/theme/themedStyles';

import type { useProductsDesk } from './useProductsDesk';

/**
 * Taken from the hook's return type, so the form and its two helper components see the same desk
 * and a renamed member fails type checking here.
 */
type Desk = { desk: ReturnType<typeof useProductsDesk> };

/**
 * Shops, categories and subcategories share this shape: the id becomes the stored value and the
 * name is what the administrator reads.
 */
const optionsOf = (records: readonly { id: string; name: string }[]) =>
  records.map(({ id, name }) => ({ value: id, label: name }));

/** Lists a product for a seller, or changes one; why goes into the audit log. */
export default function AdminProductForm({ desk }: Desk) {
  const { t } = useContentConfig();
  const { form, change, editing, reset, focus, busy, save, askToRemove } = desk;
  // Picture choosing has its own action, apart from the desk's busy. While it runs the save button
  // is disabled, so a product cannot be saved with a picture still being picked, yet the toggles
  // stay usable.
  const choosing = useAction();
  // True during whichever action the desk is running, which also takes away the cancel button so
  // that the form is not reset halfway. Only a busy value of 'save' puts the spinner on the save
  // button.
  const waits = busy !== null;
  // Saving needs a shop and a category, and a subcategory too when the product is new. With the
  // first two set and no subcategory, an existing product can be saved but a new one cannot; Place
  // explains that exception with its legacy note. Name, price and reason do not affect the button.
  // The price is passed through the currency sanitizer on each change, so the form holds the
  // cleaned text and not the raw typing.
  return (
    <SectionCard>
      <FormHeading
        title={localizedCopy(editing ? 'lit.84e3bd7209' : 'lit.75ec38496c')}
        onCancel={editing && !waits ? reset : undefined}
      />
      <Place desk={desk} />
      <AppInput
        ref={focus.of('name')}
        label={t('shops.owner.products.productNameLabel')}
        autoCapitalize="words"
        maxLength={LONGEST.product.name}
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <AppInput
        ref={focus.of('description')}
        label={t('uiCopy.maelezoK918148')}
        multiline
        maxLength={LONGEST.product.description}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      <AppInput
        ref={focus.of('price')}
        label={localizedCopy('adminShops.products.price')}
        keyboardType="number-pad"
        value={form.price}
        onChangeText={(typed) => change({ price: sanitizeCurrencyInput(typed, 'TZS') })}
      />
      <ChoiceField
        label={localizedCopy('adminShops.products.contextTitle')}
        options={ADMIN_ACTION_CONTEXTS.map((value) => ({
          value,
          label: localizedCopy(`adminShops.products.context.${value}`),
        }))}
        value={form.context}
        onChange={(context) => change({ context })}
      />
      <AppInput
        ref={focus.of('reason')}
        label={localizedCopy('adminShops.products.reason')}
        placeholder={localizedCopy('adminShops.products.reasonPlaceholder')}
        helperText={localizedCopy('adminShops.products.reasonHelp')}
        multiline
        maxLength={500}
        value={form.reason}
        onChangeText={(reason) => change({ reason })}
      />
      <HealthPlacements desk={desk} />
      <ToggleField
        title={t('shops.owner.products.availableTitle')}
        subtitle={localizedCopy('adminShops.products.availableHelp')}
        value={form.isAvailable}
        disabled={waits}
        onChange={(isAvailable) => change({ isAvailable })}
      />
      <ToggleField
        title={t('shops.owner.products.activeTitle')}
        value={form.isActive}
        disabled={waits}
        onChange={(isActive) => change({ isActive })}
      />
      <ProductPictures
        pictures={form.pictures}
        disabled={waits}
        choosing={choosing}
        onChange={(pictures) => change({ pictures })}
      />
      <AppButton
        title={editing ? t('shops.owner.products.saveChangesButton') : localizedCopy('lit.75ec38496c')}
        loading={busy === 'save'}
        disabled={
          waits ||
          choosing.busy !== null ||
          !form.shopId ||
          !form.categoryId ||
          !(editing || form.subcategoryId)
        }
        onPress={save}
      />
      {editing ? (
        <AppButton
          title={localizedCopy('adminShops.products.remove')}
          variant="quietDanger"
          disabled={waits}
          onPress={() => askToRemove(editing)}
        />
      ) : null}
    </SectionCard>
  );
}

/** The shop and the shelf. */
function Place({ desk }: Desk) {
  const styles = useStyles();
  // The category goes through chooseCategory while shop and subcategory use plain change. Keep
  // that route, because the subcategory list depends on the chosen category.
  const { form, change, editing, shops, moreShops, categories, chooseCategory } = desk;
  // An empty list alone does not mean that a category has no subcategories. The fault text also
  // waits until loading is over and a category is chosen, otherwise it would flash up during each
  // fetch.
  const { subcategories, subcategoriesLoading } = desk;
  // Missing shops are reported only once loading has ended; until then nothing stands in their
  // place. Categories differ: while undefined they give a choice field without options, and only a
  // list that arrived empty gives the fault text. The button for more shops is independent of both
  // and appears as long as hasMore is set.
  return (
    <>
      {shops.length ? (
        <ChoiceField
          label={localizedCopy('adminShops.shops.shop')}
          options={optionsOf(shops)}
          value={form.shopId}
          onChange={(shopId) => change({ shopId })}
        />
      ) : moreShops.loading ? null : (
        <Text style={styles.fault}>{localizedCopy('adminShops.products.noShop')}</Text>
      )}
      {moreShops.hasMore ? (
        <AppButton
          title={localizedCopy('adminShops.shops.more')}
          variant="secondary"
          size="sm"
          loading={moreShops.loadingMore}
          onPress={moreShops.showMore}
        />
      ) : null}
      {categories?.length === 0 ? (
        <Text style={styles.fault}>{localizedCopy('adminShops.products.noCategory')}</Text>
      ) : (
        <ChoiceField
          label={localizedCopy('adminShops.categories.category')}
          options={optionsOf(categories ?? [])}
          value={form.categoryId}
          onChange={chooseCategory}
        />
      )}
      {subcategories.length ? (
        <ChoiceField
          label={localizedCopy('adminShops.subcategories.one')}
          options={optionsOf(subcategories)}
          value={form.subcategoryId}
          onChange={(subcategoryId) => change({ subcategoryId })}
        />
      ) : null}
      {!subcategories.length && !subcategoriesLoading && form.categoryId ? (
        <Text style={styles.fault}>{localizedCopy('adminShops.products.noSubcategory')}</Text>
      ) : null}
      {editing && !editing.subcategoryId && !form.subcategoryId ? (
        <Text style={styles.text}>{localizedCopy('adminShops.products.legacy')}</Text>
      ) : null}
    </>
  );
}

/**
 * Draws one toggle for each entry of HEALTH_PLACEMENTS. The copy keys are built from the entry, so
 * a new placement needs both a title text and one ending in Help.
 */
function HealthPlacements({ desk: { form, change, busy } }: Desk) {
  const styles = useStyles();
  return (
    <View style={styles.health}>
      <Text style={styles.title}>{localizedCopy('adminShops.products.health')}</Text>
      <Text style={styles.text}>{localizedCopy('adminShops.products.healthHelp')}</Text>
      {HEALTH_PLACEMENTS.map((placement) => {
        // Taking the placement out first and adding it back only when switched on means it can
        // never be listed twice. From [a, b], switching a off gives [b], and switching it on again
        // gives [b, a], so the order follows the toggling. Both results are new arrays, which
        // leaves the form's current one unchanged.
        const others = form.placements.filter((one) => one !== placement);
        return (
          <ToggleField
            key={placement}
            title={localizedCopy(`adminShops.products.health.${placement}`)}
            subtitle={localizedCopy(`adminShops.products.health.${placement}Help`)}
            value={form.placements.includes(placement)}
            disabled={busy !== null}
            onChange={(on) => change({ placements: on ? [...others, placement] : others })}
          />
        );
      })}
    </View>
  );
}

/**
 * The fault style marks gaps that the administrator must deal with, such as no shop; the text
 * style is for notes and help.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  fault: { fontSize: typography.fontSize.sm, color: colors.danger },
  health: {
    gap: spacing.sm,
    padding: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.primary,
    backgroundColor: colors.primarySoft,
  },
}));
