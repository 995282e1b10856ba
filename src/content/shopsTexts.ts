import type { OperatorTextKey } from './operatorTexts';

/** The texts with which the app introduces the shops, or says that they are off, by their names in the editor. */
export const SHOPS_TEXTS = {
  dashboardButtonLabel: 'dashboard.shops.label',
  screenTitle: 'shops.title',
  disabledDialogTitle: 'shops.unavailable.title',
  disabledMessage: 'shops.unavailable.message',
} as const satisfies Record<string, OperatorTextKey>;

export type ShopsContent = Record<keyof typeof SHOPS_TEXTS, string>;
