/*
 * Shows the products of the shops in a paged two-column list that can be narrowed to one market
 * and then to one category. The choice lives in the route parameters alone: a chip writes them
 * through select, the screen reads them back through readSelection, and a changed choice makes a
 * new query. Categories and market settings come from two further reads, which fill in names and
 * chips when they arrive without holding up the products. If the operators withdraw the chosen
 * market, useMarkets clears the choice by the same path.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { getShopBrowseCatalogPage, shopBrowseCatalogOptions } from '@/api/browseCatalog';
import { mallCatalogue } from '@/api/mallCache';
import { marketplaceStatusQuery, type MarketplaceFeatureStatus } from '@/api/settings';
import type { ShopCategory, ShopProduct, StoreType } from '@/api/shops';
import EmptyList from '@/components/EmptyList';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import FilterChip from '@/components/shops/FilterChip';
import ProductCard from '@/components/shops/ProductCard';
import ProductLines from '@/components/shops/ProductLines';
import ShopBottomAction from '@/components/shops/ShopBottomAction';
import { useShopsGate } from '@/components/shops/useShopsGate';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { NO_TEXT } from '@/content/written';
import { messageOf } from '@/hooks/useAction';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/**
 * An empty object stands for all products. A category comes only together with a market, since
 * readSelection drops it otherwise.
 */
type Selection = { marketType?: StoreType; categoryId?: string };

/** Every product of the shops, then those of one market and one category. The address holds what is chosen. */
export default function ShopsScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The function is passed, not called, so React runs it once per mount. A seed made on each
  // render would give a new query every time, and the list would never settle.
  const [seed] = useState(newRotationSeed);
  const selection = readSelection(useLocalSearchParams());
  const { marketType, categoryId } = selection;

  // The seed goes along for all products and for a whole market, but not for a category: RETAIL
  // alone is asked for with the seed, RETAIL with a category without it.
  const query = { ...selection, rotationSeed: categoryId ? undefined : seed };
  // The first page comes from the options, the later ones from ask. What the previous answer gave
  // is spread last, so its cursor and its seed go out with the current choice, and not the seed of
  // this visit.
  const reading = useScreenPages(shopBrowseCatalogOptions(query), {
    // A page that another visit has left is continued in its own order.
    ask: (next: { cursor: string; rotationSeed?: string }) =>
      getShopBrowseCatalogPage({ ...selection, ...next }),
    // Null ends the paging. The seed travels with the cursor because the two belong to one order
    // of products.
    next: ({ nextCursor, rotationSeed }) => (nextCursor ? { cursor: nextCursor, rotationSeed } : null),
    rows: ({ products }): ShopProduct[] => products,
  });
  // Read even when no market is chosen, because the product cards show category names as well.
  const { data: categories, reload: reloadCategories } = useScreenQuery(mallCatalogue.categories());
  const { markets, reload: reloadMarkets } = useMarkets(marketType);
  useShopsGate({ error: reading.error, silent: true });

  // Until the categories arrive the map is empty and each lookup gives undefined, which the cards
  // have to cope with.
  const names = new Map(categories?.map(({ id, name }) => [id, name]));
  // Describes the choice made on this screen and is the same for all cards. The category of the
  // single product is given to the card separately.
  const params = { discovery: '1', marketType, categoryId, categoryName: names.get(categoryId ?? '') };

  // The page itself does not scroll, since the list does so and needs that to draw only the rows
  // near the view. An error goes into the header only when there are rows it could make outdated.
  return (
    <Screen scroll={false} bareFooter footer={<ShopBottomAction label={t('shops.mall.returnDashboard')} />}>
      <RefreshList
        data={reading.rows}
        keyExtractor={({ id }: ShopProduct) => id}
        numColumns={2}
        columnWrapperStyle={styles.row}
        initialNumToRender={8}
        windowSize={13}
        reading={{
          ...reading,
          // Stands after the spread and so replaces the list's own reload. One pull renews
          // products, categories and markets together.
          reload: () => void Promise.all([reading.reload(), reloadCategories(), reloadMarkets()]),
        }}
        skeleton={<Skeleton shape="product" count={6} />}
        empty={<EmptyList icon="🛍️" title={localizedCopy('lang.shops.discovery.empty')} />}
        ListHeaderComponent={
          <View style={styles.top}>
            <Title />
            {marketType ? (
              <CategoryFilter {...selection} categories={categories} />
            ) : (
              <MarketFilter markets={markets} />
            )}
            <Text style={styles.hint}>{localizedCopy('lang.shops.discovery.smartHint')}</Text>
            {reading.error && reading.rows.length ? (
              <Text style={styles.outdated}>
                {messageOf(reading.error) || localizedCopy('deep.990bd7a3e5fc')}
              </Text>
            ) : null}
          </View>
        }
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <ProductCard product={item} params={params} showsMarket categoryName={names.get(item.categoryId)}>
              <ProductLines
                lines={[
                  item.shopName || localizedCopy('lit.37dff9a904'),
                  item.shopLocation,
                  // It comes by itself, and must not push the products below.
                  categories ? names.get(item.categoryId) : NO_TEXT,
                ]}
              />
            </ProductCard>
          </View>
        )}
      />
    </Screen>
  );
}

function Title() {
  const { content } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.band}>
      <Text accessibilityRole="header" style={styles.title}>
        {content.shops.screenTitle}
      </Text>
    </View>
  );
}

