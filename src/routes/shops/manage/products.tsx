/*
 * Lets a seller manage products in a filterable list with an editor card above it. The outer
 * component reads the seller's setup and mounts the inner one only once a shop is there, so the
 * inner code can count on the setup being loaded. Inside, one product reading serves the list, the
 * deletion notice and the promotion dialog, while the editor hands saved products back to it and
 * has it reload after a refusal. Filtering works on the rows already read, which is why an empty
 * result can still offer to read more.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { Text, View, type FlatList } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import type { AppHeaderProps } from '@/components/AppHeader';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import { ChoiceField } from '@/components/FormKit';
import LoadState from '@/components/LoadState';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import OwnProductCard from '@/components/shopOwner/OwnProductCard';
import ProductEditorCard from '@/components/shopOwner/ProductEditorCard';
import PromotionDialog from '@/components/shopOwner/PromotionDialog';
import { useMyProducts, useSellerSetup } from '@/components/shopOwner/useMyProducts';
import { useProductEditor } from '@/components/shopOwner/useProductEditor';
import { useProductShare } from '@/components/shops/useProductShare';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { showAlert } from '@/platform/alerts';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { normalizeShopStoreType } from '@/rules/productPrices';
import { isInStock } from '@/rules/productStock';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

type Translate = ReturnType<typeof useContentConfig>['t'];
/**
 * The label is a function because the translator exists only while a component renders, whereas
 * the table below is built once when the module loads.
 */
type Filter = { label(t: Translate): string; keeps(product: ShopProduct): boolean };

/**
 * Each key serves both as the value of the `filter` route parameter and as the value of the choice
 * field, so renaming one breaks routes that carry it. The order of the entries is the order of the
 * choices on screen.
 */
const FILTERS: Record<string, Filter> = {
  all: { label: (t) => t('shops.owner.products.filterAll'), keeps: () => true },
  active: { label: (t) => t('uiCopy.activeKc72633'), keeps: ({ isActive }) => isActive === true },
  out: { label: (t) => t('shops.owner.products.filterOutOfStock'), keeps: (product) => !isInStock(product) },
  inactive: {
    label: (t) => t('shops.owner.products.filterInactive'),
    // Compared with false itself: a product whose `isActive` is missing counts as neither active
    // nor inactive and shows up under `all`.
    keeps: ({ isActive }) => isActive === false,
  },
  digital: {
    label: () => localizedCopy('lit.bbe5befacf'),
    keeps: ({ productType }) => productType === 'DIGITAL',
  },
};

/** Where a seller lists products, changes them, and has them shown first. */
export default function MyShopProductsScreen() {
  // The hooks stand above the early return, since React needs the same hooks in the same order on
  // each render.
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const setup = useSellerSetup();
  const header = { title: t('shops.owner.products.title'), fallbackHref: '/shops/manage' } as const;
  if (setup.data?.shop) return <MyProducts setup={setup.data} header={header} />;
  return (
    <Screen header={header}>
      <LoadState {...setup}>
        <EmptyList
          icon="🏪"
          title={t('shops.owner.noShopTitle')}
          action={{ title: t('shops.owner.title'), onPress: () => instantReplace('/shops/manage') }}
        />
      </LoadState>
    </Screen>
  );
}

/**
 * Takes the setup type from the hook itself, minus null and undefined, so it follows when the hook
 * changes.
 */
type Setup = NonNullable<ReturnType<typeof useSellerSetup>['data']>;

