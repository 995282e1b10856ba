/*
 * Checks how the held service statuses follow an administrator's changes, with the client's
 * requests answered from a table. The statuses, the table and the list of asked paths live as long
 * as the module, so the tests build on each other: the last one still uses the first one's answer
 * for the service controls.
 */
import { keyValueStore } from '@/platform/keyValueStore';

import { clearFeatureAvailabilityCache } from './featureAvailability';
import {
  getMarketplaceFeatureStatus,
  getVumaroShopsStatus,
  getTesokaStatus,
  peekVumaroShopsStatus,
  updateServiceControls,
} from './settings';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only when
 * their names begin with `mock`.
 */
const mockAnswers: Record<string, Promise<object> | object> = {};
const mockAsked: string[] = [];

jest.mock('./featureAvailability', () => ({
  ...jest.requireActual('./featureAvailability'),
  clearFeatureAvailabilityCache: jest.fn(),
}));
jest.mock('./core/client', () => ({
  apiRequest: async (path: string) => {
    mockAsked.push(path);
    return mockAnswers[path];
  },
}));

test('an administrator sees a closed service at once, whatever was still on its way', async () => {
  let answerLate = (_reply: object) => {};
  mockAnswers['/settings/tesoka-status'] = new Promise<object>((answer) => (answerLate = answer));
  mockAnswers['/settings/service-controls'] = {
    controls: { tesokaEnabled: false, vumaroShopsEnabled: false },
  };
  const before = getTesokaStatus();
  // Lets `get` pass its wait for `hydrate`, so that the request is out before the switch changes.
  await Promise.resolve();
  await updateServiceControls({ tesokaEnabled: false, vumaroShopsEnabled: false });
  expect(peekVumaroShopsStatus()).toBe(false);

  // This `true` reaches the first caller but is not kept: `clear` has let go of that request, so
  // the next read asks again.
  answerLate({ tesokaEnabled: true });
  await before;
  mockAnswers['/settings/tesoka-status'] = { tesokaEnabled: false };
  expect(await getTesokaStatus()).toBe(false);
  expect(await getVumaroShopsStatus()).toBe(false);
  expect(mockAsked).not.toContain('/settings/shops-service-status');
});

test('a status that cannot be asked for fails, and a half answer is no yes', async () => {
  // Forced, because the `false` held since the first test is still fresh and would be returned
  // without a request.
  mockAnswers['/settings/tesoka-status'] = Promise.reject(new Error('network error'));
  await expect(getTesokaStatus(true)).rejects.toThrow('network error');
  mockAnswers['/settings/tesoka-status'] = { tesokaEnabled: 'yes' };
  expect(await getTesokaStatus(true)).toBe(false);
});

test('a change of one section leaves alone what it does not concern', async () => {
  const sections = { onlineCourseMarketplaceEnabled: true, wholesaleMarketplaceEnabled: true };
  const key = '@vumaro/service-controls/marketplace-feature-status/v1';
  const now = Date.now();
  // The form in which `serviceStatus` stores its copy, fresh for five minutes, so the first read
  // needs no request.
  await keyValueStore.set(key, JSON.stringify({ value: sections, updatedAt: now, expiresAt: now + 300_000 }));
  expect(await getMarketplaceFeatureStatus()).toMatchObject({ ...sections, retailMarketplaceVisible: true });
  jest.mocked(clearFeatureAvailabilityCache).mockClear();

  await updateServiceControls({ shopTrialDays: 10 });
  await getMarketplaceFeatureStatus();
  expect(mockAsked).not.toContain('/settings/marketplace-feature-status');

  mockAnswers['/settings/marketplace-feature-status'] = { wholesaleMarketplaceEnabled: true };
  // A section switch clears the marketplace's status, its device copy too; the new answer lacks
  // this switch, which then reads as `false`.
  await updateServiceControls({ onlineCourseMarketplaceEnabled: false });
  expect((await getMarketplaceFeatureStatus()).onlineCourseMarketplaceEnabled).toBe(false);
  expect(clearFeatureAvailabilityCache).not.toHaveBeenCalled();
});
