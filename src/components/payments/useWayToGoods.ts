import { isRefusal } from '@/api/core/client';
import type { Transaction } from '@/api/transactions';
import { purchaseKind } from '@/rules/purchaseKind';

import { usePurchaseEnd, type PurchaseEnd } from './usePurchaseEnd';

const HOME: PurchaseEnd = { pathname: '/dashboard', params: {} };

/** Refusals that say: this could not be agreed on any more. They tell whether the goods can still be looked at. */
const OUTDATED: Partial<Record<string, 'there' | 'gone'>> = {
  PRICE_CHANGED: 'there',
  INVALID_QUANTITY: 'there',
  STOCK_TOO_LOW: 'there',
  NOT_THE_SELLER: 'there',
  DIGITAL_PRODUCT_UNAVAILABLE: 'there',
  PROMOTION_UNAVAILABLE: 'there',
  PRODUCT_UNAVAILABLE: 'gone',
  COURSE_UNAVAILABLE: 'gone',
  SELLER_NOT_FOUND: 'gone',
};

/** What was agreed on long ago may be refused at its payment. The way then leads to the goods as they are now, else home. */
export function useWayToGoods(transaction: Transaction) {
  const showResult = usePurchaseEnd();
  return (error: unknown) => {
    const goods = isRefusal(error) && OUTDATED[error.code ?? ''];
    if (!goods) return undefined;
    return () => showResult(goods === 'gone' ? HOME : pageOfGoods(transaction));
  };
}

function pageOfGoods(transaction: Transaction): PurchaseEnd {
  const { course, promotion } = purchaseKind(transaction);
  const { productId } = transaction;
  if (promotion) return { pathname: '/shops/manage/products', params: {} };
  if (!productId) return HOME;
  return course
    ? { pathname: '/courses/details', params: { courseId: productId } }
    : { pathname: '/shops/product-details', params: { productId } };
}
