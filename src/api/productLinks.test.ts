/*
 * Holds two rules: which ids may end a public link, and how a link joins the message handed to the
 * phone. The service and the sharing are both faked.
 */
import { shareText } from '@/platform/share';
import { fakeService, ok } from '@/testing/fakeService';

import { publicRefOf, shareLink } from './core/publicLinks';
import { buildProductShareUrl } from './productLinks';

jest.mock('@/platform/share', () => ({ shareText: jest.fn() }));

test.each([
  [' shoe_1-a ', 'shoe_1-a'],
  ['a'.repeat(160), 'a'.repeat(160)],
  ['a'.repeat(161), ''],
  ['a/b', ''],
  [undefined, ''],
])('the end of a link %p stands for %p', (value, ref) => {
  expect(publicRefOf(value)).toBe(ref);
});

test('only a whole link is shared, and the message holds it once', async () => {
  const { replies, calls } = fakeService({});
  await expect(buildProductShareUrl('a.b')).rejects.toThrow('Product ID si sahihi.');
  expect(calls).toHaveLength(0);
  // This id passes the check, so the failure comes later: no link has been set for it yet.
  await expect(buildProductShareUrl('shoe')).rejects.toThrow();

  replies['/shops/products/shoe/public-link'] = ok({ url: 'https://v/p/shoe' });
  const url = await buildProductShareUrl('shoe');
  await shareLink({ url, title: 'Viatu', message: `Viatu: ${url} ` });
  // Without the link in it, the message loses its trailing space and gets the link on a new line.
  await shareLink({ url, title: 'Viatu', message: 'Viatu ' });
  expect(jest.mocked(shareText).mock.calls).toEqual([
    [`Viatu: ${url} `, 'Viatu'],
    [`Viatu\n${url}`, 'Viatu'],
  ]);
});
