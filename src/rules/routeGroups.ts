/*
 * Decides which routes exist for a viewer and on which one they land. Small conditions on the
 * viewer are combined into the groups of one ordered list, and firstRoutePath takes the first
 * group that lets the viewer in. The literal types of the same list yield the union of valid
 * paths, which is merged into the link types of expo-router, so the compiler refuses a link to an
 * undeclared path. Moving a group can therefore change where somebody lands, and renaming a route
 * changes which links compile.
 */
import type { AppUser } from '@/api/accounts';

import type { AdminPermission } from './adminPermissions';

/** What the navigator knows of the person in front of it. */
export type Viewer = {
  /**
   * Null means that nobody is signed in. Any field of the account may be missing, so the
   * conditions below must cope with undefined.
   */
  user: Partial<AppUser> | null;
  mode: 'user' | 'admin';
  /**
   * Opens nothing by itself: panelOpen also asks for the admin mode and an administrator role.
   */
  panelUnlocked: boolean;
};

/**
 * Routes are written without a leading slash and with their 'index', as the files in the routes
 * folder are named.
 */
type RouteGroup = { routes: readonly string[]; allows(viewer: Viewer): boolean };

/** A permission counts only together with an administrator role. */
export function hasAdminPermission(user: Viewer['user'], permission: AdminPermission): boolean {
  // The list check makes missing permissions count as none; includes would otherwise be called on
  // undefined.
  return (
    Boolean(user?.adminRole) && Array.isArray(user?.permissions) && user.permissions.includes(permission)
  );
}

const signedOut = ({ user }: Viewer) => !user;
const signedIn = ({ user }: Viewer) => Boolean(user);
/**
 * An administrator passes here too while in user mode, and then has the ordinary screens.
 */
const userMode = ({ user, mode }: Viewer) => Boolean(user) && mode !== 'admin';
/**
 * All three conditions are needed. Going back to user mode closes the panel's screens even while
 * panelUnlocked is still true.
 */
const panelOpen = ({ user, mode, panelUnlocked }: Viewer) =>
  mode === 'admin' && panelUnlocked && Boolean(user?.adminRole);
/**
 * Takes the permission when the list is built and the viewer at each check. Somebody with
 * 'payouts.view' before a locked panel gets false, since the permission counts only once the panel
 * is open.
 */
const permitted = (permission: AdminPermission) => (viewer: Viewer) =>
  panelOpen(viewer) && hasAdminPermission(viewer.user, permission);

/** Works at the support desks now: the questions of others are what "support cases" are to them. */
export const isSupportAgent = permitted('support.manage');

/**
 * Every route of the app, each in the one group that declares it. The order matters: when the route on
 * top ceases to exist, the router shows the first one that does.
 */
