/*
 * Pairs each business code with the key of its translated name, in one constant list from which
 * the type of the codes is derived. `satisfies` checks every name against the known copy keys,
 * while `as const` keeps the codes as exact texts.
 */
import type { CopyKey } from '@/content/localizedCopy';

/** What a business does: the code that the service keeps, and the name that people read. */
export const BUSINESS_TYPES = [
  { code: 'RETAIL', name: 'manual.registerIndustryRetail' },
  { code: 'CONSTRUCTION', name: 'manual.registerIndustryConstruction' },
  { code: 'HOSPITAL', name: 'manual.registerIndustryHospital' },
  { code: 'MANUFACTURING', name: 'manual.registerIndustryManufacturing' },
  { code: 'SCHOOL', name: 'manual.registerIndustrySchool' },
  { code: 'WAKALA', name: 'manual.registerIndustryAgent' },
  { code: 'HOTEL', name: 'manual.registerIndustryHotel' },
  { code: 'MICROFINANCE', name: 'manual.registerIndustryMicrofinance' },
  { code: 'SECURITY', name: 'manual.registerIndustrySecurity' },
  { code: 'TRANSPORT', name: 'manual.registerIndustryTransport' },
  { code: 'SERVICES', name: 'manual.registerIndustryServices' },
  { code: 'PHARMACY', name: 'manual.registerIndustryPharmacy' },
  { code: 'PROFESSIONAL_SERVICES', name: 'manual.registerIndustryProfessional' },
] as const satisfies readonly { code: string; name: CopyKey }[];

/**
 * Follows the list by itself. The code cannot be worked out from the copy key: 'WAKALA' goes with
 * `registerIndustryAgent`.
 */
export type BusinessType = (typeof BUSINESS_TYPES)[number]['code'];
