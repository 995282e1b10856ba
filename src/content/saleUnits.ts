import type { Transaction } from '@/api/transactions';
import { SALE_UNITS } from '@/rules/productTerms';

import { localizedCopy, type CopyKey } from './localizedCopy';

const LABELS: Record<(typeof SALE_UNITS)[number], CopyKey> = {
  PIECE: 'lit.20bf6a1c93',
  PACK: 'lit.c0df30c457',
  DOZEN: 'lit.255d3bd058',
  BOX: 'lit.239ca5767a',
  CARTON: 'lit.d05f6988e4',
  KG: 'lit.aee5f633d5',
  LITER: 'lit.b50043e8e2',
  BAG: 'lit.3487fdc7e2',
  OTHER: 'lit.0f119223c2',
};

/** The units in which wholesale goods are sold, for a choice. */
export const wholesaleSaleUnits = () =>
  SALE_UNITS.map((value) => ({ value, label: localizedCopy(LABELS[value]) }));

export function wholesaleSaleUnitLabel(unit = '', other = ''): string {
  if (unit === 'OTHER') return other.trim() || 'Unit';
  const known = SALE_UNITS.find((one) => one === unit);
  return known ? localizedCopy(LABELS[known]) : 'Unit';
}

/** How much was ordered, as in "4 Gunia". Only wholesale goods are counted; of others there is nothing to say. */
export function wholesaleQuantity(transaction: Transaction): string | null {
  const { storeTypeAtOrder, quantity = 0, saleUnitAtOrder, saleUnitOtherAtOrder } = transaction;
  if (storeTypeAtOrder !== 'WHOLESALE') return null;
  return `${quantity} ${wholesaleSaleUnitLabel(saleUnitAtOrder, saleUnitOtherAtOrder)}`;
}
