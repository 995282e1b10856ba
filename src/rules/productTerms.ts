// What a product may have, for the forms of the app and for the service that checks them.

export const MOST_PICTURES = 5;
export const MAX_WHOLESALE_PRICE_TIERS = 20;

/** In the order in which sellers choose; "OTHER" is named by the seller. */
export const SALE_UNITS = ['PIECE', 'PACK', 'DOZEN', 'BOX', 'CARTON', 'KG', 'LITER', 'BAG', 'OTHER'] as const;

/** Where the health area shows a product. */
export const HEALTH_PLACEMENTS = ['weight_management', 'fertility_wellness', 'health_books'] as const;
export type HealthPlacement = (typeof HEALTH_PLACEMENTS)[number];

/** In what capacity an administrator changes a product. */
export const ADMIN_ACTION_CONTEXTS = ['seller_assistance', 'platform_moderation', 'admin_catalog'] as const;
export type AdminActionContext = (typeof ADMIN_ACTION_CONTEXTS)[number];
