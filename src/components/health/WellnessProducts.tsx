/*
 * Fetches the recommended products of one area and lists them under a heading, each with buttons
 * that open its details. The list defaults to empty, so drawing needs no check for missing data.
 * The button to the shops at the end depends on feature availability and not on the products, so
 * it can show while they load or when there are none.
 */
import { Text } from 'react-native';

import { getWellnessProducts, type WellnessProduct } from '@/api/health';
import AppButton from '@/components/AppButton';
import Row from '@/components/Row';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import HealthCard from './HealthCard';
import HealthProductCard from './HealthProductCard';
import HealthSectionTitle from './HealthSectionTitle';

/** What administrators recommend from the shops for one part of the area. */
export default function WellnessProducts({ area }: { area: 'fertility' | 'weight' }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { availability } = useFeatureAvailability();
  const { data: products = [], loading } = useScreenQuery({
    queryKey: ['wellness-products', area],
    // The request depends on `area`, so `area` is part of the key as well; without it the two
    // areas would share one result.
    queryFn: () => getWellnessProducts(area),
    onReturn: 'stay',
  });
  // The spinner stands above the list and does not replace it: products already there stay visible
  // whatever `loading` says. The empty message waits until loading has ended, or it would show
  // before the answer came. The shops button needs both flags, and stays away while availability
  // is unknown.
  return (
    <>
      <HealthSectionTitle>
        {area === 'weight'
          ? localizedCopy('deep.19b5874a4641')
          : t('health.copy.kwellnessYaMwanamke1528fd1e')}
      </HealthSectionTitle>
      {loading ? <Spinner /> : null}
      {!loading && !products.length ? (
        <HealthCard>
          <Text style={styles.empty}>
            {t('health.copy.khakunaBidhaaInayolinganaIliyoPublishedKwaSasa938b5af2')}
          </Text>
        </HealthCard>
      ) : null}
      {products.map((product) => (
        <WellnessProductCard key={product.id} product={product} />
      ))}
      {availability?.vumaroShopsEnabled && availability.vumaroShopsVisible ? (
        <AppButton
          variant="secondary"
          title={t('health.copy.kaNGALIAMADUKAYETUff088784')}
          onPress={() => instantPush('/shops')}
        />
      ) : null}
    </>
  );
}

/**
 * Fills `HealthProductCard` for the shops. The brand sign shows only for a product without a
 * picture. The button titles are the same on every card, so the product's name goes along as the
 * hint to tell them apart for screen readers.
 */
function WellnessProductCard({ product }: { product: WellnessProduct }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Both buttons lead here. Only the id travels in the route, so the details screen has to find
  // the product by it.
  const open = () => instantPush({ pathname: '/shops/product-details', params: { productId: product.id } });
  return (
    <HealthProductCard
      product={product}
      sign={<Text style={styles.brand}>{t('webApp.shell.brandCompact')}</Text>}
    >
      <Row>
        <AppButton
          size="sm"
          variant="secondary"
          title={t('uiCopy.angaliaKdc0fbe')}
          accessibilityHint={product.name}
          onPress={open}
        />
        <AppButton
          size="sm"
          title={t('health.copy.kaGIZAce454cd8')}
          accessibilityHint={product.name}
          onPress={open}
        />
      </Row>
    </HealthProductCard>
  );
}

/**
 * `brand` is sized to fill the picture box of the card, where it stands in for an image.
 */
const useStyles = themedStyles(({ colors, typography }) => ({
  empty: { textAlign: 'center', fontSize: typography.fontSize.sm, color: colors.textSecondary },
  brand: { fontSize: 36, fontWeight: typography.fontWeight.black, color: colors.primary },
}));
