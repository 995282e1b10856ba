/** Everything an administrator may be allowed to do. */
export const ADMIN_PERMISSIONS = [
  'users.view',
  'shops.approve',
  'agents.manage',
  'transactions.view',
  'admin_roles.manage',
  'audit_logs.view',
  'disputes.handle',
  'disputes.decide',
  'support.manage',
  'accountRecovery.manage',
  'payouts.view',
  'payouts.authorise',
  'system_controls.edit',
  'courses.review',
  'courses.suspend',
  'courses.remove',
  'courses.restore',
] as const;

/**
 * Derived from the list, so a permission added there joins the type by itself. Without `as const`
 * this would be any string.
 */
export type AdminPermission = (typeof ADMIN_PERMISSIONS)[number];
