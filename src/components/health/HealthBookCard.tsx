/*
 * Fills a HealthProductCard with a book's status and category and adds a button to its product
 * page. The button's route parameters carry the way back to the library, with the topic when there
 * is one.
 */
import { Text } from 'react-native';

import type { HealthLibraryProduct } from '@/api/health';
import AppButton from '@/components/AppButton';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import HealthProductCard from './HealthProductCard';

type HealthBookCardProps = {
  product: HealthLibraryProduct;
  /** The topic under which the library opens again after the book. */
  returnTopic?: string;
};

export default function HealthBookCard({ product, returnTopic }: HealthBookCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { id, status, categoryName } = product;
  // Without a topic, or with an empty one, the spread adds nothing and the healthTopic key is
  // absent. For product 7 and topic "x" the result holds productId 7, healthReturnTo "library" and
  // healthTopic "x".
  const params = {
    productId: id,
    healthReturnTo: 'library',
    ...(returnTopic && { healthTopic: returnTopic }),
  };
  // The button is passed as a child, while the eBook label goes in separately through sign.
  return (
    <HealthProductCard
      cover
      product={product}
      meta={`${t('health.copy.kdIGITAL57ca92f9')} ${status} • ${categoryName}`}
      sign={<Text style={styles.sign}>{t('health.copy.keBOOK43eaa887')}</Text>}
    >
      <AppButton
        size="sm"
        variant="secondary"
        title={t('health.copy.kaNGALIANUNUAb8e921ca')}
        onPress={() => instantPush({ pathname: '/shops/product-details', params })}
      />
    </HealthProductCard>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  sign: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.textMuted,
  },
}));
