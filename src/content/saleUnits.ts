import { localizedCopy, type CopyKey } from './localizedCopy';

/** The units in which wholesale goods are sold; "OTHER" is named by the seller. */
const SALE_UNITS: Record<string, CopyKey> = {
  PIECE: 'lit.20bf6a1c93',
  PACK: 'lit.c0df30c457',
  DOZEN: 'lit.255d3bd058',
  BOX: 'lit.239ca5767a',
  CARTON: 'lit.d05f6988e4',
  KG: 'lit.aee5f633d5',
  LITER: 'lit.b50043e8e2',
  BAG: 'lit.3487fdc7e2',
};

/** For a choice, in their order. */
export const wholesaleSaleUnits = () => [
  ...Object.entries(SALE_UNITS).map(([value, key]) => ({ value, label: localizedCopy(key) })),
  { value: 'OTHER', label: localizedCopy('lit.0f119223c2') },
];

export function wholesaleSaleUnitLabel(unit = '', other = ''): string {
  const key = SALE_UNITS[unit];
  return key ? localizedCopy(key) : (unit === 'OTHER' && other.trim()) || 'Unit';
}
