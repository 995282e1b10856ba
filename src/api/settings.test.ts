import {
  getVumaroShopsStatus,
  getTesokaStatus,
  peekVumaroShopsStatus,
  updateServiceControls,
} from './settings';

const mockAnswers: Record<string, Promise<object> | object> = {};
const mockAsked: string[] = [];

jest.mock('./featureAvailability', () => ({ clearFeatureAvailabilityCache: () => {} }));
jest.mock('./client', () => ({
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
  await Promise.resolve();
  await updateServiceControls({ tesokaEnabled: false, vumaroShopsEnabled: false });
  expect(peekVumaroShopsStatus()).toBe(false);

  answerLate({ tesokaEnabled: true });
  await before;
  mockAnswers['/settings/tesoka-status'] = { tesokaEnabled: false };
  expect(await getTesokaStatus()).toBe(false);
  expect(await getVumaroShopsStatus()).toBe(false);
  expect(mockAsked).not.toContain('/settings/shops-service-status');
});

test('a status that cannot be asked for fails, and a half answer is no yes', async () => {
  mockAnswers['/settings/tesoka-status'] = Promise.reject(new Error('network error'));
  await expect(getTesokaStatus(true)).rejects.toThrow('network error');
  mockAnswers['/settings/tesoka-status'] = { tesokaEnabled: 'yes' };
  expect(await getTesokaStatus(true)).toBe(false);
});
