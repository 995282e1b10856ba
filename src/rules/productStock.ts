import type { ShopProduct } from '@/api/shops';

type Stocked = Pick<
  ShopProduct,
  'isAvailable' | 'digitalDeliveryMethod' | 'digitalAvailableCodeCount' | 'wholesaleMoq' | 'stock'
>;

/**
 * Whether there is something to sell. Access codes and wholesale goods run out by themselves; everything else its
 * seller switches off.
 */
export const isInStock = ({
  isAvailable,
  digitalDeliveryMethod,
  digitalAvailableCodeCount = 0,
  wholesaleMoq = 0,
  stock = 0,
}: Stocked) =>
  isAvailable !== false &&
  (digitalDeliveryMethod !== 'ACCESS_CODE' || digitalAvailableCodeCount > 0) &&
  stock >= wholesaleMoq;
