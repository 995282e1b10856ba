import type { ShopProduct } from '@/api/shops';

/** Whether there is something to sell. Access codes run out by themselves; everything else its seller switches off. */
export const isInStock = ({
  isAvailable,
  digitalDeliveryMethod,
  digitalAvailableCodeCount = 0,
}: Pick<ShopProduct, 'isAvailable' | 'digitalDeliveryMethod' | 'digitalAvailableCodeCount'>) =>
  isAvailable !== false && (digitalDeliveryMethod !== 'ACCESS_CODE' || digitalAvailableCodeCount > 0);