/**
 * Shown only while no market is chosen, which is why the first chip is always the active one.
 * While the settings are unknown, retail is offered already but wholesale is not; it joins once
 * they confirm it.
 */
function MarketFilter({ markets }: { markets: MarketplaceFeatureStatus | null }) {
  const styles = useStyles();
  return (
    <View style={styles.markets}>
      <FilterChip stretch active label={localizedCopy('mall.all')} onPress={() => select({})} />
      {!markets || isOffered('RETAIL', markets) ? (
        <FilterChip
          stretch
          active={false}
          label={localizedCopy('mall.retail')}
          onPress={() => select({ marketType: 'RETAIL' })}
        />
      ) : null}
      {markets && isOffered('WHOLESALE', markets) ? (
        <FilterChip
          stretch
          active={false}
          label={localizedCopy('mall.wholesale')}
          onPress={() => select({ marketType: 'WHOLESALE' })}
        />
      ) : null}
    </View>
  );
}

/**
 * Without categories yet, the strip holds just the chip for all of them. That chip keeps the
 * market and clears the category, while the change button clears both and so brings the market
 * chips back.
 */
function CategoryFilter({
  marketType,
  categoryId,
  categories = [],
}: Selection & { categories?: readonly ShopCategory[] }) {
  const styles = useStyles();
  return (
    <>
      <View style={styles.market}>
        <Text style={styles.marketName}>
          {localizedCopy(marketType === 'WHOLESALE' ? 'mall.wholesale' : 'mall.retail')}
        </Text>
        <Text accessibilityRole="button" onPress={() => select({})} style={styles.change}>
          {localizedCopy('mall.change')}
        </Text>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        <View style={styles.categories}>
          <FilterChip
            active={!categoryId}
            label={localizedCopy('mall.all')}
            onPress={() => select({ marketType })}
          />
          {categories.map(({ id, name }) => (
            <FilterChip
              key={id}
              active={id === categoryId}
              label={name}
              onPress={() => select({ marketType, categoryId: id })}
            />
          ))}
        </View>
      </ScrollView>
    </>
  );
}

/**
 * Both keys are written on each call, because setParams merges into the present parameters and a
 * key left out would keep its old value. Going from a category back to its whole market would
 * otherwise leave the category set.
 */
const select = ({ marketType = '' as const, categoryId = '' }: Partial<Record<keyof Selection, string>>) =>
  router.setParams({ marketType, categoryId });

function readSelection(params: Record<string, string | string[] | undefined>): Selection {
  // The address may carry any text, so it is brought to capitals and then compared: 'retail' is
  // taken as RETAIL.
  const marketType = firstParam(params.marketType).toUpperCase();
  // An unknown or missing market drops the category with it. An address with only a category
  // therefore shows all products.
  if (marketType !== 'RETAIL' && marketType !== 'WHOLESALE') return {};
  // A blank category becomes undefined, the form in which the query and the chips expect no
  // choice.
  return { marketType, categoryId: firstParam(params.categoryId) || undefined };
}

/** Which markets the operators show. Whoever looks at one that they take away gets to see all products. */
function useMarkets(chosen?: StoreType) {
  // Null stands for settings not yet known. It must stay apart from a market that is switched off,
  // as the chips and the effect below treat the two differently.
  const { data: markets = null, reload } = useScreenQuery(marketplaceStatusQuery);
  // Changing the address is a side effect and has to wait until after the render. Once the choice
  // is cleared, chosen is undefined and the condition fails, so the effect does not go round in
  // circles.
  useEffect(() => {
    if (markets && chosen && !isOffered(chosen, markets)) select({});
  }, [markets, chosen]);
  return { markets, reload };
}

/**
 * Retail depends on one switch, wholesale on two: enabled but not visible means it is not offered.
 */
const isOffered = (market: StoreType, status: MarketplaceFeatureStatus) =>
  market === 'RETAIL'
    ? status.retailMarketplaceVisible
    : status.wholesaleMarketplaceEnabled && status.wholesaleMarketplaceVisible;

/**
 * Joins the time and a random part, both in base 36. The slice drops the leading "0." and keeps at
 * most seven digits; 0.5 is written "0.i" and gives just "i".
 */
const newRotationSeed = () => `visit_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 9)}`;

/**
 * Two cells of 48.4% fill 96.8% of a row, and space-between puts the remaining 3.2% between them.
 * The strip's negative margin reaches the screen edge, and the equal padding inside puts the first
 * chip back in line with the rest.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: { justifyContent: 'space-between' },
  cell: { width: '48.4%' },
  top: { gap: spacing.sm },
  band: { minHeight: 74, justifyContent: 'flex-end' },
  title: { fontSize: typography.fontSize.xxl, fontWeight: '900', color: colors.text },
  markets: { flexDirection: 'row', gap: spacing.xs },
  market: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  marketName: {
    overflow: 'hidden',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
    backgroundColor: colors.primarySoft,
    fontSize: typography.fontSize.sm,
    fontWeight: '800',
    color: colors.success,
  },
  change: {
    paddingVertical: spacing.sm,
    paddingLeft: spacing.lg,
    fontSize: typography.fontSize.sm,
    fontWeight: '800',
    color: colors.success,
  },
  // The chips run out at the edge of the screen.
  strip: { marginHorizontal: -spacing.md },
  categories: { flexDirection: 'row', gap: spacing.xs, paddingHorizontal: spacing.md },
  hint: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  outdated: { fontSize: typography.fontSize.xs, color: colors.warning },
}));
