/*
 * Lists users for administrators page by page and switches the blocks on a single user. Reading
 * passes the list and its cursor data through the paging helpers, while a change goes through
 * `sendSurely` and gives back the user from the service's reply.
 */
import { apiRequest } from './core/client';
import { listOf, toPagination, withQuery, type CursorPagination } from './core/paging';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';

export type AdminUser = {
  id: string;
  fullName: string;
  username: string;
  phone: string;
  verified: boolean;
  payoutBlocked: boolean;
  createOrderBlocked: boolean;
  shopCreationBlocked: boolean;
  payoutBlockReason: string;
  createOrderBlockReason: string;
  shopCreationBlockReason: string;
};

/** Only the switches that were moved. A reason without any goes to the blocks that stand. */
export type UserActivityControls = Partial<
  Pick<AdminUser, 'payoutBlocked' | 'createOrderBlocked' | 'shopCreationBlocked'>
> & { reason?: string };

export async function getAdminUsersPage(
  page: { cursor?: string; limit?: number } = {},
): Promise<{ users: AdminUser[]; pagination: CursorPagination }> {
  const { users, pagination } = await apiRequest(withQuery('/accounts/admin/users', page));
  return { users: listOf(users), pagination: toPagination(pagination) };
}

/**
 * `userId` is split off for the path and the rest becomes the body, so a switch that the caller
 * left out is not sent as false.
 */
export async function updateAdminUserActivityControls({
  userId,
  ...controls
}: UserActivityControls & { userId: string }): Promise<AdminUser> {
  const path = `/accounts/admin/users/${encodeURIComponent(userId)}/activity-controls` as const;
  const attempt = () => send('PATCH', path, controls);
  // `sendSurely` gets no check of its own here, unlike the changes to the admin team.
  return (await sendSurely(attempt)).user;
}
