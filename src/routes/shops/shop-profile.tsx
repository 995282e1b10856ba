/*
 * Shows one shop to buyers: a head with cover, logo and description, then its products under shelf
 * headings. The shop and its first products come from one cached reading, and later pages add
 * products through a cursor. Products are grouped and then flattened into a single list in which
 * headings and products alternate, because the list renders one flat array. Whether the shop is a
 * wholesale one is worked out once at the top and passed down, to the head as a flag and to the
 * rows as the product's store type.
 */
import { useLocalSearchParams } from 'expo-router';
import { Text, View } from 'react-native';

import { mallCatalogue } from '@/api/mallCache';
import { getPublicShopProfile, type PublicShopProfile, type ShopProduct } from '@/api/shops';
import CachedImage from '@/components/CachedImage';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import Pill from '@/components/Pill';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import ProductPrice, { spokenPrice } from '@/components/shops/ProductPrice';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { normalizeShopStoreType } from '@/rules/productPrices';
import { firstParam } from '@/rules/routeParams';
import { groupProducts } from '@/rules/shopGroups';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The two kinds are told apart by `'title' in item` when rendering, so a product must not carry a
 * field named `title`, or it would be drawn as a heading.
 */
type Row = { id: string; title: string } | ShopProduct;

/** A shop as buyers see it: who it is, and its goods shelf by shelf. */
export default function PublicShopProfileScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const shopId = firstParam(useLocalSearchParams().shopId);
  // `data` and `rows` are taken out because the list gets its own regrouped rows; the remaining
  // state goes to `RefreshList` as it is.
  const { data, rows, ...reading } = useScreenPages(mallCatalogue.profile(shopId), {
    ask: (cursor: string) => getPublicShopProfile({ shopId, cursor }),
    next: ({ nextCursor }) => nextCursor,
    // A page may come without products, and entries without an id are dropped, since the id serves
    // as the list key and as the parameter that opens the product's page.
    rows: ({ products = [] }): ShopProduct[] => products.filter(({ id }) => id),
  });
  // Undefined until a profile has been read, and also when none was found; the head and the choice
  // of empty message both depend on it.
  const shop = data?.shop;
  const wholesale = normalizeShopStoreType(shop?.storeType) === 'WHOLESALE';

  // Puts each heading right before its products: shelves of 2 and 1 products become 1 + 2 + 1 + 1
  // = 5 rows. The `shelf:` prefix keeps a heading's key from clashing with a product's id.
  // Grouping takes the rows as a whole and not page by page.
  const list: Row[] = groupProducts(rows, localizedCopy('deep.45103df85562')).flatMap(
    ({ key, title, products }) => [{ id: `shelf:${key}`, title: title.toUpperCase() }, ...products],
  );
  // An empty list means one of two things: a known shop without products, or no shop at all. In a
  // wholesale shop each product is copied with the wholesale store type, so that its row shows the
  // badge and minimum quantity even if the product does not say so itself; the copy leaves the
  // cached product untouched.
  return (
    <Screen header={{ title: t('shops.public.title'), fallbackHref: '/shops' }} scroll={false}>
      <RefreshList
        data={list}
        keyExtractor={({ id }) => id}
        reading={reading}
        skeleton={<Skeleton shape="cover" count={2} />}
        ListHeaderComponent={shop ? <ShopHead shop={shop} wholesale={wholesale} /> : null}
        empty={
          shop ? (
            <EmptyList
              icon="🛍️"
              title={t('shops.public.emptyTitle')}
              message={t('shops.public.emptyMessage')}
            />
          ) : (
            <EmptyList
              icon="🏪"
              title={t('shops.public.notFoundTitle')}
              message={localizedCopy('lit.0df98f47a5')}
            />
          )
        }
        renderItem={({ item }) =>
          'title' in item ? (
            <Text accessibilityRole="header" style={styles.shelf}>
              {item.title}
            </Text>
          ) : (
            <ShopProductRow product={wholesale ? { ...item, shopStoreType: 'WHOLESALE' } : item} />
          )
        }
      />
    </Screen>
  );
}

/**
 * `wholesale` comes from the screen, so the head and the product rows cannot disagree about it.
 */
type ShopHeadProps = { shop: PublicShopProfile['shop']; wholesale: boolean };

/**
 * Mounted only once the shop is known, so its fields are read without checks. A missing cover or
 * logo gives way to a text in a box of the same style, which keeps the layout the same either way,
 * and a missing description leaves out its card.
 */
