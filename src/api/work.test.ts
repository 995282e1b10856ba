/*
 * Checks that a check-out reaches the service only after the phone has told its position, and that
 * attempts which fail before that send nothing.
 */
import { loadLocation, requestLocationPermission } from '@/platform/location';
import { fakeService } from '@/testing/fakeService';

import { checkOutEmployee } from './work';

jest.mock('@/platform/location', () => ({
  loadLocation: jest.fn(async () => {}),
  requestLocationPermission: jest.fn(async () => true),
  // An unknown accuracy, which the evidence has to carry as 9999.
  currentLocation: async () => ({ latitude: -6.8, longitude: 39.3, accuracy: null, mocked: false }),
}));

test('nobody checks out without telling where they are', async () => {
  const { calls } = fakeService({});
  const checkOut = () => checkOutEmployee({ metrics: { parcels: 4 }, extraNote: '' });

  // Each refusal holds for one call, so the attempts fail at successive steps and the third goes
  // through.
  jest.mocked(loadLocation).mockRejectedValueOnce(new Error('Cannot find native module'));
  await expect(checkOut()).rejects.toThrow('haina Vumaro GPS');
  jest.mocked(requestLocationPermission).mockResolvedValueOnce(false);
  await expect(checkOut()).rejects.toThrow('Ruhusu location');
  expect(calls).toEqual([]);

  await checkOut();
  // The empty note is left out of the report.
  const location = { latitude: -6.8, longitude: 39.3, accuracyMeters: 9999, mocked: false };
  expect(calls).toEqual([
    { path: '/hr/me/check-out', body: { location, report: { metrics: { parcels: 4 } } } },
  ]);
});
