/*
 * Shows the products of one category in one market, two to a row, with a search box, subcategory
 * chips and a strip of other categories at the end. The outer component turns route parameters
 * into a shelf and keys the inner one by it, so that a new shelf starts with fresh state. Typed
 * text and the chosen chip become one query, which drives both the first page and the later ones.
 * The same values travel on with each product card, so the product's page can lead back to this
 * very list.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { mallCatalogue } from '@/api/mallCache';
import { getShopProducts, type ShopCategory, type ShopProduct, type StoreType } from '@/api/shops';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import Pill from '@/components/Pill';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import FilterChip from '@/components/shops/FilterChip';
import PremiumCategoryIcon from '@/components/shops/PremiumCategoryIcon';
import ProductCard from '@/components/shops/ProductCard';
import ProductLines from '@/components/shops/ProductLines';
import SearchBox from '@/components/shops/SearchBox';
import ShareButton from '@/components/shops/ShareButton';
import ShopBottomAction from '@/components/shops/ShopBottomAction';
import { useProductShare } from '@/components/shops/useProductShare';
import { useShopsGate } from '@/components/shops/useShopsGate';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeShopStoreType } from '@/rules/productPrices';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Milliseconds handed to `useSettled`, so that a search follows a pause in typing and not each
 * keystroke.
 */
const SEARCH_PAUSE_MS = 350;
/**
 * Counted after trimming: "a" searches for nothing and leaves the whole category on show, while "
 * ab " searches for "ab".
 */
const SHORTEST_SEARCH = 2;

/**
 * What identifies a category within a market, plus the name to show for it. Only the first two
 * fields go into the key below; the name is for display.
 */
type Shelf = { marketType: StoreType; categoryId: string; categoryName: string };

export default function ShopProductsScreen() {
  const params = useLocalSearchParams();
  // Route parameters may be missing or hold anything, so the market is normalized and the name
  // gets a fallback. An empty `categoryId` is passed on as it is, and `NothingHere` has its own
  // message for that case.
  const shelf: Shelf = {
    marketType: normalizeShopStoreType(firstParam(params.marketType)),
    categoryId: firstParam(params.categoryId),
    categoryName: firstParam(params.categoryName) || localizedCopy('deep.5084c8c2de1e'),
  };
  return (
    <CategoryProducts
      // Another category begins without the search and the filter of the last one.
      key={`${shelf.marketType}/${shelf.categoryId}`}
      {...shelf}
      firstSubcategoryId={firstParam(params.subcategoryId)}
      firstSearch={firstParam(params.q)}
    />
  );
}

/**
 * The two `first` values only seed state. Changing them later while the key stays the same does
 * not alter the search or the filter on screen.
 */
type CategoryProductsProps = Shelf & { firstSubcategoryId: string; firstSearch: string };

