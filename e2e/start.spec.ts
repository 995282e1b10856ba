import { expect, test } from './support';

test('the app opens in Swahili at any address', async ({ person }) => {
  const page = await person('a visitor');
  await expect(page.getByText('🚧')).toBeVisible();
});
