/*
 * Lists the subcategories of products, narrowed by category if wished, with one form above them
 * for both adding and changing. `useRecordForm` runs that form and is given the conversions
 * between record, form and request, along with the calls that create and update. A saved record is
 * put into the list already read through `keep`. The categories are read separately and supply the
 * filter, the choice in the form and the names on the cards.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import {
  adminCategoriesQuery,
  adminSubcategoriesQuery,
  adminCreateShopSubcategory,
  adminUpdateShopSubcategory,
} from '@/api/adminShops';
import { withRecord } from '@/api/core/paging';
import type { ShopSubcategory } from '@/api/shops';
import Desk from '@/components/admin/Desk';
import DeskFilters from '@/components/admin/DeskFilters';
import { useRecordForm } from '@/components/admin/useRecordForm';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { ChoiceField, FormHeading, RecordCard, SectionCard, ToggleField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * `sortOrder` is held as the text in the input and becomes a number only in `inputOf`.
 */
type SubcategoryForm = { categoryId: string; name: string; sortOrder: string; isActive: boolean };

const EMPTY: SubcategoryForm = { categoryId: '', name: '', sortOrder: '0', isActive: true };

/**
 * Makes the part of the request that creating and updating have in common: a name of `' Tea '` and
 * an order of `'07'` become `'Tea'` and 7, and a cleared order becomes 0. The category is left
 * out, and `create` adds it.
 */
const inputOf = ({ name, sortOrder, isActive }: SubcategoryForm) => ({
  name: name.trim(),
  sortOrder: Number(sortOrder),
  isActive,
});