export const ROUTE_GROUPS = [
  {
    allows: signedOut,
    routes: ['auth/login', 'auth/handoff', 'index', 'auth/register', 'auth/registration-country'],
  },
  { allows: signedOut, routes: ['auth/pin', 'auth/change-temporary-pin'] },
  { allows: userMode, routes: ['dashboard/index'] },
  { allows: (viewer) => Boolean(viewer.user?.adminRole) && !panelOpen(viewer), routes: ['admin/unlock'] },
  {
    allows: panelOpen,
    routes: ['admin/index', 'admin/community', 'admin/messages', 'admin/activity', 'admin/more'],
  },
  { allows: permitted('admin_roles.manage'), routes: ['admin/admins'] },
  { allows: permitted('disputes.handle'), routes: ['admin/dispute-detail', 'admin/disputes'] },
  { allows: permitted('system_controls.edit'), routes: ['admin/launch-mode'] },
  { allows: permitted('payouts.view'), routes: ['admin/payouts', 'admin/partners'] },
  { allows: permitted('payouts.authorise'), routes: ['admin/recovery/detail', 'admin/recovery/index'] },
  { allows: permitted('transactions.view'), routes: ['admin/reports'] },
  {
    allows: permitted('support.manage'),
    routes: [
      'admin/support',
      'admin/doctor-help',
      'admin/prelogin-support/index',
      'admin/prelogin-support/[caseId]',
    ],
  },
  {
    allows: permitted('transactions.view'),
    routes: ['admin/transaction-detail', 'admin/transactions', 'admin/deliveries'],
  },
  { allows: permitted('users.view'), routes: ['admin/users'] },
  { allows: permitted('agents.manage'), routes: ['admin/agents'] },
  {
    allows: permitted('shops.approve'),
    routes: [
      'admin/shops/index',
      'admin/shops/categories',
      'admin/shops/subcategories',
      'admin/shops/shops',
      'admin/shops/products',
      'admin/shops/applications',
    ],
  },
  { allows: permitted('courses.review'), routes: ['admin/shops/courses', 'admin/shops/course-review'] },
  {
    allows: (viewer) => userMode(viewer) && viewer.user?.role === 'agent',
    routes: ['agent/index', 'agent/earnings'],
  },
  {
    // Only the boolean counts: the text 'true' leaves these routes closed.
    allows: (viewer) => userMode(viewer) && viewer.user?.registrationAgentActive === true,
    routes: ['registration-agent/index', 'registration-agent/register-user'],
  },
  {
    allows: userMode,
    routes: [
      'activity/index',
      'messages/index',
      'search/index',
      'buyer-shipment/index',
      'completed/index',
      'create/index',
      'dispute/chat',
      'dispute/index',
      'digital-purchase/index',
      'earnings/index',
      'health/index',
      'health/fertility',
      'health/cycle',
      'health/pregnancy',
      'health/weight',
      'health/contact',
      'health/library',
      'feature-preview',
      'courses/index',
      'courses/categories',
      'courses/list',
      'courses/details',
      'courses/tutor',
      'courses/player',
      'courses/review',
      'courses/my-courses',
      'courses/manage/index',
      'courses/manage/profile',
      'courses/manage/new',
      'courses/manage/[courseId]',
      'notifications/index',
      'my-transactions/index',
      'shops/index',
      'shops/business-link',
      'shops/apply',
      'shops/products',
      'shops/product-details',
      'shops/shop-profile',
      'shops/manage/index',
      'shops/manage/products',
      'partner/index',
      'payment-failed/index',
      'payment-processing/index',
      'payment-success/index',
      'payment/index',
      'profile/index',
      'work/index',
      'work/checkout',
      'work/report',
      'work/more',
      'work/requests',
      'work/team',
      'work/targets',
      'work/earnings',
      'work/overtime',
      'work/payroll',
      'profile/my-information',
      'profile/change-pin',
      'profile/secondary-phone',
      'rating/index',
      'refund-request/index',
      'reports/index',
      'review/index',
      'seller-view/index',
      'seller/dispute',
      'seller/index',
      'seller/delivery/index',
      'seller/payout',
      'seller/earnings',
      'seller/waiting',
      'service/provider',
      'service/customer',
      'transaction/completed',
      'transaction/details',
      'transaction/index',
      'transactions/index',
    ],
  },
  // An administrator reads the chats of a case, so these exist in either mode.
  {
    allows: signedIn,
    routes: ['help/case', 'health/doctor-chat', 'chat/product-enquiry', 'chat/transaction'],
  },
  {
    // Open in either mode, signed in or not. No viewer lands here, because signedOut or signedIn
    // has already let each one in further up.
    allows: () => true,
    routes: [
      'p/[productId]',
      'c/[courseId]',
      'demo/book/index',
      'demo/course/index',
      'demo/course/[courseId]',
      'help/index',
      'help/assistant',
      'help/public-support',
      'help/account-recovery',
    ],
  },
] as const satisfies readonly RouteGroup[];

/**
 * Turns a route into its address: 'index' gives '/', 'dashboard/index' gives '/dashboard', and
 * 'auth/login' gives '/auth/login'. The bare 'index' needs a case of its own, as it has no slash
 * for the second pattern to match.
 */
type PathOf<Route extends string> = Route extends 'index'
  ? '/'
  : Route extends `${infer Folder}/index`
    ? `/${Folder}`
    : `/${Route}`;

/** The addresses that exist. */
export type AppPath = PathOf<(typeof ROUTE_GROUPS)[number]['routes'][number]>;

/**
 * A route with a variable part keeps its brackets in pathname, as in '/p/[productId]', and the
 * value goes into params.
 */
type PathAndParams = { pathname: AppPath; params?: Record<string, string | number | undefined> };

/**
 * Merges into the library's own types and exists for the compiler only; nothing of it runs.
 */
declare module 'expo-router' {
  export namespace ExpoRouter {
    interface __routes {
      /**
       * A filled-in text such as '/p/12' is not among the paths, so such a link needs the object
       * form.
       */
      href: AppPath | PathAndParams;
      hrefInputParams: PathAndParams;
    }
  }
}

/** The path of the first screen that this person may see. */
export function firstRoutePath(viewer: Viewer): AppPath {
  // An administrator in user mode lands on the dashboard, because that group stands above
  // admin/unlock. In admin mode with a locked panel the dashboard group refuses, and admin/unlock
  // comes first.
  const first = ROUTE_GROUPS.find((group) => group.allows(viewer))?.routes[0] ?? 'index';
  // Does at run time what PathOf does for the types: 'dashboard/index' becomes '/dashboard' and
  // 'index' becomes '/'. The two must change together, since the cast keeps the compiler from
  // noticing a difference.
  return `/${first.replace(/(^|\/)index$/, '')}` as AppPath;
}
