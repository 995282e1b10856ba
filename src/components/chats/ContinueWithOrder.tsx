/*
 * Offers the button that takes an enquiry on to an order, with the listed price under it. On a
 * press it looks up the shop's type and then opens either the product's page or the prefilled form
 * for a new transaction.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';

import type { ChatConversation } from '@/api/chats';
import { ApiError } from '@/api/core/client';
import { getShopProductDetails } from '@/api/shops';
import AppButton from '@/components/AppButton';
import { instantPush } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Makes a protected transaction of what was talked about. */
export default function ContinueWithOrder({ conversation }: { conversation: ChatConversation }) {
  const { t } = useContentConfig();
  const { format } = useUserCurrency();
  const { busy, read } = useAction();
  const styles = useStyles();
  const { id, productId = '', productName = '', shopId = '', sellerId, sellerName } = conversation;
  // A missing price becomes 0, which hides the price line; 1499.6 is shown and passed on as 1500.
  const price = Math.round(conversation.listedPrice ?? 0);

  async function continueWithOrder() {
    // The price is made a string because route parameters travel as text.
    const order = { source: 'shop', productName, listedPrice: String(price), sellerId, sellerName, shopId };
    // Without a productId the lookup is skipped and the form opens directly.
    const target: Href =
      productId && (await isWholesale(productId))
        ? { pathname: '/shops/product-details', params: { productId } }
        : { pathname: '/create', params: { ...order, productId, productEnquiryId: id } };
    // Returns the navigation as a function instead of pushing here, so a failed lookup leads
    // nowhere.
    return () => instantPush(target);
  }

  return (
    <View style={styles.box}>
      <AppButton
        title={t('uiCopy.endeleaNaOdaK587374')}
        loading={busy !== null}
        onPress={() => read('order', continueWithOrder)}
      />
      {price > 0 ? <Text style={styles.price}>{format(price)}</Text> : null}
    </View>
  );
}

/** Wholesale takes a quantity, which is chosen on the product's page. */
async function isWholesale(productId: string): Promise<boolean> {
  try {
    // The await must stay inside the try, or a rejected request would pass the catch by.
    return (await getShopProductDetails(productId)).shop.storeType === 'WHOLESALE';
  } catch (error) {
    // The order itself tells why the goods cannot be had.
    if (error instanceof ApiError && error.code === 'PRODUCT_NOT_FOUND') return false;
    // Other failures go on to the caller: taking them for false would send wholesale goods to the
    // form without a quantity.
    throw error;
  }
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  box: { gap: spacing.xxs },
  price: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    fontWeight: '800',
    color: colors.text,
  },
}));
