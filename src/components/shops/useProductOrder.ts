/*
 * Carries a buyer from a product to the order form or to a chat with the seller. Both paths first
 * fetch the terms anew, decide by those and not by what the page holds, count the step, and only
 * then navigate. The work hands back a function for the alert or navigation to follow, instead of
 * doing it midway. When a request finds the shops disabled, both paths close them; other failures
 * end in an alert.
 */
import { openProductEnquiry } from '@/api/chats';
import { renewShopProductDetails } from '@/api/mallCache';
import { isShopsDisabledError, recordShopMetric, type ShopProductDetails } from '@/api/shops';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { tell } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { showAlert } from '@/platform/alerts';
import { resolveWholesaleDisplayPrice, wholesaleQuantityIsValid } from '@/rules/productPrices';

import { metricKey } from './metricKey';

type Offer = {
  details: ShopProductDetails;
  /**
   * Already corrected by the page, but checked again against the fresh terms, since the stock or
   * the minimum may have changed meanwhile.
   */
  quantity: number;
  wholesale: boolean;
  closeShops: () => void;
  reload: () => void;
};

/** From the product to the order form, or to the seller: each by the terms that the service gives at that moment. */
export function useProductOrder({ details, quantity, wholesale, closeShops, reload }: Offer) {
  const { id } = details.product;
  const { currency, localPerTzs, renewRate, toLocal } = useUserCurrency();
  const { busy, read } = useAction({ about: `${id}/${quantity}` });

  const order = () => {
    // Written as a negation so that a rate that is not a number is caught like zero. Prices are
    // kept in TZS, so that currency needs no rate.
    if (currency !== 'TZS' && !(localPerTzs > 0)) {
      // Nobody orders at a price that they cannot see.
      void renewRate();
      // The new rate is not waited for: this press ends here, and the buyer has to press again.
      tell('lit.db063e9706', 'deep.cac884992162');
      return;
    }
    void read(
      'order',
      async () => {
        const terms = await renewShopProductDetails(id);
        // Comes before the comparison of descriptions, so a buyer who can't order is told why, and
        // isn't asked to read new words first.
        const refusal = refusalOf(terms, quantity, wholesale);
        if (refusal) return () => showAlert(...refusal);
        // The order keeps the words of now, and the page has just shown them for the first time.
        if (terms.product.description !== details.product.description) {
          // Stops this attempt. Another press gets past this point once the page's details hold
          // the same description as the service.
          return () => tell('product.description', 'product.descriptionChanged');
        }
        // Counted only after every check has passed, so refused attempts are left out.
        count('CONTINUE_ORDER_CLICKED', 'continue', terms);
        return () =>
          instantPush({ pathname: '/create', params: orderParams(terms, quantity, wholesale, toLocal) });
      },
      (error) => {
        // Returns early: with the shops closing, neither a reload nor an alert is wanted.
        if (isShopsDisabledError(error)) return closeShops();
        // The failure may mean that the product has changed or gone, so the page behind the alert
        // is brought up to date.
        reload();
        tellTrouble('lit.14a17bdd99', error, 'deep.8061fe3103a8');
      },
    );
  };

  const chat = () =>
    read(
      'chat',
      async () => {
        const terms = await renewShopProductDetails(id);
        // Unlike ordering, this looks only for a seller, and neither at the availability nor at
        // the quantity.
        const { sellerId, message } = terms.protectedOrder;
        // What is sold out can still be asked about.
        if (!sellerId) {
          return () =>
            showAlert(localizedCopy('lit.23d825008b'), message || localizedCopy('deep.252b025226fb'));
        }
        // Has to finish before navigating, because the chat screen is opened with the id that it
        // returns.
        const { id: conversationId } = await openProductEnquiry(id);
        count('CHAT_SELLER_CLICKED', 'chat', terms);
        return () => instantPush({ pathname: '/chat/product-enquiry', params: { conversationId } });
      },
      (error) =>
        isShopsDisabledError(error)
          ? closeShops()
          : tellTrouble('lit.23d825008b', error, 'manual.chatUnavailable'),
    );

  return { busy, order, chat };
}

/** Why this cannot be ordered, as the title and the words of an alert. */
function refusalOf(
  { product, protectedOrder }: ShopProductDetails,
  quantity: number,
  wholesale: boolean,
): [title: string, message: string] | null {
  // The checks run from quantity to price to availability, and the first that fails gives the
  // words. With a minimum of 10, a stock of 40 and a step of 5, a quantity of 7 names the minimum,
  // 45 names the stock, and 12 names the step.
  if (wholesale && !wholesaleQuantityIsValid(product, quantity)) {
    const { wholesaleMoq: least = 0, stock = 0, wholesaleQuantityIncrement: step } = product;
    const message =
      quantity < least
        ? localizedCopy('deep.882e422ff223', { v0: least })
        : quantity > stock
          ? localizedCopy('product.stockLeft', { v0: stock })
          : localizedCopy('deep.b30f5f16cfb0', { v0: step || 1 });
    return [localizedCopy('lit.4b12db347b'), message];
  }
  // A valid quantity may still have no tier, and then there is no price to order at.
  if (wholesale && !resolveWholesaleDisplayPrice(product.wholesalePriceTiers, quantity)) {
    return [localizedCopy('lit.db063e9706'), localizedCopy('lit.0fae680d19')];
  }
  // Both are needed: the order form is opened with the seller's id, so being available is not
  // enough.
  if (protectedOrder.available && protectedOrder.sellerId) return null;
  return [localizedCopy('lit.4542346973'), protectedOrder.message || localizedCopy('deep.252b025226fb')];
}

/** What the order form is opened with. */
function orderParams(
  { product, shop, protectedOrder }: ShopProductDetails,
  quantity: number,
  wholesale: boolean,
  toLocal: (amountTzs: number) => number,
) {
  // False for retail and empty without a tier; both fall back to the plain price. For 60 pieces at
  // 900 the amount is 54000, the total and not the price of one. Refusals come first, so a
  // wholesale order that gets here has a tier. Numbers are turned into strings because they travel
  // as route parameters, and the quantity is passed for wholesale only.
  const tier = wholesale && resolveWholesaleDisplayPrice(product.wholesalePriceTiers, quantity);
  const amount = tier ? tier.unitPrice * quantity : product.price;
  return {
    source: 'shop',
    productName: product.name,
    listedPrice: String(Math.round(amount)),
    displayPrice: String(toLocal(amount)),
    ...(wholesale && { quantity: String(quantity) }),
    sellerId: protectedOrder.sellerId,
    sellerName: protectedOrder.sellerName || shop.name,
    sellerPhone: protectedOrder.sellerPhone || shop.phone,
    shopId: shop.id,
    productId: product.id,
    productEnquiryId: protectedOrder.productEnquiryId,
  };
}

/**
 * Prefers the words that came with the error; the last argument is used only when there are none.
 */
const tellTrouble = (title: CopyKey, error: unknown, otherwise: CopyKey) =>
  showAlert(localizedCopy(title), messageOf(error) || localizedCopy(otherwise));

/** Whether it was counted is of no concern to the buyer, who doesn't wait for it either. */
function count(
  eventType: 'CONTINUE_ORDER_CLICKED' | 'CHAT_SELLER_CLICKED',
  action: string,
  { product, shop }: ShopProductDetails,
) {
  // Each call makes a new key, so pressing again counts again. The promise is not returned, so its
  // failure has to be caught here.
  recordShopMetric({
    eventType,
    shopId: shop.id,
    productId: product.id,
    idempotencyKey: metricKey(action, product.id),
  }).catch(() => {});
}