function CategoryProducts({ firstSubcategoryId, firstSearch, ...shelf }: CategoryProductsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { marketType, categoryId, categoryName } = shelf;
  // Holds exactly what is in the box, spaces included, so typing is never altered; only the
  // trimmed and settled copy reaches the query.
  const [text, setText] = useState(firstSearch);
  const settled = useSettled(text.trim(), SEARCH_PAUSE_MS);
  const search = settled.length >= SHORTEST_SEARCH ? settled : '';

  const { data: subcategories = [], error: subcategoriesError } = useScreenQuery(
    mallCatalogue.subcategories(categoryId),
  );
  // The id as chosen or as handed over by the route, not yet checked against the list of
  // subcategories.
  const [chosenId, choose] = useState(firstSubcategoryId);
  // One that the operators have taken away is no filter any more; before the list is there, nobody knows.
  const chosen = subcategories.find(({ id }) => id === chosenId);
  // With "a" chosen, an empty list keeps "a", so a filter from the route applies from the first
  // request on. A list that contains "a" keeps it too, and a filled list without it gives '',
  // which shows the whole category and lights the chip for all subcategories.
  const subcategoryId = chosen || !subcategories.length ? chosenId : '';

  // Shared by the first page and the later ones. A cursor belongs to the query that produced it,
  // so both requests must carry the same filters and the same limit.
  const query = { categoryId, marketType, subcategoryId, query: search, limit: 24 };
  // `next` takes the cursor out of a page and `ask` sends it back with the unchanged query to get
  // the page after it.
  const reading = useScreenPages(mallCatalogue.products(query), {
    ask: (cursor: string) => getShopProducts({ ...query, cursor }),
    next: ({ nextCursor }) => nextCursor,
    rows: ({ products }): ShopProduct[] => products,
  });
  // The gate takes a single error: that of the products comes first, and that of the subcategories
  // counts only when the products have none.
  useShopsGate({ error: reading.error ?? subcategoriesError });
  // While one product is being shared, `sharing` is not null and the share buttons of all cards
  // are busy, not just the one that was pressed.
  const { sharing, share } = useProductShare();

  const market = t(
    marketType === 'WHOLESALE' ? 'shops.mall.wholesaleMarketTitle' : 'shops.mall.retailMarketTitle',
  );
  // The names must match those that the product's page carries over, as it rebuilds the way back
  // to this list from them. `q` holds the settled search and not the raw text, so the way back
  // leads to the results that were on screen.
  const params = {
    marketType,
    categoryId,
    categoryName,
    subcategoryId: subcategoryId || undefined,
    q: search || undefined,
  };
  return (
    <Screen
      header={{
        title: `${market} · ${categoryName}`,
        backLabel: localizedCopy('category.back'),
        fallbackHref: { pathname: '/shops', params: { marketType } },
      }}
      scroll={false}
      bareFooter
      footer={<ShopBottomAction label={t('shops.products.returnDashboard')} />}
    >
      <RefreshList
        data={reading.rows}
        keyExtractor={({ id }) => id}
        numColumns={2}
        columnWrapperStyle={styles.row}
        initialNumToRender={8}
        windowSize={7}
        reading={reading}
        skeleton={<Skeleton shape="product" count={6} />}
        empty={<NothingHere {...shelf} search={search} within={chosen?.name ?? categoryName} />}
        ListHeaderComponent={
          <View style={styles.top}>
            <SearchBox
              value={text}
              onChangeText={setText}
              placeholder={localizedCopy('category.search', { v0: categoryName })}
            />
            {subcategories.length ? (
              <ScrollView
                horizontal
                keyboardShouldPersistTaps="handled"
                showsHorizontalScrollIndicator={false}
                style={styles.strip}
                contentContainerStyle={styles.chips}
              >
                <FilterChip
                  active={!subcategoryId}
                  label={t('shops.customer.allSubcategories')}
                  onPress={() => choose('')}
                />
                {subcategories.map(({ id, name }) => (
                  <FilterChip
                    key={id}
                    active={id === subcategoryId}
                    label={name}
                    onPress={() => choose(id)}
                  />
                ))}
              </ScrollView>
            ) : null}
          </View>
        }
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <ProductCard product={item} params={params} categoryName={categoryName}>
              <Terms product={item} />
            </ProductCard>
            <ShareButton busy={sharing !== null} onPress={() => share(item)} style={styles.share} />
          </View>
        )}
        after={<OtherCategories {...shelf} />}
      />
    </Screen>
  );
}

/** Who sells it, where, and on which terms. */
function Terms({ product }: { product: ShopProduct }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Only an explicit false marks a product as unavailable; a missing value gets the other pill.
  // The wholesale pill goes by the product's own store type and not by the market of the list, and
  // a minimum quantity of 0 or none reads as "-".
  const { shopName, shopLocation, subcategoryName, wholesaleMoq, isAvailable } = product;
  return (
    <>
      <ProductLines
        lines={[
          `${t('uiCopy.dukaKcc7370')} • ${shopName || localizedCopy('lit.37dff9a904')}`,
          shopLocation || localizedCopy('lit.6cc0a4e79a'),
          subcategoryName || localizedCopy('manual.notSet'),
        ]}
      />
      <View style={styles.pills}>
        {isAvailable === false ? (
          <Pill label={localizedCopy('lit.bc67a8aefa')} tone="danger" />
        ) : (
          <Pill label={localizedCopy('category.protected')} tone="success" />
        )}
        {product.shopStoreType === 'WHOLESALE' ? (
          <Pill
            label={`${t('shops.wholesale.badge')} · ${t('shops.wholesale.moqMeta', { moq: wholesaleMoq || '-' })}`}
          />
        ) : null}
      </View>
    </>
  );
}