function ShopHead({ shop, wholesale }: ShopHeadProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { name, description, location, logoUrl, coverImageUrl } = shop;
  return (
    <View style={styles.head}>
      {coverImageUrl ? (
        <CachedImage
          source={{ uri: coverImageUrl }}
          accessibilityLabel={localizedCopy('tpl.4687847d43', { v0: name })}
          style={styles.cover}
        />
      ) : (
        <View style={styles.cover}>
          <Text style={styles.missing}>{t('shops.owner.coverPlaceholder')}</Text>
        </View>
      )}
      <View style={styles.who}>
        {logoUrl ? (
          <CachedImage
            source={{ uri: logoUrl }}
            accessibilityLabel={localizedCopy('tpl.bda6063302', { v0: name })}
            style={styles.logo}
          />
        ) : (
          <View style={styles.logo}>
            <Text style={styles.brand}>{t('webApp.shell.brandCompact')}</Text>
          </View>
        )}
        <View style={styles.facts}>
          <Text accessibilityRole="header" style={styles.name}>
            {name}
          </Text>
          <Text style={styles.location}>{location || localizedCopy('lit.6cc0a4e79a')}</Text>
          <View style={styles.pills}>
            <Pill label={t('shops.owner.statusActive')} tone="success" />
            {wholesale ? <Pill label={t('shops.wholesale.wholesaleTitle')} /> : null}
          </View>
        </View>
      </View>
      {description ? (
        <Card>
          <Text style={styles.aboutTitle}>{t('shops.public.aboutTitle')}</Text>
          <Text style={styles.about}>{description}</Text>
        </Card>
      ) : null}
      <Text accessibilityRole="header" style={styles.productsTitle}>
        {t('shops.public.productsTitle')}
      </Text>
    </View>
  );
}

/**
 * Draws one product as a single pressable card. Only the product's id goes to its page, no market
 * or category, so the way back worked out there ends at `/shops`.
 */
function ShopProductRow({ product }: { product: ShopProduct }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The same formatter that writes the amounts for `spokenPrice`, which gives the card its price
  // as text for its `value`.
  const { format } = useUserCurrency();
  // Undefined when there is no picture list or an empty one; both lead to the placeholder below.
  const picture = product.imageUrls?.[0];
  // Used for the card's label as well as the visible text, so that what is announced matches what
  // is seen.
  const name = normalizeHeadingCase(product.name);
  // `recyclingKey` is the picture's own address, so it changes whenever the row comes to show
  // another picture. A minimum quantity of 0 or none reads as "-".
  return (
    <Card
      label={name}
      value={spokenPrice(product, format)}
      onPress={() => instantPush({ pathname: '/shops/product-details', params: { productId: product.id } })}
      style={styles.row}
    >
      {picture ? (
        <CachedImage source={{ uri: picture }} recyclingKey={picture} style={styles.picture} />
      ) : (
        <View style={styles.picture}>
          <Text style={styles.missing}>{t('transaction.typeSelection.productTitle')}</Text>
        </View>
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.productName}>
          {name}
        </Text>
        {product.shopStoreType === 'WHOLESALE' ? (
          <>
            <Pill label={t('shops.wholesale.badge')} />
            <Text style={styles.meta}>
              {t('shops.wholesale.profileMeta', { moq: product.wholesaleMoq || '-' })}
            </Text>
          </>
        ) : null}
        <ProductPrice product={product} />
        <Text style={styles.view}>{t('shops.public.viewProduct')} ›</Text>
      </View>
    </Card>
  );
}

/**
 * `cover`, `logo` and `picture` each style both the image and the box that replaces it; the
 * centering is there for the text in that box. `facts` and `texts` take up the width left beside
 * the fixed 96-point squares, so long names wrap there instead of pushing the picture aside.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  head: { gap: spacing.md },
  cover: {
    width: '100%',
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  missing: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textMuted },
  who: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  logo: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  brand: { fontSize: 40, fontWeight: '900', color: colors.success },
  facts: { flex: 1, gap: 4 },
  name: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: '900',
    color: colors.text,
  },
  location: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  aboutTitle: { fontSize: typography.fontSize.xs, fontWeight: '800', color: colors.textMuted },
  about: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
  productsTitle: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  shelf: {
    paddingTop: spacing.sm,
    fontSize: typography.fontSize.xs,
    fontWeight: '800',
    letterSpacing: 0.5,
    color: colors.textMuted,
  },
  row: { flexDirection: 'row', gap: spacing.sm, padding: spacing.sm },
  picture: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceAlt,
  },
  texts: { flex: 1, gap: 3 },
  productName: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  meta: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  view: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.success },
}));
