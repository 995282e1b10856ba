/*
 * Asks the seller to pick a promotion length, showing the price of each. It starts nothing itself:
 * the chosen number of days goes to onChoose and the parent does the rest. While busy, the buttons
 * are disabled and a request to close is ignored, so the dialog stays up until the parent is done.
 */
import { View } from 'react-native';

import type { ShopProduct } from '@/api/shops';
import Dialog, { DialogButton } from '@/components/Dialog';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { spacing } from '@/theme';

/**
 * Lengths in days, which also serve as React keys, so they must differ. A daily price of 1000
 * gives 1000, 3000 and 7000 shillings, multiplied before format is applied.
 */
const PACKAGES = [1, 3, 7];

type PromotionDialogProps = {
  product: ShopProduct;
  /** In shillings. */
  dailyPrice: number;
  busy: boolean;
  onChoose(days: number): void;
  onClose(): void;
};

/** For how many days a product is shown first, and what that costs. */
export default function PromotionDialog({
  product,
  dailyPrice,
  busy,
  onChoose,
  onClose,
}: PromotionDialogProps) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  return (
    <Dialog
      title={`${t('shops.promotion.title')}\n${product.name}`}
      message={t('shops.promotion.choosePackage', { price: format(dailyPrice) })}
      onRequestClose={() => {
        if (!busy) onClose();
      }}
      answers={
        <View style={{ gap: spacing.xs }}>
          {PACKAGES.map((days) => (
            <DialogButton
              key={days}
              title={t('shops.promotion.package', { days, amount: format(dailyPrice * days) })}
              disabled={busy}
              onPress={() => onChoose(days)}
            />
          ))}
          <DialogButton quiet title={t('common.actions.cancel')} disabled={busy} onPress={onClose} />
        </View>
      }
    />
  );
}
