/*
 * Shows the products of the shops with filters, a form for changing them and a dialog for removing
 * one. The screen keeps no state of its own: `useProductsDesk` holds the filter, the product being
 * edited, the one to be removed and the busy state, and the list, form and dialog all work on that
 * one object. A confirmed removal reaches `desk.remove` together with the reason typed in the
 * dialog.
 */
import { Text } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import Desk from '@/components/admin/Desk';
import DeskFilters from '@/components/admin/DeskFilters';
import ReasonDialog from '@/components/admin/ReasonDialog';
import AdminProductForm from '@/components/admin/shops/AdminProductForm';
import { useProductsDesk } from '@/components/admin/shops/useProductsDesk';
import { RecordCard } from '@/components/FormKit';
import Thumbnail from '@/components/Thumbnail';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/** Where administrators list, change and remove products for their sellers. */
export default function AdminShopProductsScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const desk = useProductsDesk();
  // `categories` may still be undefined, and the empty default then leaves its filter with the
  // choice for all alone. `shops` has no default, so the hook has to supply a list from the start.
  const { editing, busy, removed, filter, setFilter, shops, categories = [] } = desk;
  // Builds the filter for one field and leaves the other as it is: with shop `s1` chosen, picking
  // category `c2` sets `{ shopId: 's1', categoryId: 'c2' }`, and the two narrow the list together.
  const filterOf = (field: keyof typeof filter, records: readonly { id: string; name: string }[]) => (
    <DeskFilters
      value={filter[field]}
      onChange={(chosen) => setFilter({ ...filter, [field]: chosen })}
      options={[
        { value: '', label: localizedCopy('adminShops.products.all') },
        ...records.map(({ id, name }) => ({ value: id, label: name })),
      ]}
    />
  );

  function linesOf(product: ShopProduct) {
    // The default lets a product without pictures count as 0 images.
    const { shopId, categoryId, subcategoryName, imageUrls = [] } = product;
    // A product carries only the ids of its shop and category, so the names are looked up. Until
    // the lists have come, or when a record is not among them, the id itself is shown: shop `s9`
    // reads as `s9`. The subcategory needs no lookup, as its name comes with the product.
    const shop = shops.find(({ id }) => id === shopId)?.name ?? shopId;
    const category = categories.find(({ id }) => id === categoryId)?.name ?? categoryId;
    return [
      `${localizedCopy('adminShops.shops.shop')}: ${shop}`,
      `Category: ${category}`,
      `Subcategory: ${subcategoryName ?? localizedCopy('manual.notSet')}`,
      `${imageUrls.length} ${localizedCopy('adminShops.products.images')}`,
    ];
  }

  // The dialog exists only while `removed` is set, so cancelling, which passes null, ends it. On
  // the cards, only an explicit `false` counts against a product: one without `isActive` or
  // `isAvailable` is shown as active and available.
  return (
    <>
      <Desk
        opened={editing?.id}
        title={localizedCopy('lit.5084c8c2de')}
        rows={desk.products}
        reading={desk.reading}
        empty={{ icon: '🛍️', title: localizedCopy('adminShops.products.empty') }}
        moreTitle={localizedCopy('adminShops.products.more')}
        renderRow={(product) => (
          <RecordCard
            icon={<Thumbnail uri={product.imageUrls?.[0]} icon="🛍️" />}
            title={product.name}
            price={tzs(product.price)}
            lines={linesOf(product)}
            badges={[
              product.isActive === false
                ? { label: 'INACTIVE', positive: false }
                : { label: 'ACTIVE', positive: true },
              product.isAvailable === false
                ? { label: localizedCopy('adminShops.products.unavailable'), positive: false }
                : { label: localizedCopy('manual.availableBadge'), positive: true },
            ]}
            disabled={busy !== null}
            onEdit={() => desk.edit(product)}
          />
        )}
      >
        <AdminProductForm desk={desk} />
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy('adminShops.products.existing')}
        </Text>
        <Text style={styles.label}>{localizedCopy('adminShops.shops.shop')}</Text>
        {filterOf('shopId', shops)}
        <Text style={styles.label}>{localizedCopy('adminShops.categories.category')}</Text>
        {filterOf('categoryId', categories)}
      </Desk>
      {removed ? (
        <ReasonDialog
          title={localizedCopy('adminShops.products.removeTitle')}
          message={localizedCopy('adminShops.products.removeMessage', { v0: removed.name })}
          confirmLabel={localizedCopy('adminShops.products.remove')}
          least={SHORTEST_REASON.shopsAndProducts}
          tone="danger"
          busy={busy !== null}
          onCancel={() => desk.askToRemove(null)}
          onConfirm={({ reason }) => desk.remove(removed, reason)}
        />
      ) : null}
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  // Close to the filter that it names.
  label: {
    marginBottom: -spacing.xs,
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.textSecondary,
  },
}));