/** The parts into which the categories of products fall. */
export default function AdminShopSubcategoriesScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const [filter, setFilter] = useState('');
  const focus = useFieldFocus<'name'>();
  const { data: categories } = useScreenQuery(adminCategoriesQuery);
  // The filter is part of the query, so the rows arrive already narrowed and aren't filtered again
  // on this screen.
  const { data = [], setData, ...reading } = useScreenQuery(adminSubcategoriesQuery(filter));
  const desk = useRecordForm({
    empty: EMPTY,
    // Fills the form from a stored record. A missing order becomes `'0'`, and a missing `isActive`
    // counts as active, in agreement with the badge on the card.
    formOf: ({ categoryId, name, sortOrder, isActive }: ShopSubcategory): SubcategoryForm => ({
      categoryId,
      name,
      sortOrder: String(sortOrder || 0),
      isActive: isActive !== false,
    }),
    inputOf,
    // The category is sent only here, since its field is locked during editing. `key` comes from
    // the form hook and is passed on as it is.
    create: (form, key) => adminCreateShopSubcategory({ ...inputOf(form), categoryId: form.categoryId }, key),
    update: ({ id }, changes) => adminUpdateShopSubcategory(id, changes),
    // Puts the saved record into the held list and sorts again, because its order may have
    // changed: orders 1 and 3 with a saved 2 end as 1, 2, 3. Records of equal order keep the
    // places `withRecord` gave them. The default covers a save made before a list was read. The
    // sort works in place, so `withRecord` has to return an array of its own.
    keep: (subcategory) =>
      setData((held = []) =>
        withRecord(held, subcategory, 'last').sort((one, other) => one.sortOrder - other.sortOrder),
      ),
    reload: reading.reload,
    tellSaved: () => tell('lit.95477f7e6f', 'adminShops.subcategories.saved'),
    onFailure: tellFailure('adminShops.subcategories.one', 'adminShops.subcategories.notSaved'),
  });
  const { form, change, editing, reset, busy } = desk;
  // Until a category is picked, the first one stands in. It is worked out on each render and not
  // stored in the form, because the categories may arrive after the form is shown. With none at
  // all the value is empty and the submit button stays disabled.
  const categoryId = form.categoryId || (categories?.[0]?.id ?? '');
  // Used twice, in the form and, after the entry for all categories, in the filter.
  const choices = (categories ?? []).map(({ id, name }) => ({ value: id, label: name }));

  function save() {
    // The length is taken after trimming, so `' a '` counts as 1 and is refused, while `'ab'`
    // passes. The worked out `categoryId` overrides the one in the form, which would still be
    // empty if the user had left the first category standing. `void` drops the promise, as the
    // outcome is reported through the callbacks given to the hook.
    if (form.name.trim().length >= 2) return void desk.save({ ...form, categoryId });
    focus.refuse('name', 'adminShops.subcategories.one', 'adminShops.subcategories.incomplete');
  }

  // The note about missing categories waits for a list that is read and empty; while it is still
  // loading, the choice field shows without options. Editing can't be cancelled during a save. The
  // order input drops everything but digits, so `'1a2'` becomes `'12'` and `inputOf` never meets
  // text that isn't a number.
  return (
    <Desk
      opened={editing?.id}
      title={localizedCopy('adminShops.management.subcategories')}
      rows={data}
      reading={reading}
      empty={{ icon: '🏷️', title: localizedCopy('adminShops.subcategories.empty') }}
      renderRow={(subcategory) => (
        <RecordCard
          title={subcategory.name}
          lines={[
            categories?.find(({ id }) => id === subcategory.categoryId)?.name ??
              localizedCopy('adminShops.subcategories.categoryMissing'),
            `Sort Order: ${subcategory.sortOrder}`,
          ]}
          badges={[
            subcategory.isActive === false
              ? { label: 'INACTIVE', positive: false }
              : { label: 'ACTIVE', positive: true },
          ]}
          disabled={busy !== null}
          onEdit={() => desk.edit(subcategory)}
        />
      )}
    >
      <SectionCard>
        <FormHeading
          title={localizedCopy(editing ? 'adminShops.subcategories.edit' : 'adminShops.subcategories.add')}
          onCancel={editing && !busy ? reset : undefined}
        />
        {categories?.length === 0 ? (
          <Text style={styles.note}>{localizedCopy('adminShops.subcategories.noCategory')}</Text>
        ) : (
          <ChoiceField
            label={localizedCopy('adminShops.categories.category')}
            options={choices}
            value={categoryId}
            disabled={editing !== null}
            onChange={(chosen) => change({ categoryId: chosen })}
          />
        )}
        {editing ? <Text style={styles.note}>{localizedCopy('adminShops.subcategories.locked')}</Text> : null}
        <AppInput
          ref={focus.of('name')}
          label={localizedCopy('adminShops.subcategories.name')}
          autoCapitalize="words"
          value={form.name}
          onChangeText={(name) => change({ name })}
        />
        <AppInput
          label={localizedCopy('adminShops.subcategories.sortOrder')}
          keyboardType="number-pad"
          value={form.sortOrder}
          onChangeText={(typed) => change({ sortOrder: typed.replace(/\D/g, '') })}
        />
        <ToggleField
          title={localizedCopy('adminShops.subcategories.active')}
          subtitle={localizedCopy('adminShops.subcategories.activeHelp')}
          value={form.isActive}
          disabled={busy !== null}
          onChange={(isActive) => change({ isActive })}
        />
        <AppButton
          title={
            editing
              ? t('shops.owner.products.saveChangesButton')
              : localizedCopy('adminShops.subcategories.submit')
          }
          loading={busy !== null}
          disabled={!categoryId}
          onPress={save}
        />
      </SectionCard>
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminShops.subcategories.existing')}
      </Text>
      <DeskFilters
        value={filter}
        onChange={setFilter}
        options={[{ value: '', label: localizedCopy('adminShops.subcategories.allCategories') }, ...choices]}
      />
    </Desk>
  );
}

/**
 * `note` serves both the remark that there are no categories and the one shown while the category
 * is locked.
 */
const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  note: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.warning },
}));
