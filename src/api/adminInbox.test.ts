/*
 * Checks how `getAdminInbox` treats failing queues, against a service whose replies are set by
 * path and can be changed between two calls.
 */
import { fakeService, ok } from '@/testing/fakeService';

import { getAdminInbox } from './adminInbox';

const SUPPORT = '/support/cases?limit=100';
const DOCTOR = '/support/doctor/cases?limit=200';
const PRELOGIN = '/support/prelogin/cases?limit=100';

test('a queue that fails leaves the others standing; an inbox of which nothing could be read is not empty', async () => {
  const { replies } = fakeService({
    [SUPPORT]: ok({ cases: [{ id: 'case', category: 'Payment' }] }),
    [DOCTOR]: 'no network',
    [PRELOGIN]: 'no network',
  });
  // Has no right to disputes, so only the three queues above are read.
  const supporter = (permission: string) => permission === 'support.manage';
  const { items, incomplete } = await getAdminInbox(supporter);
  expect([items.map(({ caseId }) => caseId), incomplete]).toEqual([['case'], true]);

  // Now all three fail, and the call must reject.
  replies[SUPPORT] = 'no network';
  await expect(getAdminInbox(supporter)).rejects.toThrow();
});