function MyProducts({ setup, header }: { setup: Setup; header: AppHeaderProps }) {
  const { categories, shop, settings } = setup;
  const { t } = useContentConfig();
  const styles = useStyles();
  const list = useRef<FlatList<ShopProduct>>(null);
  // The route parameter only seeds the state: `?filter=out` opens on the out-of-stock products, a
  // blank one on `all`, and after that the choice field alone decides.
  const [filter, setFilter] = useState(firstParam(useLocalSearchParams().filter).trim() || 'all');
  // The product whose promotion dialog is open; null means that no dialog is mounted.
  const [promoted, setPromoted] = useState<ShopProduct | null>(null);
  const my = useMyProducts();
  const { sharing, share } = useProductShare();
  const editor = useProductEditor({
    storeType: normalizeShopStoreType(shop?.storeType),
    categories,
    products: my.rows,
    onSaved: my.keep,
    onRefused: () => void my.reload(),
    // The ref is null until the list has mounted, hence the optional call.
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  });
  // The route can carry any text, so a key that is not in the table, such as `sold`, falls back to
  // keeping all rows.
  const shown = my.rows.filter((FILTERS[filter] ?? FILTERS.all!).keeps);
  // A missing price becomes 0, which `offerPromotion` treats as promotion not being on offer.
  const dailyPrice = settings.productPromotionDailyPrice ?? 0;

  // Opens the dialog only when there is a daily price to reckon with; at 0 the seller gets an
  // explanation instead. Whether the button appears at all is decided separately, by
  // `productPromotionEnabled`.
  function offerPromotion(product: ShopProduct) {
    if (dailyPrice) setPromoted(product);
    else showAlert(t('shops.promotion.title'), t('shops.promotion.disabled'));
  }

  return (
    <Screen header={header} scroll={false} refresh={{ refreshing: my.refreshing, onRefresh: my.reload }}>
      <RefreshList
        ref={list}
        data={shown}
        keyExtractor={({ id }) => id}
        reading={my}
        contentContainerStyle={styles.column}
        empty={
          <EmptyList
            icon="🛍️"
            title={t('shops.owner.products.emptyFilter')}
            // More may follow on the next pages.
            action={
              my.hasMore
                ? { title: t('uiCopy.onyeshaZaidiKea4e68'), loading: my.loadingMore, onPress: my.showMore }
                : undefined
            }
          />
        }
        ListHeaderComponent={
          <View style={styles.top}>
            <ProductEditorCard editor={editor} />
            {my.deleted ? (
              <Card>
                <Text style={styles.heading}>{t('shops.owner.products.deleteSuccessTitle')}</Text>
                <Text style={styles.text}>{my.deleted}</Text>
              </Card>
            ) : null}
            <Text style={styles.heading}>{t('shops.owner.products.filterTitle')}</Text>
            <ChoiceField
              options={Object.entries(FILTERS).map(([value, { label }]) => ({ value, label: label(t) }))}
              value={filter}
              onChange={setFilter}
            />
            {my.data ? (
              <Text accessibilityRole="header" style={styles.heading}>
                {t('shops.owner.products.productCount', { count: shown.length })}
              </Text>
            ) : null}
          </View>
        }
        renderItem={({ item }) => (
          <OwnProductCard
            product={item}
            saving={editor.saving}
            sharing={sharing === item.id}
            deleting={my.deletingId === item.id}
            promoting={my.promotingId === item.id}
            onEdit={() => {
              // The notice about an earlier deletion goes first, then the editor opens at once
              // with the row in hand, without waiting for the reload that follows.
              my.forgetDeleted();
              editor.edit(item);
              // It may have been sold or changed since the list was read.
              void my.reload();
            }}
            onShare={() => share(item)}
            onDelete={() =>
              my.remove(item, () => {
                // Runs from within the removal. Only a form that holds the deleted product is
                // emptied; one opened for another product keeps what the seller has typed.
                if (editor.editing?.id === item.id) editor.reset();
              })
            }
            onPromote={settings.productPromotionEnabled ? () => offerPromotion(item) : undefined}
          />
        )}
      />
      {promoted ? (
        <PromotionDialog
          product={promoted}
          dailyPrice={dailyPrice}
          busy={my.promotingId !== null}
          onChoose={(days) => my.promote(promoted, days, () => setPromoted(null))}
          onClose={() => setPromoted(null)}
        />
      ) : null}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
  top: { gap: spacing.sm, marginBottom: spacing.xs },
  heading: {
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
}));
