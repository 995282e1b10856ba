/*
 * Lists the terms of a wholesale order on a card, one line each. The figures come from the
 * transaction, mostly from its AtOrder fields, and not from the shop's present offer.
 */
import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import Card from '@/components/Card';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { tzs } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** What was agreed about a wholesale order, for whoever complains about it. */
export default function WholesaleOrder({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { quantity = 0, moqAtOrder, saleUnitAtOrder, saleUnitOtherAtOrder } = transaction;
  const unit = wholesaleSaleUnitLabel(saleUnitAtOrder, saleUnitOtherAtOrder);
  // Older or partial data is bridged by ??, which keeps a real 0. The tier falls back to the
  // minimum order: with no tier and a moqAtOrder of 12 it shows 12, and with neither it shows 0,
  // while the line above shows '—'. A missing subtotal is replaced by the amount of the
  // transaction.
  const lines = [
    t('shops.wholesale.savedQuantity', { quantity, unit }),
    t('shops.wholesale.savedMoq', { moq: moqAtOrder ?? '—' }),
    t('shops.wholesale.savedTier', { tier: transaction.priceTierMinQuantityAtOrder ?? moqAtOrder ?? 0 }),
    t('shops.wholesale.savedUnitPrice', { price: tzs(transaction.unitPriceAtOrder) }),
    t('shops.wholesale.savedSubtotal', { subtotal: tzs(transaction.subtotalAtOrder ?? transaction.amount) }),
  ];
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {t('shops.wholesale.savedOrderTitle')}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  line: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
