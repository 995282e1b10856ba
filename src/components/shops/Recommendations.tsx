/*
 * Lays product cards out in a grid and reveals them in steps. The whole list is already in memory,
 * so showing more only raises a count and asks the service for nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import AppButton from '@/components/AppButton';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import ProductCard from './ProductCard';

const STEP = 6;

type RecommendationsProps = { products: readonly ShopProduct[]; carried: Record<string, string> };

/** Other products, each of which opens in place of the one in view. */
export default function Recommendations({ products, carried }: RecommendationsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Never lowered while mounted. With 24 products it goes 6, 12, 18, 24, and the button disappears
  // at 24, since nothing is left to reveal.
  const [count, setCount] = useState(STEP);
  return (
    <>
      <View style={styles.grid}>
        {products.slice(0, count).map((product) => (
          <View key={product.id} style={styles.cell}>
            <ProductCard product={product} params={carried} replaces />
          </View>
        ))}
      </View>
      {count < products.length ? (
        <AppButton
          title={t('common.actions.more')}
          variant="secondary"
          onPress={() => setCount(count + STEP)}
        />
      ) : null}
    </>
  );
}

/**
 * Two cells take 97.2% of the width and the rest becomes the gap between them; a third can't fit,
 * so it wraps.
 */
const useStyles = themedStyles(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  cell: { width: '48.6%' },
}));
