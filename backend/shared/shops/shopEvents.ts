/*
 * Names the kinds of shop event and opens their collection; the event type is derived from the
 * list, so a new kind is added only there.
 */
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

export const SHOP_EVENTS = [
  'PRODUCT_VIEWED',
  'PRODUCT_SHARED',
  'CHAT_SELLER_CLICKED',
  'CONTINUE_ORDER_CLICKED',
] as const;

/** Something that a buyer did with a product. */
type ShopEvent = StoredRecord & {
  eventType: (typeof SHOP_EVENTS)[number];
  accountId: string;
  shopId: string;
  productId: string;
  at: string;
};

export const eventsOf = ({ store }: Service) => store.collection<ShopEvent>('shop_events');