type NothingHereProps = Shelf & { search: string; within: string };

/**
 * The cases are tested from the most basic cause on: without a category no search could succeed,
 * so that message wins even when a search is set. An empty category comes last, once the other two
 * are ruled out.
 */
function NothingHere({ marketType, categoryId, search, within }: NothingHereProps) {
  const { t } = useContentConfig();
  if (!categoryId) {
    return (
      <EmptyList
        icon="🗂️"
        title={t('uiCopy.bidhaaHazijapakiaK990bd7')}
        message={localizedCopy('category.notFound')}
      />
    );
  }
  // `search` is the settled text, so the message names what was really looked up, and `within` is
  // the chosen subcategory's name or else the category's.
  if (search) {
    return (
      <EmptyList
        icon="🔍"
        title={localizedCopy('category.noMatch', { v0: search })}
        message={localizedCopy('category.tryAnother', { v0: within })}
      />
    );
  }
  // Becomes part of the translation key below, giving `shops.mall.wholesaleEmptyCategory` or
  // `shops.mall.retailEmptyCategory`. Looking for either full key in the code will not find this
  // use.
  const market = marketType === 'WHOLESALE' ? 'wholesale' : 'retail';
  return (
    <EmptyList
      icon="🛍️"
      title={t('uiCopy.hakunaBidhaaBadoK3edaf8')}
      message={t(`shops.mall.${market}EmptyCategory`)}
    />
  );
}

/** Below the last product: where else to look, in the same market. */
function OtherCategories({ marketType, categoryId }: Shelf) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Without data the list is empty and the whole section stays away, so loading or failing here
  // never disturbs the products above.
  const { data: categories = [] } = useScreenQuery(mallCatalogue.categories());
  const others = categories.filter(({ id }) => id !== categoryId);
  if (!others.length) return null;

  // Replaces the route, so that hopping between categories does not pile up screens to go back
  // through. No search or subcategory goes along, since both belong to the category being left.
  const open = ({ id, name }: ShopCategory) =>
    instantReplace({
      pathname: '/shops/products',
      params: { marketType, categoryId: id, categoryName: name },
    });
  return (
    <View style={styles.others}>
      <Text accessibilityRole="header" style={styles.othersTitle}>
        {t('shops.products.crossCategoryTitle')}
      </Text>
      <Text style={styles.othersHint}>{t('shops.products.crossCategorySubtitle')}</Text>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {others.map((category) => (
          <Card
            key={category.id}
            label={category.name}
            onPress={() => open(category)}
            style={styles.category}
          >
            <PremiumCategoryIcon
              categoryName={category.name}
              size={40}
              iconLightUrl={category.iconLightUrl || category.imageUrl}
              iconDarkUrl={category.iconDarkUrl}
              iconEnabled={category.iconEnabled}
              iconVersion={category.iconVersion}
            />
            <Text numberOfLines={2} style={styles.categoryName}>
              {category.name}
            </Text>
          </Card>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Two cells of 48.4% fill 96.8% of a row, and `space-between` turns the remaining 3.2% into the
 * gap. In the strip, the negative margin and the equal padding of `chips` cancel out, so the first
 * chip lines up with the rest of the page while scrolled chips reach the edge.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { gap: spacing.sm },
  row: { justifyContent: 'space-between' },
  cell: { width: '48.4%', minHeight: 244 },
  share: { position: 'absolute', top: spacing.xs, right: spacing.xs },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: 4 },
  // The chips run out at the edge of the screen.
  strip: { flexGrow: 0, marginHorizontal: -spacing.md },
  chips: { gap: spacing.xs, paddingHorizontal: spacing.md },
  others: { gap: spacing.xs, paddingTop: spacing.lg },
  othersTitle: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  othersHint: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  category: { width: 102, alignItems: 'center', padding: spacing.sm },
  categoryName: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: '700',
    color: colors.text,
  },
}));
