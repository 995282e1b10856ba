import { expect, test } from './support';

test('a new phone is greeted in Swahili, and a double press opens one screen', async ({ person }) => {
  const page = await person('visitor');
  await page.getByRole('button', { name: 'Endelea' }).dblclick();
  await expect(page.getByRole('heading', { name: 'Karibu Sana' })).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Tutazilinda kwa nguvu zetu zote.')).toBeVisible();
});

test('who has signed in stays so, and opens any screen by its address', async ({ person }) => {
  const page = await person('buyer', '+255712000001');
  await expect(page).toHaveURL('/dashboard');
  await page.goto('/profile');
  await expect(page.getByText('Amina Mushi').first()).toBeVisible();
});
