/*
 * Checks which routes are open to which viewer, and that the declared routes are the screens on
 * disk. The table test collects the routes of the groups that let a viewer in, compares them with
 * a fixed choice of probes, and looks at the landing path. The last test reads the routes folder,
 * so a screen file without a declaration fails here, and so does a declaration without a file.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';

import type { AdminPermission } from './adminPermissions';
import { firstRoutePath, ROUTE_GROUPS, type Viewer } from './routeGroups';

const visitor: Viewer = { user: null, mode: 'user', panelUnlocked: false };
/**
 * The given fields are laid over the role 'user'; the mode stays 'user' and the panel locked.
 */
const person = (user: Viewer['user']): Viewer => ({ ...visitor, user: { role: 'user', ...user } });
const inPanel = (...permissions: AdminPermission[]): Viewer => ({
  user: { adminRole: 'admin', permissions },
  mode: 'admin',
  panelUnlocked: true,
});

/**
 * The expected lists have to follow this order, because filtering keeps it and toEqual compares
 * it. The public product page stands last, since it is appended to the expectation of every row.
 */
const PROBES = [
  'auth/login',
  'dashboard/index',
  'payment/index',
  'agent/index',
  'registration-agent/index',
  'admin/unlock',
  'admin/index',
  'admin/admins',
  'admin/reports',
  'admin/transactions',
  'admin/payouts',
  'chat/transaction',
  'help/case',
  'p/[productId]',
];

// The same 'payouts.view' opens admin/payouts only in the unlocked panel. In user mode, or before
// the locked panel, it leaves admin/unlock as the one admin route.
test.each<[string, Viewer, string, string[]]>([
  ['nobody signed in', visitor, '/auth/login', ['auth/login']],
  [
    'a buyer',
    person({}),
    '/dashboard',
    ['dashboard/index', 'payment/index', 'chat/transaction', 'help/case'],
  ],
  [
    'a delivery agent',
    person({ role: 'agent' }),
    '/dashboard',
    ['dashboard/index', 'payment/index', 'agent/index', 'chat/transaction', 'help/case'],
  ],
  [
    'a registration agent',
    person({ registrationAgentActive: true }),
    '/dashboard',
    ['dashboard/index', 'payment/index', 'registration-agent/index', 'chat/transaction', 'help/case'],
  ],
  [
    'somebody whose registration agent mark is only the text "true"',
    person({ registrationAgentActive: 'true' as never }),
    '/dashboard',
    ['dashboard/index', 'payment/index', 'chat/transaction', 'help/case'],
  ],
  [
    'an administrator among their own screens',
    person({ adminRole: 'admin', permissions: ['payouts.view'] }),
    '/dashboard',
    ['dashboard/index', 'payment/index', 'admin/unlock', 'chat/transaction', 'help/case'],
  ],
  [
    'an administrator before the locked panel',
    { ...inPanel('payouts.view'), panelUnlocked: false },
    '/admin/unlock',
    ['admin/unlock', 'chat/transaction', 'help/case'],
  ],
  ['an editor without permissions', inPanel(), '/admin', ['admin/index', 'chat/transaction', 'help/case']],
  [
    'an administrator with two permissions',
    inPanel('payouts.view', 'transactions.view'),
    '/admin',
    ['admin/index', 'admin/reports', 'admin/transactions', 'admin/payouts', 'chat/transaction', 'help/case'],
  ],
])('%s', (_who, viewer, first, open) => {
  const declared: string[] = ROUTE_GROUPS.filter((group) => group.allows(viewer)).flatMap(
    (group) => group.routes,
  );
  expect(PROBES.filter((route) => declared.includes(route))).toEqual([...open, 'p/[productId]']);
  expect(firstRoutePath(viewer)).toBe(first);
});

test('every screen stands in exactly one group, for one outside them would be open to everybody', () => {
  const folder = path.join(__dirname, '../routes');
  // The pattern is tied to the start of the relative path, so it leaves out layouts at the top of
  // the folder only. Separators become slashes so that the names match on Windows too.
  const screens = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx') && !/^(_layout|\+not-found)/.test(file))
    .map((file) => file.replace(/\.tsx$/, '').replaceAll(path.sep, '/'));
  const declared = ROUTE_GROUPS.flatMap((group) => group.routes);
  // Both sides are sorted, so the order of the groups is free here, but a route declared twice
  // makes the lists differ.
  expect([...declared].sort()).toEqual(screens.sort());
});
