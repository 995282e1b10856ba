/*
 * Draws one product in its seller's list, with a price line, badges and buttons. It keeps no state
 * of its own: the parent passes the product, the callbacks and the flags that tell which action is
 * running. From the product it works out whether it is active and in stock, and that decides both
 * the badges and which buttons can be pressed.
 */
import type { ShopProduct } from '@/api/shops';
import { formatCurrency } from '@/api/userCurrency';
import SmallButton from '@/components/admin/SmallButton';
import { RecordCard } from '@/components/FormKit';
import Thumbnail from '@/components/Thumbnail';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { getProductDiscountPercent, getProductRegularPrice } from '@/rules/productPrices';
import { isInStock } from '@/rules/productStock';

type OwnProductCardProps = {
  product: ShopProduct;
  /** A product is being saved: everything else waits. */
  saving: boolean;
  sharing: boolean;
  deleting: boolean;
  promoting: boolean;
  onEdit(): void;
  onShare(): void;
  onDelete(): void;
  /** Left out while there is no promotion to buy. */
  onPromote?(): void;
};

/** A product as its seller sees it, with all that can be done about it. */
export default function OwnProductCard({
  product,
  saving,
  sharing,
  deleting,
  promoting,
  onEdit,
  onShare,
  onDelete,
  onPromote,
}: OwnProductCardProps) {
  const { t } = useContentConfig();
  // This is a hook, so it is called on each render before any choice between wholesale and retail;
  // that choice is made inside it.
  const price = usePriceLine(product);
  const { isActive, productType, promotionActiveUntil } = product;
  const inStock = isInStock(product);
  const wholesale = product.shopStoreType === 'WHOLESALE';
  const digital = productType === 'DIGITAL';
  // Wholesale products get no discount badge, which agrees with usePriceLine: it returns their
  // line before it looks at a regular price.
  const onSale = !wholesale && getProductRegularPrice(product) !== null;
  // An inactive or sold-out product can be neither promoted nor shared, yet it can still be edited
  // or deleted. A missing isActive counts as inactive here and in the badge below.
  const hidden = !isActive || !inStock;
  const badge = (label: string, positive: boolean) => ({ label, positive });
  return (
    <RecordCard
      icon={<Thumbnail uri={product.imageUrls?.[0]} icon="🛍️" />}
      title={product.name}
      disabled={saving}
      onEdit={onEdit}
      price={price}
      lines={[
        product.subcategoryName ?? t('shops.owner.products.unassigned'),
        digital ? deliveryOf(product) : null,
      ]}
      badges={[
        ...(wholesale ? [badge(localizedCopy('manual.wholesale'), true)] : []),
        ...(onSale
          ? [badge(t('shops.product.saleBadge', { discount: getProductDiscountPercent(product) }), true)]
          : []),
        badge(localizedCopy(digital ? 'manual.digital' : 'manual.physical'), digital),
        badge(localizedCopy(isActive ? 'manual.active' : 'manual.inactive'), isActive === true),
        badge(localizedCopy(inStock ? 'manual.availableBadge' : 'manual.outOfStock'), inStock),
        ...(promotionActiveUntil ? [badge(t('shops.promotion.activeBadge'), true)] : []),
      ]}
    >
      {onPromote ? (
        <SmallButton
          label={t('shops.promotion.button')}
          about={product.name}
          loading={promoting}
          disabled={saving || hidden}
          onPress={onPromote}
        />
      ) : null}
      <SmallButton
        label={`↗ ${t('shops.product.shareButton')}`}
        about={product.name}
        loading={sharing}
        disabled={saving || hidden}
        onPress={onShare}
      />
      <SmallButton
        label={t('shops.owner.products.deleteButton')}
        about={product.name}
        tone="quietDanger"
        loading={deleting}
        disabled={saving}
        onPress={onDelete}
      />
    </RecordCard>
  );
}

/**
 * The defaults stand in for fields that are undefined. A digital product with none of them set
 * reads "FILE • v0", while one with the ACCESS_CODE method and 12 codes reads "ACCESS_CODE • 12
 * codes".
 */
const deliveryOf = ({
  digitalDeliveryMethod = 'FILE',
  digitalAvailableCodeCount = 0,
  digitalCurrentVersion = 0,
}: ShopProduct) =>
  digitalDeliveryMethod === 'ACCESS_CODE'
    ? `${digitalDeliveryMethod} • ${digitalAvailableCodeCount} codes`
    : `${digitalDeliveryMethod} • v${digitalCurrentVersion}`;

/**
 * Builds the price text in the user's currency. Wholesale products get the price per unit with
 * minimum order and stock; others get the price alone, or the old price, an arrow, the new price
 * and the discount.
 */
function usePriceLine(product: ShopProduct): string {
  const { t } = useContentConfig();
  const { currency, fractionDigits, format } = useUserCurrency();
  /** What the seller typed, where it was in this money; otherwise what the shillings are worth. */
  const amount = (tzs: number, listed: number | null | undefined) =>
    product.listingCurrency?.toUpperCase() === currency && listed && listed > 0
      ? formatCurrency(listed, currency, fractionDigits)
      : format(tzs);
  // With the currency USD, a listingCurrency of "usd" and a listed amount of 12, the 12 is
  // formatted as it stands. Were the listed amount null or 0, or the listing in another currency,
  // product.price would go through format instead.
  const now = amount(product.price, product.listingAmount);
  if (product.shopStoreType === 'WHOLESALE') {
    const unit = wholesaleSaleUnitLabel(product.wholesaleSaleUnit, product.wholesaleSaleUnitOther);
    // The two fallbacks differ on purpose of value: a minimum order of 0 shows as "-", but a stock
    // of 0 stays "0", and just a null or undefined stock becomes "-".
    return `${now} / ${unit} • MOQ ${product.wholesaleMoq || '-'} • Stock ${product.stock ?? '-'}`;
  }
  const before = getProductRegularPrice(product);
  if (!before) return now;
  const badge = t('shops.product.saleBadge', { discount: getProductDiscountPercent(product) });
  return `${amount(before, product.listingRegularAmount)} → ${now} • ${badge}`;
}
