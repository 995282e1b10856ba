import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type axe from 'axe-core';

import { expect, openDesk, openPanel, PHONES, test } from './support';

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const RULES = {
  // The palette is given.
  'color-contrast': { enabled: false },
  // It reads the lines of a row as one word, and then misses that word in the row's name.
  'label-content-name-mismatch': { enabled: false },
};

/** Every screen that has an address of its own, under somebody for whom it is meant. */
const ADDRESSES: Record<string, string[]> = {
  nobody: [
    '/',
    '/auth/login',
    '/auth/handoff',
    '/auth/pin?phone=%2B255712000001',
    '/auth/registration-country',
    '/auth/register?phone=%2B255712999999&country=TZ',
    '/p/soap',
    '/c/aBc-1',
    '/demo/book',
    '/demo/course/uza-kwa-simu',
    '/help',
    '/help/assistant',
    '/help/public-support',
    '/help/account-recovery',
  ],
  amina: [
    '/dashboard',
    '/activity',
    '/activity?filter=buying',
    '/messages',
    '/notifications',
    '/search',
    '/create',
    '/my-transactions',
    '/digital-purchase?transactionId=VMDEMO017',
    '/dispute/chat?disputeId=VMDEMO008',
    '/help/case?caseId=case-payout',
    '/health/doctor-chat?caseId=case-doctor&channel=doctor',
    '/chat/transaction?transactionId=VMDEMO001',
    '/chat/product-enquiry?conversationId=enquiry-basket-amina',
    '/shops',
    '/shops/products?marketType=RETAIL&categoryId=phones',
    '/shops/product-details?productId=basket',
    '/shops/shop-profile?shopId=neema-nyumbani',
    '/courses',
    '/courses/categories',
    '/courses/list?categoryId=biashara&categoryName=Biashara',
    '/courses/details?courseId=upishi',
    '/courses/tutor?creatorId=baraka',
    '/courses/player?courseId=upishi',
    '/courses/review?courseId=upishi&title=Upishi',
    '/courses/my-courses',
  ],
  neema: [
    '/health',
    '/health/fertility',
    '/health/cycle',
    '/health/pregnancy',
    '/health/weight',
    '/health/library',
    '/health/contact',
    '/profile',
    '/profile/my-information',
    '/profile/change-pin',
    '/profile/secondary-phone',
    '/registration-agent',
    '/registration-agent/register-user',
  ],
  baraka: [
    '/shops/business-link',
    '/shops/manage',
    '/shops/manage/products',
    '/courses/manage',
    '/courses/manage/new',
    '/courses/manage/profile',
    '/courses/manage/uza-kwa-simu',
    '/earnings',
    '/seller/earnings',
    '/seller/payout',
    '/partner',
    '/reports',
  ],
  emmanuel: [
    '/shops/apply',
    '/work',
    '/work/checkout',
    '/work/report',
    '/work/more',
    '/work/requests',
    '/work/team',
    '/work/targets',
    '/work/earnings',
    '/work/overtime',
    '/work/payroll',
  ],
  juma: ['/agent', '/agent/earnings'],
  administrator: [
    '/admin',
    '/admin/community',
    '/admin/messages',
    '/admin/activity',
    '/admin/more',
    '/admin/admins',
    '/admin/disputes',
    '/admin/dispute-detail?disputeId=VMDEMO008',
    '/admin/launch-mode',
    '/admin/payouts',
    '/admin/partners',
    '/admin/recovery',
    '/admin/recovery/detail?transactionId=VMDEMO016',
    '/admin/reports',
    '/admin/support',
    '/admin/doctor-help',
    '/admin/prelogin-support',
    '/admin/prelogin-support/1',
    '/admin/transactions',
    '/admin/transaction-detail?transactionId=VMDEMO001',
    '/admin/deliveries',
    '/admin/users',
    '/admin/agents',
    '/admin/shops',
    '/admin/shops/applications',
    '/admin/shops/categories',
    '/admin/shops/subcategories',
    '/admin/shops/shops',
    '/admin/shops/products',
    '/admin/shops/courses',
    '/admin/shops/course-review?courseId=upishi',
  ],
};

/** Transactions whose rows lead their buyer and their seller to the screens that have no address of their own. */
const TRANSACTIONS = {
  amina: [
    'Power bank',
    'Redio ya Bluetooth',
    'Pasi ya umeme',
    'Televisheni inchi 32',
    'Simu ya mkononi',
    'Kupaka rangi nyumba',
  ],
  baraka: ['Redio ya Bluetooth', 'Pasi ya umeme', 'Jiko la gesi'],
};

/** What is wrong with the screen that shows, for people who listen to it, or find it cut off at the side. */
async function faultsOf(page: Page): Promise<string[]> {
  await page.getByRole('button').first().waitFor();
  // Some screens never stop asking.
  await page.waitForLoadState('networkidle', { timeout: 3000 }).catch(() => {});
  await page.evaluate(AXE);
  const { violations } = await page.evaluate(
    (rules) => (window as unknown as { axe: typeof axe }).axe.run(document, { rules }),
    RULES,
  );
  const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  const tooWide = await page.evaluate(() => document.documentElement.scrollWidth > innerWidth);
  return [
    ...grave.map(({ id, nodes }) => `${page.url()} ${id}: ${nodes[0]?.html}`),
    ...(tooWide ? [`${page.url()} is wider than the phone`] : []),
  ];
}

for (const [who, addresses] of Object.entries(ADDRESSES)) {
  test(`${who}: each address opens its screen, which screen readers understand`, async ({ person }) => {
    const administrator = who === 'administrator';
    const page = await person(who, administrator ? PHONES.rehema : PHONES[who as keyof typeof PHONES]);
    await page.setViewportSize({ width: 360, height: 640 });
    if (administrator) await openPanel(page);
    const faults: string[] = [];
    for (const address of addresses) {
      if (administrator) await openDesk(page, address);
      else await page.goto(address);
      faults.push(...(await faultsOf(page)));
      const { pathname } = new URL(page.url());
      if (pathname !== address.split('?')[0]) faults.push(`${address} ended at ${pathname}`);
    }
    expect(faults).toEqual([]);
  });
}

for (const [who, products] of Object.entries(TRANSACTIONS)) {
  test(`${who}: each transaction opens a screen that screen readers understand`, async ({ person }) => {
    const page = await person(who, PHONES[who as keyof typeof TRANSACTIONS]);
    const faults: string[] = [];
    for (const product of products) {
      await page.goto(`/activity?filter=${who === 'amina' ? 'buying' : 'selling'}`);
      await page.getByRole('tab', { name: 'MWEZI' }).click();
      await page
        .getByRole('button', { name: new RegExp(product) })
        .first()
        .click();
      await page.waitForURL((url) => url.pathname !== '/activity');
      faults.push(...(await faultsOf(page)));
    }
    expect(faults).toEqual([]);
  });
}
