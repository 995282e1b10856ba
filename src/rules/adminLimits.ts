/** In how few characters an administrator may say why, by what is decided. */
export const SHORTEST_REASON = {
  userAccess: 3,
  shopApplication: 3,
  shopsAndProducts: 5,
  accountRecovery: 5,
  courses: 8,
  partners: 8,
  team: 8,
  paymentRecovery: 12,
  securityEnvironment: 12,
} as const;

export const SHORTEST_PANEL_PASSWORD = 8;
